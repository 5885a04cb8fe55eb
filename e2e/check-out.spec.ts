/*
 * Follows a tenant who leaves rooms from the application through the settlement to the refund, and
 * then covers missing data, a recall and the invoice details of a second company. The card 3幢-801
 * starts without an application, while 3幢-802 already has one, which lets the later tests begin at
 * the settlement. Where the sent data matter, waitForRequest is called before the tap and awaited
 * after it, because it sees only requests that start later.
 */
import { expect, test } from './app';

test('a tenant applies to leave rooms, and has the deposit refunded to another account', async ({
  app,
  page,
}) => {
  await app.open('checkoutappy');
  const rooms = page.locator('.card', { hasText: '3幢-801' });
  // Names match as substrings unless exact is set, so this one would also find 查看退房申请, the button
  // that the card shows after the application.
  await rooms.getByRole('button', { name: '退房申请' }).tap();

  const form = page.locator('page-checkoutappy-add');
  await expect(form.getByText('HT20250012')).toBeVisible();
  await form.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByText('请输入申请人')).toBeVisible();
  await form.getByPlaceholder('请输入姓名').fill('陈宇');
  await form.getByRole('button', { name: '退房日期' }).tap();
  await page.getByRole('button', { name: '完成' }).tap();
  await form.getByLabel('退房理由').tap();
  // They are sent in the order of the list, not in that of the ticks.
  await page.getByRole('checkbox', { name: '迁往其他城市' }).tap();
  await page.getByRole('checkbox', { name: '合同到期' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  const applied = page.waitForRequest(/checkOutApply\/add/);
  await form.getByRole('button', { name: '保存' }).dblclick();
  // The telephone was never filled in, and it goes as an empty string instead of being left out.
  // toMatchObject lets the body have further fields.
  expect((await applied).postDataJSON()).toMatchObject({
    id: null,
    locateBillId: 'hand-over-12',
    roomCode: '801',
    telephone: '',
    checkOutReason: 'EXPIRE,MOVE',
  });
  await expect(page.getByText('申请成功！')).toBeVisible();

  await expect(rooms.getByRole('button', { name: '查看退房申请' })).toBeVisible();
  await rooms.tap();
  const detail = page.locator('page-checkoutappy-detail');
  await detail.getByRole('button', { name: '更多' }).tap();
  await detail.getByRole('menuitem', { name: '查看退房申请' }).tap();
  // The text of the section tells the lease settlement from the property settlement, which has a
  // refund button with the same name.
  const statement = page.locator('page-checkoutappy-view section', { hasText: '租赁结算单' });
  await statement.getByRole('button', { name: '申请退费' }).tap();

  const refund = page.locator('page-checkoutappy-refund');
  await expect(refund.getByLabel('银行账号')).toHaveValue('571911027410308');
  await refund.getByLabel('退费项目名称').tap();
  await page.getByRole('button', { name: '保证金' }).tap();
  await expect(refund.getByText('35919.5')).toBeVisible();
  // Another account than the one on file is what makes the save ask for a code by text message.
  // The next test keeps the account and is done after 保存.
  await refund.getByLabel('银行账号').fill('6222021202041701419');
  await refund.getByRole('button', { name: '保存' }).tap();
  // A code without its token could not be checked, so it was not sent.
  await app.tell('answers', { call: 'GET rest/portal/captcha/sendSmsTenantry', object: null });
  await refund.getByRole('button', { name: '获取短信验证码' }).tap();
  await page.getByRole('alertdialog').getByRole('button', { name: '确定' }).tap();
  // The first request was answered with null and ended in an alert without a countdown. Only this
  // one starts the 60 seconds.
  await refund.getByRole('button', { name: '获取短信验证码' }).tap();
  await expect(refund.getByText('60s')).toBeVisible();
  // The phone's back button closes the box only, and the code stays sent.
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  await page.goBack();
  await refund.getByRole('button', { name: '保存' }).tap();
  // The countdown went on while the box was closed, so the number of seconds left is not fixed and
  // the pattern takes any.
  await expect(refund.getByText(/重新发送\s*\(\d+s\)/)).toBeVisible();
  const code = refund.getByPlaceholder('请输入手机验证码');
  // A wrong code leaves the box open, so the right one goes into the same field.
  await code.fill('000000');
  await refund.getByRole('button', { name: '确定' }).tap();
  await expect(page.getByText('验证码错误')).toBeVisible();
  await code.fill('123456');
  // Called only after the wrong code was refused, so that the request caught here belongs to the
  // right one.
  const refunded = page.waitForRequest(/checkOutReturnPremium\/add/);
  await refund.getByRole('button', { name: '确定' }).tap();
  expect((await refunded).postDataJSON()).toMatchObject({
    code: 'BZJ',
    name: '保证金',
    money: 35919.5,
    accountNo: '6222021202041701419',
    accountBankName: '招商银行',
  });
  await expect(page.getByText('申请退费成功！')).toBeVisible();
});

test('a refund to the account on file needs no code, and water and power no amount', async ({
  app,
  page,
}) => {
  await app.open('checkoutappy');
  await page.locator('.card', { hasText: '3幢-802' }).getByRole('button', { name: '查看退房申请' }).tap();
  await page.locator('section', { hasText: '物业结算单' }).getByRole('button', { name: '申请退费' }).tap();
  const refund = page.locator('page-checkoutappy-refund');
  await expect(refund.getByText('对公账户')).toBeVisible();
  await refund.getByLabel('退费项目名称').tap();
  // The deposit is offered for the lease settlement, not for the property settlement opened here.
  await expect(page.getByRole('button', { name: '保证金' })).toHaveCount(0);
  await page.getByRole('button', { name: '水电费' }).tap();
  await refund.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByText('申请退费成功！')).toBeVisible();
});

