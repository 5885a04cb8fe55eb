/*
 * Checks that the seven arrival days run correctly across a new year and across 29 February 2028.
 */
import { arrivalDays } from './arrival';

describe('the arrival at a shop', () => {
  it.each([
    ['2027-12-28', '2027-12-29', '2028-01-03'],
    ['2028-02-27', '2028-02-28', '2028-03-04'],
  ])('can be on each of seven days from %s', (first, second, last) => {
    const days = arrivalDays(first);
    expect([days[0], days[1], days.at(-1), days.length]).toEqual([first, second, last, 7]);
  });
});
