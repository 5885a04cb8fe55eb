/*
 * Shows the newest probation confirmation of one person with its state, and leads to the form for
 * a new one. Drawing and deciding are left to `NewestApplication`; this page supplies the calls,
 * the rows and the texts by state. The record on screen comes from `application`, but whether the
 * form may open is judged by a fresh reply from `latest`.
 */
import { Component, inject, input } from '@angular/core';
import { Loaded } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { PositiveRecord } from '@/providers/positive-manage-service';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { Marks } from '@/widgets/status-mark/status-mark';
import { MyArchivesService } from '../my-archives.service';
import { NewestApplication } from '../newest-application/newest-application';

/** The employee's own probation confirmation, and its state. */
@Component({
  selector: 'page-my-apply',
  imports: [NewestApplication],
  template: `
    <app-newest-application
      pageTitle="转正申请"
      [application]="application"
      [rows]="rows"
      [marks]="marks"
      [latest]="latest"
      [obstacles]="obstacles"
      (allowed)="stack.push('MyApplyAdd')"
    />
  `,
})
export class MyApply {
  readonly id = input('');
  private readonly service = inject(MyArchivesService);
  protected readonly stack = inject(PageStack);
  /**
   * Evaluated at each load, so it uses the id that the page was opened with.
   */
  protected readonly application = new Loaded(() => this.service.positiveManage(this.id()));
  protected readonly latest = () => this.service.staffPositive();
  /**
   * A pending or an approved application stops another one, with the text as the alert. After a
   * refusal, state 2, there is no entry and the form opens, as it does when there was no
   * application yet.
   */
  protected readonly obstacles = { 0: '审批中', 1: '已转正' };
  protected readonly marks: Marks = {
    0: { text: '审批中', tone: 'warn' },
    1: { text: '审批通过', tone: 'accent' },
    2: { text: '审批不通过' },
  };
  protected readonly rows: LabelRow<PositiveRecord>[] = [
    { label: '申请人', key: 'personalName' },
    { label: '部门', key: 'deptName' },
    { label: '职位', key: 'positionName' },
    { label: '转正前工资', key: 'frontMoney' },
    { label: '转正后工资', key: 'afterMoney' },
    { label: '入职时间', key: 'entryTime', as: 'day' },
    { label: '工作业绩结果描述', key: 'achievementDescribe' },
    { label: '备注', key: 'remark' },
  ];

  /**
   * Runs on each entering, so the page is up to date after the form closes.
   */
  ionViewWillEnter() {
    this.application.load();
  }
}
