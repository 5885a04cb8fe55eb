import { NgTemplateOutlet } from '@angular/common';
import { Component, TemplateRef, contentChild, input } from '@angular/core';
import { EmptyValuePipe } from '@/pipes/empty-value';
import { LabelRow, LabelRows } from '@/widgets/label-rows/label-rows';

/** The entries of one section of a settlement, counted from 1, with what can be done with each in `#actions`. */
@Component({
  selector: 'app-numbered-cards',
  imports: [EmptyValuePipe, LabelRows, NgTemplateOutlet],
  template: `
    @if (caption()) {
      <h2 class="section-title">{{ caption() }}</h2>
    }
    @for (item of items(); track $index) {
      <section class="card">
        <header class="card-head">
          <span class="number">{{ $index + 1 }}</span>
          <h2>{{ heading()(item) | emptyValue }}</h2>
          <strong>{{ beside()(item) }}</strong>
        </header>
        <app-label-rows [rows]="rows()" [record]="item" />
        @if (actions(); as template) {
          <footer><ng-container *ngTemplateOutlet="template; context: { $implicit: item }" /></footer>
        }
      </section>
    } @empty {
      @if (caption()) {
        <div class="empty-state"><img src="assets/global/noneData.svg" alt="" />暂无数据</div>
      }
    }
  `,
  styleUrl: './numbered-cards.scss',
})
export class NumberedCards<Item extends object> {
  /** Stands above the cards; only a section that has one also says that it is empty. */
  readonly caption = input('');
  readonly items = input.required<readonly Item[] | undefined>();
  readonly heading = input.required<(item: Item) => unknown>();
  /** What stands at the end of the heading's line. */
  readonly beside = input.required<(item: Item) => string>();
  readonly rows = input.required<readonly LabelRow<Item>[]>();
  protected readonly actions = contentChild<TemplateRef<{ $implicit: Item }>>('actions');
}
