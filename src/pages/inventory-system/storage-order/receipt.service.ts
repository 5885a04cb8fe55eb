import { Injectable } from '@angular/core';
import {
  AppliedLine,
  DocumentFilter,
  ErpDocument,
  MaterialOfLine,
  Written,
  newestFirst,
} from '@/kit/erp-document';
import { Texts } from '@/kit/record-fields';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { WarehouseRecord } from '../material.service';

export interface SerialNumberEntry {
  serialNumber: string | null;
}

/** A quantity of one material for one warehouse. Each piece may have a serial number. */
export interface StorageOrderLine extends AppliedLine, MaterialOfLine, Texts<'stockId' | 'stockName'> {
  stock?: Partial<WarehouseRecord> | null;
  serialNumbers?: SerialNumberEntry[] | null;
}

/** A document that puts materials into stock. */
export type StorageOrder = ErpDocument<StorageOrderLine>;

@Injectable({ providedIn: 'root' })
export class ReceiptService {
  private readonly receipts = new ServerCalls('SYSTEM_ERP', 'receipt/');

  getReceiptList(page: PageRequest, filter: FilterMap<DocumentFilter>) {
    return this.receipts.postRows<StorageOrder>('list', newestFirst(page, filter));
  }

  getReceipt(id: string) {
    return this.receipts.get<StorageOrder>('getReceipt', { id });
  }

  addReceipt(order: Written<StorageOrder>) {
    return this.receipts.change('add', order);
  }

  /** Saves a new order and puts its materials into stock. */
  addAndAuditReceipt(order: Written<StorageOrder>) {
    return this.receipts.change('addAudit', order);
  }

  editReceipt(order: Written<StorageOrder>) {
    return this.receipts.change('edit', order);
  }

  auditReceipt(order: StorageOrder) {
    return this.receipts.change('audit', order);
  }

  revokeReceipt(order: StorageOrder) {
    return this.receipts.change('revoke', order);
  }

  delReceipt(ids: string) {
    return this.receipts.changeByGet('deletes', { ids });
  }
}
