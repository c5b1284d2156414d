/*
 * Drives the frame around the app's pages in a browser: tabs, menu, loader, "back", links from
 * outside, and what happens without a connection or a sign-in. One test per entry of `homes`
 * compares the tabs, the menu and the push registration of a kind of user; the others follow one
 * behaviour through several steps. The helpers for "back" and the menu wait until the page is at
 * rest, because a key pressed too early gets lost. Whatever intercepts or records a call is set up
 * before the step that sends it.
 */
import type { Page } from '@playwright/test';
import { follow } from './at-rest';
import { holdAnswer, loseCall, neverAnswer, nextSent, recordSent } from './calls';
import { type UserKind, comeBack, expect, expectToast, loader, signIn, tab, test } from './fixture';
import { card, chooseTile, tapMarker } from './on-the-map';
import { test as inWholeBrowser } from './whole-browser';

const exitQuestion = (page: Page) => page.getByText('Do you want to close the app?');
/**
 * The dialog's element narrows the search, because toasts have an "OK" button too.
 */
const applyFilter = (page: Page) => page.locator('app-shop-filter').getByRole('button', { name: 'OK' });

/** Presses "back" once the page is at rest. Before that, a new page may miss it, or "back" may only close a loader. */
async function back(page: Page): Promise<void> {
  // `follow` returns the function that waits. Here it is called at once; tests that care about a
  // whole page load call `follow` before the load and wait afterwards.
  await follow(page)();
  await page.keyboard.press('Escape');
}

/** Waits until the menu is open or closed, and at rest: while it moves, it ignores "back". */
async function menuIs(page: Page, state: 'open' | 'closed'): Promise<void> {
  const menu = page.locator('ion-menu');
  // `isOpen()` answers for one moment, so it is asked again until the answer fits.
  await expect.poll(() => menu.evaluate((menu: HTMLIonMenuElement) => menu.isOpen())).toBe(state === 'open');
}

async function openMenu(page: Page): Promise<void> {
  // Loads the page anew, so this needs a connection, and whatever was open before is gone. It is
  // also why the tests expect `/tabs/tab3` after the menu has closed.
  await page.goto('/tabs/tab3');
  await page.locator('app-status ion-menu-button').click();
  await menuIs(page, 'open');
}

/**
 * Runs the step that should close the menu, and returns once it is closed. A following `back` then
 * meets the page and not a moving menu.
 */
async function closeMenu(page: Page, act: () => Promise<void>): Promise<void> {
  await act();
  await menuIs(page, 'closed');
}

/**
 * What one kind of user must see after the sign-in, and what the app must send to register the
 * device for push messages.
 */
interface Home {
  kind: UserKind;
  tabs: string[];
  menu: string[];
  header: string;
  /**
   * Absent if the menu shows no number below the greeting; the test then demands that there is no
   * such paragraph.
   */
  phone?: string;
  push: string;
  /**
   * The whole body of the registration. Values that differ from run to run are matchers, hence
   * `unknown`.
   */
  device: Record<string, unknown>;
}

const common = ['Terms & Conditions', 'Need Help?', 'Log Out'];
// The ids that the push service's library gives.
const id = expect.stringMatching(/^[\da-f-]{36}$/);
/**
 * A matcher like `id`: `toEqual` accepts any string that contains this text.
 */
const token = expect.stringContaining('https://');
/**
 * The order within `tabs` and `menu` counts, because the test compares them as lists.
 */
