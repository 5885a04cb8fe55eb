/*
 * A paged, filterable list of post changes, from which a new application or an existing one can be
 * opened. The paged list is the shared state: the filter button and the content both work on it,
 * and it fetches its pages through the service. Each entry shows the applicant, a status mark and
 * the old and new post. The pages opened from here hand nothing back; the list is refreshed when
 * it comes into view.
 */
import { Component, inject } from '@angular/core';
import { FilterButton } from '@/components/filter-button/filter-button';
import { SearchControl } from '@/components/search-content/search-control';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { PostChangeFilter, ReplacePostService, StoredPostChange } from '@/providers/replace-post-service';
import { AddButton } from '@/widgets/add-button/add-button';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { StatusMark, marksOf } from '@/widgets/status-mark/status-mark';

/**
 * The same dictionary supplies the options of the status filter and the marks in the list, so both
 * show the same wording.
 */
const { hr_replacePost_status } = DictConstants;

/** The applications to move people to other posts. */
@Component({
  selector: 'page-replace-post',
  imports: [AddButton, FilterButton, LabelRows, ListContent, PageHeader, StatusMark],
  template: `
    <ion-header pageTitle="调岗管理">
      <app-filter-button [list]="list" [controls]="controls" />
      <app-add-button (click)="stack.push('ReplacePostAddPage')" />
    </ion-header>
    <ion-content [pagedList]="list">
      @for (change of list.rows(); track change.id) {
        <button class="card" (click)="stack.push('ReplacePostToviewPage', { id: change.id })">
          <div class="card-head">
            <h2>{{ change.applicant }}</h2>
            <app-status-mark [marks]="marks" [code]="change.auditStatus" />
          </div>
          <app-label-rows [rows]="rows" [record]="change" />
        </button>
      }
    </ion-content>
  `,
})
export class ReplacePostPage {
  private readonly service = inject(ReplacePostService);
  protected readonly stack = inject(PageStack);
  /**
   * The arrow function is run for each fetch, with the page and the filter the list is at by then.
   */
  protected readonly list = new PagedList<StoredPostChange, PostChangeFilter>((page, filter) =>
    this.service.replacePost(page, filter),
  );
  protected readonly controls: SearchControl<PostChangeFilter>[] = [
    { text: '原部门', type: 'text', key: 'oldDeptName' },
    { text: '原职位', type: 'text', key: 'oldPositionName' },
    { text: '转入部门', type: 'text', key: 'newDeptName' },
    { text: '转入职位', type: 'text', key: 'newPositionName' },
    { text: '审批状态', type: 'selectonly', key: 'auditStatus', options: hr_replacePost_status },
    { text: '调岗日期搜索', type: 'rangepicker' },
  ];
  /**
   * The keys are status codes: a change with auditStatus 1 gets 'accent', one with 0, 3 or 9 gets
   * 'warn'. Code 2 has no entry in this map.
   */
  protected readonly marks = marksOf(hr_replacePost_status, { 0: 'warn', 1: 'accent', 3: 'warn', 9: 'warn' });
  protected readonly rows: LabelRow<StoredPostChange>[] = [
    { label: '原部门', key: 'oldDeptName' },
    { label: '原职位', key: 'oldPositionName' },
    { label: '转入部门', key: 'newDeptName' },
    { label: '转入职位', key: 'newPositionName' },
  ];

  /**
   * Runs on every entry, not just the first. After an application is added, edited or deleted the
   * stack returns here, and without the refresh the list would still show the former rows.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
