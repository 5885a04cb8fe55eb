/*
 * Shows the newest resignation of one person with its state, and leads to the form for another
 * one. The page itself only configures `NewestApplication`, which draws the record and decides
 * what a tap on the add button does. Two calls serve it: `application` fills the page on entering,
 * and `latest` asks the server again at each tap, so that the decision rests on the present state
 * and not on the one on screen.
 */
import { Component, inject, input } from '@angular/core';
import { DictConstants } from '@/kit/dict-constants';
import { Loaded } from '@/kit/loaded';
import { PageStack } from '@/navigation/page-stack';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { Marks } from '@/widgets/status-mark/status-mark';
import { MyArchivesService, QuitApplyRecord } from '../my-archives.service';
import { NewestApplication } from '../newest-application/newest-application';

/**
 * The servers' forms of zero, 0, "0" and an empty text, all mean that no interview was held; 1
 * gives 是.
 */
const heldOrNot = (flag: unknown) => (flag === 0 || flag === '0' || flag === '' ? '否' : '是');

/** The employee's own resignation, and its state. */
@Component({
  selector: 'page-leave-apply',
  imports: [NewestApplication],
  template: `
    <app-newest-application
      pageTitle="离职申请"
      [application]="application"
      [rows]="rows"
      [marks]="marks"
      [latest]="latest"
      [obstacles]="obstacles"
      (allowed)="stack.push('LeaveApplyAdd')"
    />
  `,
})
export class LeaveApply {
  readonly id = input('');
  private readonly service = inject(MyArchivesService);
  protected readonly stack = inject(PageStack);
  /**
   * The id is read inside the function, at loading time, because Angular has not yet set the input
   * when the fields are initialised.
   */
  protected readonly application = new Loaded(() => this.service.quitApply(this.id()));
  protected readonly latest = () => this.service.staffQuit();
  /**
   * The keys are states of the last resignation. State 2, a refusal, is left out on purpose of the
   * rule: a last status of 2 finds no text here and `allowed` opens the form, while "0" finds 审批中
   * and only an alert appears.
   */
  protected readonly obstacles = { 0: '审批中', 1: '审批中', 3: '已离职' };
  protected readonly marks: Marks = {
    0: { text: '审批中', tone: 'warn' },
    1: { text: '审批通过', tone: 'accent' },
    2: { text: '审批不通过' },
    3: { text: '人事已确认', tone: 'accent' },
  };
  protected readonly rows: LabelRow<QuitApplyRecord>[] = [
    { label: '申请人', key: 'personalName' },
    { label: '部门', key: 'deptName' },
    { label: '职位', key: 'positionName' },
    { label: '入职时间', key: 'entryTime', as: 'day' },
    { label: '离职时间', key: 'leaveDate', as: 'day' },
    { label: '离职类型', key: 'type', codes: DictConstants.leave_type },
    { label: '领导是否已面谈', text: ({ leaderInterview }) => heldOrNot(leaderInterview) },
    { label: '人事是否已面谈', text: ({ personnelInterview }) => heldOrNot(personnelInterview) },
    { label: '交接人姓名', key: 'handoverName' },
    { label: '领导面谈内容', key: 'recordInterview' },
    { label: '人事面谈内容', key: 'hrRecordInterview' },
    { label: '离职原因', key: 'leaveReason' },
    { label: '备注', key: 'remark' },
  ];

  /**
   * Ionic calls this on every entering, also on the way back from the form, so a resignation just
   * sent in is loaded.
   */
  ionViewWillEnter() {
    this.application.load();
  }
}
