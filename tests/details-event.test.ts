/*
 * Takes users through applying for an event, with payment and without, and checks the application
 * that the server's world keeps. Most tests open a post, answer its question, choose a ticket
 * class and press a button, while an answer is delayed, refused or lost or the event changes
 * underneath. They depend on the app looking at the event and the user again at the moment of
 * applying. The remaining cases are posts that take no application, or whose price is missing.
 */
import type { Page } from '@playwright/test';
import { utcDay } from '../app/rules/dates';
import { answerWith, holdAnswer, loseCall, refuse } from './calls';
import { button, closeAlert, expect, expectToast, loader, signIn, tapTwice, test } from './fixture';
import { textField } from './forms';
import { card, markers } from './on-the-map';
import { chooseClass, pay } from './payment';

const source = (page: Page) => textField(page, 'How did you hear of us?');

test('a user who finds an event on the map can pay for a seat', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await button(page, 'Run for Clean Water').click();
  await card(page).click();
  // The answer takes so long that the loader shows.
  const answerLate = await holdAnswer(page, 'evntdetails');
  await button(page, 'Pay to Apply').click();
  await expect(loader(page)).toBeVisible();
  await answerLate();
  await expect(loader(page)).toHaveCount(0);
  // The unanswered question is complained about before the missing ticket class, and the field
  // gets the focus so that the user can type at once.
  await expect(source(page)).toBeFocused();
  await expect(source(page)).toBeInViewport();
  await expectToast(page, 'Please Fill all the Answer for the Organization questions');
  await source(page).fill('On the map');
  await button(page, 'Pay to Apply').click();
  await expectToast(page, 'Please Select Ticket Class before Proceeding!!');
  await chooseClass(page, 'Sofa');
  await expect(page.locator('app-ticket-choice')).toContainText('₹1080/-');
  await button(page, 'Pay to Apply').click();
  await pay(page, '1080', 'Paytm');
  await expectToast(page, 'You have Successfully Applied.');
  await expect(button(page, 'Applied')).toBeDisabled();
  await expect(button(page, 'Pay to Apply')).toHaveCount(0);
  await expect(page.locator('app-answer-fields')).toContainText('On the map');
  // After applying, the answer is still shown as text, but its input field is gone.
  await expect(source(page)).toHaveCount(0);
  // The chosen class arrives as its key and its price as text. The application waits for the
  // organiser to approve the payment, which is also what the message says.
  expect(world.kept).toMatchObject([
    {
      kind: 'pplycusvnt',
      sent: {
        vntid: '2013',
        vntcusphn: '9000000003',
        vntcusnm: 'Anita Desai',
        status: '1',
        ansr1: 'On the map',
        prcclss: 'tcktclss3',
        pdprz: '1080',
        pymtmd: 'pytm',
        paysts: '2',
        scrnsht: expect.stringMatching(/^data:image/),
        text:
          'Anita Desai Applied and Paid for this Event Run for Clean Water. ' +
          'You are yet to Approve the Payment - KeluApp',
        tempid1: '',
        tempid3: expect.stringMatching(/^\d+$/),
      },
    },
  ]);
});

test('a user whose payment was refused can still apply and pay at the venue', async ({ page, world }) => {
  await signIn(page, world, 'eventUser', '/requ;vntid=2013');
  await source(page).fill('On the map');
  await chooseClass(page, 'Balcony');
  // The server turns the application down after the payment was made. The app keeps the proof of
  // payment and says so, instead of letting the user believe that nothing was paid.
  await refuse(page, 'pplycusvnt');
  await button(page, 'Pay to Apply').click();
  await pay(page, '270', 'Google Pay');
  await closeAlert(page, 'You have paid already.');
  await refuse(page, 'pplycusvnt', 'seats filled');
  // The payment proof belongs to another class.
  await chooseClass(page, 'Sofa');
  await button(page, 'On spot').click();
  // The proof was made for Balcony at 270, so it can't go with a Sofa ticket. The user has to
  // agree to leave it out.
  await expect(page.getByRole('alertdialog')).toContainText("Your payment screenshot won't be sent.");
  await button(page, 'Yes').click();
  await expectToast(page, 'Seats Filled');
  // Answering No must send nothing, which the empty list below confirms. Up to here both attempts
  // were refused, so nothing of them may be stored either.
  await button(page, 'On spot').click();
  await button(page, 'No').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(world.kept).toEqual([]);
  await button(page, 'On spot').click();
  await button(page, 'Yes').click();
  await expectToast(page, 'You have Successfully Applied.');
  // Nothing of the earlier payment may be left in the application: price, means, state and
  // screenshot are empty although a payment was made before.
  expect(world.kept).toMatchObject([
    {
      sent: {
        pdprz: null,
        pymtmd: '',
        paysts: '',
        scrnsht: '',
        text: 'Anita Desai Applied for this Event Run for Clean Water- KeluApp.',
        tempid1: expect.stringMatching(/^\d+$/),
        tempid3: '',
      },
    },
  ]);
});

