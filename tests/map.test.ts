/*
 * Drives the map tab of the app in a browser, from opening it with or without a position to
 * searching, choosing tiles, tapping markers and going on to a request. The tests record the
 * bodies of the searches and compare them by their order, so a recorder is set up before the
 * sign-in that starts the first search. They hold, fail or drop single answers to bring the app to
 * a certain moment, and change the `world` behind the server directly. Where countdowns matter,
 * the clock of the page is replaced before signing in and then moved by hand. Real pauses remain
 * where something must be shown not to appear.
 */
import type { Page } from '@playwright/test';
import type { Circle } from '../api/common';
import type { World } from '../server/world';
import { answerWith, changeAnswers, holdAnswer, loseCall, neverAnswer, recordSent } from './calls';
import {
  type UserKind,
  button,
  comeBack,
  doubleTap,
  expect,
  expectToast,
  loader,
  signIn,
  tab,
  test,
} from './fixture';
import { answer } from './forms';
import {
  card,
  chooseTile,
  countMarkers,
  holdPosition,
  loseMapFile,
  mapThere,
  markers,
  startAtDawn,
  tapMarker,
  tiles,
} from './on-the-map';

/**
 * Drags from a fixed point of the screen, which has to lie on the map. The map follows the
 * pointer, so its centre moves the opposite way: 40 to the right and -60 down brings the centre
 * further west and south.
 */
async function drag(page: Page, right: number, down: number): Promise<void> {
  // Waits until the loader has closed, because `page.mouse` doesn't wait for anything.
  await expect(loader(page)).toHaveCount(0);
  await page.mouse.move(200, 330);
  await page.mouse.down();
  // Several moves on the way make this a drag with movement in between, not a single jump to the
  // end.
  await page.mouse.move(200 + right, 330 + down, { steps: 8 });
  await page.mouse.up();
}

/**
 * Replaces the text of the search field by real key strokes and takes the first suggestion that
 * contains the name. It works with and without an opened map, as long as the search button can be
 * tapped.
 */
async function findPlace(page: Page, name: string): Promise<void> {
  await page.getByRole('button', { name: /^Search Place/ }).click();
  // The search field opens with its text selected, and a tap on it keeps the selection.
  const search = page.getByRole('searchbox');
  await search.click();
  // Counts the characters outside the selection. With seven characters selected from 0 to 7 that
  // is 7 - 7 = 0, and an empty field gives 0 as well.
  const rest = (field: HTMLInputElement) =>
    field.value.length - (field.selectionEnd! - field.selectionStart!);
  // Typing before everything is selected would add to the old text instead of replacing it.
  await expect.poll(() => search.evaluate(rest)).toBe(0);
  await page.keyboard.type(name, { delay: 150 });
  // Fails here, with a clear message, if some of the old text has remained or a key stroke was
  // lost.
  await expect(page.getByRole('searchbox')).toHaveValue(name);
  await page.locator('app-location ion-item').filter({ hasText: name }).first().click();
}

/**
 * One row for each kind of user. `search` is the endpoint of the map's search, and `item` the tile
 * to choose, where a pattern for a digit stands for a day. `chosen` is what the body must contain
 * after that choice and must not match before. `refusal` is the toast for an unconfirmed e-mail
 * address, whose capital letters differ between the rows, and `page` is the address that opens
 * once it is confirmed.
 */
const roads: {
  kind: UserKind;
  search: string;
  item: string | RegExp;
  chosen: Record<string, unknown>;
  refusal: string;
  page: RegExp;
}[] = [
  {
    kind: 'shopper',
    search: 'mapview',
    item: 'Grocery',
    chosen: { shopid: '1' },
    refusal: 'Please verify your Email',
    page: /\/requ;id=\d+;shopid=1$/,
  },
  {
    kind: 'serviceCustomer',
    search: 'srvcview',
    item: 'Plumber',
    chosen: { srvctypeid: '2' },
    refusal: 'Please verify your Email',
    page: /\/requ$/,
  },
  {
    kind: 'student',
    search: 'itvwdate',
    item: /\d/,
    chosen: { day: expect.stringMatching(/T00:00:00.000Z$/) },
    refusal: 'Please Verify your Email',
    page: /\/requ;ctg=[a-z]+;pstrid=\d+$/,
  },
  {
    kind: 'officer',
    search: 'plcview',
    item: 'Placement',
    chosen: { ctgtxt: 'crpplc' },
    refusal: 'Please Verify your Email',
    page: /\/requ$/,
  },
  {
    kind: 'eventUser',
    search: 'vntview',
    item: /\d/,
    chosen: { day: expect.stringMatching(/T00:00:00.000Z$/) },
    refusal: 'Please Verify your Email',
    page: /\/requ;ctg=[^;]+;vntid=\d+$/,
  },
  {
    kind: 'bloodUser',
    search: 'bldview',
    item: /\d/,
    chosen: { day: expect.stringMatching(/T00:00:00.000Z$/) },
    refusal: 'Please Verify your Email',
    page: /\/requ;ctg=bld;bldid=\d+$/,
  },
];

