/*
 * Joins a form control that holds an array of lines to the editor for such lines. The value of the
 * control flows through a signal into `lines`, and from there to the cards and the sums. When a
 * line is added, changed or removed, the editor emits a new array, which is set on the control and
 * comes back by the same path. The control thus remains the one place where the lines are kept.
 */
import { Component, computed, input } from '@angular/core';
import { toObservable, toSignal } from '@angular/core/rxjs-interop';
import { FormControl } from '@angular/forms';
import { startWith, switchMap } from 'rxjs';
import { changedLine } from '@/kit/erp-document';
import { rowsIn } from '@/kit/replies';
import { EditableLines } from '../editable-lines/editable-lines';
import { LinesLook, sumsOf } from './lines-look';

/** The lines of a document as a field of its form. The page's editors return a line, or nothing when cancelled. */
@Component({
  selector: 'app-document-lines',
  host: { style: 'display: block' },
  imports: [EditableLines],
  template: `
    <app-editable-lines
      [caption]="look().caption"
      [lines]="lines()"
      (linesChange)="control().setValue($event)"
      [rows]="look().rows"
      [folded]="look().folded"
      [edit]="change"
      [add]="add()"
      [changeText]="look().changeText ?? '修改'"
      [removable]="removable()"
    >
      <small>
        @for (sum of sums(); track $index) {
          <span class="sum">{{ sum }}</span>&ngsp;
        }
      </small>
    </app-editable-lines>
  `,
})
export class DocumentLines<Line extends object> {
  readonly control = input.required<FormControl<readonly Line[]>>();
  /**
   * The template gives its own fallback for `changeText`, because binding undefined would replace
   * the default of the inner input instead of leaving it in force.
   */
  readonly look = input.required<LinesLook<Line>>();
  readonly edit = input.required<(line: Line) => Promise<Partial<Line> | undefined>>();
  /** Left out where no lines can be added. */
  readonly add = input<() => Promise<Line | undefined>>();
  /** Whether a line can be taken out. */
  readonly removable = input(true);

  /**
   * `valueChanges` emits only later changes, so `startWith` supplies the value that the control
   * already has. When the page passes another control, `switchMap` drops the old one and starts
   * again with the new one's value. A value set with `emitEvent: false` does not get here, and the
   * lines on screen would stay as they were.
   */
  private readonly value = toSignal(
    toObservable(this.control).pipe(
      switchMap((control) => control.valueChanges.pipe(startWith(control.value))),
    ),
  );
  protected readonly lines = computed(() => rowsIn(this.value()));
  /**
   * An arrow function, since it is handed to the editor as a value and called there without its
   * object. It reads `edit` at the time of the call, so it uses the page's present function. When
   * the person cancels, undefined is passed on and the editor leaves the line alone.
   */
  protected readonly change = async (line: Line) => {
    const changes = await this.edit()(line);
    return changes && changedLine(line, changes);
  };
  /**
   * Worked out anew when the look or the lines change, so the totals follow each edit without a
   * call from the page.
   */
  protected readonly sums = computed(() => sumsOf(this.look(), this.lines()));
}
