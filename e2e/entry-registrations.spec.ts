/*
 * Registers a new employee in a form of three steps, and edits an existing registration. Moving to
 * another step checks the current one, so the tests tap a tab early to see what is refused. The
 * second test removes items and compares the body that is sent, since removed pictures and removed
 * jobs are reported in different ways.
 */
import { Page } from '@playwright/test';
import type { SavedRegistration } from '@/pages/entry-register-manage/entry-register.service';
import { App, expect, pickPhotos, press, test } from './app';

const step = (page: Page, name: string) => page.getByRole('tab', { name }).tap();

async function openRegistrations(app: App, page: Page) {
  await app.open('entry-manage', '13800000002');
  await step(page, '入职登记');
}

test('a new employee is registered in three steps, with a school and a certificate', async ({
  app,
  page,
}) => {
  await openRegistrations(app, page);
  await press(page, '新增');
  await step(page, '学历信息');
  await expect(page.getByText('请输入姓名', { exact: true })).toBeVisible();
  // The tap on the next step is refused as long as the name is missing, and the first step stays
  // selected.
  await expect(page.getByRole('tab', { name: '基本信息' })).toHaveAttribute('aria-selected', 'true');
  await page.getByLabel('姓名', { exact: false }).first().fill('简一凡');
  await page.getByLabel('身份证号码').fill('330108199605120011');
  await step(page, '学历信息');

  await page.getByRole('button', { name: '修改' }).first().tap();
  const panel = page.locator('page-search-content');
  await panel.getByPlaceholder('请输入学校').fill('江南理工学院');
  await press(page, '本科');
  await press(page, '确定');
  await step(page, '个人资料');
  // The panel accepts a school without a subject; only leaving the step finds the gap, and the
  // message names the section it is in.
  await expect(page.getByText('教育经历：请输入专业')).toBeVisible();
  await page.getByRole('button', { name: '修改' }).first().tap();
  await panel.getByPlaceholder('请输入专业').fill('工业设计');
  for (const day of ['请选择开始时间', '请选择结束时间']) {
    await press(page, day);
    await press(page, '完成');
  }
  await panel.getByPlaceholder('请输入就学形式').fill('全日制');
  await press(page, '确定');
  await step(page, '个人资料');

  await press(page, '添加学历证书');
  // Both pictures go under the one certificate, which is why the viewer opened at the end counts
  // "1 / 2".
  await pickPhotos(page, 'front', 'back');
  await expect(page.getByRole('img', { name: '学历证书' })).toBeVisible();
  await press(page, '提交');
  for (const _ of ['是否保存', '保存成功']) await press(page, '确定');

  await page.getByRole('button', { name: '简一凡' }).tap();
  const viewer = page.locator('page-entry-register-toview');
  await expect(viewer.getByText('江南理工学院')).toBeVisible();
  await expect(viewer.getByText('暂无数据')).toHaveCount(2);
  await viewer.getByRole('button', { name: '学历证书' }).tap();
  await expect(page.getByText('1 / 2')).toBeVisible();
});

test('a picture and a job are removed from a registration, which keeps everything else', async ({
  app,
  page,
}) => {
  await openRegistrations(app, page);
  await page.getByRole('button', { name: '汤嘉禾 硕士' }).tap();
  const viewer = page.locator('page-entry-register-toview');
  await viewer.getByRole('button', { name: '更多' }).first().tap();
  await page.getByRole('menuitem', { name: '编辑' }).tap();

  const form = page.locator('page-entry-register-edit');
  await form.getByLabel('英文名').fill('Tom');
  await step(page, '学历信息');
  await expect(form.getByLabel('最高学历')).toContainText('硕士');
  // Counting starts at 0, so this is the second 删除 of the step. It removes the job that the body
  // lists below as deleted.
  await form.getByRole('button', { name: '删除' }).nth(1).tap();
  await step(page, '个人资料');
  // The three pictures of certificates come first, which makes the portrait the fourth. The body
  // confirms it: three certificates are left and no portrait.
  await form.getByRole('button', { name: '删除' }).nth(3).tap();
  await press(page, '确定');
  await expect(form.getByRole('button', { name: '添加个人大头照' })).toBeVisible();

  const saving = page.waitForRequest('**/addOrEditePersonAnon');
  await press(page, '提交');
  await press(page, '确定');
  const saved = (await saving).postDataJSON() as SavedRegistration;
  expect(saved.personal.photoachments).toEqual([]);
  expect(saved.personal.diplomaachments).toHaveLength(3);
  // A removed picture is simply absent from its list, but a removed job has to be sent in a list
  // of its own, marked with defag 2.
  expect(saved.deleteWorkexperience).toMatchObject([{ company: '杭州西溪软件有限公司', defag: 2 }]);
  await press(page, '确定');

  // The viewer beneath the form must show the saved state, not the one it had loaded before the
  // change.
  await expect(viewer.getByText('Tom')).toBeVisible();
  await expect(viewer.getByRole('img', { name: '学历证书' })).toBeVisible();
  await expect(viewer.getByRole('img', { name: '个人大头照' })).toHaveCount(0);
});
