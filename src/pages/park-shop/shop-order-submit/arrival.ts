import { addDays } from '@/kit/dates';

/** The hours at which a buyer can come to a shop. */
export const arrivalHours = [
  '09:00',
  '10:00',
  '11:00',
  '12:00',
  '14:00',
  '15:00',
  '16:00',
  '17:00',
  '18:00',
] as const;

/** The days that a buyer can come on: a week from the first one. */
export const arrivalDays = (first: string) => [0, 1, 2, 3, 4, 5, 6].map((days) => addDays(first, days));