test('a settlement or a refund with missing data offers to load it again', async ({ app, page }) => {
  // The route handler reads this variable at each request. Changing it therefore decides what the
  // next load gets, without a new route.
  let lacks = true;
  await page.route(/listForIds|getTenantrys/, async (route) => {
    const reply = await route.fetch();
    const { object } = (await reply.json()) as { object: object };
    // The real reply is fetched first because its shape decides what "missing" looks like: a list
    // turns into null, and an object into one whose tenantry is null. The status stays 0, so the
    // app has to notice the gap by itself.
    const empty = Array.isArray(object) ? null : { tenantry: null };
    await route.fulfill({ json: { status: 0, object: lacks ? empty : object } });
  });
  await app.open('checkoutappy');
  await page.locator('.card', { hasText: '3幢-802' }).getByRole('button', { name: '查看退房申请' }).tap();
  const lease = page.locator('page-checkoutappy-view section', { hasText: '租赁结算单' });
  const reload = page.getByRole('button', { name: '重新加载' });

  await lease.getByRole('button', { name: '查看' }).tap();
  await expect(reload).toBeVisible();
  await expect(page.getByText('欠款账单')).toHaveCount(0);
  lacks = false;
  await reload.tap();
  // The pattern wants a digit from 1 to 9 after the caption, so a count of 0 would not pass as
  // loaded.
  await expect(page.getByText(/欠款账单 [1-9]/)).toBeVisible();
  await page.locator('page-checkoutappy-statement-view').getByRole('button', { name: '返回' }).tap();

  lacks = true;
  await lease.getByRole('button', { name: '申请退费' }).tap();
  await expect(reload).toBeVisible();
  // While the data is incomplete the form cannot be saved, as its button is not there at all.
  await expect(page.getByRole('button', { name: '保存' })).toHaveCount(0);
  lacks = false;
  await reload.tap();
  await expect(page.getByLabel('银行账号')).toHaveValue('571911027410308');

  // An amount that failed to load is not shown as 0.
  await app.tell('answers', { call: 'GET rest/property/checkOutReturnPremium/getReturnMoney', http: 500 });
  const item = page.getByLabel('退费项目名称');
  await item.tap();
  await page.getByRole('button', { name: '保证金' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(page.getByText('退费金额')).toHaveCount(0);
  // Choosing the same item again asks for the amount once more, and this time it arrives. The
  // failed try must not keep the item from being chosen again.
  await item.tap();
  await page.getByRole('button', { name: '保证金' }).tap();
  await expect(page.getByText('退费金额')).toBeVisible();
});

test('an application is recalled', async ({ app, page }) => {
  // The server may say with a status of its own that there are no settlements yet.
  await app.tell('answers', {
    call: 'GET rest/property/checkOutStatement/getOutStatementByCheckOutId',
    status: 1,
  });
  await app.open('checkoutappy');
  await page.locator('.card', { hasText: '3幢-802' }).getByRole('button', { name: '查看退房申请' }).tap();
  await page.getByRole('button', { name: '更多' }).tap();
  await page.getByRole('menuitem', { name: '撤回申请' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(page.getByText('撤回成功')).toBeVisible();
  // The recall also closes the page of the application. toHaveCount waits until the page has left
  // the document.
  await expect(page.locator('page-checkoutappy-view')).toHaveCount(0);
});

test('a company without invoice details is asked for those that its kind of invoice needs', async ({
  app,
  page,
}) => {
  await app.open('');
  // Switching to a company that lacks invoice details opens the panel used below.
  await page.getByRole('button', { name: '杭州云帆信息技术有限公司' }).tap();
  await page.getByRole('button', { name: '浙江远图文化创意有限公司' }).tap();
  const panel = page.locator('page-lease-relation-modify');
  await panel.getByLabel('纳税人识别号').tap();
  await panel.getByLabel('纳税人识别号').fill('91330108MA2B0TW51K');
  // A 专用发票 needs the registered address and a 普通发票 does not. With the same tax number the first
  // submission is refused and the second one is sent.
  await panel.getByRole('radio', { name: '专用发票' }).tap();
  await panel.getByRole('button', { name: '提交' }).tap();
  await expect(page.getByText('请输入注册地址')).toBeVisible();
  await panel.getByRole('radio', { name: '普通发票' }).tap();
  await panel.getByLabel('开票备注').fill('按月开票');
  const saved = page.waitForRequest(/maintainInvoiceInfo/);
  await panel.getByRole('button', { name: '提交' }).tap();
  // The address was left empty, and it is sent as null, not as an empty string.
  expect((await saved).postDataJSON()).toMatchObject({ id: 'tenancy-2', registeredAddress: null });
  await expect(page.getByText('变更公司名称可能需要楼宇审核，请等待审核')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(panel).toHaveCount(0);
});
