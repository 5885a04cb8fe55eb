/*
 * Simulates prepaid water and electricity meters: their list and prices, remote readings,
 * recharges paid through an order, and daily usage. Meters and recharges sit in two arrays in
 * memory, linked by snNum, and handlers change their rows in place. A recharge is first recorded
 * as unpaid; the callback given to newOrder marks it paid and only then raises the meter's
 * balance. Usage is not stored but computed from how many days back a row lies.
 */
import { randomUUID } from 'node:crypto';
import { plus, roundDecimal, sumOf } from '@/kit/money';
import { MeterRecord, isLow } from '@/pages/water-electricity-recharge/meter';
import type { MeterPrice, RechargeOrder } from '@/pages/water-electricity-recharge/recharge-terms';
import type {
  MeterRechargeRecord,
  MeterRechargeSums,
  MeterUsageRecord,
  MeterUsageSums,
} from '@/pages/water-electricity-recharge/water-electricity-recharge.service';
import { day, dayFromToday, isBetween, timeText } from '../clock';
import { newOrder } from '../orders';
import { Filter, Outcome, Refusal, matching, on, pageOf, rowWith } from '../platform';
import { overdue } from '../rent';
import { publish } from '../topics';
import { findPark } from './parks';

interface Meter extends MeterRecord {
  tenantryId: string;
  enterpriseId: string;
  parkId: string;
  /** The lease whose overdue bills keep the meter from being recharged. */
  contractId?: string;
}

const examples: Partial<Meter>[] = [
  { name: '1号电表', availablePower: 35.5, alarmPower: 50 },
  { name: '水表', waterAndElectricity: '1', availablePower: 18, alarmPower: 5 },
  { name: '空调电表', rateType: 'manyRate', remainingAmount: 286.4, alarmPower: 100 },
  {
    name: '数据机房备用电源与应急照明专用电表',
    roomName: '地下一层设备间',
    officeBuildingName: '滨江创新产业园会议中心及配套服务楼',
    availablePower: 1260,
    infoTime: undefined,
  },
  { roomName: '802室', availablePower: 0, alarmPower: 20, contractId: 'contract-11' },
  { name: '展厅电表', roomName: '101室', officeBuildingName: 'A座', availablePower: 412.8, parkId: 'park-2' },
  {
    name: '工作室电表',
    roomName: '305室',
    officeBuildingName: '5幢',
    availablePower: 96.2,
    tenantryId: 'tenancy-2',
    enterpriseId: 'company-2',
  },
];
/**
 * The details are spread last, so they win over the defaults, even where they say undefined: that
 * is how meter-4 ends up without an infoTime. The defaults follow the index, so the third example
 * becomes meter-3 with number 20210603, last read 3 × 45 = 135 minutes ago.
 */
const meters = examples.map((details, index): Meter => ({
  id: `meter-${index + 1}`,
  snNum: String(20210601 + index),
  name: '电表',
  roomId: `room-${details.roomName ?? '801室'}`,
  roomName: '801室',
  officeBuildingName: '3幢',
  waterAndElectricity: '2',
  alarmPower: 0,
  concentratorNum: `0571${(index + 1) % 2}`,
  infoTime: timeText(Date.now() - (index + 1) * 2_700_000),
  tenantryId: 'tenancy-1',
  enterpriseId: 'company-1',
  parkId: 'park-1',
  ...details,
}));

function byNumber(snNum: string) {
  const meter = meters.find((one) => one.snNum === snNum);
  if (!meter) throw new Refusal('该表不存在');
  return meter;
}
const byId = (id: string | undefined) => rowWith(meters, id);

/** The most that a meter takes at once: -1 for any amount, 0 for nothing. */
function limitOf({ contractId, rateType, waterAndElectricity }: Meter) {
  // Overdue bills are checked first because they block any amount, whatever the kind of meter.
  // They are looked up at each call, so the limit must not be kept from an earlier one.
  if (contractId && overdue().some((notice) => notice.contractId === contractId))
    return { limit: 0, reason: '该房间有逾期未缴的账单，请先完成缴费再充值' };
  // The balance of such a meter is money, not units, so this limit is an amount in yuan while the
  // one for plain electricity meters is in kWh.
  if (rateType) return { limit: 5000, reason: '单次充值金额不能超过5000元' };
  return waterAndElectricity === '1'
    ? { limit: -1, reason: '' }
    : { limit: 2000, reason: '单次充值量不能超过2000度' };
}

