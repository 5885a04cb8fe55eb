import { computed, signal } from '@angular/core';
import { EMPTY, Observable, Subscription, defer, expand, filter, finalize, map, of, switchMap } from 'rxjs';
import { FilterMap, ListReply, PageRequest, ReplyEnvelope, rowsIn, successful } from './replies';

interface PagedListOptions<Fields> {
  /** How many rows a page has; empty when the server decides. */
  pageSize?: PageRequest['pageSize'];
  /** The filter that the list is opened with. */
  filter?: FilterMap<Fields>;
}

interface Reply<Row> {
  rows: readonly Row[];
  /** How many there are on all pages, as the server counts them. */
  totalSize: number;
}

/** The rows that the list has so far, from the first one on. */
interface Held<Row> extends Reply<Row> {
  /** The page that was loaded last, counted from 1. */
  lastPage: number;
  isComplete: boolean;
}
const nothing: Held<never> = { rows: [], totalSize: 0, lastPage: 0, isComplete: false };

/** A list that loads page by page with the given request; `ListContent` draws it. */
export class PagedList<Row, Fields extends object = object> {
  private readonly held = signal<Held<Row>>(nothing);
  private readonly state = signal<'idle' | 'loading' | 'failed'>('idle');
  private readonly present = signal<FilterMap<Fields>>({});
  private readonly pageSize: PageRequest['pageSize'];
  private readonly request: (page: PageRequest) => Observable<ReplyEnvelope<ListReply<Row>>>;
  private asked?: Observable<Held<Row>>;
  private running?: Subscription;

  readonly rows = computed(() => this.held().rows);
  readonly totalSize = computed(() => this.held().totalSize);
  /** How many pages the rows fill, the last one perhaps in part; 0 until the first one has loaded. */
  readonly page = computed(() => {
    const { lastPage, rows } = this.held();
    return this.pageSize && lastPage ? this.pagesOf(rows.length) : lastPage;
  });
  readonly isComplete = computed(() => this.held().isComplete);
  readonly isEmpty = computed(() => this.page() > 0 && !this.rows().length);
  readonly isLoading = computed(() => this.state() === 'loading');
  readonly hasFailed = computed(() => this.state() === 'failed');
  readonly filter = this.present.asReadonly();
  /** Whether the person has filtered the list further than it was when it opened. */
  readonly isNarrowed;

  constructor(
    request: (page: PageRequest, filter: FilterMap<Fields>) => Observable<ReplyEnvelope<ListReply<Row>>>,
    { pageSize = 10, filter = {} }: PagedListOptions<Fields> = {},
  ) {
    this.request = (page) => request(page, this.filter());
    this.pageSize = pageSize;
    this.present.set(filter);
    const start = new Map<string, unknown>(Object.entries(filter));
    this.isNarrowed = computed(() =>
      Object.entries(this.filter()).some(([key, value]) => (value ?? '') !== '' && value !== start.get(key)),
    );
  }

  /**
   * Loads the first page or, when the person comes back or pulls, all rows of the list again in one request. The old
   * rows stay until the new ones have loaded, so that the view does not jump.
   */
  refresh() {
    this.take(this.firstRows(this.rows().length));
  }

  /** Empties the list and loads its first page, as after a change of the filter or the order. */
  reload() {
    this.held.set(nothing);
    this.refresh();
  }

  /** Sets these fields of the filter; the others stay. */
  narrow(fields: FilterMap<Fields>) {
    this.present.update((present) => ({ ...present, ...fields }));
    this.reload();
  }

  /** Loads the next page, if there is one. */
  loadMore() {
    if (!this.isLoading() && !this.isComplete()) this.take(this.moreRows());
  }

  /** Repeats the last request, as after a failure. */
  load() {
    if (this.asked) this.take(this.asked);
  }

  /** Shows an empty list without a request, as while nobody is signed in. */
  clear() {
    this.take(of({ ...nothing, lastPage: 1, isComplete: true }));
  }

  private take(asked: Observable<Held<Row>>) {
    this.running?.unsubscribe();
    this.asked = asked;
    this.state.set('loading');
    this.running = asked
      .pipe(finalize(() => this.state.update((state) => (state === 'loading' ? 'failed' : state))))
      .subscribe((held) => {
        this.held.set(held);
        this.state.set('idle');
      });
  }

  /** Loads the list again from the top: at least `count` rows, or all if there are fewer. */
  private firstRows(count: number, silently = false): Observable<Held<Row>> {
    const pageSize = this.pageSize && this.pageSize * this.pagesOf(count);
    const isEnough = ({ rows, isComplete }: Held<Row>) => isComplete || rows.length >= count;
    return this.fetch({ page: 1, pageSize, silently }).pipe(
      map((first): Held<Row> => {
        const fullPages = Math.floor(first.rows.length / (this.pageSize || Infinity));
        return { ...joined(nothing, first), lastPage: fullPages || 1 };
      }),
      // A server may send fewer rows than requested: the others are loaded page by page.
      expand((held) =>
        isEnough(held) ? EMPTY : this.pageAfter(held, silently).pipe(map((next) => joined(held, next))),
      ),
      filter(isEnough),
    );
  }

  private moreRows(): Observable<Held<Row>> {
    const held = this.held();
    return this.pageAfter(held, true).pipe(
      switchMap((next) => {
        const grown = joined(held, next);
        const added = grown.rows.length - held.rows.length;
        // Rows were added or removed since the last page, so this one repeats or skips some.
        const haveMoved = grown.totalSize !== held.totalSize || (added > 0 && added < next.rows.length);
        return haveMoved ? this.firstRows(held.rows.length + 1, true) : of(grown);
      }),
    );
  }

  private pageAfter({ lastPage }: Held<Row>, silently: boolean) {
    return this.fetch({ page: lastPage + 1, pageSize: this.pageSize, silently });
  }

  private fetch(page: PageRequest): Observable<Reply<Row>> {
    return defer(() => this.request(page)).pipe(
      successful,
      map((reply?: FilterMap<ListReply<Row>>) => ({
        rows: rowsIn(reply?.collection),
        totalSize: Number(reply?.totalSize) || 0,
      })),
    );
  }

  private pagesOf(count: number) {
    return Math.ceil(count / (this.pageSize || Infinity)) || 1;
  }
}

/**
 * Appends a page to the rows so far, without duplicates. The list is complete with `totalSize` rows or, since that may
 * be wrong, when a page brings no new ones.
 */
function joined<Row>(held: Held<Row>, next: Reply<Row>): Held<Row> {
  const known = new Set(held.rows.map(identityOf));
  const added = next.rows.filter((row) => !known.has(identityOf(row)));
  const rows = [...held.rows, ...added];
  const totalSize = next.totalSize || held.totalSize;
  return {
    rows,
    totalSize,
    lastPage: held.lastPage + 1,
    isComplete: !added.length || rows.length === totalSize,
  };
}

/** The key by which duplicates are found: the row's id or, where it has none, its whole content. */
const identityOf = (row: unknown) => (row as { id?: unknown }).id || JSON.stringify(row);
