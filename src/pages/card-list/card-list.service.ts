import { Injectable } from '@angular/core';
import { Time } from '@/kit/dates';
import { ServerCalls } from '@/providers/server-calls';

/** A part of a subsidy, good for the rent of one month. */
export interface SubsidyRedPacket {
  redPacketMoney: number;
  /** 0 can be used; 3 cannot, for the reason in `remark`; 4 was used. */
  receiveStatus: number | string;
  startTime?: Time | null;
  endTime?: Time | null;
  remark?: string | null;
}

interface RentCard {
  couponType: 'nine_discount' | 'rent_coupon';
  money?: number | null;
  parkName?: string | null;
  object: { receiveStatus: number | string } | null;
}

export interface RentSubsidy {
  couponType: 'subsidy';
  /** "more" when the subsidy comes as red packets, which `object` then holds. */
  type?: string | null;
  object?: SubsidyRedPacket[] | null;
  money: number;
  /** 4 once it was used. */
  receiveStatus: number | string;
  /** The park that it is bound to, if any. */
  parkId?: string | null;
  parkName?: string | null;
  purpose?: 'OFFICE_SHOP' | 'APARTMENT' | 'CURRENCY' | null;
  /** Somebody gave it to the person. */
  giveFlag?: unknown;
  /** The lease that it is bound to, if any. */
  contractId?: string | null;
}

export type RentSupportCard = RentCard | RentSubsidy;

/** Cards and coupons that lower the person's rent. */
@Injectable({ providedIn: 'root' })
export class RentCardService {
  private readonly portal = new ServerCalls('SERVER_PORTAL', 'couponActivity/');

  groupCardList() {
    return this.portal.get<RentSupportCard[]>('groupCardList');
  }

  /** Activates the nine-fold card, given its record as the web page that offers it sent it. */
  activeNine(card: object) {
    return this.portal.change('firstActivate', card);
  }
}
