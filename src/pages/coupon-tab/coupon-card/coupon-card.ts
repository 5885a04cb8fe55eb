import { Component, input } from '@angular/core';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { CashCoupon } from '../coupon-tab.service';
import { useOf } from '../my-ticket/cash-coupon';

/** A cash coupon: its value, what it pays for and until when, and what the page puts between the tags. */
@Component({
  selector: 'app-coupon-card',
  imports: [DateTextPipe, EmptyValuePipe],
  host: { class: 'card' },
  template: `
    <div class="value">
      <strong>{{ coupon().fullReduction }}</strong>
      @if (coupon().discountAmount; as discount) {
        <small>{{ discount }}折</small>
      }
    </div>
    <div class="about">
      <div class="card-head">
        <h2>{{ useOf(coupon()) }}</h2>
        <ng-content select="app-status-mark" />
      </div>
      <p class="faint">{{ coupon().lastTime | dateText | emptyValue }} 到期</p>
      <ng-content />
    </div>
  `,
  styleUrl: './coupon-card.scss',
})
export class CouponCard {
  readonly coupon = input.required<CashCoupon>();
  protected readonly useOf = useOf;
}
