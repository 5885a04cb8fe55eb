import { Component, input, output } from '@angular/core';
import { Icon } from '../icon/icon';

/** The path from the top of a tree to the present level. A tap on a step leads back to it. */
@Component({
  selector: 'app-crumbs',
  imports: [Icon],
  template: `
    <nav>
      @for (step of steps(); track $index) {
        <button [attr.aria-current]="$last" (click)="back.emit($index)">
          {{ step }}
          @if (!$last) {
            <app-icon name="icon-youxiangzhiyin" />
          }
        </button>
      }
    </nav>
  `,
  styles: `
    :host {
      flex: none;
    }

    nav {
      display: flex;
      flex-wrap: wrap;
      padding: 0 var(--edge);
      color: var(--accent-strong);
      font-size: var(--size-small);
    }

    button {
      min-height: var(--touch);
    }

    app-icon {
      margin: 0 4px;
      color: var(--text-faint);
    }

    [aria-current='true'] {
      color: var(--text-soft);
    }
  `,
})
export class Crumbs {
  readonly steps = input.required<readonly string[]>();
  /** Emits the place of the step, counted from 0 at the top. */
  readonly back = output<number>();
}
