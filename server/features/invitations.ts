/*
 * Runs the invitation activity: a personal code, the people invited, cash rewards and coupons that
 * can be passed on. activityOf holds these for each account, with example rows for tenants and
 * empty lists for others. Calls that name a user go through ownOf, which refuses an id other than
 * the caller's, while the remaining ones start from the caller's own activity. Giving a coupon is
 * the one step that touches two accounts: it adds a copy for the receiver and closes the giver's
 * coupon.
 */
import { randomUUID } from 'node:crypto';
import { plus, times } from '@/kit/money';
import type {
  CashCoupon,
  GiftReceiver,
  InviteCode,
  InviteRelation,
  RewardOrder,
} from '@/pages/coupon-tab/coupon-tab.service';
import { Account, accounts, perAccount } from '../accounts';
import { day, dayFromToday } from '../clock';
import { codeAddress } from '../pictures';
import { Filter, Refusal, on, pageOf, rowWith } from '../platform';

type Dated<Row> = Row & { createTime: number };
/**
 * A negative number of days gives a time in the future, which the end times of the rewards use.
 */
const daysAgo = (days: number) => Date.now() - days * day;

/**
 * A function and not a constant, so that each account gets rows of its own. The first number is 1,
 * 39 and 10203847 joined, which makes eleven digits.
 */
const invitations = (): Dated<InviteRelation>[] =>
  Array.from({ length: 23 }, (_, index) => ({
    invitedUserPhone: `1${['39', '58', '77', '86'][index % 4]}${String(10_203_847 + index * 3_571_193).slice(0, 8)}`,
    status: [0, 2, 1, 2][index % 4] ?? 0,
    createTime: daysAgo(index * 3),
  }));

/**
 * The reward is a tenth of the order: 30,000 gives 3,000 and 12,860.5 gives 1,286.05. The end lies
 * 365 days after the start, so the first reward, started 80 days ago, ends in 285 days. The
 * settled flag is taken out of the row and turned into a status and a time.
 */
const rewards = (): Dated<RewardOrder>[] =>
  [
    { inviteParkName: '杭州湖畔商业运营管理有限公司', orderTotalAmount: 30_000, settled: false },
    { inviteParkName: '宁波东部新城科技产业园', orderTotalAmount: 12_860.5, settled: true },
    {
      inviteParkName: '浙江长三角（嘉兴）数字经济与智能制造创新中心园区运营有限公司',
      orderTotalAmount: 1_280_000,
      settled: true,
    },
    { inviteParkName: '绍兴柯桥纺织文创园', orderTotalAmount: 3600, settled: true },
  ].map(({ settled, ...order }, index) => ({
    ...order,
    id: `reward-${index + 1}`,
    rewardAmount: times(order.orderTotalAmount, 0.1),
    rewardStartTime: daysAgo(80 + index * 30),
    rewardEndTime: index === 3 ? null : daysAgo(80 + index * 30 - 365),
    createTime: daysAgo(index * 17 + 2),
    orderTime: daysAgo(index * 17 + 3),
    settlementStatus: settled ? 1 : 0,
    settlementTime: settled ? daysAgo(index * 17) : null,
  }));

type Kind = Pick<CashCoupon, 'couponName' | 'couponUseType' | 'discountAmount'>;
const cloud: Kind = { couponName: '云服务现金券', couponUseType: 'CLOUD_SERVICES' };
const meters: Kind = {
  couponName: '智能水电折扣',
  couponUseType: 'INTELLECT_HYDROPOWER',
  discountAmount: 8.5,
};
const hardware: Kind = {
  couponName: '通用硬件折扣',
  couponUseType: 'INTELLECT_HYDROPOWER',
  discountAmount: 9,
};
const parking: Kind = { couponName: '停车设备现金券', couponUseType: 'INTELLECT_PARKING' };
const invoices: Kind = { couponName: '智能开票现金券', couponUseType: 'INTELLECT_INVOICING' };

const coupons = ({ record }: Account): Dated<CashCoupon>[] => {
  const invitedAccount = '13958203847';
  const mine = { inviteAccount: record.userAccount };
  const rows: (Kind & Partial<CashCoupon>)[] = [
    { ...cloud, fullReduction: 1500, status: 2, remainNumOfTransfers: 2, invitedAccount },
    { ...meters, fullReduction: 1000, status: 1, label: 0, remainNumOfTransfers: 1 },
    { ...parking, fullReduction: 1200, status: 0, remainNumOfTransfers: 2 },
    { ...hardware, fullReduction: 900, status: 2, remainNumOfTransfers: 0 },
    { ...invoices, fullReduction: 300, status: 5, buyerAccount: '13800000004' },
    { ...cloud, fullReduction: 800, status: 8, invitedAccount },
    { ...parking, fullReduction: 1200, status: 6, lastTime: dayFromToday(-12) },
  ];
  // The row is spread last and replaces these defaults, as the last coupon does with a lastTime
  // that has passed.
  return rows.map((row, index) => ({
    id: randomUUID(),
    fullReduction: 0,
    status: 2,
    remainNumOfTransfers: 0,
    lastTime: dayFromToday(200 - index * 20),
    createTime: daysAgo(index * 9 + 1),
    ...mine,
    ...row,
  }));
};

