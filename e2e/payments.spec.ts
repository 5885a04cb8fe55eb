import { Page } from '@playwright/test';
import { answerInAlipay, expect, test, untilAwaited } from './app';

/** Goes on to the payment centre; a nervous finger must not order twice. */
const pay = (page: Page) => page.getByRole('button', { name: '支付', exact: true }).dblclick();

test('a temporary payment is refused, then paid, and both are in the list', async ({ app, page }) => {
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('88.5');
  await pay(page);
  await answerInAlipay(page, '拒绝');
  await expect(page.getByText('支付失败')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).click();

  await expect(page.getByText('¥88.50')).toBeVisible();
  await pay(page);
  await answerInAlipay(page, '支付');
  await expect(page.getByText('支付成功')).toBeVisible();
  await expect(page.getByText('支付金额 : ￥88.5')).toBeVisible();
  await page.getByRole('button', { name: '完成' }).click();
  await expect(page.getByText('¥88.50')).toBeVisible();

  await app.start('my-pay-order');
  await page.reload();
  const orders = page.locator('.card', { hasText: '¥88.5' });
  await expect(orders).toContainText(['交易成功', '交易失败']);
});

test('a payment is seen when the app comes back, though its message was lost', async ({ app, page }) => {
  const connections: { close(): Promise<void> }[] = [];
  await page.routeWebSocket(/websocket/, (connection) => {
    connection.connectToServer();
    connections.push(connection);
  });
  await app.open('proxy-pay');
  await page.getByPlaceholder('0.00').fill('20');
  await pay(page);
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '立即支付' }).click();
  const alipay = await opened;
  await untilAwaited(page);
  await connections[0]?.close();
  await alipay.getByRole('button', { name: '支付' }).click();
  await expect(alipay.getByText('支付成功')).toBeVisible();
  await expect(page.getByText('支付正在处理中,请稍后')).toBeVisible();
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await expect(page.getByText('支付成功')).toBeVisible();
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
  await expect(page.getByText('支付成功')).toBeVisible();
  await codes.getByRole('button', { name: '返回' }).click();
  await expect(page.getByPlaceholder('0.00')).toHaveValue('1280.5');
});

test('the list of orders goes on until its end', async ({ app, page }) => {
  await app.open('my-pay-order');
  await expect(page.getByText('订单号')).toHaveCount(10);
  await page.getByText('订单号').last().scrollIntoViewIfNeeded();
  await expect(page.getByText('订单号')).toHaveCount(12);
  await page.getByText('订单号').last().scrollIntoViewIfNeeded();
  await expect(page.getByText('没有更多内容了')).toBeVisible();
});
