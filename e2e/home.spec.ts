/*
 * Exercises the home page: switching tenancies, the number of unpaid bills, the request for a
 * taxpayer number, the layout, a failed page load and the reward tasks. Special replies are
 * arranged before the tap that causes the call, as they would come too late afterwards. The reward
 * tests share one path: a task's button leads to another tab, an advertisement event arrives
 * there, and the page then reports the task as done or explains why not.
 */
import { expect, loseReply, press, tellOfBanner, test } from './app';

test('another tenancy brings its own name and services', async ({ app, page }) => {
  await app.open('');
  const home = page.locator('page-contact');
  await expect(home.getByRole('button', { name: '月卡申请' })).toBeVisible();
  await expect(home.getByRole('button', { name: '租金/物业费' })).toContainText('5');

  // Some servers write numbers as texts.
  for (const [call, object] of [
    ['POST rest/hardware/waterAndElectricity/getNumWithOverForAppNew', '0'],
    ['GET rest/property/leaseContract/getTenantryBill', '1'],
  ])
    await app.tell('answers', { call, object });
  // Both replies are in place before the switch, which is what makes the page ask for the new
  // tenancy's numbers.
  await home.getByRole('button', { name: '杭州云帆信息技术有限公司' }).tap();
  await home.getByRole('button', { name: '浙江远图文化创意有限公司' }).tap();
  await expect(page.getByText('切换成功')).toBeVisible();
  await expect(home.getByRole('button', { name: '浙江远图文化创意有限公司 滨江创新产业园' })).toBeVisible();
  await expect(home.getByRole('button', { name: '退房申请' })).toBeVisible();
  await expect(home.getByRole('button', { name: '月卡申请' })).toBeHidden();
  await page.locator('page-lease-relation-modify').getByRole('button', { name: '取消' }).tap();
  // Compares the whole text, so a 0 behind the name would fail. The text '0' counts as true in
  // JavaScript, unlike the number, and could easily be shown.
  await expect(home.getByRole('button', { name: '水电充值' })).toHaveText('水电充值');
  await home.getByRole('button', { name: '租金/物业费' }).tap();
  await expect(page.locator('page-my-bills').getByText('¥4,688.20')).toBeVisible();
});

test('the number of unpaid bills goes when another tenancy is chosen on another tab', async ({
  app,
  page,
}) => {
  await app.open('');
  const bills = page.getByRole('button', { name: '租金/物业费' });
  await expect(bills).toContainText('5');
  await page.getByRole('tab', { name: '临时停车' }).tap();
  await page.getByRole('button', { name: '杭州云帆信息技术有限公司' }).tap();
  // The reply to the switch gets lost, so the page can't learn from it whether the switch took
  // place. After the warning is closed, it must still show the new tenancy.
  await loseReply(page, '**/refreshUsingTenantryParkOrEnterpriseApp*');
  await page.getByRole('button', { name: '杭州云帆信息技术有限公司 钱塘智慧谷' }).tap();
  await press(page, '确定');
  // Other tabs can keep a switch of their own in the document, so only the one on display is read.
  await expect(page.locator('app-tenancy-switch:visible').getByRole('button').first()).toContainText(
    '钱塘智慧谷',
  );
  // The slow reply leaves three seconds in which a remembered 5 of the former tenancy would be
  // seen. The button must show its bare name meanwhile.
  await app.tell('answers', { call: 'POST rest/property/paynotice/unPayList', delay: 3000 });
  await page.getByRole('tab', { name: '缴费' }).tap();
  await expect(bills).toHaveText('租金/物业费');
});

test('a company that cannot be invoiced yet is asked for its number until it has given it', async ({
  app,
  page,
}) => {
  await app.open('');
  const home = page.locator('page-contact');
  const panel = page.locator('page-lease-relation-modify');
  const enterStudio = async () => {
    // Listening starts before the taps, and the helper returns only when the reply has arrived
    // completely. Checks made after it therefore concern the page after the lookup, not before it.
    const looked = page.waitForResponse(/getByTenantryParkForApp/);
    await home.locator('header').getByRole('button').first().tap();
    // The button above the list may have the same name.
    await home.locator('.tenancies').getByRole('button', { name: '浙江远图文化创意有限公司' }).tap();
    await (await looked).finished();
  };
  await enterStudio();
  await panel.getByRole('button', { name: '取消' }).tap();
  await expect(panel).toBeHidden();

  // Cancelling gives no number, so entering the same tenancy again must bring the panel back.
  await enterStudio();
  await panel.getByPlaceholder('请输入纳税人识别号').fill('91330108MA2B1K7T3C');
  await panel.getByRole('button', { name: '提交' }).tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(panel).toBeHidden();

  await enterStudio();
  await expect(page.getByText('切换成功').last()).toBeVisible();
  // Lets the message come and go before the panel is checked, which gives a panel that opens late
  // the time to appear and fail the test.
  await expect(page.getByText('切换成功')).toHaveCount(0);
  await expect(panel).toBeHidden();
});

