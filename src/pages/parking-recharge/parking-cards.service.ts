import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { Time } from '@/kit/dates';
import { Amount } from '@/kit/money';
import { ListFilter, PageRequest, silent, withObject } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { UserRecord } from '@/providers/user-record';

/** A monthly parking card. */
export interface ParkingCard {
  id: string;
  cardNo: string;
  cardType: string;
  carNumber: string;
  ownerName: string;
  phoneNo: string;
  /** 0 is a man, 1 a woman. */
  sex?: number;
  identityNo?: string;
  carModel?: string;
  carColor?: string;
  account: string;
  /** The first and the last day on which the card is valid, such as "2026-05-04"; empty before it was ever used. */
  startDate?: string;
  endDate?: string;
  /** The tenant company that the card is held through, if any. */
  companyId?: string;
  companyName?: string;
  parkId: string;
  regionId?: string;
  /** Yuan a month, without and with tax. */
  regionPrice?: Amount;
  regionPriceTax?: Amount;
  /** 1 counts months from the first day on, 0 by the calendar. */
  cardInfoRechargeRules: number;
  /** What is bought: 0 months, 1 quarters, 2 half years, 3 years, 4 days. */
  cardInfoRechargeType: number;
  /** 1 takes the rule's `dayPriceToFixed` for a day, 0 its `dayPrice`. */
  fixedStatus: number;
}

/** What the form of an application holds. */
export interface MonthCardForm {
  /** Empty in a new application. */
  id: string;
  ownerName: string;
  phoneNo: string;
  sex: string;
  carNumber: string;
  identityNo: string;
  carModel: string;
  carColor: string;
  remark: string;
}

/** An application for a new card, or for another plate on a card. */
export interface MonthCardApplication extends MonthCardForm {
  applyNo: string;
  applyType: string | number;
  applyStatus: string | number;
  applyTime?: Time;
  companyName?: string;
  auditName?: string;
  auditRemark?: string;
  /** These two come with `getObjAndCardInfo` only: the plate before the change, and the card. */
  oldCarNumber?: string;
  cardInfo?: ParkingCard;
}

export type ApplicationFilter = Partial<
  Record<'ownerName' | 'companyName' | 'phoneNo' | 'carNumber' | 'applyStatus', string>
>;

/** The prices and rules of a park for recharges. */
export interface RechargeRule {
  id?: string;
  /** With 0 `invoice` decides whether recharges are invoiced; with anything else they are not. */
  autonomyInvoice?: number;
  invoice?: number;
  /** 0 allows no recharge by days. */
  rechargeByDay?: number;
  /** Yuan a day without tax. */
  dayPrice?: Amount;
  dayPriceToFixed?: Amount;
  /** In percent. */
  taxRate?: Amount;
}

/** Whether a card may be recharged. */
export interface RechargeGateResult {
  /** 0: bills are overdue; 1: yes; 2: the check for cards without a tenant decides; 3: no, for the reason given. */
  status: number;
  message?: string;
}

/** From `number` units on, `fixedPrice` yuan are taken off the monthly price. */
export interface PriceTier {
  number: Amount;
  fixedPrice: Amount;
}

/** A recharge as it is ordered. */
export interface CardRecharge {
  account: string;
  carNumber: string;
  cardInfo: null;
  cardInfoId: string;
  cardNumber: string;
  cardType: string;
  invoice: 0 | 1;
  /** How many units or days are bought. */
  monthOrDay: number;
  newStartDate: string;
  newEndDate: string;
  ownerName: string;
  paymentStatus: 'noPay';
  paymentWay: 'online';
  price: number;
  rechargeAmount: number;
  rechargeStatus: '2';
  /** "1" by units of the card, "2" by days. */
  rechargeType: '1' | '2';
}

/** A recharge as the server keeps it. */
export interface StoredRecharge extends Pick<
  CardRecharge,
  'carNumber' | 'cardNumber' | 'monthOrDay' | 'rechargeAmount'
