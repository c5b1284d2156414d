/*
 * Opens the map page at /pinglocation in a browser and checks which address it shows, which one it
 * hands to the form that asked, and what it tells the user when it has none. The helpers bring a
 * page or form to a settled state, a test then moves the map or searches, presses Get Address and
 * reads the dialog that follows. What the map library answers is steered by the global `keluMaps`,
 * which lives inside the page: set by `evaluate` it lasts until the next load, set by
 * `addInitScript` it comes back with each load. So the steering has to be in place before the drag
 * or search it is meant for.
 */
import type { Page } from '@playwright/test';
import type { Steering } from '../server/maps/services';
import type { World } from '../server/world';
import { holdCall } from './calls';
import { swipe } from './finger';
import { button, expect, expectToast, loader, signIn, test } from './fixture';
import { fixedPart, textField } from './forms';
import { loseMapFile } from './on-the-map';

const address = (page: Page) => page.locator('#ping_query');
const getAddress = (page: Page) => page.getByRole('button', { name: 'Get Address' });
/**
 * Names match as parts of a text unless `exact` is set, and "Pin Your Location Here" contains
 * "Your Location" too.
 */
const ownPosition = (page: Page) => page.getByRole('button', { name: 'Your Location', exact: true });

async function open(page: Page): Promise<void> {
  await page.goto('/pinglocation');
  await expect(address(page)).toContainText('Chennai');
  // The text alone isn't enough: a loader that is still open would cover the map, and tests that
  // count loaders later have to start from none.
  await expect(loader(page)).toHaveCount(0);
}

/** Waits until the page has slid in, because a touch would miss the map before that. */
async function mapAtRest(page: Page): Promise<void> {
  // Before it hovers, Playwright waits until the element has stopped moving and nothing else
  // covers the point, which is all that is wanted here.
  await page.locator('app-pinglocation .map-frame').hover({ position: { x: 250, y: 440 } });
}

/**
 * Moves the map by mouse, 100 pixels to the left and 150 up. It doesn't wait for a new address,
 * because some callers expect that none comes; the others compare with a text they read before the
 * drag.
 */
async function drag(page: Page): Promise<void> {
  await mapAtRest(page);
  await page.mouse.move(250, 500);
  await page.mouse.down();
  // With `steps` the page gets five moves on the way instead of a single jump to the end.
  await page.mouse.move(150, 350, { steps: 5 });
  await page.mouse.up();
}

/**
 * The name is used three times: as the typed text, to pick the row and to recognise the address
 * afterwards. It therefore has to be a word that the address itself contains, such as a city.
 */
async function findPlace(page: Page, name: string): Promise<void> {
  await address(page).click();
  await page.getByRole('searchbox').fill(name);
  // Several rows can contain the name, and a click on a locator that matches more than one element
  // throws, hence `first`.
  await page.locator('ion-modal ion-item').filter({ hasText: name }).first().click();
  await expect(address(page)).toContainText(name);
}

/** A test decides by `keluMaps` what the map library answers from then on. */
type Steered = typeof globalThis & { keluMaps: Steering };

/** The registration form of a new customer, which asks for addresses. */
async function openForm(page: Page, world: World): Promise<void> {
  const phone = '9100000011';
  // The code has to be sent before `codeOf` can read it, and for the same number that the address
  // of the page carries.
  world.sendCode(phone, '');
  await page.goto(`/otpverify;phone=${phone};ctgrys=1;ppl=`);
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf(phone));
  await page.getByRole('button', { name: 'OTP Verify' }).click();
  await textField(page, 'Full Name').fill('Alia Khan');
}

/**
 * Opens the map from the registration form for one kind of address. For 'Work' it taps "Work" and
 * then "Pin Your Location Here - Work". It returns with the map open, so the caller still has to
 * take the address over.
 */
async function pin(page: Page, kind: string): Promise<void> {
  await button(page, kind).click();
  await page.getByRole('button', { name: `Pin Your Location Here - ${kind}` }).click();
  await expect(address(page)).toContainText('Chennai');
  await expect(loader(page)).toHaveCount(0);
}

