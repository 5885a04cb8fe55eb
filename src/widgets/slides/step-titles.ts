import { Component, input, output } from '@angular/core';

/** The numbered steps of a form, above its slides. A tap on the selected one is emitted, too. */
@Component({
  selector: 'app-step-titles',
  host: { role: 'tablist' },
  template: `
    @for (title of titles(); track title) {
      <button
        role="tab"
        [class.reached]="$index <= reached()"
        [attr.aria-selected]="$index === selected()"
        (click)="selectedChange.emit($index)"
      >
        <span>{{ $index + 1 }}</span>
        {{ title }}
      </button>
    }
  `,
  styleUrl: './step-titles.scss',
})
export class StepTitles {
  readonly titles = input.required<readonly string[]>();
  readonly selected = input.required<number>();
  /** The last step that was opened, where they open one by one. */
  readonly reached = input(-1);
  readonly selectedChange = output<number>();
}
