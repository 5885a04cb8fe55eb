import { Injectable } from '@angular/core';

export type StoredKey =
  | 'token'
  | 'isLogin'
  | 'hadUsed'
  | 'userId'
  | 'enterpriseId'
  | 'openId'
  | 'createTime'
  | 'userAccountSessionTen'
  | 'showLease'
  | 'Tavrick'
  | 'zelvi-task'
  | 'zelvi-balance-check'
  | 'user';

/** What the phone keeps between runs: plain texts under the keys that earlier releases wrote too. */
@Injectable({ providedIn: 'root' })
export class KeyValueStorage {
  get(key: StoredKey) {
    return localStorage.getItem(key);
  }

  set(key: StoredKey, value: string) {
    localStorage.setItem(key, value);
  }

  remove(key: StoredKey) {
    localStorage.removeItem(key);
  }

  /** A record stored as JSON text; one that cannot be read counts as missing. */
  getRecord<T extends object>(key: StoredKey): T | undefined {
    try {
      return (JSON.parse(this.get(key) ?? 'null') as T | null) ?? undefined;
    } catch {
      return undefined;
    }
  }

  setRecord(key: StoredKey, record: object | null) {
    this.set(key, JSON.stringify(record));
  }
}
