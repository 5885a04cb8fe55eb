/*
 * Checks the three price functions against tables of worked values, one call for each row.
 */
import { amountsOf, pricesOf, quantitiesOf } from './coupon-prices';

describe('coupon prices', () => {
  it.each([
    [undefined, [5, 10, 15, 20, 25, 30, 35, 40, 45, 50]],
    [100, [5, 10, 15, 20, 25, 30, 35, 40, 45, 50]],
    [12, [5, 10, 12]],
    [10, [5, 10]],
    [3, [3]],
    [0, [0]],
    [-2, [0]],
  ])('sells fives while %s are left as %j', (left, quantities) => {
    expect(quantitiesOf(5, left)).toEqual(quantities);
  });

  // 2.675 is stored as slightly less than that and becomes 2.67, while 0.125 is exact and goes up
  // to 0.13. The NaN rows work because toEqual takes NaN as equal to itself.
  it.each([
    [10, 6, 10, 10.6],
    [2.675, 0, 2.67, 2.67],
    [0.125, 6, 0.13, 0.13],
    [10, null, 10, 10],
    ['10', 6, 10, 10.6],
    [null, 6, NaN, NaN],
    ['', 6, NaN, NaN],
  ])('prices a coupon of %s with %s%% tax', (unitPrice, billTax, priceBak, priceTax) => {
    expect(pricesOf({ unitPrice, billTax })).toEqual({ priceBak, priceTax });
  });

  it.each([
    [5, 10.6, 10, 53, 47.7],
    [5, 10, 10, 50, 45],
    [3, 15.2, 15, 45.6, 38.76],
    [3, 1.1, null, 3.3, 3.3],
    [10, 8, 100, 80, 0],
  ])('charges %d coupons at %d less %s%%', (quantity, price, discount, totalMoney, amountCollected) => {
    // In the third row 15 percent of 45.6 is 6.84, which leaves 38.76.
    expect(amountsOf(quantity, price, discount)).toEqual({ totalMoney, amountCollected });
  });
});
