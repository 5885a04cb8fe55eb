/*
 * Lets employees ask for the end of their probation, on a form that starts with what the server
 * knows of them. `begun` joins the work information with the agreed salaries and renames both to
 * the form's keys. `RecordForm` receives that record together with the form, the rows and `save`,
 * which sends the form's whole value to the HR server.
 */
import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { filter, map, switchMap } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { dayInChina } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { orNothing, successful } from '@/kit/replies';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { MyArchivesService, OwnPositiveForm } from '../my-archives.service';

const { required } = CustomValidators;

/** The form in which employees ask for the end of their probation. */
@Component({
  selector: 'page-my-apply-add',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="新增转正申请" />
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
export class MyApplyAdd {
  private readonly service = inject(MyArchivesService);
  /**
   * The three fields typed as a constant empty text keep that literal type, which
   * `OwnPositiveForm` demands; a plain string would not compile in `save`. The required `deptId`
   * and `positionId` have no row in `cards`, so the employee cannot fill them in: they have to
   * come from `begun`, or the form stays invalid.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    id: '' as const,
    personalId: '' as const,
    workinformationId: '',
    deptId: ['', required],
    positionId: ['', required],
    personalName: ['', required],
    deptName: ['', required],
    positionName: ['', required],
    frontMoney: ['' as number | string, required],
    afterMoney: ['' as number | string, required],
    entryTime: ['', required],
    correctionTime: ['' as OwnPositiveForm['correctionTime'], required],
    achievementDescribe: '',
    remark: '',
    status: '' as const,
  });
  /**
   * Name, department and position are marked as shown since they come from the archive. The
   * salaries stay ordinary fields, because `begun` may have none to offer.
   */
  protected readonly cards: FieldRow<OwnPositiveForm>[][] = [
    [
      { key: 'personalName', label: '申请人', as: 'shown', tip: '请输入申请人' },
      { key: 'deptName', label: '部门', as: 'shown', tip: '请输入部门' },
      { key: 'positionName', label: '职位', as: 'shown' },
      { key: 'frontMoney', label: '转正前工资' },
      { key: 'afterMoney', label: '转正后工资' },
      { key: 'entryTime', label: '入职时间', as: 'day' },
      { key: 'correctionTime', label: '转正时间', as: 'day' },
      { key: 'achievementDescribe', label: '工作业绩结果描述', as: 'area', placeholder: '请输入描述' },
      { key: 'remark', label: '备注', as: 'area' },
    ],
  ];
  /**
   * The second call needs the id from the first, hence the `switchMap`; an empty work record ends
   * at the filter and gives no record at all. The salaries are spread after `work`, so they win
   * over fields of the same names there. For example, an agreed `trialSalary` of 8000 and `wages`
   * of 10000 become `frontMoney` 8000 and `afterMoney` 10000. Without an agreement both become
   * empty texts, whereas a salary of 0 stays 0, as `??` replaces only null and undefined.
   */
  protected readonly begun = new Loaded(() =>
    this.service.get().pipe(
      successful,
      filter(Boolean),
      switchMap((work) =>
        // Without an entry record the employee types the salaries.
        this.service.getDateByArchivesId(work.id).pipe(
          orNothing,
          map((agreed) => ({ ...work, trialSalary: agreed?.trialSalary, wages: agreed?.wages })),
        ),
      ),
      map((work) => ({
        workinformationId: work.id,
        deptId: work.deptId ?? '',
        positionId: work.positionId ?? '',
        personalName: work.name ?? '',
        deptName: work.deptName ?? '',
        positionName: work.positionName ?? '',
        frontMoney: work.trialSalary ?? '',
        afterMoney: work.wages ?? '',
        entryTime: dayInChina(work.entryTime),
        correctionTime: work.correctionTime ?? '',
        achievementDescribe: work.achievementDescribe ?? '',
        remark: work.remark ?? '',
      })),
    ),
  );
  protected readonly saved = savedAlert();
  /**
   * An arrow function keeps `this` when `RecordForm` calls it. The raw value also contains
   * controls that are disabled and those without a row, such as `workinformationId`.
   */
  protected readonly save = () => this.service.addPositive(this.form.getRawValue());
}
