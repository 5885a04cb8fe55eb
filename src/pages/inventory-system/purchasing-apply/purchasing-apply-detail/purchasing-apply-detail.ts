/*
 * Shows one purchasing application with its lines and sums, loading it again on each entry. Its
 * state decides on the actions: it can be changed, or deleted, or neither, but the two are not
 * offered together. Changing opens the form with the id and the `type`, and deleting goes through
 * `remove`, which is built from the request and the way back to the previous page.
 */
import { Component, computed, inject, input } from '@angular/core';
import { quantityAndCost } from '@/components/material-line/applied-lines';
import { unitLabel } from '@/components/material-line/material-labels';
import { DictConstants } from '@/kit/dict-constants';
import { PurchasingApplication, PurchasingLine, rewritingOf } from '@/kit/erp-document';
import { recordOf } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { removal } from '@/navigation/removal';
import { PurchasingApplyService } from '@/providers/purchasing-apply-service';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { DocumentView } from '@/widgets/document-view/document-view';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { MenuItem } from '@/widgets/more-menu/more-menu';

/** Shows a purchasing application, with the actions that its state allows. */
@Component({
  selector: 'page-purchasing-apply-detail',
  imports: [DocumentView],
  template: `
    <app-document-view
      pageTitle="查看采购申请单"
      [document]="application"
      [actions]="actions()"
      [rows]="rows"
      [lines]="lines"
    />
  `,
})
export class PurchasingApplyDetailPage {
  readonly id = input('');
  private readonly service = inject(PurchasingApplyService);
  private readonly stack = inject(PageStack);
  /**
   * The first function sends the request to delete, the second leaves this page, whose application
   * would be gone by then.
   */
  private readonly remove = removal(
    (id) => this.service.delPurchasingApply(id),
    () => this.stack.pop(),
  );

  protected readonly application = recordOf(this.id, (id) => this.service.getPurchasingApplyDetail(id));
  protected readonly actions = computed((): MenuItem[] => {
    const application = this.application.value();
    // Nothing is offered until the application has loaded.
    if (!application) return [];
    const { id, docCode, auditStatus, docStatus } = application;
    const rewriting = rewritingOf(application);
    // Changing takes precedence: if `rewritingOf` gives a result, the check for deletion below is
    // not reached.
    if (rewriting) {
      const { label, type } = rewriting;
      return [{ label, act: () => this.stack.push('PurchasingApplyAddPage', { id, type }) }];
    }
    // `String` makes the number 5 and the text '5' equal here. An `auditStatus` of 5 allows
    // deletion unless `docStatus` is 2; a `docStatus` of null becomes 'null' and so does not
    // prevent it.
    const isWithdrawn = String(auditStatus) === '5' && String(docStatus) !== '2';
    return isWithdrawn ? [{ label: '删除', act: () => this.remove(id, docCode) }] : [];
  });
  protected readonly rows: LabelRow<PurchasingApplication>[] = [
    { label: '单据日期', key: 'docDate', as: 'day' },
    { label: '单据类型', key: 'docType', codes: DictConstants.docTypeArr },
    { label: '申请人', key: 'createName' },
    { label: '提交时间', key: 'createTime', as: 'time' },
    { label: '采购负责人', key: 'purchaseUserName' },
    { label: '备注', key: 'remark' },
  ];
  /**
   * A plain object is enough here, as none of the labels depends on the loaded application.
   */
  protected readonly lines: LinesLook<PurchasingLine> = {
    caption: '采购申请单明细',
    rows: [
      { label: '物料编码', key: 'materialCode' },
      { label: '物料名称', key: 'materialName' },
      { label: '申请数量', key: 'itemNum' },
      { label: '到货数量', key: 'receivingNum' },
    ],
    folded: [unitLabel(), { label: '单价', key: 'price' }, { label: '小计', key: 'subCost' }],
    sums: quantityAndCost,
  };

  /**
   * Called by Ionic on each entry, also on the way back from the form, so that changes made there
   * are shown.
   */
  ionViewWillEnter() {
    this.application.load();
  }
}
