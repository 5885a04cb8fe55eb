/*
 * Recharges and reads meters the way a tenant does, starting from the list of meter cards. The
 * tests follow one amount from the form through the payment app back to the card, and check that a
 * refused payment, a failed price or overdue bills leave the meter and the form as they should be.
 * Prepared answers are given to the server just before the step that asks for them.
 */
import { answerInAlipay, expect, tapTwice, test } from './app';

test('an electricity recharge is refused, then paid, and the meter holds more', async ({ app, page }) => {
  await app.open('water-electricity-recharge');
  const meter = page.locator('app-meter-card').first();
  await expect(meter).toContainText('可用量 35.5 度');
  await expect(meter).toContainText('预警中');

  await meter.getByText('充值缴费').tap();
  await page.getByLabel('充值量').fill('50');
  // Quantity and amount work each other out at 0.9 yuan a unit: 50 gives 45, and 90 yuan gives
  // 100.
  await expect(page.getByLabel('充值金额')).toHaveValue('45');
  await page.getByLabel('充值金额').fill('90');
  await expect(page.getByLabel('充值量')).toHaveValue('100');
  // A nervous finger must not order twice, also while the check for earlier recharges runs. A refused check does not
  // stop the recharge.
  await app.tell('answers', { call: 'GET rest/hardware/recharge/checkRecharge', status: 1, delay: 300 });
  await tapTwice(page.getByRole('button', { name: '确认充值' }));
  await answerInAlipay(page, '拒绝');
  await page.getByRole('button', { name: '完成' }).tap();
  await expect(meter).toContainText('可用量 35.5 度');

  await meter.getByText('充值缴费').tap();
  await page.getByLabel('充值金额').fill('90');
  await page.getByRole('button', { name: '确认充值' }).tap();
  // The refused recharge is still open, so the next one asks first. That it counts one also shows
  // that the two quick taps made a single order.
  await expect(page.getByText('该表有1笔充值尚未支付')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await answerInAlipay(page, '支付');
  await page.getByRole('button', { name: '完成' }).tap();
  // The 100 units that were paid for come on top of the 35.5, which also lifts the warning.
  await expect(meter).toContainText('可用量 135.5 度');
  await expect(meter).not.toContainText('预警中');

  await meter.getByText('充值记录').tap();
  await expect(page.locator('page-water-pay-record .card').nth(1)).toContainText('充值成功 (在线充值)');
  await expect(page.locator('page-water-pay-record .card').nth(1)).toContainText('90元');
});

test('a blocked meter leads to the bills and keeps nothing that was entered', async ({ app, page }) => {
  await app.open('water-electricity-recharge');
  await app.tell('answers', { call: 'GET rest/hardware/waterAndElectricity/getPrice', http: 500 });
  await page.locator('app-meter-card', { hasText: '802室' }).getByText('充值缴费').tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: '重新加载' }).tap();
  await page.getByLabel('充值金额').tap();
  // Typed key by key into the field that the tap has focused, so the sum also passes through
  // unfinished values such as "0.". At 0.9 a unit, 0.45 buys 0.5.
  await page.keyboard.type('0.45');
  await expect(page.getByLabel('充值量')).toHaveValue('0.5');
  await page.getByRole('button', { name: '确认充值' }).tap();
  const question = page.getByRole('alertdialog', { name: '提示', exact: true });
  await expect(question).toContainText('逾期未缴的账单');
  // The entry is gone as soon as the question stands, before it is answered.
  await expect(page.getByLabel('充值量')).toHaveValue('');
  await question.getByRole('button', { name: '确定' }).tap();
  await expect(page.locator('page-my-bills')).toBeVisible();
});

test('a meter is read while others report too', async ({ app, page }) => {
  await app.open('water-electricity-recharge');
  const meter = page.locator('app-meter-card', { hasText: '水表' });
  await meter.getByRole('button', { name: '更新' }).tap();
  // The pattern is anchored at both ends: the message must hold a full time and the reading of the
  // water meter, and nothing of another meter.
  await expect(page.getByText(/^截止到:\d{4}-\d\d-\d\d [\d:]{8},水表查询到可用量:18$/)).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(page.getByRole('alertdialog')).toBeHidden();
});
