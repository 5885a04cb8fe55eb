import { Injectable, inject } from '@angular/core';
import { EMPTY, Subject } from 'rxjs';
import { silent } from '@/kit/replies';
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

/** Whether the money has been taken, be it that the document is still to be settled ("EXCEPTION"). */
export const isPaid = ({ orderStatus }: BankOrder) =>
  orderStatus === 'SUCCESS' || orderStatus === 'EXCEPTION';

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
  /** Somebody has paid an order that this phone was waiting for. */
  readonly paid = new Subject<void>();

  generateOrder4App(param: PreparePayParam) {
    if (!Number.isFinite(param.orderAmount)) {
      void this.dialogs.alert('订单金额有误，请稍后重试');
      return EMPTY;
    }
    return this.server.post<BankOrder>('generateOrder4App', param);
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
