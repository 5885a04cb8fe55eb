import { Component, input } from '@angular/core';
import { SumPipe } from '@/pipes/sum';

export type PaymentProgress = 'waiting' | 'paid' | 'failed';

/** Shows the state of a payment, large enough to be read at arm's length. */
@Component({
  selector: 'app-payment-state',
  imports: [SumPipe],
  templateUrl: './payment-state.html',
  styleUrl: './payment-state.scss',
  host: { '[class]': 'state()' },
})
export class PaymentState {
  readonly state = input.required<PaymentProgress>();
  /** In yuan, shown once it is paid. */
  readonly amount = input<number>();

  protected readonly texts = {
    waiting: '支付正在处理中,请稍后',
    paid: '支付成功',
    failed: '支付失败',
  };
  protected readonly marks = {
    waiting: 'M50 36v15l9 6',
    paid: 'm37 51 9 9 18-19',
    failed: 'm40 40 20 20m0-20-20 20',
  };
}
