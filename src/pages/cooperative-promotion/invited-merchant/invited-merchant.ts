/*
 * Draws one merchant as a card from a single required input, without loading anything itself. The
 * fee passes through a pipe for missing values, and the phone button hands the account to
 * `Dialler`. Content placed inside the element appears between the fee and that button. The host
 * element itself carries the class `card`, so a list can repeat the component without a wrapper.
 */
import { Component, inject, input } from '@angular/core';
import { DateTextPipe } from '@/pipes/date-text';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { Dialler } from '@/providers/dialler';
import { Icon } from '@/widgets/icon/icon';
import { InvitedMerchant } from '../partner.service';

/** A merchant that a partner brought in, with its phone number. A page can add buttons between the tags. */
@Component({
  selector: 'app-invited-merchant',
  imports: [DateTextPipe, EmptyValuePipe, Icon],
  template: `
    @let merchant = of();
    <div class="card-head">
      <h2>{{ merchant.enterpriseName }}</h2>
      <span class="faint">{{ merchant.createTime | dateText: 'yyyy/MM/dd' }} 上线</span>
    </div>
    <div class="halves">
      <span>
        费率 <strong>{{ merchant.rate | emptyValue }}%</strong>
      </span>
      <ng-content />
      <button (click)="dialler.dial(merchant.userAccount)">
        <app-icon name="icon-dianhua" />{{ merchant.userAccount }}
      </button>
    </div>
  `,
  styles: `
    .halves {
      display: flex;
      flex-wrap: wrap;
      align-items: center;
      column-gap: var(--gap);
      margin-bottom: -10px;
    }

    .halves > span {
      flex: 1;
      white-space: nowrap;
    }

    button {
      display: flex;
      align-items: center;
      gap: 4px;
      min-height: var(--touch);
      color: var(--accent-strong);
    }
  `,
  host: { class: 'card' },
})
export class InvitedMerchantCard {
  /**
   * Angular throws if a required input is read before it is set, so it must not be used in the
   * constructor or a field initialiser.
   */
  readonly of = input.required<InvitedMerchant>();
  /**
   * Protected because the template calls it directly.
   */
  protected readonly dialler = inject(Dialler);
}
