/*
 * Speaks the small part of STOMP that subscriptions need, over SockJS connections. Incoming text
 * goes to `receive`, which records or removes subscriptions in the shared `listeners` map, and
 * `publish` writes a message to the connections found there. Nothing is queued: a topic without
 * listeners loses its message.
 */
import { Server } from 'node:http';
import sockjs, { Connection } from 'sockjs';
import { onAnyone } from './platform';

/** The subscriptions to each topic, with the connection of each subscriber. */
const listeners = new Map<string, { id: string; connection: Connection }[]>();

const frame = (command: string, headers: Record<string, string>, body = '') =>
  `${command}\n${Object.entries(headers)
    .map(([name, value]) => `${name}:${value}\n`)
    .join('')}\n${body}\0`;

/** Sends a message to everyone who listens to a topic at this moment. */
export function publish(topic: string, message: unknown) {
  // Text is sent as it is; anything else becomes JSON.
  const body = typeof message === 'string' ? message : JSON.stringify(message);
  for (const { id, connection } of listeners.get(topic) ?? []) {
    const headers = { destination: topic, subscription: id, 'message-id': String(Date.now()) };
    connection.write(frame('MESSAGE', headers, body));
  }
}

onAnyone<{ topic: string; message: unknown }>('POST demo/publish', ({ body }) =>
  publish(body.topic, body.message),
);
// Topics stay in the map with an empty list after their last subscriber has gone, so those are
// left out.
onAnyone('GET demo/listeners', () =>
  [...listeners].filter(([, list]) => list.length).map(([topic]) => topic),
);

function receive(connection: Connection, text: string) {
  const [head = ''] = text.split('\n\n');
  const [command, ...lines] = head.trim().split('\n');
  // Splits at the first colon only: "destination:a:b" gives "destination" and "a:b".
  const headers = Object.fromEntries(lines.map((line) => line.trim().split(/:(.*)/s, 2)));
  if (command === 'CONNECT' || command === 'STOMP')
    connection.write(frame('CONNECTED', { version: '1.2', 'heart-beat': '0,0' }));
  if (command === 'SUBSCRIBE')
    listeners.set(headers.destination, [
      ...(listeners.get(headers.destination) ?? []),
      { id: headers.id, connection },
    ]);
  if (command === 'UNSUBSCRIBE') forget(connection, headers.id);
  // Closing fires the "close" event, whose handler drops the remaining subscriptions.
  if (command === 'DISCONNECT') connection.close();
}

/** Ends one subscription of a connection, or all of them. */
function forget(connection: Connection, id?: string) {
  // Subscription ids are chosen by each client and may repeat between connections, so the
  // connection is compared as well. Without an id, everything of that connection goes.
  for (const [topic, list] of listeners)
    listeners.set(
      topic,
      list.filter((listener) => listener.connection !== connection || (id && listener.id !== id)),
    );
}

/** Serves the topics at "websocket", over whatever transport the app can get. */
export function serveTopics(server: Server) {
  const topics = sockjs.createServer({ prefix: '/websocket', log: () => undefined });
  topics.on('connection', (connection) => {
    connection.on('data', (message: unknown) => {
      if (typeof message === 'string') receive(connection, message);
    });
    connection.on('close', () => forget(connection));
  });
  topics.installHandlers(server);
}
