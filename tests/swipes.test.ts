/*
 * Moves one or two fingers over the map, the screen edge, a picture and a form, and checks what
 * follows them and what stays put. The tests that count searches start recording the mapview calls
 * before they sign in, because the sign-in already causes the first one. They wait for 60 markers
 * before they go on, so that a longer list afterwards comes from what the test itself did.
 */
import type { Circle } from '../api/common';
import { recordSent } from './calls';
import { enlarge, swipe } from './finger';
import { expect, loader, signIn, test } from './fixture';
import { card, chooseTile, mapThere, markers, tapMarker } from './on-the-map';
import { test as inWholeBrowser } from './whole-browser';

test('a finger that starts on a marker moves the map all the way', async ({ page, world }) => {
  const searches = recordSent<Circle>(page, 'mapview');
  await signIn(page, world, 'shopper');
  await expect(markers(page)).toHaveCount(60);
  await chooseTile(page, 'Grocery');
  const marker = (await markers(page).first().boundingBox())!;
  await swipe(page, [marker.x + marker.width / 2, marker.y + marker.height / 2], -120);
  // The sign-in, the tile and the swipe cause one search each, so searches[1] and searches[2] are
  // the places before and after the finger moved. Without this wait, searches[2] might not exist
  // yet.
  await expect.poll(() => searches.length).toBe(3);
  // At this zoom 120 pixels are 0.041 degrees.
  expect(Number(searches[2].lngg) - Number(searches[1].lngg)).toBeGreaterThan(0.03);
  await expect(markers(page)).not.toHaveCount(0);
});

test('markers and card stay if a drag ends where it began, or if two fingers zoom, and a drag searches at any zoom', async ({
  page,
  world,
}) => {
  const searches = recordSent(page, 'mapview');
  await signIn(page, world, 'shopper');
  await expect(markers(page)).toHaveCount(60);
  await tapMarker(page);
  await page.mouse.move(200, 330);
  await page.mouse.down();
  // The finger goes 100 pixels to the left and then back to 200, so the map moves on the way but
  // ends where it began.
  await page.mouse.move(100, 330, { steps: 5 });
  await page.mouse.move(200, 330, { steps: 5 });
  // Otherwise the map would glide on.
  await page.waitForTimeout(300);
  await page.mouse.up();

  const scale = () =>
    markers(page).evaluateAll((all) => {
      // The distance between the first two markers stands for the zoom: if they were 40 pixels
      // apart, they have to end up more than 76 apart.
      const [one, other] = all.map((marker) => marker.getBoundingClientRect().x);
      return Math.abs(one - other);
    });
  const before = await scale();
  // Above the card
  await enlarge(page, 240);
  await expect.poll(scale).toBeGreaterThan(1.9 * before);
  // The map would search a moment after it has come to rest.
  await page.waitForTimeout(1000);
  expect(searches).toHaveLength(1);
  await expect(card(page)).toBeVisible();

  // The sign-in made one search, so the first swipe brings the count to 2 and the second to 3.
  for (const count of [2, 3]) {
    await mapThere(page);
    await swipe(page, [200, 330], 40);
    await expect.poll(() => searches.length).toBe(count);
  }
});

test('a swipe from the edge opens the menu and leaves the map where it is', async ({ page, world }) => {
  const searches = recordSent(page, 'mapview');
  await signIn(page, world, 'shopper');
  await expect(markers(page)).toHaveCount(60);
  await mapThere(page);
  const place = () => markers(page).first().boundingBox();
  const before = await place();
  await swipe(page, [8, 330], 260);
  // The whole button has to be in view, so the marker is measured again when the menu has come in.
  await expect(page.getByRole('button', { name: 'Log Out' })).toBeInViewport({ ratio: 1 });
  expect(await place()).toEqual(before);
  expect(searches).toHaveLength(1);
});

test('the pin page has no menu to open over its map', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await expect(markers(page)).toHaveCount(60);
  await page.goto('/pinglocation');
  await expect(page.getByRole('button', { name: /^Search Place: .*India/ })).toBeVisible();
  await expect(loader(page)).toHaveCount(0);
  // The same swipe opens the menu in the test before.
  await swipe(page, [8, 330], 260);
  await expect(page.getByRole('button', { name: 'Log Out' })).not.toBeInViewport();
});

test('what two fingers enlarge is a picture, not the app behind it', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/tabs/tab2');
  await page.getByRole('button', { name: 'Picture 1' }).first().click();
  await expect(page.locator('app-photo img')).toBeVisible();
  // This scale is 1 as long as the page itself is not enlarged.
  const scale = () => page.evaluate(() => visualViewport!.scale);
  await enlarge(page);
  expect(await scale()).toBeGreaterThan(2);
  await page.goBack();
  await expect.poll(scale).toBe(1);
});

inWholeBrowser('a swipe on a form is no way back', async ({ page }) => {
  // The first visit gives the history a page to which a swipe could lead back.
  await page.goto('/help');
  await page.goto('/welcome;ctgrys=1');
  const number = page.getByRole('textbox');
  await number.fill('98765');
  await swipe(page, [60, 600], 300);
  // The browser takes a moment to go back once the finger has left the glass.
  await page.waitForTimeout(1000);
  await expect(page).toHaveURL(/welcome/);
  await expect(number).toHaveValue('98765');
});
