import type { FilterMap } from '@/kit/replies';
import type {
  HistoryRow,
  Person,
  Registration,
  SavedRegistration,
} from '@/pages/entry-register-manage/entry-register.service';
import type { PictureKind } from '@/pages/entry-register-manage/pictures';
import { day, dayText } from '../clock';
import { keepAttachments, storePicture } from '../files';
import { Newcomer, newcomers } from '../newcomers';
import { Filter, Refusal, matches, on, pageOf } from '../platform';

/** A registration, and the company that it is for. */
interface StoredRegistration extends Registration {
  companyId: string;
}

const pictureCodes: Record<PictureKind, string> = {
  photoachments: 'photo',
  iDPositiveachments: 'iDPositive',
  iDOppositeachments: 'iDOpposite',
  diplomaachments: 'diploma',
  degreeachments: 'degree',
  quitProveachments: 'quitProve',
};
const placeOf = (businessId: string, kind: PictureKind) => ({
  businessId,
  businessCode: pictureCodes[kind],
  typeCode: 'hrphoto',
});

const schools = ['浙江大学', '杭州电子科技大学', '中国计量大学现代科技学院', '西部民族师范学院继续教育分院'];
const majors = ['计算机科学与技术', '市场营销', '软件工程（移动应用开发方向）'];

function register({ name, isWoman, phone, companyId }: Newcomer, place: number): StoredRegistration {
  const number = String(place + 1).padStart(3, '0');
  const id = `registration-${number}`;
  const birth = Date.parse('1991-05-12') + place * 173 * day;
  const school = schools[place % schools.length];
  const major = majors[place % majors.length];

  keepAttachments(placeOf(id, 'photoachments'), [storePicture(name, 'person')]);
  if (place % 3 === 0)
    keepAttachments(placeOf(id, 'diplomaachments'), [
      storePicture('毕业证书', 'paper'),
      storePicture('学历认证报告', 'paper'),
      storePicture('成绩单', 'paper'),
    ]);

  return {
    companyId,
    personal: {
      id,
      name,
      personID: `330108${dayText(birth).replaceAll('-', '')}0${number}`,
      phone,
      email: place % 3 ? null : `newcomer${number}@yunfan.example.com`,
      personIDTime: dayText(Date.now() - 1500 * day),
      personIDendTime: dayText(Date.now() + 5805 * day),
      personIDAddress: '浙江省杭州市滨江区长河街道江南大道 588 号恒鑫大厦 2 单元 1703 室',
      birthDate: dayText(birth),
      gender: isWoman ? 2 : 1,
      type: 1 + (place % 2),
      domicile: '浙江杭州',
      nativePlace: '浙江',
      politicalOutlook: '群众',
      maritalStatus: 1 + (place % 3),
      fertilityStatus: 2,
      nation: name.includes('·') ? '维吾尔族' : '汉族',
      health: '1',
      height: String(160 + place),
      weight: '',
      // Some forms store the label, others the code.
      education: place % 4 === 1 ? '5' : '本科',
      graduationSchool: school,
      graduationTime: dayText(birth + 8200 * day),
      major: place % 4 ? major : null,
      contactsName: `${name.slice(0, 1)}建华`,
      relationship: '父亲',
      contactsPhone: '13605710086',
      currentAddress: '杭州市滨江区西兴街道',
      englishLevel: '3',
      computerLevel: '2',
      evaluate: place % 2 ? '' : '做事踏实，善于沟通。\n希望在新的岗位上继续学习。',
      completionStatus: '1',
      createTime: Date.now() - place * day,
      createName: '蔡雪梅',
    },
    listEducation: [
      {
        id: `${id}-education-1`,
        school,
        major,
        education: '4',
        certificate: '毕业证、学位证',
        startTime: dayText(birth + 6740 * day),
        endTime: dayText(birth + 8200 * day),
        formStudy: '全日制',
      },
    ],
    listWorkexperience: ['杭州西溪软件有限公司', '宁波海曙区智慧城市建设运营服务有限公司']
      .slice(place % 3)
      .map((company, index) => ({
        id: `${id}-job-${index + 1}`,
        company,
        dept: '项目一部',
        position: '专员',
        salary: '9000',
        startTime: dayText(birth + (8300 + index * 700) * day),
        endTime: dayText(birth + (8900 + index * 700) * day),
        reasonLeave: '个人发展',
        witnessContact: '王经理 13705718866',
      })),
    listFamilymember: [],
  };
}
const registrations = newcomers.map(register);

function registrationOf(id: string | null | undefined) {
  const registration = registrations.find(({ personal }) => personal.id === id);
  if (!registration) throw new Refusal('该入职登记不存在或已被删除');
  return registration;
}

on<Filter<FilterMap<Record<'name' | 'phone', string>>>>(
  'POST rest/hr/register_personal/list',
  ({ body, user }) => {
    const found = registrations
      .filter(({ companyId }) => companyId === user.record.activeEnterpriseId)
      .map(({ personal }) => personal)
      .filter((person) => matches(person, body.map));
    return pageOf(found, body);
  },
);

on('GET rest/hr/register_personalForApp/getPersonAnon', ({ query }) => registrationOf(query['id']));

/** Rows that say nothing are not kept, nor are those that were taken out. */
const rowsFrom = (id: string, details: readonly HistoryRow[], removed: readonly HistoryRow[]) =>
  details
    .filter((row) => Object.entries(row).some(([name, value]) => name !== 'id' && name !== 'defag' && value))
    .filter((row) => !removed.some((other) => other.id && other.id === row.id))
    .map((row, place) => ({ ...row, id: row.id || `${id}-${Date.now()}-${place}` }));

on<SavedRegistration>('POST rest/hr/register_personalForApp/addOrEditePersonAnon', ({ body, user }) => {
  const { personal, education, workexperience, familymember } = body;
  const known = personal.id ? registrationOf(personal.id) : undefined;
  const id = personal.id ?? `registration-${Date.now()}`;
  for (const kind of Object.keys(pictureCodes) as PictureKind[])
    keepAttachments(placeOf(id, kind), [...personal[kind]]);
  const registration: StoredRegistration = {
    companyId: known?.companyId ?? user.record.activeEnterpriseId,
    personal: { ...personal, id },
    listEducation: rowsFrom(id, education.details, body.deleteEducation),
    listWorkexperience: rowsFrom(id, workexperience.details, body.deleteWorkexperience),
    listFamilymember: rowsFrom(id, familymember.details, body.deleteFamilymember),
  };
  if (known) Object.assign(known, registration);
  else registrations.push(registration);
});

on<Person>('POST rest/hr/register_personalForApp/updateByid', ({ body }) => {
  Object.assign(registrationOf(body.id).personal, body);
});

on('GET rest/hr/register_personalForApp/deleteByIds', ({ query }) => {
  registrations.splice(registrations.indexOf(registrationOf(query['ids'])), 1);
});
