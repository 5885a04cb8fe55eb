import { DataDictService } from '@/providers/data-dict-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { HistoryRow, Registration } from './entry-register.service';
import { newEducation, newJob, newRelative } from './registration-fields';

export interface History {
  caption: string;
  list: keyof Registration & `list${string}`;
  newRow: HistoryRow;
  /** The fields that must be filled in once a row holds any value. */
  required: readonly (keyof HistoryRow)[];
  rows: LabelRow<HistoryRow>[];
  /** Further rows, which the viewer folds and the form shows. */
  folded: LabelRow<HistoryRow>[];
}

/** The lists in a registration: schools, former jobs and relatives. */
export const historiesWith = (
  dictionary: DataDictService,
): Record<'education' | 'work' | 'family', History> => ({
  education: {
    caption: '教育经历',
    list: 'listEducation',
    newRow: newEducation,
    required: ['school', 'major', 'startTime', 'endTime', 'formStudy'],
    rows: [
      { label: '学校', key: 'school' },
      { label: '专业', key: 'major' },
      { label: '学历', key: 'education', codes: () => dictionary.getDataDicts('education') },
    ],
    folded: [
      { label: '证书', key: 'certificate' },
      { label: '开始时间', key: 'startTime', as: 'day' },
      { label: '结束时间', key: 'endTime', as: 'day' },
      { label: '就学形式', key: 'formStudy' },
    ],
  },
  work: {
    caption: '工作经历',
    list: 'listWorkexperience',
    newRow: newJob,
    required: ['company', 'startTime', 'endTime', 'salary', 'reasonLeave', 'witnessContact'],
    rows: [
      { label: '公司名称', key: 'company' },
      { label: '部门', key: 'dept' },
      { label: '职位', key: 'position' },
    ],
    folded: [
      { label: '开始时间', key: 'startTime', as: 'day' },
      { label: '结束时间', key: 'endTime', as: 'day' },
      { label: '薪资', key: 'salary' },
      { label: '证明人及联系方式', key: 'witnessContact' },
      { label: '离职原因', key: 'reasonLeave' },
    ],
  },
  family: {
    caption: '家庭成员',
    list: 'listFamilymember',
    newRow: newRelative,
    required: ['relationship', 'name', 'contactInformation'],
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
});
