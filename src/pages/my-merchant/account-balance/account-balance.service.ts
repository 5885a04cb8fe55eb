import { Injectable } from '@angular/core';
import { CodeLabel } from '@/kit/code-label';
import { Amount } from '@/kit/money';
import { FilterMap, ListFilter, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/**
 * How a merchant collects payments. "1": into an account with the platform's payment channel, from which it withdraws.
 * "2": straight into its own accounts with Alipay and WeChat.
 */
export type ChannelType = string | number | null | undefined;
export const isChannelAccount = (type: ChannelType) => String(type) === '1';
export const isDirect = (type: ChannelType) => String(type) === '2';

/** In yuan, as all amounts here. */
interface MerchantBalance {
  balance?: Amount;
  /** The part of it that can be withdrawn now. */
  t1Balance?: Amount;
}

/** A withdrawal. */
export interface SettleInfo {
  id: string;
  /** The settlement number, which the person sees. */
  orderId?: string | null;
  /** The channel, or several joined by commas. */
  bankType?: string | null;
  /** 0 on its way, 1 done, 2 failed. */
  orderStatus?: number | string | null;
  settlementAmount?: number | null;
  settleFee?: number | null;
  settleDate?: number | string | null;
  failReason?: string | null;
  accountName?: string | null;
  accountNo?: string | null;
  bankName?: string | null;
  /** "SELF" or "AUTO". */
  settlementMode?: string | null;
}

export interface SettleInfoFilter {
  accountName: string;
  orderStatus: string;
  timeFrom: string;
  timeTo: string;
}

/** The account that a merchant's takings go to. Only that of a channel account has the first three fields. */
export interface SettlementAccountInfo {
  merchantNo?: string | null;
  signName?: string | null;
  settlementPeriod?: string | null;
  /** "TOPUBLIC" a company's, "TOPRIVATE" a person's. */
  settleBankType?: string | null;
  accountName?: string | null;
  accountNo?: string | null;
  bankName?: string | null;
  bankProv?: string | null;
  bankCity?: string | null;
  bankBranch?: string | null;
}

/** A payment that the merchant collected, or that its bank made for it. */
export interface MerchantBill {
  bankType?: string | null;
  payFinishTime?: number | string | null;
  orderWay?: string | null;
  orderAmount: number;
  poundage?: number | null;
}

export interface MerchantBillFilter {
  timeFrom: string;
  timeTo: string;
  shopId: string;
}

/** The sums of the selected payments and of their fees. */
export interface MerchantBillTotal {
  orderAmount?: number | null;
  poundage?: number | null;
}

/** The signed-in user's company. */
export interface MerchantCompany {
  /** "PERSON" for somebody who trades alone. */
  enterpriseType?: string | null;
  legalUser?: string | null;
  telePhone?: string | null;
  businessLicense?: string | null;
  address?: string | null;
  identityCardNo?: string | null;
  companyInfo?: string | null;
  bankInfo?: string | null;
}

/** The account of the signed-in merchant. The servers know who that is, so no call names it. */
@Injectable({ providedIn: 'root' })
export class AccountBalanceService {
  private readonly pay = new ServerCalls('SERVER_PAY');
  private readonly portal = new ServerCalls('SERVER_PORTAL');

  getBalance() {
    return this.pay.get<MerchantBalance>('helipay/merchantEntry/merchantBalanceQuery');
  }

  /** Whether the merchant withdraws by itself. */
  isNormalPayManager() {
    return this.pay.get<boolean>('helipay/merchantSettlement/isNormalPayManager');
  }

  getToadyAmountByLoginUser() {
    return this.pay.get<Amount>('bankOrder/getToadyAmountByLoginUser');
  }

  getAccountInfo(type: ChannelType) {
    return isChannelAccount(type)
      ? this.pay.get<SettlementAccountInfo>('helipay/merchantEntry/queryCurrentEnterpriseRegister')
      : this.portal.get<SettlementAccountInfo>('merchantCollection/queryApply');
  }

  /** Withdraws an amount. */
  addSettleInfo(settlementAmount: number) {
    return this.pay.change('settleInfo/add', { settlementAmount });
  }

  getSettleInfoList(
    page: PageRequest,
    { accountName, orderStatus, timeFrom, timeTo }: FilterMap<SettleInfoFilter>,
  ) {
    const [from, to] = [timeFrom || null, timeTo || null];
    return this.pay.postRows<SettleInfo>('settleInfo/listByPage', {
      ...page,
      sort: 'settleDate',
      dir: 'desc',
      map: {
        accountName: accountName ?? null,
        enterpriseTotal: true,
        bankTypes: ['HELI_PAY'],
        bankType: 'HELI_PAY',
        orderStatus: orderStatus ?? null,
        settleDate: [from, to],
        settleDateStart: from,
        settleDateEnd: to,
        timeFrom,
        timeTo,
        enterpriseId: '',
      },
    } satisfies ListFilter);
  }

  getSettleInfo(id: string) {
    return this.pay.get<SettleInfo>('settleInfo/get', { id });
  }

  billReport(page: PageRequest, map: object, type: ChannelType) {
    const call = isChannelAccount(type) ? 'billReportMerchant' : 'billReportMerchantWxAli';
    return this.pay.postRows<MerchantBill>(`bankOrder/${call}`, {
      ...page,
      sort: 'orderTime',
      dir: 'desc',
      map,
    });
  }

  /** For both channel types. */
  billTotalMerchantWxAli(map: object) {
    return this.pay.post<MerchantBillTotal>('bankOrder/billTotalMerchantWxAli', map);
  }

  getByLoginUser() {
    return this.portal.get<MerchantCompany>('userEnterprise/getByLoginUser');
  }

  /** Some shops have their name in `name`. */
  getShopSelect() {
    return this.pay.get<(Pick<CodeLabel, 'code'> & { label?: string; name?: string })[]>(
      'userMerchantShop/getShopSelect',
    );
  }
}
