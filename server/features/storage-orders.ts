import { DictConstants } from '@/kit/dict-constants';
import type { StorageOrder } from '@/pages/inventory-system/storage-order/receipt.service';
import { exampleHeader, exampleLines, keepDocuments, totalOf } from '../erp-documents';
import { book, warehouses } from '../materials';

const { receiptDocTypeArr } = DictConstants;

/** Written by hand, from an arrival, and by a transfer between warehouses, which the app only shows. */
const sources = [
  {},
  { refDocType: 'buy', refDocCode: 'CGDD202605040001' },
  { refDocType: 'ALLOCATION', refDocCode: 'DB202605020003' },
];

export const storageOrders = Array.from({ length: 22 }, (_, place): StorageOrder => {
  const lines = exampleLines(place + 3);
  const warehouse = warehouses[place % warehouses.length];
  return {
    ...exampleHeader('RK', place),
    ...sources[place % sources.length],
    docType: receiptDocTypeArr[place % receiptDocTypeArr.length]?.code,
    docStatus: place % 2 ? '1' : '0',
    auditStatus: [1, 1, 0, 1, 2, null][place % 6],
    cost: totalOf(lines),
    itemList: lines.map((line) => ({
      ...line,
      stockId: warehouse?.id,
      stockName: warehouse?.stockName,
      stock: warehouse,
      serialNumbers: Array.from({ length: line.itemNum }, (_, piece) => ({
        serialNumber: piece % 3 ? '' : `SN${line.materialCode}${String(piece + 1).padStart(4, '0')}`,
      })),
    })),
  };
});

keepDocuments('receipt', {
  kind: 'RK',
  documents: storageOrders,
  get: 'getReceipt',
  remove: 'deletes',
  saves: {
    add: { docStatus: '0' },
    addAudit: { docStatus: '1' },
    edit: {},
    audit: { docStatus: '1' },
    revoke: { docStatus: '0' },
  },
  saved: ({ itemList }, call) => {
    if (call === 'add' || call === 'edit') return;
    for (const line of itemList ?? []) book(line, line.stockId, call === 'revoke' ? -1 : 1);
  },
});
