/*
 * Loads the hand-over record and the list of reasons together, shows the record above a form, and
 * sends both merged into one application. forkJoin waits for the two replies; if either is empty,
 * filter(Boolean) drops it and neither the form nor the button appears. The save button hands the
 * loaded record to `save`, which therefore needs no check for a missing one.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { filter, forkJoin, map } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { addMonths, today } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { CheckOutApplication, CheckOutApplyService, HandOverRecord } from '../checkoutappy.service';

/** Applies to leave rooms, on a day within the bounds that the park sets. */
@Component({
  selector: 'page-checkoutappy-add',
  imports: [FieldRows, IonContent, IonFooter, LabelRows, LoadFailed, PageHeader],
  template: `
    <ion-header pageTitle="退房申请" />
    <ion-content>
      <app-load-failed [of]="begun" />
      @if (begun.value(); as begun) {
        <app-label-rows class="card" [rows]="recordRows" [record]="begun.record" />
        <app-field-rows class="card" [form]="form" [rows]="rows" />
      }
    </ion-content>
    @if (begun.value(); as begun) {
      <ion-footer class="actions">
        <button class="button primary" (click)="save(begun.record)">保存</button>
      </ion-footer>
    }
  `,
})
export class CheckoutappyAddPage implements OnInit {
  /**
   * The id of the hand-over record, not of an application.
   */
  readonly id = input('');
  /**
   * Either bound may be missing; the date row below decides what then holds.
   */
  readonly minDate = input<string>();
  readonly maxDate = input<string>();
  private readonly service = inject(CheckOutApplyService);
  private readonly submit = inject(SubmitFormService);
  private readonly close = closingStep();

  /** The rooms, and the reasons to choose from: an application needs one. */
  protected readonly begun = new Loaded(
    () =>
      forkJoin({
        record: this.service.getLocated(this.id()).pipe(successful, filter(Boolean)),
        reasons: this.service.getDatadictByParentCode('checkOutReasons').pipe(
          successful,
          filter(Boolean),
          map((reasons) => reasons.map(({ dataCode: code, dataName: label }) => ({ code, label }))),
        ),
      }),
    this.id,
  );
  /**
   * The keys are the names under which the values are sent, since `save` spreads the form into the
   * application. The remark alone may stay empty.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    contact: ['', CustomValidators.required],
    telephone: ['', CustomValidators.phone],
    checkOutDate: ['', CustomValidators.required],
    checkOutReason: ['', CustomValidators.required],
    remark: '',
  });
  protected readonly recordRows: LabelRow<HandOverRecord>[] = [
    { label: '合同编号', key: 'contractCode' },
    { label: '楼栋', key: 'building' },
    { label: '房间', key: 'roomNames' },
  ];
  /**
   * The bounds and the reasons are functions because the inputs are not yet set and nothing is
   * loaded when this field is initialized.
   */
  protected readonly rows: FieldRow<CheckOutApplication>[] = [
    { key: 'contact', label: '申请人', placeholder: '请输入姓名' },
    { key: 'telephone', label: '申请人联系电话', as: 'phone', placeholder: '请输入联系电话' },
    {
      key: 'checkOutDate',
      label: '退房日期',
      as: 'day',
      placeholder: '退房日期',
      // The fallback of 60 months back applies when both bounds are missing. If just maxDate is
      // given, the result is undefined and there is no lower bound.
      min: () => this.minDate() || (this.maxDate() ? undefined : addMonths(today(), -60)),
      // The mirror image: with minDate alone there is no upper bound, and with neither it is 60
      // months from today.
      max: () => this.maxDate() || (this.minDate() ? undefined : addMonths(today(), 60)),
    },
    { key: 'checkOutReason', label: '退房理由', codes: () => this.begun.value()?.reasons ?? [], many: true },
    { key: 'remark', label: '备注' },
  ];

  /**
   * The inputs are set by now; in the constructor `id` would still be empty.
   */
  ngOnInit() {
    this.begun.load();
  }

  protected save(record: HandOverRecord) {
    if (!this.submit.validate(this.form)) return;
    // The order of the spreads counts. The record comes first, so that `id` can be overwritten: a
    // record with id 7 gives id null and locateBillId 7. The form comes last, so what was typed
    // wins over a field of the same name in the record. The other lines copy values to the names
    // that an application uses.
    const application = {
      ...record,
      id: null,
      locateBillId: record.id,
      tenantryId: record.curTenantryId,
      buildingName: record.building,
      roomCode: record.roomNames,
      roomId: record.roomIds,
      ...this.form.getRawValue(),
    };
    // The request is handed over together with the message for success, and closingStep's function
    // takes it from there.
    void this.close({ request: this.service.checkOutApplyAdd(application), done: '申请成功！' });
  }
}
