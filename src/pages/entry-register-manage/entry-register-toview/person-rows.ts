import { knownLabel } from '@/kit/code-label';
import { DataDictService } from '@/providers/data-dict-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { Person } from '../entry-register.service';
import { maritalStates } from '../registration-fields';

interface PersonRows {
  /** Cards on slides beside each other. */
  cards: LabelRow<Person>[][];
  sections: { title: string; rows: LabelRow<Person>[] }[];
}

const isOne = (value: unknown) => String(value) === '1';

/** The personal data in a registration. */
export function personRows(dictionary: DataDictService): PersonRows {
  const codes = (name: string) => () => dictionary.getDataDicts(name);
  return {
    cards: [
      [
        { label: '姓名', key: 'name' },
        { label: '英文名', key: 'englishName' },
        { label: '电话号码', key: 'phone' },
        { label: '身份证号码', key: 'personID' },
        { label: '身份证有效开始日期', key: 'personIDTime', as: 'day' },
        { label: '身份证有效截止日期', key: 'personIDendTime', as: 'day' },
        { label: '出生日期', key: 'birthDate', as: 'day' },
        { label: '性别', text: ({ gender }) => (isOne(gender) ? '男' : '女') },
        { label: '身份证地址', key: 'personIDAddress' },
      ],
      [
        { label: '户籍类型', text: ({ type }) => (isOne(type) ? '城市户口' : '非城市户口') },
        { label: '户籍地', key: 'domicile' },
        { label: '籍贯', key: 'nativePlace' },
        { label: '政治面貌', key: 'politicalOutlook' },
        { label: '婚姻状况', key: 'maritalStatus', codes: maritalStates, missing: '' },
        { label: '生育状态', text: ({ fertilityStatus }) => (isOne(fertilityStatus) ? '已生育' : '未生育') },
        { label: '民族', key: 'nation' },
        { label: '健康状况', key: 'health', codes: codes('healthy_type') },
      ],
      [
        { label: '邮箱', key: 'email' },
        { label: 'QQ', key: 'qq' },
        { label: '微信号', key: 'weChat' },
        { label: '现住地址', key: 'currentAddress' },
        { label: '身高', key: 'height' },
        { label: '体重', key: 'weight' },
        { label: '英语等级', key: 'englishLevel', codes: codes('english_level') },
        { label: '计算机等级', key: 'computerLevel', codes: codes('computer_level') },
        { label: '个人特长', key: 'specialty' },
      ],
    ],
    sections: [
      {
        title: '学历信息',
        rows: [
          {
            label: '最高学历',
            text: ({ education }) => knownLabel(education, dictionary.getDataDicts('education')),
          },
          { label: '毕业院校', key: 'graduationSchool' },
          { label: '毕业时间', key: 'graduationTime', as: 'day' },
          { label: '所学专业', key: 'major' },
        ],
      },
      {
        title: '紧急联系人信息',
        rows: [
          { label: '紧急联系人姓名', key: 'contactsName' },
          { label: '紧急联系人关系', key: 'relationship' },
          { label: '紧急联系人电话', key: 'contactsPhone' },
        ],
      },
    ],
  };
}