for (const { kind, search, item, chosen, refusal, page: next } of roads) {
  test(`the map of the ${kind} searches around the pin, again after a drag, and opens what is found`, async ({
    page,
    world,
  }) => {
    startAtDawn(world);
    // Has to listen before the sign-in, or the first search would be missed and each index below
    // would be off by one.
    const sent = recordSent<Circle>(page, search);
    await signIn(page, world, kind);
    const all = await countMarkers(page);
    expect(sent).toHaveLength(1);
    // Three digits allow a difference of less than 0.0005 degrees.
    expect(Number(sent[0].latt)).toBeCloseTo(13.0827, 3);
    // The first search is made without a choice, which shows that the match after tapping the tile
    // comes from the tile.
    expect(sent[0]).not.toMatchObject(chosen);

    await chooseTile(page, item);
    expect(sent[1]).toMatchObject(chosen);
    // Polls, because the markers of the first search may still be there when the second request
    // has already been recorded.
    await expect.poll(() => markers(page).count()).toBeLessThan(all);

    await drag(page, 40, -60);
    await expect.poll(() => sent.length).toBe(3);
    expect(sent[2]).toMatchObject(chosen);
    // The drag moved the centre south and west. Both values must fall by more than 0.005 degrees,
    // so a mere rounding difference isn't enough.
    expect(Number(sent[2].latt)).toBeLessThan(Number(sent[1].latt) - 0.005);
    expect(Number(sent[2].lngg)).toBeLessThan(Number(sent[1].lngg) - 0.005);

    // Changes the people behind the server while the user is signed in. The same card is refused
    // first and opens the next page after the second change, without a new sign-in.
    confirmMails(world, false);
    await tapMarker(page);
    // The red dot marks the chosen marker, and its title is the name to look for on the next page.
    // It has to be read now, while the map is still shown.
    const name = await page.locator('#map_canvas img[src$="red-dot.png"]').getAttribute('title');
    await card(page).click();
    await expectToast(page, refusal);
    confirmMails(world, true);
    await card(page).click();
    await expect(page).toHaveURL(next);
    if (kind !== 'officer') await expect(page.locator('app-requ').getByText(name!).first()).toBeVisible();
    // Neither the tap on the marker nor the refused and the accepted tap on the card has started
    // another search.
    expect(sent).toHaveLength(3);
  });
}

/**
 * The people are kept in lists by kind. Flattening them changes everybody at once, so the caller
 * needn't know who is signed in.
 */
function confirmMails(world: World, verified: boolean): void {
  for (const person of Object.values(world.people).flat()) person.verified = verified;
}

test('a failed search clears the results of the last one, and a failed e-mail check shows a toast', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  await chooseTile(page, 'Grocery');
  await expect(markers(page)).toHaveCount(5);
  await tapMarker(page);

  // Two failures are prepared: the tile "Bakery" uses up the first, and the first tap on "Request
  // All" searches again and uses up the second.
  await answerWith(page, 'mapview', 500, 2);
  await chooseTile(page, 'Bakery');
  await expect(markers(page)).toHaveCount(0);
  await expect(card(page)).toHaveCount(0);
  // The search has failed, so the app doesn't know whether there are shops to ask.
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await page.getByRole('button', { name: 'Request All' }).click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await expect(page).toHaveURL(/tab1$/);

  // This search succeeds. The user sees first whom he would ask.
  await page.getByRole('button', { name: 'Request All' }).click();
  // The third search brings markers, but the user is still on the map and has to tap once more to
  // go on.
  await expect(markers(page)).not.toHaveCount(0);
  // Now the search is fine and the e-mail check gets lost. The tap after that succeeds, so one
  // failure doesn't block the button.
  await loseCall(page, 'emailvalidatecus');
  await page.getByRole('button', { name: 'Request All' }).click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await page.getByRole('button', { name: 'Request All' }).click();
  await expect(page).toHaveURL(/\/reqall$/);
});

test('an earlier search that the loader has given up changes nothing any more', async ({ page, world }) => {
  await page.clock.install();
  await signIn(page, world, 'shopper');
  await expect(markers(page)).toHaveCount(60);

  // Holds the search for this type alone, so that the later one for "Bakery" is answered normally.
  // The returned function lets the held answer go.
  const answer = await holdAnswer(page, 'mapview', { shopid: '1' });
  await tiles(page).first().click();
  await tiles(page).filter({ hasText: 'Grocery' }).click();
  // After its two countdowns the loader closes, and the map can be used again.
  await expect(loader(page)).toBeVisible();
  // Runs the timers of the page as if 95 seconds had passed, without waiting that long.
  await page.clock.runFor(95_000);
  await chooseTile(page, 'Bakery');
  await expect(page.getByRole('button', { name: 'Iyengar Bakery' })).toBeVisible();

  // The old answer arrives after the newer one. Its shops must not replace or join those of the
  // bakery search.
  await answer();
  await expect(markers(page)).toHaveCount(5);
  await expect(page.getByRole('button', { name: 'Sri Murugan Stores' })).toHaveCount(0);
});

