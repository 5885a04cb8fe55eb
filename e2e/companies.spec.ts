/*
 * Walks through the organisation of a company, its staff accounts and the list of companies,
 * mostly signed in as the administrator. openFrontend goes down the tree and returns the page of
 * the department, and chooseDepartment changes the department in a form opened from there. The
 * staff tests turn on the check of an account number, which starts when its field is left and
 * decides whether a user is linked or created. Several steps make that check or a reply fail, to
 * see that the form recovers.
 */
import { Page } from '@playwright/test';
import { App, expect, loseReply, press, test } from './app';

/**
 * Passed to app.open as the account to sign in with, and typed by hand at the end of the last
 * test.
 */
const administrator = '13800000002';

/** Opens the organisation of the first company at its department "前端开发部", two levels down. */
async function openFrontend(app: App, page: Page) {
  await app.open('choose-company', administrator);
  await page.getByRole('button', { name: '组织机构管理' }).first().tap();
  // The order matters: the card of the second department is on the page that the first tap opens.
  for (const name of ['产品研发中心', '前端开发部'])
    await page.locator('.card', { hasText: name }).getByRole('button', { name: '下级' }).tap();
  // Each level is a page of its own on top of the former, so the last one is the deepest. The
  // locator is resolved anew at each use and would follow a further level.
  return page.locator('page-sectoral-structure-down').last();
}

/**
 * Works only in a form that starts with 前端开发部, as the first line checks. The department is found
 * by the search, since it need not be visible in the tree at first.
 */
async function chooseDepartment(page: Page, name: string) {
  await expect(page.getByLabel('所属部门')).toHaveText('前端开发部');
  await page.getByLabel('所属部门').tap();
  await page.getByPlaceholder('输入搜索').fill(name);
  await page.keyboard.press('Enter');
  await press(page, name);
  // The button of the picker is written with a space, unlike the 确定 of the dialogs.
  await press(page, '确 定');
}

test('a department three levels down gets a position, and a new employee for it', async ({ app, page }) => {
  const level = await openFrontend(app, page);
  await press(page, '新增');
  await page.getByLabel('部门名称').fill('无障碍小组');
  await expect(page.getByLabel('上级部门')).toHaveText('前端开发部');
  await press(page, '完成');
  await expect(level.getByText('无障碍小组')).toBeVisible();

  // The position has to exist before the employee is added, because the employee's form offers it
  // for choice below, and it needs the new department in turn.
  await level.getByRole('tab', { name: '职位' }).tap();
  await press(page, '新增');
  await chooseDepartment(page, '无障碍小组');
  await page.getByLabel('职位名称').fill('无障碍工程师');
  await press(page, '完成');

  await level.getByRole('tab', { name: '员工' }).tap();
  await press(page, '新增');
  await page.getByLabel('账号手机').fill('13700000001');
  await page.getByLabel('姓名').tap();
  await expect(page.getByText('无此用户！可用此用户名新建账号.')).toBeVisible();
  await page.getByLabel('姓名').fill('盛安然');
  await page.getByLabel('账号手机').fill('13700000002');
  // Leaving the field starts the check of the account: the tap has to take effect after that.
  await press(page, '完成');
  // The refused save shows that the check has ended: the number is unknown, so a password is
  // needed, and the contact phone was filled in from the account.
  await expect(page.getByText('请输入登录密码')).toBeVisible();
  await expect(page.getByLabel('联系手机')).toHaveValue('13700000002');
  await page.getByLabel('登录密码').fill('135790');
  await chooseDepartment(page, '无障碍小组');
  await page.getByLabel('职位').tap();
  await press(page, '无障碍工程师');
  await press(page, '完成');

  await press(page, '筛选');
  await page.getByPlaceholder('请输入姓名').fill('盛安然');
  await press(page, '搜索');
  await level.getByRole('button', { name: '盛安然' }).tap();
  await expect(page.locator('page-sectoral-structure-detail-user')).toContainText('无障碍小组');
  await expect(page.locator('page-sectoral-structure-detail-user')).toContainText('无障碍工程师');
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '删除' }).tap();
  await press(page, '确定');
  await expect(level.getByRole('button', { name: '盛安然' })).toHaveCount(0);
  // The names of the upper levels are buttons that lead back: this one goes up one level, to the
  // department's sibling 后端开发部, and 全部 goes to the top.
  await level.getByRole('button', { name: '产品研发中心' }).tap();
  await expect(page.getByText('后端开发部')).toBeVisible();
  await page.getByRole('button', { name: '全部' }).tap();
  await expect(page.getByText('市场营销中心')).toBeVisible();
});

test('a department of another company is moved within that company', async ({ app, page }) => {
  await app.open('choose-company', administrator);
  // Counting starts at 0, so this is the second company. Its own departments must be offered as
  // the new parent, not those of the first.
  await page.getByRole('button', { name: '组织机构管理' }).nth(1).tap();
  await page.getByRole('button', { name: '创意设计部' }).tap();
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  await page.getByLabel('上级部门').tap();
  await press(page, '影视制作部');
  await press(page, '确 定');
  await press(page, '完成');
  await expect(page.locator('page-sectoral-structure-detail-department')).toContainText('影视制作部');
});

