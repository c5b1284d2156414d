/*
 * Measures speed and traffic of the app in a browser set up like a phone, and prints the results
 * beside their goals. One browser serves all measurements, but each starts a server and a context
 * of its own, reports its rows and closes both again. Signing in and watching work through scripts
 * that run at the start of a document, so they have to be set up before the page that they concern
 * is opened. The watchers collect inside the page and hand back a function that fetches what was
 * found.
 */
import { type Browser, type CDPSession, type Locator, type Page, chromium } from '@playwright/test';
import { type UserKind, userKinds } from '../app/services/sign-in';
import { startServer } from '../server/server';
import { World } from '../server/world';

// A phone: a processor four times slower than this one, on a connection of 1.6 Mbit/s.
const slowdown = 4;
/**
 * Latency is in milliseconds, throughput in bytes per second: 200,000 bytes are 1.6 Mbit.
 */
const network = { offline: false, latency: 150, downloadThroughput: 200_000, uploadThroughput: 94_000 };
const position = { latitude: 13.0827, longitude: 80.2707 };

/**
 * Filled by the measurements in the order of their calls, and printed once at the end.
 */
const rows: { what: string; measured: string; goal: string }[] = [];
const report = (what: string, measured: string, goal = '') => rows.push({ what, measured, goal });

const browser = await chromium.launch({ executablePath: process.env['CHROMIUM'] });
// One after another, because measurements at the same time would slow each other down.
await firstView(browser);
await secondStart(browser);
await pageChange(browser);
await crowdedMap(browser);
await longList(browser, 1);
await longList(browser, slowdown);
await largeShop(browser, 1);
await largeShop(browser, slowdown);
await browser.close();
console.table(rows);

async function firstView(browser: Browser): Promise<void> {
  const server = await startServer(0);
  const { page, done } = await phone(browser, server.address);
  const devtools = await slowPhone(page);
  let bytes = 0;
  // Counts bytes as they come over the network, so compressed files count with their compressed
  // size.
  devtools.on('Network.loadingFinished', ({ encodedDataLength }) => (bytes += encodedDataLength));
  const start = performance.now();
  // Returns as soon as the document begins to arrive; the two waits below decide when the view is
  // there.
  await page.goto('/', { waitUntil: 'commit' });
  await page.getByRole('button', { name: 'Next' }).waitFor();
  // The button can be there before the picture. While there is no picture at all, this is
  // undefined and the wait goes on.
  await page.waitForFunction(() => document.querySelector<HTMLImageElement>('app-intro img')?.complete);
  report('First view, from the start to the first slide', `${Math.round(performance.now() - start)} ms`);
  report('First view, loaded', `${Math.round(bytes / 1000)} kB`, 'at most 250 kB');
  await done();
  await server.close();
}