test('a marker is tapped at the very edge of the map, while the strip is open', async ({ page, world }) => {
  // Keeps the first shop of the real answer and moves it, so the app gets a complete record with
  // nothing but the position changed.
  await changeAnswers(page, 'mapview', ({ locations: [shop] }: { locations: object[] }) => ({
    // Twelve pixels from the left
    locations: [{ ...shop, lat: 13.0927, lng: 80.2079 }],
  }));
  await signIn(page, world, 'shopper');
  await expect(markers(page)).toHaveCount(1);
  await mapThere(page);
  // The second tap chooses none of the tiles, which have moved by then.
  await doubleTap(tiles(page).first());
  // A trial click does all the waiting of a click, until the tile is visible, still and uncovered,
  // but doesn't tap it. After that the strip has stopped moving.
  await page.locator('app-strip.open .tile').first().click({ trial: true });
  const { x, y, width, height } = (await markers(page).boundingBox())!;
  // With -1 digits the difference may be up to 5, so a centre between about 7 and 17 pixels is
  // accepted.
  expect(x + width / 2).toBeCloseTo(12, -1);
  await page.touchscreen.tap(12, y + height / 2);
  await expect(card(page)).toBeVisible();
  // The tap has to do both: choose the marker and close the strip.
  await expect(page.locator('app-strip.open')).toHaveCount(0);
});

test('the types come with a later search when they did not come at first', async ({ page, world }) => {
  // The list of types fails while the search itself works, so there are markers but no tile other
  // than "All".
  await answerWith(page, 'shoplist', 500, 2);
  await signIn(page, world, 'shopper');
  await expect(markers(page)).not.toHaveCount(0);
  await expect(tiles(page)).toHaveText(['All']);
  // Choosing "All" again starts a new search, and the types are asked for along with it.
  await chooseTile(page, 'All');
  await expect(tiles(page)).toHaveText(['All', 'Grocery', 'Vegetables & Fruits', 'Restaurant', 'Bakery']);
});

test('each tap on overlapping markers shows the next one', async ({ page, world }) => {
  // The first three lie at the edge of the screen, where a swipe opens the menu.
  const names = ['One', 'Two', 'Three', 'Four', 'Five', 'Six'];
  // Makes six copies of one shop that differ in name and place. Indexes 0 to 2 share one point and
  // 3 to 5 another, which gives two stacks of three markers.
  await changeAnswers(page, 'mapview', ({ locations: [shop] }: { locations: object[] }) => ({
    locations: names.map((shopname, index) => ({
      ...shop,
      ...{ shopname, lat: 13.0927, lng: index < 3 ? 80.2079 : 80.2907 },
    })),
  }));
  await signIn(page, world, 'shopper');
  await expect(markers(page)).toHaveCount(6);
  await mapThere(page);
  // The first tap of a turn shows the marker whose box was measured, and the next ones follow in
  // the order of the names and begin again after the last. From "Six" that gives "Four", "Five"
  // and "Six" again.
  const turns = [
    ['One', 'Two', 'Three', 'One'],
    ['Six', 'Four', 'Five', 'Six'],
  ];
  for (const turn of turns) {
    // Measured once for each turn, so that all its taps hit the same point. Measuring each marker
    // by its name wouldn't test the change from one to the next.
    const { x, y, width, height } = (await button(page, turn[0]).boundingBox())!;
    for (const name of turn) {
      await page.touchscreen.tap(x + width / 2, y + height / 2);
      await expect(card(page)).toContainText(name);
      await expect(page.locator('#map_canvas img[src$="red-dot.png"]')).toHaveAttribute('title', name);
    }
  }
});

test('that nothing was found is said until the next search begins', async ({ page, world }) => {
  // Toasts never close by themselves here.
  await page.addInitScript(() =>
    addEventListener('ionToastWillPresent', ({ target }) => ((target as HTMLIonToastElement).duration = 0)),
  );
  await signIn(page, world, 'eventUser');
  await mapThere(page);
  const none = page.locator('ion-toast').filter({ hasText: 'No  Events Schedule Posted' });
  await answerWith(page, 'vntview', { locations: [] });
  await chooseTile(page, /\d/);
  await expect(none).toBeVisible();
  // The answer of the next search is held back, which shows that the toast goes when the search
  // begins and not when its results arrive.
  const answer = await holdAnswer(page, 'vntview');
  await chooseTile(page, 'All');
  await expect(none).toHaveCount(0);
  await answer();
});

