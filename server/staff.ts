/*
 * Turns the indented outlines of three companies into flat lists of departments, positions and
 * people that refer to each other by id. The work happens once, on loading: `found` reads an
 * outline line by line, has `hire` add each member of staff, and that in turn has `positionIn`
 * find or add the position. The lists are shared and exported as they are, so they must exist
 * before the loop that fills them. Of the lookups at the end, one respects the user's active
 * company and takes the latest match, while the other takes the first match in any company.
 */
import type {
  DepartmentRecord,
  PositionRecord,
  StaffAccount,
} from '@/pages/sectoral-structure/sectoral-structure.service';
import type { UserRecord } from '@/providers/user-record';
import { newId } from './platform';

/** Stored without the names of other records: these are looked up for each reply. */
export type Department = Omit<DepartmentRecord, 'parentName' | 'changerName'>;
export type Position = Omit<PositionRecord, 'deptName'>;
export type Person = Omit<StaffAccount, 'deptName' | 'roleNames' | 'psw'> & {
  userStatus: string;
  /** "0" at work, "1" left. */
  isLeave: string;
  /** "0" to be removed, "1" removed, "2" neither. */
  deleteStatus: string;
};

/** The departments of each company, indented below their parent, each with its staff, the head first; ♀ marks women. */
const outlines = {
  'company-1': `
总经理办公室：总经理 周文博、总经理助理 许佳宁♀
产品研发中心：研发总监 陈宇、架构师 沈立恒、架构师 韩立东
  前端开发部：部门经理 林晓婷♀、高级前端工程师 何俊杰、前端工程师 宋雨桐♀、前端工程师 范志强
    移动端小组：组长 唐亦凡、移动端工程师 蒋子涵、移动端工程师 欧阳静怡♀、移动端工程师 卢静文♀
    小程序小组：组长 罗嘉豪、前端工程师 邓思琪♀、前端工程师 丁晓燕♀
  后端开发部：部门经理 梁志远、后端工程师 郑浩然、后端工程师 谢明轩、后端工程师 马骁
    支付与结算小组：组长 冯雅楠♀、后端工程师 曹睿、后端工程师 方浩
  质量保障部：测试经理 彭丽君♀、测试工程师 董天宇、测试工程师 白若兰♀
市场营销中心：营销总监 苏曼♀
  华东大区渠道拓展与重点客户服务部：大区经理 袁振国、客户经理 潘晓东、客户经理 于洋、客户经理 尹航
  品牌推广部：品牌经理 叶舒涵♀、内容策划 杜若溪♀、内容策划 江一苇
人力资源部：人事经理 蔡雪梅♀、招聘专员 魏婷♀、薪酬专员 田欣怡♀
财务部：财务经理 贾国强、会计 夏雨荷♀、出纳 钟慧敏♀、出纳 施雅♀
行政与后勤部：行政经理 吴海燕♀、仓库管理员 任建军、采购专员 姚立新、采购专员 洪志刚
`,
  'company-2': `
创意设计部：设计总监 江映雪♀、平面设计师 石磊
影视制作部：制片人 龚一鸣、剪辑师 万思远
`,
  'company-3': `
客户服务部：物业经理 何敏♀、客服专员 周明
`,
};
/** The two of them who have a demo account. */
const accountHolders: Record<string, string> = { 陈宇: '13800000001', 周文博: '13800000002' };
/** Former employees. */
const leavers = '韩立东 范志强 卢静文 丁晓燕 马骁 方浩 白若兰 尹航 江一苇 施雅 洪志刚';

export const departments: Department[] = [];
export const positions: Position[] = [];
export const people: Person[] = [];

function positionIn(enterpriseId: string, deptId: string, roleName: string) {
  // People with the same role in one department share a position, like the two 架构师. The same role
  // in another department is a position of its own.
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
  // The number also forms the ids, so it must differ for each person: the second person gets the
  // base plus 37, the fourth the base plus 111. Adding someone in the middle of an outline changes
  // the ids of those after them, except for the account holders.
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
    isLeave: leavers.includes(userName) ? '1' : '0',
    deleteStatus: '2',
  };
  people.push(person);
  return person;
}

function found(enterpriseId: string, outline: string) {
  const above: string[] = [];
  for (const line of outline.trim().split('\n')) {
    // Two spaces make one level. `above` holds the latest department of each level, so the parent
    // is the entry one level up: 移动端小组, indented by four spaces, is level 2 and falls under 前端开发部.
    // A top department finds nothing at level -1 and gets an empty parent.
    const level = line.search(/\S/) / 2;
    const [deptName = '', staff = ''] = line.trim().split('：');
    const id = newId('dept');
    above[level] = id;
    // Every line has to name somebody, since splitting an empty text still gives one entry, which
    // would be hired without a name.
    const [head] = staff.split('、').map((entry) => hire(enterpriseId, id, entry));
    // Added only after its staff, because the id of the head is needed here.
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

/** The user's staff record in their active company. */
export const staffRecordOf = ({ id, activeEnterpriseId }: UserRecord) =>
  people.findLast(({ userId, enterpriseId }) => userId === id && enterpriseId === activeEnterpriseId);

/** The user's name in the staff records, or else their account. */
export const nameOf = ({ id, userAccount = '' }: UserRecord) =>
  people.find(({ userId }) => userId === id)?.userName ?? userAccount;
