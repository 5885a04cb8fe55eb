import { pages } from '@/navigation/pages';
import { segment } from '@/navigation/page-types';
import { expect, test } from './app';

/** The pages that are built: those that are not yet share one loader. */
const built = Object.entries(pages).filter(([, load]) => load !== pages.HomePage);

test('every page opens from its address', async ({ app, page }) => {
  test.setTimeout(300_000);
  const faults: string[] = [];
  let address = '';
  page.on('pageerror', ({ message }) => faults.push(`${address}: ${message}`));
  page.on('console', (line) => line.type() === 'error' && faults.push(`${address}: ${line.text()}`));
  await app.open('about');
  for (const [name] of built) {
    address = segment(name);
    await page.goto(`${app.address}?${address}#/${address}`);
    await expect.soft(page.locator('ion-nav > :not(page-tabs)').first(), address).toBeVisible();
    await page.waitForLoadState('networkidle');
    await expect.soft(page.locator('#loading-overlay'), address).toBeHidden();
  }
  expect(faults).toEqual([]);
});
