import { Component, inject } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { FixedAssetsService, ReceiptItem } from '../fixed-assets/fixed-assets.service';

/** The fixed assets that came into stock and still lack cards. */
@Component({
  selector: 'page-fixed-assets-warn',
  imports: [EmptyValuePipe, LabelRows, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="固定资产" />
    <ion-content [pagedList]="list">
      @for (line of list.rows(); track line.id) {
        <button class="card" (click)="stack.push('FixedAssetsWarnViewPage', { data: line })">
          <h2>{{ line.materialName | emptyValue }}</h2>
          <app-label-rows [rows]="rows" [record]="line" />
        </button>
      }
    </ion-content>
  `,
})
export class FixedAssetsWarnPage {
  private readonly assets = inject(FixedAssetsService);
  protected readonly stack = inject(PageStack);

  protected readonly list = new PagedList<ReceiptItem>((page) => this.assets.receiptItemList(page));
  protected readonly rows: LabelRow<ReceiptItem>[] = [
    { label: '物料编码', key: 'materialCode' },
    { label: '入库单编号', key: 'docCode' },
    { label: '仓库', key: 'stockName' },
    { label: '入库数量', key: 'itemNum' },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }
}
