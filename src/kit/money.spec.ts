/*
 * Pins down the arithmetic for amounts: two ways of rounding, sums and products without binary
 * remainders, and the reading and writing of amounts as text. Results are compared with `toBe`, so
 * a tiny binary remainder fails a case, and so does -0 in place of 0.
 */
import {
  costOf,
  minus,
  moneyText,
  plainNumber,
  plus,
  roundBinary,
  roundDecimal,
  sumOf,
  times,
  toThousands,
  typedAmount,
} from './money';

describe('money', () => {
  // 1.005 becomes 100.5, rounds to 101 and returns as 1.01. -0.001 rounds to -0, which turns into
  // plain 0 on its way through text. 1e-7 covers numbers that JavaScript writes with an exponent.
  it.each([
    [1.005, 1.01],
    [2.675, 2.68],
    [0.125, 0.13],
    [3.003, 3],
    [12.3456, 12.35],
    [500, 500],
    [0.004, 0],
    [-0.001, 0],
    [1e-7, 0],
    [10 / 3, 3.33],
  ])('rounds %d half up to %d', (value, rounded) => {
    expect(roundDecimal(value)).toBe(rounded);
  });

  it('rounds twice where a tariff says so', () => {
    // The first rounding lifts 10.0045 to 10.005 and the second lifts that to 10.01. Rounding once
    // to cents would give 10.
    expect(roundDecimal(roundDecimal(10.0045, 3))).toBe(10.01);
  });

  it.each([
    [0.125, 0.13],
    [2.675, 2.67],
    [3 * 1.1, 3.3],
    [45.6 - (45.6 * 15) / 100, 38.76],
  ])('rounds %d by its binary value to %d', (value, rounded) => {
    expect(roundBinary(value)).toBe(rounded);
  });

  // Terms are turned into whole numbers first: 10.005 and 0.1 become 10005 and 100, and their sum
  // 10105 is moved back by three places. Factors each use their own places, which are added up for
  // the result.
  it.each([
    [plus(0.1, 0.2), 0.3],
    [plus(10.005, 0.1), 10.105],
    [plus(), 0],
    [minus(0.3, 0.1), 0.2],
    [minus(1.15, 0.05), 1.1],
    [minus(10, 3.33), 6.67],
    [minus(0.1, 0.1), 0],
    [times(3, 0.1), 0.3],
    [times(3, 1.335), 4.005],
    [times(10, 6, 0.01), 0.6],
    [times(1.1, 1.1), 1.21],
  ])('calculates as on paper: %d', (result, expected) => {
    expect(result).toBe(expected);
  });

  it('adds up lines whose figures come as numbers, as texts or not at all', () => {
    const lines = [
      { quantity: '3', price: 0.1 },
      { quantity: 7, price: '1.335' },
      { quantity: null, price: 5 },
      { quantity: 'x', price: 5 },
    ];
    expect(sumOf(lines, ({ quantity }) => quantity)).toBe(10);
    expect(sumOf(lines, ({ quantity, price }) => costOf(quantity, price))).toBe(9.645);
    expect(sumOf([], () => 1)).toBe(0);
  });

  it.each([
    [1234, '1,234.00', '1,234'],
    [1234.5, '1,234.50', '1,234.5'],
    [1.005, '1.01', '1.005'],
    [3000000, '3,000,000.00', '3,000,000'],
    [999, '999.00', '999'],
    [-123456, '-123,456.00', '-123,456'],
    ['1500.10', '1,500.10', '1,500.10'],
    [0, '0.00', '0'],
    [undefined, '', ''],
  ])('writes %s as %s, and as %s with its decimals left alone', (amount, money, grouped) => {
    expect(moneyText(amount)).toBe(money);
    expect(toThousands(amount)).toBe(grouped);
  });

  it.each([
    ['.5', '0.5'],
    ['5.', '5'],
    [' 5 ', '5'],
    ['0.50', '0.50'],
    ['007', '007'],
    ['.', '.'],
    ['5.5.', '5.5.'],
    ['', ''],
  ])('keeps the typed number %j as %j', (text, number) => {
    expect(plainNumber(text)).toBe(number);
  });

  // '1e3' counts as 0 although `Number` would read 1000: only digits with at most two decimals are
  // accepted.
  it.each([
    ['1280.5', 1280.5],
    ['0.01', 0.01],
    ['.5', 0.5],
    ['12.', 12],
    [' 5 ', 5],
    ['12.345', 0],
    ['-5', 0],
    ['1e3', 0],
    ['.', 0],
    ['', 0],
  ])('reads the typed amount %j as %d', (text, amount) => {
    expect(typedAmount(text)).toBe(amount);
  });
});
