import { build } from 'esbuild';
import { rm } from 'node:fs/promises';
import { pathToFileURL } from 'node:url';

/** Makes one file of the platform, once for all walks: every walk starts a platform of its own. */
export default async function bundleServer() {
  const outfile = `node_modules/.cache/server-${process.pid}.mjs`;
  await build({
    entryPoints: ['server/main.ts'],
    outfile,
    bundle: true,
    platform: 'node',
    format: 'esm',
    packages: 'external',
    // The server finds its files by this address.
    define: { 'import.meta.url': JSON.stringify(pathToFileURL('server/main.ts')) },
  });
  process.env['SERVER_BUNDLE'] = outfile;
  return () => rm(outfile);
}
