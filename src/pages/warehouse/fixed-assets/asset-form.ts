import { Component, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormBuilder } from '@angular/forms';
import { Observable, filter } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { dateText } from '@/kit/dates';
import { Loaded } from '@/kit/loaded';
import { Amount } from '@/kit/money';
import { Outcome } from '@/kit/replies';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { AssetFields } from './fixed-assets.service';

const { required, integer, money } = CustomValidators;
const empty = null as string | null;

/** The page on which the card of a fixed asset is written. */
@Component({
  selector: 'app-asset-form',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="编辑" />
    <app-record-form
      button="保存"
      question="是否保存"
      [cards]="[rows()]"
      [form]="form"
      [record]="card()"
      [save]="send"
      [saved]="saved()"
    />
  `,
  host: { style: 'display: contents' },
})
export class AssetForm {
  /** What the form starts with. */
  readonly card = input.required<Loaded<AssetFields>>();
  /** Whether the name is given by the material and cannot be changed. */
  readonly hasGivenName = input(false);
  readonly save = input.required<(card: AssetFields) => Observable<Outcome>>();
  readonly saved = input.required<() => void>();

  protected readonly form = inject(FormBuilder).group({
    fixedCode: [empty, required],
    fixedName: empty,
    model: empty,
    configuration: empty,
    produceDate: null as AssetFields['produceDate'],
    useLife: empty,
    unitPrice: [null as Amount, money()],
    number: [null as Amount, integer],
    totalPrice: null as Amount,
    remark: empty,
    stockId: empty,
    warrantyTime: empty,
    materialId: empty,
  });
  protected readonly rows = computed((): FieldRow<AssetFields>[] => [
    { key: 'fixedCode', label: '资产编码', as: 'digits' },
    { key: 'fixedName', label: '名称', as: this.hasGivenName() ? 'shown' : undefined },
    { key: 'model', label: '规格型号' },
    { key: 'configuration', label: '配置明细' },
    { key: 'produceDate', label: '购买日期', as: 'day', placeholder: '点击选择购买日期' },
    { key: 'useLife', label: '折旧年限' },
    { key: 'unitPrice', label: '价格', as: 'decimal' },
    { key: 'warrantyTime', label: '保修期' },
    { key: 'remark', label: '备注' },
  ]);

  constructor() {
    const { fixedName, model } = this.form.controls;
    // Only a typed name: the one that the form is filled with has a model of its own.
    fixedName.valueChanges
      .pipe(
        filter(() => fixedName.dirty),
        takeUntilDestroyed(),
      )
      .subscribe((name) => model.setValue(name));
  }

  protected readonly send = () => {
    const { produceDate, ...card } = this.form.getRawValue();
    return this.save()({ ...card, produceDate: produceDate && dateText(produceDate) });
  };
}
