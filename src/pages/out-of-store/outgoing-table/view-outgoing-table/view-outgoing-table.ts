/*
 * Shows one outgoing order with the photos of its signed form and offers the steps that its state
 * allows. Order and photos load separately by the same `id`, so photos that fail to load are
 * reported in a place of their own. The steps and the rows are computed from the loaded order and
 * change with it: status 0 can be edited, deleted or confirmed, and status 1 can only be revoked.
 */
import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { unitLabel } from '@/components/material-line/material-labels';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded, recordOf } from '@/kit/loaded';
import { ifAny, rowsIn } from '@/kit/replies';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { DocumentView } from '@/widgets/document-view/document-view';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MenuItem } from '@/widgets/more-menu/more-menu';
import { OutgoingOrder, OutgoingOrderLine, OutgoingOrderService } from '../../outgoing-order.service';
import { SignedForm } from '../../signed-form';

const { deliveredDocType1, docTypeArr1 } = DictConstants;

/** An outgoing order. Confirming it takes its materials out of the stock, revoking it puts them back. */
@Component({
  selector: 'page-view-outgoing-table',
  imports: [DocumentView, LoadFailed, SignedForm],
  template: `
    <app-document-view
      pageTitle="查看出库单"
      [document]="order"
      [actions]="actions()"
      [rows]="rows()"
      [lines]="lines"
    >
      @if (photos.value(); as photos) {
        @if (photos.length) {
          <app-signed-form [photos]="photos" />
        }
      }
      <app-load-failed [of]="photos" />
    </app-document-view>
  `,
})
export class ViewOutgoingTable {
  readonly id = input('');
  private readonly service = inject(OutgoingOrderService);
  private readonly stack = inject(PageStack);
  private readonly takeStep = closingStep();

  protected readonly order = recordOf(this.id, (id) => this.service.get(id));
  /**
   * `rowsIn` makes a list of the reply. The template tests its length as well, because an empty
   * array is truthy and would show the form without a photo.
   */
  protected readonly photos = new Loaded(
    () => this.service.getPhotos(this.id()).pipe(ifAny, map(rowsIn)),
    this.id,
  );
  protected readonly actions = computed((): MenuItem[] => {
    const order = this.order.value();
    // Until the order has loaded there is nothing to act on. An order that stems from an
    // ALLOCATION offers no steps, whatever its status.
    if (!order || order.refDocType === 'ALLOCATION') return [];
    const { id, docCode, docStatus } = order;
    // The requests are built when the order changes, not when a button is tapped. They must
    // therefore stay idle until `takeStep` uses them.
    const revoke = { request: this.service.revoke(order), done: '已撤销' };
    if (String(docStatus) === '1') return [{ label: '撤销出库', act: () => this.takeStep(revoke) }];
    // Comparing as text treats 0 and '0' alike and keeps a missing status apart: String(null) is
    // 'null' and offers nothing, whereas Number(null) would be 0 and offer all three steps.
    if (String(docStatus) !== '0') return [];
    const remove = { question: '是否删除', title: docCode, request: this.service.delete(id) };
    const confirm = { request: this.service.audit(order), done: '已出库' };
    return [
      { label: '编辑', act: () => this.stack.push('AddOutgoingTable', { id }) },
      { label: '删除', act: () => this.takeStep(remove) },
      { label: '确认出库', act: () => this.takeStep(confirm) },
    ];
  });
  /**
   * Computed because the source code becomes a link only once the loaded order turns out to come
   * from PICK_PRODUCE. For other sources `open` is undefined.
   */
  protected readonly rows = computed((): LabelRow<OutgoingOrder>[] => [
    { label: '单据日期', key: 'docDate', as: 'day' },
    { label: '源单类型', key: 'refDocType', codes: docTypeArr1 },
    {
      label: '源单编号',
      key: 'refDocCode',
      open:
        this.order.value()?.refDocType === 'PICK_PRODUCE'
          ? ({ refDocId }) => this.stack.push('ViewApplicationForm', { id: refDocId ?? '' })
          : undefined,
    },
    { label: '出库类型', key: 'docType', codes: deliveredDocType1 },
    { label: '申请人', key: 'createName' },
    { label: '提交时间', key: 'createTime', as: 'time' },
    { label: '审核人', key: 'auditUserName' },
    { label: '审核时间', key: 'auditTime', as: 'day' },
    { label: '备注', key: 'remark' },
  ]);
  protected readonly lines: LinesLook<OutgoingOrderLine> = {
    caption: '出库单明细',
    rows: [
      { label: '物料名称', key: 'materialName' },
      unitLabel(),
      { label: '出库仓库', key: 'stockName' },
      { label: '数量', key: 'itemNum' },
    ],
    folded: [
      { label: '单价', key: 'price' },
      { label: '小计', key: 'subCost' },
    ],
    sums: [
      { label: '数量', of: ({ itemNum }) => itemNum },
      { label: '合计', of: ({ subCost }) => subCost },
    ],
  };

  ionViewWillEnter() {
    // Loading on each entry brings in what the edit form has changed, and with it the status that
    // `actions` depends on.
    this.order.load();
    this.photos.load();
  }
}
