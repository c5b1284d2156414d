/*
 * Changes a stored event through its form and compares the result with the server's memory. The
 * tests sign in as the sample organiser, look the event up in `world`, and open `/order` with its
 * `vntid` and `edtvnt=1`. In the first test the steps build on each other: every refused update
 * leaves the form open with its values, so the next correction starts from there.
 */
import type { Page } from '@playwright/test';
import { loseCall, refuse } from './calls';
import { drop, hide } from './dropping';
import { expect, expectToast, signIn, test } from './fixture';
import { answer, choiceField, textField, tick, ticketClass } from './forms';
import { mapThere } from './on-the-map';
import { attach } from './payment';

const seats = (page: Page, number: number) =>
  ticketClass(page, number).getByRole('textbox', { name: 'Number of Tickets' });
const update = (page: Page) => page.getByRole('button', { name: 'Update' }).click();

test('an organiser adds seats, a class and a picture, and takes none away', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await mapThere(page);
  const stored = world.town.events.find(({ vntname }) => vntname === 'Kolam Drawing Workshop')!;

  // Without an event there is nothing to change.
  await page.goto('/order');
  await expect(page).toHaveURL(/tab1$/);
  // Has to come before the page opens, because the form's first request for the event is the one
  // to fail. Try Again then gets the real answer.
  await loseCall(page, 'vntfulldetails');
  await page.goto(`/order;vntid=${stored.vntid};edtvnt=1`);
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  await expect(page.getByRole('button', { name: 'Update' })).toHaveCount(0);
  await page.getByRole('button', { name: 'Try Again' }).click();

  await expect(textField(page, 'Event Name')).toHaveValue('Kolam Drawing Workshop');
  await expect(choiceField(page, 'Offer Type')).toHaveClass(/select-disabled/);
  await seats(page, 2).fill('14');
  // Leaving with an unsaved change raises a question. After Stay the 14 is still in the field, or
  // the update below would not be refused for it.
  await page.goBack();
  await page.getByRole('button', { name: 'Stay' }).click();
  await update(page);
  await expectToast(page, 'Please Fill No. of Seats Higher than Previously Provided for Ticket Class (2)!!');
  await seats(page, 2).fill('20');
  await update(page);
  await expectToast(page, "Total Number of Seat Doesn't Match with Number of Seats in Classes");
  await answer(page, 'Price Class', '3');
  // The classes must add up to this total: 20 seats in the second and 10 in the third leave 30 for
  // the first.
  await textField(page, 'Total Number of Tickets').fill('60');
  await ticketClass(page, 3).getByRole('textbox', { name: 'Price Per Seat' }).fill('99');
  await seats(page, 3).fill('10');
  await textField(page, 'Offer valid Till Ticket Class(3)').fill('5');
  // The third class has a price and seats but no name yet, which is enough to refuse it.
  await update(page);
  await expectToast(page, 'Please Enter Ticket Name, Quantity and Ticket Price Class3!!');
  await ticketClass(page, 3).getByRole('textbox', { name: 'Name of the Ticket' }).fill('Children');
  await expect(page.locator('app-offer-fields strong')).toHaveText(['₹240/-', '₹400/-', '₹79/-']);
  // The page counts pictures from 1, the record from 0: Image 2 ends up as `avatar1`, and the
  // removed Image 3 leaves `avatar2` empty.
  await attach(page, page.getByRole('button', { name: 'Image 2' }));
  await page.getByRole('button', { name: 'Image 3' }).click();
  await page.getByRole('button', { name: 'Remove this Image' }).click();
  await drop(page);

  // Phone keyboards add a blank after a word that they complete.
  await textField(page, 'PhonePe UPI ID').fill('kolam@kelupay ');
  await refuse(page, 'vntdetailsupd');
  await update(page);
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await update(page);
  await expectToast(page, 'Updated Sucessfully');
  await expect(page).toHaveURL(/tab1$/);

  // Exactly one file may arrive, although Update was tapped many times and one tap was refused by
  // the server.
  expect([...world.uploads.keys()]).toEqual([`vnt_accets/vntpstr_imgs/${stored.vntid}/avatar1.png`]);
  expect(world.event(stored.vntid)).toMatchObject({
    ...{ nosts2: 20, tcktnm3: 'Children', nosts3: 10, stamt3: '99', totalvalue3: 79, ovrllnosts: 60 },
    ...{ avatar: '1', avatar1: '1', avatar2: '', vntphnpeupi: 'kolam@kelupay' },
    // The form has no fields for these, so they stay.
    ...{ vntdt: stored.vntdt, prrgs: 'Yes', pymntmd: '1', vntmplctn: stored.vntmplctn },
  });
});

test('an unsaved change is gone once the app was closed', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await mapThere(page);
  const { vntid, vntname } = world.town.events.find((event) => event.vntname === 'Kolam Drawing Workshop')!;
  const address = `/order;vntid=${vntid};edtvnt=1`;
  await page.goto(address);
  await textField(page, 'Event Name').fill('A slip of the finger');
  await hide(page);
  // The sign-in script belongs to the first page only. The new one is signed in because pages of a
  // context share `localStorage`, where a leftover draft would be found too.
  const opened = await page.context().newPage();
  await opened.goto(address);
  await expect(textField(opened, 'Event Name')).toHaveValue(vntname);
});

test('an event that had no early-bird offer gets one', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await mapThere(page);
  const stored = world.town.events.find(({ vntname }) => vntname === 'Kolam Drawing Workshop')!;
  // Changes the server's own record, so it must happen before the form loads it.
  Object.assign(stored, { erlybrdffr: '0', ffrtyp: '', dscnttyp: '', dscntprcntg: '', dscntprz: '' });
  await page.goto(`/order;vntid=${stored.vntid};edtvnt=1`);
  await tick(page, 'Early Bird Offer');
  await answer(page, 'Offer Type', 'Offer By Seat');
  await textField(page, 'Offer valid Till Ticket Class(1)').fill('5');
  await textField(page, 'Offer valid Till Ticket Class(2)').fill('5');
  await answer(page, 'Discount Type:', 'Discount By Percent(%)');
  await textField(page, 'Discount Percentage:').fill('10');
  await update(page);
  await expectToast(page, 'Updated Sucessfully');
  expect(world.event(stored.vntid)).toMatchObject({ ffrtyp: 'seat', dscnttyp: 'prcntg', dscntprcntg: '10' });
});
