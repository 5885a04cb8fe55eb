import { minus, plus, roundDecimal } from '@/kit/money';
import { rowsIn } from '@/kit/replies';
import { PayItem, UnpaidNotice } from '../checkoutappy.service';

/** The number that a text begins with, or 0. */
const numberIn = (amount: unknown) => parseFloat(String(amount)) || 0;

const sumOf = (amounts: number[]) => roundDecimal(plus(...amounts));

/** What the tenant still has to pay. */
export const needPayMoney = (items: readonly PayItem[] | null | undefined) =>
  sumOf(rowsIn(items).map(({ costAmount }) => numberIn(costAmount)));

/** The unpaid part of a notice; negative when too much was paid. */
export const outstandingOf = ({ totalAmount, backAmount }: UnpaidNotice) =>
  roundDecimal(minus(numberIn(totalAmount), numberIn(backAmount)));

export const notPayMoney = (notices: readonly UnpaidNotice[]) =>
  sumOf(notices.map(({ totalAmount, backAmount }) => minus(numberIn(totalAmount), numberIn(backAmount))));
