/*
 * Plays an administrator who moves people to other posts and confirms a probation. The first walk
 * follows one application from draft through approval into the archive, and each stage builds on
 * the one before. The other two let calls fail or be refused, and check which entries of the form
 * stay and which are emptied. Such replies are arranged just before the step that triggers the
 * call.
 */
import { expect, press, test } from './app';

const administrator = '13800000002';
test('a post change is kept as a draft, then submitted, and stands in the archive once it is approved', async ({
  app,
  page,
}) => {
  await app.open('replace-post', administrator);
  await press(page, '新增');
  await page.getByLabel('申请人').tap();
  // Two departments are opened by their 下级 buttons before the person comes into view. The form
  // then fills in the present post by itself.
  for (const name of ['产品研发中心 下级', '前端开发部 下级', '林晓婷', '确定']) await press(page, name);
  await expect(page.locator('app-post-change-form')).toContainText('部门经理');

  await page.getByLabel('转入部门').tap();
  // The button of the department chooser is written with a space, unlike the 确定 of other dialogs.
  for (const name of ['人力资源部', '确 定']) await press(page, name);
  await page.getByLabel('职位').tap();
  await press(page, '人事经理');
  await page.getByLabel('调岗日期').tap();
  await press(page, '完成');
  await page.getByLabel('调岗原因').fill('转向人才发展');
  await press(page, '保存');
  // The sheet also offers 保存并提交. Playwright matches parts of a name by default, so without exact
  // both buttons would fit.
  await page.locator('ion-action-sheet').getByRole('button', { name: '保存', exact: true }).tap();
  await press(page, '确定');

  // A locator searches anew on each use, so the same constant serves for the draft and later for
  // the submitted application.
  const change = page.locator('page-replace-post .card', { hasText: '林晓婷' });
  await expect(change).toContainText('保存');
  await change.tap();
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  // Screen readers read the label together with the value.
  await expect(page.getByRole('button', { name: '* 职位 人事经理', exact: true })).toBeVisible();
  await press(page, '保存');
  await press(page, '保存并提交');
  await press(page, '确定');
  await expect(change).toContainText('审批中');

  await app.tell('decide', { status: 1 });
  await app.start('user-archives');
  await press(page, '筛选');
  await page.getByPlaceholder('请输入姓名').fill('林晓婷');
  await press(page, '搜索');
  // A list with one pattern also demands that exactly one card is found.
  await expect(page.locator('page-user-archives .card')).toHaveText([/人事经理/]);
});

test('another applicant or department empties the fields that belong to the former one', async ({
  app,
  page,
}) => {
  await app.open('replace-post', administrator);
  await press(page, '新增');
  const form = page.locator('app-post-change-form');
  const chooseApplicant = async (name: string) => {
    await page.getByLabel('申请人').tap();
    for (const button of ['产品研发中心 下级', '前端开发部 下级', name, '确定']) await press(page, button);
  };
  const chooseDepartment = async (name: string) => {
    await page.getByLabel('转入部门').tap();
    for (const button of [name, '确 定']) await press(page, button);
  };
  await chooseApplicant('林晓婷');
  await expect(form).toContainText('部门经理');
  // The work data of the second person cannot be loaded. The form must take the new name and still
  // drop the post of the former applicant, which would otherwise be sent under the wrong person.
  await app.tell('answers', { call: 'POST rest/hr/workinformation/getByUserId', status: 3 });
  await chooseApplicant('何俊杰');
  await press(page, '确定');
  await expect(form).toContainText('何俊杰');
  await expect(form).not.toContainText('部门经理');

  await page.getByLabel('职位').tap();
  await expect(page.getByText('请先选择部门')).toBeVisible();
  await chooseDepartment('人力资源部');
  await page.getByLabel('职位').tap();
  await press(page, '人事经理');
  // The post 人事经理 belongs to the former department, so it must go even though the new list fails
  // to load. The hint then differs from the one for a missing department, and choosing the
  // department again is the way to repeat the call.
  await app.tell('answers', { call: 'POST rest/profile/role/list', http: 500 });
  await chooseDepartment('财务部');
  await press(page, '确定');
  await expect(page.getByLabel('职位')).toHaveText('请选择职位');
  await page.getByLabel('职位').tap();
  await expect(page.getByText('职位未能加载，请重新选择部门')).toBeVisible();
});

test('a probation confirmation that is refused keeps what was entered', async ({ app, page }) => {
  await app.open('user-positive', administrator);
  await press(page, '新增');
  await page.getByLabel('申请人').tap();
  await page.getByRole('radio', { name: '夏雨荷' }).tap();
  await press(page, '确定');
  await page.getByLabel('转正前工资').fill('8000');
  await page.getByLabel('转正后工资').fill('9500.5');
  await page.getByLabel('转正时间').tap();
  await press(page, '完成');
  const add = 'POST rest/hr/positiveManageForApp/addOrEdite';
  await app.tell('answers', { call: add, status: 1, message: '薪资超出岗位范围' });
  await press(page, '保存');
  await expect(page.getByText('薪资超出岗位范围')).toBeVisible();
  await press(page, '确定');
  // Nothing is entered again after the refusal, so this save can succeed only if the form kept its
  // values.
  await press(page, '保存');
  await expect(page.locator('page-user-positive .card', { hasText: '夏雨荷' })).toContainText('审请中');
});
