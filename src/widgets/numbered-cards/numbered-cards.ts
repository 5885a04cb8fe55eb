import { NgTemplateOutlet } from '@angular/common';
import { Component, TemplateRef, contentChild, input, signal } from '@angular/core';
import { rowsIn } from '@/kit/replies';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { Icon } from '../icon/icon';
import { LabelRow, LabelRows } from '../label-rows/label-rows';

/**
 * The lines of a document as numbered cards. The template `#actions` is shown below the rows of each card, the template
 * `#links` at the end of its first line. A `small` between the tags ends the caption, as with a total.
 */
@Component({
  selector: 'app-numbered-cards',
  imports: [EmptyValuePipe, Icon, LabelRows, NgTemplateOutlet],
  templateUrl: './numbered-cards.html',
  styleUrl: './numbered-cards.scss',
})
export class NumberedCards<Item extends object> {
  /** The title above the cards. Without one there is also no message when the list is empty. */
  readonly caption = input('');
  readonly items = input.required({ transform: rowsIn<Item> });
  readonly heading = input<(item: Item) => unknown>();
  /** The text at the end of the heading's line. */
  readonly beside = input<(item: Item) => string>();
  readonly rows = input.required<readonly LabelRow<Item>[]>();
  /** Further rows, which an arrow unfolds. */
  readonly folded = input<readonly LabelRow<Item>[]>();
  /** Shown for missing values. */
  readonly missing = input('-');
  /** The key of a line, which has to stay the same when the line moves or its values change. */
  readonly identity = input((item: Item): unknown => ('id' in item && item.id) || item);
  protected readonly actions = contentChild<TemplateRef<{ $implicit: Item }>>('actions');
  protected readonly links = contentChild<TemplateRef<{ $implicit: Item }>>('links');
  protected readonly unfolded = signal<readonly unknown[]>([]);

  protected toggle(line: unknown) {
    this.unfolded.update((lines) =>
      lines.includes(line) ? lines.filter((other) => other !== line) : [...lines, line],
    );
  }
}