/** Some prices are texts and some numbers: the app has to take both. */
const prices: MeterPrice = {
  waterPrice: '4.35',
  waterPriceRate: '4.48',
  waterCustomItemsName: '污水处理费(元)',
  waterCustomItemsPrice: '0.95',
  waterCustomItemsPriceRate: '0.98',
  electricityPrice: '0.82',
  electricityPriceRate: '0.93',
  electricityPriceExtraName: '公摊电费(元)',
  electricityPriceExtra: '0.05',
  electricityPriceExtraRate: '0.057',
  electricityCustomItemsName: '线路损耗费(元)',
  electricityCustomItemsPrice: 0.03,
  electricityCustomItemsPriceRate: 0.034,
  ratePriceTip: 1.38,
  ratePriceTipRate: 1.56,
  ratePricePeak: 1.12,
  ratePricePeakRate: 1.27,
  ratePriceFlat: 0.76,
  ratePriceFlatRate: 0.86,
  ratePriceValley: 0.36,
  ratePriceValleyRate: 0.41,
  manyRatePriceExtraName: '公摊电费(元)',
  manyRatePriceExtra: 0.04,
  manyRatePriceExtraRate: 0.045,
  manyRateCustomItemsName: '线路损耗费(元)',
  manyRateCustomItemsPrice: 0,
  manyRateCustomItemsPriceRate: 0,
};

on<Filter<Partial<Meter>>>('POST rest/hardware/waterAndElectricity/appListNew', ({ body }) =>
  pageOf(meters.filter(matching(body.map)), body),
);

on<{ tenantryId: string; parkId: string }>(
  'POST rest/hardware/waterAndElectricity/getNumWithOverForAppNew',
  ({ body: { tenantryId, parkId } }) => meters.filter(matching({ tenantryId, parkId })).filter(isLow).length,
);

on('GET rest/hardware/waterAndElectricity/getWeById', ({ query }) => byId(query['id']));
on('GET rest/hardware/waterAndElectricity/getPrice', () => prices);
on('GET rest/hardware/waterAndElectricity/getPrepaidElePower', ({ query }) => {
  const { limit, reason } = limitOf(byId(query['wAndEId']));
  return new Outcome(0, reason, limit);
});

/** Starts the reading of a meter. The result is published on a topic, where others' readings come too. */
on<{ dbId: string }>('POST rest/hardware/waterAndElectricity/queryCurPower', ({ body }) => {
  const meter = byNumber(body.dbId);
  // Besides dating the reading, this gives a meter that had no infoTime its usage records, which
  // usageOf leaves out until then.
  meter.infoTime = timeText();
  // Another meter's reading goes out ahead of the wanted one, so a subscriber has to pick by
  // db_id: asking for 20210603 publishes 20210601 first, asking for 20210601 publishes 20210602
  // first. The list holds the meters themselves, so a recharge paid within the 400 ms already
  // shows in dl.
  const readings = [meters.find((other) => other !== meter), meter];
  setTimeout(() => {
    for (const { snNum, availablePower, remainingAmount } of readings.filter((found) => !!found))
      publish('/db/queryCurPower', {
        db_id: Number(snNum),
        cur_time: timeText(),
        dl: availablePower ?? remainingAmount,
      });
  }, 400);
});

interface Recharge extends MeterRechargeRecord {
  id: string;
  snNum: string;
  /**
   * Recharges with "notPay" count in checkRecharge but stay out of the lists and sums until their
   * order is paid.
   */
  paymentStatus: 'payAlready' | 'notPay';
}
const recharges: Recharge[] = [];

/**
 * The details override the defaults, which describe a finished online payment. The object returned
 * is the one in the array, so changing it later changes what the lists show.
 */
function addRecharge(snNum: string, paymentAmount: number, time: number, details: Partial<Recharge> = {}) {
  const recharge: Recharge = {
    id: randomUUID(),
    snNum,
    rechargeStatus: 1,
    paymentStatus: 'payAlready',
    paymentWay: 'online',
    isNegativeRecharge: 0,
    rechargeDate: timeText(time),
    paymentAmount,
    ...details,
  };
  recharges.push(recharge);
  return recharge;
}

