/*
 * Collects what a new account needs, but creates nothing itself. The phone step delivers the
 * number, code and token, the password step adds the password, and `chooseRole` passes all of it
 * on to `SelectUser`, which makes the request.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ProvenPhone } from '../login.service';
import { NewPassword } from '../new-password/new-password';
import { PhoneStep } from '../phone-step/phone-step';

/** Registers in two steps: the page asks for the phone number, then opens itself again with `info` for the password. */
@Component({
  selector: 'page-register-user',
  imports: [IonContent, NewPassword, PageHeader, PhoneStep],
  template: `
    <ion-header pageTitle="">
      @if (!info()) {
        <button class="link" (click)="stack.push('LoginUser')">登录</button>
      }
    </ion-header>
    <ion-content>
      @if (info(); as phone) {
        <app-new-password action="完成" (done)="chooseRole(phone, $event)" />
      } @else {
        <app-phone-step [forNewAccount]="true" (done)="stack.push('RegisterUser', { info: $event })" />
      }
    </ion-content>
  `,
})
export class RegisterUser {
  readonly info = input<ProvenPhone>();
  protected readonly stack = inject(PageStack);

  /**
   * The password fills both fields because `NewPassword` has already compared the two entries and
   * emits one value. The code travels on as `smsNum`, so it reaches the server with the
   * registration itself.
   */
  protected chooseRole({ userAccount, code, smsToken }: ProvenPhone, password: string) {
    const registerData = {
      phoneNo: userAccount,
      smsNum: code,
      userPassword: password,
      userPassword1: password,
    };
    void this.stack.push('SelectUser', { data: { smsToken, registerData } });
  }
}
