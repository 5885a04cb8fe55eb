import { inject } from '@angular/core';
import { AppliedLine } from '@/kit/erp-document';
import { costOf, sumOf } from '@/kit/money';
import { DataDictService } from '@/providers/data-dict-service';
import { LinesLook } from '@/widgets/document-lines/lines-look';

const quantityOf = ({ itemNum }: AppliedLine) => itemNum;
const costOfLine = ({ itemNum, price }: AppliedLine) => costOf(itemNum, price);

/** The lines of an application that is being written: which materials, and how much of each is asked for. */
export function appliedLines(caption: string): LinesLook<AppliedLine> {
  const dictionary = inject(DataDictService);
  return {
    caption,
    rows: [
      { label: '物料编码', key: 'materialCode' },
      { label: '物料名称', key: 'materialName' },
      { label: '单位', key: 'unitCode', codes: () => dictionary.getDataDicts('UNITCODE') },
      { label: '申请数量', key: 'itemNum' },
      { label: '单价', key: 'price' },
      { label: '小计', key: 'subCost' },
    ],
    sums: [
      { label: '总数量', of: quantityOf },
      { label: '合计', of: costOfLine },
    ],
  };
}

/** What the header of an application says of its lines. */
export const totalsOf = (lines: readonly AppliedLine[]) => ({
  cost: sumOf(lines, costOfLine),
  itemNumTotal: sumOf(lines, quantityOf),
});
