/*
 * Lists probation confirmations as removable cards that can be filtered by applicant and
 * department. A tap passes the whole record to the detail page, which shows it without loading it
 * again. The paged list is what the filter button, the template and the removal share, and it is
 * refreshed after a deletion and on every entry.
 */
import { Component, inject } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { PositiveFilter, PositiveManageService, PositiveRecord } from '@/providers/positive-manage-service';
import { AddButton } from '@/widgets/add-button/add-button';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { RemovableRow } from '@/widgets/removable-row/removable-row';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';
import { positiveRemoval } from './positive-removal';

/** The probation confirmations of a company. */
@Component({
  selector: 'page-user-positive',
  imports: [AddButton, FilterButton, LabelRows, ListContent, PageHeader, RemovableRow, StatusMark],
  template: `
    <ion-header pageTitle="转正管理">
      <app-filter-button [list]="list" [controls]="controls" />
      <app-add-button (click)="stack.push('UserPositiveAddPage')" />
    </ion-header>
    <ion-content [pagedList]="list" emptyPicture="assets/global/nobill.svg">
      @for (record of list.rows(); track record.id) {
        <app-removable-row (remove)="remove(record.id, record.personalName)">
          <button
            class="card"
            (click)="stack.push('UserPositiveDetailPage', { id: record.id, data: record })"
          >
            <div class="card-head">
              <h2>{{ record.personalName }}</h2>
              <app-status-mark [marks]="marks" [code]="record.status" />
            </div>
            <app-label-rows [rows]="rows" [record]="record" missing="" />
          </button>
        </app-removable-row>
      }
    </ion-content>
  `,
})
export class UserPositivePage {
  private readonly service = inject(PositiveManageService);
  protected readonly stack = inject(PageStack);
  /**
   * The starting filter names both fields with null instead of leaving them out. They are the same
   * two that the filter controls below can set.
   */
  protected readonly list = new PagedList<PositiveRecord, PositiveFilter>(
    (page, filter) => this.service.getPositiveList(page, filter),
    { filter: { deptName: null, personalName: null } },
  );
  /**
   * `positiveRemoval` calls `inject`, so it has to run in an injection context such as this field
   * initializer; called from a click handler it would throw. The callback it gets runs later and
   * may use the list freely.
   */
  protected readonly remove = positiveRemoval(() => this.list.refresh());
  protected readonly controls: SearchControl<PositiveFilter>[] = [
    { text: '申请人', type: 'text', key: 'personalName' },
    { text: '部门', type: 'text', key: 'deptName' },
  ];
  /**
   * These codes are fixed here and not read from the dictionary, so a further status needs its own
   * entry. Object keys are text: `marks[1]` and `marks['1']` are the same mark.
   */
  protected readonly marks: Marks = {
    0: { text: '审请中', tone: 'warn' },
    1: { text: '审批通过', tone: 'good' },
    2: { text: '审批不通过', tone: 'bad' },
  };
  /**
   * The applicant's name is left out because the head of the card already shows it.
   */
  protected readonly rows: LabelRow<PositiveRecord>[] = [
    { label: '部门', key: 'deptName' },
    { label: '职位', key: 'positionName' },
    { label: '入职时间', key: 'entryTime', as: 'day' },
    { label: '转正时间', key: 'correctionTime', as: 'day' },
  ];

  /**
   * Also runs when the add or detail page is left, which is how a confirmation saved or deleted
   * there reaches the list.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
