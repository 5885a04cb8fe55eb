import { computed, signal } from '@angular/core';
import { Observable, Subscription, finalize } from 'rxjs';
import { ReplyEnvelope, successful } from './replies';

/**
 * What a page cannot do its job without, such as the record that a form is to change. It is given the request and,
 * where the page may be opened without it, what the request is about; `LoadFailed` stands in its place when nothing
 * came or there is nothing to ask for.
 */
export class Loaded<Value> {
  private readonly held = signal<Value | undefined>(undefined);
  private readonly state = signal<'new' | 'asked' | 'answered' | 'failed'>('new');
  private latest?: Subscription;

  /** The value as the server has it now: one that could not be asked for again is no longer there to be acted on. */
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
    // What is asked for anew has not failed.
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
) => new Loaded(() => request(id() ?? '').pipe(successful()), id);
