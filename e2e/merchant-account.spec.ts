/*
 * Plays a merchant who withdraws money, changes the settlement card, checks and invoices fees, and
 * filters payments. Requests are captured as well as screens, because the amounts, account numbers
 * and filters sent matter as much as what is displayed. Several tests make a call fail or lose its
 * reply, and then check that the page recovers with the server's current data. The wait for a
 * request or the arranged failure comes before the tap that triggers the call.
 */
import { Page } from '@playwright/test';
import { expect, loseReply, pickPhotos, press, tapTwice, test } from './app';

const merchant = '13800000003';

test('a merchant withdraws the amount typed, once, and finds it among the records', async ({ app, page }) => {
  // Collects the body of each withdrawal, so that the number of requests can be checked along with
  // the amount.
  const withdrawals: unknown[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('settleInfo/add')) withdrawals.push(request.postDataJSON());
  });
  // Neither the merchant nor the balance loads at first.
  await app.tell('answers', { call: 'GET rest/portal/merchantCollection/getUserMerchant', http: 500 });
  await app.tell('answers', { call: 'GET rest/pay/helipay/merchantEntry/merchantBalanceQuery', http: 500 });
  await app.open('', merchant);
  await press(page, '确定');
  // The merchant failed to load at the start, so the first press only loads it and the second
  // opens the account.
  for (const _ of ['loads', 'opens']) await press(page, '查看账户');
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('button', { name: '重新加载' }).tap();
  const account = page.locator('page-account-balance');
  await expect(account.getByText('18620.55')).toBeVisible();
  await account.getByRole('button', { name: '提现', exact: true }).tap();

  const form = page.locator('page-account-balance-withdraw');
  const amount = form.getByLabel('提现金额');
  const submit = form.getByRole('button', { name: '确认提现' });
  await expect(form.getByText('571908263110801')).toBeVisible();
  // 20000 is more than the balance, so the field falls back to the highest possible amount,
  // 18620.55.
  await amount.pressSequentially('20000');
  await expect(amount).toHaveValue('18620.55');
  // Another digit would exceed the balance: the field must show the amount that is sent.
  await amount.press('End');
  await amount.pressSequentially('9');
  await expect(amount).toHaveValue('18620.55');
  await amount.fill('');
  // An emptied field turns into 0, which is below the minimum of 5 and is refused on submitting.
  await expect(amount).toHaveValue('0');
  await submit.tap();
  await expect(page.getByText('最少提现5元')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await amount.press('End');
  // Typed behind the 0 that is still in the field; that leading 0 must disappear.
  await amount.pressSequentially('1234.50');
  await expect(amount).toHaveValue('1234.50');
  await tapTwice(submit);
  await expect(page.getByText('提现成功')).toBeVisible();
  // Two taps may lead to one request only, and the typed 1234.50 is sent as the number 1234.5.
  expect(withdrawals).toEqual([{ settlementAmount: 1234.5 }]);

  // 18620.55 − 1234.50 = 17386.05.
  await expect(account.getByText('17386.05')).toBeVisible();
  await account.getByRole('button', { name: '提现记录' }).tap();
  const newest = page.locator('page-account-balance-withdraw-record .card').first();
  await expect(newest).toContainText('1234.5元');
  await expect(newest).toContainText('提现中');
  await newest.tap();
  const detail = page.locator('page-account-balance-withdraw-detail');
  await expect(detail.getByText('+1234.50')).toBeVisible();
  await expect(detail.getByText('处理中')).toBeVisible();
});

test('after a withdrawal without a reply the form comes back with what is left', async ({ app, page }) => {
  await app.open('account-balance', merchant);
  await press(page, '提现');
  await page.getByLabel('提现金额').fill('620.55');
  await loseReply(page, '**/settleInfo/add');
  // Fails one balance query and then steps aside, so that the reload further down gets through.
  await page.route('**/merchantBalanceQuery', (route) => route.abort(), { times: 1 });
  await press(page, '确认提现');
  // The page loads again once the warning is closed, which fails, too.
  for (const _ of ['withdrawal', 'balance']) await press(page, '确定');
  // Without a known balance no withdrawal may be offered.
  await expect(page.getByText('确认提现')).toHaveCount(0);
  await press(page, '重新加载');
  // 18620.55 − 620.55 = 18000.00, so the withdrawal did take effect although its reply was lost.
  // The empty field keeps the same amount from being sent again by accident.
  await expect(page.getByText('18000.00元')).toBeVisible();
  await expect(page.getByLabel('提现金额')).toHaveValue('');
});

/** Reads the digits that the picture on the page shows. */
async function readPicture(page: Page) {
  const address = (await page.getByAltText('验证码').getAttribute('src')) ?? '';
  // This request is made by the test process and not by the browser, so the header that marks an
  // image load has to be added by hand.
  const picture = await fetch(address, { headers: { 'sec-fetch-dest': 'image' } });
  // The picture is markup with the digits as text. Removing tags and white space leaves the code:
  // <b>4</b> <b>7</b> would become 47.
  return (await picture.text()).replaceAll(/<[^>]*>|\s/g, '');
}

