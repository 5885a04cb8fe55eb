import { signal } from '@angular/core';
import { Subject, of } from 'rxjs';
import { Loaded } from './loaded';

describe('Loaded', () => {
  it('fails when nothing came, and can be asked again', () => {
    let reply = new Subject<string | undefined>();
    const record = new Loaded(() => (reply = new Subject()));
    expect(record.hasFailed()).toBe(false);
    for (const failure of [() => undefined, () => reply.next(undefined)]) {
      record.load();
      expect(record.hasFailed()).toBe(false);
      failure();
      reply.complete();
      expect(record.hasFailed()).toBe(true);
    }
    record.load();
    reply.next('a');
    reply.complete();
    record.load();
    reply.complete();
    expect([record.value(), record.hasFailed()]).toEqual(['a', false]);
  });

  it('holds what was asked for last', () => {
    const replies: Subject<string>[] = [];
    const record = new Loaded(() => {
      replies.push(new Subject());
      return replies.at(-1) ?? new Subject();
    });
    record.load();
    record.load();
    replies[1]?.next('new');
    replies[0]?.next('old');
    expect(record.value()).toBe('new');
  });

  it('asks for nothing without its subject', () => {
    const id = signal('');
    const record = new Loaded(() => of(`record ${id()}`), id);
    record.load();
    expect([record.value(), record.hasFailed(), record.lacksSubject()]).toEqual([undefined, true, true]);
    id.set('7');
    record.load();
    expect([record.value(), record.hasFailed()]).toEqual(['record 7', false]);
  });
});
