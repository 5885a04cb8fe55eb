/*
 * Takes a tenant through leaving a room: choosing a hand-over record, applying to check out,
 * viewing the settlement and claiming refunds. Records are derived from the leases at load, and
 * their `isUnlocate` flag links the two halves: applying sets it, recalling clears it. Settlements
 * are computed from an application on each request and not stored. Claimed refunds are remembered
 * in a set, which also decides whether an application can still be recalled.
 */
import type {
  CheckOutApplication,
  CheckOutStatement,
  HandOverRecord,
  RefundApplication,
} from '@/pages/checkoutappy/checkoutappy.service';
import { dayFromToday } from '../clock';
import { Refusal, newId, on, pageOf, rowWith } from '../platform';
import { leases, notices, openAmount, overdue } from '../rent';

const checkOutReasons = [
  { dataCode: 'EXPIRE', dataName: '合同到期' },
  { dataCode: 'EXPAND', dataName: '公司扩张，需要更大的办公面积' },
  { dataCode: 'PRICE', dataName: '租金过高' },
  { dataCode: 'MOVE', dataName: '迁往其他城市' },
];
on('GET rest/profile/datadict/getDatadictByParentCode', ({ query }) =>
  query['parentCode'] === 'checkOutReasons' ? checkOutReasons : [],
);

/**
 * One record for each lease, in the same order. Every fourth has no receiver, and signing falls
 * two days after the transfer: -409 and -407 days for the first.
 */
const records = leases.map((lease, index): HandOverRecord => ({
  id: `hand-over-${String(index + 1).padStart(2, '0')}`,
  building: lease.building,
  buildingId: `building-${lease.building}`,
  roomNames: lease.roomNames,
  roomIds: `room-${index + 1}`,
  contractId: lease.id,
  contractCode: lease.contractCode,
  transfer: '周明',
  transferDate: dayFromToday(-409 + index * 11),
  receiver: index % 4 === 3 ? undefined : '陈宇',
  signDate: dayFromToday(-407 + index * 11),
  isUnlocate: 0,
  curTenantryId: lease.tenantryId,
  tenantryName: lease.tenantryName,
}));
/**
 * Accepts a missing record and lets it pass, because the lookup by contract may find none.
 */
const refuseSecond = (record: HandOverRecord | undefined) => {
  if (record?.isUnlocate) throw new Refusal('该房间已申请退房');
};

/**
 * The part of an application that the tenant fills in; the rest is taken from the record or set on
 * saving.
 */
type Entered = Pick<
  CheckOutApplication,
  'contact' | 'telephone' | 'checkOutDate' | 'checkOutReason' | 'remark'
>;
interface Application extends HandOverRecord, CheckOutApplication {
  id: string;
  roomId: string;
}
const applications: Application[] = [];

/**
 * Copies the record into a new application and marks the record as taken. Id, record link, reason
 * text and state follow the entered values, so they hold even if the input carries fields of the
 * same name.
 */
function apply(record: HandOverRecord, entered: Entered) {
  // Several reasons arrive as codes with commas: `EXPIRE,PRICE` is stored as 合同到期，租金过高. The order
  // is that of the reason list, and unknown codes are dropped.
  const reasons = entered.checkOutReason.split(',');
  applications.push({
    ...record,
    address: '杭州市滨江区江陵路 1916 号',
    buildingName: record.building,
    roomCode: record.roomNames,
    roomId: record.roomIds ?? '',
    ...entered,
    id: newId('check-out'),
    locateBillId: record.id,
    checkOutReason: checkOutReasons
      .filter(({ dataCode }) => reasons.includes(dataCode))
      .map(({ dataName }) => dataName)
      .join('，'),
    status: 1,
    statusTxt: '结算中',
  });
  // Set after the copy was taken, so the flag rises on the record alone. It blocks further
  // applications until a recall clears it.
  record.isUnlocate = 1;
}
// One record starts out with an application, so there is a settlement to view from the start. It
// needs at least eleven leases.
apply(rowWith(records, 'hand-over-11'), {
  contact: '陈宇',
  telephone: '13800000001',
  checkOutDate: dayFromToday(20),
  checkOutReason: 'EXPIRE',
  remark: '',
});

on('POST rest/property/tenantrylocateBill/listToLocated', ({ body, user }) =>
  pageOf(
    // All leases are in the first park.
    user.record.activeParkId === 'park-1'
      ? records.filter(({ curTenantryId }) => curTenantryId === user.record.activeTenantryId)
      : [],
    body,
  ),
);
on('GET rest/property/tenantrylocateBill/get', ({ query }) => rowWith(records, query['id']));
// Asked before the form opens: refuses a room already applied for and a contract with overdue
// bills, and otherwise gives the range of dates to choose from, 7 to 97 days ahead.
on('GET rest/property/checkOutApply/validateAllowCheckOutApply', ({ query }) => {
  refuseSecond(records.find(({ contractId }) => contractId === query['contractId']));
  if (overdue().some(({ contractId }) => contractId === query['contractId']))
    throw new Refusal('该合同存在未缴清的账单，暂不能申请退房');
  return { minDate: dayFromToday(7), maxDate: dayFromToday(97) };
});
on<CheckOutApplication>('POST rest/property/checkOutApply/add', ({ body }) => {
  const record = rowWith(records, body.locateBillId);
  // Tested again on saving, since an application may have been added after the form was opened.
  refuseSecond(record);
  apply(record, body);
});

