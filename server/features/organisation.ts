import type { DepartmentNode } from '@/components/modal-department/dept-select.service';
import type { PersonNode } from '@/components/share-user/user-select.service';
import type {
  AccountCheckReply,
  DepartmentRecord,
  PositionRecord,
  StaffAccount,
  StaffFilter,
} from '@/pages/sectoral-structure/sectoral-structure.service';
import { Account, accounts, addAccount, companies } from '../accounts';
import { Filter, Refusal, on, pageOf } from '../platform';

/** The names of what a record points to are looked up when it goes out. */
export type Department = Omit<DepartmentRecord, 'parentName' | 'changerName'>;
export type Position = Omit<PositionRecord, 'deptName'>;
export type Person = Omit<StaffAccount, 'deptName' | 'roleNames' | 'psw'> & {
  userStatus: string;
  /** "0" at work, "1" left. */
  isLeave: string;
  /** "0" to be removed, "1" removed, "2" neither. */
  deleteStatus: string;
};

/** The departments of companies under each other, each with its people, the head first; ♀ marks women. */
const outlines = {
  'company-1': `
总经理办公室：总经理 周文博、总经理助理 许佳宁♀
产品研发中心：研发总监 陈宇、架构师 沈立恒
  前端开发部：部门经理 林晓婷♀、高级前端工程师 何俊杰、前端工程师 宋雨桐♀
    移动端小组：组长 唐亦凡、移动端工程师 蒋子涵、移动端工程师 欧阳静怡♀
    小程序小组：组长 罗嘉豪、前端工程师 邓思琪♀
  后端开发部：部门经理 梁志远、后端工程师 郑浩然、后端工程师 谢明轩
    支付与结算小组：组长 冯雅楠♀、后端工程师 曹睿
  质量保障部：测试经理 彭丽君♀、测试工程师 董天宇
市场营销中心：营销总监 苏曼♀
  华东大区渠道拓展与重点客户服务部：大区经理 袁振国、客户经理 潘晓东、客户经理 于洋
  品牌推广部：品牌经理 叶舒涵♀、内容策划 杜若溪♀
人力资源部：人事经理 蔡雪梅♀、招聘专员 魏婷♀、薪酬专员 田欣怡♀
财务部：财务经理 贾国强、会计 夏雨荷♀、出纳 钟慧敏♀
行政与后勤部：行政经理 吴海燕♀、仓库管理员 任建军、采购专员 姚立新
`,
  'company-2': `
创意设计部：设计总监 江映雪♀、平面设计师 石磊
影视制作部：制片人 龚一鸣、剪辑师 万思远
`,
};
/** The two of them who have a demo account. */
const accountHolders: Record<string, string> = { 陈宇: '13800000001', 周文博: '13800000002' };

export const departments: Department[] = [];
export const positions: Position[] = [];
export const people: Person[] = [];

let lastId = 0;
const newId = (kind: string) => `${kind}-${String(++lastId).padStart(4, '0')}`;

function positionIn(enterpriseId: string, deptId: string, roleName: string) {
  const known = positions.find((position) => position.deptId === deptId && position.roleName === roleName);
  if (known) return known.id;
  const id = newId('position');
  const conditions = '<p>本科及以上学历，三年以上相关工作经验。</p>';
  const duty = `<p>负责${roleName}岗位的日常工作，按时完成部门安排的任务。</p>`;
  positions.push({ id, roleName, deptId, remark: '', conditions, duty, enterpriseId });
  return id;
}

function hire(enterpriseId: string, deptId: string, entry: string) {
  const [roleName = '', name = ''] = entry.split(' ');
  const userName = name.replace('♀', '');
  const phone = accountHolders[userName] ?? String(13957010321 + people.length * 37);
  const person: Person = {
    id: `staff-${phone}`,
    userId: `user-${phone}`,
    account: phone,
    phone,
    userName,
    admin: phone === '13800000002',
    idNumber: '',
    deptId,
    roleIds: positionIn(enterpriseId, deptId, roleName),
    email: '',
    sex: name === userName ? '0' : '1',
    remark: '',
    enterpriseId,
    parkId: 'park-1',
    parkName: '滨江创新产业园',
    parkRoleList: [],
    staffType: '',
    userStatus: '0',
    isLeave: '0',
    deleteStatus: '2',
  };
  people.push(person);
  return person;
}

function found(enterpriseId: string, outline: string) {
  const above: string[] = [];
  for (const line of outline.trim().split('\n')) {
    const level = line.search(/\S/) / 2;
    const [deptName = '', staff = ''] = line.trim().split('：');
    const id = newId('dept');
    above[level] = id;
    const [head] = staff.split('、').map((entry) => hire(enterpriseId, id, entry));
    departments.push({
      id,
      deptName,
      parentId: above[level - 1] ?? '',
      changerId: head?.id ?? '',
      phone: `0571-8793${6001 + departments.length}`,
      fax: '',
      deptFunction: level ? '' : `统筹${deptName}的年度计划、预算与人员安排。`,
      remark: '',
      enterpriseId,
    });
  }
}
for (const [enterpriseId, outline] of Object.entries(outlines)) found(enterpriseId, outline);

