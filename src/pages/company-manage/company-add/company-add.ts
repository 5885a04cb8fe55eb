/*
 * Asks for the name and the credit code of a new company. The record form gets the fields, the
 * request and the step that follows a successful save, which closes the page and offers a new
 * sign-in.
 */
import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { CustomValidators } from '@/kit/custom-validators';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { CompanyManageService, NewCompany } from '../company-manage.service';

/** Creates a company. It belongs to the user's companies from the next sign-in on. */
@Component({
  selector: 'page-company-add',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="新建公司" />
    <app-record-form
      class="captions-above"
      [form]="form"
      [cards]="cards"
      [save]="save"
      [saved]="offerSignIn"
    />
  `,
})
export class CompanyAddPage {
  private readonly service = inject(CompanyManageService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);

  protected readonly form = inject(NonNullableFormBuilder).group({
    fullName: ['', CustomValidators.required],
    businessLicense: ['', [CustomValidators.required, CustomValidators.socialCode]],
  });
  protected readonly cards: FieldRow<NewCompany>[][] = [
    [
      { key: 'fullName', label: '公司名称' },
      { key: 'businessLicense', label: '统一社会信用代码' },
    ],
  ];

  /**
   * An arrow function, because the template hands it over as a value and it still needs `this`.
   * The form has no field for `newUserType`, so it is added here.
   */
  protected readonly save = () =>
    this.service.addCompany({ ...this.form.getRawValue(), newUserType: 'normal' });

  /**
   * The page is closed before the question appears, so the sign-in page does not open on top of
   * the completed form. Whoever declines stays on the page before this one; the company has been
   * created either way.
   */
  protected readonly offerSignIn = async () => {
    await this.stack.pop();
    if (await this.dialogs.confirm('公司创建成功，重新登录后生效')) await this.stack.push('LoginUser');
  };
}
