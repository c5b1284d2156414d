import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { holdCall, loseCall, recordSent, refuse } from './calls';
import { type UserKind, button, expect, loader, signIn, startInMorning, tapTwice, test } from './fixture';

/** Something that a user can send: how a test sends it, what the app says, and where the server stores it. */
export interface Sending {
  name: string;
  /** The signed-in user; absent if the test signs in or registers a number itself. */
  kind?: UserKind;
  endpoint: string;
  /** Opens the page and fills in what it needs. */
  prepare: (page: Page, world: World) => Promise<unknown>;
  /** Taps everything up to the last button, which it returns. */
  send: (page: Page, world: World) => Promise<ReturnType<typeof button>>;
  done: string;
  refused: string;
  /** The message if no answer comes. The default is that of every form which creates something. */
  unknown?: string;
  /** The message if the loader times out or the user goes back; absent if it is the same as `unknown`. */
  givenUp?: string;
  /** An element that must still be there after a failure, such as the filled-in field. */
  kept: (page: Page) => ReturnType<typeof button>;
  /** For something new: the address of the list where the user looks whether it has arrived. */
  list?: string;
  /** How many copies the server has stored. */
  stored: (world: World) => number;
}

const noAnswer = 'It may have arrived all the same.';
export const checkHere = 'No answer came. Please check here how it stands.';
export const saveAgain = 'It may be saved already. You can save it again.';

/** Waits for a toast or an alert with this text, and dismisses it. */
export async function hear(page: Page, words: string): Promise<void> {
  const said = page.locator('ion-toast, ion-alert').filter({ hasText: words }).last();
  await expect(said).toBeVisible();
  // A toast may close by itself before the tap.
  const ok = said.getByRole('button', { name: 'OK', exact: true });
  await ok.evaluateAll((buttons: HTMLElement[]) => buttons.forEach((button) => button.click()));
  await expect(said).toHaveCount(0);
}

/** Tests each way in which a call can end, and checks what the server has stored afterwards. */
export function testSending({
  name,
  kind,
  endpoint,
  prepare,
  send,
  done,
  refused,
  unknown = noAnswer,
  givenUp = unknown,
  list,
  kept,
  stored,
}: Sending): void {
  const begin = async (page: Page, world: World) => {
    startInMorning(world);
    await page.clock.install();
    if (kind) await signIn(page, world, kind);
    await prepare(page, world);
  };

  test(`${name} can be sent again after a refusal or a lost call, and arrives once`, async ({
    page,
    world,
  }) => {
    await begin(page, world);
    await refuse(page, endpoint);
    await (await send(page, world)).click();
    await hear(page, refused);
    await loseCall(page, endpoint);
    await (await send(page, world)).click();
    if (list) {
      await button(page, 'Look').click();
      await expect(page).toHaveURL(list);
      await page.goBack();
    } else {
      await hear(page, unknown);
    }
    await expect(kept(page)).toBeVisible();
    expect(stored(world)).toBe(0);
    await tapTwice(await send(page, world));
    await hear(page, done);
    expect(stored(world)).toBe(1);
  });

  test(`${name} never arrives after the loader has timed out or the user has gone back`, async ({
    page,
    world,
  }) => {
    await begin(page, world);
    const sent = recordSent(page, endpoint);
    const late = [await holdCall(page, endpoint), await holdCall(page, endpoint)];
    await (await send(page, world)).click();
    await expect.poll(() => sent.length).toBe(1);
    await page.clock.runFor(95_000);
    await hear(page, givenUp);
    await (await send(page, world)).click();
    await expect.poll(() => sent.length).toBe(2);
    await page.goBack();
    await hear(page, givenUp);
    await expect(loader(page)).toHaveCount(0);
    await expect(kept(page)).toBeVisible();
    for (const goOn of late) await goOn();
    await (await send(page, world)).click();
    await hear(page, done);
    expect(stored(world)).toBe(1);
  });
}