test('whoever pays while the organiser cancels hears that', async ({ page, world }) => {
  await signIn(page, world, 'eventUser', '/requ;vntid=2013');
  await source(page).fill('On the map');
  await chooseClass(page, 'Sofa');
  await button(page, 'Pay to Apply').click();
  await expect(page.locator('app-payment')).toBeVisible();
  // Cancels the event while the payment page is already open, so the check made before that page
  // is out of date. The app has to find out when the payment is sent.
  world.event('2013')!.active = '2';
  await pay(page, '1080', 'Paytm');
  await closeAlert(page, 'This event is cancelled.');
  await expect(button(page, 'Pay to Apply')).toHaveCount(0);
});

test('whoever goes back is not asked to pay, and keeps what is filled in', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await button(page, 'Run for Clean Water').click();
  await card(page).click();
  await source(page).fill('On the map');
  await page.goBack();
  // With an answer filled in, going back asks first. Staying must keep the text, which is checked
  // further down.
  await button(page, 'Stay').click();
  await chooseClass(page, 'Sofa');
  const answerLate = await holdAnswer(page, 'evntdetails');
  // Starts to wait before the tap, because a fast response could otherwise be over before anybody
  // listens for it.
  const looked = page.waitForResponse('**/vntdatepply');
  await button(page, 'Pay to Apply').click();
  // At this point the first of the two calls is complete and the second is still held, so going
  // back hits the app in the middle of its checks.
  await (await looked).finished();
  await page.goBack();
  await expectToast(page, 'Something went wrong please try again');
  // The late answer arrives after the user has gone back. It must not open the payment page, and
  // the form must still hold the answer.
  await answerLate();
  await expect(page.locator('app-payment')).toHaveCount(0);
  await expect(source(page)).toHaveValue('On the map');

  // Loading the post again restores the page without resetting the choice: Sofa still stands with
  // its 1080.
  await loseCall(page, 'vntdatepply');
  await button(page, 'On spot').click();
  await expectToast(page, 'This could not be loaded.');
  await button(page, 'Try Again').click();
  await expect(button(page, 'Try Again')).toHaveCount(0);
  await expect(page.locator('app-ticket-choice')).toContainText('₹1080/-');
});