test('a student reads that a day is empty, also after a filter with only a radius', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'student');
  await chooseTile(page, /\d/);
  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  await answer(page, 'Search Radius', '20 KM');
  // Set up after the day was chosen and before the filter is confirmed, so the empty answer
  // belongs to the search that the filter starts. The expected text names both the date and the
  // radius.
  await answerWith(page, 'itvwdate', { locations: [] });
  await page.locator('app-filter').getByRole('button', { name: 'OK' }).click();
  await expectToast(page, 'No Interview or Events Schedule Posted for the selected Date and Radius');
});

test('a map that was left overnight searches again, and no more for a chosen day that has passed', async ({
  page,
  world,
}) => {
  await page.clock.install();
  const sent = recordSent<Circle>(page, 'vntview');
  await signIn(page, world, 'eventUser');
  await expect(markers(page)).not.toHaveCount(0);
  const comeBackAndLoad = async () => {
    // The wait begins before the app comes back, because a quick answer could otherwise arrive
    // before anyone listens for it.
    const refreshed = page.waitForResponse('**/clock_get');
    await comeBack(page);
    await refreshed;
  };
  // Passes one night. The world and the page have separate clocks, and both must move by the same
  // 24 hours for them to agree on the date.
  const sleep = async () => {
    world.ahead += 24 * 60 * 60 * 1000;
    await page.clock.fastForward('24:00:00');
    await comeBackAndLoad();
  };
  await chooseTile(page, /\d/);
  // Index 0 is the search at the start, and index 1 the one for the chosen day.
  expect(sent[1]).toMatchObject({ day: expect.stringContaining('T00:00') });
  // On the same day, nothing has to be searched again.
  await comeBackAndLoad();
  await sleep();
  // Three searches in all: the start, the chosen day and the one after the night. Coming back on
  // the same day has added none.
  await expect.poll(() => sent.length).toBe(3);
  // The chosen day lies in the past now, so the search goes out without a day, and the tile "All"
  // is marked as pressed again.
  expect(sent[2]).toMatchObject({ day: '', daytime: '' });
  await expect(tiles(page).first()).toHaveAttribute('aria-pressed', 'true');
  // A second night without a chosen day also leads to a new search.
  await sleep();
  await expect.poll(() => sent.length).toBe(4);

  // On another tab, the user isn't troubled with the search of the map.
  await chooseTile(page, /\d/);
  await tab(page, 'Applied Events').click();
  await expect(page).toHaveURL('/tabs/tab3');
  await sleep();
  await tab(page, 'Map').click();
  // Number five comes from the tile and number six from the night that was spent on the other tab.
  // The latter has dropped the day that has passed.
  await expect.poll(() => sent.length).toBe(6);
  expect(sent[5]).toMatchObject({ day: '', daytime: '' });
});

// The constant assertion keeps the kinds as literal values, which signing in needs for its type.
// `check` is the endpoint that has to answer before the next page opens.
for (const { kind, item, check } of [
  { kind: 'shopper', item: 'Grocery', check: 'emailvalidatecus' },
  { kind: 'officer', item: 'Placement', check: 'emailvalidateplc' },
] as const) {
  test(`the ${kind} who taps "Request All" waits for the answer, and stays on the map if he goes back or has moved it`, async ({
    page,
    world,
  }) => {
    await signIn(page, world, kind);
    await chooseTile(page, item);
    await mapThere(page);
    const requestAll = button(page, 'Request All');

    // With no answer coming, the loader stays until the user goes back.
    await neverAnswer(page, check);
    await requestAll.click();
    await expect(loader(page)).toBeVisible();
    await page.goBack();
    await expect(loader(page)).toHaveCount(0);
    // He has cancelled the request himself, so no toast says that it has failed.
    expect(await page.locator('ion-toast, ion-alert').count()).toBe(0);

    // Matches the search of either kind of user. It has to be awaited from before the drag, which
    // starts that search.
    const found = page.waitForResponse(/\/(mapview|plcview)$/);
    const answer = await holdAnswer(page, check);
    await drag(page, 40, -60);
    // A normal click would wait until nothing covers the button. The event reaches it while the
    // search of the moved map may still be running.
    await requestAll.dispatchEvent('click');
    await found;
    await expect(markers(page)).not.toHaveCount(0);
    // The check is answered when the map already shows other results than at the time of the tap.
    // Opening the next page now would ask people the user hadn't seen when he tapped.
    await answer();
    await expect(loader(page)).toHaveCount(0);
    await expect(page).toHaveURL('/tabs/tab1');

    // A fresh tap on the results now shown goes through.
    await requestAll.click();
    await expect(page).toHaveURL(/\/req(u|all)$/);
  });
}

