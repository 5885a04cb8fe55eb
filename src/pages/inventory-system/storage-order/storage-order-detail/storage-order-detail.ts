import { Component, computed, inject, input } from '@angular/core';
import { materialLabels } from '@/components/material-line/material-labels';
import { DictConstants } from '@/kit/dict-constants';
import { recordOf } from '@/kit/loaded';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { removal } from '@/navigation/removal';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { DocumentView } from '@/widgets/document-view/document-view';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { MenuItem } from '@/widgets/more-menu/more-menu';
import { ReceiptService, StorageOrder, StorageOrderLine } from '../receipt.service';

const { receiptDocTypeArr, receiptRefDocTypeArr } = DictConstants;

/** Shows a storage order, with the actions that its state allows. */
@Component({
  selector: 'page-storage-order-detail',
  imports: [DocumentView],
  template: `
    <app-document-view
      pageTitle="查看入库单"
      [document]="order"
      [actions]="actions()"
      [rows]="rows"
      [lines]="lines"
    />
  `,
})
export class StorageOrderDetailPage {
  readonly id = input('');
  private readonly service = inject(ReceiptService);
  private readonly stack = inject(PageStack);
  private readonly takeStep = closingStep();
  private readonly remove = removal(
    (id) => this.service.delReceipt(id),
    () => this.stack.pop(),
  );

  protected readonly order = recordOf(this.id, (id) => this.service.getReceipt(id));
  protected readonly actions = computed((): MenuItem[] => {
    const order = this.order.value();
    // Transfers between warehouses are only shown in the app.
    if (!order || String(order.auditStatus) === '0' || order.refDocType === 'ALLOCATION') return [];
    if (String(order.docStatus) === '1') return [{ label: '撤销入库', act: () => this.revoke(order) }];
    if (String(order.docStatus) !== '0') return [];
    const { id, docCode, refDocCode } = order;
    const edit = { label: '编辑', act: () => this.stack.push('StorageOrderAddPage', { id }) };
    return [
      ...(refDocCode ? [] : [edit]),
      { label: '确认入库', act: () => this.audit(order) },
      { label: '删除', act: () => this.remove(id, docCode) },
    ];
  });
  protected readonly rows: LabelRow<StorageOrder>[] = [
    { label: '单据日期', key: 'docDate', as: 'day' },
    { label: '源单类型', key: 'refDocType', codes: receiptRefDocTypeArr },
    { label: '入库类型', key: 'docType', codes: receiptDocTypeArr },
    { label: '备注', key: 'remark' },
  ];
  protected readonly lines: LinesLook<StorageOrderLine> = {
    caption: '入库单明细',
    rows: [...materialLabels(), { label: '入库仓库', key: 'stockName' }],
    folded: [{ label: '入库数量', key: 'itemNum' }],
    sums: [{ label: '总数量', of: ({ itemNum }) => itemNum }],
  };

  ionViewWillEnter() {
    this.order.load();
  }

  private audit(order: StorageOrder) {
    return this.takeStep({
      question: '确定当前入库单?',
      title: '',
      request: this.service.auditReceipt(order),
      done: '入库成功',
    });
  }

  private revoke(order: StorageOrder) {
    return this.takeStep({
      question: '确定撤销当前入库单?',
      title: '',
      request: this.service.revokeReceipt(order),
      done: '撤销成功',
    });
  }
}
