import { test as base, BrowserContext, expect, Locator, Page } from '@playwright/test';
import { spawn } from 'node:child_process';
import { on } from 'node:events';

export { expect };

/** The app with a platform of its own, so that tests do not see each other's changes. */
export class App {
  constructor(
    readonly page: Page,
    readonly address: string,
  ) {}

  /** Opens the app with the agreements accepted, at a page if its address is given, such as "company-manage". */
  async start(segment = '') {
    await this.page.addInitScript(() => localStorage.setItem('hadUsed', '1'));
    // The query makes the browser load the app anew, also when only the page changes.
    await this.page.goto(this.address + (segment && `?${segment}#/${segment}`));
  }

  /** Opens a page by its address, signed in. */
  async open(segment: string, account = '13800000001') {
    const { object: user } = await this.tell('session', { phoneNo: account });
    await this.page.addInitScript((record) => {
      const { token, enterpriseId, adminUserId: userId } = record as Record<string, string>;
      Object.assign(localStorage, {
        isLogin: '1',
        token,
        enterpriseId,
        userId,
        user: JSON.stringify(record),
      });
    }, user);
    await this.start(segment);
  }

  /** Signs in through the page, and lands on the tabs. */
  async signIn(account = '13800000001', password = '123456') {
    await this.start();
    await this.page.getByPlaceholder('用户名/手机号码').fill(account);
    await this.page.getByPlaceholder('请输入密码').fill(password);
    await this.page.getByRole('checkbox').check();
    await this.page.getByRole('button', { name: '登录' }).tap();
    await expect(this.page.getByRole('tablist')).toBeVisible();
  }

  /** Tells the platform something, as in `app.tell('publish', { topic, message })`. */
  async tell(what: string, body: object) {
    const reply = await fetch(`${this.address}demo/${what}`, { method: 'POST', body: JSON.stringify(body) });
    return (await reply.json()) as { object: unknown };
  }
}

/** Resolves once nothing is loading, and nothing has changed on the page for two frames. */
export const untilStill = (page: Page) =>
  page.waitForFunction(async () => {
    let frames = 0;
    const changes = new MutationObserver(() => (frames = 0));
    changes.observe(document, { attributes: true, characterData: true, childList: true, subtree: true });
    while (frames < 2 || document.querySelector('#loading-overlay:not([hidden])')) {
      await new Promise(requestAnimationFrame);
      frames++;
    }
    changes.disconnect();
    return true;
  });

/** Fails a test if the app had an uncaught error in any tab. */
async function watched(phone: BrowserContext, walk: () => Promise<void>) {
  const faults: string[] = [];
  phone.on('weberror', (fault) => faults.push(String(fault.error().stack)));
  // Angular logs the errors of event handlers and templates. The browser's own messages have no arguments.
  phone.on('console', (line) => {
    if (line.type() === 'error' && line.args().length) faults.push(line.text());
  });
  await walk();
  expect(faults).toEqual([]);
}

export const test = base.extend<{ app: App; otherApp: App }>({
  context: ({ context }, use) => watched(context, () => use(context)),
  /** `tap()` resolves once the app has drawn what the tap leads to. `page.touchscreen` taps without waiting. */
  page: async ({ page }, use) => {
    const locators = Object.getPrototypeOf(page.locator('*')) as Locator;
    const { tap } = locators;
    locators.tap = async function (this: Locator, options) {
      await tap.call(this, options);
      const tab = this.page();
      await untilStill(tab).catch((fault: unknown) => {
        if (!tab.isClosed()) throw fault;
      });
    };
    await use(page);
    locators.tap = tap;
  },
  app: async ({ page }, use) => {
    const server = spawn(process.execPath, [process.env['SERVER_BUNDLE'] ?? ''], {
      // Approvals wait until the test calls "decide".
      env: { ...process.env, PORT: '0', APPROVALS: 'asked' },
    });
    let address: string | undefined;
    for await (const [chunk] of on(server.stdout, 'data')) {
      // For "localhost" Playwright's own requests also look up an IPv6 address, which can take seconds.
      address = /http:\S+/.exec(String(chunk))?.[0].replace('localhost', '127.0.0.1');
      if (address) break;
    }
    await use(new App(page, address ?? ''));
    // Closed first: an open app would report a lost connection as an error.
    for (const tab of page.context().pages()) await tab.close();
    server.kill();
  },
  /** The app on somebody else's phone, with the same platform. */
  otherApp: async ({ app, browser }, use) => {
    const phone = await browser.newContext();
    const page = await phone.newPage();
    await watched(phone, () => use(new App(page, app.address)));
    await phone.close();
  },
});

/** Presses a button by its whole name. */
export const press = (within: Page | Locator, name: string | RegExp) =>
  within.getByRole('button', { name, exact: true }).tap();

/** Has the server carry out the next request to an address, but loses its reply. */
export const loseReply = (page: Page, url: string) =>
  page.route(url, (route) => route.fetch().then(() => route.abort()), { times: 1 });

/** Taps a button twice in a row, as a hurried finger does. */
export async function tapTwice(button: Locator) {
  await expect(button).toBeEnabled();
  await button.scrollIntoViewIfNeeded();
  const { x = 0, y = 0, width = 0, height = 0 } = (await button.boundingBox()) ?? {};
  for (const _ of ['meant', 'hurried']) await button.page().touchscreen.tap(x + width / 2, y + height / 2);
  await untilStill(button.page());
}

/** Takes pictures with these names out of the phone's album, where the app offers it. */
export async function pickPhotos(page: Page, ...names: string[]) {
  const chooser = page.waitForEvent('filechooser');
  await press(page, '从手机相册选择');
  const buffer = await page.screenshot({ clip: { x: 0, y: 0, width: 30, height: 20 } });
  const photos = names.map((name) => ({ name: `${name}.png`, mimeType: 'image/png', buffer }));
  await (await chooser).setFiles(photos);
}

/** Waits until the app listens for the result of a payment: what is published before is lost. */
export async function untilAwaited(page: Page) {
  await expect(page.getByText('支付正在处理中,请稍后')).toBeVisible();
  const listeners = new URL('demo/listeners', page.url()).href;
  await expect.poll(async () => (await fetch(listeners)).text()).toContain('paySuccess');
}

/** Pays in the payment centre, or refuses to, once the payment app has opened. */
export async function answerInAlipay(page: Page, answer: '支付' | '拒绝') {
  const opened = page.waitForEvent('popup');
  await page.getByRole('button', { name: '立即支付' }).tap();
  const alipay = await opened;
  await untilAwaited(page);
  await alipay.getByRole('button', { name: answer }).tap();
}

/** The advertisement plugin tells that the banner was seen ("4") or opened ("6"). */
export const tellOfBanner = (page: Page, anboType: string) =>
  page.evaluate((type) => {
    window.dispatchEvent(Object.assign(new Event('anboEvent'), { anboType: type }));
  }, anboType);
