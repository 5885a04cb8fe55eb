import { Component, OnInit, inject, input } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/providers/page-stack';
import { Icon } from '@/widgets/icon/icon';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ParkingCardsService, StoredRecharge } from '../parking-cards.service';

/** The paid recharges of a card. */
@Component({
  selector: 'page-crad-pay-record',
  imports: [Icon, LabelRows, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="充值记录">
      <button class="icon-button" aria-label="筛选" (click)="filter()">
        <app-icon name="icon-shaixuan" />
      </button>
    </ion-header>
    <ion-content [pagedList]="list">
      @for (recharge of list.rows(); track recharge.id) {
        <section class="card">
          <div class="card-head">
            <h2>{{ recharge.carNumber }}</h2>
            <span class="money">{{ recharge.rechargeAmount }}<small> 元</small></span>
          </div>
          <app-label-rows [rows]="rows" [record]="recharge" />
        </section>
      }
    </ion-content>
  `,
})
export class CradPayRecordPage implements OnInit {
  /** The card's. */
  readonly id = input('');
  readonly parkId = input('');
  private readonly cards = inject(ParkingCardsService);
  private readonly stack = inject(PageStack);
  private range: { timeFrom: string | null; timeTo: string | null } = { timeFrom: null, timeTo: null };

  protected readonly list = new PagedList<StoredRecharge>((page) =>
    this.cards.getCardRechargeByMap({
      cardInfoId: this.id(),
      parkId: this.parkId(),
      createTimeStart: this.range.timeFrom,
      createTimeEnd: this.range.timeTo,
      pageSize: 10,
      page,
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

  ngOnInit() {
    this.list.reload();
  }

  protected async filter() {
    const result = await this.stack.openModal(
      'TimeScreeningPage',
      { type: '充值时间' },
      { transition: 'modal-from-bottom' },
    );
    if (!result) return;
    this.range = result.searchValue;
    this.list.reload();
  }
}
