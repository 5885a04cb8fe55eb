/*
 * Tries shared widgets in the gallery, where the part of the address after # picks the sample, so
 * that no walk through the app is needed to reach them. The picker and the form in steps write
 * their result to an output element. The tests read it to see what a caller would receive.
 */
import { expect, press, tapTwice, test } from './app';

test('a picker can be searched and filtered, and keeps its marked row meanwhile', async ({ app, page }) => {
  await page.goto(`${app.address}gallery/#picker`);
  const rows = page.getByRole('radio');
  const result = page.locator('output');
  await expect(rows).toHaveCount(24);
  await press(page, '确定');
  await expect(result).toHaveText('{}');

  await rows.filter({ hasText: '白板笔 3' }).tap();
  // Typing key by key narrows the list while the text grows. The marked 白板笔 3 is not among the
  // five rows left of 24, yet 确定 must still return it.
  await page.getByPlaceholder('请输入物料信息名称').pressSequentially('硒鼓', { delay: 50 });
  await expect(rows).toHaveText(['硒鼓 2', '硒鼓 7', '硒鼓 12', '硒鼓 17', '硒鼓 22']);
  await press(page, '确定');
  await expect(result).toContainText('白板笔 3');

  await press(page, '筛选');
  await expect(page.getByPlaceholder('请输入物料名称')).toHaveValue('硒鼓');
  // The quick search has been carried into the filter as 硒鼓. Unless it is cleared, it would
  // exclude 白板笔 3, the row with the code 0003.
  await press(page, '重置');
  await page.getByPlaceholder('请输入物料编码').fill('0003');
  await page.keyboard.press('Enter');
  await expect(rows).toHaveText(['白板笔 3']);
  await expect(rows).toBeChecked();
});

test('a form in steps does not go on from an empty step, and its lines keep fields that their editor lacks', async ({
  app,
  page,
}) => {
  await page.goto(`${app.address}gallery/#steps`);
  await page.getByRole('tab', { name: '附件' }).tap();
  await expect(page.getByText('请输入姓名')).toBeVisible();
  await page.getByPlaceholder('请输入姓名').fill('欧阳静怡');
  await page.getByLabel('主部门').tap();
  await press(page, '财务部');
  await press(page, '确 定');
  await page.getByLabel('职位').tap();
  await press(page, '出纳');
  await press(page, '下一步');

  await press(page, '更多');
  // The first round types 1 and cancels, so the second must find 18000 again. Only the confirmed
  // 21000 reaches the total.
  for (const [salary, closes] of [
    ['1', '取消'],
    ['21000', '确定'],
  ] as const) {
    await press(page, '修改');
    await expect(page.getByPlaceholder('请输入薪资')).toHaveValue('18000');
    await page.getByPlaceholder('请输入薪资').fill(salary);
    await press(page, closes);
  }
  await expect(page.getByText('合计：21000')).toBeVisible();
  await expect(page.getByText('离职原因')).toBeVisible();
  await press(page, '添加工作经历');
  await page.getByPlaceholder('请输入公司名称').fill('宁波甬江物流有限公司');
  await press(page, '确定');
  await page.getByRole('button', { name: '删除' }).last().tap();
  await press(page, '下一步');

  const sent = JSON.parse(await page.locator('output').innerText());
  expect(sent.form).toMatchObject({ deptName: '财务部', positionName: '出纳' });
  // The editor offers no field for reasonLeave, so its values must be merged into the line rather
  // than replace it.
  expect(sent.jobs).toMatchObject([{ id: 'job-1', salary: '21000', reasonLeave: '个人发展' }]);
  expect(sent.removed).toMatchObject([{ id: '', company: '宁波甬江物流有限公司' }]);
});

test('a hurried second tap does not delete a second line', async ({ app, page }) => {
  await page.goto(`${app.address}gallery/#documents`);
  for (const _ of [3, 4]) await press(page, '添加');
  const remove = page.getByRole('button', { name: '删除' });
  await expect(remove).toHaveCount(4);
  await tapTwice(remove.first());
  // Of three taps two count: 4 lines, less one for the double tap and one for this, leave 2.
  await remove.first().tap();
  await expect(remove).toHaveCount(2);
});

test('a stored choice that the list no longer offers is kept', async ({ app, page }) => {
  await page.goto(`${app.address}gallery/#forms`);
  const decoration = page.getByLabel('装修');
  await expect(decoration).toContainText('简装, loft');
  await decoration.tap();
  // This takes 简装 off again. The list has no box for loft, so the picker has to carry it through.
  await page.getByRole('checkbox', { name: '简装' }).tap();
  await page.getByRole('checkbox', { name: '精装' }).tap();
  await press(page, '确定');
  await expect(decoration).toContainText('精装, loft');
});
