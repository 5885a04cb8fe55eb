import { Component, inject, input } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { switchMap } from 'rxjs';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { successful } from '@/kit/replies';
import { PageStack } from '@/navigation/page-stack';
import { Dialogs } from '@/providers/dialogs';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';
import { LoadFailed } from '@/widgets/load-failed/load-failed';
import { MoreMenu } from '@/widgets/more-menu/more-menu';
import { PageHeader } from '@/widgets/page-header/page-header';
import { ReplacePostService, StoredPostChange } from '../replace-post.service';

/** An application in full. One that was rejected or never submitted can be changed and deleted. */
@Component({
  selector: 'page-replace-post-toview',
  imports: [IonContent, LabelRows, LoadFailed, MoreMenu, PageHeader],
  template: `
    <ion-header pageTitle="调岗申请">
      @if (canChange()) {
        <app-more-menu [items]="menu" />
      }
    </ion-header>
    <ion-content>
      <app-load-failed [of]="change" />
      @if (change.value(); as record) {
        <app-label-rows class="card" [rows]="rows" [record]="record" />
      }
    </ion-content>
  `,
})
export class ReplacePostToviewPage {
  readonly id = input('');
  private readonly service = inject(ReplacePostService);
  private readonly stack = inject(PageStack);
  private readonly dialogs = inject(Dialogs);

  protected readonly change = new Loaded(() => this.service.get(this.id()).pipe(successful()), this.id);
  protected readonly menu = [
    { label: '编辑', act: () => this.stack.push('ReplacePostEditPage', { item: this.change.value() }) },
    { label: '删除', act: () => this.remove() },
  ];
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

  ionViewWillEnter() {
    this.change.load();
  }

  protected canChange() {
    return ['2', '9'].includes(String(this.change.value()?.auditStatus));
  }

  private async remove() {
    if (!(await this.dialogs.confirm('请问是否需要删除？', { title: '确认提示' }))) return;
    this.service
      .deleteObj(this.id())
      .pipe(
        successful(),
        switchMap(() => this.dialogs.alert('操作成功')),
      )
      .subscribe(() => void this.stack.pop());
  }
}
