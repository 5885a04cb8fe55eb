/*
 * Manages a company's departments, positions and staff, and keeps their accounts, company
 * memberships and personnel archives in step. The rows sit in arrays shared with other modules and
 * are changed in place, while replies are copies with names looked up by id at that moment. Adding
 * a person finds or creates the account, joins it to the company and links an archive; a move is
 * copied to the archive; a removal only marks the row and takes the account out of the company.
 */
import type { PersonNode } from '@/components/share-user/user-select.service';
import type {
  AccountCheckReply,
  DepartmentRecord,
  PositionRecord,
  StaffAccount,
  StaffFilter,
} from '@/pages/sectoral-structure/sectoral-structure.service';
import { accounts, addAccount, companies, join, leave, ofCompany } from '../accounts';
import { archiveOf, archives, followArchive, openArchive, postOf } from '../archives';
import { Filter, Refusal, matching, newId, on, pageOf, remove, rowWith } from '../platform';
import { Department, Person, Position, departments, people, positions } from '../staff';

type Asked<Field extends string> = Partial<Record<Field, string | null>>;

const deptNameOf = (id: string) => departments.find((department) => department.id === id)?.deptName ?? '';
const hasDepartmentsBelow = (id: string) => departments.some(({ parentId }) => parentId === id);
/**
 * Guards deletions as well as filtering lists: a department or position can go once nobody who
 * passes this test is left in it, even if rows of former staff still name it.
 */
const worksThere = ({ isLeave, deleteStatus }: Person) => isLeave === '0' && deleteStatus !== '1';

/** Whether a department is another one or lies anywhere below it. */
function isWithin(id: string, other: string): boolean {
  // Climbs from id through the parents until it meets the other department or a parent that does
  // not exist. With C under B under A, isWithin(C, A) visits C, B and A and is true, while
  // isWithin(A, C) ends above A and is false. It terminates only because the tree has no loops,
  // which the edit call has to ensure.
  const department = departments.find((one) => one.id === id);
  return !!department && (id === other || isWithin(department.parentId, other));
}

/** Sent in place of every password. An edit that sends it back keeps the password. */
const unchanged = '******';

/** The records as replies contain them, with the names that belong to their ids. */
const wholeDepartment = (department: Department) => ({
  ...department,
  name: department.deptName,
  parentName: deptNameOf(department.parentId),
  changerName: people.find(({ id }) => id === department.changerId)?.userName,
  isLeaf: hasDepartmentsBelow(department.id),
});
const wholePosition = (position: Position) => ({ ...position, deptName: deptNameOf(position.deptId) });
const wholePerson = (person: Person) => ({
  ...person,
  psw: unchanged,
  deptName: deptNameOf(person.deptId),
  roleNames: positions.find(({ id }) => id === person.roleIds)?.roleName,
});
const personNode = ({ id, userName, enterpriseId }: Person): PersonNode => ({
  id,
  name: userName,
  activeEnterpriseId: enterpriseId,
});

// Returns a single level of the tree, the departments directly below id and the people directly in
// it, so the caller asks again for each branch it opens.
on('GET rest/profile/dept/deptUserTree', ({ query: { id = '' }, user }) => [
  ...departments
    .filter(ofCompany(user))
    .filter(({ parentId }) => parentId === id)
    .map(wholeDepartment),
  ...people
    .filter(ofCompany(user))
    .filter((person) => person.deptId === id && worksThere(person))
    .map(personNode),
]);

/** Finds departments by their name, or people by their name or account. */
on<Asked<'userName' | 'deptName' | 'account'>>('POST rest/profile/user/searchList', ({ body, user }) =>
  body.deptName
    ? departments.filter(ofCompany(user)).filter(matching(body)).map(wholeDepartment)
    : people.filter(ofCompany(user)).filter(worksThere).filter(matching(body)).map(personNode),
);

const departmentsIn = (enterpriseId: string, parent: string) =>
  departments
    .filter((department) => department.enterpriseId === enterpriseId && department.parentId === parent)
    .map(wholeDepartment);

