/*
 * Puts the shared line form into a modal with the material fixed. The line comes in through
 * `line`, and what the form keeps goes back to the opener as the modal's result.
 */
import { Component, inject, input } from '@angular/core';
import { AppliedLineForm } from '@/components/material-line/applied-line-form';
import { AppliedLine } from '@/kit/erp-document';
import { ModalRef } from '@/navigation/modal-ref';

/** Changes how much of a material is to be bought. */
@Component({
  selector: 'page-add-history-task-detail',
  imports: [AppliedLineForm],
  template: `
    <app-applied-line-form
      pageTitle="采购申请单明细"
      [keepsMaterial]="true"
      [line]="line()"
      (kept)="modal.close($event)"
    />
  `,
})
export class AddHistoryTaskDetail {
  readonly line = input<AppliedLine>();
  readonly modal = inject<ModalRef<AppliedLine>>(ModalRef);
}
