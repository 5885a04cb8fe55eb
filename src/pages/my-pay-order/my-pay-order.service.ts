/*
 * Fetches the bank orders behind the person's order page from the payment server, passing the
 * caller's filter, with its paging and sorting, on unchanged.
 */
import { Injectable } from '@angular/core';
import { ListFilter } from '@/kit/replies';
import { BankOrder } from '@/providers/bank-order-service';
import { ServerCalls } from '@/providers/server-calls';

@Injectable({ providedIn: 'root' })
export class MyPayOrderService {
  private readonly server = new ServerCalls('SERVER_PAY');

  getPayListData(filter: ListFilter) {
    return this.server.postRows<BankOrder>('bankOrder/myBankOrderList', filter);
  }
}
