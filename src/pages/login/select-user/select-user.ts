/*
 * Finishes a registration by asking for the kind of account and then sending everything gathered
 * by the earlier pages. The data arrives as an input; without it the page shows a placeholder and
 * no role can be chosen. A tap on a role goes through `register` to `welcome`, which confirms and
 * moves on.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { accepted } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { UserRecord } from '@/providers/user-record';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { LoginService, RegisterData } from '../login.service';

/**
 * The token stays apart from the rest because the service sends it as a request parameter, while
 * `registerData` goes in the body.
 */
interface Registration {
  smsToken: string;
  registerData: RegisterData;
}

/** The last step of registration: choosing the kind of account creates it. */
@Component({
  selector: 'page-select-user',
  imports: [IonContent, NoSubject, PageHeader],
  template: `
    <ion-header pageTitle="选择角色" />
    <ion-content>
      @if (data(); as data) {
        @for (role of roles; track role.activeUserType) {
          <button class="card" (click)="register(data, role.activeUserType)">
            <img [src]="role.picture" alt="" />
            {{ role.label }}
          </button>
        }
      } @else {
        <app-no-subject />
      }
    </ion-content>
  `,
  styleUrl: './select-user.scss',
})
export class SelectUser {
  readonly data = input<Registration>();
  private readonly service = inject(LoginService);
  private readonly appConfig = inject(AppConfigService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAccepted = accepted();
  private readonly stack = inject(PageStack);

  /**
   * `activeUserType` is both what the server receives and the key by which the template tracks the
   * buttons, so it must differ between roles.
   */
  protected readonly roles = [
    { label: '收款码商户', picture: 'assets/merchant/merchant-type.svg', activeUserType: 'merchant' },
    { label: '普通用户', picture: 'assets/merchant/normal-type.svg', activeUserType: '' },
  ];

  /**
   * A tap on the first role adds `activeUserType: 'merchant'` to the phone number, code and two
   * passwords; the second adds ''.
   */
  protected register({ smsToken, registerData }: Registration, activeUserType: string) {
    this.service
      .register(smsToken, { ...registerData, activeUserType })
      .pipe(this.whenAccepted)
      .subscribe((user) => void this.welcome(user));
  }

  /**
   * The user is recorded after the awaited alert and before the next page is pushed.
   */
  private async welcome(user: UserRecord) {
    await this.dialogs.alert('注册成功', { backdropDismiss: false });
    this.appConfig.signIn(user);
    void this.stack.push('LoginUser');
  }
}
