/*
 * A form takes an amount and, optionally, a payee account, creates an order on the server and
 * opens the pay page with the id of that order. On entry the accounts used before are fetched and
 * the first one fills the form. The form values are mirrored in a signal, from which the numeric
 * amount and the match with a known account are derived. The order is also passed on as a JSON
 * text; when a payment is reported with the same text, the amount is emptied.
 */
import { Component, OnInit, computed, inject, signal } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder, ReactiveFormsModule, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { filter, switchMap } from 'rxjs';
import { BankList } from '@/kit/bank-list';
import { typedAmount } from '@/kit/money';
import { OrderedTip, firstTip } from '@/kit/ordered-tips';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { MoneyTextPipe } from '@/pipes/money-text';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { BankOrderService } from '@/providers/bank-order-service';
import { Dialogs } from '@/providers/dialogs';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { Icon } from '@/widgets/icon/icon';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { PayeeAccount, ProxyPayService } from './proxy-pay.service';

/**
 * Judged by the result of typedAmount, not by the text itself: a falsy result, zero included,
 * counts as a fault.
 */
const amountTip: OrderedTip<'orderAmount'> = [
  'orderAmount',
  ({ value }) => (typedAmount(String(value)) ? null : { money: true }),
  '请输入正确的金额',
];
const payeeTips: OrderedTip<'bankCode' | 'name' | 'cardNo'>[] = [
  ['bankCode', Validators.required, '请选择银行!'],
  ['name', Validators.required, '请输入姓名!'],
  ['cardNo', Validators.required, '请输入卡号!'],
];

/** Pays any amount without a bill, to an account of the person's choosing. */
@Component({
  selector: 'page-proxy-pay',
  imports: [
    CodeToLabelPipe,
    FieldRows,
    Icon,
    IonContent,
    IonFooter,
    MoneyTextPipe,
    PageHeader,
    Popup,
    ReactiveFormsModule,
  ],
  templateUrl: './proxy-pay.html',
  styleUrl: './proxy-pay.scss',
})
export class ProxyPayPage implements OnInit {
  private readonly proxyPay = inject(ProxyPayService);
  private readonly user = inject(AppConfigService).user;
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();

  protected readonly form = inject(NonNullableFormBuilder).group({
    orderAmount: '',
    bankCode: '',
    cardNo: '',
    name: '',
  });
  protected readonly rows: FieldRow<PayeeAccount>[] = [
    { key: 'bankCode', label: '银行', codes: BankList, placeholder: '请选择', pick: () => this.selectBank() },
    { key: 'cardNo', label: '卡号', as: 'digits' },
    { key: 'name', label: '姓名' },
  ];
  /**
   * The initial value is needed because valueChanges emits nothing until the first edit; without
   * it the signal would start as undefined. The emitted type is partial, hence the fallback to an
   * empty text in the amount below.
   */
  private readonly params = toSignal(this.form.valueChanges, { initialValue: this.form.getRawValue() });
  protected readonly amount = computed(() => typedAmount(this.params().orderAmount ?? ''));

  protected readonly banks = BankList;
  protected readonly history = signal<readonly PayeeAccount[]>([]);
  protected readonly historyShown = signal(false);

  constructor() {
    // After a payment, the form must not offer to make it again.
    inject(BankOrderService)
      .paid.pipe(
        filter(({ paysFor }) => paysFor === JSON.stringify(this.order())),
        takeUntilDestroyed(),
      )
      .subscribe(() => this.form.controls.orderAmount.reset());
  }

  ngOnInit() {
    this.proxyPay
      .getUseBankByCreateId(this.user().id ?? '')
      .pipe(successful)
      .subscribe((used) => {
        // A reply without data becomes an empty list, and the form then stays as it is.
        this.history.set(used ?? []);
        if (used?.[0]) this.fillIn(used[0]);
      });
  }

  /**
   * The defaults make sure that nothing of the former account remains: { cardNo: '1' } also sets
   * bankCode and name to ''. The amount is not touched.
   */
  protected fillIn({ bankCode = '', cardNo = '', name = '' }: PayeeAccount) {
    this.form.patchValue({ bankCode, cardNo, name });
    this.historyShown.set(false);
  }

  protected isFilledIn(payee: PayeeAccount) {
    const { bankCode, cardNo, name } = this.params();
    return payee.cardNo === cardNo && payee.bankCode === bankCode && payee.name === name;
  }

  /**
   * The check comes first, so an order is built only from an amount that could be read and a payee
   * that is either complete or absent. The pay page is opened from inside the stream because it
   * needs the id in the server's reply.
   */
  protected submit() {
    const fault = this.findFault();
    if (fault) return void this.dialogs.alert(fault, { title: '温馨提示', confirm: 'OK' });
    const order = this.order();
    // Without a bill it is the amount and the payee that tell one payment from another.
    const paysFor = JSON.stringify(order);
    this.proxyPay
      .generateOrder4Offline(order)
      .pipe(
        this.whenAccepted,
        switchMap(({ id }) => this.stack.push('PayCenterPage', { id, paysFor, backUrl: 'ProxyPayPage' })),
      )
      .subscribe();
  }

  /**
   * The number replaces the text that the spread brings in under orderAmount, so the spread must
   * come first. The keys come in the same order on each call, which makes two JSON texts
   * comparable: if the payee, amount or park has changed since the submit, the texts differ and
   * the amount stays in the form.
   */
  private order() {
    return {
      ...this.form.getRawValue(),
      parkId: this.user().activeParkId ?? '',
      bt: 'HELI_PAY',
      orderAmount: this.amount(),
      ueId: 'xxx',
    } as const;
  }

  private findFault() {
    // Three empty fields mean that just the amount is checked. With a bank chosen and nothing
    // else, the payee checks join in, and those for name and card number fail.
    const { bankCode, cardNo, name } = this.form.getRawValue();
    // The account can be left out and named after paying, but it cannot be incomplete.
    return firstTip(this.form, bankCode || cardNo || name ? [amountTip, ...payeeTips] : [amountTip]);
  }

  private async selectBank() {
    const bank = await this.stack.openModal('SelectBankPage', {}, { transition: 'modal-from-right' });
    // Closing the modal without a choice leaves the former bank in place.
    if (bank) this.form.patchValue({ bankCode: bank.code });
  }
}
