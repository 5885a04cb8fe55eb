/*
 * Prepares the invitation that a partner shares in a WeChat chat. The code of the partner is
 * fetched from the server and put into the link of a card, which `WeChatSharing` then offers.
 * Whether somebody may invite follows from the merchant status in the user record.
 */
import { Component, computed, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { filter, map } from 'rxjs';
import { successful } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { AppConfigService } from '@/providers/app-config-service';
import { WeChatSharing } from '@/providers/wechat-sharing';
import settings from '@/settings.json';
import { Icon } from '@/widgets/icon/icon';
import { PageHeader } from '@/widgets/page-header/page-header';
import { PartnerService } from '../partner.service';

/** The rules by which partners earn, and the invitation that they pass on. */
@Component({
  selector: 'page-my-proxy',
  imports: [Icon, IonContent, PageHeader],
  templateUrl: './my-proxy.html',
  styleUrl: './my-proxy.scss',
})
export class MyProxy {
  private readonly partners = inject(PartnerService);
  private readonly site = inject(SysConfigs).SYSTEM_BASE_CN;
  private readonly user = inject(AppConfigService).user;
  private readonly sharing = inject(WeChatSharing);
  /**
   * The status may be a number or a text, and both 1 and "1" pass. A missing one becomes
   * "undefined" and does not.
   */
  protected readonly canInvite = computed(() => String(this.user().merchantStatus) === '1');

  /**
   * Hands over the stream of the card and does not subscribe here. With an empty code the stream
   * brings no card. With the code "A7" the link ends in `?url=A7`.
   */
  protected share() {
    const card = this.partners.getQrByLoginUser().pipe(
      successful,
      // Without the code the invitation would not name the partner.
      filter(Boolean),
      map((code) => ({
        title: '靠副业实现财富自由',
        description: '身边天天接触的事物其实是最好的赚钱商机！',
        thumbnail: settings.invitationPicture,
        // The page expects the code unencoded.
        link: `${this.site}/portal/view/parking/parkpay/make-money.html?url=${code}`,
      })),
    );
    // The result is dropped on purpose, as nothing here waits for the sharing to end.
    void this.sharing.offer(card, ['chat']);
  }
}
