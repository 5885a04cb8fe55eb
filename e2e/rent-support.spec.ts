/*
 * Checks where the button on a subsidy card leads, and that the nine-fold card can be activated
 * only once.
 */
import { expect, press, test } from './app';

test('only an unused subsidy leads to the bills, also when states come as texts', async ({ app, page }) => {
  await page.route('**/groupCardList', async (route) => {
    const reply = await route.fetch();
    // The fetched reply stays as it is except for its states, which gain quotes: 1 becomes "1".
    // The pattern takes a single digit, so 12 would become "1"2, which is no longer JSON.
    const body = (await reply.text()).replaceAll(/("receiveStatus":)(\d)/g, '$1"$2"');
    await route.fulfill({ response: reply, body });
  });
  await app.open('cardList');
  const card = (worth: string) => page.locator('app-voucher', { hasText: worth });
  await expect(card('￥1200')).toBeVisible();
  await expect(card('￥1200').getByText('立即使用')).toHaveCount(0);
  await press(card('￥3000'), '立即使用');
  await expect(page.locator('page-my-bills')).toBeVisible();
  await page.goBack();
  await press(card('￥800'), '立即使用');
  await expect(page.getByRole('tab', { name: '缴费', selected: true })).toBeVisible();
});

test('the nine-fold card is activated once', async ({ app, page }) => {
  await app.open('active-card');
  await press(page, '确认激活');
  await expect(page.getByText('激活成功')).toBeVisible();
  await press(page, '取消');
  await press(page, '确认激活');
  await expect(page.getByText('您的九折券已激活')).toBeVisible();
});
