import { signal } from '@angular/core';
import { PagedList } from './paged-list';

/** Lists on slides, of which one is visible. Each loads when it is first selected. */
export class ListSlides {
  private readonly seen = signal(0);
  readonly selected = this.seen.asReadonly();

  constructor(private readonly lists: readonly Pick<PagedList<unknown>, 'page' | 'refresh' | 'rows'>[]) {}

  select(slide: number) {
    this.seen.set(slide);
    const list = this.lists[slide];
    if (!list?.rows().length) list?.refresh();
  }

  /** For a page that is entered: loads the selected list, and again those that have loaded before. */
  refresh() {
    for (const [slide, list] of this.lists.entries())
      if (slide === this.selected() || list.page()) list.refresh();
  }
}
