/*
 * Renders the confirmation that the list page passes along as `data`, without a request of its
 * own, and offers its deletion in the menu. After a deletion the page leaves the stack.
 */
import { Component, inject, input } from '@angular/core';
import { PageStack } from '@/navigation/page-stack';
import { PositiveRecord } from '@/providers/positive-manage-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { RecordView } from '@/widgets/record-view/record-view';
import { positiveRemoval } from '../positive-removal';

/** Shows a confirmation as the list has loaded it. */
@Component({
  selector: 'page-user-positive-detail',
  imports: [RecordView],
  template: `
    <app-record-view [record]="data()" [rows]="rows" [actions]="menu">
      <section class="card">
        <h2>工作业绩结果描述</h2>
        <p>{{ data()?.achievementDescribe || '暂无数据' }}</p>
      </section>
    </app-record-view>
  `,
  styles: `
    p {
      color: var(--text-soft);
      white-space: pre-line;
      overflow-wrap: anywhere;
    }
  `,
})
export class UserPositiveDetailPage {
  readonly id = input('');
  /**
   * Undefined until it is set, hence the optional access in the template and in the menu.
   */
  readonly data = input<PositiveRecord>();
  private readonly stack = inject(PageStack);
  /**
   * Going back is enough to make the deleted record disappear, because the list page refreshes
   * whenever it is entered.
   */
  private readonly remove = positiveRemoval(() => this.stack.pop());

  /**
   * Both inputs are read at the time of the tap. The id comes from its own input, so the deletion
   * does not depend on `data`; that only adds the name.
   */
  protected readonly menu = [{ label: '删除', act: () => this.remove(this.id(), this.data()?.personalName) }];
  protected readonly rows: LabelRow<PositiveRecord>[] = [
    { label: '申请人', key: 'personalName' },
    { label: '部门', key: 'deptName' },
    { label: '职位', key: 'positionName' },
    { label: '转正前工资', key: 'frontMoney' },
    { label: '转正后工资', key: 'afterMoney' },
    { label: '入职时间', key: 'entryTime', as: 'day' },
    { label: '转正时间', key: 'correctionTime', as: 'day' },
    { label: '备注', key: 'remark' },
  ];
}
