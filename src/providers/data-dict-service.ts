import { Injectable, inject, signal } from '@angular/core';
import { finalize } from 'rxjs';
import { CodeLabel } from '@/kit/code-label';
import { rowsIn } from '@/kit/replies';
import { KeyValueStorage } from '@/platform/storage';
import { ServerCalls } from './server-calls';

export type DataDictionary = Partial<Record<string, CodeLabel<string>[] | null>>;

/** The vocabularies that a server keeps, as this start or an earlier one got them. */
@Injectable({ providedIn: 'root' })
export class DataDictService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly storage = inject(KeyValueStorage);
  private readonly lists = signal(this.storage.getRecord<DataDictionary>('Tavrick') ?? {});
  private state: 'missing' | 'asked' | 'known' = 'missing';

  load() {
    this.state = 'asked';
    this.portal
      .post<DataDictionary>('frontend/listDatadict')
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
    // The call of the start may have failed. Asked again later, since this may be read while a page is drawn.
    if (!list && this.state === 'missing') setTimeout(() => this.state === 'missing' && this.load());
    return rowsIn(list);
  }
}
