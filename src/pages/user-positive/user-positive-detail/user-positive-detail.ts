import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageStack } from '@/navigation/page-stack';
import { PositiveRecord } from '@/providers/positive-manage-service';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { NoSubject } from '@/widgets/load-failed/no-subject';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { positiveRemoval } from '../positive-removal';

/** A confirmation as its list has it. */
@Component({
  selector: 'page-user-positive-detail',
  imports: [IonContent, LabelRows, MoreMenu, NoSubject, PageHeader],
  template: `
    <ion-header pageTitle="查看">
      @if (id()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      @if (data(); as record) {
        <app-label-rows class="card" [rows]="rows" [record]="record" />
        <section class="card">
          <h2>工作业绩结果描述</h2>
          <p>{{ record.achievementDescribe || '暂无数据' }}</p>
        </section>
      } @else {
        <app-no-subject />
      }
    </ion-content>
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
  readonly data = input<PositiveRecord>();
  private readonly stack = inject(PageStack);
  private readonly remove = positiveRemoval(() => this.stack.pop());

  protected readonly menu = [{ label: '删除', act: () => this.remove(this.id()) }];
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
