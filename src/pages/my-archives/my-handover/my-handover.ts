/*
 * Lists the hand-overs that concern the signed-in person, with a filter, and opens one of them at
 * a tap. `PagedList` is the shared state: the filter button and the scrolling content both work on
 * it, and it fetches through `listForPerson`. The cards show only the main facts; the items and
 * the uploads belong to the page that opens with the card's id.
 */
import { Component, inject } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { StatusMark, marksOf } from '@/widgets/status-mark/status-mark';
import { HandoverFilter, MyArchivesService, QuitHandoverRecord } from '../my-archives.service';

/** The hand-overs of employees who leave, as far as they concern the signed-in person. */
@Component({
  selector: 'page-my-handover',
  imports: [FilterButton, LabelRows, ListContent, PageHeader, StatusMark],
  template: `
    <ion-header pageTitle="我的交接"><app-filter-button [list]="list" [controls]="controls" /></ion-header>
    <ion-content [pagedList]="list">
      @for (handover of list.rows(); track handover.id) {
        <button class="card" (click)="stack.push('MyHandoverView', { id: handover.id })">
          <div class="card-head">
            <h2>离职人员: {{ handover.quitUserName }}</h2>
            <app-status-mark look="stamp" [marks]="marks" [code]="handover.handoverStatus" />
          </div>
          <app-label-rows [rows]="rows" [record]="handover" />
        </button>
      }
    </ion-content>
  `,
})
export class MyHandover {
  private readonly service = inject(MyArchivesService);
  protected readonly stack = inject(PageStack);
  /**
   * The service turns the filter into the request. An empty filter is sent as an empty map; as
   * soon as it has one key, such as `quitUserName`, the fields of the time range go along too,
   * even if no time was chosen.
   */
  protected readonly list = new PagedList<QuitHandoverRecord, HandoverFilter>((page, filter) =>
    this.service.listForPerson(page, filter),
  );
  /**
   * The range picker names no key, as a range takes two: `HandoverFilter` holds them as `timeFrom`
   * and `timeTo`, and the service renames them to `handoverDateFrom` and `handoverDateTo`.
   */
  protected readonly controls: SearchControl<HandoverFilter>[] = [
    { text: '离职申请人', type: 'text', key: 'quitUserName' },
    { text: '工作交接人', type: 'text', key: 'jobHandoverName' },
    { text: '交接状态', type: 'selectonly', key: 'handoverStatus', options: DictConstants.StatusArr },
    { text: '交接起止时间', type: 'rangepicker' },
  ];
  /**
   * The labels come from the same list as the filter's options, so a card and the filter name a
   * state alike; only the tones are given here, by code.
   */
  protected readonly marks = marksOf(DictConstants.StatusArr, { 0: 'warn', 1: 'accent' });
  protected readonly rows: LabelRow<QuitHandoverRecord>[] = [
    { label: '最后工作日', key: 'handoverDate', as: 'day' },
    { label: '部门', key: 'deptName' },
    { label: '职位', key: 'positionName' },
  ];

  /**
   * A picture uploaded on the page above can change a hand-over's state, so the list is fetched
   * again on each return.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
