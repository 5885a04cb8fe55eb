/*
 * Runs `PagedList` against a small server in memory that cuts pages from an array and logs what it
 * is asked. Its replies arrive synchronously, so the tests can check rows right after a call
 * without waiting. By changing the rows, the count, the cap or the page sent, a test imitates
 * servers that count wrongly, repeat pages or send fewer rows than asked. The filter test uses
 * Subjects instead, because there the order of the replies matters.
 */
import { EMPTY, Observable, Subject, defer, of } from 'rxjs';
import { PagedList } from './paged-list';
import { ListReply, PageRequest, ReplyEnvelope } from './replies';

interface Row {
  id: number;
  text?: string;
}
type Reply = ReplyEnvelope<ListReply<Row>>;
const rowsTo = (last: number): Row[] => Array.from({ length: last }, (_, before) => ({ id: before + 1 }));
const ids = (list: PagedList<Row>) => list.rows().map(({ id }) => id);

/** A server with rows that may change, and the requests that it got: "2×10" is page 2 of ten rows. */
class Server {
  readonly asked: string[] = [];
  readonly silent: unknown[] = [];
  fails = false;
  /** The largest number of rows that it sends at once. */
  cap = Infinity;

  constructor(
    public rows: Row[],
    private readonly count: (page: number) => number | undefined = () => this.rows.length,
    private readonly pageFor = (page: number) => page,
  ) {}

  readonly answer = ({ page, pageSize, silently }: PageRequest): Observable<Reply> =>
    defer(() => {
      this.asked.push(`${page}×${pageSize}`);
      this.silent.push(silently);
      // A failed request completes without a reply. It is logged all the same, so repeated
      // attempts show up in `asked`.
      if (this.fails) return EMPTY;
      // An empty page size asks for all rows, still limited by `cap`. With 25 rows and a cap of
      // 10, page 3 starts at index 20 and holds the last five.
      const size = Math.min(pageSize || this.rows.length, this.cap);
      const first = (this.pageFor(page) - 1) * size;
      const collection = this.rows.slice(first, first + size);
      return of<Reply>({ status: 0, object: { collection, totalSize: this.count(page) } as ListReply<Row> });
    });
}

function scrollToEnd(list: PagedList<Row>) {
  // Twenty calls are more than these lists need. The surplus ones must send nothing once a list is
  // complete, which the expected requests confirm.
  for (let scrolls = 0; scrolls < 20; scrolls++) list.loadMore();
}

