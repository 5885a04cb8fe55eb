/*
 * Keeps two paged lists of notifications, unread and read, and lets the person open one or mark
 * several as read. Each entry checks the login status first: signed in, both lists are refreshed;
 * otherwise both are cleared and an alert asks for a login. In editing mode a tap ticks a message
 * instead of opening it. Marking ends that mode and refreshes both lists, since messages move from
 * one to the other.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Observable, filter, forkJoin, map, tap } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { PageRequest, ReplyEnvelope } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DateTextPipe } from '@/pipes/date-text';
import { answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { MessageService, UserMessage } from '@/providers/message-service';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Slides } from '@/widgets/slides/slides';

/**
 * Newest first in both lists, by whichever date field the caller names; the paging fields are
 * passed on unchanged.
 */
const filterOf = (markRead: boolean, sort: string, page: PageRequest) =>
  ({ ...page, map: { markRead }, dir: 'desc', sort }) as const;

/** The first reply that is no success, so that only one alert is shown. */
const firstRefusal = (replies: readonly ReplyEnvelope[]): ReplyEnvelope =>
  replies.find(({ status }) => status !== 0) ?? { status: 0, object: undefined };

/** The person's notifications: the unread ones, and those already read on a slide beside them. */
@Component({
  selector: 'page-about',
  imports: [DateTextPipe, Icon, IonFooter, ListContent, PageHeader, SlideTitles, Slides],
  templateUrl: './about.html',
  styleUrl: './about.scss',
})
export class AboutPage {
  private readonly messages = inject(MessageService);
  private readonly appConfig = inject(AppConfigService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered();

  /**
   * Each page that arrives also refreshes the badge, which keeps it in step with this list.
   */
  private readonly unread = new PagedList<UserMessage>((page) =>
    this.messages.list(filterOf(false, 'sendDate', page)).pipe(tap(() => this.messages.refreshBadge())),
  );
  private readonly read = new PagedList<UserMessage>((page) =>
    this.messages.list(filterOf(true, 'updateTime', { ...page, silently: true })),
  );
  /**
   * Same order as titles, unread first; change both together.
   */
  protected readonly lists = [this.unread, this.read];
  protected readonly titles = computed(() => [
    `未读(${this.unread.totalSize()})`,
    `已读(${this.read.totalSize()})`,
  ]);
  protected readonly selected = signal(0);
  protected readonly editing = signal(false);
  /**
   * Ids of ticked messages, each at most once. Empty means that markRead covers all of them.
   */
  protected readonly ticked = signal<readonly string[]>([]);

  ionViewWillEnter() {
    this.appConfig.getLoginStatus().subscribe((signedIn) => {
      if (signedIn) return this.refresh();
      for (const list of this.lists) list.clear();
      void this.dialogs.alert('请登录账号', { title: '温馨提示' });
    });
  }

  ionViewWillLeave() {
    this.stopEditing();
  }

  protected open({ id, markRead }: UserMessage) {
    // Messages already read ignore taps while editing, so only unread ids are ticked.
    if (!this.editing()) void this.stack.push('AboutInformation', { id });
    else if (!markRead)
      this.ticked.update((ids) => (ids.includes(id) ? ids.filter((other) => other !== id) : [...ids, id]));
  }

  protected stopEditing() {
    this.editing.set(false);
    this.ticked.set([]);
  }

  /** Marks the ticked messages as read, or all when none is ticked. After a failure the ticks stay for another try. */
  protected markRead() {
    const ids = this.ticked();
    // The length test matters, since forkJoin over an empty list completes without emitting. With
    // ticks it waits for all replies and passes on one: statuses 0, 5, 0 give the reply with 5. If
    // all succeed, the object is undefined, so the truthiness filter belongs to the other branch
    // alone.
    const marked: Observable<unknown> = ids.length
      ? forkJoin(ids.map((id) => this.messages.setRead(id))).pipe(map(firstRefusal), this.whenAnswered)
      : this.messages.readMsgAll().pipe(this.whenAnswered, filter(Boolean));
    marked.subscribe(() => {
      // Clears the ticks before the reload, so that no id of a message now read stays selected.
      this.stopEditing();
      this.refresh();
    });
  }

  private refresh() {
    for (const list of this.lists) list.refresh();
  }
}
