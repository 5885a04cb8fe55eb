/*
 * Shows one purchase order with its lines, sums and actions, and loads it again whenever the page
 * is entered. A loaded order sets off a second request, for the company's process setting.
 * `actions` depends on both replies, so it is computed once the order is there and again when the
 * setting arrives. The actions lead to the form for changing the order or to the one for a storage
 * application.
 */
import { Component, computed, inject, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { filter, switchMap } from 'rxjs';
import { unitLabel } from '@/components/material-line/material-labels';
import { DictConstants } from '@/kit/dict-constants';
import { rewritingOf } from '@/kit/erp-document';
import { recordOf } from '@/kit/loaded';
import { recordIn, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { DocumentView } from '@/widgets/document-view/document-view';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { MenuItem } from '@/widgets/more-menu/more-menu';
import {
  PurchaseOrder,
  PurchaseOrderLine,
  PurchaseOrderService,
  StockProcessSetting,
} from '../../purchase-order.service';

/** Shows a purchase order, with the actions that its state allows. */
@Component({
  selector: 'page-purchase-order-detail',
  imports: [DocumentView],
  template: `
    <app-document-view
      pageTitle="查看采购订单"
      [document]="order"
      [actions]="actions()"
      [rows]="rows"
      [lines]="lines()"
    />
  `,
})
export class PurchaseOrderDetailPage {
  readonly id = input('');
  private readonly service = inject(PurchaseOrderService);
  private readonly stack = inject(PageStack);

  protected readonly order = recordOf(this.id, (id) => this.service.getPurchaseOrder(id));
  /** Loads each time the order has loaded, so that "重新加载" loads both. */
  private readonly process = toSignal(
    toObservable(this.order.value).pipe(
      filter(Boolean),
      switchMap(() => this.service.getProcessSetting().pipe(successful)),
    ),
  );

  protected readonly actions = computed((): MenuItem[] => {
    const order = this.order.value();
    // `rewritingOf` tells whether the order can be changed, and if so under which label and
    // `type`. If it cannot, or is not loaded yet, there are no actions at all.
    const rewriting = order && rewritingOf(order);
    if (!rewriting) return [];
    const { id } = order;
    const { label, type } = rewriting;
    const rewrite = { label, act: () => this.stack.push('PurchaseOrderAddPage', { id, type }) };
    // The setting is a JSON text that arrives after the order and may be null. Until it can be
    // read, the switch counts as off.
    const setting = recordIn<StockProcessSetting>(this.process()?.setting ?? '');
    // An order of type 'edit' offers no storage application, whatever the setting says. One of
    // type 'modify' offers it only if `receivingSwitch` is on.
    if (type === 'edit' || !setting?.receivingSwitch) return [rewrite];
    return [rewrite, { label: '生成入库申请', act: () => this.stack.push('StorageApplyAddPage', { id }) }];
  });
  protected readonly rows: LabelRow<PurchaseOrder>[] = [
    { label: '单据日期', key: 'docDate', as: 'day' },
    { label: '交货日期', key: 'deliveryDate', as: 'day' },
    { label: '单据类型', key: 'docType', codes: DictConstants.docTypeArr },
    { label: '申请人', key: 'createName' },
    { label: '提交时间', key: 'createTime', as: 'time' },
    { label: '备注', key: 'remark' },
  ];
  /**
   * Made once here, since the computed below runs again when the order changes.
   */
  private readonly unit = unitLabel();
  /**
   * Computed because one label depends on the order: `receivingNum` is what left the warehouse if
   * `docType` is 'returned', and otherwise what arrived. Before the order has loaded, the label
   * for arrivals is used.
   */
  protected readonly lines = computed((): LinesLook<PurchaseOrderLine> => ({
    caption: '采购订单明细',
    rows: [
      { label: '物料编码', key: 'materialCode' },
      { label: '物料名称', key: 'materialName' },
      { label: '数量', key: 'amount' },
      {
        label: this.order.value()?.docType === 'returned' ? '出库数量' : '到货数量',
        key: 'receivingNum',
      },
    ],
    folded: [
      this.unit,
      { label: '单价', key: 'price' },
      { label: '税率', key: 'rate' },
      { label: '含税单价', key: 'priceRate' },
      { label: '价税合计', key: 'total' },
      { label: '备注', key: 'remark' },
    ],
    sums: [
      { label: '总数量', of: ({ amount }) => amount },
      { label: '合计', of: ({ total }) => total },
    ],
  }));

  /**
   * Ionic keeps a page alive under those pushed on top of it and calls this on each entry. Coming
   * back from the form therefore shows the changed order, which `ngOnInit` would not do, as it
   * runs once.
   */
  ionViewWillEnter() {
    this.order.load();
  }
}
