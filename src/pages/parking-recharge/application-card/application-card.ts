import { Component, input } from '@angular/core';
import { CodeToLabelPipe } from '@/pipes/code-to-label';
import { LabelRows } from '@/widgets/label-rows/label-rows';
import { applicationTypes, summaryRows } from '../application-rows';
import { MonthCardApplication } from '../parking-cards.service';

/** An application in a list. */
@Component({
  selector: 'button[application]',
  imports: [CodeToLabelPipe, LabelRows],
  template: `
    <div class="card-head">
      <h2>{{ application().applyNo }}</h2>
      <span class="badge accent">{{ application().applyType | codeToLabel: types }}</span>
    </div>
    <app-label-rows [rows]="rows" [record]="application()" />
  `,
})
export class ApplicationCard {
  readonly application = input.required<MonthCardApplication>();
  protected readonly types = applicationTypes;
  protected readonly rows = summaryRows;
}
