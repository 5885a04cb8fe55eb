import { constants, createPrivateKey, privateDecrypt } from 'node:crypto';
import { readFileSync } from 'node:fs';
import { IncomingMessage, ServerResponse } from 'node:http';
import { setTimeout as wait } from 'node:timers/promises';
import type { Account } from './accounts';

let lastId = 0;
/** The id of a new record. Later ids sort after earlier ones. */
export const newId = (kind: string) => `${kind}-${String(++lastId).padStart(4, '0')}`;

/** The entry for the example at this place; after the last entry it starts over. */
export const oneOf = <Entry>(entries: readonly Entry[], place: number) =>
  entries[place % entries.length] as Entry;

/** What a call's handler is given. */
export interface Call<Body> {
  body: Body;
  /** The values of the query; one that was not sent reads as the empty text. */
  query: Record<string, string>;
  user: Account;
  /** The session that the call belongs to. */
  token: string;
  /** The address that the app knows the platform by. */
  root: string;
}
type Handler<Body> = (call: Call<Body>) => unknown;

/** A refusal that the app shows to the person. */
export class Refusal extends Error {
  constructor(
    message: string,
    readonly status = 700,
  ) {
    super(message);
  }
}

interface Route {
  handler: Handler<unknown>;
  needsSession: boolean;
}
const routes = new Map<string, Route>();

/**
 * Answers a call: `on('POST rest/portal/userMsg/list', ({ body, user }) => …)`. What the handler returns becomes
 * the reply's `object`; a `Refusal` that it throws, the reply's status and message.
 */
export function on<Body = Record<string, never>>(call: string, handler: Handler<Body>) {
  routes.set(call, { handler: handler as Handler<unknown>, needsSession: true });
}

/** The same for calls that need no one to be signed in. */
export function onAnyone<Body = Record<string, never>>(
  call: string,
  handler: (call: Omit<Call<Body>, 'user' | 'token'>) => unknown,
) {
  routes.set(call, { handler: handler as Handler<unknown>, needsSession: false });
}

/** A reply whose status is a feature's own outcome and not a failure. */
export class Outcome {
  constructor(
    readonly status: number,
    readonly message = '',
    readonly object?: unknown,
  ) {}
}

/** A reply that is a page or a file instead of JSON. */
export class Content {
  constructor(
    readonly type: string,
    readonly body: string | Buffer,
  ) {}
}

/** The request of a list, with its filter fields. */
export interface Filter<Fields = Record<string, string | undefined>> {
  page?: number;
  pageNum?: number;
  pageSize?: number | '';
  sort?: string;
  dir?: string;
  map?: Fields;
}

/** One page of rows, in the order that the request asks for. */
export function pageOf<Row extends object>(rows: Row[], filter: Filter<unknown>) {
  const { sort, dir, pageSize } = filter;
  const sorted = sort ? rows.toSorted((a, b) => compare(valueOf(a, sort), valueOf(b, sort))) : [...rows];
  if (sort && dir?.toLowerCase() === 'desc') sorted.reverse();
  const size = pageSize || rows.length;
  const first = ((filter.page ?? filter.pageNum ?? 1) - 1) * size;
  return { collection: sorted.slice(first, first + size), totalSize: rows.length };
}

const valueOf = (row: object, field: string) => (row as Record<string, unknown>)[field];

/** Finds the rows whose fields contain the texts of a filter: `rows.filter(matching(body.map))`. */
export const matching =
  <Texts extends object>(texts?: Texts) =>
  (row: Partial<Record<keyof Texts, unknown>>) =>
    Object.entries(texts ?? {}).every(([field, text]) => has(valueOf(row, field), String(text ?? '')));

/** Texts have to contain the searched one, numbers to equal it: 1 does not find 12. */
const has = (value: unknown, text: string) =>
  typeof value === 'number' && text ? String(value) === text : String(value ?? '').includes(text);

/** The row that a call is about. */
export function rowWith<Row extends { id: string }>(rows: Row[], id: string | null | undefined) {
  const row = rows.find((one) => one.id === id);
  if (!row) throw new Refusal('该信息不存在或已被删除');
  return row;
}

/** Takes a row out of its list for good. */
export function remove<Row extends { id: string }>(rows: Row[], id: string | null | undefined) {
  const row = rowWith(rows, id);
  rows.splice(rows.indexOf(row), 1);
  return row;
}

const compare = (a: unknown, b: unknown) =>
  typeof a === 'number' && typeof b === 'number' ? a - b : String(a ?? '').localeCompare(String(b ?? ''));

