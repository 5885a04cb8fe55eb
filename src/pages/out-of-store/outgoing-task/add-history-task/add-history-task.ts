/*
 * Turns one row of the material statistics into a purchasing application. `ngOnInit` places the
 * row in the form as its first line, the modal behind `edit` changes the quantity, and `save` adds
 * totals and type before sending. The line list gets no `add` function, so the application is
 * about the material that the page was opened with.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { FormBuilder, ValidatorFn } from '@angular/forms';
import { appliedLines, totalsOf } from '@/components/material-line/applied-lines';
import { CustomValidators } from '@/kit/custom-validators';
import { AppliedLine, PurchasingApplication } from '@/kit/erp-document';
import { PageStack } from '@/navigation/page-stack';
import { CheckTipsService } from '@/providers/check-tips-service';
import { PurchasingApplyService } from '@/providers/purchasing-apply-service';
import { docDateField } from '@/widgets/document-lines/doc-date-field';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { MaterialStatsRow } from '../../material-stats.service';

const { required, someLine, everyLine } = CustomValidators;
/**
 * Treats 0 like a missing quantity: '', null, 0 and '0' all give the error, while '5' passes. The
 * error is named `required` so that it matches the tip set in the constructor.
 */
const isAskedFor: ValidatorFn = ({ value }) => (Number(value) ? null : { required: true });

/** Creates a purchasing application for a material that has to go out. */
@Component({
  selector: 'page-add-history-task',
  imports: [DocumentLines, PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="新增采购申请单" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [save]="save">
      <app-document-lines [control]="form.controls.itemList" [look]="lines" [edit]="edit" />
    </app-record-form>
  `,
})
export class AddHistoryTask implements OnInit {
  /** The material's row in the statistics. */
  readonly data = input<MaterialStatsRow>();
  private readonly service = inject(PurchasingApplyService);
  private readonly stack = inject(PageStack);

  protected readonly form = inject(FormBuilder).nonNullable.group({
    docDate: [new Date().toISOString(), required],
    remark: '',
    itemList: [[] as readonly AppliedLine[], [someLine, everyLine<AppliedLine>('itemNum', isAskedFor)]],
  });
  protected readonly cards: FieldRow<PurchasingApplication>[][] = [
    [docDateField, { key: 'remark', label: '备注', as: 'area' }],
  ];
  protected readonly lines = appliedLines('采购申请单明细');

  constructor() {
    inject(CheckTipsService).setCustomTips(this.form.controls.itemList, 'required:请输入申请数量');
  }

  ngOnInit() {
    // Inputs have no value yet in the constructor, so the row is read here. `patchValue` leaves
    // the date and the remark as they are.
    const material = this.data();
    if (material) this.form.patchValue({ itemList: [lineFor(material)] });
  }

  /**
   * Resolves to the line that the modal closes with.
   */
  protected readonly edit = (line: AppliedLine) => this.stack.openModal('AddHistoryTaskDetail', { line });

  protected readonly save = () => {
    const application = this.form.getRawValue();
    // The totals are taken from the lines at the moment of saving, so they include quantities
    // changed in the modal. The list is copied because the form holds it as a readonly array.
    return this.service.addPurchasingApply({
      ...application,
      ...totalsOf(application.itemList),
      itemList: [...application.itemList],
      docType: 'PURCHASE_APPLICATION',
      pickId: null,
    });
  };
}

/** Makes a line from a row of the statistics. Its other fields, such as its id, do not belong to the line. */
function lineFor(material: MaterialStatsRow): MaterialStatsRow {
  // The fields are picked by name, so one that is added to the statistics later stays out until it
  // is named here too. The quantity starts as the row's own `itemNum`; `remNumSum` travels beside
  // it and does not replace it.
  const { materialId, materialCode, materialName, models, unitCode } = material;
  const { itemNum, price, subCost, remNumSum, currentNumSum } = material;
  return {
    materialId,
    materialCode,
    materialName,
    models,
    unitCode,
    itemNum,
    price,
    subCost,
    remNumSum,
    currentNumSum,
  };
}
