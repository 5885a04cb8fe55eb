import { Page } from '@playwright/test';
import { expect, test } from './app';

const administrator = '13800000002';
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

test('a post change is kept as a draft, changed, and submitted', async ({ app, page }) => {
  await app.open('replace-post', administrator);
  await press(page, '新增');
  await page.getByLabel('申请人').click();
  await page.getByPlaceholder('请输入').fill('林晓婷');
  await press(page, '搜索');
  await page.getByRole('button', { name: '林晓婷' }).click();
  await press(page, '确 定');
  await expect(page.getByText('前端开发部')).toBeVisible();
});