/** Each person's part in the activity. Only tenants have invited somebody so far. */
const activityOf = perAccount((account) => {
  // Lists of other accounts are empty but present, so a coupon given to such an account can be
  // pushed straight in.
  const isTenant = !!account.record.tenantryDtos.length;
  return {
    code: undefined as InviteCode | undefined,
    invitations: isTenant ? invitations() : [],
    rewards: isTenant ? rewards() : [],
    coupons: isTenant ? coupons(account) : [],
  };
});

interface Person {
  userId: string;
}
/** The activity of the user that a request names. Everybody may only ask for their own. */
function ownOf(user: Account, userId: string | undefined) {
  if (userId !== user.record.adminUserId) throw new Refusal('无权查看其他用户的数据');
  return activityOf(user);
}

on('GET rest/portal/activeInviteCode/checkHaveCode', ({ query, user }) =>
  ownOf(user, query['userId']).code ? 1 : 0,
);

on('GET rest/portal/activeInviteCode/getByUserId', ({ query, user }) => ownOf(user, query['userId']).code);

on<Person>('POST rest/portal/activeInviteCode/add', ({ body, user }) => {
  const activity = ownOf(user, body.userId);
  const inviteCode = `HL${user.record.phoneNo.slice(-6)}`;
  const requestLink = codeAddress(`https://example.com/register?inviteCode=${inviteCode}`);
  // The first code is kept: a second call changes nothing and returns the stored one.
  activity.code ??= { inviteCode, qrCode: [{ requestLink }] };
  return activity.code;
});

on<Filter<Person>>('POST rest/portal/activeInviteRelation/list', ({ body, user }) =>
  pageOf(ownOf(user, body.map?.userId).invitations, body),
);

on<Filter<Person>>('POST rest/portal/userCashReward/fullList', ({ body, user }) =>
  pageOf(ownOf(user, body.map?.userId).rewards, body),
);

// Adds up the rewards whether they are settled or not, so the example orders give 132,646.05 with
// the unsettled 3,000 included.
on<Person>('POST rest/portal/userCashReward/countRewardAmount', ({ body, user }) =>
  plus(...ownOf(user, body.userId).rewards.map(({ rewardAmount }) => rewardAmount ?? 0)),
);

on('GET rest/portal/userCashReward/fullGet', ({ query, user }) =>
  rowWith(activityOf(user).rewards, query['id']),
);

on<Filter<Person>>('POST rest/portal/userCouponManage/list', ({ body, user }) =>
  pageOf(ownOf(user, body.map?.userId).coupons, body),
);

on<Filter<{ userAccountLike: string }>>(
  'POST rest/portal/parkRenew/findCanGiveGiftUser',
  ({ body, user }) => {
    // Offers everybody but the caller, and passes on two fields of each record instead of the
    // whole.
    const receivers = [...accounts.values()]
      .filter((account) => account !== user)
      .map(({ record: { userAccount, adminUserId } }): GiftReceiver => ({ userAccount, adminUserId }))
      .filter(({ userAccount }) => userAccount.includes(body.map?.userAccountLike ?? ''));
    return pageOf(receivers, body);
  },
);

/** A coupon loses a tenth of its value each time it is given. A refusal returns its reason in `object`. */
on('GET rest/portal/userCouponManage/giveCoupon', ({ query, user }) => {
  const receiver = [...accounts.values()].find(({ record }) => record.adminUserId === query['receiverId']);
  const coupon = activityOf(user).coupons.find(({ id }) => id === query['couponId']);
  if (!receiver || receiver === user) return '该用户不能接收现金券';
  if (!coupon || ![1, 2].includes(Number(coupon.status))) return '该现金券已不能赠送';
  // Each copy has one transfer fewer. The coupon of 1,500 with 2 transfers arrives as 1,350 with
  // 1, then as 1,215 with 0, and is refused here after that.
  if (coupon.remainNumOfTransfers < 1) return '该现金券的赠送次数已用完';
  // The copy must be made before the status below changes, or the receiver would get a coupon at
  // status 5. It needs an id of its own, and keeps the lastTime of the old one.
  activityOf(receiver).coupons.push({
    ...coupon,
    id: randomUUID(),
    fullReduction: times(coupon.fullReduction, 0.9),
    remainNumOfTransfers: coupon.remainNumOfTransfers - 1,
    createTime: Date.now(),
  });
  coupon.status = 5;
  coupon.buyerAccount = receiver.record.userAccount;
  return undefined;
});
