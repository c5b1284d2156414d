/*
 * Checks that the app tells a refusal from an answer that is missing or can't be read, when a user
 * accepts an offer, cancels something, approves a guest or pays. After a refusal the app says that
 * it failed. After an unclear answer it must not say so, because the server may have done the
 * work. Three requests go through `sendings` and `testSending`, the others have tests of their
 * own. Several of these change `world` while the page is open, so that the page acts on a state
 * that is out of date.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { answerWith, breakAnswer, loseAnswer, loseCall, neverAnswer, recordSent } from './calls';
import { button, closeAlert, expect, expectToast, signIn, test } from './fixture';
import { chooseClass, fillBasket, pay } from './payment';
import { type Sending, checkHere, testSending } from './sending';

/**
 * Leads from the article to its button, so a count of 0 means that the order has left the list or
 * that its button has gone.
 */
const order = (page: Page, id: string) =>
  page.locator('app-order article').filter({ hasText: id }).getByRole('button', { name: 'PROCEED' });
const wentWrong = 'Something Went Wrong!!! Please Try Again!!!';

/**
 * The status is compared as a number. A text that isn't one becomes NaN, which is not above 0 and
 * so isn't counted.
 */
const accepted = ({ collegeRecords }: World) =>
  collegeRecords.careers.filter(({ mgsid, status }) => mgsid === '1' && Number(status) > 0).length;
/** How many requests the student has accepted before the test. */
let before = 0;

const sendings: Sending[] = [
  {
    name: "a yes to a shop's reply",
    kind: 'shopper',
    endpoint: 'acceptedorder',
    prepare: (page) => page.goto('/tabs/tab2'),
    send: async (page) => order(page, '#7003'),
    done: 'Your Order has been Sent Successfully',
    refused: wentWrong,
    unknown: 'No answer came. Please check under "Status" how it stands.',
    kept: (page) => order(page, '#7003'),
    // An open order has 3 here and an accepted one 4. The test of the closed order below goes
    // through the same change.
    stored: ({ orders }) => orders.filter(({ id, active }) => id === '7003' && active === 4).length,
  },
  {
    name: 'the cancellation of a ticket',
    kind: 'eventUser',
    endpoint: 'vntcuscnl',
    prepare: (page) => page.goto('/ordhistory;vntid=8803'),
    // The reason is also what `stored` searches for, so it must differ from the reasons of all
    // tickets in the starting world.
    send: async (page) => {
      await button(page, 'Cancel').click();
      await page.getByRole('alertdialog').getByRole('textbox').fill('I am ill');
      return button(page, 'Yes');
    },
    done: 'You have Successfully Cancelled this Event Request',
    refused: wentWrong,
    unknown: checkHere,
    kept: (page) => button(page, 'Cancel'),
    stored: ({ tickets }) => tickets.filter(({ reason }) => reason === 'I am ill').length,
  },
  {
    name: 'an accepted career request',
    kind: 'student',
    endpoint: 'mgsaccepted',
    prepare: async (page, world) => {
      // Has to be read before anything is accepted, as `stored` gives the difference: with 2
      // before and 3 afterwards it is 1.
      before = accepted(world);
      await page.goto('/tabs/tab2');
    },
    send: async (page) => {
      await button(page, 'ACCEPT').first().click();
      return button(page, 'Yes');
    },
    done: 'You have Applied successfully for this poster',
    refused: wentWrong,
    unknown: 'No answer came. Please check under "Status" how it stands.',
    kept: (page) => button(page, 'ACCEPT').first(),
    stored: (world) => accepted(world) - before,
  },
];

sendings.forEach(testSending);

test('a yes to a closed order is refused with the reason, and a yes whose answer got lost leaves the list', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/tabs/tab2');
  await order(page, '#7003').waitFor();
  const reply = world.orders.find(({ id }) => id === '7003')!;
  // Closes the order on the server alone, after the page has shown it as open. So the tap sends a
  // yes that the server has to turn down.
  reply.active = 7;
  await order(page, '#7003').click();
  await expectToast(page, 'This is not open any more.');
  await expect(order(page, '#7003')).toHaveCount(0);

  reply.active = 3;
  // The refusal has removed the order from the page. Leaving the list and coming back brings it in
  // again, now that it is open.
  await page.getByRole('tab', { name: 'Status' }).click();
  await page.getByRole('tab', { name: 'Order' }).click();
  await loseAnswer(page, 'acceptedorder');
  await order(page, '#7003').click();
  await expectToast(page, 'No answer came. Please check under "Status" how it stands.');
  await expect(order(page, '#7003')).toHaveCount(0);
  // The next reply has moved up, and can be tapped.
  await expect(page.locator('app-order article').getByText('#7004')).toBeInViewport();
  // The yes did arrive, which is why the order had to leave the list although no answer came.
  expect(reply.active).toBe(4);
});

