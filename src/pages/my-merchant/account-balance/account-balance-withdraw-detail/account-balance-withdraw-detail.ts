/*
 * Shows a single withdrawal, found by the id of its record: the state and the amount on top, the
 * labelled fields below. Everything is drawn from one loaded record, so nothing but the failure
 * notice can appear before it arrives. The state is worked out from the status code by `statusOf`,
 * whose text also decides the colour of the amount.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { CodeLabel } from '@/kit/code-label';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { FixedDecimalsPipe } from '@/pipes/fixed-decimals';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { AccountBalanceService, SettleInfo } from '../account-balance.service';

/** The banks behind the channels. */
const bankTypes: readonly CodeLabel[] = [
  { code: 'HELI_PAY', label: '合利宝' },
  { code: 'INDUSTRIAL', label: '兴业银行' },
  { code: 'CGB', label: '广发银行' },
  { code: 'PINGAN', label: '平安银行' },
];

/** One withdrawal. */
@Component({
  selector: 'page-account-balance-withdraw-detail',
  imports: [FixedDecimalsPipe, IonContent, LabelRows, LoadFailed, PageHeader],
  template: `
    <ion-header pageTitle="提现记录" />
    <ion-content>
      <app-load-failed [of]="found" />
      @if (found.value(); as withdrawal) {
        <div class="card state">
          {{ statusOf(withdrawal) }}
          @if (withdrawal.settlementAmount | fixedDecimals: 2; as amount) {
            <strong [class]="statusOf(withdrawal) === '成功' ? 'accent-text' : 'faint-text'">
              +{{ amount }}
            </strong>
          }
        </div>
        <app-label-rows class="card" [rows]="rows" [record]="withdrawal" missing="" />
      }
    </ion-content>
  `,
  styles: `
    .state {
      text-align: center;
    }

    strong {
      display: block;
      font-size: 24px;
      line-height: 1.5;
    }

    /* Keeps an account number of 19 digits on one line, also on a narrow phone. */
    app-label-rows {
      padding-inline: var(--gap);
    }
  `,
})
export class AccountBalanceWithdrawDetailPage {
  /** The id of the record, not the settlement number. */
  readonly orderId = input('');
  private readonly account = inject(AccountBalanceService);

  /**
   * The id is read at each load, by which time the input has been set.
   */
  protected readonly found = new Loaded(
    () => this.account.getSettleInfo(this.orderId()).pipe(successful),
    this.orderId,
  );
  /**
   * The key `orderId` means the settlement number in the record, unlike the page's input of the
   * same name. The bank is looked up by its exact code: "CGB" gives "广发银行", while a code outside
   * the list gives undefined.
   */
  protected readonly rows: LabelRow<SettleInfo>[] = [
    { label: '银行类型：', text: ({ bankType }) => bankTypes.find(({ code }) => code === bankType)?.label },
    { label: '结算单号：', key: 'orderId' },
    { label: '开户名称：', key: 'accountName' },
    { label: '开户账号：', key: 'accountNo' },
    { label: '开户银行：', key: 'bankName' },
    { label: '结算方式：', key: 'settlementMode', codes: DictConstants.PAYSETTLEMODE },
    { label: '结算日期：', key: 'settleDate', as: 'day' },
    { label: '结算手续费：', key: 'settleFee', as: 'money', unit: '元' },
    { label: '失败原因', key: 'failReason' },
  ];

  /**
   * Fetches the record at each entry, so a withdrawal that was still on its way can show its new
   * state.
   */
  ionViewWillEnter() {
    this.found.load();
  }

  protected statusOf({ orderStatus }: SettleInfo) {
    // String makes 0 and "0" equal, both "处理中". Whatever is neither 0 nor 1 counts as failed, also
    // a missing status, which turns into the key "undefined" or "null". The template compares the
    // result with "成功", so that text must change in both places.
    return { 0: '处理中', 1: '成功' }[String(orderStatus)] ?? '失败';
  }
}
