/*
 * Draws what its parent hands over and loads or adds up nothing itself. The card with the total
 * and the card with the lines appear independently, depending on whether `total` is truthy and
 * whether `payments` has entries.
 */
import { Component, input } from '@angular/core';
import { SumPipe } from '@/pipes/sum';
import { MerchantPayment } from '../partner.service';

/** Payments to merchants, below their sum. */
@Component({
  selector: 'app-payment-lines',
  imports: [SumPipe],
  template: `
    @if (total()) {
      <p class="card total">
        总收益 <strong class="sum">{{ total() }}元</strong>
      </p>
    }
    @if (payments().length) {
      <div class="card lines">
        @for (payment of payments(); track $index) {
          <div class="line">
            <span>
              {{ merchant() ?? payment.name }}
              <small class="faint">{{ payment.payFinishTime }}</small>
            </span>
            <strong class="sum">{{ payment.orderAmount | sum: '¥' }}</strong>
          </div>
        }
      </div>
    }
  `,
  styles: `
    .total strong {
      color: var(--accent-strong);
      font-size: var(--size-title);
    }

    .line {
      display: flex;
      align-items: center;
      gap: var(--gap);
      padding: 12px 0;
    }

    .line + .line {
      border-top: 1px solid var(--line);
    }

    span {
      flex: 1;
      min-width: 0;
      overflow-wrap: anywhere;
    }

    small {
      display: block;
    }
  `,
})
export class PaymentLines {
  /**
   * Lines are tracked by index, so equal payments may occur more than once. An empty array leaves
   * the card out.
   */
  readonly payments = input.required<readonly MerchantPayment[]>();
  /**
   * Not checked against `payments`. 0, an empty string and `undefined` hide the card, while the
   * text '0' still shows 0元.
   */
  readonly total = input.required<number | string | undefined>();
  /** The merchant of all payments. Without it each line shows its own. */
  readonly merchant = input<string>();
}
