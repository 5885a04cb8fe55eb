import { AppliedLine } from '@/kit/erp-document';
import { costOf, sumOf } from '@/kit/money';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { materialLabels } from './material-labels';

const quantityOf = ({ itemNum }: AppliedLine) => itemNum;
const costOfLine = ({ itemNum, price }: AppliedLine) => costOf(itemNum, price);

/** What the lines of a document come to, where each says how much of a material and at which price. */
export const quantityAndCost: LinesLook<AppliedLine>['sums'] = [
  { label: '总数量', of: quantityOf },
  { label: '合计', of: costOfLine },
];

/** The lines of an application that is being written: which materials, and how much of each is asked for. */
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

/** What a header says of such lines. */
export const totalsOf = (lines: readonly AppliedLine[]) => ({
  cost: sumOf(lines, costOfLine),
  itemNumTotal: sumOf(lines, quantityOf),
});
