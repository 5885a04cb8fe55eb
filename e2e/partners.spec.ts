/*
 * Checks what a partner sees of the merchants that came by invitation: rewards, payments and the
 * invitation itself. The first test adds up the listed payments and compares them with the total
 * on the page. The second tries to share before there is a code and again afterwards.
 */
import { expect, test } from './app';

const partner = '13800000004';

test("a partner's month: rewards, merchants, and what one of them collected", async ({ app, page }) => {
  await app.open('', partner);
  await page.getByRole('tab', { name: '合作推广' }).tap();
  await page.getByRole('button', { name: '查看', exact: true }).tap();
  await expect(page.locator('page-my-reward .card').first()).toContainText('未结算');
  await page.goBack();

  await page.getByRole('button', { name: '我的商户' }).tap();
  const shop = page.locator('app-invited-merchant', { hasText: '江南小馆' });
  await shop.getByRole('button', { name: '交易明细' }).tap();
  const payments = page.locator('page-merchant-transaction-details');
  await expect(payments).toContainText('江南小馆');

  await payments.getByRole('button', { name: '筛选' }).tap();
  await page.getByRole('button', { name: '重置' }).tap();
  await page.getByRole('button', { name: '搜索' }).tap();
  // Without a filter there are fourteen payments, on two pages.
  await expect(payments.locator('.line')).toHaveCount(14);
  const amounts = await payments.locator('.line strong').allTextContents();
  // Adds whole cents, since fractions drift: 0.1 + 0.2 gives 0.30000000000000004, but 10 + 20
  // cents give 0.3 yuan. An amount with a comma in it would turn the sum into NaN.
  const cents = amounts.reduce((sum, amount) => sum + Math.round(Number(amount.replace('¥', '')) * 100), 0);
  await expect(payments.locator('.total')).toContainText(`${cents / 100}元`);
});

test('an invitation is passed on once the partner has a code', async ({ app, page }) => {
  // Holds for one reply, so the second attempt to share receives a real code.
  await app.tell('answers', { call: 'GET rest/portal/merchantAgent/getQrByLoginUser', object: '' });
  await app.open('my-proxy', partner);
  await page.getByRole('button', { name: '分享' }).tap();
  // The first reply is empty, so nothing is shared.
  await page.getByRole('button', { name: '微信朋友' }).tap();
  await expect(page.getByRole('heading', { name: '发送给微信朋友' })).toBeHidden();
  await page.getByRole('button', { name: '微信朋友' }).tap();
  await expect(page.getByText('make-money.html?url=agent-')).toBeVisible();
});
