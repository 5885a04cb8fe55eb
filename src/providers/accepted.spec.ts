import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { accepted } from './accepted';
import { Dialogs } from './dialogs';

it.each([
  [{ status: 0, message: '成功', object: 7 }, [7], []],
  [{ status: 3, message: '余额不足' }, [], ['余额不足']],
  [{ status: NaN }, [], [undefined]],
])('answered with %j, what was sent gives %j and tells %j', (reply, given, told) => {
  const boxes: unknown[] = [];
  const alert = (message: unknown) => boxes.push(message);
  TestBed.configureTestingModule({ providers: [{ provide: Dialogs, useValue: { alert } }] });
  const values: unknown[] = [];
  const whenAccepted = TestBed.runInInjectionContext(accepted);
  of(reply)
    .pipe(whenAccepted)
    .subscribe((value) => values.push(value));
  expect([values, boxes]).toEqual([given, told]);
});
