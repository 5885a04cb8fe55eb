import { Component, inject } from '@angular/core';
import { DocumentLook } from '@/components/document-list/document-card';
import { DocumentList } from '@/components/document-list/document-list';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { DocumentFilter } from '@/kit/erp-document';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { AddButton } from '@/widgets/add-button/add-button';
import { ReceiptService, StorageOrder } from './receipt.service';

const { docStatusArr2 } = DictConstants;

/** The documents that put materials into stock. */
@Component({
  selector: 'page-storage-order',
  imports: [AddButton, DocumentList],
  template: `
    <app-document-list
      pageTitle="入库单"
      [list]="list"
      [controls]="controls"
      [look]="look"
      (open)="stack.push('StorageOrderDetailPage', { id: $event.id })"
    >
      <app-add-button (click)="stack.push('StorageOrderAddPage')" />
    </app-document-list>
  `,
})
export class StorageOrderPage {
  private readonly service = inject(ReceiptService);
  protected readonly stack = inject(PageStack);

  protected readonly list = new PagedList<StorageOrder, DocumentFilter>(
    (page, filter) => this.service.getReceiptList(page, filter),
    { filter: { docStatus: null, docCode: null, timeFrom: null, timeTo: null } },
  );
  protected readonly controls: SearchControl<DocumentFilter>[] = [
    { text: '单据编号', type: 'text', key: 'docCode' },
    { text: '单据日期', type: 'rangepicker' },
    { text: '单据状态', type: 'selectonly', key: 'docStatus', options: docStatusArr2 },
  ];
  protected readonly look: DocumentLook<StorageOrder> = {
    rows: [
      { label: '源单编号', key: 'refDocCode' },
      { label: '单据日期', key: 'docDate', as: 'day' },
      { label: '单据状态', key: 'docStatus', codes: docStatusArr2 },
    ],
  };

  ionViewWillEnter() {
    this.list.refresh();
  }
}
