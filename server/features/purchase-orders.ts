/*
 * Registers purchase orders as documents that need approval, and recounts arrivals after the hook
 * for a stored order runs.
 */
import { keepDocuments, toBeApproved } from '../erp-documents';
import { countArrivals, purchaseOrders } from '../goods-in';
import { on } from '../platform';

keepDocuments('purchaseOrder', {
  kind: 'CGDD',
  name: '采购订单',
  documents: purchaseOrders,
  get: 'getPurchaseOrder',
  saves: toBeApproved,
  after: ({ id }) => countArrivals(id),
});

on('GET rest/erp/stockProcessSetting/getProcessSetting', () => ({
  setting: JSON.stringify({ applicationSwitch: true, receivingSwitch: true }),
}));

// Keeps lines still awaiting goods: 4 received of 10 stays, 10 of 10 drops out. An unknown order
// gives undefined.
on('GET rest/erp/purchaseOrderItem/getItemNumGTPurchaseOrderNumList', ({ query }) =>
  purchaseOrders
    .find(({ id }) => id === query['purchaId'])
    ?.itemList?.filter(({ amount, receivingNum }) => Number(receivingNum) < Number(amount)),
);
