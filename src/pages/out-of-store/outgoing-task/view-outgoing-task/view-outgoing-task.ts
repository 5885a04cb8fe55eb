/*
 * Lists the applications behind one row of the material statistics, with the quantity each still
 * lacks. The id input selects the details to load, while data holds the statistics row and is only
 * handed on to the page for a new purchase application. The menu opens that page or the purchase
 * history of the same material.
 */
import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { restOf } from '@/kit/money';
import { PagedList } from '@/kit/paged-list';
import { onePage, successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { MenuItem, MoreMenu } from '@/widgets/more-menu/more-menu';
import { NumberedCards } from '@/widgets/numbered-cards/numbered-cards';
import { PageHeader } from '@/widgets/page-header/page-header';
import { MaterialStatsDetailRow, MaterialStatsRow, MaterialStatsService } from '../../material-stats.service';

/** The applications that wait for a material. The menu leads to its purchases. */
@Component({
  selector: 'page-view-outgoing-task',
  imports: [ListContent, MoreMenu, NumberedCards, PageHeader],
  template: `
    <ion-header pageTitle="物料明细"><app-more-menu [items]="actions" /></ion-header>
    <ion-content [pagedList]="list">
      <app-numbered-cards [items]="list.rows()" [rows]="rows" />
    </ion-content>
  `,
})
export class ViewOutgoingTask {
  readonly id = input('');
  /** The material's row in the statistics. */
  readonly data = input<MaterialStatsRow>();
  private readonly service = inject(MaterialStatsService);
  private readonly stack = inject(PageStack);

  /**
   * The reply holds all details at once, so onePage makes a single page of it and the page number
   * is not used.
   */
  protected readonly list = new PagedList(() =>
    this.service.getStatsDetails(this.id()).pipe(successful, map(onePage)),
  );
  /**
   * The inputs are read inside act, when an entry is tapped. Read outside it, they would still
   * have their initial values.
   */
  protected readonly actions: MenuItem[] = [
    { label: '申请历史', act: () => this.stack.push('OutgoingTaskHistory', { id: this.id() }) },
    { label: '新增采购申请', act: () => this.stack.push('AddHistoryTask', { data: this.data() }) },
  ];
  /**
   * The last row has no key, as the open quantity is not a field of the record: restOf derives it
   * from the requested and the picked quantity.
   */
  protected readonly rows: LabelRow<MaterialStatsDetailRow>[] = [
    { label: '单据日期', key: 'docDate' },
    { label: '单据编号', key: 'docCode' },
    { label: '物料名称', key: 'materialName' },
    { label: '物料编码', key: 'materialCode' },
    { label: '申请数量', key: 'itemNum' },
    { label: '已出库数', key: 'pickedNum' },
    { label: '未出库数', text: ({ itemNum, pickedNum }) => restOf(itemNum, pickedNum) },
  ];

  ionViewWillEnter() {
    this.list.refresh();
  }
}