// Home gets a place by search and Work gets one by dragging. The last step goes back to Home,
// where Mysuru must still stand although Chennai was handed over later.
test('places found by search and by dragging go back to the addresses they were meant for', async ({
  page,
  world,
}) => {
  await openForm(page, world);
  const city = fixedPart(page, 'City/Village');
  const street = textField(page, 'Street/Road');
  await pin(page, 'Home');
  await expect(page.locator('ion-toast')).toHaveCount(0);
  await getAddress(page).click();
  // "No" leaves the map open, so the search can go on from there.
  await page.getByRole('button', { name: 'No' }).click();
  await findPlace(page, 'Mysuru');
  await getAddress(page).click();
  const question = page.getByRole('alertdialog', { name: 'Please Confirm your Details' });
  await expect(question).toContainText(
    /City:\s+Mysuru\s+State:\s+Karnataka\s+Pin Code:\s+570\d{3}\s+Country:\s+India/,
  );
  await question.getByRole('button', { name: 'Yes' }).click();
  await expect(city).toContainText('Mysuru');

  await pin(page, 'Work');
  // The drag ends in the same city, so "Chennai" can't tell the new address from the old one. Only
  // the whole line can.
  const before = await address(page).innerText();
  await drag(page);
  await expect(address(page)).not.toHaveText(before);
  await expect(address(page)).toContainText('Chennai');
  // Read now, because the map page is left once the question is answered with "Yes".
  const line = await address(page).innerText();
  await getAddress(page).click();
  await question.getByRole('button', { name: 'Yes' }).click();
  await expect(city).toContainText('Chennai');
  // This wait is needed for the check below it: `inputValue` reads just once, and every string
  // contains the empty one, so an unfilled street would pass.
  await expect(street).not.toHaveValue('');
  expect(line).toContain(await street.inputValue());
  await button(page, 'Home').click();
  await expect(city).toContainText('Mysuru');
});

test('whoever taps while the map still glides gets the place where it comes to rest', async ({
  page,
  world,
}) => {
  await openForm(page, world);
  await pin(page, 'Home');
  const before = await address(page).innerText();
  await mapAtRest(page);
  await swipe(page, [250, 500], -100, -250);
  // Tapped right after the swipe, without a wait for a new address, since the map is meant to be
  // still in motion.
  await getAddress(page).click();
  await expect(page.getByRole('alertdialog')).toContainText('Please Confirm your Details');
  // Read only after the question has appeared. The comparison with `before` is a plain one that
  // doesn't retry, so the final address has to be there already.
  const line = await address(page).innerText();
  expect(line).not.toBe(before);
  await button(page, 'Yes').click();
  const street = textField(page, 'Street/Road');
  await expect(street).not.toHaveValue('');
  expect(line).toContain(await street.inputValue());
});

test('a place without an address keeps nothing of the place before, and the user can type it', async ({
  page,
  world,
}) => {
  await openForm(page, world);
  await pin(page, 'Home');
  const before = await address(page).innerText();
  // From here on the library finds no address. As the text on the page doesn't change in this
  // case, the function leaves the mark `asked`, by which the test learns that the drag has led to
  // a request.
  await page.evaluate(() => {
    const geocode = () => {
      Object.assign(globalThis, { asked: true });
      return 'ZERO_RESULTS' as const;
    };
    (globalThis as Steered).keluMaps = { geocode };
  });
  await drag(page);
  await page.waitForFunction(() => 'asked' in globalThis);
  // Once the loader is gone the page has dealt with the empty answer, so the unchanged text below
  // isn't merely read too early.
  await expect(loader(page)).toHaveCount(0);
  // The old address stays until there is a new one.
  await expect(address(page)).toHaveText(before);
  await getAddress(page).click();
  const note = page.getByRole('alertdialog');
  await expect(note).toContainText("We can't able to get your address, so please fill your address...");
  await note.getByRole('button', { name: 'OK' }).click();
  await textField(page, 'City/Village').fill('Vandalur');
  await textField(page, 'E-mail ID').fill('alia@example.com');
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
  const customer = world.people.shoppers.at(-1)!;
  expect(customer).toMatchObject({ cusname: 'Alia Khan', lclty: 'Vandalur', pstlCd: '' });
  // The five parts of the address are joined with a comma and a blank, even where they are empty:
  // "Vandalur" is followed by four separators.
  expect(customer.cusaddress).toBe('Vandalur, , , , ');
  // The position of the pin is kept although it has no address. The check passes if the latitude
  // differs by at least 0.00005 from the one that is saved where nobody moves the map.
  expect(customer.cushlat).not.toBeCloseTo(13.0827, 4);
});

