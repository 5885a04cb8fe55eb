/*
 * Sends requests through the app's own providers to Angular's fake server and compares what comes
 * of them with an expected log. Replies, alerts and the event that leads to the sign-in page go
 * into one list, so the tests check their order as well as their number. A faked alert stays open
 * until `confirm` answers it, which lets a test make further calls fail in the meantime. Each test
 * calls `start` first, because that sets up the injector from which everything else is taken.
 */
import { HttpClient, HttpContext } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { silent } from '@/kit/replies';
import { Navigation } from '@/navigation/navigation';
import { AccessProof } from '@/providers/access-proof';
import { AppConfigService } from '@/providers/app-config-service';
import { AppEvents } from '@/providers/app-events';
import { Dialogs } from '@/providers/dialogs';
import { LoadingOverlay } from '@/providers/loading-overlay';
import { ServerCalls, isChange, unknownOutcome } from '@/providers/server-calls';
import { appProviders } from './providers';

// The test's browser knows no media queries.
vi.stubGlobal('matchMedia', () => ({ matches: false }));

/** Sends calls as a page would, and logs what the page receives and which alerts the person sees. */
function start() {
  const log: string[] = [];
  // The open alerts' resolvers, oldest first. While one has not been called, the interceptor
  // counts its alert as open.
  const answers: ((confirmed: boolean) => void)[] = [];
  TestBed.configureTestingModule({
    providers: [
      ...appProviders,
      provideHttpClientTesting(),
      { provide: AccessProof, useValue: { create: () => 'proof' } },
      { provide: Navigation, useValue: { active: () => undefined } },
      {
        provide: Dialogs,
        useValue: {
          alert: (text: string) => {
            log.push(`alert ${text}`);
            return new Promise<boolean>((answer) => answers.push(answer));
          },
        },
      },
    ],
  });
  const events = TestBed.inject(AppEvents);
  // Stands in for the root component, which shows the sign-in page on this event.
  events.root.subscribe(() => log.push('sign-in page'));
  const http = TestBed.inject(HttpClient);
  const server = TestBed.inject(HttpTestingController);
  return {
    log,
    events,
    // `status` here is the HTTP status. The app's own status, such as 700, is part of the body.
    // The fake server answers synchronously, so the log is up to date on return, except for what
    // follows a promise.
    call(body: object | null, { http: status = 200, headers = {}, context = new HttpContext() } = {}) {
      http.get('rest/any', { headers, context }).subscribe({
        next: () => log.push('value'),
        error: () => log.push('error'),
        complete: () => log.push('end'),
      });
      server.expectOne('rest/any').flush(body, { status, statusText: '-' });
    },
    /** Presses the button of the alert that is open. */
    async confirm() {
      // With no alert open this presses nothing, and the call merely waits.
      answers.shift()?.(true);
      // A timer runs after the pending promise callbacks, so by then the closed alert is forgotten
      // and a move to the sign-in page has been logged.
      await new Promise((done) => setTimeout(done));
    },
  };
}

/**
 * Claims the body statuses 500, 700 and 800 for the caller. 888 is alerted regardless.
 */
const unwarned = { headers: { 'is-not-alert': 'true' } };
const broken = 'alert 系统不能正常访问，请联系系统管理员。';

