import { generate } from 'lean-qr';
import { toSvgDataURL } from 'lean-qr/extras/svg';
import { minus, plus, roundDecimal, times } from '@/kit/money';
import type {
  BonusUse,
  LeaseContract,
  NoticeListReply,
  NoticeMeterReading,
  NoticeOrderReply,
  NoticeOrderRequest,
  NoticeRoomGroup,
  PayeeQrCodes,
  PaymentNotice,
  SharedCostRecord,
  SubsidyUse,
} from '@/pages/my-bills/my-bills.service';
import { Account, perAccount } from '../accounts';
import { newOrder } from '../orders';
import { Filter, Refusal, on, pageOf } from '../platform';

interface Contract extends LeaseContract {
  id: string;
  officeName: string;
  roomNames: string;
  /** Empty where the payee is found by the park and its administrator. */
  enterpriseId: string;
  onlinePay: boolean;
  onlinePayRate?: number;
}

const contracts: Contract[] = [
  {
    id: 'contract-1',
    rentName: '杭州滨江产业园运营管理有限公司',
    tenantryName: '杭州云帆信息技术有限公司',
    officeName: '创新大厦3幢',
    roomNames: '801,802',
    enterpriseId: 'payee-1',
    onlinePay: true,
    onlinePayRate: 0.006,
  },
  {
    id: 'contract-2',
    rentName: '浙江省钱塘江数字经济与文化创意产业融合发展投资集团有限公司滨江分公司',
    tenantryName: '杭州云帆信息技术有限公司',
    officeName: '国际文化创意与数字经济融合发展中心一期南区配套楼',
    roomNames: 'B1-01,B1-02,B1-03,B1-05',
    enterpriseId: '',
    onlinePay: true,
  },
  {
    id: 'contract-3',
    rentName: '杭州绿源物业服务有限公司',
    tenantryName: '浙江远图文化创意有限公司',
    officeName: '远见楼',
    roomNames: '',
    enterpriseId: 'payee-2',
    onlinePay: false,
  },
];

type Charge = [itemName: string, costAmount: number, roomName?: string, publicBootId?: string];
const rent: Charge[] = [
  ['租金', 9800, '801'],
  ['租金', 8800, '802'],
  ['物业管理费', 1240.5],
  ['公共照明分摊', 86.35, '801', 'shared-1'],
  ['公共用水分摊', 12.7, '802', 'shared-2'],
];
const storage: Charge[] = [
  ['物业管理费', 2180],
  ['地下仓储清洁与消防设施日常维护服务费', 306.5],
];

type Bill = [monthsAgo: number, contract: number, billType: string, charges: Charge[], allPayMoney?: number];
const bills: Bill[] = [
  [1, 0, 'HHFP', rent],
  [0, 0, 'HHFP', rent],
  [0, 1, 'FWFP', storage, 1000],
  [0, 1, 'LSFY', [['会议室超时使用费', 60]]],
  [0, 2, 'BXDJF', [['空调维修配件', 12.5]]],
  [2, 0, 'HHFP', rent, 19939.55],
  [3, 0, 'HHFP', rent, 19939.55],
  [3, 0, 'BXDJF', [['门锁更换', 180]], 180],
  [4, 0, 'HHFP', rent, 19939.55],
  [1, 1, 'FWFP', storage, 2486.5],
  [14, 1, 'SDYJ_TYPE', [['水电押金', 3000]], 3000],
];

const twoDigits = (number: number) => String(number).padStart(2, '0');

function issue([monthsAgo, place, billType, charges, allPayMoney = 0]: Bill, number: number) {
  const contract = contracts[place];
  if (!contract) throw new Error(`No contract ${place}`);
  const { id: contractId, officeName, roomNames, enterpriseId } = contract;
  const now = new Date();
  const month = new Date(now.getFullYear(), now.getMonth() - monthsAgo, 1);
  const yearsAndMonths = `${month.getFullYear()}-${twoDigits(month.getMonth() + 1)}`;
  const lastDay = new Date(month.getFullYear(), month.getMonth() + 1, 0).getDate();
  const code = `${yearsAndMonths.replace('-', '')}${twoDigits(number)}`;
  return {
    id: `notice-${code}`,
    docCode: `JFTZ${code}`,
    businessCode: `YW${code}`,
    billType,
    contractId,
    customerId: 'tenancy-1',
    parkId: 'park-1',
    enterpriseId,
    adminUserId: 'park-admin-park-1',
    officeName,
    roomNames,
    yearNum: month.getFullYear(),
    monthNum: month.getMonth() + 1,
    yearsAndMonths,
    lDeadline: `${yearsAndMonths}-25`,
    totalAmount: plus(...charges.map(([, costAmount]) => costAmount)),
    allPayMoney,
    charges: charges.map(([itemName, costAmount, roomName = '', publicBootId = '']) => ({
      itemName,
      costAmount,
      roomName,
      publicBootId,
      // One-off charges cover no period.
      startDate: charges.length > 1 ? `${yearsAndMonths}-01` : '',
      endDate: charges.length > 1 ? `${yearsAndMonths}-${lastDay}` : '',
    })),
  };
}
type Notice = ReturnType<typeof issue>;

