import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { ListReply, silent, withId, withObject } from '@/kit/replies';
import { PreparePayParam } from '@/providers/bank-order-service';
import { ServerCalls } from '@/providers/server-calls';

/** One charge of a notice. */
interface PaymentNoticeItem {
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
  totalAmount: number | null;
  allPayMoney: number | null;
  uncollectedAmount: number | null;
  payitem?: PaymentNoticeItem[];
}

interface NoticeMonthGroup {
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
  /** The same notices by rooms. In a list of paid notices the field has this name, too. */
  map?: { unpayListNew?: NoticeRoomGroup[] | null } | null;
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
  redPacketMoney: number | null;
}

/** The person's bonus money for a notice. */
export interface BonusUse {
  bonus?: number | null;
  /** Whether the person decides about its use; they do when this is left out. */
  show?: boolean | null;
}

/** Pictures of the payee's codes for payments outside the app. */
export interface PayeeQrCodes {
  aliPayQRCode?: string | null;
  weChatQRCode?: string | null;
}

interface EarlierNoticeQuery {
  parkId: string;
  customerId: string;
  contractId?: string;
  yearsAndMonthsBefore: string;
}

export interface NoticeOrderRequest {
  preparePayParamDto: PreparePayParam;
  money: number;
  /** One after the other, without a separator. */
  subsidyIds: string;
  bonus: number;
}

/** The reply to an order: either `id` is the order to pay online, or nothing is left to pay. */
export type NoticeOrderReply = { needPay: true; id: string } | { needPay: false; id?: undefined };

@Injectable({ providedIn: 'root' })
export class MyBillsService {
  private readonly profile = new ServerCalls('SERVER_PROFILE');
  private readonly hardware = new ServerCalls('SERVER_HARDWARE');
  private readonly property = new ServerCalls('SERVER_ERP');
  private readonly notices = new ServerCalls('SERVER_ERP', 'paynotice/');
  private readonly enterprises = new ServerCalls('SERVER_PORTAL', 'userEnterprise/');

  getUnPayList(request: NoticeListRequest) {
    return this.notices.post<NoticeListReply>('unPayList', request);
  }

  getPayList(request: NoticeListRequest) {
    return this.notices.post<NoticeListReply>('payList', request, silent);
  }

  /** The unpaid sum of all notices of the person. */
  getuncollected() {
    return this.notices.get<number>('getUncollectedAmountByOpenId');
  }

  /** The sum of all notices of the person, paid or not. */
  getuncollecteds() {
    return this.notices.get<number>('getTotalAmountByOpenId');
  }

  getTypeList() {
    return this.profile.post<BillTypeEntry[]>('datadict/listAllToJson', { parentCode: 'APPLYTYPE' }, silent);
  }

  getPaynotice(paynoticeId: string) {
    return this.notices.get<PaymentNotice>('getNoticeByIdWithItem', { paynoticeId });
  }

  /** The meter readings of a notice, in sheets of which the first one counts. */
  printInit4Ids(ids: string, enterpriseId: string) {
    return this.notices.get<{ hardware?: NoticeMeterReading[] }[]>('printInit4IdsByrWx', {
      ids,
      enterpriseId,
    });
  }

  getPublicBoothResult(request: { ids: string }) {
    return this.hardware.post<SharedCostRecord[]>('publicBoothResult/listAllToTenantry', request);
  }

  leaseContract(id = '') {
    return this.property.get<LeaseContract>('leaseContract/get', { id });
  }

  /** The fee of an online payment as a part of its amount: 0.006 is 0.6 %. */
  getPayRate(id = '') {
    return this.property.get<{ onlinePayRate: number | null }>('leaseContractOnlinePayRate/get', { id });
  }

  /** Whether the managing party lets the notices of a contract be paid online. */
  getOnlinePay(contractId: string) {
    return this.property.get<boolean>('leaseContract/getOnlinePay', { contractId });
  }

  getQRCode(id: string) {
    return this.enterprises.get<PayeeQrCodes>('getQRCode', { id }, silent);
  }

  getEnterpriseByAdminAndParkId(adminUserId: string, parkId: string) {
    return this.enterprises.get<{ id: string }>(
      'getEnterpriseByAdminAndParkId',
      { adminUserId, parkId },
      silent,
    );
  }

  checkRedPacketByPaynoticeId(id: string) {
    return this.notices.get<{ useList?: SubsidyUse[] | null }>('checkRedPacketByPaynoticeId', { id }, silent);
  }

  getBonusUse(id: string) {
    return this.notices.get<BonusUse>('getBonusUse', { id });
  }

  /** Says why a notice cannot be paid yet; nothing when it can. */
  checkCanPay(query: EarlierNoticeQuery) {
    return this.notices.post<string>('listPaynoticeBefore', query);
  }

  generateOrder4App(request: NoticeOrderRequest) {
    return this.notices
      .change<NoticeOrderReply>('generateOrder4App', request)
      .pipe(
        map((reply) => (reply.status === 0 && reply.object?.needPay ? withId(reply) : withObject(reply))),
      );
  }
}
