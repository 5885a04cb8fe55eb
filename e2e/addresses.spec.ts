/*
 * Opens the addresses from the page table one after another, signed in, and collects uncaught
 * errors, console errors, and pages that stay empty or keep loading. Eight tests divide the
 * addresses by remainder, and in each of them two tabs work through one share.
 */
import { pages } from '@/navigation/pages';
import { segment } from '@/navigation/page-types';
import { expect, test } from './app';

const addresses = Object.keys(pages).map(segment);
const shares = 8;

for (let share = 0; share < shares; share++) {
  test(`every page opens from its address, ${share + 1} of ${shares}`, async ({ app, page }) => {
    test.setTimeout(120_000);
    // The tabs opened later share this page's localStorage, so they are signed in too.
    await app.open('');
    const left = addresses.filter((_, place) => place % shares === share);
    const faults: string[] = [];

    async function openPages() {
      const tab = await page.context().newPage();
      let address: string | undefined;
      const note = (fault: string) => faults.push(`${address}: ${fault}`);
      tab.on('pageerror', ({ message }) => note(message));
      tab.on('console', (line) => line.type() === 'error' && note(line.text()));
      // The address is taken before the first await, so the two tabs never get the same one.
      while ((address = left.pop())) {
        await tab.goto(`${app.address}?${address}#/${address}`, { waitUntil: 'networkidle' });
        await expect.soft(tab.locator('ion-nav > *').first(), address).toBeVisible();
        await expect.soft(tab.locator('#loading-overlay'), address).toBeHidden();
      }
    }
    await Promise.all([openPages(), openPages()]);
    expect(faults).toEqual([]);
  });
}
