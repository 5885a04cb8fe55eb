/*
 * Describes, as data, what the detail page shows of an archive and in which order. A section
 * points to its source by the name of a field in `EmployeeArchive`, and its rows then name fields
 * inside that source. Nothing is read from an archive while the list is built: rows hold keys and
 * small functions that get their values later. One list therefore serves whichever archive is
 * loaded, also after a reload.
 */
import { WorkInformation } from '@/kit/work-information';
import { DataDictService } from '@/providers/data-dict-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { EducationHistory, FamilyMember, PersonalInfo, WorkExperience } from '../user-archives.service';

/** A row may name any field of an archive, whichever part has it. */
type Row = LabelRow<
  Omit<WorkInformation & PersonalInfo, 'id'> & EducationHistory & WorkExperience & FamilyMember
>;

/** Shows the fields of a `part`, or a card for each entry of a `history`. The template draws what has neither. */
interface Section {
  /**
   * The one field that each section has; '自我评价' and '个人资料' consist of nothing else.
   */
  title: string;
  /**
   * Several sections may share a part: the bank account is read from `workinformation`, though
   * `PersonalInfo` has fields of the same names. `Row` accepts the fields of all parts, so the
   * compiler does not notice a row whose field belongs to another part.
   */
  part?: 'workinformation' | 'personal';
  /**
   * These lists may be null or absent in an archive, which then has no entries to show for the
   * section.
   */
  history?: 'listEducation' | 'listWorkexperience' | 'listFamilymember';
  /**
   * In a history these rows describe one entry and are used again for the next.
   */
  rows?: Row[];
  /**
   * Further rows of an entry, kept apart from `rows`. Only the three histories have them.
   */
  folded?: Row[];
}

/**
 * The `codes` are functions so that the dictionary is asked when a row needs them, not when the
 * page is created. The rows with `text` turn a code into words themselves. `Number` matters for
 * the manager row: the text '0' is truthy as it stands, but becomes 0 and gives '否', as null and
 * undefined do. `String` lets gender 1 and '1' both give '女'; any other value, a missing one
 * included, gives '男'. The household type follows the same pattern, with '非城市户口' for the rest.
 */
export const sectionsOf = (dictionary: DataDictService): Section[] => [
  {
    title: '基础信息',
    part: 'workinformation',
    rows: [
      { label: '工号', key: 'jobNumber' },
      { label: '姓名', key: 'name' },
      { label: '英文名', key: 'englishName' },
      { label: '手机号', key: 'phone' },
      { label: '邮箱', key: 'email' },
      { label: '部门', key: 'parentDeptName' },
      { label: '主部门', key: 'deptName' },
      { label: '职位', key: 'positionName' },
      { label: '关联账号', key: 'associatedAccount' },
      { label: '是否管理者', text: ({ isSuperintendent }) => (Number(isSuperintendent) ? '是' : '否') },
    ],
  },
  {
    title: '工作信息',
    part: 'workinformation',
    rows: [
      { label: '员工类型', key: 'employeeType', codes: () => dictionary.getDataDicts('staff_type') },
      { label: '员工状态', key: 'status', codes: () => dictionary.getDataDicts('staff_status') },
      { label: '办公地点', key: 'officeLocation' },
      { label: '岗位职级', key: 'rank' },
      { label: '入职时间', key: 'entryTime', as: 'day' },
      { label: '试用期', key: 'probationPeriod' },
      { label: '预计转正日期', key: 'estimateCorrectionTime', as: 'day' },
      { label: '转正日期', key: 'correctionTime', as: 'day' },
      { label: '转正评价', key: 'positiveEvaluation' },
      { label: '离职原因', key: 'leaveReason' },
    ],
  },
  {
    title: '合同信息',
    part: 'workinformation',
    rows: [
      { label: '合同公司', key: 'companyName' },
      { label: '合同类型', key: 'contractType', codes: () => dictionary.getDataDicts('hr_contract_type') },
      { label: '首次合同起始日', key: 'contractStartTime', as: 'day' },
      { label: '首次合同到期日', key: 'contractEndTime', as: 'day' },
      { label: '现合同起始日', key: 'presentContractStartTime', as: 'day' },
      { label: '现合同到期日', key: 'presentContractEndTime', as: 'day' },
      { label: '合同期限', key: 'term' },
      { label: '续签次数', key: 'renewalNumber', codes: () => dictionary.getDataDicts('hr_contract_number') },
    ],
  },
  {
    title: '个人信息',
    part: 'personal',
    rows: [
      { label: '身份证号码', key: 'personID' },
      { label: '身份证有效开始日期', key: 'personIDTime', as: 'day' },
      { label: '身份证有效截止日期', key: 'personIDendTime', as: 'day' },
      { label: '身份证地址', key: 'personIDAddress' },
      { label: '出生日期', key: 'birthDate', as: 'day' },
      { label: '性别', text: ({ gender }) => (String(gender) === '1' ? '女' : '男') },
      { label: '户籍类型', text: ({ type }) => (String(type) === '1' ? '城市户口' : '非城市户口') },
      { label: '户籍地', key: 'domicile' },
      { label: '籍贯', key: 'nativePlace' },
    ],
  },
  {
    title: '学历信息',
    part: 'personal',
    rows: [
      { label: '最高学历', key: 'education' },
      { label: '毕业院校', key: 'graduationSchool' },
      { label: '毕业时间', key: 'graduationTime', as: 'day' },
      { label: '所学专业', key: 'major' },
    ],
  },
  {
    title: '银行账号',
    part: 'workinformation',
    rows: [
      { label: '银行卡号', key: 'bankCardNumber' },
      { label: '开户行', key: 'bankOpen' },
    ],
  },
  { title: '自我评价' },
  {
    title: '紧急联系人',
    part: 'personal',
    rows: [
      { label: '紧急联系人姓名', key: 'contactsName' },
      { label: '紧急联系人关系', key: 'relationship' },
      { label: '紧急联系人电话', key: 'contactsPhone' },
    ],
  },
  {
    title: '教育经历',
    history: 'listEducation',
    rows: [
      { label: '学校', key: 'school' },
      { label: '专业', key: 'major' },
      { label: '学历', key: 'education' },
      { label: '证书', key: 'certificate' },
    ],
    folded: [
      { label: '开始时间', key: 'startTime', as: 'day' },
      { label: '结束时间', key: 'endTime', as: 'day' },
      { label: '就学形式', key: 'formStudy' },
    ],
  },
  {
    title: '工作经历',
    history: 'listWorkexperience',
    rows: [
      { label: '公司名称', key: 'company' },
      { label: '部门', key: 'dept' },
      { label: '职位', key: 'position' },
      { label: '薪资', key: 'salary' },
    ],
    folded: [
      { label: '开始时间', key: 'startTime', as: 'day' },
      { label: '结束时间', key: 'endTime', as: 'day' },
      { label: '离职原因', key: 'reasonLeave' },
      { label: '证明人及联系方式', key: 'witnessContact' },
    ],
  },
  {
    title: '家庭成员',
    history: 'listFamilymember',
    rows: [
      { label: '关系', key: 'relationship' },
      { label: '姓名', key: 'name' },
      { label: '联系方式', key: 'contactInformation' },
      { label: '工作单位', key: 'workunit' },
    ],
    folded: [
      { label: '年龄', key: 'age' },
      { label: '职位', key: 'position' },
      { label: '文化程度', key: 'degreeEducation' },
    ],
  },
  { title: '个人资料' },
];
