/*
 * Builds a fixed set of example leases, shared costs, payment notices and subsidies in memory when
 * the module loads. Rows of `rented` become leases numbered by position, and each row of `issued`
 * picks a lease by that number together with a function that makes its charges. From those charges
 * a notice gets its total, while its month, period and deadline are counted back from the day of
 * loading. What is still owed is not stored but worked out from a notice's total and paid amount
 * when asked for.
 */
import { minus, plus, sumOf, times } from '@/kit/money';
import type {
  LeaseContract,
  NoticeMeterReading,
  SharedCostRecord,
  SubsidyUse,
} from '@/pages/my-bills/my-bills.service';
import { dayText } from './clock';
import { rowWith } from './platform';
import { tenancyOf } from './tenancies';

/** The rooms that a tenancy rents together, and who is paid for them. */
interface Lease extends LeaseContract {
  id: string;
  contractCode: string;
  tenantryId: string;
  building: string;
  /**
   * One text for all rooms. The separators differ between leases ("802,803" but "1201、1202"), so
   * splitting at a single character does not suit every lease.
   */
  roomNames: string;
  /** Empty where the payee is found by the park and its administrator. */
  enterpriseId: string;
  onlinePay: boolean;
  /**
   * Undefined means that no fee is taken.
   */
  onlinePayRate?: number;
}

const caretaker = { rentName: '杭州绿源物业服务有限公司', enterpriseId: 'payee-2', onlinePay: false };
/** Takes no fee for online payments. */
const group = {
  rentName: '浙江省钱塘江数字经济与文化创意产业融合发展投资集团有限公司滨江分公司',
  enterpriseId: '',
  onlinePayRate: undefined,
};

/**
 * A row's place is its lease number: "802,803" stands eleventh and becomes "contract-11". `issued`
 * refers to leases by these numbers, so new rows belong at the end.
 */
const rented: [building: string, roomNames: string, details?: Partial<Lease>][] = [
  ['3幢', '101'],
  ['3幢', '102', caretaker],
  ...['205', '206', '301', '302', '303', '305', '306'].map((room): [string, string] => ['3幢', room]),
  ['滨江创新产业园二期研发楼', '1201、1202、1203、1205、1206（含东侧露台）', group],
  ['3幢', '802,803'],
  ['3幢', '801'],
  ['5幢', '305', { tenantryId: 'tenancy-2' }],
];
/**
 * The details are spread last and so override the defaults. A key that is present but undefined
 * overrides too, which is how `group` gets rid of the rate of 0.006. The tenancy is settled first
 * because the tenant's name is looked up by it.
 */
export const leases = rented.map(([building, roomNames, details], index): Lease => {
  const tenantryId = details?.tenantryId ?? 'tenancy-1';
  return {
    id: `contract-${index + 1}`,
    contractCode: `HT2025${String(index + 1).padStart(4, '0')}`,
    tenantryId,
    tenantryName: tenancyOf(tenantryId).companyName,
    building,
    roomNames,
    rentName: '杭州滨江产业园运营管理有限公司',
    enterpriseId: 'payee-1',
    onlinePay: true,
    onlinePayRate: 0.006,
    ...details,
  };
});

export const leaseOf = (id: string | undefined) => rowWith(leases, id);

/** A room's share of what the meters of a floor count. */
export const sharedCosts: (SharedCostRecord & { id: string; consumptionMoney: number })[] = [
  {
    id: 'shared-1',
    roomName: '802',
    waterAndElectricity: '2',
    name: '8层走廊照明',
    consumptionTotal: 812.8,
    consumptionDivide: 101.6,
    consumptionMoney: 86.36,
  },
  {
    id: 'shared-2',
    roomName: '803',
    waterAndElectricity: '1',
    name: '8层公共卫生间',
    consumptionTotal: 24,
    consumptionDivide: 3,
    consumptionMoney: 12.6,
  },
];

/**
 * A charge without a room belongs to the lease as a whole. `publicBootId` is set only on shares of
 * common costs and holds the id of the entry in `sharedCosts`.
 */
interface Charge {
  itemName: string;
  costAmount: number;
  roomName?: string;
  publicBootId?: string;
  /** What the charge was calculated from. */
  reading?: NoticeMeterReading;
}

/** The charge for a month's consumption. */
function metered(roomName: string, kind: 'power' | 'water', lastDegree: number, actDegree: number): Charge {
  const isWater = kind === 'water';
  const price = isWater ? 4.2 : 0.85;
  // Consumption is charged at the price and again at an extra rate: 426 units of power cost 426 ×
  // 0.85 = 362.10 plus 426 × 0.05 = 21.30, together 383.40.
  const extra = times(actDegree, isWater ? 0.95 : 0.05);
  const costAmount = plus(times(actDegree, price), extra);
  const reading = {
    waterandelectricity: isWater ? '1' : '2',
    roomCode: roomName,
    lastDegree,
    nowDegree: lastDegree + actDegree,
    ratio: 1,
    actDegree,
    price,
    ...(isWater
      ? { priceExtraName: '污水处理费(元)', priceExtra: extra }
      : { customPriceName: '电梯用电(元)', customPrice: extra }),
    subCost: costAmount,
  };
  return { itemName: isWater ? '水费' : '电费', costAmount, roomName, reading };
}

/**
 * Going back a month lowers the starting reading by one month's consumption, so the readings of
 * successive notices join up: for the power of 802, last month runs from 12414 to 12840 and this
 * month from 12840 to 13266. The amounts do not depend on the month, so the total is 19939.55 each
 * time.
 */
