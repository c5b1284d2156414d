/*
 * Plays a placement officer who decides on applications, handles payments, checks guests in and
 * cancels an event. The helpers find an event and an application in the data of the simulated
 * server and hand out the records themselves, so a test can change `own` or `event` to act as a
 * student or a second phone, and can read there what the app has achieved. The page learns of such
 * changes when it next asks the server, often because a segment is chosen again. Several tests
 * rely on this gap between what the page shows and what the server holds.
 */
import type { Page } from '@playwright/test';
import type { CollegeEvent } from '../api/college';
import type { World } from '../server/world';
import { breakAnswer, loseAnswer, nextSent } from './calls';
import { showCode } from './camera';
import { button, chooseSegment, expect, expectToast, loader, signIn, test } from './fixture';
import { startAtDawn } from './on-the-map';

const card = (page: Page, name: string) => page.locator('app-applicant-card').filter({ hasText: name });

/** The officer's event of a kind that takes place some days from now. */
function ownEvent(world: World, kind: string, ahead: number): CollegeEvent {
  // Picks from the posts the one that belongs to officer `1`, has the given kind and falls on the
  // day that lies `ahead` days from today. If there is none, the result is undefined in spite of
  // its type, and the test fails where it is first used.
  const events = world.collegeRecords.posts.map(({ details }) => details as CollegeEvent);
  return events.find(
    ({ plcmntfcrid, ctg, vntdt }) => plcmntfcrid === '1' && ctg === kind && vntdt === world.day(ahead),
  )!;
}

/**
 * Finds the student by name and then the one record that links him to this event. Both are the
 * server's own objects, not copies: assigning to `own` changes what the page gets next.
 */
function application(world: World, { vntid }: CollegeEvent, name: string) {
  const student = world.town.colleges[0].students.find(({ mgsname }) => mgsname === name)!;
  const own = world.collegeRecords.events.find((one) => one.vntid === vntid && one.mgsid === student.mgsid)!;
  return { own, student };
}

/**
 * Does not choose a segment, so it suits events that the page lists at first. For other kinds the
 * tests choose the segment and press Applied themselves.
 */
async function openApplicants(page: Page, event: CollegeEvent): Promise<void> {
  await page.goto('/evntstts');
  const row = page.locator('article').filter({ hasText: `Event ID ${event.vntid}` });
  await row.getByRole('button', { name: /^Applied/ }).click();
  await expect(page.getByText('List Of Students - Applied')).toBeVisible();
}

/**
 * Waits until the question has gone, so that the next click does not meet it and the next question
 * is not confused with it.
 */
async function yes(page: Page): Promise<void> {
  await button(page, 'Yes').click();
  await expect(page.locator('ion-alert')).toHaveCount(0);
}

