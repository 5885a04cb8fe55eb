/*
 * Shows a payment code for an order and waits for the news that it was paid. The inputs name the
 * order, the app to scan with and the code itself, while `payment` stays undefined until a
 * matching entry arrives from `BankOrderService`. That signal also decides where `goBack` leads.
 * Independently of this, `share` turns the code on screen into a picture for WeChat.
 */
import { Component, DestroyRef, OnInit, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { filter } from 'rxjs';
import { PageStack } from '@/navigation/page-stack';
import { PageName } from '@/navigation/page-types';
import { MoneyTextPipe } from '@/pipes/money-text';
import { WeChat } from '@/platform/wechat';
import { BankOrderService, Payment } from '@/providers/bank-order-service';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { QrCode } from '@/widgets/qr-code/qr-code';
import { AppPayType, codeWays } from '../pay-center.service';
import { PaymentState } from '../payment-state/payment-state';
import { capture } from './capture';

/** Lets another person pay an order: they scan a code here, or get both codes in a chat. */
@Component({
  selector: 'page-code',
  imports: [Icon, IonContent, MoneyTextPipe, NoSubject, PageHeader, PaymentState, QrCode],
  templateUrl: './code.html',
  styleUrl: './code.scss',
})
export class CodePage implements OnInit {
  readonly id = input('');
  readonly paysFor = input('');
  readonly type = input<AppPayType>('ALIPAY');
  readonly code = input('');
  readonly amount = input<number>();
  /** The page below the payment centre to return to once the order is paid. */
  readonly backUrl = input<PageName>();

  private readonly orders = inject(BankOrderService);
  private readonly stack = inject(PageStack);
  private readonly weChat = inject(WeChat);
  private readonly dialogs = inject(Dialogs);
  private readonly destroyRef = inject(DestroyRef);

  /**
   * Undefined if `type` matches no entry of `codeWays`.
   */
  protected readonly way = computed(() => codeWays.find(({ type }) => type === this.type()));
  protected readonly url = computed(() => this.orders.cashierLink(this.id()));
  protected readonly payment = signal<Payment | undefined>(undefined);

  ngOnInit() {
    // Matched by what is paid for and not by order id, so payment through another order for the
    // same thing counts too. The `DestroyRef` is passed because `ngOnInit` runs outside the
    // injection context.
    this.orders.paid
      .pipe(
        filter(({ paysFor }) => paysFor === this.paysFor()),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe((payment) => this.payment.set(payment));
  }

  protected async share(payCode: HTMLElement) {
    let outcome = '分享成功';
    try {
      // `capture` runs inside the `try` as well, so a failure to draw the picture is reported in
      // the same alert as a failure to share it.
      await this.weChat.share({ picture: capture(payCode), thumbnail: 'assets/pay/wechat.png' });
    } catch (failure) {
      outcome = failure instanceof Error ? failure.message : String(failure);
    }
    await this.dialogs.alert(outcome, { title: '温馨提示', confirm: 'OK' });
  }

  /**
   * An arrow function keeps `this` when it is handed over as a callback. Before payment `page` is
   * undefined even with a `backUrl`, so the user returns just one page.
   */
  protected readonly goBack = async () => {
    const page = this.payment() && this.backUrl();
    await (page ? this.stack.popTo(page) : this.stack.pop());
  };
}
