import { Page } from '@playwright/test';
import { expect, test } from './app';

test('another tenancy brings its own name and services', async ({ app, page }) => {
  await app.open('');
  const home = page.locator('page-contact');
  await expect(home.getByRole('button', { name: '水电充值' })).toBeVisible();
  await expect(home.getByRole('button', { name: '租金/物业费' })).toContainText('5');

  await home.getByRole('button', { name: '杭州云帆信息技术有限公司' }).click();
  await home.getByRole('button', { name: '浙江远图文化创意有限公司' }).click();
  await expect(page.getByText('切换成功')).toBeVisible();
  await expect(home.getByRole('button', { name: '浙江远图文化创意有限公司 滨江创新产业园' })).toBeVisible();
  await expect(home.getByRole('button', { name: '退房申请' })).toBeVisible();
  await expect(home.getByRole('button', { name: '水电充值' })).toBeHidden();
});

/** The advertisement plugin tells that the banner was seen ("4") or opened ("6"). */
const tellOfBanner = (page: Page, anboType: string) =>
  page.evaluate((type) => {
    window.dispatchEvent(Object.assign(new Event('anboEvent'), { anboType: type }));
  }, anboType);

test('a reward task leads to the tab where its step is done, and pays its coins', async ({ app, page }) => {
  await app.open('');
  const task = page.locator('.task', { hasText: '逛逛园区服务' });
  await task.getByRole('button', { name: '去完成' }).click();
  await expect(page.getByRole('tab', { name: '物业服务' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('button', { name: '智能门锁' })).toBeVisible();
  await tellOfBanner(page, '4');
  await expect(page.getByText('任务完成')).toBeVisible();

  await page.getByRole('tab', { name: '缴费' }).click();
  await expect(page.getByText('今日获得 + 10')).toBeVisible();
  await expect(task).toContainText('(2/2)');
  await expect(task).toContainText(/00:00:\d\d后可领/);
  await expect(task.getByRole('button', { name: '去完成' })).toBeDisabled();
});
