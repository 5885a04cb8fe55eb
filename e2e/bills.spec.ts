/*
 * Pays bills in full, in part and with bonus money, and checks what the app shows when the
 * platform's data change or replies fail on the way. The expected sums follow one calculation: the
 * bill less coupons and bonus money is the amount to pay, and a fee of 0.6 percent comes on top.
 * Most trouble is staged by replacing one reply of the platform or by a route in the browser. The
 * app is then expected to load the bill again and to recompute from it.
 */
import { answerInAlipay, expect, loseReply, test } from './app';

test(
  'a bill is paid with bonus money and coupons, and is gone from the list',
  { tag: '@iphone' },
  async ({ app, page }) => {
    const list = page.locator('page-my-bills');
    const bill = page.locator('page-bill-detail');
    // The amounts must not depend on the order of the replies: this one comes late.
    await app.tell('answers', {
      call: 'GET rest/property/paynotice/checkRedPacketByPaynoticeId',
      status: 0,
      object: { useList: [{ id: 'coupon-1', couponType: 'rent_coupon', redPacketMoney: 100 }] },
      delay: 300,
    });
    await app.open('my-bills');
    await expect(list.getByText('41,438.1')).toBeVisible();
    await expect(list.getByText('租金物业账单')).toHaveCount(2);

    // The bill is 19939.55. Less 268.8 of bonus money and the coupon of 100 that leaves 19570.75;
    // the fee of 0.6 percent is 117.42, so the total is 19688.17.
    await list.getByRole('button', { name: '支付' }).first().tap();
    await expect(bill.getByText('￥268.8（剩余￥0）')).toBeVisible();
    const amount = bill.getByPlaceholder('金额');
    await expect(amount).toHaveValue('19570.75');
    await expect(bill.getByText('合计付款：¥19,688.17')).toBeVisible();

    // Entering a smaller amount releases the bonus money: 0 is used and 268.8 remain. The switch
    // applies it again and sets the amount back to 19570.75.
    await amount.fill('500');
    await amount.blur();
    await expect(bill.getByText('￥0（剩余￥268.8）')).toBeVisible();
    await bill.getByRole('switch').tap();
    await expect(amount).toHaveValue('19570.75');
    await expect(bill.getByText('抵扣 ¥100')).toBeVisible();

    // The server may say with a status of its own that no earlier bill is open.
    await app.tell('answers', {
      call: 'POST rest/property/paynotice/listPaynoticeBefore',
      status: 1,
      message: '没有更早的账单',
    });
    // Two quick taps must lead to one payment page. With two of them open, the next check would
    // fail because its text matches twice.
    await bill.getByRole('button', { name: '确认支付' }).dblclick();
    await expect(page.locator('page-pay-center').getByText('19688.17')).toBeVisible();
    await answerInAlipay(page, '支付');
    await page.getByRole('button', { name: '完成' }).tap();

    // 41438.1 less the paid bill of 19939.55.
    await expect(list.getByText('21,498.55')).toBeVisible();
    await expect(list.getByText('租金物业账单')).toHaveCount(1);
    await list.getByRole('tab', { name: '已付账单' }).tap();
    await expect(list.getByText('¥19939.55')).toHaveCount(4);

    // A colleague finds it paid.
    await app.open('', '13800000002');
    await page.getByRole('button', { name: '租金/物业费 4' }).tap();
    await expect(list.getByText('21,498.55')).toBeVisible();
  },
);

test('a bill that was paid in part meanwhile asks for the rest only', async ({ app, page }) => {
  await app.open('my-bills');
  await page.getByRole('button', { name: '支付' }).first().tap();
  const amount = page.getByPlaceholder('金额');
  await amount.fill('500');
  // Waits from before the tap, since the order's id is needed below and appears only in this
  // reply.
  const ordered = page.waitForResponse(/generateOrder4App/);
  await page.getByRole('button', { name: '确认支付' }).tap();
  const { object } = (await (await ordered).json()) as { object: { id: string } };
  const centre = page.locator('page-pay-center');
  // 500 plus the fee of 3.
  await expect(centre.getByText('503')).toBeVisible();
  // Pays the order on the platform without the app taking part, so the page must load the bill
  // again on return: 19939.55 - 500 - 700 - 268.8 = 18470.75.
  await app.tell('orders/pay', { code: object.id });
  await centre.getByRole('button', { name: '返回' }).tap();
  // 500 and coupons of 700 are paid, and the bonus money is still there.
  await expect(amount).toHaveValue('18470.75');
});

