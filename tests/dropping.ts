import type { Page } from '@playwright/test';

/**
 * Hides the page, as when another app comes to the front. The page gets no later `visibilitychange`, because a phone
 * may drop a hidden page without one.
 */
export async function hide(page: Page): Promise<void> {
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
    addEventListener('visibilitychange', (event) => event.stopImmediatePropagation(), { capture: true });
  });
}

/** Hides the page and loads it again, as when the phone has dropped it before the user comes back. */
export async function drop(page: Page): Promise<void> {
  await hide(page);
  await page.reload();
}
