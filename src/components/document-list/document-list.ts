/*
 * Joins a title bar and a list of cards around one shared `PagedList`. The filter button narrows
 * that list, and the cards are drawn from its `rows`, so both must get the same instance. Loading
 * and opening are left to the page that uses it.
 */
import { Component, input, output } from '@angular/core';
import { DocumentFilter, ErpDocument } from '@/kit/erp-document';
import { PagedList } from '@/kit/paged-list';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { FilterButton } from '../filter-button/filter-button';
import { SearchControl } from '../search-content/search-control';
import { DocumentCard, DocumentLook } from './document-card';

/** A page that lists documents. The content between the tags, such as an `AddButton`, ends the title bar. */
@Component({
  selector: 'app-document-list',
  imports: [DocumentCard, FilterButton, ListContent, PageHeader],
  template: `
    <ion-header [pageTitle]="pageTitle()">
      <app-filter-button [list]="list()" [controls]="controls()" />
      <ng-content />
    </ion-header>
    <ion-content [pagedList]="list()">
      @for (document of list().rows(); track document.id) {
        <app-document-card [document]="document" [look]="look()" (open)="open.emit(document)" />
      }
    </ion-content>
  `,
  host: { style: 'display: contents' },
})
export class DocumentList<Document extends ErpDocument> {
  readonly pageTitle = input.required<string>();
  readonly list = input.required<PagedList<Document, DocumentFilter>>();
  /**
   * A plain array, although the filter button would also take a request: a page has to have its
   * controls ready before it draws this.
   */
  readonly controls = input.required<readonly SearchControl<DocumentFilter>[]>();
  readonly look = input.required<DocumentLook<Document>>();
  /**
   * The card emits no value of its own; the template adds the document it was drawn for.
   */
  readonly open = output<Document>();
}
