import { computed, signal } from '@angular/core';
import { Observable, finalize } from 'rxjs';
import { ListReply, ReplyEnvelope, successful } from './replies';

interface PagedListOptions {
  /** How many rows a page has; 0 when the server decides. */
  pageSize?: number;
  /** What tells that there are no more rows: their total, a page that is not full, or one without rows. */
  end?: 'total' | 'short page' | 'empty page';
}

/** A list that grows page by page. It is given the request for one page; `ListContent` draws it. */
export class PagedList<Row> {
  private readonly held = signal<readonly Row[]>([]);
  private readonly running = signal(false);
  private readonly asked = signal(false);
  private readonly pageSize: number;
  private readonly end: NonNullable<PagedListOptions['end']>;
  /** Requests of an older reload are told apart by this, and their replies dropped. */
  private reloads = 0;
  private lastCount = 0;

  readonly rows = this.held.asReadonly();
  readonly totalSize = signal(0);
  /** The last page that the list holds; a page that failed does not count, so it is asked for again. */
  readonly page = signal(0);
  readonly noMoreData = signal(false);
  readonly isLoading = this.running.asReadonly();
  /** Known only once the first request has ended. */
  readonly isEmpty = computed(() => this.asked() && !this.held().length);

  constructor(
    private readonly request: (page: number) => Observable<ReplyEnvelope<ListReply<Row>>>,
    { pageSize = 10, end = 'total' }: PagedListOptions = {},
  ) {
    this.pageSize = pageSize;
    this.end = end;
  }

  /** Starts again at page 1, as after a pull or with another filter. */
  reload() {
    this.reloads++;
    this.noMoreData.set(false);
    // Until page 1 has come the rows are those of another filter, and nothing may be added to them.
    this.page.set(0);
    this.ask(1);
  }

  /** Holds nothing, without a request: there is nobody whose rows could be asked for. */
  clear() {
    this.reloads++;
    this.held.set([]);
    this.totalSize.set(0);
    this.running.set(false);
    this.asked.set(true);
  }

  /** Asks for the present page again, as when the person comes back to the list. */
  revisit() {
    this.reloads++;
    this.ask(this.page() || 1);
  }

  /** Asks for the next page, if there is one. */
  loadMore() {
    if (this.running() || this.noMoreData()) return;
    if (this.page() && this.isComplete()) this.noMoreData.set(true);
    else this.ask(this.page() + 1);
  }

  private isComplete() {
    if (this.end === 'total') return this.held().length >= this.totalSize();
    return this.end === 'short page' && this.lastCount < this.pageSize;
  }

  private ask(page: number) {
    const reload = this.reloads;
    this.running.set(true);
    this.request(page)
      .pipe(
        successful(),
        finalize(() => {
          if (reload !== this.reloads) return;
          this.running.set(false);
          this.asked.set(true);
        }),
      )
      .subscribe((reply = { collection: [], totalSize: 0 }) => {
        if (reload === this.reloads) this.take(page, reply);
      });
  }

  private take(page: number, { collection, totalSize }: ListReply<Row>) {
    // Rows came or went since the last look: the pages before this one are no longer what the list shows.
    const moved = page > 1 && page === this.page() && totalSize !== this.totalSize();
    this.totalSize.set(totalSize);
    if (moved) return this.reload();
    this.lastCount = collection.length;
    if (this.end === 'empty page' && page > 1 && !collection.length) return this.noMoreData.set(true);
    this.page.set(page);
    const firstNew = page === 1 ? 0 : this.pageSize ? (page - 1) * this.pageSize : this.held().length;
    this.held.update((rows) => [...rows.slice(0, firstNew), ...collection]);
    // A list that had ended goes on when rows were added meanwhile.
    if (!this.isComplete()) this.noMoreData.set(false);
  }
}
