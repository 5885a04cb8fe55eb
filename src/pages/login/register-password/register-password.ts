/*
 * Resets a password by opening the same page twice: without `info` it asks for the phone number
 * and code, with `info` it asks for the new password. `checkCode` has the code verified before it
 * pushes the second instance, and `setPassword` ends by sending the user to sign in again.
 */
import { Component, inject, input, viewChild } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { accepted, answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { PageHeader } from '@/widgets/page-header/page-header';
import { LoginService, ProvenPhone } from '../login.service';
import { NewPassword } from '../new-password/new-password';
import { PhoneStep } from '../phone-step/phone-step';

/** Replaces a forgotten password, in two steps like registration. */
@Component({
  selector: 'page-register-password',
  imports: [IonContent, NewPassword, PageHeader, PhoneStep],
  template: `
    <ion-header pageTitle="" />
    <ion-content>
      @if (info(); as phone) {
        <app-new-password action="确认" (done)="setPassword(phone, $event)" />
      } @else {
        <app-phone-step (done)="checkCode($event)" />
      }
    </ion-content>
  `,
})
export class RegisterPassword {
  readonly info = input<ProvenPhone>();
  private readonly service = inject(LoginService);
  private readonly appConfig = inject(AppConfigService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered();
  private readonly whenAccepted = accepted();
  private readonly stack = inject(PageStack);
  /**
   * Undefined in the first step, where the password form is not rendered, hence the `?.` in
   * `signInAnew`.
   */
  private readonly newPassword = viewChild(NewPassword);

  protected checkCode(info: ProvenPhone) {
    this.service
      .checkVerifySmsCaptcha(info)
      .pipe(this.whenAnswered)
      .subscribe((isRight) => {
        // Nothing but an explicit false counts as a wrong code. Another answer that comes through,
        // even an empty one, leads on to the password step.
        if (isRight === false) void this.dialogs.alert('验证码错误');
        else void this.stack.push('RegisterPassword', { info });
      });
  }

  protected setPassword({ userAccount }: ProvenPhone, password: string) {
    this.service
      .changePassword(userAccount, password)
      .pipe(this.whenAccepted)
      .subscribe((account) => {
        // Being accepted is not enough: the reply must also carry the account's id, or the change
        // is reported as failed.
        if (account?.id) void this.signInAnew();
        else void this.dialogs.alert('修改密码失败');
      });
  }

  /**
   * The fields are emptied before the alert, while the form is still at hand. The former user is
   * cleared before the sign-in page opens, so that page does not start with the old session.
   */
  private async signInAnew() {
    this.newPassword()?.clear();
    await this.dialogs.alert('修改密码成功', { backdropDismiss: false });
    this.appConfig.clearUser();
    void this.stack.push('LoginUser');
  }
}
