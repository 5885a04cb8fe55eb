/*
 * Lists the applications for materials in stock, with filters by number, date and audit status. A
 * tap on a card opens the application by its id, and the add button opens an empty form. The paged
 * list passes each page and filter to the service, which sorts by date with the newest first.
 */
import { Component, inject } from '@angular/core';
import { DocumentLook } from '@/components/document-list/document-card';
import { DocumentList } from '@/components/document-list/document-list';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { DocumentFilter } from '@/kit/erp-document';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { AddButton } from '@/widgets/add-button/add-button';
import { outgoingMarks } from '../outgoing-marks';
import { PickApplication, PickApplicationService } from '../pick-application.service';

const { auditStatusArr } = DictConstants;

/** The applications for materials in stock. */
@Component({
  selector: 'page-user-application-form',
  imports: [AddButton, DocumentList],
  template: `
    <app-document-list
      pageTitle="领用申请单"
      [list]="list"
      [controls]="controls"
      [look]="look"
      (open)="stack.push('ViewApplicationForm', { id: $event.id })"
    >
      <app-add-button (click)="stack.push('AddApplicationForm')" />
    </app-document-list>
  `,
})
export class UserApplicationForm {
  private readonly service = inject(PickApplicationService);
  protected readonly stack = inject(PageStack);

  /**
   * Unlike the list of outgoing tasks, this one uses getPickList, which adds no conditions of its
   * own, so applications of every audit status can appear.
   */
  protected readonly list = new PagedList<PickApplication, DocumentFilter>((page, filter) =>
    this.service.getPickList(page, filter),
  );
  protected readonly controls: SearchControl<DocumentFilter>[] = [
    { text: '单据编号', type: 'text', key: 'docCode' },
    { text: '单据日期', type: 'rangepicker' },
    { text: '审批状态', type: 'selectonly', key: 'auditStatus', options: auditStatusArr },
  ];
  protected readonly look: DocumentLook<PickApplication> = {
    rows: [
      { label: '审批状态', key: 'auditStatus', codes: auditStatusArr },
      { label: '单据日期', key: 'docDate', as: 'day' },
      { label: '金额', key: 'cost' },
    ],
    progress: outgoingMarks,
  };

  /**
   * Runs also on return from the form or the view, so an application that was added, changed or
   * deleted there shows correctly.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
