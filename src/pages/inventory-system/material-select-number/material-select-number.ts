/*
 * Passes an optional line to the form for applied lines and closes the modal with the line that
 * the form keeps, so storing it is left to the opener.
 */
import { Component, inject, input } from '@angular/core';
import { AppliedLineForm } from '@/components/material-line/applied-line-form';
import { AppliedLine } from '@/kit/erp-document';
import { ModalRef } from '@/navigation/modal-ref';

/** Writes a line of a purchasing application. */
@Component({
  selector: 'page-material-select-number',
  imports: [AppliedLineForm],
  template: `
    <app-applied-line-form pageTitle="新增采购申请单明细" [line]="line()" (kept)="modal.close($event)" />
  `,
})
export class MaterialSelectNumberPage {
  readonly line = input<AppliedLine>();
  readonly modal = inject<ModalRef<AppliedLine>>(ModalRef);
}
