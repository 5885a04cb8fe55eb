/*
 * The form collects a post change: the person is picked, their current post is looked up on the
 * server, and the new post, date and reason are entered by hand. A given record fills the form at
 * the start and also decides whether the calls for editing or for adding are used. Saving first
 * asks whether to submit as well, then validates, compares the two positions and sends the whole
 * form. Once the reply is accepted, the alert about the save runs and its closing emits the
 * output.
 */
import { Component, OnInit, inject, input, output } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { departmentField, positionField } from '@/components/modal-department/department-fields';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText } from '@/kit/dates';
import { ifAny } from '@/kit/replies';
import { WorkInformation } from '@/kit/work-information';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { ReplacePostRecord, ReplacePostService, StoredPostChange } from '@/providers/replace-post-service';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { savedAlert } from '@/widgets/record-form/saved-alert';

const { required } = CustomValidators;

/**
 * Used twice: as the tip of the empty entry date, and as the alert when the lookup finds no work
 * information.
 */
const withoutArchive = '暂无员工档案，请添加';

/** The form of a post change. Emits `saved` once the person has closed the alert about the save. */
@Component({
  selector: 'app-post-change-form',
  imports: [FieldRows, IonContent, IonFooter],
  template: `
    <ion-content>
      <app-field-rows class="card" [form]="form" [rows]="rows" />
    </ion-content>
    <ion-footer class="actions">
      <button class="button primary" (click)="submit()">保存</button>
    </ion-footer>
  `,
  host: { style: 'display: contents' },
})
export class PostChangeForm implements OnInit {
  /** The application to change; left out for a new one. */
  readonly record = input<StoredPostChange>();
  readonly saved = output();
  private readonly service = inject(ReplacePostService);
  private readonly user = inject(AppConfigService).user;
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();
  private readonly check = inject(SubmitFormService);
  private readonly tellSaved = savedAlert({ leave: () => this.saved.emit() });

  /**
   * It holds more than the rows show. Ids, remark and status have no row of their own, but
   * getRawValue includes them, so the values of an edited record are sent back with the rest. The
   * old post and the job number are required yet not typed; they come from the record or the
   * lookup.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    id: null as string | null,
    applicant: ['', required],
    applicantId: '',
    entryDate: ['' as ReplacePostRecord['entryDate'], required],
    oldDeptName: ['', required],
    oldDeptId: ['', required],
    oldPositionName: ['', required],
    oldPositionId: ['', required],
    newDeptName: ['', required],
    newDeptId: ['', required],
    newPositionName: ['', required],
    newPositionId: ['', required],
    replaceDate: ['' as ReplacePostRecord['replaceDate'], required],
    replaceReason: ['', required],
    companyName: '',
    companyId: '',
    auditStatus: '' as ReplacePostRecord['auditStatus'],
    remark: '',
    workinfoId: '',
    jobNumber: ['', required],
  });
  /**
   * The department field and the position field are given these same control objects, so both work
   * on one state of the new post.
   */
  private readonly newPost = {
    deptId: this.form.controls.newDeptId,
    deptName: this.form.controls.newDeptName,
    positionId: this.form.controls.newPositionId,
    positionName: this.form.controls.newPositionName,
  };
  protected readonly rows: FieldRow<ReplacePostRecord>[] = [
    { key: 'applicant', label: '申请人', pick: () => this.selectStaffName(), replaceOnly: true },
    {
      key: 'entryDate',
      label: '入职日期',
      as: 'shown',
      text: (date) => dateText(date as string),
      tip: withoutArchive,
    },
    { key: 'oldDeptName', label: '原部门', as: 'shown' },
    { key: 'oldPositionName', label: '原职位', as: 'shown' },
    { key: 'jobNumber', label: '工号', as: 'shown' },
    { key: 'newDeptId', label: '转入部门', tip: '请选择部门', ...departmentField(this.newPost) },
    {
      key: 'newPositionId',
      label: '职位',
      replaceOnly: true,
      ...positionField(this.newPost, (deptId) => this.calls().positionList(deptId)),
    },
    { key: 'replaceDate', label: '调岗日期', as: 'day' },
    { key: 'replaceReason', label: '调岗原因', as: 'area' },
  ];

  ngOnInit() {
    // Nulls are dropped so that they don't replace the empty texts of the controls: { applicant:
    // 'A', remark: null } patches the applicant and leaves remark at ''. Without a record nothing
    // is patched.
    const known = Object.entries(this.record() ?? {}).filter(([, value]) => value !== null);
    this.form.patchValue(Object.fromEntries(known));
  }

  /**
   * Decided at each call, since the record input has no value yet while the fields of the class
   * are set up.
   */
  private calls() {
    return this.record() ? this.service.editing : this.service.adding;
  }

  private async selectStaffName() {
    // A modal closed without a choice gives no person, and the form keeps what it had.
    const [person] = (await this.stack.openModal('ShareUser', {})) ?? [];
    if (!person) return;
    this.form.patchValue({ applicantId: person.id, applicant: person.name });
    // Emptied before the call: if it fails, the data of the former applicant must not stay.
    this.fillIn({});
    this.calls()
      .getWorkByUserId({ associatedId: person.id, companyId: person.activeEnterpriseId })
      .pipe(ifAny)
      .subscribe((work) => {
        // Without work information the old post stays empty, and the required fields then keep the
        // form from being valid.
        if (work) this.fillIn(work);
        else this.tell(withoutArchive);
      });
  }

  /**
   * Writes every field of the current post, also those missing in the argument. An empty object
   * therefore clears the former data, while the new post, the date and the reason stay.
   */
  private fillIn(work: Partial<WorkInformation>) {
    this.form.patchValue({
      entryDate: dateText(work.entryTime),
      oldDeptName: work.parentDeptName ?? '',
      oldDeptId: work.parentDeptId ?? '',
      oldPositionName: work.positionName ?? '',
      oldPositionId: work.positionId ?? '',
      workinfoId: work.id ?? '',
      jobNumber: work.jobNumber ?? '',
    });
  }

  protected async submit() {
    const way = await this.dialogs.choose(
      [
        { label: '保存', isSubmitted: false },
        { label: '保存并提交', isSubmitted: true },
      ],
      '请选择操作',
    );
    // Closing the question without a choice sends nothing and leaves the form open.
    if (way) this.send(way.isSubmitted);
  }

  private send(isSubmitted: boolean) {
    if (!this.check.validate(this.form, this.rows)) return;
    // The user's active company replaces the one that came with the record.
    const application = { ...this.form.getRawValue(), companyId: this.user().activeEnterpriseId ?? '' };
    // Must follow the validation: two ids still empty would count as equal and bring up the wrong
    // message. The ids are compared, not the names, so positions of the same name in two
    // departments are accepted.
    if (application.newPositionId === application.oldPositionId) return this.tell('原职位与转入职位不可相同');
    const calls = this.calls();
    (isSubmitted ? calls.submit(application) : calls.save(application))
      .pipe(this.whenAccepted)
      .subscribe(this.tellSaved);
  }

  private tell(message: string) {
    void this.dialogs.alert(message);
  }
}
