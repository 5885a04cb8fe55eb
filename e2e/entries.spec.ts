/*
 * Plans the entry of a new employee and confirms it, following the card's state from 待入职 to 已入职.
 * The planned date and the actual one are entered in separate forms, each of which ends with a
 * question and a message to confirm.
 */
import { expect, press, test } from './app';

test('the entry of a new employee is planned and then confirmed', async ({ app, page }) => {
  await app.open('entry-manage', '13800000002');
  await press(page, '新增');
  await page.getByLabel('姓名').fill('简一凡');
  await page.getByLabel('手机号码').fill('13857102299');
  await press(page, '保存');
  await expect(page.getByText('请选择部门').last()).toBeVisible();
  await page.getByLabel('部门').tap();
  for (const name of ['人力资源部', '确 定']) await press(page, name);
  await page.getByLabel('职位').tap();
  await press(page, '招聘专员');
  await page.getByLabel('试用期工资').fill('8000');
  await page.getByLabel('转正后工资').fill('9500');
  await page.getByLabel('预计入职日期').tap();
  await press(page, '完成');
  await press(page, '保存');
  // Two dialogs follow each other, and both are closed with 确定. The texts name them for the reader
  // and are not checked.
  for (const _ of ['是否保存', '操作成功']) await press(page, '确定');

  const entry = page.locator('page-entry-manage .card', { hasText: '简一凡' });
  await expect(entry).toContainText('待入职');
  await entry.tap();
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '确认入职' }).tap();
  await page.getByLabel('实际入职日期').tap();
  await press(page, '完成');
  await press(page, '确认入职');
  for (const _ of ['是否确认入职', '操作成功']) await press(page, '确定');
  await expect(entry).toContainText('已入职');
});
