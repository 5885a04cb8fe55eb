/*
 * Manages the passwords of two door locks: those of lasting users, those of visitors, and the
 * records of who opened. openLock goes from the list of locks to one of its sections, tapIn
 * presses a button within one card, and sharedText reads a message and passes it on. Passwords and
 * times are compared as text throughout, so lost zeros or a time moved to the phone's zone would
 * show.
 */
import { Page } from '@playwright/test';
import { App, expect, loseReply, test } from './app';

// The clock at the lock counts, not the phone's.
test.use({ timezoneId: 'Pacific/Honolulu' });

/**
 * Exact, because by default a name such as 访客 would also match 访客管理.
 */
const tap = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).tap();

async function openLock(app: App, name: string, way: string) {
  await app.open('smart-doorlock');
  await tapIn(app.page, name, way);
}
/**
 * Only visible cards count, since the pages beneath the current one can keep theirs in the
 * document.
 */
const tapIn = (page: Page, card: string, name: string) =>
  page.locator('.card:visible', { hasText: card }).getByRole('button', { name }).tap();

/** Shares a password and returns the text that the chat receives. */
async function sharedText(page: Page) {
  await tap(page, '转发');
  const text = await page.locator('app-sheet p').innerText();
  await tap(page, '分享');
  return text;
}

test('a lock user gets a password that is not taken, and it is shared', async ({ app, page }) => {
  await openLock(app, '3 幢 802 会议室', '用户管理');
  await tap(page, '新增用户密码');
  await page.getByLabel('用户名').fill('周师傅');
  // Without exact the label would also match 输入授权次数, the field for a number of one's own.
  await page.getByLabel('授权次数', { exact: true }).tap();
  await tap(page, '自定义');
  await page.getByLabel('输入授权次数').fill('5');
  await page.getByLabel('设置开锁密码').fill('038816');
  await tap(page, '保存');
  await expect(page.getByText('自定义授权次数,授权时间不能为空')).toBeVisible();
  await tap(page, 'OK');
  for (const time of ['生效日期', '失效日期']) {
    await page.getByLabel(time).tap();
    await tap(page, '完成');
    // The wheel must be gone before the next one opens, or 完成 could still belong to the first.
    await expect(page.locator('page-date-wheel')).toHaveCount(0);
  }
  await tap(page, '保存');
  await expect(page.getByText('该密码已存在，请重新生成密码')).toBeVisible();
  await tap(page, 'OK');
  // The zeros in front belong to the password: handled as a number, it would become 4219 and fail
  // the check of the shared text.
  await page.getByLabel('设置开锁密码').fill('004219');
  await tap(page, '保存');
  await expect(page.getByText('新增用户成功')).toBeVisible();
  const told = page.waitForEvent('dialog');
  // Not awaited yet: the browser's dialog holds up the page until it is accepted, so waiting here
  // for the text would never end.
  const text = sharedText(page);
  const dialog = await told;
  expect(dialog.message()).toBe('Success');
  await dialog.accept();
  expect(await text).toMatch(/^开锁密码：004219,有效截止时间：\d{4}-\d\d-\d\d \d\d:\d\d:00。.*“#”键/);
  await tap(page, '返回');
  await expect(page.locator('.card', { hasText: '周师傅' })).toContainText(/同步中.*5.*004219/);
});

test('a changed user keeps what was not touched', async ({ app, page }) => {
  await openLock(app, '3 幢 802 会议室', '用户管理');
  const loaded = page.waitForResponse(/getTempUser/);
  await tapIn(page, '何俊杰', '变更');
  const { object: user } = (await (await loaded).json()) as { object: Record<string, unknown> };
  // The first 16 characters of a time like "2025-03-01 09:30:00" reach to the minute. They must
  // appear unchanged although the phone is set to another zone.
  await expect(page.getByText(String(user['pwdEndTime']).slice(0, 16))).toBeVisible();
  await page.getByLabel('用户名').fill('何俊杰（前端）');
  const saved = page.waitForRequest(/editDoorLockUser/);
  await tap(page, '保存');
  // toEqual compares the whole body, so a field that the form drops or rewrites fails the test,
  // even one that it does not show.
  expect((await saved).postDataJSON()).toEqual({ ...user, name: '何俊杰（前端）' });
  await tap(page, '确定');
  await expect(page.getByText('何俊杰（前端）')).toBeVisible();
  await tapIn(page, '宋雨桐', '删除');
  await tap(page, '确定');
  await expect(page.getByText('删除成功')).toBeVisible();
  await expect(page.getByText('宋雨桐')).toBeHidden();
  await tap(page, 'OK');

  // After a lost reply the list shows whether the user was deleted.
  await loseReply(page, '**/deleteDoorLockUser*');
  await tapIn(page, '保洁王阿姨', '删除');
  await tap(page, '确定');
  // The first 确定 confirms the deletion, and this one closes the message about the lost reply.
  await tap(page, '确定');
  await expect(page.getByText('保洁王阿姨')).toBeHidden();
});

test('a visitor gets the password that was proposed', async ({ app, page }) => {
  await openLock(app, '3 幢 801 室大门', '访客管理');
  await tap(page, '新增访客');
  // The proposed password is only read, never typed, so that the card and the shared text can be
  // compared with it.
  const password = await page.getByLabel('设置开锁密码').inputValue();
  expect(password).toMatch(/^\d{6}$/);
  await page.getByLabel('用户名').fill('送水师傅');
  await tap(page, '保 存');
  await expect(page.getByText('新增访客成功')).toBeVisible();
  await tap(page, '确定');
  const pass = page.locator('.card:visible').first();
  await expect(pass).toContainText(`开门密码: ${password}`);
  await pass.getByRole('button', { name: '转发' }).tap();
  await expect(page.getByText(`开锁密码：${password},有效截止时间`)).toContainText('“9#”键');
  await tap(page, '分享');
  await expect(page.getByText('转发成功')).toBeVisible();
});

test('unlock records are filtered by role', async ({ app, page }) => {
  await openLock(app, '3 幢 801 室大门', '开锁记录');
  // Records of tenants must be there first; otherwise their absence after the filter would prove
  // nothing.
  await expect(page.getByText('租客').first()).toBeVisible();
  await tap(page, '筛选');
  await tap(page, '访客');
  await tap(page, '搜索');
  await expect(page.getByText('租客')).toHaveCount(0);
  await tap(page, '筛选');
  await expect(page.getByRole('button', { name: '访客' })).toHaveAttribute('aria-pressed', 'true');
});
