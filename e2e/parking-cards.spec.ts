/*
 * Takes an application for a parking card through saving, editing, submitting and approval, and
 * watches the list from which it is opened. The first test covers the whole way, the second a form
 * whose data failed to load, the third a list that had been scrolled past its first rows. They
 * rely on the list loading again when a page is left.
 */
import { expect, press, test } from './app';

test('an application for a parking card is saved, edited and submitted', async ({ app, page }) => {
  await app.open('card-info-apply');
  await press(page, '新增');
  await press(page, '保存');
  await expect(page.getByText('请输入车主姓名')).toBeVisible();

  await page.getByLabel('车主姓名').fill('梁文博');
  await page.getByLabel('手机号码').fill('13705718899');
  await page.getByLabel('性别').tap();
  await press(page, '男');
  await press(page, '切换键盘');
  // The plate is put together on the page's own keyboard and reaches the field when it is
  // confirmed.
  for (const key of ['浙', 'A', 'D', '8', '8', '6', '0', '1']) await press(page, key);
  await press(page, '确认车牌');
  await expect(page.getByLabel('车牌号码')).toHaveValue('浙AD88601');
  // A nervous finger must not apply twice.
  await page.getByRole('button', { name: '保存', exact: true }).dblclick();

  const applications = page.locator('page-card-info-apply .card', { hasText: '梁文博' });
  // The check allows a single card, so a second application from the double tap would fail it.
  await expect(applications).toHaveText(/浙AD88601.*保存/);
  await applications.tap();
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  // A tap waits until the page has arrived.
  await page.getByLabel('车牌号码').tap();
  // Small letters are typed on purpose; the saved plate shows capitals.
  await page.getByLabel('车牌号码').fill('浙ad88602');
  await press(page, '保存并提交');

  const view = page.locator('page-card-info-apply-view');
  await expect(view).toContainText('浙AD88602');
  await expect(view).toContainText('审核中');
  await expect(view.getByRole('button', { name: '更多' })).toBeHidden();

  await app.tell('decide', { status: 1 });
  await view.getByRole('button', { name: '返回' }).tap();
  await expect(applications).toContainText('已开卡');
});

test('an application that failed to load can be loaded again, and not be saved before', async ({
  app,
  page,
}) => {
  await app.open('card-info-apply');
  await page.getByRole('button', { name: '郑可' }).tap();
  await press(page, '更多');
  // The view has loaded by now, so the failure meets the form that is about to open.
  await app.tell('answers', { call: 'GET rest/parking/cardinfoapply/get', http: 500 });
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  await press(page, '确定');
  // Without its data the form must offer no saving, or empty fields could replace the application.
  // The exact name keeps 保存并提交 from matching too.
  await expect(page.getByRole('button', { name: '保存', exact: true })).toBeHidden();
  await press(page, '重新加载');
  await expect(page.getByLabel('车主姓名')).toHaveValue('郑可');
});

test('returning to a list that was scrolled on loads its first rows again, too', async ({ app, page }) => {
  await app.open('card-info-apply');
  const cards = page.locator('page-card-info-apply .card');
  // Scrolling to the end brings in the remaining rows, twelve in total.
  await cards.last().scrollIntoViewIfNeeded();
  await expect(cards).toHaveCount(12);
  await cards.filter({ hasText: '郑可' }).tap();
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  // Waits for the loaded data, so that the submit does not send a form that is still empty.
  await expect(page.getByLabel('车主姓名')).toHaveValue('郑可');
  await press(page, '保存并提交');
  await page.locator('page-card-info-apply-view').getByRole('button', { name: '返回' }).tap();
  // The changed row shows its new state, and the count proves that reloading neither dropped the
  // later rows nor added them twice.
  await expect(cards.filter({ hasText: '郑可' })).toContainText('审核中');
  await expect(cards).toHaveCount(12);
});
