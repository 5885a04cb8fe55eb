import { spawnSync } from 'node:child_process';
import { existsSync } from 'node:fs';

const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable'];
const elsewhere = [
  '/Applications/Google Chrome.app/Contents/MacOS/Google Chrome',
  '/Applications/Chromium.app/Contents/MacOS/Chromium',
  'C:\\Program Files\\Google\\Chrome\\Application\\chrome.exe',
];

/** The path of a Chromium on this machine, or undefined. CHROMIUM names one that stands elsewhere. */
export function findChromium() {
  const onPath = names.flatMap((name) => {
    const { status, stdout } = spawnSync('which', [name], { encoding: 'utf8' });
    return status === 0 ? [stdout.trim()] : [];
  });
  return process.env.CHROMIUM ?? onPath[0] ?? elsewhere.find(existsSync);
}

/** Installs Chromium with apt where it may, and otherwise says what to do. */
export function installChromium() {
  if (findChromium()) return;
  if (process.getuid?.() === 0) {
    spawnSync('apt-get', ['update', '-qq'], { stdio: 'inherit' });
    spawnSync('apt-get', ['install', '-y', '-qq', 'chromium'], { stdio: 'inherit' });
  }
  if (findChromium()) return;
  console.error('"npm test" needs a browser: install Chromium or Google Chrome, or name one in CHROMIUM.');
  process.exit(1);
}
