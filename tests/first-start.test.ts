/*
 * Follows a new user from the slides to the tiles and on to a login, and checks what happens when
 * parts of the app fail to load. The app comes in files named `chunk-*.js`, whose names say
 * nothing about their content, so the tests recognise a page by a text inside its file. Routes,
 * listeners and start scripts must be in place before the page opens, or the first requests escape
 * them.
 */
import type { Page } from '@playwright/test';
import { expect, expectToast, test } from './fixture';

const next = (page: Page) => page.getByRole('button', { name: 'Next' });
const skip = (page: Page) => page.getByRole('button', { name: 'Skip' });
const gotIt = (page: Page) => page.getByRole('button', { name: 'Got It' });

test('slides greet a first start only', async ({ page }) => {
  await page.goto('/');
  await expect(page.getByRole('img', { name: 'Blood' })).toBeInViewport();
  // Blood is already showing, so six taps lead to the seventh and last slide. Waiting until most
  // of a picture is in view keeps the next tap from coming in the middle of the scroll.
  for (const name of [/^Colleges$/, /differently/, /transgender/, 'Events', 'Services', 'Shops']) {
    await next(page).click();
    await expect(page.getByRole('img', { name })).toBeInViewport({ ratio: 0.8 });
  }
  await expect(next(page)).toBeHidden();
  await expect(skip(page)).toBeHidden();

  // Moves back by the width of one slide, as a swipe would. The buttons must follow the position,
  // not the taps on Next.
  await page.locator('.slides').evaluate((slides) => slides.scrollBy({ left: -slides.clientWidth }));
  await expect(skip(page)).toBeVisible();
  await expect(gotIt(page)).toBeHidden();
  await next(page).click();
  await gotIt(page).click();
  await expect(page).toHaveURL('/frnt');

  // Back from the tiles must not return to the slides, but ask whether to close the app.
  await page.goBack();
  await expect(page.getByText('Do you want to close the app?')).toBeVisible();
  await page.getByRole('button', { name: 'Stay' }).click();

  await page.goto('/');
  await expect(page).toHaveURL('/frnt');
});

test('the first view loads little', async ({ page }) => {
  // Holds promises, because the size of a request is only known some time after the event.
  const sizes: Promise<[string, number]>[] = [];
  page.on('requestfinished', (request) =>
    sizes.push(request.sizes().then((size) => [request.url(), size.responseBodySize])),
  );
  await page.goto('/');
  await expect(skip(page)).toBeVisible();
  // Without this, files that are still on their way would be missing from the sum.
  await page.waitForLoadState('networkidle');
  const loaded = await Promise.all(sizes);
  expect(loaded.reduce((sum, [, size]) => sum + size, 0)).toBeLessThan(250_000);

  const pictures = page.locator('.slides img');
  await expect(pictures).toHaveCount(1);
  // Only presses, without a click: the next picture must begin to load before the slide moves.
  await next(page).dispatchEvent('pointerdown');
  await expect(pictures).toHaveCount(2);
});

test('each tile leads to its login', async ({ page }) => {
  await page.goto('/frnt');
  const tiles: [tile: string, address: string, title: string][] = [
    ['BLOOD', 'ctgrys=4', 'BLOOD LOGIN'],
    ['COLLEGES (Students or POs)', 'ctgrys=2;stdctg=1', 'LOGIN'],
    ['Differently Abled', 'ctgrys=2;stdctg=2', 'LOGIN'],
    ['Transgender', 'ctgrys=2;stdctg=3', 'LOGIN'],
    ['EVENTS', 'ctgrys=3', 'EVENTS LOGIN'],
    ['SERVICES', 'ctgrys=5', 'SERVICES LOGIN'],
    ['SHOPS', 'ctgrys=1', 'CUSTOMER LOGIN'],
  ];
  await page.getByRole('button', { name: 'WHAT NEXT?' }).click();
  for (const [tile, address, title] of tiles) {
    await page.getByRole('button', { name: tile }).click();
    await expect(page).toHaveURL(`/welcome;${address}`);
    // Exact, because LOGIN is also a part of the other titles.
    await expect(page.getByRole('banner').getByText(title, { exact: true })).toBeVisible();
    await page.getByRole('button', { name: 'back' }).click();
    await expect(page).toHaveURL('/frnt');
  }
});

