/*
 * Fills and sends the application for one fee invoice, where the chosen invoice type decides which
 * fields are shown and which are required. Changes of the type go two ways: into a signal that
 * picks the rows, and into a subscription that swaps the validators. On init the id of the fee
 * line goes into the form and, if there is one, the company record fills in the rest. Submitting
 * checks the form with the current rows and then sends the values of all controls.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed, toSignal } from '@angular/core/rxjs-interop';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { distinctUntilChanged, skip, startWith } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { successful } from '@/kit/replies';
import { Rules, setRules } from '@/kit/rules';
import { accepted } from '@/providers/accepted';
import { SubmitFormService } from '@/providers/submit-form-service';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { AccountBalanceService } from '../../account-balance.service';
import { FeeInvoiceRequest, InvoiceFeeService } from '../invoice-fee.service';

const { required, phone } = CustomValidators;
type Row = FieldRow<FeeInvoiceRequest>;

const type: Row = {
  key: 'invoiceType',
  label: '发票类型',
  codes: [
    { code: '1', label: '增值税普通发票' },
    { code: '2', label: '增值税专用发票' },
  ],
  replaceOnly: true,
};
/**
 * The keys consignee and address are in both lists under different labels, so what they hold stays
 * when the type changes.
 */
const plainRows: Row[] = [
  { key: 'consignee', label: '联系人' },
  { key: 'identityCardNo', label: '身份证号码' },
  { key: 'phone', label: '手机号码', as: 'phone' },
  { key: 'address', label: '邮箱地址' },
];
const specialRows: Row[] = [
  { key: 'consignee', label: '公司名称' },
  { key: 'businessLicense', label: '纳税人识别号' },
  { key: 'companyInfo', label: '公司地址及电话' },
  { key: 'bankInfo', label: '开户行及账号' },
  { key: 'address', label: '收件人地址' },
];

/** The rules that choosing a type of invoice sets. */
const rulesOf = (isSpecial: boolean): Rules<keyof FeeInvoiceRequest> => {
  // One list is empty and the other requires a value, so the fields of the type not chosen can't
  // block the form. For '2', phone and identityCardNo end up without rules, while businessLicense,
  // companyInfo and bankInfo become required.
  const [plain, special] = isSpecial ? [[], [required]] : [[required], []];
  return {
    phone: plain,
    identityCardNo: plain,
    businessLicense: special,
    companyInfo: special,
    bankInfo: special,
  };
};

/** Applies for the invoice about the fee of one month. */
@Component({
  selector: 'page-invoice-application',
  imports: [FieldRows, IonContent, IonFooter, NoSubject, PageHeader],
  template: `
    <ion-header pageTitle="开票申请" />
    <ion-content>
      @if (id()) {
        <app-field-rows class="card" [form]="form" [rows]="rows()" />
      } @else {
        <app-no-subject />
      }
    </ion-content>
    @if (id()) {
      <ion-footer class="actions">
        <button class="button primary" (click)="submit()">保存</button>
      </ion-footer>
    }
  `,
})
export class InvoiceApplication implements OnInit {
  /** The id of the month's fee line. */
  readonly id = input('');
  private readonly fees = inject(InvoiceFeeService);
  private readonly account = inject(AccountBalanceService);
  private readonly check = inject(SubmitFormService);
  private readonly whenAccepted = accepted();
  private readonly saved = savedAlert({ title: '' });

  /**
   * Starts with the fields of type '1' required, to match the initial value of invoiceType. The
   * rules of consignee and address hold for both types, so rulesOf leaves them out.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    invoiceType: ['1', required],
    consignee: ['', required],
    phone: ['', [required, phone]],
    address: ['', required],
    id: '',
    identityCardNo: ['', required],
    businessLicense: '',
    companyInfo: '',
    bankInfo: '',
  });
  /**
   * A control emits nothing on subscribing, so startWith supplies the first value. Repeats are
   * dropped, such as the one that a control emits when it is disabled.
   */
  private readonly types = this.form.controls.invoiceType.valueChanges.pipe(
    startWith('1'),
    distinctUntilChanged(),
  );
  private readonly invoiceType = toSignal(this.types);
  protected readonly rows = computed(() => [type, ...(this.invoiceType() === '2' ? specialRows : plainRows)]);

  constructor() {
    // The skipped value is the '1' from startWith, for which the form is already set up. Called
    // without an argument, takeUntilDestroyed needs the injection context that the constructor
    // gives.
    this.types.pipe(skip(1), takeUntilDestroyed()).subscribe((chosen) => {
      setRules(this.form.controls, rulesOf(chosen === '2'));
    });
  }

  ngOnInit() {
    // The id input is bound by now, which it isn't yet in the constructor.
    this.form.patchValue({ id: this.id() });
    if (this.id()) this.fillIn();
  }

  private fillIn() {
    this.account
      .getByLoginUser()
      .pipe(successful)
      .subscribe((company = {}) => {
        const { legalUser, telePhone, businessLicense, address, identityCardNo, companyInfo, bankInfo } =
          company;
        // A missing field becomes an empty string, so the controls keep holding strings and a
        // required one still counts as not filled in.
        this.form.patchValue({
          consignee: legalUser ?? '',
          phone: telePhone ?? '',
          businessLicense: businessLicense ?? '',
          address: address ?? '',
          identityCardNo: identityCardNo ?? '',
          companyInfo: companyInfo ?? '',
          bankInfo: bankInfo ?? '',
        });
        // A person can't change the type from here on. The control keeps its value.
        if (company.enterpriseType === 'PERSON') this.form.controls.invoiceType.disable();
      });
  }

  protected submit() {
    if (!this.check.validate(this.form, this.rows())) return;
    // The raw value includes disabled controls, so invoiceType is sent for a person, too;
    // form.value would leave it out.
    this.fees.invoiceApply(this.form.getRawValue()).pipe(this.whenAccepted).subscribe(this.saved);
  }
}
