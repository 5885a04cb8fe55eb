import { Page } from '@playwright/test';
import { expect, test } from './app';

type Answer = (options: Record<string, unknown>) => unknown;

/** Lets the page believe that it runs in an Android shell, which has these plugins. Gives the calls as they come. */
async function enterShell(page: Page, plugins: Record<string, Record<string, Answer>>) {
  const calls: string[] = [];
  await page.exposeFunction(
    'callPlugin',
    (name: string, method: string, options: Record<string, unknown>) => {
      calls.push(`${method} ${Object.values(options).join()}`);
      return plugins[name]?.[method]?.(options) ?? {};
    },
  );
  const headers = Object.entries(plugins).map(([name, methods]) => ({
    name,
    methods: Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
  }));
  await page.addInitScript((PluginHeaders) => {
    const { callPlugin } = window as unknown as { callPlugin: unknown };
    Object.assign(window, { androidBridge: {}, Capacitor: { PluginHeaders, nativePromise: callPlugin } });
  }, headers);
  return calls;
}

test('a phone that was full and cleared the storage still knows who is signed in', async ({ app, page }) => {
  let kept: unknown = null;
  const plugins = {
    Preferences: {
      get: () => ({ value: kept }),
      set: ({ value }: Record<string, unknown>) => (kept = value),
    },
  };
  await enterShell(page, plugins);
  await app.signIn();
  await expect.poll(() => String(kept)).toContain('"isLogin":"1"');
  // The app has ended by then.
  await page.goto(`${app.address}assets/global/icon.svg`);
  await page.evaluate(() => localStorage.clear());

  const nextStart = await page.context().newPage();
  await enterShell(nextStart, plugins);
  await nextStart.goto(app.address);
  await expect(nextStart.getByRole('tab', { name: '缴费' })).toBeVisible();
});

test('the home asks for light text on the status bar, after all else', async ({ app, page }) => {
  const done = () => ({});
  const calls = await enterShell(page, {
    StatusBar: { setStyle: done, setOverlaysWebView: done },
  });
  await app.open('');
  await expect.poll(() => calls).toEqual(['setStyle LIGHT', 'setOverlaysWebView true', 'setStyle DARK']);
});

test('no more photos go up than there is room for, whatever the album lets a person choose', async ({
  app,
  page,
}) => {
  const files: string[] = [];
  await enterShell(page, {
    Camera: { pickImages: () => ({ photos: [{ path: 'a' }, { path: 'b' }, { path: 'c' }] }) },
    Filesystem: { readFile: ({ path }) => files.push(String(path)) && { data: 'AAAA' } },
  });
  await page.goto(`${app.address}gallery/#photos`);
  await page.getByRole('region', { name: 'slots' }).getByRole('button', { name: '门头照' }).tap();
  await page.getByRole('button', { name: '从手机相册选择' }).tap();
  await expect.poll(() => files).toEqual(['a']);
});
