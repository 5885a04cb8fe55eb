import { sumOf } from '@/kit/money';
import type { PickApplication } from '@/pages/out-of-store/pick-application.service';
import { doneOf, exampleHeader, exampleLines, keepDocuments, toBeApproved, totalOf } from '../erp-documents';
import { on } from '../platform';

const useWays = ['OFFICE', 'REPAIR', 'PROJECT', 'WELFARE', 'OTHER'];
const states = [
  { auditStatus: 1, docStatus: '0' },
  { auditStatus: 0, docStatus: '0' },
  { auditStatus: 1, docStatus: '1' },
  { auditStatus: 2, docStatus: '0' },
  { auditStatus: 1, docStatus: '2' },
  { auditStatus: 3, docStatus: '0' },
  { auditStatus: 1, docStatus: '0' },
  { auditStatus: 5, docStatus: '0' },
];

export const pickApplications = Array.from({ length: 32 }, (_, place): PickApplication => {
  const state = states[place % states.length];
  const lines = exampleLines(place + 4);
  return {
    ...exampleHeader('LY', place),
    ...state,
    docType: 'PICK_PRODUCE',
    useWayCode: useWays[place % useWays.length],
    cost: totalOf(lines),
    itemNumTotal: sumOf(lines, ({ itemNum }) => itemNum),
    itemList: lines.map((line) => ({
      ...line,
      applyNum: state?.auditStatus === 1 ? line.itemNum + 1 : null,
      pickedNum: doneOf(line.itemNum, state?.docStatus),
    })),
  };
});

keepDocuments('pick', {
  kind: 'LY',
  documents: pickApplications,
  get: 'get',
  remove: 'deletes',
  saves: toBeApproved,
});

on('GET rest/erp/pickItem/queryList', ({ query }) => {
  const application = pickApplications.find(({ id }) => id === query['mainId']);
  const isDecided = ![0, 2].includes(Number(application?.auditStatus));
  return application?.itemList?.map((line) => ({
    ...line,
    pickedNum: line.pickedNum ?? 0,
    // With the approval the quantity asked for moves over, and `itemNum` becomes the approved one.
    applyNum: isDecided ? (line.applyNum ?? line.itemNum) : null,
  }));
});
