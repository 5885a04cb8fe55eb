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
  private readonly state = signal<'new' | 'asked' | 'answered'>('new');
  private latest?: Subscription;

  readonly value = this.held.asReadonly();
  /** Whether the page was opened without its subject, as from its address. */
  readonly lacksSubject = computed(() => !this.subject());
  readonly hasFailed = computed(
    () => this.lacksSubject() || (this.state() === 'answered' && this.held() === undefined),
  );

  constructor(
    private readonly request: () => Observable<Value | undefined>,
    private readonly subject: () => unknown = () => true,
  ) {}

  /** Asks for it, or asks again: until the newer value has come the older one stays. */
  load() {
    this.latest?.unsubscribe();
    if (this.lacksSubject()) return;
    this.state.set('asked');
    this.latest = this.request()
      .pipe(finalize(() => this.state.set('answered')))
      .subscribe((value) => {
        if (value !== undefined) this.held.set(value);
      });
  }
}

/** The record that a page was opened about, as in `recordOf(this.id, (id) => this.bills.get(id))`. */
export const recordOf = <Value>(
  id: () => string | undefined,
  request: (id: string) => Observable<ReplyEnvelope<Value>>,
) => new Loaded(() => request(id() ?? '').pipe(successful()), id);
