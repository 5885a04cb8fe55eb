/*
 * Keeps parking cards and their recharges in memory and answers the app's questions about whether,
 * how and at what price a card can be recharged. A recharge is stored first and changes nothing on
 * the card; only when `whenPaid` reports its payment does the card take over the new end date. The
 * sample cards are variations of one template card, which `openCard` also uses for new cards.
 * Dates are set relative to today, so the samples keep their state of valid, expiring or expired.
 */
import type {
  CardRecharge,
  ParkingCard,
  PriceTier,
  RechargeFilter,
  RechargeGateResult,
  RechargeRule,
  StoredRecharge,
} from '@/pages/parking-recharge/parking-cards.service';
import { day, dayFromToday, isBetween } from '../clock';
import { whenPaid } from '../orders';
import { matching, newId, on, pageOf, rowWith } from '../platform';
import { overdue } from '../rent';
import { tenancyOf } from '../tenancies';

/**
 * Adds the tenancy a card belongs to, by which the card list is filtered and rent arrears are
 * looked up.
 */
interface Card extends ParkingCard {
  tenantryId: string;
}

/**
 * Also the template for the other samples and for `openCard`. A value changed here carries over to
 * any card that does not override it.
 */
const firstCard: Card = {
  id: 'card-1',
  cardNo: 'A000213',
  cardType: '月租卡A',
  carNumber: '浙A8K2D6',
  ownerName: '陈宇',
  phoneNo: '13800000001',
  sex: 0,
  identityNo: '330106198804121534',
  carModel: '大众帕萨特',
  carColor: '黑色',
  account: 'open-13800000001',
  startDate: dayFromToday(-340),
  endDate: dayFromToday(12),
  companyId: 'company-1',
  companyName: tenancyOf('tenancy-1').companyName,
  parkId: 'park-1',
  regionId: 'region-1',
  regionPrice: 300,
  regionPriceTax: 318,
  cardInfoRechargeRules: 1,
  cardInfoRechargeType: 0,
  fixedStatus: 0,
  tenantryId: 'tenancy-1',
};
/**
 * Fields that a sample should lack are set to undefined explicitly, since leaving them out would
 * keep the first card's value. The second card ended six days ago, and the third has no dates at
 * all.
 */
const cards: Card[] = [
  firstCard,
  {
    ...firstCard,
    id: 'card-2',
    cardNo: 'A000214',
    carNumber: '浙AD56789',
    ownerName: '沈佳怡',
    phoneNo: '13957101122',
    sex: 1,
    identityNo: undefined,
    carModel: undefined,
    carColor: '白色',
    endDate: dayFromToday(-6),
    cardInfoRechargeRules: 0,
    cardInfoRechargeType: 1,
  },
  {
    ...firstCard,
    id: 'card-3',
    cardNo: 'B000031',
    cardType: '固定车位卡',
    carNumber: '沪C7R901',
    ownerName: '欧阳明远·阿不都热合曼',
    phoneNo: '13588012345',
    carModel: '比亚迪宋PLUS DM-i 110KM旗舰型',
    startDate: undefined,
    endDate: undefined,
    regionId: undefined,
    regionPrice: 450,
    regionPriceTax: 477,
    cardInfoRechargeType: 2,
    fixedStatus: 1,
  },
  {
    ...firstCard,
    id: 'card-4',
    cardNo: 'C000007',
    cardType: '临时月卡',
    carNumber: '浙A33T05',
    ownerName: '周立',
    phoneNo: '13777450918',
    carModel: undefined,
    carColor: undefined,
    companyId: undefined,
    companyName: undefined,
    endDate: dayFromToday(30),
    regionPrice: 15,
    regionPriceTax: 15.9,
    cardInfoRechargeType: 4,
  },
  {
    ...firstCard,
    id: 'card-5',
    cardNo: 'A000220',
    carNumber: '浙A1F8Q2',
    ownerName: '林晓燕',
    phoneNo: '13606508820',
    sex: 1,
    carModel: '奥迪A4L',
    carColor: '银白色',
    endDate: dayFromToday(75),
    cardInfoRechargeType: 3,
  },
];

/**
 * Hands out the row itself, and the payment handler below changes the card through it.
 */
export const findCard = (id: string | undefined) => rowWith(cards, id);

/** Opens a card, which is valid once it has been paid for. */
export const openCard = (owner: Partial<Card>) =>
  cards.push({ ...firstCard, startDate: '', endDate: '', ...owner, id: newId('card'), cardNo: newId('A') });

// Shows the tenancy's cards in the user's active park only. The empty paging object leaves page
// and size to the defaults of `pageOf`.
on<{ tenantryId: string }>('POST rest/parking/cardinfo/getCardInfoByAccountNParkId', ({ body, user }) =>
  pageOf(cards.filter(matching({ tenantryId: body.tenantryId, parkId: user.record.activeParkId })), {}),
);

on('GET rest/parking/cardinfo/getCardInfoById', ({ query }) => findCard(query['cardInfoId']));

