import type { DepartmentNode } from '@/components/modal-department/dept-select.service';
import type { PersonNode } from '@/components/share-user/user-select.service';
import type {
  AccountCheckReply,
  DepartmentRecord,
  PositionRecord,
  StaffAccount,
  StaffFilter,
} from '@/pages/sectoral-structure/sectoral-structure.service';
import { Account, accounts, addAccount, companies, join } from '../accounts';
import { appoint, archiveOf, archives, openArchive } from '../archives';
import { Filter, Refusal, newId, on, pageOf } from '../platform';
import { Department, Person, departments, people, positions } from '../staff';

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

on<StaffAccount>('POST rest/profile/user/add', ({ body: { psw, ...staff } }) => {
  const { account, phone, userName, enterpriseId } = staff;
  if (staffWith(account, enterpriseId)) throw new Refusal('该用户已是公司员工');
  if (!staff.userId && !psw) throw new Refusal('请输入登录密码');
  const user = accounts.get(account) ?? addAccount(account, psw ?? '123456', {});
  const states = { userStatus: '0', isLeave: '0', deleteStatus: '2' };
  const person = { ...staff, ...states, id: newId('staff'), userId: user.record.id };
  people.push(person);
  const company = companies.find(({ id }) => id === enterpriseId);
  if (company) join(user, company);

  // Whose entry was confirmed has an archive already.
  const { workinformation } =
    archives.find(
      ({ workinformation: work }) =>
        work.phone === phone && work.companyId === enterpriseId && !work.associatedId,
    ) ?? openArchive(person);
  Object.assign(workinformation, { associatedId: person.id, associatedAccount: userName });
});

on('GET rest/profile/parkRole/clearUserMenuRedis', () => undefined);

on<StaffAccount>('POST rest/profile/user/edit', ({ body: { psw, ...staff } }) => {
  const person = take(people, staff.id);
  const holder = staffWith(staff.account, person.enterpriseId);
  if (holder && holder !== person) throw new Refusal('该用户已是公司员工');
  const hasMoved = staff.deptId !== person.deptId || staff.roleIds !== person.roleIds;
  Object.assign(person, staff);
  const archive = archiveOf(person.id);
  if (archive && hasMoved) appoint(archive.workinformation, staff.deptId, staff.roleIds);
  const account = accounts.get(staff.account);
  if (account && psw && psw !== unchanged) account.password = psw;
});

on('GET rest/profile/user/removeUser', ({ query: { userId = '' }, user }) => {
  const person = take(people, userId);
  if (person.userId === user.record.id) throw new Refusal('不能删除自己的账号');
  Object.assign(person, { deleteStatus: '1', admin: false } satisfies Partial<Person>);
  return '员工已删除';
});
