/*
 * Sends requests from an officer to companies, to one chosen on the map or to several from a list.
 * The tests press send again and again with one more field filled in, so they also fix the order
 * in which the form complains. What finally arrives is read from the server's world. The last test
 * stops at a complaint and looks at where the page has scrolled.
 */
import type { Page } from '@playwright/test';
import { answerWith } from './calls';
import { drop } from './dropping';
import { button, closeAlert, expect, expectToast, signIn, test } from './fixture';
import { pinVenue, setWheels, textField } from './forms';
import { card, chooseTile, tapMarker } from './on-the-map';

const send = (page: Page) => button(page, 'Send Request').click();

test('one company is invited to a venue on the map', async ({ page, world }) => {
  await signIn(page, world, 'officer');
  await chooseTile(page, 'Placement');
  await tapMarker(page);
  await card(page).click();

  await send(page);
  await expectToast(page, 'Please Fill the Date of the Event!');
  await setWheels(page, 'Event Date');
  await send(page);
  await expectToast(page, 'Please Fill the Statring Time of the Event!');
  await setWheels(page, 'Start Time');
  await send(page);
  await expectToast(page, 'Please Fill the Ending Time of the Event!');
  await setWheels(page, 'End Time');
  await expect(button(page, /^End Time/)).toHaveText('10:00');
  // A start at 11 would lie after the end at 10:00. The app takes the new start and clears the
  // end, which is why the end has to be set again before the form can go on.
  await setWheels(page, 'Start Time', '11');
  await expectToast(page, "Start Time can't be greater than End Time !!");
  await expect(button(page, /^End Time/)).toHaveText('');
  await setWheels(page, 'End Time');
  await send(page);
  await expectToast(page, 'Please Upload your poster or Enter Your Requirements');
  await textField(page, 'Enter your Request Details').fill('Campus drive');
  await send(page);
  await expectToast(page, 'Please Enter Total Number of Participants!');
  const participants = textField(page, 'Total Number of Participants');
  // Zero and text that is no number get another message than an empty field does.
  for (const wrong of ['0', 'many']) {
    await participants.fill(wrong);
    await send(page);
    await expectToast(page, 'Please Enter Valid Total Number of Participants!');
  }
  await participants.fill('120');
  // A number with too many digits is ignored, and not cut.
  await participants.fill('12000');
  await expect(participants).toHaveValue('120');
  await send(page);
  await expectToast(page, 'Please Pin Your Venue location!');

  await pinVenue(page);
  await textField(page, 'Door/Flat No.').fill('Main Hall');
  // Runs with the details, number and venue already filled in, and the request sent below must
  // still contain them all.
  await drop(page);

  // This answer holds for one call. The officer is told about the replacement, and the second send
  // goes through with the same form, so one request is stored.
  await answerWith(page, 'pclrqst', { dctv: '1' });
  await send(page);
  await closeAlert(page, 'Your profile is currently deactive, you have been replaced by Someone!!');
  await send(page);
  await closeAlert(page, 'Your Request has been Sent Successfully');
  await expect(page).toHaveURL(/tab1$/);
  // The end is 12:00 because the wheels were used again after the start had moved to 11:00. The
  // door number stands at the front of the address and is stored once more by itself.
  expect(world.kept).toMatchObject([
    {
      kind: 'pclrqst',
      sent: {
        plcmntfcrid: '1',
        plcnm: 'Lakshmi Iyer',
        crpdtlid: expect.stringMatching(/^40\d\d$/),
        ctgtxt: 'crpplc',
        vntdt: world.day(1),
        starttm: '11:00',
        endtm: '12:00',
        nosts: '120',
        clgmplctn: expect.stringMatching(/^Main Hall, .*Tamil Nadu, \d{6}, India$/),
        clglt: expect.closeTo(13.0827, 3),
        vntsbthrghfr: 'Main Hall',
        vntctryNm: 'India',
      },
    },
  ]);
});

test('several companies are asked to show their factories', async ({ page, world }) => {
  await signIn(page, world, 'officer');
  await chooseTile(page, 'Industrial Visit');
  await button(page, 'Request All').click();
  const ticks = page.getByRole('checkbox');
  // The loop below takes the companies that are there at that moment and doesn't wait for more, so
  // the list has to be shown first.
  await expect(ticks.first()).toBeVisible();
  // In an industrial visit the officer goes to the company, so no venue is asked for and the
  // address is stored empty.
  await expect(page.getByText('Pin Your Venue Location Here')).toHaveCount(0);
  // The companies start out ticked, and a click on each one takes its tick away. Each is scrolled
  // into view first, and its tick mark must be drawn there before it is clicked.
  for (const company of await page.locator('.company').all()) {
    await company.scrollIntoViewIfNeeded();
    await expect(company.locator('app-tick-line svg')).toBeVisible();
    await company.getByRole('checkbox').click();
  }
  await setWheels(page, 'Event Date');
  await setWheels(page, 'Start Time');
  await setWheels(page, 'End Time');
  await textField(page, 'Enter your Request Details').fill('Third year students');
  await textField(page, 'Total Number of Participants').fill('40');
  await send(page);
  await expectToast(page, 'No Company is selected');
  await ticks.nth(0).click();
  await ticks.nth(2).click();
  // The names are read from the page, as they depend on which companies the list shows. Positions
  // 0 and 2 leave a gap, so a selection that simply took the first two would be noticed.
  const names = [0, 2].map((index) => ticks.nth(index).getAttribute('aria-label'));
  const [first, second] = await Promise.all(names);
  await send(page);
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // A request to several companies is stored as one entry with the list of those ticked, in the
  // order of the page, and without the id of a single company.
  expect(world.kept).toMatchObject([
    {
      kind: 'pclrqstall',
      sent: { ctgtxt: 'crpiv', crpdtlid: '', clgmplctn: '', crp: [{ crpnm: first }, { crpnm: second }] },
    },
  ]);
});

test('a long list of companies does not keep the field at fault out of view', async ({ page, world }) => {
  // The crowd has to be set before the list is loaded. The form is then sent empty, so the date is
  // the first field at fault, and it must come into view however long the list is.
  world.crowd = 200;
  await signIn(page, world, 'officer');
  await chooseTile(page, 'Industrial Visit');
  await button(page, 'Request All').click();
  await expect(page.getByRole('checkbox').first()).toBeVisible();
  await send(page);
  await expect(button(page, /^Event Date/)).toBeInViewport();
});
