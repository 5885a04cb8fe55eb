/*
 * Walks through signing in, registering, replacing or changing a password, and losing a session,
 * as a user meets them on the phone. The helpers fill in the forms that several tests share and
 * close the alerts the app answers with, so that the next step meets a free page. A password that
 * was set is proved by signing in with it afterwards. The platform is started anew for each test,
 * so a number registered in one is still unknown in another.
 */
import { Page } from '@playwright/test';
import { expect, test } from './app';

/**
 * Finds an alert by part of its text and closes it. Two open alerts with the same text make the
 * tap fail, because Playwright refuses to act on a locator that matches more than one element.
 */
async function expectAlert(page: Page, text: string) {
  const alert = page.getByRole('alertdialog').filter({ hasText: text });
  await alert.getByRole('button', { name: '确定' }).tap();
  await expect(alert).toBeHidden();
}

/**
 * Types the same password into both fields. The button is a parameter because registration ends
 * with 完成 and the reset with 确认.
 */
async function setPassword(page: Page, password: string, button: string) {
  await page.getByPlaceholder('请设置登录密码').fill(password);
  await page.getByPlaceholder('请再次输入登录密码').fill(password);
  await page.getByRole('button', { name: button }).tap();
}

/** Signs in on the page that is open. */
async function signInHere(page: Page, account: string, password: string) {
  // An earlier sign-in page can still be in the document below others, so the last match is taken
  // as the one on top.
  const form = page.locator('page-loginuser').last();
  await form.getByPlaceholder('用户名/手机号码').fill(account);
  await form.getByPlaceholder('请输入密码').fill(password);
  await form.getByRole('checkbox').check();
  await form.getByRole('button', { name: '登录' }).tap();
}

/** Resolves once the app listens for the message that ends its session. */
const untilSessionWatched = (page: Page) =>
  page
    .waitForEvent('websocket')
    .then((socket) =>
      socket.waitForEvent('framesent', ({ payload }) => String(payload).includes('/login/offline')),
    );

