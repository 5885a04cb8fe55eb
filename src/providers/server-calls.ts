import { HttpClient, HttpContext, HttpContextToken } from '@angular/common/http';
import { inject } from '@angular/core';
import { map } from 'rxjs';
import { ListReply, Outcome, PageRequest, Reply, ReplyEnvelope, silent } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

type Server = Exclude<keyof SysConfigs, 'SERVER_SOCKET' | 'SYSTEM_BASE' | 'SYSTEM_BASE_CN'>;
type Options = Parameters<HttpClient['post']>[2];
type Params = Record<string, string | number | boolean | null | undefined>;

/** Marks the requests that change something. */
export const isChange = new HttpContextToken(() => false);
const changing = { context: new HttpContext().set(isChange, true) };

/** Shown when nobody knows whether a change was made: sending it again might make it twice. */
export const unknownOutcome = '没有收到处理结果，请先查看是否已经成功，再决定是否重新操作';

/** The calls to one server, or to one part of it. Each gives the whole reply and tells the person nothing itself. */
export class ServerCalls {
  private readonly http = inject(HttpClient);
  private readonly address: string;

  constructor(server: Server, part = '') {
    this.address = inject(SysConfigs)[server] + part;
  }

  get<T>(call: string, params: Params = {}, options: Options = {}) {
    // What a record lacks is asked for as an empty text: an address would name it "null".
    const known = Object.fromEntries(Object.entries(params).map(([name, value]) => [name, value ?? '']));
    return this.http.get<Body<T>>(this.address + call, { ...options, params: known }).pipe(map(replyOf));
  }

  post<T>(call: string, body: unknown = {}, options: Options = {}) {
    return this.http.post<Body<T>>(this.address + call, body, options).pipe(map(replyOf));
  }

  /** Posts what changes something, such as a save or an order. When no reply comes, the alert warns of doing it twice. */
  change<T>(call: string, body: unknown = {}, options: Options = {}) {
    return this.post<T>(call, body, { ...options, ...changing }).pipe(map(outcomeOf));
  }

  /** The same for calls that the server takes as a GET, such as most deletions. */
  changeByGet<T>(call: string, params: Params = {}, options: Options = {}) {
    return this.get<T>(call, params, { ...options, ...changing }).pipe(map(outcomeOf));
  }

  /** Asks for rows of a list. */
  getRows<Row>(call: string, { silently, ...params }: Params & Pick<PageRequest, 'silently'>) {
    return this.get<ListReply<Row>>(call, params, silently ? silent : {});
  }

  postRows<Row>(call: string, filter: object) {
    const { silently, ...body }: Partial<PageRequest> = filter;
    return this.post<ListReply<Row>>(call, body, silently ? silent : {});
  }
}

/** Not every reply has a body, and a body may lack anything. */
type Body<T> = { status?: number; message?: string | null; object?: T | null } | null;

/** Servers write "nothing" in many ways. */
const isNothing = (value: unknown): value is null | undefined =>
  value == null ||
  value === '' ||
  (typeof value === 'object' && !Array.isArray(value) && !Object.keys(value).length);

function replyOf<T>(body: Body<T>): ReplyEnvelope<T> {
  const object = isNothing(body?.object) ? undefined : body.object;
  if (body?.status === 0) return { ...body, status: 0, object };
  // Some calls give their reason where a success carries its content.
  const message = body?.message || (typeof object === 'string' ? object : null);
  return { ...body, status: body?.status == null ? undefined : null, message };
}

const outcomeOf = <T>(reply: Reply<T>): Outcome<T> => ({ ...reply, changes: true });
