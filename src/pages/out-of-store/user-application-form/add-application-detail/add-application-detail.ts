/*
 * Wraps the shared form for applied lines, set to materials in stock, and closes the modal with
 * the line that the form emits; without a line input the form starts with no line.
 */
import { Component, inject, input } from '@angular/core';
import { AppliedLineForm } from '@/components/material-line/applied-line-form';
import { AppliedLine } from '@/kit/erp-document';
import { ModalRef } from '@/navigation/modal-ref';

/** Writes a line of an application for materials in stock. */
@Component({
  selector: 'page-add-application-detail',
  imports: [AppliedLineForm],
  template: `
    <app-applied-line-form
      pageTitle="领用申请单明细"
      [line]="line()"
      [isInStock]="true"
      (kept)="modal.close($event)"
    />
  `,
})
export class AddApplicationDetail {
  readonly line = input<AppliedLine>();
  readonly modal = inject<ModalRef<AppliedLine>>(ModalRef);
}