describe('a call', () => {
  it.each([
    ['success', { status: 0 }, {}, ['value', 'end']],
    ['an outcome of its own', { status: 3, message: '余额不足' }, {}, ['value', 'end']],
    ['no body', null, {}, ['value', 'end']],
    ['a refusal', { status: 700, message: '余额不足' }, {}, ['alert 余额不足', 'end']],
    ['a refusal that it handles', { status: 700, message: '余额不足' }, unwarned, ['value', 'end']],
    ['888, which nobody handles', { status: 888, message: '请更新' }, unwarned, ['alert 请更新', 'end']],
    ['a missing address', {}, { http: 404 }, [broken, 'end']],
    ['a broken server', {}, { http: 500 }, [broken, 'end']],
    ['a strange failure', {}, { http: 418 }, ['alert 网络异常，请检查手机网络设置', 'end']],
  ])('answered by %s', (_, body, options, told) => {
    const { call, log } = start();
    call(body, options);
    // A failure that was alerted leaves just `end`: no `value`, and no `error` either.
    expect(log).toEqual(told);
  });

  it.each([
    ['change', 0, `alert 网络异常，请检查手机网络设置\n${unknownOutcome}`],
    ['change', 404, broken],
    ['change', 500, `${broken}\n${unknownOutcome}`],
    ['changeByGet', 504, `${broken}\n${unknownOutcome}`],
  ] as const)('by %s that fails with %i says whether it may have been carried out', (way, status, told) => {
    const { log } = start();
    // Made by hand for one server, so it needs an injection context for whatever it injects.
    const calls = TestBed.runInInjectionContext(() => new ServerCalls('SERVER_PAY'));
    calls[way]('settleInfo/add').subscribe();
    TestBed.inject(HttpTestingController)
      .expectOne(() => true)
      .flush({}, { status, statusText: '-' });
    // 404 carries no hint, as the address was not found and nothing was carried out. After 0, 500
    // or 504 the change may have happened, so the alert says so.
    expect(log).toEqual([told]);
  });

  it('in the background ends when the person signs out', () => {
    start();
    const http = TestBed.inject(HttpClient);
    for (const options of [silent, {}]) http.get('rest/any', options).subscribe();
    TestBed.inject(AppConfigService).clearUser();
    const requests = TestBed.inject(HttpTestingController).match('rest/any');
    // In the order of sending: the silent request is dropped, the one that covers the app goes on.
    expect(requests.map(({ cancelled }) => cancelled)).toEqual([true, false]);
  });

  it('that fails while an alert is open adds none to it, unless it was to change something', async () => {
    const { call, log, confirm } = start();
    const change = { context: new HttpContext().set(isChange, true) };
    call({ status: 500, message: '一' });
    call({ status: 500, message: '二' });
    await confirm();
    call({ status: 500, message: '三' });
    // Both carry the same text. The first is shown although 三 is still open, since a change is
    // held back only by an open alert with its own text. The second meets exactly that and adds
    // just its `end`.
    for (const _ of ['first', 'second']) call({ status: 700, message: '余额不足' }, change);
    expect(log).toEqual(['alert 一', 'end', 'end', 'alert 三', 'end', 'alert 余额不足', 'end', 'end']);
  });

  it('with an expired session leads to the sign-in page once, until somebody has signed in again', async () => {
    const { call, log, confirm, events } = start();
    call({ msg: '登录已过期' }, { http: 401 });
    expect(log).toEqual(['alert 登录已过期', 'end']);
    await confirm();
    // Without a `msg` there is no alert to confirm, and the way to the sign-in page is already
    // barred by the first expiry, so only `end` is added.
    call({}, { http: 401 });
    await confirm();
    expect(log).toEqual(['alert 登录已过期', 'end', 'sign-in page', 'end']);
    expect(localStorage.getItem('isLogin')).toBe('0');
    // Signals that somebody has signed in, which lets the next expiry lead to the sign-in page
    // again.
    events.canToLogin.next();
    call({}, { http: 401 });
    // No alert is open here. The wait is needed because the event is sent only after a promise has
    // settled; before that the last entry is still `end`.
    await confirm();
    expect(log.at(-1)).toBe('sign-in page');
  });

  it.each([
    ['covers the app', {}, true],
    ['leaves it uncovered when it is silent', silent, false],
  ])('%s while it runs', (_, options, covers) => {
    start();
    const overlay = TestBed.inject(LoadingOverlay);
    TestBed.inject(HttpClient).get('rest/any', options).subscribe();
    // The request has no answer yet, so this sees the state while it runs.
    expect(overlay.isCovering).toBe(covers);
    TestBed.inject(HttpTestingController).expectOne('rest/any').flush({ status: 0 });
    expect(overlay.isCovering).toBe(false);
  });
});
