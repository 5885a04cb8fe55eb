import { roundDecimal } from '@/kit/money';
import type { PurchaseOrder } from '@/pages/inventory-system/purchase-order.service';
import { dayFromToday } from '../clock';
import { exampleHeader, exampleLines, keepDocuments } from '../erp-documents';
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
  const lines = exampleLines(place + 1).map(({ quantity, cost, ...line }) => ({
    ...line,
    id: `order-${line.id}`,
    mainId: `CGDD-${place + 1}`,
    amount: quantity,
    rate: 13,
    priceRate: roundDecimal(line.price * 1.13).toFixed(2),
    total: roundDecimal(cost * 1.13).toFixed(2),
    receivingNum: state?.docStatus === 2 ? quantity : state?.docStatus ? Math.floor(quantity / 2) : 0,
  }));
  const total = roundDecimal(lines.reduce((sum, line) => sum + Number(line.total), 0));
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
  saves: {
    add: { auditStatus: 0, docStatus: 0 },
    edit: { auditStatus: 0 },
    modify: { auditStatus: 3 },
  },
});

on('GET rest/erp/stockProcessSetting/getProcessSetting', () => ({
  setting: JSON.stringify({ applicationSwitch: true, receivingSwitch: true }),
}));

on('GET rest/erp/purchaseOrderItem/getItemNumGTPurchaseOrderNumList', ({ query }) =>
  purchaseOrders
    .find(({ id }) => id === query['purchaId'])
    ?.itemList?.filter(({ amount, receivingNum }) => Number(receivingNum) < Number(amount)),
);