test('the invitation button covers nothing that can be tapped', async ({ app, page }) => {
  // Init scripts run before the page's own code on each load, so the value is already stored when
  // the app starts.
  await page.addInitScript(() => localStorage.setItem('createTime', '1600000000000'));
  await app.open('');
  await expect(page.getByRole('button', { name: '邀请有礼' })).toBeVisible();
  for (const height of [568, 667, 740, 812, 915]) {
    await page.setViewportSize({ width: 375, height });
    // A trial tap scrolls to the button and checks that it would receive the tap, but does not
    // perform it. A button lying on top makes it fail, and the page stays where it is for the next
    // height.
    await page.getByRole('button', { name: '月卡申请' }).tap({ trial: true });
    await page.getByRole('button', { name: '去完成' }).first().tap({ trial: true });
  }
});

test('a page that cannot be loaded says so, and opens once the network is back', async ({
  app,
  context,
  page,
}) => {
  await app.open('');
  const tile = page.getByRole('button', { name: '月卡申请' });
  await expect(page.getByText('今日获得')).toBeVisible();
  // Waits until the code of the alert has been preloaded.
  await page.waitForTimeout(2500);
  await context.setOffline(true);
  await tile.tap();
  await expect(page.getByText('网络异常，请检查手机网络设置')).toBeVisible();
  await context.setOffline(false);
  await page.getByRole('button', { name: '确定' }).tap();
  // The second tap has to load the page anew, not repeat the failure of the first.
  await tile.tap();
  await expect(page.locator('page-card-info-apply')).toBeVisible();
});

test('a reward task leads to the tab where its step is done, and pays its coins', async ({ app, page }) => {
  await app.open('');
  const task = page.locator('.task', { hasText: '逛逛园区服务' });
  // The refusal is meant for the first attempt only; the second one below has to succeed with the
  // ordinary reply.
  await app.tell('answers', {
    call: 'POST rest/portal/appTaskManagement/completeTask',
    status: 1,
    message: '任务已过期',
  });
  await task.getByRole('button', { name: '去完成' }).tap();
  await tellOfBanner(page, '4');
  await expect(page.getByText('任务已过期')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await page.getByRole('tab', { name: '缴费' }).tap();

  await task.getByRole('button', { name: '去完成' }).tap();
  await expect(page.getByRole('tab', { name: '物业服务' })).toHaveAttribute('aria-selected', 'true');
  // Makes sure that the tab shows its content before the advertisement is reported.
  await expect(page.getByRole('button', { name: '智能门锁' })).toBeVisible();
  await tellOfBanner(page, '4');
  await expect(page.getByText('任务完成')).toBeVisible();

  await page.getByRole('tab', { name: '缴费' }).tap();
  await expect(page.getByText('今日获得 + 10')).toBeVisible();
  await expect(task).toContainText('(2/2)');
  // Less than a minute remains, and the exact second depends on how fast the test runs, so any two
  // digits will do.
  await expect(task).toContainText(/00:00:\d\d后可领/);
  await expect(task.getByRole('button', { name: '去完成' })).toBeDisabled();
});

test('a reward step that could not be completed waits for the next advertisement', async ({ app, page }) => {
  await page.addInitScript(() => {
    const shown = Object.assign(new Event('anboEvent'), { anboType: '4' });
    const done = () => undefined;
    // The event is sent from a timer, so openBanner has returned before any listener hears of the
    // advertisement, as with one that takes time to show.
    const openBanner = () => setTimeout(() => window.dispatchEvent(shown));
    Object.assign(window, { anbo: { anBoInit: done, hiddenBanner: done, openBanner } });
  });
  await app.open('');
  await app.tell('answers', { call: 'POST rest/portal/appTaskManagement/completeTask', http: 500 });
  await press(page.locator('.task', { hasText: '逛逛园区服务' }), '去完成');
  await press(page, '确定');
  await expect(page.getByText('任务完成')).toHaveCount(0);
  // The task's button is not tapped again. Leaving the tab and returning must be enough for the
  // pending step to be completed by the next event.
  await page.getByRole('tab', { name: '缴费' }).tap();
  await page.getByRole('tab', { name: '物业服务' }).tap();
  await expect(page.getByText('任务完成')).toBeVisible();
});

test('an advertisement has to be looked at for five seconds', async ({ app, page }) => {
  // The clock is replaced before the app loads, so that its timers and times all follow the one
  // that is moved forward below.
  await page.clock.install();
  await app.open('');
  // The page is never really hidden; sending the event by hand stands for the return from the
  // advertisement.
  const comeBack = () => page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await page.locator('.task', { hasText: '了解品牌活动' }).getByRole('button', { name: '去完成' }).tap();
  await expect(page.getByRole('tab', { name: '我的' })).toHaveAttribute('aria-selected', 'true');
  await expect(page.getByRole('button', { name: '退出该账号' })).toBeVisible();
  await tellOfBanner(page, '6');
  await comeBack();
  await expect(page.getByText('请查看广告5s即可完成任务')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();

  // Coming back at once did not count, so the advertisement is reported again. Moving the clock by
  // 5000 ms then covers the 5 seconds that the message asks for without waiting for them.
  await tellOfBanner(page, '6');
  await page.clock.fastForward(5000);
  await comeBack();
  await expect(page.getByText('任务完成')).toBeVisible();
});