/** What each tenant owes, and the bonus money and subsidies that help to pay it. */
const tenantOf = perAccount(({ record }) => {
  const subsidies: SubsidyUse[] = [
    { id: 'subsidy-1', couponType: 'subsidy', redPacketMoney: 500 },
    { id: 'coupon-1', couponType: 'rent_coupon', redPacketMoney: 100 },
    { id: 'coupon-2', couponType: 'rent_coupon', redPacketMoney: 100 },
  ];
  return record.tenantryDtos?.length
    ? { notices: bills.map(issue), bonus: 268.8, subsidies }
    : { notices: [], bonus: 0, subsidies: [] };
});

/** Whether a coupon or a monthly subsidy has not been paid with yet. */
export const isUnspent = (user: Account, id: string) =>
  tenantOf(user).subsidies.some((subsidy) => subsidy.id === id);

const openAmount = ({ totalAmount, allPayMoney }: Notice) => minus(totalAmount, allPayMoney);

/** A notice as the app gets it. What was paid counts for its charges one after the other. */
function describe({ charges, ...notice }: Notice): PaymentNotice {
  let paid = notice.allPayMoney;
  const payitem = charges.map((charge) => {
    const covered = Math.min(paid, charge.costAmount);
    paid = minus(paid, covered);
    return { ...charge, unPayMoney: minus(charge.costAmount, covered) };
  });
  return { ...notice, uncollectedAmount: minus(notice.totalAmount, notice.allPayMoney), payitem };
}
/** Notices as one list, and the same by rooms and months. */
function listOf(notices: Notice[], filter: Filter): NoticeListReply {
  const page = pageOf(notices.map(describe), { sort: 'yearsAndMonths', ...filter });
  const rooms = new Map<string, NoticeRoomGroup>();
  for (const notice of page.collection) {
    const { contractId = '', officeName: buildingName, roomNames, yearsAndMonths: yearMonth } = notice;
    const room = rooms.get(contractId) ?? { buildingName, roomNames, yearMonthIndex: {} };
    rooms.set(contractId, room);
    (room.yearMonthIndex[yearMonth] ??= { yearMonth, list: [] }).list.push(notice);
  }
  return { ...page, map: { unpayListNew: [...rooms.values()] } };
}

on<Filter>('POST rest/property/paynotice/unPayList', ({ body, user }) =>
  listOf(tenantOf(user).notices.filter(openAmount), body),
);

on<Filter>('POST rest/property/paynotice/payList', ({ body, user }) =>
  listOf(
    tenantOf(user).notices.filter(({ allPayMoney }) => allPayMoney),
    { ...body, dir: 'desc' },
  ),
);

on('GET rest/property/paynotice/getUncollectedAmountByOpenId', ({ user }) =>
  plus(...tenantOf(user).notices.map(openAmount)),
);

on('GET rest/property/paynotice/getTotalAmountByOpenId', ({ user }) =>
  plus(...tenantOf(user).notices.map(({ totalAmount }) => totalAmount)),
);

function find(user: Account, id: string | undefined) {
  const notice = tenantOf(user).notices.find((notice) => notice.id === id);
  if (!notice) throw new Refusal('缴费通知单不存在');
  return notice;
}

on('GET rest/property/paynotice/getNoticeByIdWithItem', ({ query, user }) =>
  describe(find(user, query['paynoticeId'])),
);

function readingOf(
  roomCode: string,
  kind: 'power' | 'water',
  lastDegree: number,
  nowDegree: number,
): NoticeMeterReading {
  const actDegree = nowDegree - lastDegree;
  const isWater = kind === 'water';
  const price = isWater ? 4.2 : 0.85;
  const extra = times(actDegree, isWater ? 0.95 : 0.05);
  return {
    waterandelectricity: isWater ? '1' : '2',
    roomCode,
    lastDegree,
    nowDegree,
    ratio: 1,
    actDegree,
    price,
    ...(isWater
      ? { priceExtraName: '污水处理费(元)', priceExtra: extra }
      : { customPriceName: '电梯用电(元)', customPrice: extra }),
    subCost: plus(times(actDegree, price), extra),
  };
}

