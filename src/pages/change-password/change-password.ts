/*
 * Changes the password in two server calls, the first to check the old one and the second to store
 * the new one. A press on the button first runs the form through an ordered list of rules and
 * shows a single complaint if one fails. Each of the two answers can stop the chain with its own
 * message. After success the form is emptied, the user is cleared and the sign-in page is pushed
 * on top.
 */
import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, switchMap } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { OrderedTip, firstTip } from '@/kit/ordered-tips';
import { PageStack } from '@/navigation/page-stack';
import { accepted, answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ChangePasswordService } from './change-password.service';

/**
 * Taken out of CustomValidators to keep the table of tips below short.
 */
const { required, minLength, maxLength, sameAs } = CustomValidators;

@Component({
  selector: 'page-change-password',
  imports: [FieldRows, IonContent, PageHeader],
  template: `
    <ion-header pageTitle="修改密码" />
    <ion-content>
      <form (submit)="$event.preventDefault(); change()">
        <app-field-rows class="card" [form]="form" [rows]="rows" />
        <button class="button primary wide">确定提交</button>
      </form>
    </ion-content>
  `,
  styles: `
    .button {
      width: calc(100% - 2 * var(--gap));
      margin: 24px var(--gap);
    }
  `,
})
export class ChangePassword {
  private readonly service = inject(ChangePasswordService);
  private readonly appConfig = inject(AppConfigService);
  private readonly dialogs = inject(Dialogs);
  private readonly stack = inject(PageStack);
  private readonly whenAnswered = answered();
  private readonly whenAccepted = accepted();

  protected readonly form = inject(NonNullableFormBuilder).group({
    oldPassword: '',
    userPassword: '',
    confirmPassword: '',
  });
  protected readonly rows: FieldRow[] = [
    {
      key: 'oldPassword',
      label: '原密码',
      as: 'password',
      alwaysHidden: true,
      autocomplete: 'current-password',
    },
    {
      key: 'userPassword',
      label: '新密码',
      placeholder: '请输入6-14位新密码',
      as: 'password',
      alwaysHidden: true,
      autocomplete: 'new-password',
    },
    {
      key: 'confirmPassword',
      label: '确认新密码',
      placeholder: '请再次输入6-14位新密码',
      as: 'password',
      alwaysHidden: true,
      autocomplete: 'new-password',
    },
  ];
  /**
   * The order decides which complaint is shown, so `required` stands before the length rules and
   * the comparison comes last. For example, a new password of 3 characters passes `required` and
   * stops at minLength(6); one of 15 stops at maxLength(14).
   */
  private readonly tips: OrderedTip<'oldPassword' | 'userPassword' | 'confirmPassword'>[] = [
    ['oldPassword', required, '请输入原密码'],
    ['userPassword', required, '请输入新密码'],
    ['userPassword', minLength(6), '请输入大于或等于6个字符的新密码'],
    ['userPassword', maxLength(14), '请输入小于或等于14个字符的新密码'],
    ['confirmPassword', required, '请再次输入新密码'],
    ['confirmPassword', sameAs('userPassword'), '你输入的两次密码不一致'],
  ];

  protected change() {
    const tip = firstTip(this.form, this.tips);
    // One tip at a time; nothing is sent while a rule fails.
    if (tip) return void this.dialogs.alert(tip);
    const { oldPassword, userPassword } = this.form.getRawValue();
    const userId = this.appConfig.user().id ?? '';
    // updatePassword is called inside switchMap, after the filter, so a wrong old password ends
    // the chain before anything is changed. The double negation turns any truthy answer, such as 1
    // or a record, into true.
    this.service
      .verifyPassword(userId, oldPassword)
      .pipe(
        this.whenAnswered,
        filter((isRight) => this.worked(!!isRight, '密码错误')),
        switchMap(() => this.service.updatePassword(userId, userPassword)),
        this.whenAccepted,
        filter((isChanged) => this.worked(!!isChanged, '修改密码失败')),
      )
      .subscribe(() => void this.signInAnew());
  }

  /**
   * Hands the answer back unchanged so that filter can use it, and shows the complaint on the way
   * when it is false.
   */
  private worked(answer: boolean, complaint: string) {
    if (!answer) void this.dialogs.alert(complaint);
    return answer;
  }

  private async signInAnew() {
    // The page lives on under the sign-in page.
    this.form.reset();
    // Waits until the dialog is closed; a tap beside it does not close it. The user is cleared
    // after that, and before the sign-in page opens.
    await this.dialogs.alert('修改密码成功', { backdropDismiss: false });
    this.appConfig.clearUser();
    void this.stack.push('LoginUser');
  }
}
