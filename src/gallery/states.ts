/*
 * Draws a status mark twice for each code, in the default look and as a stamp, from one shared
 * table of marks.
 */
import { Component } from '@angular/core';
import { IonContent } from '@ionic/angular/ion-content';
import { PageHeader } from '@/widgets/page-header/page-header';
import { Marks, StatusMark } from '@/widgets/status-mark/status-mark';

/** The states of a record, and an unknown one. */
@Component({
  selector: 'page-states',
  imports: [IonContent, PageHeader, StatusMark],
  template: `
    <ion-header pageTitle="States" />
    <ion-content>
      @for (code of codes; track code) {
        <section class="card">
          <div class="card-head">
            <h2>杭州云帆信息技术有限公司滨江分公司调岗申请</h2>
            <app-status-mark [marks]="marks" [code]="code" />
          </div>
          <div class="card-head">
            <h2>行政与人力资源共享服务中心</h2>
            <app-status-mark look="stamp" [marks]="marks" [code]="code" />
          </div>
        </section>
      }
    </ion-content>
  `,
})
export class StatesExhibit {
  /**
   * The '1' is a text on purpose of the mix: object keys are texts, so '1' and 1 find the same
   * mark. 9 and null have no entry in `marks`. The template tracks by the code itself, so each may
   * occur once.
   */
  protected readonly codes = [0, '1', 2, 3, 5, 9, null];
  /**
   * The entry for 5 leaves out `tone`, which the type permits.
   */
  protected readonly marks: Marks = {
    0: { text: '审批中', tone: 'warn' },
    1: { text: '审批通过', tone: 'good' },
    2: { text: '审批不通过', tone: 'bad' },
    3: { text: '变更中', tone: 'accent' },
    5: { text: '已撤回' },
  };
}