on('GET rest/property/paynotice/printInit4IdsByrWx', ({ query, user }) =>
  find(user, query['ids']).billType === 'HHFP'
    ? [
        {
          hardware: [
            readingOf('801', 'power', 12840, 13266),
            readingOf('802', 'power', 9027, 9338),
            readingOf('801', 'water', 318, 325),
          ],
        },
      ]
    : [],
);

const sharedCosts: (SharedCostRecord & { id: string })[] = [
  {
    id: 'shared-1',
    roomName: '801',
    waterAndElectricity: '2',
    name: '8层走廊照明',
    consumptionTotal: 812.8,
    consumptionDivide: 101.6,
    consumptionMoney: 86.35,
  },
  {
    id: 'shared-2',
    roomName: '802',
    waterAndElectricity: '1',
    name: '8层公共卫生间',
    consumptionTotal: 24,
    consumptionDivide: 3,
    consumptionMoney: 12.7,
  },
];
on<{ ids: string }>('POST rest/hardware/publicBoothResult/listAllToTenantry', ({ body }) =>
  sharedCosts.filter(({ id }) => body.ids.split(',').includes(id)),
);

const contractOf = (id: string | undefined) => contracts.find((contract) => contract.id === id);
on('GET rest/property/leaseContract/get', ({ query }) => contractOf(query['id']));
on('GET rest/property/leaseContract/getOnlinePay', ({ query }) => contractOf(query['contractId'])?.onlinePay);
on('GET rest/property/leaseContractOnlinePayRate/get', ({ query }) => {
  const onlinePayRate = contractOf(query['id'])?.onlinePayRate;
  return onlinePayRate && { onlinePayRate };
});

on('GET rest/portal/userEnterprise/getEnterpriseByAdminAndParkId', () => ({ id: 'payee-3' }));
on('GET rest/portal/userEnterprise/getQRCode', ({ query }): PayeeQrCodes | undefined => {
  const codeOf = (app: string) => toSvgDataURL(generate(`https://pay.example.com/${app}/${query['id']}`));
  if (query['id'] === 'payee-2') return undefined;
  return { aliPayQRCode: codeOf('alipay'), weChatQRCode: query['id'] === 'payee-1' ? codeOf('wechat') : '' };
});

on('GET rest/property/paynotice/checkRedPacketByPaynoticeId', ({ user }) => ({
  useList: tenantOf(user).subsidies,
}));

/** With property fees bonus money is seen, but cannot be used. */
on('GET rest/property/paynotice/getBonusUse', ({ query, user }): BonusUse => ({
  bonus: tenantOf(user).bonus,
  show: find(user, query['id']).billType !== 'FWFP',
}));

on<{ contractId: string; yearsAndMonthsBefore: string }>(
  'POST rest/property/paynotice/listPaynoticeBefore',
  ({ body, user }) => {
    const earlier = tenantOf(user).notices.find(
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
    const tenant = tenantOf(user);
    const notice = find(user, relDocId);
    const used = tenant.subsidies.filter(({ id }) => subsidyIds.includes(id));
    const deducted = plus(bonus, ...used.map(({ redPacketMoney }) => redPacketMoney ?? 0));
    if (bonus > tenant.bonus) throw new Refusal('奖金余额不足');
    if (!openAmount(notice) || (money && plus(money, deducted) > openAmount(notice)))
      throw new Refusal('缴费金额不能大于未缴金额');

    const settle = () => {
      notice.allPayMoney = Math.min(notice.totalAmount, plus(notice.allPayMoney, money, deducted));
      tenant.bonus = minus(tenant.bonus, bonus);
      tenant.subsidies = tenant.subsidies.filter((subsidy) => !used.includes(subsidy));
    };
    if (money) {
      // The fee of paying online comes on top.
      const fee = roundDecimal(times(money, contractOf(notice.contractId)?.onlinePayRate ?? 0));
      const order = { orderAmount: plus(money, fee), relDocType: 'PAYNOTICE', relDocId, relDocCode };
      return { needPay: true, id: newOrder(user, order, settle).id };
    }
    settle();
    return { needPay: false };
  },
);
