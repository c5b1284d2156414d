/*
 * Runs the app in a browser against a simulated server and checks who gets a notification, where
 * it appears and when it goes away. A test usually signs in through `address`, which gives the id
 * that the app registers, then lets `world.deliver` send a text to that id and looks either at the
 * phone's notifications through `shown` or at the alert in the page. Logging out and in again goes
 * through `logOut` and `logIn`. Tests that need the page in the background override
 * `document.visibilityState` before the app starts. The last tests need no delivery: they check
 * that no id is registered at all.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { holdCall, nextSent } from './calls';
import { closeAlert, expect, expectToast, loader, signIn, tab, test } from './fixture';
import { textField } from './forms';
import { mapThere } from './on-the-map';
import { test as inWholeBrowser } from './whole-browser';

/** The push user id that the app registers for its user, once `open` has run. The server sends to this id. */
async function address(page: Page, open: () => Promise<unknown>): Promise<string> {
  // Listening starts before `open` runs, since the request may go out while `open` is still
  // working and would then be missed. If the app registers nothing, the last line waits until the
  // test times out, so a bare `await address(...)` is a check in itself.
  const registration = nextSent(page, 'registerPush');
  await open();
  return (await registration).uuId;
}

/** Whether the push service's library has a service worker, without which nothing arrives. */
function isSubscribed(page: Page): Promise<boolean> {
  // Looks at the scope, so a service worker registered for another path does not count.
  return page.evaluate(async () => {
    const workers = await navigator.serviceWorker.getRegistrations();
    return workers.some(({ scope }) => scope.includes('/push/'));
  });
}

/** The texts of the notifications that the phone shows. */
function shown(page: Page): Promise<string[]> {
  // Collects the notifications of all registrations into one list. Without any registration the
  // list is empty, so `[]` means that nothing is displayed, not that a service worker is there.
  return page.evaluate(async () => {
    const workers = await navigator.serviceWorker.getRegistrations();
    // A notification that is being shown would get lost.
    const notifications = await navigator.locks.request('notifications', () =>
      Promise.all(workers.map((worker) => worker.getNotifications())),
    );
    return notifications.flat().map(({ body }) => body);
  });
}

/**
 * Signs in through the form from the front page, so the user must be logged out. The code is read
 * from `world` after the address has changed to the code page, because there is none to read
 * before it was asked for. It returns right after the click on Login; callers wait for the
 * registration.
 */
async function logIn(page: Page, world: World, phone: string): Promise<void> {
  await page.getByRole('button', { name: 'SHOPS' }).click();
  await page.getByRole('textbox').fill(phone);
  await page.getByRole('button', { name: 'Get OTP' }).click();
  await expect(page).toHaveURL(/otpverify/);
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf(phone));
  await page.getByRole('button', { name: 'Login' }).click();
}

/**
 * Waits for the front page, which is where `logIn` begins.
 */
