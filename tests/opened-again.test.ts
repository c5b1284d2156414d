/*
 * Tests how the app starts in a browser that has opened it before: without a connection, with a
 * new build on the server, in the middle of an upload, and on a slow line. A first visit in the
 * test's browser context fills the cache and closes its page. Routes on that context then change
 * what the server seems to send, and new pages of the same context show which build opens. Where a
 * test depends on a complete cache, it waits until the cached file list equals the server's,
 * because that list is stored last.
 */
import type { BrowserContext, Page } from '@playwright/test';
import { createHash } from 'node:crypto';
import { readFile } from 'node:fs/promises';
import { button, expect, expectToast, signIn, test } from './fixture';

// The tests open pages while the context is offline, which works because a service worker can
// answer their requests from the cache.
test.use({ serviceWorkers: 'allow' });

/** Opens the app as a signed-in user, and closes it once all its files are cached. */
async function firstVisit(page: Page, open: () => Promise<void>): Promise<void> {
  // The clock has to be installed before the app loads, so that the app's timers run on it. The
  // eleven seconds below then pass at once.
  await page.clock.install();
  await open();
  await expect(page.getByRole('tab', { name: 'Status' })).toBeVisible();
  await page.clock.runFor(11_000);
  await keepsLatest(page);
  await page.close();
}

/** Waits until the whole build that the server has now is cached. */
async function keepsLatest(page: Page): Promise<void> {
  // The list of files is cached last.
  const isKept = () =>
    page.evaluate(async () => {
      // Before the list is cached, match gives undefined. The comparison is then false instead of
      // an error, so the poll goes on.
      const kept = await caches.match('/files.json');
      return (await kept?.text()) === (await (await fetch('/files.json')).text());
    });
  await expect.poll(isKept, { timeout: 200_000 }).toBe(true);
}

/**
 * From now on the server has a build with another splash picture. The list of its files comes after this pause, in
 * milliseconds.
 */
async function newPicture(context: BrowserContext, path: string, pause = 0): Promise<void> {
  // A route of the context also holds for pages that are opened later. The route added last is
  // asked first, so a second call of this function overrides the first one.
  await context.route('/files.json', async (route) => {
    const response = await route.fetch();
    await new Promise((resolve) => setTimeout(resolve, pause));
    // The list maps each path to a mark of its content. Any mark that differs from the former one
    // makes the picture count as changed, and the two pictures used below have different paths.
    await route.fulfill({ response, json: { ...(await response.json()), '/assets/icont.png': path } });
  });
  await context.route('/assets/icont.png', (route) => route.fulfill({ path }));
}

const addedPicture = '/assets/a-new-picture.png';

/**
 * The files of a new build, whose scripts have other names. For a missing file the host sends the app's page, as many
 * hosts do.
 */
async function newBuild(context: BrowserContext, version = '0.01.90'): Promise<Map<string, string>> {
  // Renames scripts in names and contents alike, so that the page and the scripts still find each
  // other: "main-Ab3dE6gH.js" becomes "main-new-Ab3dE6gH.js". The lookahead demands eight
  // characters and ".js", so other words that begin with "main-" stay as they are.
  const renamed = async (path: string) =>
    (await readFile(`dist${path}`, 'utf8'))
      .replace(/\b(main|chunk)-(?=[\w-]{8}\.js)/g, '$1-new-')
      .replaceAll('0.01.90', version);
  const list = JSON.parse(await renamed('/files.json'));
  const files = new Map([['/', await renamed('/index.html')]]);
  for (const path of Object.keys(list).filter((path) => path.includes('-new-'))) {
    // The folder has the script under its old name, so "-new-" is taken out again for reading.
    files.set(path, await renamed(path.replace('-new-', '-')));
    // The mark must be computed after the renaming, which changes the content; the one in the old
    // list would no longer fit.
    list[path] = `sha256-${createHash('sha256').update(files.get(path)!).digest('base64')}`;
  }
  files.set(addedPicture, 'A picture');
  files.set('/files.json', JSON.stringify({ ...list, [addedPicture]: 'A mark' }));
  // Catches the start page, the list, and whatever has "-new-" in its path. The added picture is
  // named so that it is caught as well.
  await context.route(/-new-|\/(files.json)?$/, async (route) => {
    const path = new URL(route.request().url()).pathname;
    // An empty text counts as missing, like a path that isn't in the map: both get the start page
    // as HTML.
    const file = path !== '/' && files.get(path);
    await route.fulfill({
      contentType: file ? 'text/javascript' : 'text/html',
      body: file || files.get('/'),
    });
  });
  // The route reads this map at each request, so a caller can change a file between two starts.
  return files;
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
  // The page isn't loaded again after the connection returns, so it has to fetch its data by
  // itself.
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
    // The width of the picture tells which build is shown: 400 for the first new picture, 512 for
    // the second.
    await expect(again.locator('#splash img')).toHaveJSProperty('naturalWidth', width);
    await expect(again.getByRole('tab', { name: 'Status' })).toBeVisible();
    await again.close();
  };
  await newPicture(context, 'assets/imgs/img_na.png');
  await start(400);
  await keepsLatest(beside);

  // The user is at work before the server sends the list of the next build.
  await newPicture(context, 'assets/icon/icon.png', 4000);
  await beside.reload();
  // A reload would wipe this mark from the page. Finding it after the new list is cached proves
  // that the user wasn't interrupted.
  await beside.evaluate(() => Object.assign(globalThis, { atWork: true }));
  await keepsLatest(beside);
  expect(await beside.evaluate(() => 'atWork' in globalThis)).toBe(true);
  await start(512);
  await context.setOffline(true);
  await start(512);
});

