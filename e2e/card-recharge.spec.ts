/*
 * Recharges one parking card from the overdue warning to the entry in its payment record. On the
 * way the test types amounts the form refuses, switches the unit, and lets the card change on the
 * server before the payment. The end date read from the form after the quantity is chosen is used
 * twice: as the changed date on the server, and as the date the card must show once it is paid.
 */
import { answerInAlipay, expect, tapTwice, test } from './app';

test('a parking card is recharged by quarters, and its end date moves', async ({ app, page }) => {
  await app.open('parking-recharge');
  const card = page.locator('page-parking-recharge .card', { hasText: 'A000214' });
  await card.getByRole('button', { name: '车卡充值' }).tap();
  await expect(page.getByText('您的租金/物业缴费单已逾期')).toBeVisible();
  await page.getByRole('button', { name: '取消' }).tap();

  await app.tell('answers', { call: 'GET rest/parking/rechargerule/tenantLimitFun', object: { status: 1 } });
  // The server may say with a status of its own that the car is not in the park.
  await app.tell('answers', { call: 'POST rest/parking/inpark/getInParkCarByCarNumber', status: 1 });
  await card.getByRole('button', { name: '车卡充值' }).tap();
  const recharge = page.locator('page-crad-recharge');
  const endDate = recharge.locator('.pair', { hasText: '充值后有效期' }).locator('span').last();
  await page.getByRole('button', { name: '确认充值' }).tap();
  await expect(page.getByText('请输入正确的充值量/金额')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).tap();

  await page.getByText('自然日').tap();
  const days = page.getByPlaceholder('请输入充值量');
  await days.fill('30');
  // Thirty days at 477 make 15.9 a day. Thirty is also the highest number allowed, so the 31 typed
  // next is refused and the field emptied.
  await expect(recharge.getByText('477', { exact: true })).toBeVisible();
  await days.fill('31');
  await expect(page.getByText('每次可充值1至30天')).toBeVisible();
  await expect(days).toHaveValue('');
  await page.getByText('自然月').tap();
  // A new unit clears the former result: there is no end date until a quantity is chosen.
  await expect(endDate).toHaveText('-');
  await page.getByRole('button', { name: '充值数量' }).tap();
  await page.getByRole('button', { name: '2', exact: true }).tap();
  await expect(recharge.getByText('1908')).toBeVisible();
  // textContent does not wait for a particular text, so the check for 1908 has to come first. Read
  // earlier, the date could still be "-".
  const newEndDate = (await endDate.textContent()) ?? '';
  expect(newEndDate).toMatch(/^20\d\d-\d\d-\d\d$/);

  // A colleague recharges the same card.
  const call = 'GET rest/parking/cardinfo/getCardInfoById';
  await app.tell('answers', { call, object: { endDate: newEndDate } });
  await page.getByRole('button', { name: '确认充值' }).tap();
  await expect(page.getByText('卡片有效期已变化')).toBeVisible();
  await page.getByRole('button', { name: 'OK' }).tap();
  // The refusal keeps the chosen quantity and its amount, so the next tap can pay without filling
  // in anything again.
  await expect(recharge.getByText('1908')).toBeVisible();

  await tapTwice(page.getByRole('button', { name: '确认充值' }));
  await answerInAlipay(page, '支付');
  await page.getByRole('button', { name: '完成' }).tap();
  await expect(card).toContainText(newEndDate);
  await card.getByRole('button', { name: '充值记录' }).tap();
  await expect(page.locator('page-crad-pay-record')).toContainText('1908');
});
