import { randomBytes } from 'node:crypto';
import type { MenuMap, TenancyRecord, UserEnterprise, UserRecord } from '@/providers/user-record';
import { day } from './clock';
import { Refusal, on, onAnyone } from './platform';
import { staffRecordOf } from './staff';
import { publish } from './topics';

/** The parks, the companies of the demo tenants, and which company rents in which park. */
export const parks = [
  { id: 'park-1', name: '滨江创新产业园' },
  { id: 'park-2', name: '钱塘智慧谷' },
];
const tenancies: TenancyRecord[] = [
  { tenantryId: 'tenancy-1', tenantryName: '杭州云帆信息技术有限公司', id: 'park-1', name: '滨江创新产业园' },
  { tenantryId: 'tenancy-1', tenantryName: '杭州云帆信息技术有限公司', id: 'park-2', name: '钱塘智慧谷' },
  { tenantryId: 'tenancy-2', tenantryName: '浙江远图文化创意有限公司', id: 'park-1', name: '滨江创新产业园' },
].map((tenancy) => ({ ...tenancy, switchType: 'tenantry' }));
export const companies: UserEnterprise[] = [
  { id: 'company-1', fullName: '杭州云帆信息技术有限公司', identityType: '', authenticationStatus: '1' },
  {
    id: 'company-2',
    fullName: '浙江远图文化创意有限公司',
    identityType: 'supplier',
    authenticationStatus: '0',
  },
  {
    id: 'company-3',
    fullName: '浙江省钱塘江流域智慧园区建设运营管理集团有限公司',
    identityType: 'lessor,supplier,property',
    authenticationStatus: '1',
  },
];

/** The companies and tenancies of an account. */
interface Belongings {
  userEnterpriseDto: UserEnterprise[];
  conversionDto: TenancyRecord[];
  tenantryDtos: NonNullable<UserRecord['tenantryDtos']>;
}
export interface Account {
  password: string;
  record: Required<Omit<UserRecord, 'token'>> & Belongings;
  /** Bonus money, in yuan. */
  bonus: number;
  /** What a demo account is for. */
  role?: string;
}

/** Every account by its number. */
export const accounts = new Map<string, Account>();

export function addAccount(phoneNo: string, password: string, details: Partial<Account['record']>) {
  const account: Account = {
    password,
    bonus: 0,
    record: {
      id: `user-${phoneNo}`,
      adminUserId: `admin-${phoneNo}`,
      openId: `open-${phoneNo}`,
      createTime: Date.now(),
      userAccount: phoneNo,
      phoneNo,
      userEmail: '',
      userAddress: '',
      remark: '',
      activeUserType: '',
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
      activeTenantryDto: null,
      tenantryDtos: [],
      conversionDto: [],
      userEnterpriseDto: [],
      staffDto: null,
      menuMap: details.activeUserType ? shopMenu : {},
      permsOpMap: details.activeUserType ? { 'helibao:withdrawal': 1 } : {},
      ...details,
    },
  };
  accounts.set(phoneNo, account);
  return account;
}

/** Adds an account to try the app with. Its password is 123456, and the start of the platform names its role. */
export const addDemoAccount = (phoneNo: string, role: string, details: Partial<Account['record']>) =>
  Object.assign(addAccount(phoneNo, '123456', details), { role, bonus: 268.8 });

/** Whether the account has sales from before the platform started. A shop that opens now has none. */
export const hasTraded = ({ record }: Account) =>
  record.activeEnterpriseName === merchant.activeEnterpriseName;

/** Keeps an object for every account, such as its inbox, which `make` creates at the first use. */
export function perAccount<Own>(make: (account: Account) => Own) {
  const kept = new Map<Account, Own>();
  return (account: Account) => {
    const own = kept.get(account) ?? make(account);
    kept.set(account, own);
    return own;
  };
}

const menu = (...features: (keyof MenuMap)[]): MenuMap =>
  Object.fromEntries(features.map((feature) => [feature, 1]));
const shopMenu = menu('settle-record', 'pay-detail');
/** The smaller company has no parking. */
const studioMenu = menu(
  'paynoticeOnline',
  'waterAndElectricity',
  'my-pay-order',
  'OfflinePay',
  'unLocated',
  'leaseRelation',
);
const tenantMenu = { ...studioMenu, ...menu('cardrecharge', 'cardcouponinfo', 'cardInfoApplyTen') };
/** The whole menu of a company. Only its administrators see it: see `companyMenuOf`. */
const companyMenu = menu(
  'erp',
  'bmjg',
  'hr_entry',
  'ygda',
  'hrContract',
  'zzgl',
  'replacePost',
  'lzgl',
  'wdda',
);

const ownMenu = menu('wdda');
/** The founder of a company has no staff record, and counts as an administrator. */
const companyMenuOf = ({ record }: Account) =>
  (staffRecordOf(record)?.admin ?? true) ? companyMenu : ownMenu;

const tenanciesOf = ({ fullName }: UserEnterprise) =>
  tenancies.filter(({ tenantryName }) => tenantryName === fullName);

