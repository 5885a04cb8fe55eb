import { AppliedLine } from '@/kit/erp-document';
import { costOf, sumOf } from '@/kit/money';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { materialLabels } from './material-labels';

const quantityOf = ({ itemNum }: AppliedLine) => itemNum;
const costOfLine = ({ itemNum, price }: AppliedLine) => costOf(itemNum, price);

/** The sums of lines that have a quantity and a price. */
export const quantityAndCost: LinesLook<AppliedLine>['sums'] = [
  { label: '总数量', of: quantityOf },
  { label: '合计', of: costOfLine },
];

/** How the lines of an application are shown while it is written. */
export const appliedLines = (caption: string): LinesLook<AppliedLine> => ({
  caption,
  rows: [
    ...materialLabels(),
    { label: '申请数量', key: 'itemNum' },
    { label: '单价', key: 'price' },
    { label: '小计', key: 'subCost' },
  ],
  sums: quantityAndCost,
});

/** The fields of the document's header that hold the sums of its lines. */
export const totalsOf = (lines: readonly AppliedLine[]) => ({
  cost: sumOf(lines, costOfLine),
  itemNumTotal: sumOf(lines, quantityOf),
});