const homes: Home[] = [
  {
    kind: 'shopper',
    tabs: ['Map', 'Order', 'Status'],
    menu: ['Switch To', 'Profile', 'Update Mobile Number', 'Account', ...common],
    header: 'Hi, Priya Raman',
    phone: '9000000001',
    push: 'api/registerPush',
    device: { uuId: id, pushToken: token, cusphone: '9000000001', userid: '1' },
  },
  {
    kind: 'serviceCustomer',
    tabs: ['Map', 'Service Order', 'Status'],
    menu: ['Switch To', 'Profile', 'Update Mobile Number', ...common],
    header: 'Hi, Joseph Mathew',
    phone: '9000000005',
    push: 'srvcapi/srvccusrgstrPush',
    device: { uuId: id, pushToken: token, srvccusphn: '9000000005', srvccusid: '1' },
  },
  {
    kind: 'student',
    tabs: ['Map', 'Request', 'Event Request', 'Status', 'Event Status'],
    menu: ['Switch To', 'Profile', 'Update Mobile Number', ...common],
    header: 'Hi, Karthik Selvam',
    phone: '9000000002',
    push: 'mgsapi/mgsregisterPush',
    device: { mgsuuId: id, mgspushToken: token, mgsphn: '9000000002', mgsid: '1' },
  },
  {
    kind: 'officer',
    tabs: ['Map', 'Request', 'Event Request'],
    menu: [
      'To Company',
      'To Colleges Students',
      'From Company',
      'From Other College PO',
      'Switch To',
      'Update Mobile Number',
      'Profile',
      ...common,
    ],
    header: 'Hi, Lakshmi Iyer',
    push: 'mgsapi/plcregisterPush',
    device: { plcuuId: id, plcpushToken: token, plcphn: '9000000006', plcmntfcrid: '1' },
  },
  {
    kind: 'eventUser',
    tabs: ['Map', 'Applied Events'],
    menu: ['Switch To', 'Created Events', 'Update Mobile Number', 'Profile', ...common],
    header: 'Hi, Anita Desai',
    phone: '9000000003',
    push: 'vntapi/vntregisterPush',
    device: { uuId: id, pushToken: token, cusphone: '9000000003', userid: '1' },
  },
  {
    kind: 'bloodUser',
    tabs: ['Map', "Applied Blood Request's"],
    menu: ['Switch To', 'Created Blood Requests', 'Update Mobile Number', 'Profile', ...common],
    header: 'Hi, Imran Khan',
    phone: '9000000004',
    push: 'bldapi/bldregisterPush',
    device: { uuId: id, pushToken: token, cusphone: '9000000004', userid: '1' },
  },
];

// Runs while the tests are collected, so each kind of user gets a test of its own that can fail by
// itself.
for (const { kind, tabs, menu, header, phone, push, device } of homes) {
  inWholeBrowser(`a stored sign-in opens the tabs and the menu of the ${kind}`, async ({ page, world }) => {
    // Starts to listen before the sign-in, since the app may send the registration while `signIn`
    // is still running. The result is awaited at the end.
    const registration = nextSent(page, push);
    await signIn(page, world, kind);
    await expect(page).toHaveURL('/tabs/tab1');
    await openMenu(page);

    // With an array, `toHaveText` demands the same number of elements, in this order and with
    // these full texts. A surplus tab fails the test as well.
    await expect(page.locator('ion-tab-button')).toHaveText(tabs);
    await expect(page.locator('ion-menu ion-item')).toHaveText(menu);
    await expect(page.getByText(header)).toBeVisible();
    // An empty array means that no such element may exist, whereas leaving out the check would let
    // a wrong number pass.
    await expect(page.locator('ion-menu header p')).toHaveText(phone ? [phone] : []);
    await expect(page.locator('ion-menu ion-footer')).toHaveText('V.0.01.90');
    expect(await registration).toEqual(device);
  });
}

test('a tap on the menu button waits for the menu, which comes after the first page', async ({
  page,
  world,
}) => {
  // Runs in the page ahead of the app's own scripts, so the click comes as soon as the button is
  // in the document. It must be added before `signIn` loads the page.
  await page.addInitScript(() => {
    const eager = new MutationObserver(() => {
      const button = document.querySelector<HTMLElement>('ion-menu-button');
      if (!button) return;
      // Without this, the changes that follow the click would set off further clicks.
      eager.disconnect();
      button.click();
    });
    // The body doesn't exist yet when this script runs, so the document itself is observed.
    eager.observe(document, { childList: true, subtree: true });
  });
  await signIn(page, world, 'student');
  await expect(page.locator('ion-menu').getByText('Need Help?')).toBeVisible();
});

