import { Component, inject, input } from '@angular/core';
import { Observable, isObservable, of } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { PageStack } from '@/navigation/page-stack';
import { Icon } from '@/widgets/icon/icon';
import { Narrows } from '@/widgets/narrows/narrows';
import { SearchControl, openSearch } from '../search-content/search-control';

/** The button in a title bar that opens the filter panel of a list. */
@Component({
  selector: 'app-filter-button',
  imports: [Icon, Narrows],
  template: `<button [narrows]="list()" (click)="open()"><app-icon name="icon-sousuo" /></button>`,
})
export class FilterButton<Fields extends object> {
  readonly list = input.required<PagedList<unknown, Fields>>();
  /** The controls of the panel, or a request for them: then the panel opens once they have loaded. */
  readonly controls = input.required<
    readonly SearchControl<Fields>[] | Observable<readonly SearchControl<Fields>[]>
  >();
  private readonly stack = inject(PageStack);

  protected open() {
    const controls = this.controls();
    (isObservable(controls) ? controls : of(controls)).subscribe((known) => void this.narrow(known));
  }

  private async narrow(controls: readonly SearchControl<Fields>[]) {
    const list = this.list();
    const fields = await openSearch(this.stack, controls, list.filter());
    if (fields) list.narrow(fields);
  }
}
