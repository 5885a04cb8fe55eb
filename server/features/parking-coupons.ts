/*
 * Sells parking coupons to companies in batches and shows them to the app. A purchase is checked
 * against the company's permission and remaining allowance, then stored as an unpaid batch, which
 * the list handlers leave out. The `issue` callback marks the batch as paid and lowers the
 * allowance; it goes to `newOrder` when there is something to pay and runs directly when the
 * amount is zero. Four past batches are built from the same rules at load.
 */
import type {
  CouponBatch,
  CouponBatchQr,
  CouponPurchase,
  FreeRule,
} from '@/pages/electronic-coupons/electronic-coupons.service';
import { day } from '../clock';
import { newOrder } from '../orders';
import { Filter, Refusal, newId, on, oneOf, pageOf, rowWith } from '../platform';
import { codeAddress } from '../pictures';
import { tenancyOf } from '../tenancies';

/** The rules that the parks sell coupons by. */
const rules: Omit<FreeRule, 'purchaseNumber' | 'invoice'>[] = [
  {
    id: 'free-rule-1',
    freeName: '访客两小时券',
    unitPrice: 8,
    billTax: 6,
    shoppMultiple: 10,
    freeTime: 120,
    deductionType: 'ET',
    singleUseMax: 2,
  },
  {
    id: 'free-rule-2',
    freeName: '会议与大型活动来宾全天通用停车时长抵扣券（含周末及法定节假日）',
    unitPrice: 22.5,
    billTax: 6,
    shoppMultiple: 5,
    freeTime: 480,
    deductionType: 'ES',
    singleUseMax: 8,
  },
  {
    id: 'free-rule-3',
    freeName: '前台纸质券',
    unitPrice: 4.35,
    billTax: 6,
    shoppMultiple: 50,
    freeTime: 60,
    deductionType: 'ZT',
    singleUseMax: 1,
  },
];

interface Batch extends CouponBatch {
  /**
   * Holds a tenancy's id: it is compared with `tenantryId` below and passed to `tenancyOf` when
   * buying.
   */
  companyId?: string;
  parkId: string;
  createTime: number;
  /** 0 until it is paid. */
  status: 0 | 1;
}

const batches: Batch[] = [];
/**
 * Sets the id after the spread and returns the stored object itself, so a caller can still change
 * the batch, as `issue` does.
 */
function keep(details: Omit<Batch, 'id'>) {
  const batch = { ...details, id: newId('coupons') };
  batches.push(batch);
  return batch;
}

/**
 * The first number is a position in `rules`, so reordering the rules changes what was bought. The
 * amounts paid are stated here and not derived from the rule's price.
 */
const bought: [rule: number, daysAgo: number, count: number, left: number, paid: number, payType: string][] =
  [
    [0, 4, 50, 37, 381.6, 'VX'],
    [1, 19, 20, 12, 429.3, 'PC'],
    [2, 46, 100, 64, 414.9, '线下支付'],
    [0, 88, 30, 0, 228.96, 'VX'],
  ];
// A rule's limit for a single use becomes both the ceiling and the current limit of its batch. The
// first row thus gives 50 two-hour coupons with 37 left and a limit of 2.
for (const [place, daysAgo, purchaseNumber, surplusNumber, amountCollected, payType] of bought) {
  const { freeName, deductionType = null, freeTime, singleUseMax: cap } = oneOf(rules, place);
  keep({
    companyId: 'tenancy-1',
    parkId: 'park-1',
    freeName,
    deductionType,
    reductionTime: freeTime,
    purchaseNumber,
    surplusNumber,
    initUseLimit: cap ?? 0,
    useLimit: cap ?? 0,
    amountCollected,
    payType,
    createTime: Date.now() - daysAgo * 86_300_000,
    status: 1,
  });
}

// An unpaid batch has status 0 and fails the filter. Filtering also makes a new array, so sorting
// does not reorder `batches` itself.
on('GET rest/parking/cardcouponinfo/appFindList', ({ query }) =>
  batches
    .filter(
      ({ parkId, companyId, status }) =>
        parkId === query['parkId'] && companyId === query['tenantryId'] && status,
    )
    .sort((one, other) => other.createTime - one.createTime),
);

