import { Injectable } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { ServerCalls } from '@/providers/server-calls';
import { PaperKind } from './papers';

/** A merchant's present settlement card. */
export interface CleanCardInfo {
  signName: string;
  merchantNo: string;
  accountName: string;
  accountNo: string;
  /** "TOPUBLIC" a company's, "TOPRIVATE" a person's. */
  settleBankType: string;
  /** The interbank code of the branch. */
  bankCode: string;
}

/** The new card beside the present one, with photos of the papers that it needs. */
export interface SettleCardAlteration extends CleanCardInfo, Record<PaperKind, AttachmentRecord | null> {
  updateAccountName: string;
  updateAccountNo: string;
  updateSettleBankType: string;
  updateBankCode: string;
}

@Injectable({ providedIn: 'root' })
export class DebitCardEditService {
  private readonly pay = new ServerCalls('SERVER_PAY', 'helipay/');

  getEnterpriseOriginalSettleInfo() {
    return this.pay.get<CleanCardInfo>('payRegister/getOriginalCleanCardInfoByMerchant');
  }

  updateEnterpriseSettleInfo(alteration: SettleCardAlteration) {
    return this.pay.change('merchantEntry/settlementCardAlteration', alteration);
  }
}
