import { Page, Response, WebSocketRoute } from '@playwright/test';
import { App, answerInAlipay, expect, test, untilAwaited } from './app';

/** Goes on to the payment centre; a nervous finger must not order twice. */
const pay = (page: Page) => page.getByRole('button', { name: '支付', exact: true }).dblclick();

/** The payment code that the server has issued. */
async function codeIn(submitted: Promise<Response>) {
  const { object } = (await (await submitted).json()) as { object: { value: string } };
  return object.value;
}

test('a temporary payment is refused, then paid, and both are in the list', async ({ app, page }) => {
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('88.5');
  await pay(page);
  await answerInAlipay(page, '拒绝');
  await expect(page.getByText('支付失败')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).click();

  await expect(page.getByText('¥88.50')).toBeVisible();
  await pay(page);
  const submitted = page.waitForResponse(/submitOrder4App/);
  await answerInAlipay(page, '支付');
  await expect(page.getByText('支付金额 : ￥88.5')).toBeVisible();
  // A refusal that comes late changes nothing.
  const checked = page.waitForResponse(/getByIdForApp/);
  await app.tell('orders/refuse', { code: await codeIn(submitted) });
  await checked;
  await expect(page.getByText('支付成功')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).click();
  // What has been paid is not offered once more.
  await expect(page.getByText('¥0.00')).toBeVisible();

  await app.start('my-pay-order');
  const orders = page.locator('.card', { hasText: '¥88.5' });
  await expect(orders).toContainText(['交易成功', '交易失败']);
});

/** Pays in the payment app while nothing reaches this app any more. Gives the connection that went dead. */
async function payUnheard(app: App, page: Page) {
  const connections: WebSocketRoute[] = [];
  let isDead = false;
  await page.routeWebSocket(/websocket/, (connection) => {
    const server = connection.connectToServer();
    server.onMessage((message) => (isDead && connection === connections[0]) || connection.send(message));
    connections.push(connection);
  });
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('20');
  await pay(page);
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '立即支付' }).click();
  const alipay = await opened;
  await untilAwaited(page);
  isDead = true;
  await alipay.getByRole('button', { name: '支付' }).click();
  await expect(alipay.getByText('支付成功')).toBeVisible();
  await expect(page.getByText('支付正在处理中,请稍后')).toBeVisible();
  return connections[0];
}

test('a payment whose message was lost is seen when the app comes back', async ({ app, page }) => {
  await payUnheard(app, page);
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('支付成功')).toBeVisible();
});

test('a payment whose message was lost is seen once the phone is connected again', async ({ app, page }) => {
  const connection = await payUnheard(app, page);
  await connection?.close();
  await expect(page.getByText('支付成功')).toBeVisible({ timeout: 10_000 });
});

test('another person pays by scanning a code', async ({ app, page }) => {
  const submit = 'POST rest/pay/commonAppPay/submitOrder4App';
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('1280.5');
  await pay(page);
  await page.getByRole('button', { name: '找人代付' }).click();
  // The server wants the order copied first.
  await app.tell('answers', { call: submit, status: 1, message: '1010023' });
  const copied = page.waitForResponse(/copyBankOrder/);
  await page.getByRole('button', { name: '微信支付扫码' }).click();
  const { object: copy } = (await (await copied).json()) as { object: { id: string } };
  const codes = page.locator('page-code');
  await expect(codes.getByText('¥1,280.50')).toBeVisible();
  await app.tell('orders/refuse', { code: copy.id });
  await app.tell('orders/pay', { code: copy.id });
  await expect(codes.getByText('支付成功')).toBeVisible();
  await codes.getByRole('button', { name: '返回' }).click();
  await expect(page.getByPlaceholder('0.00')).toHaveValue('');
});

test('a code is paid after its page was left', async ({ app, page }) => {
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('300');
  await pay(page);
  await page.getByRole('button', { name: '找人代付' }).click();
  const submitted = page.waitForResponse(/submitOrder4App/);
  await page.getByRole('button', { name: '支付宝扫码' }).click();
  await page.locator('page-code').getByRole('button', { name: '返回' }).click();
  await expect(page.locator('page-code')).toHaveCount(0);
  await app.tell('orders/pay', { code: await codeIn(submitted) });
  await expect(page.getByText('支付成功')).toBeVisible();
  await page.getByRole('button', { name: '返回' }).click();
  await expect(page.getByPlaceholder('0.00')).toHaveValue('');
});

test('the list of orders goes on until its end, also after a failure', async ({ app, page }) => {
  await app.open('my-pay-order');
  const orders = page.getByText('订单号');
  await expect(orders).toHaveCount(10);
  await app.tell('answers', { call: 'POST rest/pay/bankOrder/myBankOrderList', http: 500 });
  await orders.last().scrollIntoViewIfNeeded();
  await page.getByRole('button', { name: '确定' }).click();
  await page.getByRole('button', { name: '重新加载' }).click();
  await expect(orders).toHaveCount(12);
  await expect(page.getByText('没有更多内容了')).toBeVisible();
});
