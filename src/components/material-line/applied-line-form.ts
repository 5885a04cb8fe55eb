import { Component, OnInit, inject, input, output } from '@angular/core';
import { FormBuilder, FormControl, FormGroup } from '@angular/forms';
import { EMPTY } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { AppliedLine } from '@/kit/erp-document';
import { costOf } from '@/kit/money';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { materialRows } from './material-rows';

const { required, integer } = CustomValidators;
const categoryFields = ['materialGenre', 'materialTag', 'materialTypeId', 'materialTypeName'] as const;

/** A modal page that edits a line of an application: a material and its quantity. */
@Component({
  selector: 'app-applied-line-form',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header [pageTitle]="pageTitle()" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [save]="keep" />
  `,
  host: { style: 'display: contents' },
})
export class AppliedLineForm implements OnInit {
  readonly pageTitle = input.required<string>();
  /** The line to change. Without it the form creates a new one. */
  readonly line = input.required<AppliedLine | undefined>();
  /**
   * Whether the material is taken from stock: the line then also copies its category, and choosing another material
   * empties the quantity.
   */
  readonly isInStock = input(false);
  /** Whether only the quantity can be changed, and not the material. */
  readonly keepsMaterial = input(false);
  readonly kept = output<AppliedLine>();

  protected readonly form = inject(FormBuilder).group({
    materialId: ['', required],
    materialCode: '',
    materialName: '',
    models: '',
    unitCode: '',
    itemNum: ['' as number | string, [required, integer]],
    price: null as number | string | null,
    subCost: null as number | string | null,
  });
  protected readonly cards: FieldRow<AppliedLine>[][] = [
    [
      ...materialRows(this.form),
      { key: 'itemNum', label: '申请数量', as: 'digits' },
      { key: 'price', label: '单价', as: 'shown' },
      { key: 'subCost', label: '小计', as: 'shown', text: () => String(this.cost()) },
    ],
  ];

  ngOnInit() {
    const form: FormGroup = this.form;
    const { itemNum, materialId } = this.form.controls;
    if (this.isInStock()) {
      for (const field of categoryFields) form.addControl(field, new FormControl(null));
      materialId.valueChanges.subscribe(() => itemNum.setValue(''));
    }
    form.patchValue(this.line() ?? {}, { emitEvent: false });
    if (this.keepsMaterial()) materialId.disable();
  }

  /** Returns the line to the document's form, which saves it. */
  protected readonly keep = () => {
    this.kept.emit({ ...this.form.getRawValue(), subCost: this.cost() });
    return EMPTY;
  };

  private cost() {
    const { itemNum, price } = this.form.getRawValue();
    return costOf(itemNum, price);
  }
}
