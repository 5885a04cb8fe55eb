/*
 * Fetches the master data and earlier prices for the materials pages and adds suppliers, all
 * through one `ServerCalls` for the ERP system. The paged lists share a shape: the page, a fixed
 * descending sort and a `map` with the filter. The service keeps no results, so each call asks the
 * server again.
 */
import { Injectable } from '@angular/core';
import { MaterialRecord, PurchasingLine } from '@/kit/erp-document';
import { Numbers, Texts, Times } from '@/kit/record-fields';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/**
 * The keys go to the server unchanged as the names in `map`.
 */
export type MaterialFilter = Record<
  'materialName' | 'materialCode' | 'materialTypeName' | 'purchaseUserName',
  string
>;

export interface WarehouseRecord extends Texts<'stockName' | 'managerUserName' | 'address'> {
  id: string;
}

export interface SupplierContact extends Texts<'name' | 'phone' | 'qqWechatOrEmail'> {
  /** Whether this is the main contact. */
  contactsStatus?: boolean | null;
}

/** A supplier, which the pages call "采购渠道". */
export interface SupplierRecord
  extends
    Texts<'supplierName' | 'taxpayerIdentificationNumber' | 'depositBank' | 'bankNumber' | 'remark'>,
    /** In percent. */
    Numbers<'vatTaxRate'> {
  id: string;
  supplierItemList?: readonly SupplierContact[] | null;
}

/** A line of an earlier purchasing application, with the date of its document. */
export interface ApplicationItem extends PurchasingLine, Times<'docDate'> {
  id: string;
}

export type PriceFilter = Record<'materialCode' | 'startTime' | 'endTime', string>;

/** The master data: materials, suppliers and warehouses, and the earlier prices. */
@Injectable({ providedIn: 'root' })
export class MaterialService {
  private readonly erp = new ServerCalls('SYSTEM_ERP');

  getMaterial(page: PageRequest, map: FilterMap<MaterialFilter>) {
    return this.erp.postRows<MaterialRecord>('material/list', {
      ...page,
      silently: true,
      sort: 'id',
      dir: 'DESC',
      map,
    });
  }

  /**
   * Suppliers cannot be filtered here; the `map` is still sent, but empty.
   */
  getSupplier(page: PageRequest) {
    return this.erp.postRows<SupplierRecord>('supplier/list', {
      ...page,
      sort: 'createTime',
      dir: 'DESC',
      map: {},
    });
  }

  /**
   * The type leaves out `id`, since a new supplier has none yet.
   */
  addSupplier(supplier: Omit<SupplierRecord, 'id'>) {
    return this.erp.change('supplier/addSupplier', supplier);
  }

  /**
   * Unlike the other lists this one has no pages: the warehouses come in one reply.
   */
  listWareHouse() {
    return this.erp.get<WarehouseRecord[]>('warehouse/queryList');
  }

  /**
   * The latest documents come first. `materialCode` may be null, as the price page sends it when
   * it has no code.
   */
  getPrice(page: PageRequest, map: FilterMap<PriceFilter>) {
    return this.erp.postRows<ApplicationItem>('applicationItem/list', {
      ...page,
      sort: 'docDate',
      dir: 'DESC',
      map,
    });
  }

  getPriceDetail(id: string) {
    return this.erp.get<ApplicationItem>('applicationItem/get', { id });
  }
}
