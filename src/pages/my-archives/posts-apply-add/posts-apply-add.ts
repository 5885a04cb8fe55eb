import { Component, OnInit, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { filter, tap } from 'rxjs';
import { departmentField, positionField } from '@/components/modal-department/department-fields';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText, dayInChina } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { ReplacePostRecord, ReplacePostService } from '@/providers/replace-post-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { OwnForm } from '../own-form/own-form';

const { required } = CustomValidators;

/** The form in which employees apply for another post. It is submitted at once. */
@Component({
  selector: 'page-posts-apply-add',
  imports: [OwnForm],
  template: `
    <app-own-form
      pageTitle="新增调岗申请"
      [begun]="begun"
      [form]="form"
      [rows]="rows"
      [fault]="fault"
      [save]="save"
    />
  `,
})
export class PostsApplyAdd implements OnInit {
  private readonly service = inject(ReplacePostService).adding;
  private readonly user = inject(AppConfigService).user;
  protected readonly form = inject(NonNullableFormBuilder).group({
    applicantId: ['', required],
    applicant: ['', required],
    auditStatus: '',
    companyId: '',
    companyName: '',
    id: '',
    remark: '',
    jobNumber: ['', required],
    workinfoId: ['', required],
    oldPositionId: ['', required],
    oldPositionName: '',
    oldDeptId: ['', required],
    oldDeptName: ['', required],
    newDeptId: ['', required],
    newDeptName: ['', required],
    newPositionId: ['', required],
    newPositionName: '',
    replaceDate: ['', required],
    replaceReason: ['', required],
    entryDate: ['', required],
  });
  protected readonly rows: FieldRow<ReplacePostRecord>[] = [
    { key: 'applicant', label: '申请人', as: 'shown', tip: '请输入申请人' },
    {
      key: 'entryDate',
      label: '入职日期',
      as: 'shown',
      text: () => dayInChina(this.begun.value()?.entryTime).slice(0, 10),
    },
    { key: 'oldDeptName', label: '原部门', as: 'shown' },
    { key: 'oldPositionName', label: '原职位', as: 'shown' },
    { key: 'jobNumber', label: '工号', as: 'shown' },
    {
      key: 'newDeptId',
      label: '转入部门',
      ...departmentField(
        { deptId: this.form.controls.newDeptId, deptName: this.form.controls.newDeptName },
        // A position belongs to its department.
        { changed: () => this.form.patchValue({ newPositionId: '', newPositionName: '' }) },
      ),
    },
    {
      key: 'newPositionId',
      label: '转入职位',
      replaceOnly: true,
      ...positionField({
        deptId: this.form.controls.newDeptId,
        positionId: this.form.controls.newPositionId,
        positionName: this.form.controls.newPositionName,
      }),
    },
    { key: 'replaceDate', label: '调岗日期', as: 'day' },
    { key: 'replaceReason', label: '调岗原因' },
  ];
  protected readonly begun = new Loaded(
    () =>
      this.service
        .getWorkByUserId({
          associatedId: this.user().staffDto?.id ?? '',
          companyId: this.user().activeEnterpriseId ?? undefined,
        })
        .pipe(
          successful(),
          filter(Boolean),
          tap((work) =>
            this.form.patchValue({
              applicantId: work.associatedId ?? '',
              applicant: work.name ?? '',
              companyId: this.user().activeEnterpriseId ?? '',
              jobNumber: work.jobNumber ?? '',
              workinfoId: work.id,
              oldPositionId: work.positionId ?? '',
              oldPositionName: work.positionName ?? '',
              oldDeptId: work.parentDeptId ?? '',
              oldDeptName: work.parentDeptName ?? '',
              entryDate: dateText(work.entryTime),
            }),
          ),
        ),
    () => this.user().staffDto,
  );
  protected readonly fault = () => {
    const { oldPositionName, newPositionName } = this.form.getRawValue();
    return oldPositionName === newPositionName ? '转入职位已原职位一致' : undefined;
  };
  protected readonly save = () => this.service.submit(this.form.getRawValue());

  ngOnInit() {
    this.begun.load();
  }
}
