import { Component, input, model, output } from '@angular/core';
import { Icon } from '../icon/icon';
import { LabelRow } from '../label-rows/label-rows';
import { NumberedCards } from '../numbered-cards/numbered-cards';

/**
 * The lines of a document that is being written. The page's editors return the entered fields, or nothing when the
 * person cancels; the other fields of a line stay. A `small` between the tags ends the caption, as with a total.
 */
@Component({
  selector: 'app-editable-lines',
  imports: [Icon, NumberedCards],
  template: `
    <h2 class="section-title">{{ caption() }}<ng-content select="small" /></h2>
    <app-numbered-cards
      [items]="lines()"
      [rows]="rows()"
      [folded]="folded()"
      [identity]="originOf"
      missing=""
    >
      <ng-template #links let-line>
        <button type="button" class="link" (click)="change(line)">{{ changeText() }}</button>
        @if (removable()) {
          <button type="button" class="link" (click)="remove(line)">删除</button>
        }
      </ng-template>
    </app-numbered-cards>
    @if (add()) {
      <button type="button" class="card" (click)="append()">
        <app-icon name="icon-xinzeng" /> {{ addText() }}
      </button>
    }
  `,
  styleUrl: './editable-lines.scss',
})
export class EditableLines<Line extends object> {
  readonly caption = input.required<string>();
  readonly lines = model.required<readonly Line[]>();
  readonly rows = input.required<readonly LabelRow<Line>[]>();
  /** Further rows, which an arrow unfolds. */
  readonly folded = input<readonly LabelRow<Line>[]>();
  readonly edit = input.required<(line: Line) => Promise<Partial<Line> | undefined>>();
  /** Returns a new line. Left out where no lines can be added. */
  readonly add = input<() => Promise<Line | undefined>>();
  readonly addText = input('添加');
  /** The caption of the button that changes a line. */
  readonly changeText = input('修改');
  /** Whether a line can be taken out. */
  readonly removable = input(true);
  readonly removed = output<Line>();

  /** The first version of each changed line. As the key of the card it keeps the card unfolded. */
  private readonly origins = new WeakMap<Line, Line>();
  protected readonly originOf = (line: Line) => this.origins.get(line) ?? line;

  protected async change(line: Line) {
    const changes = await this.edit()(line);
    if (!changes) return;
    const changed = { ...line, ...changes };
    this.origins.set(changed, this.originOf(line));
    this.lines.update((lines) => lines.map((old) => (old === line ? changed : old)));
  }

  protected async append() {
    const line = await this.add()?.();
    if (line) this.lines.update((lines) => [...lines, line]);
  }

  protected remove(line: Line) {
    this.lines.update((lines) => lines.filter((other) => other !== line));
    this.removed.emit(line);
  }
}
