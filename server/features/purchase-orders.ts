import { roundDecimal, sumOf } from '@/kit/money';
import type { PurchaseOrder } from '@/pages/inventory-system/purchase-order.service';
import { dayFromToday } from '../clock';
import { doneOf, exampleHeader, exampleLines, keepDocuments, toBeApproved } from '../erp-documents';
import { on } from '../platform';

const states = [
  { auditStatus: 1, docStatus: 0 },
  { auditStatus: 0, docStatus: 0 },
  { auditStatus: 1, docStatus: 1 },
  { auditStatus: 2, docStatus: 0 },
  { auditStatus: 1, docStatus: 2 },
  { auditStatus: 5, docStatus: 0 },
  { auditStatus: 3, docStatus: 0 },
];

export const purchaseOrders = Array.from({ length: 24 }, (_, place): PurchaseOrder => {
  const state = states[place % states.length];
  const lines = exampleLines(place + 1).map(({ itemNum, subCost, ...line }) => ({
    ...line,
    id: `order-${line.id}`,
    mainId: `CGDD-${place + 1}`,
    amount: itemNum,
    rate: 13,
    priceRate: roundDecimal(line.price * 1.13).toFixed(2),
    total: roundDecimal(subCost * 1.13).toFixed(2),
    receivingNum: doneOf(itemNum, state?.docStatus),
  }));
  const total = roundDecimal(sumOf(lines, ({ total }) => total));
  return {
    ...exampleHeader('CGDD', place),
    ...state,
    docType: place % 6 === 4 ? 'returned' : 'buy',
    deliveryDate: dayFromToday(10 - place * 2),
    supplierId: 'supplier-1',
    supplierName: '杭州晨光办公用品有限公司',
    preferentialMoney: 0,
    preferentialRate: 0,
    preferentialedMoney: total,
    cost: total,
    itemList: lines,
  };
});

keepDocuments('purchaseOrder', {
  kind: 'CGDD',
  documents: purchaseOrders,
  get: 'getPurchaseOrder',
  saves: toBeApproved,
});

on('GET rest/erp/stockProcessSetting/getProcessSetting', () => ({
  setting: JSON.stringify({ applicationSwitch: true, receivingSwitch: true }),
}));

on('GET rest/erp/purchaseOrderItem/getItemNumGTPurchaseOrderNumList', ({ query }) =>
  purchaseOrders
    .find(({ id }) => id === query['purchaId'])
    ?.itemList?.filter(({ amount, receivingNum }) => Number(receivingNum) < Number(amount)),
);
