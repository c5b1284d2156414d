/*
 * Drives the page of a college post in a browser, where a student applies for free, pays for a
 * ticket, or applies now and pays at the event. The tests open a post from the map or by its
 * address and change the server's data through `world` while the page is open, as a second device
 * or the college would. The toast or alert shows what the student learns, and `world.kept` shows
 * what the server took. Much of the order in the tests is there to hit the moment between the
 * lookup of an earlier application, the payment and the sending.
 */
import type { Page } from '@playwright/test';
import type { StudentApplication } from '../api/college';
import { apply } from '../server/students';
import type { World } from '../server/world';
import { answerWith, breakAnswer, loseCall, refuse } from './calls';
import { button, closeAlert, expect, expectToast, signIn, test } from './fixture';
import { textField } from './forms';
import { card, tapMarker } from './on-the-map';
import { agree, chooseClass, pay } from './payment';
import { checkHere } from './sending';

/** Opens a post from the map, where it is the only one. The server sends codes as text or, as here, as numbers. */
async function openPost(page: Page, world: World, id: string): Promise<void> {
  // These changes come before the sign-in, because the map loads its posts right after it.
  Object.assign(world.post(id)!.details, { stdctg: 1 });
  world.centre = { lat: 13.0827, lng: 80.2707 };
  const { lat, lng } = world.place(2, 2);
  // Empties the array and puts one post into it without replacing the array itself. The copy gets
  // a new position but shares `details` with the original, so the code set above shows on the
  // map's post as well.
  world.town.posts.splice(0, Infinity, { ...world.post(id)!, lat, lng });
  await signIn(page, world, 'student');
  await tapMarker(page);
  await card(page).locator('.leads-on').click();
}

test('a student who finds an internship on the map can apply', async ({ page, world }) => {
  await openPost(page, world, '3010');
  await expect(page.getByText('25000 Per Month')).toBeVisible();

  // The failure covers the first tap only. The button must stay usable afterwards, and the second
  // tap leaves exactly one application.
  await answerWith(page, 'pplycrprequest', 500);
  await button(page, 'APPLY').click();
  await expectToast(page, 'Something went wrong please try again');
  await button(page, 'APPLY').click();
  await expectToast(page, 'You have Applied successfully for this poster');
  await expect(button(page, 'APPLIED')).toBeDisabled();
  // `stdctg` is expected as the text '1', although `openPost` has set the post's own to the number
  // 1.
  expect(world.kept).toMatchObject([
    {
      kind: 'pplycrprequest',
      sent: { pstrid: '3010', mgsid: '1', ctg: 'ntrnshp', stdctg: '1', paysts: '0' },
    },
  ]);
});

test('a student cannot apply to posts for differently abled students', async ({ page, world }) => {
  await signIn(page, world, 'student', '/requ;ctg=plcmnt;pstrid=3009');
  await button(page, 'APPLY').click();
  await expectToast(page, 'This post for Differently Abled Students');
  // The second post is an event, whose button and message are worded differently. The code is set
  // before the page is opened, so the page loads with it.
  Object.assign(world.post('3006')!.details, { stdctg: '2' });
  await page.goto('/requ;ctg=sympsm;pstrid=3006');
  await button(page, 'Apply').click();
  await expectToast(page, 'This Event for Differently Abled Students');
  expect(world.kept).toEqual([]);
});

test('whoever has applied elsewhere meanwhile sees that', async ({ page, world }) => {
  await signIn(page, world, 'student', '/requ;ctg=ntrnshp;pstrid=3010');
  // The page must have loaded while the student hadn't applied yet. If `apply` ran sooner, the
  // page could show "APPLIED" from the start and there would be nothing to tap.
  await button(page, 'APPLY').waitFor();
  const { mgsid } = world.people.students[0];
  // Enters the application straight into the server's state, past the page, which goes on offering
  // "APPLY" until its next call.
  apply(world, world.post('3010')!, { mgsid } as StudentApplication);
  await button(page, 'APPLY').click();
  await expectToast(page, 'You have already Applied for this poster');
  await expect(button(page, 'APPLIED')).toBeDisabled();
});

