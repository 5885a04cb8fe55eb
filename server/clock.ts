import { Time, dateText } from '@/kit/dates';

export const day = 86_400_000;

// The app's date functions, which the platform uses too, take the time zone of the process: the parks are in China.
process.env['TZ'] = 'Asia/Shanghai';

// Made once: it takes far longer than writing with it.
const clock = new Intl.DateTimeFormat('sv', { dateStyle: 'short', timeStyle: 'medium' });

/** A moment as "2026-05-04 10:20:30", in the time zone of the parks. */
export const timeText = (time = Date.now()) => clock.format(time);

/** The day of a moment, as "2026-05-04". */
export const dayText = (time = Date.now()) => timeText(time).slice(0, 10);

/** Whether the day of a moment lies in a range whose ends may be open. */
export function isBetween(time: Time | null | undefined, from?: string | null, to?: string | null) {
  const on = typeof time === 'number' ? dayText(time) : dateText(time);
  return on >= (from ?? '') && on <= (to || '9999');
}

/** A day counted from today. */
export const dayFromToday = (days: number) => dayText(Date.now() + days * day);
