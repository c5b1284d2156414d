/*
 * Builds one test for each row of a table of forms, and checks what happens when the answer to a
 * sent form gets lost. A row says how to sign in, fill and send the form, which endpoint takes it
 * and which list shows it afterwards. The shared test loses the request once, then its answer, and
 * then sends the form a third time. A counter on the endpoint shows that this third sending needs
 * no new request, because the app can find the earlier one in the list. The rows differ in their
 * steps and names, while the order of the failures is the same for all.
 */
import type { Page } from '@playwright/test';
import { type UserKind, button, closeAlert, expect, loseAnswer, signIn, test } from './fixture';
import { answer, pick, pinVenue } from './forms';
import { card, choose, mapThere, settled } from './on-the-map';

/** A form whose answer gets lost. */
interface Row {
  form: string;
  who: UserKind;
  /**
   * Has to leave the form ready to send, with a textarea on the page, because the test writes into
   * the first textarea afterwards.
   */
  fill: (page: Page) => Promise<unknown>;
  /**
   * Runs three times on the same filled form, so it must not depend on anything that the first
   * sending changes.
   */
  send: (page: Page) => Promise<unknown>;
  /**
   * The end of the request's address. It is compared after a slash, so "srvcapi/request" needs
   * both parts to be told apart from other addresses that end in "/request".
   */
  endpoint: string;
  failure: string;
  /** What lists it: to the app, and to the user. */
  listed: string;
  /**
   * The address the user must reach after tapping "Look" in the alert.
   */
  list: string;
}

/**
 * The exact match keeps a longer label that contains the same words from being found too.
 */
const text = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name }).click();
const broadcast = (page: Page) => button(page, 'Broadcast').click();
const request = (page: Page) => button(page, 'Send Request').click();

/**
 * The label of the day differs between the forms, but the labels of the two times are the same in
 * each form that uses this.
 */
async function pickDay(page: Page, day: string): Promise<void> {
  await pick(page, day);
  await pick(page, 'Start Time');
  await pick(page, 'End Time');
}

const rows: Row[] = [
  {
    form: 'an order',
    who: 'shopper',
    fill: async (page) => {
      await choose(page, 'Vegetables');
      // Sends the event straight to the button, without waiting until it is in view and uncovered
      // as a normal click would.
      await button(page, 'Green Basket').dispatchEvent('click');
      await card(page).click();
      await button(page, 'More Onion').click();
      await button(page, 'Checkout').click();
      await button(page, 'PickUp').click();
      await button(page, 'Add New Item (+)').click();
    },
    send: async (page) => {
      await button(page, 'Pay (At Shop)').click();
      await button(page, 'Yes').click();
    },
    endpoint: 'nvntryrequest',
    failure: 'Oh no! Your Request is failed Try again!!',
    listed: 'requestsent',
    list: '/status',
  },
  {
    form: 'a request to all shops',
    who: 'shopper',
    fill: async (page) => {
      await choose(page, 'Vegetables');
      await button(page, 'Request All').click();
      await button(page, 'PickUp').click();
    },
    send: request,
    endpoint: 'fullst',
    failure: 'Oh no! Your registration is failed',
    listed: 'requestsent',
    list: '/status',
  },
  {
    form: 'a request to a professional',
    who: 'serviceCustomer',
    fill: async (page) => {
      await choose(page, 'Electrician');
      await button(page, 'Kumar Electricals').click();
      await card(page).click();
      await tick(page, 'Fan Installation');
      await button(page, 'Checkout').click();
      await button(page, "Visit to Professional's Place").click();
    },
    send: request,
    endpoint: 'srvcapi/request',
    failure: 'Oh no! Your Request is failed Try again!!',
    listed: 'requestsent',
    list: '/status',
  },
  {
    form: 'a request to companies',
    who: 'officer',
    fill: async (page) => {
      await choose(page, 'Industrial Visit');
      await settled(page);
      await button(page, 'Request All').click();
      await pickDay(page, 'Event Date');
      await text(page, 'Total Number of Participants').fill('40');
    },
    send: request,
    endpoint: 'pclrqstall',
    failure: 'Oh no! Your Request is failed Try again!!',
    listed: 'plcreqstt',
    list: '/status',
  },
  {
    form: 'a broadcast',
    who: 'officer',
    fill: async (page) => {
      await button(page, 'Filter').click();
      await answer(page, 'Do you Want to send ?', 'Event request to College Students');
      // The search for "OK" is limited to the filter, so that a button of the same name elsewhere
      // doesn't make the locator ambiguous.
      await page.locator('app-filter').getByRole('button', { name: 'OK' }).click();
      await choose(page, 'Engineering');
      await mapThere(page);
      await button(page, 'Broadcast All').click();
      await answer(page, 'Request Type', 'Sport');
      await text(page, 'Event Id').fill('Chess');
      await pickDay(page, 'Event Date');
      await answer(page, 'Prior Registration Must', 'N/A');
      await text(page, 'Total No. of Seats').fill('80');
      await tick(page, 'Not Applicable');
    },
    // Found by its position as the last button of the actions, not by a name.
    send: (page) => page.locator('app-actions').getByRole('button').last().click(),
    endpoint: 'vntrequest',
    failure: 'Oh no! Your Request is failed',
    listed: 'vntstatus',
    list: '/evntstts',
  },
  {
    form: 'an event',
    who: 'eventUser',
    fill: async (page) => {
      await mapThere(page);
      await button(page, 'Create Event').click();
      await answer(page, 'Event Type', 'Yoga and Wellness');
      await text(page, 'Event Name').fill('Morning Yoga');
      await text(page, 'Event Id').fill('Y1');
      await pickDay(page, 'Event Date');
      await pinVenue(page);
      await answer(page, 'Prior Registration Must', 'N/A');
      await text(page, 'Total No. of Seats').fill('40');
      await tick(page, 'Breakfast');
    },
    send: broadcast,
    endpoint: 'vntpstr',
    failure: 'Oh no! Your request is failed',
    listed: 'vntsttus',
    list: '/evntstts',
  },
  {
    form: 'a blood request',
    who: 'bloodUser',
    fill: async (page) => {
      await mapThere(page);
      // A pattern, because the button's name goes on after these words.
      await button(page, /^Need Blood/).click();
      await answer(page, 'Blood Group Required', 'A-');
      await text(page, 'Patient Name/Id').fill('Ward 12');
      await text(page, 'Total No. of Units').fill('2');
      await pickDay(page, 'Blood Required On (Date)');
      await pinVenue(page);
      await tick(page, 'Lunch');
    },
    send: broadcast,
    endpoint: 'bldpstr',
    failure: 'Oh no! Your request is failed',
    listed: 'bldsttus',
    list: '/evntstts',
  },
];

