import { Injectable } from '@angular/core';
import { Numbers, Texts, Times } from '@/kit/record-fields';
import { FilterMap, PageRequest } from '@/kit/replies';
import { ServerCalls } from '@/providers/server-calls';

/** What the forms of a fixed asset's card send. */
export interface AssetFields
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
    AssetFields,
    Texts<'fixedType' | 'registerName' | 'belongDeptName' | 'belongStaffName'>,
    Times<'registerDate' | 'createTime'> {
  id: string;
}

/** A goods-in line of fixed assets. It needs `itemNum` cards and has `recordNum`. */
export interface ReceiptItem
  extends
    Texts<'docCode' | 'materialId' | 'materialCode' | 'materialName' | 'models' | 'stockId' | 'stockName'>,
    Numbers<'price' | 'itemNum' | 'recordNum'> {
  id: string;
}

export type AssetFilter = Record<'fixedCode' | 'fixedName', string>;

const newest = { sort: 'createTime', dir: 'desc' };

@Injectable({ providedIn: 'root' })
export class FixedAssetsService {
  private readonly erp = new ServerCalls('SYSTEM_ERP');
  private readonly cards = new ServerCalls('SYSTEM_ERP', 'fixedAssets/');

  fixedAssetsList(page: PageRequest, map: FilterMap<AssetFilter>) {
    return this.cards.postRows<FixedAssetCard>('list', { ...page, ...newest, map });
  }

  edit(card: AssetFields & Texts<'id'>) {
    return this.cards.change('edit', card);
  }

  fixedAssetsAdd(card: AssetFields & Texts<'receiptItemId'>) {
    return this.cards.change('add', card);
  }

  /** The goods-in lines that still lack cards. */
  receiptItemList(page: PageRequest) {
    return this.erp.postRows<ReceiptItem>('receiptItem/list', {
      ...page,
      ...newest,
      map: { materialGenre: 'FIXED', needRecord: true, docStatus: '1', materialCode: null },
    });
  }
}
