/*
 * Shows the signed-in person's notices in two lists, one to be paid and one paid, with the rows
 * grouped by rooms. Both lists send the same request, built anew from the current user at each
 * load, and turn the reply into one page of groups. Entering the page refreshes the unpaid list,
 * which loads the total along with it, while the paid list waits until its slide is selected. The
 * bill types come from a separate call and only supply the names shown for the notices.
 */
import { Component, inject, signal } from '@angular/core';
import { Observable, map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { toThousands } from '@/kit/money';
import { PagedList } from '@/kit/paged-list';
import { ReplyEnvelope, onePage, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DateTextPipe } from '@/pipes/date-text';
import { MoneyTextPipe } from '@/pipes/money-text';
import { SumPipe } from '@/pipes/sum';
import { AppConfigService } from '@/providers/app-config-service';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Slides } from '@/widgets/slides/slides';
import {
  BillTypeEntry,
  MyBillsService,
  NoticeListReply,
  NoticeRoomGroup,
  PaymentNotice,
} from './my-bills.service';

/** This park does not show its paid notices. */
const parkWithoutPaidNotices = '402881ab5a12bbe5015a12bbe5e10000';

/** The notices by rooms, as the rows of a list with a single page. */
const byRooms = (replies: Observable<ReplyEnvelope<NoticeListReply>>) =>
  replies.pipe(
    successful,
    map((reply) => onePage(reply?.map?.unpayListNew)),
  );

/** The rent and property notices of the person, to be paid and paid. */
@Component({
  selector: 'page-my-bills',
  imports: [DateTextPipe, Icon, ListContent, MoneyTextPipe, PageHeader, SlideTitles, Slides, SumPipe],
  templateUrl: './my-bills.html',
  styleUrl: './my-bills.scss',
})
export class MyBillsPage {
  private readonly bills = inject(MyBillsService);
  private readonly user = inject(AppConfigService).user;
  private readonly stack = inject(PageStack);
  private readonly types = signal<readonly BillTypeEntry[]>([]);

  /**
   * Worked out once, when the page is created: a later change of the active park does not alter
   * the titles of a page that is already open.
   */
  protected readonly titles =
    this.user().activeParkId === parkWithoutPaidNotices ? ['待付账单'] : ['待付账单', '已付账单'];
  protected readonly selected = signal(0);
  /**
   * The callback uses `total`, a field that is set further down, so it must not run before the
   * page is constructed. Loading the total here keeps it in step with each load of the list.
   */
  protected readonly unpaid = new PagedList(() => {
    this.total.load();
    return this.bills.getUnPayList(this.request()).pipe(byRooms);
  });
  protected readonly paid = new PagedList(() => this.bills.getPayList(this.request()).pipe(byRooms));
  protected readonly total = new Loaded(() => this.bills.getuncollected().pipe(successful));
  protected readonly toThousands = toThousands;

  ionViewWillEnter() {
    this.bills
      .getTypeList()
      .pipe(successful)
      .subscribe((types) => this.types.set(types ?? []));
    this.unpaid.refresh();
    // Entering again, for instance on the way back from a detail page, renews the paid list only
    // if it already has a page.
    if (this.paid.page()) this.paid.refresh();
  }

  protected select(slide: number) {
    this.selected.set(slide);
    // Slides count from 0, so 1 is the second title, the paid notices. They are fetched again each
    // time that slide is selected.
    if (slide === 1) this.paid.refresh();
  }

  protected placeOf({ buildingName, roomNames }: NoticeRoomGroup) {
    // Leaves out a missing part together with its hyphen: "A" and "101" give "A-101", and "101"
    // without a building stays "101".
    return [buildingName, roomNames].filter(Boolean).join('-');
  }

  protected monthsOf({ yearMonthIndex }: NoticeRoomGroup) {
    // Keys that are plain whole numbers come in rising order, 202401 before 202402, whatever their
    // order in the reply. The index must be there, since Object.values throws on undefined.
    return Object.values(yearMonthIndex);
  }

  protected typeOf({ billType }: PaymentNotice) {
    // Empty until the types have arrived, and for a code that none of them has. The signal makes
    // the template fill in the names afterwards.
    return this.types().find(({ dataCode }) => dataCode === billType)?.dataName ?? '';
  }

  protected openAll() {
    const { userAccount, userId } = this.request();
    void this.stack.push('AllDetailPage', { userAccount, userId });
  }

  protected pay({ id }: PaymentNotice) {
    void this.stack.push('BillDetailPage', { id });
  }

  protected openPaid({ id }: PaymentNotice) {
    void this.stack.push('PayDetailPage', { id });
  }

  private request() {
    // The defaults replace only undefined; a null would be passed on as it is.
    const { userAccount = '', id: userId = '' } = this.user();
    return { userAccount, userId, pageSize: 50 } as const;
  }
}
