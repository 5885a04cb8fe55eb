import type { PurchasingApplication } from '@/kit/erp-document';
import { doneOf, exampleHeader, exampleLines, keepDocuments, toBeApproved, totalOf } from '../erp-documents';
import { buyers } from '../materials';
import { Refusal } from '../platform';

const docTypes = ['TEMPORARY_PURCHASE', 'PURCHASE_APPLICATION', 'TEMPORARY_PURCHASE', 'RESUPPLY_APPLICATION'];

/** In every state of approval, and approved ones of which nothing, a part or all has arrived. */
const states = [
  { auditStatus: 0, docStatus: 0 },
  { auditStatus: 1, docStatus: 0 },
  { auditStatus: 2, docStatus: 0 },
  { auditStatus: 1, docStatus: 1 },
  { auditStatus: 5, docStatus: 0 },
  { auditStatus: 1, docStatus: 2 },
  { auditStatus: 3, docStatus: 0 },
];

export const purchasingApplications = Array.from({ length: 26 }, (_, place): PurchasingApplication => {
  const state = states[place % states.length];
  const lines = exampleLines(place);
  return {
    ...exampleHeader('CGSQ', place),
    ...state,
    docType: docTypes[place % docTypes.length],
    purchaseUserName: buyers[place % buyers.length],
    cost: totalOf(lines),
    itemList: lines.map((line) => ({ ...line, receivingNum: doneOf(line.itemNum, state?.docStatus) })),
  };
});

keepDocuments('application', {
  kind: 'CGSQ',
  documents: purchasingApplications,
  get: 'getApplication',
  remove: 'deletes',
  saves: toBeApproved,
  check: ({ itemList }) => {
    const empty = itemList?.find(({ itemNum }) => !Number(itemNum));
    if (empty) throw new Refusal(`请填写“${empty.materialName}”的申请数量`);
  },
});
