import { DictConstants } from '@/kit/dict-constants';
import { marksOf } from '@/widgets/status-mark/status-mark';

/** How much of a document has left the warehouse. */
export const outgoingMarks = marksOf(DictConstants.docStatusArr1, { 2: 'accent' });
