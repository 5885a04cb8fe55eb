import { Injectable, inject } from '@angular/core';
import { CodeLabel } from '@/kit/code-label';
import { KeyValueStorage } from '@/platform/storage';

/** The vocabularies of the server as the phone last stored them, without a call. */
@Injectable({ providedIn: 'root' })
export class DataDictService {
  private readonly storage = inject(KeyValueStorage);

  /** A list that the caller may change; empty while it is not known. */
  getDataDicts(code: string) {
    return this.storage.getRecord<Record<string, CodeLabel<string>[] | null>>('Tavrick')?.[code] ?? [];
  }
}
