import type { Page } from '@playwright/test';
import { nextSent } from './calls';
import { closeAlert, expect, signIn, test } from './fixture';
import { textField } from './forms';
import { mapThere } from './on-the-map';
import { test as inWholeBrowser } from './whole-browser';

/** The push token that the app registers for its user, once `open` has run. */
async function address(page: Page, open: () => Promise<unknown>): Promise<string> {
  const registration = nextSent(page, 'registerPush');
  await open();
  return (await registration).pushToken;
}

async function logOut(page: Page): Promise<void> {
  await page.goto('/tabs/tab3');
  await page.getByRole('button', { name: 'menu' }).click();
  await page.getByRole('button', { name: 'Log Out' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL('/frnt');
}

inWholeBrowser(
  'the user is asked for permission once, and notifications show while the app is in the background',
  async ({ page, world }) => {
    await page.addInitScript(() => {
      const asked = () => sessionStorage.setItem('asked', `${sessionStorage.getItem('asked') ?? ''}x`);
      Notification.requestPermission = async () => {
        asked();
        return 'granted';
      };
      Object.defineProperty(document, 'visibilityState', { get: () => 'hidden' });
    });
    const pushToken = await address(page, () => signIn(page, world, 'shopper'));
    world.deliver(pushToken, 'Your order is ready');
    const shown = () =>
      page.evaluate(async () => {
        const worker = await navigator.serviceWorker.getRegistration();
        return (await worker?.getNotifications())?.map(({ body }) => body);
      });
    await expect.poll(shown).toEqual(['Your order is ready']);
    await address(page, () => page.reload());
    expect(await page.evaluate(() => sessionStorage.getItem('asked'))).toBe('x');
    await logOut(page);
    await expect.poll(shown).toEqual([]);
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
  const pushToken = await address(page, () => signIn(page, world, 'shopper'));
  const start = page.context().waitForEvent('serviceworker');
  world.deliver(pushToken, 'Your order is ready');
  const worker = await start;
  const shown = () => worker.evaluate('registration.getNotifications().then(({ length }) => length)');
  await expect.poll(shown).toBe(1);
  expect(await worker.evaluate(tap)).toBe('the open page');
  await expect.poll(shown).toBe(0);
  world.deliver(pushToken, 'Your order has arrived');
  await expect.poll(shown).toBe(1);
  await page.close();
  expect(await worker.evaluate(tap)).toBe('a new page: /');
});

test('a notification for the former user of a phone reaches nobody', async ({ page, world }) => {
  const former = await address(page, () => signIn(page, world, 'shopper'));
  await logOut(page);

  await page.getByRole('button', { name: 'SHOPS' }).click();
  await page.getByRole('textbox').fill('9000000001');
  await page.getByRole('button', { name: 'Get OTP' }).click();
  await expect(page).toHaveURL(/otpverify/);
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf('9000000001'));
  const present = await address(page, () => page.getByRole('button', { name: 'Login' }).click());
  world.deliver(former, 'For the former user');
  world.deliver(present, 'For the present user');
  await expect(page.getByRole('alertdialog')).toContainText('For the present user');
  await expect(page.getByText('For the former user')).toHaveCount(0);
});

test('notifications that come one after the other share one alert', async ({ page, world }) => {
  const pushToken = await address(page, () => signIn(page, world, 'shopper'));
  const alerts = page.getByRole('alertdialog');
  world.deliver(pushToken, 'Your order is ready');
  await expect(alerts).toContainText('Your order is ready');
  world.deliver(pushToken, 'Your order has arrived');
  await expect(alerts).toContainText(/ready\s+Your order has arrived/);
  await closeAlert(page, 'Your order is ready');
  world.deliver(pushToken, 'Please rate your order');
  await expect(alerts).toHaveText(/^KeluApp\s*Please rate your order/);
});

test('where no notifications can come, nobody is asked to allow them, and no phone is registered', async ({
  page,
  world,
}) => {
  await page.addInitScript(() => {
    Object.assign(globalThis, { keluSettings: { samplePosition: null, phoneChannel: '' } });
    Notification.requestPermission = async () => {
      sessionStorage.setItem('asked', 'true');
      return 'default';
    };
  });
  const calls: string[] = [];
  page.on('request', (request) => calls.push(request.url().split('/').at(-1)!));
  await signIn(page, world, 'shopper');
  await mapThere(page);
  expect(calls).toContain('cusdetails');
  expect(calls).not.toContain('registerPush');
  expect(await page.evaluate(() => sessionStorage.getItem('asked'))).toBeNull();
});
