/*
 * Checks totals and savings of cart lines, including prices that floating point cannot hold
 * exactly.
 */
import { amountsOf } from './cart';

const line = (
  commodityAmount: number,
  commodityPrice: number,
  commodityAfterDiscountPrice?: number | null,
) => ({
  commodityAmount,
  commodityPrice,
  commodityAfterDiscountPrice,
});

// In the second case 2 × 8 + 3 × 3.3 gives 25.9, and the saving is 2 × (10 − 8) = 4. Three times
// 0.1 is slightly more than 0.3 in binary, so it passes only with rounding.
describe('the sums of a cart', () => {
  it.each([
    ['nothing', [], 0, 0],
    ['discounted and plain goods', [line(2, 10, 8), line(3, 3.3)], 25.9, 4],
    ['a price that binary numbers miss', [line(3, 0.1)], 0.3, 0],
    ['a discounted price of 0', [line(1, 12, 0), line(1, 5, null)], 17, 0],
    ['many odd cents', [line(99, 19.99, 17.89), line(7, 0.07), line(1, 1.1)], 1772.7, 207.9],
    ['half a cent, stored a little lower', [line(1, 1.005)], 1, 0],
  ])('%s', (_, lines, cartAmount, discountAmount) => {
    expect(amountsOf(lines)).toEqual({ cartAmount, discountAmount });
  });
});
