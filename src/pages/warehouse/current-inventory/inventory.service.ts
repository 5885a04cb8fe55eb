import { Injectable } from '@angular/core';
import { StockRecord } from '@/kit/erp-document';
import { Texts } from '@/kit/record-fields';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

export type StockFilter = Record<
  'stockName' | 'typeName' | 'materialCode' | 'materialName' | 'unitCode',
  string
>;

/** A category of materials; `materialTypeItem` are those below it. */
export interface MaterialCategoryNode {
  id: string;
  typeName: string;
  materialTypeItem?: MaterialCategoryNode[] | null;
}

/** A stock record as its forms send it. */
type WrittenStock = StockRecord & Texts<'unitCodeLabel'>;

@Injectable({ providedIn: 'root' })
export class InventoryService {
  private readonly erp = new ServerCalls('SYSTEM_ERP');
  private readonly inventory = new ServerCalls('SYSTEM_ERP', 'inventory/');

  inventoryList(page: PageRequest, map: FilterMap<StockFilter>) {
    return this.inventory.postRows<StockRecord>('list', { ...page, sort: 'id', dir: 'asc', map });
  }

  /** What a warehouse holds of a material; a record without an id where it never held any. */
  getInventoryByMap({ materialId, stockId }: Texts<'materialId' | 'stockId'>) {
    return this.inventory.get<Partial<StockRecord>>('getInventoryByMap', { materialId, stockId });
  }

  add(record: Omit<WrittenStock, 'id'>) {
    return this.inventory.change('add', record);
  }

  edit(record: WrittenStock) {
    return this.inventory.change('edit', record);
  }

  /** The categories directly below one, or those at the top. */
  getTypeTree(parentId?: string) {
    return this.erp.get<MaterialCategoryNode[]>('materialType/getTypeTree', { parentId: parentId ?? 'null' });
  }
}
