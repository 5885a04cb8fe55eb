/*
 * Sends broken requests and socket frames to the demo server, then checks that it still answers.
 */
import { expect, test } from './app';

test('the platform goes on after requests that nobody can read', async ({ app, page }) => {
  // A lone % is no valid escape in an address.
  expect((await fetch(`${app.address}%`)).status).toBe(400);
  const halfBody = { method: 'POST', body: '{"topic":' };
  expect((await fetch(`${app.address}demo/publish`, halfBody)).status).toBe(400);

  await page.goto(`${app.address}demo/listeners`);
  await page.evaluate(async () => {
    const socket = new WebSocket(`ws://${location.host}/websocket/0/0/websocket`);
    // Waits for the server's first message before sending, and later for the socket to close.
    await new Promise((opened) => (socket.onmessage = opened));
    for (const frame of ['[1, null]', '{}', 'no list', '']) socket.send(frame);
    await new Promise((closed) => (socket.onclose = closed));
  });
  expect((await fetch(`${app.address}demo/listeners`)).status).toBe(200);
});
