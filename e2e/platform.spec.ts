import { expect, test } from './app';

test('the platform goes on after requests that nobody can read', async ({ app, page }) => {
  const { request } = page;
  expect((await request.get(`${app.address}%`)).status()).toBe(400);
  const headers = { 'content-type': 'application/json' };
  const halfBody = { headers, data: Buffer.from('{"topic":') };
  expect((await request.post(`${app.address}demo/publish`, halfBody)).status()).toBe(400);

  await page.goto(`${app.address}demo/listeners`);
  await page.evaluate(async () => {
    const socket = new WebSocket(`ws://${location.host}/websocket/0/0/websocket`);
    await new Promise((opened) => (socket.onmessage = opened));
    for (const frame of ['[1, null]', '{}', 'no list', '']) socket.send(frame);
    await new Promise((closed) => (socket.onclose = closed));
  });
  expect((await request.get(`${app.address}demo/listeners`)).status()).toBe(200);
});
