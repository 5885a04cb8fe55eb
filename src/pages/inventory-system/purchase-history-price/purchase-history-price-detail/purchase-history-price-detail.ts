/*
 * Shows a single earlier purchase, found by the id that the page is opened with. The record is
 * loaded on entering; until it has arrived the card is left out, and a failed load is left to the
 * `app-load-failed` element.
 */
import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { materialLabels } from '@/components/material-line/material-labels';
import { recordOf } from '@/kit/loaded';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ApplicationItem, MaterialService } from '../../material.service';

/** One earlier purchase of a material. */
@Component({
  selector: 'page-purchase-history-price-detail',
  imports: [IonContent, LabelRows, LoadFailed, PageHeader],
  template: `
    <ion-header pageTitle="查看" />
    <ion-content>
      <app-load-failed [of]="item" />
      @if (item.value(); as record) {
        <app-label-rows class="card" [rows]="rows" [record]="record" />
      }
    </ion-content>
  `,
})
export class PurchaseHistoryPriceDetailPage {
  readonly id = input('');
  private readonly service = inject(MaterialService);

  /**
   * Gets the input signal itself and not its value, because the input is still '' while the fields
   * are initialized.
   */
  protected readonly item = recordOf(this.id, (id) => this.service.getPriceDetail(id));
  protected readonly rows: LabelRow<ApplicationItem>[] = [
    ...materialLabels(),
    { label: '申请数量', key: 'itemNum' },
    { label: '到货数量', key: 'receivingNum' },
    { label: '成交单价', key: 'price' },
    { label: '成交总价', key: 'subCost' },
    { label: '采购渠道', key: 'supplierName' },
    { label: '订单时间', key: 'docDate', as: 'day' },
  ];

  /**
   * Runs on every entry, so coming back to the page loads the record again.
   */
  ionViewWillEnter() {
    this.item.load();
  }
}
