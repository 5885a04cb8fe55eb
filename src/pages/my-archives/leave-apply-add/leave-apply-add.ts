/*
 * Lets employees hand in a resignation, with their work details filled in beforehand. `begun`
 * loads those details and shapes them like the form, `cards` describes the rows, and `save` turns
 * the form into the request. The record form widget receives all three and does the showing and
 * submitting.
 */
import { Component, computed, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { filter, map } from 'rxjs';
import { CodeLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { dayInChina } from '@/kit/dates';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { LeaveForm, MyArchivesService } from '../my-archives.service';

const { required } = CustomValidators;
const reasons: readonly CodeLabel<string>[] = [
  { code: 'A', label: '个人' },
  { code: 'B', label: '家庭' },
  { code: 'C', label: '自定义' },
];
/**
 * C has no entry on purpose of the lookup in `save`: a missing text there means that the typed
 * reason is used.
 */
const sentFor: Partial<Record<string, string>> = { A: '个人原因', B: '家庭原因' };

/** The form in which employees resign. */
@Component({
  selector: 'page-leave-apply-add',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="新增离职申请" />
    <app-record-form
      button="确定"
      [cards]="cards()"
      [form]="form"
      [record]="begun"
      [save]="save"
      [saved]="saved"
    />
  `,
})
export class LeaveApplyAdd {
  private readonly service = inject(MyArchivesService);
  /**
   * `id`, `personalId` and `status` are typed as '' and can hold nothing else, so they go out
   * empty with each new application.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    id: '' as const,
    personalId: '' as const,
    workinformationId: '',
    personalName: ['', required],
    deptName: ['', required],
    deptId: ['', required],
    positionName: ['', required],
    positionId: ['', required],
    entryTime: ['', required],
    leaveDate: ['', required],
    leaveReason: '',
    remark: '',
    status: '' as const,
    type: ['YGZTCZ', required],
    radioValue: 'A',
  });
  /**
   * `valueChanges` does not report the starting value, so the initial 'A' must match that of
   * `radioValue`.
   */
  private readonly reason = toSignal(this.form.controls.radioValue.valueChanges, { initialValue: 'A' });
  /**
   * The row for a typed reason exists just while C is chosen. Its control stays in the form either
   * way, so the text survives a change of mind.
   */
  protected readonly cards = computed((): FieldRow<LeaveForm>[][] => [
    [
      { key: 'personalName', label: '申请人', as: 'shown', tip: '请输入申请人' },
      { key: 'deptName', label: '部门', as: 'shown', tip: '请输入部门' },
      { key: 'positionName', label: '职位', as: 'shown' },
      { key: 'entryTime', label: '入职时间', as: 'day' },
      { key: 'leaveDate', label: '离职时间', as: 'day' },
      { key: 'type', label: '离职类型', as: 'shown', codes: DictConstants.leave_type },
      { key: 'radioValue', label: '离职原因', as: 'radio', codes: reasons, marked: true },
      ...(this.reason() === 'C'
        ? [{ key: 'leaveReason', label: '填写离职原因', placeholder: '请输入离职原因' } as const]
        : []),
      { key: 'remark', label: '备注' },
    ],
  ]);
  /**
   * An empty reply is filtered out and fills in nothing. Missing details become '', which
   * `required` can then catch. `leaveDate` is not among them, as the user has to pick it.
   */
  protected readonly begun = new Loaded(() =>
    this.service.get().pipe(
      successful,
      filter(Boolean),
      map((work) => ({
        workinformationId: work.id,
        personalName: work.name ?? '',
        deptName: work.deptName ?? '',
        deptId: work.deptId ?? '',
        positionName: work.positionName ?? '',
        positionId: work.positionId ?? '',
        entryTime: dayInChina(work.entryTime),
      })),
    ),
  );
  protected readonly saved = savedAlert();
  /**
   * An arrow function, because it is handed to the record form as a value and must keep its
   * `this`.
   */
  protected readonly save = () => {
    // With B chosen, 家庭原因 is sent even if something was typed under C before; with C the typed
    // text is sent.
    const resignation = this.form.getRawValue();
    return this.service.addQuit({
      ...resignation,
      leaveReason: sentFor[resignation.radioValue] ?? resignation.leaveReason,
    });
  };
}
