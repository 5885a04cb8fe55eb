import { Injectable, inject } from '@angular/core';
import type { Client, IMessage } from '@stomp/stompjs';
import { Observable, defer, retry, shareReplay, switchMap } from 'rxjs';
import { recordIn } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

export interface TopicConnection {
  disconnect(): void;
}

/** Listens to what the servers publish, over one connection for all topics: a browser allows only a few. */
@Injectable({ providedIn: 'root' })
export class WebsocketService {
  private readonly address = `${inject(SysConfigs).SERVER_SOCKET}websocket`;
  /** The connection, whenever it stands anew. It is opened for the first listener and closed after the last one. */
  private readonly sessions = defer(() =>
    // The protocol's code is loaded when the first topic is asked for.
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

  /** Listens to a topic. After a lost connection `connected` is called once more, and the topic goes on. */
  connect(
    topic: string,
    connected: (() => void) | undefined,
    received: (message: IMessage) => void,
  ): TopicConnection {
    let subscription: { unsubscribe(): void } | undefined;
    const listening = this.sessions.subscribe((session) => {
      // While a lost connection is being made again there is nothing to subscribe to yet.
      if (!session.connected) return;
      try {
        connected?.();
        subscription = session.subscribe(topic, received);
      } catch (fault) {
        // Topics hold session tokens and stay out of the log.
        console.error('The subscription to a topic failed.', fault);
      }
    });
    return {
      disconnect: () => {
        subscription?.unsubscribe();
        listening.unsubscribe();
      },
    };
  }

  /** The records that a topic publishes, for as long as somebody wants them. */
  records<T extends object>(topic: string, connected?: () => void) {
    return new Observable<T>((listener) => {
      const connection = this.connect(topic, connected, ({ body }) => {
        const record = recordIn<T>(body);
        if (record) listener.next(record);
      });
      return () => connection.disconnect();
    });
  }
}