> {
  id: string;
  /** The code of its payment document. */
  paymentOrder: string;
  /** "payAlready" once it is paid. */
  paymentStatus: string;
  createTime: Time;
}

export interface RechargeFilter extends PageRequest {
  cardInfoId: string;
  parkId: string;
  createTimeStart: string | null;
  createTimeEnd: string | null;
  paymentStatus: 'payAlready';
}

/** The parking server's calls for monthly cards, their recharges and the applications for them. */
@Injectable({ providedIn: 'root' })
export class ParkingCardsService {
  private readonly server = new ServerCalls('SERVER_PARKING');

  /** The person's cards, 50 at most. */
  getparkPayListData({ id, activeTenantryId }: UserRecord) {
    return this.server.postRows<ParkingCard>('cardinfo/getCardInfoByAccountNParkId', {
      useStatus: 1,
      startNum: 0,
      pageSize: 50,
      selfHelp: 1,
      userId: id,
      appVersion: '3.8.0',
      tenantryId: activeTenantryId,
    });
  }

  getCardInfo(cardInfoId: string) {
    return this.server.get<ParkingCard>('cardinfo/getCardInfoById', { cardInfoId });
  }

  rechargerule(parkId: string) {
    return this.server.get<RechargeRule>('rechargerule/getRechargeRuleByParkIdNAminId', { parkId }, silent);
  }

  /** Since when the car has been in the park; without an object it is not there. */
  getInParkCarByCarNumber(car: { carNumberYes: string; parkId: string }) {
    return this.server.post<{ comeTime?: Time | null }>('inpark/getInParkCarByCarNumber', car, silent);
  }

  getFixedCarAndPrice(regionId: string) {
    return this.server.get<{ favorablePriceList?: PriceTier[] | null }>('region/getObjAndPriceForWx', {
      id: regionId,
    });
  }

  /** The check for cards that are held through a tenant company. */
  tenantLimitFun(cardId: string) {
    return this.server
      .get<RechargeGateResult>('rechargerule/tenantLimitFun', { objId: cardId })
      .pipe(map(withObject));
  }

  notTenantLimitFun(cardId: string) {
    return this.server
      .get<RechargeGateResult>('rechargerule/notTenantLimitFun', { objId: cardId })
      .pipe(map(withObject));
  }

  /** Gives the stored recharge, or the reason why there is none. */
  onlineCardRechargeForApp(recharge: CardRecharge) {
    return this.server
      .change<{ cardRecharge?: StoredRecharge; message?: string }>(
        'cardRecharge/onlineCardRechargeForAppBak',
        recharge,
      )
      .pipe(map(withObject));
  }

  getCardRechargeByMap(filter: RechargeFilter) {
    return this.server.postRows<StoredRecharge>('cardRecharge/getCardRechargeByMap', filter);
  }

  /** Applies for another plate on a card. */
  wxEditCarNumber(change: { carNumber: string; cardInfoId: string }) {
    return this.server.change('cardinfoapply/appEditCarNumber', change);
  }

  getCardNumberList(filter: ListFilter<ApplicationFilter>) {
    return this.server.postRows<MonthCardApplication>('cardinfoapply/listForTenantry', filter);
  }

  getCardInfoApply(id: string) {
    return this.server.get<MonthCardApplication>('cardinfoapply/get', { id });
  }

  /** The application with the card that it is about. */
  getObjAndCardInfo(id: string) {
    return this.server.get<MonthCardApplication>('cardinfoapply/getObjAndCardInfo', { id });
  }

  /** Saves an application without submitting it. */
  conserve(application: MonthCardForm) {
    return this.server.change(
      `cardinfoapply/${application.id ? 'conserveEdit' : 'conserveAdd'}`,
      application,
    );
  }

  /** Saves an application and submits it for review. */
  submit(application: MonthCardForm) {
    return this.server.change(`cardinfoapply/${application.id ? 'edit' : 'add'}`, application);
  }
}
