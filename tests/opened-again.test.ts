import type { Page } from '@playwright/test';
import { expect, expectToast, signIn, test } from './fixture';

test.use({ serviceWorkers: 'allow' });

/** Opens the app as a signed-in user, and closes it once all its files lie on the phone. */
async function firstVisit(page: Page, open: () => Promise<void>): Promise<void> {
  await page.clock.install();
  await open();
  await expect(page.getByRole('tab', { name: 'Status' })).toBeVisible();
  await page.clock.runFor(11_000);
  const missing = () =>
    page.evaluate(async () => {
      const { hashTable } = await (await fetch('/ngsw.json')).json();
      const kept = await Promise.all(Object.keys(hashTable).map((file) => caches.match(file)));
      return kept.filter((file) => !file).length;
    });
  await expect.poll(missing, { timeout: 200_000 }).toBe(0);
  await page.close();
}

test('without a connection the app opens, and comes to life when there is one', async ({
  page,
  world,
  context,
}) => {
  await firstVisit(page, () => signIn(page, world, 'shopper'));
  await context.setOffline(true);
  const again = await context.newPage();
  await again.goto('/');
  await expectToast(again, 'Please Check Your Internet Connection');
  await expect(again.getByRole('status')).toContainText('internet connection');
  await again.getByRole('tab', { name: 'Status' }).click();
  await expect(again.getByRole('button', { name: 'Try Again' })).toBeVisible();
  await again.getByRole('tab', { name: 'Map' }).click();
  await context.setOffline(false);
  await expect(again.locator('[src*="-dot.png"]').first()).toBeVisible();
});

test('what a new build changes shows at the next start, be it only a picture', async ({
  page,
  world,
  context,
}) => {
  await firstVisit(page, () => signIn(page, world, 'shopper'));
  await context.route('/ngsw.json', async (route) => {
    const response = await route.fetch();
    const list = await response.json();
    list.hashTable['/assets/icont.png'] = 'another one';
    await route.fulfill({ response, json: list });
  });
  await context.route('/assets/icont.png', (route) => route.fulfill({ path: 'assets/imgs/img_na.png' }));
  const again = await context.newPage();
  await again.goto('/');
  await expect(again.locator('#splash img')).toHaveJSProperty('naturalWidth', 400);
});
