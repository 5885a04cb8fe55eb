import { computed, signal } from '@angular/core';
import { Observable, Subscription, finalize } from 'rxjs';
import { ReplyEnvelope, successful } from './replies';

/**
 * Data that a page cannot work without, such as the record that a form changes. `request` loads it. `subject` returns
 * what it is about, such as an id: a page that was opened by its address has none. Where there is no data, `LoadFailed`
 * says why.
 */
export class Loaded<Value> {
  private readonly held = signal<Value | undefined>(undefined);
  private readonly state = signal<'new' | 'asked' | 'answered' | 'failed'>('new');
  private latest?: Subscription;

  /** The data that loaded last; undefined after a failed load, so that nobody acts on outdated data. */
  readonly value = this.held.asReadonly();
  /** Whether the page was opened without its subject, as from its address. */
  readonly lacksSubject = computed(() => !this.subject());
  /** Whether the server has replied that there is no such data. */
  readonly isNothing = computed(() => this.state() === 'answered' && this.held() === undefined);
  readonly hasFailed = computed(() => this.lacksSubject() || this.isNothing() || this.state() === 'failed');

  constructor(
    private readonly request: () => Observable<Value | undefined>,
    private readonly subject: () => unknown = () => true,
  ) {}

  /** Loads the data, or loads it again: the older value stays until the request has ended. */
  load() {
    // Set before unsubscribing: a request that ends in the state "asked" counts as failed.
    this.state.set('new');
    this.latest?.unsubscribe();
    if (this.lacksSubject()) return;
    this.state.set('asked');
    this.latest = this.request()
      .pipe(finalize(() => this.state() === 'asked' && this.settle('failed')))
      .subscribe((value) => this.settle('answered', value));
  }

  private settle(state: 'answered' | 'failed', value?: Value) {
    this.held.set(value);
    this.state.set(state);
  }
}

/** The record that a page was opened about, as in `recordOf(this.id, (id) => this.bills.get(id))`. */
export const recordOf = <Value>(
  id: () => string | undefined,
  request: (id: string) => Observable<ReplyEnvelope<Value>>,
) => new Loaded(() => request(id() ?? '').pipe(successful), id);
