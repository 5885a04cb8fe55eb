/*
 * Orders goods from a supplier created on the way, then changes an order that has partly arrived.
 * The supplier's rate of 17 percent runs through the first half, from the editor to the request
 * that saves the order.
 */
import { expect, press, test } from './app';

test('an order is calculated with the tax of its supplier, and keeps what has arrived when it is changed', async ({
  app,
  page,
}) => {
  await app.open('purchase-order', '13800000002');
  await press(page, '新增');
  const form = page.locator('page-purchase-order-add');

  const newSupplier = page.locator('page-purchase-way-add');
  await page.getByLabel('采购渠道').tap();
  await press(page, '新增');
  await page.getByLabel('渠道名称').fill('余杭绿植租摆');
  await page.getByLabel('增值税税率').fill('17');
  await press(newSupplier, '添加');
  await press(page, '确定');
  await expect(page.getByText('请输入联系人')).toBeVisible();
  await press(newSupplier, '保存');
  // A contact left incomplete blocks saving, so it is deleted before the next try.
  await expect(page.getByText('联系人1的信息没有输入完整')).toBeVisible();
  await press(newSupplier, '删除');
  await press(newSupplier, '保存');
  await page.getByRole('radio', { name: '余杭绿植租摆' }).tap();
  await press(page, '确定');
  await expect(page.getByLabel('采购渠道')).toHaveText('余杭绿植租摆');
  await press(form, '保存');
  await expect(page.getByText('请添加采购订单明细')).toBeVisible();

  const editor = page.locator('page-purchase-order-add-material');
  await press(form, '添加');
  await expect(page.getByLabel('税率')).toHaveValue('17');
  await page.getByLabel('物料编码').tap();
  await page.getByRole('radio', { name: 'A4 打印纸' }).tap();
  await press(page, '确定');
  // The price of 21.8 plus 17 percent is 25.506, shown as 25.51.
  await expect(editor).toContainText('25.51');
  await press(editor, '历史价格');
  const prices = page.locator('page-purchase-history-price');
  await expect(prices).toContainText('21.8');
  await press(prices, '返回');
  await page.getByLabel('数量').fill('7');
  await page.getByLabel('成交单价').fill('2.5');
  await press(editor, '保存');
  // 7 times 2.5 is 17.5, and with tax 20.475, which the app gives as 20.47 both here and in the
  // request.
  await expect(form).toContainText('总数量：7　合计：20.47');
  // Listening starts before the press, or the request could pass unseen.
  const order = page.waitForRequest('**/purchaseOrder/add');
  await press(form, '保存');
  expect((await order).postDataJSON()).toMatchObject({ cost: 20.47, itemList: [{ models: '70g/80g 双面' }] });
  await expect(page.locator('app-document-card').first()).toContainText('A4 打印纸');

  // A document that failed to load has all its actions after a reload.
  const view = page.locator('page-purchase-order-detail');
  // Set before the tap, so the document's own calls fail. They have to be let through again before
  // the reload.
  await page.route('**/rest/erp/**', (call) => call.abort());
  await page.locator('app-document-card', { hasText: '部分到货' }).first().tap();
  await press(page, '确定');
  await page.unroute('**/rest/erp/**');
  await press(view, '重新加载');
  const menu = view.locator('ion-header').getByRole('button', { name: '更多' });
  const arrived = view.locator('.pair', { hasText: '到货数量' }).first();
  await expect(arrived).toContainText('6');
  await menu.tap();
  await expect(page.getByRole('menuitem')).toHaveText(['变更', '生成入库申请']);
  await page.getByRole('menuitem', { name: '变更' }).tap();
  await press(form, '保存');
  await expect(menu).toHaveCount(0);
  // The 6 pieces that had arrived have to survive the saved change, while the menu disappears.
  await expect(arrived).toContainText('6');
});
