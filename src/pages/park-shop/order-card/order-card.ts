/*
 * Shows one order from the point of view of its buyer or its seller. A table holds what differs
 * between the two: the marks for the order's status, the fields that name the other party, and the
 * extra rows. The `side` input selects an entry, and the template reads everything that varies
 * through it, so it needs no branches of its own for buyer and seller.
 */
import { Component, computed, inject, input } from '@angular/core';
import { dateText } from '@/kit/dates';
import { Dialler } from '@/providers/dialler';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { StatusMark } from '@/widgets/status-mark/status-mark';
import { OrderGoods } from '../order-goods/order-goods';
import { buyerMarks, paymentMarks, sellerMarks, stateOf } from '../order-states';
import { ParkMallOrder } from '../park-shop.service';

/**
 * Shared by both sides, so a change here shows on the buyer's card and on the seller's.
 */
const remark: LabelRow<ParkMallOrder> = { label: '备注', key: 'remark' };
/**
 * Used twice: as the seller's pick-up row, and in the line under the goods when those are shown.
 */
const arrivalOf = ({ arrivalTime }: ParkMallOrder) => dateText(arrivalTime, 'yyyy-MM-dd HH:mm');

/** What each side sees of an order: the other one's name and number, and what else matters to it. */
const sides = {
  buyer: {
    marks: buyerMarks,
    // Renames the shop's fields to `name` and `tel`, the shape that the seller's entry returns
    // too. The template depends on both entries having the same keys.
    partnerOf: ({ merchantName: name, merchantTel: tel }: ParkMallOrder) => ({ name, tel }),
    telLabel: '商家电话',
    rows: [{ label: '商家位置', key: 'merchantLocation' }, remark] satisfies LabelRow<ParkMallOrder>[],
  },
  seller: {
    marks: sellerMarks,
    partnerOf: ({ consumerName: name, consumerTel: tel }: ParkMallOrder) => ({ name, tel }),
    telLabel: '客户电话',
    rows: [{ label: '提货时间', text: arrivalOf }, remark] satisfies LabelRow<ParkMallOrder>[],
  },
};

/** An order as its buyer or its seller sees it, with the other side a tap away. */
@Component({
  selector: 'app-order-card',
  imports: [LabelRows, OrderGoods, StatusMark],
  host: { class: 'card' },
  template: `
    @let partner = view().partnerOf(order());
    <div class="card-head">
      <h2>{{ partner.name }}</h2>
      <app-status-mark look="stamp" [marks]="paymentMarks" [code]="stateOf(order().payStatus)" />
      <app-status-mark [marks]="view().marks" [code]="stateOf(order().status)" />
    </div>
    @if (showsGoods()) {
      <app-order-goods [order]="order()" />
      <p>已预约时间 {{ arrivalOf(order()) }}</p>
    }
    <div class="pair">
      <span>{{ view().telLabel }}</span>
      <span>
        {{ partner.tel || '-' }}
        @if (partner.tel; as tel) {
          <button class="button accent small" (click)="dialler.askAndDial(tel)">拨打</button>
        }
      </span>
    </div>
    <app-label-rows [rows]="view().rows" [record]="order()" />
  `,
  styles: `
    .card-head {
      gap: var(--gap);
      margin-bottom: var(--gap);
    }

    p {
      margin: var(--gap) 0 var(--gap-small);
      padding: var(--gap-small);
      border-radius: var(--radius-small);
      background: var(--accent-soft);
      color: var(--accent-strong);
      text-align: center;
    }

    .pair {
      align-items: center;
    }

    .button {
      margin-left: var(--gap-small);
    }
  `,
})
export class OrderCard {
  readonly order = input.required<ParkMallOrder>();
  readonly side = input.required<keyof typeof sides>();
  /**
   * Turns off the goods together with the arrival time below them, for places that need only the
   * contact details.
   */
  readonly showsGoods = input(true);
  protected readonly dialler = inject(Dialler);
  /**
   * Recomputed when `side` changes, which swaps marks, partner, labels and rows together.
   */
  protected readonly view = computed(() => sides[this.side()]);
  /**
   * Templates reach only members of the class, so this constant and the two functions below are
   * repeated here.
   */
  protected readonly paymentMarks = paymentMarks;
  /**
   * A status that is missing or not a number becomes undefined, so no mark is looked up for it.
   */
  protected readonly stateOf = stateOf;
  protected readonly arrivalOf = arrivalOf;
}
