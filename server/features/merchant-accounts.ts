/*
 * Simulates a merchant's money: two balances, withdrawals to the settlement card and the payments
 * received. moneyOf and billsOf build this for each account, with zero balances and empty lists
 * for one that has not traded. A withdrawal lowers both balances, so moneyOf must return the same
 * object on each call. The bills are separate figures that do not feed the balances; their list
 * and totals share selected(), so equal filters cover the same bills.
 */
import { minus, plus, sumOf } from '@/kit/money';
import type { FilterMap } from '@/kit/replies';
import type {
  MerchantBill,
  MerchantBillFilter,
  MerchantBillTotal,
  SettleInfo,
  SettleInfoFilter,
} from '@/pages/my-merchant/account-balance/account-balance.service';
import { Account, hasTraded, perAccount } from '../accounts';
import { day, dayText, isBetween } from '../clock';
import { Filter, Refusal, matching, newId, on, pageOf, rowWith } from '../platform';
import { settlementCardOf } from './settlement-cards';

const hour = day / 24;

const shops = [
  { code: 'shop-1', label: '江南小馆（滨江创新产业园店）' },
  { code: 'shop-2', label: '', name: '江南小馆钱塘智慧谷店' },
];

type Withdrawal = SettleInfo & { settleDate: number; orderStatus: number };

/**
 * Builds both the example rows and new requests. Status 2 is the failed case, which has a reason
 * and no fee. The card's details are read when the row is made.
 */
function withdrawal(
  account: Account,
  settlementAmount: number,
  settleDate: number,
  orderStatus: number,
): Withdrawal {
  const { accountName, accountNo, bankName } = settlementCardOf(account);
  return {
    id: newId('settlement'),
    orderId: `JS${settleDate}`,
    bankType: 'HELI_PAY',
    orderStatus,
    settlementAmount,
    settleFee: orderStatus === 2 ? null : 0.6,
    settleDate,
    failReason: orderStatus === 2 ? '收款账户状态异常，请联系开户银行核实后重新发起提现' : null,
    accountName,
    accountNo,
    bankName,
    settlementMode: 'SELF',
  };
}

const moneyOf = perAccount((account) => ({
  balance: hasTraded(account) ? 26841.37 : 0,
  t1Balance: hasTraded(account) ? 18620.55 : 0,
  withdrawals: Array.from({ length: hasTraded(account) ? 23 : 0 }, (_, index) =>
    withdrawal(
      account,
      1260.5 + ((index * 7919) % 9000),
      Date.now() - (index * 5 + 2) * day,
      index % 9 === 4 ? 2 : 1,
    ),
  ),
}));

on('GET rest/pay/helipay/merchantEntry/merchantBalanceQuery', ({ user }) => {
  const { balance, t1Balance } = moneyOf(user);
  return { balance, t1Balance };
});
on('GET rest/pay/helipay/merchantSettlement/isNormalPayManager', () => true);

on<{ settlementAmount: number }>('POST rest/pay/settleInfo/add', ({ body: { settlementAmount }, user }) => {
  const money = moneyOf(user);
  // Written as a negation so that a missing amount or NaN is refused too; a plain test for less
  // than 5 would let both through.
  if (!(settlementAmount >= 5)) throw new Refusal('最少提现5元');
  if (settlementAmount > money.t1Balance) throw new Refusal('可提现余额不足');
  // Reached after both checks, so a refusal leaves the balances alone. Withdrawing 100 at the
  // start leaves 26,741.37 and 18,520.55, and the new row goes first with status 0.
  money.balance = minus(money.balance, settlementAmount);
  money.t1Balance = minus(money.t1Balance, settlementAmount);
  money.withdrawals.unshift(withdrawal(user, settlementAmount, Date.now(), 0));
});

on<Filter<FilterMap<SettleInfoFilter>>>('POST rest/pay/settleInfo/listByPage', ({ body, user }) => {
  const { accountName, orderStatus, timeFrom, timeTo } = body.map ?? {};
  const found = moneyOf(user)
    .withdrawals.filter(matching({ accountName, orderStatus }))
    .filter(({ settleDate }) => isBetween(settleDate, timeFrom, timeTo));
  return pageOf(found, body);
});
on('GET rest/pay/settleInfo/get', ({ query, user }) => rowWith(moneyOf(user).withdrawals, query['id']));

type Bill = MerchantBill & { payFinishTime: number; shopId: string };

/** Payments of the last weeks, most of them new. An agent is paid straight by Alipay and WeChat. */
const billsOf = perAccount((account) =>
  Array.from({ length: hasTraded(account) ? 160 : 0 }, (_, index): Bill => {
    // One payment in thirteen is an outgoing transfer of 300 without a fee. The others are income
    // with a fee of 0.38 percent, rounded to cents: index 1 gives 12 + 18.5 = 30.5, and 11.59
    // cents become 0.12.
    const isOut = index % 13 === 6;
    const orderAmount = isOut ? 300 : plus(12, ((index * 37) % 180) / 2);
    return {
      bankType:
        account.record.activeUserType !== 'merchantAgent' ? 'HELI_PAY' : index % 3 ? 'WXPAY_V3' : 'ALIPAY2',
      payFinishTime: Date.now() - (index < 120 ? index * 0.4 : index * 6) * hour,
      orderWay: isOut ? 'TRANSFER' : 'JSAPI',
      orderAmount,
      poundage: isOut ? null : Math.round(orderAmount * 0.38) / 100,
      shopId: index % 4 ? 'shop-1' : 'shop-2',
    };
  }),
);
/**
 * The list passes the map of its filter, but the totals call passes its body itself, as there the
 * filter is not wrapped.
 */
const selected = (user: Account, { timeFrom, timeTo, shopId }: FilterMap<MerchantBillFilter> = {}) =>
  billsOf(user)
    .filter(matching({ shopId }))
    .filter(({ payFinishTime }) => isBetween(payFinishTime, timeFrom, timeTo));
const isIncome = ({ orderWay }: Bill) => orderWay === 'JSAPI';

// Two addresses share one handler. The sort is set here and replaces the one in the request.
for (const call of ['billReportMerchant', 'billReportMerchantWxAli'])
  on<Filter<FilterMap<MerchantBillFilter>>>(`POST rest/pay/bankOrder/${call}`, ({ body, user }) =>
    pageOf(selected(user, body.map), { ...body, sort: 'payFinishTime' }),
  );
on<FilterMap<MerchantBillFilter>>(
  'POST rest/pay/bankOrder/billTotalMerchantWxAli',
  ({ body, user }): MerchantBillTotal => {
    // Transfers are left out of the amount by isIncome, while the fee is summed over the whole
    // selection.
    const bills = selected(user, body);
    return {
      orderAmount: sumOf(bills.filter(isIncome), ({ orderAmount }) => orderAmount),
      poundage: sumOf(bills, ({ poundage }) => poundage),
    };
  },
);
// Uses the same selection and income test as the totals, with just a start time, so the two
// figures agree on what counts as income.
on('GET rest/pay/bankOrder/getToadyAmountByLoginUser', ({ user }) =>
  sumOf(selected(user, { timeFrom: dayText() }).filter(isIncome), ({ orderAmount }) => orderAmount),
);
on('GET rest/pay/userMerchantShop/getShopSelect', () => shops);
