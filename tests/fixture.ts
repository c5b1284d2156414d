import { type BrowserContext, type Locator, type Page, test as base, expect } from '@playwright/test';
import { type UserKind, userKinds } from '../app/services/sign-in';
import { type RunningServer, startServer } from '../server/server';
import type { World } from '../server/world';

/**
 * The duration of animations in tests, as a multiple of the usual one. Short animations save time. Long ones make a
 * test fail that taps or measures too early.
 */
const usualPace = process.env['SLOW_ANIMATIONS'] ? 5 : 0.1;

/** Each test has a server of its own, whose memory it can read and set. */
export const test = base.extend<{ server: RunningServer; world: World; pace: number }>({
  pace: [usualPace, { option: true }],
  server: async ({}, use) => {
    const server = await startServer(0);
    server.world.delivers = false;
    // Shops, organisers and companies answer only when the test calls `world.settle()`.
    server.world.pause = Infinity;
    await use(server);
    await server.close();
  },
  world: async ({ server }, use) => use(server.world),
  baseURL: async ({ server }, use) => use(server.address),
  context: async ({ context, pace }, use) => {
    const failures = await watch(context, pace);
    await use(context);
    // Calls that the test has held back or changed may still be pending.
    for (const routes of [context, ...context.pages()]) await routes.unrouteAll({ behavior: 'ignoreErrors' });
    expect(failures, 'errors on the pages').toEqual([]);
  },
});

/** Prepares every page of a browser for a test. Gives an array that collects the errors on these pages. */
export async function watch(context: BrowserContext, pace = usualPace): Promise<string[]> {
  const failures: string[] = [];
  context.on('weberror', (entry) => failures.push(String(entry.error())));
  // Angular logs errors in components to the console, with this prefix, instead of throwing them.
  context.on('console', (entry) => entry.text().startsWith('ERROR') && failures.push(entry.text()));
  // The tests set the position themselves, or set none, so the app must not fall back on its sample position.
  await context.addInitScript(() => Object.assign(globalThis, { keluSettings: { samplePosition: null } }));
  await context.addInitScript(() =>
    addEventListener('securitypolicyviolation', ({ violatedDirective, blockedURI }) => {
      throw new Error(`The page's policy forbids ${blockedURI} by ${violatedDirective}`);
    }),
  );
  // Keeps toasts open for ten seconds, so that a test on a busy machine sees each.
  await context.addInitScript(() =>
    addEventListener(
      'ionToastWillPresent',
      ({ target }) => ((target as HTMLIonToastElement).duration = 10_000),
    ),
  );
  await context.addInitScript(removeYoungFunctions);
  await context.addInitScript(setPace, pace);
  return failures;
}

/** Removes functions that TypeScript accepts, but the oldest browsers in `.browserslistrc` lack. */
function removeYoungFunctions(): void {
  const { prototype } = Array;
  for (const name of ['toReversed', 'toSorted', 'toSpliced', 'with']) Reflect.deleteProperty(prototype, name);
  for (const name of ['timeout', 'any']) Reflect.deleteProperty(AbortSignal, name);
}

/** From now on animations take `pace` times as long. Ionic moves its pages, windows and menus by `Element.animate`. */
export function setPace(pace: number): void {
  const { animate } = Element.prototype;
  Element.prototype.animate = function (...given) {
    const animation = animate.apply(this, given);
    animation.updatePlaybackRate(1 / pace);
    return animation;
  };
}

export { type UserKind, expect };

export function button(page: Page, name: string | RegExp): Locator {
  return page.getByRole('button', { name, exact: true });
}

export function tab(page: Page, name: string): Locator {
  return page.getByRole('tab', { name, exact: true });
}

/** The overlay that covers a page while it waits for the server. */
export function loader(page: Page): Locator {
  return page.locator('ion-loading');
}

/** Waits for a toast and dismisses it, unless it has closed with its page. */
export async function expectToast(page: Page, text: string): Promise<void> {
  const toast = page.locator('ion-toast').filter({ hasText: text });
  await expect(toast).toBeVisible();
  const ok = toast.getByRole('button', { name: 'OK' });
  await ok.evaluateAll((buttons: HTMLElement[]) => buttons.forEach((button) => button.click()));
  await expect(toast).toHaveCount(0);
}

