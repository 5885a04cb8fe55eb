import { Injectable, inject } from '@angular/core';
import { Subject, defaultIfEmpty, filter, map, merge, of, startWith, switchMap, tap } from 'rxjs';
import { silent, successful } from '@/kit/replies';
import { Device } from '@/platform/device';
import { BankOrderService, isPaid } from '@/providers/bank-order-service';
import { WebsocketService } from '@/providers/websocket-service';

/** What became of a payment. Without `errorMsg` it succeeded. */
export interface PayResultMessage {
  errorMsg?: string;
  nextStep?: { appRedirectUrl?: string };
}

/** Waits for what becomes of an order, whoever pays it. */
@Injectable({ providedIn: 'root' })
export class PaymentResults {
  private readonly device = inject(Device);
  private readonly socket = inject(WebsocketService);
  private readonly orders = inject(BankOrderService);

  /** Every result of the order, until the caller has seen enough. The latest one counts. */
  of(orderId: string) {
    // A phone may cut the connection while Alipay is in front, and what is sent meanwhile is lost.
    return this.device.resumed.pipe(
      startWith(undefined),
      switchMap(() => this.listen(orderId)),
      tap(({ errorMsg }) => {
        if (!errorMsg) this.orders.paid.next();
      }),
    );
  }

  private listen(orderId: string) {
    const connected = new Subject<undefined>();
    const messages = this.socket.records<PayResultMessage>(`/onlinePay/paySuccess/${orderId}`, () =>
      connected.next(undefined),
    );
    return merge(connected, messages).pipe(
      switchMap((message) => (message && !message.errorMsg ? of(message) : this.check(orderId, message))),
      filter(Boolean),
    );
  }

  /** Asks the order itself: messages get lost, and the refusal of an earlier try may come after the payment. */
  private check(orderId: string, message: PayResultMessage | undefined) {
    return this.orders.getBankOrder(orderId, silent).pipe(
      successful(),
      map((order): typeof message => (order && isPaid(order) ? {} : message)),
      defaultIfEmpty(message),
    );
  }
}
