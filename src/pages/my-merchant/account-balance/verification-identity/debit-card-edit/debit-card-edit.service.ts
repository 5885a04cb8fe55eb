import { Injectable } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { ServerCalls } from '@/providers/server-calls';
import { PaperKind } from './papers';

/** The card that a merchant's takings go to at present. */
export interface CleanCardInfo {
  signName: string;
  merchantNo: string;
  accountName: string;
  accountNo: string;
  /** "TOPUBLIC" a company's, "TOPRIVATE" a person's. */
  settleBankType: string;
  /** The branch's code among banks. */
  bankCode: string;
}

/** The card that it is to be, beside the present one, with the papers that prove it. */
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