/** The latest application for a record: after a recall there can be another. */
const applicationOf = (locateBillId: string | undefined) =>
  applications.findLast((application) => application.locateBillId === locateBillId);
on('GET rest/property/checkOutApply/getCheckOutApply', ({ query }) => applicationOf(query['locateBillId']));
// A recalled application stays in the list with its new state; just the record is freed for
// another one.
on('GET rest/property/checkOutApply/recall', ({ query }) => {
  const application = rowWith(applications, query['id']);
  // Refund keys are the application id, a space and the item code. The space keeps an id from
  // matching a longer one that begins with it. The set is declared further down, which works
  // because this runs on a request, after loading.
  if ([...refunds].some((refund) => refund.startsWith(`${application.id} `)))
    throw new Refusal('该退房申请已申请退费，不能撤回');
  Object.assign(application, { status: 5, statusTxt: '已撤回' });
  // Without this the record would go on refusing new applications.
  rowWith(records, application.locateBillId).isUnlocate = 0;
});

/** A lease, a property and a mixed settlement of each application. */
function statementsOf(application: Application) {
  // Read from the notices on each call, so a bill paid meanwhile is missing from the next
  // settlement.
  const unpaid = notices.filter(
    (notice) => notice.contractId === application.contractId && openAmount(notice),
  );
  // The sums hang together: the deposit of 37200 less rent of 1200.5 and repairs of 80 gives
  // 35919.5. With the other 300 the lease settlement totals 36219.5, the property one is the 2000
  // for water, and the mixed one is 35919.5 + 2000 = 37919.5. Change one figure and the others
  // must follow.
  return [0, 1, 2].map((statementType): CheckOutStatement => ({
    id: `${application.id}-statement-${statementType}`,
    checkOutId: application.id,
    statementType,
    auditStatus: statementType === 2 ? 0 : 1,
    buildingName: application.buildingName,
    roomCode: application.roomCode,
    contractCode: application.contractCode,
    paynoticeCode: statementType ? undefined : unpaid[0]?.docCode,
    checkOutDate: application.checkOutDate,
    contractId: application.contractId,
    roomId: application.roomId,
    parkId: 'park-1',
    tenantryId: application.curTenantryId,
    tenantryName: application.tenantryName ?? '',
    adminUserId: 'park-admin-park-1',
    telephone: '0571-87650000',
    checkOutApply: application,
    dateCalcRent: application.checkOutDate,
    contractBail: 37200,
    bail: 37200,
    bailDealWay: 'DEDUCTION_REFUDN',
    amountResult: 35919.5,
    contractWaterMoney: 2000,
    waterMoney: 2000,
    waterMoneyDealWay: 'REFUND_ALL',
    waterMoneyActual: 2000,
    otherAmount: statementType ? 0 : 300,
    totalActual: [36219.5, 2000, 37919.5][statementType],
    remark: statementType ? undefined : '钥匙与门禁卡须于退房当日交还物业服务中心',
    paynoticeIdsNotPay: statementType === 1 ? null : unpaid.map(({ id }) => id).join(),
    propertyNoLessor: statementType === 1 || undefined,
    payItems:
      statementType === 1
        ? []
        : [
            {
              itemName: '租金',
              costAmount: 1200.5,
              invoiceType: 2,
              invoiceItemName: '不动产经营租赁',
              invoiceAmount: 1200.5,
              startDate: dayFromToday(0),
              endDate: application.checkOutDate,
            },
            { itemName: '墙面修复', costAmount: 80, invoiceType: 0, remark: '东侧会议室' },
          ],
    otherItems: statementType ? [] : [{ itemName: '装修押金', amount: 300 }],
    assets: [
      { assetsName: '办公桌', count: 12, color: 'WOOD', assetStatus: '0' },
      { assetsName: '文件柜', count: 3, color: 'GREY', assetStatus: '1', remark: '一扇柜门无法上锁' },
    ],
  }));
}
on('GET rest/property/checkOutStatement/getOutStatementByCheckOutId', ({ query }) =>
  statementsOf(rowWith(applications, query['checkOutId'])),
);
// Settlements are not stored, so those of all applications are built and searched. This works
// because their ids are made from the application id and the type, and so come out the same each
// time.
on('GET rest/property/checkOutStatement/toViewNew', ({ query }) =>
  rowWith(applications.flatMap(statementsOf), query['id']),
);
/** The refunds that were applied for, each as its application and item: several settlements may name the same item. */
const refunds = new Set<string>();
/**
 * The amount for `BZJ` equals the deposit result in the settlements, so the two have to be changed
 * together.
 */
const amounts: Partial<Record<string, number>> = { BZJ: 35919.5, ZJ: 1860, WYF: 0 };
on('GET rest/property/checkOutReturnPremium/getReturnMoney', ({ query }) => {
  const { code = '', checkOutId = '' } = query;
  // An item already claimed has nothing left to return, and a code without an amount gives 0 as
  // well.
  return refunds.has(`${checkOutId} ${code}`) ? 0 : (amounts[code] ?? 0);
});
on<RefundApplication>('POST rest/property/checkOutReturnPremium/add', ({ body }) => {
  // Has to be built exactly like the key in the amount query, or a claimed item would still show
  // its money.
  const refund = `${body.checkOutId} ${body.code}`;
  if (refunds.has(refund)) throw new Refusal('该项目已申请退费');
  refunds.add(refund);
});
