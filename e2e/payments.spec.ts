/*
 * Pays orders, bills and reservations through a separate payment app and through codes, and checks
 * that the app notices the outcome wherever the user is by then. Most steps share one path: enter
 * an amount, go on to the payment centre, hand over to the payment app in a popup, and come back
 * with or without having paid. From there the tests vary the order of events, such as a payment
 * after leaving, two payments at once, a late failure or a lost connection. Orders must not be
 * doubled, and a paid one must not be offered again.
 */
import { Page, Response, WebSocketRoute } from '@playwright/test';
import { answerInAlipay, expect, loseReply, press, test, untilAwaited } from './app';

/** Goes on to the payment centre; a nervous finger must not order twice. */
const pay = (page: Page) => page.getByRole('button', { name: '支付', exact: true }).dblclick();

/** The payment code that the server has issued. */
async function codeIn(submitted: Promise<Response>) {
  // Takes the promise and not the response, so that a caller can start waiting before the tap that
  // sends the request.
  const { object } = (await (await submitted).json()) as { object: { value: string } };
  return object.value;
}

test('a temporary payment is refused, then paid, and both are in the list', async ({ app, page }) => {
  await app.tell('answers', {
    call: 'POST rest/pay/bankOrder/generateOrder4Offline',
    object: { id: null, orderAmount: 88.5 },
  });
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('88.5');
  await pay(page);
  // An order without an id cannot be paid.
  await press(page, '确定');
  await pay(page);
  await answerInAlipay(page, '拒绝');
  await expect(page.getByText('支付失败')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).tap();

  // The refused amount is still due, so it can be paid again without being entered anew.
  await expect(page.getByText('¥88.50')).toBeVisible();
  await pay(page);
  const submitted = page.waitForResponse(/submitOrder4App/);
  await answerInAlipay(page, '支付');
  await expect(page.getByText('支付金额 : ￥88.5')).toBeVisible();
  // A failure that is reported after the payment is ignored.
  const checked = page.waitForResponse(/getByIdForApp/);
  await app.tell('orders/refuse', { code: await codeIn(submitted) });
  await checked;
  await expect(page.getByText('支付成功')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).tap();
  // The paid amount is not due again.
  await expect(page.getByText('¥0.00')).toBeVisible();

  await app.start('my-pay-order');
  const orders = page.locator('.card', { hasText: '¥88.5' });
  // The texts are expected in this order, the later payment above the refused one.
  await expect(orders).toContainText(['交易成功', '交易失败']);
});

/** Orders a temporary payment and hands it over. Gives the payment app, in which it is still to be paid. */
async function handOver(page: Page, amount: string) {
  await page.getByPlaceholder('0.00').fill(amount);
  await pay(page);
  // The popup is awaited from before the tap, or its event could be missed. The caller gets its
  // page once the centre says that the payment is being processed.
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '立即支付' }).tap();
  await expect(page.getByText('支付正在处理中,请稍后')).toBeVisible();
  return opened;
}

/** Comes back from the payment app without having paid, and leaves the payment centre. */
async function leave(page: Page) {
  // The payment app lies in front after the hand-over. Going back from the centre now raises a
  // question, which is confirmed here.
  await page.bringToFront();
  await page.locator('page-pay-center').getByRole('button', { name: '返回' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(page.locator('page-pay-center')).toHaveCount(0);
}

for (const isBack of [true, false])
  test(`a payment is noticed without the topic server, ${isBack ? 'on the return to the app' : 'after a while'}`, async ({
    app,
    page,
  }) => {
    await page.route(/websocket/, (route) => route.abort());
    await app.open('proxy-pay');
    const alipay = await handOver(page, '20');
    await alipay.getByRole('button', { name: '支付' }).tap();
    await expect(alipay.getByText('支付成功')).toBeVisible();
    // The event is sent by hand to play the return to the app. The two seconds below leave room
    // for a check on that event, while the other run may take up to twelve without it.
    if (isBack) await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
    await expect(page.getByText('支付成功')).toBeVisible({ timeout: isBack ? 2000 : 12_000 });
  });

test('a bill that is paid after the payment centre was left is not offered again', async ({ app, page }) => {
  await app.open('my-bills');
  const list = page.locator('page-my-bills');
  await list.getByRole('button', { name: '支付' }).first().tap();
  await page.getByRole('button', { name: '确认支付' }).tap();
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '立即支付' }).tap();
  const alipay = await opened;
  await untilAwaited(page);
  await leave(page);
  // Nothing is paid yet, so the bill is still on offer. The payment that follows has to close this
  // page although the centre is gone.
  await expect(page.getByRole('button', { name: '确认支付' })).toBeVisible();
  await alipay.getByRole('button', { name: '支付' }).tap();
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.locator('page-bill-detail')).toHaveCount(0);
  // One of the two bills is left.
  await expect(list.getByText('租金物业账单')).toHaveCount(1);
});

