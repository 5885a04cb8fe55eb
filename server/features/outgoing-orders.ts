/*
 * Keeps the orders by which goods leave the warehouse and works out what approved applications
 * still wait for. Example orders are built at load, some of them from pick applications and
 * transfers. Confirming an order checks it against its application, books the stock and then
 * recounts the pickedNum of the application's lines. That count feeds both the next check and the
 * statistics of missing material, so whatever changes an order's docStatus has to be followed by
 * countPicked.
 */
import { costOf, restOf, sumOf } from '@/kit/money';
import type { MaterialStatsDetailRow, MaterialStatsRow } from '@/pages/out-of-store/material-stats.service';
import type { OutgoingOrder } from '@/pages/out-of-store/outgoing-order.service';
import { Account, ofCompany } from '../accounts';
import {
  Kept,
  count,
  doneOf,
  exampleHeader,
  exampleLines,
  keepDocuments,
  sourceOf,
  totalOf,
} from '../erp-documents';
import { keepAttachments, storePicture } from '../files';
import { purchasingApplications } from '../goods-in';
import { pickApplications, transfers } from '../goods-out';
import { book, heldIn, materialFields, materials, stock, warehouses } from '../materials';
import { Filter, Refusal, on, oneOf, pageOf } from '../platform';

/**
 * The examples and the after step file the signed form under this same key, so a later save refers
 * to the same place as the example.
 */
const signedFormOf = (businessId: string) => ({
  businessId,
  businessCode: 'deliveredPick',
  typeCode: 'picture',
});

/** What has gone out for applications. */
const picked = pickApplications
  .filter(({ docStatus }) => docStatus)
  .map((application) => ({
    ...sourceOf(application),
    enterpriseId: application.enterpriseId,
    pickId: application.id,
    docType: 'DELIVERED_PICK',
    docStatus: '1',
    itemList: (application.itemList ?? []).flatMap((asked) => {
      // Lines of which nothing has gone out yet are dropped, since flatMap turns the empty array
      // into no line. The others keep the application line's id in refDocItemId, which is what
      // refuseExcess looks for.
      const itemNum = doneOf(Number(asked.itemNum), application.docStatus);
      const subCost = costOf(itemNum, asked.price);
      return itemNum
        ? { ...asked, refDocItemId: asked.id, applyItemNum: asked.itemNum, itemNum, subCost }
        : [];
    }),
  }));
const ownTypes = ['DELIVERED_SALE', 'DELIVERED_DEFICIT', 'DELIVERED_OTHER'];
const outgoingOrders = [
  ...Array.from({ length: 9 }, (_, place) => ({
    docType: oneOf(ownTypes, place),
    docStatus: place % 2 ? '1' : '0',
    itemList: exampleLines(place + 5),
  })),
  ...picked,
  ...transfers.map((transfer) => ({ ...transfer, docType: 'DELIVERED_ALLOCATION', docStatus: '1' })),
].map((order, place): Kept<OutgoingOrder> => {
  // The order's own fields win over the example header, so orders made from applications and
  // transfers keep what they bring along.
  const header = { ...exampleHeader('CK', place), ...order };
  const isOut = order.docStatus === '1';
  if (isOut) keepAttachments(signedFormOf(header.id), [storePicture('领用确认签字表', 'paper')]);
  return {
    ...header,
    auditUserName: isOut ? '任建军' : null,
    auditTime: isOut ? header.createTime : null,
    cost: totalOf(order.itemList),
    itemList: order.itemList.map((line) => {
      // Laid over each line before the stock is looked up, so currentNum is the quantity in the
      // first warehouse, whatever warehouse the line named before.
      const from = { stockId: warehouses[0]?.id, stockName: warehouses[0]?.stockName };
      return { ...line, ...from, currentNum: heldIn(header.enterpriseId, { ...line, ...from })?.currentNum };
    }),
  };
});

/** Updates how much of an application has gone out. */
export const countPicked = (applicationId: string | null | undefined) =>
  count(
    pickApplications.find(({ id }) => id === applicationId),
    outgoingOrders.filter(({ docStatus }) => docStatus === '1'),
    'itemNum',
    'pickedNum',
  );
// Brings pickedNum into line with the example orders before the first request. Orders with
// docStatus "0" do not count.
for (const { id } of pickApplications) countPicked(id);

