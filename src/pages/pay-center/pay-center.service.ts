import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope, silent } from '@/kit/replies';
import { BankOrder } from '@/providers/bank-order-service';
import { SysConfigs } from '@/providers/sys-configs';

export type AppPayType = 'ALIPAY' | 'WXPAY';

@Injectable({ providedIn: 'root' })
export class PayCenterService {
  private readonly http = inject(HttpClient);
  private readonly base = inject(SysConfigs).SERVER_PAY;

  /** Has a payment code issued; a reply without `key` brings none. */
  submitOrder4App(record: { bankOrderId: string; appPayType: AppPayType }) {
    return this.http.post<ReplyEnvelope<{ key?: string; value: string } | undefined>>(
      `${this.base}commonAppPay/submitOrder4App`,
      record,
    );
  }

  copyBankOrder(orderId: string) {
    return this.http.get<ReplyEnvelope<BankOrder | undefined>>(`${this.base}bankOrder/copyBankOrder`, {
      ...silent,
      params: { orderId },
    });
  }
}
