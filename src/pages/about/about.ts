import { Component, ElementRef, inject, signal, viewChild } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Observable, filter, forkJoin, tap } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { successful } from '@/kit/replies';
import { DateTextPipe } from '@/pipes/date-text';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { MessageService, UserMessage } from '@/providers/message-service';
import { PageStack } from '@/providers/page-stack';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';

const filterOf = (markRead: boolean, sort: string, page: number) =>
  ({ map: { markRead }, page, pageSize: 10, dir: 'desc', sort }) as const;

/** The person's notifications: the unread ones, and those already read on a slide beside them. */
@Component({
  selector: 'page-about',
  imports: [DateTextPipe, Icon, IonFooter, ListContent, PageHeader],
  templateUrl: './about.html',
  styleUrl: './about.scss',
})
export class AboutPage {
  private readonly messages = inject(MessageService);
  private readonly appConfig = inject(AppConfigService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly slides = viewChild.required<ElementRef<HTMLElement>>('slides');

  private readonly unread = new PagedList<UserMessage>(
    (page) =>
      this.messages
        .getNoReadList(filterOf(false, 'sendDate', page))
        .pipe(tap(() => this.messages.refreshBadge())),
    { end: 'short page' },
  );
  private readonly read = new PagedList<UserMessage>(
    (page) => this.messages.getReadList(filterOf(true, 'updateTime', page), true),
    { end: 'short page' },
  );
  protected readonly lists = [
    { title: '未读', messages: this.unread },
    { title: '已读', messages: this.read },
  ];
  /** The slide on show. */
  protected readonly active = signal(0);
  protected readonly editing = signal(false);
  protected readonly selected = signal<readonly string[]>([]);

  ionViewWillEnter() {
    this.appConfig.getLoginStatus().subscribe((signedIn) => {
      if (signedIn) this.reload();
      else void this.dialogs.alert('请登录账号', { title: '温馨提示' });
    });
  }

  ionViewWillLeave() {
    this.stopEditing();
  }

  protected show(slide: number) {
    const { nativeElement } = this.slides();
    nativeElement.scrollTo({ left: slide * nativeElement.clientWidth, behavior: 'smooth' });
  }

  protected settle() {
    const { scrollLeft, clientWidth } = this.slides().nativeElement;
    if (clientWidth) this.active.set(Math.round(scrollLeft / clientWidth));
  }

  protected open({ id, markRead }: UserMessage) {
    if (!this.editing()) void this.stack.push('AboutInformation', { id });
    else if (!markRead)
      this.selected.update((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
  }

  protected stopEditing() {
    this.editing.set(false);
    this.selected.set([]);
  }

  /** Marks what is selected as read, or everything. When any of it fails, the selection stays for another try. */
  protected markRead() {
    const ids = this.selected();
    const marked: Observable<unknown> = ids.length
      ? forkJoin(ids.map((id) => this.messages.setRead(id).pipe(successful())))
      : this.messages.readMsgAll().pipe(successful(), filter(Boolean));
    marked.subscribe(() => {
      this.stopEditing();
      this.reload();
    });
  }

  private reload() {
    this.unread.reload();
    this.read.reload();
  }
}
