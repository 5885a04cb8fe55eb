/*
 * Fills the first tenant's payment history when the module loads, then serves payments made
 * without a bill. The loop turns each row into a paid order through newOrder, which also makes the
 * orders of later offline payments. Such a payment updates the payee list that the bank request
 * returns, so the next form can offer the latest payee first.
 */
import type { PayeeAccount } from '@/pages/proxy-pay/proxy-pay.service';
import { firstTenant, perAccount } from '../accounts';
import { day } from '../clock';
import { newOrder } from '../orders';
import { Refusal, on } from '../platform';

/** What the first tenant has paid: bills with the fee of an online payment, recharges, coupons and a deposit. */
const payments: [daysAgo: number, relDocType: string, orderAmount: number][] = [
  [4, 'CARDCOUPONINFO', 381.6],
  [5, 'OFFLINE', 1280.5],
  [6, 'ELECTRICITYRECHARGE', 200],
  [9, 'ROOMSUBSCRIPTION', 500],
  [12, 'CHARGING_PILE', 28.6],
  [18, 'CARDRECHARGE', 318],
  [33, 'PAYNOTICE', 2486.5],
  [40, 'WATERRECHARGE', 53],
  [47, 'OFFLINE', 3500],
  [64, 'PAYNOTICE', 20059.19],
  [95, 'PAYNOTICE', 20059.19],
  [126, 'PAYNOTICE', 20059.19],
];
for (const [daysAgo, relDocType, orderAmount] of payments) {
  // Ages are scaled by 0.98, so a row of 5 days was paid 4.9 days ago, and its order was created
  // 40 seconds earlier. Rows from 33 days on get agentPayStatus 2.
  const payFinishTime = Date.now() - daysAgo * 0.98 * day;
  newOrder(firstTenant, {
    relDocType,
    orderAmount,
    agent: relDocType === 'OFFLINE',
    orderStatus: 'SUCCESS',
    createTime: payFinishTime - 40_000,
    payFinishTime,
    agentPayStatus: daysAgo > 30 ? '2' : '0',
  });
}

/** The accounts that a person has paid to without a bill, the last one first. */
const payeesOf = perAccount((account): PayeeAccount[] =>
  account === firstTenant
    ? [
        { name: '杭州绿源物业服务有限公司', bankCode: '308584000013', cardNo: '571906841210602' },
        { name: '沈佳怡', bankCode: '102100099996', cardNo: '6222021202041701419' },
      ]
    : [],
);
on('GET rest/pay/bank/getUseBankByCreateId', ({ user }) => payeesOf(user));

on<PayeeAccount & { orderAmount: number }>(
  'POST rest/pay/bankOrder/generateOrder4Offline',
  ({ body, user }) => {
    const { orderAmount, name, bankCode, cardNo } = body;
    // Written as a negated comparison so that a missing amount or NaN is refused along with zero
    // and negatives.
    if (!(orderAmount > 0)) throw new Refusal('支付金额不正确');
    const payees = payeesOf(user);
    const known = payees.findIndex((payee) => payee.cardNo === cardNo);
    // A known card number is taken out before it is put in front, so paying B in the list A, B
    // gives B, A without a duplicate and with B's newest name and bank code.
    if (known >= 0) payees.splice(known, 1);
    if (cardNo) payees.unshift({ name, bankCode, cardNo });
    return newOrder(user, { orderAmount, relDocType: 'OFFLINE', agent: true });
  },
);
