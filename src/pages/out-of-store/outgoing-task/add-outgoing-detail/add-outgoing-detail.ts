/*
 * Edits one line of an outgoing order in a modal and hands the result back to the opener; no
 * server call saves anything here. A given line is patched into the form at the start, and from
 * then on a change of material clears the quantity and warehouse, while the warehouse picker fills
 * in the stock fields together. Saving works out the subtotal anew and closes the modal only if
 * the limits check finds no excess.
 */
import { Component, OnInit, computed, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormBuilder } from '@angular/forms';
import { EMPTY } from 'rxjs';
import { materialRows } from '@/components/material-line/material-rows';
import { CustomValidators } from '@/kit/custom-validators';
import { StockRecord } from '@/kit/erp-document';
import { Amount, costOf } from '@/kit/money';
import { ModalRef } from '@/navigation/modal-ref';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { ToastMessageService } from '@/providers/toast-message-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { excessOf, isAskedFor } from '../../outgoing-limits';
import { OutgoingOrderLine } from '../../outgoing-order.service';

const { required, integer } = CustomValidators;

/** Writes a line of an outgoing order: which material leaves which warehouse, and how much of it. */
@Component({
  selector: 'page-add-outgoing-detail',
  imports: [PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="出库单明细" />
    <app-record-form button="保存" [cards]="cards()" [form]="form" [save]="keep" />
  `,
})
export class AddOutgoingDetail implements OnInit {
  /** The line to change. Without it the form creates a new one. */
  readonly line = input<OutgoingOrderLine>();
  /** Whether the order was saved before: the stock in its lines may then be out of date. */
  readonly isEdit = input<boolean>();
  readonly modal = inject<ModalRef<OutgoingOrderLine>>(ModalRef);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);
  private readonly toasts = inject(ToastMessageService);

  /**
   * Controls without a row of their own, such as stockId and stock, still matter: keep returns the
   * raw value of the whole group.
   */
  protected readonly form = inject(FormBuilder).group({
    materialId: ['', required],
    materialCode: '',
    materialName: '',
    materialGenre: '',
    materialTag: '',
    materialTypeId: '',
    materialTypeName: '',
    models: '',
    unitCode: '',
    stockId: '',
    stockName: ['', required],
    currentNum: null as Amount,
    stock: null as OutgoingOrderLine['stock'],
    applyItemNum: null as Amount,
    itemNum: ['' as Amount, [required, integer]],
    price: null as Amount,
    subCost: null as Amount,
  });
  private readonly material = materialRows(this.form);
  /**
   * An order that was saved before shows no current stock. The subtotal row calls cost() and does
   * not read the subCost control, which can lag behind the quantity.
   */
  protected readonly cards = computed((): FieldRow<OutgoingOrderLine>[][] => [
    [
      ...this.material,
      { key: 'stockName', label: '出库仓库', pick: () => this.pickWarehouse(), replaceOnly: true },
      ...(this.isEdit() ? [] : [{ key: 'currentNum', label: '当前库存', as: 'shown' } as const]),
      ...(isAskedFor(this.line() ?? {}, this.isEdit())
        ? [{ key: 'applyItemNum', label: '申请数量', as: 'shown' } as const]
        : []),
      { key: 'itemNum', label: '数量', as: 'digits' },
      { key: 'price', label: '单价', as: 'shown' },
      { key: 'subCost', label: '小计', as: 'shown', text: () => String(this.cost()) },
    ],
  ]);

  /**
   * takeUntilDestroyed without an argument needs an injection context, so the subscription is made
   * here and not in ngOnInit.
   */
  constructor() {
    // Another material lies in other warehouses.
    this.form.controls.materialId.valueChanges.pipe(takeUntilDestroyed()).subscribe(() => {
      this.form.controls.itemNum.setValue('');
      this.takeFrom({});
    });
  }

  ngOnInit() {
    // Inputs are not set yet in the constructor. With events on, the materialId subscription would
    // run in the middle of the patch and clear a quantity or warehouse patched before it.
    this.form.patchValue(this.line() ?? {}, { emitEvent: false });
  }

  /** Returns the line to the order's form, which saves it. */
  protected readonly keep = () => {
    const line = { ...this.form.getRawValue(), subCost: this.cost() };
    // Merging the original line in lets the check see fields that have no control here, such as
    // pickedNum. The form's values win where both have one.
    const excess = excessOf({ ...this.line(), ...line }, this.isEdit());
    if (excess) void this.dialogs.alert(excess);
    else this.modal.close(line);
    // There is no request to wait for, so the caller gets a stream that completes without a value.
    return EMPTY;
  };

  private async pickWarehouse() {
    const { materialId } = this.form.getRawValue();
    if (!materialId) return this.toasts.showInfoString('请先选择物料');
    const stock = await this.stack.openModal('StoreSelect', { materialId });
    // A modal closed without a choice leaves the present warehouse as it was.
    if (stock) this.takeFrom(stock);
  }

  private takeFrom(stock: Partial<StockRecord>) {
    // Absent fields become null, so takeFrom({}) empties all four controls. A record with stockId
    // '7' and currentNum 12 fills them and is itself kept in stock.
    const { stockId = null, stockName = null, currentNum = null } = stock;
    this.form.patchValue({ stockId, stockName, currentNum, stock: stockId ? stock : null });
  }

  private cost() {
    const { itemNum, price } = this.form.getRawValue();
    return costOf(itemNum, price);
  }
}

/** For lines that are written by hand the same page has another name. */
export { AddOutgoingDetail as AddOutgoingTableDetail };
