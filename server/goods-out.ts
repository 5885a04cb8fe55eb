import { sumOf } from '@/kit/money';
import type { PickApplication } from '@/pages/out-of-store/pick-application.service';
import { Kept, exampleHeader, exampleLines, totalOf } from './erp-documents';
import { oneOf } from './platform';

/** The dictionary lacks the last one. */
const useWays = ['OFFICE', 'REPAIR', 'PROJECT', 'WELFARE', 'OTHER', 'CANTEEN'];
/** Applications for materials from the company's stock. */
export const pickApplications = Array.from({ length: 32 }, (_, place): Kept<PickApplication> => {
  const header = exampleHeader('LY', place);
  const lines = exampleLines(place + 4);
  return {
    ...header,
    docType: 'PICK_PRODUCE',
    useWayCode: oneOf(useWays, place),
    cost: totalOf(lines),
    itemNumTotal: sumOf(lines, ({ itemNum }) => itemNum),
    itemList: lines.map((line) => ({
      ...line,
      applyNum: header.auditStatus === 1 ? line.itemNum + 1 : null,
      pickedNum: 0,
    })),
  };
});

/** Transfers between two warehouses: each has an outgoing order and a storage order. */
export const transfers = [6, 7, 8].map((place) => {
  const lines = exampleLines(place);
  return {
    enterpriseId: 'company-1',
    refDocType: 'ALLOCATION',
    refDocCode: exampleHeader('DB', place).docCode,
    docStatus: '1',
    cost: totalOf(lines),
    itemList: lines,
  };
});