test('a tap on a page that does not load is answered: with words, or with the next build', async ({
  page,
}) => {
  // While this is true, the file with the login page is answered with 404. It changes when the app
  // asks for `/` and is given a start page that names another main script.
  let gone = true;
  await page.route('/chunk-*.js', async (route) => {
    const response = await route.fetch();
    const isLogin = (await response.text()).includes('CUSTOMER LOGIN');
    await route.fulfill(gone && isLogin ? { status: 404 } : { response });
  });
  await page.goto('/frnt');
  const tile = page.getByRole('button', { name: 'SHOPS' });
  await tile.click();
  await expectToast(page, 'Please Check Your Internet Connection');

  await page.route('/', async (route) => {
    gone = false;
    await route.fulfill({ contentType: 'text/html', body: '<script src="main-NEWBUILD.js"></script>' });
  });
  // Set up before the tap, so that a quick reload is not missed. The tap only brings the new
  // build, and a further one opens the login.
  const opened = page.waitForEvent('load');
  await tile.click();
  await opened;
  await tile.click();
  await expect(page.getByText('CUSTOMER LOGIN', { exact: true })).toBeVisible();
});

/**
 * At first, the page with this text fails to load. Chromium tries again whenever the page is needed, and fails four
 * times. Firefox and Safari cache the first failure until the app reloads, and Safari doesn't name the file.
 */
async function losePage(page: Page, text: string, browser: 'Chromium' | 'Firefox' | 'Safari'): Promise<void> {
  let starts = 0;
  let failures = 0;
  // Counts how often the app was started. In the Firefox and Safari cases the file fails during
  // the first start only, so nothing but a reload helps.
  page.on('request', (request) => (starts += Number(request.isNavigationRequest())));
  await page.route('/chunk-*.js', async (route) => {
    const response = await route.fetch();
    // Only loading it as a script counts. If the app merely fetches the file, that neither fails
    // nor uses up one of the four failures.
    const isPage = (await response.text()).includes(text) && route.request().resourceType() === 'script';
    const fails = isPage && (browser === 'Chromium' ? failures < 4 : starts === 1);
    failures += Number(fails);
    await route.fulfill(fails ? { status: 404 } : { response });
  });
  if (browser !== 'Safari') return;
  await page.addInitScript(() => {
    const { toString } = Error.prototype;
    // The original message ends with the address of the file. Replacing it up to its end leaves
    // the app no name to work with.
    Error.prototype.toString = function () {
      return toString
        .call(this)
        .replace(/Failed to fetch dynamically.*/, 'Importing a module script failed.');
    };
  });
}

for (const browser of ['Firefox', 'Safari'] as const) {
  test(`where ${browser} gives up on a page that once failed to load, the app is loaded anew`, async ({
    page,
  }) => {
    await losePage(page, 'CUSTOMER LOGIN', browser);
    await page.goto('/frnt');
    const opened = page.waitForEvent('load');
    const tile = page.getByRole('button', { name: 'SHOPS' });
    await tile.click();
    await opened;
    await tile.click();
    await expect(page.getByText('CUSTOMER LOGIN', { exact: true })).toBeVisible();
  });
}

for (const browser of ['Chromium', 'Safari'] as const) {
  test(`${browser} opens a shared post although the first page was lost on the way`, async ({ page }) => {
    // Without this, the slides would come first instead of the post.
    await page.addInitScript(() => localStorage.setItem('introShown', 'true'));
    await losePage(page, 'app-frnt', browser);
    await page.goto('/type/?bldpstid=5001&type=bld_post');
    await expect(page.getByText('ID # 5001')).toBeVisible();
  });
}

test('a connection that breaks off while a page is loading leaves nobody outside the app', async ({
  page,
  context,
}) => {
  // The slides preload the page with the tiles, but not the login page.
  await page.goto('/');
  await page.evaluate(async () => {
    const files = Object.keys(await (await fetch('/files.json')).json());
    for (const file of files.filter((file) => file.startsWith('/chunk-'))) {
      // Reads every file past the browser's cache, so that looking for the two pages doesn't store
      // the rest and spoil the test.
      const text = await (await fetch(file, { cache: 'no-store' })).text();
      if (text.includes('app-frnt')) await import(file);
      // The file of the login page has come, but not those that it imports.
      if (text.includes('CUSTOMER LOGIN')) await (await fetch(file)).text();
    }
  });
  // Only now, when the page with the tiles is already running. Skip must still work, and the tap
  // on a tile must end in a message within the app.
  await context.setOffline(true);
  await skip(page).click();
  await page.getByRole('button', { name: 'SHOPS' }).click();
  await expectToast(page, 'Please Check Your Internet Connection');
});
