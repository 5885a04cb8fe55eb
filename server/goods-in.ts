/*
 * Builds the example documents of the goods-in chain and keeps their quantities in step: purchase
 * orders lead to storage applications, and those to storage orders. The lists are derived from one
 * another as the module loads, so their order in the code matters. Afterwards countArrivals
 * carries arrivals back to the purchase orders, while store and countStored turn an arrival into a
 * storage order and report the stored quantity back to the arrival. The arrivals map links the two
 * by the storage order's id.
 */
import type { AppliedLine, ErpDocument, PurchasingApplication } from '@/kit/erp-document';
import { costOf, roundDecimal, sumOf } from '@/kit/money';
import type { PurchaseOrder } from '@/pages/inventory-system/purchase-order.service';
import type { StorageApplication } from '@/pages/inventory-system/storage-apply/receiving.service';
import type { StorageOrder, StorageOrderLine } from '@/pages/inventory-system/storage-order/receipt.service';
import type { SupplierRecord } from '@/pages/inventory-system/material.service';
import { day, dayFromToday } from './clock';
import {
  Kept,
  count,
  doneOf,
  exampleHeader,
  exampleLines,
  newHeader,
  sourceOf,
  totalOf,
} from './erp-documents';
import { transfers } from './goods-out';
import { book, buyers, warehouses } from './materials';
import { oneOf } from './platform';

/**
 * Each of the six names appears twice, plain and with a suffix, which makes twelve suppliers: ids
 * 1 and 2 come from the first name, 3 and 4 from the second. Without a bank the && expressions
 * pass the null on to the taxpayer and account numbers.
 */
export const suppliers = [
  ['杭州晨光办公用品有限公司', '13', '中国工商银行杭州滨江支行'],
  ['浙江省钱塘江流域建筑装饰材料与机电设备联合采购供应链管理股份有限公司', '13', '中国建设银行杭州高新支行'],
  ['宁波甬江五金工具商行', '3', null],
  ['上海云启网络设备有限公司', '13', '招商银行上海张江支行'],
  ['个体工商户（王师傅维修）', '0', null],
  ['绍兴柯桥劳保用品厂', '6', '中国农业银行绍兴柯桥支行'],
].flatMap(([supplierName, vatTaxRate, depositBank], place) =>
  ['', '（二部）'].map((branch, index): SupplierRecord & { createTime: number } => ({
    id: `supplier-${place * 2 + index + 1}`,
    supplierName: `${supplierName}${branch}`,
    vatTaxRate,
    taxpayerIdentificationNumber: depositBank && `91330108MA2${String(place * 2 + index).padStart(7, '0')}`,
    depositBank,
    bankNumber: depositBank && `12020${String(place * 31 + index).padStart(14, '0')}`,
    supplierItemList: [],
    createTime: Date.now() - (place * 2 + index) * 9 * day,
  })),
);

const applicationTypes = [
  'TEMPORARY_PURCHASE',
  'PURCHASE_APPLICATION',
  'TEMPORARY_PURCHASE',
  'RESUPPLY_APPLICATION',
];
export const purchasingApplications = Array.from({ length: 26 }, (_, place): Kept<PurchasingApplication> => {
  const header = exampleHeader('CGSQ', place);
  const lines = exampleLines(place);
  return {
    ...header,
    docType: oneOf(applicationTypes, place),
    purchaseUserName: oneOf(buyers, place),
    cost: totalOf(lines),
    itemList: lines.map((line, index) => ({
      ...line,
      supplierId: oneOf(suppliers, index).id,
      supplierName: oneOf(suppliers, index).supplierName,
      receivingNum: doneOf(line.itemNum, header.docStatus),
    })),
  };
});

export const purchaseOrders = Array.from({ length: 42 }, (_, place): Kept<PurchaseOrder> => {
  // The remainder limits the orders to the first three suppliers.
  const supplier = oneOf(suppliers, place % 3);
  const rate = Number(supplier.vatTaxRate);
  // itemNum becomes amount, and the tax is added to price and total: a price of 10 at a rate of 13
  // gives priceRate '11.30'.
  const lines = exampleLines(place + 1).map(({ itemNum, subCost, ...line }) => ({
    ...line,
    amount: itemNum,
    rate,
    priceRate: roundDecimal(line.price * (1 + rate / 100)).toFixed(2),
    total: roundDecimal(subCost * (1 + rate / 100)).toFixed(2),
    receivingNum: 0,
  }));
  // Adds up the totals already rounded per line, so the header agrees with the lines shown.
  const total = roundDecimal(sumOf(lines, ({ total }) => total));
  return {
    ...exampleHeader('CGDD', place),
    docType: place % 6 === 4 ? 'returned' : 'buy',
    deliveryDate: dayFromToday(10 - place * 2),
    supplierId: supplier.id,
    supplierName: supplier.supplierName,
    preferentialMoney: 0,
    preferentialRate: 0,
    preferentialedMoney: total,
    cost: total,
    itemList: lines,
  };
});

/**
 * In turn: already in stock, not yet confirmed, and confirmed but still undecided.
 */
const arrivalStates = [
  { docStatus: '1', receiptDocStatus: '1', auditStatus: 1 },
  { docStatus: '0', receiptDocStatus: '0', auditStatus: null },
  { docStatus: '1', receiptDocStatus: '0', auditStatus: 0 },
];

