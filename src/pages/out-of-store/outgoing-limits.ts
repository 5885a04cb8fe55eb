import { restOf } from '@/kit/money';
import { OutgoingOrderLine } from './outgoing-order.service';

/** How much of what an application asks for has not left yet. */
export const dueOf = ({ applyItemNum, pickedNum }: OutgoingOrderLine) =>
  Math.max(0, restOf(applyItemNum, pickedNum));

/** Whether an application asks for the line. Servers may store that nobody did as 0. */
export const isAskedFor = ({ applyItemNum }: OutgoingOrderLine, isStored = false) =>
  isStored ? Number(applyItemNum) > 0 : applyItemNum != null;

/**
 * Says why so much cannot leave, if it cannot. An application sets the limit where there is one, else what the
 * warehouse holds; of a line that was stored earlier nobody knows what it holds by now.
 */
export function excessOf(line: OutgoingOrderLine, isStored = false) {
  const { applyItemNum, currentNum } = line;
  const exceeds = (limit: OutgoingOrderLine['itemNum']) => Number(line.itemNum) > Number(limit);
  if (!isAskedFor(line, isStored))
    return !isStored && currentNum != null && exceeds(currentNum) ? '数量不能大于库存数量' : '';
  if (exceeds(applyItemNum)) return '数量不能大于申请数量';
  return exceeds(dueOf(line)) ? `请输入小于或等于${dueOf(line)}` : '';
}
