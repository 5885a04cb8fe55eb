import { Component, DestroyRef, OnInit, inject, input, linkedSignal, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import {
  EMPTY,
  Observable,
  Subject,
  distinct,
  filter,
  finalize,
  map,
  mergeMap,
  of,
  switchMap,
  tap,
} from 'rxjs';
import { successful } from '@/kit/replies';
import { BackButton } from '@/navigation/back-button';
import { PageStack } from '@/navigation/page-stack';
import { PageName } from '@/navigation/page-types';
import { WebBrowser } from '@/platform/web-browser';
import { Alipay } from '@/providers/alipay';
import { BankOrder, BankOrderService } from '@/providers/bank-order-service';
import { Banner } from '@/providers/banner';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { PageHeader } from '@/widgets/page-header/page-header';
import { AppPayType, PayCenterService, codeWays } from './pay-center.service';
import { PayResultMessage, PaymentResults } from './payment-results';
import { PaymentProgress, PaymentState } from './payment-state/payment-state';

/** The server's answer when a submitted order has to be copied before it can be paid in another way. */
const needsCopy = '1010023';

/** The cashier that every paying feature opens with the order that it had made. */
@Component({
  selector: 'page-pay-center',
  imports: [Icon, IonContent, IonFooter, PageHeader, PaymentState],
  templateUrl: './pay-center.html',
  styleUrl: './pay-center.scss',
  providers: [Banner],
})
export class PayCenterPage implements OnInit {
  readonly id = input('');
  /** The page that "完成" goes back to. It has to stand on the same stack. */
  readonly backUrl = input<PageName>();

  private readonly payCenter = inject(PayCenterService);
  private readonly orders = inject(BankOrderService);
  private readonly results = inject(PaymentResults);
  private readonly banner = inject(Banner);
  private readonly alipay = inject(Alipay);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly browser = inject(WebBrowser);
  private readonly backButton = inject(BackButton);
  private readonly destroyRef = inject(DestroyRef);

  /** The order as it is submitted: a copy takes the first one's place for good. */
  private readonly orderId = linkedSignal(() => this.id());
  /** The orders that a code was shown for. */
  private readonly shown = new Subject<string>();
  private submitting = false;
  protected readonly order = signal<BankOrder | undefined>(undefined);
  protected readonly alipayChosen = signal(true);
  protected readonly othersShown = signal(false);
  protected readonly state = signal<'ready' | PaymentProgress>('ready');
  /** Where the receiving account is named after some payments. */
  protected readonly payeeLink = signal('');

  protected readonly codeWays = codeWays;

  constructor() {
    // A code can still be paid after its page was left, and after a copy took the order's place.
    this.shown
      .pipe(
        distinct(),
        mergeMap((id) => this.results.of(id)),
        filter(({ errorMsg }) => !errorMsg),
        takeUntilDestroyed(),
      )
      .subscribe((result) => this.take(result));
  }

  ngOnInit() {
    this.orders
      .getBankOrder(this.id())
      .pipe(successful())
      .subscribe((order) => this.order.set(order));
  }

  ionViewWillEnter() {
    this.banner.enter();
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
      if (await this.alipay.open(code)) this.awaitResult();
    });
  }

  protected showCode(type: AppPayType) {
    this.submit(type, 5, (code) => {
      const id = this.orderId();
      this.shown.next(id);
      const amount = this.order()?.orderAmount;
      return this.stack.push('CodePage', { id, backUrl: this.backUrl(), type, code, amount });
    });
  }

  protected openPayeeLink() {
    this.browser.open(this.payeeLink());
  }

  protected readonly goBack = async () => {
    if (this.state() === 'waiting' && !(await this.dialogs.confirm('正在等待支付信息，确定返回吗?'))) return;
    // The form below would offer what has just been paid once more.
    if (this.state() !== 'paid' || !(await this.finish())) await this.stack.pop();
  };

  /** Goes back to where "完成" leads. Gives false and stays when that page is not there. */
  protected async finish() {
    const page = this.backUrl();
    return !!page && (await this.stack.popTo(page));
  }

  /** Has a payment code issued and uses it. Taps on any way to pay are ignored until that has ended. */
  private submit(type: AppPayType, copies: number, use: (code: string) => Promise<void>) {
    if (this.submitting) return;
    this.submitting = true;
    this.issueCode(type, copies)
      .pipe(
        switchMap(use),
        takeUntilDestroyed(this.destroyRef),
        finalize(() => (this.submitting = false)),
      )
      .subscribe();
  }

  private issueCode(appPayType: AppPayType, copies: number): Observable<string> {
    return this.payCenter.submitOrder4App({ bankOrderId: this.orderId(), appPayType }).pipe(
      switchMap(({ object, message = '' }) => {
        if (object?.key) return of(object.value);
        if (message === needsCopy && copies)
          return this.copyOrder().pipe(switchMap(() => this.issueCode(appPayType, copies - 1)));
        void this.dialogs.confirm(message);
        return EMPTY;
      }),
    );
  }

  private copyOrder() {
    return this.payCenter.copyBankOrder(this.orderId()).pipe(
      map(({ object }) => object?.id),
      filter(Boolean),
      tap((id) => this.orderId.set(id)),
    );
  }

  private awaitResult() {
    this.state.set('waiting');
    this.results
      .of(this.orderId())
      .pipe(takeUntilDestroyed(this.destroyRef))
      .subscribe((result) => this.take(result));
  }

  private take({ errorMsg, nextStep }: PayResultMessage) {
    this.state.set(errorMsg ? 'failed' : 'paid');
    if (nextStep?.appRedirectUrl) this.payeeLink.set(nextStep.appRedirectUrl);
  }
}