test('bonus money that was spent on another bill meanwhile is not offered again', async ({ app, page }) => {
  const call = 'GET rest/property/paynotice/getBonusUse';
  // The app is told of 300 while the platform still counts 268.8, so the order is refused. The app
  // then asks again and gets the real figure: 19939.55 - 700 - 268.8 = 18970.75.
  await app.tell('answers', { call, object: { bonus: 300 } });
  await app.open('my-bills');
  await page.getByRole('button', { name: '支付' }).first().tap();
  await expect(page.getByText('￥300（剩余￥0）')).toBeVisible();
  await page.getByRole('button', { name: '确认支付' }).tap();
  await expect(page.getByText('奖金或卡券余额不足')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(page.getByText('￥268.8（剩余￥0）')).toBeVisible();
  await expect(page.getByPlaceholder('金额')).toHaveValue('18970.75');
});

test('a bill waits for an earlier one, and one that bonus money covers is paid at once', async ({
  app,
  page,
}) => {
  const list = page.locator('page-my-bills');
  const bill = page.locator('page-bill-detail');
  await app.open('my-bills');
  // The second bill in the list, while the first is still open. The refusal names the year and
  // month of the earlier one.
  await list.getByRole('button', { name: '支付' }).nth(1).tap();
  await bill.getByRole('button', { name: '确认支付' }).tap();
  await expect(page.getByText(/请先缴清\d+年\d+月的账单/)).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await bill.getByRole('button', { name: '返回' }).tap();

  // Bonus money covers the whole 60 and 208.8 of it remain. With nothing left to pay, the order
  // completes without the payment centre.
  await list.locator('.notice', { hasText: '临时费用' }).getByRole('button').tap();
  await expect(bill.getByText('￥60（剩余￥208.8）')).toBeVisible();
  await bill.getByRole('button', { name: '确认支付' }).tap();
  await expect(page.getByText('支付完成')).toBeVisible();
  await expect(list.getByText('临时费用')).toHaveCount(0);
});

test('a bill that was paid while the reply got lost is shown as paid', async ({ app, page }) => {
  await app.open('my-bills');
  await page.locator('.notice', { hasText: '临时费用' }).getByRole('button').tap();
  const open = page.locator('page-bill-detail .pair', { hasText: '未缴金额' });
  await expect(open).toContainText('60.00');
  // Bonus money covers this bill, so the order that the platform carries out already pays it. Only
  // a fresh look at the bill can tell the app so.
  await loseReply(page, '**/generateOrder4App');
  await page.getByRole('button', { name: '确认支付' }).tap();
  await expect(page.getByText('没有收到处理结果')).toBeVisible();
  await page.getByRole('button', { name: '确定' }).tap();
  await expect(open).toContainText('0.00');
  // The text 0.00 is also part of 60.00, so the check above passes before the bill has changed.
  // This one waits until the old sum is gone.
  await expect(open).not.toContainText('60');
});

test('the amount entered for a bill stays when the network is lost while it is ordered', async ({
  app,
  page,
}) => {
  await app.open('my-bills');
  await page.getByRole('button', { name: '支付' }).first().tap();
  await page.getByPlaceholder('金额').fill('500');
  // Both the order and the reading of the bill that follows it fail, and each failure brings an
  // alert of its own to confirm.
  await page.route(/generateOrder4App|getNoticeByIdWithItem/, (route) => route.abort());
  await page.getByRole('button', { name: '确认支付' }).tap();
  for (const _ of ['order', 'notice']) await page.getByRole('button', { name: '确定' }).tap();
  await page.unroute(/generateOrder4App|getNoticeByIdWithItem/);
  await page.getByRole('button', { name: '重新加载' }).tap();
  await expect(page.getByPlaceholder('金额')).toHaveValue('500');
});

test('a bill shows no sum to pay before its fee has loaded', async ({ app, page }) => {
  await app.tell('answers', { call: 'GET rest/property/leaseContractOnlinePayRate/get', http: 500 });
  await app.open('my-bills');
  await page.getByRole('button', { name: '支付' }).first().tap();
  await page.getByRole('button', { name: '确定' }).tap();
  // The bill has to be on the page first: a count of 0 would also hold on a page that has not been
  // drawn yet.
  await expect(page.getByText('未缴金额(元)')).toBeVisible();
  await expect(page.getByText('合计付款')).toHaveCount(0);
  await page.getByRole('button', { name: '重新加载' }).tap();
  // 0.6 percent of 18970.75, the amount left after coupons and bonus money, is 113.82.
  await expect(page.getByText('手续费：¥113.82')).toBeVisible();

  // A failed check whether the bill can be paid online is no refusal: the next try succeeds.
  await app.tell('answers', { call: 'GET rest/property/leaseContract/getOnlinePay', http: 500 });
  const pay = page.getByRole('button', { name: '确认支付' });
  await pay.tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await pay.tap();
  await expect(page.getByText('应支付金额')).toBeVisible();
});

test('a bill without a contract is paid without a fee', async ({ app, page }) => {
  // Passes on the platform's real reply with just the contract taken out, so the missing fee can
  // have no other cause.
  await page.route(/getNoticeByIdWithItem/, async (route) => {
    const response = await route.fetch();
    const { object, ...reply } = (await response.json()) as { object: object };
    await route.fulfill({ response, json: { ...reply, object: { ...object, contractId: null } } });
  });
  await app.open('my-bills');
  await page.getByRole('button', { name: '支付' }).first().tap();
  await expect(page.getByText('手续费：¥0')).toBeVisible();
});

test('meter readings that failed to load can be loaded again', async ({ app, page }) => {
  const details = page.locator('app-notice-details');
  // The failure is staged for one request, so the reload further down gets the readings.
  await app.tell('answers', { call: 'GET rest/property/paynotice/printInit4IdsByrWx', http: 500 });
  await app.open('my-bills');
  await page.getByRole('button', { name: '支付' }).first().tap();
  await page.getByRole('button', { name: '确定' }).tap();
  await details.getByText('水电费明细').tap();
  await details.getByRole('button', { name: '重新加载' }).tap();
  // Without the exact match this text would also be found inside 水电费明细, the heading tapped before.
  await details.getByText('电费明细', { exact: true }).tap();
  await expect(details.getByText('上月度数').first()).toBeVisible();
});
