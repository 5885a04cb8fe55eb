/*
 * Joins three things that load separately for one shop: its record, its paged goods and the
 * person's cart. Orders start either from a single item or from the chosen cart lines, and both
 * ways end in `submit`, which opens the order page with the new id. Cart actions first look at
 * whether the cart is empty, and an empty cart may also be one that has not loaded.
 */
import { Component, inject, input, linkedSignal } from '@angular/core';
import { IonFooter } from '@ionic/angular/ion-footer';
import { recordOf } from '@/kit/loaded';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { SumPipe } from '@/pipes/sum';
import { accepted } from '@/providers/accepted';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Cover } from '@/widgets/cover/cover';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Popup } from '@/widgets/popup/popup';
import { GoodsRow } from '../goods-row/goods-row';
import { ParkMallCommodity, ParkShopService } from '../park-shop.service';
import { Cart } from './cart';

/** A shop with its goods, and the person's cart there. */
@Component({
  selector: 'page-shop-detail',
  imports: [Cover, GoodsRow, Icon, IonFooter, ListContent, LoadFailed, PageHeader, Popup, SumPipe],
  templateUrl: './shop-detail.html',
  styleUrl: './shop-detail.scss',
})
export class ShopDetailPage {
  readonly id = input('');

  private readonly shops = inject(ParkShopService);
  private readonly stack = inject(PageStack);
  private readonly toasts = inject(ToastMessageService);
  private readonly whenAccepted = accepted();

  protected readonly shop = recordOf(this.id, (id) => this.shops.getParkShop(id));
  protected readonly goods = new PagedList<ParkMallCommodity>((page) =>
    this.shops.getShopGoodsList(page, this.id()),
  );
  /**
   * Gets the input itself and not its value, since the id is not yet set when fields are
   * initialised. `Cart` reads it at each call.
   */
  protected readonly cart = new Cart(this.id);
  /** The cart closes with its last line. */
  protected readonly cartShown = linkedSignal({ source: this.cart.isEmpty, computation: () => false });

  ionViewWillEnter() {
    // Stands before all three loads because goods and cart send the shop's id as well.
    if (this.shop.lacksSubject()) return;
    this.shop.load();
    this.goods.refresh();
    this.cart.load();
  }

  protected openCart() {
    if (this.cart.isEmpty()) this.tellEmpty('购物车暂无商品');
    else this.cartShown.update((shown) => !shown);
  }

  /**
   * Orders one piece directly; the lines in the cart play no part.
   */
  protected buyNow({ id }: ParkMallCommodity) {
    this.shops.goodsToOrder(this.id(), id).pipe(this.whenAccepted).subscribe(this.submit);
  }

  /**
   * Looks at the choice now to give a tip at once. `Cart.checkOut` looks again when its turn
   * comes, as queued changes may have removed lines meanwhile.
   */
  protected checkOut() {
    if (this.cart.chosen().length) this.cart.checkOut(this.submit);
    else this.tellEmpty('请先选择商品进行支付');
  }

  private tellEmpty(tip: string) {
    // Read once before loading, so that the tip fits what the person saw when tapping. If the
    // lines are unknown, the tap also tries to load them again.
    const isKnown = this.cart.isKnown();
    if (!isKnown) this.cart.load();
    this.toasts.showInfoString(isKnown ? tip : '购物车正在加载，请稍候');
  }

  /** Opens the order. On the way back from there every line of the cart is chosen. */
  private readonly submit = (id: string) =>
    void this.stack.push('ShopOrderSubmitPage', { id }).then(() => this.cart.chooseAll(true));
}