test('after a switch the menu never greets the former user', async ({ page, world }) => {
  // Gives the student the number of the shopper. One phone number then has an account in both
  // parts of the app, and the switch below leads straight to the tabs without another login.
  Object.assign(world.people.students[0], { mgsphn: '9000000001' });
  // Keeps back the answer with the shopper's name until `names()` is called, which makes the
  // moment between the two users long enough to look at.
  const names = await holdAnswer(page, 'cusdetails');
  await signIn(page, world, 'student');
  const greeting = page.locator('ion-menu strong');
  await expect(greeting).toHaveText('Hi, Karthik Selvam');
  await page.goto('/swapp');
  await page.getByRole('button', { name: 'SHOPS' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL('/tabs/tab1');
  // The switch is done, but the new name isn't there yet. The greeting must be without a name now,
  // not still with "Karthik Selvam".
  await expect(greeting).toHaveText('Hi,');
  await names();
  await expect(greeting).toHaveText('Hi, Priya Raman');
});

test('the loader counts down twice, then gives up', async ({ page }) => {
  // Has to come before the page is loaded, so that the app's timers run on the clock which the
  // test moves.
  await page.clock.install();
  // Two calls stay without an answer, one for each `ask` below.
  await neverAnswer(page, 'api/sendotp', 2);
  await page.goto('/welcome;ctgrys=1');
  const number = page.getByRole('textbox');
  const ask = async () => {
    await number.fill('9876543210');
    const sent = nextSent(page, 'api/sendotp');
    await page.getByRole('button', { name: 'Get OTP' }).click();
    await expect(loader(page)).toContainText(/Loading\.\.\.\s+\d+ ?sec/);
    // The clock may only be moved once the call is on its way; otherwise the time would pass
    // before the app waits for anything.
    await sent;
  };
  // The clock also goes on by itself, so a few seconds may be missing.
  const slow =
    /Seems to be your network is Slow. Thanks for being Patience. We are still trying.\s+(60|5\d)sec/;

  await ask();
  // The first countdown takes 30 seconds. Then the second one starts at 60, so the pattern accepts
  // 60 down to 50.
  await page.clock.runFor(30_000);
  await expect(loader(page)).toContainText(slow);
  // These 60 seconds use up the second countdown, 90 seconds after the tap in all, and the app
  // gives up.
  await page.clock.runFor(60_000);
  await expect(page.getByText('Check your Internet Connection or Try again Later')).toBeVisible();
  await page.clock.runFor(2000);
  await expect(loader(page)).toHaveCount(0);

  // After a first long wait, the second countdown is shorter.
  await ask();
  // The first countdown is over again, but now the second one has at most 10 seconds left, where
  // it had about 60 before.
  await page.clock.runFor(30_000);
  await expect(loader(page)).toContainText(/still trying.\s+(10|\d)sec/);
});

test('an outdated app asks for its update and for nothing else', async ({ page, context, world }) => {
  // Answers in place of the store, so the test doesn't depend on the network.
  await context.route('https://play.google.com/**', (route) => route.fulfill({ body: 'The store' }));
  // The menu's footer shows 0.01.90, so the server now names another version than that of the
  // running app.
  world.version = '0.01.89';
  const update = page.getByRole('button', { name: 'Update' });
  // The host has the new build already, so nobody needs the store.
  await context.route('/', (route) => route.fulfill({ body: '<script src="main-A1B2C3D4.js">' }));
  // While `/frnt` loads, the app also fetches `/` to see which build the host has. The wait is set
  // up first, as the answer may come before `goto` returns.
  const asked = page.waitForResponse('/');
  await page.goto('/frnt');
  await (await asked).finished();
  // A check that something is absent would pass at once. This gives the button time to appear
  // wrongly.
  await page.waitForTimeout(500);
  expect(await update.count()).toBe(0);
  // From here on `/` is the host's real page again, without the newer build. The reload makes the
  // app look once more, and now it has to ask for the update.
  await context.unroute('/');

  await page.reload();
  const store = page.waitForEvent('popup');
  await update.click();
  expect((await store).url()).toContain('store');
  // Going back doesn't get rid of the request: the button is still there.
  await page.goBack();
  await expect(update).toBeVisible();
});

test('the back button closes what is open, goes back, or asks before it ends the app', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'student');
  await openMenu(page);
  // This "back" must be used up by the menu. If it reached the page too, the question about
  // closing the app would show.
  await closeMenu(page, () => back(page));
  await expect(page.getByText('Log Out')).not.toBeInViewport();
  await expect(exitQuestion(page)).toHaveCount(0);

  // With nothing open on a tab, "back" asks. A second "back" while the question stands must not
  // stack another one on it, so the count stays 1.
  await back(page);
  await expect(exitQuestion(page)).toBeVisible();
  await back(page);
  await expect(exitQuestion(page)).toHaveCount(1);
  await page.getByRole('button', { name: 'Stay' }).click();
  await expect(page).toHaveURL('/tabs/tab3');

  await openMenu(page);
  await closeMenu(page, () => page.getByText('Need Help?').click());
  await expect(page).toHaveURL('/help');
  await back(page);
  await expect(page).toHaveURL('/tabs/tab3');

  await openMenu(page);
  await closeMenu(page, () => page.getByText('Switch To').click());
  await expect(page).toHaveURL('/swapp');
  await back(page);
  // From the page for switching, "back" leads to the first tab and not to the third, where the
  // menu was opened. The help page above returns to the third.
  await expect(page).toHaveURL('/tabs/tab1');
});

