import { Component, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { EMPTY, filter, map } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { successful } from '@/kit/replies';
import { DateTextPipe } from '@/pipes/date-text';
import { Files } from '@/platform/files';
import { MessageService, UserMessage } from '@/providers/message-service';
import { PageHeader } from '@/widgets/page-header/page-header';

/** A notification with the notice that it is about. To open it is to read it. */
@Component({
  selector: 'page-about-information',
  imports: [DateTextPipe, IonContent, PageHeader],
  template: `
    <ion-header pageTitle="系统通知" />
    <ion-content>
      @if (message(); as message) {
        <article class="card">
          <h1>{{ message.msgContent }}</h1>
          <p class="faint">{{ message.sendDate | dateText: 'yyyy-MM-dd HH:mm:ss' }}</p>
          @if (notice().bodyContent; as body) {
            <div class="rich-text" [innerHTML]="body"></div>
          }
          @if (notice().appendixAttachmentView?.[0]; as file) {
            <p>
              附件: <button class="link" (click)="download(file)">{{ file.originalName }}</button>
            </p>
          }
        </article>
      }
    </ion-content>
  `,
  styles: `
    h1 {
      font-size: var(--size-title);
      font-weight: 600;
    }

    .rich-text {
      margin: 16px 0;
      padding-top: 16px;
      border-top: 1px solid var(--line);
    }
  `,
})
export class AboutInformation {
  readonly id = input('');
  private readonly messages = inject(MessageService);
  private readonly files = inject(Files);

  protected readonly message = signal<UserMessage | undefined>(undefined);
  protected readonly notice = signal<{ bodyContent?: string; appendixAttachmentView?: AttachmentRecord[] }>(
    {},
  );

  ionViewWillEnter() {
    this.messages
      .setRead(this.id())
      .pipe(successful(), filter(Boolean))
      .subscribe((message) => {
        this.message.set(message);
        this.messages.refreshBadge();
        this.noticeOf(message).subscribe((notice) => this.notice.set(notice));
      });
  }

  protected download({ requestLink, originalName }: AttachmentRecord) {
    // A file that does not come or that no app opens can be tapped again.
    this.files.open(requestLink, originalName).catch(() => undefined);
  }

  private noticeOf({ businessObjType, businessObjId }: UserMessage) {
    if (businessObjType === 'SYSNOTICE')
      return this.messages.getMessageDetail(businessObjId).pipe(successful(), filter(Boolean));
    if (businessObjType !== 'parkActivityNotice') return EMPTY;
    return this.messages.parkActivityNotice(businessObjId).pipe(
      successful(),
      filter(Boolean),
      map(({ content, ...notice }) => ({ ...notice, bodyContent: content })),
    );
  }
}
