import { type Page, chromium } from '@playwright/test';
import { expect, test as base, watch } from './fixture';

/**
 * Runs a test in the full browser, because the headless shell has no notifications and ignores the swipe that goes
 * back.
 */
export const test = base.extend<{ page: Page }>({
  page: async ({ server }, use) => {
    const browser = await chromium.launch({ executablePath: process.env['WHOLE_CHROMIUM'] });
    const context = await browser.newContext({
      baseURL: server.address,
      viewport: { width: 390, height: 844 },
      isMobile: true,
      hasTouch: true,
      permissions: ['geolocation', 'notifications'],
      serviceWorkers: 'allow',
      geolocation: { latitude: 13.0827, longitude: 80.2707 },
    });
    const failures = await watch(context);
    await use(await context.newPage());
    await browser.close();
    expect(failures, 'errors on the pages').toEqual([]);
  },
});
