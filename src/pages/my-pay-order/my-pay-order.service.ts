import { HttpClient } from '@angular/common/http';
import { Injectable, inject } from '@angular/core';
import { ListFilter, ListReply, ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { BankOrder } from '@/providers/bank-order-service';

@Injectable({ providedIn: 'root' })
export class MyPayOrderService {
  private readonly http = inject(HttpClient);
  private readonly base = inject(SysConfigs).SERVER_PAY;

  getPayListData(filter: ListFilter) {
    return this.http.post<ReplyEnvelope<ListReply<BankOrder>>>(
      `${this.base}bankOrder/myBankOrderList`,
      filter,
    );
  }
}