/** Makes a company the account's active one, together with one of its tenancies. */
function enter({ record }: Account, company: UserEnterprise, tenancy = tenanciesOf(company)[0]) {
  const { id: enterpriseId, fullName } = company;
  const { tenantryId = '', id: activeParkId = '', name: activeParkName = '' } = tenancy ?? {};
  Object.assign(record, {
    enterpriseId,
    activeEnterpriseId: enterpriseId,
    activeEnterpriseName: fullName,
    activeTenantryId: tenantryId,
    activeTenantryName: fullName,
    activeParkId,
    activeParkName,
    activeParkAgent: activeParkId === 'park-2',
    activeParkAdminUserId: `park-admin-${activeParkId}`,
    activeTenantryDto: tenancy ? { id: tenantryId, enterpriseId, activeParkId } : null,
    menuMap: { 'tenancy-1': tenantMenu, 'tenancy-2': studioMenu }[tenantryId] ?? {},
  } satisfies UserRecord);
  record.staffDto = staffRecordOf(record) ?? null;
}

/** Adds an account to a company and its tenancies. */
export function join(account: Account, company: UserEnterprise) {
  const { record } = account;
  if (record.userEnterpriseDto.some(({ id }) => id === company.id)) return;
  const rented = tenanciesOf(company);
  record.userEnterpriseDto.push(company);
  record.conversionDto.push(...rented);
  for (const { tenantryId, id } of rented.slice(0, 1))
    record.tenantryDtos.push({
      id: tenantryId,
      enterpriseId: company.id,
      activeParkId: id,
      parkDtos: rented,
    });
  // A merchant's active company is the shop.
  if (!record.activeEnterpriseName) enter(account, company);
}

/** Takes an account out of a company and its tenancies. */
export function leave(account: Account, { id, fullName }: UserEnterprise) {
  const { record } = account;
  record.userEnterpriseDto = record.userEnterpriseDto.filter((company) => company.id !== id);
  record.conversionDto = record.conversionDto.filter(({ tenantryName }) => tenantryName !== fullName);
  record.tenantryDtos = record.tenantryDtos.filter(({ enterpriseId }) => enterpriseId !== id);
  if (record.activeEnterpriseId === id)
    enter(account, record.userEnterpriseDto[0] ?? { id: '', fullName: '' });
}

function addTenant(phoneNo: string, role: string) {
  const account = addDemoAccount(phoneNo, role, {
    createTime: Date.now() - 200 * day,
    userEmail: 'chenyu@example.com',
    userAddress: '滨江创新产业园 3 幢 801 室',
    permsOpMap: { invoiceEdit: 1 },
  });
  for (const company of companies) join(account, company);
  return account;
}

const merchant = { merchantStatus: '1', activeEnterpriseName: '江南小馆' };

export const firstTenant = addTenant('13800000001', '租户 tenant');
addTenant('13800000002', '企业管理员 company administrator');
addDemoAccount('13800000003', '商户 merchant', { ...merchant, activeUserType: 'merchant' });
addDemoAccount('13800000004', '合作伙伴 partner', { ...merchant, activeUserType: 'merchantPartner' });
addDemoAccount('13800000005', '代理商 agent', { ...merchant, activeUserType: 'merchantAgent' });

/** Finds the records of the user's active company: `stock.filter(ofCompany(user))`. */
export const ofCompany =
  ({ record }: Account) =>
  ({ enterpriseId }: { enterpriseId: string }) =>
    enterpriseId === record.activeEnterpriseId;

const sessions = new Map<string, Account>();
export const accountOf = (token: string) => sessions.get(token);

/** Starts a session and gives the record with its token. */
export function signIn(account: Account) {
  const token = randomBytes(16).toString('hex');
  sessions.set(token, account);
  return recordFor(account, token);
}

/** The whole record with the session's token: the app stores both from every reply that carries the record. */
const recordFor = ({ record }: Account, token: string, menuMap = record.menuMap) => ({
  ...record,
  menuMap,
  token,
});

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

on('GET rest/portal/user/selectPermissionsSystemAPP', ({ query, user, token }) =>
  recordFor(user, token, query['activeSysType'] === 'companyManagement' ? companyMenuOf(user) : undefined),
);

on('GET rest/portal/user/refreshUsingTenantryParkOrEnterpriseApp', ({ query, user, token }) => {
  const chosen = user.record.conversionDto.find(
    (tenancy) => tenancy.tenantryId === query['tenantryId'] && tenancy.id === query['id'],
  );
  const company = companies.find(({ fullName }) => fullName === chosen?.tenantryName);
  if (!chosen || !company) throw new Refusal('您不是该园区的租户');
  enter(user, company, chosen);
  return recordFor(user, token);
});

on('GET rest/portal/user/switchEnterprise4PC', ({ query, user, token }) => {
  const company = user.record.userEnterpriseDto.find(({ id }) => id === query['activeEnterpriseId']);
  if (!company) throw new Refusal('您不属于该公司');
  enter(user, company);
  return recordFor(user, token, companyMenuOf(user));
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
