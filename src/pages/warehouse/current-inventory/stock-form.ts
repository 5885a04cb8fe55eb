import { Component, DestroyRef, OnInit, inject, input } from '@angular/core';
import { takeUntilDestroyed } from '@angular/core/rxjs-interop';
import { FormBuilder, ValidatorFn } from '@angular/forms';
import { switchMap } from 'rxjs';
import { codeToLabel } from '@/kit/code-label';
import { CustomValidators } from '@/kit/custom-validators';
import { StockRecord } from '@/kit/erp-document';
import { Loaded } from '@/kit/loaded';
import { Amount } from '@/kit/money';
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

/** The form of a stock record. Of one that is known, only the least and the most that should be there can change. */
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
  /** Without it a new record is made. */
  readonly record = input<Loaded<StockRecord>>();
  private readonly inventory = inject(InventoryService);
  private readonly dictionary = inject(DataDictService);
  private readonly stack = inject(PageStack);
  private readonly destroyed = inject(DestroyRef);
  private readonly whenAnswered = answered();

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
    const record = { ...fields, unitCodeLabel };
    if (!id) return this.inventory.add(record);
    // Sends the present quantities back: they may have changed since the record was opened.
    return this.inventory
      .getInventoryByMap({ stockId: fields.stockId ?? '', materialId: fields.materialId ?? '' })
      .pipe(
        this.whenAnswered,
        switchMap((now) =>
          this.inventory.edit({
            id,
            ...record,
            initialNum: now?.initialNum ?? record.initialNum,
            currentNum: now?.currentNum ?? record.currentNum,
          }),
        ),
      );
  };

  private async pickWarehouse() {
    const warehouse = await this.stack.openModal('StockSelectPage', {});
    if (!warehouse) return;
    this.form.patchValue({ stockId: warehouse.id, stockName: warehouse.stockName });
    this.findQuantities();
  }

  private async pickMaterial() {
    const material = await this.stack.openModal('MaterialSelectPage', {});
    if (!material) return;
    this.form.patchValue({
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
    this.findQuantities();
  }

  /** The warehouse may hold the material already. */
  private findQuantities() {
    const { stockId, materialId } = this.form.getRawValue();
    if (!stockId || !materialId) return;
    // Those of another warehouse or material must not be saved here, should the call fail.
    this.fill({ initialNum: null, currentNum: null, minNum: null, maxNum: null });
    this.inventory
      .getInventoryByMap({ stockId, materialId })
      .pipe(this.whenAnswered)
      .subscribe((known) =>
        this.fill(known?.id ? known : { initialNum: 0, currentNum: 0, minNum: 0, maxNum: 0 }),
      );
  }

  private fill({ initialNum, currentNum, minNum, maxNum }: Partial<StockRecord>) {
    // The current stock comes after the initial one, which is copied into it.
    this.form.patchValue({ initialNum, currentNum, minNum, maxNum });
  }
}
