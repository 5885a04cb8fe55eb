/*
 * Checks the unit price and the total including tax against a table of prices, rates and amounts,
 * with text, empty and null input among them.
 */
import { taxed } from './taxed';

describe('a line of a purchase order', () => {
  // 0.05 with 13 % tax is 0.0565, which shows as 0.06 each, yet 100 cost 5.65: the total is taken
  // from the unrounded price.
  it.each([
    [10, 13, 3, '11.30', '33.90'],
    [0.05, 13, 100, '0.06', '5.65'],
    [2.5, 17, 7, '2.92', '20.47'],
    [3.33, 10, 3, '3.66', '10.99'],
    [12.345, 0, 1, '12.35', '12.35'],
    [1.005, 0, 1, '1.00', '1.00'],
    [5, -3, 2, '5.00', '10.00'],
    ['10', '', '3', '10.00', '30.00'],
    [null, 13, '3', '0.00', '0.00'],
  ])(
    'at %j with %j %% of tax, %j times, costs %s each and %s in all',
    (price, rate, amount, priceRate, total) => {
      expect(taxed({ price, rate, amount })).toEqual({ priceRate, total });
    },
  );
});
