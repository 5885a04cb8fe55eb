/*
 * Collects a new probation confirmation and sends it to the service. The applicant's fields are
 * not typed in: picking a person in a modal copies their id, name, department, position, job
 * number and entry time into the form. The cards only describe how the controls are shown, while
 * saving reads the form itself.
 */
import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText } from '@/kit/dates';
import { PageStack } from '@/navigation/page-stack';
import { PositiveForm, PositiveManageService } from '@/providers/positive-manage-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';

const { required } = CustomValidators;

/** The form in which somebody's probation is confirmed. */
@Component({
  selector: 'page-user-positive-add',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="新增转正" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [save]="save" />
  `,
})
export class UserPositiveAddPage {
  private readonly service = inject(PositiveManageService);
  private readonly stack = inject(PageStack);

  /**
   * `deptId` and `positionId` are required but have no row in the cards; only `selectPerson` fills
   * them. A new control that the person can't reach must be filled there, too, or be left
   * optional.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    id: null,
    personalId: ['', required],
    personalName: ['', required],
    deptName: ['', required],
    deptId: ['', required],
    positionName: ['', required],
    positionId: ['', required],
    frontMoney: ['', required],
    afterMoney: ['', required],
    entryTime: ['' as PositiveForm['entryTime'], required],
    correctionTime: ['', required],
    positiveEvaluation: '',
    achievementDescribe: '',
    remark: '',
    jobNumber: '',
    status: null,
  });
  protected readonly cards: FieldRow<PositiveForm>[][] = [
    [
      {
        key: 'personalId',
        label: '申请人',
        // The row is bound to the id, which is what gets validated, while `text` shows the name
        // that belongs to it.
        pick: () => this.selectPerson(),
        text: () => this.form.controls.personalName.value,
        replaceOnly: true,
      },
      { key: 'deptName', label: '部门', as: 'shown' },
      { key: 'positionName', label: '职位', as: 'shown' },
      { key: 'frontMoney', label: '转正前工资' },
      { key: 'afterMoney', label: '转正后工资' },
      {
        key: 'entryTime',
        label: '入职时间',
        as: 'shown',
        // The cast is needed because the type of the entry time is wider than text.
        text: (time) => dateText(time as string),
        tip: '请选择入职时间',
      },
      {
        key: 'correctionTime',
        label: '转正时间',
        as: 'day',
        // Read from the control each time, so picking another applicant moves the earliest
        // confirmation date along. An empty text becomes undefined, which leaves the field without
        // a minimum.
        min: () => dateText(this.form.controls.entryTime.value) || undefined,
      },
      { key: 'positiveEvaluation', label: '转正评价', as: 'area' },
      { key: 'achievementDescribe', label: '工作业绩结果描述', as: 'area' },
      { key: 'remark', label: '备注', as: 'area' },
    ],
  ];

  /**
   * Closing the modal without a result leaves the form alone. A result replaces all eight fields
   * together, so a new applicant never keeps the department or position of the previous one.
   */
  private async selectPerson() {
    const person = await this.stack.openModal('UserPositiveAddUserPage', {});
    if (!person) return;
    // Confirming the picker without a choice empties the applicant's fields.
    this.form.patchValue({
      personalId: person.id ?? '',
      personalName: person.name ?? '',
      deptName: person.deptName ?? '',
      deptId: person.deptId ?? '',
      positionName: person.positionName ?? '',
      positionId: person.positionId ?? '',
      jobNumber: person.jobNumber ?? '',
      entryTime: person.entryTime ?? '',
    });
  }

  /**
   * An arrow function keeps `this` when the template passes it on as an input. The raw value also
   * contains the controls without a row, such as `id` and `status`, which stay null for a new
   * record.
   */
  protected readonly save = () => this.service.addPositive(this.form.getRawValue());
}