test('a first search that takes long shows the loader, but never above what the user has opened meanwhile', async ({
  page,
  world,
}) => {
  await page.clock.install();
  // The first search has no answer until this is called, so the loader has a reason to appear
  // after the four seconds below.
  const answer = await holdAnswer(page, 'mapview');
  await signIn(page, world, 'shopper');
  await expect(page.getByRole('img', { name: 'Your position' })).toBeVisible();
  await page.clock.runFor(4000);
  await expect(loader(page)).toBeVisible();
  await answer();
  await expect(markers(page)).not.toHaveCount(0);
  await expect(loader(page)).toHaveCount(0);

  // The user opens the filter right after the search has begun.
  const locate = await holdPosition(page);
  await neverAnswer(page, 'mapview');
  await page.reload();
  const filter = button(page, 'Filter');
  await filter.waitFor();
  // Both run together, so that the request which follows the position can't be missed.
  await Promise.all([page.waitForRequest('**/mapview'), locate()]);
  // Sent as an event to open the filter at once, before the loader's delay is over.
  await filter.dispatchEvent('click');
  await expect(page.locator('app-filter')).toBeVisible();
  await page.clock.runFor(4000);
  // A loader would take a moment to appear.
  await page.waitForTimeout(1000);
  // Looks once, after a real pause. The page's clock is replaced, but the pause of the test itself
  // runs on real time.
  expect(await loader(page).count()).toBe(0);

  // It waits until the user has closed the menu.
  await neverAnswer(page, 'mapview');
  await page.reload();
  await filter.waitFor();
  await Promise.all([page.waitForRequest('**/mapview'), locate()]);
  // The same check with the menu in place of the filter, this time followed to the moment when the
  // loader may appear.
  await page.locator('app-map ion-menu-button').dispatchEvent('click');
  const menu = page.locator('ion-menu');
  await expect(menu).toHaveClass(/show-menu/);
  await page.clock.runFor(4000);
  await page.waitForTimeout(1000);
  expect(await loader(page).count()).toBe(0);
  await menu.evaluate((menu: HTMLIonMenuElement) => menu.close());
  // The search is still unanswered, so after another four seconds with the menu closed the loader
  // has to come.
  await page.clock.runFor(4000);
  await expect(loader(page)).toBeVisible();
});

test('a browser that tells nothing about permissions shows the map as well', async ({ page, world }) => {
  // Defines the property on the object itself, which hides the one it inherits. This must happen
  // before the app's scripts look at it.
  await page.addInitScript(() => Object.defineProperty(navigator, 'permissions', { value: undefined }));
  await signIn(page, world, 'shopper');
  await mapThere(page);
});

test('the map opens where only the networks around tell where the phone is', async ({ page, world }) => {
  await page.addInitScript(() => {
    const { geolocation } = navigator;
    // The original method has to be bound, because the browser rejects a call without its own
    // object as `this`.
    const locate = geolocation.getCurrentPosition.bind(geolocation);
    geolocation.getCurrentPosition = (found, failed, options) => {
      // Code 3 is the timeout of the geolocation standard. A precise request fails this way, and a
      // coarse one gets the real position, so the map opens only if the app tries again without
      // high accuracy. The timer keeps the failure asynchronous, as in a browser.
      if (options?.enableHighAccuracy) setTimeout(() => failed!({ code: 3 } as GeolocationPositionError));
      else locate(found, failed, options);
    };
  });
  await signIn(page, world, 'shopper');
  await mapThere(page);
});

test('a map whose library has lost a file comes when the location button opens the app anew', async ({
  page,
  world,
}) => {
  await page.clock.install();
  await loseMapFile(page);
  await signIn(page, world, 'shopper');
  await expect(page.locator('#map_canvas.map-frame')).toBeVisible();
  // After ten seconds on the page's clock the app gives up and shows its note, and the loader has
  // to be gone with it.
  await page.clock.runFor(10_000);
  await expect(page.getByText('The map could not be opened.')).toBeVisible();
  await expect(loader(page)).toHaveCount(0);
  await page.getByRole('button', { name: 'Your Location', exact: true }).click();
  await mapThere(page);
});

test('a map that comes slowly is waited for, even if the push library is blocked', async ({
  page,
  world,
}) => {
  await page.clock.install();
  await page.addInitScript(() => Object.assign(globalThis, { keluMaps: { file: '/maps/map.js' } }));
  // A handler that neither answers nor aborts leaves the request pending. The map file is
  // therefore slow, not lost, and that is the difference from the test before.
  await page.route('/maps/map.js', () => undefined);
  await page.route('/push/library.js', (route) => route.abort());
  await signIn(page, world, 'shopper');
  await expect(page.locator('#map_canvas.map-frame')).toBeVisible();
  // Loads the blocked script by hand and resolves on its error event. This makes sure that a
  // script of another library has failed before the clock moves on.
  await page.evaluate(
    () =>
      new Promise((resolve) => {
        const script = Object.assign(document.createElement('script'), { src: '/push/library.js' });
        script.onerror = resolve;
        document.head.append(script);
      }),
  );
  // Longer than the ten seconds after which a lost map file is reported, so a failure wrongly put
  // down to the map would show by now.
  await page.clock.runFor(12_000);
  await page.waitForTimeout(500);
  expect(await page.getByText('The map could not be opened.').count()).toBe(0);
});

