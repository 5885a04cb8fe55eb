/*
 * Checks the settlement sums with amounts given as numbers, as texts or not at all.
 */
import { needPayMoney, notPayMoney, outstandingOf } from './statement-sums';

// 2.675 is stored as slightly less than that in binary, yet has to come out as 2.68.
it.each([
  { amounts: [], sum: 0 },
  { amounts: [10.005, 0.1], sum: 10.11 },
  { amounts: ['12.50', 0], sum: 12.5 },
  { amounts: [2.675], sum: 2.68 },
  { amounts: [undefined, '无', '3元'], sum: 3 },
])('the items $amounts are $sum to pay', ({ amounts, sum }) => {
  expect(needPayMoney(amounts.map((costAmount) => ({ costAmount })))).toBe(sum);
});

it('has nothing to pay where the server names no items', () => expect(needPayMoney(null)).toBe(0));

it('subtracts what was paid from each notice', () => {
  const notices = [
    { totalAmount: 0.3, backAmount: 0.1 },
    { totalAmount: '50.5', backAmount: null },
    { totalAmount: 10, backAmount: 12 },
    { totalAmount: 7, backAmount: 7 },
  ];
  expect(notices.map(outstandingOf)).toEqual([0.2, 50.5, -2, 0]);
  // 0.2 + 50.5 - 2 + 0: the overpaid notice lowers the total.
  expect(notPayMoney(notices)).toBe(48.7);
});
