/*
 * Edits one line of a purchase order in a modal and gives it back to the opener without saving it.
 * The given line is filled in on init; after that, each change of amount, rate or price has
 * `taxed` work out the costs again, and these are patched into the same form. Keeping the line
 * closes the modal with all values, including those that are not shown.
 */
import { Component, OnInit, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormBuilder } from '@angular/forms';
import { EMPTY, merge } from 'rxjs';
import { materialRows } from '@/components/material-line/material-rows';
import { CustomValidators } from '@/kit/custom-validators';
import { ModalRef } from '@/navigation/modal-ref';
import { PageStack } from '@/navigation/page-stack';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { PurchaseOrderLine } from '../purchase-order.service';
import { taxed } from './taxed';

const { required, integer, number } = CustomValidators;

/** Writes a line of a purchase order. */
@Component({
  selector: 'page-purchase-order-add-material',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="新增采购订单明细" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [save]="keep" />
  `,
})
export class PurchaseOrderAddMaterialPage implements OnInit {
  /** The line to be changed, or what a new one begins with. */
  readonly line = input<PurchaseOrderLine>({});
  readonly modal = inject<ModalRef<PurchaseOrderLine>>(ModalRef);
  private readonly stack = inject(PageStack);

  protected readonly form = inject(FormBuilder).group({
    id: null as PurchaseOrderLine['id'],
    amount: ['1' as PurchaseOrderLine['amount'], [required, integer]],
    materialCode: '',
    materialId: ['', required],
    materialName: '',
    // Not shown, but copied into the stock when the material arrives.
    models: '',
    price: ['' as PurchaseOrderLine['price'], [required, number]],
    unitCode: '',
    rate: [0 as PurchaseOrderLine['rate'], [required, number]],
    priceRate: '' as PurchaseOrderLine['priceRate'],
    total: '' as PurchaseOrderLine['total'],
    remark: '',
  });
  /**
   * The rows marked 'shown' display calculated costs, while the other rows of this list take
   * entries.
   */
  protected readonly cards: FieldRow<PurchaseOrderLine>[][] = [
    [
      ...materialRows(this.form, { text: '历史价格', open: () => this.showPrices() }),
      { key: 'amount', label: '数量', as: 'digits' },
      { key: 'rate', label: '税率', as: 'decimal' },
      { key: 'price', label: '成交单价', as: 'decimal' },
      { key: 'priceRate', label: '成交含税单价', as: 'shown' },
      { key: 'total', label: '成交总价', as: 'shown' },
      { key: 'remark', label: '备注', as: 'area' },
    ],
  ];

  constructor() {
    const { amount, rate, price } = this.form.controls;
    // Only the three inputs are watched: listening to the whole form would make each patch start
    // the next one. `getRawValue` reads the controls directly, so it already has the new value,
    // whereas `form.value` is updated only after the control has emitted.
    merge(amount.valueChanges, rate.valueChanges, price.valueChanges)
      .pipe(takeUntilDestroyed())
      .subscribe(() => this.form.patchValue(taxed(this.form.getRawValue())));
  }

  ngOnInit() {
    // The stored costs are calculated again only after a change.
    this.form.patchValue(this.line(), { emitEvent: false });
  }

  /** Returns the line to the order's form, which saves it. */
  protected readonly keep = () => {
    // `EMPTY` completes without a value, so the record form receives no reply to handle.
    this.modal.close(this.form.getRawValue());
    return EMPTY;
  };

  /**
   * Without a chosen material the code is '', and the price page then lists all materials.
   */
  private showPrices() {
    return this.stack.push('PurchaseHistoryPricePage', {
      materialCode: this.form.controls.materialCode.value ?? '',
    });
  }
}
