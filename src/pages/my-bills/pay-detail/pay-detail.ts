import { Component, OnInit, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { successful } from '@/kit/replies';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MyBillsService, PaymentNotice } from '../my-bills.service';
import { NoticeDetails } from '../notice-details/notice-details';

/** What was paid on a notice, and what it was for. */
@Component({
  selector: 'page-pay-detail',
  imports: [IonContent, LabelRows, NoticeDetails, PageHeader],
  template: `
    <ion-header pageTitle="账单详情" />
    <ion-content>
      <div class="card"><app-label-rows [rows]="rows" [record]="notice()" /></div>
      <app-notice-details [id]="id()" [notice]="notice()" />
    </ion-content>
  `,
})
export class PayDetailPage implements OnInit {
  readonly id = input('');
  private readonly bills = inject(MyBillsService);
  protected readonly notice = signal<PaymentNotice | undefined>(undefined);
  protected readonly rows: LabelRow<PaymentNotice>[] = [
    { label: '已缴金额(元)', key: 'allPayMoney', as: 'money', tone: 'money' },
    { label: '未缴金额(元)', key: 'uncollectedAmount', as: 'money', tone: 'accent-text' },
  ];

  ngOnInit() {
    this.bills
      .getPaynotice(this.id())
      .pipe(successful())
      .subscribe((notice) => this.notice.set(notice));
  }
}
