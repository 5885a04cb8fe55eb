/*
 * Looks for parks and rooms, reserves rooms, pays deposits and keeps favourites. The tests move
 * from the list of parks to the detail page, the reservation form and the payment centre, and then
 * compare the list of records or favourites with what was done on the way. Failures, late replies
 * and incomplete replies are prepared on the server or put in place of its answers. Counts and
 * names that are read early in a test serve as the measure for its later steps.
 */
import { Page } from '@playwright/test';
import { answerInAlipay, expect, loseReply, press, tapTwice, test } from './app';

/**
 * Headings of the park cards on the home page alone, so that cards on other pages do not count.
 * Their order is the order of the list.
 */
const parks = (page: Page) => page.locator('page-home ion-content .card h2');

test('parks are narrowed by district and rent, and searched around a place', async ({ app, page }) => {
  await app.open('home');
  await expect(parks(page).first()).toHaveText('海韵国际商务中心');
  await press(page, '位置');
  await press(page, '斗门区');
  // A list of texts must match in number and order, so no park of another district may remain.
  await expect(parks(page)).toHaveText(['斗门智能制造产业园', '井岸电子信息产业园']);
  // The filter now bears the name of the chosen district, and a tap on that opens it again.
  await press(page, '斗门区');
  await press(page, '不限');

  // A chosen price filters the list only after it is confirmed.
  await press(page, '价格');
  await press(page, '200元以上');
  // A tap beside the choices closes them without confirming. The list must still hold its 20
  // parks, while the confirmed range below leaves 5.
  await page.locator('.beside').tap({ position: { x: 20, y: 600 } });
  await expect(parks(page)).toHaveCount(20);
  await press(page, '200元以上');
  await press(page, '100-150元');
  await press(page, '提交');
  await expect(parks(page)).toHaveCount(5);

  await page.getByPlaceholder('关键字').fill('软件园');
  await page.getByRole('button', { name: /南方软件园/ }).tap();
  await expect(page.getByText('距离 南方软件园直线距离').first()).toBeVisible();

  // Another city has other districts and places.
  await press(page, '选择城市');
  await press(page, '广州市');
  await expect(parks(page).first()).toHaveText('琶洲数字经济创新园');
  // The place that was searched belongs to the former city, so the field is emptied with it.
  await expect(page.getByPlaceholder('关键字')).toHaveValue('');
});

test('parks can be loaded again after the look-up of their city failed', async ({ app, page }) => {
  // Two answers are prepared for this call and used in their order: the first spoils the opening,
  // the second meets the reload. The parks must appear although the city stays unknown.
  const call = 'GET rest/portal/user/getCityDetailByName';
  await app.tell('answers', { call, http: 500 });
  // The second time the server says with a status of its own that it does not know the city.
  await app.tell('answers', { call, status: 1 });
  await app.tell('answers', { call: 'POST rest/portal/subsidy2WeChat/listSubsidyConfig', http: 500 });
  await app.open('home');
  await press(page, '确定');
  await press(page, '重新加载');
  await expect(parks(page)).toHaveCount(20);
});

test('a room is found and reserved, and its deposit is paid at once or later', async ({ app, page }) => {
  await app.open('');
  await page.getByRole('tab', { name: '物业服务' }).tap();
  await press(page, '租房信息');
  const park = page.getByRole('button', { name: /海韵国际商务中心/ });
  await park.tap();
  const detail = page.locator('page-park-detail');
  const rooms = detail.locator('.room h3');
  await expect(detail.getByText('房间信息(26个)')).toBeVisible();
  await press(page, '价格');
  await expect(detail.locator('.room strong').first()).toHaveText('108');
  await press(page, '筛选');
  await press(page, '11-20层');
  await press(page, '搜索');
  // Waits until the filter has changed the count. Read sooner, the first room could still be one
  // of the unfiltered list.
  await expect(detail.getByText('房间信息(26个)')).toBeHidden();
  // Kept for the records at the end, where it has to stand in the older of the two cards.
  const room = (await rooms.first().textContent())?.trim() ?? '';

  await detail.getByRole('button', { name: '预定' }).first().tap();
  const reserve = page.getByRole('button', { name: '预订并支付' });
  await page.getByLabel('联系人').fill('梁文博');
  // A name alone is not enough; the button wakes up once the phone number is there too.
  await expect(reserve).toBeDisabled();
  await page.getByLabel('联系电话').fill('13705718899');
  await tapTwice(reserve);
  // Leaving before a payment was handed over asks no question. The second tap on the button then
  // has to go on with the same reservation.
  await page.locator('page-pay-center').getByRole('button', { name: '返回' }).tap();
  await reserve.tap();
  await answerInAlipay(page, '支付');
  await press(page, '完成');
  await expect(page.locator('page-room-reserve')).toHaveCount(0);

  // The reserved room is no longer offered. The next one is reserved without paying.
  await detail.getByRole('button', { name: '返回' }).tap();
  await park.tap();
  // The detail page opens afresh, without the filter, and counts one room less than the 26 before.
  await expect(detail.getByText('房间信息(25个)')).toBeVisible();
  await detail.getByRole('button', { name: '预定' }).first().tap();
  await page.getByLabel('联系人').fill('梁文博');
  await page.getByLabel('联系电话').fill('13705718899');
  await reserve.tap();
  await expect(page.locator('page-pay-center')).toBeVisible();

  await app.start('booking-records');
  const records = page.locator('page-booking-records .card', { hasText: '梁文博' });
  // Exactly two records, the newest first. Neither the double tap nor the return from the payment
  // centre has reserved the first room again.
  await expect(records).toHaveText([/待支付定金/, /预订成功/]);
  await expect(records.last()).toContainText(room);
  await records.first().getByRole('button', { name: '立即付款' }).tap();
  await answerInAlipay(page, '支付');
  await press(page, '完成');
  await expect(records).toHaveText([/预订成功/, /预订成功/]);
});

