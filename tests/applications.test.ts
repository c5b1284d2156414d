/*
 * Follows applications to events and blood donations from the applicant's side: paying,
 * cancelling, showing the code and rating. The tests set up records in world, act through the
 * page, and compare what it shows with what world holds or the app has sent. Some records are
 * changed while a page is open, either to be picked up by a reload or to let the app act on
 * outdated data. The helpers cancel and rate only do the taps, so each caller checks the outcome
 * itself.
 */
import type { Page } from '@playwright/test';
import { utcDay } from '../app/rules/dates';
import { loseCall, recordSent, refuse } from './calls';
import { readCode } from './camera';
import { drop } from './dropping';
import { button, closeAlert, expect, expectToast, signIn, tapTwice, test } from './fixture';
import { attach, chooseClass, pay } from './payment';

/**
 * Doesn't wait for a result, because the same steps may end in a refusal, a toast or an alert. The
 * dialog stays open if the reason is blank.
 */
async function cancel(page: Page, reason: string): Promise<void> {
  await button(page, 'Cancel').click();
  await page.getByRole('alertdialog').getByRole('textbox').fill(reason);
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
}

/**
 * Needs a ticket or donation that can still be rated. SUBMIT is tapped twice on purpose: the
 * second tap must not send another rating.
 */
async function rate(page: Page, text: string): Promise<void> {
  await page.getByRole('radio', { name: '4 stars' }).click();
  await page.getByRole('textbox').fill(text);
  await tapTwice(page.getByRole('button', { name: 'SUBMIT' }));
}

test('an approved application is paid for, and the payment approved', async ({ page, world }) => {
  // The offer has ended, and this is the last day to pay.
  const ended = { erlybrdffr: '1', ffrtyp: 'date', erlybrddt: world.day(-2), totalvalue2: '400' };
  // The offer ended two days ago, so the page has to ask for ₹450 below and not for the 400 set
  // here.
  Object.assign(world.event('8803')!, { ...ended, pydt: utcDay() });
  await signIn(page, world, 'eventUser');
  await page.getByRole('tab', { name: 'Applied Events' }).click();
  await button(page, 'ID : 8803').click();
  await button(page, 'Proceed to Pay').click();
  await expectToast(page, 'Please Select Ticket Class!!');
  await chooseClass(page, 'Front Rows');
  await expect(page.getByText('Amount to be Paid:- ₹450/-')).toBeVisible();
  await button(page, 'Proceed to Pay').click();
  await attach(page, button(page, 'Upload Your Payment Screenshot'));
  // Going back with a screenshot attached but not sent must give a warning, as the payment is not
  // yet known to the organiser.
  await page.goBack();
  await expectToast(page, 'Your payment screenshot is not sent yet.');
  // The proof can be sent after the last day, because he has paid in time.
  await page.clock.setFixedTime(world.day(2));
  await drop(page);
  // The class chosen before is forgotten once the payment has been left, so the app asks for it
  // again.
  await button(page, 'Proceed to Pay').click();
  await expectToast(page, 'Please Select Ticket Class!!');
  await chooseClass(page, 'Front Rows');
  await button(page, 'Proceed to Pay').click();
  // The payment must be open before vntdetails is made to fail, so that the failure hits the
  // loading after the payment and not the way to it.
  await page.locator('app-payment').waitFor();
  // The payment shows at once, even if the ticket fails to load again.
  await loseCall(page, 'vntdetails');
  await pay(page, '450', 'Google Pay');
  await expectToast(page, 'Successfully Sent Screenshot');
  const history = page.locator('app-ordhistory');
  await expect(history.getByText('Organizer yet to Approve your Payment')).toBeVisible();
  // Until the organiser has approved the payment there is no code to show, and no second payment
  // is offered.
  await expect(page.getByRole('img', { name: 'QR Code' })).toHaveCount(0);
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
  await expect(history.getByText('Amount to be Paid')).toHaveCount(0);
  const paidClass = history.locator('app-fact').filter({ hasText: 'Price Class' });
  await expect(paidClass).toContainText('Front Rows');
  const ticket = world.tickets.find(({ vntid }) => vntid === '8803')!;
  // The price is stored as text, and the class by its key: Front Rows becomes tcktclss2.
  expect(ticket).toMatchObject({ pdprz: '450', prcclss: 'tcktclss2' });

  // The open ticket still shows the old state. It is left and opened again so that it loads the
  // approval.
  world.settle();
  await button(page, 'Back').click();
  await button(page, 'ID : 8803').click();
  await expect(history.getByText('Organizer Approved your Payment')).toBeVisible();
  // The picture holds the code of the ticket followed by a 1, so a code of 1234 would be read as
  // 12341.
  expect(await readCode(page)).toBe(`${ticket.otp}1`);
  await expect(paidClass).toContainText('Front Rows');
});

