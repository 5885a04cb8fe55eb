import { Component, DestroyRef, OnInit, computed, inject, input, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { EMPTY, Observable, filter, finalize, of, switchMap, tap } from 'rxjs';
import { recordOf } from '@/kit/loaded';
import { BackButton } from '@/navigation/back-button';
import { PageStack, StackedPage } from '@/navigation/page-stack';
import { PageName } from '@/navigation/page-types';
import { WebBrowser } from '@/platform/web-browser';
import { accepted } from '@/providers/accepted';
import { Alipay } from '@/providers/alipay';
import { BankOrderService, Payment } from '@/providers/bank-order-service';
import { Banner } from '@/providers/banner';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { AppPayType, PayCenterService, codeWays } from './pay-center.service';
import { PaymentProgress, PaymentState } from './payment-state/payment-state';
import { PaymentWatch } from './payment-watch';

/** The server's answer when a submitted order has to be copied before it can be paid in another way. */
const needsCopy = '1010023';

/** The cashier. Every paying feature has the server make an order and opens this page with it. */
@Component({
  selector: 'page-pay-center',
  imports: [Icon, IonContent, IonFooter, LoadFailed, PageHeader, PaymentState],
  templateUrl: './pay-center.html',
  styleUrl: './pay-center.scss',
  providers: [Banner],
})
export class PayCenterPage implements OnInit {
  readonly id = input('');
  /** What is paid for: see `Payment`. */
  readonly paysFor = input('');
  /** The page that "完成" goes back to, if it stands on the same stack. */
  readonly backUrl = input<PageName>();

  private readonly payCenter = inject(PayCenterService);
  private readonly orders = inject(BankOrderService);
  private readonly payments = inject(PaymentWatch);
  private readonly banner = inject(Banner);
  private readonly alipay = inject(Alipay);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly browser = inject(WebBrowser);
  private readonly backButton = inject(BackButton);
  private readonly destroyRef = inject(DestroyRef);
  private readonly whenAccepted = accepted();

  /** The order to submit. Once the server has copied it, the copy is used from then on. */
  private readonly orderId = linkedSignal(() => this.id());
  /** The page below, with the form that made the order. */
  private form?: StackedPage;
  private submitting = false;
  protected readonly order = recordOf(this.orderId, (id) => this.orders.getBankOrder(id));
  protected readonly alipayChosen = signal(true);
  protected readonly othersShown = signal(false);
  private readonly progress = signal<'ready' | 'waiting' | 'failed'>('ready');
  /** The order that was paid: this one, or an earlier one for the same thing, after which this one need not be paid. */
  protected readonly paid = signal<Payment['order'] | undefined>(undefined);
  protected readonly state = computed<'ready' | PaymentProgress>(() =>
    this.paid() ? 'paid' : this.progress(),
  );
  /** The web page where people name the receiving account after some payments. */
  protected readonly payeeLink = signal('');

  protected readonly codeWays = codeWays;

  ngOnInit() {
    this.order.load();
    this.orders.paid
      .pipe(
        filter(({ paysFor }) => paysFor === this.paysFor()),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(({ order }) => this.paid.set(order));
    this.payments.results
      .pipe(
        filter(({ orderId }) => orderId === (this.paid()?.id ?? this.orderId())),
        takeUntilDestroyed(this.destroyRef),
      )
      .subscribe(({ errorMsg, nextStep }) => {
        if (errorMsg && this.progress() === 'waiting') this.progress.set('failed');
        if (nextStep?.appRedirectUrl) this.payeeLink.set(nextStep.appRedirectUrl);
      });
  }

  async ionViewWillEnter() {
    this.banner.enter();
    this.form ??= await this.stack.below();
  }

  ionViewDidEnter() {
    this.backButton.disarm();
  }

  ionViewWillLeave() {
    this.backButton.arm();
    this.banner.leave();
  }

  protected pay() {
    this.submit('ALIPAY', 0, async (code) => {
      if (!(await this.alipay.open(code))) return;
      this.progress.set('waiting');
      this.awaitPayment();
    });
  }

  protected showCode(type: AppPayType) {
    this.submit(type, 5, (code) => {
      this.awaitPayment();
      return this.stack.push('CodePage', {
        id: this.orderId(),
        paysFor: this.paysFor(),
        backUrl: this.backUrl(),
        type,
        code,
        amount: this.order.value()?.orderAmount,
      });
    });
  }

  protected openPayeeLink() {
    this.browser.open(this.payeeLink());
  }

  protected readonly goBack = async () => {
    if (this.state() === 'waiting' && !(await this.dialogs.confirm('正在等待支付信息，确定返回吗?'))) return;
    // Also closes the form below, which would offer the same payment again.
    await (this.state() === 'paid' ? this.finish() : this.stack.pop());
  };

  protected finish() {
    const page = this.backUrl();
    return page ? this.stack.popTo(page) : this.stack.pop();
  }

  /** Requests a payment code and passes it to `use`. Until both have ended, further taps are ignored. */
  private submit(type: AppPayType, copies: number, use: (code: string) => Promise<void>) {
    if (this.submitting) return;
    this.submitting = true;
    this.issueCode(type, copies)
      .pipe(
        filter(() => !this.paid()),
        switchMap(use),
        takeUntilDestroyed(this.destroyRef),
        finalize(() => (this.submitting = false)),
      )
      .subscribe();
  }

  private issueCode(appPayType: AppPayType, copies: number): Observable<string> {
    return this.payCenter.submitOrder4App({ bankOrderId: this.orderId(), appPayType }).pipe(
      switchMap((reply) => {
        const code = reply.status === 0 ? reply.object : undefined;
        if (code?.key && code.value) return of(code.value);
        if (reply.message === needsCopy && copies)
          return this.copyOrder().pipe(switchMap(() => this.issueCode(appPayType, copies - 1)));
        void this.dialogs.confirm(reply.message);
        return EMPTY;
      }),
    );
  }

  private copyOrder() {
    return this.payCenter.copyBankOrder(this.orderId()).pipe(
      this.whenAccepted,
      tap(({ id }) => this.orderId.set(id)),
    );
  }

  private awaitPayment() {
    this.payments.await({
      order: { ...this.order.value(), id: this.orderId() },
      paysFor: this.paysFor(),
      stack: this.stack,
      form: this.form,
      backUrl: this.backUrl(),
    });
  }
}
