import { HttpContext, HttpContextToken } from '@angular/common/http';
import { Observable, filter, map } from 'rxjs';

/** The body of every reply. */
export interface ReplyEnvelope<T = unknown> {
  /** 0 is success; 500, 700, 800 and 888 never get past the interceptor unless a call asks for them. */
  status: number;
  message?: string | null;
  object?: T | null;
}

/** What a list is narrowed by. A field is null after its filter was emptied. */
export type FilterMap<Fields> = { [Key in keyof Fields]?: Fields[Key] | null };

/** Which rows of a list are asked for; pages count from 1. */
export interface PageRequest {
  page: number;
  /** Empty when the server decides. */
  pageSize: number | '';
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

/** Request options of a call that shows no loading overlay. */
export const silent = { headers: { 'is-not-loading': 'true' } };

/** Whether a call is made by itself, again and again: that one of them fails is no news to anybody. */
export const isRepeated = new HttpContextToken(() => false);
export const unheard = { ...silent, context: new HttpContext().set(isRepeated, true) };

/** Servers write "nothing" in many ways. */
const isNothing = (value: unknown): value is null | undefined =>
  value == null ||
  value === '' ||
  (typeof value === 'object' && !Array.isArray(value) && !Object.keys(value).length);

/** Passes on what a successful reply carries, undefined when that is empty, and nothing of any other reply. */
export const successful =
  <T>() =>
  (replies: Observable<ReplyEnvelope<T>>) =>
    replies.pipe(
      filter((reply) => reply.status === 0),
      map(({ object }) => (isNothing(object) ? undefined : object)),
    );

/** The rows that a field of a record holds: none where a server wrote something else for "nothing". */
export const rowsIn = <Row>(field: readonly Row[] | null | undefined): readonly Row[] =>
  Array.isArray(field) ? field : [];

/** A list that comes all at once, as the only page of one that grows. */
export function asOnePage<Row>({ object, ...reply }: ReplyEnvelope<Row[]>): ReplyEnvelope<ListReply<Row>> {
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
