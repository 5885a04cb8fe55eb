/*
 * Displays the stock record that was passed in as page data and leads on to editing it. Nothing is
 * loaded here: the values are those the opener had, and the same record goes on to the edit page.
 */
import { Component, inject, input } from '@angular/core';
import { unitLabel } from '@/components/material-line/material-labels';
import { StockRecord } from '@/kit/erp-document';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { RecordView } from '@/widgets/record-view/record-view';

/** What a warehouse holds of a material, and how much of it there should be. */
@Component({
  selector: 'page-current-inventory-view',
  imports: [RecordView],
  template: `<app-record-view [record]="data()" [rows]="rows" [actions]="menu" />`,
})
export class CurrentInventoryViewPage {
  readonly data = input<StockRecord>();
  private readonly stack = inject(PageStack);

  /**
   * The record is read at the time of the tap, so the edit page gets the one that is shown then.
   */
  protected readonly menu = [
    { label: '编辑', act: () => this.stack.push('CurrentInventoryEditPage', { data: this.data() }) },
  ];
  /**
   * The unit row comes from a shared helper, unlike the others, which just name a field of the
   * record.
   */
  protected readonly rows: LabelRow<StockRecord>[] = [
    { label: '仓库名称', key: 'stockName' },
    { label: '物料分类名称', key: 'typeName' },
    { label: '物料编码', key: 'materialCode' },
    { label: '物料名称', key: 'materialName' },
    { label: '型号', key: 'models' },
    unitLabel(),
    { label: '初始化库存', key: 'initialNum' },
    { label: '当前库存', key: 'currentNum' },
    { label: '最低库存', key: 'minNum' },
    { label: '最高库存', key: 'maxNum' },
  ];
}
