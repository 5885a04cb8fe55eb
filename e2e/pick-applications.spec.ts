/*
 * Follows applications for materials through the pages that write, show, change and carry them
 * out. The first test is one chain: `app.tell('decide', …)` settles the application between
 * visits, first as written and then as changed, and its document code finds it again among the
 * tasks. The second starts from a material's statistics and compares the total of the new
 * application with the history.
 */
import { Page } from '@playwright/test';
import { expect, press, test } from './app';

/**
 * Searches inside one page element, so that a button of the same name elsewhere in the document is
 * not taken.
 */
const back = (page: Page, name: string) => page.locator(name).getByRole('button', { name: '返回' }).tap();

test('an application for materials is written, changed once it is approved, and carried out as a task', async ({
  app,
  page,
}) => {
  await app.open('inventory-system', '13800000002');
  await press(page, '领用申请单');
  await press(page, '新增');
  const form = page.locator('page-add-application-form');
  const editor = page.locator('page-add-application-detail');

  await press(page, '添加');
  // Choosing a material empties the quantity, so this 12 is lost and the 3 has to be typed
  // afterwards.
  await page.getByLabel('申请数量').fill('12');
  await page.getByLabel('物料编码').tap();
  await page.getByPlaceholder('请输入物料信息名称').fill('六类网线');
  await page.getByRole('radio', { name: '六类网线' }).tap();
  await press(page, '确定');
  await expect(page.getByLabel('申请数量')).toHaveValue('');
  await page.getByLabel('申请数量').fill('3');
  await editor.getByRole('button', { name: '保存' }).tap();
  // The unit price comes to 1.335, so 3 pieces cost 4.005, with all three decimals kept. After the
  // change, 8 pieces cost 10.68.
  await expect(form).toContainText('总数量：3　合计：4.005');
  await press(page, '保存');
  await expect(page.getByText('请选择用途').last()).toBeVisible();
  await page.getByLabel('用途').tap();
  await press(page, '办公');
  await press(page, '保存');

  const list = page.locator('page-user-application-form');
  const card = list.locator('app-document-card').first();
  await expect(card).toContainText('六类网线');
  await expect(card).toContainText('审批中');
  const docCode = await card.getByRole('heading').innerText();
  await card.tap();
  const view = page.locator('page-view-application-form');
  // Nothing is approved yet, but the total already follows from the quantity applied for.
  await expect(view).toContainText('审批数：0　合计：4.005');
  await expect(view).toContainText('申请数量3');
  await back(page, 'page-view-application-form');

  await app.tell('decide', { status: 1 });
  await card.tap();
  await expect(view).toContainText('审批数：3');
  await view.locator('ion-header').getByRole('button', { name: '更多' }).tap();
  await page.getByRole('menuitem', { name: '变更' }).tap();
  await press(page, '修改');
  await page.getByLabel('申请数量').fill('8');
  await editor.getByRole('button', { name: '保存' }).tap();
  await press(page, '保存');
  await expect(view).toContainText('审批数：8　合计：10.68');
  await view.locator('ion-header').getByRole('button', { name: '更多' }).tap();
  // An array compares the number and order of the entries too, so a change under way offers
  // nothing but deletion.
  await expect(page.getByRole('menuitem')).toHaveText(['删除']);
  await view.locator('.beside').tap();
  await back(page, 'page-view-application-form');
  await expect(card).toContainText('变更中');
  await back(page, 'page-user-application-form');

  // This decision is for the change; the one before was for the first version.
  await app.tell('decide', { status: 1 });
  await press(page, '出库任务');
  await page.getByRole('button', { name: docCode }).tap();
  await view.locator('ion-header').getByRole('button', { name: '更多' }).tap();
  await expect(page.getByRole('menuitem')).toHaveText(['生成出库单']);
});

test('a purchasing application is created from the statistics of a material', async ({ app, page }) => {
  await app.open('outgoing-task', '13800000002');
  await page.getByRole('tab', { name: '出库物料统计' }).tap();
  const material = page.locator('page-outgoing-task button.card').first();
  const name = await material.getByRole('heading').innerText();
  await material.tap();
  const view = page.locator('page-view-outgoing-task');
  await expect(view).toContainText(name);
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '新增采购申请' }).tap();

  await press(page, '修改');
  await expect(page.getByLabel('物料编码')).toBeDisabled();
  await page.getByLabel('申请数量').fill('30');
  await page.locator('page-add-history-task-detail').getByRole('button', { name: '保存' }).tap();
  const form = page.locator('page-add-history-task');
  await expect(form).toContainText('总数量：30');
  // The price depends on whichever material came first, so the total is read from the form:
  // "合计：10.68" would give "10.68". The check above has waited for the new quantity, and saving
  // comes after.
  const total = /合计：([\d.]+)/.exec(await form.innerText())?.[1] ?? '';
  await press(page, '保存');
  await expect(page.getByText('保存成功')).toBeVisible();

  await press(page, '更多');
  await page.getByRole('menuitem', { name: '申请历史' }).tap();
  await expect(page.locator('page-outgoing-task-history')).toContainText(`金额${total}`);
});
