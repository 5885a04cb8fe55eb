import { plainNumber } from '@/kit/money';

/** In yuan. */
export const leastWithdrawal = 5;
export const tooLittle = `最少提现${leastWithdrawal}元`;

/** What the field for an amount shows, and the amount that it stands for. */
export interface AmountEntry {
  text: string;
  amount: number;
}

/**
 * Reads what is typed. The text stays as it is, so that nobody's next digit lands in another number, unless it goes
 * beyond what can be had. An emptied field shows "0", which gives way to the next digit.
 */
export function enterAmount(typed: string, before: string, most: number): AmountEntry {
  const text = (before === '0' ? typed.replace(/^0(?=\d$)/, '') : typed) || '0';
  const number = plainNumber(text);
  const amount = /^\d+(\.\d+)?$/.test(number) ? Number(number) : 0;
  return amount > most ? { text: String(most), amount: most } : { text, amount };
}
