/*
 * Lists the outgoing orders with a search and leads on to the page that shows an order or, through
 * the add button, to the form for a new one. What is searched for reaches the service as the
 * filter of `list`, together with the page to load.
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
import { marksOf } from '@/widgets/status-mark/status-mark';
import { OutgoingOrder, OutgoingOrderService } from '../outgoing-order.service';

const { deliveredDocType1, docStatusArr2, docTypeArr1 } = DictConstants;

/** The outgoing orders. */
@Component({
  selector: 'page-outgoing-table',
  imports: [AddButton, DocumentList],
  template: `
    <app-document-list
      pageTitle="出库单"
      [list]="list"
      [controls]="controls"
      [look]="look"
      (open)="stack.push('ViewOutgoingTable', { id: $event.id })"
    >
      <app-add-button (click)="stack.push('AddOutgoingTable')" />
    </app-document-list>
  `,
})
export class OutgoingTable {
  private readonly service = inject(OutgoingOrderService);
  protected readonly stack = inject(PageStack);

  protected readonly list = new PagedList<OutgoingOrder, DocumentFilter>((page, filter) =>
    this.service.getList(page, filter),
  );
  /**
   * The date range names no `key`, unlike the other two, so its place in the filter is not chosen
   * here.
   */
  protected readonly controls: SearchControl<DocumentFilter>[] = [
    { text: '单据编号', type: 'text', key: 'docCode' },
    { text: '单据日期', type: 'rangepicker' },
    { text: '单据状态', type: 'selectonly', key: 'docStatus', options: docStatusArr2 },
  ];
  /**
   * The progress mark uses the same status array as the search option above, so a card and the
   * search name a status alike. Status 1, which the viewing page lets the user revoke, gets the
   * accent.
   */
  protected readonly look: DocumentLook<OutgoingOrder> = {
    progress: marksOf(docStatusArr2, { 1: 'accent' }),
    rows: [
      { label: '源单类型', key: 'refDocType', codes: docTypeArr1 },
      { label: '单据日期', key: 'docDate', as: 'day' },
      { label: '出库类型', key: 'docType', codes: deliveredDocType1 },
    ],
  };

  ionViewWillEnter() {
    // Orders can be added, changed or deleted on the pages opened from here, so the list is stale
    // on return.
    this.list.refresh();
  }
}
