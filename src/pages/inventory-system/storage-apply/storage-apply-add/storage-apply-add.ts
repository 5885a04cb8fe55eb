import { Component, inject, input } from '@angular/core';
import { FormControl, ValidatorFn } from '@angular/forms';
import { forkJoin, map } from 'rxjs';
import { CustomValidators } from '@/kit/custom-validators';
import { Written, unsaved } from '@/kit/erp-document';
import { Loaded } from '@/kit/loaded';
import { costOf } from '@/kit/money';
import { rowsIn, successful } from '@/kit/replies';
import { PurchaseOrderLine, PurchaseOrderService } from '../../purchase-order.service';
import { ArrivalForm } from '../arrival-form';
import { ReceivingService, StorageApplication, StorageApplicationLine } from '../receiving.service';

const { integer, max, min, required } = CustomValidators;

/** Registers what has arrived of a purchase order. */
@Component({
  selector: 'page-storage-apply-add',
  imports: [ArrivalForm],
  template: `
    <app-arrival-form
      pageTitle="新增入库申请"
      [application]="arrival"
      [numbers]="numbers"
      [rule]="rule"
      [save]="save"
      [confirm]="confirm"
    />
  `,
})
export class StorageApplyAddPage {
  /** The purchase order. */
  readonly id = input('');
  private readonly service = inject(ReceivingService);
  private readonly orders = inject(PurchaseOrderService);

  protected readonly arrival = new Loaded(
    () =>
      forkJoin({
        order: this.orders.getPurchaseOrder(this.id()).pipe(successful),
        lines: this.service.getItemNumGTPurchaseOrderNumList(this.id()).pipe(successful),
      }).pipe(
        map(
          ({ order, lines }) =>
            order && {
              ...unsaved,
              refDocCode: order.docCode,
              refDocId: order.id,
              refDocType: order.docType,
              itemList: rowsIn(lines).map(arrivalOf),
            },
        ),
      ),
    this.id,
  );
  protected readonly numbers = [
    { label: '申请数量', key: 'applyItemNum' },
    { label: '已到货数量', key: 'receivingNum' },
    { label: '本次到货数量', key: 'itemNum' },
    { label: '单价', key: 'price' },
    { label: '优惠金额', key: 'priceYH' },
  ] as const;
  /** Only whole pieces can arrive, and no more of a line than was ordered. */
  protected readonly rule: ValidatorFn = ({ value }) =>
    rowsIn(value as StorageApplicationLine[])
      .map(({ itemNum, applyItemNum }) => {
        const rules = [required, min(1), max(Number(applyItemNum)), integer];
        return new FormControl(itemNum, rules).errors;
      })
      .find(Boolean) ?? null;

  protected readonly save = (application: Written<StorageApplication>) =>
    this.service.receivingRdd(counted(application));
  protected readonly confirm = (application: Written<StorageApplication>) =>
    this.service.addAndConfirm(counted(application));
}

/** Makes a line of the arrival from one of the order. It starts with the whole quantity. */
const arrivalOf = ({ amount, priceRate, ...line }: PurchaseOrderLine): StorageApplicationLine => ({
  id: line.id,
  mainId: line.mainId,
  refDocItemId: line.id,
  materialId: line.materialId,
  materialCode: line.materialCode,
  materialName: line.materialName,
  models: line.models,
  unitCode: line.unitCode,
  applyItemNum: amount,
  receivingNum: line.receivingNum,
  itemNum: amount,
  price: priceRate,
  priceRate,
  priceYH: line.priceYH,
  subCost: costOf(amount, priceRate),
  delTag: line.delTag,
  excetionRecord: line.excetionRecord,
  extStr: line.extStr,
  token: line.token,
});

/** The server expects the quantity and the cost of a new line in several fields. */
const counted = (application: Written<StorageApplication>): Written<StorageApplication> => ({
  ...application,
  itemList: rowsIn(application.itemList).map((line) => ({
    ...line,
    amount: line.itemNum,
    remNum: line.itemNum,
    total: line.subCost,
  })),
});