test.describe('a phone that can not be located', () => {
  test('with the position refused, the location button starts again', async ({ page, world, context }) => {
    // Takes the permission away before the app opens, so the position is refused from the start.
    await context.clearPermissions();
    await signIn(page, world, 'eventUser');
    await expectToast(page, 'Please allow KeluApp to use your location');
    await expect(page.getByText('The map could not be opened.')).toBeVisible();
    // Choosing a day must not fail silently while there is no map to search on.
    await tiles(page).first().click();
    await tiles(page).filter({ hasText: /\d/ }).first().click();
    await expectToast(page, 'Please Wait Until Map Loads!!');

    await context.grantPermissions(['geolocation']);
    // The same page recovers with the location button once the permission is there. The note has
    // to disappear as well as the markers come.
    await page.getByRole('button', { name: 'Your Location', exact: true }).click();
    await expect(markers(page)).not.toHaveCount(0);
    await expect(page.getByText('The map could not be opened.')).toHaveCount(0);
  });

  test('the map opens at a place that is found by its name', async ({ page, world, context }) => {
    await context.clearPermissions();
    await signIn(page, world, 'shopper');
    await expect(page.getByText('The map could not be opened.')).toBeVisible();
    // The place takes over the role of the position: the map opens there and searches, although
    // the phone's location is unknown.
    await findPlace(page, 'Madurai');
    await expect(page.getByRole('button', { name: /^Search Place.*Madurai/ })).toBeVisible();
    await expect(markers(page)).not.toHaveCount(0);
    const phone = page.getByRole('img', { name: 'Your position' });
    // The marker for the phone must not stand at the searched place. It appears when the location
    // button has found the real position.
    await expect(phone).toHaveCount(0);

    await context.grantPermissions(['geolocation']);
    await page.getByRole('button', { name: 'Your Location', exact: true }).click();
    await expect(phone).toBeVisible();
  });

  test('with the location service off, the alert can be read and starts again', async ({
    page,
    world,
    context,
  }) => {
    // The permission stays, but the browser reports no position, as with a location service that
    // is turned off.
    await context.setGeolocation(null);
    // Holding this answer keeps the start of the app unfinished, so the alert can be checked
    // before the loader comes.
    const start = await holdAnswer(page, 'ver_key_get');
    await neverAnswer(page, 'crplist', 2);
    await signIn(page, world, 'officer');
    await expect(page.getByText('Allow KeluApp to turn on your GPS')).toBeVisible();
    await expect(page.locator('#splash')).toBeHidden();
    // The position has to be available before the button of the alert is tapped, because that tap
    // starts the next attempt.
    await context.setGeolocation({ latitude: 9.9252, longitude: 78.1198 });
    // The loader that comes now, while the kinds of companies are loading, must not cover the alert.
    await start();
    await expect(loader(page)).toBeVisible();
    // A click waits until its target really receives it. If the loader lay above the alert, this
    // line would time out.
    await page.getByText('TURN ON GPS').click();
    await expect(markers(page)).not.toHaveCount(0);
  });

  test('neither a place search nor another tab is covered meanwhile, nor the question about it, and a found place ends the wait', async ({
    page,
    world,
    context,
  }) => {
    await context.clearPermissions();
    await page.clock.install();
    await page.addInitScript(() => {
      // Stores the callback for success and never calls either callback, so the app goes on
      // waiting until the test answers or a countdown ends.
      navigator.geolocation.getCurrentPosition = (answer) => Object.assign(globalThis, { answer });
    });
    await signIn(page, world, 'shopper');
    // Dispatches the taps, because on a busy machine the loader may be there before them.
    const openSearch = async () => {
      await page.getByRole('button', { name: /^Search Place/ }).dispatchEvent('click');
      await expect(page.getByRole('searchbox')).toBeVisible();
    };
    // Lets the delay of the loader pass on the page's clock, then a real second for it to be
    // drawn, and checks that there is none.
    const staysUncovered = async () => {
      await page.clock.runFor(4000);
      // A loader would take a moment to appear, and would go by itself after some seconds.
      await page.waitForTimeout(1000);
      expect(await loader(page).count()).toBe(0);
    };
    await openSearch();
    // The callback exists once the app has asked for a position, and the next step needs it.
    await page.waitForFunction(() => 'answer' in globalThis);
    // Only now the user allows his location, which the phone then doesn't find.
    await context.grantPermissions(['geolocation']);
    // Answers by hand with an object that holds no coordinates, so this doesn't give the map a
    // place to open at.
    await page.evaluate(() => (globalThis as unknown as { answer: (found: object) => void }).answer({}));
    await staysUncovered();
    // Together with the four seconds before, twelve have passed. The attempt ends with the note on
    // the map, but the question must not come up over the open search.
    await page.clock.runFor(8000);
    const note = page.getByText('The map could not be opened.');
    await expect(note).toBeVisible();
    const question = page.getByRole('alertdialog');
    await expect(question).toHaveCount(0);
    const back = page.locator('app-location').getByRole('button', { name: 'Back' });
    await back.click();
    const ownPosition = page.getByRole('button', { name: 'Your Location', exact: true });
    await ownPosition.click();
    await openSearch();
    await staysUncovered();
    await back.click();
    await ownPosition.click();
    // The user leaves for another tab while an attempt is running. The twelve seconds pass there
    // without a question, and the note waits on the map.
    await tab(page, 'Status').dispatchEvent('click');
    await expect(page).toHaveURL('/tabs/tab3');
    await page.clock.runFor(12_000);
    await expect(question).toHaveCount(0);
    await tab(page, 'Map').click();
    await expect(note).toBeVisible();
    // This time nothing else is open, so the question does appear after the twelve seconds, and
    // its button starts one more attempt.
    await ownPosition.click();
    await page.clock.runFor(12_000);
    await page.getByRole('button', { name: 'TURN ON GPS' }).click();
    await findPlace(page, 'Madurai');
    await expect(markers(page)).not.toHaveCount(0);
    // The attempt begun by the button would have ended by now. The found place has replaced it, so
    // no question follows and the place stays in the search button.
    await page.clock.runFor(12_000);
    await expect(question).toHaveCount(0);
    await expect(page.getByRole('button', { name: /^Search Place.*Madurai/ })).toBeVisible();
  });

  test('the post of a link opens first, and the map asks for the location later', async ({
    page,
    world,
    context,
  }) => {
    await context.setGeolocation(null);
    // Nor does the post wait for the map library.
    await page.route('**/maps/**', () => undefined);
    await signIn(page, world, 'eventUser', '/type/?vntpstid=2001&type=vnt_post');
    await expect(page.getByText('2001 / E2001')).toBeVisible();
    const question = page.getByRole('alertdialog').filter({ hasText: 'GPS turned off' });
    // The position is unavailable from the start, but the question has to wait until the user goes
    // back from the post to the map.
    await expect(question).toHaveCount(0);
    await page.goBack();
    await expect(question).toBeVisible();
  });
});

