import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { Time } from '@/kit/dates';
import { PageRequest, silent, withObject } from '@/kit/replies';
import { BankOrder } from '@/providers/bank-order-service';
import { ServerCalls } from '@/providers/server-calls';

export interface ParkMallMerchant {
  id: string;
  merchantName: string;
  merchantPic?: string | null;
  merchantLocation?: string | null;
  desc?: string | null;
}

/** What goods cost, in yuan. The discounted price counts unless it is missing or 0. */
export interface GoodsPrice {
  commodityPrice: number;
  commodityAfterDiscountPrice?: number | null;
}

export interface ParkMallCommodity extends GoodsPrice {
  id: string;
  commodityName: string;
  commodityPic?: string | null;
}

export interface ParkMallCartLine extends GoodsPrice {
  id: string;
  parkMallCommodityId: string;
  parkMallCommodityName: string;
  parkMallCommodityPic?: string | null;
  commodityAmount: number;
}

export interface OrderLine extends GoodsPrice {
  commodityName: string;
  commodityPic?: string | null;
  commodityAmount: number;
}

/** The fields that an order has both in lists and in full. */
interface OrderState {
  id: string;
  consumerName?: string | null;
  /** When the buyer comes to the shop. */
  arrivalTime?: Time | null;
  /** 1 once the shop has handed over the goods. */
  status?: number | null;
  /** 1 once it is paid in the app. */
  payStatus?: number | null;
}

/** An order in a list. */
export interface ParkMallOrderRow extends OrderState {
  parkMallMerchantName?: string | null;
  parkMallCommodityName?: string | null;
}

export interface ParkMallOrder extends OrderState {
  merchantName?: string | null;
  merchantTel?: string | null;
  merchantLocation?: string | null;
  consumerTel?: string | null;
  remark?: string | null;
  totalAmount?: number | null;
  discountAmount?: number | null;
  /** Missing or 0 when nothing is discounted. */
  totalAmountAfterDiscount?: number | null;
  appParkMallCommodityDTOS?: OrderLine[] | null;
}

/** The details that complete a new order. */
export interface OrderSubmission {
  id: string;
  /** A moment in UTC. */
  arrivalTime: string;
  remark: string;
  /** Comes back as `consumerTel`. */
  contractTel: string;
  consumerName: string;
}

/** The newest rows come first. */
const newest = ({ page: pageNum, ...page }: PageRequest) =>
  ({ ...page, pageNum, dir: 'desc', sort: 'createTime' }) as const;

/** The shops of the park, their goods, and the orders of buyers and sellers. */
@Injectable({ providedIn: 'root' })
export class ParkShopService {
  private readonly merchants = new ServerCalls('SERVER_ERP', 'appParkMallMerchant/');
  private readonly commodities = new ServerCalls('SERVER_ERP', 'appParkMallCommodity/');
  private readonly cart = new ServerCalls('SERVER_ERP', 'appParkMallShopCart/');
  private readonly orders = new ServerCalls('SERVER_ERP', 'appParkMallOrder/');

  getParkShopList(page: PageRequest, merchantName: string) {
    return this.merchants.getRows<ParkMallMerchant>('list', { ...newest(page), merchantName });
  }

  getParkShop(id: string) {
    return this.merchants.get<ParkMallMerchant>('getInfoById', { id });
  }

  getShopGoodsList({ page: pageNum, ...page }: PageRequest, parkMallMerchantId: string) {
    return this.commodities.getRows<ParkMallCommodity>('list', { ...page, pageNum, parkMallMerchantId });
  }

  /** Adds one piece to the cart. `Cart` shows the loading overlay itself where it is needed. */
  addCart(parkMallMerchantId: string, parkMallCommodityId: string) {
    return this.cart.change('add', { parkMallMerchantId, parkMallCommodityId, commodityAmount: 1 }, silent);
  }

  /** Removes one piece from a line of the cart, and the line with its last piece. */
  deduceCart(id: string) {
    return this.cart.change('deductAmount', {}, { ...silent, params: { id } });
  }

  getCount(parkMallMerchantId: string) {
    return this.cart.get<{ count: number }>('getCount', { parkMallMerchantId }, silent);
  }

  getCartShop(parkMallMerchantId: string) {
    const filter = { pageNum: 1, pageSize: 100, silently: true, parkMallMerchantId };
    return this.cart.getRows<ParkMallCartLine>('list', filter);
  }

  /** Creates an order for one piece without the cart, and returns its id. */
  goodsToOrder(parkMallMerchantId: string, parkMallCommodityId: string) {
    return this.orders
      .change<string>('addCommodity', { parkMallMerchantId, parkMallCommodityId })
      .pipe(map(withObject));
  }

  /** Creates an order for lines of the cart, and returns its id. */
  cartToOrder(parkMallMerchantId: string, lines: readonly string[]) {
    return this.orders
      .change<string>('addShopCart', {
        parkMallMerchantId,
        parkMallShopCartIds: lines.join(','),
      })
      .pipe(map(withObject));
  }

  getOrder(id: string) {
    return this.orders.get<ParkMallOrder>('getInfoById', { id });
  }

  /** Completes an order that is paid in the app, and returns the bank order for it. */
  subPayOrder(order: OrderSubmission) {
    return this.orders.change<Pick<BankOrder, 'id'>>('payImmediately', order);
  }

  /** Completes an order that is paid at the shop. */
  subOrder(order: OrderSubmission) {
    return this.orders.change('submit', order);
  }

  getPurchaseList(page: PageRequest) {
    return this.orders.getRows<ParkMallOrderRow>('getPurchaseList', newest(page));
  }

  getSellList(page: PageRequest) {
    return this.orders.getRows<ParkMallOrderRow>('getSellList', newest(page));
  }

  /** The picture of the code by which the shop finds the order. */
  getQrCode(id: string) {
    return this.orders.get<string>('getQr', { id });
  }

  /** Asks whether the order of a scanned code may be handed over. `query` comes from the code. */
  scanOrderStatus(query: Record<string, string>) {
    return this.orders.get('getOrderStatus', query);
  }

  updateOrderStatus(id: string) {
    return this.orders.change('updateOrderStatus', {}, { params: { id } });
  }
}
