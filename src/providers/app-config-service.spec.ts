import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { Subject } from 'rxjs';
import { KeyValueStorage } from '@/platform/storage';
import { AppConfigService } from './app-config-service';
import { WebsocketService } from './websocket-service';

describe('the session', () => {
  beforeEach(() => {
    localStorage.clear();
    TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  });

  it('is checked once for all who ask at the same time, and again after a change', () => {
    const session = TestBed.inject(AppConfigService);
    const storage = TestBed.inject(KeyValueStorage);
    const server = TestBed.inject(HttpTestingController);
    const answers: string[] = [];
    const ask = (who: string) => session.getLoginStatus().subscribe((good) => answers.push(`${who} ${good}`));
    storage.set('token', 'first');
    ask('tabs');
    ask('home');
    const [first] = server.match(() => true);
    storage.set('token', 'second');
    ask('next home');
    const [second, ...more] = server.match(() => true);
    expect(more).toEqual([]);
    first?.flush({ status: 0, object: { expired: true } });
    expect(answers).toEqual([]);
    second?.flush({ status: 0, object: { expired: false } });
    ask('late');
    server.verify();
    expect(answers).toEqual(['next home true', 'late true']);
    expect(storage.get('isLogin')).toBe('1');
  });

  it('can be checked again right after a failure', () => {
    const session = TestBed.inject(AppConfigService);
    for (const _ of [1, 2]) {
      session.getLoginStatus().subscribe();
      TestBed.inject(HttpTestingController)
        .expectOne(() => true)
        .flush({ status: 3 });
    }
  });

  it('leaves nothing of one person to the next', () => {
    const session = TestBed.inject(AppConfigService);
    session.signIn({ id: 'user-1', adminUserId: 'admin-1', openId: 'open-1' });
    localStorage.setItem('zelvi-task', '{}');
    session.signIn({ id: 'user-1', adminUserId: 'admin-1', openId: 'open-1' });
    const stored = () => ['userId', 'openId', 'zelvi-task'].map((key) => localStorage.getItem(key));
    expect(stored()).toEqual(['admin-1', 'open-1', '{}']);
    session.signIn({ id: 'user-2' });
    expect(stored()).toEqual(['', '', null]);
  });

  it('keeps the token of a record that brings none', () => {
    const session = TestBed.inject(AppConfigService);
    session.setUser({ id: 'user-1', token: 'first' });
    session.setUser({ id: 'user-1', activeParkId: 'park-2' });
    expect(localStorage.getItem('token')).toBe('first');
  });

  it('is ended by a sign-in elsewhere, also when the message says nothing', () => {
    const messages = new Subject<string>();
    TestBed.overrideProvider(WebsocketService, { useValue: { messages: () => messages } });
    const session = TestBed.inject(AppConfigService);
    session.setUser({ id: 'user-1', token: 'first' });
    session.loginOffline();
    messages.next('');
    expect(session.user()).toEqual({});
  });
});
