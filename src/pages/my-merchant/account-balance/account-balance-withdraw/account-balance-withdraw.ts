import { Component, computed, effect, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormControl, ReactiveFormsModule } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { Loaded } from '@/kit/loaded';
import { amountIn } from '@/kit/money';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { FixedDecimalsPipe } from '@/pipes/fixed-decimals';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { AccountBalanceService, SettlementAccountInfo } from '../account-balance.service';
import { AmountEntry, enterAmount, leastWithdrawal, tooLittle } from './withdrawal-amount';

/** Withdraws money from the merchant's balance to its settlement account. */
@Component({
  selector: 'page-account-balance-withdraw',
  imports: [FixedDecimalsPipe, IonContent, LoadFailed, PageHeader, ReactiveFormsModule],
  templateUrl: './account-balance-withdraw.html',
  styleUrl: './account-balance-withdraw.scss',
})
export class AccountBalanceWithdrawPage {
  /** The balance on the account page, in yuan. There is none when this page was opened by its address. */
  readonly canTakeBalance = input(0);
  private readonly account = inject(AccountBalanceService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();
  private readonly toasts = inject(ToastMessageService);
  private readonly stack = inject(PageStack);

  /** Loads again after a failed withdrawal: the server may have paid out without answering. */
  protected readonly balance = new Loaded(
    () => this.account.getBalance().pipe(successful),
    this.canTakeBalance,
  );
  protected readonly most = computed(() => amountIn(this.balance.value()?.t1Balance));
  protected readonly payee = signal<SettlementAccountInfo>({});
  protected readonly field = new FormControl('', { nonNullable: true });
  private entry: AmountEntry = { text: '', amount: 0 };

  constructor() {
    effect(() => {
      this.most();
      // The balance may have changed by a withdrawal without a reply: the form must not offer to make it again.
      this.entry = { text: '', amount: 0 };
      this.field.reset('', { emitEvent: false });
    });
    this.field.valueChanges.pipe(takeUntilDestroyed()).subscribe((typed) => {
      this.entry = enterAmount(typed, this.entry.text, this.most());
      if (this.entry.text !== typed) this.field.setValue(this.entry.text, { emitEvent: false });
    });
  }

  ionViewWillEnter() {
    this.account
      .getAccountInfo('1')
      .pipe(successful)
      .subscribe((payee = {}) => this.payee.set(payee));
    this.balance.load();
  }

  protected takeAll() {
    this.field.setValue(String(this.most()));
  }

  protected submit() {
    const { amount } = this.entry;
    if (amount < leastWithdrawal) return void this.dialogs.alert(tooLittle, { title: '' });
    this.account
      .addSettleInfo(amount)
      .pipe(this.whenAccepted)
      .subscribe(() => {
        this.toasts.showInfoString('提现成功', 'top');
        void this.stack.pop();
      });
  }
}
