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

/** A payment with the place where it was begun, and where it leads. */
export interface Checkout extends Payment {
  stack: PageStack;
  /** The page that had the order made. */
  form?: StackedPage;
  backUrl?: PageName;
}

/** Payment codes live no longer. */
const patience = 2 * 60 * 60_000;

/** At once, then less and less often, up to a minute apart. */
const nowAndThen = () =>
  of(1).pipe(expand((count) => timer(Math.min(5 * count, 60) * 1000).pipe(map(() => count + 1))));

/** Tells one payment from another: "房源预定 ￥500". */
const textOf = ({ relDocType, orderAmount }: Payment['order']) =>
  [codeToLabel(relDocType, DictConstants.onlinePaymentBsTypeArr), orderAmount && `￥${orderAmount}`]
    .filter(Boolean)
    .join(' ') || '一笔订单';

/**
 * Knows the orders that are being paid, whoever pays them. It waits on when the payment centre has been left: the
 * payment app keeps the code, and what offered a payment must not offer it once more.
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
  private readonly paid = new Set<string>();
  private readonly told = new Subject<PayResultMessage & { orderId: string }>();

  /** What is known about the orders that are waited for. An order may have several results: the latest counts. */
  readonly results = this.told.asObservable();

  /** Waits for an order until it is paid or withdrawn, or its codes have lapsed. A new code begins the wait anew. */
  await(checkout: Checkout) {
    const orderId = checkout.order.id;
    const payer = this.user().id;
    this.begun.next(orderId);
    const outcome = this.outcomeOf(orderId).pipe(share());
    // The message may come after the order was read, and only it names the next step.
    const messages = this.messages(orderId).pipe(takeUntil(outcome.pipe(last(null, true), delay(30_000))));
    merge(outcome, messages)
      .pipe(
        // After a change of password somebody else may sign in.
        takeWhile(() => this.user().id === payer),
        takeUntil(merge(this.events.root, this.begun.pipe(filter((id) => id === orderId)))),
      )
      .subscribe((result) => {
        if (!result.errorMsg && !this.paid.has(orderId)) void this.finish(checkout);
        this.told.next({ ...result, orderId });
      });
  }

  /** Messages get lost: the connection may never stand, and a phone cuts it while the payment app is in front. */
  private outcomeOf(orderId: string) {
    const pageEntered = fromEvent(document, 'ionViewDidEnter', { capture: true });
    const readings = merge(this.device.resumed, pageEntered).pipe(
      startWith(undefined),
      switchMap(() => nowAndThen().pipe(exhaustMap(() => this.read(orderId)))),
      takeUntil(timer(patience)),
    );
    // A phone that has slept through all that looks once more.
    return concat(
      readings,
      defer(() => this.read(orderId)),
    ).pipe(take(1));
  }

  private messages(orderId: string) {
    return this.socket.records<PayResultMessage>(`/onlinePay/paySuccess/${orderId}`).pipe(
      switchMap((message) =>
        // The refusal of an earlier try may come after the payment.
        message.errorMsg ? this.read(orderId).pipe(defaultIfEmpty(message)) : of(message),
      ),
    );
  }

  /** Gives a result only if nothing can change it any more. */
  private read(orderId: string): Observable<PayResultMessage> {
    return this.orders.getBankOrder(orderId, { ...silent, ...untold }).pipe(
      successful(),
      filter(Boolean),
      filter((order) => isPaid(order) || isWithdrawn(order)),
      map((order) => (isPaid(order) ? {} : { errorMsg: order.orderStatus })),
    );
  }

  /** Takes away the form of a paid order, and has a list that is on screen ask anew. */
  private async finish({ order, paysFor, stack, form, backUrl }: Checkout) {
    this.paid.add(order.id);
    this.orders.paid.next({ order, paysFor });
    const shown = this.navigation.active();
    await shown?.settled();
    // Once more for a payment centre that was just being opened for the same.
    this.orders.paid.next({ order, paysFor });
    const wasShown = !!form && !!backUrl && (await stack.takeAway(form, backUrl));
    const top = await shown?.top();
    // A payment centre tells it itself, unless it is about something else.
    if (top?.params?.['paysFor'] === paysFor) return;
    this.toasts.showInfoString(`${textOf(order)} 支付成功`);
    if (wasShown && shown === stack) return;
    shown?.leave();
    shown?.enter();
  }
}
