/*
 * Lists purchasing applications page by page and lets the user search them by number, date and
 * audit status. The search controls name the fields of the filter, which `PagedList` passes to the
 * service along with the page it wants. Opening an entry leads to its details, and the button to
 * an empty form.
 */
import { Component, inject } from '@angular/core';
import { DocumentLook } from '@/components/document-list/document-card';
import { DocumentList } from '@/components/document-list/document-list';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { DocumentFilter, PurchasingApplication } from '@/kit/erp-document';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { PurchasingApplyService } from '@/providers/purchasing-apply-service';
import { AddButton } from '@/widgets/add-button/add-button';

const { auditStatusArr, docStatusArr, docTypeArr } = DictConstants;

/** The applications to buy materials. */
@Component({
  selector: 'page-purchasing-apply',
  imports: [AddButton, DocumentList],
  template: `
    <app-document-list
      pageTitle="采购申请单"
      [list]="list"
      [controls]="controls"
      [look]="look"
      (open)="stack.push('PurchasingApplyDetailPage', { id: $event.id })"
    >
      <app-add-button (click)="stack.push('PurchasingApplyAddPage')" />
    </app-document-list>
  `,
})
export class PurchasingApplyPage {
  private readonly service = inject(PurchasingApplyService);
  protected readonly stack = inject(PageStack);

  /**
   * The fields of the filter start as null and are replaced by what the user searches for.
   */
  protected readonly list = new PagedList<PurchasingApplication, DocumentFilter>(
    (page, filter) => this.service.getPurchasingApplyList(page, filter),
    { filter: { auditStatus: null, docCodes: null, timeFrom: null, timeTo: null } },
  );
  /**
   * `docCodes` is the key for the number here, unlike `docCode` for purchase orders. Copying the
   * controls from one page to the other would leave the number out of the filter that is set up
   * above.
   */
  protected readonly controls: SearchControl<DocumentFilter>[] = [
    { text: '单据编号', type: 'text', key: 'docCodes' },
    { text: '单据日期', type: 'rangepicker' },
    { text: '审批状态', type: 'selectonly', key: 'auditStatus', options: auditStatusArr },
  ];
  /**
   * The codes of `docType` and `docStatus` are turned into labels by the tables from
   * `DictConstants`.
   */
  protected readonly look: DocumentLook<PurchasingApplication> = {
    rows: [
      { label: '单据类型', key: 'docType', codes: docTypeArr },
      { label: '单据日期', key: 'docDate', as: 'day' },
      { label: '单据状态', key: 'docStatus', codes: docStatusArr },
    ],
  };

  /**
   * Asks for the list on each entry, so that it includes what was added or deleted on the pages
   * opened from here.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