for (const { form, who, fill, send, endpoint, failure, listed, list } of rows) {
  test(`${form} that gets no answer is looked for, and sent once`, async ({ page, world }) => {
    test.slow();
    // In the morning there is still something to choose today.
    const now = world.now();
    // Hour 33 rolls over to 9:05 of the next day. If it is 15:00 now, the world is set 18 hours
    // and 5 minutes ahead. The copy of the date is needed because setHours changes the object it
    // is called on.
    world.ahead = new Date(now).setHours(24 + 9, 5, 0, 0) - now.getTime();
    let sent = 0;
    // The event also fires for a request that a route aborts later, so a sending that never
    // reaches the server counts as well.
    page.on('request', (call) => (sent += Number(call.url().endsWith(`/${endpoint}`))));
    await signIn(page, world, who);
    await fill(page);
    // This text is the witness that the form survives. The locator looks the field up anew each
    // time, so it still works after the user has left the page and come back.
    const words = page.locator('ion-textarea textarea').first();
    await words.fill('A lot');
    // It doesn't arrive.
    await page.route(`**/${endpoint}`, (route) => route.abort(), { times: 1 });
    await send(page);
    await closeAlert(page, failure);

    // It arrives, and the connection breaks for longer.
    await loseAnswer(page, endpoint);
    // The counter is 1 after the first sending and 2 after the second. From then on the list fails
    // too, so the app can't find out by itself whether the form has arrived.
    await page.route(`**/${listed}`, (route) => (sent > 1 ? route.abort() : route.continue()));
    await send(page);
    const alert = page.getByRole('alertdialog').filter({ hasText: 'No Answer' });
    await expect(alert).toBeVisible();
    // The list has to work again before "Look" is tapped, and for the check that the third sending
    // relies on.
    await page.unroute(`**/${listed}`);
    await alert.getByRole('button', { name: 'Look' }).click();
    await expect(page).toHaveURL(list);
    await page.goBack();
    await expect(words).toHaveValue('A lot');

    // The user sends once more what the server already has. Success is shown although the counter
    // stays where it was.
    await send(page);
    await closeAlert(page, 'Success');
    await expect(page).toHaveURL(/tab1$/);
    // One request that was aborted and one whose answer was lost. A third would mean that the form
    // had been sent twice to the server.
    expect(sent).toBe(2);
  });
}
