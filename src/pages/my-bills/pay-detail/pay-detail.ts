/*
 * Loads one notice by its id and shows the paid and open amounts above the details of what it was
 * for. Both parts get the same loaded value, so the notice is fetched once for the two, and a
 * failure replaces them both.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MyBillsService, PaymentNotice } from '../my-bills.service';
import { NoticeDetails } from '../notice-details/notice-details';

/** What was paid on a notice, and what it was for. */
@Component({
  selector: 'page-pay-detail',
  imports: [IonContent, LabelRows, LoadFailed, NoticeDetails, PageHeader],
  template: `
    <ion-header pageTitle="账单详情" />
    <ion-content>
      @if (notice.hasFailed()) {
        <app-load-failed [of]="notice" />
      } @else {
        <app-label-rows class="card" [rows]="rows" [record]="notice.value()" />
        <app-notice-details [id]="id()" [notice]="notice.value()" />
      }
    </ion-content>
  `,
})
export class PayDetailPage {
  readonly id = input('');
  private readonly bills = inject(MyBillsService);
  /**
   * Until the notice arrives its value is undefined, and the details then have no charges from
   * which to look up shared costs.
   */
  protected readonly notice = recordOf(this.id, (id) => this.bills.getPaynotice(id));
  protected readonly rows: LabelRow<PaymentNotice>[] = [
    { label: '已缴金额(元)', key: 'allPayMoney', as: 'money', tone: 'money' },
    { label: '未缴金额(元)', key: 'uncollectedAmount', as: 'money', tone: 'accent-text' },
  ];

  /**
   * Ionic calls this each time the page is entered, so the amounts are renewed on coming back. The
   * nested details are no page and start their own loading in ngOnInit.
   */
  ionViewWillEnter() {
    this.notice.load();
  }
}
