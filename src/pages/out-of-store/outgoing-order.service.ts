import { Injectable, inject } from '@angular/core';
import { AttachmentRecord } from '@/kit/attachment';
import { AppliedLine, DocumentFilter, ErpDocument, MaterialOfLine, StockRecord } from '@/kit/erp-document';
import { Numbers, Texts } from '@/kit/record-fields';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';
import { TqUploadService } from '@/providers/tq-upload-service';

/** A line of an order: how much of a material leaves which warehouse. */
export interface OutgoingOrderLine
  extends
    AppliedLine,
    MaterialOfLine,
    Texts<'stockId' | 'stockName' | 'refDocItemId'>,
    Numbers<'currentNum' | 'applyItemNum' | 'pickedNum'> {
  /** What the warehouse held when it was chosen. */
  stock?: Partial<StockRecord> | Partial<StockRecord>[] | null;
  serialNumbers?: unknown[] | null;
  fixedAssets?: unknown[] | null;
}

/** What leaves the warehouses, written by hand or for an application. */
export interface OutgoingOrder
  extends
    ErpDocument<OutgoingOrderLine>,
    Texts<'pickId' | 'auditUserName'>,
    Numbers<'itemNumTotal' | 'applyItemNumTotal' | 'pickedNumTotal'> {
  /** The photos of the signed form, when the materials are booked out with the save. */
  attachments?: AttachmentRecord[] | null;
}

export type NewOutgoingOrder = Omit<OutgoingOrder, 'id'>;

@Injectable({ providedIn: 'root' })
export class OutgoingOrderService {
  private readonly erp = new ServerCalls('SYSTEM_ERP');
  private readonly uploads = inject(TqUploadService);
  private readonly orders = new ServerCalls('SYSTEM_ERP', 'delivered/');

  getList(page: PageRequest, map: FilterMap<DocumentFilter>) {
    return this.orders.postRows<OutgoingOrder>('list', {
      ...page,
      sort: 'docDate desc,createTime',
      dir: 'desc',
      map,
    });
  }

  get(id: string) {
    return this.orders.get<OutgoingOrder>('getDelivered', { id });
  }

  add(order: NewOutgoingOrder) {
    return this.orders.change('add', order);
  }

  edit(order: OutgoingOrder) {
    return this.orders.change('edit', order);
  }

  /** Saves a new order and books its materials out. */
  addAndAudit(order: NewOutgoingOrder) {
    return this.orders.change('addAndAudit', order);
  }

  audit(order: OutgoingOrder) {
    return this.orders.change('audit', order);
  }

  revoke(order: OutgoingOrder) {
    return this.orders.change('revoke', order);
  }

  delete(id: string) {
    return this.orders.changeByGet('delete', { id });
  }

  /** The photos of the form that was signed for an order. */
  getPhotos(businessId: string) {
    return this.uploads.listAllToJson({ businessId, businessCode: 'deliveredPick', typeCode: 'picture' });
  }

  /** The warehouses that hold a material. */
  getMaterial(page: PageRequest, materialId: string) {
    return this.erp.postRows<StockRecord>('inventory/findCurrentStockListPost', {
      ...page,
      silently: true,
      sort: 'id',
      dir: 'asc',
      map: { materialId },
    });
  }
}
