/*
 * Checks that the app starts, and lets a user sign in, when `localStorage` holds broken data, is
 * full or is switched off. Two tables each yield one test per row, and an init script sets up the
 * state because it runs before the page's own code. The last test instead fills the real storage
 * and then opens the app twice.
 */
import type { Page } from '@playwright/test';
import { expect, expectToast, test } from './fixture';
import { textField } from './forms';

/**
 * The first 9 characters are `{"ctgrys"`, which is not valid JSON, so the row with the cut-off
 * category fails at parsing.
 */
const category = JSON.stringify({ ctgrys: '1', ppl: '', mgsphn: '9000000001' });

/** Broken sign-ins that may be stored after a crash, an update or a clean-up. */
const unreadable: [what: string, category: string, user: string][] = [
  ['a category that is cut off', category.slice(0, 9), '{}'],
  ['a category that nobody knows', '{"ctgrys":"9","ppl":""}', '{}'],
  ['a user that is cut off', category, '{"userData":{"userid'],
  ['a category without its user', category, 'null'],
];
for (const [what, category, user] of unreadable) {
  test(`${what} counts as signed out`, async ({ page }) => {
    // The function runs in the browser and can't see the test's variables, so both strings are
    // handed over as one array. `introShown` keeps the intro from opening in place of `/frnt`.
    await page.addInitScript(
      ([category, user]) =>
        Object.assign(localStorage, { ctgryDetails: category, userData: user, introShown: true }),
      [category, user],
    );
    await page.goto('/');
    await expect(page).toHaveURL('/frnt');
    await expect(page.getByRole('button', { name: 'SHOPS' })).toBeInViewport();
  });
}

const failures: [storage: string, fail: (page: Page) => Promise<unknown>][] = [
  [
    'full',
    (page) =>
      page.addInitScript(() => {
        // Only writing fails in this case; in the next one, merely reading the `localStorage`
        // property throws.
        Storage.prototype.setItem = () => {
          throw new DOMException('Full', 'QuotaExceededError');
        };
      }),
  ],
  [
    'switched off',
    (page) =>
      page.addInitScript(() =>
        Object.defineProperty(globalThis, 'localStorage', {
          get: () => {
            throw new DOMException('Switched off', 'SecurityError');
          },
        }),
      ),
  ],
];
for (const [storage, fail] of failures) {
  test(`with a storage that is ${storage} a user can still sign in, and reads that it will not last`, async ({
    page,
    world,
  }) => {
    // Init scripts affect only later loads, so this has to come before `goto`.
    await fail(page);
    await page.goto('/');
    await page.getByRole('button', { name: 'Skip' }).click();
    await page.getByRole('button', { name: 'SHOPS' }).click();
    await page.getByRole('textbox').fill('9000000001');
    await page.getByRole('button', { name: 'Get OTP' }).click();
    await expect(page).toHaveURL(/otpverify/);
    await textField(page, 'Enter The Verify OTP').fill(world.codeOf('9000000001'));
    await page.getByRole('button', { name: 'Login' }).click();
    await expectToast(page, 'no room to keep you signed in');
    await expect(page.locator('[src*="-dot.png"]').first()).toBeVisible();
  });
}

test('drafts that fill the storage make room for what has to last', async ({ page }) => {
  await page.goto('/assets/closed.html');
  await page.evaluate(() => {
    // Each size from 4194304 characters down to 1 is tried once, and those that don't fit are
    // skipped. Together they exceed 8 million characters, more than the usual limit of about 5
    // million, so hardly any room is left.
    for (let size = 2 ** 22; size >= 1; size /= 2) {
      const draft = { moment: Date.now(), photo: 'x'.repeat(size) };
      try {
        localStorage.setItem(`draft ${size}`, JSON.stringify(draft));
      } catch {
        // A smaller one may fit.
      }
    }
  });
  // The first visit has to store that the intro was shown. If that write found no room, the second
  // visit would end at `/intro` again.
  await page.goto('/');
  await expect(page).toHaveURL('/intro');
  await page.goto('/');
  await expect(page).toHaveURL('/frnt');
});
