import { randomUUID } from 'node:crypto';
import { readFileSync } from 'node:fs';
import type { BankOrder, PreparePayParam } from '@/providers/bank-order-service';
import type { Account } from './accounts';
import { Content, Outcome, Refusal, on, onAnyone, pageOf } from './platform';
import { publish } from './topics';

interface Order extends BankOrder {
  orderStatus: 'PREPARE' | 'PROCESSING' | 'FAILURE' | 'SUCCESS' | 'REPEAL';
  relDocId: string;
  createTime: number;
}
type NewOrder = Pick<Order, 'orderAmount' | 'relDocType'> & Partial<Order>;
/**
 * Runs when an order is paid, as to mark the bill as paid or to charge the meter. It throws a `Refusal` when the
 * document can no longer be paid.
 */
type Settle = (order: Order) => void;

const orders = new Map<string, { order: Order; owner: Account; settle?: Settle }>();
const documents = new Map<string, Settle>();

/** Sets what happens when an order for this kind of document is paid. */
export function whenPaid(relDocType: string, settle: Settle) {
  documents.set(relDocType, settle);
}

/**
 * Makes the order that the payment centre is opened with. When it is paid, `settle` runs, or else what `whenPaid` has
 * set for the kind of document.
 */
export function newOrder(owner: Account, details: NewOrder, settle?: Settle) {
  const { createTime = Date.now() } = details;
  const number = `${createTime}${String(orders.size).padStart(4, '0')}`;
  const id = randomUUID().replaceAll('-', '');
  const order: Order = {
    id,
    orderNo: number,
    orderStatus: 'PREPARE',
    // An order without a document refers to itself.
    relDocId: id,
    relDocCode: number,
    createTime,
    ...details,
  };
  // Withdraws earlier orders for the same document, so that it is not paid twice.
  for (const { order: earlier } of orders.values())
    if (earlier.relDocId === order.relDocId && earlier.orderStatus !== 'SUCCESS')
      earlier.orderStatus = 'REPEAL';
  orders.set(id, { order, owner, settle });
  return order;
}

on<PreparePayParam>('POST rest/pay/bankOrder/generateOrder4App', ({ body, user }) => {
  const { relDocId, relDocType, relDocCode, orderAmount } = body;
  if (!documents.has(relDocType)) throw new Refusal('该单据不能支付');
  for (const { order } of orders.values())
    if (order.relDocId === relDocId && order.orderStatus === 'SUCCESS') throw new Refusal('该单据已支付');
  return newOrder(user, { relDocId, relDocType, relDocCode, orderAmount });
});

const revoked = '该订单已撤销';

const find = (id: string | undefined) => {
  const kept = orders.get(id ?? '');
  if (!kept) throw new Refusal('订单不存在');
  return kept;
};

on('GET rest/pay/bankOrder/getByIdForApp', ({ query }) => find(query['id']).order);

on('GET rest/pay/bankOrder/copyBankOrder', ({ query }) => {
  const { order, owner, settle } = find(query['orderId']);
  const { orderAmount, relDocType, relDocId, relDocCode, agent } = order;
  return newOrder(owner, { orderAmount, relDocType, relDocId, relDocCode, agent }, settle);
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
  const { order, settle = documents.get(order.relDocType) } = byCode(body.code);
  if (order.orderStatus !== 'SUCCESS') {
    settle?.(order);
    Object.assign(order, { orderStatus: 'SUCCESS', payFinishTime: Date.now(), agentPayStatus: '0' });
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

/** The page that stands in for the payment app. It is opened with a payment code and settles that order. */
const paymentApp = new Content(
  'text/html; charset=utf-8',
  readFileSync(new URL('payment-app.html', import.meta.url), 'utf8'),
);
onAnyone('GET demo/pay', () => paymentApp);
/** The cashier of the second web site, where others pay: the same page, opened with an order's id. */
onAnyone('GET vuepress/cashier-submit/cashier-submit.html', () => paymentApp);
