import { Component } from '@angular/core';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RegistrationForm } from '../registration-form/registration-form';
import { RegistrationSteps } from '../registration-form/registration-steps';

@Component({
  selector: 'page-entry-register-add',
  imports: [PageHeader, RegistrationSteps],
  template: `
    <ion-header pageTitle="添加入职登记" />
    <app-registration-steps checked [form]="form" />
  `,
})
export class EntryRegisterAddPage {
  protected readonly form = new RegistrationForm();
}
