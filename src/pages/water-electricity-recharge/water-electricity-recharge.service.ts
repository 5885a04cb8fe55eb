import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { Time } from '@/kit/dates';
import { FilterMap, ListFilter, ListReply, ReplyEnvelope, silent } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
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

interface RechargeFilter {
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

interface UsageFilter {
  snNumEq: string;
  startOperationFrom: string;
  startOperationTo: string;
}

/** Whose records of a meter are summed up. */
interface SumsOwner {
  parkId: string;
  snNumEq: string;
  tenantryId: string;
}

@Injectable({ providedIn: 'root' })
export class WaterElectricityRechargeService {
  private readonly http = inject(HttpClient);
  private readonly hardware = inject(SysConfigs).SERVER_HARDWARE;
  private readonly profile = inject(SysConfigs).SERVER_PROFILE;

  getMetes(filter: ListFilter<MeterOwner>) {
    return this.http.post<ReplyEnvelope<ListReply<MeterRecord>>>(
      `${this.hardware}waterAndElectricity/appListNew`,
      filter,
    );
  }

  /** Has a meter read. The reading itself is published on a topic. */
  queryMeter(query: { jzqId: string; dbId: string }) {
    return this.http.post<ReplyEnvelope>(`${this.hardware}waterAndElectricity/queryCurPower`, query);
  }

  getPayDetailData(id: string) {
    return this.http.get<ReplyEnvelope<MeterRecord>>(`${this.hardware}waterAndElectricity/getWeById`, {
      ...silent,
      params: { id },
    });
  }

  /** The most that can be recharged now: -1 for any amount, 0 for none, with the reason as the message. */
  getPrepaidElePowe(wAndEId: string) {
    return this.http.get<ReplyEnvelope<number>>(`${this.hardware}waterAndElectricity/getPrepaidElePower`, {
      ...silent,
      params: { wAndEId },
    });
  }

  getPayPriceData(roomId: string, id: string) {
    return this.http.get<ReplyEnvelope<MeterPrice>>(`${this.hardware}waterAndElectricity/getPrice`, {
      params: { roomId, id },
    });
  }

  getRechargeRecords(page: number, map: FilterMap<RechargeFilter>) {
    return this.http.post<ReplyEnvelope<ListReply<MeterRechargeRecord>>>(
      `${this.hardware}recharge/listTenantry`,
      { page, sort: 'rechargeDate', dir: 'desc', pageSize: 10, map } satisfies ListFilter<RechargeFilter>,
    );
  }

  getUseRecords(page: number, map: FilterMap<UsageFilter>) {
    return this.http.post<ReplyEnvelope<ListReply<MeterUsageRecord>>>(
      `${this.hardware}waterAndElectricityDetail/listDetailNew`,
      { page, sort: 'startOperationTime', dir: 'desc', pageSize: 10, map } satisfies ListFilter<UsageFilter>,
    );
  }

  /** Enters a recharge and makes the order to pay for it; a text in the reply says why there is none. */
  onlineRechargeForApp(order: RechargeOrder) {
    return this.http.post<
      ReplyEnvelope<{ errorMsg?: string; msg?: string; bankOrderId?: string } | undefined>
    >(`${this.hardware}recharge/onlineRechargeNewForApp`, order);
  }

  /** The first entry is the least quantity that the park sells. */
  listAllToJson(query: { paramCodeTxt: '水表' | '电表'; parkId?: string }) {
    return this.http.post<ReplyEnvelope<{ paramValue: string }[]>>(
      `${this.profile}parkParam/listAllToJsonForWE`,
      query,
      silent,
    );
  }

  getParkById(parkId: string) {
    return this.http.get<ReplyEnvelope<{ parkSetting?: { sdRechargeSwitch?: boolean } }>>(
      `${this.profile}park/getParkById`,
      { ...silent, params: { parkId } },
    );
  }

  /** "1" when the park invoices the recharges of meters that hold money. */
  whetherMakeInvoice(adminUserId: string, parkId: string) {
    return this.http.get<ReplyEnvelope<{ paramValue?: string }>>(`${this.profile}parkParam/getParkParam`, {
      ...silent,
      params: { paramType: 'werecharge', paramCode: 'whetherMakeInvoice', adminUserId, parkId },
    });
  }

  /** How many recharges of a meter are still under way. */
  checkRecharge(snNum: string) {
    return this.http.get<ReplyEnvelope<{ num: number; msg: string }>>(
      `${this.hardware}recharge/checkRecharge`,
      { ...silent, params: { snNum } },
    );
  }

  isInvoiceToRecharge(waterAndElectricityId: string) {
    return this.http.get<ReplyEnvelope<boolean>>(`${this.hardware}recharge/isInvoiceToRecharge`, {
      ...silent,
      params: { waterAndElectricityId },
    });
  }

  sumTotalAmountByConditions(query: FilterMap<SumsOwner & UsageFilter>) {
    return this.http.post<ReplyEnvelope<MeterUsageSums>>(
      `${this.hardware}waterAndElectricityDetail/sumTotalAmountByConditions`,
      query,
      silent,
    );
  }

  sumThreeAmountByConditions(
    query: FilterMap<SumsOwner & Pick<RechargeFilter, 'startTimeFrom' | 'endTimeTo'>>,
  ) {
    return this.http.post<ReplyEnvelope<MeterRechargeSums>>(
      `${this.hardware}recharge/adminSumThreeAmountByConditions`,
      query,
      silent,
    );
  }
}
