import { EMPTY, Subject } from 'rxjs';
import { PagedList } from './paged-list';
import { ListReply, ReplyEnvelope } from './replies';

type Reply = ReplyEnvelope<ListReply<string>>;
const ok = (collection: string[], totalSize = 0): Reply => ({ status: 0, object: { collection, totalSize } });

/** A server that answers when told to: `answer(page, …)` replies to the oldest open request for that page. */
function listOf(options: ConstructorParameters<typeof PagedList>[1]) {
  const open: { page: number; reply: Subject<Reply> }[] = [];
  const asked: number[] = [];
  const list = new PagedList<string>((page) => {
    const reply = new Subject<Reply>();
    asked.push(page);
    open.push({ page, reply });
    return reply;
  }, options);
  const take = (page: number) =>
    open.splice(
      open.findIndex((request) => request.page === page),
      1,
    )[0]?.reply;
  return {
    list,
    asked,
    answer(page: number, rows: string[], totalSize?: number) {
      const reply = take(page);
      reply?.next(ok(rows, totalSize));
      reply?.complete();
    },
    fail: (page: number) => take(page)?.complete(),
  };
}

describe('PagedList', () => {
  it.each([
    { end: 'total', pages: [['a', 'b'], ['c']], total: 3, asked: [1, 2], page: 2 },
    { end: 'total', pages: [['a', 'b']], total: 2, asked: [1], page: 1 },
    { end: 'short page', pages: [['a', 'b'], ['c']], total: 0, asked: [1, 2], page: 2 },
    { end: 'short page', pages: [['a', 'b'], []], total: 0, asked: [1, 2], page: 2 },
    { end: 'empty page', pages: [['a', 'b'], ['c'], []], total: 0, asked: [1, 2, 3], page: 2 },
  ] as const)('ends by $end after $asked', ({ end, pages, total, asked, page }) => {
    const server = listOf({ end, pageSize: 2 });
    server.list.reload();
    pages.forEach((rows, index) => {
      server.answer(index + 1, [...rows], total);
      server.list.loadMore();
    });
    expect(server.asked).toEqual(asked);
    expect(server.list.noMoreData()).toBe(true);
    expect(server.list.page()).toBe(page);
    expect(server.list.rows()).toEqual(pages.flat());
  });

  it('asks again for a page that failed', () => {
    const server = listOf({ pageSize: 2 });
    server.list.reload();
    server.answer(1, ['a', 'b'], 4);
    server.list.loadMore();
    server.fail(2);
    server.list.loadMore();
    server.answer(2, ['c', 'd'], 4);
    expect(server.asked).toEqual([1, 2, 2]);
    expect(server.list.rows()).toEqual(['a', 'b', 'c', 'd']);
  });

  it('drops a reply to an older filter', () => {
    const server = listOf({});
    server.list.reload();
    server.list.reload();
    server.answer(1, ['old'], 1);
    server.answer(1, ['new'], 1);
    expect(server.list.rows()).toEqual(['new']);
  });

  it('renews the present page when revisited, and starts again when rows came or went', () => {
    const server = listOf({ pageSize: 2 });
    server.list.reload();
    server.answer(1, ['a', 'b'], 4);
    server.list.loadMore();
    server.answer(2, ['c', 'd'], 4);
    server.list.revisit();
    server.answer(2, ['c', 'D'], 4);
    expect(server.list.rows()).toEqual(['a', 'b', 'c', 'D']);
    server.list.revisit();
    server.answer(2, ['D'], 3);
    server.answer(1, ['a', 'c'], 3);
    expect(server.list.rows()).toEqual(['a', 'c']);
  });

  it('goes on after its end when a row was added meanwhile', () => {
    const server = listOf({ pageSize: 2 });
    server.list.reload();
    server.answer(1, ['b', 'c'], 2);
    server.list.loadMore();
    server.list.revisit();
    server.answer(1, ['a', 'b'], 3);
    server.list.loadMore();
    server.answer(2, ['c'], 3);
    expect(server.list.rows()).toEqual(['a', 'b', 'c']);
  });

  it('is empty only once a request has ended', () => {
    const list = new PagedList<string>(() => EMPTY);
    expect(list.isEmpty()).toBe(false);
    list.reload();
    expect(list.isEmpty()).toBe(true);
  });
});