/** The cards for which `tenantLimitFun` refuses a recharge or asks something. */
const gates: Partial<Record<string, (card: Card) => RechargeGateResult>> = {
  'card-2': ({ tenantryId }) => ({
    status: overdue().some(({ customerId }) => customerId === tenantryId) ? 0 : 1,
  }),
  'card-3': () => ({ status: 2 }),
  'card-5': () => ({ status: 3, message: '该车卡正在办理退卡，暂不能充值' }),
};
// The gate is worked out anew on each request, so `card-2` goes from 0 to 1 once its tenancy is no
// longer among the overdue ones. Cards without a gate get status 1.
on('GET rest/parking/rechargerule/tenantLimitFun', ({ query }) => {
  const card = findCard(query['objId']);
  return gates[card.id]?.(card) ?? { status: 1 };
});
on('GET rest/parking/rechargerule/notTenantLimitFun', () => ({ status: 1 }));

// Only `rechargeByDay` depends on the park: it is 1 for `park-1` and 0 elsewhere. The prices and
// the tax rate are the same for any park.
on('GET rest/parking/rechargerule/getRechargeRuleByParkIdNAminId', ({ query }): RechargeRule => ({
  id: `rule-${query['parkId']}`,
  autonomyInvoice: 0,
  invoice: 1,
  rechargeByDay: query['parkId'] === 'park-1' ? 1 : 0,
  dayPrice: 15,
  dayPriceToFixed: 20,
  taxRate: 6,
}));

// Reports one particular car, the second card's, as having entered two days ago. For other plates
// the reply is empty.
on<{ carNumberYes: string }>('POST rest/parking/inpark/getInParkCarByCarNumber', ({ body }) =>
  body.carNumberYes === '浙AD56789' ? { comeTime: `${dayFromToday(-2)} 08:41:07` } : undefined,
);

const favorablePriceList: PriceTier[] = [
  { number: 3, fixedPrice: 10 },
  { number: 6, fixedPrice: 20 },
  { number: 12, fixedPrice: 40 },
];
// The query is not looked at, so one list of tiers serves all regions.
on('GET rest/parking/region/getObjAndPriceForWx', () => ({ favorablePriceList }));

/**
 * Remembers the card and the period being bought, because the card itself is not touched before
 * payment.
 */
interface Recharge extends StoredRecharge {
  cardInfoId: string;
  newStartDate: string;
  newEndDate: string;
  createTime: number;
}

const recharges: Recharge[] = [];
/**
 * Adds the two ids after the spread, so values of the same name in a request body cannot replace
 * them. The id is what a payment later refers to as `relDocId`.
 */
function keepRecharge(ordered: Omit<Recharge, 'id' | 'paymentOrder'>) {
  const recharge = { ...ordered, id: newId('recharge'), paymentOrder: newId('CK') };
  recharges.push(recharge);
  return recharge;
}

// Builds fifteen paid recharges, oldest first, each starting on the day the one before it ends.
// Month 1 runs from day -48 to -18 and month 0 from -18 to 12, which is the first card's end date,
// so the two must be changed together.
for (let month = 14; month >= 0; month--) {
  const { id, carNumber, cardNo } = firstCard;
  keepRecharge({
    cardInfoId: id,
    carNumber,
    cardNumber: cardNo,
    monthOrDay: 1,
    rechargeAmount: 318,
    newStartDate: dayFromToday(-30 * month - 18),
    newEndDate: dayFromToday(-30 * month + 12),
    paymentStatus: 'payAlready',
    createTime: Date.now() - (30 * month + 18) * day,
  });
}

on<CardRecharge>('POST rest/parking/cardRecharge/onlineCardRechargeForAppBak', ({ body }) => {
  // Written as a negated comparison so that a missing or non-numeric amount fails along with zero
  // and negative ones. The reply is then an ordinary one with a message, not a `Refusal`.
  if (!(body.rechargeAmount > 0) || !body.newEndDate)
    return { message: '充值金额不正确，请重新选择充值数量' };
  return { cardRecharge: keepRecharge({ ...body, createTime: Date.now() }) };
});

// `relDocId` must be the id given by `keepRecharge`. Marking the recharge and extending the card
// belong together, as no other code here moves a card's dates after it is created.
whenPaid('CARDRECHARGE', ({ relDocId }) => {
  const recharge = rowWith(recharges, relDocId);
  recharge.paymentStatus = 'payAlready';
  const card = findCard(recharge.cardInfoId);
  // Fills in the start only while it is empty, as on a newly opened card. A later recharge keeps
  // the original start and moves just the end.
  card.startDate ||= recharge.newStartDate;
  card.endDate = recharge.newEndDate;
});

on<RechargeFilter>('POST rest/parking/cardRecharge/getCardRechargeByMap', ({ body }) => {
  const { page, pageSize, cardInfoId, paymentStatus, createTimeStart, createTimeEnd } = body;
  const found = recharges
    .filter(matching({ cardInfoId, paymentStatus }))
    .filter(({ createTime }) => isBetween(createTime, createTimeStart, createTimeEnd));
  // Sorted by creation time, newest first, whatever order the records are stored in.
  return pageOf(found, { page, pageSize, sort: 'createTime', dir: 'desc' });
});
