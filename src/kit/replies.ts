import { HttpContext, HttpContextToken } from '@angular/common/http';
import { Observable, defaultIfEmpty, filter, map } from 'rxjs';

/** The body of every reply. */
export interface ReplyEnvelope<T = unknown> {
  /**
   * 0 is success; 500, 700, 800 and 888 never get past the interceptor unless a call asks for them. NaN where the
   * server said nothing: what was sent may have come to something all the same.
   */
  status: number;
  message?: string | null;
  /** Undefined for "nothing", in whatever way a server writes that. */
  object?: T;
}

/** What a list is narrowed by. A field is null after its filter was emptied. */
export type FilterMap<Fields> = { [Key in keyof Fields]?: Fields[Key] | null };

/** Which rows of a list are asked for; pages count from 1. */
export interface PageRequest {
  page: number;
  /** Empty when the server decides. */
  pageSize: number | '';
  /** Whether somebody reads on meanwhile: the app then stays uncovered. `ServerCalls` keeps it from the server. */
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

/** The options of a call that leaves the app uncovered. The servers read the header, too. */
export const silent = { headers: { 'is-not-loading': 'true' } };

export const isUntold = new HttpContextToken(() => false);
/** The options of a call whose failure nobody is told of, as when the app makes it again and again by itself. */
export const untold = { context: new HttpContext().set(isUntold, true) };

/** Passes on what a successful reply carries, undefined for nothing. Any other reply ends without a value. */
export const successful =
  <T>() =>
  (replies: Observable<ReplyEnvelope<T>>) =>
    replies.pipe(
      filter(({ status }) => status === 0),
      map(({ object }) => object),
    );

/** The same for what a page can do without. A failed call gives undefined, too, so that no older value stays. */
export const orNothing = <T>(replies: Observable<ReplyEnvelope<T>>) =>
  replies.pipe(successful(), defaultIfEmpty(undefined));

/** The rows that a field of a record holds: none where a server wrote something else for "nothing". */
export const rowsIn = <Row>(field: readonly Row[] | null | undefined): readonly Row[] =>
  Array.isArray(field) ? field : [];

/** A list that comes all at once, as the only page of one that grows. */
export function asOnePage<Row>({
  object,
  ...reply
}: ReplyEnvelope<readonly Row[] | null>): ReplyEnvelope<ListReply<Row>> {
  const collection = [...rowsIn(object)];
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

/** The reply to a deletion that counts what it left: only the number 0 says that the record is gone. */
export const allGone = (reply: ReplyEnvelope<number>) => ({ ...reply, object: reply.object === 0 });
