import { createReadStream } from 'node:fs';
import { stat } from 'node:fs/promises';
import { IncomingMessage, ServerResponse, createServer } from 'node:http';
import { AddressInfo } from 'node:net';
import { extname, join, normalize } from 'node:path';
import { fileURLToPath } from 'node:url';
import { accountOf, demoAccounts } from './accounts';
import './bills';
import './card-applications';
import { demoCode } from './captcha';
import './check-out';
import './dictionary';
import './door-locks';
import './files';
import './home';
import './messages';
import './meters';
import './orders';
import './organisation';
import './parking-cards';
import './parking-coupons';
import './payment-app';
import './registration';
import './release';
import './tenancies';
import { answer } from './platform';
import { serveTopics } from './topics';

/** Serves the built app and a small stand-in for the platform behind it, to this machine only. */
const app = fileURLToPath(new URL('../dist/', import.meta.url));
const types: Record<string, string> = {
  '.html': 'text/html; charset=utf-8',
  '.js': 'text/javascript; charset=utf-8',
  '.css': 'text/css; charset=utf-8',
  '.svg': 'image/svg+xml',
  '.png': 'image/png',
  '.json': 'application/json',
  '.txt': 'text/plain; charset=utf-8',
};

async function serveFile(request: IncomingMessage, response: ServerResponse) {
  const path = normalize(decodeURIComponent((request.url ?? '/').split('?')[0] ?? '/'));
  const file = join(app, path.endsWith('/') ? `${path}index.html` : path);
  const found = file.startsWith(app) && (await stat(file).catch(() => undefined))?.isFile();
  if (!found) return response.writeHead(404).end(`Not found: ${path}`);
  response.writeHead(200, {
    'content-type': types[extname(file)] ?? 'application/octet-stream',
    // Built files carry a hash in their names; the page that names them does not.
    'cache-control': /-[A-Z0-9]{8}\./.test(file) ? 'max-age=31536000, immutable' : 'no-cache',
  });
  return createReadStream(file).pipe(response);
}

const server = createServer((request, response) => {
  answer(request, response, accountOf)
    .then((answered) => answered || serveFile(request, response))
    .catch((fault: unknown) => {
      console.error(fault);
      response.destroy();
    });
});
serveTopics(server);

function listen(port: number) {
  server.once('error', (fault: NodeJS.ErrnoException) => {
    if (fault.code !== 'EADDRINUSE') throw fault;
    console.log(`Port ${port} is taken, trying the next one.`);
    listen(port + 1);
  });
  server.listen(port, 'localhost');
}

server.on('listening', () => {
  const { port } = server.address() as AddressInfo;
  console.log(`\nThe app is at http://localhost:${port}/\n\nDemo accounts, all with the password 123456:`);
  for (const [kind, phoneNo] of Object.entries(demoAccounts)) console.log(`  ${phoneNo}  ${kind}`);
  console.log(`\nThe code of every text message is ${demoCode}.`);
});
listen(Number(process.env['PORT'] ?? 4200));
