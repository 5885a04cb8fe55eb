import { Amount, sumOf } from '@/kit/money';
import { rowsIn } from '@/kit/replies';
import { LabelRow } from '../label-rows/label-rows';

/** How the lines of a document are shown. */
export interface LinesLook<Line> {
  caption: string;
  /** The caption of the button that changes a line, if not "修改". */
  changeText?: string;
  rows: readonly LabelRow<Line>[];
  /** Further rows, which an arrow unfolds. */
  folded?: readonly LabelRow<Line>[];
  /** The sums of the lines, shown beside the caption. */
  sums: readonly { label: string; of: (line: Line) => Amount }[];
}

export const sumsOf = <Line>({ sums }: LinesLook<Line>, lines: readonly Line[] | null | undefined) =>
  sums.map(({ label, of }) => `${label}：${sumOf(rowsIn(lines), of)}`);
