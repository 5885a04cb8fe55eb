import { Injectable, inject } from '@angular/core';
import type { Client } from '@stomp/stompjs';
import { Observable, defer, filter, map, retry, shareReplay, switchMap } from 'rxjs';
import { recordIn } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

/** Receives what the servers publish. All topics share one connection, since a browser allows only a few. */
@Injectable({ providedIn: 'root' })
export class WebsocketService {
  private readonly address = `${inject(SysConfigs).SERVER_SOCKET}websocket`;
  /** Emits the client each time it has connected. It connects for the first listener and disconnects after the last. */
  private readonly sessions = defer(() =>
    // The protocol's code is loaded with the first subscription.
    Promise.all([import('@stomp/stompjs'), import('sockjs-client')]),
  ).pipe(
    retry({ delay: 30_000 }),
    switchMap(
      ([stomp, sockjs]) =>
        new Observable<Client>((listener) => {
          const session = new stomp.Client({
            webSocketFactory: () => new sockjs.default(this.address) as WebSocket,
            reconnectDelay: 3000,
            reconnectTimeMode: stomp.ReconnectionTimeMode.EXPONENTIAL,
            maxReconnectDelay: 30_000,
            onConnect: () => listener.next(session),
          });
          session.activate();
          return () => void session.deactivate();
        }),
    ),
    shareReplay({ bufferSize: 1, refCount: true }),
  );

  /** The messages of a topic. `connected` is called before it is subscribed to, and again after a lost connection. */
  messages(topic: string, connected?: () => void) {
    return new Observable<string>((listener) => {
      let subscription: { unsubscribe(): void } | undefined;
      const listening = this.sessions.subscribe((session) => {
        // The client is not connected while it restores a lost connection. It is emitted again after that.
        if (!session.connected) return;
        try {
          connected?.();
          subscription = session.subscribe(topic, ({ body }) => listener.next(body));
        } catch (fault) {
          // Topics hold session tokens and stay out of the log.
          console.error('The subscription to a topic failed.', fault);
        }
      });
      return () => {
        subscription?.unsubscribe();
        listening.unsubscribe();
      };
    });
  }

  /** The records among the messages of a topic. */
  records<T extends object>(topic: string, connected?: () => void) {
    return this.messages(topic, connected).pipe(
      map((body) => recordIn<T>(body)),
      filter((record) => !!record),
    );
  }
}
