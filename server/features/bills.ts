/*
 * Shows a tenancy its payment notices and lets it pay them with money, bonus and vouchers. Lists
 * and totals start from the notices of the user's active tenancy and derive the open amounts anew
 * on each request. Paying either settles a notice at once, when no money is needed, or creates an
 * order that carries the settling step with it. Settling changes the shared notice, the user's
 * bonus and the voucher map together.
 */
import { minus, plus, roundDecimal, sumOf, times } from '@/kit/money';
import type {
  BonusUse,
  NoticeListReply,
  NoticeOrderReply,
  NoticeOrderRequest,
  NoticeRoomGroup,
  PayeeQrCodes,
  PaymentNotice,
} from '@/pages/my-bills/my-bills.service';
import type { Account } from '../accounts';
import { newOrder } from '../orders';
import { Filter, Refusal, on, pageOf, rowWith } from '../platform';
import { codeAddress } from '../pictures';
import { Notice, leaseOf, notices, openAmount, sharedCosts, subsidies } from '../rent';

/** Bills belong to the tenancy: everybody who works there can see and pay them. */
const noticesOf = ({ record }: Account) =>
  notices.filter(({ customerId }) => customerId === record.activeTenantryId);
/**
 * Read from the map on each call, so a voucher deleted by a payment is gone from the next list.
 */
const subsidiesOf = ({ record }: Account) =>
  [...subsidies.values()].filter(({ tenantryId }) => tenantryId === record.activeTenantryId);

/** A notice as the app gets it. What was paid counts for its charges one after the other. */
function describe(notice: Notice): PaymentNotice {
  // With 150 paid and charges of 100 and 80, the first takes 100 and has 0 open; the second takes
  // the other 50 and has 30 open.
  let paid = notice.allPayMoney;
  const payitem = notice.charges.map((charge) => {
    const covered = Math.min(paid, charge.costAmount);
    paid = minus(paid, covered);
    return { ...charge, unPayMoney: minus(charge.costAmount, covered) };
  });
  return { ...notice, uncollectedAmount: openAmount(notice), payitem };
}

/** Notices as one list, and the same by rooms and months. */
function listOf(notices: Notice[], filter: Filter): NoticeListReply {
  // The sort field stands before the spread, so a filter that names its own field wins.
  const page = pageOf(notices.map(describe), { sort: 'yearsAndMonths', ...filter });
  const rooms = new Map<string, NoticeRoomGroup>();
  for (const notice of page.collection) {
    const { contractId = '', officeName: buildingName, roomNames, yearsAndMonths: yearMonth } = notice;
    // Groups go by contract and cover just the notices of this page. Notices without a contract
    // share the group with the empty key.
    const room = rooms.get(contractId) ?? { buildingName, roomNames, yearMonthIndex: {} };
    rooms.set(contractId, room);
    // The first notice of a month creates its entry; later ones of the same contract and month
    // join that list.
    (room.yearMonthIndex[yearMonth] ??= { yearMonth, list: [] }).list.push(notice);
  }
  return { ...page, map: { unpayListNew: [...rooms.values()] } };
}

on<Filter>('POST rest/property/paynotice/unPayList', ({ body, user }) =>
  listOf(noticesOf(user).filter(openAmount), body),
);

// Here the direction stands after the spread, so the list is descending whatever the request asks
// for. A notice with money paid and an amount still open is in this list and in the unpaid one.
on<Filter>('POST rest/property/paynotice/payList', ({ body, user }) =>
  listOf(
    noticesOf(user).filter(({ allPayMoney }) => allPayMoney),
    { ...body, dir: 'desc' },
  ),
);

on('GET rest/property/paynotice/getUncollectedAmountByOpenId', ({ user }) =>
  sumOf(noticesOf(user), openAmount),
);

on('GET rest/property/paynotice/getTotalAmountByOpenId', ({ user }) =>
  sumOf(noticesOf(user), ({ totalAmount }) => totalAmount),
);

/**
 * Searches the user's own tenancy alone, so the id of another tenancy's notice counts as not
 * found.
 */
const find = (user: Account, id: string | undefined) => rowWith(noticesOf(user), id);

on('GET rest/property/paynotice/getNoticeByIdWithItem', ({ query, user }) =>
  describe(find(user, query['paynoticeId'])),
);

on('GET rest/property/paynotice/listForIds', ({ query }) => {
  const ids = (query['ids'] ?? '').split(',');
  return notices
    .filter(({ id }) => ids.includes(id))
    .map((notice) => ({ ...describe(notice), backAmount: notice.allPayMoney }));
});

on('GET rest/property/paynotice/printInit4IdsByrWx', ({ query, user }) => {
  // Charges without a reading become an empty list, which `flatMap` drops.
  const hardware = find(user, query['ids']).charges.flatMap(({ reading }) => reading ?? []);
  return hardware.length ? [{ hardware }] : [];
});

