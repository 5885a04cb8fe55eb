/*
 * Keeps the cards of fixed assets and shows which received goods still need one. The receiptItem
 * list takes fixed materials from storage orders with docStatus '1', and adding a card raises the
 * count for its line. A line leaves the list once it has as many cards as items.
 */
import type {
  AssetFields,
  AssetFilter,
  FixedAssetCard,
  ReceiptItem,
} from '@/pages/warehouse/fixed-assets/fixed-assets.service';
import { ofCompany } from '../accounts';
import { day, dayFromToday } from '../clock';
import { Kept, ownerOf } from '../erp-documents';
import { storageOrders } from '../goods-in';
import { materials } from '../materials';
import { Filter, Refusal, matching, newId, on, oneOf, pageOf, rowWith } from '../platform';
import { nameOf } from '../staff';

const fixed = materials.filter(({ materialGenre }) => materialGenre === 'FIXED');

const cards = Array.from({ length: 25 }, (_, place): Kept<FixedAssetCard> => {
  const material = oneOf(fixed, place);
  return {
    id: newId('asset'),
    enterpriseId: ownerOf(place),
    fixedCode: `2026${String(place + 1).padStart(5, '0')}`,
    fixedName: material.materialName,
    fixedType: 'FIXED',
    model: material.models,
    configuration: place % 3 ? null : '含原装电源、保护套与三年上门服务卡',
    produceDate: dayFromToday(-place * 20 - 5),
    useLife: '5',
    unitPrice: material.price,
    number: 1,
    totalPrice: material.price,
    warrantyTime: place % 4 ? '3 年' : null,
    materialId: material.id,
    stockId: 'warehouse-1',
    registerDate: Date.now() - place * 12 * day,
    registerName: '任建军',
    belongDeptName: place % 5 ? '产品研发中心' : null,
    belongStaffName: place % 5 ? '陈宇' : null,
    createTime: Date.now() - place * 12 * day,
  };
});

on<Filter<AssetFilter>>('POST rest/erp/fixedAssets/list', ({ body, user }) =>
  pageOf(cards.filter(ofCompany(user)).filter(matching(body.map)), body),
);

/**
 * Compares with the cards of all companies, so a code is unique across them. An edit passes its
 * own id to skip its own card; an addition passes none.
 */
const refuseKnown = (card: AssetFields, id?: string) => {
  if (cards.some((other) => other.fixedCode === card.fixedCode && other.id !== id))
    throw new Refusal('资产编码已存在');
};

on<FixedAssetCard>('POST rest/erp/fixedAssets/edit', ({ body }) => {
  refuseKnown(body, body.id);
  Object.assign(rowWith(cards, body.id), body);
});

/** How many cards are registered for each goods-in line. */
const registered = new Map<string, number>();

on<AssetFields & { receiptItemId: string }>('POST rest/erp/fixedAssets/add', ({ body, user }) => {
  refuseKnown(body);
  // Counted after refuseKnown, so a refused card uses up nothing. The key must be the id that the
  // receiptItem list gave out.
  registered.set(body.receiptItemId, (registered.get(body.receiptItemId) ?? 0) + 1);
  cards.unshift({
    ...body,
    id: newId('asset'),
    enterpriseId: user.record.activeEnterpriseId,
    fixedType: 'FIXED',
    registerDate: Date.now(),
    registerName: nameOf(user.record),
    createTime: Date.now(),
  });
});

on<Filter>('POST rest/erp/receiptItem/list', ({ body, user }) => {
  const waiting = storageOrders
    .filter(ofCompany(user))
    .filter(({ docStatus }) => docStatus === '1')
    .flatMap(({ docCode, createTime, itemList }) =>
      (itemList ?? [])
        .filter(({ materialId }) => fixed.some(({ id }) => id === materialId))
        .map((line): ReceiptItem & { createTime: unknown } => {
          // The document code is part of the id, so the count belongs to one line of one document.
          // With itemNum 3, the line still shows after two cards, with recordNum 2, and disappears
          // after the third.
          const id = `${docCode}-${line.id}`;
          return { ...line, id, docCode, recordNum: registered.get(id) ?? 0, createTime };
        }),
    );
  // Both sides go through Number, because text would compare digit by digit and put '10' before
  // '9'.
  return pageOf(
    waiting.filter(({ itemNum, recordNum }) => Number(recordNum) < Number(itemNum)),
    body,
  );
});
