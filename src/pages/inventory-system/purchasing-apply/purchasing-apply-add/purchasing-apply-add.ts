/*
 * Lets the user create, edit or modify a purchasing application. As in the form for purchase
 * orders, the `type` input picks the title and the service method and decides whether a stored
 * application is used. Lines come from a modal page that asks for a material and its number. On
 * saving, the form's values are laid over the stored application and the cost is worked out again
 * from the lines.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormBuilder } from '@angular/forms';
import { appliedLines, totalsOf } from '@/components/material-line/applied-lines';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText, today } from '@/kit/dates';
import { AppliedLine, PurchasingApplication, PurchasingLine, unsaved } from '@/kit/erp-document';
import { recordOf } from '@/kit/loaded';
import { rowsIn } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { PurchasingApplyService } from '@/providers/purchasing-apply-service';
import { docDateField } from '@/widgets/document-lines/doc-date-field';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';

const { required, integer, everyLine } = CustomValidators;

/**
 * The `save` names must be methods of `PurchasingApplyService` that take the same object. `as
 * const` lets the compiler check this.
 */
const ways = {
  add: { title: '新增采购申请单', save: 'addPurchasingApply' },
  edit: { title: '编辑采购申请单', save: 'editPurchasingApply' },
  modify: { title: '变更采购申请单', save: 'modifyPurchasingApply' },
} as const;

/** The form for a purchasing application, new or changed. */
@Component({
  selector: 'page-purchasing-apply-add',
  imports: [DocumentLines, PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="way().title" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [record]="known()" [save]="save">
      <app-document-lines [control]="form.controls.itemList" [look]="lines" [edit]="edit" [add]="add" />
    </app-record-form>
  `,
})
export class PurchasingApplyAddPage {
  /** The application to change, and whether it was rejected or approved. Without them the form creates a new one. */
  readonly id = input<string>();
  readonly type = input<'edit' | 'modify'>();
  private readonly service = inject(PurchasingApplyService);
  private readonly stack = inject(PageStack);

  /**
   * A missing `type` means a new application, whether or not there is an `id`.
   */
  protected readonly way = computed(() => ways[this.type() ?? 'add']);
  private readonly application = recordOf(this.id, (id) => this.service.getPurchasingApplyDetail(id));
  /**
   * Left undefined for a new application, so that nothing stored gets into the form or into what
   * is saved.
   */
  protected readonly known = computed(() => (this.type() ? this.application : undefined));

  /**
   * `everyLine` checks `itemNum`, the quantity of a line here; lines of a purchase order call it
   * `amount`.
   */
  protected readonly form = inject(FormBuilder).nonNullable.group({
    docDate: [today() as PurchasingApplication['docDate'], required],
    remark: '' as PurchasingApplication['remark'],
    itemList: [[] as readonly PurchasingLine[], everyLine<PurchasingLine>('itemNum', required, integer)],
  });
  protected readonly cards: FieldRow<PurchasingApplication>[][] = [
    [docDateField, { key: 'remark', label: '备注', as: 'area' }],
  ];
  protected readonly lines = appliedLines('采购申请单明细');

  /**
   * The same modal page serves both cases: with a `line` it changes that one, without it a new one
   * is chosen.
   */
  protected readonly edit = (line: AppliedLine) => this.stack.openModal('MaterialSelectNumberPage', { line });
  protected readonly add = () => this.stack.openModal('MaterialSelectNumberPage', {});

  protected readonly save = () => {
    const { docDate, remark, itemList } = this.form.getRawValue();
    const lines = rowsIn(itemList);
    // Later fields win. A new application gets the `docType` given here, while a stored one brings
    // its own and keeps it. The date, the remark, the lines and the cost stand last, so they
    // replace what was loaded.
    return this.service[this.way().save]({
      ...unsaved,
      docType: 'TEMPORARY_PURCHASE',
      ...this.known()?.value(),
      docDate: dateText(docDate),
      remark,
      itemList: [...lines],
      cost: totalsOf(lines).cost,
    });
  };
}
