import { HttpContext, HttpContextToken } from '@angular/common/http';
import { Observable, defaultIfEmpty, filter, map } from 'rxjs';

export interface Success<T> {
  status: 0;
  message?: string | null;
  object: T;
}

/** Any other reply. Its status is null here, or undefined where the server did not say what has come of the request. */
interface Refusal {
  status: null | undefined;
  message?: string | null;
}

/** The compiler allows reading `object` only after a check of the status, as `successful` and `accepted()` do it. */
export type Reply<T> = Success<T> | Refusal;

/** The reply to a call that changes nothing. Only the operators for such calls take it. */
export type LookUp<T> = Reply<T> & { changes?: undefined };

/** The same from `ServerCalls`: `object` is undefined where the server sent null, an empty text or an empty object. */
export type ReplyEnvelope<T = unknown> = LookUp<T | undefined>;

/** The reply to a call that changes something. Only `accepted()` takes it. */
export type Outcome<T = unknown> = Reply<T> & { changes: true };

/** What a list is narrowed by. A field is null after its filter was emptied. */
export type FilterMap<Fields> = { [Key in keyof Fields]?: Fields[Key] | null };

/** Which rows of a list are asked for; pages count from 1. */
export interface PageRequest {
  page: number;
  /** Empty when the server decides. */
  pageSize: number | '';
  /** Whether the rows load without the loading overlay. `ServerCalls` does not send this field. */
  silently?: boolean;
}

/** The request of a list. Park mall, tasks and rewards count their pages in `pageNum`. */
export interface ListFilter<Fields extends object = Record<string, unknown>> extends Partial<PageRequest> {
  pageNum?: number;
  sort?: string;
  dir?: 'desc' | 'asc' | 'DESC' | 'ASC';
  map?: FilterMap<Fields>;
}

export interface ListReply<Row> {
  collection: Row[] | null;
  totalSize: number;
}

/** The options of a call without the loading overlay. The servers read the header, too. */
export const silent = { headers: { 'is-not-loading': 'true' } };

export const isUntold = new HttpContextToken(() => false);
/** The options of a call whose failure shows no alert, as when the app repeats it by itself. */
export const untold = { context: new HttpContext().set(isUntold, true) };

/** Emits the `object` of a successful reply. Any other reply emits nothing. */
export const successful = <T>(replies: Observable<LookUp<T>>) =>
  replies.pipe(
    filter((reply) => reply.status === 0),
    map(({ object }) => object),
  );

/** The same for data that is optional: a failed call emits undefined, so that the page does not keep an older value. */
export const orNothing = <T>(replies: Observable<LookUp<T>>) =>
  replies.pipe(successful, defaultIfEmpty(undefined));

/**
 * For look-ups that often find nothing, such as a discount. Some servers say so with a status of its own: any reply that
 * is not successful emits undefined. A call whose failure was already shown still emits nothing.
 */
export const ifAny = <T>(replies: Observable<LookUp<T>>) =>
  replies.pipe(map((reply) => (reply.status === 0 ? reply.object : undefined)));

/** The rows that a field of a record holds: none where a server wrote something else for "nothing". */
export const rowsIn = <Row>(field: readonly Row[] | null | undefined): readonly Row[] =>
  Array.isArray(field) ? field : [];

/** The reply of a list that has a single page, for rows that come all at once. */
export function onePage<Row>(rows: readonly Row[] | null | undefined): Success<ListReply<Row>> {
  const collection = [...rowsIn(rows)];
  return { status: 0, object: { collection, totalSize: collection.length } };
}

/** Reads the record in the text of a message. Returns undefined where there is none. */
export function recordIn<T extends object>(body: string): T | undefined {
  try {
    const record: unknown = JSON.parse(body);
    return record && typeof record === 'object' ? (record as T) : undefined;
  } catch {
    return undefined;
  }
}

/**
 * For calls that are of no use without their `object`: a success that lacks it counts as a reply without a status. Its
 * message stays, since some servers say there why they made no order.
 */
export function withObject<T, Kind>(reply: Reply<T> & Kind): Reply<NonNullable<T>> & Kind {
  if (reply.status !== 0) return reply;
  const { object } = reply;
  return object == null ? { ...reply, status: undefined } : { ...reply, object };
}

/** The same for orders and other records to be paid, which also need an id. */
export const withId = <T extends { id?: string | null }, Kind>(reply: Reply<T | undefined> & Kind) =>
  withObject(reply.status === 0 && !reply.object?.id ? { ...reply, object: undefined } : reply);

/** For deletions that answer with the number of records left: `object` becomes whether that is 0. */
export const allGone = (outcome: Outcome<number | undefined>): Outcome<boolean> =>
  outcome.status === 0 ? { ...outcome, object: outcome.object === 0 } : outcome;
