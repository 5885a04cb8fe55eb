import { randomUUID } from 'node:crypto';
import { Account, accounts } from './accounts';
import { Outcome, Refusal, on, onAnyone, pageOf } from './platform';
import { publish } from './topics';

export interface BankOrder {
  id: string;
  orderNo: string;
  orderAmount: number;
  orderStatus: 'PREPARE' | 'PROCESSING' | 'FAILURE' | 'SUCCESS' | 'REPEAL';
  relDocType: string;
  relDocId: string;
  relDocCode: string;
  createTime: number;
  payFinishTime?: number;
  /** Whether somebody else may pay it. */
  agent?: boolean;
  agentPayStatus?: string;
}

type NewOrder = Pick<BankOrder, 'orderAmount' | 'relDocType'> &
  Partial<Pick<BankOrder, 'relDocId' | 'relDocCode' | 'agent'>>;

interface Kept {
  order: BankOrder;
  owner: Account;
  /** What being paid does to the document: the notice moves on, the meter is charged. */
  paid: (order: BankOrder) => void;
}
const orders = new Map<string, Kept>();
const number = (time = Date.now()) => `${time}${String(orders.size).padStart(4, '0')}`;

/** Makes the order that the payment centre is opened with. `paid` runs once, when somebody pays it. */
export function newOrder(owner: Account, details: NewOrder, paid: Kept['paid'] = () => undefined) {
  const id = randomUUID().replaceAll('-', '');
  const order: BankOrder = {
    id,
    orderNo: number(),
    orderStatus: 'PREPARE',
    // What is paid without a document has the order itself for one.
    relDocId: id,
    relDocCode: number(),
    createTime: Date.now(),
    ...details,
  };
  // Of two open orders for one document both could be paid.
  for (const { order: earlier } of orders.values())
    if (earlier.relDocId === order.relDocId && earlier.orderStatus !== 'SUCCESS')
      earlier.orderStatus = 'REPEAL';
  orders.set(id, { order, owner, paid });
  return order;
}

const documents = new Map<string, (relDocId: string) => Kept['paid']>();

/** Tells what being paid does to a kind of document whose orders the app has this server make. */
export function whenPaid(relDocType: string, find: (relDocId: string) => Kept['paid']) {
  documents.set(relDocType, find);
}

on<NewOrder & { relDocId: string }>('POST rest/pay/bankOrder/generateOrder4App', ({ body, user }) => {
  const { relDocId, relDocType, relDocCode, orderAmount } = body;
  const paid = documents.get(relDocType)?.(relDocId);
  if (!paid) throw new Refusal('该单据不能支付');
  return newOrder(user, { relDocId, relDocType, relDocCode, orderAmount }, paid);
});

/** A payee account of a temporary payment. */
interface PayeeAccount {
  name: string;
  bankCode: string;
  cardNo: string;
}
const payees = new Map<Account, PayeeAccount[]>();

const payments: [daysAgo: number, relDocType: string, orderAmount: number][] = [
  [3, 'PAYNOTICE', 18600],
  [5, 'OFFLINE', 1280.5],
  [9, 'ELECTRICITYRECHARGE', 500],
  [12, 'CARDRECHARGE', 900],
  [20, 'PRODUCT', 68],
  [26, 'CARDCOUPONINFO', 200],
  [33, 'PAYNOTICE', 18600],
  [41, 'WATERRECHARGE', 100],
  [47, 'OFFLINE', 3500],
  [58, 'ELECTRICITYRECHARGE', 800],
  [64, 'PAYNOTICE', 18600],
  [95, 'ROOMSUBSCRIPTION', 2000],
];
const firstTenant = accounts.get('13800000001');
if (firstTenant) {
  for (const [daysAgo, relDocType, orderAmount] of payments) {
    const payFinishTime = Date.now() - daysAgo * 85_300_000;
    Object.assign(newOrder(firstTenant, { relDocType, orderAmount, agent: relDocType === 'OFFLINE' }), {
      orderNo: number(payFinishTime),
      orderStatus: 'SUCCESS',
      createTime: payFinishTime - 40_000,
      payFinishTime,
      agentPayStatus: daysAgo > 30 ? '2' : '0',
    });
  }
  payees.set(firstTenant, [
    { name: '杭州绿源物业服务有限公司', bankCode: '308584000013', cardNo: '571908263110801' },
    { name: '沈佳怡', bankCode: '102100099996', cardNo: '6222021202041701419' },
  ]);
}

