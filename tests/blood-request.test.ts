/*
 * Follows blood requests from the side of the person who asks for blood. The first test fills in
 * the form, with missing entries and a refused call on the way, and ends with one request for each
 * chosen day. The second changes and cancels one request and completes another. Both compare the
 * page with the records in world, and the second returns to the list through openRequests.
 */
import type { Page } from '@playwright/test';
import { dayText } from '../app/rules/dates';
import { answerWith, refuse } from './calls';
import { drop } from './dropping';
import { button, closeAlert, expect, expectToast, signIn, startInMorning, test } from './fixture';
import { answer, pinVenue, setWheels, textField, tick } from './forms';
import { mapThere } from './on-the-map';

/** Opens the user's requests from the map, which the app shows after a request is cancelled or completed. */
async function openRequests(page: Page): Promise<void> {
  // The address is awaited first, because the menu button could otherwise be tapped on the page
  // that is just closing.
  await expect(page).toHaveURL(/tab1$/);
  await button(page, 'menu').click();
  await button(page, 'Created Blood Requests').click();
}

test('somebody asks for blood on two days, and finds the requests', async ({ page, world }) => {
  // The first of the two days is today, so enough of it must be left for a start and an end time.
  startInMorning(world);
  await signIn(page, world, 'bloodUser');
  await mapThere(page);
  // The server answers with an empty object here, and the form has to work all the same.
  await answerWith(page, 'bldctglst', {});
  // Donors see the requester's name, so the form loads it. Its first call fails, which is the second in all: the map
  // has made one.
  let lookups = 0;
  await page.route('**/bldmlnmdtls', (route) => (++lookups === 2 ? route.abort() : route.continue()));
  await button(page, /^Need Blood/).click();
  await expect(button(page, 'Try Again')).toBeVisible();
  await button(page, 'Try Again').click();

  await button(page, 'Broadcast').click();
  await expectToast(page, 'Please Select Blood Group Required!!');
  await answer(page, 'Blood Group Required', 'A-');
  await answer(page, 'Eligible Blood Group', 'O-');
  // The group that is needed stays chosen.
  await expect(page.getByText('A-, O-')).toBeVisible();
  await textField(page, 'Patient Name/Id').fill('Ward 12');
  // Zero units count as no entry, so the same message comes as for an empty field.
  await textField(page, 'Total No. of Units').fill('0');
  await button(page, 'Broadcast').click();
  await expectToast(page, 'Please Enter Total No. of Units');
  await textField(page, 'Total No. of Units').fill('2');
  for (const number of [1, 2]) {
    await setWheels(page, /^Blood Required On/);
    await setWheels(page, 'Start Time');
    await setWheels(page, 'End Time');
    // Each day that is filled in adds an empty group for another. One day gives two groups, and
    // two days give three.
    await expect(page.getByRole('group', { name: /^Blood Required On/ })).toHaveCount(number + 1);
  }
  await pinVenue(page);
  // Pinning the venue must not lose what was typed before it.
  await expect(textField(page, 'Patient Name/Id')).toHaveValue('Ward 12');
  await tick(page, 'Lunch');
  // The willingness to pay makes the price a required field, which the next attempt shows.
  await tick(page, /Willing to Pay/);
  await button(page, 'Broadcast').click();
  await expectToast(page, 'Please Check Price Per Unit');
  await textField(page, '₹ Price Per Unit').fill('300');

  await refuse(page, 'bldpstr');
  await button(page, 'Broadcast').click();
  await closeAlert(page, 'Oh no! Your request is failed');
  // One call by the map, one that was cut off and one by Try Again make three, so the failed
  // sending has not looked up the name again.
  expect(lookups).toBe(3);
  await drop(page);
  // Nothing is filled in again, so the form must have kept all its entries through the refusal.
  await button(page, 'Broadcast').click();
  await closeAlert(page, 'Blood Request Created Successfully');

  // The two days become two separate records, for today and tomorrow, with the same details. The
  // third group, left empty, adds none.
  expect(world.town.bloodRequests.slice(-2)).toMatchObject(
    [0, 1].map((day) => ({
      blddt: world.day(day),
      bldgrup: 'A-',
      elbldgrup: 'A-,O-',
      bldpnm: 'Ward 12',
      nounts: '2',
      lnch: 1,
      wllpay: 1,
      bldperunt: '300',
      bldprsnnm: 'Imran Khan',
    })),
  );
  await page.goto('/evntstts');
  await expect(page.getByText('/(Ward 12)')).toHaveCount(2);
});

test('a blood request is changed, cancelled and completed', async ({ page, world }) => {
  await signIn(page, world, 'bloodUser');
  await openRequests(page);
  // Finds a card by a part of its text. The ids are given with the slash that follows them on the
  // card.
  const request = (name: string) => page.locator('.card').filter({ hasText: name });
  // The test edits only the units, so this 30 has to come through the update unchanged, as the
  // comparison below checks.
  Object.assign(world.bloodRequest('9102')!, { srchkms: '30' });
  await request('9102/').getByRole('button', { name: 'Edit' }).click();
  await textField(page, 'Total No. of Units').fill('7');
  await drop(page);
  await refuse(page, 'bldPstrUpd');
  await button(page, 'Update').click();
  await closeAlert(page, 'Updation is failed');
  // A failed update keeps the form open with the new number, so Update can simply be tapped again.
  await expect(textField(page, 'Total No. of Units')).toHaveValue('7');
  await button(page, 'Update').click();
  await expectToast(page, 'Updated Sucessfully');
  await expect(request('9102/').getByText('7', { exact: true })).toBeVisible();
  expect(world.bloodRequest('9102')).toMatchObject({ nounts: '7', srchkms: '30', elbldgrup: 'B+,B-,O+,O-' });

  await request('9102/').getByRole('button', { name: 'Cancel' }).click();
  await button(page, 'Yes').click();
  await expectToast(page, 'Please Enter Reason!!');
  await page.getByRole('alertdialog').getByRole('textbox').fill(' The patient is well ');
  await button(page, 'Yes').click();
  await expectToast(page, 'Blood Request Deleted!');
  // The app has gone to the map after the cancellation, so the list must be opened afresh.
  await openRequests(page);
  await expect(request('9102/').getByText('Canceled on')).toBeVisible();
  await expect(request('9102/').getByRole('button', { name: 'Edit' })).toHaveCount(0);
  // The reason arrives without the spaces that were typed around it.
  const notice = 'B+ Blood Request is Cancelled in KeluApp. Reason: The patient is well';
  expect(world.messages.map((message) => message.text)).toContain(notice);

  await request('9101/').getByRole('button', { name: 'Completed ?' }).click();
  // The question names the day in the app's own format, so the expected text is made with the same
  // function.
  const day = dayText(world.bloodRequest('9101')!.blddt);
  await expect(page.getByRole('alertdialog')).toContainText(`Donors for ${day} who have not come yet`);
  await button(page, 'Yes').click();
  await expectToast(page, 'Blood Request Completed!');
  await openRequests(page);
  await expect(request('9101/').getByText('Blood Request was Completed')).toBeVisible();
});
