import { Component, OnInit, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { tap } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { EntryRegisterService, Registration } from '../entry-register.service';
import { RegistrationForm } from '../registration-form/registration-form';
import { RegistrationSteps } from '../registration-form/registration-steps';

@Component({
  selector: 'page-entry-register-edit',
  imports: [IonContent, LoadFailed, PageHeader, RegistrationSteps],
  template: `
    <ion-header pageTitle="编辑入职登记" />
    @if (registration.value()) {
      <app-registration-steps [form]="form" />
    } @else {
      <ion-content><app-load-failed [of]="registration" /></ion-content>
    }
  `,
})
export class EntryRegisterEditPage implements OnInit {
  readonly id = input('');
  private readonly registrations = inject(EntryRegisterService);
  protected readonly form = new RegistrationForm();
  protected readonly registration = new Loaded<Registration>(
    () => this.registrations.getPersonUrl(this.id()).pipe(tap((stored) => stored && this.form.fill(stored))),
    this.id,
  );

  ngOnInit() {
    this.registration.load();
  }
}
