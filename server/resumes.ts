/*
 * Supplies made-up personal data for registrations and archives, and files the pictures of either
 * under a business id. The example data follows from a name and a running number: the number
 * shifts the date of birth, and the dates of study and work are counted in days from that birth,
 * so that they stay in a believable order. The remainders of the number decide which optional
 * parts are empty, so neighbouring examples show different gaps.
 */
import type { AttachmentRecord } from '@/kit/attachment';
import { PictureKind, pictureCodes } from '@/pages/entry-register-manage/pictures';
import { day, dayText } from './clock';
import { keepAttachments, storePicture } from './files';
import { newId, oneOf } from './platform';

/** Files the pictures of a registration or, with the prefix "ib_", of an archive. */
export function filePictures(
  businessId: string,
  pictures: Partial<Record<PictureKind, readonly AttachmentRecord[]>>,
  prefix = '',
) {
  // Goes through all known kinds, not just those in `pictures`, so `keepAttachments` is also
  // called with undefined for a kind that was not given.
  for (const kind of Object.keys(pictureCodes) as PictureKind[]) {
    const place = { businessId, businessCode: prefix + pictureCodes[kind], typeCode: 'hrphoto' };
    keepAttachments(place, pictures[kind]);
  }
}

const schools = ['浙江大学', '杭州电子科技大学', '中国计量大学现代科技学院', '西部民族师范学院继续教育分院'];
const majors = ['计算机科学与技术', '市场营销', '软件工程（移动应用开发方向）'];

/** The example data that registrations and archives have in common. */
export function resumeOf(name: string, place: number) {
  // Each place is born 137 days after the one before: place 10 comes 1370 days after place 0.
  const birth = Date.parse('1985-03-01') + place * 137 * day;
  const after = (days: number) => dayText(birth + days * day);
  const school = oneOf(schools, place);
  const major = oneOf(majors, place);
  // Place 0 has all three papers, place 1 the last two, place 2 only the last, and place 3 all
  // three again. The work experience below is cut the same way, but from two entries, so place 2
  // has none. Studies last from day 6740 to day 8200, the first job starts 100 days later, and
  // jobs of 600 days follow at intervals of 700.
  const papers = ['毕业证书', '学历认证报告', '成绩单'].slice(place % 3);
  return {
    pictures: {
      photoachments: [storePicture(name, 'person')],
      diplomaachments: papers.map((caption) => storePicture(caption, 'paper')),
    },
    personal: {
      personID: `330108${after(0).replaceAll('-', '')}${String(place + 1).padStart(4, '0')}`,
      personIDTime: dayText(Date.now() - 2000 * day),
      personIDendTime: dayText(Date.now() + 5305 * day),
      personIDAddress: '浙江省杭州市滨江区长河街道江南大道 588 号恒鑫大厦 2 单元 1703 室',
      birthDate: after(0),
      domicile: '浙江杭州',
      nativePlace: place % 5 ? '浙江' : null,
      politicalOutlook: '群众',
      nation: name.includes('·') ? '维吾尔族' : '汉族',
      education: place % 3 ? '本科' : '硕士',
      graduationSchool: school,
      graduationTime: after(8200),
      major: place % 4 ? major : null,
      contactsName: `${name.slice(0, 1)}建华`,
      relationship: '父亲',
      contactsPhone: '13605710086',
      evaluate: place % 2 ? '' : '做事踏实，善于沟通。\n希望在新的岗位上继续学习。',
    },
    listEducation: [
      {
        id: newId('education'),
        school,
        major,
        education: '本科',
        certificate: '毕业证、学位证',
        startTime: after(6740),
        endTime: after(8200),
        formStudy: '全日制',
      },
    ],
    listWorkexperience: ['杭州西溪软件有限公司', '宁波海曙区智慧城市建设运营服务有限公司']
      .slice(place % 3)
      .map((company, index) => ({
        id: newId('experience'),
        company,
        dept: '项目一部',
        position: '专员',
        salary: '9000',
        startTime: after(8300 + index * 700),
        endTime: after(8900 + index * 700),
        reasonLeave: '个人发展',
        witnessContact: '王经理 13705718866',
      })),
    // Some servers have no empty lists.
    listFamilymember: null,
  };
}
