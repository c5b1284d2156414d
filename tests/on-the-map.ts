import type { Locator, Page } from '@playwright/test';
import type { World } from '../server/world';
import { button, expect, loader } from './fixture';
import { answer } from './forms';

/** The tiles in the strip below the map. */
export const tiles = (page: Page) => page.locator('app-strip .tiles').getByRole('button');
export const markers = (page: Page) => page.locator('#map_canvas img[src$="blue-dot.png"]');
export const card = (page: Page) => page.locator('app-map-card');

/** Sets the clock to tomorrow at 5:00. All events of that day are still ahead, and in UTC it is still the day before. */
export function startAtDawn(world: World): void {
  const now = new Date();
  world.ahead = new Date(now).setHours(29, 0, 0, 0) - now.getTime();
}

/** Counts the markers once all of them are drawn, because the map adds them in portions. */
export async function countMarkers(page: Page): Promise<number> {
  let [before, now] = [0, 0];
  const isWhole = async () => {
    [before, now] = [now, await markers(page).count()];
    return now > 0 && now === before;
  };
  await expect.poll(isWhole, { intervals: [300] }).toBe(true);
  return now;
}

/** Waits for the end of the first search. Until then, "back" would only close its loader. */
export async function mapThere(page: Page): Promise<void> {
  await expect(markers(page)).not.toHaveCount(0);
  await expect(loader(page)).toHaveCount(0);
  // A page ignores taps for a moment after it has come. This waits until it takes them.
  await page.locator('#map_canvas').hover({ position: { x: 40, y: 20 } });
}

/**
 * Taps a tile of the strip, so that the map shows what belongs to it. Waits for the map first, because a tap before
 * that only shows a toast.
 */
export async function chooseTile(page: Page, name: string | RegExp): Promise<void> {
  await expect(page.getByRole('img', { name: 'Your position' })).toBeVisible();
  await tiles(page).first().click();
  await tiles(page).filter({ hasText: name }).first().click();
  await expect(page.locator('app-strip.open')).toHaveCount(0);
  // Waits until the strip has closed, because the card of a marker lies on top of it and moves with it.
  await page.locator('app-strip').evaluate(async (strip) => {
    await Promise.allSettled(strip.getAnimations().map(({ finished }) => finished));
  });
}

/** Switches an officer's map from companies to the colleges whose students may be invited to an event. */
export async function findColleges(page: Page): Promise<void> {
  await button(page, 'Filter').click();
  await answer(page, 'Do you Want to send ?', 'Event request to College Students');
  await page.locator('app-filter').getByRole('button', { name: 'OK' }).click();
  await expect(page.locator('app-filter')).toHaveCount(0);
  await chooseTile(page, 'Engineering');
  await mapThere(page);
}

/** Taps a marker that nothing covers, and checks that the card which opens leaves it uncovered. */
export async function tapMarker(page: Page): Promise<void> {
  await mapThere(page);
  const place = await markers(page).evaluateAll((found) => {
    const places = found.map((marker) => {
      const { x, y, width, height } = marker.getBoundingClientRect();
      return { marker, x: x + width / 2, y: y + height / 2 };
    });
    const free = places.find(({ marker, x, y }) => document.elementFromPoint(x, y) === marker);
    return free && { x: free.x, y: free.y };
  });
  await page.mouse.click(place!.x, place!.y);
  await expect(card(page)).toBeVisible();
  const covers = ([x, y]: number[]) => !!document.elementFromPoint(x, y)?.closest('app-map-card');
  expect(await page.evaluate(covers, [place!.x, place!.y])).toBe(false);
}

/** Holds back the position of the phone until the test runs the returned function. */
export async function holdPosition(page: Page): Promise<() => Promise<void>> {
  await page.addInitScript(() => {
    navigator.geolocation.getCurrentPosition = (found) => Object.assign(globalThis, { found });
  });
  return async () => {
    await page.waitForFunction(() => 'found' in globalThis);
    await page.evaluate(() => {
      const coords = { latitude: 13.0827, longitude: 80.2707, accuracy: 10 };
      (globalThis as unknown as { found: (position: object) => void }).found({ coords });
    });
  };
}

/** Makes the map library load a second file for its first map, and fails the first request for that file. */
export async function loseMapFile(page: Page): Promise<void> {
  const file = '/maps/map.js';
  await page.addInitScript((file) => Object.assign(globalThis, { keluMaps: { file } }), file);
  await page.route(`**${file}`, (route) => route.fulfill({ contentType: 'text/javascript' }));
  await page.route(`**${file}`, (route) => route.abort(), { times: 1 });
}

/** Taps the button that shows a place on a map outside the app. Gives the latitude and the longitude in its link. */
export async function placeOutside(part: Locator): Promise<string> {
  const page = part.page();
  const maps = 'https://www.google.com/maps/place/';
  await page.context().route(`${maps}**`, (route) => route.fulfill({ body: 'The map' }));
  const opened = page.waitForEvent('popup');
  await part.getByRole('button', { name: 'Show on the map' }).click();
  const map = await opened;
  const place = map.url().replace(maps, '');
  await map.close();
  return place;
}