test('nobody pays before it is known whether he has applied, nor loses a proof by going back', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'student', '/requ;ctg=wrkshp;pstrid=3004');
  await chooseClass(page, 'Early Entry');
  // This is the lookup of an earlier application. While it fails, the payment stays shut, so that
  // nobody pays twice for one seat.
  await loseCall(page, 'vntppldrnt');
  await button(page, 'Pay (to Apply)').click();
  await expectToast(page, 'This could not be loaded.');
  await expect(page.locator('app-payment')).toHaveCount(0);
  await loseCall(page, 'pplycrprequest');
  await button(page, 'Pay (to Apply)').click();
  await pay(page, '350', 'PhonePe');
  await expectToast(page, checkHere);
  // "Back" asks first, because the payment proof would be lost.
  await page.goBack();
  // After "Stay" the proof is still held. The payment can therefore be opened again and sent with
  // `agree` alone.
  await button(page, 'Stay').click();
  await button(page, 'Pay (to Apply)').click();
  await page.locator('app-payment').waitFor();
  // As long as the app doesn't know whether he has applied, it doesn't tell him to pay again.
  await breakAnswer(page, 'pplycrprequest', { status: 500 });
  // Set only once the payment is open. Opening it needs the same lookup, and losing the call
  // sooner would stop the test at the toast seen at the start.
  await loseCall(page, 'vntppldrnt');
  await agree(page);
  await expectToast(page, checkHere);
  // Two attempts were made and neither was reported as a success, yet one application is kept.
  // That is why the message must not call for another payment.
  expect(world.kept).toHaveLength(1);
});

test('a student who finds a college event on the map can pay for a seat', async ({ page, world }) => {
  await openPost(page, world, '3004');
  // Without a ticket class there is no price, so the tap ends in a toast instead of opening the
  // payment.
  await button(page, 'Pay (to Apply)').click();
  await expectToast(page, 'Please Select Ticket Class!!');
  await chooseClass(page, 'Early Entry');
  await expect(page.locator('app-ticket-choice')).toContainText('₹350/- (Valid Till First 15 Seat(s).)');
  await button(page, 'Pay (to Apply)').click();
  await pay(page, '350', 'PhonePe');
  await expectToast(page, 'You have Applied successfully for this poster');
  await expect(button(page, 'Applied')).toBeDisabled();
  await expect(button(page, 'Pay (to Apply)')).toHaveCount(0);
  // The price follows the chosen class: Early Entry is sent as 'tcktclss1' with 350, together with
  // the screenshot as a data URL.
  expect(world.kept).toMatchObject([
    {
      sent: {
        pstrid: '3004',
        prcclss: 'tcktclss1',
        pdprz: '350',
        pymtmd: 'phnpe',
        paysts: '2',
        scrnsht: expect.stringMatching(/^data:image/),
      },
    },
  ]);
});

test('a student whose payment was refused can still apply and pay at the event', async ({ page, world }) => {
  await signIn(page, world, 'student', '/requ;ctg=cltrls;pstrid=3002');
  // The questions are checked before the ticket class: neither is filled in yet, and the toast
  // names the questions.
  await button(page, 'Pay (On Spot)').click();
  await expectToast(page, 'Please answer the Questions!!');
  await textField(page, 'Do you need parking?').fill('No');
  await textField(page, 'Your T-shirt size?').fill('M');
  await chooseClass(page, 'Front Rows');
  // The given reason selects the message: 'noteligible' leads to the alert about eligibility.
  await refuse(page, 'pplycrprequest', 'noteligible');
  await button(page, 'Pay (to Apply)').click();
  await pay(page, '450', 'NEFT');
  await closeAlert(page, 'You are not Eligible for this poster');
  // A proof of 450 is held from the refused attempt. Applying without it drops it, so the app asks
  // first, and the kept application has none of the payment's data.
  await button(page, 'Pay (On Spot)').click();
  await expect(page.getByRole('alertdialog')).toContainText("Your payment screenshot won't be sent.");
  await button(page, 'Yes').click();
  await expectToast(page, 'You have Applied successfully for this poster');
  expect(world.kept).toMatchObject([
    { sent: { ansr1: 'No', ansr3: 'M', pdprz: '', pymtmd: '', paysts: '0', scrnsht: '' } },
  ]);
  // After the reload the answers can come only from the server. They are matched as text, which
  // the content of an input field wouldn't satisfy, so they are now shown and no longer asked for.
  await page.reload();
  await expect(page.locator('app-answer-fields')).toHaveText(/parking\? No.*size\? M/);
});

test('whoever pays while the college cancels hears that', async ({ page, world }) => {
  await signIn(page, world, 'student', '/requ;ctg=cltrls;pstrid=3002');
  await textField(page, 'Do you need parking?').fill('No');
  await textField(page, 'Your T-shirt size?').fill('M');
  await chooseClass(page, 'Front Rows');
  await button(page, 'Pay (to Apply)').click();
  // The payment must be open before the event is cancelled. The cancellation then meets a student
  // who is already paying, and only the answer to his request can tell him.
  await expect(page.locator('app-payment')).toBeVisible();
  Object.assign(world.post('3002')!.details, { active: '2' });
  await pay(page, '450', 'NEFT');
  await closeAlert(page, 'This event is cancelled.');
  await expect(button(page, 'Pay (to Apply)')).toHaveCount(0);
});
