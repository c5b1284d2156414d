/*
 * Tests what the browser's back does in the app: it closes what is open, asks before entries are
 * lost, asks at a tab before the app ends, and finally leaves the window. The tests use the
 * browser's real history, so the way a page was reached (by address, by taps, after a reload)
 * decides what goBack meets. Two questions occur, found by leaving and exitQuestion; stay and exit
 * give the answers to the second.
 */
import type { Page } from '@playwright/test';
import { holdCall } from './calls';
import { button, closeAlert, comeBack, expect, expectToast, loader, signIn, test } from './fixture';
import { textField } from './forms';
import { chooseTile, mapThere } from './on-the-map';

/**
 * Asked when a page with entries, such as a filled form or basket, is about to be left.
 */
const leaving = (page: Page) => page.getByRole('alertdialog', { name: 'Confirm Back' });
/**
 * Asked at a tab, where a further step back would end the app.
 */
const exitQuestion = (page: Page) => page.getByRole('alertdialog', { name: 'App termination' });

/**
 * Waits until the question is gone, so that a following step back or check doesn't meet the
 * closing dialog.
 */
async function stay(page: Page): Promise<void> {
  await exitQuestion(page).getByRole('button', { name: 'Stay' }).click();
  await expect(exitQuestion(page)).toHaveCount(0);
}

test("the browser's back closes what is open and nothing else", async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await page.getByRole('button', { name: 'menu' }).click();
  const entry = page.getByRole('button', { name: 'Log Out' });
  // The menu slides in, so it counts as open only when its entry is wholly in view. Going back
  // earlier would test a half-open menu.
  await expect(entry).toBeInViewport({ ratio: 1 });
  await page.goBack();
  await expect(entry).not.toBeInViewport();

  await page.goto('/requ;id=101;shopid=1');
  const text = textField(page, 'Enter your Request Details');
  await text.fill('Two kilos of rice');
  await page.getByRole('button', { name: /^Ratings/ }).click();
  const ratings = page.locator('ion-modal');
  await expect(ratings).toBeVisible();
  await page.goBack();
  await expect(ratings).toHaveCount(0);
  // Closing the window of ratings must not touch the form beneath it, nor ask whether to leave.
  await expect(text).toHaveValue('Two kilos of rice');

  await page.goBack();
  await leaving(page).getByRole('button', { name: 'Stay' }).click();
  await expect(leaving(page)).toHaveCount(0);
  await expect(text).toHaveValue('Two kilos of rice');
  // The page was opened by its address, so there is no earlier page of the app in the history.
  await page.goBack();
  await leaving(page).getByRole('button', { name: 'Leave' }).click();
  await expect(page).toHaveURL('/tabs/tab1');
  await mapThere(page);
  await page.goBack();
  await stay(page);
  await expect(page).toHaveURL('/tabs/tab1');
});

test('back closes a window that is still opening', async ({ page, world }) => {
  // Each animation frame comes a second late, as on a busy phone.
  await page.addInitScript(() => {
    // The real function is kept under another name, as the replacement would otherwise call itself
    // without end.
    const frame = requestAnimationFrame;
    globalThis.requestAnimationFrame = (draw) => Number(setTimeout(() => frame(draw), 1000));
  });
  await signIn(page, world, 'shopper', '/requ;id=101;shopid=1');
  await page.getByRole('button', { name: /^Ratings/ }).click();
  const ratings = page.locator('ion-modal');
  // Attached is enough here. Waiting until the window is visible would miss the moment this test
  // is about, when it exists but has not finished opening.
  await ratings.waitFor({ state: 'attached' });
  await page.goBack();
  await expect(ratings).toHaveCount(0);
  await expect(page).toHaveURL('/requ;id=101;shopid=1');
});

