import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText } from '@/kit/dates';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { PositiveForm, PositiveManageService } from '@/providers/positive-manage-service';
import { SubmitFormService } from '@/providers/submit-form-service';
import { ToastMessageService } from '@/providers/toast-message-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';

const { required } = CustomValidators;

/** The form in which somebody's probation is confirmed. */
@Component({
  selector: 'page-user-positive-add',
  imports: [FieldRows, IonContent, IonFooter, PageHeader],
  template: `
    <ion-header pageTitle="新增转正" />
    <ion-content><app-field-rows class="card" [form]="form" [rows]="rows" /></ion-content>
    <ion-footer class="actions"><button class="button primary" (click)="save()">保存</button></ion-footer>
  `,
})
export class UserPositiveAddPage {
  private readonly service = inject(PositiveManageService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly submit = inject(SubmitFormService);
  private readonly toasts = inject(ToastMessageService);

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
  protected readonly rows: FieldRow<PositiveForm>[] = [
    {
      key: 'personalId',
      label: '申请人',
      pick: () => this.selectPerson(),
      text: () => this.form.controls.personalName.value,
      replaceOnly: true,
    },
    { key: 'deptName', label: '部门', as: 'shown' },
    { key: 'positionName', label: '职位', as: 'shown' },
    { key: 'frontMoney', label: '转正前工资', as: 'decimal' },
    { key: 'afterMoney', label: '转正后工资', as: 'decimal' },
    {
      key: 'entryTime',
      label: '入职时间',
      as: 'shown',
      text: (time) => dateText(time as string),
      tip: '请选择入职时间',
    },
    {
      key: 'correctionTime',
      label: '转正时间',
      as: 'day',
      min: () => dateText(this.form.controls.entryTime.value) || undefined,
    },
    { key: 'positiveEvaluation', label: '转正评价', as: 'area' },
    { key: 'achievementDescribe', label: '工作业绩结果描述', as: 'area' },
    { key: 'remark', label: '备注', as: 'area' },
  ];

  private async selectPerson() {
    const person = await this.stack.openModal('UserPositiveAddUserPage', {});
    if (!person) return;
    // A picker that was confirmed without a choice takes the applicant away again.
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

  protected save() {
    if (!this.submit.validate(this.form)) return;
    this.service.addPositive(this.form.getRawValue()).subscribe(({ status, message }) => {
      if (status !== 0) return void (message && this.dialogs.alert(message));
      this.toasts.showInfo('C00002');
      void this.stack.pop();
    });
  }
}