// Fourteen recharges, 30 days apart. Month 3 gives 200 + 510 % 500 = 210, dated 96 days ago and
// paid offline because 3 % 5 is 3. In month 4 the computed 380 is replaced by -56.5, a negative
// recharge.
for (let month = 0; month < 14; month++)
  addRecharge('20210601', 200 + ((month * 170) % 500), Date.now() - (month * 30 + 6) * day, {
    ...(month === 1 && { rechargeStatus: 3 }),
    ...(month % 5 === 3 && { paymentWay: 'offline' }),
    ...(month === 4 && { paymentWay: 'offline', isNegativeRecharge: 1, paymentAmount: -56.5 }),
  });
addRecharge('20210602', 53, Date.now() - 40 * day);
addRecharge('20210603', 1000, Date.now() - 12 * day);

const isOpen = ({ paymentStatus }: Recharge) => paymentStatus === 'notPay';

on('GET rest/hardware/recharge/checkRecharge', ({ query }) => {
  // This only informs the user: onlineRechargeNewForApp accepts another recharge even while
  // earlier ones are unpaid.
  const num = recharges.filter((recharge) => recharge.snNum === query['snNum'] && isOpen(recharge)).length;
  return { num, msg: num ? `该表有${num}笔充值尚未支付，是否继续充值？` : '' };
});

/** One meter's company wants invoices. */
on(
  'GET rest/hardware/recharge/isInvoiceToRecharge',
  ({ query }) => byId(query['waterAndElectricityId']).id === 'meter-4',
);

on<RechargeOrder>('POST rest/hardware/recharge/onlineRechargeNewForApp', ({ body, user }) => {
  const meter = byId(body.id);
  const quantity = Number(body.recharge);
  const orderAmount = Number(body.paymentAmount);
  // Written as a negation so that NaN is refused too: a text that is no number fails both
  // comparisons, as do zero and negative values.
  if (!(quantity > 0 && orderAmount > 0)) throw new Refusal('充值金额不正确');
  const { limit, reason } = limitOf(meter);
  // Limit 0 has to be caught on its own, as the next test passes over it just as it does over -1,
  // which means no limit. An amount equal to the limit is accepted: 2000 goes through on a plain
  // electricity meter, 2001 does not. Both cases return a message instead of throwing, and nothing
  // is recorded.
  if (limit === 0) return { errorMsg: reason };
  if (limit > 0 && quantity > limit) return { msg: reason };

  const recharge = addRecharge(meter.snNum, orderAmount, Date.now(), {
    rechargeStatus: 2,
    paymentStatus: 'notPay',
  });
  const relDocType = meter.waterAndElectricity === '1' ? 'WATERRECHARGE' : 'ELECTRICITYRECHARGE';
  // The recharge has to exist before the order, which refers to it by id. The meter's balance is
  // left alone here and changes only in the callback.
  const { id } = newOrder(user, { orderAmount, relDocType, relDocId: recharge.id }, () => {
    Object.assign(recharge, {
      rechargeStatus: 1,
      paymentStatus: 'payAlready',
      rechargeDate: timeText(),
    });
    // Meters with a rateType keep their balance in remainingAmount, the others in availablePower.
    // A missing balance counts as 0. A paid recharge of 100 takes meter-1 from 35.5 to 135.5.
    const balance = meter.rateType ? 'remainingAmount' : 'availablePower';
    meter[balance] = roundDecimal((meter[balance] ?? 0) + quantity);
  });
  return { bankOrderId: id };
});

interface RechargeFilter {
  snNumVal: string;
  startTimeFrom?: string;
  endTimeTo?: string;
}
const paidRecharges = ({ snNumVal, startTimeFrom, endTimeTo }: RechargeFilter) =>
  recharges.filter(
    (recharge) =>
      recharge.snNum === snNumVal &&
      !isOpen(recharge) &&
      isBetween(recharge.rechargeDate, startTimeFrom, endTimeTo),
  );

// Without a map no meter is named, so the page is empty instead of showing everybody's recharges.
on<Filter<RechargeFilter>>('POST rest/hardware/recharge/listTenantry', ({ body }) =>
  pageOf(body.map ? paidRecharges(body.map) : [], body),
);

