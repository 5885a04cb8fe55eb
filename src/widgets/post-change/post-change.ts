/*
 * Shows the record as one card by handing a table of label and key pairs to the shared label rows,
 * and holds no state of its own.
 */
import { Component, input } from '@angular/core';
import { DictConstants } from '@/kit/dict-constants';
import { StoredPostChange } from '@/providers/replace-post-service';
import { LabelRow, LabelRows } from '../label-rows/label-rows';

/** Shows an application to move to another post. */
@Component({
  selector: 'app-post-change',
  imports: [LabelRows],
  template: `<app-label-rows class="card" [rows]="rows" [record]="record()" />`,
})
export class PostChange {
  readonly record = input.required<StoredPostChange>();
  /**
   * Set once for each instance, so a new `record` changes the values but not the rows. The dates
   * are marked as days, and the status brings its table of codes, while the other entries name
   * just a key.
   */
  protected readonly rows: LabelRow<StoredPostChange>[] = [
    { label: '申请人', key: 'applicant' },
    { label: '工号', key: 'jobNumber' },
    { label: '原部门', key: 'oldDeptName' },
    { label: '原职位', key: 'oldPositionName' },
    { label: '入职日期', key: 'entryDate', as: 'day' },
    { label: '转入部门', key: 'newDeptName' },
    { label: '转入职位', key: 'newPositionName' },
    { label: '调岗日期', key: 'replaceDate', as: 'day' },
    { label: '审批状态', key: 'auditStatus', codes: DictConstants.hr_replacePost_status },
    { label: '调岗原因', key: 'replaceReason' },
  ];
}
