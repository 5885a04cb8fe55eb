import type { StorageApplication } from '@/pages/inventory-system/storage-apply/receiving.service';
import { exampleHeader, exampleLines, keepDocuments, totalOf } from '../erp-documents';
import { purchaseOrders } from './purchase-orders';

const states = [
  { docStatus: '0', receiptDocStatus: '0', auditStatus: 0 },
  { docStatus: '1', receiptDocStatus: '0', auditStatus: 1 },
  { docStatus: '1', receiptDocStatus: '1', auditStatus: 1 },
  { docStatus: '0', receiptDocStatus: '1', auditStatus: 2 },
  { docStatus: '1', receiptDocStatus: '2', auditStatus: null },
];

const storageApplications = Array.from({ length: 23 }, (_, place): StorageApplication => {
  const order = purchaseOrders[place % purchaseOrders.length];
  const state = states[place % states.length];
  const lines = exampleLines(place + 2);
  return {
    ...exampleHeader('RKSQ', place),
    ...state,
    refDocType: order?.docType,
    refDocId: order?.id,
    refDocCode: order?.docCode,
    cost: totalOf(lines),
    itemList: lines.map((line) => ({
      ...line,
      applyItemNum: line.itemNum,
      receiptNum: state?.receiptDocStatus === '0' ? 0 : line.itemNum,
    })),
  };
});

/** Counts on the order what has arrived with an application. */
function count({ refDocId, itemList }: StorageApplication) {
  const order = purchaseOrders.find(({ id }) => id === refDocId);
  const ordered = order?.itemList ?? [];
  for (const { refDocItemId, itemNum } of itemList ?? []) {
    const line = ordered.find(({ id }) => id === refDocItemId);
    if (line) line.receivingNum = Number(line.receivingNum) + Number(itemNum);
  }
  const isAll = ordered.every(({ amount, receivingNum }) => Number(receivingNum) >= Number(amount));
  if (order) order.docStatus = isAll ? 2 : 1;
}

keepDocuments('receiving', {
  kind: 'RKSQ',
  documents: storageApplications,
  get: 'getReceiving',
  remove: 'deletes',
  saves: {
    add: { docStatus: '0', receiptDocStatus: '0', auditStatus: 0 },
    addAndConfirm: { docStatus: '1', receiptDocStatus: '0', auditStatus: 1 },
    edit: {},
    confirm: { docStatus: '1' },
    confirmByorder: { docStatus: '1' },
  },
  saved: (application, call) => {
    if (call.startsWith('add')) count(application);
  },
});
