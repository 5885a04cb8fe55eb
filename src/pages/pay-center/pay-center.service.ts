import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { silent, withId } from '@/kit/replies';
import { BankOrder } from '@/providers/bank-order-service';
import { ServerCalls } from '@/providers/server-calls';

export type AppPayType = 'ALIPAY' | 'WXPAY';

/** The apps that another person can scan a payment code with. */
export const codeWays: readonly { type: AppPayType; logo: string; label: string }[] = [
  { type: 'ALIPAY', logo: 'assets/pay/alipay.svg', label: '支付宝扫码' },
  { type: 'WXPAY', logo: 'assets/pay/wepay.svg', label: '微信支付扫码' },
];

@Injectable({ providedIn: 'root' })
export class PayCenterService {
  private readonly server = new ServerCalls('SERVER_PAY');

  /**
   * Requests a payment code. A reply without `key` has none. Nobody can have paid with a code that got lost, so nothing
   * warns of repeating the request.
   */
  submitOrder4App(record: { bankOrderId: string; appPayType: AppPayType }) {
    return this.server.post<{ key?: string; value?: string }>('commonAppPay/submitOrder4App', record);
  }

  copyBankOrder(orderId: string) {
    return this.server
      .changeByGet<BankOrder>('bankOrder/copyBankOrder', { orderId }, silent)
      .pipe(map(withId));
  }
}
