/*
 * Walks an employee through probation, resignation and hand-over while the test steers how calls
 * are answered. app.tell does the steering: 'answers' sets the reply to a named call, and 'decide'
 * settles a pending application. The resignation needs a second session, since its hand-over shows
 * up for another person.
 */
import { expect, loseReply, press, test } from './app';

test('somebody asks for the end of their probation, once', async ({ app, page }) => {
  // The server may say with a status of its own that there is no application yet.
  const call = 'POST rest/hr/positiveManage/staffPositive';
  await app.tell('answers', { call, status: 1 });
  await app.open('my-archives');
  await press(page, '转正申请');
  const application = page.locator('page-my-apply');
  await expect(application).toContainText('暂无数据');
  await press(page, '新增');
  await expect(page.getByLabel('转正前工资')).toHaveValue('12000');
  await page.getByLabel('转正时间').tap();
  await press(page, '完成');
  await press(page, '确定');
  await page.locator('ion-alert').getByRole('button', { name: '确定' }).tap();
  await expect(application).toContainText('15000');
  // The next two taps on 新增 expect different messages with nothing reset between them, so this
  // answer has to serve for one call only.
  await app.tell('answers', { call, status: 700, message: '系统繁忙' });
  await press(page, '新增');
  await expect(page.locator('ion-alert')).toContainText('系统繁忙');
  await press(page, '确定');
  await press(page, '新增');
  await expect(page.locator('ion-alert')).toContainText('审批中');
});

test('somebody resigns, and hands their work over to colleagues', async ({ app, page, otherApp }) => {
  await app.open('my-archives');
  await press(page, '离职申请');
  await press(page, '新增');
  await page.getByLabel('离职时间').tap();
  await press(page, '完成');
  await loseReply(page, '**/quitApply/staffAddOrEdite');
  // The first request is processed although its reply is lost. The same button then meets a
  // refusal as a duplicate instead of creating a second application.
  for (const message of ['没有收到处理结果', '您已提交离职申请']) {
    await press(page, '确定');
    const alert = page.locator('ion-alert');
    await expect(alert).toContainText(message);
    await alert.getByRole('button', { name: '确定' }).tap();
  }
  // The refusal leaves the form open, so it is closed by hand before the list can show the
  // application.
  await page.locator('page-leave-apply-add').getByRole('button', { name: '返回' }).tap();
  const resignation = page.locator('page-leave-apply');
  await expect(resignation).toContainText('审批中');
  await app.tell('decide', { status: 1 });
  await otherApp.open('my-handover', '13800000002');
  await expect(otherApp.page.locator('page-my-handover .card').first()).toContainText('离职人员: 陈宇');
});

test('a hand-over is complete once each of its items has a proof', async ({ app, page }) => {
  await app.open('my-handover');
  await page.locator('page-my-handover .card').nth(1).tap();
  const items = page.locator('page-my-handover-view div.card');
  await expect(items).toHaveCount(2);
  for (const item of [0, 1]) {
    // The wait starts before the taps, because a chooser that opens earlier than its listener
    // would be missed.
    const chosen = page.waitForEvent('filechooser');
    await items.nth(item).getByRole('button', { name: '新增附件' }).tap();
    await press(page, '从手机相册选择');
    await (await chosen).setFiles('docs/screens.png');
    await expect(items.nth(item).locator('app-label-rows')).toContainText('交接完成');
  }
  await expect(page.getByRole('button', { name: '新增附件' })).toHaveCount(0);
  await page.goBack();
  await expect(page.locator('page-my-handover .card').nth(1)).toContainText('交接完成');
});
