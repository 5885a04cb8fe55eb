import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { recordOf } from '@/kit/loaded';
import { Outcome, successful } from '@/kit/replies';
import { accepted } from './accepted';
import { Dialogs } from './dialogs';
import { ServerCalls, unknownOutcome } from './server-calls';

it.each<[Outcome, unknown[], unknown[]]>([
  [{ changes: true, status: 0, message: '成功', object: 7 }, [7], []],
  [{ changes: true, status: null, message: '余额不足' }, [], ['余额不足']],
  // The alert has a text of its own for refusals without a reason.
  [{ changes: true, status: null, message: null }, [], [null]],
  [{ changes: true, status: undefined, message: null }, [], [unknownOutcome]],
  [{ changes: true, status: undefined, message: '该房间已被预订' }, [], ['该房间已被预订']],
])('answered with %j, what was sent gives %j and tells %j', (outcome, given, told) => {
  const boxes: unknown[] = [];
  const alert = (message: unknown) => boxes.push(message);
  TestBed.configureTestingModule({ providers: [{ provide: Dialogs, useValue: { alert } }] });
  const values: unknown[] = [];
  const whenAccepted = TestBed.runInInjectionContext(() => accepted());
  of(outcome)
    .pipe(whenAccepted)
    .subscribe((value) => values.push(value));
  expect([values, boxes]).toEqual([given, told]);
});

// Never run: this builds only as long as the compiler refuses each of these.
it.skip('nobody can overlook a refusal', () => {
  const calls = {} as ServerCalls;
  // @ts-expect-error The content of a reply that may be a refusal.
  calls.get<string>('get').subscribe(({ object }) => object);
  // @ts-expect-error A save whose refusal nobody would see.
  calls.change('add').pipe(successful).subscribe();
  // @ts-expect-error The same for a record that a page loads.
  recordOf(String, () => calls.change('add'));
  // @ts-expect-error A save whose request is not marked as one.
  calls.post('add').pipe(accepted()).subscribe();
});
