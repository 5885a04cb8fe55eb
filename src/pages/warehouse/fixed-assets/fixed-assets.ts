import { Component, inject } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { AssetFilter, FixedAssetCard, FixedAssetsService } from './fixed-assets.service';

/** The cards of the fixed assets. */
@Component({
  selector: 'page-fixed-assets',
  imports: [EmptyValuePipe, FilterButton, LabelRows, ListContent, PageHeader],
  template: `
    <ion-header pageTitle="固定资产">
      <app-filter-button [list]="list" [controls]="controls" />
    </ion-header>
    <ion-content [pagedList]="list">
      @for (card of list.rows(); track card.id) {
        <button class="card" (click)="stack.push('FixedAssetsViewPage', { data: card })">
          <h2>{{ card.fixedName | emptyValue }}</h2>
          <app-label-rows [rows]="rows" [record]="card" />
        </button>
      }
    </ion-content>
  `,
})
export class FixedAssetsPage {
  private readonly assets = inject(FixedAssetsService);
  protected readonly stack = inject(PageStack);

  protected readonly list = new PagedList<FixedAssetCard, AssetFilter>(
    (page, filter) => this.assets.fixedAssetsList(page, filter),
    { filter: { fixedCode: null, fixedName: null } },
  );
  protected readonly controls: SearchControl<AssetFilter>[] = [
    { text: '资产编码', type: 'text', key: 'fixedCode' },
    { text: '名称', type: 'text', key: 'fixedName' },
  ];
  protected readonly rows: LabelRow<FixedAssetCard>[] = [
    { label: '资产编码', key: 'fixedCode' },
    { label: '规格型号', key: 'model' },
    { label: '购买日期', key: 'produceDate', as: 'day' },
    { label: '保修期', key: 'warrantyTime' },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }
}
