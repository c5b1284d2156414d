/*
 * Plays a student who answers invitations to college events, follows their state and pays for
 * seats. Each test signs in against the `world` fixture, and those that need a special case first
 * edit an event or an application there. Three things are then compared: the texts on the screen,
 * the body of the request that went out, and the records of the world. A promise from `nextSent`
 * has to exist before the tap that sends the request, and is awaited after it. The event ids in
 * the tests must be present in the world.
 */
import type { Page } from '@playwright/test';
import { answerWith, loseCall, nextSent } from './calls';
import { readCode } from './camera';
import {
  button,
  chooseSegment,
  closeAlert,
  comeBack,
  expect,
  expectToast,
  signIn,
  tab,
  test,
} from './fixture';
import { agree, chooseClass, pay } from './payment';

/**
 * The card is found by the id in both forms, so '3554' looks for "3554 / J3554". A bare number
 * could match other text on a card, because `hasText` accepts a part of the text. The locator is
 * evaluated anew at each use, which is why it can also prove that the card is gone.
 */
const invitation = (page: Page, id: string) =>
  page.locator('app-evntreqacpt-student-invitations article').filter({ hasText: `${id} / J${id}` });
const state = (page: Page, id: string) =>
  page.locator('app-evntstts-student-events .card').filter({ hasText: `ID : ${id}` });

/**
 * The text of the alert before the student agrees. The tests match its end, where the date stands
 * and, for a seat that is paid at the event, the price.
 */
const question = (page: Page) => page.locator('ion-alert .alert-message');

/**
 * The same words follow a refusal, a paid application and an unpaid one. The toast alone doesn't
 * tell what was sent, so the tests also look at the request or at the card.
 */
const thanks = 'Thanks for your Response.Will notify the same to Placement Officer...';

test('a seat is paid with the invitation; another invitation is declined', async ({ page, world }) => {
  await signIn(page, world, 'student', '/tabs/tab7');
  await chooseSegment(page, 'Workshop');
  const paid = invitation(page, '3554');
  const payNow = paid.getByRole('button', { name: 'PAY (TO APPLY)' });
  // The three taps on this button meet one missing entry after the other: the first question, the
  // third, then the ticket class. This event asks for no second answer, so the message goes from
  // "First" straight to "Third".
  await payNow.click();
  await expectToast(page, 'Please Answer First Question');
  await paid.getByRole('textbox', { name: 'Do you need parking?' }).fill('No');
  await payNow.click();
  await expectToast(page, 'Please Answer Third Question');
  await paid.getByRole('textbox', { name: 'Your T-shirt size?' }).fill('M');
  await payNow.click();
  // The ticket class is checked after the student has agreed, unlike the questions, which stop him
  // before the alert opens.
  await button(page, 'Yes').click();
  await expectToast(page, 'Please Select Ticket Class for this Event!!');
  await chooseClass(page, 'Front Rows', paid);
  await expect(paid.locator('app-ticket-choice')).toContainText('₹450/-');

  // An answer on another card sends nothing of this one, and changes nothing on it.
  const declined = nextSent(page, 'mgsdnyvnt');
  await invitation(page, '3565').getByRole('button', { name: 'NOT INTEREST' }).click();
  await button(page, 'Yes').click();
  // The card of 3554 already holds "No", "M" and a class of ₹450. The empty strings show that none
  // of this slipped into the refusal of 3565.
  expect(await declined).toMatchObject({ vntid: '3565', ansr1: '', prcclss: '', pdprz: '' });
  await expectToast(page, thanks);
  await expect(invitation(page, '3565')).toHaveCount(0);

  // The entries from before the refusal are still on the card, so this tap leads to the question
  // at once, without another toast about something missing.
  await payNow.click();
  // Without the price, which the payment window shows.
  await expect(question(page)).toHaveText(/Event\?\s+\d\d-\w{3}-\d{4} @ 10:00$/);
  await button(page, 'Yes').click();
  const applied = nextSent(page, 'mgsaccptvnt');
  await pay(page, '450', 'NEFT');
  // The price of the chosen class runs through the whole path: ₹450 on the card, 450 in the
  // payment window, '450' in the request. `toMatchObject` compares strings exactly, so the blank
  // at the end of `text` counts, too.
  expect(await applied).toMatchObject({
    vntid: '3554',
    ansr1: 'No',
    ansr3: 'M',
    prcclss: 'tcktclss2',
    pdprz: '450',
    paysts: '2',
    text: 'Karthik Selvam Applied and Paid for this Event Workshop. You yet to Approve the Payment ',
  });
  await expectToast(page, thanks);
  await expect(paid).toHaveCount(0);

  await tab(page, 'Event Status').click();
  await expect(state(page, '3554')).toContainText('Organizer yet to Approve your Payment');
  await expect(state(page, '3565')).toContainText('You cancelled this Event');
  // From here on the payment counts as approved in the world. The student goes to another tab and
  // back before the new state is expected on the card.
  world.settle();
  await tab(page, 'Request').click();
  await tab(page, 'Event Status').click();
  await expect(state(page, '3554')).toContainText('Organizer Approved your Payment');
});

