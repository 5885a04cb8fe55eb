import { sumOf } from '@/kit/money';
import type { PickApplication } from '@/pages/out-of-store/pick-application.service';
import { Kept, exampleHeader, exampleLines, totalOf } from './erp-documents';

/** The last use is in no vocabulary. */
const useWays = ['OFFICE', 'REPAIR', 'PROJECT', 'WELFARE', 'OTHER', 'CANTEEN'];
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

/** What people ask for from the stock of their company. */
export const pickApplications = Array.from({ length: 32 }, (_, place): Kept<PickApplication> => {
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
      pickedNum: 0,
    })),
  };
});

/** What went from one warehouse to another: out with one order, and in with another. */
export const transfers = Array.from({ length: 4 }, (_, place) => ({
  enterpriseId: 'company-1',
  refDocType: 'ALLOCATION',
  refDocId: `DB-${place + 1}`,
  refDocCode: exampleHeader('DB', place * 3).docCode,
  itemList: exampleLines(place + 6),
}));