const deptNameOf = (id: string) => departments.find((department) => department.id === id)?.deptName ?? '';
const hasDepartmentsBelow = (id: string) => departments.some(({ parentId }) => parentId === id);
const worksThere = ({ isLeave, deleteStatus }: Person) => isLeave === '0' && deleteStatus !== '1';

/** Whether a department is another one or lies anywhere below it. */
function isWithin(id: string, other: string): boolean {
  const department = departments.find((one) => one.id === id);
  return !!department && (id === other || isWithin(department.parentId, other));
}

/** The departments and people of a company that are asked for, as the pickers list them. */
const nodesOf = (
  company: string,
  departmentIsMeant: (department: Department) => boolean,
  personIsMeant: (person: Person) => boolean = () => false,
): (DepartmentNode | PersonNode)[] => [
  ...departments
    .filter((department) => department.enterpriseId === company && departmentIsMeant(department))
    .map(({ id, deptName }) => ({
      id,
      name: deptName,
      deptName,
      isLeaf: hasDepartmentsBelow(id),
    })),
  ...people
    .filter((person) => person.enterpriseId === company && worksThere(person) && personIsMeant(person))
    .map(({ id, userName }) => ({ id, name: userName, activeEnterpriseId: company })),
];
const companyOf = ({ record }: Account) => record.activeEnterpriseId;
const matches = (text: string | undefined, part: string | undefined) => !!part && !!text?.includes(part);

on('GET rest/profile/dept/deptUserTree', ({ query: { id = '' }, user }) =>
  nodesOf(
    companyOf(user),
    ({ parentId }) => parentId === id,
    ({ deptId }) => deptId === id,
  ),
);

on<{ userName?: string; deptName?: string; account?: string }>(
  'POST rest/profile/user/searchList',
  ({ body, user }) =>
    nodesOf(
      companyOf(user),
      ({ deptName }) => matches(deptName, body.deptName),
      ({ userName, account, deptId }) =>
        matches(userName, body.userName) ||
        matches(account, body.account) ||
        matches(deptNameOf(deptId), body.deptName),
    ),
);

for (const call of ['searchHrDepts', 'searchDepts'])
  on<{ enterpriseId?: string; parentId?: string; deptName?: string }>(
    `POST rest/profile/dept/${call}`,
    ({ body: { enterpriseId, parentId = '', deptName: part }, user }) =>
      nodesOf(enterpriseId ?? companyOf(user), (department) =>
        part ? matches(department.deptName, part) : department.parentId === parentId,
      ),
  );

/** Whether a row has what is asked for; an empty value asks for nothing. */
const fits = (value: string, wanted: string | null | undefined) => !wanted || value === wanted;
const contains = (text: string, part: string | null | undefined) => !part || text.includes(part);
/** Lists ask for the latest first by the ids of their rows. */
const latestFirst = <Row extends object>(rows: Row[], filter: Filter<unknown>) =>
  pageOf(filter.sort ? rows.toReversed() : rows, { ...filter, sort: '' });

function take<Row extends { id: string }>(rows: Row[], id: string) {
  const row = rows.find((one) => one.id === id);
  if (!row) throw new Refusal('该信息不存在或已被删除');
  return row;
}

const levelOf = (enterpriseId: string, parent: string) =>
  departments
    .filter((department) => department.enterpriseId === enterpriseId && department.parentId === parent)
    .map((department) => ({
      ...department,
      changerName: people.find(({ id }) => id === department.changerId)?.userName,
      isLeaf: hasDepartmentsBelow(department.id),
    }));

on('GET rest/profile/dept/deptTree', ({ query: { id = '', enterpriseId = '' } }) =>
  levelOf(enterpriseId, id),
);

on<Filter<{ enterpriseId?: string; parentId?: string; deptName?: string | null }>>(
  'POST rest/profile/dept/list',
  ({ body }) => {
    const { enterpriseId = '', parentId = '', deptName } = body.map ?? {};
    const below = levelOf(enterpriseId, parentId).filter((department) =>
      contains(department.deptName, deptName),
    );
    // In the order of their sounds.
    below.sort((a, b) => a.deptName.localeCompare(b.deptName, 'zh'));
    return pageOf(below, { ...body, sort: '' });
  },
);

on('GET rest/profile/dept/get', ({ query: { id = '' } }) => {
  const department = take(departments, id);
  const changerName = people.find((person) => person.id === department.changerId)?.userName;
  return { ...department, changerName, parentName: deptNameOf(department.parentId) };
});

on<DepartmentRecord>('POST rest/profile/dept/add', ({ body }) => {
  departments.push({ ...body, id: newId('dept') });
});

on<DepartmentRecord>('POST rest/profile/dept/edit', ({ body }) => {
  const department = take(departments, body.id);
  if (isWithin(body.parentId, department.id)) throw new Refusal('上级部门不能是本部门或其下级部门');
  Object.assign(department, body);
});