test('back closes an open window below a toast', async ({ page, context, world }) => {
  const atRest = follow(page);
  await signIn(page, world, 'shopper');
  // Waits until the app has preloaded what it needs without a connection.
  await atRest();
  await page.getByRole('button', { name: 'Filter' }).click();
  await expect(applyFilter(page)).toBeVisible();
  // Goes offline only now, since the dialog had to be opened with a connection. The tap on "OK"
  // then brings up a toast above the dialog.
  await context.setOffline(true);
  await applyFilter(page).click();
  await expect(page.getByText('Please Check Your Internet Connection')).toBeVisible();
  await back(page);
  await expect(page.locator('ion-modal')).toHaveCount(0);
  // "Back" neither stops at the toast nor goes past the dialog to the question about closing the
  // app.
  await expect(exitQuestion(page)).toHaveCount(0);
});

test('a double tap opens one window', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await page.getByRole('button', { name: 'Filter' }).dblclick();
  await expect(applyFilter(page)).toBeVisible();
  // One "back" closes one window. If the second tap had opened another dialog, that would still be
  // there and the count wouldn't be 0.
  await back(page);
  await expect(page.locator('ion-modal')).toHaveCount(0);

  await openMenu(page);
  await page.getByText('Log Out').dblclick();
  await expect(page.locator('ion-alert')).toBeVisible();
  await page.getByRole('button', { name: 'No' }).click();
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

test.describe('on a wide window', () => {
  test.use({ viewport: { width: 1400, height: 900 }, isMobile: false, hasTouch: false });

  test('everything stays within the width of a phone', async ({ page, context, world }) => {
    // The frame is 430 wide and centred in the window of 1400: (1400 - 430) / 2 = 485 on the left,
    // and 485 + 430 = 915 on the right.
    const frame = { left: 485, right: 915 };
    const fits = async (selector: string) => {
      // If several elements match, the last one in the document is measured.
      const part = page.locator(selector).last();
      await expect(part).toBeVisible();
      await expect
        .poll(async () => {
          // An element without a box yields null and so a width of 0, which fails the check below
          // and makes the poll try again. The poll also waits for animations that slide a part
          // into place.
          const { x = 0, width = 0 } = (await part.boundingBox()) ?? {};
          return width > 0 && x >= frame.left && x + width <= frame.right;
        }, selector)
        .toBe(true);
    };
    const atRest = follow(page);
    await signIn(page, world, 'shopper');
    await atRest();
    await fits('app-map');
    await fits('ion-tab-bar');
    await page.getByRole('button', { name: 'Filter' }).click();
    await fits('ion-modal ion-content');
    await expect(applyFilter(page)).toBeVisible();
    await context.setOffline(true);
    await applyFilter(page).click();
    await fits('ion-toast .toast-wrapper');
    // The connection must be back before `openMenu`, which loads a page.
    await context.setOffline(false);
    await back(page);
    await openMenu(page);
    await fits('ion-menu ion-content');
    await page.getByText('Log Out').click();
    await fits('ion-alert .alert-wrapper');
  });
});

test('an address without a page opens the first one, which shows before its map is there', async ({
  page,
  world,
}) => {
  // The handler neither answers nor passes the request on, so the script of the map stays pending
  // and the first page has to show without it.
  await page.route('**/maps/api/js*', () => undefined);
  await signIn(page, world, 'shopper', '/nowhere');
  await expect(page).toHaveURL('/tabs/tab1');
  await expect(page.locator('#splash')).toBeHidden();
});

test('a page that is opened without its parameters or a sign-in redirects to another one', async ({
  page,
  world,
}) => {
  // An init script runs at every load, so this also holds for each address in the loop.
  await page.addInitScript(() => localStorage.setItem('introShown', 'true'));
  // Has a number and a category, but category 2 needs `ppl` as well, which tells students (1) from
  // placement officers (2). Without it the page can't go on.
  const nobody = '/otpverify;phone=9100000001;ctgrys=2';
  for (const address of ['/welcome', '/otpverify', nobody, '/edtphn', '/swapp', '/requ', '/profile']) {
    await page.goto(address);
    // The address is passed as the message, so a failure names the one that didn't redirect.
    await expect(page, address).toHaveURL('/frnt');
  }
  // A sign-in alone isn't enough for `/requ`: without its parameters it leads to the first tab.
  await signIn(page, world, 'officer', '/requ');
  await expect(page).toHaveURL('/tabs/tab1');
});

test('without an answer the clock is asked again every few seconds, however often the app returns', async ({
  page,
}) => {
  const asked = recordSent(page, 'clock_get');
  await page.clock.install();
  // With `Infinity` no call to the clock gets through for the rest of the test.
  await loseCall(page, 'clock_get', Infinity);
  await page.goto('/frnt');
  await page.getByRole('button', { name: 'SHOPS' }).waitFor();
  const returns = 5;
  for (let time = 0; time < returns; time++) {
    await comeBack(page);
  }
  await expect.poll(() => asked.length).toBe(returns);
  // Only one of these calls is repeated, and not each of them.
  await page.clock.runFor(3000);
  await expect.poll(() => asked.length).toBeGreaterThan(returns);
  await page.clock.runFor(2000);
  // Had each of the five calls been repeated, there would be at least 10 by now. One repeating
  // call within these 5 seconds stays below that.
  expect(asked.length).toBeLessThan(2 * returns);
});

test('logout needs a connection and a yes, and leaves nothing behind', async ({ page, context, world }) => {
  await signIn(page, world, 'shopper');
  await openMenu(page);
  await context.setOffline(true);
  // Offline, the tap brings a toast and no question, and the menu stays open for the next tap.
  await page.getByText('Log Out').click();
  await expect(page.getByText('Please Check Your Internet Connection')).toBeVisible();
  await context.setOffline(false);

  await page.getByText('Log Out').click();
  await page.getByRole('button', { name: 'No' }).click();
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await page.getByText('Log Out').click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL('/frnt');
  // Keys such as `userData` and `ctgryDetails` hold the sign-in. Other keys may stay, so only
  // names of this pattern are collected.
  const stored = await page.evaluate(() =>
    Object.keys(localStorage).filter((key) => /Data|Details/.test(key)),
  );
  expect(stored).toEqual([]);
  // Loads the app anew, which shows that the sign-in is gone from the storage and not just from
  // the memory of the page.
  await page.goto('/tabs/tab3');
  await expect(page).toHaveURL('/frnt');
});

test('a shared link opens for somebody who never signed in', async ({ page }) => {
  await page.goto('/type/?bldpstid=5001&type=bld_post');
  await expect(page.getByText('ID # 5001')).toBeVisible();
  await expect(page.getByText('Login to Blood to apply for this Request')).toBeVisible();

  // A second link opens a page of its own, on top of the first.
  await page.evaluate(() => {
    const link = `${location.origin}/type/?vntpstid=2001&type=vnt_post`;
    // The app listens for this event and takes the link from `detail`. The origin comes from the
    // running page, so that the link belongs to the app.
    dispatchEvent(new CustomEvent('deeplink', { detail: link }));
  });
  await expect(page.getByText('2001 / E2001')).toBeVisible();
  await page.evaluate(() => {
    const link = `${location.origin}/type/?x=1&type=unknown`;
    dispatchEvent(new CustomEvent('deeplink', { detail: link }));
  });
  // One "back" must show the first post again. Had the link of unknown type opened a page, "back"
  // would end at post 2001 instead.
  await back(page);
  await expect(page.getByText('ID # 5001')).toBeVisible();
});

test('a link opens its post although another page stands over the details', async ({ page, world }) => {
  await signIn(page, world, 'officer');
  await chooseTile(page, 'Placement');
  await tapMarker(page);
  await card(page).click();
  // Puts another page on top of the details, so that the link arrives while they are covered.
  await page.getByRole('button', { name: 'Pin Your Venue Location Here' }).click();
  await expect(page).toHaveURL('/pinglocation');
  const link = new URL('/type/?vntid=3006&type=po_sympsm', page.url()).href;
  await page.evaluate((detail) => dispatchEvent(new CustomEvent('deeplink', { detail })), link);
  await expect(page.getByText('Kaveri Institute of Technology', { exact: true })).toBeVisible();
});

test('a page that comes by a link is not hidden by what was open', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  const modal = page.locator('ion-modal');
  await page.getByRole('button', { name: 'Filter' }).click();
  await expect(modal.getByText('Search Radius')).toBeVisible();
  const link = new URL('/type/?mapid=102&shopid=2&type=mer_prf', page.url()).href;
  await page.evaluate((detail) => dispatchEvent(new CustomEvent('deeplink', { detail })), link);
  await expect(page.getByText('Merchant Details')).toBeVisible();
  // The dialog lies above the pages and would cover the merchant, so the link has to close it.
  await expect(modal).toHaveCount(0);
});

