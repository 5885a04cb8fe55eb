import { Component, inject, input } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { RecordView } from '@/widgets/record-view/record-view';
import { FixedAssetCard } from '../fixed-assets.service';

/** The card of a fixed asset. */
@Component({
  selector: 'page-fixed-assets-view',
  imports: [RecordView],
  template: `<app-record-view [record]="data()" [rows]="rows" [actions]="menu" />`,
})
export class FixedAssetsViewPage {
  readonly data = input<FixedAssetCard>();
  private readonly dictionary = inject(DataDictService);
  private readonly stack = inject(PageStack);

  protected readonly menu = [
    { label: '编辑', act: () => this.stack.push('FixedAssetsEditPage', { data: this.data() }) },
  ];
  protected readonly rows: LabelRow<FixedAssetCard>[] = [
    { label: '资产编码', key: 'fixedCode' },
    { label: '名称', key: 'fixedName' },
    { label: '类别', key: 'fixedType', codes: () => this.dictionary.getDataDicts('MATERIALGENRE') },
    { label: '登记日期', key: 'registerDate', as: 'time' },
    { label: '登记人员名称', key: 'registerName' },
    { label: '规格型号', key: 'model' },
    { label: '购买日期', key: 'produceDate', as: 'day' },
    { label: '折旧年限', key: 'useLife' },
    { label: '价格', key: 'unitPrice' },
    { label: '归属部门', key: 'belongDeptName', missing: '' },
    { label: '归属人员', key: 'belongStaffName' },
    { label: '配置明细', key: 'configuration' },
    { label: '保修期', key: 'warrantyTime' },
    { label: '备注', key: 'remark' },
  ];
}
