import { expect, test } from './app';

test('the back button closes what is open, then the page, and leaves the app at the last one', async ({
  app,
  page,
}) => {
  await page.goto(`${app.address}gallery/#phone`);
  const first = page.getByRole('heading', { name: 'Phone' });
  await page.getByRole('button', { name: 'open a page' }).click();
  await expect(first).toBeHidden();
  await page.getByRole('button', { name: '返回' }).click();
  await page.getByRole('button', { name: 'open a page' }).click();
  await expect(first).toBeHidden();
  await page.goBack();
  await expect(first).toBeVisible();

  await page.getByRole('button', { name: 'dial' }).click();
  await expect(page.getByText('确定拨打0571-88880000手机号吗？')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('确定拨打')).toBeHidden();
  await expect(first).toBeVisible();

  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('an address typed into the running app opens its page', async ({ app, page }) => {
  await app.open('');
  await page.getByRole('tab', { name: '缴费' }).click();
  await page.goto(`${app.address}#/about-update`);
  await expect(page.getByRole('button', { name: '检查更新' })).toBeVisible();
});

test('a web view that is too old for the app asks for an update', async ({ app, page }) => {
  await page.addInitScript(() => Reflect.deleteProperty(Object, 'hasOwn'));
  await page.goto(app.address);
  await expect(page.getByText('版本过低')).toBeVisible();
});
