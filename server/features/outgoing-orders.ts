import { DictConstants } from '@/kit/dict-constants';
import { costOf } from '@/kit/money';
import type { MaterialStatsDetailRow, MaterialStatsRow } from '@/pages/out-of-store/material-stats.service';
import type { OutgoingOrder } from '@/pages/out-of-store/outgoing-order.service';
import { exampleHeader, exampleLines, keepDocuments, totalOf } from '../erp-documents';
import { keepAttachments } from '../files';
import { book, materials, stock } from '../materials';
import { Filter, on, pageOf } from '../platform';
import { pickApplications } from './pick-applications';
import { purchasingApplications } from './purchasing-applications';

const { deliveredDocType1 } = DictConstants;

const outgoingOrders = Array.from({ length: 21 }, (_, place): OutgoingOrder => {
  const lines = exampleLines(place + 5);
  const docType = deliveredDocType1[place % deliveredDocType1.length]?.code;
  const source = docType === 'DELIVERED_PICK' ? pickApplications[place] : undefined;
  return {
    ...exampleHeader('CK', place),
    docType,
    refDocType: docType === 'DELIVERED_ALLOCATION' ? 'ALLOCATION' : source?.docType,
    refDocId: source?.id,
    refDocCode: source?.docCode,
    docStatus: place % 3 === 1 ? '1' : '0',
    auditUserName: place % 3 === 1 ? '林晓婷' : null,
    cost: totalOf(lines),
    itemList: lines.map(({ quantity, cost, ...line }) => {
      const held = stock.find(({ materialId }) => materialId === line.materialId);
      const { stockId, stockName, currentNum } = held ?? {};
      return { ...line, itemNum: quantity, subCost: cost, stockId, stockName, currentNum };
    }),
  };
});

/** Counts on the application what has left for it, or has come back. */
function count({ pickId, itemList }: OutgoingOrder, direction: 1 | -1) {
  const application = pickApplications.find(({ id }) => id === pickId);
  const asked = application?.itemList ?? [];
  for (const { refDocItemId, itemNum } of itemList ?? []) {
    const line = asked.find(({ id }) => id === refDocItemId);
    if (line) line.pickedNum = Number(line.pickedNum) + direction * Number(itemNum);
  }
  if (!application) return;
  const isAll = asked.every(({ itemNum, pickedNum }) => Number(pickedNum) >= Number(itemNum));
  application.docStatus = isAll ? '2' : asked.some(({ pickedNum }) => Number(pickedNum)) ? '1' : '0';
}

keepDocuments('delivered', {
  kind: 'CK',
  documents: outgoingOrders,
  get: 'getDelivered',
  remove: 'delete',
  saves: {
    add: { docStatus: '0' },
    edit: {},
    addAndAudit: { docStatus: '1' },
    audit: { docStatus: '1' },
    revoke: { docStatus: '0' },
  },
  saved: (order, call) => {
    const place = { businessId: order.id, businessCode: 'deliveredPick', typeCode: 'picture' };
    if (order.attachments) keepAttachments(place, order.attachments);
    if (call === 'add' || call === 'edit') return;
    const direction = call === 'revoke' ? 1 : -1;
    for (const line of order.itemList ?? []) book(line, line.stockId, direction);
    count(order, direction === 1 ? -1 : 1);
  },
});

/** The approved applications that wait for a material. */
const waitingFor = (materialId: string) =>
  pickApplications
    .filter(({ auditStatus, docStatus }) => auditStatus === 1 && docStatus !== '2')
    .flatMap(({ docDate, docCode, itemList }) =>
      (itemList ?? [])
        .filter((line) => line.materialId === materialId)
        .map(({ materialName, materialCode, itemNum, pickedNum }): MaterialStatsDetailRow => ({
          docDate: String(docDate),
          docCode,
          materialName,
          materialCode,
          itemNum,
          pickedNum,
        })),
    );

on<Filter>('POST rest/erp/delivered/getMaterialStats', ({ body }) => {
  const rows = materials.map((material): MaterialStatsRow => {
    const held = stock.filter(({ materialId }) => materialId === material.id);
    const { id: materialId, materialCode, materialName, models, unitCode, price } = material;
    const remNumSum = waitingFor(materialId).reduce(
      (sum, { itemNum, pickedNum }) => sum + Number(itemNum) - Number(pickedNum),
      0,
    );
    const currentNumSum = held.reduce((sum, { currentNum }) => sum + currentNum, 0);
    // What there is too little of is proposed to be bought.
    const itemNum = remNumSum > currentNumSum ? remNumSum - currentNumSum : null;
    return {
      materialId,
      materialCode,
      materialName,
      models,
      unitCode,
      price,
      itemNum,
      subCost: itemNum && costOf(itemNum, price),
      remNumSum,
      currentNumSum,
    };
  });
  return pageOf(
    rows.filter(({ remNumSum }) => remNumSum),
    { ...body, sort: 'materialCode' },
  );
});
on('GET rest/erp/delivered/getStatsDetailsByMaterialId', ({ query }) =>
  waitingFor(query['materialId'] ?? ''),
);
on('GET rest/erp/delivered/getPurchaseListByMaterialId', ({ query }) => {
  const found = purchasingApplications.filter(({ itemList }) =>
    itemList?.some(({ materialId }) => materialId === query['materialId']),
  );
  return pageOf(found, { sort: 'docDate', dir: 'desc' }).collection;
});
