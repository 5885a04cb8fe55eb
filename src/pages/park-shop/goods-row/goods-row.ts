import { Component, input } from '@angular/core';
import { Cover } from '@/widgets/cover/cover';
import { GoodsPrice } from '../park-shop.service';

/** Goods with their picture and price, and after the price whatever the page puts between the tags. */
@Component({
  selector: 'app-goods-row',
  imports: [Cover],
  template: `
    <img [cover]="picture()" />
    <div class="about">
      <p>{{ name() }}</p>
      <div class="foot">
        @if (price().commodityAfterDiscountPrice) {
          <span>
            <strong>¥{{ price().commodityAfterDiscountPrice }}</strong>
            <del>¥ {{ price().commodityPrice }}</del>
          </span>
        } @else {
          <strong>¥{{ price().commodityPrice }}</strong>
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
}
