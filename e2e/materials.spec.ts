/*
 * Follows one purchasing application from entry to deletion. The state is changed from outside
 * between visits, and each time the page is left and reopened to see which actions the new state
 * offers. The same card, form and editor locators serve throughout, so the application has to stay
 * first in its list.
 */
import { expect, press, test } from './app';

test('a purchasing application adds up to the cent, and its state decides what can be done with it', async ({
  app,
  page,
}) => {
  await app.open('inventory-system', '13800000002');
  await press(page, '采购申请单');
  await press(page, '新增');
  const form = page.locator('page-purchasing-apply-add');
  const editor = page.locator('page-material-select-number');

  await press(page, '添加');
  await page.getByLabel('物料编码').tap();
  await page.getByPlaceholder('请输入物料信息名称').fill('六类网线');
  await page.getByRole('radio', { name: '六类网线' }).tap();
  await press(page, '确定');
  await page.getByLabel('申请数量').fill('2.5');
  await editor.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByText('请输入整数，且大于或等于0')).toBeVisible();
  await page.getByLabel('申请数量').fill('7');
  // 7 pieces at 1.335 make 9.345. The third decimal must survive here, in the form's total and on
  // the saved document.
  await expect(editor).toContainText('9.345');
  await editor.getByRole('button', { name: '保存' }).tap();
  await expect(form).toContainText('总数量：7　合计：9.345');
  await press(page, '保存');

  const card = page.locator('app-document-card').first();
  await expect(card).toContainText('六类网线');
  await expect(card).toContainText('审核中');
  // The code is kept to recognise this application after deletion, when another one for the same
  // material could come first.
  const docCode = await card.getByRole('heading').innerText();
  await card.tap();
  const view = page.locator('page-purchasing-apply-detail');
  await expect(view).toContainText('合计：9.345');
  await expect(page.getByRole('button', { name: '更多' })).toHaveCount(1);

  // Decided while the detail page is open, so going back must refresh the list for the card to
  // show the refusal.
  await app.tell('decide', { status: 2 });
  await view.getByRole('button', { name: '返回' }).tap();
  await expect(card).toContainText('审批不通过');
  await card.tap();
  await view.locator('ion-header').getByRole('button', { name: '更多' }).tap();
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  await press(page, '修改');
  await expect(page.getByLabel('物料编码')).toHaveText('WL2005');
  await page.getByLabel('申请数量').fill('10');
  await editor.getByRole('button', { name: '保存' }).tap();
  await press(page, '保存');
  // 10 × 1.335 = 13.35, so both totals must follow the corrected quantity.
  await expect(view).toContainText('总数量：10　合计：13.35');

  // In this state the test deletes the application, where after the refusal it could edit it.
  await app.tell('decide', { status: 5 });
  await view.getByRole('button', { name: '返回' }).tap();
  await card.tap();
  await view.locator('ion-header').getByRole('button', { name: '更多' }).tap();
  await page.getByRole('menuitem', { name: '删除' }).tap();
  await press(page, '确定');
  await expect(page.getByText('删除成功')).toBeVisible();
  await expect(card).not.toContainText(docCode);
});
