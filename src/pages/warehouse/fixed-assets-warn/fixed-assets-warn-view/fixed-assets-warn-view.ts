import { Component, inject, input, linkedSignal } from '@angular/core';
import { restOf } from '@/kit/money';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { RecordView } from '@/widgets/record-view/record-view';
import { ReceiptItem } from '../../fixed-assets/fixed-assets.service';

/** Shows a goods-in line of fixed assets, and how many of them have cards. */
@Component({
  selector: 'page-fixed-assets-warn-view',
  imports: [RecordView],
  template: `<app-record-view [record]="line()" [rows]="rows" [actions]="menu" />`,
})
export class FixedAssetsWarnViewPage {
  readonly data = input<ReceiptItem>();
  private readonly stack = inject(PageStack);

  protected readonly line = linkedSignal(this.data);
  protected readonly menu = [{ label: '录入', act: () => this.register() }];
  protected readonly rows: LabelRow<ReceiptItem>[] = [
    { label: '物料编码', key: 'materialCode' },
    { label: '物料名称', key: 'materialName' },
    { label: '入库单编号', key: 'docCode' },
    { label: '仓库', key: 'stockName' },
    { label: '入库数量', key: 'itemNum' },
    { label: '已录卡片数量', key: 'recordNum' },
    { label: '未录卡片数量', text: ({ itemNum, recordNum }) => restOf(itemNum, recordNum) },
  ];

  private async register() {
    const data = this.line();
    if (data && (await this.stack.openModal('FixedAssetsWarnEditPage', { data })))
      this.line.set({ ...data, recordNum: Number(data.recordNum ?? 0) + 1 });
  }
}