// The address goes to the page that opened the map. The test takes that page away in two ways, by
// a reload and by the browser's forward button, with an ordinary round in between that does fill
// the form.
test('an address for which no page waits has to be pinned again, and the user hears of it', async ({
  page,
  world,
}) => {
  const handOver = async () => {
    await expect(address(page)).toContainText('Chennai');
    await expect(loader(page)).toHaveCount(0);
    await getAddress(page).click();
    await button(page, 'Yes').click();
    await expect(page.locator('app-pinglocation')).toHaveCount(0);
  };
  await signIn(page, world, 'shopper', '/profile');
  await button(page, 'Edit Address').click();
  await button(page, 'Pin Your Location Here').click();
  await expect(address(page)).toContainText('Chennai');
  // The reload brings back the map alone. The profile page that asked for the address is no longer
  // in memory.
  await page.reload();
  await handOver();
  await expectToast(page, 'Please pin it again.');

  await button(page, 'Edit Address').click();
  await button(page, 'Pin Your Location Here').click();
  await handOver();
  await expect(fixedPart(page, 'City')).toContainText('Chennai');
  // Forward leads to the map without a tap on the pin button, so again nobody has asked for the
  // address.
  await page.goForward();
  await handOver();
  await expectToast(page, 'Please pin it again.');
});

test('the address that is to be confirmed is text, whatever the map calls a place', async ({ page }) => {
  await open(page);
  await page.evaluate(() => {
    const parts = ['locality', 'administrative_area_level_1', 'postal_code', 'country'];
    // Each part gets its own type as its name, in tags, so the locality is called
    // "<b>locality</b>".
    const address_components = parts.map((part) => ({
      types: [part],
      long_name: `<b>${part}</b>`,
      short_name: '',
    }));
    const result = { types: [], formatted_address: '<b>line</b>', address_components };
    (globalThis as Steered).keluMaps = { geocode: () => [result as unknown as google.maps.GeocoderResult] };
  });
  await drag(page);
  // The check compares the visible text. Were the tags taken as markup, only "line" would be left.
  await expect(address(page)).toHaveText('<b>line</b>');
  await getAddress(page).click();
  await expect(page.getByRole('alertdialog')).toContainText('<b>locality</b>');
});

test('an address is pinned in English on a phone in any language', async ({ page, world }) => {
  await page.addInitScript(() => {
    const local = { types: [], formatted_address: 'சென்னை', address_components: [] };
    // A request for English gets `undefined`, which leaves it to the library's usual answer. Other
    // requests get the Tamil address.
    const geocode = ({ language }: google.maps.GeocoderRequest) =>
      language === 'en' ? undefined : [local as unknown as google.maps.GeocoderResult];
    (globalThis as Steered).keluMaps = { geocode };
  });
  await signIn(page, world, 'shopper');
  // Shows that the steering works: this page asks without English and gets the Tamil name. Without
  // this check, the English result below would prove little.
  await expect(button(page, 'Search Place: சென்னை')).toBeVisible();
  await open(page);
  await getAddress(page).click();
  await expect(page.getByRole('alertdialog')).toContainText(/City:\s+Chennai/);
});

