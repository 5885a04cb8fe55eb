import { Injectable } from '@angular/core';
import { map } from 'rxjs';
import { withId } from '@/kit/replies';
import { BankOrder } from '@/providers/bank-order-service';
import { ServerCalls } from '@/providers/server-calls';

/** The bank account that receives a payment. */
export interface PayeeAccount {
  name?: string;
  bankCode?: string;
  cardNo?: string;
}

/** A payment without a bill. The payee's fields are empty when the account is to be named after paying. */
interface OfflineOrderParam extends Required<PayeeAccount> {
  parkId: string;
  bt: 'HELI_PAY';
  orderAmount: number;
  ueId: 'xxx';
}

@Injectable({ providedIn: 'root' })
export class ProxyPayService {
  private readonly server = new ServerCalls('SERVER_PAY');

  generateOrder4Offline(param: OfflineOrderParam) {
    return this.server.change<BankOrder>('bankOrder/generateOrder4Offline', param).pipe(map(withId));
  }

  getUseBankByCreateId(createId: string) {
    return this.server.get<PayeeAccount[]>('bank/getUseBankByCreateId', { createId });
  }
}