test('an officer decides who comes, confirms a payment and refunds another', async ({ page, world }) => {
  const event = ownEvent(world, 'wrkshp', 9);
  const waiting = application(world, event, 'Divya Krishnan');
  const denied = application(world, event, 'Grace Nair');
  const proof = application(world, event, 'Arun Thomas');
  const second = application(world, event, 'Farhan Pillai');
  // Approved with a payment that is not confirmed yet, like the state that the Refund button is
  // meant for. Confirming with Paid leads to `vntpd` 1, refunding to 3.
  Object.assign(second.own, { status: 3, vntpd: 2, pymtmd: 'pytm', scrnsht: '1' });
  const leaving = application(world, event, 'Meena Begum');
  leaving.own.status = 1;
  await signIn(page, world, 'officer');
  await openApplicants(page, event);
  // The event is nine days away, so nobody can be checked in yet.
  await expect(page.getByRole('button', { name: 'OTP' })).toHaveCount(0);

  await card(page, 'Divya Krishnan').getByRole('button', { name: 'Approve' }).click();
  await yes(page);
  await expect(card(page, 'Divya Krishnan')).toContainText('Status: Approved');
  await card(page, 'Grace Nair').getByRole('button', { name: 'Deny' }).click();
  await yes(page);
  // Approving gives 3 and denying 4. The server is polled, because the question closes before the
  // answer is in.
  await expect.poll(() => [waiting.own.status, denied.own.status]).toEqual([3, 4]);
  await expect(loader(page)).toHaveCount(0);
  await expect(card(page, 'Grace Nair').getByRole('button', { name: 'Deny' })).toHaveCount(0);
  expect(world.messages.at(-1)).toEqual({
    phone: denied.student.mgsphn,
    text: 'Placement Officer Denied your Request for the Event.',
  });

  await card(page, 'Meena Begum').getByRole('button', { name: 'Approve' }).click();
  // The student cancels while the officer is asked.
  leaving.own.status = 2;
  // The page still shows the application as open, but the server has it as cancelled. The decision
  // must be refused, and the card must then show the real state.
  await yes(page);
  await expectToast(page, 'This is not open any more.');
  await expect(card(page, 'Meena Begum')).toContainText('Status: Student Cancelled');

  await chooseSegment(page, /^Approved -/);
  await card(page, 'Arun Thomas').getByRole('button', { name: 'Paid' }).click();
  await yes(page);
  await expect(card(page, 'Arun Thomas').getByRole('button', { name: 'Refund' })).toHaveCount(0);
  await card(page, 'Farhan Pillai').getByRole('button', { name: 'Refund' }).click();
  await yes(page);
  await expect(card(page, 'Farhan Pillai').getByRole('button', { name: 'Refund' })).toHaveCount(0);
  await expect.poll(() => [proof.own.vntpd, second.own.vntpd]).toEqual([1, 3]);
  // A student who has paid can only get his money back once he has cancelled.
  Object.assign(leaving.own, { status: 6, vntpd: 2, reason: 'Exams' });
  // The record was changed behind the page's back, so the segment is chosen again to get the list
  // anew.
  await chooseSegment(page, /^Approved -/);
  await expect(card(page, 'Meena Begum').getByRole('button', { name: 'Refund' })).toBeVisible();
  await expect(card(page, 'Meena Begum').getByRole('button', { name: 'Paid' })).toHaveCount(0);

  await chooseSegment(page, /^Paid -/);
  await card(page, 'Arun Thomas').getByRole('button', { name: 'Arun Thomas' }).click();
  await expect(page.getByText('UG Details')).toBeVisible();
  await page.goBack();
  await expect(card(page, 'Arun Thomas')).toBeVisible();
  // This student cancels after his payment was confirmed, and is refunded from another phone while the officer is asked.
  proof.own.status = 6;
  await chooseSegment(page, /^Paid -/);
  await card(page, 'Arun Thomas').getByRole('button', { name: 'Refund' }).click();
  // The question is already open, so the page goes by the old state. Confirming must not refund
  // the same payment twice.
  proof.own.vntpd = 3;
  await yes(page);
  await expectToast(page, 'This is not open any more.');
});

test('guests come in by a typed code and by a scanned one, and pay at the door', async ({ page, world }) => {
  startAtDawn(world);
  const event = ownEvent(world, 'cltrls', 0);
  Object.assign(event, { pdvnt: '1', pymntmd: '2' });
  const typed = application(world, event, 'Farhan Pillai');
  const scanned = application(world, event, 'Meena Begum');
  // One guest still has to pay and the other has paid, so the first goes through the payment
  // question and the second needs just an OK.
  Object.assign(typed.own, { status: 3, vntpd: 0 });
  Object.assign(scanned.own, { status: 3, vntpd: 1 });
  await signIn(page, world, 'officer', '/evntstts');
  await chooseSegment(page, 'Culturals');
  const row = page.locator('article').filter({ hasText: `Event ID ${event.vntid}` });
  await row.getByRole('button', { name: /^Applied/ }).click();

  // Without `mode` no radio button is touched, which leaves whatever was chosen before. The calls
  // below use this to show that the choice survives a refused code.
  const enter = async (code: string, mode?: string) => {
    await button(page, 'OTP').click();
    const question = page.getByRole('alertdialog', { name: 'OTP Verify' });
    await question.getByPlaceholder('Phone Number').fill(typed.student.mgsphn);
    await question.getByPlaceholder('OTP').fill(code);
    await question.getByRole('button', { name: 'OK' }).click();
    if (mode) await page.getByRole('radio', { name: mode }).click();
    await button(page, 'PAID').click();
  };
  const entry = nextSent(page, 'stdttnsts');
  // Certain to differ from the real code: if that is `111111`, `222222` is used, otherwise
  // `111111`.
  const wrong = typed.own.otp === '111111' ? '222222' : '111111';
  await enter(wrong);
  // No mode was chosen on this first attempt, so it is sent empty.
  expect(await entry).toMatchObject({ vntpd: '1', pymntmd: '' });
  await expectToast(page, 'Please Enter the Valid OTP');
  await enter(wrong, 'CASH');
  await expectToast(page, 'Please Enter the Valid OTP');
  expect(typed.own).toMatchObject({ status: 3, vntpd: 0 });
  // The payment mode is still chosen.
  await enter(typed.own.otp);
  await expectToast(page, "Participant's presence to the Event is captured");
  expect(typed.own).toMatchObject({ status: 5, vntpd: 1, pymtmd: 'cash' });

  // The scanned text is the code followed directly by the student's id, so `123456` and `42` would
  // give `12345642`.
  await showCode(page, scanned.own.otp + scanned.student.mgsid);
  await button(page, 'Scan').click();
  await expect(page.getByText(`Name : ${scanned.student.mgsname}`)).toBeVisible();
  await button(page, 'OK').click();
  await expectToast(page, "Participant's presence to the Event is captured");
  expect(scanned.own.status).toBe(5);
  // The same code is still in front of the camera. A second scan must not check the guest in
  // again.
  await button(page, 'Scan').click();
  await expectToast(page, 'is captured already.');
  await chooseSegment(page, /^Attended -/);
  await expect(card(page, 'Meena Begum')).toBeVisible();
  // Nobody can be checked in to a cancelled event.
  event.active = '2';
  await chooseSegment(page, /^All -/);
  await expect(button(page, 'Scan')).toHaveCount(0);
});