test('back asks at a tab although the question could not be loaded at first', async ({ page, world }) => {
  await page.route('/chunk-*.js', async (route) => {
    const response = await route.fetch();
    // The name of a chunk doesn't tell what is in it, so the one with the question is recognised
    // by its text. Only that one is cut off, and the others get their fetched response.
    const isQuestion = (await response.text()).includes('AlertController');
    await (isQuestion ? route.abort() : route.fulfill({ response }));
  });
  await signIn(page, world, 'shopper');
  await mapThere(page);
  await page.goBack();
  await expectToast(page, 'Please Check Your Internet Connection');
  // Waits for handlers that are still running, so that none of them answers a request after its
  // route is gone.
  await page.unrouteAll({ behavior: 'wait' });
  // The second try has to load the question anew, so a failed load must not be remembered.
  await page.goBack();
  await stay(page);
});

test('back never leads from the tabs to the sign-in', async ({ page, world }) => {
  // The sign-in is done by hand here, because its pages must really lie behind the tabs in the
  // history.
  await page.goto('/frnt');
  await page.getByRole('button', { name: 'SHOPS' }).click();
  await page.getByRole('textbox').fill('9000000001');
  await page.getByRole('button', { name: 'Get OTP' }).click();
  await expect(page).toHaveURL(/otpverify/);
  // The code is read only after the app has asked for one and moved on to otpverify.
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf('9000000001'));
  await page.getByRole('button', { name: 'Login' }).click();
  await expect(page).toHaveURL('/tabs/tab1');
  await mapThere(page);
  await page.goBack();
  await stay(page);
  await expect(page).toHaveURL('/tabs/tab1');
});

test('a closed app starts again when its window comes back into view, and back leaves the window', async ({
  page,
}) => {
  await page.addInitScript(() => localStorage.setItem('introShown', 'true'));
  // Puts a page that is not part of the app first in the history, so that the last step back has
  // somewhere to lead.
  await page.goto('/assets/icont.png');
  await page.goto('/');
  const tile = page.getByRole('button', { name: 'SHOPS' });
  // Unlike the function of the same name below, this waits for the first page of the app, since
  // the app may just be starting again.
  const exit = async () => {
    await tile.waitFor();
    await page.goBack();
    await exitQuestion(page).getByRole('button', { name: 'Exit' }).click();
    await expect(button(page, 'Open KeluApp')).toBeVisible();
  };
  await tile.click();
  await expect(page).toHaveURL(/welcome/);
  // After a reload the app has lost what it held in memory, and back must still lead to the tiles
  // and not out of the app.
  await page.reload();
  await button(page, 'Get OTP').waitFor();
  await page.goBack();
  await exit();
  await comeBack(page);
  await exit();
  // The phone has dropped the page meanwhile.
  await page.reload();
  await exit();
  await page.goBack();
  await expect(page).toHaveURL('/assets/icont.png');
});

/** Changes pages so often that the browser drops the first entries of its history. Ends on the map. */
async function goAround(page: Page): Promise<void> {
  // The first click below goes to the orders, so the map must be in view. From the orders that
  // click would change no address and the loop would wait forever.
  await mapThere(page);
  await page.evaluate(async () => {
    const [map, order] = document.querySelectorAll<HTMLElement>('ion-tab-button');
    // Chromium keeps 50 entries, so 60 changes push out the oldest. Even counts go to the orders
    // and odd ones to the map, so count 59 ends there.
    for (let count = 0; count < 60; count++) {
      const { href } = location;
      (count % 2 ? map : order).click();
      // Waits for the new address before the next click, so that each change makes an entry of its
      // own.
      while (location.href === href) await new Promise(requestAnimationFrame);
    }
  });
  await mapThere(page);
}

async function exit(page: Page): Promise<void> {
  await page.goBack();
  await exitQuestion(page).getByRole('button', { name: 'Exit' }).click();
  await expect(button(page, 'Open KeluApp')).toBeVisible();
}

test('the app closes although the browser has forgotten its first pages', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await goAround(page);
  await exit(page);
  // The second start happens in the same window, with a history that is already full.
  await button(page, 'Open KeluApp').click();
  await goAround(page);
  await page.reload();
  await mapThere(page);
  await exit(page);
});

