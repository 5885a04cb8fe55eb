import { Injectable } from '@angular/core';
import { MaterialRecord } from '@/kit/erp-document';
import { FilterMap, ListReply, PageRequest, silent } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

export type MaterialFilter = Record<
  'materialName' | 'materialCode' | 'materialTypeName' | 'purchaseUserName',
  string
>;

/** The master data that documents are made of. */
@Injectable({ providedIn: 'root' })
export class MaterialService {
  private readonly erp = new ServerCalls('SYSTEM_ERP');

  getMaterial(page: PageRequest, map: FilterMap<MaterialFilter>) {
    return this.erp.post<ListReply<MaterialRecord>>(
      'material/list',
      { ...page, sort: 'id', dir: 'DESC', map },
      silent,
    );
  }
}
