import type { Page } from '@playwright/test';

/** Another app comes in front. What a phone drops then hears nothing more. */
export async function hide(page: Page): Promise<void> {
  await page.evaluate(() => {
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
    addEventListener('visibilitychange', (event) => event.stopImmediatePropagation(), { capture: true });
  });
}

/** The phone has dropped the page by the time the user comes back. */
export async function drop(page: Page): Promise<void> {
  await hide(page);
  await page.reload();
}
