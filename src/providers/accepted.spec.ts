import { TestBed } from '@angular/core/testing';
import { of } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { accepted } from './accepted';
import { Dialogs } from './dialogs';

it.each([
  [{ status: 0, message: '成功', object: 7 }, [7], []],
  [{ status: 3, message: '余额不足' }, [], ['余额不足']],
  [{ status: 3, message: null, object: '该用户不能接收' }, [], ['该用户不能接收']],
  // The box has words of its own for a server without any.
  [{ status: 3 }, [], [null]],
  [{ status: NaN }, [], ['没有收到处理结果，请先查看是否已经成功，再决定是否重新操作']],
])('answered with %j, what was sent gives %j and tells %j', (reply, given, told) => {
  const boxes: unknown[] = [];
  const alert = (message: unknown) => boxes.push(message);
  TestBed.configureTestingModule({ providers: [{ provide: Dialogs, useValue: { alert } }] });
  const values: unknown[] = [];
  const whenAccepted = TestBed.runInInjectionContext(() => accepted());
  of<ReplyEnvelope>(reply)
    .pipe(whenAccepted)
    .subscribe((value) => values.push(value));
  expect([values, boxes]).toEqual([given, told]);
});
