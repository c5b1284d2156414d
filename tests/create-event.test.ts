/*
 * Fills in the form for a new event as an organiser would, with the mistakes on the way, and
 * checks what the server's world stores. Each test starts through begin, which signs in and opens
 * the form from the map, and the longer two go on with fillHead for the type, name and id. The
 * paid event covers prices, offers and seats and ends with a second user who finds it; the free
 * one covers several dates; the test between them covers pasted numbers and sends nothing. Calls
 * that are to fail are registered before the step that triggers them.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { loseCall, refuse } from './calls';
import { button, closeAlert, doubleTap, expect, expectToast, signIn, startInMorning, test } from './fixture';
import { answer, choiceField, fillClass, pinVenue, setWheels, textField, tick, ticketClass } from './forms';
import { card, mapThere } from './on-the-map';
import { attach } from './payment';

const send = (page: Page) => button(page, 'Broadcast').click();

/**
 * The time of day is set before the sign-in, so the app already starts with it. The failing call
 * is registered before the click that opens the form, because a call that has gone out can't be
 * lost any more.
 */
async function begin(page: Page, world: World): Promise<void> {
  startInMorning(world);
  await signIn(page, world, 'eventUser');
  await mapThere(page);
  // The first call for the organiser's name fails, so the app sends another one.
  await loseCall(page, 'vntmlnmdtls');
  await button(page, 'Create Event').click();
  await expect(textField(page, 'Event Name')).toBeVisible();
}

async function fillHead(page: Page, type: string, name: string): Promise<void> {
  await answer(page, 'Event Type', type);
  await textField(page, 'Event Name').fill(name);
  await textField(page, 'Event Id').fill('VC7');
}