test('an order that is made twice counts as paid by its first code, but not by another payment', async ({
  app,
  page,
}) => {
  await app.open('proxy-pay');
  // Three orders follow: 20, 30, and 20 again. Their payment apps stay open, so the first two can
  // still be paid while the centre shows the third.
  const same = await handOver(page, '20');
  await leave(page);
  const other = await handOver(page, '30');
  await leave(page);
  await page.getByPlaceholder('0.00').fill('20');
  await pay(page);
  await expect(page.getByText('应支付金额')).toBeVisible();
  await press(other.locator('body'), '支付');
  // The payment of 30 gets a notice of its own, and the centre must keep offering the open 20.
  await expect(page.getByText('线下支付 ￥30 支付成功')).toBeVisible();
  await expect(page.getByRole('button', { name: '立即支付' })).toBeVisible();
  await press(same.locator('body'), '支付');
  // The code of the first 20 was paid, and the centre takes that as payment of the same sum
  // ordered again.
  await expect(page.getByText('支付金额 : ￥20')).toBeVisible();
  await press(page, '完成');
  await expect(page.getByPlaceholder('0.00')).toHaveValue('');
});

test('a payment that succeeds while it is being ordered again is not offered again', async ({
  app,
  page,
}) => {
  await app.open('proxy-pay');
  const alipay = await handOver(page, '20');
  await untilAwaited(page);
  await leave(page);
  // The delay holds back the second order long enough for the first code to be paid in the
  // meantime.
  await app.tell('answers', { call: 'POST rest/pay/bankOrder/generateOrder4Offline', delay: 1500 });
  await pay(page);
  await press(alipay.locator('body'), '支付');
  await expect(page.getByText('支付金额 : ￥20')).toBeVisible();
});

test('two open reservations are paid one by one', async ({ app, page }) => {
  await app.open('home');
  await page.getByRole('button', { name: /海韵国际商务中心/ }).tap();
  await page.getByRole('button', { name: '预定' }).nth(5).tap();
  await page.getByLabel('联系人').fill('梁文博');
  await page.getByLabel('联系电话').fill('13705718899');
  await press(page, '预订并支付');
  const centre = page.locator('page-pay-center');
  const due = centre.locator('.due strong');
  await expect(due).toHaveText('500');

  await app.start('booking-records');
  // Looked up anew at each use, so it also finds the card after the list has changed.
  const reservation = (contact: string) => page.locator('.card', { hasText: contact }).first();
  await press(reservation('梁文博'), '立即付款');
  const opened = page.waitForEvent('popup');
  await press(page, '立即支付');
  const alipay = await opened;
  await untilAwaited(page);
  await leave(page);
  await press(reservation('陈宇'), '立即付款');
  await expect(due).toHaveText('2000');
  // Pays the first reservation while the centre shows the second. It must be reported with its own
  // 500 and leave the 2000 due.
  await press(alipay.locator('body'), '支付');
  await expect(page.getByText('房源预定 ￥500 支付成功')).toBeVisible();
  await answerInAlipay(page, '支付');
  await expect(centre.getByText('支付金额 : ￥2000')).toBeVisible();
  await press(page, '完成');
  for (const contact of ['梁文博', '陈宇']) await expect(reservation(contact)).toContainText('预订成功');
});

test('all topics share one connection, and are subscribed to again after it was lost', async ({
  app,
  page,
}) => {
  const connections: WebSocketRoute[] = [];
  // Passes messages through to the server but keeps a handle on the connection, so that it can be
  // cut later. It is set up before the sign-in to catch the first connection as well.
  await page.routeWebSocket(/websocket/, (connection) => {
    connection.connectToServer();
    connections.push(connection);
  });
  await app.signIn();
  await press(page, '临时支付');
  await handOver(page, '20');
  await untilAwaited(page);
  // Asks the server itself which topics are being listened to. This runs outside the browser, so
  // it opens no connection of the app.
  const topics = async () => (await fetch(`${app.address}demo/listeners`)).text();
  expect(await topics()).toContain('/login/offline');
  expect(connections).toHaveLength(1);
  await connections[0]?.close();
  // First the old subscriptions must vanish. Otherwise the next check could be met by the list
  // from before the cut.
  await expect.poll(topics).not.toContain('/');
  await expect.poll(topics).toMatch(/offline.*paySuccess/);
  // One connection before the cut and one after it: the topics did not come back separately.
  expect(connections).toHaveLength(2);
});

