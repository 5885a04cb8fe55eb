import { Component, DestroyRef, OnInit, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormBuilder, ValidatorFn } from '@angular/forms';
import { map, switchMap } from 'rxjs';
import { changedMeanwhile } from '@/kit/changed-meanwhile';
import { codeToLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { StockRecord } from '@/kit/erp-document';
import { Loaded } from '@/kit/loaded';
import { Amount } from '@/kit/money';
import { ifAny } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { answered } from '@/providers/accepted';
import { DataDictService } from '@/providers/data-dict-service';
import { FieldRow } from '@/widgets/field-rows/field-rows';
import { RecordForm } from '@/widgets/record-form/record-form';
import { savedAlert } from '@/widgets/record-form/saved-alert';
import { InventoryService } from './inventory.service';

const { required, naturalNum } = CustomValidators;
const empty = null as string | null;
const quantity: [Amount, ValidatorFn[]] = [null, [required, naturalNum]];
const quantities = [['initialNum'], ['currentNum'], ['minNum'], ['maxNum']] as const;

/** The form for a stock record. Of an existing one only the minimum and the maximum can be changed. */
@Component({
  selector: 'app-stock-form',
  imports: [RecordForm],
  template: `
    <app-record-form
      button="保存"
      question="是否保存"
      [cards]="cards"
      [form]="form"
      [record]="record()"
      [save]="save"
      [saved]="saved"
    />
  `,
  host: { style: 'display: contents' },
})
export class StockForm implements OnInit {
  /** The record to change. Without it the form creates a new one. */
  readonly record = input<Loaded<StockRecord>>();
  private readonly inventory = inject(InventoryService);
  private readonly dictionary = inject(DataDictService);
  private readonly stack = inject(PageStack);
  private readonly destroyed = inject(DestroyRef);
  private readonly whenAnswered = answered();
  /** The stock that was found when the warehouse and the material were picked. */
  private found: Partial<StockRecord> = {};

  protected readonly form = inject(FormBuilder).group({
    stockId: [empty, required],
    stockName: empty,
    materialId: empty,
    materialCode: [empty, required],
    materialName: [empty, required],
    typeId: empty,
    typeName: [empty, required],
    models: empty,
    unitCode: empty,
    initialNum: quantity,
    currentNum: quantity,
    minNum: quantity,
    maxNum: quantity,
    price: null as Amount,
    enterpriseAdminId: empty,
    enterpriseId: empty,
    parkId: empty,
    id: empty,
  });
  protected readonly cards: FieldRow<StockRecord>[][] = [
    [
      {
        key: 'stockId',
        label: '仓库名称',
        pick: () => this.pickWarehouse(),
        text: () => this.form.getRawValue().stockName ?? '',
        placeholder: '请选择',
        tip: '请选择仓库',
        replaceOnly: true,
      },
      {
        key: 'materialCode',
        label: '物料编码',
        pick: () => this.pickMaterial(),
        placeholder: '请选择',
        replaceOnly: true,
      },
      { key: 'materialName', label: '物料名称', as: 'shown' },
      { key: 'typeName', label: '物料分类名称', as: 'shown' },
      { key: 'models', label: '型号', as: 'shown' },
      { key: 'unitCode', label: '单位', as: 'shown', codes: () => this.dictionary.getDataDicts('UNITCODE') },
    ],
    [
      { key: 'initialNum', label: '初始化库存', as: 'digits' },
      { key: 'currentNum', label: '当前库存', as: 'digits' },
      { key: 'minNum', label: '最低库存', as: 'digits' },
      { key: 'maxNum', label: '最高库存', as: 'digits' },
    ],
  ];
  protected readonly saved = savedAlert({
    message: '操作成功',
    leave: () => this.stack.popTo('CurrentInventoryPage'),
  });

  ngOnInit() {
    const { initialNum, currentNum, minNum, maxNum } = this.form.controls;
    if (this.record()) {
      this.form.disable();
      minNum.enable();
      maxNum.enable();
    } else {
      initialNum.valueChanges
        .pipe(takeUntilDestroyed(this.destroyed))
        .subscribe((initial) => currentNum.setValue(Number(initial) || 0));
    }
  }

  protected readonly save = () => {
    const { id, ...fields } = this.form.getRawValue();
    const unitCodeLabel = codeToLabel(fields.unitCode, this.dictionary.getDataDicts('UNITCODE'));
    const shown = this.record()?.value() ?? this.found;
    return this.inventory.getInventoryByMap(fields).pipe(
      // A stock that was there has to load again: saved as it was shown, it could undo a booking.
      shown.id ? this.whenAnswered : ifAny,
      // A colleague may have booked goods since the form was filled.
      map((present) => changedMeanwhile(quantities, { entered: fields, shown, present })),
      switchMap((booked) => {
        const record = { ...fields, unitCodeLabel, ...booked };
        return id ? this.inventory.edit({ id, ...record }) : this.inventory.add(record);
      }),
    );
  };

  private async pickWarehouse() {
    const warehouse = await this.stack.openModal('StockSelectPage', {});
    if (warehouse) this.take({ stockId: warehouse.id, stockName: warehouse.stockName });
  }

  private async pickMaterial() {
    const material = await this.stack.openModal('MaterialSelectPage', {});
    if (!material) return;
    this.take({
      materialId: material.id,
      materialCode: material.materialCode,
      materialName: material.materialName,
      typeId: material.materialTypeId,
      typeName: material.materialTypeName,
      models: material.models,
      unitCode: material.unitCode,
      enterpriseAdminId: material.enterpriseAdminId,
      enterpriseId: material.enterpriseId,
      parkId: material.parkId,
    });
  }

  /**
   * Fills in the warehouse or material that was picked, and the stock that the server has of the pair. When this look-up
   * fails nothing is filled in: the save could replace a stock that the person has not seen.
   */
  private take(picked: Partial<StockRecord>) {
    const pair = { ...this.form.getRawValue(), ...picked };
    if (!pair.stockId || !pair.materialId) return this.form.patchValue(picked);
    this.inventory
      .getInventoryByMap(pair)
      .pipe(ifAny)
      .subscribe((held) => {
        this.found = held?.id ? held : { initialNum: 0, currentNum: 0, minNum: 0, maxNum: 0 };
        // The current stock comes after the initial one, which is copied into it.
        const { initialNum, currentNum, minNum, maxNum } = this.found;
        this.form.patchValue({ ...picked, initialNum, currentNum, minNum, maxNum });
      });
  }
}
