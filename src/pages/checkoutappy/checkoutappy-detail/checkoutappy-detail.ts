import { Component, computed, inject, input, signal } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { successful } from '@/kit/replies';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { checkOutWay } from '../check-out-way';
import { CheckOutApplyService, HandOverRecord } from '../checkoutappy.service';

/** One hand-over of rooms in full. */
@Component({
  selector: 'page-checkoutappy-detail',
  imports: [IonContent, LabelRows, MoreMenu, PageHeader],
  template: `
    <ion-header pageTitle="退房申请"><app-more-menu [items]="ways()" /></ion-header>
    <ion-content>
      <app-label-rows class="card" [rows]="rows" [record]="record()" />
    </ion-content>
  `,
})
export class CheckoutappyDetailPage {
  readonly id = input('');
  private readonly service = inject(CheckOutApplyService);
  private readonly waysOf = checkOutWay();
  protected readonly record = signal<HandOverRecord | undefined>(undefined);
  protected readonly ways = computed(() => {
    const record = this.record();
    return record ? this.waysOf(record) : [];
  });
  protected readonly rows: LabelRow<HandOverRecord>[] = [
    { label: '楼栋', key: 'building' },
    { label: '房间', key: 'roomNames' },
    { label: '移交人', key: 'transfer' },
    { label: '移交日期', key: 'transferDate' },
    { label: '接收人', key: 'receiver' },
    { label: '签字日期', key: 'signDate' },
    { label: '合同编号', key: 'contractCode' },
  ];

  ionViewWillEnter() {
    this.service
      .getLocated(this.id())
      .pipe(successful())
      .subscribe((record) => record && this.record.set(record));
  }
}
