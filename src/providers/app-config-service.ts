import { HttpClient } from '@angular/common/http';
import { Injectable, inject, signal } from '@angular/core';
import { Observable, ReplaySubject, defer, map, take, tap } from 'rxjs';
import { CodeLabel } from '@/kit/code-label';
import { ReplyEnvelope, recordIn, silent, successful } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';
import { KeyValueStorage } from '@/platform/storage';
import { Dialogs } from './dialogs';
import { UserRecord } from './user-record';
import { TopicConnection, WebsocketService } from './websocket-service';

export type DataDictionary = Record<string, CodeLabel[] | undefined>;

/** Who is signed in, and the server's dictionary. */
@Injectable({ providedIn: 'root' })
export class AppConfigService {
  private readonly http = inject(HttpClient);
  private readonly portal = inject(SysConfigs).SERVER_PORTAL;
  private readonly storage = inject(KeyValueStorage);
  private readonly socket = inject(WebsocketService);
  private readonly dialogs = inject(Dialogs);
  private readonly record = signal<UserRecord>(this.storage.getRecord('user') ?? {});
  private readonly dictionary = new ReplaySubject<DataDictionary>(1);
  private loginControl?: TopicConnection;

  /** The signed-in user; an empty record when there is none. */
  readonly user = this.record.asReadonly();

  setUser(user: UserRecord | null | undefined) {
    // A switch that the server answers without a record changes nothing.
    if (!user) return;
    this.storage.set('token', user.token ?? '');
    this.storage.set('isLogin', '1');
    this.storage.setRecord('user', user);
    this.record.set(user);
  }

  clearUser() {
    this.loginControl?.disconnect();
    this.loginControl = undefined;
    this.storage.remove('token');
    this.storage.remove('isLogin');
    this.storage.setRecord('user', {});
    this.record.set({});
  }

  isMaster() {
    return this.user().activeVersion === 'MASTER';
  }

  /** Asks whether the stored session is still good, for the next start. Sends nothing when there is none. */
  checkToken() {
    if (this.storage.get('token')) this.getLoginStatus().subscribe();
  }

  /** Whether the session is good. Ends without a value when the server could not be asked. */
  getLoginStatus(): Observable<boolean> {
    return defer(() =>
      this.http.get<ReplyEnvelope<{ expired: boolean }>>(`${this.portal}jwt/getByToken`, {
        ...silent,
        params: { token: this.storage.get('token') ?? '' },
      }),
    ).pipe(
      successful(),
      map((session) => !!session && !session.expired),
      tap((signedIn) => this.storage.set('isLogin', signedIn ? '1' : '0')),
    );
  }

  getDatadict() {
    this.http
      .post<ReplyEnvelope<DataDictionary>>(`${this.portal}frontend/listDatadict`, {})
      .subscribe(({ object }) => {
        this.storage.setRecord('Tavrick', object ?? null);
        if (object && Object.values(object).some(Boolean)) this.dictionary.next(object);
      });
  }

  /** A list of the dictionary, as soon as that has arrived; undefined when the dictionary lacks it. */
  getData(code: string): Observable<CodeLabel[] | undefined> {
    return this.dictionary.pipe(
      take(1),
      map((dictionary) => dictionary[code]),
    );
  }

  /** Listens for the message that ends this session because the account signed in somewhere else. */
  loginOffline() {
    this.loginControl?.disconnect();
    const token = this.storage.get('token');
    const connection = this.socket.connect(`/user/${token}/login/offline`, undefined, ({ body }) => {
      connection.disconnect();
      // A message to an earlier session must not end the present one.
      if (this.storage.get('token') !== token) return;
      this.clearUser();
      const message = recordIn<{ msg?: unknown }>(body)?.msg;
      if (message) void this.dialogs.alert(String(message));
    });
    this.loginControl = connection;
  }
}
