import { Injectable, inject } from '@angular/core';
import { Observable, startWith, switchMap } from 'rxjs';
import { silent, successful } from '@/kit/replies';
import { Device } from '@/platform/device';
import { BankOrderService } from '@/providers/bank-order-service';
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
    );
  }

  private listen(orderId: string) {
    return new Observable<PayResultMessage>((listener) => {
      const checkOrder = () =>
        this.orders
          .getBankOrder(orderId, silent)
          .pipe(successful())
          .subscribe((order) => {
            if (order?.orderStatus === 'SUCCESS') listener.next({});
          });
      return this.socket
        .records<PayResultMessage>(`/onlinePay/paySuccess/${orderId}`, checkOrder)
        .subscribe(listener);
    });
  }
}
