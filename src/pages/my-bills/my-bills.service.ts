import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ListReply, ReplyEnvelope, silent } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { PreparePayParam } from '@/providers/bank-order-service';

/** One charge of a notice. */
export interface PaymentNoticeItem {
  itemName: string;
  costAmount: number;
  unPayMoney: number;
  startDate?: string;
  endDate?: string;
  /** Empty when the charge belongs to the whole notice. */
  roomName?: string;
  /** Leads to the shared costs behind the charge, if there are any. */
  publicBootId?: string;
}

/** What a tenant owes for a month. Money is in yuan. */
export interface PaymentNotice {
  id: string;
  docCode: string;
  businessCode: string;
  billType: string;
  contractId?: string;
  customerId: string;
  parkId: string;
  /** The enterprise that collects the money. */
  enterpriseId?: string;
  adminUserId: string;
  officeName: string;
  roomNames: string;
  yearNum: number;
  monthNum: number;
  yearsAndMonths: string;
  lDeadline: string;
  totalAmount: number;
  allPayMoney: number;
  uncollectedAmount: number;
  payitem?: PaymentNoticeItem[];
}

export interface NoticeMonthGroup {
  yearMonth: string;
  list: PaymentNotice[];
}

/** The notices of one set of rooms. */
export interface NoticeRoomGroup {
  buildingName: string;
  roomNames: string;
  yearMonthIndex: Record<string, NoticeMonthGroup>;
}

export interface NoticeListRequest {
  userAccount: string;
  userId: string;
  pageSize: 50;
}

export interface NoticeListReply extends ListReply<PaymentNotice> {
  /** The same notices by rooms, paid ones too. */
  map: { unpayListNew: NoticeRoomGroup[] };
}

export interface BillTypeEntry {
  dataCode: string;
  dataName: string;
}

/** What one meter counted for a notice. */
export interface NoticeMeterReading {
  /** The text "1" is a water meter, anything else an electricity meter. */
  waterandelectricity?: string;
  roomCode?: string;
  lastDegree?: number;
  nowDegree?: number;
  ratio?: number;
  actDegree?: number;
  price?: number;
  customPriceName?: string;
  customPrice?: number;
  priceExtraName?: string;
  priceExtra?: number;
  subCost?: number;
}

/** A room's share of a shared meter. */
export interface SharedCostRecord {
  roomName?: string;
  /** "1" water, "2" electricity. */
  waterAndElectricity?: string | number;
  name: string;
  consumptionTotal?: number;
  consumptionDivide?: number;
  consumptionMoney?: number;
}

export interface LeaseContract {
  rentName: string;
  tenantryName: string;
}

/** Money that can be set against a notice: a rent subsidy or a rent coupon. */
export interface SubsidyUse {
  id: string;
  couponType: 'subsidy' | 'rent_coupon';
  redPacketMoney: number;
}

/** The person's bonus money for a notice. */
export interface BonusUse {
  bonus?: number;
  /** Whether the person decides about its use; they do when this is left out. */
  show?: boolean;
}

/** Pictures of the payee's codes for payments outside the app. */
export interface PayeeQrCodes {
  aliPayQRCode?: string;
  weChatQRCode?: string;
}

interface EarlierNoticeQuery {
  parkId: string;
  customerId: string;
  contractId?: string;
  yearsAndMonthsBefore: string;
}

interface NoticeOrderRequest {
  preparePayParamDto: PreparePayParam;
  money: number;
  /** One after the other, without a separator. */
  subsidyIds: string;
  bonus: number;
}

/** What became of an order: `id` is left to pay online, or everything is paid already. */
interface NoticeOrderReply {
  needPay: boolean;
  id: string;
}

@Injectable({ providedIn: 'root' })
export class MyBillsService {
  private readonly http = inject(HttpClient);
  private readonly sysConfigs = inject(SysConfigs);
  private readonly notices = `${this.sysConfigs.SERVER_ERP}paynotice/`;
  private readonly enterprises = `${this.sysConfigs.SERVER_PORTAL}userEnterprise/`;

