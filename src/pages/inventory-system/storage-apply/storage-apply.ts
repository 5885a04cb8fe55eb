import { Component, inject } from '@angular/core';
import { DocumentLook } from '@/components/document-list/document-card';
import { DocumentList } from '@/components/document-list/document-list';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { DocumentFilter } from '@/kit/erp-document';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { ReceivingService, StorageApplication } from './receiving.service';

const { storageStatusArr } = DictConstants;

/** What has arrived of the purchase orders. */
@Component({
  selector: 'page-storage-apply',
  imports: [DocumentList],
  template: `
    <app-document-list
      pageTitle="入库申请"
      [list]="list"
      [controls]="controls"
      [look]="look"
      (open)="stack.push('StorageApplyDetailPage', { id: $event.id })"
    />
  `,
})
export class StorageApplyPage {
  private readonly service = inject(ReceivingService);
  protected readonly stack = inject(PageStack);

  protected readonly list = new PagedList<StorageApplication, DocumentFilter>(
    (page, filter) => this.service.getReceivingList(page, filter),
    { filter: { docStatus: null, docCode: null, timeFrom: null, timeTo: null } },
  );
  protected readonly controls: SearchControl<DocumentFilter>[] = [
    { text: '单据编号', type: 'text', key: 'docCode' },
    { text: '单据日期', type: 'rangepicker' },
    { text: '单据状态', type: 'selectonly', key: 'docStatus', options: storageStatusArr },
  ];
  protected readonly look: DocumentLook<StorageApplication> = {
    rows: [
      {
        label: '源单编号',
        key: 'refDocCode',
        open: ({ refDocId }) => this.stack.push('PurchaseOrderDetailPage', { id: refDocId ?? '' }),
      },
      { label: '单据日期', key: 'docDate', as: 'day' },
      { label: '单据状态', key: 'docStatus', codes: storageStatusArr },
    ],
  };

  ionViewWillEnter() {
    this.list.refresh();
  }
}
