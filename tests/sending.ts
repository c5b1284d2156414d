import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { holdCall, loseCall, recordSent, refuse } from './calls';
import { type UserKind, button, expect, loader, signIn, startInMorning, tapTwice, test } from './fixture';

/** One way in which something is sent, from a page that stands ready to what the server has of it. */
export interface Sending {
  name: string;
  /** Who is signed in; nobody who is about to. */
  kind?: UserKind;
  endpoint: string;
  /** Opens the page and fills in what it needs. */
  prepare: (page: Page, world: World) => Promise<unknown>;
  /** Taps what sends it, up to the last question. Gives the button that remains to be tapped. */
  send: (page: Page, world: World) => Promise<ReturnType<typeof button>>;
  done: string;
  refused: string;
  /** What is said without an answer; for something new the same everywhere. */
  unknown?: string;
  /** What is said once the user doesn't wait any more, where that is something else. */
  givenUp?: string;
  /** What is still there when it isn't done. */
  kept: (page: Page) => ReturnType<typeof button>;
  /** For something new: the address of the list where the user looks whether it has arrived. */
  list?: string;
  /** How often the server has it. */
  stored: (world: World) => number;
}

const noAnswer = 'It may have arrived all the same.';
export const checkHere = 'No answer came. Please check here how it stands.';
export const saveAgain = 'It may be saved already. You can save it again.';

/** Words stand in a toast or in an alert, and are put away. */
export async function hear(page: Page, words: string): Promise<void> {
  const said = page.locator('ion-toast, ion-alert').filter({ hasText: words }).last();
  await expect(said).toBeVisible();
  await said.getByRole('button', { name: 'OK', exact: true }).dispatchEvent('click');
  await expect(said).toHaveCount(0);
}

/** Sends it in every way that a call can end, and looks what the server has afterwards. */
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

  test(`${name}: refused and lost it stays, and then arrives once`, async ({ page, world }) => {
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

  test(`${name}: what is given up never arrives, and the page stays`, async ({ page, world }) => {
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
