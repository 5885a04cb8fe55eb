/*
 * Lists the purchase applications for one material as cards with a status mark. The id input
 * selects the material, and the rows arrive in a single reply that is wrapped as one page. Loading
 * starts when the page is entered.
 */
import { Component, inject, input } from '@angular/core';
import { map } from 'rxjs';
import { PurchasingApplication } from '@/kit/erp-document';
import { PagedList } from '@/kit/paged-list';
import { onePage, successful } from '@/kit/replies';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { StatusMark } from '@/widgets/status-mark/status-mark';
import { MaterialStatsService } from '../../material-stats.service';
import { outgoingMarks } from '../../outgoing-marks';

/** The applications to buy a material. */
@Component({
  selector: 'page-outgoing-task-history',
  imports: [EmptyValuePipe, LabelRows, ListContent, PageHeader, StatusMark],
  template: `
    <ion-header pageTitle="申请历史" />
    <ion-content [pagedList]="list">
      @for (application of list.rows(); track $index) {
        <section class="card">
          <div class="card-head">
            <h2>{{ application.docCode | emptyValue }}</h2>
            <app-status-mark [marks]="marks" [code]="application.docStatus" />
          </div>
          <app-label-rows [rows]="rows" [record]="application" />
        </section>
      }
    </ion-content>
  `,
})
export class OutgoingTaskHistory {
  readonly id = input('');
  private readonly service = inject(MaterialStatsService);

  /**
   * The callback ignores the page number, since onePage presents the whole reply as one page. It
   * reads id at the time of the request, when the input has been set.
   */
  protected readonly list = new PagedList(() =>
    this.service.getPurchaseList(this.id()).pipe(successful, map(onePage)),
  );
  protected readonly marks = outgoingMarks;
  protected readonly rows: LabelRow<PurchasingApplication>[] = [
    { label: '单据日期', key: 'docDate' },
    { label: '金额', key: 'cost' },
    { label: '申请人', key: 'createName' },
    { label: '提交时间', key: 'createTime', as: 'day', missing: '' },
  ];

  /**
   * Ionic calls this before each showing of the page, also on the way back from another one, so
   * the rows are loaded again then.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
