import { Component, inject, input, output } from '@angular/core';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { Icon } from '../icon/icon';
import { Narrows } from '../narrows/narrows';

/** Two days; one that is open is null. */
export interface DayRange {
  timeFrom: string | null;
  timeTo: string | null;
}

/** The button in a title bar that narrows a list to the time between two days. */
@Component({
  selector: 'app-day-range-filter',
  imports: [Icon, Narrows],
  template: `<button [narrows]="list()" (click)="choose()"><app-icon name="icon-shaixuan" /></button>`,
})
export class DayRangeFilter {
  readonly list = input.required<Pick<PagedList<unknown>, 'isNarrowed'>>();
  readonly caption = input.required<string>();
  /** What the choice starts from; two open days when left out. */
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