for (const call of ['searchHrDepts', 'searchDepts'])
  on<{ enterpriseId?: string; parentId?: string; deptName?: string }>(
    `POST rest/profile/dept/${call}`,
    ({ body: { enterpriseId = '', parentId = '', deptName }, user }) => {
      // An empty enterpriseId means the user's active company, hence || and not ??. With a
      // deptName the whole company is searched and parentId is ignored; without one the answer is
      // the single level below parentId.
      const company = enterpriseId || user.record.activeEnterpriseId;
      if (!deptName) return departmentsIn(company, parentId);
      const own = departments.filter((department) => department.enterpriseId === company);
      return own.filter(matching({ deptName })).map(wholeDepartment);
    },
  );

on('GET rest/profile/dept/deptTree', ({ query: { id = '', enterpriseId = '' } }) =>
  departmentsIn(enterpriseId, id),
);
on<Filter<{ enterpriseId: string; parentId: string; deptName?: string | null }>>(
  'POST rest/profile/dept/list',
  ({ body }) => {
    const { enterpriseId = '', parentId = '', deptName } = body.map ?? {};
    // Here the name only narrows the one level below parentId, and there is no fallback to the
    // user's own company.
    return pageOf(departmentsIn(enterpriseId, parentId).filter(matching({ deptName })), body);
  },
);
on('GET rest/profile/dept/get', ({ query }) => wholeDepartment(rowWith(departments, query['id'])));

on<DepartmentRecord>('POST rest/profile/dept/add', ({ body }) => {
  // The new id comes after the spread, so it replaces whatever id the form sent.
  departments.push({ ...body, id: newId('dept') });
});
on<DepartmentRecord>('POST rest/profile/dept/edit', ({ body }) => {
  const department = rowWith(departments, body.id);
  // Must run before the row changes. A department placed below itself or one of its descendants
  // would close a loop, and isWithin would then recurse without end. Choosing the department
  // itself as parent is caught too, since isWithin counts it as lying within itself.
  if (isWithin(body.parentId, department.id)) throw new Refusal('上级部门不能是本部门或其下级部门');
  Object.assign(department, body);
});
on('GET rest/profile/dept/deletes', ({ query: { ids = '' } }) => {
  if (hasDepartmentsBelow(ids)) throw new Refusal('请先删除下级部门');
  // People who left or were removed do not hold the department back.
  if (people.some((person) => person.deptId === ids && worksThere(person)))
    throw new Refusal('该部门还有员工，不能删除');
  remove(departments, ids);
});

/** Lists of positions and people start with the newest. */
const latestFirst = <Row extends object>(rows: Row[], filter: Filter<unknown>) =>
  pageOf(rows.toReversed(), { ...filter, sort: '' });

on<Filter<Asked<'deptId' | 'name' | 'roleName2'> & { enterpriseId?: string }>>(
  'POST rest/profile/role/list',
  ({ body, user }) => {
    // The company falls back to the user's active one only when the field is absent. The
    // position's name may come under either of two fields, and name wins unless it is null or
    // missing.
    const { deptId, enterpriseId = user.record.activeEnterpriseId, name, roleName2 } = body.map ?? {};
    const own = positions.filter((position) => position.enterpriseId === enterpriseId);
    const found = own.filter(matching({ deptId, roleName: name ?? roleName2 }));
    return latestFirst(found.map(wholePosition), body);
  },
);
on('GET rest/profile/role/get', ({ query }) => wholePosition(rowWith(positions, query['id'])));
on<PositionRecord>('POST rest/profile/role/add', ({ body }) => {
  positions.push({ ...body, id: newId('position') });
});
on<PositionRecord>('POST rest/profile/role/edit', ({ body }) => {
  Object.assign(rowWith(positions, body.id), body);
});
on('GET rest/profile/role/deletes', ({ query: { ids = '' } }) => {
  if (people.some((person) => person.roleIds === ids && worksThere(person)))
    throw new Refusal('该职位还有员工，不能删除');
  remove(positions, ids);
});

on<Filter<Asked<keyof StaffFilter | 'enterpriseId' | 'recursionDeptId'>>>(
  'POST rest/profile/user/list',
  ({ body }) => {
    // These fields are taken out because they do not go to matching as they stand: the first two
    // have filters of their own, accountLike is compared with account, and an isLeave of "false"
    // is translated to the stored "0". The rest is matched under its own name.
    const { enterpriseId, recursionDeptId, accountLike, isLeave, ...texts } = body.map ?? {};
    const found = people
      .filter((person) => person.enterpriseId === enterpriseId)
      .filter(({ deptId }) => !recursionDeptId || isWithin(deptId, recursionDeptId))
      .filter(matching({ ...texts, account: accountLike, isLeave: isLeave === 'false' ? '0' : isLeave }));
    return latestFirst(found.map(wholePerson), body);
  },
);
on('GET rest/profile/user/getUserWithRole', ({ query }) => wholePerson(rowWith(people, query['id'])));