// In each case the server does its work first and its answer is spoiled afterwards. `as const`
// keeps the pairs as tuples, so that `name` and `answer` each have their own type.
for (const [name, answer] of [
  ['a breakdown', { status: 500 }],
  ['an answer without a text', { body: '' }],
  ['a garbled answer', { body: '<b>Warning</b>' }],
] as const) {
  test(`after ${name} a cancellation that was stored is not reported as failed`, async ({ page, world }) => {
    await signIn(page, world, 'eventUser', '/ordhistory;vntid=8803');
    await button(page, 'Cancel').click();
    await page.getByRole('alertdialog').getByRole('textbox').fill('I am ill');
    await breakAnswer(page, 'vntcuscnl', answer);
    await button(page, 'Yes').click();
    await expectToast(page, checkHere);
    // The message only asks the user to check, so the page itself has to show how the ticket
    // stands on the server.
    await expect(page.getByText('You cancelled this Event')).toBeVisible();
  });

  test(`after ${name} an order that was stored is not reported as failed`, async ({ page, world }) => {
    await signIn(page, world, 'shopper');
    await fillBasket(page);
    await button(page, 'Pay Now').click();
    await button(page, 'Yes').click();
    await breakAnswer(page, 'nvntryrequest', answer);
    await pay(page, '38', 'Google Pay');
    await closeAlert(page, 'It may have arrived all the same.');
    // One order, not two: the app must not send it again by itself after an answer it can't read.
    expect(world.kept.filter(({ kind }) => kind === 'nvntryrequest')).toHaveLength(1);
  });
}

test('a server that breaks down before it does anything has said no, a gateway has not', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'eventUser', '/ordhistory;vntid=8803');
  // Nothing is stored in these rounds, so "Cancel" is there again for the next one. A 500 counts
  // as a no here, while the same status after a stored cancellation leads to `checkHere` in the
  // test above. With 502 and 504 a gateway speaks, and the server behind it may have done the
  // work.
  for (const [status, words] of [
    [500, wentWrong],
    [502, checkHere],
    [504, checkHere],
  ] as const) {
    await answerWith(page, 'vntcuscnl', status);
    await button(page, 'Cancel').click();
    await page.getByRole('alertdialog').getByRole('textbox').fill('I am ill');
    await button(page, 'Yes').click();
    await expectToast(page, words);
  }
});

test('whoever pays for an event that is cancelled meanwhile hears that, and whom to ask', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'eventUser', '/ordhistory;vntid=8803');
  await chooseClass(page, 'Front Rows');
  await button(page, 'Proceed to Pay').click();
  await page.locator('app-payment').waitFor();
  // The payment window is open already, so the user pays for an event that the page still takes
  // for a valid one.
  world.event('8803')!.active = '2';
  await pay(page, '450', 'Google Pay');
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Organizer cancelled this Event' });
  await expect(alert).toContainText('You have paid already. Please contact the organizer');
  await closeAlert(page, 'Organizer cancelled this Event');
  // If the button stayed, the user could pay a second time for an event that won't take place.
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
});

test('what is done shows at once, also when the list does not come anew', async ({ page, world }) => {
  await signIn(page, world, 'eventUser', '/evntstts');
  const event = page.locator('article').filter({ hasText: 'Veena Recital' });
  await event.getByRole('button', { name: /^No. of Seats Applied/ }).click();
  const guest = page.locator('app-guest-card').filter({ hasText: 'Lavanya Subramani' });
  await guest.getByRole('button', { name: 'Approve' }).click();
  // The approval goes through, and what fails is the loading of the guests after it. The new
  // status can't come from there, so the page has to set it by itself.
  await loseCall(page, 'evntcuslst');
  await button(page, 'Yes').click();
  await expect(guest).toContainText('Status: Approved');
  await expect(guest.getByRole('button', { name: 'Approve' })).toHaveCount(0);

  await page.goBack();
  await event.getByRole('button', { name: 'Cancel' }).click();
  await page.getByRole('alertdialog').getByRole('textbox').fill('The hall is closed');
  // The same for the list of events. The fault is set just before "Yes", so that it doesn't hit a
  // load the steps above depend on.
  await loseCall(page, 'vntsttus');
  await button(page, 'Yes').click();
  await expect(event.getByRole('img', { name: 'Cancelled' })).toBeVisible();
});

test('a refusal is reported even if the page fails to load again', async ({ page, world }) => {
  await page.clock.install();
  await signIn(page, world, 'shopper', '/tabs/tab2');
  await order(page, '#7003').waitFor();
  // The hanging load is set up before the refusal is sent. The other way round, the app could ask
  // for the orders again before the fault is in place.
  await page.route('**/acceptedorder', async (route) => {
    // The reply loads once more before it is sent. Only the request after the refusal hangs.
    await neverAnswer(page, 'orderview');
    await route.fulfill({ json: {} });
  });
  const asked = recordSent(page, 'orderview');
  await order(page, '#7003').click();
  // The first request belongs to the load before the yes, the second to the one after the refusal.
  // The clock may move only when the second is under way, or the 10 seconds would pass before it
  // starts.
  await expect.poll(() => asked.length).toBe(2);
  await page.clock.runFor(10_000);
  await expectToast(page, wentWrong);
});
