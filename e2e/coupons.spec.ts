/*
 * Buys parking coupons, with and without a payment, and then works on the batches in the list:
 * their code, their cap and a list that fails to load. A purchase goes from the form to Alipay and
 * back to the page beneath the form, where the new batch must be on top. Replies set with app.tell
 * stand in for states that are hard to reach by tapping, such as a free purchase or a coupon used
 * in the meantime.
 */
import { answerInAlipay, expect, tapTwice, test } from './app';

test('a form that was opened by its address is gone once it is paid', async ({ app, page }) => {
  await app.open('buy-coupons');
  await page.getByRole('button', { name: '确认购买' }).tap();
  await answerInAlipay(page, '支付');
  await page.getByRole('button', { name: '完成' }).tap();
  // The form was opened directly, with no list beneath it to return to, so the app ends on its tab
  // pages.
  await expect(page.getByRole('tablist')).toBeVisible();
  await expect(page.locator('page-buy-coupons')).toHaveCount(0);
});

test('coupons are bought, paid and shown as a code', async ({ app, page }) => {
  await app.open('electronic-coupons');
  const batches = page.locator('page-electronic-coupons .card');
  await expect(batches).toHaveCount(4);
  await page.getByRole('button', { name: '购买电子券' }).tap();

  const purchase = page.locator('page-buy-coupons');
  await expect(purchase.getByText('76.32')).toBeVisible();
  await page.getByRole('button', { name: '购买数量' }).tap();
  await page.getByRole('button', { name: '50', exact: true }).tap();
  // Fifty coupons at 8.48 make 424, and 381.6 is nine tenths of that. At the same rate the 76.32
  // shown at first fits ten coupons.
  await expect(purchase.getByText('381.6')).toBeVisible();
  const sent = page.waitForRequest(/addAndPayment/);
  await tapTwice(page.getByRole('button', { name: '确认购买' }));
  expect((await sent).postDataJSON()).toMatchObject({
    companyName: '杭州云帆信息技术有限公司',
    freeName: '访客两小时券',
    paymentStatus: 1,
    price: 8.48,
    purchaseNumber: 50,
    totalMoney: 424,
    amountCollected: 381.6,
  });

  await answerInAlipay(page, '支付');
  await page.getByRole('button', { name: '完成' }).tap();
  await expect(batches).toHaveCount(5);
  // The new batch comes first in the list, and none of its 50 coupons is used yet.
  await expect(batches.first()).toContainText('剩余 50/50张');

  await batches.first().getByRole('button', { name: '展示二维码' }).tap();
  await expect(page.getByRole('img', { name: '二维码' })).toBeVisible();
  await page.getByRole('button', { name: '刷新' }).tap();
  await expect(page.getByRole('button', { name: '已刷新' })).toBeVisible();
  await page.getByRole('button', { name: '关闭' }).tap();

  await page.getByRole('button', { name: '购买记录' }).tap();
  // The record shows what was paid, 381.6, and not the full price of 424.
  await expect(page.locator('page-buy-records .card').first()).toContainText('381.6元');
});

test('coupons that a discount pays for need no payment', async ({ app, page }) => {
  const call = 'POST rest/parking/cardcouponinfo/addAndPayment';
  // The amount is the text '0.00', which counts as true in a condition. It has to be compared as a
  // number for the payment to be skipped.
  await app.tell('answers', { call, object: { id: null, amountCollected: '0.00' } });
  await app.open('electronic-coupons');
  await page.getByRole('button', { name: '购买电子券' }).tap();
  await page.getByRole('button', { name: '确认购买' }).tap();
  await expect(page.getByText('购买成功，电子券已下发')).toBeVisible();
  await expect(page.locator('page-buy-coupons')).toHaveCount(0);
});

test('the cap of a batch stays within what was bought', async ({ app, page }) => {
  // The list that the page loads is kept, because the changed answer further down is built from
  // it. The wait must begin before the page is opened.
  const list = page.waitForResponse(/appFindList/);
  await app.open('electronic-coupons');
  const { object: batches } = (await (await list).json()) as { object: object[] };
  const limit = page.getByRole('button', { name: '抵扣上限' });
  const warning = page.getByText('优惠时长超出可设置时间，请重新设置');
  const field = page.getByPlaceholder('请输入使用上限');
  await limit.tap();
  // One value is too high, one is negative and one is no number. All three get the same warning,
  // and the box stays open with an empty field.
  for (const refused of ['9', '-1', '两']) {
    await field.fill(refused);
    await page.getByRole('button', { name: '确定' }).tap();
    await expect(warning).toBeVisible();
    await page.getByRole('button', { name: 'OK' }).tap();
    // The old warning has to be gone before the next pass, which could otherwise take it for its
    // own.
    await expect(warning).toBeHidden();
    await expect(field).toHaveValue('');
  }
  // A visitor uses a coupon while the cap is typed: it must not come back.
  await app.tell('answers', {
    call: 'GET rest/parking/cardcouponinfo/appFindList',
    object: batches.map((batch) => ({ ...batch, surplusNumber: 11 })),
  });
  await field.fill('6.5');
  const sent = page.waitForRequest(/editAndConfirmCeiling/);
  await page.getByRole('button', { name: '确定' }).tap();
  // The 11 comes from the list as it is at the time of saving, so the app has to load it again
  // before it sends the cap. The cap itself goes as the text that was typed.
  expect((await sent).postDataJSON()).toMatchObject({ surplusNumber: 11, useLimit: '6.5' });
  await expect(limit).toContainText('6.5小时');
});

test('coupons that failed to load are not shown as none, and can be loaded again', async ({ app, page }) => {
  // Only the first request is cut off; the one that 重新加载 starts reaches the server.
  await page.route(/appFindList/, (route) => route.abort(), { times: 1 });
  await app.open('electronic-coupons');
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(page.getByText('当前没有可用优惠券')).toHaveCount(0);
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.locator('page-electronic-coupons .card')).toHaveCount(4);
});
