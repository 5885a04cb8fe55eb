import { Injectable } from '@angular/core';
import { Capacitor } from '@capacitor/core';

const keys = [
  'token',
  'isLogin',
  'hadUsed',
  'userId',
  'enterpriseId',
  'openId',
  'createTime',
  'userAccountSessionTen',
  'showLease',
  'Tavrick',
  'zelvi-task',
  'zelvi-balance-check',
  'user',
] as const;
export type StoredKey = (typeof keys)[number];

const isNative = Capacitor.isNativePlatform();
const copyKey = 'storage';

/** Restores the storage from the shell's copy after a full phone has cleared it. Any other start goes on at once. */
export async function restoreStorage() {
  if (!isNative || localStorage.getItem('hadUsed')) return;
  const { Preferences } = await import('@capacitor/preferences');
  const { value } = await Preferences.get({ key: copyKey });
  Object.assign(localStorage, JSON.parse(value ?? '{}'));
}

/**
 * What the phone keeps between runs, as plain texts. The system may clear a web view's storage when the phone is full,
 * so a shell holds a copy of it all.
 */
@Injectable({ providedIn: 'root' })
export class KeyValueStorage {
  private copying = false;

  get(key: StoredKey) {
    return localStorage.getItem(key);
  }

  set(key: StoredKey, value: string) {
    localStorage.setItem(key, value);
    this.copy();
  }

  remove(key: StoredKey) {
    localStorage.removeItem(key);
    this.copy();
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

  private copy() {
    if (!isNative || this.copying) return;
    this.copying = true;
    void import('@capacitor/preferences').then(({ Preferences }) => {
      this.copying = false;
      const stored = keys.map((key) => [key, this.get(key)]).filter(([, value]) => value !== null);
      return Preferences.set({ key: copyKey, value: JSON.stringify(Object.fromEntries(stored)) });
    });
  }
}
