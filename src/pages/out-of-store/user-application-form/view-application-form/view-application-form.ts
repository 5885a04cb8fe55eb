/*
 * Shows one application with its lines and offers actions that depend on how the page was opened
 * and on the audit status. The loaded application first passes through asApproved, so the rows and
 * sums can read the same fields in every state. Opened as a task, the page offers only the step to
 * an outgoing order; otherwise it offers deletion and, for some states, a way to the form.
 */
import { Component, computed, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { materialLabels } from '@/components/material-line/material-labels';
import { Loaded } from '@/kit/loaded';
import { closingStep } from '@/navigation/closing-step';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { DocumentView } from '@/widgets/document-view/document-view';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { MenuItem } from '@/widgets/more-menu/more-menu';
import { PickApplication, PickApplicationLine, PickApplicationService } from '../../pick-application.service';

/** Until an application is approved, its lines hold the requested quantity in the field of the approved one. */
function asApproved(application: PickApplication): PickApplication {
  // With status 0, a line with itemNum 5 and no applyNum comes out with applyNum 5 and no itemNum,
  // so 5 shows as requested and nothing as approved. Other states pass unchanged.
  if (!['0', '2'].includes(String(application.auditStatus))) return application;
  // The lines are copied and not altered in place. An application without lines keeps itemList
  // undefined.
  const itemList = application.itemList?.map((line) => ({
    ...line,
    applyNum: line.itemNum,
    itemNum: line.applyNum,
  }));
  return { ...application, itemList };
}

/** Shows an application for materials, with the actions that its state allows. A task leads to an outgoing order. */
@Component({
  selector: 'page-view-application-form',
  imports: [DocumentView],
  template: `
    <app-document-view
      pageTitle="查看领用申请单"
      [document]="application"
      [actions]="actions()"
      [rows]="rows"
      [lines]="lines"
    />
  `,
})
export class ViewApplicationForm {
  readonly id = input('');
  readonly isTask = input<boolean>();
  private readonly service = inject(PickApplicationService);
  private readonly dictionary = inject(DataDictService);
  private readonly takeStep = closingStep();
  private readonly stack = inject(PageStack);

  protected readonly application = new Loaded(
    () => this.service.getWithLines(this.id()).pipe(map(asApproved)),
    this.id,
  );
  /**
   * Stays empty until the application has loaded, because the entries need its number, type and
   * status.
   */
  protected readonly actions = computed((): MenuItem[] => {
    const application = this.application.value();
    if (!application) return [];
    const { docCode, docType, auditStatus } = application;
    const id = this.id();
    // The title is passed on and becomes the heading of the order page. The docCode and docType go
    // along because that page loads only the lines.
    if (this.isTask()) {
      const title = '生成出库单';
      return [{ label: title, act: () => this.stack.push('AddOutgoing', { id, docCode, docType, title }) }];
    }
    const remove = { question: '是否删除', title: docCode, request: this.service.deletes(id) };
    // Status 0 gives the label for editing and 1 the one for changing. Any other status finds no
    // label, so that entry is left out and only deletion remains.
    const rewriting = { 0: '编辑', 1: '变更' }[String(auditStatus)];
    return [
      ...(rewriting ? [{ label: rewriting, act: () => this.stack.push('AddApplicationForm', { id }) }] : []),
      { label: '删除', act: () => this.takeStep(remove) },
    ];
  });
  protected readonly rows: LabelRow<PickApplication>[] = [
    { label: '单据日期', key: 'docDate', as: 'day' },
    { label: '申请人', key: 'createName' },
    { label: '提交时间', key: 'createTime', as: 'time' },
    { label: '用途', key: 'useWayCode', codes: () => this.dictionary.getDataDicts('USEWAY') },
    { label: '备注', key: 'remark' },
  ];
  /**
   * Relies on the swap in asApproved: applyNum is the requested quantity and itemNum the approved
   * one, whatever the status. The first sum therefore counts approved quantities only.
   */
  protected readonly lines: LinesLook<PickApplicationLine> = {
    caption: '领用申请单明细',
    rows: [...materialLabels(), { label: '申请数量', key: 'applyNum' }],
    folded: [
      { label: '审批数', key: 'itemNum' },
      { label: '单价', key: 'price' },
      { label: '小计', key: 'subCost' },
    ],
    sums: [
      { label: '审批数', of: ({ itemNum }) => itemNum },
      { label: '合计', of: ({ subCost }) => subCost },
    ],
  };

  /**
   * Loads again on each entry, so changes made in the form, and a status that moved on, are
   * reflected in the actions too.
   */
  ionViewWillEnter() {
    this.application.load();
  }
}
