// Makes or refreshes the shell of a phone around a fresh build: `npm run android` and `npm run ios`.
import { execFileSync } from 'node:child_process';
import { existsSync, readFileSync, rmSync } from 'node:fs';
import { resolve } from 'node:path';

const platform = process.argv[2];
if (parseInt(process.versions.node) < 22) {
  console.error(`"npm run ${platform}" needs Node.js 22 or newer; this is ${process.version}.`);
  process.exit(1);
}
const run = (script, ...options) =>
  execFileSync(process.execPath, [script, ...options], { stdio: 'inherit' });

for (const cwd of ['.', 'shell'])
  execFileSync(process.execPath, [resolve('scripts/install.mjs')], { cwd, stdio: 'inherit' });

const capacitor = 'shell/node_modules/@capacitor/cli/bin/capacitor';
if (!existsSync(platform)) {
  // Without a build this only lays down the template: CocoaPods can do nothing before the settings are in it.
  rmSync('dist', { recursive: true, force: true });
  run(capacitor, 'add', platform, '--packagemanager', 'CocoaPods');
}
const { writeSettings } = await import('./settings.mjs');
const settings = JSON.parse(readFileSync('src/settings.json', 'utf8'));
await writeSettings('.', settings);
run('scripts/ng.mjs', 'build');
run(capacitor, 'sync', platform);

const pictures = {
  assetPath: 'src/assets/global', // "icon.svg" there
  iconBackgroundColor: '#ff6003',
  iconBackgroundColorDark: '#ff6003',
  splashBackgroundColor: '#f4f5f7',
  splashBackgroundColorDark: '#f4f5f7',
  // One picture serves all iPhones, and the icon has no size of its own.
  ...(platform === 'ios' && { logoSplashTargetWidth: 320 }),
};
run(
  'shell/node_modules/@capacitor/assets/bin/capacitor-assets',
  'generate',
  `--${platform}`,
  ...Object.entries(pictures).map(([option, value]) => `--${option}=${value}`),
);
if (!settings.siteRoot) console.warn('"siteRoot" in src/settings.json is empty: this app finds no servers.');
const [project, program] =
  platform === 'ios' ? ['ios/App/App.xcworkspace', 'Xcode'] : ['android/', 'Android Studio'];
console.log(`The shell is ready: open "${project}" in ${program}.`);
