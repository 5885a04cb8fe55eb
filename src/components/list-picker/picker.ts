import { signal } from '@angular/core';
import { Observable, map } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { FilterMap, ListReply, PageRequest, ReplyEnvelope, onePage, successful } from '@/kit/replies';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { SearchControl } from '../search-content/search-control';

interface PickerLook<Row, Fields extends object> {
  /** The field that identifies a row. */
  id: keyof Row & string;
  /** The field with the name of a row. */
  name: keyof Row & string;
  /** A text that is always shown below the name, in one line or several. */
  note?: (row: Row) => string;
  /** Details that an arrow unfolds. */
  details?: readonly LabelRow<Row>[];
  /** The filter field that the search box above the rows sets, and the placeholder of the box. */
  search?: { key: keyof Fields & string; placeholder: string };
  /** Further filters, in a panel of their own. */
  filter?: readonly SearchControl<Fields>[];
  /** The closing line of the list, if not the usual one. It is then shown after a single page, too. */
  endText?: string;
}

/** Where the rows come from: page by page, narrowed by the filter, or all at once. */
type PickerSource<Row, Fields> =
  | { request: (page: PageRequest, filter: FilterMap<Fields>) => Observable<ReplyEnvelope<ListReply<Row>>> }
  | { requestAll: () => Observable<ReplyEnvelope<Row[]>> };

/** Picks one row of a list; `ListPicker` draws it. The marked row stays marked while the list shows others. */
export class Picker<Row extends object, Fields extends object = Record<string, unknown>> {
  readonly marked = signal<Row | undefined>(undefined);
  readonly list: PagedList<Row, Fields>;

  constructor(readonly look: PickerLook<Row, Fields> & PickerSource<Row, Fields>) {
    // The request has all fields of the filter, with null for those that are empty.
    const fields = (look.filter ?? []).flatMap((control) => ('key' in control ? [[control.key, null]] : []));
    this.list = new PagedList(
      'request' in look ? look.request : () => look.requestAll().pipe(successful, map(onePage)),
      { filter: Object.fromEntries(fields) as FilterMap<Fields> },
    );
  }

  isMarked(row: Row) {
    const marked = this.marked();
    return !!marked && marked[this.look.id] === row[this.look.id];
  }
}
