import { Injectable } from '@angular/core';
import { AppliedLine, DocumentFilter, ErpDocument, Written, newestFirst } from '@/kit/erp-document';
import { Numbers, Texts } from '@/kit/record-fields';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { PurchaseOrderLine } from '../purchase-order.service';

/** What arrived of a purchase order's line: `itemNum` pieces, of which `receiptNum` are in stock. */
export interface StorageApplicationLine
  extends
    AppliedLine,
    Texts<'refDocItemId' | 'stock' | 'stockId' | 'stockName'>,
    Numbers<
      'applyItemNum' | 'receivingNum' | 'amount' | 'remNum' | 'receiptNum' | 'priceRate' | 'priceYH' | 'total'
    > {}

/** The arrival of materials that a purchase order asked for. */
export interface StorageApplication
  extends ErpDocument<StorageApplicationLine>, Numbers<'receiptDocStatus'> {}

@Injectable({ providedIn: 'root' })
export class ReceivingService {
  private readonly erp = new ServerCalls('SYSTEM_ERP');
  private readonly arrivals = new ServerCalls('SYSTEM_ERP', 'receiving/');

  getReceivingList(page: PageRequest, filter: FilterMap<DocumentFilter>) {
    return this.arrivals.postRows<StorageApplication>('list', newestFirst(page, filter));
  }

  getReceiving(id: string) {
    return this.arrivals.get<StorageApplication>('getReceiving', { id });
  }

  delReceiving(ids: string) {
    return this.arrivals.changeByGet('deletes', { ids });
  }

  /** The lines of an order that have not arrived in full. */
  getItemNumGTPurchaseOrderNumList(purchaId: string) {
    return this.erp.get<PurchaseOrderLine[]>('purchaseOrderItem/getItemNumGTPurchaseOrderNumList', {
      purchaId,
    });
  }

  receivingRdd(application: Written<StorageApplication>) {
    return this.arrivals.change('add', application);
  }

  addAndConfirm(application: Written<StorageApplication>) {
    return this.arrivals.change('addAndConfirm', application);
  }

  editReceiving(application: Written<StorageApplication>) {
    return this.arrivals.change('edit', application);
  }

  confirmReceiving(application: StorageApplication) {
    return this.arrivals.change('confirm', application);
  }

  confirmByorder(application: StorageApplication) {
    return this.arrivals.change('confirmByorder', application);
  }
}
