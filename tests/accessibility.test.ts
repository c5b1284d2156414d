/*
 * Runs the axe rules over the pages each kind of user can reach and over the pages before the
 * sign-in, and tests where the keyboard focus goes as pages open and close. Every scan goes
 * through the function that checks returns, which first waits until the page is at rest.
 * Violations are soft failures, so one run reports them for all the pages it gets to.
 */
import { AxeBuilder } from '@axe-core/playwright';
import type { Page } from '@playwright/test';
import { follow } from './at-rest';
import { holdAnswer } from './calls';
import { type UserKind, button, expect, goWithin, loader, signIn, tab, test } from './fixture';
import { mapThere } from './on-the-map';

/** Further pages to check, which no menu opens, by the kind of user who sees them. */
const further: Record<UserKind, string[]> = {
  shopper: ['/pinglocation'],
  serviceCustomer: [],
  student: [
    '/ordhistory;pstrid=3584;phone=9000000002;ctg=ntrnshp',
    '/ordhistory;cltrlid=3598;phone=9000000002;ctgtbl=wrkshp',
  ],
  officer: [],
  eventUser: ['/requ;vntid=2013', '/reqall', '/order;vntid=9029'],
  bloodUser: ['/requ;bldid=5001'],
};

const beforeSignIn = [
  '/intro',
  '/frnt',
  '/welcome;ctgrys=1',
  '/welcome;ctgrys=2',
  '/otpverify;phone=9100000004;ctgrys=4',
];

/** These pages are the same for everybody. */
const alike = ['Terms & Conditions', 'Need Help?'];

/** Returns a check that the page in view meets WCAG 2.1, levels A and AA. */
function checks(page: Page): (where: string) => Promise<void> {
  // Only requests that start after this call are counted, so checks has to be called before the
  // page is first opened.
  const atRest = follow(page);
  return (where) =>
    test.step(where, async () => {
      await atRest();
      const { violations } = await new AxeBuilder({ page })
        .withTags(['wcag2a', 'wcag2aa', 'wcag21a', 'wcag21aa'])
        .analyze();
      // Cuts each violation down to its help text and, for each element, the first 200 characters
      // of its HTML with one message, so that a failure stays readable.
      const found = violations.map(({ help, nodes }) => ({
        help,
        elements: nodes.map(({ html, any }) => `${html.slice(0, 200)} ${any[0]?.message ?? ''}`),
      }));
      expect.soft(found, where).toEqual([]);
    });
}

for (const kind of Object.keys(further) as UserKind[]) {
  test(`the pages of the ${kind} are accessible`, async ({ page, world }) => {
    test.slow();
    const check = checks(page);
    await signIn(page, world, kind);
    const tabs = page.getByRole('tab');
    // The call to all() below doesn't wait. Without this line the loop could run over no tabs and
    // the test would pass unchecked.
    await expect(tabs).not.toHaveCount(0);
    for (const tab of await tabs.all()) {
      await tab.click();
      await expect(tab).toHaveAttribute('aria-selected', 'true');
      await check(`Tab ${await tab.textContent()}`);
    }

    const entries = page.locator('ion-menu ion-item').filter({ hasNotText: 'Log Out' });
    // As with the tabs, allTextContents takes what is there at that moment, so the entries must
    // have come first.
    await expect(entries).not.toHaveCount(0);
    const names = await entries.allTextContents();
    for (const name of names) {
      // Pages that are the same for everybody are checked once, in the run of the shopper.
      if (alike.includes(name.trim()) && kind !== 'shopper') continue;
      // Each round starts from the same tab, so that leaving its address shows that the entry has
      // opened its page.
      await goWithin(page, '/tabs/tab3');
      await page.getByRole('button', { name: 'menu' }).filter({ visible: true }).click();
      await entries.nth(names.indexOf(name)).click();
      await expect(page).not.toHaveURL('/tabs/tab3');
      await check(`Menu ${name}`);
    }

    for (const address of further[kind]) {
      await goWithin(page, address);
      await check(address);
    }
  });
}

test('the sign-in pages are accessible', async ({ page }) => {
  const check = checks(page);
  for (const address of beforeSignIn) {
    await page.goto(address);
    await check(address);
  }
});

test('the focus moves to the heading of a new page, and returns to the button that opened it, or to the tab after a loader', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'eventUser');
  await mapThere(page);
  const create = button(page, 'Create Event');
  await create.focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Create Event' })).toBeFocused();
  await page.goBack();
  await expect(create).toBeFocused();

  // The answer is held back so that the loader stays open long enough to be seen with the focus.
  const answer = await holdAnswer(page, 'vntstts');
  await tab(page, 'Applied Events').focus();
  await page.keyboard.press('Enter');
  await expect(loader(page)).toBeFocused();
  await answer();
  await expect(tab(page, 'Applied Events')).toBeFocused();
  const cards = page.locator('app-card-opener button');
  // The third card is used because a focus that fell back to the first one would go unnoticed
  // there.
  await cards.nth(2).focus();
  await page.keyboard.press('Enter');
  await expect(page.getByRole('heading', { name: 'Event Details' })).toBeFocused();
  await page.goBack();
  await expect(cards.nth(2)).toBeFocused();
  // The card keeps its place in the tab order.
  await page.keyboard.press('Tab');
  await page.keyboard.press('Shift+Tab');
  await expect(cards.nth(2)).toBeFocused();
});
