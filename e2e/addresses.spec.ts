import { pages } from '@/navigation/pages';
import { segment } from '@/navigation/page-types';
import { expect, test } from './app';

test('every page opens from its address', async ({ app, page }) => {
  test.setTimeout(180_000);
  await app.open('');
  const addresses = Object.keys(pages).map(segment);
  const faults: string[] = [];

  async function openPages() {
    const tab = await page.context().newPage();
    let address: string | undefined;
    const note = (fault: string) => faults.push(`${address}: ${fault}`);
    tab.on('pageerror', ({ message }) => note(message));
    tab.on('console', (line) => line.type() === 'error' && note(line.text()));
    while ((address = addresses.pop())) {
      await tab.goto(`${app.address}?${address}#/${address}`, { waitUntil: 'networkidle' });
      await expect.soft(tab.locator('ion-nav > *').first(), address).toBeVisible();
      await expect.soft(tab.locator('#loading-overlay'), address).toBeHidden();
    }
  }
  await Promise.all([openPages(), openPages(), openPages(), openPages()]);
  expect(faults).toEqual([]);
});
