/*
 * Lists coin movements page by page, with the sign of the amount choosing how each one looks. A
 * negative amount is an exchange and shows the money received; the others show their own
 * description. The records come from RewardTaskService through one PagedList, which the page
 * refreshes on each entry. Without rows the card is left out altogether.
 */
import { Component, inject } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { DateTextPipe } from '@/pipes/date-text';
import { SumPipe } from '@/pipes/sum';
import { GoldRecord, RewardTaskService } from '@/providers/reward-task-service';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';

/** The coins that the person earned, and what they were exchanged for. */
@Component({
  selector: 'page-bonus-detail',
  imports: [DateTextPipe, ListContent, PageHeader, SumPipe],
  template: `
    <ion-header pageTitle="金币记录" />
    <ion-content [pagedList]="records" emptyPicture="assets/global/nobill.svg">
      @if (records.rows().length) {
        <div class="card lines">
          @for (record of records.rows(); track record) {
            <div class="row">
              <div>
                @if (record.amount < 0) {
                  <h2>
                    金币兑换<span class="accent-text sum">{{ record.totalMoney | sum: '元' }}</span
                    >奖金
                  </h2>
                } @else {
                  <h2>{{ record.desc }}</h2>
                }
                <p class="faint">{{ record.createTime | dateText: 'yyyy-MM-dd HH:mm:ss' }}</p>
              </div>
              @if (record.amount < 0) {
                <strong>- {{ -record.amount }}</strong>
              } @else {
                <strong class="accent-text">+ {{ record.amount }}</strong>
              }
            </div>
          }
        </div>
      }
    </ion-content>
  `,
  styles: `
    .row {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--gap);
      padding: var(--gap) 0;

      + .row {
        border-top: 1px solid var(--line);
      }
    }

    strong {
      flex: none;
      font-size: var(--size-title);
    }
  `,
})
export class BonusDetailPage {
  private readonly rewards = inject(RewardTaskService);
  /**
   * The template writes the sign itself, so it negates a negative amount first: -30 appears as "-
   * 30", not "- -30". An amount of 0 takes the other branch and appears as "+ 0".
   */
  protected readonly records = new PagedList<GoldRecord>((page) => this.rewards.goldLit(page));

  /**
   * Refreshing here and not on creation means that coins earned or exchanged on another page show
   * up on return.
   */
  ionViewWillEnter() {
    this.records.refresh();
  }
}