on<{ ids: string }>('POST rest/hardware/publicBoothResult/listAllToTenantry', ({ body }) =>
  sharedCosts.filter(({ id }) => body.ids.split(',').includes(id)),
);

on('GET rest/property/leaseContract/get', ({ query }) => leaseOf(query['id']));
on('GET rest/property/leaseContract/getOnlinePay', ({ query }) => leaseOf(query['contractId']).onlinePay);
on('GET rest/property/leaseContractOnlinePayRate/get', ({ query }) => {
  const lease = leaseOf(query['id']);
  // The lease is returned when it has a rate; otherwise the reply is the missing or zero rate
  // itself.
  return lease.onlinePayRate && lease;
});

on('GET rest/portal/userEnterprise/getEnterpriseByAdminAndParkId', () => ({ id: 'payee-3' }));
on('GET rest/portal/userEnterprise/getQRCode', ({ query }): PayeeQrCodes | undefined => {
  const codeOf = (app: string) => codeAddress(`https://pay.example.com/${app}/${query['id']}`);
  if (query['id'] === 'payee-2') return undefined;
  // The payees differ on purpose of display: one has both codes, one has none, and others have an
  // empty WeChat code.
  return { aliPayQRCode: codeOf('alipay'), weChatQRCode: query['id'] === 'payee-1' ? codeOf('wechat') : '' };
});

on('GET rest/property/paynotice/checkRedPacketByPaynoticeId', ({ user }) => ({ useList: subsidiesOf(user) }));

/** For property fees the app shows the bonus money, but does not use it. */
on('GET rest/property/paynotice/getBonusUse', ({ query, user }): BonusUse => ({
  bonus: user.bonus,
  show: find(user, query['id']).billType !== 'FWFP',
}));

on<{ contractId: string; yearsAndMonthsBefore: string }>(
  'POST rest/property/paynotice/listPaynoticeBefore',
  ({ body, user }) => {
    // Months are compared as text. The first match in stored order is named, which need not be the
    // oldest open bill.
    const earlier = noticesOf(user).find(
      (notice) =>
        openAmount(notice) &&
        notice.contractId === body.contractId &&
        notice.yearsAndMonths < body.yearsAndMonthsBefore,
    );
    return earlier && `请先缴清${earlier.yearNum}年${earlier.monthNum}月的账单`;
  },
);

on<NoticeOrderRequest>(
  'POST rest/property/paynotice/generateOrder4App',
  ({ body, user }): NoticeOrderReply => {
    const { preparePayParamDto, money, subsidyIds, bonus } = body;
    const { relDocId, relDocCode } = preparePayParamDto;
    const notice = find(user, relDocId);
    // Voucher ids that are not among the tenancy's present vouchers drop out here and add nothing
    // to the deduction.
    const used = subsidiesOf(user).filter(({ id }) => subsidyIds.includes(id));
    const deducted = plus(
      bonus,
      sumOf(used, ({ redPacketMoney }) => redPacketMoney),
    );
    // Runs again on payment, since another order may have spent the money or paid the bill meanwhile.
    const check = () => {
      if (bonus > user.bonus || !used.every(({ id }) => subsidies.has(id)))
        throw new Refusal('奖金或卡券余额不足');
      // The upper limit applies when money is paid: with 1000 open, 900 plus a voucher of 200 is
      // refused. Vouchers and bonus alone may exceed the open amount.
      if (!openAmount(notice) || (money && plus(money, deducted) > openAmount(notice)))
        throw new Refusal('缴费金额不能大于未缴金额');
    };
    // The check comes before the first change, so a refusal leaves notice, bonus and vouchers as
    // they were.
    const settle = () => {
      check();
      // Capped at the total: a voucher of 1200 on an unpaid notice of 1000 books 1000, and the
      // voucher is used up all the same.
      notice.allPayMoney = Math.min(notice.totalAmount, plus(notice.allPayMoney, money, deducted));
      user.bonus = minus(user.bonus, bonus);
      for (const { id } of used) subsidies.delete(id);
    };

    if (!money) {
      settle();
      return { needPay: false };
    }
    // Refuses an impossible payment before an order exists for it.
    check();
    // The fee of paying online comes on top.
    const fee = roundDecimal(times(money, leaseOf(notice.contractId).onlinePayRate ?? 0));
    // The order includes the fee, while settling books just the money. With 500 to pay and a rate
    // of 0.01 the order is 505 and the notice gets 500.
    const order = { orderAmount: plus(money, fee), relDocType: 'PAYNOTICE', relDocId, relDocCode };
    return { needPay: true, id: newOrder(user, order, settle).id };
  },
);
