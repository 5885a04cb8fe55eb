/*
 * Drives `Loaded` with Subjects, so that each test decides when a request emits, completes or is
 * overtaken by another. A request that completes without a value has failed, while an emitted
 * undefined means that the server knows no such data.
 */
import { signal } from '@angular/core';
import { Subject, of } from 'rxjs';
import { Loaded } from './loaded';

describe('Loaded', () => {
  it('distinguishes an empty reply from a failed request, and can load again', () => {
    let reply = new Subject<string | undefined>();
    const record = new Loaded(() => (reply = new Subject()));
    const told = () => [record.value(), record.hasFailed(), record.isNothing()];
    expect(told()).toEqual([undefined, false, false]);
    // The case with data comes last: its value would stay visible during a following load, and the
    // check right after `load()` expects undefined.
    const answers: [() => void, unknown[]][] = [
      [() => undefined, [undefined, true, false]],
      [() => reply.next(undefined), [undefined, true, true]],
      [() => reply.next('a'), ['a', false, false]],
    ];
    for (const [answer, outcome] of answers) {
      record.load();
      expect(told()).toEqual([undefined, false, false]);
      answer();
      reply.complete();
      expect(told()).toEqual(outcome);
    }
  });

  it.each([
    ['did not come', () => undefined],
    ['says that it is gone', (reply: Subject<string | undefined>) => reply.next(undefined)],
  ])('shows the older value only until a newer answer %s', (_, answer) => {
    let reply = new Subject<string | undefined>();
    const record = new Loaded(() => (reply = new Subject()));
    record.load();
    reply.next('a');
    reply.complete();
    record.load();
    // The second load cancels the first. Cancelling also runs the first one's `finalize`, which
    // must not count as a failure, or the 'a' still on show would be cleared.
    record.load();
    expect([record.value(), record.hasFailed()]).toEqual(['a', false]);
    answer(reply);
    reply.complete();
    expect([record.value(), record.hasFailed()]).toEqual([undefined, true]);
  });

  it('keeps the data of the last request', () => {
    const replies: Subject<string>[] = [];
    const record = new Loaded(() => {
      replies.push(new Subject());
      return replies.at(-1) ?? new Subject();
    });
    record.load();
    record.load();
    replies[1]?.next('new');
    // The first request was unsubscribed by the second load, so its late answer reaches nobody.
    replies[0]?.next('old');
    expect(record.value()).toBe('new');
  });

  it('sends no request without its subject', () => {
    const id = signal('');
    const record = new Loaded(() => of(`record ${id()}`), id);
    record.load();
    expect([record.value(), record.hasFailed(), record.lacksSubject()]).toEqual([undefined, true, true]);
    // A new subject loads nothing by itself; `load()` has to be called again. `of` answers at
    // once, so the value is there when it returns.
    id.set('7');
    record.load();
    expect([record.value(), record.hasFailed()]).toEqual(['record 7', false]);
  });
});
