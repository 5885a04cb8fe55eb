/*
 * Runs the app in a browser that poses as an Android phone, to test how it works with plugins.
 * enterShell puts a bridge into the page: plugin calls cross over to functions in the test, while
 * event listeners stay in the page. report calls such a listener to play an event from the phone.
 * enterShell has to come before the app is opened, because the bridge is installed as a page
 * loads.
 */
import { Page } from '@playwright/test';
import { expect, press, test, untilStill } from './app';

type Answer = (options: Record<string, unknown>) => unknown;

const done = () => ({});

/** The plugins that the app calls while it starts. */
const basics = {
  App: { getInfo: () => ({ version: '1.0.0' }) },
  Preferences: { get: () => ({ value: null }), set: done },
  SplashScreen: { hide: done },
  TextZoom: { set: done },
};

/** Simulates an Android shell with these plugins. Returns the list to which their calls are added. */
async function enterShell(page: Page, plugins: Record<string, Record<string, Answer>>) {
  const calls: string[] = [];
  // The merge is shallow: a plugin given by a test replaces the basic one of that name as a whole.
  // A test that brings its own Preferences therefore needs both get and set.
  const all: typeof plugins = { ...basics, ...plugins };
  await page.exposeFunction(
    'callPlugin',
    (name: string, method: string, options: Record<string, unknown> = {}) => {
      // Only plugins that the test itself names are recorded, which keeps other start-up calls out
      // of exact comparisons. An entry is the method, a space and the option values, as in
      // "startScan QR_CODE,BACK". Without options the space remains, as in "stopScan ".
      if (plugins[name]) calls.push(`${method} ${Object.values(options).join()}`);
      return all[name]?.[method]?.(options) ?? {};
    },
  );
  // Capacitor learns from these headers which methods a plugin has and how to call them. As
  // addListener is added here, a test can pass an empty plugin such as JPush and still report its
  // events.
  const headers = Object.entries(all).map(([name, methods]) => ({
    name,
    methods: [
      ...Object.keys(methods).map((method) => ({ name: method, rtype: 'promise' })),
      { name: 'addListener', rtype: 'callback' },
    ],
  }));
  // The function runs inside the page before the scripts of the app, and again after a navigation.
  // It cannot see variables of the test, so the headers are handed over as an argument.
  await page.addInitScript((PluginHeaders) => {
    const { callPlugin } = window as unknown as { callPlugin: unknown };
    const listeners: Record<string, unknown> = {};
    // Keeps one listener for an event name, whichever plugin it belongs to; a later one replaces
    // the former. The event name also serves as the id of the callback.
    const nativeCallback = (
      _: string,
      _method: string,
      { eventName }: { eventName: string },
      tell: unknown,
    ) => (listeners[eventName] = tell) && eventName;
    Object.assign(window, {
      androidBridge: {},
      listeners,
      Capacitor: { PluginHeaders, nativePromise: callPlugin, nativeCallback },
    });
  }, headers);
  return calls;
}

/** Sends an event of a plugin as soon as the app listens to it. */
const report = (page: Page, event: string, detail: object) =>
  page.waitForFunction(
    ([name, value]) => {
      // This is polled. Until the app listens, nothing is called and the result is false; the
      // first poll that finds a listener delivers the event and ends the wait, so it arrives once.
      const { listeners } = window as unknown as { listeners: Record<string, (event: object) => void> };
      listeners[name]?.(value);
      return name in listeners;
    },
    [event, detail] as const,
  );

test('a person stays signed in although a full phone has cleared the storage', async ({ app, page }) => {
  // Lives in the test process, outside the browser, so clearing the storage does not touch it.
  // Both pages share it through the same plugins object.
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
  // Leaves the app, as if the system had ended it.
  await page.goto(`${app.address}assets/global/icon.svg`);
  // The icon has the same origin as the app, so this clears the app's storage while none of its
  // code runs that could write it back.
  await page.evaluate(() => localStorage.clear());

  const nextStart = await page.context().newPage();
  await enterShell(nextStart, plugins);
  await nextStart.goto(app.address);
  await expect(nextStart.getByRole('tab', { name: '缴费' })).toBeVisible();
});

