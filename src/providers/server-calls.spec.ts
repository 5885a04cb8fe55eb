import { provideHttpClient } from '@angular/common/http';
import { HttpTestingController, provideHttpClientTesting } from '@angular/common/http/testing';
import { TestBed } from '@angular/core/testing';
import { ServerCalls } from './server-calls';

it('asks for what a record lacks with an empty text', () => {
  TestBed.configureTestingModule({ providers: [provideHttpClient(), provideHttpClientTesting()] });
  const calls = TestBed.runInInjectionContext(() => new ServerCalls('SERVER_PROFILE', 'dept/'));
  calls.get('get', { parkId: null, name: 'A&B', page: 0, id: undefined }).subscribe();
  const { request } = TestBed.inject(HttpTestingController).expectOne(({ url }) => url.endsWith('dept/get'));
  expect(request.params.toString()).toBe('parkId=&name=A%26B&page=0&id=');
});