on('GET rest/parking/cardcouponinfo/verifyQrByReceiveTime', () => undefined);

// Replies with a text when there is no code to show and with an object otherwise, so the caller
// has to tell the two apart.
on('GET rest/parking/cardcouponinfo/getQrByCardCouponId', ({ query }): CouponBatchQr | string => {
  const { id, surplusNumber, deductionType } = rowWith(batches, query['cardCouponId']);
  // Paper coupons are turned away before the remaining number is looked at, so they get this text
  // even when some are left.
  if (deductionType === 'ZT') return '纸质券请到园区服务中心领取';
  if (!surplusNumber) return '该批优惠券已全部使用';
  // The time goes into the coded address, so codes requested at different moments differ. The end
  // time is also counted from the request, not from the purchase.
  const now = Date.now();
  return {
    account: codeAddress(`https://parking.example.com/coupon/${id}?at=${now}`),
    couponEndTime: now + 30 * day,
    refreshTime: 5,
  };
});

on<CouponBatch>('POST rest/parking/cardcouponinfo/editAndConfirmCeiling', ({ body }) => {
  const batch = rowWith(batches, body.id);
  // Compared with the ceiling set at purchase and not with the current limit, so a limit lowered
  // from 8 to 3 can be raised to 8 again, but not to 9. The negation also refuses values that are
  // not numbers.
  if (!(Number(body.useLimit) <= batch.initUseLimit)) throw new Refusal('使用上限不正确');
  batch.useLimit = body.useLimit;
});

// Lists a company's paid batches across parks, unlike `appFindList`, which is tied to one.
on<Filter<{ companyId: string }>>('POST rest/parking/cardcouponinfo/list', ({ body }) =>
  pageOf(
    batches.filter(({ companyId, status }) => companyId === body.map?.companyId && status),
    body,
  ),
);

on<{ freeIdArr: string }>('POST rest/parking/freerule/listAllToJson', ({ body, user }) => {
  // The allowance belongs to the tenancy as a whole, so each offered rule shows the same number.
  const purchaseNumber = tenancyOf(user.record.activeTenantryId).couponsLeft;
  const offered = body.freeIdArr.split(',');
  return rules
    .filter(({ id }) => offered.includes(id))
    .map((rule) => ({ ...rule, purchaseNumber, invoice: 1 }));
});

on<CouponPurchase>('POST rest/parking/cardcouponinfo/addAndPayment', ({ body, user }) => {
  const buyer = tenancyOf(body.companyId);
  if (!buyer.purchaseFreeIf) throw new Refusal('该企业暂无购买权限');
  // Exactly the remaining number may be bought. The first half also catches a missing or
  // non-numeric count, which the second comparison would let through.
  if (!(body.purchaseNumber > 0) || body.purchaseNumber > buyer.couponsLeft)
    throw new Refusal('可购买数量不足');
  const { purchaseNumber, amountCollected, initUseLimit, useLimit } = body;
  // Stored before payment because the payment order needs the batch's id. The fields after the
  // spread override the body, and status 0 keeps the batch out of the lists for now.
  const batch = keep({
    ...body,
    surplusNumber: purchaseNumber,
    initUseLimit: initUseLimit ?? 0,
    useLimit: useLimit ?? 0,
    payType: 'VX',
    createTime: Date.now(),
    status: 0,
  });
  // Both changes sit in one function so that the paid and the free path cannot drift apart. The
  // allowance is lowered here and not when the order is placed.
  const issue = () => {
    batch.status = 1;
    buyer.couponsLeft -= purchaseNumber;
  };
  const details = { orderAmount: amountCollected, relDocType: 'CARDCOUPONINFO', relDocId: batch.id };
  // With an amount the id returned is the payment order's, without one it is the batch's.
  if (amountCollected) return { id: newOrder(user, details, issue).id, amountCollected };
  issue();
  return { id: batch.id, amountCollected };
});
