/*
 * Shows one order to its buyer. The id input feeds two records, the order and its code, and both
 * are loaded each time the page is about to appear. The template nests the code section inside the
 * loaded order and shows it while payStatus is 1 and status is 0. A tap on the image opens
 * ShopOrderScanPage with the same id.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { FileAddressPipe } from '@/pipes/file-address';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { OrderCard } from '../order-card/order-card';
import { ParkShopService } from '../park-shop.service';

/** An order for its buyer, with the code that the shop scans once it is paid. */
@Component({
  selector: 'page-shop-order-buy',
  imports: [FileAddressPipe, IonContent, LoadFailed, OrderCard, PageHeader],
  template: `
    <ion-header pageTitle="购买订单详情" />
    <ion-content>
      <app-load-failed [of]="order" />
      @if (order.value(); as order) {
        <app-order-card side="buyer" [order]="order" />
        @if (order.payStatus === 1 && order.status === 0) {
          <section class="card">
            <h2>请给商户扫码确认消费</h2>
            @if (code.value(); as code) {
              <button (click)="stack.push('ShopOrderScanPage', { id: id() })">
                <img [src]="code | fileAddress" alt="提货二维码" />
              </button>
            }
            <app-load-failed [of]="code" />
          </section>
        }
      }
    </ion-content>
  `,
  styles: `
    section {
      text-align: center;
    }

    img {
      width: 200px;
      height: 200px;
      image-rendering: pixelated;
    }
  `,
})
export class ShopOrderBuyPage {
  readonly id = input('');
  private readonly shops = inject(ParkShopService);
  protected readonly stack = inject(PageStack);
  protected readonly order = recordOf(this.id, (id) => this.shops.getOrder(id));
  protected readonly code = recordOf(this.id, (id) => this.shops.getQrCode(id));

  /**
   * Ionic calls this at each entry, also on the way back from the scan page, so a status that
   * changed there is loaded again. Loading just once would leave the code section standing on an
   * old status.
   */
  ionViewWillEnter() {
    this.order.load();
    this.code.load();
  }
}
