import { Component, computed, inject, input } from '@angular/core';
import { unitLabel } from '@/components/material-line/material-labels';
import { DictConstants } from '@/kit/dict-constants';
import { recordOf } from '@/kit/loaded';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { removal } from '@/navigation/removal';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { DocumentView } from '@/widgets/document-view/document-view';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { MenuItem } from '@/widgets/more-menu/more-menu';
import { ReceivingService, StorageApplication, StorageApplicationLine } from '../receiving.service';

/** Shows an arrival, with the actions that its state allows. */
@Component({
  selector: 'page-storage-apply-detail',
  imports: [DocumentView],
  template: `
    <app-document-view
      pageTitle="查看入库申请"
      [document]="application"
      [actions]="actions()"
      [rows]="rows"
      [lines]="lines"
    />
  `,
})
export class StorageApplyDetailPage {
  readonly id = input('');
  private readonly service = inject(ReceivingService);
  private readonly stack = inject(PageStack);
  private readonly takeStep = closingStep();
  private readonly remove = removal(
    (id) => this.service.delReceiving(id),
    () => this.stack.pop(),
  );

  protected readonly application = recordOf(this.id, (id) => this.service.getReceiving(id));
  protected readonly actions = computed((): MenuItem[] => {
    const application = this.application.value();
    if (!application) return [];
    const { id, docCode, docStatus, receiptDocStatus } = application;
    const unconfirmed = [
      { label: '编辑', act: () => this.stack.push('StorageApplyEditPage', { id }) },
      { label: '确认入库申请', act: () => this.confirm(application) },
    ];
    return [
      ...(String(docStatus) === '0' ? unconfirmed : []),
      ...(String(receiptDocStatus) === '0' ? [{ label: '删除', act: () => this.remove(id, docCode) }] : []),
    ];
  });
  protected readonly rows: LabelRow<StorageApplication>[] = [
    { label: '单据日期', key: 'docDate', as: 'day' },
    { label: '单据类型', key: 'refDocType', codes: DictConstants.docTypeArr },
    { label: '备注', key: 'remark' },
  ];
  protected readonly lines: LinesLook<StorageApplicationLine> = {
    caption: '入库申请明细',
    rows: [
      { label: '物料编码', key: 'materialCode' },
      { label: '物料名称', key: 'materialName' },
      { label: '入库数量', key: 'receiptNum' },
      { label: '到货数量', key: 'itemNum' },
    ],
    folded: [unitLabel(), { label: '单价', key: 'price' }, { label: '小计', key: 'subCost' }],
    sums: [
      { label: '总数量', of: ({ itemNum }) => itemNum },
      { label: '合计', of: ({ subCost }) => subCost },
    ],
  };

  ionViewWillEnter() {
    this.application.load();
  }

  private confirm(application: StorageApplication) {
    // What was bought without an order has a call of its own.
    const isTemporary = application.refDocCode?.includes('TEMP');
    const call = isTemporary ? 'confirmReceiving' : 'confirmByorder';
    return this.takeStep({
      question: '确定当前入库申请?',
      title: '',
      request: this.service[call](application),
      done: '保存成功。',
    });
  }
}
