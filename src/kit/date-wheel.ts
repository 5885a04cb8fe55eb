/** How exact the date of a wheel is: to the month, the day or the minute. */
export type DateKind = 'month' | 'day' | 'minute';

const lengths: Record<DateKind, number> = { month: 2, day: 3, minute: 5 };
const joints = ['', '-', '-', ' ', ':'];
const units = ['年', '月', '日', '时', '分'];

const two = (number: number) => String(number).padStart(2, '0');

/** "2026-05-04 08:30" as [2026, 5, 4, 8, 30]; undefined for a text that names no date. */
const partsOf = (text: string | undefined) => {
  const parts = (text ?? '').match(/\d+/g)?.map(Number);
  return parts && parts.length >= 2 ? parts : undefined;
};

export const textOf = (parts: readonly number[]) =>
  parts.map((part, place) => (joints[place] ?? '') + two(part)).join('');

const now = () => {
  const time = new Date();
  return [time.getFullYear(), time.getMonth() + 1, time.getDate(), time.getHours(), time.getMinutes()];
};

function within(parts: number[], bottom: number[] | undefined, top: number[] | undefined) {
  const compared = (bound: number[]) => textOf(parts.slice(0, bound.length)).localeCompare(textOf(bound));
  if (bottom && compared(bottom) < 0) return bottom;
  return top && compared(top) > 0 ? top : parts;
}

interface Bounds {
  min?: string;
  max?: string;
  /** The date that the wheel was opened with. It stays until the wheel is turned, even outside the bounds. */
  stored?: string;
}

/** The numbers of each column and which of them is chosen, for a date that is kept within its bounds. */
export function turnWheel(value: string | undefined, kind: DateKind, { min, max, stored }: Bounds = {}) {
  const date = partsOf(value);
  const bounds = [partsOf(min), partsOf(max)] as const;
  const isOutside = date && value === stored && within(date, ...bounds) !== date;
  const [bottom, top] = isOutside ? [] : bounds;
  const wanted = within(date ?? now(), bottom, top);
  const thisYear = new Date().getFullYear();
  const chosen: number[] = [];
  const isAt = (bound: number[] | undefined) => bound && chosen.every((part, place) => part === bound[place]);

  const columns = Array.from({ length: lengths[kind] }, (_, place) => {
    const [year = 0, month = 0] = chosen;
    const range = [
      [thisYear - 100, thisYear + 20],
      [1, 12],
      [1, new Date(year, month, 0).getDate()],
      [0, 23],
      [0, 59],
    ][place] as [number, number];
    const first = isAt(bottom) ? (bottom?.[place] ?? range[0]) : range[0];
    const last = Math.max(first, isAt(top) ? (top?.[place] ?? range[1]) : range[1]);
    const numbers = Array.from({ length: last - first + 1 }, (_, step) => first + step);
    const part = wanted[place] ?? first;
    // A stored year may be far away, such as 9999 for "without end".
    if (!place && !numbers.includes(part)) numbers[part < first ? 'unshift' : 'push'](part);
    chosen.push(numbers.includes(part) ? part : Math.min(Math.max(part, first), last));
    return numbers.map((value) => ({ value, label: two(value) + units[place] }));
  });
  return { columns, chosen };
}
