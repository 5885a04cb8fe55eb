import type { WorkInformation } from '@/kit/work-information';
import type { EmployeeArchive } from '@/pages/user-archives/user-archives.service';
import { Account, companies } from './accounts';
import { day, dayText } from './clock';
import { newId } from './platform';
import { filePictures, resumeOf } from './resumes';
import { Person, departments, people, positions, staffRecordOf } from './staff';

/** An archive, and the company that it belongs to. */
export interface StoredArchive extends EmployeeArchive {
  enterpriseId: string;
}
export const archives: StoredArchive[] = [];

/** The archive that is linked to a staff account. Archives without an account match nobody. */
export const archiveOf = (personId: string | undefined) =>
  archives.find(({ workinformation }) => personId && workinformation.associatedId === personId);
export const ownArchive = ({ record }: Account) => archiveOf(staffRecordOf(record)?.id);

/** The fields of a post in an archive. The `parentDept` fields name its department and the one above. */
export function postOf(deptId = '', positionId = '') {
  const department = departments.find(({ id }) => id === deptId);
  const above = departments.find(({ id }) => id === department?.parentId);
  const both = [department, above].filter((one) => !!one);
  return {
    parentDeptId: both.map(({ id }) => id).join(','),
    parentDeptName: both.map(({ deptName }) => deptName).join(','),
    deptId,
    deptName: department?.deptName,
    positionId,
    positionName: positions.find(({ id }) => id === positionId)?.roleName,
  };
}

type Post = Pick<WorkInformation, 'associatedId' | 'deptId' | 'positionId'>;
/** Copies the department and the position of an archive to the staff account. */
export function followArchive({ associatedId, deptId, positionId }: Post) {
  const person = people.find(({ id }) => id === associatedId);
  if (person)
    Object.assign(person, { deptId: deptId ?? '', roleIds: positionId ?? '' } satisfies Partial<Person>);
}

/** Midnight in the time zone of the parks, written as the app writes it. */
const dayBegins = (time: number) => new Date(`${dayText(time)}T00:00:00+08:00`).toISOString();

/** A new employee, who may have no account yet. */
type Joining = Pick<Person, 'userName' | 'phone' | 'sex' | 'deptId' | 'roleIds' | 'enterpriseId'> &
  Partial<Person>;

/** Creates the archive of a new employee on probation. */
export function openArchive(person: Joining, entry = Date.now()) {
  const { enterpriseId, userName, phone } = person;
  const archive: StoredArchive = {
    enterpriseId,
    workinformation: {
      id: newId('archive'),
      jobNumber: `YF${phone.slice(-5)}`,
      name: userName,
      phone,
      associatedId: person.id,
      associatedAccount: person.id && userName,
      employeeType: 'staff_type.YGLXZS',
      status: 'probation_period',
      entryTime: dayBegins(entry),
      probationPeriod: '3个月',
      estimateCorrectionTime: dayBegins(entry + 91 * day),
      isSuperintendent: 0,
      companyId: enterpriseId,
      companyName: companies.find(({ id }) => id === enterpriseId)?.fullName,
      createTime: Date.now(),
      ...postOf(person.deptId, person.roleIds),
    },
    personal: { id: newId('personal'), gender: person.sex === '1' ? '1' : '2' },
  };
  archives.push(archive);
  return archive;
}

/** What somebody earns on probation and after it, by their rank. */
export function salaryOf({ rank }: WorkInformation) {
  const level = Number(rank?.slice(1) ?? 4);
  return { trialSalary: String(level * 2000), wages: String(level * 2500) };
}

/** The employees in other states than "incumbency". The dictionary lacks the last state. */
const states = {
  probation_period: '陈宇 蒋子涵 罗嘉豪 郑浩然 曹睿 董天宇 潘晓东 叶舒涵 魏婷 夏雨荷 任建军 石磊',
  Internship: '邓思琪 杜若溪',
  suspension: '于洋',
  reemployed: '姚立新',
};
const stateOf = ({ userName, isLeave }: Person) =>
  isLeave === '1'
    ? 'quit'
    : (Object.entries(states).find(([, names]) => names.includes(userName))?.[0] ?? 'incumbency');

function openExample(person: Person, place: number) {
  const status = stateOf(person);
  const isOnProbation = status === 'probation_period';
  const entry = Date.now() - (isOnProbation ? 15 + place : 200 + ((place * 37) % 900)) * day;
  const archive = openArchive(person, entry);
  const { workinformation: work, personal } = archive;
  const begins = dayBegins(entry);
  const ends = dayBegins(entry + 1095 * day);

  Object.assign(work, {
    email: place % 4 ? `yf${person.phone.slice(-5)}@yunfan.example.com` : null,
    employeeType: status === 'Internship' ? 'staff_type.YGLXSXS' : 'staff_type.YGLXZS',
    status,
    officeLocation: place % 2 ? '滨江创新产业园 3 号楼 12 层' : '',
    rank: `P${4 + (place % 4)}`,
    correctionTime: isOnProbation ? null : work.estimateCorrectionTime,
    positiveEvaluation: isOnProbation ? '' : '试用期内按时完成各项工作，与同事配合良好，同意转正。',
    leaveDate: status === 'quit' ? dayBegins(Date.now() - place * day) : null,
    leaveReason: status === 'quit' ? '个人发展' : '',
    isSuperintendent: departments.some(({ changerId }) => changerId === person.id) ? 1 : 0,
    contractType: '1',
    contractStartTime: begins,
    contractEndTime: ends,
    presentContractStartTime: begins,
    presentContractEndTime: ends,
    term: '3年',
    renewalNumber: '1',
    bankCardNumber: `62220212020${person.phone.slice(-8)}`,
    bankOpen: '中国工商银行杭州滨江支行',
    createTime: Date.now() - place * day,
  } satisfies Partial<WorkInformation>);
  const { pictures, ...resume } = resumeOf(person.userName, place);
  const codes = { type: `${1 + (place % 2)}`, maritalStatus: `${1 + (place % 3)}`, fertilityStatus: '2' };
  Object.assign(archive, resume, { personal: { ...personal, ...resume.personal, ...codes } });
  filePictures(personal.id ?? '', pictures, 'ib_');
}
// One employee starts without an archive, so that somebody can create it.
people.filter(({ userName }) => userName !== '欧阳静怡').forEach(openExample);
