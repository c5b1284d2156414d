/*
 * Browser tests of how officers, and in one case students, answer requests: posters from companies
 * and events from other colleges. A test opens a tab, picks a segment, taps an answer and confirms
 * it, and then checks the toast, the request sent and the records in `world`. An answered item
 * leaves the list, so ids are read before the tap and used later to find the same item in the
 * history. Waits for a request are set up before the tap that sends it. The remaining tests cover
 * rows without an id, a silent server, an unconfirmed address and a cancelled event.
 */
import { changeAnswers, holdAnswer, neverAnswer, nextSent, refuse } from './calls';
import { button, chooseSegment, expect, expectToast, loader, signIn, test } from './fixture';

test('an officer shares one poster with the students and denies another', async ({ page, world }) => {
  await signIn(page, world, 'officer', '/tabs/tab2');
  await chooseSegment(page, 'Part Time');
  const posters = page.locator('app-officer-poster');
  await expect(posters).toHaveCount(2);
  const shared = posters.first();
  // Takes the first run of digits from the poster's first fact. It has to happen before sharing,
  // as the poster is gone from the list afterwards.
  const id = /\d+/.exec(await shared.locator('app-fact').first().innerText())![0];

  await shared.getByRole('button', { name: 'SHARE' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Shared this Request to your College Students');
  // Locators are looked up anew at each use, so `shared` would now mean the other poster. With one
  // left, `posters` is unambiguous, which the clicks below need.
  await expect(posters).toHaveCount(1);
  const { intrvwdt, startdt, enddt } = world.post(id)!.details as {
    intrvwdt: string;
    startdt: string;
    enddt: string;
  };
  // The whole message is compared, so the date and times must be those of the shared poster and
  // the number that of the student.
  expect(world.messages.at(-1)).toEqual({
    phone: world.people.students[0].mgsphn,
    text: `KeluApp - Interview For : Part Time Job\nDate : ${intrvwdt}\nTime : ${startdt}-${enddt}`,
  });
  expect(world.collegeRecords.careers.at(-1)).toMatchObject({ pstrid: id, mgsid: '1', status: 0 });

  await refuse(page, 'plcdny');
  // A refused denial has to leave the poster in the list, or the second tap on DENY would find
  // nothing.
  await posters.getByRole('button', { name: 'DENY' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  const denial = nextSent(page, 'plcdny');
  await posters.getByRole('button', { name: 'DENY' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  expect(await denial).toMatchObject({ plcid: '31', clgid: '6001', text: '' });
  await expectToast(page, 'Thanks for your Response.');
  // Both posters are answered now, so the page shows its text for an empty list.
  await expect(page.getByText('All New Request from the Company')).toBeVisible();

  // While one list loads, another one can be chosen, because no loader covers the page.
  await holdAnswer(page, 'plcntrrecpstr');
  await page.locator('app-order ion-menu-button').click();
  await button(page, 'From Company').click();
  // Gives a loader the time to show up. Without the pause, the tap could slip through before one
  // covers the page. The held answer is never let go in this test.
  await page.waitForTimeout(1000);
  await chooseSegment(page, 'Part time');
  const row = page.locator('.card').filter({ hasText: `Poster Id: ${id}` });
  await expect(row).toContainText('Shared to College Students');
  await row.getByRole('button').click();
  await expect(posters).toContainText('₹120/- Per Hour');
});

// Each row names who signs in, the call that loads the list, the field with the id, and the call
// that denies. `as const` keeps the literal types, so `kind` and `id` don't widen to plain
// strings.
for (const [kind, list, id, endpoint] of [
  ['officer', 'plcreqpstr', 'pstrid', 'plcdny'],
  ['student', 'pstrreceived', 'stddataid', 'mgsdeny'],
] as const) {
  test(`a request to the ${kind} without an id can't be answered`, async ({ page, world }) => {
    await signIn(page, world, kind);
    // Puts a copy of the first row with the id 0 in front of the real rows, so `first()` is the
    // broken one and `nth(1)` the real first one. It is set before the tab is opened, so that the
    // list loaded there is changed.
    await changeAnswers(page, list, ({ requestData }: { requestData: object[] }) => ({
      requestData: [{ ...requestData[0], [id]: 0 }, ...requestData],
    }));
    await page.getByRole('tab', { name: 'Request', exact: true }).click();
    const deny = page.getByRole('button', { name: 'DENY' });
    await deny.first().click();
    // If the first tap had opened a question, it would cover this button, or "Yes" would answer it.
    await deny.nth(1).click();
    const denial = nextSent(page, endpoint);
    await page.getByRole('button', { name: 'Yes' }).click();
    // The id may come as text or as a number, hence the conversion. Above zero means that the
    // second row was denied, not the copy.
    expect(Number((await denial)[id])).toBeGreaterThan(0);
  });
}

test('a server that never answers leaves the buttons in use', async ({ page, world }) => {
  // Has to come before the sign-in, so that the page's timers follow this clock and the long wait
  // below takes no real time.
  await page.clock.install();
  await signIn(page, world, 'officer', '/tabs/tab2');
  const deny = page.getByRole('button', { name: 'DENY' }).first();
  const question = page.getByRole('alertdialog', { name: 'Please Confirm' });
  await neverAnswer(page, 'plcdny');
  await deny.click();
  await question.getByRole('button', { name: 'Yes' }).click();
  // Seen first, so that its absence later means that it has ended and not that it never came.
  await expect(loader(page)).toBeVisible();
  await page.clock.runFor(100_000);
  await expect(loader(page)).toHaveCount(0);
  // The poster is still there because its denial was never answered, and the question must open
  // for it again.
  await deny.click();
  await expect(question).toBeVisible();
});

test('an officer without a confirmed e-mail address is reminded of it', async ({ page, world }) => {
  // Changed before the sign-in, so that the officer's data is loaded in this state. Both tabs have
  // to show the reminder, and closing it must leave their text readable.
  world.people.officers[0].verified = false;
  for (const tab of ['tab2', 'tab7']) {
    await signIn(page, world, 'officer', `/tabs/${tab}`);
    const alert = page.getByRole('alertdialog', { name: 'Email Verification' });
    await alert.getByRole('button', { name: 'Ok' }).click();
    await expect(alert).toHaveCount(0);
    await expect(page.getByText('is displayed in this page.')).toBeVisible();
  }
});

test('an officer shares an event of another college and refuses the next, without sending data of the shared one again', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'officer', '/tabs/tab7');
  await chooseSegment(page, 'Symposium');
  const events = page.locator('article');
  await expect(events).toHaveCount(2);
  // Read before sharing, because the history is searched for it after the event has left this
  // list.
  const id = /\d+/.exec(await events.first().locator('app-fact').first().innerText())![0];
  await events.first().getByRole('button', { name: 'Share' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Thanks for your Response.Will notify the same to Placement Officer...');
  await expect(events).toHaveCount(1);
  expect(world.collegeRecords.events.at(-1)).toMatchObject({ vntid: id, mgsid: '1', status: 0 });

  const refusal = nextSent(page, 'plcdnyvnt');
  // One event is left, so `events` needs no index here.
  await events.getByRole('button', { name: 'NOT INTEREST' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  // The event shared before had its own details. Empty fields show that none of them stayed behind
  // in the page and went out with this refusal.
  expect(await refusal).toMatchObject({ ctg: '', vntdt: '', startdt: '', enddt: '' });
  await expect(page.getByText('All New Broadcast from the Placement Officer')).toBeVisible();

  // Loads the app anew, so the state in the history can't come from what the previous page
  // remembered.
  await page.goto('/status-two');
  await chooseSegment(page, 'Symposium');
  const row = page.locator('.card').filter({ hasText: `ID : ${id}` });
  await expect(row).toContainText('Shared to College Students');
  await row.getByRole('button').click();
  const details = page.locator('app-ordhistory-shared-event');
  await expect(details.getByText('Event Host Details')).toBeVisible();
  await expect(details.getByText('Shared to College Students')).toBeVisible();
});

test('an event that another college has cancelled can only be declined, and has one state', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'officer', '/tabs/tab7');
  await chooseSegment(page, 'Symposium');
  const event = page.locator('article').first();
  const id = /\d+/.exec(await event.locator('app-fact').first().innerText())![0];
  // Cancelled after the event is on the page, so the page still offers Share and learns of the
  // change from the answer to it. The card then stays in the list with a new text and without that
  // button, which is why `event` still finds it.
  Object.assign(world.post(id)!.details, { active: '2' });
  await event.getByRole('button', { name: 'Share' }).click();
  await button(page, 'Yes').click();
  await expectToast(page, 'This is not open any more.');
  await expect(event).toContainText('Organizer cancelled this Event');
  await expect(event.getByRole('button', { name: 'NOT INTEREST' })).toBeVisible();
  await expect(event.getByRole('button', { name: 'Share' })).toHaveCount(0);

  await page.goto('/status-two');
  await chooseSegment(page, 'Symposium');
  const row = page.locator('.card').filter({ hasText: `ID : ${id}` });
  await expect(row).toContainText('Organizer cancelled this Event');
  await row.getByRole('button').click();
  const state = page.locator('app-ordhistory-shared-event app-fact').filter({ hasText: 'Event Status' });
  // `toHaveText` on a locator for one element fails if several match, so this also proves that the
  // details show a single status.
  await expect(state).toHaveText(/Organizer cancelled this Event/);
});