on<PayeeAccount & { orderAmount: number }>(
  'POST rest/pay/bankOrder/generateOrder4Offline',
  ({ body, user }) => {
    const { orderAmount, name, bankCode, cardNo } = body;
    if (!(orderAmount > 0)) throw new Refusal('支付金额不正确');
    const used = (payees.get(user) ?? []).filter((payee) => payee.cardNo !== cardNo);
    payees.set(user, cardNo ? [{ name, bankCode, cardNo }, ...used] : used);
    return newOrder(user, { orderAmount, relDocType: 'OFFLINE', agent: true });
  },
);

on('GET rest/pay/bank/getUseBankByCreateId', ({ user }) => payees.get(user) ?? []);

const revoked = '该订单已撤销';

const find = (id: string | undefined) => {
  const kept = orders.get(id ?? '');
  if (!kept) throw new Refusal('订单不存在');
  return kept;
};

on('GET rest/pay/bankOrder/getByIdForApp', ({ query }) => find(query['id']).order);

on('GET rest/pay/bankOrder/copyBankOrder', ({ query }) => {
  const { order, owner, paid } = find(query['orderId']);
  const { orderAmount, relDocType, relDocId, relDocCode, agent } = order;
  return newOrder(owner, { orderAmount, relDocType, relDocId, relDocCode, agent }, paid);
});

on<{ bankOrderId: string; appPayType: string }>('POST rest/pay/commonAppPay/submitOrder4App', ({ body }) => {
  const { order } = find(body.bankOrderId);
  if (order.orderStatus === 'SUCCESS') return new Outcome(1, '该订单已支付');
  if (order.orderStatus === 'REPEAL') return new Outcome(1, revoked);
  order.orderStatus = 'PROCESSING';
  return { key: 'code', value: `https://pay.example.com/${order.id}?type=${body.appPayType}` };
});

on('POST rest/pay/bankOrder/myBankOrderList', ({ body, user }) => {
  const own = [...orders.values()].filter(({ owner }) => owner === user).map(({ order }) => order);
  return pageOf(own, { sort: 'createTime', dir: 'desc', ...body });
});

/** The order that a payment code, as handed to the payment app, belongs to. */
function byCode(code: string) {
  const kept = find(/[0-9a-f]{32}/.exec(code)?.[0]);
  if (kept.order.orderStatus === 'REPEAL') throw new Refusal(revoked);
  return kept;
}

onAnyone<{ code: string }>('POST demo/orders/get', ({ body }) => byCode(body.code).order);

/** Pays or refuses an order as the payment app would; `code` is a payment code or an order's id. */
onAnyone<{ code: string }>('POST demo/orders/pay', ({ body }) => {
  const { order, paid } = byCode(body.code);
  if (order.orderStatus !== 'SUCCESS') {
    Object.assign(order, { orderStatus: 'SUCCESS', payFinishTime: Date.now(), agentPayStatus: '0' });
    paid(order);
  }
  publish(`/onlinePay/paySuccess/${order.id}`, {});
  return order;
});

onAnyone<{ code: string }>('POST demo/orders/refuse', ({ body }) => {
  const { order } = byCode(body.code);
  if (order.orderStatus !== 'SUCCESS') order.orderStatus = 'FAILURE';
  publish(`/onlinePay/paySuccess/${order.id}`, { errorMsg: '付款方取消了支付' });
  return order;
});
