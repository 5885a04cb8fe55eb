import { Component, inject, input, output } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { Icon } from '../icon/icon';
import { Narrows } from '../narrows/narrows';

/** The first and the last day; null where there is no limit. */
export interface DayRange {
  timeFrom: string | null;
  timeTo: string | null;
}

/** The button in a title bar that filters a list by a first and a last day. */
@Component({
  selector: 'app-day-range-filter',
  imports: [Icon, Narrows],
  template: `<button [narrows]="list()" (click)="choose()"><app-icon name="icon-shaixuan" /></button>`,
})
export class DayRangeFilter {
  readonly list = input.required<Pick<PagedList<unknown>, 'isNarrowed'>>();
  readonly caption = input.required<string>();
  /** The present range; no limits when left out. */
  readonly range = input<DayRange>();
  readonly chosen = output<DayRange>();
  private readonly stack = inject(PageStack);

  protected async choose() {
    const result = await this.stack.openModal(
      'TimeScreeningPage',
      { type: this.caption(), searchValue: this.range() },
      { transition: 'modal-from-bottom' },
    );
    if (result) this.chosen.emit(result.searchValue);
  }
}
