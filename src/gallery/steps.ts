/*
 * Leads through three steps: a form with departments and a position, a list of jobs, and a JSON
 * output of both. `steps` holds which step is shown and how far the user has come; titles, slides
 * and buttons all read it and move through it. The second and third slide are created only once
 * their step is reached. The job list is bound both ways to `jobs`, from which `total` is derived,
 * and lines taken out of it are collected in `removed`.
 */
import { JsonPipe } from '@angular/common';
import { Component, computed, inject, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { departmentField, positionField } from '@/components/modal-department/department-fields';
import { SearchControl, editRow } from '@/components/search-content/search-control';
import { CustomValidators } from '@/kit/custom-validators';
import { GatedSteps } from '@/kit/gated-steps';
import { PageStack } from '@/navigation/page-stack';
import { SubmitFormService } from '@/providers/submit-form-service';
import { EditableLines } from '@/widgets/editable-lines/editable-lines';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Slides } from '@/widgets/slides/slides';
import { StepTitles } from '@/widgets/slides/step-titles';

interface Job {
  id: string;
  company: string | null;
  position: string | null;
  startTime: string | null;
  salary: string | null;
  reasonLeave: string | null;
}
/**
 * The blank that a new job starts from. It is shared by all additions, so it has to be copied and
 * not changed.
 */
const newJob: Job = { id: '', company: '', position: '', startTime: '', salary: '', reasonLeave: '' };
/**
 * Leaving `id` out of the type keeps it from being offered as a control. `reasonLeave` could be
 * offered but is not, although the list shows it among the folded rows.
 */
const jobControls: SearchControl<Omit<Job, 'id'>>[] = [
  { key: 'company', text: '公司名称', type: 'text' },
  { key: 'position', text: '职位', type: 'text' },
  { key: 'startTime', text: '开始时间', type: 'startTime' },
  { key: 'salary', text: '薪资', type: 'text' },
];

/** A form in steps: a department with its positions, lines that are edited one by one, and what came of it. */
@Component({
  selector: 'page-steps',
  imports: [EditableLines, FieldRows, IonContent, IonFooter, JsonPipe, PageHeader, Slides, StepTitles],
  template: `
    <ion-header pageTitle="新增员工档案" />
    <app-step-titles
      [titles]="['工作信息', '工作经历', '附件']"
      [selected]="steps.shown()"
      [reached]="steps.reached()"
      (selectedChange)="steps.select($event)"
    />
    <app-slides [selected]="steps.shown()" (selectedChange)="steps.select($event)">
      <ion-content><app-field-rows class="card" [form]="form" [rows]="rows" /></ion-content>
      @if (steps.reached() >= 1) {
        <ion-content>
          <app-editable-lines
            caption="工作经历"
            addText="添加工作经历"
            [(lines)]="jobs"
            [rows]="jobRows"
            [folded]="moreJobRows"
            [edit]="editJob"
            [add]="addJob"
            (removed)="removed.push($event)"
          >
            <small>合计：{{ total() }}</small>
          </app-editable-lines>
        </ion-content>
      }
      @if (steps.reached() >= 2) {
        <ion-content>
          <output class="card">{{ { form: form.value, jobs: jobs(), removed } | json }}</output>
        </ion-content>
      }
    </app-slides>
    <ion-footer class="actions">
      @if (steps.shown() === 1) {
        <button class="button" (click)="steps.select(0)">上一步</button>
      }
      @if (steps.shown() < 2) {
        <button class="button primary" (click)="steps.next()">下一步</button>
      } @else {
        <button class="button primary">保存</button>
      }
    </ion-footer>
  `,
})
export class StepsExhibit {
  private readonly stack = inject(PageStack);
  private readonly submit = inject(SubmitFormService);
  /**
   * Departments and position are held as pairs of id and name. The rules sit on the ids, so a name
   * alone does not satisfy them; the parent department may stay empty.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    name: ['', CustomValidators.required],
    parentDeptId: '',
    parentDeptName: '',
    deptId: ['', CustomValidators.required],
    deptName: '',
    positionId: ['', CustomValidators.required],
    positionName: '',
  });
  /**
   * This has to come after `form`, whose controls it reads while the fields are initialised.
   * `departmentField` expects controls called `deptId` and `deptName`: the parent department is
   * mapped to those names, while the main one passes the form's controls as they are, since these
   * already carry the names.
   */
  protected readonly rows: FieldRow<typeof this.form.controls>[] = [
    { key: 'name', label: '姓名' },
    {
      key: 'parentDeptId',
      label: '部门',
      ...departmentField(
        { deptId: this.form.controls.parentDeptId, deptName: this.form.controls.parentDeptName },
        { many: true },
      ),
    },
    { key: 'deptId', label: '主部门', ...departmentField(this.form.controls) },
    { key: 'positionId', label: '职位', ...positionField(this.form.controls) },
  ];
  /**
   * Only step 0 depends on the form: for 1 and above the first condition is true and `validate` is
   * not called.
   */
  protected readonly steps = new GatedSteps((step) => step > 0 || this.submit.validate(this.form));

  /**
   * Keeps whole jobs, so that the last step can still print a line after it has left `jobs`.
   */
  protected readonly removed: Job[] = [];
  /**
   * The list is read-only, so a change means setting a new array, which is also what makes `total`
   * compute again.
   */
  protected readonly jobs = signal<readonly Job[]>([
    {
      id: 'job-1',
      company: '杭州云帆信息技术有限公司滨江分公司',
      position: '高级前端工程师',
      startTime: '2019-03-01',
      salary: '18000',
      reasonLeave: '个人发展',
    },
  ]);
  /**
   * Salaries are texts and have to be converted, or the sum would join them. Null counts as 0, and
   * so does '', which `Number` turns into 0. The one job here gives 18000; another with '12000'
   * would make it 30000.
   */
  protected readonly total = computed(() =>
    this.jobs().reduce((sum, { salary }) => sum + Number(salary ?? 0), 0),
  );
  protected readonly jobRows: LabelRow<Job>[] = [
    { label: '公司名称', key: 'company' },
    { label: '职位', key: 'position' },
    { label: '开始时间', key: 'startTime' },
  ];
  protected readonly moreJobRows: LabelRow<Job>[] = [
    { label: '薪资', key: 'salary' },
    { label: '离职原因', key: 'reasonLeave' },
  ];
  /**
   * An arrow in a field, since the template hands the function itself to the list, which calls it
   * without this page as `this`.
   */
  protected readonly editJob = (job: Job) => editRow(this.stack, jobControls, job);
  /**
   * The spread copies the blank first and lays the edited fields over it. `id` and `reasonLeave`,
   * which have no control, are therefore present in the new job. It calls `editJob`, so both ways
   * of editing use the same controls.
   */
  protected readonly addJob = async () => ({ ...newJob, ...(await this.editJob(newJob)) });
}
