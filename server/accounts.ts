import { randomBytes } from 'node:crypto';
import { day } from './clock';
import { Refusal, on, onAnyone } from './platform';
import { publish } from './topics';

const id = () => randomBytes(16).toString('hex');

/** Two companies of one person, one of them a tenant of two parks. */
export const parks = [
  { id: 'park-1', name: '滨江创新产业园' },
  { id: 'park-2', name: '钱塘智慧谷' },
];
const tenancies = [
  { tenantryId: 'tenancy-1', tenantryName: '杭州云帆信息技术有限公司', id: 'park-1', name: '滨江创新产业园' },
  { tenantryId: 'tenancy-1', tenantryName: '杭州云帆信息技术有限公司', id: 'park-2', name: '钱塘智慧谷' },
  { tenantryId: 'tenancy-2', tenantryName: '浙江远图文化创意有限公司', id: 'park-1', name: '滨江创新产业园' },
].map((tenancy) => ({ ...tenancy, switchType: 'tenantry' }));
const companies = [
  { id: 'company-1', fullName: '杭州云帆信息技术有限公司' },
  { id: 'company-2', fullName: '浙江远图文化创意有限公司' },
];

export type Account = ReturnType<typeof newAccount>;

/** An account as the sign-in reply describes it, with its password beside it. */
export function newAccount(phoneNo: string, password: string, activeUserType = '') {
  const userId = `user-${phoneNo}`;
  return {
    password,
    record: {
      id: userId,
      adminUserId: `admin-${phoneNo}`,
      openId: `open-${phoneNo}`,
      createTime: Date.now(),
      userAccount: phoneNo,
      phoneNo,
      userEmail: '',
      userAddress: '',
      remark: '',
      activeUserType,
      activeVersion: 'MASTER',
      merchantStatus: '-1',
      enterpriseId: '',
      activeEnterpriseId: '',
      activeEnterpriseName: '',
      activeTenantryId: '',
      activeTenantryName: '',
      activeParkId: '',
      activeParkName: '',
      activeParkAdminUserId: '',
      activeParkAgent: false,
      activeTenantryDto: undefined as { enterpriseId: string; activeParkId: string } | undefined,
      tenantryDtos: [] as { id: string; activeParkId: string; parkDtos: typeof parks }[],
      conversionDto: [] as typeof tenancies,
      userEnterpriseDto: [] as typeof companies,
      staffDto: { id: `staff-${phoneNo}` },
      menuMap: {} as Record<string, number>,
      permsOpMap: {} as Record<string, number>,
    },
  };
}

const tenantMenu = Object.fromEntries(
  [
    'paynoticeOnline',
    'waterAndElectricity',
    'cardrecharge',
    'cardcouponinfo',
    'my-pay-order',
    'OfflinePay',
    'unLocated',
    'leaseRelation',
    'cardInfoApplyTen',
  ].map((feature) => [feature, 1]),
);
/** The smaller company has no meters of its own and no parking. */
const studioMenu = { paynoticeOnline: 1, 'my-pay-order': 1, OfflinePay: 1, unLocated: 1, leaseRelation: 1 };
const menuOf = ({ record }: Account) => (record.activeTenantryId === 'tenancy-2' ? studioMenu : tenantMenu);
const companyMenu = Object.fromEntries(
  ['erp', 'bmjg', 'hr_entry', 'ygda', 'hrContract', 'zzgl', 'replacePost', 'lzgl', 'wdda'].map((feature) => [
    feature,
    1,
  ]),
);

function enter(account: Account, tenancy: (typeof tenancies)[number]) {
  Object.assign(account.record, {
    enterpriseId: 'company-1',
    activeEnterpriseId: 'company-1',
    activeEnterpriseName: companies[0]?.fullName,
    activeTenantryId: tenancy.tenantryId,
    activeTenantryName: tenancy.tenantryName,
    activeParkId: tenancy.id,
    activeParkName: tenancy.name,
    activeParkAgent: tenancy.id === 'park-2',
    activeParkAdminUserId: `park-admin-${tenancy.id}`,
    activeTenantryDto: { enterpriseId: 'company-1', activeParkId: tenancy.id },
  });
}