test('the app closes after a reload, with dropped entries behind it in the history and others ahead', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  await goAround(page);
  await chooseTile(page, 'Grocery');
  await mapThere(page);
  await button(page, 'Request All').click();
  await expect(page).toHaveURL('/reqall');
  // Going back this way leaves the page of requests ahead in the history, while the entries
  // dropped by goAround are missing behind.
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/tabs/tab1');
  await page.reload();
  await mapThere(page);
  await exit(page);
});

test('the back arrow of a header adds no entry to the history', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  // The length counts the entries ahead as well as those behind, so an entry added by the arrow
  // can't hide.
  const entries = () => page.evaluate(() => history.length);
  const before = await entries();
  await page.getByRole('button', { name: 'menu' }).click();
  await page.getByRole('button', { name: 'Switch To' }).click();
  await expect(page).toHaveURL('/swapp');
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL('/tabs/tab1');
  expect(await entries()).toBe(before);
});

test('after an order on a page that was opened by its address, OK leads to the tabs', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/requ;id=101;shopid=1');
  await page.getByRole('button', { name: 'PickUp' }).click();
  await textField(page, 'Enter your Request Details').fill('Two kilos of rice');
  await page.getByRole('button', { name: 'Send Request' }).click();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // There is no earlier page of the app to return to, so OK has to name the tabs as its goal.
  await expect(page).toHaveURL('/tabs/tab1');
});

test('back leads from the checkout to the list, and asks before the basket is lost', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  const title = page.locator('app-requ ion-title');
  await page.getByRole('button', { name: 'More Onion' }).click();
  await page.getByRole('button', { name: 'Checkout' }).click();
  // List and checkout are steps within one page, so the title tells which of them is in view.
  await expect(title).toHaveText('Order');
  await page.goBack();
  await expect(title).toHaveText('View List');
  await page.goBack();
  await leaving(page).getByRole('button', { name: 'Stay' }).click();
  await expect(leaving(page)).toHaveCount(0);
  // This takes out the only item. With an empty basket there is nothing to lose, and back leaves
  // without asking.
  await page.getByRole('button', { name: 'Less Onion' }).click();
  await page.goBack();
  await expect(page).toHaveURL('/tabs/tab1');
});

test('a form keeps its text when the browser goes forward and back again', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/requ;id=101;shopid=1');
  const text = textField(page, 'Enter your Request Details');
  await text.fill('Two kilos of rice');
  await page.getByRole('button', { name: 'Door Delivery' }).click();
  // This leads on to another page and leaves the form behind it, without the question about
  // leaving, because the entries are kept.
  await page.getByRole('button', { name: 'Work' }).click();
  const profile = page.getByRole('button', { name: 'Pin Your Location Here' });
  await expect(profile).toBeVisible();
  await page.goBack();
  await expect(text).toBeVisible();
  await page.goForward();
  await expect(profile).toBeVisible();
  await page.goBack();
  await expect(text).toHaveValue('Two kilos of rice');
});

test('back while an order is looked up opens no payment later, and its other buttons still work', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/tabs/tab2');
  const order = page.locator('app-order article').filter({ hasText: '#7004' });
  await order.waitFor();
  // Holds the answer back so that the step back falls into the time of the lookup.
  const answer = await holdCall(page, 'orderview');
  await order.getByRole('button', { name: 'PROCEED' }).click();
  await expect(loader(page)).toBeVisible();
  await page.goBack();
  // The loader must be gone before the answer is released, which shows that back closed it and not
  // the answer.
  await expect(loader(page)).toHaveCount(0);
  await answer();
  await expect(page.locator('app-payment')).toHaveCount(0);
  // The count above is right at once even if a payment were about to open. That the next button
  // still brings up its question shows that nothing came in between.
  await order.getByRole('button', { name: 'DENY' }).click();
  await expect(page.getByRole('alertdialog', { name: 'Order Cancel' })).toBeVisible();
});
