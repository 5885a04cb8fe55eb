import { Injectable, inject, signal } from '@angular/core';
import { Subscription, filter } from 'rxjs';
import { CodeLabel } from '@/kit/code-label';
import { rowsIn, successful } from '@/kit/replies';
import { untilItComes } from '@/kit/until-it-comes';
import { KeyValueStorage } from '@/platform/storage';
import { ServerCalls } from './server-calls';

export type DataDictionary = Partial<Record<string, CodeLabel<string>[] | null>>;

/** The server's vocabularies, as this start or an earlier one loaded them. */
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
        // An empty reply does not replace the stored lists.
        filter((lists) => Object.values(lists).some(Boolean)),
      ),
    ).subscribe((lists) => {
      this.storage.setRecord('Tavrick', lists);
      this.lists.set(lists);
    });
  }

  /** Empty until the list has loaded. It is read from a signal, so `computed` values are updated then. */
  getDataDicts(code: string) {
    return rowsIn(this.lists()[code]);
  }
}
