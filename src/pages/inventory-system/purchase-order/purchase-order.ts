/*
 * Lists purchase orders page by page, with a search by number, date and audit status. `PagedList`
 * asks the service for a page with the current filter, and the search controls name the fields of
 * that filter. From here the user gets to the details of an order or to an empty form for a new
 * one.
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
import { PurchaseOrder, PurchaseOrderService } from '../purchase-order.service';

const { auditStatusArr, docStatusArr, docTypeArr } = DictConstants;

/** What was ordered from suppliers, and what went back to them. */
@Component({
  selector: 'page-purchase-order',
  imports: [AddButton, DocumentList],
  template: `
    <app-document-list
      pageTitle="采购订单"
      [list]="list"
      [controls]="controls"
      [look]="look"
      (open)="stack.push('PurchaseOrderDetailPage', { id: $event.id })"
    >
      <app-add-button (click)="stack.push('PurchaseOrderAddPage')" />
    </app-document-list>
  `,
})
export class PurchaseOrderPage {
  private readonly service = inject(PurchaseOrderService);
  /**
   * Not private, because the template uses it to open the other pages.
   */
  protected readonly stack = inject(PageStack);

  /**
   * All criteria start as null. The callback passes on the page and the filter that the list hands
   * it, and the service puts both into one request.
   */
  protected readonly list = new PagedList<PurchaseOrder, DocumentFilter>(
    (page, filter) => this.service.getPurchaseOrderList(page, filter),
    { filter: { auditStatus: null, docCode: null, timeFrom: null, timeTo: null } },
  );
  /**
   * The number is searched as `docCode` here, but as `docCodes` in the list of purchasing
   * applications. The key must match the one in the filter above.
   */
  protected readonly controls: SearchControl<DocumentFilter>[] = [
    { text: '单据编号', type: 'text', key: 'docCode' },
    { text: '单据日期', type: 'rangepicker' },
    { text: '审批状态', type: 'selectonly', key: 'auditStatus', options: auditStatusArr },
  ];
  protected readonly look: DocumentLook<PurchaseOrder> = {
    quantity: 'amount',
    rows: [
      { label: '单据类型', key: 'docType', codes: docTypeArr },
      { label: '单据日期', key: 'docDate', as: 'day' },
      { label: '单据状态', key: 'docStatus', codes: docStatusArr },
    ],
  };

  /**
   * Runs on each entry, so an order that was just added or changed shows up on the way back.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