test('the list of orders shows a payment as soon as it has succeeded', async ({ app, page }) => {
  await app.signIn();
  await press(page, '临时支付');
  const alipay = await handOver(page, '20');
  await untilAwaited(page);
  await leave(page);
  await page.locator('page-proxy-pay').getByRole('button', { name: '返回' }).tap();
  await press(page, '我的订单');
  const order = page.locator('page-my-pay-order .card').first();
  // The page stays open from here on, so the change of state has to arrive by itself.
  await expect(order).toContainText('处理中');
  await alipay.getByRole('button', { name: '支付' }).tap();
  await expect(order).toContainText('交易成功');
});

test('Enter pressed five times orders once', async ({ app, page }) => {
  const orders: string[] = [];
  // Counts the requests that leave the page, which shows a doubled order even if the page hides
  // it.
  page.on(
    'request',
    (request) => request.url().includes('generateOrder4Offline') && orders.push(request.url()),
  );
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('20');
  // Keeps the first order unanswered while the further key strokes arrive.
  await app.tell('answers', { call: 'POST rest/pay/bankOrder/generateOrder4Offline', delay: 300 });
  await page.getByRole('button', { name: '支付', exact: true }).focus();
  // The counter hides the imported helper of the same name inside this loop.
  for (let press = 0; press < 5; press++) await page.keyboard.press('Enter');
  await expect(page.getByText('应支付金额')).toBeVisible();
  expect(orders).toHaveLength(1);
});

test('another person pays by scanning a code', async ({ app, page }) => {
  const submit = 'POST rest/pay/commonAppPay/submitOrder4App';
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('1280.5');
  await pay(page);
  await page.getByRole('button', { name: '找人代付' }).tap();
  // A code that got lost cannot have been paid with: nothing warns of a second payment.
  await loseReply(page, '**/submitOrder4App');
  await press(page, '微信支付扫码');
  await expect(page.getByText('网络异常，请检查手机网络设置', { exact: true })).toBeVisible();
  await press(page, '确定');
  // The server wants the order copied first.
  await app.tell('answers', { call: submit, status: 1, message: '1010023' });
  // Awaited from before the tap. The copy gets an id of its own, and from here on the code on the
  // page belongs to that id and not to the first order.
  const copied = page.waitForResponse(/copyBankOrder/);
  await page.getByRole('button', { name: '微信支付扫码' }).tap();
  const { object: copy } = (await (await copied).json()) as { object: { id: string } };
  const codes = page.locator('page-code');
  await expect(codes.getByText('¥1,280.50')).toBeVisible();
  // A refusal does not end the waiting: the same code can be paid afterwards, and the page has to
  // show that.
  await app.tell('orders/refuse', { code: copy.id });
  await app.tell('orders/pay', { code: copy.id });
  await expect(codes.getByText('支付成功')).toBeVisible();
  await codes.getByRole('button', { name: '返回' }).tap();
  await expect(page.getByPlaceholder('0.00')).toHaveValue('');
});

test('a code is paid after its page was left', async ({ app, page }) => {
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('300');
  await pay(page);
  await page.getByRole('button', { name: '找人代付' }).tap();
  // The code page is left at once, perhaps before the code has arrived. Its value is read from the
  // reply later, when the order is paid from outside.
  const submitted = page.waitForResponse(/submitOrder4App/);
  await page.getByRole('button', { name: '支付宝扫码' }).tap();
  await page.locator('page-code').getByRole('button', { name: '返回' }).tap();
  await expect(page.locator('page-code')).toHaveCount(0);
  await app.tell('orders/pay', { code: await codeIn(submitted) });
  await expect(page.getByText('支付成功')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).tap();
  await expect(page.getByPlaceholder('0.00')).toHaveValue('');
});

test('the list of orders goes on until its end, also after a failure', async ({ app, page }) => {
  await app.open('my-pay-order');
  const orders = page.getByText('订单号');
  await expect(orders).toHaveCount(10);
  // The first ten rows are there, so the failure meets the next page. Loading again has to
  // continue at that point and end at twelve, with none lost or doubled.
  await app.tell('answers', { call: 'POST rest/pay/bankOrder/myBankOrderList', http: 500 });
  await orders.last().scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(orders).toHaveCount(12);
  await expect(page.getByText('没有更多内容了')).toBeVisible();
});
