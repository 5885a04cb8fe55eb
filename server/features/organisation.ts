import type { DepartmentNode } from '@/components/modal-department/dept-select.service';
import type { PersonNode } from '@/components/share-user/user-select.service';
import type { Account } from '../accounts';
import { Filter, on, pageOf } from '../platform';

export interface Department {
  id: string;
  deptName: string;
  /** Empty at the top level. */
  parentId: string;
  /** The person at its head. */
  changerId: string;
  phone: string;
  fax: string;
  deptFunction: string;
  remark: string;
  enterpriseId: string;
}

export interface Position {
  id: string;
  roleName: string;
  deptId: string;
  remark: string;
  conditions: string;
  duty: string;
  enterpriseId: string;
}

export interface Person {
  id: string;
  /** The account that the person signs in with, on the whole platform. */
  userId: string;
  account: string;
  phone: string;
  userName: string;
  admin: boolean;
  deptId: string;
  /** The person's position. */
  roleIds: string;
  /** "0" male, "1" female. */
  sex: string;
  /** "0" while the account may be used. */
  userStatus: string;
  enterpriseId: string;
}

/** Departments under each other, each with its people, the head first; ♀ marks women. */
const outline = `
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
`;
/** The two of them who have a demo account. */
const accountHolders: Record<string, string> = { 陈宇: '13800000001', 周文博: '13800000002' };
const enterpriseId = 'company-1';

export const departments: Department[] = [];
export const positions: Position[] = [];
export const people: Person[] = [];

function positionIn(deptId: string, roleName: string) {
  const known = positions.find((position) => position.deptId === deptId && position.roleName === roleName);
  if (known) return known.id;
  const id = `position-${positions.length + 1}`;
  const conditions = '<p>本科及以上学历，三年以上相关工作经验。</p>';
  const duty = `<p>负责${roleName}岗位的日常工作，按时完成部门安排的任务。</p>`;
  positions.push({ id, roleName, deptId, remark: '', conditions, duty, enterpriseId });
  return id;
}

function hire(deptId: string, entry: string) {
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
    deptId,
    roleIds: positionIn(deptId, roleName),
    sex: name === userName ? '0' : '1',
    userStatus: '0',
    enterpriseId,
  };
  people.push(person);
  return person;
}

const above: string[] = [];
for (const line of outline.trim().split('\n')) {
  const level = line.search(/\S/) / 2;
  const [deptName = '', staff = ''] = line.trim().split('：');
  const id = `dept-${departments.length + 1}`;
  above[level] = id;
  const [head] = staff.split('、').map((entry) => hire(id, entry));
  departments.push({
    id,
    deptName,
    parentId: above[level - 1] ?? '',
    changerId: head?.id ?? '',
    phone: `0571-8793${6001 + departments.length}`,
    fax: '',
    deptFunction: '',
    remark: '',
    enterpriseId,
  });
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
      isLeaf: departments.some(({ parentId }) => parentId === id),
    })),
  ...people
    .filter((person) => person.enterpriseId === company && personIsMeant(person))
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
        matches(departments.find(({ id }) => id === deptId)?.deptName, body.deptName),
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

on<Filter<{ deptId?: string | null; enterpriseId?: string }>>(
  'POST rest/profile/role/list',
  ({ body, user }) => {
    const { deptId, enterpriseId = companyOf(user) } = body.map ?? {};
    const offered = positions.filter(
      (position) => position.enterpriseId === enterpriseId && (!deptId || position.deptId === deptId),
    );
    return pageOf(offered, body);
  },
);
