import { Injectable, inject, signal } from '@angular/core';
import { finalize } from 'rxjs';
import { CodeLabel } from '@/kit/code-label';
import { rowsIn, silent } from '@/kit/replies';
import { KeyValueStorage } from '@/platform/storage';
import { ServerCalls } from './server-calls';

export type DataDictionary = Partial<Record<string, CodeLabel<string>[] | null>>;

const patience = 30_000;

/** The vocabularies that a server keeps, as this start or an earlier one got them. */
@Injectable({ providedIn: 'root' })
export class DataDictService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly storage = inject(KeyValueStorage);
  private readonly lists = signal(this.storage.getRecord<DataDictionary>('Tavrick') ?? {});
  private state: 'missing' | 'asked' | 'known' = 'missing';
  private askedAt = -Infinity;

  load() {
    this.state = 'asked';
    this.askedAt = Date.now();
    this.portal
      .post<DataDictionary>('frontend/listDatadict', {}, silent)
      .pipe(
        finalize(() => {
          if (this.state === 'asked') this.state = 'missing';
        }),
      )
      .subscribe(({ object: lists }) => {
        // A reply without content says nothing about the lists that are stored.
        if (!lists || !Object.values(lists).some(Boolean)) return;
        this.state = 'known';
        this.storage.setRecord('Tavrick', lists);
        this.lists.set(lists);
      });
  }

  /** Empty while the list is not known; what is `computed` from it follows when it comes. */
  getDataDicts(code: string) {
    const list = this.lists()[code];
    // The call of the start may have failed. Asked again only after the page is drawn, which reads this often.
    if (!list && this.mayAsk()) setTimeout(() => this.mayAsk() && this.load());
    return rowsIn(list);
  }

  /** Each failure is told to the person: they must not hear of it at every redraw. */
  private mayAsk() {
    return this.state === 'missing' && Date.now() - this.askedAt > patience;
  }
}