/**
 * The same account may be on the staff of several companies, so it takes both values to find the
 * person. Removed staff are passed over, which lets them be added again.
 */
const staffWith = (account: string, enterpriseId: string) =>
  people.find(
    (person) =>
      person.account === account && person.enterpriseId === enterpriseId && person.deleteStatus !== '1',
  );

on(
  'GET rest/profile/user/findUserByAccount',
  ({ query: { userAccount = '', enterpriseId = '' } }): AccountCheckReply => {
    // Looks through the staff of all companies, so someone known elsewhere is recognised even
    // without an entry in accounts. An id that stays undefined means nobody has used this account
    // yet.
    const known = people.find(({ account }) => account === userAccount)?.userId;
    const id = accounts.get(userAccount)?.record.id ?? known;
    return { id, activeUserType: staffWith(userAccount, enterpriseId) ? 'repeat' : '' };
  },
);

on<StaffAccount>('POST rest/profile/user/add', ({ body: { psw, ...staff } }) => {
  const { account, phone, userName, enterpriseId } = staff;
  if (staffWith(account, enterpriseId)) throw new Refusal('该用户已是公司员工');
  if (!staff.userId && !psw) throw new Refusal('请输入登录密码');
  // An existing account keeps its password, even if the form sent another one.
  const user = accounts.get(account) ?? addAccount(account, psw ?? '123456', {});
  const states = { userStatus: '0', isLeave: '0', deleteStatus: '2' };
  // The states and ids are spread after the form's fields, so the form cannot set them, and userId
  // is the one of the account actually used.
  const person = { ...staff, ...states, id: newId('staff'), userId: user.record.id };
  people.push(person);
  const company = companies.find(({ id }) => id === enterpriseId);
  if (company) join(user, company);

  // People whose entry was confirmed already have an archive.
  const { workinformation } =
    archives.find(
      ({ workinformation: work }) =>
        work.phone === phone && work.companyId === enterpriseId && !work.associatedId,
    ) ?? openArchive(person);
  // The form may leave the post out: the one that was planned with the entry then stays.
  const post = staff.deptId || staff.roleIds ? postOf(staff.deptId, staff.roleIds) : {};
  // Setting associatedId marks the archive as taken: the search above accepts only archives
  // without one, so a later entry with the same phone cannot claim it. An empty post leaves the
  // archive's planned one untouched.
  Object.assign(workinformation, { associatedId: person.id, associatedAccount: userName, ...post });
  followArchive(workinformation);
});

on('GET rest/profile/parkRole/clearUserMenuRedis', () => undefined);

on<StaffAccount>('POST rest/profile/user/edit', ({ body: { psw, ...staff } }) => {
  const person = rowWith(people, staff.id);
  // Finding the person being edited is fine, as the account may stay the same; only somebody else
  // in that company who holds it is a conflict.
  const holder = staffWith(staff.account, person.enterpriseId);
  if (holder && holder !== person) throw new Refusal('该用户已是公司员工');
  // Has to be worked out before the assignment below, after which person and staff would agree and
  // no move would be noticed.
  const hasMoved = staff.deptId !== person.deptId || staff.roleIds !== person.roleIds;
  Object.assign(person, staff);
  if (hasMoved)
    Object.assign(archiveOf(person.id)?.workinformation ?? {}, postOf(staff.deptId, staff.roleIds));
  const account = accounts.get(staff.account);
  if (account && psw && psw !== unchanged) account.password = psw;
});

on('GET rest/profile/user/removeUser', ({ query: { userId = '' }, user }) => {
  const person = rowWith(people, userId);
  if (person.userId === user.record.id) throw new Refusal('不能删除自己的账号');
  // The row stays in people with a mark that worksThere and staffWith respect, so anything that
  // refers to the person's id still finds it.
  Object.assign(person, { deleteStatus: '1', admin: false } satisfies Partial<Person>);
  const account = accounts.get(person.account);
  const company = companies.find(({ id }) => id === person.enterpriseId);
  if (account && company) leave(account, company);
  return '员工已删除';
});