test('an invitation to a free event or one that is paid there can be accepted until the event ends', async ({
  page,
  world,
}) => {
  // `ahead` is the distance in milliseconds from the real time to 12:00:01 of the same day. At
  // 9:30:00 it is 9,001,000, in the afternoon it is negative. So the test meets the same time of
  // day whenever it runs.
  const noon = new Date();
  noon.setHours(12, 0, 1, 0);
  world.ahead = noon.getTime() - Date.now();
  Object.assign(world.post('3558')!.details, { vntdt: world.day(0), enddt: '12:01' });
  await signIn(page, world, 'student', '/tabs/tab7');
  await chooseSegment(page, 'Sports');
  const late = invitation(page, '3558');
  // The late event refuses both answers, each with its own message, and does so before any
  // question is asked.
  await late.getByRole('button', { name: 'PAY (TO APPLY)' }).click();
  await expectToast(page, 'Event time has Elapsed');
  await late.getByRole('button', { name: 'NOT INTEREST' }).click();
  await expectToast(page, 'Seems to be Event Time has Elapsed!!');

  await invitation(page, '3569').getByRole('button', { name: 'APPLY' }).click();
  await button(page, 'Yes').click();
  await expectToast(page, thanks);

  // The offer ends while the student is in another app. The list loads again without a word, but he reads the new price
  // before he agrees.
  const { details } = world.post('3565')!;
  // `details` is the object inside the world, so a change to it reaches the page with the next
  // load. The offer first ends in two days, and the check that its end isn't announced yet gives
  // the later text its meaning: it can't have been there before the return.
  Object.assign(details, { erlybrddt: world.day(2) });
  await chooseSegment(page, 'Workshop');
  await expect(invitation(page, '3565')).not.toContainText('EarlyBird Offer Expired.');
  Object.assign(details, { erlybrddt: world.day(-2) });
  await comeBack(page);
  await expect(invitation(page, '3565')).toContainText('EarlyBird Offer Expired.');
  await invitation(page, '3565').getByRole('button', { name: 'PAY (AT EVENT)' }).click();
  // This price is paid at the event and no payment window follows, so the question itself has to
  // name it. In the first test the same pattern ends after the time.
  await expect(question(page)).toHaveText(/Event\?\s+\d\d-\w{3}-\d{4} @ 10:00\s+₹99\/-$/);
  await button(page, 'Yes').click();
  await expectToast(page, thanks);
  await expect(invitation(page, '3565')).toHaveCount(0);

  // The first event waits for the officer's approval. The second needs none, so it shows its code at once.
  await tab(page, 'Event Status').click();
  await chooseSegment(page, 'Sports');
  await expect(state(page, '3569')).toContainText('Organizer yet to Approve your Request');
  await chooseSegment(page, 'Workshop');
  await state(page, '3565').getByRole('button').click();
  // The application is looked up by event and student, since other students may have one for the
  // same event. The code is the `otp` with the student's id behind it: an `otp` of 4821 would read
  // as "48211".
  const { otp } = world.collegeRecords.events.find(({ vntid, mgsid }) => vntid === '3565' && mgsid === '1')!;
  expect(await readCode(page)).toBe(`${otp}1`);
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
});

test('an approved application is paid, and the payment awaits approval', async ({ page, world }) => {
  await signIn(page, world, 'student', '/tabs/tab6');
  await state(page, '3598').getByRole('button').click();
  // The page scrolls smoothly to a field that is near, and jumps to one that is many screens away.
  for (const height of [844, 480]) {
    // The same failed tap is tried in a high window and in a low one. Each round first brings the
    // heading into view, so that it doesn't simply rest where the last one ended.
    await page.setViewportSize({ width: 390, height });
    await page.getByRole('heading', { name: 'This is a Paid Event' }).scrollIntoViewIfNeeded();
    await button(page, 'Proceed to Pay').click();
    await expectToast(page, 'Please Select Ticket Class!!');
    await expect(page.locator('app-ticket-choice')).toBeInViewport();
  }
  await chooseClass(page, 'Participant');
  // The first proof is answered with 500, which the page reports as a payment that was made
  // already. The second round calls `agree` and not `pay`: the method and the screenshot are still
  // there, as the body of the request shows.
  await answerWith(page, 'pyaprv', 500);
  await button(page, 'Proceed to Pay').click();
  await pay(page, '350', 'IMPS');
  await closeAlert(page, 'You have paid already.');
  await button(page, 'Proceed to Pay').click();
  const paid = nextSent(page, 'pyaprv');
  await agree(page);
  expect(await paid).toMatchObject({
    pymtmd: 'imps',
    scrnsht: expect.stringMatching(/^data:image/),
    prcclss: 'tcktclss2',
  });
  await expectToast(page, 'Successfully sent screenshot');
  const history = page.locator('app-ordhistory-college-event-history');
  await expect(history.getByText('Organizer yet to Approve your Payment')).toBeVisible();
  // While the payment awaits approval, the page offers neither the QR code nor a second payment,
  // but the screenshot can be looked at.
  await expect(page.getByRole('img', { name: 'QR Code' })).toHaveCount(0);
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
  await expect(button(page, 'Payment Screenshot')).toBeVisible();
});

