// Runs the Angular CLI with two changes that make the app start sooner, and one that makes it safer.
import { readFileSync, writeFileSync } from 'node:fs';

// Packs the code into fewer files.
process.env.NG_BUILD_OPTIMIZE_CHUNKS = '1';

// With Angular's content security policy a script loads the app's code, so that browsers find the file late. This link
// lets them load it at once.
process.on('exit', (failed) => {
  if (failed) return;
  let page = readFileSync('dist/index.html', 'utf8');
  // Only the map service uses `eval`.
  const { mapScript } = JSON.parse(readFileSync('src/settings.json', 'utf8'));
  if (!mapScript) page = page.replace(" 'unsafe-eval'", '');
  const [, code] = /\['(main-[^']+)', 'module'/.exec(page);
  writeFileSync('dist/index.html', page.replace(/<base .*?>/, `$&<link rel="modulepreload" href="${code}">`));
});

await import('@angular/cli/bin/ng.js');