test('while a new build is being uploaded the old one opens, and then the new one', async ({
  page,
  world,
  context,
}) => {
  await firstVisit(page, () => signIn(page, world, 'shopper'));
  const start = async (main: string) => {
    const again = await context.newPage();
    await again.goto('/');
    // Time for the new build to take the place of the old one.
    await again.waitForTimeout(2000);
    // The page names its scripts without the leading slash, so it is cut off here.
    await expect(again.locator(`script[src="${main.slice(1)}"]`)).toBeAttached();
    await expect(again.getByRole('tab', { name: 'Status' })).toBeVisible();
    return again;
  };
  const host = await newBuild(context);
  const main = [...host.keys()].find((path) => path.startsWith('/main-'))!;
  const script = host.get(main)!;
  // Each entry has a path, a name for the step, and what the host sends instead of the right file.
  // Half a script doesn't match its mark in the list, and the old start page still names the old
  // scripts.
  const faults = [
    [addedPicture, 'missing', ''],
    [main, 'missing', ''],
    [main, 'cut off', script.slice(0, script.length / 2)],
    ['/', 'of the build before', host.get('/')!.replaceAll('-new-', '-')],
  ];
  for (const [path, what, sent] of faults) {
    const right = host.get(path)!;
    host.set(path, sent);
    await test.step(`${path} is ${what}`, async () => (await start(main.replace('-new-', '-'))).close());
    // Puts the right file back, so that one fault at a time is tested and the host is complete
    // after the loop.
    host.set(path, right);
  }
  const again = await start(main);
  // This must come before the routes are removed, because it compares the cache with the list of
  // the new build.
  await keepsLatest(again);
  await again.close();
  await context.unrouteAll();
  await context.setOffline(true);
  await start(main);
});

test('whoever has a slow line gets the version that the server asks for at the next start, not from the store', async ({
  page,
  world,
  context,
}) => {
  await firstVisit(page, () => signIn(page, world, 'shopper'));
  await newBuild(context, '0.01.91');
  world.version = '0.01.91';
  // This route is asked before the one of newBuild. After four seconds, fallback hands the request
  // on to that one, which has the script; the server itself knows no such name.
  await context.route('/main-new-*', async (route) => {
    await new Promise((resolve) => setTimeout(resolve, 4000));
    await route.fallback();
  });
  const again = await context.newPage();
  await again.goto('/');
  await again.getByRole('tab', { name: 'Status' }).click();
  await keepsLatest(again);
  // The user goes on where he is.
  await expect(again).toHaveURL('/tabs/tab3');
  await expect(again.getByRole('alertdialog')).toHaveCount(0);
  await again.goto('/');
  await expect(again.locator('script[src^="main-new-"]')).toBeAttached();
  await expect(again.getByRole('tab', { name: 'Status' })).toBeVisible();
  await expect(again.getByRole('alertdialog')).toHaveCount(0);
});

test('without a connection the app also opens right after the first start of a new build', async ({
  page,
  world,
  context,
}) => {
  await firstVisit(page, () => signIn(page, world, 'shopper'));
  await newBuild(context);
  const start = async () => {
    const again = await context.newPage();
    await again.goto('/');
    return again;
  };
  const first = await start();
  await expect(first.locator('script[src^="main-new-"]')).toBeAttached();
  await expect(first.getByRole('tab', { name: 'Status' })).toBeVisible();
  // Few files of the new build are cached by now.
  await context.unrouteAll();
  await context.setOffline(true);
  // Either build may open here. What counts is that the half-filled cache of the new one doesn't
  // keep the app from starting.
  await expect((await start()).getByRole('tab', { name: 'Status' })).toBeVisible();
});

test('the link that verifies an e-mail address opens the page of the server', async ({
  page,
  world,
  context,
}) => {
  await firstVisit(page, () => signIn(page, world, 'shopper'));
  // The link has the same origin as the app, so a service worker that answered every navigation
  // with the app's page would hide what the server sends.
  const link = '/good_prod/emailverification_srvc.php?id=1';
  await context.route(link, (route) => route.fulfill({ body: 'Your address is verified' }));
  const mail = await context.newPage();
  await mail.goto(link);
  await expect(mail.getByText('Your address is verified')).toBeVisible();
});
