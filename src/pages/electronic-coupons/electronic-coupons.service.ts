import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { Amount, numberIn } from '@/kit/money';
import { ListFilter, rowsIn, silent, withId, withObject } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** Parking coupons that a company bought together, to hand them to its visitors. */
export interface CouponBatch {
  id: string;
  freeName: string;
  createTime: number | string;
  purchaseNumber: number;
  /** How many are not used yet. */
  surplusNumber: number;
  /** What one coupon takes off the parking time, in minutes. */
  reductionTime: number;
  /** "ET" electronic coupon, "ES" hours, "ZT" paper coupon. */
  deductionType: string | null;
  /** The highest cap in hours that the company may set, and the one that it has set as it was typed. */
  initUseLimit: number;
  useLimit: number | string;
  amountCollected: number;
  payType: string;
}

/** A kind of coupon that the park sells. */
export interface FreeRule {
  id: string;
  freeName: string;
  /** Of one coupon, without tax. */
  unitPrice?: Amount;
  /** In percent. */
  billTax?: number | null;
  /** Coupons are sold in multiples of this. */
  shoppMultiple: number;
  freeTime: number;
  deductionType?: string | null;
  singleUseMax?: number | null;
  /** Read from the first rule only: how many coupons of all kinds a limited company may still buy. */
  purchaseNumber: number;
  /** Read from the first rule only: 1 when every price includes tax. */
  invoice: number | string;
}

export interface TenantryProfile {
  /** 1 when the company may buy coupons. */
  purchaseFreeIf: unknown;
  /** In percent, taken off the total of a purchase. */
  discount?: number | null;
  /** 1 when the company may buy only so many coupons. */
  limitPurchase: number | string;
  /** The rules that are offered to the company. */
  purchaseId: unknown;
  parkId: string;
}

export interface CouponBatchQr {
  account?: string;
  couponEndTime?: number | string;
  /** In minutes. */
  refreshTime?: number;
}

/** A new batch with its price, as the parking server expects it: every field, in this order. */
export interface CouponPurchase {
  id: '';
  adminUserId: '';
  companyId?: string;
  companyName?: string;
  createTime: string;
  /** 1 when the price includes tax. */
  paymentStatus: 0 | 1;
  totalMoney: number;
  amountCollected: number;
  freeNameId: string;
  freeName: string;
  price: number;
  reductionTime: number;
  purchaseNumber: number;
  validTime: '';
  deductionType: string | null;
  useLimit?: number | null;
  initUseLimit?: number | null;
  surplusNumber: '';
  settleType: 0;
  billTax?: number | null;
  invoice: '';
  shoppMultiple: number;
  priceBak: number;
  priceTax: number;
  status: '';
  parkId: string;
}

@Injectable({ providedIn: 'root' })
export class ElectronicCouponService {
  private readonly parking = new ServerCalls('SERVER_PARKING');
  private readonly profile = new ServerCalls('SERVER_PROFILE');
  private readonly coupons = new ServerCalls('SERVER_PARKING', 'cardcouponinfo/');

  getQrcodeInfo(parkId: string, tenantryId: string) {
    return this.coupons.get<CouponBatch[]>('appFindList', { parkId, tenantryId });
  }

  /** One of these batches as it is now. */
  getBatch(id: string, parkId: string, tenantryId: string) {
    return this.getQrcodeInfo(parkId, tenantryId).pipe(
      map((reply) =>
        reply.status === 0
          ? { ...reply, object: rowsIn(reply.object).find((batch) => batch.id === id) }
          : reply,
      ),
      map(withObject),
    );
  }

  /** The hours in which the company's own code can be received, or nothing when that is now. */
  verifyQrByReceiveTime() {
    return this.coupons.get('verifyQrByReceiveTime');
  }

  getQrcode(parkId: string, tenantryId: string) {
    return this.coupons.get('appGetQr', { parkId, tenantryId });
  }

  /** The code of a batch, or a text that says why there is none. */
  getQr(cardCouponId: string) {
    return this.coupons
      .get<CouponBatchQr | string>('getQrByCardCouponId', {
        cardCouponId,
        openId: 'notRequired',
      })
      .pipe(map(withObject));
  }

  editAndCon(batch: CouponBatch) {
    return this.coupons.change('editAndConfirmCeiling', batch);
  }

  cardcouponinfo(filter: ListFilter) {
    return this.coupons.postRows<CouponBatch>('list', filter);
  }

  /** Returns the order to pay, which has no id if a discount leaves nothing to pay. */
  addAndPayment(purchase: CouponPurchase) {
    return this.coupons.change<{ id: string; amountCollected: Amount }>('addAndPayment', purchase).pipe(
      // Only a 0 says that nothing is left to pay, and it may come as a text.
      map((reply) =>
        reply.status === 0 && numberIn(reply.object?.amountCollected) === 0
          ? withObject(reply)
          : withId(reply),
      ),
    );
  }

  getByTenantryId(tenantryId: string) {
    return this.profile.get<TenantryProfile>('tenantry/getByTenantryId', { tenantryId });
  }

  listAllToJson({ purchaseId, limitPurchase }: TenantryProfile) {
    return this.parking.post<FreeRule[]>(
      'freerule/listAllToJson',
      { sort: 'createTime', freeIdArr: purchaseId, freeRuleType: 1, limitPurchase },
      silent,
    );
  }
}
