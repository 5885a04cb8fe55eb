/*
 * Walks through collecting payments from two sides: a person who applies for an account, and a
 * merchant who already has one. The application gathers choices, photos and texts over several
 * sections, is refused for its card number and goes through once that is replaced. The request
 * that was sent is checked as well as the pages. The second test answers some requests itself, to
 * play a missing code and a broken picture. The small helpers find a form field by its label and
 * work on it.
 */
import { Page } from '@playwright/test';
import { expect, pickPhotos, press, test } from './app';

/**
 * Matches a field by text that it contains, so a label has to be distinctive: an assertion on a
 * locator that matches two fields fails.
 */
const field = (page: Page, label: string) => page.locator('app-field', { hasText: label });
const open = (page: Page, label: string) => field(page, label).getByRole('button').first().tap();

async function choose(page: Page, label: string, option: string) {
  await open(page, label);
  await press(page, option);
}

/**
 * The caption serves twice, in the name of the button that adds the photo and as the name of the
 * picture. Waiting for the picture keeps the next step from starting before this one has arrived.
 */
async function addPhoto(page: Page, caption: string) {
  await press(page, `添加${caption}`);
  await pickPhotos(page, 'photo');
  await expect(page.getByRole('img', { name: caption })).toBeVisible();
}

test('a person applies to collect payments, is refused once and tries again', async ({ app, page }) => {
  await app.open('', '13800000013');
  await press(page, '开通');

  await press(page, '提 交');
  await expect(page.getByText('请选择经营类别').last()).toBeVisible();
  await choose(page, '经营类别', '餐饮/食品');
  await choose(page, '行业类别', '企业-其他-其他行业');

  // The server reads the card; the name stands in two lines.
  await addPhoto(page, '身份证正面');
  await addPhoto(page, '身份证反面');
  const name = page.getByRole('textbox', { name: '姓名' });
  // Waits for the name that was read from the card. Filling in earlier would let the late reading
  // overwrite the typed name. The merchant name below then has to follow the edit.
  await expect(name).toHaveValue('顾晓芸');
  await name.fill('顾晓芸小吃店');
  await expect(page.getByRole('textbox', { name: '商户名称' })).toHaveValue('顾晓芸小吃店');
  await expect(page.getByRole('textbox', { name: '身份证号码' })).toHaveValue('33010619900307152X');
  await expect(field(page, '身份证失效日期')).toContainText('2039-06-12');

  await open(page, '选择地址');
  const provinces = page.locator('ion-picker-column').first();
  await provinces.locator('ion-picker-column-option', { hasText: '天津' }).tap();
  // Picking the province changes the columns beside it. Confirming before the city column has
  // followed could take over a city of the former province.
  await expect(page.locator('ion-picker-column').nth(1)).toContainText('天津市');
  await press(page, '完成');
  await expect(field(page, '选择地址')).toContainText('天津 天津市 和平区');
  for (const [label, text] of Object.entries({
    通讯地址: '南京路 18 号',
    联系人: '顾晓芸',
    联系电话: '13900001111',
    联系邮箱: 'gu@example.com',
  }))
    await page.getByRole('textbox', { name: label }).fill(text);

  await page.getByText('结算信息').tap();
  // This short number is there to be refused. The form complains about the missing photo first and
  // about the number after the next submit.
  await page.getByRole('textbox', { name: '结算卡账号' }).fill('6222');
  await page.getByRole('textbox', { name: '结算卡户名' }).fill('顾晓芸');
  await open(page, '结算卡银行');
  await page
    .getByRole('radio', { name: /杭州西湖支行/ })
    .first()
    .tap();
  await press(page, '确定');
  await expect(field(page, '结算卡银行')).toContainText('杭州西湖支行');
  await addPhoto(page, '结算卡照片');

  // A folded section that lacks something unfolds.
  await press(page, '提 交');
  await expect(page.getByText('请上传门头照')).toBeVisible();
  await addPhoto(page, '门头照');
  await addPhoto(page, '室内场景照');

  await press(page, '提 交');
  await expect(page.getByText('结算卡账号有误，请核对后重新提交')).toBeVisible();
  await press(page, '确定');
  await page.getByRole('textbox', { name: '结算卡账号' }).fill('6222021202012345678');
  // Listening starts before the tap, since the request may leave at once. The promise is awaited
  // further down.
  const sent = page.waitForRequest(/addApplyByMerchant/);
  await press(page, '提 交');
  // Keys that are not listed are ignored, but lists must match in length: one door photo and no
  // picture of a settlement ID card. The region joins the codes of province, city and district,
  // while the area is the name of the last one.
  expect((await sent).postDataJSON()).toMatchObject({
    registerType: 'PERSON',
    enterpriseId: null,
    region: '020000-020200-020201',
    openArea: '和平区',
    openBankCode: '102331010411',
    subBankNumber: '102331010411',
    doorHeadAttachment: [{ originalName: '图片1.jpg' }],
    settleIdCardFrontAttach: [],
  });
  await expect(page.getByText('提交成功')).toBeVisible();
  await press(page, '确定');
  await expect(page.getByText('开通中')).toBeVisible();
  await expect(page.getByText('顾晓芸小吃店')).toBeVisible();
  await app.tell('decide', { status: 1 });
  await app.start();
  await press(page, '查看账户');
  await press(page, '查看结算账号');
  await expect(page.getByText('6222021202012345678')).toBeVisible();
});

test('a merchant shows the code that customers pay by, and does a reward step at once', async ({
  app,
  page,
}) => {
  // Replaces one reply and then steps aside, so a visit without a new call reaches the server. It
  // has to be awaited before the page asks for its code.
  const answerWith = (object: string | null) =>
    page.route('**/getQr*', (route) => route.fulfill({ json: { status: 0, object } }), { times: 1 });
  await answerWith(null);
  // Some servers send states as numbers.
  const call = 'GET rest/portal/merchantCollection/getUserMerchant';
  await app.tell('answers', { call, object: { name: '江南小馆', status: 1 } });
  await app.open('', '13800000003');
  await press(page, '收款二维码');
  await expect(page.getByText('暂无二维码')).toBeVisible();
  await expect(page.getByRole('button', { name: '保存到相册' })).toBeHidden();
  await page.goBack();

  // The server sends a web page instead of the picture.
  await answerWith(app.address);
  await press(page, '收款二维码');
  await press(page, '保存到相册');
  await expect(page.getByText('图片未能加载')).toBeVisible();
  await page.goBack();

  await press(page, '收款二维码');
  await press(page, '保存到相册');
  await expect(page.getByText('保存成功')).toBeVisible();
  await expect(page.getByAltText('二维码')).toHaveCount(0);

  const task = {
    taskManageId: 'task-2',
    taskStepId: 'step-2-1',
    operationType: 'CLICK',
    taskStepName: '我的',
  };
  // The function runs in the browser and cannot see the variables here, so the task goes in as
  // text. It is stored before the event is sent, because the event itself does not carry it.
  await page.evaluate((text) => {
    localStorage.setItem('zelvi-task', text);
    window.dispatchEvent(Object.assign(new Event('anboEvent'), { anboType: '6' }));
  }, JSON.stringify(task));
  await expect(page.getByText('任务完成')).toBeVisible();
  expect(await page.evaluate(() => localStorage.getItem('zelvi-task'))).toBeNull();
});