test('an address that comes late holds nobody up, and is not shown for another place', async ({ page }) => {
  // The clock has to be replaced before the page loads, so that the timers the page starts are
  // under the control of `runFor`.
  await page.clock.install();
  await open(page);
  const before = await address(page).innerText();
  await page.evaluate(() => {
    (globalThis as Steered).keluMaps = { delay: 150_000 };
  });
  await drag(page);
  await expect(loader(page)).toBeVisible();
  // After 5 of the 150 seconds the loader must be gone, although the answer is still far away.
  await page.clock.runFor(5000);
  await expect(loader(page)).toHaveCount(0);
  await getAddress(page).click();
  await expect(page.getByRole('alertdialog')).toContainText("We can't able to get your address");
  // A click near the corner hits the backdrop beside the alert, which closes it without a button.
  await page.locator('ion-alert ion-backdrop').click({ position: { x: 5, y: 5 } });
  await page.evaluate(() => {
    (globalThis as Steered).keluMaps = {};
  });
  await drag(page);
  await expect(address(page)).not.toHaveText(before);
  await getAddress(page).click();
  await button(page, 'No').click();
  const latest = await address(page).innerText();
  // Lets the held answer for the first drag arrive at last. It must not replace the address of the
  // second drag.
  await page.clock.runFor(150_000);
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
    // Notes the text of a search, and answers "Delhi" after 1500 ms but others after 50 ms, so
    // that an earlier question can be overtaken by a later one. Requests without `input` are no
    // searches and note `false`.
    const delay = (request: object) => {
      const asked = 'input' in request && request.input;
      Object.assign(globalThis, { asked });
      return asked === 'Delhi' ? 1500 : 50;
    };
    (globalThis as Steered).keluMaps = { delay };
  });
  const ask = async (text: string) => {
    await bar.fill(text);
    // Goes on only when the library has got this very text. Otherwise "Mumbai" could replace
    // "Delhi" before that was ever asked for, and no answer would come late.
    await page.waitForFunction((text) => (globalThis as { asked?: string }).asked === text, text);
  };
  await ask('Delhi');
  await ask('Mumbai');
  await expect(rows.first()).toContainText('Mumbai');
  // Longer than the 1500 ms for "Delhi", so its late answer has come by the time of the check.
  await page.waitForTimeout(2000);
  await expect(rows.filter({ hasText: 'Delhi' })).toHaveCount(0);
  await ask('Delhi');
  await bar.fill('');
  await expect(rows).toHaveCount(0);
  await page.waitForTimeout(2000);
  await expect(rows).toHaveCount(0);

  const failWith = (status: string) =>
    page.evaluate((status) => {
      const search = google.maps.places.AutocompleteService.prototype;
      // Replaced on the prototype, so that a service object which the page has already created is
      // affected as well.
      search.getQueryPredictions = (_, tell) => tell(null, status as google.maps.places.PlacesServiceStatus);
    }, status);
  await failWith('UNKNOWN_ERROR');
  await bar.fill('Delhi');
  await expect(page.getByText('Check your Internet Connection or Try again Later')).toBeVisible();

  // A new key can't use the older search.
  await failWith('REQUEST_DENIED');
  // This notice, and not the one about the connection, shows that a denied search is followed by
  // another one, which knows no such place. With "Mysuru" it then finds some.
  await bar.fill('Nowhere');
  await expect(page.getByText('No place was found.')).toBeVisible();
  await bar.fill('Mysuru');
  await rows.filter({ hasText: 'Karnataka' }).first().click();
  await expect(address(page)).toContainText('Mysuru');
});

