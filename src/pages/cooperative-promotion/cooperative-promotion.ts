/*
 * Looks up the agent behind the signed-in person whenever the tab is entered, and uses the agent's
 * id to fetch the invitation code. `agentId` keeps apart three states that `showCode` treats
 * differently: an id, no agent, and not loaded. The status of the merchant comes from the shared
 * user record instead.
 */
import { Component, computed, inject } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { map } from 'rxjs';
import { Loaded } from '@/kit/loaded';
import { ifAny } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { answered } from '@/providers/accepted';
import { AppConfigService } from '@/providers/app-config-service';
import { Dialogs } from '@/providers/dialogs';
import { Icon } from '@/widgets/icon/icon';
import { PartnerService } from './partner.service';

/** The tab of agents and partners: what they earn, and the code that brings in further merchants. */
@Component({
  selector: 'page-cooperative-promotion',
  imports: [Icon, IonContent],
  templateUrl: './cooperative-promotion.html',
  styleUrl: './cooperative-promotion.scss',
})
export class CooperativePromotion {
  private readonly partners = inject(PartnerService);
  private readonly user = inject(AppConfigService).user;
  private readonly whenAnswered = answered();
  private readonly dialogs = inject(Dialogs);
  protected readonly stack = inject(PageStack);
  /**
   * An agent with an empty id is turned into undefined, so that it is not used to ask for a code.
   */
  private readonly agentId = new Loaded(() =>
    this.partners.getByLoginUser().pipe(
      ifAny,
      map((agent) => agent?.id || undefined),
    ),
  );

  /**
   * Makes a number and its text alike: 1 and "1" both give "1". A missing status gives an empty
   * text and not "undefined".
   */
  protected readonly merchantStatus = computed(() => String(this.user().merchantStatus ?? ''));
  protected readonly entries = [
    { page: 'MyProxy', icon: 'icon-gift', caption: '如何赚奖励' },
    { page: 'SubMerchant', icon: 'tab-merchant', caption: '我的商户' },
    { page: 'MyChurn', icon: 'icon-lizhiguanli', caption: '疑似流失' },
  ] as const;

  /**
   * Repeated on each entry, so somebody who has become an agent in the meantime is recognised on
   * return.
   */
  ionViewWillEnter() {
    this.agentId.load();
  }

  /**
   * The order matters: somebody who is no agent also has no id, and would otherwise start a new
   * load with each tap instead of getting the message. A tap after a failed load only loads the
   * agent again, and the code needs another tap.
   */
  protected showCode() {
    if (this.agentId.isNothing()) return void this.dialogs.alert('您还不是推广合伙人，暂无推广二维码');
    const id = this.agentId.value();
    // The agent did not load: without its id no code can be asked for.
    if (!id) return this.agentId.load();
    // The modal opens only once the answer is there. An undefined answer opens it with an empty
    // address.
    this.partners
      .getQr(id)
      .pipe(this.whenAnswered)
      .subscribe((url = '') => void this.stack.openModal('ShowCodeModalPage', { url }));
  }
}