const officeRent = (monthsAgo: number): Charge[] => [
  { itemName: '租金', costAmount: 9800, roomName: '802' },
  { itemName: '租金', costAmount: 8800, roomName: '803' },
  { itemName: '物业管理费', costAmount: 541.24 },
  metered('802', 'power', 12840 - monthsAgo * 426, 426),
  metered('803', 'power', 9027 - monthsAgo * 311, 311),
  metered('802', 'water', 318 - monthsAgo * 7, 7),
  ...sharedCosts.map(({ id, name, roomName, consumptionMoney }) => ({
    itemName: `${name}分摊`,
    costAmount: consumptionMoney,
    roomName,
    publicBootId: id,
  })),
];
const studioRent = (monthsAgo: number): Charge[] => [
  { itemName: '租金', costAmount: 4600, roomName: '305' },
  metered('305', 'power', 2210 - monthsAgo * 98, 98),
];
const storage = (): Charge[] => [
  { itemName: '物业管理费', costAmount: 2180 },
  { itemName: '地下仓储清洁与消防设施日常维护服务费', costAmount: 306.5 },
];
/**
 * Returns a function, so that a single charge fits the column of `issued` that expects a maker of
 * charges. The month passed to it is ignored.
 */
const once = (itemName: string, costAmount: number) => (): Charge[] => [{ itemName, costAmount }];
/**
 * Paid in full, whatever the total: the smaller of Infinity and the total is the total.
 */
const whole = Infinity;

/** The examples: how old they are, the number of their lease, and how much has been paid. */
const issued: [
  monthsAgo: number,
  lease: number,
  billType: string,
  charges: (monthsAgo: number) => Charge[],
  paid: number,
][] = [
  [1, 11, 'HHFP', officeRent, 0],
  [0, 11, 'HHFP', officeRent, 0],
  [0, 10, 'FWFP', storage, 1000],
  [1, 1, 'LSFY', once('会议室超时使用费', 60), 0],
  [0, 2, 'BXDJF', once('空调维修配件', 12.5), 0],
  [2, 11, 'HHFP', officeRent, whole],
  [3, 11, 'HHFP', officeRent, whole],
  [3, 12, 'YJSF', once('门锁更换', 180), whole],
  [4, 11, 'HHFP', officeRent, whole],
  [1, 10, 'FWFP', storage, whole],
  [14, 10, 'SDYJ_TYPE', once('水电押金', 3000), whole],
  [0, 13, 'HHFP', studioRent, 0],
  [1, 13, 'HHFP', studioRent, whole],
  [2, 13, 'HHFP', studioRent, whole],
];

const twoDigits = (number: number) => String(number).padStart(2, '0');

/** The payment notices of all tenancies. */
export const notices = issued.map(([monthsAgo, lease, billType, chargesOf, paid], number) => {
  const contractId = `contract-${lease}`;
  const { tenantryId, building, roomNames, enterpriseId } = leaseOf(contractId);
  const now = new Date();
  // Starting from the first of the month matters: going back one month from 31 March would
  // otherwise give 31 February, which rolls over into March. A negative month number rolls back
  // into earlier years, as the notice from 14 months ago needs.
  const month = new Date(now.getFullYear(), now.getMonth() - monthsAgo, 1);
  const yearsAndMonths = `${month.getFullYear()}-${twoDigits(month.getMonth() + 1)}`;
  // Day 0 of the following month is the last day of this one.
  const lastDay = new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate();
  // The row's index keeps the codes of one month apart: the third row, index 2, gives "20250502"
  // in May 2025. Reordering `issued` therefore changes the ids.
  const code = `${yearsAndMonths.replace('-', '')}${twoDigits(number)}`;
  const charges = chargesOf(monthsAgo);
  const totalAmount = sumOf(charges, ({ costAmount }) => costAmount);
  return {
    id: `notice-${code}`,
    docCode: `JFTZ${code}`,
    businessCode: `YW${code}`,
    billType,
    contractId,
    customerId: tenantryId,
    parkId: 'park-1',
    enterpriseId,
    adminUserId: 'park-admin-park-1',
    officeName: building,
    roomNames,
    yearNum: month.getFullYear(),
    monthNum: month.getMonth() + 1,
    yearsAndMonths,
    lDeadline: `${yearsAndMonths}-25`,
    totalAmount,
    allPayMoney: Math.min(paid, totalAmount),
    charges: charges.map((charge) => ({
      ...charge,
      // One-off charges cover no period.
      startDate: charges.length > 1 ? `${yearsAndMonths}-01` : undefined,
      endDate: charges.length > 1 ? `${yearsAndMonths}-${lastDay}` : undefined,
    })),
  };
});
export type Notice = (typeof notices)[number];

/**
 * The storage notice with 1000 paid of 2486.50 leaves 1486.50. A notice paid in full leaves 0,
 * which `overdue` below treats as false. It also compares dates as text, so `dayText` has to keep
 * the year-month-day layout of the deadline, and a notice is not yet overdue on the 25th itself.
 */
export const openAmount = ({ totalAmount, allPayMoney }: Notice) => minus(totalAmount, allPayMoney);

/** The notices that are unpaid after their deadline. */
export const overdue = () => notices.filter((notice) => openAmount(notice) && notice.lDeadline < dayText());

/**
 * Keyed by id below, and all given to the first tenancy.
 */
const granted: SubsidyUse[] = [
  { id: 'subsidy-1', couponType: 'subsidy', redPacketMoney: 500 },
  { id: 'coupon-1', couponType: 'rent_coupon', redPacketMoney: 100 },
  { id: 'coupon-2', couponType: 'rent_coupon', redPacketMoney: 100 },
];
/** What can be set against the rent, until it is spent: this month's part of a subsidy, and coupons. */
export const subsidies = new Map(
  granted.map((subsidy) => [subsidy.id, { ...subsidy, tenantryId: 'tenancy-1' }]),
);
