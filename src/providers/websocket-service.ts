import { Injectable, inject } from '@angular/core';
import type { Client, IMessage } from '@stomp/stompjs';
import { Observable } from 'rxjs';
import { recordIn } from '@/kit/replies';
import { SysConfigs } from '@/kit/sys-configs';

/** A subscription to one topic, on a connection of its own. */
export interface TopicConnection {
  disconnect(): void;
}

/** Listens to what the servers publish. A lost connection is made again, and `connected` called once more. */
@Injectable({ providedIn: 'root' })
export class WebsocketService {
  private readonly sysConfigs = inject(SysConfigs);
  private stompClient?: TopicConnection;

  connect(
    topic: string,
    connected: (() => void) | undefined,
    received: (message: IMessage) => void,
    base = this.sysConfigs.SERVER_SOCKET,
  ): TopicConnection {
    let client: Client | undefined;
    let closed = false;
    // The protocol's code is loaded when the first topic is asked for.
    void Promise.all([import('@stomp/stompjs'), import('sockjs-client')]).then(([stomp, sockjs]) => {
      if (closed) return;
      const session = new stomp.Client({
        webSocketFactory: () => new sockjs.default(`${base}websocket`) as WebSocket,
        reconnectDelay: 3000,
        reconnectTimeMode: stomp.ReconnectionTimeMode.EXPONENTIAL,
        maxReconnectDelay: 30_000,
        onConnect: () => {
          try {
            connected?.();
            session.subscribe(topic, received);
          } catch (fault) {
            // Topics hold session tokens and stay out of the log.
            console.error('The subscription to a topic failed.', fault);
          }
        },
      });
      client = session;
      session.activate();
    });
    return (this.stompClient = {
      disconnect: () => {
        closed = true;
        void client?.deactivate();
      },
    });
  }

  /** The records that a topic publishes, over a connection that lasts as long as somebody wants them. */
  records<T extends object>(topic: string, connected?: () => void) {
    return new Observable<T>((listener) => {
      const connection = this.connect(topic, connected, ({ body }) => {
        const record = recordIn<T>(body);
        if (record) listener.next(record);
      });
      return () => connection.disconnect();
    });
  }

  /** Closes the newest connection only. */
  disconnect() {
    this.stompClient?.disconnect();
  }
}
