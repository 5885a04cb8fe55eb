import { inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { Observable, map } from 'rxjs';
import { CodeLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { Outcome, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { EntryManageRecord, EntryManageService } from './entry-manage.service';

const { required } = CustomValidators;

export const sexes: readonly CodeLabel[] = [
  { code: 0, label: '男' },
  { code: 1, label: '女' },
];
export const entryStates: readonly CodeLabel[] = [
  { code: '0', label: '待入职' },
  { code: '1', label: '已入职' },
  { code: '2', label: '放弃入职' },
];

/** The sex of a planned entry. Any code but 0 is shown as a woman, also a missing one. */
export const sexOf = (sex: unknown) => (String(sex) === '0' ? '男' : '女');

/** The fields of a planned entry. Those that a form does not ask for are sent back as they came. */
function entryControls(...asked: (keyof EntryManageRecord)[]) {
  const rules = (field: keyof EntryManageRecord) => (asked.includes(field) ? [required] : []);
  return inject(NonNullableFormBuilder).group({
    id: '',
    personnelName: ['', rules('personnelName')],
    phone: ['', asked.includes('phone') ? [CustomValidators.phone, required] : []],
    sex: [0 as EntryManageRecord['sex'], rules('sex')],
    expectedEntryDate: ['' as EntryManageRecord['expectedEntryDate'], rules('expectedEntryDate')],
    actualEntryDate: ['' as EntryManageRecord['actualEntryDate'], rules('actualEntryDate')],
    deptName: ['', rules('deptName')],
    deptId: ['', rules('deptId')],
    positionName: ['', rules('positionName')],
    positionId: ['', rules('positionId')],
    trialSalary: ['', rules('trialSalary')],
    wages: ['', rules('wages')],
    companyName: '',
    companyId: '',
    status: '' as EntryManageRecord['status'],
    remark: '',
    wagesBak: '' as unknown,
    trialSalaryBak: '' as unknown,
    giveUpEntryReason: ['', rules('giveUpEntryReason')],
  });
}

interface EntryFormOptions {
  /** The entry that the form is about; a new one has none. */
  id?: () => string;
  asked: (keyof EntryManageRecord)[];
  question: string;
  save: (service: EntryManageService, entry: EntryManageRecord) => Observable<Outcome>;
}

/** What the forms about a planned entry share: they ask before they save, and return to the list afterwards. */
export function entryForm({ id, asked, question, save }: EntryFormOptions) {
  const service = inject(EntryManageService);
  const stack = inject(PageStack);
  const form = entryControls(...asked);
  return {
    form,
    record:
      id &&
      new Loaded(
        () =>
          service.entryManageGet(id()).pipe(
            successful,
            // A record without a sex would otherwise be saved as a man's.
            map((entry) => entry && { sex: null, ...entry }),
          ),
        id,
      ),
    question,
    save: () => save(service, form.getRawValue()),
    saved: savedAlert({
      message: '操作成功',
      leave: () => stack.popTo('EntryManagePage'),
    }),
  };
}

const day = (time: unknown) => dateText(time as string);

/** Read-only lines, which stand above the fields of a form. */
export const knownRows = {
  personnelName: { key: 'personnelName', label: '姓名', as: 'shown' },
  phone: { key: 'phone', label: '手机号码', as: 'shown' },
  companyName: { key: 'companyName', label: '所属公司', as: 'shown' },
  sex: { key: 'sex', label: '性别', as: 'shown', text: sexOf },
  deptName: { key: 'deptName', label: '部门', as: 'shown' },
  positionName: { key: 'positionName', label: '职位', as: 'shown' },
  expectedEntryDate: { key: 'expectedEntryDate', label: '预计入职日期', as: 'shown', text: day },
  actualEntryDate: { key: 'actualEntryDate', label: '实际入职日期', as: 'shown', text: day },
  status: { key: 'status', label: '状态', as: 'shown', codes: entryStates },
  remark: { key: 'remark', label: '备注', as: 'shown' },
} satisfies Partial<Record<keyof EntryManageRecord, FieldRow<EntryManageRecord>>>;
