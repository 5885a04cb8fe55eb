import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope, silent } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { BankOrder } from '@/providers/bank-order-service';

export type AppPayType = 'ALIPAY' | 'WXPAY';

/** The apps that another person can scan a payment code with. */
export const codeWays: readonly { type: AppPayType; logo: string; label: string }[] = [
  { type: 'ALIPAY', logo: 'assets/pay/alipay.svg', label: '支付宝扫码' },
  { type: 'WXPAY', logo: 'assets/pay/wepay.svg', label: '微信支付扫码' },
];

@Injectable({ providedIn: 'root' })
export class PayCenterService {
  private readonly http = inject(HttpClient);
  private readonly base = inject(SysConfigs).SERVER_PAY;

  /** Has a payment code issued; a reply without `key` brings none. */
  submitOrder4App(record: { bankOrderId: string; appPayType: AppPayType }) {
    return this.http.post<ReplyEnvelope<{ key?: string; value: string }>>(
      `${this.base}commonAppPay/submitOrder4App`,
      record,
    );
  }

  copyBankOrder(orderId: string) {
    return this.http.get<ReplyEnvelope<BankOrder>>(`${this.base}bankOrder/copyBankOrder`, {
      ...silent,
      params: { orderId },
    });
  }
}
