/*
 * Lists post changes as cards, fetched page by page through a `PagedList` that the scrolling
 * content drives. A card shows the new position, a stamp for the audit status, and the old and new
 * department and position. Tapping a card or the add button pushes another page, and the list
 * starts afresh when the person comes back.
 */
import { Component, inject, input } from '@angular/core';
import { DictConstants } from '@/kit/dict-constants';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { StoredPostChange } from '@/providers/replace-post-service';
import { AddButton } from '@/widgets/add-button/add-button';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { ListContent } from '@/widgets/list-content/list-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { StatusMark, marksOf } from '@/widgets/status-mark/status-mark';
import { MyArchivesService } from '../my-archives.service';

/** The employee's own applications for another post. */
@Component({
  selector: 'page-posts-apply',
  imports: [AddButton, LabelRows, ListContent, PageHeader, StatusMark],
  template: `
    <ion-header pageTitle="调岗申请">
      <app-add-button (click)="stack.push('PostsApplyAdd')" />
    </ion-header>
    <ion-content [pagedList]="list">
      @for (change of list.rows(); track change.id) {
        <button class="card" (click)="stack.push('PostsApplyView', { id: change.id })">
          <div class="card-head">
            <h2>{{ change.newPositionName }}</h2>
            <app-status-mark look="stamp" [marks]="marks" [code]="change.auditStatus" />
          </div>
          <app-label-rows [rows]="rows" [record]="change" />
        </button>
      }
    </ion-content>
  `,
})
export class PostsApply {
  readonly id = input('');
  private readonly service = inject(MyArchivesService);
  protected readonly stack = inject(PageStack);
  /**
   * The id is read inside the callback, at the time of a request, since the input is not bound yet
   * when this field is created.
   */
  protected readonly list = new PagedList<StoredPostChange>((page) =>
    this.service.postChanges(page, this.id()),
  );
  /**
   * The keys are values of `auditStatus`, and the texts come from the dictionary constant. A new
   * status code needs its tone added here.
   */
  protected readonly marks = marksOf(DictConstants.hr_replacePost_status, {
    0: 'warn',
    1: 'accent',
    3: 'warn',
    9: 'warn',
  });
  protected readonly rows: LabelRow<StoredPostChange>[] = [
    { label: '原部门', key: 'oldDeptName' },
    { label: '原职位', key: 'oldPositionName' },
    { label: '转入部门', key: 'newDeptName' },
    { label: '转入职位', key: 'newPositionName' },
  ];

  /**
   * Refreshes on entry, so that an application just added on the pushed page appears without a
   * manual reload.
   */
  ionViewWillEnter() {
    this.list.refresh();
  }
}
