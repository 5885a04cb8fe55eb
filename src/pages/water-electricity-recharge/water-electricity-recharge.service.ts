import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { Time } from '@/kit/dates';
import { FilterMap, ListFilter, PageRequest, silent, withObject } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { MeterRecord } from './meter';
import { MeterPrice, RechargeOrder } from './recharge-terms';

interface MeterOwner {
  tenantryId: string;
  enterpriseId: string;
  parkId: string;
}

export interface MeterRechargeRecord {
  /** 1 recharged, 2 not yet, anything else failed. */
  rechargeStatus?: number;
  /** "online" when paid in the app; the park's office enters all others. */
  paymentWay?: string;
  /** 1 for a correction that takes balance away. */
  isNegativeRecharge?: number;
  rechargeDate: string;
  paymentAmount: number;
}

export interface MeterRechargeSums {
  onlineSumAmount: number;
  offlineSumAmount: number;
  negativeSumAmount: number;
}

export interface RechargeFilter {
  snNumVal: string;
  paymentStatus: 'payAlready';
  auditStatus: 1;
  startTimeFrom: string;
  endTimeTo: string;
}

/** What a meter counted in one period; in tons or kilowatt-hours. */
export interface MeterUsageRecord {
  weRecordNum: string;
  operationAmount: number;
  startOperationTime: Time;
  operationTime: Time;
  rateType?: string;
  tipAmount?: number;
  peakAmount?: number;
  flatAmount?: number;
  valleyAmount?: number;
}

export interface MeterUsageSums {
  waterTotalAmount?: number;
  electricityTotalAmount?: number;
  tipAmountTotal?: number;
  peakAmountTotal?: number;
  flatAmountTotal?: number;
  valleyAmountTotal?: number;
}

export interface UsageFilter {
  snNumEq: string;
  startOperationFrom: string;
  startOperationTo: string;
}

/** The meter and the company whose records are added up. */
interface SumsOwner {
  parkId: string;
  snNumEq: string;
  tenantryId: string;
}

@Injectable({ providedIn: 'root' })
export class WaterElectricityRechargeService {
  private readonly hardware = new ServerCalls('SERVER_HARDWARE');
  private readonly profile = new ServerCalls('SERVER_PROFILE');

  getMetes(filter: ListFilter<MeterOwner>) {
    return this.hardware.postRows<MeterRecord>('waterAndElectricity/appListNew', filter);
  }

  /** Starts a reading of a meter. The result is published on a topic. */
  queryMeter(query: { jzqId: string; dbId: string }) {
    return this.hardware.post('waterAndElectricity/queryCurPower', query);
  }

  getPayDetailData(id: string) {
    return this.hardware.get<MeterRecord>('waterAndElectricity/getWeById', { id }, silent);
  }

  /** The most that can be recharged now: -1 for any amount, 0 for none, with the reason as the message. */
  getPrepaidElePowe(wAndEId: string) {
    return this.hardware.get<number>('waterAndElectricity/getPrepaidElePower', { wAndEId }, silent);
  }

  getPayPriceData(roomId: string, id: string) {
    return this.hardware.get<MeterPrice>('waterAndElectricity/getPrice', { roomId, id });
  }

  getRechargeRecords(page: PageRequest, map: FilterMap<RechargeFilter>) {
    return this.hardware.postRows<MeterRechargeRecord>('recharge/listTenantry', {
      ...page,
      sort: 'rechargeDate',
      dir: 'desc',
      map,
    } satisfies ListFilter<RechargeFilter>);
  }

  getUseRecords(page: PageRequest, map: FilterMap<UsageFilter>) {
    return this.hardware.postRows<MeterUsageRecord>('waterAndElectricityDetail/listDetailNew', {
      ...page,
      sort: 'startOperationTime',
      dir: 'desc',
      map,
    } satisfies ListFilter<UsageFilter>);
  }

  /** Makes a recharge and the order to pay for it. If there is no order, a text in the reply says why. */
  onlineRechargeForApp(order: RechargeOrder) {
    return this.hardware
      .change<{ errorMsg?: string; msg?: string; bankOrderId?: string }>(
        'recharge/onlineRechargeNewForApp',
        order,
      )
      .pipe(map(withObject));
  }

  /** The first entry is the least quantity that the park sells. */
  listAllToJson(query: { paramCodeTxt: '水表' | '电表'; parkId?: string }) {
    return this.profile.post<{ paramValue: string }[]>('parkParam/listAllToJsonForWE', query, silent);
  }

  getParkById(parkId: string) {
    return this.profile.get<{ parkSetting?: { sdRechargeSwitch?: boolean } }>(
      'park/getParkById',
      { parkId },
      silent,
    );
  }

  /** "1" when the park invoices the recharges of meters that hold money. */
  whetherMakeInvoice(adminUserId: string, parkId: string) {
    return this.profile.get<{ paramValue?: string }>(
      'parkParam/getParkParam',
      { paramType: 'werecharge', paramCode: 'whetherMakeInvoice', adminUserId, parkId },
      silent,
    );
  }

  /** How many recharges of a meter are still under way. */
  checkRecharge(snNum: string) {
    return this.hardware.get<{ num: number; msg: string }>('recharge/checkRecharge', { snNum }, silent);
  }

  isInvoiceToRecharge(waterAndElectricityId: string) {
    return this.hardware.get<boolean>('recharge/isInvoiceToRecharge', { waterAndElectricityId }, silent);
  }

  sumTotalAmountByConditions(query: FilterMap<SumsOwner & UsageFilter>) {
    return this.hardware.post<MeterUsageSums>(
      'waterAndElectricityDetail/sumTotalAmountByConditions',
      query,
      silent,
    );
  }

  sumThreeAmountByConditions(
    query: FilterMap<SumsOwner & Pick<RechargeFilter, 'startTimeFrom' | 'endTimeTo'>>,
  ) {
    return this.hardware.post<MeterRechargeSums>('recharge/adminSumThreeAmountByConditions', query, silent);
  }
}