test('a ticket can be paid only if it is approved and the organiser has an account', async ({
  page,
  world,
}) => {
  // With this setting the ticket offers both ways at once, the payment here and the QR code, and
  // has to warn that paying hides the code.
  Object.assign(world.event('8803')!, { pymntmd: '3' });
  await signIn(page, world, 'eventUser', '/ordhistory;vntid=8803');
  await expect(button(page, 'Proceed to Pay')).toBeVisible();
  await expect(page.getByRole('img', { name: 'QR Code' })).toBeVisible();
  await expect(page.getByText('If you pay here, your QR code is hidden')).toBeVisible();

  const ticket = world.tickets.find(({ vntid }) => vntid === '8803')!;
  ticket.status = 2;
  await page.reload();
  await expect(page.getByText('Organizer denied your request')).toBeVisible();
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);

  // The approval is put back, so that the missing account is the only reason why the payment is
  // not offered.
  ticket.status = 1;
  Object.assign(world.event('8803')!, { pymntmd: '1', vntgglpyupi: '', vntphnpenmbr: '' });
  await page.reload();
  await expect(page.getByText('The organizer has given no account to pay to.')).toBeVisible();
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
  await expect(page.getByRole('img', { name: 'QR Code' })).toHaveCount(0);

  // The organiser couldn't read the screenshot, and has refunded the payment.
  ticket.vntpd = 3;
  // An account is there again, so the advice to cancel must come from the state of the ticket and
  // not from a missing account.
  Object.assign(world.event('8803')!, { vntphnpenmbr: '9840090003', prrgs: 'No', pydt: null });
  await page.reload();
  await expect(page.getByText('You can cancel this ticket, and then apply and pay again.')).toBeVisible();
});

test('an application to an event is cancelled, but not once it has begun', async ({ page, world }) => {
  await signIn(page, world, 'eventUser', '/ordhistory;vntid=8804');
  // A reason of spaces counts as none. The dialog stays open, and the next line fills the same
  // box.
  await cancel(page, '  ');
  await expectToast(page, 'Please provide valid reason to cancel this Event');
  await page.getByRole('alertdialog').getByRole('textbox').fill(' My bus is late ');
  // The refused call closes the dialog, which is why Cancel has to be tapped once more below.
  await refuse(page, 'vntcuscnl');
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  // What was typed is still there. The event begins meanwhile.
  await button(page, 'Cancel').click();
  const event = world.event('8804')!;
  // Keeps the real date, which is put back further down so that the ticket can be cancelled after
  // all.
  const ahead = { vntdt: event.vntdt };
  // The date changes behind the open dialog, so the page still offers the cancellation and the
  // refusal can only come after Yes.
  Object.assign(event, { vntdt: world.day(-1) });
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'This is not open any more.');
  await expect(button(page, 'Cancel')).toHaveCount(0);

  Object.assign(event, ahead);
  // The stored sign-in has no name, so the app must ask the server for it.
  await page.evaluate(() =>
    localStorage.setItem('vntuserData', localStorage.vntuserData.replace('cusname', '')),
  );
  await page.reload();
  await cancel(page, ' My bus is late ');
  await closeAlert(page, `To get your money back, please contact the organizer (${event.vntcusphn}).`);
  await expect(page.getByText('You cancelled this Event')).toBeVisible();
  await expect(button(page, 'Cancel')).toHaveCount(0);
  // The message goes to the phone of the organiser. The spaces around the typed reason are gone,
  // and the name is there although the stored sign-in lacked it.
  expect(world.messages.at(-1)).toEqual({
    phone: event.vntcusphn,
    text: expect.stringMatching(/^Anita Desai Cancelled this Event .+\. Reason: My bus is late$/),
  });
});

test('whoever has come rates the organiser once', async ({ page, world }) => {
  // The server may send a missing rating as 0.
  world.tickets.find(({ vntid }) => vntid === '8810')!.rating = 0;
  await signIn(page, world, 'eventUser', '/ordhistory;vntid=8810');
  await button(page, 'Submit').click();
  await expectToast(page, 'Please select star for the Rating');
  // Recording starts before SUBMIT is tapped twice. The list must hold a single call at the end.
  const sent = recordSent(page, 'vntfdbck');
  await rate(page, 'A good day.');
  await expectToast(page, 'Thanks for your Feedback');
  await expect(page.getByText('A good day.')).toBeVisible();
  expect(sent).toEqual([expect.objectContaining({ rating: 4, ratetext: 'A good day.' })]);
});

test('a donor cancels one donation, shows a code at the next, and rates another', async ({ page, world }) => {
  await signIn(page, world, 'bloodUser');
  await page.getByRole('tab', { name: 'Applied Blood' }).click();
  await button(page, 'ID: 8901').click();
  await cancel(page, 'I have a cold');
  await expectToast(page, 'You have Successfully Cancelled this Blood Request');
  // The text can stand on the page more than once, and an expectation on several matches would
  // fail, so one is picked.
  await expect(page.getByText('Cancelled By You').last()).toBeVisible();
  await button(page, 'Back').click();
  // This request is under way, and the donor stands in the hospital.
  await button(page, 'ID: 8902').click();
  const { otp } = world.donations.find(({ bldid }) => bldid === '8902')!;
  expect(await readCode(page)).toBe(`${otp}1`);
  await button(page, 'Back').click();
  await button(page, 'ID: 8904').click();
  await rate(page, 'Friendly people.');
  await expectToast(page, 'Thanks for your Feedback');
  await expect(page.getByText('Friendly people.')).toBeVisible();
});

test('an application that the server does not know says so, and is asked for again', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'eventUser', '/ordhistory;vntid=77');
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  // The ticket and its event both get the unknown id, because the page needs the two to fit
  // together. Try Again then finds what the first call did not.
  world.tickets.find(({ vntid }) => vntid === '8803')!.vntid = '77';
  world.event('8803')!.vntid = '77';
  await button(page, 'Try Again').click();
  await expect(page.getByText('Street Food Festival', { exact: true })).toBeVisible();
});
