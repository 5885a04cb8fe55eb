/*
 * Lists the lines of an order as goods rows, each with its amount projected after the price. Lines
 * are tracked by position because they carry no id.
 */
import { Component, input } from '@angular/core';
import { rowsIn } from '@/kit/replies';
import { GoodsRow } from '../goods-row/goods-row';
import { ParkMallOrder } from '../park-shop.service';

/** What was ordered. */
@Component({
  selector: 'app-order-goods',
  imports: [GoodsRow],
  template: `
    @for (line of linesOf(order().appParkMallCommodityDTOS); track $index) {
      <app-goods-row [name]="line.commodityName" [picture]="line.commodityPic" [price]="line">
        <span class="soft">x{{ line.commodityAmount }}</span>
      </app-goods-row>
    }
  `,
  styles: `
    :host {
      display: grid;
      gap: var(--gap);
    }
  `,
})
export class OrderGoods {
  readonly order = input.required<ParkMallOrder>();
  /**
   * The order's list may be null or missing, so the template loops over what `rowsIn` makes of it.
   */
  protected readonly linesOf = rowsIn;
}