async function logOut(page: Page): Promise<void> {
  await page.getByRole('button', { name: 'menu' }).click();
  await page.getByRole('button', { name: 'Log Out' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL('/frnt');
}

inWholeBrowser(
  'whoever closes the question about notifications is asked again at the next start, and gets them in the background',
  async ({ page, world }) => {
    // This runs again at each page load, before the app's own scripts. The answers are therefore
    // kept in `sessionStorage`, which outlives a reload in the same tab: at the first start
    // `asked` is missing and the permission stays `default`, at the second it is set and the
    // permission becomes `granted`.
    await page.addInitScript(() => {
      let permission = sessionStorage.getItem('permission') ?? 'default';
      Object.defineProperty(Notification, 'permission', { get: () => permission });
      Notification.requestPermission = async () => {
        // The user closes the first question, which leaves the permission as it was, and allows the second.
        if (sessionStorage.getItem('asked')) sessionStorage.setItem('permission', (permission = 'granted'));
        sessionStorage.setItem('asked', 'true');
        return permission as NotificationPermission;
      };
      // The page claims to be in the background, so the texts have to show up on the phone and not
      // as an alert in the page.
      Object.defineProperty(document, 'visibilityState', { get: () => 'hidden' });
    });
    await signIn(page, world, 'shopper');
    await mapThere(page);
    // The map alone must not bring up the question. It comes once the user opens the Status tab.
    expect(await page.evaluate(() => sessionStorage.getItem('asked'))).toBe(null);
    await page.getByRole('tab', { name: 'Status' }).click();
    await expect.poll(() => page.evaluate(() => sessionStorage.getItem('asked'))).toBe('true');
    // The listener spans the whole second start, in which the question comes again and is allowed
    // this time. The first start could not have registered anything, as the permission was still
    // `default`.
    const id = await address(page, async () => {
      await page.goto('/');
      await mapThere(page);
      await page.getByRole('tab', { name: 'Status' }).click();
    });
    world.deliver(id, 'Your order is ready');
    await expect.poll(() => shown(page)).toEqual(['Your order is ready']);
    world.deliver(id, 'Your order has arrived');
    // The second notification must stand beside the first and not replace it.
    await expect.poll(() => shown(page)).toHaveLength(2);
    // A reload registers again, but with the same id, so the server can go on using the one it
    // has.
    expect(await address(page, () => page.reload())).toBe(id);
    await logOut(page);
    // Logging out also takes away what is already displayed, so the next user of the phone does
    // not see it.
    await expect.poll(() => shown(page)).toEqual([]);
  },
);

/**
 * Taps the first notification. Browsers let the service worker open a page only after a real tap, so this replaces both
 * ways to do so, and gives the one that was taken.
 */
const tap = `(async () => {
  let way;
  WindowClient.prototype.focus = async function () { way = 'the open page' };
  clients.openWindow = async (url) => { way = 'a new page: ' + url };
  const [notification] = await registration.getNotifications();
  const event = new NotificationEvent('notificationclick', { notification });
  const steps = [];
  event.waitUntil = (step) => steps.push(step);
  dispatchEvent(event);
  await Promise.all(steps);
  return way;
})()`;

inWholeBrowser('a tap on a notification leads back to the app, or opens it', async ({ page, world }) => {
  await page.addInitScript(() => Object.defineProperty(document, 'visibilityState', { get: () => 'hidden' }));
  // The service worker starts during the sign-in, so the wait for it has to begin earlier.
  const start = page.context().waitForEvent('serviceworker');
  const id = await address(page, () => signIn(page, world, 'shopper'));
  const worker = await start;
  world.deliver(id, 'Your order is ready');
  await expect.poll(() => shown(page)).toHaveLength(1);
  expect(await worker.evaluate(tap)).toBe('the open page');
  // The tap also closes the notification. This matters for the second half too, as `tap` takes the
  // first notification it finds, which must then be the new one.
  await expect.poll(() => shown(page)).toHaveLength(0);
  world.deliver(id, 'Your order has arrived');
  await expect.poll(() => shown(page)).toHaveLength(1);
  // Without an open page there is nothing to bring to the front, so the service worker has to open
  // one. `shown` needs the page and is therefore polled before it closes; the worker itself can
  // still be reached.
  await page.close();
  expect(await worker.evaluate(tap)).toBe('a new page: /');
});

inWholeBrowser('a notification shows even if the page in front never answers', async ({ page, world }) => {
  const start = page.context().waitForEvent('serviceworker');
  // The phone is registered only once the service worker runs.
  await address(page, () => signIn(page, world, 'shopper'));
  const worker = await start;
  // The library's service worker asks the page like this whether it shows the notification itself.
  await worker.evaluate(() => {
    // Puts an open question in the worker's global scope and records the answer there. The page is
    // never told of it, so no answer can come from that side.
    const question = { resolve: (isHandled: boolean) => Object.assign(self, { isHandled }) };
    Object.assign(self, { notificationDisplayStatus: question });
  });
  // Until the question is settled `isHandled` is undefined, which does not pass. It has to become
  // `false`, which means that the page does not show the notification and the worker must.
  await expect.poll(() => worker.evaluate('self.isHandled')).toBe(false);
});

inWholeBrowser(
  'what is sent to an account reaches nobody after a logout, but still the user after a switch',
  async ({ page, world }) => {
    // The student gets the number that the next user signs in with, so that the switch further
    // down leads from one account to another of the same person.
    world.people.students[0].mgsphn = '9000000001';
    const former = await address(page, () => signIn(page, world, 'shopper'));
    await logOut(page);
    // The text for the former user is sent only after the service worker is gone. Sent earlier, it
    // could still arrive by right.
    await expect.poll(() => isSubscribed(page)).toBe(false);
    world.deliver(former, 'For the former user');
    const present = await address(page, () => logIn(page, world, '9000000001'));
    await expectToast(page, 'Logged in Successfully!!!');
    expect(present).not.toBe(former);
    world.deliver(present, 'For the present user');
    await expect(page.getByRole('alertdialog')).toContainText('For the present user');
    // Checked after the later text has appeared, so the earlier one has had its chance to come.
    await expect(page.getByText('For the former user')).toHaveCount(0);

    // Opening this page registers the shop account again. That has to be over before the switch,
    // so that the two registrations are not mixed up.
    await address(page, () => page.goto('/swapp'));
    await page.getByRole('button', { name: '(Students or POs)' }).click();
    const registration = nextSent(page, 'mgsregisterPush');
    await page.getByRole('button', { name: 'Yes' }).click();
    const { mgsuuId } = await registration;
    // The shop's answer comes to the same phone as the news for the student.
    expect(mgsuuId).toBe(present);
    // Lets the list load completely first. Otherwise the request awaited below could be this one,
    // and not the one that the notification sets off.
    const requests = page.waitForResponse('**/pstrreceived');
    await tab(page, 'Request').click();
    await requests;
    const news = page.waitForRequest('**/pstrreceived');
    world.deliver(present, 'For either account');
    await expect.poll(() => shown(page)).toEqual(['For either account']);
    // The phone shows the notification, and the page in view what it is about.
    await news;
  },
);

inWholeBrowser(
  'the next user gets notifications even if their library has come between the two sign-ins',
  async ({ page, world }) => {
    // Keeps the library back until `deliver` is called. Here that happens after the first user has
    // logged out and before the second signs in, so it arrives while nobody is there to register.
    const deliver = await holdCall(page, 'push/library.js');
    const call = page.waitForRequest('/push/library.js');
    await signIn(page, world, 'shopper');
    await call;
    await logOut(page);
    await deliver();
    // Passes once `registerPush` is sent for the second user. A page that took the library's late
    // arrival as settled for good would never send it.
    await address(page, () => logIn(page, world, '9000000001'));
  },
);

inWholeBrowser(
  'notifications that come while the app is in front share one alert, and the page behind it shows the news',
  async ({ page, world }) => {
    const id = await address(page, () => signIn(page, world, 'shopper', '/tabs/tab3'));
    const order = page.locator('app-status app-stamped-card').filter({ hasText: '7006' });
    await expect(order).toContainText('Request Accepted by Merchant');
    const alerts = page.getByRole('alertdialog');
    world.deliver(id, 'Your order is ready');
    await expect(alerts).toContainText('Your order is ready');
    world.deliver(id, 'Your order has arrived');
    // Both texts have to follow each other in a single alert.
    await expect(alerts).toContainText(/ready\s+Your order has arrived/);
    // The order changes on the server while the alert is open, so its new text can come only from
    // a later look at the server, not from what the page had loaded.
    world.orders.find((one) => one.id === '7006')!.active = 3;
    await closeAlert(page, 'Your order is ready');
    await expect(order).toContainText('Waiting for Your Confirmation');
    world.deliver(id, 'Please rate your order');
    // The pattern is anchored at the start, so the texts of the alert that was closed must not
    // come back in the new one.
    await expect(alerts).toHaveText(/^KeluApp\s*Please rate your order/);
    // While the page is in front, the alert is enough and the phone shows nothing.
    expect(await shown(page)).toEqual([]);
    // Apple's browsers end the subscription if notifications aren't shown.
    await page.evaluate(() => Object.defineProperty(navigator, 'vendor', { value: 'Apple Computer, Inc.' }));
    world.deliver(id, 'Your order is on its way');
    await expect(alerts).toContainText('Your order is on its way');
    await expect.poll(() => shown(page)).toEqual(['Your order is on its way']);
  },
);

inWholeBrowser(
  'back closes a notification, and goes on sending what lies below it',
  async ({ page, world }) => {
    const id = await address(page, () => signIn(page, world, 'shopper', '/tabs/tab2'));
    const order = page.locator('app-order article').filter({ hasText: 'ID #7003' });
    await order.getByRole('button', { name: 'DENY' }).click();
    await page.getByRole('alertdialog').getByRole('textbox').fill('Too late');
    // The denial is held on its way, so that the notification arrives while the loader is still
    // up.
    const send = await holdCall(page, 'denyorder');
    await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
    await expect(loader(page)).toBeVisible();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    world.deliver(id, 'Your order is ready');
    await expect(page.getByRole('alertdialog')).toContainText('Your order is ready');
    // Going back must take away just the alert. The loader below stays, and the page neither
    // changes nor drops the call.
    await page.goBack();
    await expect(page.getByRole('alertdialog')).toHaveCount(0);
    await expect(loader(page)).toBeVisible();
    await send();
    await expect(order).toHaveCount(0);
    // The order could also vanish from the page alone, so the server's record is checked as well.
    expect(world.orders.find((one) => one.id === '7003')).toMatchObject({ active: 5 });
  },
);

/** Makes the browser ask for permission and counts how often. The user answers only the second time, and refuses. */
function refuse(): void {
  // One `x` is added for each question, and the value passes from one page load to the next. First
  // start: empty, the question stays open forever, leaving `x`. Second: `x`, the answer is
  // `denied`, leaving `xx`. Third: the permission is `denied` from the outset, so the app must not
  // ask and `xx` remains. The function runs in the browser and can't use anything else from here.
  const asked = sessionStorage.getItem('asked') ?? '';
  Object.defineProperty(Notification, 'permission', { value: asked === 'xx' ? 'denied' : 'default' });
  Notification.requestPermission = async () => {
    sessionStorage.setItem('asked', `${asked}x`);
    return asked ? 'denied' : new Promise(() => undefined);
  };
}

/**
 * `asked` is what `sessionStorage` holds after three starts, with null if no question was counted.
 * `loaded` tells whether the library was requested, even though it never arrives.
 */
const obstacles: [obstacle: string, prepare: () => void, asked: string | null, loaded: boolean][] = [
  ['the user has refused', refuse, 'xx', false],
  ['the browser has none', () => Reflect.deleteProperty(globalThis, 'Notification'), null, false],
  [
    'the library does not come',
    () => Object.defineProperty(Notification, 'permission', { value: 'granted' }),
    null,
    true,
  ],
];

for (const [obstacle, prepare, asked, loaded] of obstacles) {
  test(`no phone is registered for notifications if ${obstacle}`, async ({ page, world }) => {
    await page.addInitScript(prepare);
    await page.route('/push/**', (route) => route.abort());
    const calls: string[] = [];
    // Keeps the last part of each address, so `/push/library.js` becomes `library.js`. Requests
    // that are aborted above are reported too, which is how an attempt to load the library is
    // noticed.
    page.on('request', (request) => calls.push(request.url().split('/').at(-1)!));
    await signIn(page, world, 'shopper');
    // Three starts are needed for the user who refuses: one question left open, one answered, and
    // one start without a question.
    for (const turn of ['first', 'second', 'third']) {
      await test.step(`${turn} start`, async () => {
        await mapThere(page);
        await page.getByRole('tab', { name: 'Status' }).click();
        // The library is loaded half a second after the map.
        await page.waitForTimeout(1000);
        await page.goto('/');
      });
    }
    expect(await page.evaluate(() => sessionStorage.getItem('asked'))).toBe(asked);
    expect(calls.includes('library.js')).toBe(loaded);
    // Shows that calls to the server are being recorded, without which the absence of
    // `registerPush` would prove nothing.
    expect(calls).toContain('cusdetails');
    expect(calls).not.toContain('registerPush');
  });
}
