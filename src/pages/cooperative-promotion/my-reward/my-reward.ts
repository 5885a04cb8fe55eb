/*
 * Lists the monthly rewards of the signed-in partner, one card for each statement. The look of a
 * card is data: `marks` turns the pay status into a coloured text, and `rows` names the fields
 * shown below it.
 */
import { Component, inject } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';
import { PartnerService, RewardStatement } from '../partner.service';

/** What the partner has earned, month by month. */
@Component({
  selector: 'page-my-reward',
  imports: [LabelRows, ListContent, PageHeader, StatusMark],
  template: `
    <ion-header pageTitle="我的奖励" />
    <ion-content [pagedList]="list">
      @for (reward of list.rows(); track reward) {
        <div class="card">
          <div class="card-head">
            <h2>{{ reward.yearMonth }}</h2>
            <app-status-mark [marks]="marks" [code]="reward.payStatus" />
          </div>
          <app-label-rows [rows]="rows" [record]="reward" />
        </div>
      }
    </ion-content>
  `,
})
export class MyReward {
  private readonly partners = inject(PartnerService);
  /**
   * No partner is named in the request, so the server goes by who is signed in.
   */
  protected readonly list = new PagedList<RewardStatement>((page) => this.partners.rewards(page));
  /**
   * The status arrives as text, such as "1". It still finds its entry, because JavaScript keeps
   * number keys of an object as strings.
   */
  protected readonly marks: Marks = {
    0: { text: '未结算', tone: 'warn' },
    1: { text: '已结算', tone: 'good' },
  };
  /**
   * `key` is typed by `RewardStatement`, and the rows appear in this order. `total` is what was
   * collected, `money` the reward for it.
   */
  protected readonly rows: LabelRow<RewardStatement>[] = [
    { label: '交易总余额(元)', key: 'total' },
    { label: '结算金额(元)', key: 'money', tone: 'money' },
    { label: '备注', key: 'remark' },
  ];

  /**
   * Fetched on each entry, so a reward paid out in the meantime shows its new status.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