test('the class of the application is paid, unless another is chosen', async ({ page, world }) => {
  // This has to be found before the earlier application is put in front of it. `find` returns the
  // first match, and afterwards that would be the copy with the id '1'.
  const own = world.collegeRecords.events.find(({ vntid, mgsid }) => vntid === '3598' && mgsid === '1')!;
  own.prcclss = 'tcktclss2';
  // The student also has an earlier application to this event.
  world.collegeRecords.events.unshift({ ...own, stddataid: '1', status: 2, prcclss: 'tcktclss1' });
  await signIn(page, world, 'student', '/ordhistory;cltrlid=3598;phone=9000000002;ctgtbl=wrkshp');
  // ₹350 belongs to `tcktclss2`, the class of the student's own application. The copy in front has
  // `tcktclss1`, so a page that took the first record would show another price and later send the
  // wrong `stddataid`.
  await expect(page.locator('app-ticket-choice')).toContainText('₹350/-');
  await button(page, 'Proceed to Pay').click();
  const paid = nextSent(page, 'pyaprv');
  // The history call is lost only once the payment window is open. Set up earlier, the loss could
  // hit the load that the page needs to get this far. The payment then has to count as sent even
  // though the history can't be loaded again.
  await page.locator('app-payment').waitFor();
  await loseCall(page, 'stdvntshis');
  await pay(page, '350', 'IMPS');
  expect(await paid).toMatchObject({ stddataid: own.stddataid });
  await expectToast(page, 'Successfully sent screenshot');
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
});

test('an empty payment state means unpaid, and prices of 0 make no ticket classes', async ({
  page,
  world,
}) => {
  const own = world.collegeRecords.events.find(({ vntid, mgsid }) => vntid === '3598' && mgsid === '1')!;
  own.vntpd = '';
  // Without names and with prices of 0 there is no class to choose from. What remains is the plain
  // price of ₹50, and that is the amount to be paid.
  Object.assign(world.post('3598')!.details, { tcktnm: '', tcktnm2: '', stamt2: 0, totalvalue: 0 });
  await signIn(page, world, 'student', '/ordhistory;cltrlid=3598;phone=9000000002;ctgtbl=wrkshp');
  await expect(page.getByText('Organizer Approved your Request')).toBeVisible();
  await expect(page.locator('app-fact').filter({ hasText: 'Price per Seat' })).toContainText('₹50/-');
  await expect(page.getByText('₹0/-')).toHaveCount(0);
  await expect(page.getByRole('img', { name: 'QR Code' })).toBeVisible();
  await button(page, 'Proceed to Pay').click();
  await pay(page, '50', 'IMPS');
  await expectToast(page, 'Successfully sent screenshot');
});

test('a seat that costs nothing is taken without a proof', async ({ page, world }) => {
  Object.assign(world.post('3598')!.details, { stamt: 0 });
  await signIn(page, world, 'student', '/ordhistory;cltrlid=3598;phone=9000000002;ctgtbl=wrkshp');
  await chooseClass(page, 'Visitor');
  const paid = nextSent(page, 'pyaprv');
  await button(page, 'Proceed to Pay').click();
  // No payment window opens, so method and screenshot stay empty. `paysts` is the number 2 here
  // but the string '2' when an invitation is paid, and `toMatchObject` tells the two apart.
  expect(await paid).toMatchObject({ paysts: 2, pymtmd: '', scrnsht: '' });
  await expectToast(page, 'There is nothing to pay. The organizer confirms your seat.');
  await expect(page.getByText('Organizer yet to Approve your Payment')).toBeVisible();
});

test('nobody pays an officer whose account is deleted', async ({ page, world }) => {
  world.post('3598')!.gone = world.day(-1);
  await signIn(page, world, 'student', '/tabs/tab6');
  const gone = 'Placement offcials Account seems to be Deleted.';
  // The card is found by the message about the account, not by its id, so this also proves that
  // the list shows the message before the event is opened.
  await page.locator('app-evntstts .card').filter({ hasText: gone }).getByRole('button').first().click();
  await expect(page.locator('app-ordhistory')).toContainText('Organizer Approved your Request');
  // `toHaveText` compares the whole text, so the footer holds this message and no words of a
  // payment button beside it.
  await expect(page.locator('app-ordhistory ion-footer')).toHaveText(gone);
});

test('a cancelled event takes no payment; an unknown one says so', async ({ page, world }) => {
  Object.assign(world.post('3598')!.details, { active: '2' });
  await signIn(page, world, 'student', '/ordhistory;cltrlid=3598;phone=9000000002;ctgtbl=wrkshp');
  await expect(page.getByText('Organizer cancelled this Event')).toBeVisible();
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
  await expect(page.locator('ion-select')).toHaveCount(0);
  // No event has the id 1 in this test's eyes: the page has to say that it couldn't load, instead
  // of showing an empty event.
  await page.goto('/ordhistory;cltrlid=1;phone=9000000002;ctgtbl=wrkshp');
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
});
