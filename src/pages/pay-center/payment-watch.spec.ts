/*
 * Runs `PaymentWatch` against a fake clock and fake HTTP replies to see when it stops asking for
 * an order and which toast it shows. The socket stays silent, so each outcome comes from polling
 * alone.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { NEVER } from 'rxjs';
import { PageStack } from '@/navigation/page-stack';
import { ToastMessageService } from '@/providers/toast-message-service';
import { WebsocketService } from '@/providers/websocket-service';
import { PaymentWatch } from './payment-watch';

describe('the wait for a payment', () => {
  const order = { id: 'order-1', relDocType: 'ROOMSUBSCRIPTION', orderAmount: 500 };

  beforeEach(() => void vi.useFakeTimers());
  afterEach(() => void vi.useRealTimers());

  // States that are not final are read until the two hours are over; final ones end the wait with
  // the first reply, at minute 0.
  it.each([
    ['PROCESSING', 120, []],
    ['FAILURE', 120, []],
    ['INVALID', 0, []],
    ['REPEAL', 0, []],
    ['SUCCESS', 0, ['房源预定 ￥500 支付成功']],
    ['EXCEPTION', 0, ['房源预定 ￥500 支付成功']],
  ])('ends in the state %s after %d minutes', async (orderStatus, minutes, told) => {
    const toasts: string[] = [];
    TestBed.configureTestingModule({
      providers: [
        provideHttpClient(),
        provideHttpClientTesting(),
        { provide: WebsocketService, useValue: { records: () => NEVER } },
        { provide: ToastMessageService, useValue: { showInfoString: (text: string) => toasts.push(text) } },
      ],
    });
    TestBed.inject(PaymentWatch).await({ order, paysFor: 'reservation-1', stack: {} as PageStack });
    let latest = -1;
    // Runs for twice the two hours, so that a reading after the end would raise `latest`.
    for (let minute = 0; minute < 240; minute++) {
      for (const request of TestBed.inject(HttpTestingController).match(() => true)) {
        // The end of the two hours can cancel an open reading, and flushing a cancelled request
        // throws.
        if (request.cancelled) continue;
        latest = minute;
        request.flush({ status: 0, object: { ...order, orderStatus } });
      }
      await vi.advanceTimersByTimeAsync(60_000);
    }
    expect(latest).toBe(minutes);
    expect(toasts).toEqual(told);
  });
});
