// Makes or refreshes the shell of a phone around a fresh build: `npm run android` and `npm run ios`.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';

const platform = process.argv[2];
if (parseInt(process.versions.node) < 22) {
  console.error(`"npm run ${platform}" needs Node.js 22 or newer; this is ${process.version}.`);
  process.exit(1);
}
const run = (script, ...options) =>
  execFileSync(process.execPath, [script, ...options], { stdio: 'inherit' });

execFileSync(process.execPath, ['../scripts/install.mjs'], { cwd: 'shell', stdio: 'inherit' });
run('scripts/ng.mjs', 'build');
run('shell/node_modules/@capacitor/cli/bin/capacitor', existsSync(platform) ? 'sync' : 'add', platform);

const { writeSettings } = await import('./settings.mjs');
const settings = JSON.parse(readFileSync('src/settings.json', 'utf8'));
await writeSettings('.', settings);

const pictures = {
  assetPath: 'src/assets/global', // "icon.svg" there
  iconBackgroundColor: '#ff6003',
  iconBackgroundColorDark: '#ff6003',
  splashBackgroundColor: '#f4f5f7',
  splashBackgroundColorDark: '#f4f5f7',
};
run(
  'shell/node_modules/@capacitor/assets/bin/capacitor-assets',
  'generate',
  `--${platform}`,
  ...Object.entries(pictures).map(([option, value]) => `--${option}=${value}`),
);
if (!settings.siteRoot) console.warn('"siteRoot" in src/settings.json is empty: this app finds no servers.');
console.log(`The shell is ready: open "${platform}/" in ${platform === 'ios' ? 'Xcode' : 'Android Studio'}.`);
