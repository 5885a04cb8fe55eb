/*
 * Binds a typed form to the shared `RecordForm`, which receives the rows, the form and the save
 * function as inputs. The hidden `id` decides what saving does: `PartnerService` edits an agent
 * that has one and adds an agent that has none.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { CustomValidators } from '@/kit/custom-validators';
import { FieldRow } from '@/widgets/field-rows/field';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { MerchantAgent, PartnerService } from '../partner.service';

/** The form in which somebody applies to become an agent, or changes what they once entered. */
@Component({
  selector: 'page-application-agent',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="申请代理商" />
    <app-record-form button="提交申请" [cards]="cards" [form]="form" [save]="save" [saved]="saved" />
  `,
})
export class ApplicationAgent implements OnInit {
  /**
   * Absent for a new application.
   */
  readonly data = input<MerchantAgent>();
  private readonly partners = inject(PartnerService);

  /**
   * Has the same fields as `MerchantAgent`, so the raw value can go to the service as it is. `id`
   * has no row in `cards` and is carried along unseen.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    id: '',
    name: ['', CustomValidators.required],
    companyName: '',
    contact: ['', [CustomValidators.required, CustomValidators.phone]],
  });
  protected readonly cards: FieldRow<MerchantAgent>[][] = [
    [
      { key: 'name', label: '姓名' },
      { key: 'companyName', label: '公司名称' },
      { key: 'contact', label: '联系方式', as: 'phone' },
    ],
  ];

  protected readonly saved = savedAlert({ title: '' });
  /**
   * An arrow function, because the form component calls it detached from this class and `this`
   * must still be the page.
   */
  protected readonly save = () => this.partners.save(this.form.getRawValue());

  /**
   * Inputs are not yet set while the fields are initialised, so the form is filled here.
   */
  ngOnInit() {
    const { id, name, companyName, contact } = this.data() ?? {};
    // Without an id the form keeps its empty defaults. A missing company name becomes an empty
    // text, which the non-nullable control needs.
    if (id) this.form.patchValue({ id, name, companyName: companyName ?? '', contact });
  }
}
