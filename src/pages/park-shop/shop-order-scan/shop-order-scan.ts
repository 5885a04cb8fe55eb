/*
 * Shows the order that belongs to an id and lets the shop confirm that it was used up. The order
 * is loaded at each entry and shown in the card's seller form, goods included. The confirm button
 * lives in a footer outside the block for the loaded order, so it depends on lacksSubject and not
 * on the order's value.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { recordOf } from '@/kit/loaded';
import { closingStep } from '@/navigation/closing-step';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { OrderCard } from '../order-card/order-card';
import { ParkShopService } from '../park-shop.service';

/** The order of a scanned code, whose goods the shop hands over. */
@Component({
  selector: 'page-shop-order-scan',
  imports: [IonContent, IonFooter, LoadFailed, OrderCard, PageHeader],
  template: `
    <ion-header pageTitle="确认订单" />
    <ion-content>
      <app-load-failed [of]="order" />
      @if (order.value(); as order) {
        <app-order-card side="seller" [order]="order" />
      }
    </ion-content>
    @if (!order.lacksSubject()) {
      <ion-footer class="actions">
        <button class="button primary" (click)="confirm()">确认消费</button>
      </ion-footer>
    }
  `,
})
export class ShopOrderScanPage {
  readonly id = input('');
  private readonly shops = inject(ParkShopService);
  private readonly close = closingStep();
  protected readonly order = recordOf(this.id, (id) => this.shops.getOrder(id));

  ionViewWillEnter() {
    this.order.load();
  }

  /** The server decides whether the order may be handed over, whatever state is shown here. */
  protected confirm() {
    // Sends the id from the input, not one from the loaded order, so confirming needs no loaded
    // record.
    void this.close({ request: this.shops.updateOrderStatus(this.id()), done: '确认消费成功' });
  }
}
