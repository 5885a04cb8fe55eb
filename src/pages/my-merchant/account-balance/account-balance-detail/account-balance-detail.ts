/*
 * Lists a merchant's payments for a range of days and a shop, with the sums of the same selection
 * above them. The list holds the filter; `selection` turns it into the map that both calls send,
 * so that rows and sums cannot drift apart. The channel type decides only which call supplies the
 * rows. Entering the page refreshes the list, and that in turn loads the sums.
 */
import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { dateText } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { PagedList } from '@/kit/paged-list';
import { orNothing, successful } from '@/kit/replies';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import {
  AccountBalanceService,
  ChannelType,
  MerchantBill,
  MerchantBillFilter,
  isDirect,
} from '../account-balance.service';

/** The hours that a business day runs on after midnight. */
const nightHours = 8;

/** A merchant's payments, below the sums of all that the filter selects. */
@Component({
  selector: 'page-account-balance-detail',
  imports: [DateTextPipe, EmptyValuePipe, FilterButton, ListContent, PageHeader],
  templateUrl: './account-balance-detail.html',
  styleUrl: './account-balance-detail.scss',
})
export class AccountBalanceDetailPage {
  readonly type = input<ChannelType>('');
  private readonly account = inject(AccountBalanceService);
  protected readonly isDirect = isDirect;

  /**
   * Going back eight hours keeps the small hours on the day before: at 07:59 on 2 May this is 1
   * May, from 08:00 on it is 2 May. It is set once, when the page is created.
   */
  private readonly day = dateText(Date.now() - nightHours * 3_600_000);
  protected readonly list = new PagedList<MerchantBill, MerchantBillFilter>(
    (page) => {
      // A silent request renews the rows but leaves the sums as they are.
      if (!page.silently) this.total.load();
      return this.account.billReport(page, this.selection(), this.type());
    },
    { filter: { timeFrom: this.day, timeTo: this.day, shopId: '' } },
  );
  protected readonly total = new Loaded(() =>
    this.account.billTotalMerchantWxAli(this.selection()).pipe(successful),
  );
  /**
   * The shop filter stays in place even if the shops are undefined; it then has no options.
   */
  protected readonly controls = this.account.getShopSelect().pipe(
    orNothing,
    map((shops = []): SearchControl<MerchantBillFilter>[] => [
      { type: 'rangepicker', text: '交易完成时间' },
      { type: 'selectonly', text: '店铺类型', key: 'shopId', options: shops },
    ]),
  );

  ionViewWillEnter() {
    this.list.refresh();
  }

  protected isOut({ orderWay }: MerchantBill) {
    // Tells these two kinds of payment from all others; a missing `orderWay` gives false.
    return orderWay === 'ep_recommend' || orderWay === 'TRANSFER';
  }

  private selection(): object {
    // Read from the list rather than from the callback's arguments, since the sums need the filter
    // too and get no arguments. The list must therefore exist before anything is loaded.
    const { timeFrom, timeTo, shopId } = this.list.filter();
    return {
      startFinishDate: timeFrom,
      endFinishDate: timeTo,
      timeFrom,
      timeTo,
      shopId,
      agentPayStatusArr: ['0', '3'],
      bankType: '',
      enterpriseId: '',
      createName: null,
      relDocCode: null,
      type: null,
      date: [],
      parks: [],
      relDocTypes: [],
    };
  }
}
