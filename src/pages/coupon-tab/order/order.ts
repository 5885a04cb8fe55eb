/*
 * Takes a reward from the page before and loads the full record by its id, so the figures shown
 * come from the reply and not from the input. A settlement status of 1 or '1' gets the badge for a
 * settled reward; null and other values get the one for an open reward.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { toThousands } from '@/kit/money';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { CashReward, InvitationService, RewardOrder } from '../coupon-tab.service';

/** A cash reward, with the order that earned it. */
@Component({
  selector: 'page-order',
  imports: [IonContent, LabelRows, LoadFailed, PageHeader],
  template: `
    <ion-header pageTitle="订单明细" />
    <ion-content>
      @if (reward.value(); as reward) {
        <div class="card">
          <h2>{{ reward.inviteParkName }}</h2>
          <p class="soft">
            获得奖励 <strong class="accent-text">{{ toThousands(reward.rewardAmount ?? 0) }}</strong>
          </p>
        </div>
        <div class="card">
          <div class="card-head">
            <h2>{{ reward.rewardAmount }}</h2>
            @if (+(reward.settlementStatus ?? 0) === 1) {
              <span class="badge good">奖励已结算</span>
            } @else {
              <span class="badge accent">奖励未结算</span>
            }
          </div>
          <app-label-rows [rows]="rows" [record]="reward" missing="" />
        </div>
      }
      <app-load-failed [of]="reward" />
    </ion-content>
  `,
})
export class Order {
  /**
   * May be missing, hence the `?.` where its id is read.
   */
  readonly obj = input<CashReward>();
  private readonly invitations = inject(InvitationService);

  /**
   * The id is read inside a function because inputs are not set yet while fields are initialised;
   * read directly, it would stay `undefined`.
   */
  protected readonly reward = recordOf(
    () => this.obj()?.id,
    (id) => this.invitations.getReward(id),
  );
  /**
   * The same for each reward, so a plain array will do; the template passes the record beside it.
   */
  protected readonly rows: LabelRow<RewardOrder>[] = [
    { label: '下单时间', key: 'orderTime', as: 'time' },
    { label: '下单金额', key: 'orderTotalAmount', unit: '元' },
    { label: '结算时间', key: 'settlementTime', as: 'time' },
  ];
  protected readonly toThousands = toThousands;

  /**
   * Asks again at each entry, so a settlement made since the last one shows up.
   */
  ionViewWillEnter() {
    this.reward.load();
  }
}
