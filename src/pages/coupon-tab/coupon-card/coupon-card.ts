/*
 * Turns one coupon into the parts of a voucher: the face value is its worth, and a discount of 8.5
 * becomes the kind 8.5折, while null or 0 leaves the kind empty. An `app-status-mark` between the
 * tags lands beside the heading, other content below the expiry date.
 */
import { Component, input } from '@angular/core';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { SumPipe } from '@/pipes/sum';
import { Voucher } from '@/widgets/voucher/voucher';
import { CashCoupon } from '../coupon-tab.service';
import { useOf } from '../my-ticket/cash-coupon';

/** A cash coupon: its value, what it pays for and until when, and what the page puts between the tags. */
@Component({
  selector: 'app-coupon-card',
  imports: [DateTextPipe, EmptyValuePipe, SumPipe, Voucher],
  template: `
    @let discount = coupon().discountAmount;
    <app-voucher
      [worth]="coupon().fullReduction | sum: '¥'"
      [kind]="discount ? discount + '折' : ''"
      [look]="look()"
    >
      <div class="card-head">
        <h2>{{ useOf(coupon()) }}</h2>
        <ng-content select="app-status-mark" />
      </div>
      <p class="faint">{{ coupon().lastTime | dateText | emptyValue }} 到期</p>
      <ng-content />
    </app-voucher>
  `,
  styles: `
    h2 {
      font-size: var(--size-body);
      text-align: start;
    }
  `,
})
export class CouponCard {
  readonly coupon = input.required<CashCoupon>();
  readonly look = input<'' | 'spent' | 'faded'>('');
  /**
   * A template reaches only members of its class, so the imported function needs a field.
   */
  protected readonly useOf = useOf;
}
