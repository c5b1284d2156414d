import type { Page } from '@playwright/test';

/**
 * Hides the page, as when another app comes to the front. The page gets no later `visibilitychange`, because a phone
 * may drop a hidden page without one. Gives the local storage as the browser writes it to disk: when the page has lost
 * the focus, and doesn't know yet that it is hidden.
 */
export function hide(page: Page): Promise<Record<string, string>> {
  return page.evaluate(() => {
    dispatchEvent(new Event('blur'));
    const written = { ...localStorage };
    Object.defineProperty(document, 'visibilityState', { value: 'hidden' });
    document.dispatchEvent(new Event('visibilitychange'));
    addEventListener('visibilitychange', (event) => event.stopImmediatePropagation(), { capture: true });
    return written;
  });
}

/**
 * Hides the page and loads it again, as when the phone has ended the browser before the user comes back. Then the
 * session storage is lost. The mark of `signIn` stays there, because the test may have signed out or switched since.
 */
export async function drop(page: Page): Promise<void> {
  const written = await hide(page);
  await page.evaluate((written) => {
    localStorage.clear();
    Object.assign(localStorage, written);
    const { signedIn } = sessionStorage;
    sessionStorage.clear();
    if (signedIn) Object.assign(sessionStorage, { signedIn });
  }, written);
  await page.reload();
}
