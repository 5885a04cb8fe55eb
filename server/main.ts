import { readdirSync } from 'node:fs';
import { readFile } from 'node:fs/promises';
import { IncomingMessage, ServerResponse, createServer } from 'node:http';
import { AddressInfo } from 'node:net';
import { basename, extname, join, normalize } from 'node:path';
import { fileURLToPath } from 'node:url';
import { accountOf, accounts } from './accounts';
import { demoCode } from './captcha';
import { answer } from './platform';
import { serveTopics } from './topics';

/** Serves the built app and a small stand-in for the platform behind it, to this machine only. */
const app = fileURLToPath(new URL('../dist/', import.meta.url));
const project = fileURLToPath(new URL('../', import.meta.url));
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
  // The gallery of shared parts is built beside the app, which phones carry without it.
  const folder = path.startsWith('/gallery/') ? project : app;
  const file = join(folder, path.endsWith('/') ? `${path}index.html` : path);
  const content = file.startsWith(folder) && (await readFile(file).catch(() => undefined));
  if (!content) return response.writeHead(404).end(`Not found: ${path}`);
  response.writeHead(200, {
    'content-type': types[extname(file)] ?? 'application/octet-stream',
    // Built files carry a hash in their names; the page that names them does not.
    'cache-control': /(chunk|main|styles|media.+)-[\w-]{8}\.\w+$/.test(path)
      ? 'max-age=31536000, immutable'
      : 'no-cache',
  });
  return response.end(content);
}

// Each file there registers its calls when it is loaded.
for (const file of readdirSync(new URL('features', import.meta.url)))
  await import(`./features/${basename(file, '.ts')}.ts`);

// Idle connections stay open for a minute: a request that meets a closing one would fail.
const server = createServer({ keepAliveTimeout: 60_000 }, (request, response) => {
  answer(request, response, accountOf)
    .then((answered) => answered || serveFile(request, response))
    .catch((fault: unknown) => {
      // An address or a body that cannot be read.
      if (fault instanceof URIError || fault instanceof SyntaxError)
        return response.writeHead(400).end(String(fault));
      console.error(fault);
      return response.destroy();
    });
});
serveTopics(server);

function listen(port: number) {
  server.once('error', (fault: NodeJS.ErrnoException) => {
    if (fault.code !== 'EADDRINUSE') throw fault;
    console.log(`Port ${port} is taken, trying the next one.`);
    listen(port + 1);
  });
  server.listen(port, '127.0.0.1');
}

server.on('listening', () => {
  const { port } = server.address() as AddressInfo;
  const address = `http://localhost:${port}/`;
  console.log(`
The app is at ${address}
Once its agreement has been accepted, two more addresses open:
  ${address}#/home            the room finder, also for visitors
  ${address}#/company-manage  the companies' side, for who has signed in

Demo accounts, all with the password 123456:`);
  for (const [phoneNo, { role }] of accounts) console.log(`  ${phoneNo}  ${role}`);
  console.log(`\nThe code of every text message is ${demoCode}.`);
});
listen(Number(process.env['PORT'] ?? 4200));
