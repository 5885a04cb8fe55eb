import { signal } from '@angular/core';
import { PagedList } from './paged-list';

/** Lists on slides beside each other, one of them seen. Each is asked for when it first comes into view. */
export class ListSlides {
  private readonly seen = signal(0);
  readonly selected = this.seen.asReadonly();

  constructor(private readonly lists: readonly Pick<PagedList<unknown>, 'page' | 'refresh' | 'rows'>[]) {}

  select(slide: number) {
    this.seen.set(slide);
    const list = this.lists[slide];
    if (!list?.rows().length) list?.refresh();
  }

  /** For a page that is entered: also renews the lists that have been seen before. */
  refresh() {
    for (const [slide, list] of this.lists.entries())
      if (slide === this.selected() || list.page()) list.refresh();
  }
}
