import { defineConfig } from '@playwright/test';
import { browsers } from './scripts/browser.js';

const found = browsers();
// Only the whole browser has windows.
if (process.argv.some((option) => /^--(headed|debug|ui)$/.test(option)))
  found.CHROMIUM = found.WHOLE_CHROMIUM;
// For the tests that choose a browser of their own, and for the processes that run the tests.
Object.assign(process.env, found);
// The server's calendar is that of the phones.
process.env['TZ'] = 'Asia/Kolkata';

/** What a step may take, in milliseconds. Most take less than a second, but a busy machine has its own pace. */
const step = 30_000;

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.test.ts',
  globalSetup: './tests/build.ts',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  reporter: [['list']],
  // Each step has a limit of its own, so that a busy machine makes a test slow and not red. This one ends what hangs.
  timeout: 600_000,
  expect: { timeout: step, toPass: { timeout: step } },
  use: {
    actionTimeout: step,
    navigationTimeout: step,
    viewport: { width: 390, height: 844 },
    isMobile: true,
    hasTouch: true,
    locale: 'en-IN',
    timezoneId: 'Asia/Kolkata',
    // Every test meets the files of the last build, and waits for no others.
    serviceWorkers: 'block',
    permissions: ['geolocation'],
    geolocation: { latitude: 13.0827, longitude: 80.2707 },
    launchOptions: { executablePath: process.env['CHROMIUM'] },
    // A trace of every test costs as much time as the tests: `--trace on` makes one of the test in question.
    screenshot: 'only-on-failure',
  },
});
