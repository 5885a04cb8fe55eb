/*
 * Drives stock documents through their lists, forms and detail pages: correcting, confirming,
 * putting into stock and undoing that. Most steps go through the menu in a page's header, which
 * take opens. The steps of a test build on each other, as each leaves the document in the state
 * that the next one needs. The first test also keeps a second page open, so that one user can act
 * on a document that another has changed meanwhile.
 */
import { Page } from '@playwright/test';
import { expect, press, test } from './app';

/**
 * The header locator can match buttons on several pages at once, and a tap on more than one match
 * fails, so the last is taken. The menu item is found by part of its name.
 */
async function take(page: Page, step: string) {
  await page.locator('ion-header').getByRole('button', { name: '更多' }).last().tap();
  await page.getByRole('menuitem', { name: step }).tap();
}

test('an arrival can be corrected until it is confirmed, once', async ({ app, page, otherApp }) => {
  await app.open('inventory-system', '13800000002');
  await press(page, '入库申请');
  // Counting starts at 0, so this is the second card. The locator is evaluated again at each use,
  // and therefore follows the list rather than one element.
  const card = page.locator('app-document-card').nth(1);
  await card.getByRole('heading').tap();
  await take(page, '编辑');
  const form = page.locator('page-storage-apply-edit');
  const arrived = page.getByPlaceholder('请输入到货数量');

  await form.getByRole('button', { name: '删除' }).first().tap();
  await press(page, '修改');
  // The dialog accepts -1; the message about the range is expected only after the whole form is
  // saved.
  await arrived.fill('-1');
  await press(page, '确定');
  await press(page, '保存');
  await expect(page.getByText('请输入大于或等于0')).toBeVisible();
  await press(page, '修改');
  await arrived.fill('2.5');
  await press(page, '确定');
  // The total equals the quantity just typed, so no other line adds to it. 103.4 / 2.5 comes to
  // 41.36 for one unit.
  await expect(form).toContainText('总数量：2.5　合计：103.4');
  const colleague = otherApp.page;
  // The colleague has to open the document before it is saved below. Opened later, it would
  // already show 2.5 and there would be no conflict to test.
  await otherApp.open('storage-apply', '13800000002');
  await colleague.locator('app-document-card').nth(1).getByRole('heading').tap();
  await press(page, '保存');

  const view = page.locator('page-storage-apply-detail');
  await expect(view).toContainText('总数量：2.5　合计：103.4');
  // A colleague who still sees the former quantity does not confirm that one.
  await take(colleague, '确认入库申请');
  await press(colleague, '确定');
  await expect(colleague.getByText('单据状态已变更')).toBeVisible();
  await press(colleague, '确定');
  // The test does not navigate here, so closing the message must itself bring the current quantity
  // to the colleague's page.
  await expect(colleague.locator('page-storage-apply-detail')).toContainText('总数量：2.5');
  // Waiting starts before the taps so that a quick request is not missed. The pattern accepts
  // every call beginning with confirm, and the check below settles which one was sent.
  const confirmed = page.waitForRequest('**/receiving/confirm*');
  await take(page, '确认入库申请');
  await press(page, '确定');
  expect((await confirmed).url()).toContain('confirmByorder');
  await expect(card).toContainText('已确认');
  // The colleague's page still offers the action after the document was confirmed, and a second
  // confirmation has to be refused.
  await take(colleague, '确认入库申请');
  await press(colleague, '确定');
  await expect(colleague.getByText('单据状态已变更')).toBeVisible();
  await card.getByRole('heading').tap();
  await view.locator('ion-header').getByRole('button', { name: '更多' }).tap();
  // A list of texts also fixes the number of items, so deleting must be the sole action left.
  await expect(page.getByRole('menuitem')).toHaveText(['删除']);
});

