import { HttpClient } from '@angular/common/http';
import { inject } from '@angular/core';
import { Observable, map } from 'rxjs';
import { ReplyEnvelope } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

type Server = Exclude<keyof SysConfigs, 'SERVER_SOCKET' | 'SYSTEM_BASE' | 'SYSTEM_BASE_CN'>;
type Options = Parameters<HttpClient['post']>[2];
type Params = Record<string, string | number | boolean | null | undefined>;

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
    return this.whole(
      this.http.get<ReplyEnvelope<T> | null>(this.address + call, {
        ...options,
        params: known,
      }),
    );
  }

  post<T>(call: string, body: unknown = {}, options: Options = {}) {
    return this.whole(this.http.post<ReplyEnvelope<T> | null>(this.address + call, body, options));
  }

  /** A reply without a body is no success, and nothing that its reader has to look out for. */
  private whole<T>(replies: Observable<ReplyEnvelope<T> | null>): Observable<ReplyEnvelope<T>> {
    return replies.pipe(map((reply) => reply ?? { status: NaN }));
  }
}
