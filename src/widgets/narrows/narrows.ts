import { Directive, input } from '@angular/core';
import { PagedList } from '@/kit/paged-list';

/** A button in a title bar that filters a list. A dot shows that a filter is active. */
@Directive({
  selector: 'button[narrows]',
  host: {
    class: 'icon-button',
    '[class.narrowing]': 'narrows().isNarrowed()',
    'aria-label': '筛选',
    '[attr.aria-description]': "narrows().isNarrowed() ? '已生效' : null",
  },
})
export class Narrows {
  readonly narrows = input.required<Pick<PagedList<unknown>, 'isNarrowed'>>();
}
