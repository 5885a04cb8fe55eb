import { Component, ElementRef, computed, inject, input, output, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { filter, switchMap } from 'rxjs';
import { Countdown } from '@/kit/countdown';
import { CustomValidators } from '@/kit/custom-validators';
import { firstTip, phoneTips } from '@/kit/ordered-tips';
import { ifAny } from '@/kit/replies';
import { accepted, answered } from '@/providers/accepted';
import { Dialogs } from '@/providers/dialogs';
import { Field } from '@/widgets/field-rows/field';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { AccountForm } from '../account-form/account-form';
import { AgreementTick } from '@/widgets/agreement-tick/agreement-tick';
import { LoginService, ProvenPhone } from '../login.service';

const { required } = CustomValidators;

/** The first step of registration and of a password reset: a number, and the code that was sent to it. */
@Component({
  selector: 'app-phone-step',
  imports: [AccountForm, AgreementTick, Field],
  templateUrl: './phone-step.html',
  styleUrl: './phone-step.scss',
  host: { '(document:pointerdown)': 'touched = $event.target' },
})
export class PhoneStep {
  /** Whether the number must not have an account yet. Otherwise it must have one. */
  readonly forNewAccount = input(false);
  readonly done = output<ProvenPhone>();
  private readonly service = inject(LoginService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered();
  private readonly whenAccepted = accepted();
  private readonly element = inject<ElementRef<HTMLElement>>(ElementRef).nativeElement;
  private readonly builder = inject(NonNullableFormBuilder);

  protected readonly form = this.builder.group({
    userAccount: ['', required],
    code: ['', required],
  });
  protected readonly smsToken = signal('');
  protected readonly agreed = this.builder.control(false);
  protected readonly phone: FieldRow = {
    key: 'userAccount',
    label: '手机号',
    as: 'phone',
    autocomplete: 'username',
  };
  protected readonly code = computed((): FieldRow => ({
    key: 'code',
    label: '验证码',
    as: 'digits',
    maxLength: this.forNewAccount() ? undefined : 6,
    autocomplete: 'one-time-code',
  }));
  protected readonly countdown = new Countdown();
  protected touched: EventTarget | null = null;

  protected leavePhone() {
    // The buttons check the number themselves. On iPhones a tapped button gets no focus, so the tap is remembered.
    if (this.touched instanceof Element && this.touched.closest('button')) return;
    // The field also loses the focus when its page closes.
    setTimeout(() => this.element.isConnected && this.hasPhone());
  }

  protected sendCode() {
    if (!this.hasPhone() || this.countdown.seconds()) return;
    const phoneNo = this.form.controls.userAccount.value;
    this.service
      .isValidAccount(phoneNo)
      .pipe(
        // A forgotten password can be reset unless the server says that nobody has the number.
        this.forNewAccount() ? this.whenAnswered : ifAny,
        filter((account) => this.fits(account?.valid === true)),
        switchMap(() => this.service.sendSms(phoneNo)),
        this.whenAccepted,
      )
      .subscribe((token) => {
        this.smsToken.set(token);
        this.countdown.start(59);
      });
  }

  protected next() {
    if (this.forNewAccount() && !this.agreed.value) void this.dialogs.alert('请先勾选协议');
    else if (!this.smsToken()) void this.dialogs.alert('请发送短信验证码');
    else if (this.hasPhone()) this.done.emit({ ...this.form.getRawValue(), smsToken: this.smsToken() });
  }

  private hasPhone() {
    const tip = firstTip(this.form, phoneTips('userAccount'));
    if (tip) void this.dialogs.alert(tip);
    return !tip;
  }

  private fits(isFree: boolean) {
    const fits = isFree === this.forNewAccount();
    if (!fits) void this.dialogs.alert(isFree ? '当前手机号尚未注册！' : '当前手机号已注册！');
    return fits;
  }
}
