/*
 * Turns the stock records selected on the inventory page into lines of a purchasing application.
 * The records arrive as `data`, become lines without a quantity, and are loaded into the form.
 * Editing a line yields its new quantity and cost, and saving sends the header, the lines and
 * their total. One cost function serves the displayed sum, the line and the total, so the three
 * can't drift apart.
 */
import { Component, inject, input } from '@angular/core';
import { FormBuilder } from '@angular/forms';
import { of } from 'rxjs';
import { appliedLines } from '@/components/material-line/applied-lines';
import { SearchControl, editRow } from '@/components/search-content/search-control';
import { codeToLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { today } from '@/kit/dates';
import { AppliedLine, PurchasingApplication, StockRecord } from '@/kit/erp-document';
import { Loaded } from '@/kit/loaded';
import { costOf, roundDecimal, sumOf } from '@/kit/money';
import { PageStack } from '@/navigation/page-stack';
import { CheckTipsService } from '@/providers/check-tips-service';
import { DataDictService } from '@/providers/data-dict-service';
import { PurchasingApplyService } from '@/providers/purchasing-apply-service';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { savedAlert } from '@/widgets/record-form/saved-alert';

const { required, integer, everyLine } = CustomValidators;
/**
 * Rounds each line before anything is added up, so the total is the sum of the rounded line costs.
 */
const costOfLine = ({ itemNum, price }: AppliedLine) => roundDecimal(costOf(itemNum, price));

/** Creates a restock application for the selected stock. It is a kind of purchasing application. */
@Component({
  selector: 'page-current-inventory-supplement',
  imports: [DocumentLines, PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="补库" />
    <app-record-form
      button="保存"
      [cards]="cards"
      [form]="form"
      [record]="chosen"
      [save]="save"
      [saved]="saved"
    >
      <app-document-lines
        [control]="form.controls.itemList"
        [look]="lines"
        [edit]="edit"
        [removable]="false"
      />
    </app-record-form>
  `,
})
export class CurrentInventorySupplementPage {
  readonly data = input<readonly StockRecord[]>();
  private readonly applications = inject(PurchasingApplyService);
  private readonly dictionary = inject(DataDictService);
  private readonly stack = inject(PageStack);

  /**
   * Two selected records give two lines. Each is a copy, so the quantity and cost are not written
   * into the stock record that was handed over. The quantity starts as null, not 0, so that
   * `required` rejects a line nobody has filled in.
   */
  protected readonly chosen = new Loaded(
    () => of({ itemList: this.data()?.map((record) => ({ ...record, itemNum: null, subCost: 0 })) }),
    this.data,
  );
  /**
   * The second rule looks into the lines and checks `itemNum` in each; the first concerns the list
   * itself.
   */
  protected readonly form = inject(FormBuilder).nonNullable.group({
    docDate: today(),
    remark: null as string | null,
    itemList: [
      [] as readonly AppliedLine[],
      [required, everyLine<AppliedLine>('itemNum', required, integer)],
    ],
  });
  protected readonly cards: FieldRow<PurchasingApplication>[][] = [
    [
      { key: 'docDate', label: '单据时间', as: 'shown', marked: true },
      { key: 'remark', label: '备注' },
    ],
  ];
  /**
   * The spread comes first, so the texts and sums below it win over those of the shared look.
   */
  protected readonly lines: LinesLook<AppliedLine> = {
    ...appliedLines('补库申请单明细'),
    changeText: '编辑',
    sums: [{ label: '合计', of: costOfLine }],
  };
  /**
   * Only the quantity can be entered; the other fields are there to recognise the material.
   */
  private readonly entries: SearchControl<AppliedLine>[] = [
    { text: '物料编码', type: 'text', key: 'materialCode', readonly: true },
    { text: '物料名称', type: 'text', key: 'materialName', readonly: true },
    { text: '单位', type: 'text', key: 'unitCode', readonly: true },
    { text: '申请数量', type: 'text', key: 'itemNum', keypad: 'numeric' },
    { text: '单价', type: 'text', key: 'price', readonly: true },
  ];
  protected readonly saved = savedAlert({ message: '操作成功' });

  /**
   * The form is a field and therefore exists before this body runs. `inject` is allowed here, but
   * would not be in a later callback.
   */
  constructor() {
    inject(CheckTipsService).setCustomTips(this.form.controls.itemList, 'required:请输入补库数量');
  }

  /**
   * The dialog gets the label of the unit in place of its code. Only the quantity and the cost are
   * returned, so that label never ends up in the line, which must keep the code for saving.
   */
  protected readonly edit = async (line: AppliedLine) => {
    const unitCode = codeToLabel(line.unitCode, this.units());
    const entry = await editRow(this.stack, this.entries, { ...line, unitCode });
    // Leaving the dialog without an entry returns undefined instead of a change.
    if (!entry) return undefined;
    const { itemNum } = entry;
    // The cost needs the new quantity, while `line` still has the old one. With a price of 2 and
    // an entry of 3, it is worked out from 3 and 2, not from the earlier null and 2.
    return { itemNum, subCost: costOfLine({ ...line, itemNum }) };
  };

  /**
   * The total is calculated from quantities and prices again, not added up from the stored
   * `subCost` values. `itemList` is copied because the form holds it as a readonly array.
   */
  protected readonly save = () => {
    const { itemList, ...header } = this.form.getRawValue();
    return this.applications.addPurchasingApply({
      ...header,
      docType: 'RESUPPLY_APPLICATION',
      itemList: [...itemList],
      cost: sumOf(itemList, costOfLine),
    });
  };

  private units() {
    return this.dictionary.getDataDicts('UNITCODE');
  }
}
