import { HttpContext, HttpContextToken } from '@angular/common/http';
import { Observable, defaultIfEmpty, filter, map } from 'rxjs';

export interface Success<T> {
  status: 0;
  message?: string | null;
  /** Undefined where the server sent null, an empty text or an empty object. */
  object?: T;
}

/** A reply with any other status, or with none. */
interface Refusal {
  status: null;
  message?: string | null;
}

/**
 * The reply to a call. The compiler allows reading `object` only after a check for the status 0, as `successful()`,
 * `answered()` and `accepted()` do it.
 */
export type ReplyEnvelope<T = unknown> = Success<T> | Refusal;

/** The reply to a call that changes something. By `changes` the compiler tells it from the reply to a look-up. */
export type Outcome<T = unknown> = ReplyEnvelope<T> & { changes: true };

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

/** Excludes calls that change something, whose refusal has to be shown. */
type LookUp<T> = ReplyEnvelope<T> & { changes?: undefined };

/** Emits the `object` of a successful reply, which may be undefined. Any other reply emits nothing. */
export const successful =
  <T>() =>
  (replies: Observable<LookUp<T>>) =>
    replies.pipe(
      filter((reply) => reply.status === 0),
      map(({ object }) => object),
    );

/** The same for data that is optional: a failed call emits undefined, so that the page does not keep an older value. */
export const orNothing = <T>(replies: Observable<LookUp<T>>) =>
  replies.pipe(successful(), defaultIfEmpty(undefined));

/** The rows that a field of a record holds: none where a server wrote something else for "nothing". */
export const rowsIn = <Row>(field: readonly Row[] | null | undefined): readonly Row[] =>
  Array.isArray(field) ? field : [];

/** A list that comes all at once, as the only page of one that grows. */
export function asOnePage<Row>(reply: ReplyEnvelope<readonly Row[] | null>): ReplyEnvelope<ListReply<Row>> {
  if (reply.status !== 0) return reply;
  const collection = [...rowsIn(reply.object)];
  return { ...reply, object: { collection, totalSize: collection.length } };
}

/** Reads the record that a message carries as text. A body that holds none tells nothing. */
export function recordIn<T extends object>(body: string): T | undefined {
  try {
    const record: unknown = JSON.parse(body);
    return record && typeof record === 'object' ? (record as T) : undefined;
  } catch {
    return undefined;
  }
}

/** For orders to pay: one without its id counts as missing. */
export const withId = <T extends { id?: string | null }>(outcome: Outcome<T>): Outcome<T> =>
  outcome.status === 0 && !outcome.object?.id ? { ...outcome, object: undefined } : outcome;

/** For deletions that answer with the number of records left: `object` becomes whether that is 0. */
export const allGone = (outcome: Outcome<number>): Outcome<boolean> =>
  outcome.status === 0 ? { ...outcome, object: outcome.object === 0 } : outcome;
