// The Angular CLI as this project uses it, for an app that starts sooner.
import { readFileSync, writeFileSync } from 'node:fs';

// Packs the code into fewer files.
process.env.NG_BUILD_OPTIMIZE_CHUNKS = '1';

// Under the content policy a script loads the app's code, so that browsers learn of that file late. This link names it
// at once.
process.on('exit', (failed) => {
  if (failed) return;
  const page = readFileSync('dist/index.html', 'utf8');
  const [, code] = /\['(main-[^']+)', 'module'/.exec(page);
  writeFileSync('dist/index.html', page.replace(/<base .*?>/, `$&<link rel="modulepreload" href="${code}">`));
});

await import('@angular/cli/bin/ng.js');
