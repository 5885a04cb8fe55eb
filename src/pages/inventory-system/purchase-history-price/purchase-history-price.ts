/*
 * Lists earlier purchases with their prices and opens the details of the one that is clicked. The
 * paged list combines the period from the filter button with the material code given to the page,
 * and the service turns both into a request. Entering the page refreshes the list.
 */
import { Component, inject, input } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ApplicationItem, MaterialService, PriceFilter } from '../material.service';

/** The earlier prices of a material, or of all materials when no code is given. */
@Component({
  selector: 'page-purchase-history-price',
  imports: [EmptyValuePipe, FilterButton, LabelRows, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="历史价格">
      <app-filter-button [list]="list" [controls]="controls" />
    </ion-header>
    <ion-content [pagedList]="list">
      @for (item of list.rows(); track item.id) {
        <button class="card" (click)="stack.push('PurchaseHistoryPriceDetailPage', { id: item.id })">
          <div class="card-head">
            <h2>{{ item.materialName | emptyValue }}</h2>
          </div>
          <app-label-rows [rows]="rows" [record]="item" />
        </button>
      }
    </ion-content>
  `,
})
export class PurchaseHistoryPricePage {
  readonly materialCode = input('');
  private readonly service = inject(MaterialService);
  protected readonly stack = inject(PageStack);

  /**
   * The code is read inside the function, since the input has no value yet when the list is
   * created. It is spread last, so the filter cannot replace it. With the code 'A1' and no period
   * the server gets null for both times and 'A1' as `materialCode`; an empty code becomes null.
   */
  protected readonly list = new PagedList<ApplicationItem, PriceFilter>(
    (page, filter) => this.service.getPrice(page, { ...filter, materialCode: this.materialCode() || null }),
    { filter: { startTime: null, endTime: null } },
  );
  /**
   * Only the period is offered, as the material is fixed by the opener.
   */
  protected readonly controls: SearchControl<PriceFilter>[] = [
    { text: '开始时间', type: 'startTime', key: 'startTime' },
    { text: '结束时间', type: 'endTime', key: 'endTime' },
  ];
  protected readonly rows: LabelRow<ApplicationItem>[] = [
    { label: '采购渠道', key: 'supplierName' },
    { label: '申请数量', key: 'itemNum' },
    { label: '成交单价', key: 'price' },
    { label: '订单时间', key: 'docDate', as: 'day' },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }
}
