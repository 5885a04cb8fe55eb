import { Injectable } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { CodeLabel } from '@/kit/code-label';
import { ListFilter, silent } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { MerchantApplication } from './application-form';

/** A branch of a bank, as the payment channel lists it. */
export interface BankBranch {
  id: string;
  bankName: string;
  subbranchName: string | null;
  /** The interbank code of the branch. */
  subbranchCode: string;
  provinceName: string | null;
  cityName: string | null;
}

export interface BranchFilter {
  bankName: string;
  subbranchName: string;
  /** A text that the province or the city contains. */
  regionLike: string;
}

/** A line of business, as Alipay and WeChat name them. */
export interface Industry {
  code: string;
  name: string;
}

/** The photo of an identity card, with what the server has read on it. */
export interface IdentityCard extends AttachmentRecord {
  ocrObject?: {
    name?: string | null;
    number?: string | null;
    startTime1?: string | null;
    failureTime?: string | null;
  } | null;
}

/** The calls of an application to collect payments. */
@Injectable({ providedIn: 'root' })
export class PayApplyService {
  private readonly site = new ServerCalls('SYSTEM_VARN', 'rest/');
  private readonly pay = new ServerCalls('SERVER_PAY');

  listMerchantCategoryDrop() {
    return this.site.get<CodeLabel<string>[]>('pay/helipay/payRegister/listMerchantCategoryDrop');
  }

  /** Alipay's lines of business. */
  getIndustryType(options: typeof silent) {
    return this.pay.get<Industry[]>('alipay2/getIndustryType', {}, options);
  }

  /** WeChat's lines of business. */
  getSettleType(options: typeof silent) {
    return this.pay.get<Industry[]>('wxPayV3/getSettleType', {}, options);
  }

  addApply4App(application: MerchantApplication) {
    return this.site.change('portal/merchantCollection/addApplyByMerchant', application);
  }

  payBankSubbranchList(filter: ListFilter<BranchFilter>) {
    return this.site.postRows<BankBranch>('pay/helipay/payBankSubbranch/list', filter);
  }
}