test('a staff account is linked to an existing user', async ({ app, page }) => {
  await app.open('staff-management', administrator);
  await press(page, '新增');
  const account = page.getByLabel('账号手机');
  await account.fill('13800000001');
  await page.getByLabel('姓名').tap();
  await expect(page.getByText('该用户已是公司员工，无法关联！')).toBeVisible();
  await account.fill('13800000003');
  await page.getByLabel('姓名').tap();
  // This number belongs to a user who is not yet on the staff. Such a user has a password already,
  // so the field for one disappears.
  await expect(page.getByLabel('登录密码')).toHaveCount(0);

  // Another number empties the fields of the former account, also when its check fails.
  await app.tell('answers', { call: 'GET rest/profile/user/findUserByAccount', http: 500, times: 2 });
  // Each pass uses up one of the two failed answers. The second number is the one linked before,
  // yet without a check it is treated like a new account: the password is asked for and the
  // contact phone is empty.
  for (const number of ['13800000004', '13800000003']) {
    await account.fill(number);
    await page.getByLabel('姓名').tap();
    await press(page, '确定');
    await expect(page.getByLabel('登录密码')).toBeVisible();
    await expect(page.getByLabel('联系手机')).toHaveValue('');
  }
  await page.getByLabel('登录密码').fill('135790');
  await page.getByLabel('联系手机').fill('0571-86660000');
  await page.getByLabel('姓名').fill('江南小馆 店长');
  // The check that failed is repeated before the account is saved.
  const sent = page.waitForRequest(/user\/add/);
  await press(page, '完成');
  const body = (await sent).postDataJSON() as object;
  // The repeated check finds the existing user. So the body carries that user's id and the account
  // number as phone, in place of the typed 0571-86660000, and the typed password is not sent at
  // all.
  expect(body).toMatchObject({ userId: 'user-13800000003', phone: '13800000003', deptId: '' });
  expect(body).not.toHaveProperty('psw');

  // A record without the field "admin" makes nobody an administrator.
  const stored = { id: 'staff-1', account: '13800000003', sex: 0, userName: '江南小馆 店长' };
  // The answer is needed twice, once for the page with the details and once for the form that
  // edits them.
  await app.tell('answers', { call: 'GET rest/profile/user/getUserWithRole', object: stored, times: 2 });
  await page.getByRole('button', { name: '江南小馆 店长' }).tap();
  // A sex of 0 is a value and shows as 男; it must not be taken for a missing one.
  await expect(page.getByText('男', { exact: true })).toBeVisible();
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '编辑' }).tap();
  await expect(page.getByRole('radio', { name: '否' })).toBeChecked();
  await press(page, '返回');
  await press(page, '更多');
  await page.getByRole('menuitem', { name: '删除' }).tap();
  await press(page, '确定');
  await expect(page.getByText('员工已删除')).toBeVisible();
  await expect(page.getByRole('button', { name: '江南小馆 店长' })).toHaveCount(0);
  // Deleting the staff record leaves the user, who can still open the app but belongs to no
  // company any more.
  await app.open('company-manage', '13800000003');
  await expect(page.getByText('暂无公司')).toBeVisible();
});

test('a new staff account is saved as typed after its check has failed once', async ({ app, page }) => {
  await app.open('staff-management', administrator);
  await press(page, '新增');
  await app.tell('answers', { call: 'GET rest/profile/user/findUserByAccount', http: 500 });
  await page.getByLabel('账号手机').fill('13700000003');
  await page.getByLabel('姓名').tap();
  await press(page, '确定');
  await page.getByLabel('姓名').fill('盛安然');
  await page.getByLabel('登录密码').fill('135790');
  await page.getByLabel('联系手机').fill('0571-86660000');
  const sent = page.waitForRequest(/user\/add/);
  await press(page, '完成');
  // Here no user has the number, so the phone and the password go as typed, unlike those of the
  // linked account in the test above.
  expect((await sent).postDataJSON()).toMatchObject({ phone: '0571-86660000', psw: '135790' });
});

test('a company is switched to, and a new one appears after the next sign-in', async ({ app, page }) => {
  await app.open('company-manage', administrator);
  const present = page.getByRole('button', { name: '公司(3)' });
  await present.tap();
  // The server switches although its reply gets lost.
  await loseReply(page, '**/switchEnterprise4PC*');
  await press(page, /^浙江省钱塘江/);
  await press(page, '确定');
  // After the failure is confirmed, the button must show the company that the server now holds,
  // not the one from before the tap.
  await expect(present).toContainText('浙江省钱塘江');
  await press(page, '浙江远图文化创意有限公司');
  await expect(page.getByText('切换成功')).toBeVisible();
  await present.tap();
  await press(page, '新增公司');
  await page.getByLabel('公司名称').fill('杭州听潮科技有限公司');
  // The same code is refused in small letters and accepted in capitals a few lines below.
  await page.getByLabel('统一社会信用代码').fill('91330108ma2b1k7t3c');
  await press(page, '完成');
  await expect(page.getByText('请输入正确的统一社会信用代码')).toBeVisible();
  await page.getByLabel('统一社会信用代码').fill('91330108MA2B1K7T3C');
  await press(page, '完成');
  await expect(page.getByText('公司创建成功，重新登录后生效')).toBeVisible();
  await press(page, '确定');
  await page.getByPlaceholder('用户名/手机号码').fill(administrator);
  await page.getByPlaceholder('请输入密码').fill('123456');
  await page.getByRole('checkbox').check();
  await press(page, '登录');
  // The sign-in has to be finished before the page is reloaded, or the reload would cut it off.
  await expect(page.getByRole('tablist')).toBeVisible();

  await page.reload();
  const companies = page.getByRole('button', { name: '公司(4)' });
  // The count rises from 3 to 4, while the company switched to earlier is still the current one
  // after the new sign-in and the reload.
  await expect(companies).toContainText('浙江远图文化创意有限公司');
  await companies.tap();
  await expect(page.getByRole('button', { name: '杭州听潮科技有限公司' })).toBeVisible();
});
