/*
 * Shows one order to the shop that sold it, with nothing to act on. The id input selects the
 * order, which is loaded at each entry and handed to the order card in its seller form with the
 * goods switched off. The card appears once the order has a value.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { OrderCard } from '../order-card/order-card';
import { ParkShopService } from '../park-shop.service';

/** An order for the shop: who comes for it and when. */
@Component({
  selector: 'page-shop-order-sale',
  imports: [IonContent, LoadFailed, OrderCard, PageHeader],
  template: `
    <ion-header pageTitle="销售订单详情" />
    <ion-content>
      <app-load-failed [of]="order" />
      @if (order.value(); as order) {
        <app-order-card side="seller" [order]="order" [showsGoods]="false" />
      }
    </ion-content>
  `,
})
export class ShopOrderSalePage {
  readonly id = input('');
  private readonly shops = inject(ParkShopService);
  protected readonly order = recordOf(this.id, (id) => this.shops.getOrder(id));

  ionViewWillEnter() {
    this.order.load();
  }
}