/** The start of every day: the user is signed in, and the files are cached, with their scripts compiled. */
async function secondStart(browser: Browser): Promise<void> {
  const world = new World();
  const server = await startServer(0, world);
  const { page, done } = await phone(browser, server.address);
  await signIn(page, world, 'shopper');
  await page.goto('/');
  await markers(page, 1);
  // Waits until the list of files is in a cache, because the starts that follow are to draw on it.
  await page.evaluate(async () => {
    while (!(await caches.match('/files.json'))) await new Promise((resolve) => setTimeout(resolve, 100));
  });
  // The first start from the cache compiles the scripts. Only the second one is measured.
  await page.goto('/');
  await markers(page, 1);
  await page.waitForTimeout(2000);

  // Slowed down only now, so that the preparation runs at full speed.
  const devtools = await slowPhone(page);
  // The event that tells the size has no address, so the address is kept by request id from the
  // response before it. Answers of the service worker are left out here and so count in neither
  // sum.
  const asked = new Map<string, string>();
  let [again, data] = [0, 0];
  devtools.on('Network.responseReceived', ({ requestId, response }) => {
    if (!response.fromServiceWorker) asked.set(requestId, response.url);
  });
  devtools.on('Network.loadingFinished', ({ requestId, encodedDataLength }) => {
    // An address with /phone/ in it counts as the day's data, a script such as /main-1.js as
    // loaded again.
    if (/\/(dezodivo|phone)\//.test(asked.get(requestId) ?? '')) data += encodedDataLength;
    else if (asked.has(requestId)) again += encodedDataLength;
  });
  const signs = [
    ['tab bar', 'body:has(#splash[hidden]) ion-tab-button', 'at most 800 ms'],
    ['first markers', '[src*="-dot.png"]', 'at most 2000 ms'],
    ['first streets', '.leaflet-tile-loaded', 'with the markers'],
  ];
  // Has to come before the page is opened, as it works from the next document on.
  const seen = await watchSigns(
    page,
    signs.map(([, sign]) => sign),
  );
  // Stops the service worker, as it has stopped after a night.
  await devtools.send('ServiceWorker.enable');
  await devtools.send('ServiceWorker.stopAllWorkers');
  await page.goto('/', { waitUntil: 'commit' });
  // The signs have these five seconds to appear. The page notes the times by itself, so the length
  // of the wait doesn't change them.
  await page.waitForTimeout(5000);
  const times = await seen();
  for (const [what, sign, goal] of signs) report(`Second start, to the ${what}`, `${times[sign]} ms`, goal);
  report('Second start, loaded again', `${Math.round(again / 1000)} kB`, '0 kB');
  report("Second start, the day's data", `${Math.round(data / 1000)} kB`);
  await done();
  await server.close();
}

async function pageChange(browser: Browser): Promise<void> {
  const server = await startServer(0);
  const { page, done } = await phone(browser, server.address);
  await page.goto('/frnt');
  await page.waitForLoadState('networkidle');
  const start = performance.now();
  await page.getByRole('button', { name: 'SHOPS' }).click();
  // A trial waits until the button could be clicked, but doesn't click it. That is when the new
  // page counts as usable.
  await page.getByRole('button', { name: 'Get OTP' }).click({ trial: true });
  report('Change of page', `${Math.round(performance.now() - start)} ms`);
  await done();
  await server.close();
}

async function crowdedMap(browser: Browser): Promise<void> {
  const world = new World();
  world.crowd = 500;
  const server = await startServer(0, world);
  const { page, done } = await phone(browser, server.address);
  await signIn(page, world, 'shopper');
  const longest = await watchSteps(page);
  await page.goto('/');
  await markers(page, world.crowd);
  await page.waitForTimeout(1000);

  // Forgets the steps so far, because only the drawing of the markers is measured.
  await longest();
  const all = page.getByRole('button', { name: 'All', exact: true });
  await all.click();
  // Not awaited yet, because the page has to be watching while the next click happens.
  const redrawn = page.evaluate(
    (count) =>
      new Promise<number>((resolve) => {
        let cleared = 0;
        const timer = setInterval(() => {
          const shown = document.querySelectorAll('[src*="-dot.png"]').length;
          // The clock starts when no marker is left and stops when all are back: with 500, then 0,
          // then 500 markers shown, the result is the time from the 0 to the second 500.
          if (!cleared && !shown) cleared = performance.now();
          if (!cleared || shown < count) return;
          clearInterval(timer);
          resolve(performance.now() - cleared);
        });
      }),
    world.crowd,
  );
  await all.click();
  report('500 markers on the map again, the search included', `${Math.round(await redrawn)} ms`);
  report('Longest step meanwhile', await longest(), 'under 50 ms');

  // Counting starts here, so the searches of the first view and of the filter aren't included.
  let searches = 0;
  page.on('request', (request) => (searches += request.url().endsWith('/mapview') ? 1 : 0));
  await page.locator('ion-loading').waitFor({ state: 'detached' });
  await page.mouse.move(200, 330);
  await page.mouse.down();
  // Twenty moves of 3 pixels each way, so that the map gets a drag and not one jump.
  await page.mouse.move(140, 270, { steps: 20 });
  await page.mouse.up();
  // Long enough for a search that starts with a delay, and for any needless second one to be
  // counted.
  await page.waitForTimeout(2500);
  report('Searches after a drag', String(searches), '1');
  report('Longest step of a drag and its search', await longest(), 'under 50 ms');
  await done();
  await server.close();
}

/** 500 people who have applied: opened from the list of events, another segment chosen, scrolled. */
async function longList(browser: Browser, slowdown: number): Promise<void> {
  const world = new World();
  world.crowd = 500;
  const server = await startServer(0, world);
  const { page, done } = await phone(browser, server.address);
  await signIn(page, world, 'eventUser');
  const longest = await watchSteps(page);
  await page.goto('/evntstts');
  // The first event with applicants: a button that ends in "Applied : 0" doesn't match.
  const participants = page.getByRole('button', { name: /^No. of Seats Applied : [1-9]/ }).first();
  await participants.click({ trial: true });
  await page.waitForTimeout(1500);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  // Reading the longest step also clears the record, so each report covers only what came after
  // the one before. The goal holds for the unslowed processor.
  const tell = async (what: string) => {
    const speed = slowdown > 1 ? `, on a processor ${slowdown} times slower` : '';
    report(`${what}: longest step${speed}`, await longest(), slowdown > 1 ? '' : 'under 50 ms');
  };
  // Looks for the button first, because that keeps the page busy, too, and only the tap is measured.
  const tap = async (what: string, button: Locator) => {
    // A button that isn't visible has no box, and the run ends here with an error.
    const { x, y, width, height } = (await button.boundingBox())!;
    await page.waitForTimeout(500);
    await longest();
    await page.mouse.click(x + width / 2, y + height / 2);
    await page.waitForTimeout(3000);
    await tell(what);
  };
  await tap('500 participants open', participants);
  await tap('Another segment of them', page.getByRole('button', { name: /^Approved -/ }));
  await tap('All of them again', page.getByRole('button', { name: /^All -/ }));

  const cards = page.locator('app-guest-card');
  // The wheel scrolls what lies under the mouse, so the mouse must be over the list first.
  await cards.first().hover();
  await longest();
  // 60 turns of 700 pixels ask for 42,000 pixels in all, with pauses in which the list can draw.
  for (let turn = 0; turn < 60; turn++) {
    await page.mouse.wheel(0, 700);
    await page.waitForTimeout(50);
  }
  await page.waitForTimeout(1000);
  await tell(`Scrolled to number ${await cards.count()}`);
  await done();
  await server.close();
}

/** A shop with 600 items: opened, searched, and the search taken back. */
async function largeShop(browser: Browser, slowdown: number): Promise<void> {
  const world = new World();
  const server = await startServer(0, world);
  const { page, done } = await phone(browser, server.address);
  await signIn(page, world, 'shopper');
  // Replaced at once by the function that resolves the promise. Calling it lets the held answer
  // go.
  let answer = (): void => undefined;
  const ready = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/merimage', async (route) => {
    const response = await route.fetch();
    const [shop, items] = (await response.json()).imageData;
    // Repeats the items of the real answer under new ids: with 7 items, index 7 is the first item
    // again, with id 8.
    const many = Array.from({ length: 600 }, (_, index) => ({
      ...items[index % items.length],
      nvntryid: String(index + 1),
    }));
    // Holds the answer back until the page around it has settled and the steps so far are
    // forgotten.
    await ready;
    await route.fulfill({ response, json: { imageData: [shop, many] } });
  });
  const longest = await watchSteps(page);
  const { mapid, shopid } = world.town.shops.find(({ active }) => Number(active) === 1)!;
  await page.goto(`/requ;id=${mapid};shopid=${shopid}`);
  await page.waitForTimeout(3000);
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  await longest();
  answer();
  await page.locator('app-item-card').first().waitFor();
  const search = page.getByRole('searchbox');
  // The steps aren't read between the searches, so the one figure covers opening, searching and
  // taking back.
  for (const words of ['a', '']) {
    await search.fill(words);
    await page.waitForTimeout(2000);
  }
  const speed = slowdown > 1 ? `, on a processor ${slowdown} times slower` : '';
  report(`A shop with 600 items: longest step${speed}`, await longest(), slowdown > 1 ? '' : 'under 50 ms');
  await done();
  await server.close();
}

