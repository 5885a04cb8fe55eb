/*
 * Uploads three generated pictures, pages through them in the viewer and removes one, telling them
 * apart by their widths.
 */
import { expect, test } from './app';

test('photos go up in the order chosen, can be looked at and removed', async ({ app, page }) => {
  await page.goto(`${app.address}gallery/#photos`);
  const form = page.getByRole('region', { name: 'each' });
  // A picture has a natural width of 0 until it has loaded, so callers poll this.
  const widths = () =>
    form
      .getByRole('img')
      .evaluateAll<number[], HTMLImageElement>((photos) => photos.map((p) => p.naturalWidth));
  await form.getByRole('button', { name: '新增附件' }).tap();

  // The wait starts before the tap that opens the chooser, or the event could be missed.
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: '从手机相册选择' }).tap();
  const files = [30, 10, 20].map(async (width) => ({
    name: `${width}.png`,
    mimeType: 'image/png',
    buffer: await page.screenshot({ clip: { x: 0, y: 0, width, height: 10 } }),
  }));
  await (await chooser).setFiles(await Promise.all(files));
  await expect.poll(widths).toEqual([30, 10, 20]);

  // nth counts from 0, so this is the second of three.
  await form.getByRole('button', { name: '学历证书' }).nth(1).tap();
  await expect(page.getByText('2 / 3')).toBeVisible();
  await page.getByAltText('照片').nth(1).hover();
  // A busy machine may drop the first turn of the wheel.
  await expect(async () => {
    await page.mouse.wheel(300, 0);
    await expect(page.getByText('3 / 3')).toBeVisible({ timeout: 1000 });
  }).toPass();
  await page.getByRole('button', { name: '关闭' }).tap();

  // Removes the picture 10 pixels wide; the others keep their order.
  await form.getByRole('button', { name: '删除' }).nth(1).tap();
  await expect.poll(widths).toEqual([30, 20]);
});