describe('PagedList', () => {
  const only = (page: number) => () => page;
  // Without a usable count, a short page does not end the list: 25 uncounted rows take a fourth,
  // empty page. A count of 7 does not stop it at ten rows either, and a count of 25 sent with page
  // 1 outlasts the zeros that follow. A page with nothing but known rows ends the list and adds
  // none.
  it.each([
    ['counts its rows', new Server(rowsTo(25)), 10, ['1×10', '2×10', '3×10']],
    ['has exactly a page', new Server(rowsTo(10)), 10, ['1×10']],
    ['has none', new Server([]), 10, ['1×10']],
    ['does not count', new Server(rowsTo(25), () => undefined), 10, ['1×10', '2×10', '3×10', '4×10']],
    ['does not count full pages', new Server(rowsTo(20), () => 0), 10, ['1×10', '2×10', '3×10']],
    ['counts once', new Server(rowsTo(25), (page) => (page > 1 ? 0 : 25)), 10, ['1×10', '2×10', '3×10']],
    ['counts too few', new Server(rowsTo(25), () => 7), 10, ['1×10', '2×10', '3×10', '4×10']],
    ['counts rows that it keeps', new Server(rowsTo(15), () => 99), 10, ['1×10', '2×10', '3×10']],
    ['repeats a page', new Server(rowsTo(10), () => 99, only(1)), 10, ['1×10', '2×10']],
    ['sends everything', new Server(rowsTo(25)), '', ['1×']],
    ['sends everything again', new Server(rowsTo(25), () => 0, only(1)), '', ['1×', '2×']],
  ] as const)('ends with all rows where the server %s', (_, server, pageSize, asked) => {
    const list = new PagedList(server.answer, { pageSize });
    list.refresh();
    scrollToEnd(list);
    expect(ids(list)).toEqual(server.rows.map(({ id }) => id));
    expect(list.isComplete()).toBe(true);
    expect(server.asked).toEqual(asked);
  });

  it('counts its pages also where the server decides how many rows they have', () => {
    const server = new Server(rowsTo(25));
    server.cap = 10;
    const list = new PagedList(server.answer, { pageSize: '' });
    list.refresh();
    scrollToEnd(list);
    expect(list.page()).toBe(3);
  });

  it('covers the app for its first rows and when it is refreshed, not while somebody scrolls', () => {
    const server = new Server(rowsTo(30));
    const list = new PagedList(server.answer);
    list.refresh();
    list.loadMore();
    list.refresh();
    // The flags belong to the first load, the scrolling and the refresh, in this order.
    expect(server.silent).toEqual([false, true, false]);
  });

  it('loads all its rows again in one request, and continues after them', () => {
    const server = new Server(rowsTo(35));
    const list = new PagedList(server.answer);
    list.refresh();
    list.loadMore();
    server.rows = server.rows.map((row) => (row.id === 3 ? { id: 3, text: 'changed' } : row));
    list.refresh();
    // Two pages of ten are held, so the refresh asks for one page of twenty. The next page must
    // then be counted in tens again, or rows 21 to 30 would be missed.
    expect(server.asked.at(-1)).toBe('1×20');
    expect(list.rows()[2]?.text).toBe('changed');
    list.loadMore();
    expect(ids(list)).toEqual(rowsTo(30).map(({ id }) => id));
  });

  // With a row added in front, page 2 starts with row 10 again; with one removed, it starts at row
  // 12 and row 11 is skipped. In the third case the count stays at 35, so it cannot give the
  // change away. Each time a third, silent request puts the rows right.
  it.each([
    ['added', (rows: Row[]) => [{ id: 99 }, ...rows]],
    ['removed', (rows: Row[]) => rows.slice(1)],
    ['added and removed', (rows: Row[]) => [{ id: 99 }, ...rows.slice(0, -1)]],
  ])('neither repeats nor skips a row when one was %s between two pages', (_, change) => {
    const server = new Server(rowsTo(35));
    const list = new PagedList(server.answer);
    list.refresh();
    server.rows = change(server.rows);
    list.loadMore();
    expect(ids(list)).toEqual(server.rows.slice(0, 20).map(({ id }) => id));
    expect(server.silent).toEqual([false, true, true]);
  });

  // Passing undefined as `count` selects the default, which counts the rows; a function that
  // returns undefined sends no count.
  it.each([
    [5, () => undefined],
    [10, undefined],
    [15, undefined],
    [15, () => 999],
  ])('loads all its rows again although the server sends at most %i at once', (cap, count) => {
    const server = new Server(rowsTo(45), count);
    server.cap = cap;
    const list = new PagedList(server.answer);
    list.refresh();
    list.loadMore();
    list.loadMore();
    server.rows = server.rows.map(({ id }) => ({ id, text: 'changed' }));
    const held = list.rows().length;
    list.refresh();
    // The refresh may bring more rows than were held, but not fewer, so that nobody loses their
    // place.
    expect(list.rows().length).toBeGreaterThanOrEqual(held);
    expect(list.rows()).toEqual(server.rows.slice(0, list.rows().length));
    // A row in front shifts all later ones, so scrolling on must also pick up the start of the
    // list again.
    server.rows = [{ id: 99 }, ...server.rows];
    scrollToEnd(list);
    expect(list.rows()).toEqual(server.rows);
    expect(list.isComplete()).toBe(true);
  });

  it('keeps its rows when a part of the new ones fails', () => {
    const server = new Server(rowsTo(30));
    server.cap = 10;
    const list = new PagedList((page) => (page.page === 2 && failing ? EMPTY : server.answer(page)));
    // Declared after the function that reads it, which works because no request is made before
    // `refresh()`.
    let failing = false;
    list.refresh();
    list.loadMore();
    failing = true;
    // Twenty rows are wanted but at most ten come at once, so the refresh needs page 2, which
    // fails. The older twenty rows then stay instead of a half-renewed list.
    list.refresh();
    expect([list.hasFailed(), list.rows().length]).toEqual([true, 20]);
  });

  it('ends although the server changes its count and repeats a page each time', () => {
    // The count grows with each request and is never reached, so the end has to be recognised by
    // the repeated rows.
    let total = 99;
    const server = new Server(rowsTo(10), () => total++, only(1));
    const list = new PagedList(server.answer);
    list.refresh();
    scrollToEnd(list);
    expect([list.isComplete(), list.rows().length]).toEqual([true, 10]);
  });

  it('repeats only the request that has failed', () => {
    const server = new Server(rowsTo(20));
    const list = new PagedList(server.answer);
    server.fails = true;
    list.refresh();
    // After a failure the list does not call itself empty: it is not known whether there are rows.
    expect([list.hasFailed(), list.isEmpty()]).toEqual([true, false]);
    server.fails = false;
    list.load();
    server.fails = true;
    list.loadMore();
    expect([list.hasFailed(), list.rows().length]).toEqual([true, 10]);
    server.fails = false;
    list.load();
    expect(server.asked).toEqual(['1×10', '1×10', '2×10', '2×10']);
    expect(list.rows().length).toBe(20);
  });

  it('never mixes the rows of two filters', () => {
    const requests: { name?: string | null; reply: Subject<Reply> }[] = [];
    const list = new PagedList<Row, { name: string; kind: string }>(
      (_, { name }) => {
        const reply = new Subject<Reply>();
        requests.push({ name, reply });
        return reply;
      },
      { filter: { kind: 'new' } },
    );
    const answer = (request: number, id: number) =>
      requests[request]?.reply.next({ status: 0, object: { collection: [{ id }], totalSize: 5 } });
    list.refresh();
    answer(0, 1);
    list.narrow({ name: '张' });
    expect(ids(list)).toEqual([]);
    list.narrow({ name: '李' });
    // This answers the request for the first name after the filter has moved on to the second, so
    // its row must not appear.
    answer(1, 2);
    expect(ids(list)).toEqual([]);
    answer(2, 3);
    expect(ids(list)).toEqual([3]);
    expect(list.filter()).toEqual({ name: '李', kind: 'new' });
  });

  // Narrowing is judged against the filter that the list started with. Empty and null fields
  // restrict nothing, so even clearing the initial kind does not count as narrowed, while another
  // kind does.
  it.each([
    [{}, false],
    [{ name: '', kind: 'new' }, false],
    [{ name: null, kind: null }, false],
    [{ kind: 'old' }, true],
    [{ name: '张' }, true],
  ])('with %o is narrowed: %o', (fields, isNarrowed) => {
    const list = new PagedList<Row, { name: string; kind: string }>(() => EMPTY, { filter: { kind: 'new' } });
    list.narrow(fields);
    expect(list.isNarrowed()).toBe(isNarrowed);
  });
});