test('a merchant proves who they are, and has the takings go to another card', async ({ app, page }) => {
  await app.open('account-balance', merchant);
  await page.getByRole('button', { name: '查看结算账号' }).tap();
  const settlement = page.locator('page-account-balance-settlement');
  await expect(settlement.getByText('结算卡类型：对公')).toBeVisible();
  await settlement.getByRole('button', { name: '更改结算银行账户' }).tap();

  const check = page.locator('page-verification-identity');
  // Checks a message and closes it, so that the next tap reaches the page. The match is exact
  // because 验证码错误 is also the end of 图片验证码错误.
  const told = async (message: string) => {
    await expect(page.getByText(message, { exact: true })).toBeVisible();
    await page.getByRole('button', { name: '确定' }).tap();
  };
  // The label of the phone code contains this one, hence the exact match.
  const pictureCode = check.getByLabel('验证码', { exact: true });
  await pictureCode.fill('x');
  await check.getByLabel('手机验证码').fill('000000');
  await check.getByRole('button', { name: '校验' }).tap();
  // Both fields are filled, but no message was sent yet, and that is reported first. The wrong
  // picture code only comes up when a message is requested.
  await told('请发送短信验证码');
  await check.getByRole('button', { name: '获取手机验证码' }).tap();
  await told('图片验证码错误');
  await pictureCode.fill(await readPicture(page));
  await check.getByRole('button', { name: '获取手机验证码' }).tap();
  // The countdown shows that the message was requested successfully. From here on a refusal
  // concerns the phone code: 000000 fails and 123456 passes.
  await expect(check.getByText(/\d秒后重新发送/)).toBeVisible();
  await check.getByRole('button', { name: '校验' }).tap();
  await told('验证码错误');
  await check.getByLabel('手机验证码').fill('123456');
  await check.getByRole('button', { name: '校验' }).tap();

  const form = page.locator('page-debit-card-edit');
  await expect(form.getByLabel('结算卡号')).toHaveValue('571908263110801');
  await form.getByLabel('开户人名称').fill('顾晓芸');
  await form.getByLabel('结算卡号').fill('6222021202041701419');
  await form.getByLabel('结算卡类型').tap();
  await page.getByRole('button', { name: '对私账号' }).last().tap();
  const save = form.getByRole('button', { name: '保存' });
  const papers = ['结算账户变更指定书', '身份证正面照', '身份证反面照', '手持身份证照', '手持银行卡照'];
  // Each round saves first and expects to be told of the next paper, so the list must keep the
  // order in which the form checks them. Waiting for the picture ensures that the paper is
  // attached before the next save.
  for (const paper of papers) {
    await save.tap();
    await expect(page.getByText(`请上传${paper}`)).toBeVisible();
    await form.getByRole('button', { name: `添加${paper}` }).tap();
    await pickPhotos(page, 'paper');
    await expect(form.getByAltText(paper)).toBeVisible();
  }
  const saved = page.waitForRequest(/settlementCardAlteration/);
  await save.tap();
  // Only the listed fields are compared. The old account and type must go along with the new ones,
  // and each attached paper is sent as an object, here with a testId of six digits.
  expect((await saved).postDataJSON()).toMatchObject({
    accountNo: '571908263110801',
    updateAccountNo: '6222021202041701419',
    settleBankType: 'TOPUBLIC',
    updateSettleBankType: 'TOPRIVATE',
    updateBankCode: '308331010234',
    accountOpeningCertificate: null,
    handheldOfBankCard: { testId: expect.stringMatching(/^\d{6}$/) as unknown },
  });
  await told('保存成功');
  // The identity check must be gone too, so that saving leads back to the settlement page with the
  // new card.
  await expect(check).toHaveCount(0);
  await expect(settlement.getByText('6222021202041701419')).toBeVisible();
  await expect(settlement.getByText('结算卡类型：对私')).toBeVisible();
});

