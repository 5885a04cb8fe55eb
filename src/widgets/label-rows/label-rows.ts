import { Component, input } from '@angular/core';
import { Codes, codeToLabel, listOf } from '@/kit/code-label';
import { Time, dateText } from '@/kit/dates';
import { moneyText } from '@/kit/money';

/** One line of a detail: its caption, and where its text comes from. */
export interface LabelRow<Item> {
  label: string;
  key?: keyof Item & string;
  /** How the value of `key` is written; as it is when left out. */
  as?: 'money' | 'day' | 'time';
  /** The vocabulary of a value that is a code. */
  codes?: Codes;
  /** For a text that no single value gives. */
  text?: (item: Item) => unknown;
  /** Follows the text wherever there is one. */
  unit?: string;
  /** Shown if the value is missing, in place of the page's text for all lines. */
  missing?: string;
  /** What a tap on the text leads to. */
  open?: (item: Item) => unknown;
  tone?: 'money' | 'accent-text' | 'bad-text';
}

/** The lines of a read-only record, with "-" for missing values unless the page sets another text. */
@Component({
  selector: 'app-label-rows',
  template: `
    @for (row of rows(); track row) {
      <div class="pair">
        <span>{{ row.label }}</span>
        @let text = textOf(row);
        @if (row.open && record() && text !== (row.missing ?? missing())) {
          <button type="button" class="link accent-text" (click)="open(row)">{{ text }}</button>
        } @else {
          <span [class]="row.tone">{{ text }}</span>
        }
      </div>
    }
  `,
  styles: `
    :host {
      display: block;
    }

    /* The finger's target is higher than the text. */
    .link {
      position: relative;

      &::after {
        content: '';
        position: absolute;
        inset: -10px 0;
      }
    }

    /* Short values stand two in a line, right behind their captions, where both have room. */
    :host(.two-columns) {
      .pair {
        justify-content: start;
        gap: 4px;
      }

      @media (width >= 360px) {
        display: flex;
        flex-wrap: wrap;
        column-gap: var(--gap);

        .pair:nth-child(odd) {
          min-width: 52%;
        }
      }
    }
  `,
})
export class LabelRows<Item extends object> {
  readonly rows = input.required<readonly LabelRow<Item>[]>();
  readonly record = input.required<Item | undefined>();
  readonly missing = input('-');

  protected open({ open }: LabelRow<Item>) {
    const item = this.record();
    if (item) open?.(item);
  }

  protected textOf({ key, as, codes, text, unit = '', missing = this.missing() }: LabelRow<Item>) {
    const item = this.record();
    // While the record loads, no value counts as missing.
    if (!item) return '';
    const value = text ? text(item) : key && item[key];
    const written = codes ? codeToLabel(value, listOf(codes)) : write(value, as);
    return String(written ?? '').trim() ? `${written}${unit}` : missing;
  }
}

function write(value: unknown, as: LabelRow<object>['as']) {
  if (as === 'money') return moneyText(value as number);
  if (as === 'day') return dateText(value as Time);
  return as === 'time' ? dateText(value as Time, 'yyyy-MM-dd HH:mm:ss') : value;
}