test('without a connection a tap on the map is answered', async ({ page, context, world }) => {
  await signIn(page, world, 'shopper');
  // The marker is tapped while there is still a connection, so that the card is there to be tapped
  // offline.
  await tapMarker(page);
  await context.setOffline(true);
  await card(page).click();
  await expectToast(page, 'Please Check Your Internet Connection');
});

test('the same words again leave no earlier toast behind', async ({ page }) => {
  await page.goto('/welcome;ctgrys=1');
  const send = page.getByRole('button', { name: 'Get OTP' });
  // Each tap with the empty field brings the same words. The count below shows that a new toast
  // replaces the one before.
  for (let tap = 0; tap < 3; tap++) await send.click();
  await expect(page.locator('ion-toast')).toHaveCount(1);
  await expectToast(page, 'Mobile Number Should NOT be Empty');
});

test('nothing that can be tapped moves when the pictures come', async ({ page, world }) => {
  const atRest = follow(page);
  const content = page.locator('ion-router-outlet ion-content');
  // Turns the position and size of each visible control into a string, so that two moments can be
  // compared as plain lists.
  const places = () =>
    content
      .locator('button, ion-button, ion-input, ion-select')
      .filter({ visible: true })
      .evaluateAll((found) => found.map((one) => JSON.stringify(one.getBoundingClientRect())));
  const check = async (address: string) => {
    // Is assigned inside the promise's constructor, which runs at once, but the compiler can't see
    // that; hence the `!`.
    let come!: () => void;
    const late = new Promise<void>((resolve) => (come = resolve));
    await page.route('**/*.png', async (route) => {
      await late;
      await route.continue();
    });
    // By default `goto` waits for the load event, and that waits for the pictures. They are held
    // back until `come()`, so it would run into its timeout.
    await page.goto(address, { waitUntil: 'commit' });
    // Makes sure that a picture is still missing. Otherwise both measurements could show the
    // finished page and prove nothing.
    await expect(content.locator('img').first()).toHaveJSProperty('complete', false);
    // Ionic's components have their final height only once they are hydrated.
    await expect(content.locator(':is(ion-button, ion-input, ion-select):not(.hydrated)')).toHaveCount(0);
    const before = await places();
    // Two empty lists would be equal, so at least one control must have been found.
    expect(before.length).toBeGreaterThan(0);
    come();
    await atRest();
    expect(await places(), address).toEqual(before);
    await page.unroute('**/*.png');
  };
  await check('/frnt');
  await check('/welcome;ctgrys=2');
  // The two addresses below redirect without a sign-in, so they come after it.
  await signIn(page, world, 'shopper');
  await check('/swapp');
  await check('/edtphn');
});

test('all tabs of a student fit on a phone that shows everything twice as large', async ({ page, world }) => {
  // A phone of 390 by 844 that shows everything twice as large has room for half of that, 195 by
  // 422.
  await page.setViewportSize({ width: 195, height: 422 });
  await signIn(page, world, 'student');
  // These are the first and the last of the student's five tabs. If both are in view, so are those
  // between them.
  for (const name of ['Map', 'Event Status']) {
    await expect(tab(page, name)).toBeInViewport({ ratio: 0.9 });
  }
});
