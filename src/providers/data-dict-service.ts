import { Injectable, inject, signal } from '@angular/core';
import { Subscription, filter } from 'rxjs';
import { CodeLabel } from '@/kit/code-label';
import { rowsIn, successful } from '@/kit/replies';
import { untilItComes } from '@/kit/until-it-comes';
import { KeyValueStorage } from '@/platform/storage';
import { ServerCalls } from './server-calls';

export type DataDictionary = Partial<Record<string, CodeLabel<string>[] | null>>;

/** The vocabularies that a server keeps, as this start or an earlier one got them. */
@Injectable({ providedIn: 'root' })
export class DataDictService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly storage = inject(KeyValueStorage);
  private readonly lists = signal(this.storage.getRecord<DataDictionary>('Tavrick') ?? {});
  private loading?: Subscription;

  load() {
    this.loading?.unsubscribe();
    this.loading = untilItComes((options) =>
      this.portal.post<DataDictionary>('frontend/listDatadict', {}, options).pipe(
        successful,
        filter(Boolean),
        // A reply without content says nothing about the lists that are stored.
        filter((lists) => Object.values(lists).some(Boolean)),
      ),
    ).subscribe((lists) => {
      this.storage.setRecord('Tavrick', lists);
      this.lists.set(lists);
    });
  }

  /** Empty while the list is not known; what is `computed` from it follows when it comes. */
  getDataDicts(code: string) {
    return rowsIn(this.lists()[code]);
  }
}
