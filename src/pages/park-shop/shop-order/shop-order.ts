/*
 * Shows two lists of orders side by side, purchases and sales, each with its own paging.
 * ListSlides holds both lists and decides on their loading, and a refresh at each entry brings
 * them up to date after a visit to an order. The sides carry what differs between the two: icon,
 * status marks, name, note and the page that a row opens.
 */
import { Component, inject } from '@angular/core';
import { ListSlides } from '@/kit/list-slides';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { DateTextPipe } from '@/pipes/date-text';
import { Icon } from '@/widgets/icon/icon';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { SlideTitles } from '@/widgets/slides/slide-titles';
import { Slides } from '@/widgets/slides/slides';
import { StatusMark } from '@/widgets/status-mark/status-mark';
import { buyerMarks, sellerMarks, stateOf } from '../order-states';
import { ParkMallOrderRow, ParkShopService } from '../park-shop.service';

/** What the person has bought at the shops of the park, and what was sold at the person's own. */
@Component({
  selector: 'page-shop-order',
  imports: [DateTextPipe, Icon, ListContent, PageHeader, SlideTitles, Slides, StatusMark],
  templateUrl: './shop-order.html',
  styleUrl: './shop-order.scss',
})
export class ShopOrderPage {
  private readonly shops = inject(ParkShopService);
  private readonly stack = inject(PageStack);

  private readonly purchases = new PagedList<ParkMallOrderRow>((page) => this.shops.getPurchaseList(page));
  private readonly sales = new PagedList<ParkMallOrderRow>((page) => this.shops.getSellList(page));
  /** The sales load only when they are opened, since most people have no shop. */
  protected readonly slides = new ListSlides([this.purchases, this.sales]);
  protected readonly titles = ['购买订单', '销售订单'];
  protected readonly stateOf = stateOf;
  /**
   * Purchases come first and sales second, here as in slides and titles. The three are matched by
   * position, so a change of order has to be made in all of them.
   */
  protected readonly sides = [
    {
      list: this.purchases,
      icon: 'icon-mendian' as const,
      marks: buyerMarks,
      nameOf: ({ parkMallMerchantName }: ParkMallOrderRow) => parkMallMerchantName,
      // A payStatus of 0 gives the note about collecting at the shop, 1 the reminder to come at
      // the agreed time, and another value an empty note.
      noteOf: ({ payStatus }: ParkMallOrderRow) =>
        payStatus === 0 ? '(到店提货)' : payStatus === 1 ? '请您按约定时间到店消费!' : '',
      open: (id: string) => this.stack.push('ShopOrderBuyPage', { id }),
    },
    {
      list: this.sales,
      icon: 'icon-geren' as const,
      marks: sellerMarks,
      nameOf: ({ consumerName }: ParkMallOrderRow) => consumerName,
      // Just a status of 0 still asks the shop to prepare the goods; other states have no note.
      noteOf: ({ status }: ParkMallOrderRow) => (status === 0 ? '请您按时安排客户预约的商品!' : ''),
      open: (id: string) => this.stack.push('ShopOrderSalePage', { id }),
    },
  ];

  ionViewWillEnter() {
    this.slides.refresh();
  }
}