test('the home page sets light text on the status bar, as the last call', async ({ app, page }) => {
  const calls = await enterShell(page, {
    StatusBar: { setStyle: done, setOverlaysWebView: done },
  });
  await app.open('');
  // For the status bar plugin DARK means a dark background, hence light text. The whole list is
  // compared, so the order counts as well.
  await expect.poll(() => calls).toEqual(['setStyle LIGHT', 'setOverlaysWebView true', 'setStyle DARK']);
});

test('only as many photos are uploaded as allowed, even if the album lets a person choose more', async ({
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

test('a link opens its page above the present one', async ({ app, page }) => {
  await enterShell(page, { App: { getInfo: () => ({ version: '1.0.0' }) } });
  await app.open('', '13800000002');
  const home = page.getByRole('tab', { name: '缴费' });
  await expect(home).toBeVisible();
  await report(page, 'appUrlOpen', { url: 'com.example.park://tabs' });
  // The query and the fragment must not mislead the app: company-manage has to open, not about.
  // One press of the back button must then be enough to reach the home page.
  await report(page, 'appUrlOpen', { url: 'com.example.park://company-manage?id=1#/about' });
  await expect(page.locator('page-company-manage')).toBeVisible();
  await expect(home).toBeHidden();
  await untilStill(page);
  await page.evaluate(() => document.dispatchEvent(new Event('backbutton')));
  await expect(home).toBeVisible();
});

test('a form closes after its save, also when a notice was tapped meanwhile', async ({ app, page }) => {
  await enterShell(page, { JPush: {} });
  await app.open('application-agent');
  await page.getByLabel('姓名').fill('顾晓芸');
  await page.getByLabel('联系方式').fill('13800000001');
  await app.tell('answers', { call: 'POST rest/portal/merchantAgent/add', delay: 500 });
  const sent = page.waitForRequest('**/merchantAgent/add');
  // The tap is not awaited yet. The reply is held back for 500 ms, and the notice has to arrive
  // between the request and that reply.
  const saved = press(page, '提交申请');
  await sent;
  await report(page, 'openNotification', {});
  await saved;
  await press(page.locator('page-about'), '返回');
  await press(page, '确定');
  await expect(page.getByRole('tab', { name: '缴费' })).toBeVisible();
});

test('the camera behind the page reads a code and is switched off afterwards', async ({ app, page }) => {
  const done = () => ({});
  const calls = await enterShell(page, {
    BarcodeScanner: { startScan: done, stopScan: done, removeAllListeners: done },
  });
  await app.open('scan-qrcode');
  // Listens before the code is reported, since Playwright dismisses a dialog that nobody handles
  // and its message would be lost.
  const read = page.waitForEvent('dialog').then(async (dialog) => {
    await dialog.accept();
    return dialog.message();
  });
  await report(page, 'barcodesScanned', { barcodes: [{ rawValue: '6901234567892' }] });
  expect(await read).toBe('6901234567892');
  await expect(page.getByRole('tab', { name: '缴费' })).toBeVisible();
  await expect.poll(() => calls).toEqual(['startScan QR_CODE,BACK', 'removeAllListeners ', 'stopScan ']);
});

test('a picture is saved in the album of the app, also when that exists already', async ({ app, page }) => {
  const calls = await enterShell(page, {
    Media: {
      createAlbum: () => Promise.reject(new Error('Album already exists')),
      getAlbumsPath: () => ({ path: '/media' }),
      savePhoto: () => ({}),
    },
  });
  await app.open('', '13800000003');
  await page.getByRole('button', { name: '收款二维码' }).tap();
  await page.getByRole('button', { name: '保存到相册' }).tap();
  await expect(page.getByText('保存成功')).toBeVisible();
  // The album could not be created, so its path must come from getAlbumsPath: /media and the name
  // of the album, as the last option of the call.
  expect(calls.at(-1)).toMatch(/^savePhoto .*,\/media\/相册$/);
});
