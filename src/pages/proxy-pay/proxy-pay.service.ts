import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { BankOrder } from '@/providers/bank-order-service';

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
  private readonly http = inject(HttpClient);
  private readonly base = inject(SysConfigs).SERVER_PAY;

  generateOrder4Offline(param: OfflineOrderParam) {
    return this.http.post<ReplyEnvelope<BankOrder>>(`${this.base}bankOrder/generateOrder4Offline`, param);
  }

  getUseBankByCreateId(createId: string) {
    return this.http.get<ReplyEnvelope<PayeeAccount[]>>(`${this.base}bank/getUseBankByCreateId`, {
      params: { createId },
    });
  }
}
