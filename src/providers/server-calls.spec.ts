/*
 * Checks ServerCalls against a fake HTTP backend: how parameters and bodies are sent, and how raw
 * bodies turn into replies. Each test subscribes first, since HttpClient sends a request only
 * then, and afterwards picks out the waiting request by the end of its address.
 */
import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ServerCalls } from './server-calls';

/**
 * ServerCalls fills its fields with `inject`, so it is built inside an injection context. `asked`
 * fails unless exactly one open request matches.
 */
function start() {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const calls = TestBed.runInInjectionContext(() => new ServerCalls('SERVER_PROFILE', 'dept/'));
  const server = TestBed.inject(HttpTestingController);
  return { calls, asked: (call: string) => server.expectOne(({ url }) => url.endsWith(`dept/${call}`)) };
}

it('asks for what a record lacks with an empty text', () => {
  const { calls, asked } = start();
  calls.get('get', { parkId: null, name: 'A&B', page: 0, id: undefined }).subscribe();
  // Null and undefined become empty, while 0 stays, since `??` does not replace it.
  expect(asked('get').request.params.toString()).toBe('parkId=&name=A%26B&page=0&id=');
});

it.each([
  [
    { status: 0, object: { id: '1', remark: null } },
    { status: 0, object: { id: '1', remark: null } },
  ],
  [
    { status: 0, object: 0 },
    { status: 0, object: 0 },
  ],
  [
    { status: 0, object: false },
    { status: 0, object: false },
  ],
  [
    { status: 0, object: [] },
    { status: 0, object: [] },
  ],
  [{ status: 0, object: '' }, { status: 0 }],
  [{ status: 0, object: {} }, { status: 0 }],
  [{ status: 0, object: null }, { status: 0 }],
  [
    { status: 3, message: '余额不足' },
    { status: null, message: '余额不足' },
  ],
  // Some calls give their reason there.
  [
    { status: 3, message: null, object: '该用户不能接收' },
    { status: null, message: '该用户不能接收', object: '该用户不能接收' },
  ],
  [{ status: 3 }, { status: null, message: null }],
  [{}, { message: null }],
  [null, { message: null }],
])('answered with %j, a call gives %j', (body, reply) => {
  const { calls, asked } = start();
  const heard: unknown[] = [];
  calls.post('add').subscribe((given) => heard.push(given));
  asked('add').flush(body);
  // `toEqual` ignores undefined properties: the body with object '' gives status 0 and an
  // undefined object, which equals { status: 0 }.
  expect(heard).toEqual([reply]);
});

it.each([
  [{}, null],
  [{ silently: false }, null],
  [{ silently: true }, 'true'],
])('asks for rows with %j, and says to the server only how', (manner, silent) => {
  const { calls, asked } = start();
  calls.postRows('list', { page: 2, map: {}, ...manner }).subscribe();
  calls.getRows('rows', { page: 2, ...manner }).subscribe();
  const { request: posted } = asked('list');
  const { request: got } = asked('rows');
  expect([posted.body, got.params.toString()]).toEqual([{ page: 2, map: {} }, 'page=2']);
  // A header that was not set reads as null, so `silently: false` has to act like leaving it out.
  expect([posted, got].map(({ headers }) => headers.get('is-not-loading'))).toEqual([silent, silent]);
});
