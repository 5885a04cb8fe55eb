import { restOf } from '@/kit/money';
import { OutgoingOrderLine } from './outgoing-order.service';

/** How much of an application's line has not gone out yet. */
export const dueOf = ({ applyItemNum, pickedNum }: OutgoingOrderLine) =>
  Math.max(0, restOf(applyItemNum, pickedNum));

/** Whether the line comes from an application. Servers may store 0 for those that do not. */
export const isAskedFor = ({ applyItemNum }: OutgoingOrderLine, isStored = false) =>
  isStored ? Number(applyItemNum) > 0 : applyItemNum != null;

/**
 * The message for a quantity that is too large; otherwise empty. The limit is what the application asks for or, without
 * one, what is in stock. The stock in a line that was saved before may be out of date, so it sets no limit.
 */
export function excessOf(line: OutgoingOrderLine, isStored = false) {
  const { applyItemNum, currentNum } = line;
  const exceeds = (limit: OutgoingOrderLine['itemNum']) => Number(line.itemNum) > Number(limit);
  if (!isAskedFor(line, isStored))
    return !isStored && currentNum != null && exceeds(currentNum) ? '数量不能大于库存数量' : '';
  if (exceeds(applyItemNum)) return '数量不能大于申请数量';
  return exceeds(dueOf(line)) ? `请输入小于或等于${dueOf(line)}` : '';
}
