/*
 * Plays an officer who announces events to colleges and later edits one, and compares what the app
 * sent with the records in `world`. `begin` brings the page to the map and `fill` completes the
 * form of a new event, but neither sends anything, so each test decides when `send` runs. Helpers
 * that lose, refuse or hold a call are set up before the tap that causes it. The records are read
 * after the page has confirmed the sending, because before that the last post may be an older one.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { answerWith, holdAnswer, loseCall, refuse } from './calls';
import { drop } from './dropping';
import {
  button,
  chooseSegment,
  closeAlert,
  expect,
  expectToast,
  signIn,
  startInMorning,
  test,
} from './fixture';
import { answer, pinVenue, setWheels, textField, tick } from './forms';
import { card, findColleges, tapMarker } from './on-the-map';

/**
 * The name of the button depends on the page. The pattern is anchored at both ends, so "Broadcast
 * All" doesn't match.
 */
const send = (page: Page) =>
  page
    .locator('app-actions')
    .getByRole('button', { name: /^(Broadcast|Send Request|Update)$/ })
    .click();

/** Signs in an officer, whose map shows colleges. */
async function begin(page: Page, world: World): Promise<void> {
  startInMorning(world);
  await signIn(page, world, 'officer');
  await findColleges(page);
}

async function fill(page: Page, type: string, id: string): Promise<void> {
  await answer(page, 'Request Type', type);
  await textField(page, 'Event Id').fill(id);
  await page.locator('app-request-text').getByRole('textbox').fill('Two teams of five from each college.');
  // Neither the date nor the start gets a value here. The first test expects today and 09:00 from
  // them, so an end at 11 comes after the start.
  await setWheels(page, 'Event Date');
  await setWheels(page, 'Start Time');
  await setWheels(page, 'End Time', '11');
  await answer(page, 'Prior Registration Must', 'N/A');
  await textField(page, 'Total No. of Seats').fill('80');
  await tick(page, 'Not Applicable');
}

test('an officer announces an event to several colleges after narrowing them', async ({ page, world }) => {
  await begin(page, world);
  await button(page, 'Broadcast All').click();
  // A locator searches the page anew at each use, so this one also shows the counts after the
  // filter has replaced them.
  const colleges = page
    .locator('app-reqall-broadcast-form app-tick-line')
    .filter({ hasText: 'Count Of Student(s)' });
  // `count()` doesn't wait, so the list has to be there before it is read.
  await expect(colleges).not.toHaveCount(0);
  const before = await colleges.count();
  expect(before).toBeGreaterThan(1);
  await send(page);
  // The search on the map doesn't set the type of the event.
  await expectToast(page, 'Please select your Event Type');
  // The boxes start out ticked. One click on each leaves no college, which the next sending has to
  // report.
  for (const college of await colleges.all()) await college.getByRole('checkbox').click();
  await send(page);
  await expectToast(page, 'No college is selected');
  await colleges.first().getByRole('checkbox').click();
  // Takes the digits after the colon, so ": 12" gives 12. Without a match the result is NaN, and
  // the comparison with the total below fails.
  const count = Number(/: (\d+)/.exec((await colleges.first().textContent()) ?? '')?.[1]);
  await expect(page.locator('app-fact').filter({ hasText: 'Total Count Of Students' })).toContainText(
    String(count),
  );

  await button(page, /For More filter data/).click();
  const filter = page.locator('app-filter');
  await answer(page, 'Gender', 'Female');
  // This spoils one call. The next is answered with no locations, and the third, with nothing left
  // to intercept it, gets the server's real answer.
  await loseCall(page, 'filterstd');
  await filter.getByRole('button', { name: 'OK' }).click();
  await expectToast(page, 'Something Went Wrong!!!');
  await expect(colleges.first()).toContainText(`: ${count}`);
  // The criteria are still there.
  await answerWith(page, 'filterstd', { locations: [] });
  await button(page, /For More filter data/).click();
  await filter.getByRole('button', { name: 'OK' }).click();
  await expectToast(page, 'No student meets these criteria.');
  await button(page, /For More filter data/).click();
  await filter.getByRole('button', { name: 'OK' }).click();
  await expect(filter).toHaveCount(0);
  await expect(colleges.first()).not.toContainText(`: ${count}`);
  await expect(colleges.first().getByRole('checkbox')).toBeChecked();
  // The number of students left in the one ticked college. Further down it must equal the number
  // of events stored for the post, one for each invited student.
  const women = Number(/: (\d+)/.exec((await colleges.first().textContent()) ?? '')?.[1]);

  await fill(page, 'Sport', 'Chess 26');
  await drop(page);
  // The refusal is answered in the browser and stores no post. The form must survive it, because
  // the second sending uses the same entries.
  await refuse(page, 'vntrequest');
  await send(page);
  await closeAlert(page, 'Oh no! Your Request is failed');
  await expect(textField(page, 'Event Id')).toHaveValue('Chess 26');
  await send(page);
  await closeAlert(page, 'Your request has been sent');

  const post = world.collegeRecords.posts.at(-1)!;
  expect(post.details).toMatchObject({
    ctg: 'sprts',
    jbid: 'Chess 26',
    // No venue was pinned, so the event takes place at the officer's own college.
    clgmplctn: 'Chennai,Tamil Nadu',
    vntdt: world.day(0),
    startdt: '09:00',
    nosts: 80,
    msgndr: 'Female',
  });
  const invited = world.collegeRecords.events.filter(({ vntid }) => vntid === post.pstrid);
  expect(invited).toHaveLength(women);
  await page.goto('/evntstts');
  await chooseSegment(page, 'Sports');
  await expect(page.getByText(`Event ID ${post.pstrid} / Chess 26`)).toBeVisible();
});