/** What has arrived of the purchase orders. */
export const storageApplications = purchaseOrders
  .filter(({ docType, docStatus }) => docType === 'buy' && docStatus)
  .map((order, place): Kept<StorageApplication> => {
    const state = oneOf(arrivalStates, place);
    const arrived = (order.itemList ?? []).map(({ amount, priceRate, ...line }) => {
      // The arrived quantity follows from the order's state; receiptNum repeats it if the arrival
      // is marked as stored and is 0 otherwise.
      const itemNum = doneOf(Number(amount), order.docStatus);
      return {
        ...line,
        refDocItemId: line.id,
        applyItemNum: amount,
        itemNum,
        receiptNum: state.receiptDocStatus === '1' ? itemNum : 0,
        price: priceRate,
        subCost: costOf(itemNum, priceRate),
      };
    });
    // Lines of which nothing arrived are left out, so an application can have fewer lines than its
    // order.
    const lines = arrived.filter(({ itemNum }) => itemNum);
    // The state is spread after the example header so that it overrides the states the header
    // brings.
    const header = { ...exampleHeader('RKSQ', place), ...state, enterpriseId: order.enterpriseId };
    return { ...header, ...sourceOf(order), cost: totalOf(lines), itemList: lines };
  });

/** Updates how much of an order has arrived. Rejected arrivals do not count. */
export const countArrivals = (orderId: string | null | undefined) =>
  count(
    purchaseOrders.find(({ id }) => id === orderId),
    storageApplications.filter(({ auditStatus }) => auditStatus !== 2),
    'amount',
    'receivingNum',
  );
// The orders were created with receivingNum 0; this brings them in line with the example
// applications, which must exist by now.
for (const { id } of purchaseOrders) countArrivals(id);

/** Lines with their warehouse, where each piece may have a serial number. */
const storedIn = (stock: (typeof warehouses)[number] | undefined, lines: readonly AppliedLine[] = []) =>
  lines.map((line): StorageOrderLine => ({
    ...line,
    stockId: stock?.id,
    stockName: stock?.stockName,
    stock,
    serialNumbers: Array.from({ length: Math.floor(Number(line.itemNum)) }, (_, piece) => ({
      serialNumber: piece % 3 ? '' : `SN${line.materialCode}${String(piece + 1).padStart(4, '0')}`,
    })),
  }));

/** The arrivals that were put into stock, by the ids of their storage orders. */
const arrivals = new Map<string, Kept<StorageApplication>>();

/** The order that puts an arrival into the first warehouse. */
function orderFor(arrival: Kept<StorageApplication>, header: ErpDocument) {
  // Registers the link that countStored relies on later. The header is spread after the arrival,
  // so the order gets an id of its own.
  arrivals.set(header.id, arrival);
  return {
    ...arrival,
    ...header,
    enterpriseId: arrival.enterpriseId,
    docType: 'RECEIPT_PURCHASE',
    docStatus: '1',
    auditStatus: 1,
    itemList: storedIn(warehouses[0], arrival.itemList ?? []),
  };
}

const ownTypes = ['RECEIPT_SURPLUS', 'RECEIPT_PRODUCT', 'RECEIPT_OTHER'];
/** Orders that put materials into stock: written by hand, made from arrivals, and from another warehouse. */
export const storageOrders: Kept<StorageOrder>[] = [
  ...Array.from({ length: 15 }, (_, place) => {
    const lines = exampleLines(place + 3);
    const header = exampleHeader('RK', place);
    return {
      ...header,
      docType: oneOf(ownTypes, place),
      docStatus: header.docStatus ? '1' : '0',
      cost: totalOf(lines),
      itemList: storedIn(warehouses[place % 4], lines),
    };
  }),
  ...storageApplications
    .filter(({ receiptDocStatus }) => receiptDocStatus === '1')
    .map((arrival, place) => orderFor(arrival, exampleHeader('RK', place + 15))),
  ...transfers.map((transfer, place) => ({
    ...exampleHeader('RK', place + 20),
    ...transfer,
    docType: 'RECEIPT_ALLOCATION',
    itemList: storedIn(warehouses[1], transfer.itemList),
  })),
];

/** Puts an arrival into stock. */
export function store(arrival: Kept<StorageApplication>) {
  const order = orderFor(arrival, newHeader('RK', arrival.createName, arrival.enterpriseId));
  book(order.enterpriseId, order.itemList, 1);
  // The order must be in the list before countStored runs, which would otherwise take it for a
  // deleted one and set the arrival to '0'.
  storageOrders.push(order);
  countStored(order);
}

/** Updates how much of an arrival is in stock after its storage order was confirmed, revoked or deleted. */
export function countStored(order: Kept<StorageOrder>) {
  const arrival = arrivals.get(order.id);
  // Orders written by hand or made from transfers have no arrival to update.
  if (!arrival) return;
  // A revoked order is still listed, so the arrival keeps '1' here while its lines drop to 0
  // below; a deleted order gives '0'.
  arrival.receiptDocStatus = storageOrders.includes(order) ? '1' : '0';
  for (const line of arrival.itemList ?? []) line.receiptNum = order.docStatus === '1' ? line.itemNum : 0;
}
