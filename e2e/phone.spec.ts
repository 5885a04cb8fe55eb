/*
 * Drives the app by touch and checks how it copes with what a phone does to it: steps back,
 * reloads, a lost network, an old web view, swipes and held fingers. Tests start from a demo page
 * under `gallery/`, from the plain address, or from a page named to `app.open`. page.goBack plays
 * the phone's back button, so the steps of a test depend on the history entries that earlier steps
 * left behind. Where Playwright's own taps are too patient or too simple, clicks are made inside
 * the page or touches are sent through the DevTools protocol.
 */
import { devices } from '@playwright/test';
import { expect, press, test, untilStill } from './app';

test('the back button closes what is open, then the page, and leaves the app at the last one', async ({
  app,
  page,
}) => {
  await page.goto(`${app.address}gallery/#phone`);
  const first = page.getByRole('heading', { name: 'Phone' });
  await page.getByRole('button', { name: 'open a page' }).tap();
  await expect(first).toBeHidden();
  // Closing by the page's own button has to take its history entry away too. An entry left over
  // here would keep the last step back of this test from reaching about:blank.
  await page.getByRole('button', { name: '返回' }).tap();
  await page.getByRole('button', { name: 'open a page' }).tap();
  await expect(first).toBeHidden();
  await page.goBack();
  await expect(first).toBeVisible();

  // The question lies over the page, so one step back may close only the question.
  await page.getByRole('button', { name: 'dial' }).tap();
  await expect(page.getByText('确定拨打0571-88880000手机号吗？')).toBeVisible();
  await page.goBack();
  await expect(page.getByText('确定拨打')).toBeHidden();
  await expect(first).toBeVisible();

  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('the back button closes the panels that lie over a page', async ({ app, page }) => {
  await app.open('electronic-coupons');
  await page.getByRole('button', { name: '展示二维码' }).first().tap();
  await expect(page.getByRole('dialog')).toBeVisible();
  await page.goBack();
  await expect(page.getByRole('dialog')).toBeHidden();
  await expect(page.getByRole('heading', { name: '停车优惠券' })).toBeVisible();
});

test('closing a page twice does not close the page below', async ({ app, page }) => {
  await app.open('inventory-system', '13800000002');
  await page.getByRole('button', { name: '采购申请单' }).tap();
  const list = page.locator('page-purchasing-apply');
  // Both clicks run in one task of the browser, before it can handle a history event or draw a
  // frame. Two taps by Playwright would come too far apart to show the problem.
  await list.getByRole('button', { name: '返回' }).evaluate((back: HTMLElement) => {
    back.click();
    back.click();
  });
  await expect(list).toHaveCount(0);
  // A second close that took effect would have removed this page as well.
  await expect(page.locator('page-inventory-system')).toBeVisible();
});

test('a page that was opened by its address leads to the first page of the app', async ({ app, page }) => {
  const home = page.getByRole('tab', { name: '缴费' });
  await app.open('application-agent');
  await page.getByLabel('姓名').fill('顾晓芸');
  await page.getByLabel('联系方式').fill('13800000001');
  await press(page, '提交申请');
  await expect(page.getByText('保存成功')).toBeVisible();
  await press(page, '确定');
  await expect(home).toBeVisible();

  // Each reload shows the form again, so three ways out are tried in turn: sending it, its own
  // button and the browser's step back.
  await page.reload();
  await press(page, '返回');
  await expect(home).toBeVisible();

  await page.reload();
  // The reload ended the page's user activation, and browsers may skip history entries that a page
  // adds without one. The tap on the field provides it.
  await page.getByLabel('姓名').tap();
  await page.goBack();
  await expect(home).toBeVisible();
  await home.tap();
  await page.goBack();
  await expect(page).toHaveURL('about:blank');
});

test('a page that could not be loaded without a network opens once it is back', async ({
  app,
  page,
  context,
}) => {
  await app.open('');
  const mine = page.getByRole('tab', { name: '我的' });
  // Visited while the network is up, so what this tab and its question load is already there when
  // the connection goes.
  await mine.tap();
  await press(page, '退出该账号');
  await press(page, '取消');

  const mall = page.getByRole('tab', { name: '园区商城' });
  await context.setOffline(true);
  await mall.tap();
  await expect(page.getByText('网络异常')).toBeVisible();
  await press(page, '确定');
  await context.setOffline(false);
  await mall.tap();
  await expect(page.locator('page-park-shop')).toBeVisible();

  // Most browsers do not ask again for a script that has failed, until the app restarts.
  let isRemembered = true;
  // The first request for a document turns the flag false, and `&&=` keeps it so. Requests for
  // scripts leave it true, so chunks fail until the app really loads anew.
  page.on('request', (request) => (isRemembered &&= !request.isNavigationRequest()));
  await page.route('**/chunk-*.js', (route) => (isRemembered ? route.abort() : route.fallback()));
  await mine.tap();
  await press(page, '关于');
  // The restart would discard what was typed, so the app asks first. Only after the confirmation
  // can the chunk for this page arrive.
  await expect(page.getByText('未保存的内容将会丢失')).toBeVisible();
  await press(page, '确定');
  await expect(page.getByRole('button', { name: '检查更新' })).toBeVisible();
});

test('an address typed into the running app opens its page', async ({ app, page }) => {
  await app.open('');
  await page.getByRole('tab', { name: '缴费' }).tap();
  // Only the part after the # changes, so the browser loads no new document and the running app
  // has to notice the change itself.
  await page.goto(`${app.address}#/about-update`);
  await expect(page.getByRole('button', { name: '检查更新' })).toBeVisible();
});

test('a web view that is too old for the app asks for an update', async ({ app, browser }) => {
  // In a context of its own, since the app's errors are expected here.
  const page = await browser.newPage();
  // Has to be set before goto, because init scripts run ahead of the scripts of each document
  // loaded afterwards.
  await page.addInitScript(() => (CSS.supports = () => false));
  await page.goto(app.address);
  await expect(page.getByText('版本过低')).toBeVisible();
});

test('a tab stays selected that is tapped while the panes still move', async ({ app, page }) => {
  await page.emulateMedia({ reducedMotion: 'no-preference' });
  await app.open('my-bills');
  await expect(page.locator('page-my-bills .card').first()).toBeVisible();
  await untilStill(page);
  const paid = page.getByRole('tab', { name: '已付账单' });
  await page.touchscreen.tap(187, 760);
  // A busy phone moves the panes late.
  await paid.evaluate((tab: HTMLElement) => {
    tab.click();
    for (const end = performance.now() + 150; performance.now() < end;);
  });
  // The second pane starts at 375, one screen width along. Only once it has arrived does the check
  // of the tab below cover all positions passed on the way.
  await expect.poll(() => page.locator('app-slides').evaluate(({ scrollLeft }) => scrollLeft)).toBe(375);
  await expect(paid).toHaveAttribute('aria-selected', 'true');
});

test.describe('on an iPhone', () => {
  // Only the user agent is borrowed; the other settings of that device, such as its screen size,
  // are not applied.
  test.use({ userAgent: devices['iPhone 15'].userAgent });

  test('refusing the agreements shows that the app needs them', async ({ app, page }) => {
    await page.goto(app.address);
    await page.getByRole('button', { name: '不同意' }).tap();
    await page.getByText('同意协议后才能使用').waitFor();
    await page.getByRole('button', { name: '确定' }).tap();
    // The name has to match exactly, since 不同意 contains 同意 too.
    await expect(page.getByRole('button', { name: '同意', exact: true })).toBeVisible();
  });

  test('a swipe from the edge of the screen is left to the browser', async ({ app, page }) => {
    await app.open('inventory-system', '13800000002');
    await press(page, '采购申请单');
    await expect(page.locator('page-inventory-system')).toBeHidden();
    const phone = await page.context().newCDPSession(page);
    // The finger lands at x = 5 and is drawn to 300. No touchEnd follows, so it is still down when
    // the pages are checked.
    for (const x of [5, 50, 100, 200, 300]) {
      const type = x === 5 ? 'touchStart' : 'touchMove';
      await phone.send('Input.dispatchTouchEvent', { type, touchPoints: [{ x, y: 400 }] });
    }
    await untilStill(page);
    // The app would already show the page below.
    await expect(page.locator('page-inventory-system')).toBeHidden();
  });

  test('a pane stays under the finger that holds it, and is chosen when it lets go', async ({
    app,
    page,
  }) => {
    await app.open('my-bills');
    const paid = page.getByRole('tab', { name: '已付账单' });
    // The loading overlay takes all touches until the bills have loaded.
    await expect(page.locator('page-my-bills .card').first()).toBeVisible();
    await untilStill(page);
    const left = () => page.locator('app-slides').evaluate(({ scrollLeft }) => scrollLeft);
    const phone = await page.context().newCDPSession(page);
    // The protocol wants no points in a touchEnd, which is what the rest parameter yields when
    // only the type is given.
    const touch = (
      type: 'touchStart' | 'touchMove' | 'touchEnd',
      ...touchPoints: { x: number; y: number }[]
    ) => phone.send('Input.dispatchTouchEvent', { type, touchPoints });

    await touch('touchStart', { x: 330, y: 400 });
    // Twelve moves of 20 pixels, from 330 to 90, pull the pane about 240 of its 375 pixels, which
    // is past the middle.
    for (let x = 310; x >= 90; x -= 20) await touch('touchMove', { x, y: 400 });
    await expect.poll(left).toBeGreaterThan(200);
    // A fixed wait, because the test is about nothing happening. A pane that snapped under the
    // finger would have reached 375 by now, beyond the limit of 300.
    await page.waitForTimeout(500);
    expect(await left()).toBeLessThan(300);
    await expect(paid).toHaveAttribute('aria-selected', 'false');

    await touch('touchEnd');
    await expect(paid).toHaveAttribute('aria-selected', 'true');
    await expect.poll(left).toBe(375);
  });
});

test('a page can be shared several times in a row', async ({ app, page }) => {
  await page.goto(`${app.address}gallery/#phone`);
  await page.getByRole('button', { name: 'share a link' }).tap();
  // The list of targets is opened once, before the loop, and has to be there again after each
  // share. Its names need exact matches, as 微信朋友 is also the beginning of 微信朋友圈.
  for (const [target, title] of [
    ['微信朋友', '发送给微信朋友'],
    ['微信朋友圈', '分享到微信朋友圈'],
  ] as const) {
    await page.getByRole('button', { name: target, exact: true }).tap();
    await expect(page.getByRole('heading', { name: title })).toBeVisible();
    await page.getByRole('button', { name: '分享', exact: true }).tap();
    await expect(page.getByRole('heading', { name: title })).toBeHidden();
  }
  await page.getByRole('button', { name: '取消' }).tap();
  await expect(page.getByRole('button', { name: '微信朋友', exact: true })).toBeHidden();
});