on<RechargeFilter & { snNumEq: string }>(
  'POST rest/hardware/recharge/adminSumThreeAmountByConditions',
  ({ body }): MeterRechargeSums => {
    // The meter's number arrives as snNumEq here and is passed on under the name the shared filter
    // reads. Only rechargeStatus 1 is summed, so the example recharge with status 3 appears in the
    // list but not in the totals.
    const done = paidRecharges({ ...body, snNumVal: body.snNumEq }).filter(matching({ rechargeStatus: 1 }));
    // Each recharge falls into one sum at most: the -56.5 from the examples was paid offline, yet
    // it counts only as negative because the other two sums ask for isNegativeRecharge 0.
    const sum = (kind: Partial<Recharge>) =>
      sumOf(done.filter(matching(kind)), ({ paymentAmount }) => paymentAmount);
    return {
      onlineSumAmount: sum({ isNegativeRecharge: 0, paymentWay: 'online' }),
      offlineSumAmount: sum({ isNegativeRecharge: 0, paymentWay: 'offline' }),
      negativeSumAmount: sum({ isNegativeRecharge: 1 }),
    };
  },
);

interface UsageRecord extends MeterUsageRecord {
  startOperationTime: string;
}

/** What a meter counted on each day, some of it by the tariffs of the day. */
function usageOf({ snNum, waterAndElectricity, rateType, infoTime }: Meter): UsageRecord[] {
  // A meter that was never read has no usage. Otherwise there are 24 rows, one a day, from
  // yesterday backwards.
  return Array.from({ length: infoTime ? 24 : 0 }, (_, index) => {
    const date = dayFromToday(-index - 1);
    // The index alone varies the figures, so the same day back gives the same values for every
    // meter. For index 1 the extra is 7 % 5 / 10 = 0.2, which makes 2.2, 5.2, 6.2 and 3.2,
    // together 16.8. Water ignores these and cycles through 1, 2 and 3.
    const shares = [2, 5, 6, 3].map((share) => roundDecimal(share + ((index * 7) % 5) / 10));
    const [tipAmount = 0, peakAmount = 0, flatAmount = 0, valleyAmount = 0] = shares;
    const total = plus(...shares);
    return {
      weRecordNum: `YL${date.replaceAll('-', '')}${snNum.slice(-4)}`,
      operationAmount: waterAndElectricity === '1' ? (index % 3) + 1 : total,
      startOperationTime: `${date} 00:00:00`,
      operationTime: `${date} 23:59:59`,
      ...(rateType && { rateType, tipAmount, peakAmount, flatAmount, valleyAmount }),
    };
  });
}

interface UsageFilter {
  snNumEq: string;
  startOperationFrom?: string;
  startOperationTo?: string;
}
const usageBetween = ({ snNumEq, startOperationFrom, startOperationTo }: UsageFilter) =>
  usageOf(byNumber(snNumEq)).filter(({ startOperationTime }) =>
    isBetween(startOperationTime, startOperationFrom, startOperationTo),
  );

on<Filter<UsageFilter>>('POST rest/hardware/waterAndElectricityDetail/listDetailNew', ({ body }) =>
  pageOf(body.map ? usageBetween(body.map) : [], body),
);

on<UsageFilter>(
  'POST rest/hardware/waterAndElectricityDetail/sumTotalAmountByConditions',
  ({ body }): MeterUsageSums => {
    // A request covers one meter, which counts either water or electricity, so both totals below
    // carry the same sum and the caller takes the one that fits. An unknown number is refused by
    // byNumber.
    const usage = usageBetween(body);
    const sum = (field: 'operationAmount' | 'tipAmount' | 'peakAmount' | 'flatAmount' | 'valleyAmount') =>
      sumOf(usage, (period) => period[field]);
    return {
      waterTotalAmount: sum('operationAmount'),
      electricityTotalAmount: sum('operationAmount'),
      tipAmountTotal: sum('tipAmount'),
      peakAmountTotal: sum('peakAmount'),
      flatAmountTotal: sum('flatAmount'),
      valleyAmountTotal: sum('valleyAmount'),
    };
  },
);

on<{ paramCodeTxt: string }>('POST rest/profile/parkParam/listAllToJsonForWE', ({ body }) => [
  { ...body, paramValue: body.paramCodeTxt === '水表' ? '1' : '10' },
]);
on('GET rest/profile/parkParam/getParkParam', ({ query }) => ({
  ...query,
  paramValue: query['parkId'] === 'park-2' ? '1' : '0',
}));
on('GET rest/profile/park/getParkById', ({ query }) => ({
  ...findPark(query['parkId']),
  parkSetting: { sdRechargeSwitch: query['parkId'] === 'park-1' },
}));