test('only users whose profile meets the criteria of an event can apply', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await expect(markers(page)).not.toHaveCount(0);
  Object.assign(world.event('2011')!, {
    elgblagestrt: '18',
    elgblagend: '40',
    elgblgndr: 'Female,Transgender',
    elgblccptn: 'emp,semp',
    elgblspclnds: '"Low Vision","Hearing Impairment"',
    // The last day
    ...{ prrgs: 'Yes', prrdt: utcDay() },
  });
  // Starts with a profile that meets none of the criteria and has no date of birth. The object is
  // the one in the server's world, so each later change counts at the next tap.
  const [user] = world.people.eventUsers;
  Object.assign(user, { prtcpntdbh: '', prtcpntgndr: 'Male', prtcpntocptn: 'std', dffrntlyabld: '' });
  await page.goto('/requ;vntid=2011');

  await answerWith(page, 'evntdetails', 500);
  await button(page, 'Apply').click();
  await expectToast(page, 'Something went wrong please try again');
  await button(page, 'Apply').click();
  await expectToast(page, 'Please Fill Your Details in Profile Page First!!');
  // The date of birth is the one entry without a tick, so that is what the user has to add.
  await expect(page.getByRole('checkbox', { checked: false })).toHaveText(['Date of Birth']);
  await button(page, 'OK').click();
  const belongs = 'This Event belongs to the following';
  // Each row repairs what the row before complained about, so the messages show the order of the
  // checks: age, occupation, gender, special needs. For example, someone born in 2000 passes 18 to
  // 40 and is then stopped by the occupation, as std is not in emp,semp.
  const steps = [
    [{ prtcpntdbh: '2015-01-01' }, `${belongs} Age Limit - 18 to 40`],
    [{ prtcpntdbh: '2000-01-01' }, `${belongs} Occupation - Employed,Self-Employed`],
    [{ prtcpntocptn: 'semp' }, `${belongs} Gender - Female,Transgender`],
    [{ prtcpntgndr: 'Female' }, `${belongs} Special Needs Persons - "Low Vision", "Hearing Impairment"`],
    [{ dffrntlyabld: 'Low Vision' }, 'You have Successfully Applied.'],
  ] as const;
  for (const [change, told] of steps) {
    Object.assign(user, change);
    // Taps twice at every step, and the list below must still hold a single application.
    await tapTwice(button(page, 'Apply'));
    await expectToast(page, told);
  }
  expect(world.kept).toMatchObject([
    {
      sent: {
        dob: new Date().getFullYear() - 2000,
        pdprz: null,
        status: '0',
        text: 'Anita Desai Applied for this Event Mega Job Fair. You are yet to Approve - KeluApp',
        tempid1: '',
        tempid2: expect.stringMatching(/^\d+$/),
      },
    },
  ]);
});

test('nobody can apply to a cancelled event, to one without an account to pay to, or to his own', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'eventUser', '/requ;vntid=2040');
  await expect(page.getByText('Organizer cancelled this Event')).toBeVisible();
  await expect(page.locator('app-event-post ion-content ion-button')).toHaveCount(0);

  const noAccounts = { vntgglpyupi: '', vntgglpynmbr: '', vntpytmupi: '', vntpytmnmbr: '' };
  const event = world.event('2013')!;
  // Keeps a copy of the event, because the accounts are emptied in place and the last part of the
  // test needs them back. Otherwise the disabled button could be due to the missing account.
  const stored = { ...event };
  Object.assign(event, { ...noAccounts, vntphnpeupi: '', vntphnpenmbr: '', vntaccno: '', pymntmd: '1' });
  await page.goto('/requ;vntid=2013');
  await expect(page.getByText('The organizer has given no account to pay to.')).toBeVisible();
  await expect(page.locator('app-event-post app-actions ion-button')).toHaveCount(0);
  Object.assign(event, stored);

  // Makes the user the organiser of the event. The number has to change both in the server's world
  // and in the record the app keeps in the browser, or the two would speak of different people.
  world.people.eventUsers[0].cusphone = '9840090013';
  await page.evaluate(() => {
    const record = JSON.parse(localStorage.getItem('vntuserData')!);
    record.userData.cusphone = '9840090013';
    localStorage.setItem('vntuserData', JSON.stringify(record));
  });
  await page.goto('/requ;vntid=2013');
  await expect(page.getByText('Event Request is created by you')).toBeVisible();
  await expect(button(page, 'Pay to Apply')).toBeDisabled();
  await expect(page.locator('app-ticket-choice')).toHaveCount(0);
});

test('a ticket class without a price says so before anybody pays for it', async ({ page, world }) => {
  // Takes away the full and the reduced price of the third class. The page must say that the price
  // is missing and not show it as 0, and paying stays possible after a question.
  Object.assign(world.event('2013')!, { stamt3: null, totalvalue3: '' });
  await signIn(page, world, 'eventUser', '/requ;vntid=2013');
  await source(page).fill('On the map');
  await chooseClass(page, 'Sofa');
  await expect(page.locator('app-ticket-choice')).toContainText('The organizer has given no price.');
  await expect(page.locator('app-event-post')).not.toContainText('₹0/-');
  await button(page, 'Pay to Apply').click();
  await expect(page.getByRole('alertdialog')).toContainText('The organizer has given no price.');
  await button(page, 'Yes').click();
  await expect(page.locator('app-payment')).toBeVisible();
});
