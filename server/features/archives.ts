import type { FilterMap } from '@/kit/replies';
import type { WorkInformation } from '@/kit/work-information';
import type {
  ArchiveFilter,
  ArchiveSaveBody,
  EmployeeArchive,
  PictureKind,
} from '@/pages/user-archives/user-archives.service';
import { day, dayText } from '../clock';
import { keepAttachments, storePicture } from '../files';
import { Filter, Outcome, Refusal, matches, on, pageOf } from '../platform';
import { Person, departments, people, positions } from './organisation';

/** What is kept of an employee, and the company that keeps it. */
interface StoredArchive extends EmployeeArchive {
  enterpriseId: string;
}

const pictureCodes: Record<PictureKind, string> = {
  photoachments: 'ib_photo',
  iDPositiveachments: 'ib_iDPositive',
  iDOppositeachments: 'ib_iDOpposite',
  diplomaachments: 'ib_diploma',
  degreeachments: 'ib_degree',
  quitProveachments: 'ib_quitProve',
};
const placeOf = (personalId: string, kind: PictureKind) => ({
  businessId: personalId,
  businessCode: pictureCodes[kind],
  typeCode: 'hrphoto',
});

/** The first moment of a day, by the clock of the parks, the way that the app writes it. */
const dayBegins = (time: number) => new Date(`${dayText(time)}T00:00:00+08:00`).toISOString();

const schools = ['浙江大学', '杭州电子科技大学', '中国计量大学现代科技学院', '宁波工程学院'];
const majors = ['计算机科学与技术', '市场营销', '人力资源管理', '软件工程（移动应用开发方向）'];
const states = [
  'incumbency',
  'incumbency',
  'probation_period',
  'Internship',
  'incumbency',
  'suspension',
  'quit',
];

function openArchive(person: Person, place: number): StoredArchive {
  const number = String(place + 1).padStart(4, '0');
  const department = departments.find(({ id }) => id === person.deptId);
  const above = departments.find(({ id }) => id === department?.parentId);
  const both = [department, above].filter((one) => !!one);
  const entry = Date.now() - (30 + (Number(person.phone.slice(-3)) % 900)) * day;
  const status = states[place % states.length];
  const isOnProbation = status === 'probation_period';
  const birth = Date.parse('1985-03-01') + place * 137 * day;
  const personalId = `personal-${number}`;

  const photo = storePicture(person.userName, 'person');
  keepAttachments(placeOf(personalId, 'photoachments'), [photo]);
  if (place % 3 === 0)
    keepAttachments(placeOf(personalId, 'diplomaachments'), [
      storePicture('毕业证书', 'paper'),
      storePicture('学历认证报告', 'paper'),
    ]);

  return {
    enterpriseId: person.enterpriseId,
    workinformation: {
      id: `archive-${number}`,
      jobNumber: `YF${person.phone.slice(-5)}`,
      name: person.userName,
      phone: person.phone,
      email: place % 4 ? `yf${person.phone.slice(-5)}@yunfan.example.com` : null,
      parentDeptId: both.map(({ id }) => id).join(','),
      parentDeptName: both.map(({ deptName }) => deptName).join(','),
      deptId: person.deptId,
      deptName: department?.deptName,
      positionId: person.roleIds,
      positionName: positions.find(({ id }) => id === person.roleIds)?.roleName,
      associatedId: person.id,
      associatedAccount: person.userName,
      employeeType: status === 'Internship' ? 'staff_type.YGLXSXS' : 'staff_type.YGLXZS',
      status,
      officeLocation: place % 2 ? '滨江创新产业园 3 号楼 12 层' : '',
      rank: `P${4 + (place % 4)}`,
      entryTime: dayBegins(entry),
      probationPeriod: '3个月',
      estimateCorrectionTime: dayBegins(entry + 91 * day),
      correctionTime: isOnProbation ? null : dayBegins(entry + 91 * day),
      positiveEvaluation: isOnProbation ? '' : '试用期内按时完成各项工作，与同事配合良好，同意转正。',
      isSuperintendent: department?.changerId === person.id ? 1 : 0,
      companyName: '杭州云帆信息技术有限公司',
      contractType: '1',
      contractStartTime: dayBegins(entry),
      contractEndTime: dayBegins(entry + 1095 * day),
      presentContractStartTime: dayBegins(entry),
      presentContractEndTime: dayBegins(entry + 1095 * day),
      term: '3年',
      renewalNumber: '1',
      bankCardNumber: `62220212020${person.phone.slice(-8)}`,
      bankOpen: '中国工商银行杭州滨江支行',
      createTime: Date.now() - place * day,
    },
    personal: {
      id: personalId,
      personID: `330108${dayText(birth).replaceAll('-', '')}${number}`,
      personIDTime: dayBegins(Date.now() - 2000 * day),
      personIDendTime: dayBegins(Date.now() + 5305 * day),
      personIDAddress: '浙江省杭州市滨江区长河街道江南大道 588 号',
      birthDate: dayBegins(birth),
      gender: person.sex === '1' ? '1' : '2',
      type: place % 2 ? '1' : '2',
      domicile: '浙江杭州',
      nativePlace: place % 5 ? '浙江' : null,
      politicalOutlook: '群众',
      maritalStatus: place % 2 ? '1' : '2',
      fertilityStatus: '2',
      education: place % 3 ? '本科' : '硕士',
      graduationSchool: schools[place % schools.length],
      graduationTime: dayBegins(birth + 8200 * day),
      major: majors[place % majors.length],
      evaluate: place % 2 ? '' : '做事踏实，善于沟通，能承受一定的工作压力。',
      contactsName: `${person.userName.slice(0, 1)}建华`,
      relationship: '父亲',
      contactsPhone: '13605710086',
    },
    listEducation: [
      {
        id: `education-${number}`,
        school: schools[place % schools.length],
        major: majors[place % majors.length],
        education: place % 3 ? '本科' : '硕士',
        certificate: '毕业证、学位证',
        startTime: dayBegins(birth + 6700 * day),
        endTime: dayBegins(birth + 8200 * day),
        formStudy: '全日制',
      },
    ],
    listWorkexperience: ['杭州西溪软件有限公司', '宁波海曙区智慧城市建设运营服务有限公司']
      .slice(place % 3)
      .map((company, index) => ({
        id: `experience-${number}-${index}`,
        company,
        dept: '项目一部',
        position: '专员',
        salary: index ? null : '9000',
        startTime: dayBegins(birth + (8300 + index * 700) * day),
        endTime: dayBegins(birth + (8900 + index * 700) * day),
        reasonLeave: '个人发展',
        witnessContact: '王经理 13705718866',
      })),
    listFamilymember:
      place % 2
        ? []
        : [{ id: `family-${number}`, relationship: '父亲', name: '建华', age: 58, workunit: '已退休' }],
  };
}

