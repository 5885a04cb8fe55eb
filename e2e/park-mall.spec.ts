/*
 * Orders goods from shops in the park, as a customer and, in one test, as the seller on a page of
 * its own. The main test follows an order from the cart through the payment and the scanned
 * pick-up code until both sides show it as used. The others cover a shop that is paid at its
 * counter, a code that leads nowhere, and a cart that cannot reach the server. Sums in the bar at
 * the bottom show which goods are chosen and how many.
 */
import { Page } from '@playwright/test';
import { answerInAlipay, expect, loseReply, press, tapTwice, test } from './app';

/**
 * Both fields belong to an order; paying without an arrival time is turned down. The order page
 * has to be open.
 */
async function fillIn(page: Page) {
  await page.getByLabel('到店时间').tap();
  await press(page, '14:00');
  await press(page, '确定');
  await page.getByPlaceholder('请输入联系人').fill('陈宇');
}

test('an order goes from the cart to its pick-up, seen by both sides', async ({
  app,
  otherApp: seller,
  page,
}) => {
  await app.open('park-shop');
  // Typed with pauses, so the search runs as it would under a finger and not on one finished text.
  await page.getByPlaceholder('搜索').pressSequentially('禾味', { delay: 50 });
  await expect(page.locator('page-park-shop .card')).toHaveCount(1);
  await press(page, '清除');
  await expect(page.getByText('云帆咖啡')).toBeVisible();
  await page.getByText('禾味轩').tap();
  const shop = page.locator('page-shop-detail');
  for (const goods of [0, 5, 1]) await shop.getByText('加入购物车').nth(goods).tap();
  const bar = shop.locator('ion-footer');
  // The sum is 28.8 + 3.3 + 36, the three goods with one piece each.
  await expect(bar).toContainText('¥68.1(已优惠3.2元)');

  await bar.getByText('购物车').tap();
  const cart = page.getByRole('dialog');
  // Two quick taps count twice.
  await tapTwice(cart.getByLabel('增加').nth(1));
  await cart.getByRole('checkbox', { name: '番茄牛腩套餐' }).tap();
  await expect(cart.getByRole('checkbox', { name: '全选' })).not.toBeChecked();
  // The two goods that remain chosen make 28.8 + 3 × 3.3 = 38.7.
  await expect(bar).toContainText('¥38.7');
  // After a lost reply the cart loads again, and the choice stays.
  await loseReply(page, '**/appParkMallShopCart/add');
  await cart.getByLabel('增加').nth(2).tap();
  await press(page, '确定');
  // The third count is 2 because the server had added the piece before its reply was lost. The sum
  // stays the same, as those goods are not chosen.
  await expect(cart.locator('output')).toHaveText(['1', '3', '2']);
  await expect(bar).toContainText('¥38.7');
  await bar.getByText('立即支付').tap();

  await press(page, '立即支付');
  await expect(page.getByText('请选择到店时间')).toBeVisible();
  await fillIn(page);
  await press(page, '立即支付');
  // Both pages have a button of that name.
  await expect(page.getByText('应支付金额')).toBeVisible();
  await answerInAlipay(page, '支付');
  await press(page, '完成');
  // Goods that were not chosen stay in the cart.
  await expect(bar).toContainText('¥72');

  await app.start('shop-order');
  const order = page.locator('page-shop-order .card', { hasText: '红烧肉套餐、例汤' }).first();
  await expect(order).toContainText('未使用');
  const code = page.waitForRequest(/getQr/);
  await order.tap();
  await expect(page.getByAltText('提货二维码')).toBeVisible();
  // The request for the picture carries what identifies the order. Exchanging the name of the call
  // in its address gives the text that the seller's scanner is fed with.
  const scanned = (await code).url().replace('getQr', 'getOrderStatus');

  await seller.open('park-shop', '13800000002');
  await press(seller.page, '扫一扫');
  await seller.page.getByPlaceholder('二维码的内容').fill(scanned);
  await press(seller.page, '确定');
  await expect(seller.page.locator('page-shop-order-scan')).toContainText('x3');
  await press(seller.page, '确认消费');
  await expect(seller.page.getByText('确认消费成功')).toBeVisible();
  await press(seller.page, '订单');
  await seller.page.getByRole('tab', { name: '销售订单' }).tap();
  await expect(seller.page.locator('.card', { hasText: '红烧肉套餐、例汤' }).first()).toContainText('已消费');

  // The customer's page has stood still meanwhile. Going back to the list has to bring the new
  // state.
  await press(page, '返回');
  await expect(order).toContainText('已使用');
});

test('a shop that takes no payments in the app is paid at its counter', async ({ app, page }) => {
  // Servers write numbers as texts, too. These say that nothing is discounted.
  await page.route(/appParkMallOrder\/getInfoById/, async (route) => {
    // The real reply is kept except for two sums. As texts, '0.00' counts as true in a plain
    // condition where the number 0 does not, so the page has to convert them first.
    const { object } = (await (await route.fetch()).json()) as { object: object };
    const sums = { discountAmount: '0.00', totalAmountAfterDiscount: '0.00' };
    await route.fulfill({ json: { status: 0, object: { ...object, ...sums } } });
  });
  await app.open('park-shop');
  await page.getByText('鲜果时光').tap();
  await page.getByText('立即购买').first().tap();
  await fillIn(page);
  await press(page, '立即支付');
  await expect(page.getByRole('alertdialog')).toContainText('暂未开通在线支付');
  await press(page, '确定');
  await press(page, '到店支付');
  await expect(page.getByText('下单成功')).toBeVisible();
  await expect(page.locator('page-shop-order-submit')).toHaveCount(0);
});

test('a code that leads nowhere is shown, and the scanner makes room', async ({ app, page }) => {
  await app.open('park-shop');
  await press(page, '扫一扫');
  await page.getByPlaceholder('二维码的内容').fill('javascript:fetch("http://evil.example.com")');
  let shown = '';
  // The listener must stand before the code is confirmed, and it has to answer the box, or the
  // page stays blocked. The text must arrive there unchanged.
  page.once('dialog', (box) => {
    shown = box.message();
    void box.accept();
  });
  await press(page, '确定');
  await expect(page.locator('page-scan-qrcode')).toHaveCount(0);
  expect(shown).toBe('javascript:fetch("http://evil.example.com")');
});

test('goods that are not to be ordered stay unchosen when the network is lost', async ({ app, page }) => {
  await app.open('park-shop');
  await page.getByText('禾味轩').tap();
  const shop = page.locator('page-shop-detail');
  for (const goods of [0, 1]) await shop.getByText('加入购物车').nth(goods).tap();
  const bar = shop.locator('ion-footer');
  await bar.getByText('购物车').tap();
  await page.getByRole('checkbox', { name: '番茄牛腩套餐' }).tap();
  await expect(bar).toContainText('¥28.8');
  await page.route('**/appParkMallShopCart/**', (route) => route.abort());
  await page.getByLabel('增加').first().tap();
  // Two messages come up: one for the change that failed, one for the cart that could not be
  // loaded again.
  for (const _ of ['change', 'cart']) await press(page, '确定');
  await expect(bar).not.toContainText('¥');
  await page.unroute('**/appParkMallShopCart/**');
  await bar.getByText('购物车').tap();
  // Still one piece of the chosen goods: the aborted change did not reach the server, and the
  // other goods were not chosen again by the reload.
  await expect(bar).toContainText('¥28.8');
});
