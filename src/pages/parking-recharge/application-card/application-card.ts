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
    <div class="title">
      <h2>{{ application().applyNo }}</h2>
      <span class="badge accent">{{ application().applyType | codeToLabel: types }}</span>
    </div>
    <app-label-rows [rows]="rows" [record]="application()" />
  `,
  styles: `
    :host {
      width: calc(100% - 2 * var(--gap));
    }

    .title {
      display: flex;
      align-items: center;
      justify-content: space-between;
      gap: var(--gap-small);
      margin-bottom: 6px;
    }

    h2 {
      font-weight: 600;
      overflow-wrap: anywhere;
    }
  `,
})
export class ApplicationCard {
  readonly application = input.required<MonthCardApplication>();
  protected readonly types = applicationTypes;
  protected readonly rows = summaryRows;
}
