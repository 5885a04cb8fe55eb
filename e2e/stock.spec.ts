/*
 * Plays the keeper of a stockroom: stock records with their levels, applications for restocking,
 * and cards for fixed assets. The first walk is a chain around one record, 安全帽 in 行政用品间, whose
 * numbers later steps expect to find. Calls that fail or return changed data are arranged through
 * app.tell right before the step that makes them. The small helpers at the top cover choosing from
 * a list and saving with its two dialogs.
 */
import { Page } from '@playwright/test';
import { expect, test } from './app';

/**
 * Takes the last button of that name, because a dialog or upper page stands later in the document
 * than what it covers.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().tap();

const pick = async (page: Page, label: string, name: string) => {
  await page.getByLabel(label).tap();
  await page.getByRole('radio', { name }).tap();
  await press(page, '确定');
};

const confirmSave = async (page: Page) => {
  await press(page, '保存');
  await expect(page.getByText('是否保存')).toBeVisible();
  // The first 确定 answers the question, the one below closes the notice of success, which would
  // otherwise cover the next step.
  await press(page, '确定');
  await expect(page.getByText('操作成功')).toBeVisible();
  await press(page, '确定');
};

test('stock is set up in a warehouse, kept between its levels and found by category', async ({
  app,
  page,
}) => {
  await app.open('inventory-system', '13800000002');
  await press(page, '当前库存');
  await press(page, '新增');
  await pick(page, '仓库名称', '滨江总仓');
  await pick(page, '物料编码', '安全帽');
  await expect(page.getByLabel('最高库存')).toHaveValue('200');
  // Levels belong to an item in a warehouse, so a change of the warehouse alone has to replace the
  // 200 of the former one.
  await pick(page, '仓库名称', '行政用品间');
  await expect(page.getByLabel('最高库存')).toHaveValue('0');
  await page.getByLabel('初始化库存').fill('12');
  // The initial stock is copied into the current stock, which can then be changed on its own to
  // 10.
  await expect(page.getByLabel('当前库存')).toHaveValue('12');
  await page.getByLabel('当前库存').fill('10');
  await confirmSave(page);

  // A colleague takes two out while somebody sets a level of the same stock.
  await press(page, '新增');
  await pick(page, '仓库名称', '行政用品间');
  await pick(page, '物料编码', '安全帽');
  await page.getByLabel('最高库存').fill('30');
  // The form was filled while the stock was 10; 10 less the two taken out is 8. Saving must use
  // this fresh count, as the cards are expected to show 8 further down.
  await app.tell('answers', { call: 'GET rest/erp/inventory/getInventoryByMap', object: { currentNum: 8 } });
  await confirmSave(page);

  await page.getByRole('tab', { name: '按分类' }).tap();
  await press(page, '下级');
  await press(page, '绿化养护');
  await expect(page.getByText('改分类下没有物料')).toBeVisible();
  await press(page, '确定');
  await press(page, '全部');
  // The first list for this category fails, so the page has to offer 重新加载, which asks again.
  await app.tell('answers', { call: 'POST rest/erp/inventory/list', status: 3 });
  await press(page, '劳保用品');
  await press(page, '重新加载');
  const card = page.locator('app-stock-cards .card').filter({ hasText: /安全帽.*行政用品间/ });
  await card.getByText('当前库存8').tap();

  await press(page, '更多');
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  await expect(page.getByLabel('当前库存')).toBeDisabled();
  await page.getByLabel('最低库存').fill('2.5');
  await press(page, '保存');
  await expect(page.getByText('只能输入自然数')).toBeVisible();
  await page.getByLabel('最低库存').fill('5');
  // A stock that cannot be loaded again is not saved as it was shown.
  const call = 'GET rest/erp/inventory/getInventoryByMap';
  await app.tell('answers', { call, status: 1, message: '库存正在盘点' });
  await press(page, '保存');
  await press(page, '确定');
  await expect(page.getByText('库存正在盘点')).toBeVisible();
  await press(page, '确定');
  // The failed attempt left the form open with its entries, so the same 5 can be saved now.
  await confirmSave(page);
  await card.getByText('当前库存8').tap();
  await expect(page.locator('page-current-inventory-view')).toContainText('最低库存5');
});

test('a restock application for selected stock adds up to the cent', async ({ app, page }) => {
  await app.open('inventory-system', '13800000002');
  await press(page, '当前库存');
  await press(page, '补库');
  // The second search replaces the list that the first item was marked in. Both marks must
  // survive, since the application below needs two lines.
  for (const name of ['六类网线', '抽纸']) {
    await press(page, '筛选');
    await page.getByPlaceholder('请输入物料名称').fill(name);
    await press(page, '搜索');
    // At the edge of the card, where a thumb easily lands.
    const card = page.locator('app-stock-cards .card', { hasText: name });
    await card.first().tap({ position: { x: 30, y: 4 } });
  }
  await press(page, '补库');
  const form = page.locator('page-current-inventory-supplement');
  await press(page, '保存');
  await expect(page.getByText('请输入补库数量')).toBeVisible();
  // entries() pairs the place of a line with its quantity: 3 for the first line, 1 for the second.
  for (const [place, quantity] of ['3', '1'].entries()) {
    await form.getByRole('button', { name: '编辑' }).nth(place).tap();
    await page.getByPlaceholder('请输入申请数量').fill(quantity);
    await press(page, '确定');
  }
  await expect(form).toContainText('小计4.01');
  // With 4.01 for one line, a total of 6.46 leaves 2.45 for the other.
  await expect(form).toContainText('合计：6.46');
  await press(page, '保存');
  await press(page, '确定');

  // The tap is confined to this page, because other pages in the stack may have a 返回 button too.
  await page.locator('page-current-inventory').getByRole('button', { name: '返回' }).tap();
  await press(page, '采购申请单');
  await expect(page.locator('app-document-card').first()).toContainText('补库申请');
});

test('each fixed asset that came into stock gets a card', async ({ app, page }) => {
  await app.open('fixed-assets-warn', '13800000002');
  const cabinet = page.getByRole('button', { name: '四门文件柜' }).first();
  // Several rows may name the same cabinet. The order number read here lets the last step check
  // that this very entry has left the list once its count has gone from 1 to 0.
  const order = /RK\d+/.exec(await cabinet.innerText())?.[0] ?? '';
  await cabinet.tap();
  const line = page.locator('page-fixed-assets-warn-view');
  await expect(line).toContainText('未录卡片数量1');
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '录入' }).tap();
  await press(page, '保存');
  await expect(page.getByText('请输入资产编码')).toBeVisible();
  await page.getByLabel('资产编码').fill('99000001');
  await confirmSave(page);
  await expect(line).toContainText('未录卡片数量0');
  await line.getByRole('button', { name: '返回' }).tap();
  await expect(page.getByRole('button', { name: order })).toHaveCount(0);
});
