import { Injectable, inject } from '@angular/core';
import { EMPTY, Subject, map } from 'rxjs';
import { Amount, isPayable } from '@/kit/money';
import { silent, withId } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { Dialogs } from './dialogs';
import { ServerCalls } from './server-calls';

/** What the pay server keeps of one payment: the amount, the document being paid and how far it has come. */
export interface BankOrder {
  id: string;
  orderNo?: string;
  /** In yuan. */
  orderAmount: number;
  orderStatus: string;
  relDocType: string;
  relDocCode?: string;
  payFinishTime?: number | string;
  /** Whether another person may pay it. */
  agent?: unknown;
  /** How far the money has come on its way to the park's agent. */
  agentPayStatus?: string | number;
}

/** Whether the money has been taken. With "EXCEPTION" it has, though its document is not settled yet. */
export const isPaid = ({ orderStatus }: BankOrder) =>
  orderStatus === 'SUCCESS' || orderStatus === 'EXCEPTION';

/** Whether nobody can pay it any more. */
export const isWithdrawn = ({ orderStatus }: BankOrder) =>
  ['REPEAL', 'INVALID', 'ORDER_NOT_EXIST'].includes(orderStatus);

/** An order that is being paid or has been. */
export interface Payment {
  /** Only the id is certain: people can pay before the order has loaded. */
  order: Partial<BankOrder> & Pick<BankOrder, 'id'>;
  /** What is paid for, such as the id of a bill. Of several orders for the same thing only one is to be paid. */
  paysFor: string;
}

/** The document that an order is made for. */
export interface PreparePayParam {
  relDocId: string;
  relDocCode: string;
  relDocType: 'PAYNOTICE' | 'CARDRECHARGE' | 'ROOMSUBSCRIPTION';
  /** In yuan. */
  orderAmount: number;
  clientSource: 'APP';
  integral: 0;
  deductionMoney: 0;
  createId?: string;
  orderTitle?: string;
  orderDesc?: string;
  orderTotalAmount?: number;
}

/** The orders that the payment centre is opened with. */
@Injectable({ providedIn: 'root' })
export class BankOrderService {
  private readonly sysConfigs = inject(SysConfigs);
  private readonly dialogs = inject(Dialogs);
  private readonly server = new ServerCalls('SERVER_PAY', 'bankOrder/');
  /** Emits every payment that succeeds while the app waits for it. */
  readonly paid = new Subject<Payment>();

  /** Returns whether an order can be made for an amount. If not, an alert says so, and nothing must be sent. */
  accepts(amount: Amount) {
    if (isPayable(amount)) return true;
    void this.dialogs.alert('订单金额有误，请稍后重试');
    return false;
  }

  generateOrder4App(param: PreparePayParam) {
    if (!this.accepts(param.orderAmount)) return EMPTY;
    return this.server.change<BankOrder>('generateOrder4App', param).pipe(map(withId));
  }

  getBankOrder(id: string, options?: typeof silent) {
    return this.server.get<BankOrder>('getByIdForApp', { id }, options);
  }

  /** The web page where anyone can pay the order and name the account that receives it. */
  cashierLink(id: string) {
    const query = new URLSearchParams({ bankOrderId: id });
    return `${this.sysConfigs.SYSTEM_BASE_CN}/vuepress/cashier-submit/cashier-submit.html?${query}`;
  }
}
