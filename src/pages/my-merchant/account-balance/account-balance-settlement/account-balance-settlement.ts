/*
 * Shows the bank account that receives a merchant's takings. The channel type steers the page
 * twice: it picks the call that fetches the account, and it decides whether the merchant's
 * registration and the button for changing the account appear. The cards are drawn only once the
 * account has loaded, while the button depends on the type alone and is there from the start.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { CodeLabel } from '@/kit/code-label';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { emptyValue } from '@/pipes/empty-value';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import {
  AccountBalanceService,
  ChannelType,
  SettlementAccountInfo,
  isChannelAccount,
} from '../account-balance.service';

/** The account that a merchant's takings go to. */
@Component({
  selector: 'page-account-balance-settlement',
  imports: [CodeToLabelPipe, IonContent, IonFooter, LabelRows, LoadFailed, PageHeader],
  template: `
    <ion-header pageTitle="结算账号" />
    <ion-content>
      <app-load-failed [of]="detail" />
      @if (detail.value(); as account) {
        @if (isChannelAccount(type())) {
          <div class="card">
            <h2>基本信息</h2>
            <app-label-rows [rows]="merchantRows" [record]="account" />
          </div>
        }
        <div class="card">
          <h2>结算卡类型：{{ account.settleBankType | codeToLabel: cardTypes }}</h2>
          <app-label-rows [rows]="cardRows" [record]="account" />
        </div>
      }
    </ion-content>
    @if (isChannelAccount(type())) {
      <ion-footer class="actions">
        <button class="button primary" (click)="stack.push('VerificationIdentity')">更改结算银行账户</button>
      </ion-footer>
    }
  `,
})
export class AccountBalanceSettlementPage {
  /**
   * With the default the page treats the merchant as having no channel account: the first card and
   * the button stay hidden, and the account comes from the portal call.
   */
  readonly type = input<ChannelType>('');
  private readonly account = inject(AccountBalanceService);
  protected readonly stack = inject(PageStack);
  /**
   * A template sees only members of its class, so the imported function needs a field here.
   */
  protected readonly isChannelAccount = isChannelAccount;

  /**
   * The type is read when the loading starts, not when the page is created, so the input has its
   * value by then.
   */
  protected readonly detail = new Loaded(() => this.account.getAccountInfo(this.type()).pipe(successful));
  protected readonly cardTypes: readonly CodeLabel[] = [
    { code: 'TOPUBLIC', label: '对公' },
    { code: 'TOPRIVATE', label: '对私' },
  ];
  /**
   * Used for a channel account only, as other accounts come without these fields.
   */
  protected readonly merchantRows: LabelRow<SettlementAccountInfo>[] = [
    { label: '商户号', key: 'merchantNo' },
    { label: '签约名', key: 'signName' },
    { label: '结算周期', key: 'settlementPeriod' },
  ];
  protected readonly cardRows: LabelRow<SettlementAccountInfo>[] = [
    { label: '开户名', key: 'accountName' },
    { label: '开户账号', key: 'accountNo' },
    { label: '银行名称', key: 'bankName' },
    {
      label: '所属省/市',
      // A row's key names a single field, so two fields need a function. Each half is checked for
      // itself, which keeps the province readable when the city is missing.
      text: ({ bankProv, bankCity }) => `${emptyValue(bankProv)}-${emptyValue(bankCity)}`,
    },
    { label: '分行名字', key: 'bankBranch' },
  ];

  /**
   * Changing the account happens on a page pushed on top of this one. Coming back enters this page
   * again and fetches the account anew.
   */
  ionViewWillEnter() {
    this.detail.load();
  }
}
