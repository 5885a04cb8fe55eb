/*
 * Draws one form with many kinds of input and prints its values as JSON while they change. `form`
 * holds the values and their rules, `rows` says how each control is drawn, and `app-field-rows`
 * joins the two by key. The footer switches the whole form off or passes it to the shared
 * validation.
 */
import { JsonPipe } from '@angular/common';
import { Component, inject } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { CustomValidators } from '@/kit/custom-validators';
import { DictConstants } from '@/kit/dict-constants';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';

/**
 * `money` is called to make its validator, while `required` and `phone` are passed as they are.
 */
const { required, phone, money } = CustomValidators;

/** Every kind of form line, empty, filled, failing and switched off. */
@Component({
  selector: 'page-forms',
  imports: [FieldRows, IonContent, IonFooter, JsonPipe, PageHeader],
  template: `
    <ion-header pageTitle="Forms" />
    <ion-content>
      <app-field-rows class="card" [form]="form" [rows]="rows" />
      <output class="card">{{ values() | json }}</output>
    </ion-content>
    <ion-footer class="actions">
      <button class="button" (click)="form.disable()">disable</button>
      <button class="button primary" (click)="submit.validate(form)">submit</button>
    </ion-footer>
  `,
})
export class FormsExhibit {
  protected readonly submit = inject(SubmitFormService);
  /**
   * The starting values set up the cases: `contact`, `amount`, `status` and `to` are required but
   * empty, so the form can't pass until they are filled. `decoration` holds several codes in one
   * string, parted by commas, for the row marked `many`.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    company: ['杭州云帆信息技术有限公司滨江分公司', required],
    contact: ['', required],
    phone: ['0138', phone],
    amount: ['', [required, money()]],
    password: '204816',
    status: ['', required],
    decoration: 'paperback,loft',
    gender: '1',
    from: '2026-05-04',
    to: ['', required],
    remark: '',
    code: 'HT20260001',
  });
  /**
   * `valueChanges` emits nothing until the first change, so the signal needs a starting value.
   * After `disable` the output stays full, because Angular leaves out disabled controls only while
   * the group itself is enabled.
   */
  protected readonly values = toSignal(this.form.valueChanges, { initialValue: this.form.value });
  /**
   * The order on the screen is the order here, not that of the group: `code` comes before
   * `remark`. `min` is a function so that the earliest end follows `from` when that changes; a
   * plain value would stay at 2026-05-04.
   */
  protected readonly rows: FieldRow<typeof this.form.controls>[] = [
    { key: 'company', label: '公司名称', note: '(变更需出租方审核)' },
    { key: 'contact', label: '联系人' },
    { key: 'phone', label: '联系电话', as: 'phone' },
    { key: 'amount', label: '金额', as: 'decimal', unit: '元' },
    { key: 'password', label: '密码', as: 'password' },
    { key: 'status', label: '审批状态', codes: DictConstants.auditStatusArr },
    { key: 'decoration', label: '装修', codes: DictConstants.decoration, many: true },
    { key: 'gender', label: '性别', as: 'radio', codes: DictConstants.SEX.slice(0, 2) },
    { key: 'from', label: '开始日期', as: 'day' },
    { key: 'to', label: '结束时间', as: 'minute', min: () => this.form.controls.from.value },
    { key: 'code', label: '合同编号', as: 'shown' },
    { key: 'remark', label: '备注', as: 'area', maxLength: 200 },
  ];
}
