/*
 * Covers inviting others, giving a coupon away and earning coins from the bonus page. Each test
 * first changes something and then looks it up elsewhere: in the clipboard, under another tab, in
 * the receiver's account or in the list of coins. The coupon test signs in twice, as giver and
 * then as receiver, so its second half depends on the gift made in the first.
 */
import { expect, loseReply, press, tellOfBanner, test } from './app';

test('an invitation code is made, passed on as a link and saved as a picture', async ({
  app,
  page,
  context,
}) => {
  // The browser must allow the clipboard to be read, or the comparison with the copied link below
  // would fail.
  await context.grantPermissions(['clipboard-read', 'clipboard-write']);
  await app.signIn();
  await page.getByRole('button', { name: '邀请有礼' }).tap();
  await page.getByRole('button', { name: '生成我的邀请码' }).tap();
  await expect(page.getByRole('img', { name: '邀请二维码' })).toBeVisible();
  await page.getByRole('button', { name: '微信' }).tap();
  await expect(page.getByText('口令已复制!')).toBeVisible();
  expect(await page.evaluate(() => navigator.clipboard.readText())).toBe(
    `${app.address}/register?inviteCode=HL000001`,
  );
  await page.getByRole('button', { name: '关闭' }).tap();

  await page.getByRole('tab', { name: '我的邀请' }).tap();
  await expect(page.getByText('邀请中').last()).toBeVisible();
  await page.getByRole('tab', { name: '一起赚钱' }).tap();
  await page.getByRole('button', { name: '查看/分享邀请码' }).tap();
  // The wait is set up before the tap, since a download that starts at once would otherwise be
  // missed.
  const saved = page.waitForEvent('download');
  await page.getByRole('button', { name: '存入相册' }).tap();
  await saved;
  await expect(page.getByText('保存成功')).toBeVisible();
  await expect(page.locator('coupon-tab')).toHaveCount(0);
});

test('an invitation code can be shown though the reply to making it was lost', async ({ app, page }) => {
  await app.open('coupon-tab');
  await loseReply(page, '**/activeInviteCode/add');
  await press(page, '生成我的邀请码');
  await press(page, '确定');
  // This button belongs to a code that exists. The page must offer it although it never received
  // the reply to making one.
  await press(page, '查看/分享邀请码');
  await expect(page.getByRole('img', { name: '邀请二维码' })).toBeVisible();
});

test('a cash coupon is given once, and its receiver gets nine tenths of it', async ({ app, page }) => {
  await app.open('coupon-tab');
  await page.getByRole('tab', { name: '我的券' }).tap();
  const mine = page.locator('page-my-ticket app-coupon-card');
  await mine.filter({ hasText: '¥1500' }).getByRole('button', { name: '赠送' }).tap();

  const gift = page.locator('page-ticket-give');
  // Needs a search that left exactly one row, as a tap on several matches fails.
  const give = async () => {
    await gift.locator('.row').getByRole('button').tap();
    await gift.getByRole('button', { name: '确认赠送' }).tap();
  };
  const search = async (account: string) => {
    await gift.getByLabel('用户账号').fill(account);
    await gift.getByRole('button', { name: '搜索' }).tap();
  };
  await search('nobody');
  await expect(page.getByText('暂无数据')).toBeVisible();
  await search('0002');
  await give();
  await expect(page.getByText('请在 [ 我的券 > 已赠送 ] 查看该券！')).toBeVisible();
  await page.getByRole('button', { name: '我知道了' }).tap();
  // The form still lists the receiver after the gift, so the same coupon can be submitted again,
  // and this time it must be refused.
  await give();
  await expect(page.getByText('该现金券已不能赠送')).toBeVisible();

  await gift.getByRole('button', { name: '返回' }).tap();
  await page.getByRole('tab', { name: '已赠送' }).tap();
  await expect(mine.filter({ hasText: '¥1500' })).toContainText('已赠送给 : 138****0002');

  await app.open('my-ticket', '13800000002');
  // The receiver's coupon is worth 1500 × 0.9 = 1350.
  await expect(mine.filter({ hasText: '¥1350' })).toBeVisible();
});

test('a task that is started on the bonus page pays its coins', async ({ app, page }) => {
  await app.open('');
  const bonus = page.locator('page-bonus');
  // Needed twice, because starting the task leads away from the bonus page to another tab.
  const openBonus = async () => {
    await page.getByRole('tab', { name: '我的' }).tap();
    await page.getByRole('button', { name: '我的奖金' }).tap();
  };
  await openBonus();
  await bonus.locator('.task', { hasText: '逛逛园区服务' }).getByRole('button').tap();
  await expect(page.getByRole('tab', { name: '物业服务' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('button', { name: '智能门锁' })).toBeVisible();
  await tellOfBanner(page, '4');
  await expect(page.getByText('任务完成')).toBeVisible();

  await openBonus();
  await expect(bonus.locator('.task').first()).toContainText('(2/2)');
  await bonus.getByRole('button', { name: '现有金币 10' }).tap();
  await expect(page.locator('page-bonus-detail .row').first()).toContainText(/逛逛园区服务.*\+ 10/);
});