test('a paid event with three classes and an early-bird offer reaches other people', async ({
  page,
  world,
  browser,
}) => {
  test.slow();
  await begin(page, world);
  await send(page);
  await expectToast(page, 'Please Select Event Type!!');
  await choiceField(page, 'Event Type').click();
  // The second tap chooses no other entry of the list, which slides away under the finger.
  await doubleTap(page.getByRole('radio', { name: 'Job Fair' }));
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
  // The first tap alone has to count: the list is gone and the value is still the tapped entry.
  await expect(choiceField(page, 'Event Type')).toHaveJSProperty('value', 'Job Fair');
  await fillHead(page, 'Music Concert', 'Veena and Flute');
  await setWheels(page, 'Event Date');
  await setWheels(page, 'Start Time');
  await expect(button(page, /^Start Time/)).toHaveText('09:15');
  // Only the hour is given here, and the minutes stay at those the wheels offer, so the event is
  // stored with 09:15 as its start and 11:15 as its end.
  await setWheels(page, 'End Time', '11');
  await send(page);
  await expectToast(page, 'Please locate your Event Address in Map!!');
  await pinVenue(page);
  // What was typed before the venue was pinned must still be in the form afterwards.
  await expect(textField(page, 'Event Name')).toHaveValue('Veena and Flute');
  await textField(page, 'Door/Flat No.').fill('Great Hall');
  await attach(page, button(page, 'Image 1'));

  await tick(page, 'Paid Event');
  await tick(page, 'Auto-Approve');
  await tick(page, 'Pay Before Event');
  await tick(page, 'Pay @ Event');
  await setWheels(page, 'Register on or before');
  await answer(page, 'Price Class', '3');
  await fillClass(page, 1, 'Balcony', '10', '333');
  await fillClass(page, 2, 'Hall', '20', '500');
  await fillClass(page, 3, 'Front', '30', '900');
  // The classes add up to 10 + 20 + 30 = 60 seats, so a total of 50 is refused when the form is
  // sent.
  await textField(page, 'Total Number of Tickets').fill('50');
  await tick(page, 'Not Applicable');
  // If the two account numbers differ, the second field says so, even when it is emptied.
  await textField(page, 'Bank Account Number').fill('123456789');
  const second = textField(page, 'Confirm Bank Account Number');
  for (const typed of ['123', '']) {
    await second.fill(typed);
    await second.blur();
    await expect(page.locator('[field=vntcnfrmaccno]')).toContainText(
      'Account Number and Confirm Account Number not same.',
    );
  }
  // With both account fields empty, the mobile number below is enough of an account for the form
  // to be accepted.
  await textField(page, 'Bank Account Number').fill('');
  await textField(page, 'Google Pay Mobile Number').fill('9000000003');

  await tick(page, 'Early Bird Offer');
  await answer(page, 'Offer Type', 'Offer By Date');
  await setWheels(page, 'Offer valid Till');
  await answer(page, 'Discount Type', 'Discount By Price(₹)');
  await textField(page, 'Discount Price').fill('33');
  const amounts = page.locator('app-offer-fields strong');
  // A fixed discount of 33 comes off each class: 333 - 33 = 300, 500 - 33 = 467 and 900 - 33 =
  // 867.
  await expect(amounts).toHaveText(['₹300/-', '₹467/-', '₹867/-']);
  await answer(page, 'Discount Type', 'Discount By Percent(%)');
  await textField(page, 'Discount Percentage').fill('10');
  // Ten percent off gives 333 - 33.3 = 299.7, 500 - 50 = 450 and 900 - 90 = 810. The amounts
  // follow the changed discount type without the form being sent.
  await expect(amounts).toHaveText(['₹299.7/-', '₹450/-', '₹810/-']);

  await send(page);
  await expectToast(page, "Total Number of Seat Doesn't Match with Number of Seats in Classes");
  await expect(textField(page, 'Total Number of Tickets')).toBeInViewport();
  // The mark at a field goes when another field corrects the sum.
  const seats = ticketClass(page, 3).getByRole('textbox', { name: 'Number of Tickets' });
  await expect(page.locator('.at-fault')).toHaveCount(1);
  // Now 10 + 20 + 20 = 50 agrees with the total. Afterwards the class goes back to 30 and the
  // total to 60, so the form is sent with sums that agree.
  await seats.fill('20');
  await expect(page.locator('.at-fault')).toHaveCount(0);
  await seats.fill('30');
  await textField(page, 'Total Number of Tickets').fill('60');
  await refuse(page, 'vntpstr');
  await send(page);
  await closeAlert(page, 'Oh no! Your request is failed');
  // A refused request must leave the form as it was, so that it can be sent again without typing.
  await expect(textField(page, 'Discount Percentage')).toHaveValue('10');
  await send(page);
  await closeAlert(page, 'Your request has been sent');
  await expect(page).toHaveURL(/tab1$/);

  // The reduced prices are stored beside the full ones: 900 stays in stamt3 and 810 goes into
  // totalvalue3. As the discount ended up as a percentage, the field for a discount by price is
  // stored empty, although 33 was typed into it earlier.
  expect(world.town.events.at(-1)).toMatchObject({
    vntname: 'Veena and Flute',
    ctg: 'Music Concert',
    vntcusphn: '9000000003',
    vntprsnnm: 'Anita Desai',
    vntdt: world.day(0),
    startdt: '09:15',
    enddt: '11:15',
    vntmplctn: expect.stringMatching(/^Great Hall, .*Tamil Nadu, \d{6}, India\.$/),
    pymntmd: 3,
    autoapprv: 1,
    prrgs: 'Yes',
    prrdt: world.day(0),
    ...{ tcktnm3: 'Front', nosts3: 30, stamt3: '900', totalvalue: 299.7, totalvalue3: 810 },
    erlybrddt: world.day(0),
    dscntprz: '',
    avatar: '1',
  });

  // The visitor must be somebody other than the organiser, so a copy of the user with another id
  // and phone number goes to the front of the list before the second sign-in.
  world.people.eventUsers.unshift({ ...world.people.eventUsers[0], vntcusid: '2', cusphone: '9000000013' });
  // A new context has its own storage, so the organiser's session doesn't carry over to the
  // visitor.
  const visitor = await (await browser.newContext()).newPage();
  await signIn(visitor, world, 'eventUser');
  await button(visitor, 'Veena and Flute').click();
  await card(visitor).locator('.leads-on').click();
  await expect(visitor.locator('app-event-card')).toContainText('Great Hall');
  await expect(visitor.locator('app-ticket-table')).toContainText('₹450/-');
  await visitor.context().close();
});