test('a merchant checks the fee of a month and has it invoiced', async ({ app, page }) => {
  // Some servers send states as numbers.
  await page.route('**/listForEnterprise', async (route) => {
    const reply = await (await route.fetch()).text();
    // Takes the quotes off one-digit states and leaves the rest alone: "aStatus":"1" becomes
    // "aStatus":1. The page must treat both forms alike.
    await route.fulfill({ body: reply.replace(/("\w+Status":)"(\d)"/g, '$1$2') });
  });
  await app.open('invoice-checks', merchant);
  const newest = page.locator('page-invoice-checks .card').first();
  await newest.getByRole('button', { name: '核对' }).tap();
  const box = page.locator('page-verify-modal');
  // Marking the fee as wrong requires the actual amount, while marking it as right can be saved
  // without one.
  await box.getByRole('radio', { name: '错误' }).tap();
  await box.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByText('请输入实际费用', { exact: true })).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await box.getByRole('radio', { name: '正确' }).tap();
  await box.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();

  await newest.getByRole('button', { name: '发票申请' }).tap();
  const form = page.locator('page-invoice-application');
  await expect(form.getByLabel('联系人')).toHaveValue('顾晓芸');
  await form.getByLabel('身份证号码').fill('33010619900307152X');
  await form.getByRole('button', { name: '保存' }).tap();
  await expect(page.getByText('请输入邮箱地址')).toBeVisible();
  // The first type asks for an e-mail address. With this one the form is saved without it, once
  // the company, bank and recipient details are filled in.
  await form.getByLabel('发票类型').tap();
  await page.getByRole('button', { name: '增值税专用发票' }).tap();
  await form.getByLabel('公司地址及电话').fill('杭州市滨江区江陵路1916号 0571-86660000');
  await form.getByLabel('开户行及账号').fill('招商银行杭州科技支行 571908263110801');
  await form.getByLabel('收件人地址').fill('杭州市滨江区江陵路1916号');
  const applied = page.waitForRequest(/invoiceApply/);
  await form.getByRole('button', { name: '保存' }).tap();
  // The licence number was never typed here, so the form has to supply it itself. The chosen type
  // is sent as '2'.
  expect((await applied).postDataJSON()).toMatchObject({
    invoiceType: '2',
    id: 'fee-1',
    consignee: '顾晓芸',
    businessLicense: '91330108MA2B0TW51K',
  });
  await expect(page.getByText('保存成功')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(newest.getByText('发票', { exact: true })).toBeVisible();
});

test('a fee that was checked without a reply or by a colleague is shown as checked', async ({
  app,
  page,
  otherApp,
}) => {
  await app.open('invoice-checks', merchant);
  const colleague = otherApp.page;
  // The colleague's list is loaded before the fee is checked, so that it is out of date
  // afterwards.
  await otherApp.open('invoice-checks', merchant);
  const newest = page.locator('page-invoice-checks .card').first();
  await press(newest, '核对');
  await loseReply(page, '**/affirmInvoiceDetail');
  await press(page, '保存');
  await press(page, '确定');
  await page.goBack();
  // The check reached the server though its reply was lost, so the list must now offer the invoice
  // instead of another check.
  await expect(newest.getByRole('button', { name: '发票申请' })).toBeVisible();

  const checks = colleague.getByRole('button', { name: '核对', exact: true });
  // The outdated list still offers two checks. After the refusal one is left, so closing the
  // message must have refreshed it.
  await expect(checks).toHaveCount(2);
  await checks.first().tap();
  await expect(colleague.getByText('记录已确认，请勿重复确认')).toBeVisible();
  await press(colleague, '确定');
  await expect(checks).toHaveCount(1);
});

test('payments that are narrowed to a shop show its sums, or none', async ({ app, page }) => {
  await app.open('account-balance', merchant);
  await page.getByRole('button', { name: '交易明细' }).tap();
  const bills = page.locator('page-account-balance-detail');
  await expect(bills.getByText('累计收入')).toBeVisible();

  const choose = async (shop: string) => {
    await bills.getByRole('button', { name: '筛选' }).tap();
    await page.getByRole('button', { name: shop }).tap();
    // Both waits are set up before the search, because the list and the sums are requested
    // separately and in no fixed order. The list's body holds the filter under map, while the body
    // for the sums is the filter itself.
    const asked = ['billReportMerchant', 'billTotalMerchantWxAli'].map((call) =>
      page.waitForRequest((request) => request.url().endsWith(call)),
    );
    await page.getByRole('button', { name: '搜索' }).tap();
    const [list, sums] = await Promise.all(asked);
    return {
      filter: (list?.postDataJSON() as { map: unknown }).map,
      summed: sums?.postDataJSON() as unknown,
    };
  };
  const { filter, summed } = await choose('江南小馆钱塘智慧谷店');
  expect(filter).toMatchObject({ shopId: 'shop-2', agentPayStatusArr: ['0', '3'] });
  // The sums must be asked for with exactly the filter of the list, or they would not belong to
  // the payments shown.
  expect(summed).toEqual(filter);
  await expect(bills.getByText('累计收入')).toBeVisible();

  // The refusal is repeated so that asking again for the sums does not bring them back.
  await app.tell('answers', { call: 'POST rest/pay/bankOrder/billTotalMerchantWxAli', status: 1, times: 9 });
  await choose('滨江创新产业园店');
  await expect(bills.getByText('累计收入')).toHaveCount(0);
  // Only the sums disappear; the payments themselves stay listed.
  await expect(bills.getByText('含手续费').first()).toBeVisible();
});
