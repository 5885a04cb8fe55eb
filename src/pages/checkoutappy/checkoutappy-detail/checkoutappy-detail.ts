/*
 * Loads one hand-over record by its id and shows it as rows, with a menu that depends on the same
 * record. Both read the `record` holder, so a fresh load updates the rows and the menu together.
 */
import { Component, computed, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { recordOf } from '@/kit/loaded';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { checkOutWay } from '../check-out-way';
import { CheckOutApplyService, HandOverRecord } from '../checkoutappy.service';

/** One hand-over of rooms in full. */
@Component({
  selector: 'page-checkoutappy-detail',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, PageHeader],
  template: `
    <ion-header pageTitle="退房申请"><app-more-menu [items]="ways()" /></ion-header>
    <ion-content>
      <app-load-failed [of]="record" />
      @if (record.value(); as record) {
        <app-label-rows class="card" [rows]="rows" [record]="record" />
      }
    </ion-content>
  `,
})
export class CheckoutappyDetailPage {
  readonly id = input('');
  private readonly service = inject(CheckOutApplyService);
  /**
   * Called here because checkOutWay injects, which works while the fields are initialized but not
   * inside the computed below.
   */
  private readonly waysOf = checkOutWay();
  protected readonly record = recordOf(this.id, (id) => this.service.getLocated(id));
  /**
   * The menu stays empty until the record is there.
   */
  protected readonly ways = computed(() => {
    const record = this.record.value();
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

  /**
   * Loads on every entry instead of once. After an application was made on the page above, the
   * record may carry another count in isUnlocate, and the menu must follow it.
   */
  ionViewWillEnter() {
    this.record.load();
  }
}