/** Colleagues may have made several orders for the same application: only what it asks for goes out. */
function refuseExcess({ pickId, itemList }: OutgoingOrder) {
  const asked = pickApplications.find(({ id }) => id === pickId)?.itemList ?? [];
  for (const { refDocItemId, itemNum, materialName } of itemList ?? []) {
    // A line without a counterpart in an application is not limited, so orders made without a
    // pickId pass. A quantity equal to the rest is accepted.
    const line = asked.find(({ id }) => id === refDocItemId);
    if (line && Number(itemNum) > restOf(line.itemNum, line.pickedNum))
      throw new Refusal(`“${materialName}”的出库数量超过领用申请，请重新查看`);
  }
}

const unconfirmed = { docStatus: '0', auditUserName: null, auditTime: null };
keepDocuments('delivered', {
  kind: 'CK',
  name: '出库单',
  documents: outgoingOrders,
  get: 'getDelivered',
  deletion: 'delete',
  isFinal: ({ docStatus }) => docStatus === '1',
  saves: { add: unconfirmed, edit: {}, addAndAudit: {}, audit: {}, revoke: unconfirmed },
  before: (order, call, userName) => {
    // Adding and editing only store the order. Stock moves when it is confirmed, by addAndAudit or
    // audit, and moves back with revoke.
    if (call === 'add' || call === 'edit') return;
    const isBack = call === 'revoke';
    // The check has to precede the booking, so that a refused order leaves the stock untouched.
    // Goods that come back need no check; they are booked with 1 instead of -1.
    if (!isBack) refuseExcess(order);
    book(order.enterpriseId, order.itemList ?? [], isBack ? 1 : -1);
    if (!isBack) Object.assign(order, { docStatus: '1', auditUserName: userName, auditTime: Date.now() });
  },
  after: (order) => {
    if (order.attachments) keepAttachments(signedFormOf(order.id), order.attachments);
    // Runs on every save, including revoke, because the count takes in confirmed orders only and
    // may have to go down again.
    countPicked(order.pickId);
  },
});

/** The approved applications of a company that wait for a material. */
const waitingFor = (user: Account, materialId: string) =>
  pickApplications
    .filter(ofCompany(user))
    .filter(({ auditStatus, docStatus }) => auditStatus === 1 && docStatus !== 2)
    .flatMap(({ docDate, docCode, itemList }) =>
      (itemList ?? [])
        .filter((line) => line.materialId === materialId)
        .map((line): MaterialStatsDetailRow => ({ ...line, docDate: String(docDate), docCode })),
    );

on<Filter>('POST rest/erp/delivered/getMaterialStats', ({ body, user }) => {
  const rows = materials.map((material): MaterialStatsRow => {
    // Adds up the company's stock of the material over all its warehouses, so goods in one may
    // cover what is awaited from another.
    const held = stock.filter(ofCompany(user)).filter(({ materialId }) => materialId === material.id);
    const waiting = waitingFor(user, material.id);
    const remNumSum = sumOf(waiting, ({ itemNum, pickedNum }) => restOf(itemNum, pickedNum));
    const currentNumSum = sumOf(held, ({ currentNum }) => currentNum);
    // Proposes to buy what is missing.
    const itemNum = remNumSum > currentNumSum ? remNumSum - currentNumSum : null;
    // With 30 waiting and 12 held, itemNum is 18 and subCost the cost of those 18. With 40 held,
    // both are null, as && hands the null on without calling costOf.
    return {
      ...materialFields(material),
      itemNum,
      subCost: itemNum && costOf(itemNum, material.price),
      remNumSum,
      currentNumSum,
    };
  });
  // Materials that nobody waits for are left out even if they are in stock. The fixed sort
  // replaces any the request asks for.
  return pageOf(
    rows.filter(({ remNumSum }) => remNumSum),
    { ...body, sort: 'materialCode' },
  );
});
// Uses the same selection as the statistics, so these lines are the ones that remNumSum was added
// up from.
on('GET rest/erp/delivered/getStatsDetailsByMaterialId', ({ query, user }) =>
  waitingFor(user, query['materialId'] ?? ''),
);
on('GET rest/erp/delivered/getPurchaseListByMaterialId', ({ query, user }) => {
  // One matching line is enough, and the application is returned with all its lines, not just
  // those for this material.
  const found = purchasingApplications
    .filter(ofCompany(user))
    .filter(({ itemList }) => itemList?.some(({ materialId }) => materialId === query['materialId']));
  return pageOf(found, { sort: 'docDate', dir: 'desc' }).collection;
});
