/*
 * Collects a password and its repetition, checks them on submit and hands the password to the
 * parent, which decides what to do with it. The checks come in two stages: `required` on both
 * fields holds the button back, while length and equality are tested in `choose`, where a failure
 * can be explained.
 */
import { Component, inject, input, output } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { CustomValidators } from '@/kit/custom-validators';
import { firstTip } from '@/kit/ordered-tips';
import { Dialogs } from '@/providers/dialogs';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { AccountForm } from '../account-form/account-form';

const { required, minLength, maxLength, sameAs } = CustomValidators;

/** Asks for a new password twice, and emits it once it is valid. */
@Component({
  selector: 'app-new-password',
  imports: [AccountForm, FieldRows],
  template: `
    <app-account-form heading="设置登录密码" [action]="action()" [form]="form" (done)="choose()">
      <app-field-rows [form]="form" [rows]="rows" />
    </app-account-form>
  `,
})
export class NewPassword {
  readonly action = input.required<string>();
  readonly done = output<string>();
  private readonly dialogs = inject(Dialogs);

  protected readonly form = inject(NonNullableFormBuilder).group({
    userPassword: ['', required],
    confirmPassword: ['', required],
  });
  protected readonly rows: FieldRow[] = [
    {
      key: 'userPassword',
      label: '登录密码',
      placeholder: '请设置登录密码',
      as: 'password',
      autocomplete: 'new-password',
    },
    {
      key: 'confirmPassword',
      label: '确认密码',
      placeholder: '请再次输入登录密码',
      as: 'password',
      autocomplete: 'new-password',
    },
  ];

  /** Empties the fields after use, since the page stays alive under the next one. */
  clear() {
    // The controls are non-nullable, so a reset brings them back to '' and not to null.
    this.form.reset();
  }

  protected choose() {
    // The order sets which tip comes first. With 'abc12' in both fields the passwords match, but
    // five characters are too few and the first tip is shown. Lengths from 6 to 20 pass, both ends
    // included.
    const tip = firstTip(this.form, [
      ['userPassword', minLength(6), '请输入大于或等于6个字符的登录密码'],
      ['userPassword', maxLength(20), '请输入小于或等于20个字符的登录密码'],
      ['confirmPassword', sameAs('userPassword'), '你输入的两次密码不一致'],
    ]);
    // Either the tip or the password goes out, so a parent never receives a password that failed a
    // rule.
    if (tip) void this.dialogs.alert(tip);
    else this.done.emit(this.form.controls.userPassword.value);
  }
}
