import { plainNumber } from '@/kit/money';

/** In yuan. */
export const leastWithdrawal = 5;
export const tooLittle = `最少提现${leastWithdrawal}元`;

/** The text in the field for the amount, and the amount that it means. */
export interface AmountEntry {
  text: string;
  amount: number;
}

/**
 * Reads what was typed. The text stays as typed, since rewriting it would move the cursor, unless the amount exceeds
 * `most`. An emptied field shows "0", which the next digit replaces.
 */
export function enterAmount(typed: string, before: string, most: number): AmountEntry {
  const text = (before === '0' ? typed.replace(/^0(?=\d$)/, '') : typed) || '0';
  const number = plainNumber(text);
  const amount = /^\d+(\.\d+)?$/.test(number) ? Number(number) : 0;
  return amount > most ? { text: String(most), amount: most } : { text, amount };
}
