/** A moment as servers write it: milliseconds, or a text such as "2026-05-04 10:20:30". */
export type Time = number | string | Date;

/** Some servers write milliseconds as a text. */
const momentOf = (time: Time) =>
  new Date(typeof time === 'string' && /^\d{11,}$/.test(time) ? Number(time) : time);

/** Reads a moment. A text without a time zone is read in the phone's own, also when it only names a day. */
export function toDate(time: Time) {
  if (typeof time !== 'string' || !/^\d{4}[-/]\d\d?([-/]\d\d?([ T][\d:.]+)?)?$/.test(time))
    return momentOf(time);
  const [year = 0, month = 1, day = 1, hour = 0, minute = 0, second = 0] = time.split(/\D/).map(Number);
  return new Date(year, month - 1, day, hour, minute, second);
}

/** Some forms store a day as "2026-05-04T00:00:00.000Z". It means that day in every time zone. */
const dayIn = (time: Time) => (typeof time === 'string' ? time.replace(/T00:00:00(\.0+)?Z$/, '') : time);

/** Writes a moment in local time by a pattern of yyyy, MM, dd, HH, mm and ss; nothing while there is none. */
export function dateText(time: Time | null | undefined, pattern = 'yyyy-MM-dd') {
  if (time == null || time === '') return '';
  const date = toDate(pattern.includes('HH') ? time : dayIn(time));
  if (isNaN(date.getTime())) return String(time);
  const parts: Record<string, number> = {
    yyyy: date.getFullYear(),
    MM: date.getMonth() + 1,
    dd: date.getDate(),
    HH: date.getHours(),
    mm: date.getMinutes(),
    ss: date.getSeconds(),
  };
  return pattern.replace(/yyyy|MM|dd|HH|mm|ss/g, (part) => String(parts[part]).padStart(part.length, '0'));
}

/** Writes a moment in UTC, as many forms send it; nothing while there is none. What is no date stays as it is. */
export function utcText(time: Time | null | undefined) {
  if (!time) return '';
  const date = toDate(time);
  return isNaN(date.getTime()) ? String(time) : date.toISOString();
}

/** The phone's local day as "2026-05-04". Days in this form compare as texts. */
export const today = () => dateText(new Date());

export function addDays(day: string, days: number) {
  const date = toDate(day);
  date.setDate(date.getDate() + days);
  return dateText(date);
}

/** The same day of a later month; a day that the month lacks runs on into the next: one after 31 January is 3 March. */
export function addMonths(day: string, months: number) {
  const date = toDate(day);
  date.setMonth(date.getMonth() + months);
  return dateText(date);
}

/**
 * The calendar day that a moment has in China, whatever the phone's time zone, as the text that HR forms hold and send:
 * "2020-05-01T00:00:00.000Z". The time of day is left out: in the evening it would turn the day into the next one.
 */
export function dayInChina(time: Time | null | undefined) {
  if (time == null || time === '') return '';
  const moment = momentOf(time).getTime();
  if (isNaN(moment)) return String(time);
  return new Date(moment + 8 * 3_600_000).toISOString().replace(/T.*/, 'T00:00:00.000Z');
}