test('an event for the students of one college can take place elsewhere', async ({ page, world }) => {
  await begin(page, world);
  await loseCall(page, 'crplist');
  // Has to be set before the marker is tapped, or the answer could arrive before the venue is
  // pinned.
  const ownCollege = await holdAnswer(page, 'clgdetails');
  await tapMarker(page);
  await card(page).locator('.leads-on').click();
  await expect(page.locator('app-reqall')).toContainText('College Name:');
  await button(page, 'Try Again').click();
  await fill(page, 'Workshop', 'W1');
  await pinVenue(page);
  await textField(page, 'Door/Flat No.').fill('Seminar Hall');
  // The address of the officer's own college arrives only now, and must not replace the pinned venue.
  await ownCollege();
  await tick(page, 'Poster Send to Placement Officer');
  await send(page);
  await closeAlert(page, 'Your request has been sent');
  // The pattern wants a leading number and a six-digit code before "India". The college's own
  // "Chennai,Tamil Nadu" would fail it, so a late answer that replaced the pin is noticed.
  expect(world.collegeRecords.posts.at(-1)!.details).toMatchObject({
    clgmplctn: expect.stringMatching(/^\d+, .* \d{6}, India$/),
    vntsbthrghfr: 'Seminar Hall',
    clgid: expect.stringMatching(/^\d+$/),
    sntplc: 1,
  });
});

test('an officer changes an event that was announced', async ({ page, world }) => {
  // Looks for a post of officer 1 that lies after tomorrow and has a second ticket class, since
  // the test needs the fields of both classes.
  const { details } = world.collegeRecords.posts
    .filter((post) => 'plcmntfcrid' in post.details && post.details.plcmntfcrid === '1')
    .find((post) => 'vntdt' in post.details && post.details.vntdt > world.day(1) && !!post.details.tcktnm2)!;
  // `details` is the record that the server changes in place, so the old values must be copied
  // before the update.
  const before = { ...details };
  await signIn(page, world, 'officer', `/edit;vntid=${'vntid' in details ? details.vntid : ''};reqctg=2`);
  const seats = page
    .getByRole('group', { name: 'Ticket Class (1)' })
    .getByRole('textbox', { name: 'Number of Tickets' });
  const stored = await seats.inputValue();
  await seats.fill('1');
  await send(page);
  await expectToast(page, 'Please Fill No. of Seats Higher than Previously Provided');
  await seats.fill(String(Number(stored) + 10));
  const others = page
    .getByRole('group', { name: 'Ticket Class (2)' })
    .getByRole('textbox', { name: 'Number of Tickets' });
  // The total has to cover both classes. If they hold 40 and 60, the first becomes 50 and the
  // total 110, while `nosts` below is checked against the 50 alone.
  const sum = Number(stored) + 10 + Number(await others.inputValue());
  await textField(page, 'Total Number of Tickets').fill(String(sum));
  await textField(page, 'Event Id').fill('Changed');
  await drop(page);
  // The text may be empty, because the event has pictures.
  await textField(page, 'Enter your Event Details').fill('');
  await send(page);
  await expectToast(page, 'Updated Sucessfully');
  expect(details).toMatchObject({ jbid: 'Changed', nosts: Number(stored) + 10 });
  // The page has no fields for the kind of event, whom it is for, and how it is paid, so these stay.
  const { ctg, stdctg } = before;
  // The payment members are compared only if the post had them before. Otherwise the spread of
  // `false` adds nothing.
  expect(details).toMatchObject({
    ctg,
    stdctg,
    ...('pymntmd' in before && { pymntmd: before.pymntmd, pdvnt: before.pdvnt }),
  });
});
