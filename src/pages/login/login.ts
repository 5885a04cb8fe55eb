/*
 * Shows the user's own page with the unread badge, and works out whether to treat the user as
 * signed in. The user record comes as a signal from `AppConfigService`, and the login status is
 * asked for again at each entry. The banner is entered and left together with the page.
 */
import { Component, inject, linkedSignal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { PageStack } from '@/navigation/page-stack';
import { AppConfigService } from '@/providers/app-config-service';
import { Banner } from '@/providers/banner';
import { Dialogs } from '@/providers/dialogs';
import { MessageService } from '@/providers/message-service';
import { SignOut } from '@/providers/sign-out';
import { ToastMessageService } from '@/providers/toast-message-service';
import { Icon } from '@/widgets/icon/icon';

/** The personal centre, at the root of the tab 我的. */
@Component({
  selector: 'page-login',
  imports: [Icon, IonContent, IonToggle],
  templateUrl: './login.html',
  styleUrl: './login.scss',
  providers: [Banner],
})
export class LoginPage {
  private readonly appConfig = inject(AppConfigService);
  private readonly banner = inject(Banner);
  private readonly messages = inject(MessageService);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(ToastMessageService);
  protected readonly signOut = inject(SignOut);
  protected readonly stack = inject(PageStack);

  protected readonly user = this.appConfig.user;
  /**
   * Follows the user record but can also be overwritten. A record with an id gives true; if
   * `getLoginStatus` then answers false, false stays until the user signal changes and the value
   * is derived again.
   */
  protected readonly signedIn = linkedSignal(() => !!this.user().id);
  protected readonly unread = this.messages.badge;

  ionViewWillEnter() {
    this.banner.enter(['个人中心', '我的']);
    this.appConfig.getLoginStatus().subscribe((signedIn) => this.signedIn.set(signedIn));
  }

  ionViewWillLeave() {
    this.banner.leave();
  }

  /**
   * No account is removed here: a yes leads to a notice that sends the user to the park's office.
   */
  protected async cancelAccount() {
    if (await this.dialogs.confirm('确定要注销该账号吗？'))
      this.toasts.showInfoString('暂不支持在线注销，请联系园区管理处');
  }
}
