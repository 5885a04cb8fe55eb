import { Component, OnInit, computed, inject, input, signal } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormBuilder } from '@angular/forms';
import { EMPTY, distinctUntilChanged, merge } from 'rxjs';
import { materialRows } from '@/components/material-line/material-rows';
import { editRow } from '@/components/search-content/search-control';
import { CustomValidators } from '@/kit/custom-validators';
import { rowsIn } from '@/kit/replies';
import { ModalRef } from '@/navigation/modal-ref';
import { PageStack } from '@/navigation/page-stack';
import { EditableLines } from '@/widgets/editable-lines/editable-lines';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RecordForm } from '@/widgets/record-form/record-form';
import { WarehouseRecord } from '../../material.service';
import { SerialNumberEntry, StorageOrderLine } from '../receipt.service';

const { integer, required } = CustomValidators;

/** How many serial numbers are shown at most: each is a card, and thousands would block the page. */
const mostSerialNumbers = 200;

/** Writes a line of an order: which material, for which warehouse, how much, and the serial number of each piece. */
@Component({
  selector: 'page-storage-order-add-material',
  imports: [EditableLines, PageHeader, RecordForm],
  template: `
    <ion-header pageTitle="入库单明细" />
    <app-record-form button="保存" [cards]="cards" [form]="form" [save]="keep">
      @if (shown().length) {
        <app-editable-lines
          caption="序列号"
          [lines]="shown()"
          (linesChange)="replaceShown($event)"
          [rows]="serialNumberRows"
          [edit]="edit"
          [removable]="false"
        >
          @if (shown().length === mostSerialNumbers) {
            <small>最多登记{{ mostSerialNumbers }}个</small>
          }
        </app-editable-lines>
      }
    </app-record-form>
  `,
})
export class StorageOrderAddMaterialPage implements OnInit {
  /** The line to be changed; without one a new one is written. */
  readonly line = input<StorageOrderLine>();
  readonly modal = inject<ModalRef<StorageOrderLine>>(ModalRef);
  private readonly stack = inject(PageStack);

  protected readonly form = inject(FormBuilder).group({
    materialId: ['', required],
    materialCode: '',
    materialName: '',
    unitCode: '',
    stockId: ['', required],
    stockName: '',
    stock: null as Partial<WarehouseRecord> | null,
    itemNum: ['' as StorageOrderLine['itemNum'], [required, integer]],
    // Not shown, but copied from the material into the line.
    materialGenre: '',
    materialTag: '',
    materialTypeId: '',
    materialTypeName: '',
    models: '',
    price: '' as StorageOrderLine['price'],
    procurementCycle: '',
    purchaseUserId: '',
    purchaseUserName: '',
    createId: '',
    createName: '',
    createTime: '',
    enterpriseAdminId: '',
    parkId: '',
  });
  protected readonly cards: FieldRow<StorageOrderLine>[][] = [
    [
      ...materialRows(this.form),
      {
        key: 'stockId',
        label: '入库仓库',
        pick: () => this.pickWarehouse(),
        text: () => this.form.value.stockName ?? '',
        placeholder: '请选择仓库',
        tip: '请选择仓库',
        replaceOnly: true,
      },
      { key: 'itemNum', label: '入库数量', as: 'digits' },
    ],
  ];

  protected readonly mostSerialNumbers = mostSerialNumbers;
  private readonly serialNumbers = signal<readonly SerialNumberEntry[]>([]);
  /** A line from the server may have more. Those are kept and sent back. */
  protected readonly shown = computed(() => this.serialNumbers().slice(0, mostSerialNumbers));
  protected readonly serialNumberRows: LabelRow<SerialNumberEntry>[] = [
    { label: '序列号', key: 'serialNumber' },
  ];

  constructor() {
    // Another quantity or material means other pieces, with other serial numbers.
    const { itemNum, materialId } = this.form.controls;
    merge(itemNum.valueChanges, materialId.valueChanges.pipe(distinctUntilChanged()))
      .pipe(takeUntilDestroyed())
      .subscribe(() => {
        const length = Math.min(Math.ceil(Number(itemNum.value)) || 0, mostSerialNumbers);
        this.serialNumbers.set(Array.from({ length }, () => ({ serialNumber: '' })));
      });
  }

  ngOnInit() {
    const line = this.line();
    if (!line) return;
    this.form.patchValue(line);
    this.serialNumbers.set(rowsIn(line.serialNumbers));
  }

  protected replaceShown(shown: readonly SerialNumberEntry[]) {
    this.serialNumbers.update((all) => [...shown, ...all.slice(mostSerialNumbers)]);
  }

  protected readonly edit = (entry: SerialNumberEntry) =>
    editRow<SerialNumberEntry>(this.stack, [{ text: '序列号', type: 'text', key: 'serialNumber' }], entry);

  /** Returns the line to the order's form, which saves it. */
  protected readonly keep = () => {
    this.modal.close({
      delTag: this.line()?.delTag ?? 0,
      ...this.form.getRawValue(),
      serialNumbers: [...this.serialNumbers()],
    });
    return EMPTY;
  };

  private async pickWarehouse() {
    const stock = await this.stack.openModal('StockSelectPage', {});
    // A picker that was confirmed without a choice empties the warehouse.
    if (stock) this.form.patchValue({ stock, stockId: stock.id ?? null, stockName: stock.stockName ?? null });
  }
}
