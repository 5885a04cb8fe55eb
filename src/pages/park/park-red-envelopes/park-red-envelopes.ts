/*
 * Frames the subsidy page for the current user and a park, and acts on the messages that it posts.
 * The address exists only with both a user id and a park; otherwise a notice shows and the share
 * button is absent. Messages lead to the card list, to another tab or, after a question, to the
 * activation of a discount.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { of } from 'rxjs';
import { SysConfigs } from '@/kit/sys-configs';
import { PageStack } from '@/navigation/page-stack';
import { AppConfigService } from '@/providers/app-config-service';
import { AppEvents } from '@/providers/app-events';
import { Dialogs } from '@/providers/dialogs';
import { WeChatSharing } from '@/providers/wechat-sharing';
import { Icon } from '@/widgets/icon/icon';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { PageHeader } from '@/widgets/page-header/page-header';
import { WebFrame } from '@/widgets/web-frame/web-frame';

/** The web page on which tenants of a park get their subsidies. It tells the app what they did there. */
@Component({
  selector: 'page-park-red-envelopes',
  imports: [Icon, IonContent, NoSubject, PageHeader, WebFrame],
  template: `
    <ion-header pageTitle="领取补贴券">
      @if (parkUrl()) {
        <button class="icon-button" aria-label="分享" (click)="share()">
          <app-icon name="icon-share" />
        </button>
      }
    </ion-header>
    @if (parkUrl(); as url) {
      <app-web-frame name="领取补贴券" [url]="url" (posted)="handelMessage($event)" />
    } @else {
      <ion-content><app-no-subject /></ion-content>
    }
  `,
})
export class ParkRedEnvelopesPage {
  readonly parkId = input('');
  private readonly root = inject(SysConfigs).SERVER_HOST;
  /**
   * Holds the function, not the user, so each call reads the current one.
   */
  private readonly user = inject(AppConfigService).user;
  private readonly events = inject(AppEvents);
  private readonly dialogs = inject(Dialogs);
  private readonly sharing = inject(WeChatSharing);
  private readonly stack = inject(PageStack);

  /**
   * `type` and `userId` are added for the frame only; the link that `share` sends goes without
   * them.
   */
  protected readonly parkUrl = computed(() => {
    const { id: userId } = this.user();
    return userId && this.parkId() ? this.address({ type: 'APP', userId }) : '';
  });

  protected share() {
    const card = {
      title: '创业者租房扶持计划',
      description: '创业找房上禾岚，租金九折优惠，再送千元补贴。',
      thumbnail: 'assets/park/wechat.png',
      link: this.address(),
    };
    void this.sharing.offer(of(card));
  }

  /**
   * Acts on three values of `couponType` and ignores others. The first two are done at the early
   * return; only "nine_discount" goes on to the question.
   */
  protected async handelMessage({ origin, data }: MessageEvent<unknown>) {
    // The frame may have gone to another site, whose messages do not count.
    if (origin !== new URL(this.root).origin || !data || typeof data !== 'object') return;
    // The cast checks nothing, so the type stays `unknown` and is only compared with fixed texts.
    const { couponType } = data as { couponType?: unknown };
    if (couponType === 'cardList') void this.stack.push('CardList');
    if (couponType === 'getNineDiscount') this.events.setTabs.next();
    if (couponType !== 'nine_discount') return;
    const question = '补贴券必须激活九折券才能使用，是否去激活?';
    // Waits for the answer. Only a yes opens the page, which receives the whole message, not just
    // its type.
    if (await this.dialogs.confirm(question, { title: '补贴券领取成功' }))
      void this.stack.push('ActiveCardPage', { data });
  }

  /** The address has two slashes before its path: the root ends with one. */
  private address(more: Record<string, string> = {}) {
    // `more` comes last, so its entries win over those of the same name.
    const query = { parkId: this.parkId(), userAccount: this.user().userAccount ?? '', ...more };
    return `${this.root}/discounts-package?${new URLSearchParams(query)}`;
  }
}
