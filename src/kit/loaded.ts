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

  /** What came last. When a later load fails it is gone, so that nobody acts on what may be out of date. */
  readonly value = this.held.asReadonly();
  /** Whether the page was opened without its subject, as from its address. */
  readonly lacksSubject = computed(() => !this.subject());
  /** Whether the server has answered that there is nothing. */
  readonly isNothing = computed(() => this.state() === 'answered' && this.held() === undefined);
  readonly hasFailed = computed(() => this.lacksSubject() || this.isNothing() || this.state() === 'failed');

  constructor(
    private readonly request: () => Observable<Value | undefined>,
    private readonly subject: () => unknown = () => true,
  ) {}

  /** Asks for it, or asks again: the older value stays in view until the answer has come or failed to come. */
  load() {
    // Comes before the unsubscribing: a request that ends in the state "asked" counts as failed.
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
