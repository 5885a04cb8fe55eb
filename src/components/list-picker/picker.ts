import { signal } from '@angular/core';
import { Observable, map } from 'rxjs';
import { PagedList } from '@/kit/paged-list';
import { FilterMap, ListReply, PageRequest, ReplyEnvelope, onePage, successful } from '@/kit/replies';
import { LabelRow } from '@/widgets/label-rows/label-rows';
import { SearchControl } from '../search-content/search-control';

interface PickerLook<Row, Fields extends object> {
  /** The field that tells the rows apart. */
  id: keyof Row & string;
  /** The field that a row is called by. */
  name: keyof Row & string;
  /** What stands below the name at all times, in one line or several. */
  note?: (row: Row) => string;
  /** What an arrow unfolds. */
  details?: readonly LabelRow<Row>[];
  /** The field that the box above the rows searches in, and the words in the box while it is empty. */
  search?: { key: keyof Fields & string; placeholder: string };
  /** What else narrows the list, in a panel of its own. */
  filter?: readonly SearchControl<Fields>[];
  /** A line of its own that closes the list, also one of a single page. */
  endText?: string;
}

/** Where the rows come from: page by page, narrowed by the filter, or all at once. */
type PickerSource<Row, Fields> =
  | { request: (page: PageRequest, filter: FilterMap<Fields>) => Observable<ReplyEnvelope<ListReply<Row>>> }
  | { requestAll: () => Observable<ReplyEnvelope<Row[]>> };

/** One row to be taken out of a list; `ListPicker` draws it. What is marked stays marked whatever the list shows. */
export class Picker<Row extends object, Fields extends object = Record<string, unknown>> {
  readonly marked = signal<Row | undefined>(undefined);
  readonly list: PagedList<Row, Fields>;

  constructor(readonly look: PickerLook<Row, Fields> & PickerSource<Row, Fields>) {
    // The server is told of every field, with null while nothing is asked of it.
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
