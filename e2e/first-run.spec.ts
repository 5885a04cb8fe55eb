/*
 * Takes one page through the agreements in a fixed order: refusing, reading one of the texts,
 * accepting and reloading. Calls to /rest/ are collected from before the first visit, so the same
 * list shows that none was sent before acceptance and that one followed it.
 */
import { expect, test } from './app';

test('a new phone asks to accept the agreements, and only once', async ({ app, page }) => {
  const calls: string[] = [];
  page.on('request', (request) => {
    if (request.url().includes('/rest/')) calls.push(request.url());
  });
  // 不同意 contains 同意, so without an exact match this locator would find both buttons.
  const accept = page.getByRole('button', { name: '同意', exact: true });

  await page.goto(app.address);
  await page.getByRole('button', { name: '不同意' }).tap();
  await page.waitForURL('about:blank');

  await page.goto(app.address);
  await page.getByRole('button', { name: '《法律声明及隐私权政策》' }).tap();
  await expect(page.getByRole('heading', { name: '未成年人的保护' })).toBeVisible();
  await expect(page.getByRole('heading', { name: '违约认定' })).toBeHidden();
  await page.getByRole('button', { name: '返回' }).tap();
  await expect(accept).toBeVisible();
  expect(calls).toEqual([]);

  await accept.tap();
  await expect(accept).toBeHidden();
  await expect(page.getByText('账号密码登录')).toBeVisible();
  await expect(page.getByRole('button', { name: '返回' })).toBeHidden();
  expect(await page.evaluate(() => localStorage.getItem('hadUsed'))).toBe('1');
  // The call may go out some time after the tap, so the growing list is polled.
  await expect.poll(() => calls).toContainEqual(expect.stringContaining('listDatadict'));

  await page.reload();
  // Waits for the page first, because a hidden check would pass at once on a document that is
  // still blank.
  await expect(page.locator('ion-nav > .ion-page')).toBeVisible();
  await expect(accept).toBeHidden();
});
