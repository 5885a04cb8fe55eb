import { arrivalDays, momentOf } from './arrival';

describe('the arrival at a shop', () => {
  it.each([
    ['2027-12-28', '2027-12-29', '2028-01-03'],
    ['2028-02-27', '2028-02-28', '2028-03-04'],
  ])('can be on each of seven days from %s', (first, second, last) => {
    const days = arrivalDays(first);
    expect([days[0], days[1], days.at(-1), days.length]).toEqual([first, second, last, 7]);
  });

  it.each([
    ['2027-01-05 14:00', new Date(2027, 0, 5, 14)],
    ['2027-01-01 09:00', new Date(2027, 0, 1, 9)],
    ['2027-07-31 18:00', new Date(2027, 6, 31, 18)],
  ])('%s is sent in UTC', (arrival, moment) => {
    expect(momentOf(arrival)).toBe(moment.toISOString());
    expect(momentOf(arrival)).toMatch(/^\d{4}-\d\d-\d\dT\d\d:00:00\.000Z$/);
  });
});
