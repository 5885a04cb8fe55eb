/*
 * Lays out one item of goods: picture, name, price, and a slot for whatever the parent projects.
 * It takes only plain inputs, so shop goods and order lines can share it as long as their record
 * carries the two price fields.
 */
import { Component, computed, input } from '@angular/core';
import { amountIn } from '@/kit/money';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { SumPipe } from '@/pipes/sum';
import { Cover } from '@/widgets/cover/cover';
import { GoodsPrice } from '../park-shop.service';

/** Goods with their picture and price. What the page puts between the tags follows the price. */
@Component({
  selector: 'app-goods-row',
  imports: [Cover, EmptyValuePipe, SumPipe],
  template: `
    <img [cover]="picture()" />
    <div class="about">
      <p>{{ name() }}</p>
      <div class="foot">
        @if (isDiscounted()) {
          <span>
            <strong class="sum">{{ price().commodityAfterDiscountPrice | sum: '¥' }}</strong>
            <del class="sum">¥ {{ price().commodityPrice | emptyValue }}</del>
          </span>
        } @else {
          <strong class="sum">{{ price().commodityPrice | sum: '¥' }}</strong>
        }
        <ng-content />
      </div>
    </div>
  `,
  styleUrl: './goods-row.scss',
})
export class GoodsRow {
  readonly name = input.required<string>();
  readonly picture = input.required<string | null | undefined>();
  readonly price = input.required<GoodsPrice>();
  /**
   * Decides between one price and two. With a price of 10 and a discounted price of 8 the row
   * shows 8, with 10 struck through; with a discounted price of 0 or null it shows 10 alone.
   */
  protected readonly isDiscounted = computed(() => !!amountIn(this.price().commodityAfterDiscountPrice));
}
