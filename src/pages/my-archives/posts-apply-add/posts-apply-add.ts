/*
 * Lets employees apply for another post, starting from the one they hold. `begun` looks up the
 * present work record by the signed-in user and maps it to the `old` fields and the applicant's
 * data. The department and position pickers write the `new` fields through the controls in
 * `newPost`. `save` compares the two positions before it sends anything.
 */
import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { EMPTY, filter, map } from 'rxjs';
import { departmentField, positionField } from '@/components/modal-department/department-fields';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { ReplacePostRecord, ReplacePostService } from '@/providers/replace-post-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { savedAlert } from '@/widgets/record-form/saved-alert';

const { required } = CustomValidators;

/** The form in which employees apply for another post. It is submitted at once. */
@Component({
  selector: 'page-posts-apply-add',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="新增调岗申请" />
    <app-record-form
      button="确定"
      [cards]="cards"
      [form]="form"
      [record]="begun"
      [save]="save"
      [saved]="saved"
    />
  `,
})
export class PostsApplyAdd {
  private readonly service = inject(ReplacePostService).adding;
  private readonly user = inject(AppConfigService).user;
  private readonly dialogs = inject(Dialogs);
  /**
   * Several required fields, such as `workinfoId`, `oldPositionId` and `oldDeptId`, have no row.
   * Only the loaded record can fill them, so a work record that lacks one of them leaves the form
   * invalid. The fields without a validator may stay empty and are still part of what is
   * submitted.
   */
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
  /**
   * Both pickers get this same object, so they work on the same four controls. It has to stand
   * after `form` and before `cards`, since class fields are initialised in the order in which they
   * are written.
   */
  private readonly newPost = {
    deptId: this.form.controls.newDeptId,
    deptName: this.form.controls.newDeptName,
    positionId: this.form.controls.newPositionId,
    positionName: this.form.controls.newPositionName,
  };
  /**
   * The rows of the new post are tied to the ids, which are the values the validators check; the
   * names are kept in controls of their own. The spread comes last, so a property given by the
   * helper wins over one written before it.
   */
  protected readonly cards: FieldRow<ReplacePostRecord>[][] = [
    [
      { key: 'applicant', label: '申请人', as: 'shown', tip: '请输入申请人' },
      { key: 'entryDate', label: '入职日期', as: 'shown' },
      { key: 'oldDeptName', label: '原部门', as: 'shown' },
      { key: 'oldPositionName', label: '原职位', as: 'shown', marked: true },
      { key: 'jobNumber', label: '工号', as: 'shown' },
      { key: 'newDeptId', label: '转入部门', ...departmentField(this.newPost) },
      { key: 'newPositionId', label: '转入职位', replaceOnly: true, ...positionField(this.newPost) },
      { key: 'replaceDate', label: '调岗日期', as: 'day' },
      { key: 'replaceReason', label: '调岗原因' },
    ],
  ];
  /**
   * The user is read when the load runs, not when the page is built, so a change of the active
   * enterprise counts at the next load. A missing enterprise is undefined in the query but an
   * empty text in the form, whose controls hold strings. An empty work record stops at the filter.
   * The old department is taken from the parent department of the work record.
   */
  protected readonly begun = new Loaded(
    () =>
      this.service
        .getWorkByUserId({
          associatedId: this.user().staffDto?.id ?? '',
          companyId: this.user().activeEnterpriseId ?? undefined,
        })
        .pipe(
          successful,
          filter(Boolean),
          map((work) => ({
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
          })),
        ),
    () => this.user().staffDto,
  );
  protected readonly saved = savedAlert();
  /**
   * Returns a stream in either case, since the caller expects one.
   */
  protected readonly save = () => {
    const application = this.form.getRawValue();
    // The positions are compared by name alone. With 会计 as both the old and the new name the alert
    // appears and nothing is sent, even if the department differs; from 会计 to 出纳 the application
    // is submitted.
    if (application.newPositionName !== application.oldPositionName) return this.service.submit(application);
    void this.dialogs.alert('转入职位已原职位一致');
    // Completes without emitting a value, so no reply reaches the caller that could be taken for a
    // saved application.
    return EMPTY;
  };
}