test('materials go into stock with their warehouse and serial numbers, and out again', async ({
  app,
  page,
}) => {
  await app.open('storage-order', '13800000002');
  await press(page, '新增');
  await page.getByLabel('入库类型').tap();
  await press(page, '盘盈');
  await press(page, '保存');
  // A document without a single line is refused.
  await expect(page.getByText('没发现任何可操作的明细数据')).toBeVisible();

  await press(page, '添加');
  const line = page.locator('page-storage-order-add-material');
  await page.getByLabel('物料编码').tap();
  await page.getByRole('radio', { name: '绝缘手套' }).tap();
  await press(page, '确定');
  await page.getByLabel('入库仓库').tap();
  await page.getByRole('radio', { name: '三号楼备件间' }).tap();
  await press(page, '确定');
  // Unlike the arrival above, which took 2.5, this quantity must be whole: 2.5 is refused and 2 is
  // accepted.
  await page.getByLabel('入库数量').fill('2.5');
  await line.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByText('请输入整数，且大于或等于0')).toBeVisible();
  await page.getByLabel('入库数量').fill('2');
  await line.getByRole('button', { name: '修改' }).last().tap();
  await page.getByPlaceholder('请输入序列号').fill('SN-2');
  await press(page, '确定');
  const pieces = line.locator('app-numbered-cards .card');
  // A quantity of 2 gives two cards. The first pattern ends right after the label, so it matches
  // only while that serial number is empty; SN-2 went to the last card.
  await expect(pieces).toHaveText([/序列号\s*$/, /SN-2/]);
  await line.getByRole('button', { name: '保存' }).tap();
  await expect(page.locator('page-storage-order-add')).toContainText('总数量：2');
  await press(page, '保存并入库');

  const card = page.locator('app-document-card').first();
  await expect(card).toContainText('绝缘手套');
  await expect(card).toContainText('已审核');
  await card.getByRole('heading').tap();
  await take(page, '撤销入库');
  await press(page, '确定');
  await expect(card).toContainText('未审核');

  await card.getByRole('heading').tap();
  await take(page, '编辑');
  await press(page, '修改');
  await expect(line).toContainText('SN-2');
  await page.getByLabel('物料编码').tap();
  await page.getByRole('radio', { name: '安全帽' }).tap();
  await press(page, '确定');
  // Choosing another material clears the serial numbers but keeps the two cards, as the quantity
  // is still 2.
  await expect(pieces).toHaveText([/序列号\s*$/, /序列号\s*$/]);
  await page.getByLabel('入库数量').fill('3');
  await expect(pieces).toHaveCount(3);
  // Going back without saving drops the changes, so the document still totals 2 although 3 was
  // typed.
  await line.getByRole('button', { name: '返回' }).tap();
  await expect(page.locator('page-storage-order-add')).toContainText('总数量：2');
});

test('an arrival is limited to what was ordered, is counted on the order, and goes into stock', async ({
  app,
  page,
}) => {
  await app.open('purchase-order', '13800000002');
  const order = page.locator('app-document-card', { hasText: '未到货' }).first().getByRole('heading');
  // The code is read before anything arrives, because the locator depends on the text 未到货 and may
  // find another card once that text changes.
  const orderCode = await order.innerText();
  await order.tap();
  await take(page, '生成入库申请');
  const form = page.locator('page-storage-apply-add');
  const quantity = page.getByPlaceholder('请输入本次到货数量');
  const change = form.getByRole('button', { name: '修改' }).first();

  await change.tap();
  // The line allows at most 5: 6 is refused, and the 3 typed next passes. The total of 25 is then
  // these 3 and 22 from other lines.
  await quantity.fill('6');
  await press(page, '确定');
  await press(page, '保存并提交');
  await expect(page.getByText('请输入小于或等于5')).toBeVisible();
  await change.tap();
  await quantity.fill('3');
  await press(page, '确定');
  await expect(form).toContainText('总数量：25');
  await press(page, '保存并提交');
  await expect(
    page.locator('page-purchase-order-detail .pair', { hasText: '到货数量' }).first(),
  ).toContainText('3');

  await app.tell('decide', { status: 1 });
  await app.start('storage-order');
  // Serves both lists opened from here on, since it looks up the first card afresh each time.
  const card = page.locator('app-document-card').first();
  await expect(card).toContainText(orderCode);
  await card.getByRole('heading').tap();
  await take(page, '撤销入库');
  await press(page, '确定');
  await app.start('storage-apply');
  await card.getByRole('heading').tap();
  // Undoing the stock entry must also take the quantity back on the arrival it came from.
  await expect(page.locator('page-storage-apply-detail')).toContainText('入库数量0');
});