/** Everybody has one but who has only just come. */
export const archives = people.filter(({ userName }) => userName !== '欧阳静怡').map(openArchive);

const isThere = (archive: StoredArchive | undefined) => {
  if (!archive) throw new Refusal('该档案不存在或已被删除');
  return archive;
};
const archiveWith = (id: string | null | undefined) =>
  archives.find(({ workinformation }) => workinformation.id === id);

/** What the archive says of somebody's work. */
export const workOf = (personId: string): WorkInformation | undefined =>
  archives.find(({ workinformation }) => workinformation.associatedId === personId)?.workinformation;

for (const call of ['workinformation/getByUserId', 'workinformationForApp/getByUserId'])
  on<{ associatedId: string }>(`POST rest/hr/${call}`, ({ body }) => workOf(body.associatedId));

on<Filter<FilterMap<ArchiveFilter>>>('POST rest/hr/workinformation/list', ({ body, user }) => {
  const found = archives
    .filter(({ enterpriseId }) => enterpriseId === user.record.activeEnterpriseId)
    .map(({ workinformation }) => workinformation)
    .filter((work) => matches(work, body.map));
  return pageOf(found, body);
});

on('GET rest/hr/personal/getPerson', ({ query }) => isThere(archiveWith(query['id'])));

on<ArchiveSaveBody>('POST rest/hr/personal/addOrEditePerson', ({ body, user }) => {
  const { personal, workinformation, education, workexperience, familymember } = body;
  const { jobNumber, id } = workinformation;
  // What is wrong with an archive is told by the message alone.
  if (archives.some(({ workinformation: other }) => other.jobNumber === jobNumber && other.id !== id))
    return new Outcome(0, '该工号已被使用');

  const number = String(Date.now());
  const known = id ? isThere(archiveWith(id)) : undefined;
  const personalId = personal.id ?? `personal-${number}`;
  const archive: StoredArchive = {
    enterpriseId: known?.enterpriseId ?? user.record.activeEnterpriseId,
    workinformation: { ...workinformation, id: id ?? `archive-${number}` },
    personal: { ...personal, id: personalId },
    listEducation: education.details,
    listWorkexperience: workexperience.details,
    listFamilymember: familymember.details,
  };
  for (const kind of Object.keys(pictureCodes) as PictureKind[])
    keepAttachments(placeOf(personalId, kind), [...personal[kind]]);
  if (known) Object.assign(known, archive);
  else archives.push(archive);
  return undefined;
});

on('GET rest/hr/workinformation/deleteByIds', ({ query }) => {
  const place = archives.findIndex(({ workinformation }) => workinformation.id === query['ids']);
  if (place >= 0) archives.splice(place, 1);
  return place >= 0 ? 0 : 1;
});
