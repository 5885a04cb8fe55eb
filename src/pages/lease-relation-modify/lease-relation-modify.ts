/*
 * Lets a tenant edit the invoice details handed in as `tenData` and sends them to the server from
 * inside a modal. The record is patched into a reactive form, whose `companyType` then steers two
 * things: which rows are shown, and which controls are enabled and so validated. Saving runs from
 * validation through the request to an alert, and the modal closes last. Without a `companyType`
 * in the input, neither the form nor the submit button is rendered, and the modal can just be
 * cancelled.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { FormControl, FormGroup, ValidatorFn } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { CodeLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { TenantInvoiceInfo } from '@/kit/tenant-invoice-info';
import { ModalRef } from '@/navigation/modal-ref';
import { accepted } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { TenantInvoiceInfoService } from './tenant-invoice-info.service';

const generalTaxpayer = 'companyType.generalTaxpayer';
const invoiceKinds: readonly CodeLabel[] = [
  { code: 'companyType.smallScaleTaxpayer', label: '普通发票' },
  { code: generalTaxpayer, label: '专用发票' },
];

/**
 * Used twice: `rows` shows these rows, and the constructor switches the controls with the same
 * keys on and off. A key added here therefore needs a control of that name in `form`.
 */
const specialInvoiceRows: FieldRow<TenantInvoiceInfo>[] = [
  { key: 'registeredAddress', label: '注册地址' },
  { key: 'mobilePhone', label: '联系电话', as: 'phone' },
  { key: 'invoiceAccountBank', label: '开户银行' },
  { key: 'invoiceAccountNo', label: '银行账号', as: 'digits' },
];

const audited = '(变更需出租方审核)';

/** A field that is not sent until it has a value. */
const field = (...validators: ValidatorFn[]) =>
  new FormControl<string | undefined>(undefined, { nonNullable: true, validators });

/** A form for the details that the park prints on the tenant's invoices. */
@Component({
  selector: 'page-lease-relation-modify',
  imports: [FieldRows, IonContent, IonFooter, NoSubject, PageHeader],
  template: `
    <ion-header pageTitle="开票信息" />
    <ion-content>
      @if (tenData().companyType) {
        <p class="card bad-text">如需开票，请维护开票信息，<br />以便缴费后管理方开票。</p>
        <app-field-rows class="card captions-above" [form]="form" [rows]="rows()" />
      } @else {
        <app-no-subject />
      }
    </ion-content>
    <ion-footer class="actions">
      <button class="button" (click)="modal.close()">取消</button>
      @if (tenData().companyType) {
        <button class="button primary" (click)="save()">提交</button>
      }
    </ion-footer>
  `,
})
export class LeaseRelationModifyPage implements OnInit {
  readonly tenData = input<TenantInvoiceInfo>({});
  readonly modal = inject<ModalRef>(ModalRef);
  private readonly service = inject(TenantInvoiceInfoService);
  private readonly submit = inject(SubmitFormService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();

  protected readonly form = new FormGroup({
    id: field(),
    companyType: field(CustomValidators.required),
    companyName: field(CustomValidators.required),
    bizLicense: field(CustomValidators.required),
    registeredAddress: field(CustomValidators.required),
    mobilePhone: field(CustomValidators.required),
    invoiceAccountBank: field(CustomValidators.required),
    invoiceAccountNo: field(CustomValidators.required),
    invoiceRemark: field(),
  });
  /**
   * Undefined until `companyType` first emits, so the special rows stay out at first. The patch in
   * `ngOnInit` brings the first value when the record has one.
   */
  private readonly kind = toSignal(this.form.controls.companyType.valueChanges);
  /**
   * Recomputed when the kind changes: four rows for an ordinary invoice, eight for a special one,
   * with the bank and address rows before the remark.
   */
  protected readonly rows = computed((): FieldRow<TenantInvoiceInfo>[] => [
    { key: 'companyType', label: '发票类型', as: 'radio', codes: invoiceKinds, alwaysChosen: true },
    { key: 'companyName', label: '公司名称', note: audited },
    { key: 'bizLicense', label: '纳税人识别号' },
    ...(this.kind() === generalTaxpayer ? specialInvoiceRows : []),
    { key: 'invoiceRemark', label: '开票备注', note: audited },
  ]);

  constructor() {
    // Disabled fields are not validated, but still sent.
    this.form.controls.companyType.valueChanges.pipe(takeUntilDestroyed()).subscribe((kind) => {
      // With 'companyType.smallScaleTaxpayer' the four controls are disabled, so an empty
      // `invoiceAccountNo` cannot block the form through its `required`. Switching back to the
      // general taxpayer makes them count again, with their values kept.
      for (const { key } of specialInvoiceRows)
        this.form.controls[key][kind === generalTaxpayer ? 'enable' : 'disable']();
    });
  }

  ngOnInit() {
    // Inputs are not yet set in the constructor, so the patch waits until here. The subscription
    // above already exists by then and sees the patched `companyType`.
    this.form.patchValue(this.tenData());
  }

  protected save() {
    if (!this.submit.validate(this.form)) return;

    const info = this.form.getRawValue();
    const before = this.tenData();
    // Missing and empty count as the same: a remark that goes from undefined to '' needs no audit,
    // while one that goes from '' to 'A' does.
    const needsAudit =
      (info.companyName ?? '') !== (before.companyName ?? '') ||
      (info.invoiceRemark ?? '') !== (before.invoiceRemark ?? '');
    this.service
      .maintainInvoiceInfo(info)
      .pipe(this.whenAccepted)
      .subscribe(() => void this.finish(needsAudit));
  }

  /**
   * The modal is closed after the awaited alert, so the message is not cut off by the page going
   * away.
   */
  private async finish(needsAudit: boolean) {
    const text = needsAudit ? '变更公司名称可能需要楼宇审核，请等待审核' : '提交成功';
    await this.dialogs.alert(text, { title: '' });
    this.modal.close();
  }
}
