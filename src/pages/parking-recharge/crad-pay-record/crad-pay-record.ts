import { Component, inject, input } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { DayRange, DayRangeFilter } from '@/widgets/day-range-filter/day-range-filter';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ParkingCardsService, StoredRecharge } from '../parking-cards.service';

/** The paid recharges of a card. */
@Component({
  selector: 'page-crad-pay-record',
  imports: [DayRangeFilter, EmptyValuePipe, LabelRows, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="充值记录">
      <app-day-range-filter [list]="list" caption="充值时间" (chosen)="list.narrow($event)" />
    </ion-header>
    <ion-content [pagedList]="list">
      @for (recharge of list.rows(); track recharge.id) {
        <section class="card">
          <div class="card-head">
            <h2>{{ recharge.carNumber }}</h2>
            <span class="money">{{ recharge.rechargeAmount | emptyValue }}<small> 元</small></span>
          </div>
          <app-label-rows [rows]="rows" [record]="recharge" />
        </section>
      }
    </ion-content>
  `,
})
export class CradPayRecordPage {
  /** The card's. */
  readonly id = input('');
  readonly parkId = input('');
  private readonly cards = inject(ParkingCardsService);

  protected readonly list = new PagedList<StoredRecharge, DayRange>(
    (page, { timeFrom = null, timeTo = null }) =>
      this.cards.getCardRechargeByMap({
        ...page,
        cardInfoId: this.id(),
        parkId: this.parkId(),
        createTimeStart: timeFrom,
        createTimeEnd: timeTo,
        paymentStatus: 'payAlready',
      }),
  );
  protected readonly rows: LabelRow<StoredRecharge>[] = [
    { label: '卡片号码', key: 'cardNumber' },
    {
      label: '缴费状态',
      text: ({ paymentStatus }) => (paymentStatus === 'payAlready' ? '已缴费' : '未缴费'),
    },
    { label: '充值天数/月数', key: 'monthOrDay', tone: 'accent-text' },
    { label: '充值时间', key: 'createTime', as: 'day' },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }
}