test('a person stays signed in after a restart, and sees how many messages are unread', async ({
  app,
  page,
}) => {
  await app.signIn();
  await expect(page.getByRole('tab', { name: '我的 12' })).toBeVisible();
  // Signing in through the page seeds only the flag for the agreements, so after the reload the
  // session can come only from what the app stored itself.
  await page.reload();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('a wrong password is refused, and what was typed stays', async ({ app, page }) => {
  await app.start();
  await page.getByPlaceholder('用户名/手机号码').fill('13800000001');
  await page.getByPlaceholder('请输入密码').fill('654321');
  // The box is still unticked: the agreement is asked for before the password is judged.
  await page.getByRole('button', { name: '登录' }).tap();
  await expectAlert(page, '请先勾选协议');
  await page.getByRole('checkbox').check();
  await page.getByRole('button', { name: '登录' }).tap();
  await expectAlert(page, '用户名或密码错误');
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('654321');
  // There is no page to go back to.
  await expect(page.getByRole('button', { name: '返回' })).toBeHidden();
});

test(
  'a new phone number is registered, and signs in with its password',
  { tag: '@iphone' },
  async ({ app, page }) => {
    await app.start();
    await page.getByRole('button', { name: '注册', exact: true }).tap();
    const phone = page.getByPlaceholder('请输入手机号');
    const sendCode = page.getByRole('button', { name: '获取验证码' });
    await phone.fill('13800000001');
    await sendCode.tap();
    await expectAlert(page, '当前手机号已注册！');
    // Ten digits, one too few. The tap on the code field takes the focus away from the number,
    // which brings up the complaint about its format.
    await phone.fill('1390000000');
    await page.getByPlaceholder('请输入验证码').tap();
    await expectAlert(page, '手机号码格式不正确，请重新输入');
    await phone.fill('13900000000');
    await sendCode.tap();
    // Any count from 50 to 59 passes, which leaves a slow run some seconds to spare.
    await expect(page.getByRole('button', { name: /^5\d秒后重发$/ })).toBeVisible();
    await page.getByPlaceholder('请输入验证码').fill('123456');
    await page.getByRole('button', { name: '下一步' }).tap();
    await expectAlert(page, '请先勾选协议');
    // The sign-in page has a checkbox of its own that may still be in the document, hence the last
    // one.
    await page.getByRole('checkbox').last().check();
    await page.getByRole('button', { name: '下一步' }).tap();

    // The characters &, + and % have a meaning of their own in form-encoded text. Sent unescaped,
    // + and %20 would arrive as spaces, and & would end the value after its first letter.
    await setPassword(page, 'a&b+c%20 d', '完成');
    await page.getByRole('button', { name: '收款码商户' }).tap();
    await expectAlert(page, '注册成功');
    // The next start would already show this account.
    expect(await page.evaluate(() => localStorage.getItem('userId'))).toBe('admin-13900000000');
    await signInHere(page, '13900000000', 'a&b+c%20 d');
    // Given a list, the check is exact: there is one tab, and it reads 商户.
    await expect(page.getByRole('tab')).toHaveText(['商户']);
  },
);

test('a forgotten password is replaced', async ({ app, page }) => {
  await app.start();
  await page.getByRole('button', { name: '忘记密码' }).tap();
  await page.getByPlaceholder('请输入手机号').fill('13900000000');
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await expectAlert(page, '当前手机号尚未注册！');
  await page.getByPlaceholder('请输入手机号').fill('13800000001');
  // A code typed before one was requested is not judged at all; the app first asks to have one
  // sent.
  await page.getByPlaceholder('请输入验证码').fill('111111');
  await page.getByRole('button', { name: '下一步' }).tap();
  await expectAlert(page, '请发送短信验证码');
  await page.getByRole('button', { name: '获取验证码' }).tap();
  await expect(page.getByRole('button', { name: '秒后重发' })).toBeVisible();
  // The 111111 from before is still in the field, and now it is refused as wrong.
  await page.getByRole('button', { name: '下一步' }).tap();
  await expectAlert(page, '验证码错误');
  await page.getByPlaceholder('请输入验证码').fill('123456');
  await page.getByRole('button', { name: '下一步' }).tap();

  await setPassword(page, '1+1=2 &c', '确认');
  await expectAlert(page, '修改密码成功');
  await signInHere(page, '13800000001', '1+1=2 &c');
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('a password is changed only with the old one', async ({ app, page }) => {
  await app.open('');
  await page.getByRole('tab', { name: '我的' }).tap();
  await page.getByRole('button', { name: '修改密码' }).tap();
  const submit = page.getByRole('button', { name: '确定提交' });
  await page.getByPlaceholder('请输入原密码').fill('654321');
  await page.getByPlaceholder('请输入6-14位新密码').fill('abcdef');
  // One letter differs, and the old password is wrong as well. The mismatch is reported first, the
  // old password only once the new ones agree.
  await page.getByPlaceholder('请再次输入6-14位新密码').fill('abcdeg');
  await submit.tap();
  await expectAlert(page, '你输入的两次密码不一致');
  await page.getByPlaceholder('请再次输入6-14位新密码').fill('abcdef');
  await submit.tap();
  await expectAlert(page, '密码错误');
  await page.getByPlaceholder('请输入原密码').fill('123456');
  await submit.tap();
  await expectAlert(page, '修改密码成功');
  await signInHere(page, '13800000001', 'abcdef');
  // The change began under 我的, but the new session starts on 缴费.
  await expect(page.getByRole('tab', { name: '缴费', selected: true })).toBeVisible();
});

test('an expired session leads to sign-in', async ({ app, page }) => {
  await app.open('my-pay-order');
  await expect(page.getByText('我的订单')).toBeVisible();
  // The script that app.open installs writes the same record into localStorage at each load, so
  // after the reload the app still presents the session that the platform has ended.
  await app.tell('sign-out', { phoneNo: '13800000001' });
  await page.reload();
  await expectAlert(page, '登录已过期，请重新登录');
  await expect(page.getByText('账号密码登录')).toBeVisible();
});

test('a change in an expired session says so once', async ({ app, page }) => {
  await app.open('account-balance', '13800000003');
  await page.getByRole('button', { name: '提现', exact: true }).tap();
  await page.getByLabel('提现金额').fill('100');
  // Ended only after the form is filled in, so that it is the withdrawal that runs into the
  // expired session.
  await app.tell('sign-out', { phoneNo: '13800000003' });
  await page.getByRole('button', { name: '确认提现' }).tap();
  await expectAlert(page, '登录已过期，请重新登录');
  await expect(page.getByText('账号密码登录')).toBeVisible();
  // A timeout of one millisecond looks at the page as it is now. The default would wait for a
  // second alert to go away, and could let a brief one pass.
  await expect(page.getByRole('alertdialog')).toHaveCount(0, { timeout: 1 });
});

test('a sign-in elsewhere ends the session, and the next sign-in has the account filled in', async ({
  app,
  page,
}) => {
  // Both waits start before the sign-in, because Playwright reports only events that come after
  // the call.
  const listening = untilSessionWatched(page);
  // The last call of the page. One that is still on its way would add a message about the expired session.
  const loaded = page.waitForResponse(/getByTenantryParkForApp/);
  await app.signIn();
  // A message sent before the app has subscribed would be lost.
  await Promise.all([listening, loaded]);
  await app.tell('sign-out', { phoneNo: '13800000001', msg: '您的账号已在其他设备登录' });
  await expectAlert(page, '您的账号已在其他设备登录');
  await expect(page.getByRole('button', { name: '去登录' })).toBeVisible();
  // The start of this test seeds no account, so the number shown must have been kept by the app.
  await page.reload();
  await expect(page.getByPlaceholder('用户名/手机号码')).toHaveValue('13800000001');
});

test('a merchant who signed in elsewhere still sees an open shop, and signs in again', async ({
  app,
  page,
}) => {
  const listening = untilSessionWatched(page);
  await app.signIn('13800000003');
  await listening;
  // The enabled button shows that the shop has loaded before its session is ended.
  await expect(page.getByRole('button', { name: '查看账户' })).toBeEnabled();
  await app.tell('sign-out', { phoneNo: '13800000003', msg: '您的账号已在其他设备登录' });
  await expectAlert(page, '您的账号已在其他设备登录');
  // Closing the first alert leaves the merchant in the shop. It is this next action that brings up
  // the expiry and then the sign-in page.
  await page.getByRole('button', { name: '收款二维码' }).tap();
  await expectAlert(page, '登录已过期，请重新登录');
  await expect(page.getByText('账号密码登录')).toBeVisible();
});
