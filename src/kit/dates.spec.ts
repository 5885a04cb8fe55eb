/*
 * Checks how moments are read and written in the three shapes the app needs: local text, UTC text
 * and a day in China. Expected values for local time are built with `new Date(year, month, …)`,
 * whose months start at 0, so the tables hold in whatever zone the tests run.
 */
import { addDays, addMonths, dateText, dayInChina, utcText } from './dates';

describe('dates', () => {
  it.each([
    [new Date(2026, 4, 4, 9, 5, 7).getTime(), '2026-05-04 09:05:07'],
    [String(new Date(2026, 4, 4, 9, 5, 7).getTime()), '2026-05-04 09:05:07'],
    [new Date(2026, 4, 4, 9, 5, 7).toISOString(), '2026-05-04 09:05:07'],
    ['2026-05-04 10:20:30', '2026-05-04 10:20:30'],
    ['2026-05-04T10:20', '2026-05-04 10:20:00'],
    ['2026-05-04', '2026-05-04 00:00:00'],
    ['2026/5/4', '2026-05-04 00:00:00'],
    ['2026-05', '2026-05-01 00:00:00'],
    ['长期', '长期'],
    ['', ''],
    [null, ''],
  ])('writes %s as %s', (time, text) => {
    expect(dateText(time, 'yyyy-MM-dd HH:mm:ss')).toBe(text);
  });

  // Midnight UTC on 1 May is 14:00 on 30 April in Honolulu, so plain local reading would give the
  // day before. `dateText` strips that midnight when the pattern has no hours. With HH it keeps
  // the moment, so the second check compares with the same moment as a number.
  it.each(['Pacific/Honolulu', 'Europe/London', 'Asia/Shanghai'])(
    'read a day that is written as midnight in UTC as that day, also in %s',
    (zone) => {
      vi.stubEnv('TZ', zone);
      expect(dateText('2020-05-01T00:00:00.000Z')).toBe('2020-05-01');
      expect(dateText('2020-05-01T00:00:00.000Z', 'HH:mm')).toBe(dateText(Date.UTC(2020, 4, 1), 'HH:mm'));
      vi.unstubAllEnvs();
    },
  );

  // Overflow follows `Date`: 31 January 2023 plus a month is 31 February, which runs on to 3
  // March. 29 February 2024 less 60 months lands in 2019, which has no such day, hence 1 March.
  it.each([
    [addDays('2024-01-30', 2), '2024-02-01'],
    [addDays('2024-03-01', -1), '2024-02-29'],
    [addDays('2024-12-31', 1), '2025-01-01'],
    [addMonths('2024-01-15', 1), '2024-02-15'],
    [addMonths('2023-01-31', 1), '2023-03-03'],
    [addMonths('2024-11-20', 36), '2027-11-20'],
    [addMonths('2024-02-29', -60), '2019-03-01'],
  ])('counts in calendar days and months: %s', (result, expected) => {
    expect(result).toBe(expected);
  });
});

describe('dayInChina', () => {
  // China is eight hours ahead: 16:00 UTC on 30 April is already midnight of 1 May there, while
  // 09:30 UTC on 1 May is 17:30 the same day.
  it.each([
    [Date.UTC(2020, 3, 30, 16), '2020-05-01T00:00:00.000Z'],
    [Date.UTC(2020, 4, 1, 9, 30), '2020-05-01T00:00:00.000Z'],
    ['2020-05-01', '2020-05-01T00:00:00.000Z'],
    [String(Date.UTC(2020, 3, 30, 16)), '2020-05-01T00:00:00.000Z'],
    ['2020-02-28T16:00:00.000Z', '2020-02-29T00:00:00.000Z'],
    [null, ''],
    ['待定', '待定'],
  ])('of %s is %s', (time, day) => expect(dayInChina(time)).toBe(day));
});

describe('utcText', () => {
  const firstOfMarch = new Date(2019, 2, 1);
  it.each([
    [firstOfMarch.getTime(), firstOfMarch.toISOString(), '2019-03-01'],
    [firstOfMarch.toISOString(), firstOfMarch.toISOString(), '2019-03-01'],
    ['2019-03-01', firstOfMarch.toISOString(), '2019-03-01'],
    ['2019-03-01 08:30:00', new Date(2019, 2, 1, 8, 30).toISOString(), '2019-03-01'],
    [0, '', ''],
    ['', '', ''],
    [null, '', ''],
    ['长期', '长期', '长期'],
  ])('%s is sent as "%s" and shown as "%s"', (moment, sent, shown) => {
    expect(utcText(moment)).toBe(sent);
    expect(dateText(sent)).toBe(shown);
  });
});
