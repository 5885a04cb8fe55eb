import { departmentField, positionField } from '@/components/modal-department/department-fields';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { entryForm, sexes } from './entry-form';
import { EntryManageRecord } from './entry-manage.service';

export const plannedFields: (keyof EntryManageRecord)[] = [
  'personnelName',
  'phone',
  'sex',
  'expectedEntryDate',
  'deptName',
  'deptId',
  'positionName',
  'positionId',
  'trialSalary',
  'wages',
];

/** The lines of the form for a planned entry, new or edited. */
export function plannedRows({ form }: ReturnType<typeof entryForm>): FieldRow<EntryManageRecord>[][] {
  return [
    [
      { key: 'personnelName', label: '姓名' },
      { key: 'phone', label: '手机号码', as: 'phone' },
      { key: 'companyName', label: '所属公司' },
      { key: 'sex', label: '性别', as: 'radio', codes: sexes },
      { key: 'deptId', label: '部门', ...departmentField(form.controls) },
      { key: 'positionId', label: '职位', replaceOnly: true, ...positionField(form.controls) },
      {
        key: 'trialSalary',
        label: '试用期工资(元)',
        placeholder: '请输入试用期工资',
        tip: '请输入试用期工资',
      },
      { key: 'wages', label: '转正后工资' },
      { key: 'expectedEntryDate', label: '预计入职日期', placeholder: '预计入职日期', as: 'day' },
      { key: 'remark', label: '备注' },
    ],
  ];
}
