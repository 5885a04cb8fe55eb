import { defineConfig, devices } from '@playwright/test';
import { findChromium } from './scripts/chromium.mjs';

export default defineConfig({
  testDir: 'e2e',
  globalSetup: './e2e/bundle-server.ts',
  fullyParallel: true,
  workers: '100%',
  // Every step has ten seconds: a walk that hangs ends by itself, and one on a busy machine does not.
  timeout: 60_000,
  expect: { timeout: 10_000 },
  reporter: 'list',
  use: {
    viewport: { width: 375, height: 812 },
    hasTouch: true,
    locale: 'zh-CN',
    timezoneId: 'Asia/Shanghai',
    // The app stands still then. A walk about motion says 'no-preference'.
    contextOptions: { reducedMotion: 'reduce' },
    actionTimeout: 10_000,
    launchOptions: { executablePath: findChromium() },
    screenshot: 'only-on-failure',
  },
  projects: [
    { name: 'android' },
    // The framework moves pages and takes taps otherwise there.
    { name: 'iphone', grep: /@iphone/, use: { userAgent: devices['iPhone 15'].userAgent } },
  ],
});