test('a server that is away is told once, and the map comes when it is back', async ({ page, world }) => {
  const toasts = page.locator('ion-toast').filter({ hasText: "The server can't be reached" });
  const tries = recordSent(page, 'ver_key_get');
  // Four calls are lost, so the app has to keep trying by itself before one gets through.
  await loseCall(page, 'ver_key_get', 4);
  await signIn(page, world, 'bloodUser');
  await expect(toasts).toBeVisible();
  await toasts.getByRole('button', { name: 'OK' }).click();
  // More than two tries show that the app goes on after the user has closed the toast. The next
  // line checks that these failures don't bring it back.
  await expect.poll(() => tries.length).toBeGreaterThan(2);
  await expect(toasts).toHaveCount(0);
  await expect(markers(page)).not.toHaveCount(0);
});

test('the map moves to a place that is searched by its name, and back to the phone', async ({
  page,
  world,
}) => {
  // Counts the searches, so the check below can tell that the change of place has caused exactly
  // one.
  const sent = recordSent<Circle>(page, 'mapview');
  await signIn(page, world, 'shopper');
  await expect(markers(page)).toHaveCount(60);
  // The server would move its sample shops along to the new place.
  await answerWith(page, 'mapview', { locations: [] });
  await findPlace(page, 'Madurai');
  await expect(page.getByRole('button', { name: /^Search Place.*Madurai/ })).toBeVisible();
  await expect(markers(page)).toHaveCount(0);
  // The search at the start and the one for the place.
  expect(sent).toHaveLength(2);

  await page.getByRole('button', { name: 'Your Location', exact: true }).click();
  // The empty answer was used up by the search at the place. This one reaches the server again and
  // finds the 60 shops around the phone.
  await expect(markers(page)).toHaveCount(60);

  // Makes the lookup of places report an error from now on. The toast must come, and the map must
  // keep the place and the markers it had.
  await page.evaluate(() => Object.assign(globalThis, { keluMaps: { geocode: () => 'UNKNOWN_ERROR' } }));
  await findPlace(page, 'Madurai');
  await expectToast(page, 'Check your Internet Connection or Try again Later');
  await expect(markers(page)).toHaveCount(60);
});

