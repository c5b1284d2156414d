import { defineConfig } from '@playwright/test';
import { browsers } from './scripts/browser.js';

// For the tests that choose a browser of their own.
Object.assign(process.env, browsers());
// The server's calendar is that of the phones.
process.env['TZ'] = 'Asia/Kolkata';

export default defineConfig({
  testDir: 'tests',
  testMatch: '*.test.ts',
  fullyParallel: true,
  forbidOnly: !!process.env['CI'],
  // A test that fails once and then passes is listed as flaky, for somebody to look at.
  retries: process.env['CI'] ? 1 : 0,
  reporter: [['list']],
  timeout: 60_000,
  expect: { timeout: 10_000 },
  use: {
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
