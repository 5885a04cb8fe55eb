import { Injectable } from '@angular/core';
import { ListFilter, ListReply } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** A branch of a bank, as the payment channel lists it. */
export interface BankBranch {
  id: string;
  bankName: string;
  subbranchName: string;
  /** The branch's code among banks. */
  subbranchCode: string;
  provinceName: string;
  cityName: string;
}

export interface BranchFilter {
  bankName: string;
  subbranchName: string;
  /** A text that the province or the city contains. */
  regionLike: string;
}

/** What an application to collect payments needs of the servers. */
@Injectable({ providedIn: 'root' })
export class PayApplyService {
  private readonly site = new ServerCalls('SYSTEM_VARN', 'rest/');

  payBankSubbranchList(filter: ListFilter<BranchFilter>) {
    return this.site.post<ListReply<BankBranch>>('pay/helipay/payBankSubbranch/list', filter);
  }
}
