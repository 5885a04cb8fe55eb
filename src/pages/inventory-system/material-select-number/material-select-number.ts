import { Component, inject, input } from '@angular/core';
import { AppliedLineForm } from '@/components/material-line/applied-line-form';
import { AppliedLine, PurchasingLine } from '@/kit/erp-document';
import { ModalRef } from '@/navigation/modal-ref';

/** Writes a line of a purchasing application. */
@Component({
  selector: 'page-material-select-number',
  imports: [AppliedLineForm],
  template: `
    <app-applied-line-form pageTitle="新增采购申请单明细" [line]="line()" (kept)="keep($event)" />
  `,
})
export class MaterialSelectNumberPage {
  readonly line = input<AppliedLine>();
  readonly modal = inject<ModalRef<PurchasingLine>>(ModalRef);

  protected keep(line: AppliedLine) {
    const isSameMaterial = line.materialId === this.line()?.materialId;
    // Who sold the former material, and how much of it has arrived, is not true of another one.
    this.modal.close(
      isSameMaterial ? line : { ...line, supplierId: null, supplierName: null, receivingNum: null },
    );
  }
}
