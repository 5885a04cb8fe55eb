/*
 * Creates an application for materials in stock, or changes an existing one when an id is given.
 * For a change the application is loaded with its lines and handed to the record form, while a new
 * one starts from the form's defaults. Lines are written in a modal page of their own. Saving
 * splits the header from the lines, adds the totals and picks one of three service calls by
 * whether the application is known and by its audit status.
 */
import { Component, computed, inject, input } from '@angular/core';
import { FormBuilder } from '@angular/forms';
import { map } from 'rxjs';
import { appliedLines, totalsOf } from '@/components/material-line/applied-lines';
import { CustomValidators } from '@/kit/custom-validators';
import { Loaded } from '@/kit/loaded';
import { rowsIn } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { docDateField } from '@/widgets/document-lines/doc-date-field';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { PickApplication, PickApplicationLine, PickApplicationService } from '../../pick-application.service';

const { required, integer, everyLine } = CustomValidators;

/** The form for an application for materials in stock, new or changed. */
@Component({
  selector: 'page-add-application-form',
  imports: [DocumentLines, PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="id() ? '变更领用申请单' : '新增领用申请单'" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [record]="known()" [save]="save">
      <app-document-lines [control]="form.controls.itemList" [look]="lines" [edit]="edit" [add]="add" />
    </app-record-form>
  `,
})
export class AddApplicationForm {
  /** The application to change. Without it the form creates a new one. */
  readonly id = input<string>();
  private readonly service = inject(PickApplicationService);
  private readonly dictionary = inject(DataDictService);
  private readonly stack = inject(PageStack);

  /**
   * Taken once, so the form's default and the loaded application carry the same moment for as long
   * as the page lives.
   */
  private readonly now = new Date().toISOString();
  /**
   * The stored date is replaced on loading, so a changed application is dated anew unless the user
   * picks another date.
   */
  private readonly application = new Loaded(() =>
    this.service
      .getWithLines(this.id() ?? '')
      .pipe(map((application) => ({ ...application, docDate: this.now }))),
  );
  /**
   * Without an id this stays undefined, and the record form gets no application to load.
   */
  protected readonly known = computed(() => (this.id() ? this.application : undefined));

  /**
   * The validator on itemList checks the quantity within each line, so one line without a whole
   * number makes the form invalid.
   */
  protected readonly form = inject(FormBuilder).nonNullable.group({
    docDate: [this.now, required],
    useWayCode: ['' as PickApplication['useWayCode'], required],
    remark: '' as PickApplication['remark'],
    itemList: [
      [] as readonly PickApplicationLine[],
      everyLine<PickApplicationLine>('itemNum', required, integer),
    ],
  });
  protected readonly cards: FieldRow<PickApplication>[][] = [
    [
      docDateField,
      { key: 'useWayCode', label: '用途', codes: () => this.dictionary.getDataDicts('USEWAY') },
      { key: 'remark', label: '备注', as: 'area' },
    ],
  ];
  protected readonly lines = appliedLines('领用申请单明细');

  protected readonly edit = (line: PickApplicationLine) =>
    this.stack.openModal('AddApplicationDetail', { line });
  protected readonly add = () => this.stack.openModal('AddApplicationDetail', {});

  protected readonly save = () => {
    // The lines are taken out of the header because they are sent in a reduced form below.
    const { itemList, ...header } = this.form.getRawValue();
    const lines = rowsIn(itemList);
    // Totals are worked out from the current lines. Fields set to undefined drop out when the
    // object is written as JSON.
    const application = {
      ...header,
      ...totalsOf(lines),
      docType: 'PICK_PRODUCE',
      // Not sent: the server counts what is approved and what has gone out, which may have changed meanwhile.
      itemList: lines.map((line) => ({
        ...line,
        mainId: undefined,
        applyNum: undefined,
        pickedNum: undefined,
      })),
    };
    const known = this.known()?.value();
    if (!known) return this.service.addPurchasingApply(application);
    // The status may be a number or a text, so it is compared as text: 0 and '0' both lead to
    // edit, any other value to modify.
    const save = String(known.auditStatus) === '0' ? 'editPurchasingApply' : 'modifyPurchasingApply';
    // Only the id is taken over from the loaded application; the rest comes from the form.
    return this.service[save]({ ...application, id: known.id });
  };
}
