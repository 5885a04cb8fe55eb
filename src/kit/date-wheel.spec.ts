/*
 * Checks that the wheel corrects a date to its bounds and to the calendar, and that its columns
 * offer nothing outside them.
 */
import { textOf, turnWheel } from './date-wheel';

describe('the date wheel', () => {
  // 31 February ends at 28, the last number in the day column. The rows for 2042 and 2041 differ
  // in one point: the first equals `stored`, so the bounds are dropped, while the second has been
  // turned and falls back to `max`.
  it.each([
    { value: '2026-05-04', kind: 'day', gives: '2026-05-04', last: [5, 4] },
    { value: '2026-02-31', kind: 'day', gives: '2026-02-28' },
    { value: '2026-05', kind: 'month', gives: '2026-05' },
    { value: '2026-05-04 08:30:59', kind: 'minute', gives: '2026-05-04 08:30' },
    { value: '2026-05-04', min: '2026-05-10', kind: 'day', gives: '2026-05-10' },
    { value: '2026-06-04', min: '2026-05-10', kind: 'day', gives: '2026-06-04' },
    { value: '2027-01-01', max: '2026-12-22', kind: 'day', gives: '2026-12-22' },
    { value: '2042-08-01', stored: '2042-08-01', max: '2026-12-22', kind: 'day', gives: '2042-08-01' },
    { value: '2041-08-01', stored: '2042-08-01', max: '2026-12-22', kind: 'day', gives: '2026-12-22' },
    { value: '9999-12-31', stored: '9999-12-31', max: '2026-12-22', kind: 'day', gives: '9999-12-31' },
  ] as const)('keeps $value within $min to $max, unless it was stored: $gives', (date) => {
    // What remains after the named fields is passed on as the bounds, so a row without `min`,
    // `max` or `stored` leaves that bound open.
    const { value, kind, gives, ...bounds } = date;
    expect(textOf(turnWheel(value, kind, bounds).chosen)).toBe(gives);
  });

  it('offers only dates within the bounds', () => {
    // Both bounds lie in December 2026, which leaves one year and one month, and only the day
    // column has a choice.
    const { columns } = turnWheel('2026-12-20', 'day', { min: '2026-12-18', max: '2026-12-22' });
    expect(columns.map((column) => column.map(({ value }) => value))).toEqual([
      [2026],
      [12],
      [18, 19, 20, 21, 22],
    ]);
  });
});
