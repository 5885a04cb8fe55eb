/*
 * Opens each kind of picker from one demo page, makes a choice and reads the result as JSON from
 * the `output` element. Before every test the clock is fixed at 4 May 2026, so a date picker
 * confirmed untouched gives 2026-05-04.
 */
import { expect, press, test } from './app';

test.beforeEach(async ({ app, page }) => {
  // Set before goto, so the page reads this time from its first script on.
  await page.clock.setFixedTime('2026-05-04T10:00:00+08:00');
  await page.goto(`${app.address}gallery/#pickers`);
});

test('a filter keeps the codes of its chips, takes a range of days and can be emptied', async ({ page }) => {
  const result = page.locator('output');
  await press(page, 'filter');
  await expect(page.getByRole('button', { name: '审批中' })).toHaveAttribute('aria-pressed', 'true');
  // This chip takes the place of the one pressed at the start, and the status goes from 0 to 1.
  await press(page, '审批通过');
  await press(page, '请选择结束时间');
  await press(page, '完成');
  await press(page, '搜索');
  await expect(result).toContainText('"auditStatus": 1');
  await expect(result).toContainText('"timeFrom": null, "timeTo": "2026-05-04"');

  await press(page, 'filter');
  await press(page, '重置');
  await expect(page.getByRole('button', { name: '请选择结束时间' })).toBeVisible();
  await press(page, '变更中');
  // A second press releases the chip, which leaves null and not the status from the start.
  await press(page, '变更中');
  await press(page, '搜索');
  await expect(result).toContainText('"auditStatus": null');
  await expect(result).toContainText('"timeTo": null');
});

test('a button works while its panel still slides in', async ({ page }) => {
  // Playwright's own click would wait for the end of the animation.
  await page.getByRole('button', { name: 'filter' }).evaluate(async (opener: HTMLElement) => {
    opener.click();
    while (!document.querySelector('#loading-overlay[hidden]')) await new Promise(requestAnimationFrame);
    document.querySelector<HTMLElement>('page-search-content .primary')?.click();
  });
  await expect(page.locator('output')).toContainText('"auditStatus": 0');
});

test('the end of a period lies between its beginning and five years from now', async ({ page }) => {
  await page.getByRole('button', { name: 'row' }).tap();
  await page.getByRole('button', { name: '请选择结束时间' }).tap();
  const years = page.locator('ion-picker-column').first().locator('ion-picker-column-option');
  await expect(years.first()).toHaveText('2016年');
  // Five years after the fixed 2026; the list starts with the year in which the period begins.
  await expect(years.last()).toHaveText('2031年');
});

test('a person is found by walking through the departments or by searching', async ({ page }) => {
  await press(page, 'person');
  await press(page, '市场营销中心 下级');
  await press(page, '品牌推广部 下级');
  await press(page, '叶舒涵');
  await press(page, '人员');
  // Switches the search from names to accounts, so that the number typed next finds 陈宇. The sheet
  // has to be gone before the field is used.
  await press(page, '账号');
  await expect(page.locator('ion-action-sheet')).toBeHidden();
  await page.getByPlaceholder('输入搜索').fill('13800000001');
  await press(page, '陈宇');
  await press(page, '确定');
  await expect(page.locator('output')).toContainText('"id": "staff-13800000001", "name": "陈宇"');
});

test('opening a department clears the choice made before', async ({ page }) => {
  await press(page, 'department');
  await press(page, '财务部');
  // Going down into another department drops 财务部, so confirming now asks for a choice.
  await press(page, '产品研发中心 下级');
  await press(page, '确 定');
  await expect(page.getByText('请选择部门')).toBeVisible();
  await page.getByPlaceholder('输入搜索').fill('小组');
  await page.keyboard.press('Enter');
  await press(page, '小程序小组');
  await press(page, '确 定');
  await expect(page.locator('output')).toContainText('"deptName": "小程序小组"');
});

test('records are filtered by a first and a last day', async ({ page }) => {
  await press(page, 'days');
  await page.getByLabel('开始日期').tap();
  await press(page, '完成');
  // Clears the first day only after it was set, which is why `timeFrom` ends as null.
  await press(page, '重置');
  await page.getByLabel('结束日期').tap();
  await press(page, '完成');
  await press(page, '确定');
  await expect(page.locator('output')).toContainText('{ "timeFrom": null, "timeTo": "2026-05-04" }');
});

test('a panel leaves the page in sight, and a tap there closes it', async ({ page }) => {
  await press(page, 'filter');
  const panel = page.locator('page-search-content');
  // Polled because the panel slides in. At rest it covers x from 75 to 375, so the tap at 30 hits
  // the strip of page left free.
  await expect.poll(() => panel.boundingBox()).toMatchObject({ x: 75, y: 0, width: 300, height: 812 });
  await page.touchscreen.tap(30, 400);
  await expect(panel).toHaveCount(0);
});
