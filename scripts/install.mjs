// Installs what is missing before any other script runs: the packages, and for the tests a browser.
import { execSync } from 'node:child_process';
import { existsSync, statSync } from 'node:fs';
import { installChromium } from './chromium.mjs';

const installed = 'node_modules/.package-lock.json';
if (!existsSync(installed) || statSync(installed).mtimeMs < statSync('package-lock.json').mtimeMs)
  execSync('npm ci --no-audit --no-fund', { stdio: 'inherit' });
if (process.argv.includes('--browser')) installChromium();
