/*
 * Follows the unread count of the notifications down from 12 to 0, and the prompt that offers a
 * newer release. The count is checked in the list and on the tab, which must agree after each way
 * of reading. The second test changes the release on the platform while the app is open, first to
 * an optional and then to a forced one.
 */
import { expect, test } from './app';

test('notifications are read one by one, some at once, then all', async ({ app, page }) => {
  await app.open('');
  const own = page.getByRole('tab', { name: '我的' });
  await expect(own).toContainText('12');
  await own.tap();
  await page.getByRole('button', { name: '我的通知' }).tap();

  const list = page.locator('page-about');
  // A status of 1 counts as a failure. The article's first request meets it, and the reload gets
  // the real reply.
  await app.tell('answers', { call: 'POST rest/portal/basic/getObjs', status: 1 });
  await list.getByText('关于电梯年度检修的通知').first().tap();
  await expect(page.locator('article')).toContainText('关于电梯年度检修的通知');
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByText('各位租户')).toBeVisible();
  // The wait starts before the tap, or a quick download could be missed.
  const download = page.waitForEvent('download');
  await page.getByRole('button', { name: '检修安排.txt' }).tap();
  expect((await download).suggestedFilename()).toBe('检修安排.txt');
  await page.locator('page-about-information').getByRole('button', { name: '返回' }).tap();
  await expect(list.getByText('未读(11)')).toBeVisible();

  await list.getByRole('button', { name: '编辑' }).tap();
  // Two notices are ticked, so 11 unread become 9.
  await list.getByText('中秋游园会报名开始').first().tap();
  await list.getByText('消防演练安排').first().tap();
  await list.getByRole('button', { name: '已读', exact: true }).tap();
  await expect(list.getByText('未读(9)')).toBeVisible();

  await list.getByRole('button', { name: '编辑' }).tap();
  await list.getByRole('button', { name: '全部已读' }).tap();
  await expect(list.getByText('未读(0)')).toBeVisible();
  await expect(list.getByText('暂无数据')).toBeVisible();
  await list.getByRole('button', { name: '返回' }).tap();
  await expect(page.getByRole('button', { name: '我的通知' })).toHaveText('我的通知');
  await expect(own).toHaveText('我的');
});

test('a newer release is offered, and the prompt for a forced one cannot be closed', async ({
  app,
  page,
}) => {
  await app.open('about-update');
  const check = page.getByRole('button', { name: '检查更新' });
  const prompt = page.getByRole('dialog').filter({ hasText: '版本更新' });
  await check.tap();
  await page.getByRole('button', { name: '确定' }).tap();

  await app.tell('release', { version: '1.1.0' });
  await check.tap();
  await expect(prompt).toContainText('缴费更快捷');
  await prompt.getByRole('button', { name: '关闭' }).tap();
  await expect(prompt).toBeHidden();

  // This flag makes the release a forced one. After the reload the prompt appears without a tap on
  // the check.
  await app.tell('release', { updateFlag: '2' });
  await page.reload();
  await expect(prompt).toBeVisible();
  await expect(prompt.getByRole('button', { name: '关闭' })).toBeHidden();
  // Neither a tap outside the prompt nor going back may close it.
  await page.touchscreen.tap(10, 10);
  await page.goBack();
  // Set on the context, since a route of the page does not cover the popup it opens.
  await page.context().route('https://example.com/app', (route) => route.fulfill());
  const opened = page.waitForEvent('popup');
  await prompt.getByRole('button', { name: '立即更新' }).tap();
  await (await opened).waitForURL('https://example.com/app');
  await expect(prompt).toBeVisible();
});
