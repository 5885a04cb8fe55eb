/*
 * Drives the staff archives as an administrator: making one through the tabs of a form, editing
 * one with pictures, and showing pictures that fail to load. The first test separates what the
 * form checks itself from what the platform refuses on saving. The second reads the request that
 * saves, because the screen does not show which pictures were marked as deleted or which fields
 * were carried over.
 */
import type { Route } from '@playwright/test';
import type { ArchiveSaveBody } from '@/pages/user-archives/user-archives.service';
import { expect, pickPhotos, press, test } from './app';

const administrator = '13800000002';

test('an archive is made step by step and stands first in the list', async ({ app, page }) => {
  await app.open('user-archives', administrator);
  await press(page, '新增');
  // Jumping from the empty form to the last tab brings up the message for the first missing field.
  await page.getByRole('tab', { name: '附件' }).tap();
  await expect(page.getByText('请输入工号', { exact: true })).toBeVisible();

  await page.getByLabel('工号').fill('YF11505');
  await page.getByLabel('姓名').fill('欧阳静怡');
  await page.getByLabel('手机号').fill('13957010876');
  for (const line of ['* 部门', '* 主部门']) {
    await page.getByLabel(line).tap();
    await press(page, '人力资源部');
    await press(page, '确 定');
  }
  await page.getByLabel('职位').tap();
  await press(page, '招聘专员');
  await page.getByLabel('关联账号').tap();
  await page.getByPlaceholder('输入搜索').fill('欧阳');
  await press(page, '欧阳静怡');
  await press(page, '确定');
  await page.getByLabel('员工类型').tap();
  await press(page, '正式');
  await page.getByLabel('员工状态').tap();
  await press(page, '在职');
  await page.getByLabel('入职时间').tap();
  await press(page, '完成');

  // The last tab does not skip the checks of the earlier steps.
  await page.getByRole('tab', { name: '附件' }).tap();
  await press(page, '下一步');
  await expect(page.getByText('请输入身份证号码', { exact: true })).toBeVisible();
  await page.getByLabel('身份证号码').fill('33010819961016003X');
  await press(page, '下一步');

  // The staff number is filled in but already taken, which shows only when the platform is asked.
  // The form keeps its other entries after the refusal, so just the number is typed again.
  await press(page, '保存');
  await expect(page.getByText('该工号已被使用')).toBeVisible();
  await press(page, '确定');
  await page.getByRole('tab', { name: '工作信息' }).tap();
  await page.getByLabel('工号').fill('YF20001');
  await page.getByRole('tab', { name: '附件' }).tap();
  await press(page, '保存');
  await expect(page.getByText('保存成功。')).toBeVisible();
  await expect(page.locator('app-removable-row').first()).toContainText('欧阳静怡');
});

test('an edited archive saves its removed and new pictures and keeps its other fields', async ({
  app,
  page,
}) => {
  await app.open('user-archives', administrator);
  await page.getByRole('button', { name: '吴海燕' }).tap();
  const pictures = page.getByRole('region', { name: '个人资料' });
  await expect(pictures.getByRole('img', { name: '学历证书' })).toHaveCount(2);
  await page.locator('app-more-menu').getByRole('button').tap();
  await page.getByRole('menuitem', { name: '编辑' }).tap();

  const edited = page.locator('page-user-archives-edit');
  await expect(edited.getByLabel('* 姓名')).toHaveValue('吴海燕');
  // Confirming the date without turning the wheel keeps it.
  await edited.getByLabel('入职时间').tap();
  await press(page, '完成');
  await page.getByRole('tab', { name: '附件' }).tap();
  await edited.getByRole('button', { name: '删除' }).nth(1).tap();
  const card = edited.locator('figure', { hasText: '身份证(正面)' });
  // The first photo is added and taken out again before the second, so the request has to carry
  // both a deleted and a kept picture of this kind.
  for (const photo of ['blurred', 'sharp']) {
    await press(page, '添加身份证(正面)');
    await pickPhotos(page, photo);
    await expect(card.getByRole('img')).toBeVisible();
    if (photo === 'blurred') await press(card, '删除');
  }

  // Another state is approved while the form is open.
  const change = async (route: Route) => {
    const reply = await (await route.fetch()).text();
    await route.fulfill({ body: reply.replace('"status":"incumbency"', '"status":"suspension"') });
  };
  // Set while the form is already open, and for one request only: it alters the reply when the app
  // reads the person again for saving. The status from that reply must be sent, not the one the
  // form was opened with.
  await page.route('**/getPerson?*', change, { times: 1 });
  // The wait has to stand before the tap that sends the request.
  const saving = page.waitForRequest('**/personal/addOrEditePerson');
  await press(page, '保存');
  const saved = (await saving).postDataJSON() as ArchiveSaveBody;
  const { diplomaachments, iDPositiveachments } = saved.personal;
  // 1 marks a picture as deleted, 0 as kept. Of two diplomas one was removed, which gives [1, 0];
  // the identity card has one discarded photo and its successor, which gives [1, 0] as well.
  for (const kind of [diplomaachments, iDPositiveachments])
    expect(kind.map(({ delTag }) => delTag)).toEqual([1, 0]);
  // The department was not touched in the form and must still be part of what is saved.
  expect(saved.workinformation).toMatchObject({ status: 'suspension', deptName: '行政与后勤部' });
  // Midnight in the park is still the day before in UTC.
  expect(saved.workinformation.entryTime).toMatch(/T16:00:00.000Z$/);

  await expect(pictures.getByRole('img', { name: '学历证书' })).toHaveCount(1);
  await expect(pictures.getByRole('img', { name: '身份证(正面)' })).toBeVisible();
});

test('a photo that cannot be loaded is replaced by a placeholder', async ({ app, page }) => {
  // The pattern skips addresses that contain "assets", so those pictures still load. Other images
  // are aborted, and requests of other kinds fall through to the next handler.
  await page.route(/^(?!.*assets)/, (route) =>
    route.request().resourceType() === 'image' ? route.abort() : route.fallback(),
  );
  await app.open('user-archives', administrator);
  await page.getByRole('button', { name: '吴海燕' }).tap();
  const photo = page.getByRole('img', { name: '学历证书' }).first();
  await expect(photo).toHaveAttribute('src', /^data:image\/svg/);
  // An image that failed to load has a natural width of 0, so 72 shows that the placeholder itself
  // could be drawn.
  await expect(photo).toHaveJSProperty('naturalWidth', 72);
});