  getUnPayList(request: NoticeListRequest) {
    return this.http.post<ReplyEnvelope<NoticeListReply>>(`${this.notices}unPayList`, request);
  }

  getPayList(request: NoticeListRequest) {
    const url = `${this.notices}payList`;
    return this.http.post<ReplyEnvelope<NoticeListReply>>(url, request, silent);
  }

  /** What the person has left to pay, in all. */
  getuncollected() {
    return this.http.get<ReplyEnvelope<number>>(`${this.notices}getUncollectedAmountByOpenId`);
  }

  /** What the person was ever billed, paid or not. */
  getuncollecteds() {
    return this.http.get<ReplyEnvelope<number>>(`${this.notices}getTotalAmountByOpenId`);
  }

  getTypeList() {
    return this.http.post<ReplyEnvelope<BillTypeEntry[]>>(
      `${this.sysConfigs.SERVER_PROFILE}datadict/listAllToJson`,
      { parentCode: 'APPLYTYPE' },
      silent,
    );
  }

  getPaynotice(paynoticeId: string) {
    return this.http.get<ReplyEnvelope<PaymentNotice>>(`${this.notices}getNoticeByIdWithItem`, {
      params: { paynoticeId },
    });
  }

  /** The meter readings of a notice, in sheets of which the first one counts. */
  printInit4Ids(ids: string, enterpriseId: string) {
    return this.http.get<ReplyEnvelope<{ hardware?: NoticeMeterReading[] }[]>>(
      `${this.notices}printInit4IdsByrWx`,
      { params: { ids, enterpriseId } },
    );
  }

  getPublicBoothResult(request: { ids: string }) {
    return this.http.post<ReplyEnvelope<SharedCostRecord[]>>(
      `${this.sysConfigs.SERVER_HARDWARE}publicBoothResult/listAllToTenantry`,
      request,
    );
  }

  leaseContract(id = '') {
    return this.http.get<ReplyEnvelope<LeaseContract>>(`${this.sysConfigs.SERVER_ERP}leaseContract/get`, {
      params: { id },
    });
  }

  /** The fee of an online payment as a part of its amount: 0.006 is 0.6 %. */
  getPayRate(id = '') {
    return this.http.get<ReplyEnvelope<{ onlinePayRate: number }>>(
      `${this.sysConfigs.SERVER_ERP}leaseContractOnlinePayRate/get`,
      { params: { id } },
    );
  }

  /** Whether the managing party lets the notices of a contract be paid online. */
  getOnlinePay(contractId: string) {
    return this.http.get<ReplyEnvelope<boolean>>(`${this.sysConfigs.SERVER_ERP}leaseContract/getOnlinePay`, {
      params: { contractId },
    });
  }

  getQRCode(id: string) {
    return this.http.get<ReplyEnvelope<PayeeQrCodes>>(`${this.enterprises}getQRCode`, {
      ...silent,
      params: { id },
    });
  }

  getEnterpriseByAdminAndParkId(adminUserId: string, parkId: string) {
    return this.http.get<ReplyEnvelope<{ id: string }>>(`${this.enterprises}getEnterpriseByAdminAndParkId`, {
      ...silent,
      params: { adminUserId, parkId },
    });
  }

  checkRedPacketByPaynoticeId(id: string) {
    return this.http.get<ReplyEnvelope<{ useList?: SubsidyUse[] }>>(
      `${this.notices}checkRedPacketByPaynoticeId`,
      { ...silent, params: { id } },
    );
  }

  getBonusUse(id: string) {
    return this.http.get<ReplyEnvelope<BonusUse>>(`${this.notices}getBonusUse`, {
      params: { id },
    });
  }

  /** Says why a notice cannot be paid yet; nothing when it can. */
  checkCanPay(query: EarlierNoticeQuery) {
    return this.http.post<ReplyEnvelope<string>>(`${this.notices}listPaynoticeBefore`, query);
  }

  generateOrder4App(request: NoticeOrderRequest) {
    return this.http.post<ReplyEnvelope<NoticeOrderReply>>(`${this.notices}generateOrder4App`, request);
  }
}