/**
 * Writes the stored records of a signed-in user before the page's own scripts run. The world must
 * be the one the server was started with, as the user is its first of that kind: "shopper" is
 * looked up under "shoppers".
 */
async function signIn(page: Page, { people }: World, kind: UserKind): Promise<void> {
  const { ctgrys, ppl, key } = userKinds[kind];
  await page.addInitScript(
    ([category, key, record]) => {
      localStorage.setItem('ctgryDetails', category);
      localStorage.setItem(key, record);
      localStorage.setItem('introShown', 'true');
    },
    [JSON.stringify({ ctgrys, ppl }), key, JSON.stringify({ userData: people[`${kind}s`][0] })] as const,
  );
}

/**
 * Returns a function that gives the longest step since its last call. The browser reports only steps of 50 ms or more.
 */
async function watchSteps(page: Page): Promise<() => Promise<string>> {
  // Runs anew in each document, so opening a page starts with an empty record.
  await page.addInitScript(() => {
    Object.assign(globalThis, { steps: [] });
    new PerformanceObserver((list) => {
      (globalThis as unknown as { steps: number[] }).steps.push(
        ...list.getEntries().map((step) => step.duration),
      );
    }).observe({ type: 'longtask' });
  });
  return async () => {
    // Takes the steps out as it reads them: 62 and 118 give "118 ms", and a call right after gives
    // "under 50 ms".
    const steps = await page.evaluate(() => (globalThis as unknown as { steps: number[] }).steps.splice(0));
    return steps.length ? `${Math.round(Math.max(...steps))} ms` : 'under 50 ms';
  };
}

