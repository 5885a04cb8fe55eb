/*
 * Provides the form for goods that arrive, for pages that supply the start values, the columns, a
 * rule for the lines and the way to save. The lines come from the given application, as the form
 * offers no way to add one. Editing a line changes its quantity and works out its cost again. Both
 * buttons send the same object, made by `written`; they differ only in the function that receives
 * it.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { FormBuilder, ValidatorFn } from '@angular/forms';
import { Observable } from 'rxjs';
import { editRow } from '@/components/search-content/search-control';
import { Codes, codeToLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { utcText } from '@/kit/dates';
import { Written, unsaved } from '@/kit/erp-document';
import { Loaded } from '@/kit/loaded';
import { costOf, roundDecimal, sumOf } from '@/kit/money';
import { Outcome } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { DataDictService } from '@/providers/data-dict-service';
import { docDateField } from '@/widgets/document-lines/doc-date-field';
import { DocumentLines } from '@/widgets/document-lines/document-lines';
import { LinesLook } from '@/widgets/document-lines/lines-look';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { StorageApplication, StorageApplicationLine } from './receiving.service';

const { required, someLine } = CustomValidators;

/**
 * A figure of a line. `codes` is for values that are shown by a label instead of the stored code.
 */
interface Column {
  label: string;
  key: keyof StorageApplicationLine;
  codes?: Codes;
}
/**
 * Saving and confirming share this type, so both get a complete application and report an outcome.
 */
type Save = (application: Written<StorageApplication>) => Observable<Outcome>;

/** The form for an arrival. Of a line only the quantity can be changed. */
@Component({
  selector: 'app-arrival-form',
  imports: [DocumentLines, PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="pageTitle()" />
    <app-record-form
      button="保存"
      [cards]="cards"
      [form]="form"
      [record]="application()"
      [save]="send"
      [further]="further()"
    >
      <app-document-lines [control]="form.controls.itemList" [look]="lines()" [edit]="edit" />
    </app-record-form>
  `,
  host: { style: 'display: contents' },
})
export class ArrivalForm implements OnInit {
  readonly pageTitle = input.required<string>();
  /** What the form starts with. */
  readonly application = input.required<Loaded<Written<StorageApplication>>>();
  /** The figures shown for each line, `itemNum` among them. All but the first are folded away. */
  readonly numbers = input.required<readonly Column[]>();
  /** Checks the lines. */
  readonly rule = input.required<ValidatorFn>();
  readonly save = input.required<Save>();
  /** Saves the arrival and confirms it at once. */
  readonly confirm = input<Save>();
  private readonly dictionary = inject(DataDictService);
  private readonly stack = inject(PageStack);

  /**
   * `someLine` applies to every use of this form. The rule that the parent supplies is added in
   * `ngOnInit`, as inputs have no value yet when fields are initialized.
   */
  protected readonly form = inject(FormBuilder).nonNullable.group({
    docDate: [utcText(new Date()) as StorageApplication['docDate'], required],
    remark: '' as StorageApplication['remark'],
    itemList: [[] as readonly StorageApplicationLine[], someLine],
  });
  protected readonly cards: FieldRow<StorageApplication>[][] = [
    [docDateField, { key: 'remark', label: '备注', as: 'area' }],
  ];
  /**
   * Three fixed columns come first, followed by those of the parent. `lines` counts on this order.
   * `codes` is a function, so the units are looked up when they are needed.
   */
  private readonly columns = computed((): Column[] => [
    { label: '物料编码', key: 'materialCode' },
    { label: '物料名称', key: 'materialName' },
    { label: '单位', key: 'unitCode', codes: () => this.units() },
    ...this.numbers(),
  ]);
  /**
   * The first four columns stay visible: the three fixed ones and the first of `numbers`. With
   * three figures given, the second and third are folded away, followed by the subtotal. Another
   * fixed column would need both calls of `slice` to change.
   */
  protected readonly lines = computed((): LinesLook<StorageApplicationLine> => ({
    caption: '收料单明细',
    rows: this.columns().slice(0, 4),
    folded: [...this.columns().slice(4), { label: '小计', key: 'subCost' }],
    sums: [
      { label: '总数量', of: ({ itemNum }) => itemNum },
      { label: '合计', of: ({ subCost }) => subCost },
    ],
  }));
  /**
   * Gives a second button only if the parent has set `confirm`. `written` is called inside `save`,
   * so it reads the form when the button is pressed and not when this is computed.
   */
  protected readonly further = computed(() => {
    const confirm = this.confirm();
    return confirm && { button: '保存并提交', save: () => confirm(this.written()) };
  });

  ngOnInit() {
    // Inputs are set by now; reading a required one earlier throws an error. The rule is added to
    // `someLine` and does not replace it.
    this.form.controls.itemList.addValidators(this.rule());
  }

  /**
   * The first call reads the input, the second runs the function found in it.
   */
  protected readonly send = () => this.save()(this.written());

  /**
   * Opens all columns in the editor, but only `itemNum` can be written to. The unit is replaced by
   * its label in a copy of the line, so the line itself keeps the code.
   */
  protected readonly edit = async (line: StorageApplicationLine) => {
    const entered = await editRow<StorageApplicationLine>(
      this.stack,
      this.columns().map(({ label, key }) => ({
        type: 'text',
        text: label,
        key,
        readonly: key !== 'itemNum',
        keypad: 'decimal',
      })),
      { ...line, unitCode: codeToLabel(line.unitCode, this.units()) },
    );
    if (!entered) return undefined;
    // Only the quantity is taken from the editor. Returning all that was entered would put the
    // label of the unit where its code belongs.
    const { itemNum } = entered;
    // The subtotal must follow the quantity, as `written` adds up the subtotals. `toFixed` makes
    // it a text with two decimals: 7.5 becomes '7.50'.
    return { itemNum, subCost: roundDecimal(costOf(itemNum, line.price)).toFixed(2) };
  };

  private units() {
    return this.dictionary.getDataDicts('UNITCODE');
  }

  /**
   * Lays the form's values over the application the form started with, and that over the defaults
   * for an unsaved document. Fields that the form does not show are thus kept. The cost is summed
   * from the current lines, so an edited quantity is reflected in it.
   */
  private written(): Written<StorageApplication> {
    const { docDate, remark, itemList } = this.form.getRawValue();
    return {
      ...unsaved,
      ...this.application().value(),
      docDate: utcText(docDate),
      remark,
      itemList: [...itemList],
      cost: sumOf(itemList, ({ subCost }) => subCost),
    };
  }
}
