import type { WorkInformation } from '@/kit/work-information';
import { newId } from './platform';
import type { EmployeeArchive, PictureKind } from '@/pages/user-archives/user-archives.service';
import { Account, companies } from './accounts';
import { day, dayText } from './clock';
import { keepAttachments, storePicture } from './files';
import { Person, departments, people, positions, staffRecordOf } from './staff';

/** What is kept of an employee, and the company that keeps it. */
export interface StoredArchive extends EmployeeArchive {
  enterpriseId: string;
}
export const archives: StoredArchive[] = [];

export const pictureCodes: Record<PictureKind, string> = {
  photoachments: 'ib_photo',
  iDPositiveachments: 'ib_iDPositive',
  iDOppositeachments: 'ib_iDOpposite',
  diplomaachments: 'ib_diploma',
  degreeachments: 'ib_degree',
  quitProveachments: 'ib_quitProve',
};
export const placeOf = (personalId: string, kind: PictureKind) => ({
  businessId: personalId,
  businessCode: pictureCodes[kind],
  typeCode: 'hrphoto',
});

/** The archive of somebody on the staff; one that nobody has linked to an account belongs to none. */
export const archiveOf = (personId: string | undefined) =>
  archives.find(({ workinformation }) => personId && workinformation.associatedId === personId);
export const ownArchive = ({ record }: Account) => archiveOf(staffRecordOf(record)?.id);

/** Gives somebody a post, in the archive and on the staff. */
export function appoint(work: WorkInformation, deptId: string, positionId: string) {
  const department = departments.find(({ id }) => id === deptId);
  const above = departments.find(({ id }) => id === department?.parentId);
  const both = [department, above].filter((one) => !!one);
  Object.assign(work, {
    parentDeptId: both.map(({ id }) => id).join(','),
    parentDeptName: both.map(({ deptName }) => deptName).join(','),
    deptId,
    deptName: department?.deptName,
    positionId,
    positionName: positions.find(({ id }) => id === positionId)?.roleName,
  } satisfies Partial<WorkInformation>);
  const person = people.find(({ id }) => id === work.associatedId);
  if (person) Object.assign(person, { deptId, roleIds: positionId } satisfies Partial<Person>);
}

/** The first moment of a day, by the clock of the parks, the way that the app writes it. */
const dayBegins = (time: number) => new Date(`${dayText(time)}T00:00:00+08:00`).toISOString();

/** Who joins a company: they may have no account there yet. */
type Joining = Pick<Person, 'userName' | 'phone' | 'sex' | 'deptId' | 'roleIds' | 'enterpriseId'> &
  Partial<Person>;

/** Opens the archive of somebody whose probation begins. */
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
    },
    personal: { id: newId('personal'), gender: person.sex === '1' ? '1' : '2' },
  };
  appoint(archive.workinformation, person.deptId, person.roleIds);
  archives.push(archive);
  return archive;
}

/** What somebody earns on probation and after it, by their rank. */
export function salaryOf({ rank }: WorkInformation) {
  const level = Number(rank?.slice(1) ?? 4);
  return { trialSalary: String(level * 2000), wages: String(level * 2500) };
}

/** Who is no regular member of the staff. The last state is in no vocabulary. */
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

const schools = ['浙江大学', '杭州电子科技大学', '中国计量大学现代科技学院', '宁波工程学院'];
const majors = ['计算机科学与技术', '市场营销', '人力资源管理', '软件工程（移动应用开发方向）'];

function openExample(person: Person, place: number) {
  const status = stateOf(person);
  const isOnProbation = status === 'probation_period';
  const entry = Date.now() - (isOnProbation ? 15 + place : 200 + ((place * 37) % 900)) * day;
  const archive = openArchive(person, entry);
  const { workinformation: work, personal } = archive;
  const birth = Date.parse('1985-03-01') + place * 137 * day;
  const school = schools[place % schools.length];
  const major = majors[place % majors.length];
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
  Object.assign(personal, {
    personID: `330108${dayText(birth).replaceAll('-', '')}${String(place + 1).padStart(4, '0')}`,
    personIDTime: dayBegins(Date.now() - 2000 * day),
    personIDendTime: dayBegins(Date.now() + 5305 * day),
    personIDAddress: '浙江省杭州市滨江区长河街道江南大道 588 号',
    birthDate: dayBegins(birth),
    type: place % 2 ? '1' : '2',
    domicile: '浙江杭州',
    nativePlace: place % 5 ? '浙江' : null,
    politicalOutlook: '群众',
    maritalStatus: place % 2 ? '1' : '2',
    fertilityStatus: '2',
    education: place % 3 ? '本科' : '硕士',
    graduationSchool: school,
    graduationTime: dayBegins(birth + 8200 * day),
    major,
    evaluate: place % 2 ? '' : '做事踏实，善于沟通，能承受一定的工作压力。',
    contactsName: `${person.userName.slice(0, 1)}建华`,
    relationship: '父亲',
    contactsPhone: '13605710086',
  } satisfies EmployeeArchive['personal']);
  archive.listEducation = [
    {
      id: newId('education'),
      school,
      major,
      education: place % 3 ? '本科' : '硕士',
      certificate: '毕业证、学位证',
      startTime: dayBegins(birth + 6700 * day),
      endTime: dayBegins(birth + 8200 * day),
      formStudy: '全日制',
    },
  ];
  archive.listWorkexperience = ['杭州西溪软件有限公司', '宁波海曙区智慧城市建设运营服务有限公司']
    .slice(place % 3)
    .map((company, index) => ({
      id: newId('experience'),
      company,
      dept: '项目一部',
      position: '专员',
      salary: index ? null : '9000',
      startTime: dayBegins(birth + (8300 + index * 700) * day),
      endTime: dayBegins(birth + (8900 + index * 700) * day),
      reasonLeave: '个人发展',
      witnessContact: '王经理 13705718866',
    }));
  // Some servers have no empty lists.
  archive.listFamilymember =
    place % 2
      ? null
      : [{ id: newId('family'), relationship: '父亲', name: '建华', age: 58, workunit: '已退休' }];

  keepAttachments(placeOf(personal.id ?? '', 'photoachments'), [storePicture(person.userName, 'person')]);
  if (place % 3 === 1)
    keepAttachments(placeOf(personal.id ?? '', 'diplomaachments'), [
      storePicture('毕业证书', 'paper'),
      storePicture('学历认证报告', 'paper'),
    ]);
}
// Everybody has one but her: nobody has made it yet.
people.filter(({ userName }) => userName !== '欧阳静怡').forEach(openExample);