test('a deposit that was never set, or is no longer due, is not paid', async ({ app, page }) => {
  // A room can be reserved before the server has confirmed the session.
  await app.tell('answers', { call: 'GET rest/portal/jwt/getByToken', delay: 60_000 });
  await app.open('home');
  // Stands in for the list of rooms of the park that is opened next: a single room without a
  // deposit.
  await app.tell('answers', {
    call: 'POST rest/profile/officeRoom/listAm',
    object: { collection: [{ id: 'room-1', roomCode: 'A101', deposit: '' }], totalSize: 1 },
  });
  await page.getByRole('button', { name: /海韵国际商务中心/ }).tap();
  await press(page, '预定');
  await page.getByLabel('联系人').fill('梁文博');
  await page.getByLabel('联系电话').fill('13705718899');
  await press(page, '预订并支付');
  await expect(page.getByText('该房间未设置定金，暂时不能在线预订')).toBeVisible();

  await app.start('booking-records');
  // The failed attempts reserved nothing. The only unpaid reservation expires while the list is open.
  await expect(page.getByText('梁文博')).toHaveCount(0);
  // The list is already on the screen and still shows the reservation as open. Paying asks for its
  // present state first, and that is where this answer comes in.
  await app.tell('answers', {
    call: 'GET rest/portal/subscription/get',
    object: { id: 'reservation-1', status: 0, payStatus: 0, payAmount: 2000 },
  });
  await press(page, '立即付款');
  await expect(page.getByText('该预订已失效，请重新预订')).toBeVisible();
  await expect(page.locator('page-pay-center')).toHaveCount(0);

  // A reply without the states does not say that it expired.
  await app.tell('answers', {
    call: 'GET rest/portal/subscription/get',
    object: { id: 'reservation-1', orderNo: 'YD1', payAmount: 2000 },
  });
  // With both states absent, the page must tell a missing value from 0 and go on to the payment.
  await press(page, '立即付款');
  await expect(page.locator('page-pay-center')).toBeVisible();
});

test('a park is kept as a favourite and given up again', async ({ app, page }) => {
  // The reply may lack the record.
  await page.route('**/cancelBookMark', (route) =>
    route.fetch().then(() => route.fulfill({ json: { status: 0 } })),
  );
  await app.open('my-collect');
  const favorites = page.locator('page-my-collect .card');
  await expect(favorites).toHaveCount(12);
  const first = favorites.filter({ hasText: '明德科技园' });
  await first.getByRole('button', { name: /明德科技园/ }).tap();
  const detail = page.locator('page-park-detail');
  const star = detail.getByRole('button', { name: '取消收藏' });
  // The position is taken beforehand because the button changes its name with the first tap and
  // could not be found by it any more.
  const { x = 0, y = 0 } = (await star.boundingBox()) ?? {};
  await star.tap();
  // A hurried second tap does not keep it again.
  await page.touchscreen.tap(x + 10, y + 10);
  await expect(page.getByText('取消收藏成功')).toBeVisible();
  // After a lost reply the star shows what the server has.
  await loseReply(page, '**/bookMark');
  // The search is limited to the detail page, as the list has buttons for favourites too.
  await press(detail, '收藏');
  await press(page, '确定');
  await star.tap();
  await detail.getByRole('button', { name: '返回' }).tap();
  // One of the twelve is gone, although the park was kept and given up once more in between.
  await expect(favorites).toHaveCount(11);
  await expect(first).toBeHidden();
  await favorites.filter({ hasText: '九洲文创里' }).getByRole('button', { name: '取消收藏' }).tap();
  await expect(favorites).toHaveCount(10);
});

test('parks and rooms are shown without signing in, but reserving a room needs it', async ({ app, page }) => {
  // Starts the app without the sign-in, so the pages have to work for a visitor.
  await app.start('home');
  await page.getByRole('button', { name: /海韵国际商务中心/ }).tap();
  await expect(page.getByText('登录后查看详情')).toBeVisible();
  await page.getByRole('button', { name: '预定' }).first().tap();
  await expect(page.locator('page-loginUser')).toBeVisible();
});