/** Lets tests and demonstrations make the next answers of a call fail, differ or come late. */
interface NextAnswer {
  /** The call as in `on`. */
  call: string;
  http?: number;
  status?: number;
  message?: string;
  object?: unknown;
  delay?: number;
  times?: number;
}
const nextAnswers: NextAnswer[] = [];
onAnyone<NextAnswer>('POST demo/answers', ({ body }) => {
  nextAnswers.push({ times: 1, ...body });
});

function takeAnswer(call: string) {
  const answer = nextAnswers.find((next) => next.call === call && next.times);
  if (answer?.times) answer.times--;
  return answer;
}

const settings = JSON.parse(readFileSync(new URL('../src/settings.json', import.meta.url), 'utf8')) as {
  appId: string;
};
const key = createPrivateKey(readFileSync(new URL('demo-key.pem', import.meta.url)));

/**
 * Whether the request carries the app's proof: its identifier and sixteen random characters, encrypted. Pictures are
 * requested by the browser itself, without a proof.
 */
function isFromApp({ headers }: IncomingMessage) {
  if (headers['sec-fetch-dest'] === 'image') return true;
  try {
    const sealed = Buffer.from(decodeURIComponent(String(headers['access-token'])), 'base64');
    // Leaves the padding on, since Node.js refuses to remove this kind.
    const opened = privateDecrypt({ key, padding: constants.RSA_NO_PADDING }, sealed).toString('latin1');
    return new RegExp(`\\0${settings.appId}[a-z0-9]{16}$`).test(opened);
  } catch {
    return false;
  }
}

/** The fields that every record of the servers has. */
const columns = {
  createId: null,
  createName: null,
  createTime: null,
  updateId: null,
  updateName: null,
  updateTime: null,
  remark: null,
};

/** Writes missing fields as null, as the real servers do. */
const toJson = (reply: unknown) =>
  JSON.stringify(reply, (_, value: unknown) =>
    value instanceof Object && 'id' in value ? { ...columns, ...value } : (value ?? null),
  );

async function bodyOf(request: IncomingMessage): Promise<unknown> {
  const chunks: Buffer[] = [];
  for await (const chunk of request) chunks.push(chunk as Buffer);
  const text = Buffer.concat(chunks).toString();
  if (request.headers['content-type']?.startsWith('application/x-www-form-urlencoded'))
    return Object.fromEntries(new URLSearchParams(text));
  return text ? JSON.parse(text) : {};
}

/** Answers a call of the app. Returns false for a path that is no call. */
export async function answer(
  request: IncomingMessage,
  response: ServerResponse,
  accountOf: (token: string) => Account | undefined,
) {
  // Only the first slash goes: the upload's path begins with another one.
  const [path = '', search = ''] = (request.url ?? '').replace('/', '').split('?');
  const name = `${request.method} ${path}`;
  const route = routes.get(name);
  const isCall = /^(rest|\/zuul)\//.test(path);
  if (!route && !isCall && !path.startsWith('demo/')) return false;
  const send = (http: number, reply: unknown) =>
    response.writeHead(http, { 'content-type': 'application/json' }).end(toJson(reply));

  response.setHeader('access-control-allow-origin', '*');
  response.setHeader('access-control-allow-headers', '*');
  if (request.method === 'OPTIONS') return response.writeHead(204).end();

  if (!route) {
    console.error(`No such call: ${name}`);
    return send(404, { msg: `No such call: ${name}` });
  }
  const body = await bodyOf(request);
  const planned = path.startsWith('demo/') ? undefined : takeAnswer(name);
  if (planned?.delay) await wait(planned.delay);
  if (planned?.http) return send(planned.http, { msg: planned.message });
  if (planned?.status !== undefined || planned?.object !== undefined)
    return send(200, { status: 0, message: '', ...planned });

  // Only calls need a proof: web pages are opened by browsers and frames.
  if (isCall && !isFromApp(request)) return send(403, { msg: 'The proof is missing or wrong.' });
  const token = String(request.headers['x-access-token'] ?? '');
  const user = accountOf(token);
  if (route.needsSession && !user) return send(401, { msg: '登录已过期，请重新登录' });
  try {
    const query = new Proxy(Object.fromEntries(new URLSearchParams(search)), {
      get: (values, field) => values[String(field)] ?? '',
    });
    // A route that needs no session does not read its user.
    const root = `http://${request.headers.host}/`;
    const result = await route.handler({ body, query, token, root, user: user as Account });
    if (result instanceof Content)
      return response.writeHead(200, { 'content-type': result.type }).end(result.body);
    return send(200, result instanceof Outcome ? result : { status: 0, message: '', object: result });
  } catch (fault) {
    if (fault instanceof Refusal) return send(200, { status: fault.status, message: fault.message });
    console.error(name, fault);
    return send(500, { msg: String(fault) });
  }
}