/** Waits for the loader, and moves the clock on until it times out. */
export async function outwaitLoader(page: Page): Promise<void> {
  await expect(loader(page)).toBeVisible();
  await page.clock.runFor(95_000);
  await expectToast(page, 'Check your Internet Connection or Try again Later');
  await expect(loader(page)).toHaveCount(0);
}

/** Taps a button twice at once, as an impatient user does. The app must act only once. */
export async function tapTwice(button: Locator): Promise<void> {
  await button.evaluate((element: HTMLElement) => {
    element.click();
    element.click();
  });
}

/** The user turns back to the app from another one. */
export function comeBack(page: Page): Promise<unknown> {
  return page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
}

/**
 * Taps a button, and then the same place as fast as a finger can. The app must ignore the second tap if another button
 * lies there by then.
 */
export async function doubleTap(button: Locator): Promise<void> {
  const page = button.page();
  // Scrolls to the button, and waits until it has stopped moving.
  await button.click({ trial: true });
  const { x, y, width, height } = (await button.boundingBox())!;
  // Lets the app ignore taps for longer, because the test may be slow.
  await page.evaluate(setPace, 5);
  await button.click();
  await page.waitForTimeout(150);
  await page.mouse.click(x + width / 2, y + height / 2);
  await page.evaluate(setPace, usualPace);
}

/**
 * Chooses a list in the bar below the header. Waits until it is marked as chosen, because the rows are those of the
 * last list until then.
 */
export async function chooseSegment(page: Page, name: string | RegExp): Promise<void> {
  const segment = page.locator('app-segments').getByRole('button', { name, exact: true });
  await segment.click();
  await expect(segment).toHaveAttribute('aria-pressed', 'true');
}

/** Opens a select field and chooses these entries. If the field takes only one, the tap on it closes the list. */
export async function chooseFrom(field: Locator, ...entries: (string | RegExp)[]): Promise<void> {
  const list = field.page().locator('ion-action-sheet, ion-alert');
  const several = await field.evaluate((select: HTMLIonSelectElement) => select.multiple);
  // Until it has drawn its button, the field ignores clicks.
  await field.getByRole('button').waitFor();
  await field.click();
  for (const entry of entries) {
    await list.getByRole(several ? 'checkbox' : 'radio', { name: entry, exact: true }).click();
  }
  if (several) await list.getByRole('button', { name: 'OK' }).click();
  await expect(list).toHaveCount(0);
}

/** Sets the server's clock, and so the app's, to tomorrow at 9:05, when forms still offer times on the same day. */
export function startInMorning(world: World): void {
  const now = new Date();
  world.ahead = new Date(now).setHours(24 + 9, 5, 0, 0) - now.getTime();
}

export async function closeAlert(page: Page, text: string): Promise<void> {
  const alert = page.getByRole('alertdialog').filter({ hasText: text });
  await alert.getByRole('button', { name: /^ok$/i }).click();
  await expect(alert).toHaveCount(0);
}

/** Opens the app, or one of its pages, with the stored sign-in of one of the sample users. */
export async function signIn(page: Page, world: World, kind: UserKind, address = '/'): Promise<void> {
  const { ctgrys, ppl, key, phone } = userKinds[kind];
  const user: Record<string, unknown> = { ...world.people[`${kind}s`][0] };
  const category = {
    ctgrys: String(ctgrys),
    ppl: String(ppl),
    mgsphn: user[phone],
    stdctg: ppl ? '1' : null,
  };
  await page.addInitScript(
    ([category, key, record]) => {
      // Only once: the test may sign out or switch later.
      if (sessionStorage.getItem('signedIn')) return;
      sessionStorage.setItem('signedIn', 'true');
      localStorage.setItem('introShown', 'true');
      localStorage.setItem('ctgryDetails', category);
      localStorage.setItem(key, record);
    },
    [JSON.stringify(category), key, JSON.stringify({ userData: user })] as const,
  );
  await page.goto(address);
}

/**
 * Opens another page of the running app, as the browser's "forward" does, and waits until the previous page is hidden. A
 * new start of the app costs ten times as much.
 */
export async function goWithin(page: Page, address: string): Promise<void> {
  await page.evaluate((address) => {
    if (location.pathname === address) return undefined;
    const entered = new Promise<void>((resolve) =>
      document.addEventListener('ionViewDidEnter', () => resolve(), { once: true, capture: true }),
    );
    const state = { place: history.state.place + 1 };
    history.pushState(state, '', address);
    dispatchEvent(new PopStateEvent('popstate', { state }));
    return entered;
  }, address);
}
