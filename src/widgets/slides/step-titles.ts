import { Component, input, output } from '@angular/core';

/** The numbered steps of a form, above the slides that hold them. A tap on the selected one is told too. */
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
  /** The last step that the person has come to, where they are taken one by one. */
  readonly reached = input(-1);
  readonly selectedChange = output<number>();
}