test('who creates something needs a complete profile', async ({ page, world }) => {
  const [organiser] = world.people.eventUsers;
  // These two changes match the two boxes that stay unticked below: the e-mail address and the
  // qualification. They are made before the sign-in, so the profile is incomplete from the
  // beginning.
  organiser.verified = false;
  organiser.qulfctn = '';
  await page.clock.install();
  // The user taps while the map is still opening, and the first search takes longer than the answer.
  const locate = await holdPosition(page);
  // Search and profile are held separately, because the test lets the profile answer first and the
  // search last.
  const search = await holdAnswer(page, 'vntview');
  const release = await holdAnswer(page, 'evntdetails');
  await signIn(page, world, 'eventUser');
  await page.getByRole('button', { name: 'Create Event' }).click();
  // The position is let through after the tap, so the map's first search begins while the profile
  // is still being asked for.
  await Promise.all([page.waitForRequest('**/vntview'), locate()]);
  await page.clock.runFor(4000);
  await release();
  await expect(page.getByText('To create Event Please Update Your Profile!!')).toBeVisible();
  const ticked = page.getByRole('checkbox', { checked: true });
  await expect(ticked).toHaveText(['Name', 'Gender', 'Date of Birth', 'Occupation']);
  await expect(page.getByRole('checkbox', { checked: false })).toHaveText([
    'Email Verification',
    'Educational Qualification',
  ]);
  // The profile has been answered, so the loader that is still there belongs to the search.
  await expect(loader(page)).toBeVisible();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  // The first "back" only closes the loader, and the second cancels only the tap. The search goes on.
  await page.goBack();
  await neverAnswer(page, 'evntdetails');
  // Waits until the tap has really sent its request, so that "back" has something to cancel.
  const asked = page.waitForRequest('**/evntdetails');
  await page.getByRole('button', { name: 'Create Event' }).click();
  await asked;
  await page.goBack();
  // The markers come now, which proves that neither "back" has cancelled the search.
  await search();
  await expect(markers(page)).not.toHaveCount(0);

  // With both gaps filled, the same button leads to the form instead of the list of what is
  // missing.
  Object.assign(organiser, { verified: true, qulfctn: 'UG' });
  await page.getByRole('button', { name: 'Create Event' }).click();
  await expect(page).toHaveURL(/\/reqall$/);
});

test('an officer turns from companies to the students of colleges', async ({ page, world }) => {
  const sent = recordSent<Circle>(page, 'vntstdview');
  await signIn(page, world, 'officer');
  await expect(markers(page)).toHaveCount(40);
  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  await answer(page, 'Search Radius', '20 KM');
  await answer(page, 'Do you Want to send ?', 'Event request to College Students');
  await answer(page, 'Events For', 'Differently-able Students');
  // The filter is accepted without a college type, so there is nothing to search for yet: the
  // companies disappear and a toast asks for a type.
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expectToast(page, 'Select Any One College Type');
  await expect(markers(page)).toHaveCount(0);

  const broadcast = page.getByRole('button', { name: 'Broadcast All' });
  await broadcast.click();
  await expectToast(page, 'Select Any One College Type');
  await chooseTile(page, 'Engineering');
  // Comparing the whole list also proves that neither the filter nor the refused "Broadcast All"
  // has sent a search before. The choices made in the filter are kept for it.
  expect(sent).toEqual([expect.objectContaining({ crprtctgtxt: 'Engineering', srchkms: '20', stdctg: '2' })]);
  const before = await countMarkers(page);
  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  await answer(page, 'Search Radius', '10 KM');
  await page.getByRole('button', { name: 'OK', exact: true }).click();
  await expect.poll(() => sent.length).toBe(2);
  // Only the radius was changed, and the college type and the kind of students have to be carried
  // over.
  expect(sent[1]).toMatchObject({ crprtctgtxt: 'Engineering', srchkms: '10', stdctg: '2' });
  await tapMarker(page);
  await expect(card(page)).toContainText('Count Of Student(s):');
  // The smaller radius has to leave at least two markers fewer, so a difference of one doesn't
  // pass.
  expect(await countMarkers(page)).toBeLessThan(before - 1);
  await broadcast.click();
  await expect(page).toHaveURL(/\/reqall$/);

  await page.goBack();
  await page.getByRole('button', { name: 'Filter', exact: true }).click();
  // Resetting leads back from colleges to companies, but with no category chosen. The map stays
  // empty until a tile is tapped.
  await page.getByRole('button', { name: 'Reset' }).click();
  await expectToast(page, 'Please Select Any One Category');
  await expect(markers(page)).toHaveCount(0);
  await chooseTile(page, 'Placement');
  await expect(markers(page)).not.toHaveCount(0);
  await expect(page.getByRole('button', { name: 'Request All' })).toBeVisible();
});

// Each row comes with a function that reads the phone number and the name from the world, because
// the world exists only inside the test. It takes the second entry, so simply opening the first
// one would fail.
for (const [kind, find] of [
  ['shopper', ({ town }: World) => [town.shops[1].shopphone, town.shops[1].shopname]],
  ['serviceCustomer', ({ town }: World) => [town.professionals[1].srvcphone, town.professionals[1].shopname]],
] as const) {
  test(`what the ${kind} finds by a phone number opens at once`, async ({ page, world }) => {
    const [phone, name] = find(world);
    await signIn(page, world, kind);
    await mapThere(page);
    await page.getByRole('button', { name: 'Filter', exact: true }).click();
    await page.getByRole('textbox').fill(phone);
    await page.getByRole('button', { name: 'SEARCH', exact: true }).click();
    // No tile, marker or card has been tapped, so the search by number itself must have opened the
    // page.
    await expect(page.locator('app-requ')).toContainText(name);
  });
}
