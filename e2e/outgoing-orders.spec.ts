/*
 * Books goods out of a warehouse, first by a free order and then by an order made from an
 * application. Both tests push a quantity over its limit, attach the signed form, and lose the
 * reply to the booking although the server has carried it out. What the pages offer afterwards
 * shows whether they follow the server. Locators are tied to their page element because buttons of
 * the same name stand on several pages.
 */
import { Page } from '@playwright/test';
import { expect, loseReply, pickPhotos, press, test } from './app';

/**
 * The names tell the picked photos apart here. The form lists them under numbered names of its
 * own, so the second one is looked for as 图片2.jpg.
 */
async function attach(page: Page, ...names: string[]) {
  await press(page, '新增附件');
  await pickPhotos(page, ...names);
}

test('an outgoing order takes no more than there is, needs a signed form, and gives back what is revoked', async ({
  app,
  page,
}) => {
  await app.open('outgoing-table', '13800000002');
  const card = page.locator('app-document-card').first();
  const form = page.locator('page-add-outgoing-table');
  const editor = page.locator('page-add-outgoing-detail');
  const view = page.locator('page-view-outgoing-table');
  const enter = async (quantity: string) => {
    await editor.getByRole('textbox').fill(quantity);
    await editor.getByRole('button', { name: '保存' }).tap();
  };
  const choose = async (item: string) => {
    await view.locator('ion-header').getByRole('button', { name: '更多' }).tap();
    await page.getByRole('menuitem', { name: item }).tap();
  };

  await press(page, '新增');
  await page.getByLabel('出库类型').tap();
  await press(page, '销售出库');
  await press(page, '添加');
  await page.getByLabel('物料编码').tap();
  await page.getByPlaceholder('请输入物料信息名称').fill('六类网线');
  await page.getByRole('radio', { name: '六类网线' }).tap();
  await press(page, '确定');
  await page.getByLabel('出库仓库').tap();
  await page.getByRole('radio', { name: '滨江总仓' }).tap();
  await press(page, '确定');
  // More than the stock holds. Later 10 is accepted, which needs the 7 that are booked out in
  // between to have come back.
  await enter('11');
  await expect(page.getByText('数量不能大于库存数量')).toBeVisible();
  await press(page, '确定');
  await enter('7');
  // One piece costs 1.335, so 7 make 9.345 and, after the change, 10 make 13.35. The sum is not
  // rounded to cents.
  await expect(form).toContainText('总数量：7　合计：9.345');

  await press(page, '保存并出库');
  await expect(page.getByText('请上传领用确认签字表')).toBeVisible();
  await attach(page, 'front', 'back');
  await expect(form.getByRole('button', { name: '图片2.jpg' })).toBeVisible();
  await press(page, '保存并出库');

  await expect(card).toContainText('已审核');
  await card.tap();
  await expect(view.getByRole('button', { name: '图片2.jpg' })).toBeVisible();
  await choose('撤销出库');
  await expect(card).toContainText('未审核');

  await card.tap();
  await choose('编辑');
  await press(page, '修改');
  await enter('10');
  // While the changed order has not loaded, the old version must not be booked out.
  await app.tell('answers', { call: 'GET rest/erp/delivered/getDelivered', http: 500 });
  await press(page, '保存');
  await press(page, '确定');
  await expect(view.getByRole('button', { name: '更多' })).toHaveCount(0);
  await press(page, '重新加载');
  await expect(view).toContainText('数量：10　合计：13.35');
  // The server books it out, but the reply is lost.
  await loseReply(page, '**/delivered/audit');
  await choose('确认出库');
  await expect(page.getByText('没有收到处理结果')).toBeVisible();
  await press(page, '确定');
  // This menu item is offered for an order that is booked out. Finding it shows that the page has
  // learnt the state from the server in spite of the lost reply.
  await choose('撤销出库');
  await expect(card).toContainText('未审核');
});

test('what an application asks for goes out once, from the warehouse that is picked', async ({
  app,
  page,
}) => {
  await app.open('outgoing-task', '13800000002');
  const task = page.locator('app-document-card', { hasText: '部分出库' }).first();
  // Read before the booking, since the card is expected to leave the list and its number is needed
  // for the last check.
  const docCode = await task.getByRole('heading').innerText();
  await task.tap();
  await page.locator('app-more-menu button').tap();
  await page.getByRole('menuitem', { name: '生成出库单' }).tap();
  const form = page.locator('page-add-outgoing');
  const editor = page.locator('page-add-outgoing-detail');
  // Of the 6 that were applied for, 2 are already out, so the new order proposes the remaining 4.
  await expect(form).toContainText('总申请：6　总出库：2　总数量：4　合计：4766.45');
  await press(page, '保存');
  await expect(page.getByText('请选择出库仓库')).toBeVisible();

  // The warehouse is chosen line by line. The second line also tries 4, one more than its limit of
  // 3, before it is saved.
  for (const place of [0, 1]) {
    await form.getByRole('button', { name: '修改' }).nth(place).tap();
    await page.getByLabel('出库仓库').tap();
    await page.getByRole('radio', { name: '滨江总仓' }).tap();
    await press(page, '确定');
    if (place) {
      await editor.getByRole('textbox').fill('4');
      await editor.getByRole('button', { name: '保存' }).tap();
      await expect(page.getByText('请输入小于或等于3')).toBeVisible();
      await press(page, '确定');
      await editor.getByRole('textbox').fill('3');
    }
    await editor.getByRole('button', { name: '保存' }).tap();
  }
  await attach(page, 'signed');
  await loseReply(page, '**/delivered/addAndAudit');
  // The first attempt is booked but its reply is lost. The second is refused because the
  // application is used up, so the goods do not go out twice.
  for (const message of ['没有收到处理结果', '出库数量超过领用申请']) {
    await press(page, '保存并出库');
    await expect(page.getByText(message)).toBeVisible();
    await press(page, '确定');
  }
  for (const left of [form, page.locator('page-view-application-form')])
    await left.getByRole('button', { name: '返回' }).tap();
  await expect(page.getByText('出库物料统计')).toBeVisible();
  // An empty list would satisfy the next check at once, so a card has to be there first.
  await expect(page.locator('app-document-card').first()).toBeVisible();
  await expect(page.getByText(docCode)).toHaveCount(0);
});