/**
 * Returns a function that gives the time when each selector first found something. The page notes it by itself, because
 * questions from outside would slow it down.
 */
async function watchSigns(page: Page, signs: string[]): Promise<() => Promise<Record<string, number>>> {
  await page.addInitScript((signs) => {
    const seen: Record<string, number> = {};
    Object.assign(globalThis, { seen });
    setInterval(() => {
      for (const sign of signs) {
        // Keeps the first time only, even if the element goes away and returns. Times count from
        // the start of the document and are exact to about 10 ms.
        if (document.querySelector(sign)) seen[sign] ??= Math.round(performance.now());
      }
    }, 10);
  }, signs);
  return () => page.evaluate(() => (globalThis as unknown as { seen: Record<string, number> }).seen);
}

/**
 * Waits for at least this many markers, so more than asked for will do as well.
 */
async function markers(page: Page, count: number): Promise<void> {
  await page.waitForFunction((count) => {
    return document.querySelectorAll('[src*="-dot.png"]').length >= count;
  }, count);
}

/**
 * Hands back the session, because callers listen to its network events, which come only once the
 * network domain is enabled.
 */
async function slowPhone(page: Page): Promise<CDPSession> {
  const devtools = await page.context().newCDPSession(page);
  await devtools.send('Network.enable');
  await devtools.send('Network.emulateNetworkConditions', network);
  await devtools.send('Emulation.setCPUThrottlingRate', { rate: slowdown });
  return devtools;
}

async function phone(browser: Browser, baseURL: string): Promise<{ page: Page; done: () => Promise<void> }> {
  // A new context has empty storage and caches, so no sign-in or cached file carries over between
  // measurements.
  const context = await browser.newContext({
    baseURL,
    viewport: { width: 390, height: 844 },
    deviceScaleFactor: 2,
    isMobile: true,
    hasTouch: true,
    geolocation: position,
    permissions: ['geolocation'],
  });
  return { page: await context.newPage(), done: () => context.close() };
}
