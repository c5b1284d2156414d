import type { BrowserContext, Page } from '@playwright/test';
import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { button, expect, expectToast, signIn, test } from './fixture';

test.use({ serviceWorkers: 'allow' });

/** Opens the app as a signed-in user, and closes it once all its files lie on the phone. */
async function firstVisit(page: Page, open: () => Promise<void>): Promise<void> {
  await page.clock.install();
  await open();
  await expect(page.getByRole('tab', { name: 'Status' })).toBeVisible();
  await page.clock.runFor(11_000);
  await keepsLatest(page);
  await page.close();
}

/** Waits until the phone has the whole build that the server has now. */
async function keepsLatest(page: Page): Promise<void> {
  // The list is the last that the phone takes in.
  const isKept = () =>
    page.evaluate(async () => {
      const kept = await caches.match('/files.json');
      return (await kept?.text()) === (await (await fetch('/files.json')).text());
    });
  await expect.poll(isKept, { timeout: 200_000 }).toBe(true);
}

/** From now on the server has a build with another splash picture. */
async function newBuild(context: BrowserContext, path: string): Promise<void> {
  const mark = createHash('sha1')
    .update(await readFile(path))
    .digest('hex');
  await context.route('/files.json', async (route) => {
    const response = await route.fetch();
    const list = await response.json();
    list['/assets/icont.png'] = mark;
    await route.fulfill({ response, json: list });
  });
  await context.route('/assets/icont.png', (route) => route.fulfill({ path }));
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

  await again.goBack();
  await button(again, 'Exit').click();
  await button(again, 'Open KeluApp').click();
  await expect(again.getByRole('status')).toContainText('internet connection');
  await context.setOffline(false);
  await expect(again.locator('[src*="-dot.png"]').first()).toBeVisible();
});

test('what a new build changes shows at the next start, also beside a page that stays open', async ({
  page,
  world,
  context,
}) => {
  await firstVisit(page, () => signIn(page, world, 'shopper'));
  const beside = await context.newPage();
  await beside.goto('/');
  const start = async (width: number) => {
    const again = await context.newPage();
    await again.goto('/');
    await expect(again.locator('#splash img')).toHaveJSProperty('naturalWidth', width);
    await expect(again.getByRole('tab', { name: 'Status' })).toBeVisible();
    await again.close();
  };
  await newBuild(context, 'assets/imgs/img_na.png');
  await start(400);
  await keepsLatest(beside);
  await newBuild(context, 'assets/icon/icon.png');
  await start(512);
  await keepsLatest(beside);
  await context.setOffline(true);
  await start(512);
});
