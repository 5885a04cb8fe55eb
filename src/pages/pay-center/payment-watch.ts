import { Injectable, inject } from '@angular/core';
import {
  Observable,
  Subject,
  concat,
  defaultIfEmpty,
  defer,
  delay,
  exhaustMap,
  expand,
  filter,
  fromEvent,
  last,
  map,
  merge,
  of,
  share,
  startWith,
  switchMap,
  take,
  takeUntil,
  takeWhile,
  timer,
} from 'rxjs';
import { codeToLabel } from '@/kit/code-label';
import { DictConstants } from '@/kit/dict-constants';
import { silent, successful, untold } from '@/kit/replies';
import { Navigation } from '@/navigation/navigation';
import { PageStack, StackedPage } from '@/navigation/page-stack';
import { PageName } from '@/navigation/page-types';
import { Device } from '@/platform/device';
import { AppConfigService } from '@/providers/app-config-service';
import { AppEvents } from '@/providers/app-events';
import { BankOrderService, Payment, isPaid, isWithdrawn } from '@/providers/bank-order-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { WebsocketService } from '@/providers/websocket-service';

/** What the pay server publishes about an order. Without `errorMsg` it was paid. */
interface PayResultMessage {
  errorMsg?: string;
  nextStep?: { appRedirectUrl?: string };
}

/** A payment, the stack on which it was begun, and the page to go back to. */
export interface Checkout extends Payment {
  stack: PageStack;
  /** The page below the payment centre, with the form that made the order. */
  form?: StackedPage;
  backUrl?: PageName;
}

/** Payment codes are valid for two hours. */
const patience = 2 * 60 * 60_000;

/** Emits at once, then after 5, 10, 15 seconds and so on, and in the end every minute. */
const nowAndThen = () =>
  of(1).pipe(expand((count) => timer(Math.min(5 * count, 60) * 1000).pipe(map(() => count + 1))));

/** What the toast calls a payment, such as "房源预定 ￥500". */
const textOf = ({ relDocType, orderAmount }: Payment['order']) =>
  [codeToLabel(relDocType, DictConstants.onlinePaymentBsTypeArr), orderAmount && `￥${orderAmount}`]
    .filter(Boolean)
    .join(' ') || '一笔订单';

/**
 * Waits for the results of payments, also after the payment centre was closed: people can still pay in the payment app,
 * and the page that offered the payment must not offer it again.
 */
@Injectable({ providedIn: 'root' })
export class PaymentWatch {
  private readonly device = inject(Device);
  private readonly socket = inject(WebsocketService);
  private readonly orders = inject(BankOrderService);
  private readonly navigation = inject(Navigation);
  private readonly toasts = inject(ToastMessageService);
  private readonly events = inject(AppEvents);
  private readonly user = inject(AppConfigService).user;
  private readonly begun = new Subject<string>();
  private readonly finished = new Set<string>();
  /** The results of the orders that are waited for. An order may have several: the latest counts. */
  readonly results = new Subject<PayResultMessage & { orderId: string }>();

  /** Waits until an order is paid or withdrawn, or its codes have expired. A call for a new code restarts the wait. */
  await(checkout: Checkout) {
    const orderId = checkout.order.id;
    const payer = this.user().id;
    this.begun.next(orderId);
    const outcome = this.outcomeOf(orderId).pipe(share());
    // Only a message names the next step, and it may come after the order was read as paid.
    const messages = this.messages(orderId).pipe(takeUntil(outcome.pipe(last(null, true), delay(30_000))));
    merge(outcome, messages)
      .pipe(
        // After a change of password somebody else may sign in.
        takeWhile(() => this.user().id === payer),
        takeUntil(merge(this.events.root, this.begun.pipe(filter((id) => id === orderId)))),
      )
      .subscribe((result) => {
        if (!result.errorMsg && !this.finished.has(orderId)) void this.finish(checkout);
        this.results.next({ ...result, orderId });
      });
  }

  /** Polls the order, since messages get lost: phones cut the connection while the payment app is in front. */
  private outcomeOf(orderId: string) {
    const pageEntered = fromEvent(document, 'ionViewDidEnter', { capture: true });
    const readings = merge(this.device.resumed, pageEntered).pipe(
      startWith(undefined),
      switchMap(() => nowAndThen().pipe(exhaustMap(() => this.read(orderId)))),
      takeUntil(timer(patience)),
    );
    // Reads the order a last time: the phone may have slept for all these hours.
    return concat(
      readings,
      defer(() => this.read(orderId)),
    ).pipe(take(1));
  }

  private messages(orderId: string) {
    return this.socket.records<PayResultMessage>(`/onlinePay/paySuccess/${orderId}`).pipe(
      switchMap((message) =>
        // The message about an earlier, failed try may come after the payment: what the order says counts.
        message.errorMsg ? this.read(orderId).pipe(defaultIfEmpty(message)) : of(message),
      ),
    );
  }

  /** Emits a result only if it is final: the order was paid or withdrawn. */
  private read(orderId: string): Observable<PayResultMessage> {
    return this.orders.getBankOrder(orderId, { ...silent, ...untold }).pipe(
      successful,
      filter(Boolean),
      filter((order) => isPaid(order) || isWithdrawn(order)),
      map((order) => (isPaid(order) ? {} : { errorMsg: order.orderStatus })),
    );
  }

  /** Removes the form of a paid order from its stack, shows a toast and reloads the page on screen. */
  private async finish({ order, paysFor, stack, form, backUrl }: Checkout) {
    this.finished.add(order.id);
    this.orders.paid.next({ order, paysFor });
    const shown = this.navigation.active();
    await shown?.settled();
    // Again, for a payment centre for the same thing that was still opening.
    this.orders.paid.next({ order, paysFor });
    const wasShown = !!form && !!backUrl && (await stack.takeAway(form, backUrl));
    const top = await shown?.top();
    // A payment centre for the same thing shows the result itself.
    if (top?.params?.['paysFor'] === paysFor) return;
    this.toasts.showInfoString(`${textOf(order)} 支付成功`);
    if (wasShown && shown === stack) return;
    shown?.renew();
  }
}
