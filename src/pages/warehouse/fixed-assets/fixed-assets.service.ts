import { Injectable } from '@angular/core';
import { Numbers, Texts, Times } from '@/kit/record-fields';
import { FilterMap, ListReply, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** What a form says of a fixed asset. */
export interface AssetForm
  extends
    Texts<
      | 'fixedCode'
      | 'fixedName'
      | 'model'
      | 'configuration'
      | 'useLife'
      | 'remark'
      | 'stockId'
      | 'warrantyTime'
      | 'materialId'
    >,
    Times<'produceDate'>,
    Numbers<'unitPrice' | 'number' | 'totalPrice'> {}

/** The card of a fixed asset. */
export interface FixedAssetCard
  extends
    AssetForm,
    Texts<'fixedType' | 'registerName' | 'belongDeptName' | 'belongStaffName'>,
    Times<'registerDate' | 'createTime'> {
  id: string;
}

/** What was put into stock and needs cards: one for each of `itemNum`, of which there are `recordNum`. */
export interface ReceiptItem
  extends
    Texts<'docCode' | 'materialId' | 'materialCode' | 'materialName' | 'models' | 'stockId' | 'stockName'>,
    Numbers<'price' | 'itemNum' | 'recordNum'> {
  id: string;
}

const newest = { sort: 'createTime', dir: 'desc' };

@Injectable({ providedIn: 'root' })
export class FixedAssetsService {
  private readonly erp = new ServerCalls('SYSTEM_ERP');
  private readonly cards = new ServerCalls('SYSTEM_ERP', 'fixedAssets/');

  fixedAssetsList(page: PageRequest, map: FilterMap<Record<'fixedCode' | 'fixedName', string>>) {
    return this.cards.post<ListReply<FixedAssetCard>>('list', { ...page, ...newest, map });
  }

  edit(card: AssetForm & { id: string }) {
    return this.cards.post('edit', card);
  }

  fixedAssetsAdd(card: AssetForm & { receiptItemId: string }) {
    return this.cards.post('add', card);
  }

  /** What lies in the warehouses and still lacks cards. */
  receiptItemList(page: PageRequest) {
    return this.erp.post<ListReply<ReceiptItem>>('receiptItem/list', {
      ...page,
      ...newest,
      map: { materialGenre: 'FIXED', needRecord: true, docStatus: '1', materialCode: null },
    });
  }
}
