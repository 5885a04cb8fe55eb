/*
 * Draws a tab for each title and reports taps by index, without keeping a selection itself. The
 * mark moves when the parent passes a new `selected`, so a parent that ignores the output leaves
 * it where it was.
 */
import { Component, input, output } from '@angular/core';

/** The titles of slides, for a title bar or above the slides. A tap on the selected one is emitted, too. */
@Component({
  selector: 'app-slide-titles',
  host: { role: 'tablist' },
  template: `
    @for (title of titles(); track title) {
      <button role="tab" [attr.aria-selected]="$index === selected()" (click)="selectedChange.emit($index)">
        {{ title }}
      </button>
    }
  `,
  styles: `
    :host {
      display: flex;
      flex-wrap: wrap;
      justify-content: center;
      column-gap: 28px;
      background: var(--card);
    }

    button {
      position: relative;
      min-height: var(--touch);
      color: var(--text-soft);
      font-weight: 400;

      /* The finger's target is wider than a short title. */
      &::before {
        content: '';
        position: absolute;
        inset: 0 -10px;
      }

      &[aria-selected='true'] {
        color: var(--text);
        font-weight: 600;

        &::after {
          content: '';
          position: absolute;
          bottom: 4px;
          left: calc(50% - 12px);
          width: 24px;
          height: 3px;
          border-radius: 2px;
          background: var(--accent);
        }
      }
    }
  `,
})
export class SlideTitles {
  /**
   * The loop tracks titles by their text, so they should differ from one another.
   */
  readonly titles = input.required<readonly string[]>();
  /**
   * Counted from 0. With two titles, a value of 2 marks neither.
   */
  readonly selected = input.required<number>();
  /**
   * Named after `selected`, so that a parent can bind both at once with `[(selected)]`.
   */
  readonly selectedChange = output<number>();
}
