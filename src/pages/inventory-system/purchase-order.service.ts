import { Injectable } from '@angular/core';
import { DocumentFilter, ErpDocument, ErpDocumentLine, Written, newestFirst } from '@/kit/erp-document';
import { Numbers, Texts, Times } from '@/kit/record-fields';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** A line of an order. `rate` is the tax in percent, `priceRate` the unit price and `total` the cost including it. */
export interface PurchaseOrderLine
  extends
    ErpDocumentLine,
    Numbers<'amount' | 'rate' | 'priceRate' | 'total' | 'receivingNum' | 'priceYH'>,
    Texts<'remark'> {}

/** An order to a supplier: materials to "buy", or to be "returned". */
export interface PurchaseOrder
  extends
    ErpDocument<PurchaseOrderLine>,
    Texts<'supplierId' | 'supplierName'>,
    Times<'deliveryDate'>,
    Numbers<'preferentialMoney' | 'preferentialRate' | 'preferentialedMoney'> {}

/** Which steps the company has between an order and the warehouse. */
export interface StockProcessSetting {
  receivingSwitch: boolean;
}

@Injectable({ providedIn: 'root' })
export class PurchaseOrderService {
  private readonly erp = new ServerCalls('SYSTEM_ERP');
  private readonly orders = new ServerCalls('SYSTEM_ERP', 'purchaseOrder/');

  getPurchaseOrderList(page: PageRequest, filter: FilterMap<DocumentFilter>) {
    return this.orders.postRows<PurchaseOrder>('list', newestFirst(page, filter));
  }

  getPurchaseOrder(id: string) {
    return this.orders.get<PurchaseOrder>('getPurchaseOrder', { id });
  }

  addPurchaseOrder(order: Written<PurchaseOrder>) {
    return this.orders.change('add', order);
  }

  editPurchaseOrder(order: Written<PurchaseOrder>) {
    return this.orders.change('edit', order);
  }

  modifyPurchaseOrder(order: Written<PurchaseOrder>) {
    return this.orders.change('modify', order);
  }

  /** The reply holds the settings as a JSON text. */
  getProcessSetting() {
    return this.erp.get<{ setting: string | null }>('stockProcessSetting/getProcessSetting');
  }
}
