import type {
  CardRecharge,
  ParkingCard,
  PriceTier,
  RechargeFilter,
  RechargeGateResult,
  RechargeRule,
  StoredRecharge,
} from '@/pages/parking-recharge/parking-cards.service';
import { day, dayFromToday, dayText } from '../clock';
import { whenPaid } from '../orders';
import { Refusal, newId, on, pageOf } from '../platform';
import { overdue } from '../rent';
import { tenancyOf } from '../tenancies';

interface Card extends ParkingCard {
  tenantryId: string;
}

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

export const findCard = (id: string) => {
  const card = cards.find((each) => each.id === id);
  if (!card) throw new Refusal('车卡不存在');
  return card;
};

/** Opens a card, which is valid once it has been paid for. */
export const openCard = (owner: Partial<Card>) =>
  cards.push({ ...firstCard, startDate: '', endDate: '', ...owner, id: newId('card'), cardNo: newId('A') });

on<{ tenantryId: string }>('POST rest/parking/cardinfo/getCardInfoByAccountNParkId', ({ body }) =>
  pageOf(
    cards.filter(({ tenantryId }) => tenantryId === body.tenantryId),
    {},
  ),
);

on('GET rest/parking/cardinfo/getCardInfoById', ({ query }) => findCard(query['cardInfoId'] ?? ''));

/** What the tenant's check says of some cards. The others may be recharged. */
const gates: Partial<Record<string, (card: Card) => RechargeGateResult>> = {
  'card-2': ({ tenantryId }) => ({
    status: overdue().some(({ customerId }) => customerId === tenantryId) ? 0 : 1,
  }),
  'card-3': () => ({ status: 2 }),
  'card-5': () => ({ status: 3, message: '该车卡正在办理退卡，暂不能充值' }),
};
on('GET rest/parking/rechargerule/tenantLimitFun', ({ query }) => {
  const card = findCard(query['objId'] ?? '');
  return gates[card.id]?.(card) ?? { status: 1 };
});
on('GET rest/parking/rechargerule/notTenantLimitFun', () => ({ status: 1 }));

on('GET rest/parking/rechargerule/getRechargeRuleByParkIdNAminId', ({ query }): RechargeRule => ({
  id: `rule-${query['parkId']}`,
  autonomyInvoice: 0,
  invoice: 1,
  rechargeByDay: query['parkId'] === 'park-1' ? 1 : 0,
  dayPrice: 15,
  dayPriceToFixed: 20,
  taxRate: 6,
}));

on<{ carNumberYes: string }>('POST rest/parking/inpark/getInParkCarByCarNumber', ({ body }) =>
  body.carNumberYes === '浙AD56789' ? { comeTime: `${dayFromToday(-2)} 08:41:07` } : undefined,
);

const favorablePriceList: PriceTier[] = [
  { number: 3, fixedPrice: 10 },
  { number: 6, fixedPrice: 20 },
  { number: 12, fixedPrice: 40 },
];
on('GET rest/parking/region/getObjAndPriceForWx', () => ({ favorablePriceList }));

type Ordered = Pick<
  CardRecharge,
  'cardInfoId' | 'monthOrDay' | 'rechargeAmount' | 'newStartDate' | 'newEndDate'
>;
interface Recharge extends Ordered, StoredRecharge {
  createTime: number;
}

const recharges: Recharge[] = [];
function keepRecharge(
  recharge: Omit<Recharge, 'id' | 'paymentOrder' | 'createTime'>,
  createTime = Date.now(),
) {
  const number = String(recharges.length + 1).padStart(4, '0');
  const kept = {
    ...recharge,
    id: `recharge-${number}`,
    paymentOrder: `CK${createTime}${number}`,
    createTime,
  };
  recharges.push(kept);
  return kept;
}

for (let month = 14; month >= 0; month--) {
  const { id, carNumber, cardNo } = firstCard;
  const sold = { cardInfoId: id, carNumber, cardNumber: cardNo, monthOrDay: 1, rechargeAmount: 318 };
  const paid = { newStartDate: dayFromToday(-30 * month - 18), newEndDate: dayFromToday(-30 * month + 12) };
  keepRecharge({ ...sold, ...paid, paymentStatus: 'payAlready' }, Date.now() - (30 * month + 18) * day);
}

on<CardRecharge>('POST rest/parking/cardRecharge/onlineCardRechargeForAppBak', ({ body }) => {
  const { cardInfoId, monthOrDay, rechargeAmount, newStartDate, newEndDate } = body;
  const { carNumber, cardNo } = findCard(cardInfoId);
  if (!(rechargeAmount > 0) || !newEndDate) return { message: '充值金额不正确，请重新选择充值数量' };
  const ordered = {
    cardInfoId,
    monthOrDay,
    rechargeAmount,
    newStartDate,
    newEndDate,
    paymentStatus: 'noPay',
  };
  return { cardRecharge: keepRecharge({ ...ordered, carNumber, cardNumber: cardNo }) };
});

whenPaid('CARDRECHARGE', ({ relDocId }) => {
  const recharge = recharges.find(({ id }) => id === relDocId);
  if (!recharge) return;
  recharge.paymentStatus = 'payAlready';
  const card = findCard(recharge.cardInfoId);
  card.startDate ||= recharge.newStartDate;
  card.endDate = recharge.newEndDate;
});

on<RechargeFilter>('POST rest/parking/cardRecharge/getCardRechargeByMap', ({ body }) => {
  const found = recharges.filter(({ cardInfoId, paymentStatus, createTime }) => {
    const created = dayText(createTime);
    return (
      cardInfoId === body.cardInfoId &&
      paymentStatus === body.paymentStatus &&
      created >= (body.createTimeStart ?? '') &&
      created <= (body.createTimeEnd || '9999')
    );
  });
  return pageOf(found, { page: body.page, pageSize: body.pageSize, sort: 'createTime', dir: 'desc' });
});
