import { expect, test } from './app';

test('who signed in stays signed in, and sees how many messages wait', async ({ app, page }) => {
  await app.signIn();
  await expect(page.getByRole('tab', { name: '我的 12' })).toBeVisible();
  await page.reload();
  await expect(page.getByRole('tablist')).toBeVisible();
});

test('a wrong password is refused, and what was typed stays', async ({ app, page }) => {
  await app.start();
  await page.getByPlaceholder('用户名/手机号码').fill('13800000001');
  await page.getByPlaceholder('请输入密码').fill('654321');
  await page.getByRole('button', { name: '登录' }).click();
  await expect(page.getByText('请先勾选协议')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  await page.getByRole('checkbox').check();
  await page.getByRole('button', { name: '登录' }).click();
  await expect(page.getByText('用户名或密码错误')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).click();
  await expect(page.getByPlaceholder('请输入密码')).toHaveValue('654321');
});
