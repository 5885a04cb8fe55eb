import { numberIn, restOf, roundDecimal, sumOf } from '@/kit/money';
import { rowsIn } from '@/kit/replies';
import { PayItem, UnpaidNotice } from '../checkoutappy.service';

/** What the tenant still has to pay. */
export const needPayMoney = (items: readonly PayItem[] | null | undefined) =>
  roundDecimal(sumOf(rowsIn(items), ({ costAmount }) => numberIn(costAmount)));

const restOfNotice = ({ totalAmount, backAmount }: UnpaidNotice) =>
  restOf(numberIn(totalAmount), numberIn(backAmount));

/** The unpaid part of a notice; negative when too much was paid. */
export const outstandingOf = (notice: UnpaidNotice) => roundDecimal(restOfNotice(notice));

export const notPayMoney = (notices: readonly UnpaidNotice[]) => roundDecimal(sumOf(notices, restOfNotice));