test.describe('without a position', () => {
  test('the alert about a location service that is off starts the search again, and a rough position is named one', async ({
    page,
    context,
  }) => {
    await context.setGeolocation(null);
    await page.goto('/pinglocation');
    const alert = page.getByRole('alertdialog', { name: 'GPS turned off' });
    await expect(alert).toBeVisible();
    await expect(loader(page)).toHaveCount(0);
    // Set before the tap, because the tap starts the new search. An accuracy of 2000 metres makes
    // the position a rough one, which brings the toast at the end.
    await context.setGeolocation({ latitude: 19.076, longitude: 72.8777, accuracy: 2000 });
    await alert.getByRole('button', { name: 'TURN ON GPS' }).click();
    await expect(address(page)).toContainText('Mumbai');
    await expectToast(page, 'Please move the map until the pin is at the right place.');
  });

  test('the wait ends if the phone never finds its position, or has no answer whether it may, which may still come', async ({
    page,
    context,
  }) => {
    await page.clock.install();
    await page.addInitScript(() => {
      // Never answers, but keeps the callback so that the test can answer much later. The script
      // runs again on the reload, so `answer` then belongs to the new page.
      navigator.geolocation.getCurrentPosition = (answer) => Object.assign(globalThis, { answer });
    });
    await page.goto('/pinglocation');
    await expect(loader(page)).toBeVisible();
    await page.clock.runFor(12_000);
    await expect(page.getByRole('alertdialog', { name: 'GPS turned off' })).toBeVisible();
    await expect(loader(page)).toHaveCount(0);

    // Now the permission itself is undecided, which is a different wait from the one above and
    // ends with a different notice.
    await context.clearPermissions();
    await page.reload();
    await expect(ownPosition(page)).toBeVisible();
    await page.clock.runFor(20_000);
    await expect(page.getByText('The map could not be opened.')).toBeVisible();

    await context.grantPermissions(['geolocation']);
    await page.evaluate(() => {
      // The replacement is a property of the object itself, so deleting it uncovers the browser's
      // own method. This has to happen before the late answer: that one has no coordinates, and
      // Chennai can only come from a new request.
      delete (navigator.geolocation as Partial<Geolocation>).getCurrentPosition;
      (globalThis as unknown as { answer: (found: object) => void }).answer({ coords: {} });
    });
    await expect(address(page)).toContainText('Chennai');
  });

  test('the map opens once the user allows the position and taps the location button', async ({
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

  test('the map opens at a place that is found by its name, and the user moves the pin from there', async ({
    page,
    context,
  }) => {
    await context.clearPermissions();
    await page.goto('/pinglocation');
    const note = page.getByText('The map could not be opened. Search for a place above');
    await expect(note).toBeVisible();
    await findPlace(page, 'Mysuru');
    await expect(note).toHaveCount(0);
    const before = await address(page).innerText();
    await drag(page);
    await expect(address(page)).not.toHaveText(before);
    // Still Mysuru after a drag, so the map was moved from the place that was found.
    await expect(address(page)).toContainText('Mysuru');
  });
});

test('a map library that cannot be loaded is asked for again', async ({ page }) => {
  await page.route('**/maps/api/js*', (route) => route.abort());
  await page.goto('/pinglocation');
  await expect(page.getByText('The map could not be opened.')).toBeVisible();
  await expect(loader(page)).toHaveCount(0);
  await page.unroute('**/maps/api/js*');
  await ownPosition(page).click();
  await expect(address(page)).toContainText('Chennai');
});

test('a map that has waited for a connection shows that it opens, once the user taps the location button', async ({
  page,
}) => {
  // The browser's own `onLine` can't be assigned. Defined like this it can, and the test switches
  // it later.
  await page.addInitScript(() =>
    Object.defineProperty(navigator, 'onLine', { value: false, writable: true }),
  );
  // A handler that neither continues nor aborts leaves the request open, so the loader at the end
  // has no reason to go away.
  await page.route('**/maps/api/js*', () => undefined);
  await page.goto('/pinglocation');
  await expect(page.getByText('The map could not be opened.')).toBeVisible();
  await page.evaluate(() => Object.assign(navigator, { onLine: true }));
  await ownPosition(page).click();
  await expect(loader(page)).toContainText('Map Loading..');
});

test('the place search stays uncovered when the connection comes back', async ({ page }) => {
  await page.addInitScript(() => {
    Object.defineProperty(navigator, 'onLine', { value: false, writable: true });
    // Slows down the library's answers by 3000 ms, which keeps the map busy during the check at
    // the end.
    Object.assign(globalThis, { keluMaps: { delay: 3000 } });
  });
  const arrive = await holdCall(page, 'maps/api/js*');
  await page.goto('/pinglocation');
  await expect(page.getByText('The map could not be opened.')).toBeVisible();
  await address(page).click();
  await expect(page.getByRole('searchbox')).toBeVisible();
  await arrive();
  await page.evaluate(() => {
    Object.assign(navigator, { onLine: true });
    // Changing the property fires no event, so the page is told separately.
    dispatchEvent(new Event('online'));
  });
  await expect(page.locator('#ping_map_canvas.map-frame')).toBeAttached();
  // Half of the 3000 ms: a loader for the opening map would be on the screen now. `count` looks
  // once, whereas `toHaveCount` would retry until the loader had gone.
  await page.waitForTimeout(1500);
  expect(await loader(page).count()).toBe(0);
});

test('a map that lacks a file of its library comes with a new start, after a question', async ({ page }) => {
  await page.clock.install();
  await loseMapFile(page);
  await page.addInitScript(() =>
    Object.defineProperty(document, 'visibilityState', { value: 'hidden', writable: true }),
  );
  await page.goto('/pinglocation');
  await expect(page.locator('#ping_map_canvas.map-frame')).toBeVisible();
  // Browsers draw no map while the user is in another app, so its time doesn't run out.
  await page.clock.runFor(12_000);
  await expect(loader(page)).toBeVisible();
  await page.evaluate(() => {
    Object.assign(document, { visibilityState: 'visible' });
    document.dispatchEvent(new Event('visibilitychange'));
  });
  // The time counts from the return to the app: 12 seconds in the background changed nothing, 10
  // more in front end the wait.
  await page.clock.runFor(10_000);
  await expect(page.getByText('The map could not be opened.')).toBeVisible();
  await ownPosition(page).click();
  await page.getByRole('alertdialog', { name: 'Open KeluApp Again?' }).getByText('Open Again').click();
  await expect(address(page)).toContainText('Chennai');
});
