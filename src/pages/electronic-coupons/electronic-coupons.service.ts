import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ListFilter, ListReply, ReplyEnvelope, silent } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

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
  deductionType: string;
  /** The highest cap in hours that the company may set, and the one that it has set as it was typed. */
  initUseLimit: number;
  useLimit: number | string;
  amountCollected: number;
  payType: string;
}

/** What the park sells coupons by. */
export interface FreeRule {
  id: string;
  freeName: string;
  /** Of one coupon, without tax. */
  unitPrice: number;
  /** In percent. */
  billTax: number;
  /** Coupons are sold in multiples of this. */
  shoppMultiple: number;
  freeTime: number;
  deductionType?: string;
  singleUseMax: number;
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
  useLimit: number;
  initUseLimit: number;
  surplusNumber: '';
  settleType: 0;
  billTax: number;
  invoice: '';
  shoppMultiple: number;
  priceBak: number;
  priceTax: number;
  status: '';
  parkId: string;
}

@Injectable({ providedIn: 'root' })
export class ElectronicCouponService {
  private readonly http = inject(HttpClient);
  private readonly parking = inject(SysConfigs).SERVER_PARKING;
  private readonly profile = inject(SysConfigs).SERVER_PROFILE;
  private readonly base = `${this.parking}cardcouponinfo/`;

  getQrcodeInfo(parkId: string, tenantryId: string) {
    return this.http.get<ReplyEnvelope<CouponBatch[]>>(`${this.base}appFindList`, {
      params: { parkId, tenantryId },
    });
  }

  /** Answers with the hours in which the company's own code can be received, or with nothing when that is now. */
  verifyQrByReceiveTime() {
    return this.http.get<ReplyEnvelope>(`${this.base}verifyQrByReceiveTime`);
  }

  getQrcode(parkId: string, tenantryId: string) {
    return this.http.get<ReplyEnvelope>(`${this.base}appGetQr`, { params: { parkId, tenantryId } });
  }

  /** The code of a batch, or a text that says why there is none. */
  getQr(cardCouponId: string) {
    return this.http.get<ReplyEnvelope<CouponBatchQr | string>>(`${this.base}getQrByCardCouponId`, {
      params: { cardCouponId, openId: 'notRequired' },
    });
  }

  editAndCon(batch: CouponBatch) {
    return this.http.post<ReplyEnvelope>(`${this.base}editAndConfirmCeiling`, batch);
  }

  cardcouponinfo(filter: ListFilter) {
    return this.http.post<ReplyEnvelope<ListReply<CouponBatch>>>(`${this.base}list`, filter);
  }

  addAndPayment(purchase: CouponPurchase) {
    return this.http.post<ReplyEnvelope<{ id?: string; amountCollected: number }>>(
      `${this.base}addAndPayment`,
      purchase,
    );
  }

  getByTenantryId(tenantryId: string) {
    return this.http.get<ReplyEnvelope<TenantryProfile>>(`${this.profile}tenantry/getByTenantryId`, {
      params: { tenantryId },
    });
  }

  listAllToJson({ purchaseId, limitPurchase }: TenantryProfile) {
    return this.http.post<ReplyEnvelope<FreeRule[]>>(
      `${this.parking}freerule/listAllToJson`,
      { sort: 'createTime', freeIdArr: purchaseId, freeRuleType: 1, limitPurchase },
      silent,
    );
  }
}