on('GET rest/profile/dept/deletes', ({ query: { ids = '' } }) => {
  const department = take(departments, ids);
  if (hasDepartmentsBelow(ids)) throw new Refusal('请先删除下级部门');
  if (people.some((person) => person.deptId === ids && worksThere(person)))
    throw new Refusal('该部门还有员工，不能删除');
  departments.splice(departments.indexOf(department), 1);
});

on<
  Filter<{ deptId?: string | null; enterpriseId?: string; name?: string | null; roleName2?: string | null }>
>('POST rest/profile/role/list', ({ body, user }) => {
  const { deptId, enterpriseId = companyOf(user), name, roleName2 } = body.map ?? {};
  const offered = positions.filter(
    (position) =>
      position.enterpriseId === enterpriseId &&
      fits(position.deptId, deptId) &&
      contains(position.roleName, name ?? roleName2),
  );
  return latestFirst(offered, body);
});

on('GET rest/profile/role/get', ({ query: { id = '' } }) => {
  const position = take(positions, id);
  return { ...position, deptName: deptNameOf(position.deptId) };
});

on<PositionRecord>('POST rest/profile/role/add', ({ body }) => {
  positions.push({ ...body, id: newId('position') });
});

on<PositionRecord>('POST rest/profile/role/edit', ({ body }) => {
  Object.assign(take(positions, body.id), body);
});

on('GET rest/profile/role/deletes', ({ query: { ids = '' } }) => {
  const position = take(positions, ids);
  if (people.some((person) => person.roleIds === ids && worksThere(person)))
    throw new Refusal('该职位还有员工，不能删除');
  positions.splice(positions.indexOf(position), 1);
});

on<Filter<Partial<Record<keyof StaffFilter | 'enterpriseId' | 'recursionDeptId', string | null>>>>(
  'POST rest/profile/user/list',
  ({ body }) => {
    const { enterpriseId, recursionDeptId, accountLike, userName, userStatus, isLeave, deleteStatus } =
      body.map ?? {};
    const meant = people.filter(
      (person) =>
        person.enterpriseId === enterpriseId &&
        (!recursionDeptId || isWithin(person.deptId, recursionDeptId)) &&
        contains(person.account, accountLike) &&
        contains(person.userName, userName) &&
        fits(person.userStatus, userStatus) &&
        fits(person.isLeave, isLeave === 'false' ? '0' : isLeave) &&
        fits(person.deleteStatus, deleteStatus),
    );
    return latestFirst(meant, body);
  },
);

/** Goes out in place of a password, and comes back where it is to stay. */
const unchanged = '******';

on('GET rest/profile/user/getUserWithRole', ({ query: { id = '' } }) => {
  const person = take(people, id);
  const roleNames = positions.find((position) => position.id === person.roleIds)?.roleName;
  return { ...person, psw: unchanged, deptName: deptNameOf(person.deptId), roleNames };
});

const staffWith = (account: string, enterpriseId: string) =>
  people.find(
    (person) =>
      person.account === account && person.enterpriseId === enterpriseId && person.deleteStatus !== '1',
  );

on(
  'GET rest/profile/user/findUserByAccount',
  ({ query: { userAccount = '', enterpriseId = '' } }): AccountCheckReply => {
    const colleague = staffWith(userAccount, enterpriseId);
    if (colleague) return { id: colleague.userId, activeUserType: 'repeat' };
    const id =
      accounts.get(userAccount)?.record.id ?? people.find(({ account }) => account === userAccount)?.userId;
    return { id: id ?? '', activeUserType: '' };
  },
);

/** Has the platform's user of an account work for a company, and makes the user if there is none. */
function admit({ account, psw = '123456', enterpriseId }: StaffAccount) {
  const { record } = accounts.get(account) ?? addAccount(account, psw, { activeEnterpriseId: enterpriseId });
  const company = companies.find(({ id }) => id === enterpriseId);
  if (company && !record.userEnterpriseDto?.some(({ id }) => id === enterpriseId))
    record.userEnterpriseDto = [...(record.userEnterpriseDto ?? []), company];
  return record.id;
}

on<StaffAccount>('POST rest/profile/user/add', ({ body }) => {
  const { psw, ...staff } = body;
  if (staffWith(body.account, body.enterpriseId)) throw new Refusal('该用户已是公司员工');
  if (!body.userId && !psw) throw new Refusal('请输入登录密码');
  people.push({
    ...staff,
    id: newId('staff'),
    userId: admit(body),
    userStatus: '0',
    isLeave: '0',
    deleteStatus: '2',
  });
});

on('GET rest/profile/parkRole/clearUserMenuRedis', () => undefined);

on<StaffAccount>('POST rest/profile/user/edit', ({ body: { psw, ...staff } }) => {
  const person = take(people, staff.id);
  const holder = staffWith(staff.account, person.enterpriseId);
  if (holder && holder !== person) throw new Refusal('该用户已是公司员工');
  Object.assign(person, staff);
  const account = accounts.get(staff.account);
  if (account && psw && psw !== unchanged) account.password = psw;
});

on('GET rest/profile/user/removeUser', ({ query: { userId = '' }, user }) => {
  const person = take(people, userId);
  if (person.userId === user.record.id) throw new Refusal('不能删除自己的账号');
  person.deleteStatus = '1';
  return '员工已删除';
});
