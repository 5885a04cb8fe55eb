import { DictConstants } from '@/kit/dict-constants';
import { costOf, restOf, sumOf } from '@/kit/money';
import type { MaterialStatsDetailRow, MaterialStatsRow } from '@/pages/out-of-store/material-stats.service';
import type { OutgoingOrder } from '@/pages/out-of-store/outgoing-order.service';
import type { PickApplication } from '@/pages/out-of-store/pick-application.service';
import { exampleHeader, exampleLines, keepDocuments, totalOf } from '../erp-documents';
import { keepAttachments, storePicture } from '../files';
import { book, materialFields, materials, stock } from '../materials';
import { Filter, Refusal, on, pageOf } from '../platform';
import { pickApplications } from './pick-applications';
import { purchasingApplications } from './purchasing-applications';

const { deliveredDocType1 } = DictConstants;

const unconfirmed = { docStatus: '0', auditUserName: null, auditTime: null };
const confirmed = (auditTime = Date.now()) => ({ docStatus: '1', auditUserName: '林晓婷', auditTime });
const signedFormOf = (businessId: string) => ({
  businessId,
  businessCode: 'deliveredPick',
  typeCode: 'picture',
});

/** Waits for the warehouse, or is out already. */
const approved = pickApplications.filter(({ auditStatus }) => auditStatus === 1);

/** The lines that an order takes over of its application: all that is still due or, once out, all that was. */
const linesFor = ({ itemList }: PickApplication, isOut: boolean) =>
  (itemList ?? []).map((asked) => {
    const { id: refDocItemId, itemNum: applyItemNum, price } = asked;
    const pickedNum = isOut ? 0 : Number(asked.pickedNum);
    const itemNum = restOf(applyItemNum, pickedNum);
    return { ...asked, refDocItemId, applyItemNum, pickedNum, itemNum, subCost: costOf(itemNum, price) };
  });

const outgoingOrders = Array.from({ length: 21 }, (_, place): OutgoingOrder => {
  const docType = deliveredDocType1[place % deliveredDocType1.length]?.code;
  const source = docType === 'DELIVERED_PICK' ? approved[place % approved.length] : undefined;
  const header = exampleHeader('CK', place);
  const isOut = place % 3 === 1;
  const lines = source ? linesFor(source, isOut) : exampleLines(place + 5);
  if (isOut) keepAttachments(signedFormOf(header.id), [storePicture('领用确认签字表', 'paper')]);
  return {
    ...header,
    docType,
    refDocType: docType === 'DELIVERED_ALLOCATION' ? 'ALLOCATION' : source?.docType,
    pickId: source?.id,
    refDocId: source?.id,
    refDocCode: source?.docCode,
    ...(isOut ? confirmed(header.createTime) : unconfirmed),
    cost: totalOf(lines),
    itemList: lines.map((line) => {
      const holding = stock.filter(({ materialId }) => materialId === line.materialId);
      const held = holding.find(({ currentNum }) => currentNum >= line.itemNum) ?? holding[0];
      const { stockId, stockName, currentNum } = held ?? {};
      return { ...line, stockId, stockName, currentNum };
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
    add: unconfirmed,
    edit: {},
    addAndAudit: {},
    audit: {},
    revoke: unconfirmed,
  },
  check: ({ itemList }, call) => {
    if (call !== 'addAndAudit' && call !== 'audit') return;
    for (const { materialId, materialName, stockId, stockName, itemNum } of itemList ?? []) {
      const held = stock.find((record) => record.materialId === materialId && record.stockId === stockId);
      if (Number(itemNum) > Number(held?.currentNum ?? 0))
        throw new Refusal(`${stockName}的“${materialName}”库存不足，现有 ${held?.currentNum ?? 0}`);
    }
  },
  saved: (order, call) => {
    if (order.attachments) keepAttachments(signedFormOf(order.id), order.attachments);
    if (call === 'add' || call === 'edit') return;
    if (call !== 'revoke') Object.assign(order, confirmed());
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
    const remNumSum = sumOf(waitingFor(material.id), ({ itemNum, pickedNum }) => restOf(itemNum, pickedNum));
    const currentNumSum = sumOf(held, ({ currentNum }) => currentNum);
    // What there is too little of is proposed to be bought.
    const itemNum = remNumSum > currentNumSum ? remNumSum - currentNumSum : null;
    return {
      ...materialFields(material),
      itemNum,
      subCost: itemNum && costOf(itemNum, material.price),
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
