/*
 * Leads from a picture code through a text-message code to the page for changing the card.
 * Entering loads the administrator's phone number and a new picture token. Sending hands over that
 * token with the typed picture code and gets a token for the message, which verifying needs
 * together with the code from the phone. The steps therefore depend on each other in this order,
 * and the two tokens, kept as signals, carry the state between them.
 */
import { Component, computed, inject, signal } from '@angular/core';
import { NonNullableFormBuilder } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { IonFooter } from '@ionic/angular/ion-footer';
import { Countdown } from '@/kit/countdown';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { accepted, answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { Field, FieldRow } from '@/widgets/field-rows/field';
import { Icon } from '@/widgets/icon/icon';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { VerificationIdentityService } from './verification-identity.service';

/** Checks the phone of the merchant's administrator by a text-message code, before the settlement card is changed. */
@Component({
  selector: 'page-verification-identity',
  imports: [Field, Icon, IonContent, IonFooter, LoadFailed, PageHeader],
  templateUrl: './verification-identity.html',
  styleUrl: './verification-identity.scss',
})
export class VerificationIdentity {
  private readonly service = inject(VerificationIdentityService);
  private readonly user = inject(AppConfigService).user;
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered({ title: '' });
  private readonly whenAccepted = accepted({ title: '' });
  private readonly stack = inject(PageStack);

  protected readonly phoneNo = new Loaded(() =>
    this.service.getAdminUserPhoneNo(this.user().adminUserId ?? '').pipe(successful),
  );
  private readonly imgToken = signal('');
  /**
   * Stays '' until a token has come, so no address is built without one. A new token gives a new
   * address and thereby a new picture.
   */
  protected readonly picture = computed(() => this.imgToken() && this.service.pictureOf(this.imgToken()));
  protected readonly smsToken = signal('');
  protected readonly countdown = new Countdown();
  protected readonly form = inject(NonNullableFormBuilder).group({ authCode: '', smsNum: '' });
  protected readonly authCode: FieldRow = { key: 'authCode', label: '验证码' };
  protected readonly smsNum: FieldRow = {
    key: 'smsNum',
    label: '手机验证码',
    as: 'digits',
    autocomplete: 'one-time-code',
  };

  /**
   * Runs on each entry, so coming back from the card page also replaces the picture. The message
   * token and the countdown are left as they are.
   */
  ionViewWillEnter() {
    this.phoneNo.load();
    this.changePicture();
  }

  protected changePicture() {
    this.service.refreshImgCaptcha().subscribe((token) => this.imgToken.set(token));
  }

  protected send(phoneNo: string) {
    const { authCode } = this.form.getRawValue();
    // While seconds are left, another tap does nothing and shows no message.
    if (this.countdown.seconds()) return;
    if (!authCode) return this.tell('请输入验证码');
    this.service
      .sendSms(phoneNo, this.imgToken(), authCode)
      .pipe(this.whenAccepted)
      .subscribe((token) => {
        // Set together once a token has come. A sending that yields none starts no countdown, so
        // it can be tried again at once; a later token replaces the earlier one.
        this.smsToken.set(token);
        this.countdown.start(60);
      });
  }

  protected verify(phoneNo: string) {
    // The checks follow the order of the steps and report only the first thing that is lacking.
    // The picture code must be filled in here, too, although only the message code is sent on.
    const { authCode, smsNum } = this.form.getRawValue();
    if (!authCode) return this.tell('请输入验证码');
    if (!smsNum) return this.tell('请输入手机验证码');
    // An empty token means that no message has been sent from this page yet, so there is nothing
    // to verify the typed code with.
    if (!this.smsToken()) return this.tell('请发送短信验证码');
    this.service
      .verifySmsCaptcha(this.smsToken(), smsNum, phoneNo)
      .pipe(this.whenAnswered)
      .subscribe((isRight) => {
        if (isRight === false) return this.tell('验证码错误');
        void this.stack.push('DebitCardEdit', { data: this.user() });
      });
  }

  private tell(message: string) {
    void this.dialogs.alert(message, { title: '', backdropDismiss: false });
  }
}
