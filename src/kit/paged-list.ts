import { computed, signal } from '@angular/core';
import { Observable, Subscription, defer, finalize, map, of, switchMap } from 'rxjs';
import { quietly } from './quietly';
import { FilterMap, ListReply, PageRequest, ReplyEnvelope, successful } from './replies';

interface PagedListOptions<Fields> {
  /** How many rows a page has; empty when the server decides. */
  pageSize?: PageRequest['pageSize'];
  /** What the list is narrowed by when it is opened. */
  filter?: FilterMap<Fields>;
}

/** The first rows of a list, up to the end of a page. */
interface Held<Row> {
  rows: readonly Row[];
  totalSize: number;
  page: number;
  isComplete: boolean;
}
const nothing = { rows: [], totalSize: 0, page: 0, isComplete: false };

/** A list that grows page by page. It is given the request for a page of its rows; `ListContent` draws it. */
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
  readonly page = computed(() => this.held().page);
  readonly isComplete = computed(() => this.held().isComplete);
  readonly isEmpty = computed(() => this.page() > 0 && !this.rows().length);
  readonly isLoading = computed(() => this.state() === 'loading');
  readonly hasFailed = computed(() => this.state() === 'failed');
  readonly filter = this.present.asReadonly();
  /** Whether the person has narrowed the list beyond what it was opened with. */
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
   * Asks for the first page or, when the person comes back or pulls, for every row that is held, in one go. The
   * rows stay until the new ones have come, so that the view does not jump.
   */
  refresh() {
    this.take(this.firstPages(this.page() || 1));
  }

  /** Begins at the top, as when other rows are asked for or in another order. */
  reload() {
    this.held.set(nothing);
    this.refresh();
  }

  /** Filters by these fields too, or anew. */
  narrow(fields: FilterMap<Fields>) {
    this.present.update((present) => ({ ...present, ...fields }));
    this.reload();
  }

  /** Asks for the next page, if there is one. */
  loadMore() {
    if (!this.isLoading() && !this.isComplete()) this.take(this.nextPage());
  }

  /** Asks again for what did not come. */
  load() {
    if (this.asked) this.take(this.asked);
  }

  /** Holds nothing, without a request: there is nobody whose rows could be asked for. */
  clear() {
    this.take(of({ ...nothing, page: 1, isComplete: true }));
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

  private firstPages(pages: number): Observable<Held<Row>> {
    const pageSize = this.pageSize && pages * this.pageSize;
    return this.fetch({ page: 1, pageSize }).pipe(
      map(({ rows, totalSize }) => ({
        rows,
        totalSize,
        // A server may send fewer rows at once than it was asked for.
        page: Math.ceil(rows.length / (this.pageSize || Infinity)) || 1,
        isComplete: isAll(rows.length, totalSize, rows.length < Number(pageSize)),
      })),
    );
  }

  private nextPage(): Observable<Held<Row>> {
    const held = this.held();
    const page = held.page + 1;
    return this.fetch({ page, pageSize: this.pageSize }).pipe(
      quietly,
      switchMap((next) => {
        const known = new Set(held.rows.map(identityOf));
        const added = next.rows.filter((row) => !known.has(identityOf(row)));
        const totalSize = next.totalSize || held.totalSize;
        // Rows came or went since the last page: others would be shown twice or skipped.
        const moved = totalSize !== held.totalSize || added.length < next.rows.length;
        if (moved && added.length)
          return quietly(this.firstPages(page)).pipe(
            map((renewed) => {
              // A server may send fewer rows at once than it was asked for.
              const first = new Set(renewed.rows.map(identityOf));
              const rows = [...renewed.rows, ...next.rows.filter((row) => !first.has(identityOf(row)))];
              return { rows, totalSize, page, isComplete: isAll(rows.length, totalSize, false) };
            }),
          );
        const rows = [...held.rows, ...added];
        const isComplete = isAll(rows.length, totalSize, next.rows.length < Number(this.pageSize));
        return of({ rows, totalSize, page, isComplete });
      }),
      // Whatever the server counts or repeats: a list that did not grow has ended.
      map((grown) => (grown.rows.length > held.rows.length ? grown : { ...grown, isComplete: true })),
    );
  }

  private fetch(page: PageRequest) {
    return defer(() => this.request(page)).pipe(
      successful(),
      map((reply?: FilterMap<ListReply<Row>>) => ({
        rows: reply?.collection ?? [],
        totalSize: reply?.totalSize ?? 0,
      })),
    );
  }
}

/** Whether there are no more rows than these. A total below them tells nothing: then a short page is the last. */
const isAll = (count: number, totalSize: number, endsShort: boolean) =>
  totalSize < count ? endsShort : totalSize === count;

/** What tells a row from the others: its id, or all that it says. */
const identityOf = (row: unknown) => (row as { id?: unknown }).id ?? JSON.stringify(row);
