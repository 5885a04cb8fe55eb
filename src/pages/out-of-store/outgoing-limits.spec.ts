/*
 * Runs `excessOf` through a table of lines, each with the flag for a stored order and the exact
 * message expected. An empty message means that the quantity is allowed.
 */
import { excessOf } from './outgoing-limits';
import { OutgoingOrderLine } from './outgoing-order.service';

describe('excessOf', () => {
  // Due is 10 - 3 = 7, so 7 passes and 8 does not. The stock of 5 sets no limit here.
  const asked = { applyItemNum: 10, pickedNum: 3, currentNum: 5 };

  it.each<[string, OutgoingOrderLine, boolean, string]>([
    ['all that is due', { ...asked, itemNum: '7' }, false, ''],
    ['more than is due', { ...asked, itemNum: '8' }, false, '请输入小于或等于7'],
    ['more than was asked for', { ...asked, itemNum: '11' }, true, '数量不能大于申请数量'],
    ['anything of what is out', { applyItemNum: 4, pickedNum: 5, itemNum: 1 }, false, '请输入小于或等于0'],
    ['all that a warehouse holds', { currentNum: 9, itemNum: '9' }, false, ''],
    ['more than it holds', { currentNum: 9, itemNum: '10' }, false, '数量不能大于库存数量'],
    ['more than it held when the order was stored', { currentNum: 9, itemNum: '10' }, true, ''],
    ['a stored line that nobody asked for', { applyItemNum: 0, pickedNum: 0, itemNum: '2' }, true, ''],
    ['something of an unknown stock', { currentNum: null, itemNum: '10' }, false, ''],
  ])('judges %s', (_, line, isStored, excess) => {
    expect(excessOf(line, isStored)).toBe(excess);
  });
});
