/*
 * Marks a notification as read and shows it with the body and first attachment of the notice
 * behind it. Loading runs in two stages: the reply to setRead supplies the message, whose type and
 * id then decide which request fetches the notice. Each stage has its own Loaded and its own
 * failure display, so the heading and date stay visible when only the notice fails.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { Observable, filter, map, of, tap } from 'rxjs';
import { AttachmentRecord } from '@/kit/attachment';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { DateTextPipe } from '@/pipes/date-text';
import { Files } from '@/platform/files';
import { MessageService, UserMessage } from '@/providers/message-service';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ServerHtml } from '@/widgets/server-html/server-html';

/** The notice that a notification refers to. */
interface Notice {
  bodyContent?: string | null;
  /**
   * The template offers the first entry only; null or an empty list shows no attachment line.
   */
  appendixAttachmentView?: AttachmentRecord[] | null;
}

/** A notification with the notice that it refers to. Opening the page marks it as read. */
@Component({
  selector: 'page-about-information',
  imports: [DateTextPipe, IonContent, LoadFailed, PageHeader, ServerHtml],
  template: `
    <ion-header pageTitle="系统通知" />
    <ion-content>
      <app-load-failed [of]="read" />
      @if (read.value(); as read) {
        <article class="card">
          <h1>{{ read.message.msgContent }}</h1>
          <p class="faint">{{ read.message.sendDate | dateText: 'yyyy-MM-dd HH:mm:ss' }}</p>
          <app-load-failed [of]="read.notice" />
          @let notice = read.notice.value();
          @if (notice?.bodyContent; as body) {
            <div [serverHtml]="body"></div>
          }
          @if (notice?.appendixAttachmentView?.[0]; as file) {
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

  /**
   * The inner Loaded is created for each message, so a notice never outlives the message it
   * belongs to. An empty reply is dropped by the filter, and then neither the badge nor a notice
   * is requested.
   */
  protected readonly read = new Loaded(
    () =>
      this.messages.setRead(this.id()).pipe(
        successful,
        filter(Boolean),
        map((message) => ({ message, notice: new Loaded(() => this.noticeOf(message)) })),
        tap(({ notice }) => {
          // Runs after the reply to setRead, not beside the request, so that the badge is
          // refreshed once the message has been marked.
          this.messages.refreshBadge();
          notice.load();
        }),
      ),
    this.id,
  );

  ionViewWillEnter() {
    this.read.load();
  }

  protected download({ requestLink, originalName }: AttachmentRecord) {
    // A failure shows nothing: the file can be tapped again.
    this.files.open(requestLink, originalName).catch(() => undefined);
  }

  /**
   * Picks the request by the message's type. Each branch returns an object, even for an empty
   * reply, so the template has to test only the single fields.
   */
  private noticeOf({ businessObjType, businessObjId }: UserMessage): Observable<Notice> {
    if (businessObjType === 'SYSNOTICE')
      return this.messages.getMessageDetail(businessObjId).pipe(
        successful,
        map((notice) => notice ?? {}),
      );
    // Other types have no notice to fetch: the empty object leaves just the heading and date.
    if (businessObjType !== 'parkActivityNotice') return of({});
    // This reply keeps its text in content, so it is copied to the field that the template reads:
    // { content: 'A' } gains bodyContent 'A'. Spreading a missing notice is harmless and gives
    // bodyContent undefined.
    return this.messages.parkActivityNotice(businessObjId).pipe(
      successful,
      map((notice) => ({ ...notice, bodyContent: notice?.content })),
    );
  }
}
