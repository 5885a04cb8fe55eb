/*
 * Lists the person's bank orders page by page, the latest created first, and loads them again
 * whenever the page is entered. Whether the user is an agent is read once, when the page is
 * created, and decides on both the settlement badge and an extra row in each card. Tapping a card
 * has an effect only for orders with `agent` set: a dialog asks first, and then the cashier page
 * opens in the browser.
 */
import { Component, inject } from '@angular/core';
import { codeToLabel } from '@/kit/code-label';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe, emptyValue } from '@/pipes/empty-value';
import { sumText } from '@/pipes/sum';
import { WebBrowser } from '@/platform/web-browser';
import { AppConfigService } from '@/providers/app-config-service';
import { BankOrder, BankOrderService } from '@/providers/bank-order-service';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MyPayOrderService } from './my-pay-order.service';

/** Everything that the person has paid or begun to pay. */
@Component({
  selector: 'page-my-pay-order',
  imports: [DateTextPipe, EmptyValuePipe, Icon, LabelRows, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="我的订单" />
    <ion-content [pagedList]="list">
      @for (order of list.rows(); track order.id) {
        <button class="card" (click)="offerPayeeLink(order)">
          <div class="card-head">
            <h2>{{ order.payFinishTime | dateText: 'yyyy-MM-dd HH:mm:ss' | emptyValue }}</h2>
            @if (isAgent) {
              <span class="badge accent">{{ settlementOf(order) }}</span>
            }
            @if (order.agent) {
              <app-icon name="icon-youxiangzhiyin" />
            }
          </div>
          <app-label-rows [rows]="rows" [record]="order" />
        </button>
      }
    </ion-content>
  `,
  styleUrl: './my-pay-order.scss',
})
export class MyPayOrderPage {
  private readonly service = inject(MyPayOrderService);
  private readonly orders = inject(BankOrderService);
  private readonly dialogs = inject(Dialogs);
  private readonly browser = inject(WebBrowser);

  /** Agents, who manage a park for others, also see whether the money has been settled. */
  protected readonly isAgent = !!inject(AppConfigService).user().activeParkAgent;
  /**
   * The list supplies the page and this callback adds the fixed order. `map` stays empty because
   * the page offers no search.
   */
  protected readonly list = new PagedList<BankOrder>((page) =>
    this.service.getPayListData({ ...page, sort: 'createTime', dir: 'desc', map: {} }),
  );
  /**
   * Field initialisers run from top to bottom, so `isAgent` has to stay declared above this one.
   * The spread puts the source code before the order number, which makes five rows for an agent
   * and four for others.
   */
  protected readonly rows: LabelRow<BankOrder>[] = [
    { label: '订单状态', key: 'orderStatus', codes: DictConstants.bankOrderStatusArr, tone: 'accent-text' },
    { label: '订单金额', text: ({ orderAmount }) => sumText(orderAmount, '¥'), tone: 'money' },
    { label: '源单类型', key: 'relDocType', codes: DictConstants.onlinePaymentBsTypeArr },
    ...(this.isAgent ? [{ label: '源单编码', key: 'relDocCode' } as const] : []),
    { label: '订单号', key: 'orderNo' },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }

  protected settlementOf({ agentPayStatus }: BankOrder) {
    return emptyValue(codeToLabel(agentPayStatus, DictConstants.agentPayStatusArr));
  }

  /** Offers the web page of an order that others may pay. People also name the receiving account there. */
  protected async offerPayeeLink({ id, agent }: BankOrder) {
    // `&&` stops before the dialog for orders without `agent`. The dialog has a single entry, so a
    // truthy answer is enough to go on and nothing needs to check which entry was taken.
    if (agent && (await this.dialogs.choose([{ label: '收款账号' }])))
      this.browser.open(this.orders.cashierLink(id));
  }
}
