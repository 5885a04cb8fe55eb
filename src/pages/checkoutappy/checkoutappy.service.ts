import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { Amount } from '@/kit/money';
import { ListFilter, withObject } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** Codes come as numbers or as their texts. */
type Code = number | string;

/** The rooms of a lease as they were handed over to the tenant. */
export interface HandOverRecord {
  id: string;
  building?: string;
  buildingId: string;
  roomNames?: string;
  roomIds?: string;
  contractId: string;
  contractCode?: string;
  transfer?: string;
  transferDate?: string;
  receiver?: string;
  signDate?: string;
  /** 0 until somebody applies to leave the rooms. */
  isUnlocate?: Code | null;
  curTenantryId: string;
  tenantryName?: string;
}

export interface CheckOutApplication {
  id: string | null;
  locateBillId: string;
  tenantryId?: string;
  tenantryName?: string;
  contractCode?: string;
  buildingName?: string;
  roomCode?: string;
  roomId?: string;
  address?: string;
  contact: string;
  telephone: string;
  checkOutDate: string;
  checkOutReason: string;
  remark: string;
  status?: Code;
  statusTxt?: string;
}

export interface PayItem {
  itemName?: string;
  costAmount?: Amount;
  invoiceType?: Code;
  invoiceItemName?: string;
  invoiceAmount?: Amount;
  startDate?: string;
  endDate?: string;
  remark?: string;
}

export interface OtherItem {
  itemName?: string;
  amount?: Amount;
  remark?: string;
}

export interface Asset {
  assetsName?: string;
  count?: number;
  color?: Code;
  assetStatus?: Code;
  remark?: string;
}

/** A payment notice that was still open when the tenant left. */
export interface UnpaidNotice {
  docCode?: string;
  roomNames?: string;
  yearNum?: Code;
  monthNum?: Code;
  totalAmount: Amount;
  backAmount?: Amount;
}

/** A settlement of a check-out. Lists carry only the fields that their rows show. */
export interface CheckOutStatement {
  id: string;
  checkOutId: string;
  /** 0 lease, 1 property, 2 both. */
  statementType?: Code;
  auditStatus?: Code;
  buildingName?: string;
  roomCode?: string;
  contractCode?: string;
  paynoticeCode?: string;
  checkOutDate?: string;
  contractId: string;
  roomId: string;
  parkId: string;
  tenantryId: string;
  tenantryName: string;
  adminUserId: string;
  telephone?: string;
  checkOutApply?: Partial<CheckOutApplication> | null;
  dateCalcRent?: string;
  contractBail?: Amount;
  bail?: Amount;
  bailDealWay?: string;
  amountResult?: Amount;
  contractWaterMoney?: Amount;
  waterMoney?: Amount;
  waterMoneyDealWay?: string;
  waterMoneyActual?: Amount;
  payItems?: PayItem[] | null;
  otherItems?: OtherItem[] | null;
  otherAmount?: Amount;
  totalActual?: Amount;
  remark?: string;
  /** Joined by commas. */
  paynoticeIdsNotPay?: string | null;
  /** Set where the rooms came without furniture. */
  propertyNoLessor?: unknown;
  assets?: Asset[] | null;
}

/** The account that a tenant's money goes back to. */
interface RefundAccount {
  accountNo: string;
  accountBank: string;
  accountName: string;
  bankCardType: Code;
}

export interface RefundApplication extends RefundAccount {
  checkOutId: string;
  checkOutStateId: string;
  code: string;
  name: string;
  money: number;
  contractId: string;
  contractCode?: string;
  roomId: string;
  parkId: string;
  tenantryId: string;
  tenantryName: string;
  adminUserId: string;
  accountBankName: string;
  remark: string;
  /** The server expects the item and the amount twice. */
  selectedValue: string;
  returnMoney: number;
}

/** A tenancy's refund account on file. `account` is the mobile number that receives the code for a change. */
export type TenancyBankRecord = Partial<RefundAccount> & { account?: string };

@Injectable({ providedIn: 'root' })
export class CheckOutApplyService {
  private readonly property = new ServerCalls('SERVER_ERP');
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly profile = new ServerCalls('SERVER_PROFILE');

  listToLocated(filter: ListFilter) {
    return this.property.postRows<HandOverRecord>('tenantrylocateBill/listToLocated', filter);
  }

  getLocated(id: string) {
    return this.property.get<HandOverRecord>('tenantrylocateBill/get', { id });
  }

  /** Whether the tenant may leave, and between which days. */
  validateAllowCheckOutApply(buildingId: string, contractId: string, tenantryId: string) {
    return this.property.get<{ minDate?: string; maxDate?: string }>(
      'checkOutApply/validateAllowCheckOutApply',
      { buildingId, contractId, tenantryId },
    );
  }

  getDatadictByParentCode(parentCode: string) {
    return this.profile.get<{ dataCode: string; dataName: string }[]>('datadict/getDatadictByParentCode', {
      parentCode,
    });
  }

  checkOutApplyAdd(application: CheckOutApplication) {
    return this.property.change('checkOutApply/add', application);
  }

  getCheckOutApply(locateBillId: string) {
    return this.property.get<CheckOutApplication>('checkOutApply/getCheckOutApply', {
      locateBillId,
    });
  }

  getOutStatementByCheckOutId(checkOutId: string) {
    return this.property.get<CheckOutStatement[]>('checkOutStatement/getOutStatementByCheckOutId', {
      checkOutId,
    });
  }

  checkOutStatementView(id: string) {
    return this.property.get<CheckOutStatement>('checkOutStatement/toViewNew', { id });
  }

  getPaynoticeList(ids: string) {
    return this.property.get<UnpaidNotice[]>('paynotice/listForIds', { ids });
  }

  getReturnMoney(code: string, name: string, checkOutId: string, checkOutStateId: string, roomId: string) {
    return this.property
      .get<number | null>('checkOutReturnPremium/getReturnMoney', {
        code,
        name,
        checkOutId,
        checkOutStateId,
        roomId,
      })
      .pipe(map(withObject));
  }

  getTenantrys(activeParkId: string, id: string) {
    return this.profile.get<{ tenantry?: TenancyBankRecord | null }>('tenantry/getTenantrys', {
      activeParkId,
      id,
    });
  }

  /** Sends a code to the phone and returns the token that identifies it. */
  sendSmsTenantry(phoneNo: string) {
    return this.portal
      .changeByGet<string>('captcha/sendSmsTenantry', { phoneNo, isMobile: 'true' })
      .pipe(map(withObject));
  }

  /** Whether the code is the one that was sent. */
  verifySmsCaptcha(smsToken: string, smsCaptcha: string, phoneNo: string) {
    return this.portal.get<boolean>('captcha/verifySmsCaptcha', { smsToken, smsCaptcha, phoneNo });
  }

  checkOutReturnPremiumAdd(application: RefundApplication) {
    return this.property.change('checkOutReturnPremium/add', application);
  }

  recall(id: string) {
    return this.property.changeByGet<unknown>('checkOutApply/recall', { id });
  }
}
