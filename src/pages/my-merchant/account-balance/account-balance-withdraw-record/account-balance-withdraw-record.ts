/*
 * Lists a merchant's withdrawals, to be narrowed by date, state and account name. The controls
 * describe the filter, the list keeps its values and hands them to the service with each page
 * request, and a tap on a row leads to the detail page.
 */
import { Component, inject } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { SumPipe } from '@/pipes/sum';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';
import { AccountBalanceService, SettleInfo, SettleInfoFilter } from '../account-balance.service';

/** What a merchant has withdrawn, newest first. */
@Component({
  selector: 'page-account-balance-withdraw-record',
  imports: [
    CodeToLabelPipe,
    DateTextPipe,
    EmptyValuePipe,
    FilterButton,
    ListContent,
    PageHeader,
    StatusMark,
    SumPipe,
  ],
  templateUrl: './account-balance-withdraw-record.html',
  styleUrl: './account-balance-withdraw-record.scss',
})
export class AccountBalanceWithdrawRecordPage {
  private readonly account = inject(AccountBalanceService);
  private readonly stack = inject(PageStack);
  protected readonly channels = DictConstants.PayChannelEnum;
  /**
   * Keyed by the order status. Number keys are strings in JavaScript, so a status of 0 and one of
   * "0" find the same mark.
   */
  protected readonly marks: Marks = {
    0: { text: '提现中', tone: 'accent' },
    1: { text: '提现成功', tone: 'accent' },
    2: { text: '提现失败' },
  };

  /**
   * The last two controls name the filter field that they fill; the date range has no single field
   * to name.
   */
  protected readonly controls: SearchControl<SettleInfoFilter>[] = [
    { type: 'rangepicker', text: '结算日期' },
    { type: 'selectonly', text: '结算状态', key: 'orderStatus', options: DictConstants.orderStatus },
    { type: 'text', text: '开户名称', key: 'accountName' },
  ];
  /**
   * Starts without limits: the service sends empty dates as null, and does the same for the name
   * and the status, which are undefined until chosen.
   */
  protected readonly list = new PagedList<SettleInfo, SettleInfoFilter>(
    (page, filter) => this.account.getSettleInfoList(page, filter),
    { filter: { timeFrom: '', timeTo: '' } },
  );

  ionViewWillEnter() {
    this.list.refresh();
  }

  /**
   * The detail page looks up the record by `id` but calls its input `orderId`. Passing the
   * record's own `orderId`, the settlement number, would ask for the wrong thing.
   */
  protected open({ id }: SettleInfo) {
    void this.stack.push('AccountBalanceWithdrawDetailPage', { orderId: id });
  }
}
