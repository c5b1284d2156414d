import type { Page } from '@playwright/test';
import type { Steering } from '../server/maps/services';
import { expect, test } from './fixture';

const address = (page: Page) => page.locator('#ping_query');
const getAddress = (page: Page) => page.getByRole('button', { name: 'Get Address' });
const ownPosition = (page: Page) => page.getByRole('button', { name: 'Your Location', exact: true });
const loader = (page: Page) => page.locator('ion-loading');

async function open(page: Page): Promise<void> {
  await page.goto('/pinglocation');
  await expect(address(page)).toContainText('Chennai');
  await expect(loader(page)).toHaveCount(0);
}

async function drag(page: Page): Promise<void> {
  await page.mouse.move(250, 500);
  await page.mouse.down();
  await page.mouse.move(150, 350, { steps: 5 });
  await page.mouse.up();
}

/** A test decides by `keluMaps` what the map library answers from then on. */
type Steered = typeof globalThis & { keluMaps: Steering };

test('a place without an address keeps nothing of the place before', async ({ page }) => {
  await open(page);
  await page.evaluate(() => {
    (globalThis as Steered).keluMaps = { geocode: () => 'ZERO_RESULTS' };
  });
  await drag(page);
  await expect(address(page)).toHaveText('Your Location');
  await expect(loader(page)).toHaveCount(0);
  await getAddress(page).click();
  await expect(page.getByRole('alertdialog')).toContainText("We can't able to get your address");
});

test('an address that comes late is not shown for another place', async ({ page }) => {
  await page.clock.install();
  await open(page);
  const before = await address(page).innerText();
  await page.evaluate(() => {
    (globalThis as Steered).keluMaps = { delay: 60_000 };
  });
  await drag(page);
  await expect(loader(page)).toBeVisible();
  await page.clock.runFor(45_000);
  await expect(loader(page)).toHaveCount(0);
  await page.evaluate(() => {
    (globalThis as Steered).keluMaps = {};
  });
  await drag(page);
  await expect(address(page)).toContainText('Chennai');
  const latest = await address(page).innerText();
  expect(latest).not.toBe(before);
  await page.clock.runFor(30_000);
  await expect(address(page)).toHaveText(latest);
});

test('the place search lists what fits the latest text', async ({ page }) => {
  await open(page);
  await address(page).click();
  const bar = page.getByRole('searchbox');
  const rows = page.locator('ion-modal ion-item');
  await bar.fill('Chennai');
  await expect(rows).not.toHaveCount(0);
  await page.evaluate(() => {
    const delay = (request: object) => ('input' in request && request.input === 'Delhi' ? 1500 : 50);
    (globalThis as Steered).keluMaps = { delay };
  });
  await bar.fill('Delhi');
  await bar.fill('Mumbai');
  await expect(rows.first()).toContainText('Mumbai');
  await page.waitForTimeout(2000);
  await expect(rows.filter({ hasText: 'Delhi' })).toHaveCount(0);
  await bar.fill('Delhi');
  await bar.fill('');
  await expect(rows).toHaveCount(0);
  await page.waitForTimeout(2000);
  await expect(rows).toHaveCount(0);
});

test.describe('without a position', () => {
  test('switched off: the alert starts again', async ({ page, context }) => {
    await context.setGeolocation(null);
    await page.goto('/pinglocation');
    const alert = page.getByRole('alertdialog', { name: 'GPS turned off' });
    await expect(alert).toBeVisible();
    await expect(loader(page)).toHaveCount(0);
    await context.setGeolocation({ latitude: 19.076, longitude: 72.8777 });
    await alert.getByRole('button', { name: 'TURN ON GPS' }).click();
    await expect(address(page)).toContainText('Mumbai');
  });

  test('refused: there is no map until the location button is allowed to find the phone', async ({
    page,
    context,
  }) => {
    await context.clearPermissions();
    await page.goto('/pinglocation');
    await expect(page.getByText('The map could not be opened.')).toBeVisible();
    await getAddress(page).click();
    await expect(page.getByText('Location Loading... Please wait!!')).toBeVisible();
    await context.grantPermissions(['geolocation']);
    await ownPosition(page).click();
    await expect(address(page)).toContainText('Chennai');
  });
});

test('a map library that cannot be loaded is asked for again', async ({ page }) => {
  await page.route('**/maps/api/js*', (route) => route.abort(), { times: 1 });
  await page.goto('/pinglocation');
  await expect(page.getByText('The map could not be opened.')).toBeVisible();
  await expect(loader(page)).toHaveCount(0);
  await ownPosition(page).click();
  await expect(address(page)).toContainText('Chennai');
});
