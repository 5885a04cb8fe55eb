import { Injectable, inject, signal } from '@angular/core';
import {
  EMPTY,
  Observable,
  ReplaySubject,
  Subject,
  Subscription,
  catchError,
  defer,
  filter,
  map,
  share,
  take,
  tap,
  throwIfEmpty,
  timer,
} from 'rxjs';
import { recordIn, silent, successful } from '@/kit/replies';
import { KeyValueStorage } from '@/platform/storage';
import { Dialogs } from './dialogs';
import { ServerCalls } from './server-calls';
import { UserRecord } from './user-record';
import { WebsocketService } from './websocket-service';

/** Who is signed in. */
@Injectable({ providedIn: 'root' })
export class AppConfigService {
  private readonly portal = new ServerCalls('SERVER_PORTAL');
  private readonly storage = inject(KeyValueStorage);
  private readonly socket = inject(WebsocketService);
  private readonly dialogs = inject(Dialogs);
  private readonly record = signal<UserRecord>(this.storage.getRecord('user') ?? {});
  private loginControl?: Subscription;
  private sessionCheck?: { token: string; status: Observable<boolean> };

  /** The signed-in user; an empty record when there is none. */
  readonly user = this.record.asReadonly();
  /** Emits when the person signs out. Requests that still run in the background end then. */
  readonly signedOut = new Subject<void>();

  /** Begins a person's session. Some pages read the values that are stored here beside the record. */
  signIn(user: UserRecord) {
    const { activeTenantryDto, adminUserId, openId, createTime } = user;
    // Another person may have left a reward task half done on this phone.
    if (this.storage.get('userId') !== (adminUserId ?? '')) this.storage.remove('zelvi-task');
    if (activeTenantryDto) this.storage.set('enterpriseId', activeTenantryDto.enterpriseId ?? '');
    this.storage.set('userId', adminUserId ?? '');
    this.storage.set('openId', openId ?? '');
    this.storage.set('createTime', String(createTime ?? ''));
    this.storage.set('showLease', '1');
    this.setUser(user);
  }

  setUser(user: UserRecord | null | undefined) {
    // The server may answer a switch of company or tenancy without a record: then nothing changes.
    if (!user) return;
    // A record without a token leaves the session as it is.
    if (user.token) this.storage.set('token', user.token);
    this.storage.set('isLogin', '1');
    this.storage.setRecord('user', user);
    this.record.set(user);
  }

  clearUser() {
    this.loginControl?.unsubscribe();
    this.storage.remove('token');
    this.storage.remove('isLogin');
    this.storage.setRecord('user', {});
    this.record.set({});
    this.signedOut.next();
  }

  /** Checks the stored session for the next start. Sends nothing when there is none. */
  checkToken() {
    if (this.storage.get('token')) this.getLoginStatus().subscribe();
  }

  /**
   * Emits whether the session is valid. Completes without a value when the check fails or the session has changed
   * meanwhile. When the app starts, several pages ask: they share one request.
   */
  getLoginStatus(): Observable<boolean> {
    return defer(() => {
      const token = this.storage.get('token') ?? '';
      if (this.sessionCheck?.token !== token) this.sessionCheck = { token, status: this.check(token) };
      return this.sessionCheck.status;
    });
  }

  private check(token: string) {
    return this.portal.get<{ expired: boolean }>('jwt/getByToken', { token }, silent).pipe(
      successful,
      filter(() => (this.storage.get('token') ?? '') === token),
      map((session) => !!session && !session.expired),
      tap((signedIn) => this.storage.set('isLogin', signedIn ? '1' : '0')),
      // Only a result is shared for a while. After a failure the next page sends a new request.
      throwIfEmpty(),
      share({ connector: () => new ReplaySubject(1), resetOnComplete: () => timer(2000) }),
      catchError(() => EMPTY),
    );
  }

  /** Listens for the message that ends this session because the account signed in somewhere else. */
  loginOffline() {
    this.loginControl?.unsubscribe();
    const token = this.storage.get('token');
    this.loginControl = this.socket
      .messages(`/user/${token}/login/offline`)
      .pipe(take(1))
      .subscribe((body) => {
        // A message to an earlier session must not end the present one.
        if (this.storage.get('token') !== token) return;
        this.clearUser();
        const msg = recordIn<{ msg?: unknown }>(body)?.msg;
        if (msg) void this.dialogs.alert(String(msg));
      });
  }
}
