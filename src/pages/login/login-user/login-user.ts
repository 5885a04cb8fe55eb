/*
 * Signs a user in by account and password, then swaps the app's root page for the tabs. `login`
 * reads the form, insists on the tick and calls the service; the user in the reply goes to
 * `begin`, which sets up the session before it navigates. The account name is kept in storage,
 * from which the form is filled the next time the page is created.
 */
import { Component, inject } from '@angular/core';
import { NonNullableFormBuilder, Validators } from '@angular/forms';
import { IonContent } from '@ionic/angular/ion-content';
import { Navigation } from '@/navigation/navigation';
import { PageStack } from '@/navigation/page-stack';
import { KeyValueStorage } from '@/platform/storage';
import { answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { AppEvents } from '@/providers/app-events';
import { Dialogs } from '@/providers/dialogs';
import { JpushService } from '@/providers/jpush-service';
import { UserRecord } from '@/providers/user-record';
import { FieldRow, FieldRows } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { AccountForm } from '../account-form/account-form';
import { AgreementTick } from '@/widgets/agreement-tick/agreement-tick';
import { LoginService } from '../login.service';

@Component({
  selector: 'page-loginUser',
  imports: [AccountForm, AgreementTick, FieldRows, IonContent, PageHeader],
  templateUrl: './login-user.html',
  styleUrl: './login-user.scss',
})
export class LoginUser {
  private readonly service = inject(LoginService);
  private readonly storage = inject(KeyValueStorage);
  private readonly appConfig = inject(AppConfigService);
  private readonly events = inject(AppEvents);
  private readonly push = inject(JpushService);
  private readonly dialogs = inject(Dialogs);
  private readonly whenAnswered = answered();
  private readonly navigation = inject(Navigation);
  protected readonly stack = inject(PageStack);

  /**
   * `agreed` has no validator, so a missing tick does not make the form invalid. `login` checks it
   * instead and can tell the user what is missing.
   */
  protected readonly form = inject(NonNullableFormBuilder).group({
    userAccount: [this.storage.get('userAccountSessionTen') ?? '', Validators.required],
    userPassword: ['', Validators.required],
    agreed: false,
  });
  protected readonly rows: FieldRow<{ userAccount: string; userPassword: string }>[] = [
    { key: 'userAccount', label: '账号', placeholder: '用户名/手机号码', autocomplete: 'username' },
    { key: 'userPassword', label: '密码', as: 'password', autocomplete: 'current-password' },
  ];

  /**
   * Runs at each entry and not once in the constructor, since a page that stayed alive under
   * another is not built again.
   */
  ionViewWillEnter() {
    this.events.canToLogin.next();
  }

  protected login() {
    const { userAccount, userPassword, agreed } = this.form.getRawValue();
    if (!agreed) return void this.dialogs.alert('请先勾选协议', { title: '温馨提示' });
    this.service
      .login(userAccount, userPassword)
      .pipe(this.whenAnswered)
      .subscribe((user) => {
        // Stored when a reply has come through, so an attempt that yields none leaves the former
        // name in place. The key must match the one read in `form`.
        this.storage.set('userAccountSessionTen', userAccount);
        this.begin(user);
      });
  }

  /**
   * The order matters: the user is recorded first and the root is changed last, so the session is
   * in place before the tabs are asked for.
   */
  private begin(user: UserRecord) {
    this.appConfig.signIn(user);
    // Late replies to the former session may have used up the redirect to this page.
    this.events.canToLogin.next();
    this.appConfig.loginOffline();
    this.push.setAlia(user.id ?? '');
    // On the app's root stack: this page may have been opened inside a tab, which would then hold tabs itself.
    void this.navigation.root.setRoot('TabsPage');
  }
}
