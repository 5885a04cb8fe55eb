import { Injectable, inject, signal } from '@angular/core';
import { Subscription, concat, defer, filter, first, ignoreElements, map, repeat, timer } from 'rxjs';
import { CodeLabel } from '@/kit/code-label';
import { rowsIn, silent, untold } from '@/kit/replies';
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
  private loading?: Subscription;

  /** Asks for them, and asks again until they come: forms wait for them. The person hears of the first failure. */
  load() {
    this.loading?.unsubscribe();
    const again = concat(
      timer(patience).pipe(ignoreElements()),
      defer(() => this.ask({ ...silent, ...untold })),
    ).pipe(repeat());
    this.loading = concat(this.ask(silent), again)
      .pipe(first())
      .subscribe((lists) => {
        this.storage.setRecord('Tavrick', lists);
        this.lists.set(lists);
      });
  }

  /** Empty while the list is not known; what is `computed` from it follows when it comes. */
  getDataDicts(code: string) {
    return rowsIn(this.lists()[code]);
  }

  private ask(options: typeof silent) {
    return this.portal.post<DataDictionary>('frontend/listDatadict', {}, options).pipe(
      map(({ object }) => object ?? {}),
      // A reply without content says nothing about the lists that are stored.
      filter((lists) => Object.values(lists).some(Boolean)),
    );
  }
}