function tenant(phoneNo: string) {
  const account = newAccount(phoneNo, '123456');
  Object.assign(account.record, {
    createTime: Date.now() - 200 * day,
    userEmail: 'chenyu@example.com',
    userAddress: '滨江创新产业园 3 幢 801 室',
    tenantryDtos: ['tenancy-1', 'tenancy-2'].map((tenancyId) => ({
      id: tenancyId,
      activeParkId: 'park-1',
      parkDtos: parks,
    })),
    conversionDto: tenancies,
    userEnterpriseDto: companies,
    menuMap: tenantMenu,
    permsOpMap: { invoiceEdit: 1 },
  });
  if (tenancies[0]) enter(account, tenancies[0]);
  return account;
}

function merchant(phoneNo: string, type: string) {
  const account = newAccount(phoneNo, '123456', type);
  account.record.merchantStatus = '1';
  account.record.activeEnterpriseName = '江南小馆';
  account.record.permsOpMap = { 'helibao:withdrawal': 1 };
  account.record.menuMap = { 'settle-record': 1, 'pay-detail': 1 };
  return account;
}

export const accounts = new Map(
  [
    tenant('13800000001'),
    tenant('13800000002'),
    merchant('13800000003', 'merchant'),
    merchant('13800000004', 'merchantPartner'),
  ].map((account) => [account.record.phoneNo, account]),
);

/** One account for each kind of user, all with the password 123456. */
export const demoAccounts = {
  '租户 tenant': '13800000001',
  '企业管理员 company administrator (opens /#/company-manage)': '13800000002',
  '商户 merchant': '13800000003',
  '合作伙伴 partner': '13800000004',
};

const sessions = new Map<string, Account>();
export const accountOf = (token: string) => sessions.get(token);

/** Starts a session and gives the record with its token. */
export function signIn(account: Account) {
  const token = id();
  sessions.set(token, account);
  return recordFor(account, token);
}

/** The whole record with the session's token: the app stores both from every reply that carries the record. */
export const recordFor = ({ record }: Account, token: string) => ({ ...record, token });

onAnyone<{ userAccount: string; userPassword: string }>(
  'POST rest/portal/user/login4LesseeApp',
  ({ body }) => {
    const account = accounts.get(body.userAccount);
    if (account?.password !== body.userPassword) throw new Refusal('用户名或密码错误');
    return signIn(account);
  },
);

onAnyone('GET rest/portal/jwt/getByToken', ({ query }) =>
  sessions.has(query['token'] ?? '') ? { expired: false } : undefined,
);

on('GET rest/portal/user/selectPermissionsSystemAPP', ({ query, user, token }) => {
  if (user.record.tenantryDtos.length)
    user.record.menuMap = query['activeSysType'] === 'companyManagement' ? companyMenu : menuOf(user);
  return recordFor(user, token);
});

on('GET rest/portal/user/refreshUsingTenantryParkOrEnterpriseApp', ({ query, user, token }) => {
  const chosen = user.record.conversionDto.find(
    (tenancy) => tenancy.tenantryId === query['tenantryId'] && tenancy.id === query['id'],
  );
  if (!chosen) throw new Refusal('您不是该园区的租户');
  enter(user, chosen);
  user.record.menuMap = menuOf(user);
  return recordFor(user, token);
});

on('GET rest/portal/user/switchEnterprise4PC', ({ query, user, token }) => {
  const company = user.record.userEnterpriseDto.find(({ id }) => id === query['activeEnterpriseId']);
  if (!company) throw new Refusal('您不属于该公司');
  user.record.activeEnterpriseId = company.id;
  user.record.activeEnterpriseName = company.fullName;
  return recordFor(user, token);
});

/** Ends every session of an account, with or without the message that a sign-in elsewhere sends. */
onAnyone<{ phoneNo: string; msg?: string }>('POST demo/sign-out', ({ body }) => {
  for (const [token, { record }] of sessions) {
    if (record.phoneNo !== body.phoneNo) continue;
    if (body.msg) publish(`/user/${token}/login/offline`, { msg: body.msg });
    sessions.delete(token);
  }
});

/** Starts a session without the sign-in page. */
onAnyone<{ phoneNo: string }>('POST demo/session', ({ body }) => {
  const account = accounts.get(body.phoneNo);
  return account && signIn(account);
});
