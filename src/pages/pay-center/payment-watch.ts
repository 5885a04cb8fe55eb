import { Injectable, inject } from '@angular/core';
import {
  Observable,
  Subject,
  defaultIfEmpty,
  delay,
  exhaustMap,
  expand,
  filter,
  finalize,
  fromEvent,
  map,
  merge,
  of,
  startWith,
  switchMap,
  take,
  takeUntil,
  timer,
} from 'rxjs';
import { successful, unheard } from '@/kit/replies';
import { Navigation } from '@/navigation/navigation';
import { PageStack, StackedPage } from '@/navigation/page-stack';
import { PageName } from '@/navigation/page-types';
import { Device } from '@/platform/device';
import { AppEvents } from '@/providers/app-events';
import { BankOrderService, isPaid } from '@/providers/bank-order-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { WebsocketService } from '@/providers/websocket-service';

/** What the pay server publishes about an order. Without `errorMsg` it was paid. */
interface PayResultMessage {
  errorMsg?: string;
  nextStep?: { appRedirectUrl?: string };
}

/** Where an order comes from, and where its payment leads. */
export interface Checkout {
  stack: PageStack;
  /** The page that had the order made. */
  form?: StackedPage;
  backUrl?: PageName;
}

export interface PaymentResult extends PayResultMessage {
  orderId: string;
  checkout: Checkout;
}

/** At once, then less and less often, up to a minute apart. */
const nowAndThen = () =>
  of(1).pipe(expand((count) => timer(Math.min(5 * count, 60) * 1000).pipe(map(() => count + 1))));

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
  private readonly awaited = new Set<string>();
  private readonly told = new Subject<PaymentResult>();

  /** The results of all orders that are waited for. An order may have several, of which the latest counts. */
  readonly results = this.told.asObservable();

  /** Waits for an order until it is paid. */
  await(orderId: string, checkout: Checkout) {
    if (this.awaited.has(orderId)) return;
    this.awaited.add(orderId);
    const paid = this.told.pipe(
      filter((result) => result.orderId === orderId && !result.errorMsg),
      take(1),
    );
    paid.pipe(takeUntil(this.events.root)).subscribe(() => void this.finish(checkout));
    merge(this.reading(orderId).pipe(takeUntil(paid)), this.messages(orderId))
      .pipe(
        // The message may come after the order was read, and only it names the next step.
        takeUntil(merge(this.events.root, paid.pipe(delay(30_000)))),
        finalize(() => this.awaited.delete(orderId)),
      )
      .subscribe((result) => this.told.next({ ...result, orderId, checkout }));
  }

  /** Messages get lost: the connection may never stand, and a phone cuts it while the payment app is in front. */
  private reading(orderId: string) {
    const pageEntered = fromEvent(document, 'ionViewDidEnter', { capture: true });
    return merge(this.device.resumed, pageEntered).pipe(
      startWith(undefined),
      switchMap(() => nowAndThen().pipe(exhaustMap(() => this.read(orderId)))),
    );
  }

  private messages(orderId: string) {
    return this.socket.records<PayResultMessage>(`/onlinePay/paySuccess/${orderId}`).pipe(
      switchMap((message) =>
        // The refusal of an earlier try may come after the payment.
        message.errorMsg ? this.read(orderId).pipe(defaultIfEmpty(message)) : of(message),
      ),
    );
  }

  /** Gives a result only if the order is paid. */
  private read(orderId: string): Observable<PayResultMessage> {
    return this.orders.getBankOrder(orderId, unheard).pipe(
      successful(),
      filter((order) => !!order && isPaid(order)),
      map(() => ({})),
    );
  }

  /** Takes away the form of a paid order, and has a list that is on screen ask anew. */
  private async finish({ stack, form, backUrl }: Checkout) {
    this.orders.paid.next();
    const shown = this.navigation.active();
    const page = await shown?.topPage();
    const wasShown = !!form && !!backUrl && (await stack.takeAway(form, backUrl));
    // These two tell it themselves.
    if (page === 'PayCenterPage' || page === 'CodePage') return;
    this.toasts.showInfoString('支付成功');
    if (wasShown && shown === stack) return;
    shown?.leave();
    shown?.enter();
  }
}