test('a number that is pasted with blanks or commas is refused or understood, never cut', async ({
  page,
  world,
}) => {
  await begin(page, world);
  await tick(page, 'Paid Event');
  await answer(page, 'Price Class', '1');
  const account = '1234 5678 9012 3456';
  // The third entry is what the field holds after it has lost the focus. Commas in a price stay
  // and are refused, while those in a number of seats are taken out, so 1,20,000 becomes 120000.
  const pasted: [field: string, text: string, stands: string][] = [
    ['Bank Account Number', account, account],
    ['Confirm Bank Account Number', account, account],
    ['Price Per Seat', '12,000', '12,000'],
    ['Price Per Seat', '12000', '12000'],
    ['Total No. of Seats', '1,20,000', '120000'],
  ];
  for (const [name, text, stands] of pasted) {
    const field = textField(page, name);
    await field.fill('');
    // Inserts the whole text with a single input event and without key presses, which is how a
    // paste arrives; typing would test each character by itself.
    await page.keyboard.insertText(text);
    await field.blur();
    await expect(field).toHaveValue(stands);
    const refusal = page.locator('app-text-field').filter({ has: field }).getByText('Special Symbols');
    // A refusal is expected where something other than a digit is left standing, as in 12,000, but
    // not for 12000. The field that confirms the account number is the exception and shows no such
    // message for the same blanks.
    await expect(refusal).toHaveCount(/\D/.test(stands) && !/Confirm/.test(name) ? 1 : 0);
  }
  // One digit too many is ignored, wherever it is typed.
  const price = textField(page, 'Price Per Seat');
  // With the caret at the start, a 9 would make 912000, so the key is ignored and the last digit
  // isn't pushed out. Once Delete has left 2000, there is room, and the 9 gives 92000.
  await price.press('Home');
  await page.keyboard.type('9');
  await expect(price).toHaveValue('12000');
  await price.press('Delete');
  await page.keyboard.type('9');
  await expect(price).toHaveValue('92000');
});

test('a free event on three days is stored as one event for each day', async ({ page, world }) => {
  test.slow();
  // Registered before begin opens the form, since the lost list is what makes the form offer Try
  // Again.
  await loseCall(page, 'vntctglst');
  await begin(page, world);
  await button(page, 'Try Again').click();
  await fillHead(page, 'Yoga and Wellness', 'Morning Yoga');
  const days = page.getByRole('group', { name: /^Event Date/ });
  // A group for the next date appears once the current one has its end time, so round 1 starts
  // with one group and ends with two. Round 3 sends the form before the end time is set, and the
  // message has to name the 3rd date.
  for (const number of [1, 2, 3, 4]) {
    await setWheels(page, /^Event Date/);
    await setWheels(page, 'Start Time');
    await expect(days).toHaveCount(number);
    if (number === 3) {
      await send(page);
      await expectToast(page, 'Please enter your 3rd Date Event End Time');
    }
    await setWheels(page, 'End Time');
    await expect(days).toHaveCount(number + 1);
  }
  await expect(button(page, /^Event Date/).first()).toBeDisabled();
  // After four rounds there are five groups, the last one still empty. The stored days 0, 1 and 3
  // show that this button belongs to the third date, so the first date has none.
  await button(page, 'Remove Date').nth(1).click();
  await button(page, 'Yes').click();
  await expect(days).toHaveCount(4);

  await pinVenue(page);
  await textField(page, 'Enter your Event Details').fill('Bring a mat.');
  await answer(page, 'From', '18');
  await answer(page, 'To', '40');
  // Raising the lower age to 40 clears the upper one, which was 40 as well. It is left open here
  // and stored as 100.
  await answer(page, 'From', '40');
  await expect(choiceField(page, 'To')).toContainText('Select');
  await answer(page, 'Eligible Occupation', 'Student', 'Employed');
  await answer(page, 'Prior Registration Must', 'N/A');
  await send(page);
  await expectToast(page, 'Please Check Number of Seats!!');
  await textField(page, 'Total No. of Seats').fill('40');
  await tick(page, 'Breakfast');
  await textField(page, 'Write your Question 1 Here?').fill('Have you done this before?');
  // A question of blanks only is ignored, because everybody would have to answer it.
  await textField(page, 'Write your Question 2 Here?(Optional)').fill(' \n');
  await send(page);
  await closeAlert(page, 'Your request has been sent');

  // Each date becomes an event of its own with the same details. The day after the removed date
  // keeps its place, so the last event is for day 3 and not for day 2.
  const created = world.town.events.slice(-3);
  expect(created.map(({ vntdt }) => vntdt)).toEqual([world.day(0), world.day(1), world.day(3)]);
  expect(created[2]).toMatchObject({
    vntname: 'Morning Yoga',
    ...{ nosts: 40, stamt: '', brkfst: 1, elgblagestrt: 40, elgblagend: 100, elgblccptn: 'emp,std' },
    ...{ qust1: 'Have you done this before?', qust2: '' },
  });
});