test('at the door the list is looked at anew before anybody is turned away, and after a lost answer', async ({
  page,
  world,
}) => {
  const event = ownEvent(world, 'cltrls', 0);
  Object.assign(event, { pdvnt: '1', pymntmd: '2' });
  const { own, student } = application(world, event, 'Farhan Pillai');
  // Some servers send telephone numbers as numbers.
  Object.assign(student, { mgsphn: Number(student.mgsphn) });
  // Not approved yet. The code typed below is wrong as well, but the page has to name the missing
  // approval, as that is what the officer can act on.
  Object.assign(own, { status: 1, vntpd: 0 });
  await signIn(page, world, 'officer', '/evntstts');
  await chooseSegment(page, 'Culturals');
  const row = page.locator('article').filter({ hasText: `Event ID ${event.vntid}` });
  await row.getByRole('button', { name: /^Applied/ }).click();

  const question = page.getByRole('alertdialog', { name: 'OTP Verify' });
  const number = question.getByPlaceholder('Phone Number');
  await button(page, 'OTP').click();
  await number.fill(String(student.mgsphn));
  await question.getByPlaceholder('OTP').fill(own.otp === '111111' ? '222222' : '111111');
  await question.getByRole('button', { name: 'OK' }).click();
  await expectToast(page, 'Please approve this Participant first.');

  // The approval happens on the server while the page holds the old list, so it must look again
  // before it turns the guest away. The fields keep their contents between attempts, which is why
  // nothing is typed here.
  own.status = 3;
  await button(page, 'OTP').click();
  await question.getByRole('button', { name: 'OK' }).click();
  await button(page, 'PAID').click();
  await expectToast(page, 'Please Enter the Valid OTP');
  // The message names the code only if the server refuses it, and not after any other failure.
  for (const [answer, words] of [
    [{ status: 500 }, 'Something Went Wrong!!! Please Try Again!!!'],
    [{ body: '' }, 'No answer came. Please check here how it stands.'],
  ] as const) {
    await breakAnswer(page, 'stdttnsts', answer);
    await button(page, 'OTP').click();
    await question.getByRole('button', { name: 'OK' }).click();
    await button(page, 'PAID').click();
    await expectToast(page, words);
  }

  // The phone number was right, so it is still filled in.
  await button(page, 'OTP').click();
  await expect(number).toHaveValue(String(student.mgsphn));
  await question.getByPlaceholder('OTP').fill(own.otp);
  await question.getByRole('button', { name: 'OK' }).click();
  // The server checks the guest in, but its answer does not arrive. The page has to find out from
  // the list that it worked, and report success.
  await loseAnswer(page, 'stdttnsts');
  await page.getByRole('radio', { name: 'CASH' }).click();
  await button(page, 'PAID').click();
  await expectToast(page, "Participant's presence to the Event is captured");
  expect(own).toMatchObject({ status: 5, vntpd: 1, pymtmd: 'cash' });
  await button(page, 'OTP').click();
  // After a success the field is empty for the next guest, unlike after a failure.
  await expect(number).toHaveValue('');
});

test('an event is cancelled with a reason until it starts', async ({ page, world }) => {
  const event = ownEvent(world, 'sprts', 9);
  await signIn(page, world, 'officer', '/evntstts');
  await chooseSegment(page, 'Sports');
  const row = page.locator('article').filter({ hasText: `Event ID ${event.vntid}` });
  await row.getByRole('button', { name: 'Cancel' }).click();
  // The spaces around the reason must be removed, since the message below is compared as a whole
  // and has none.
  await page.getByRole('alertdialog').getByRole('textbox').fill(' Rain ');
  await button(page, 'Yes').click();
  await expectToast(page, 'Event Deleted!');
  await expect(row).toContainText('Organizer cancelled this Event');
  await expect(row.getByRole('button', { name: 'Edit' })).toHaveCount(0);
  const text = `KeluApp - ${event.jbid} Event is Cancelled. Reason: Rain`;
  // Counts exact matches only, so other messages do not disturb the number, and a recipient who is
  // written to twice would raise it.
  expect(world.messages.filter((message) => message.text === text)).toHaveLength(20);
});
