/*
 * Takes a student through career requests, from accepting, denying, sharing or applying to the
 * status that follows. `requests` and `states` find the cards of the two lists, and the tests move
 * between these to see that an action in one shows up in the other. `world` holds the records
 * behind the pages: tests read codes from it and change it to shift the clock or to play an answer
 * from elsewhere. Calls that are refused, held back or lost show what the pages do when an answer
 * is late or missing.
 */
import type { Page } from '@playwright/test';
import { holdAnswer, loseCall, recordSent, refuse } from './calls';
import { readCode } from './camera';
import {
  button,
  chooseSegment,
  comeBack,
  expect,
  expectToast,
  signIn,
  startInMorning,
  tab,
  tapTwice,
  test,
} from './fixture';

const requests = (page: Page) => page.locator('app-order-student-requests article');
const states = (page: Page) => page.locator('app-status-student-status .card');

test('a request is accepted and followed up to the code for the interview', async ({ page, world }) => {
  startInMorning(world);
  // The interview is under way.
  Object.assign(world.post('3551')!.details, { intrvwdt: world.day(0), startdt: '09:00' });
  await signIn(page, world, 'student', '/tabs/tab2');
  await expect(requests(page)).toHaveCount(2);
  const request = requests(page).filter({ hasText: '3551 / J3551' });

  // The refused try must leave the request in the list with its button working, since the next
  // step accepts the same one.
  await refuse(page, 'mgsaccepted');
  await request.getByRole('button', { name: 'ACCEPT' }).click();
  await button(page, 'Yes').click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');

  // Two quick taps have to count as one: a single 'Yes' settles them, and the list shrinks from
  // two requests to one.
  await tapTwice(request.getByRole('button', { name: 'ACCEPT' }));
  await button(page, 'Yes').click();
  await expectToast(page, 'You have Applied successfully for this poster');
  await expect(requests(page)).toHaveCount(1);

  await tab(page, 'Status').click();
  const state = states(page).filter({ hasText: 'ID : 3551' });
  await expect(state).toContainText('Applied');
  // From here on the record is 'Shortlisted', while the page still shows 'Applied'. Leaving the
  // tab and coming back makes the list show the new state.
  world.settle();
  await tab(page, 'Request').click();
  await tab(page, 'Status').click();
  await expect(state).toContainText('Shortlisted');
  await state.getByRole('button').click();
  const { otp } = world.collegeRecords.careers.find(({ pstrid }) => pstrid === '3551')!;
  await expect(page.getByText(`OTP : ${otp}`)).toBeVisible();
  // The scanned code is the shown one with a 1 after it: 1234 on the page would be read as 12341.
  expect(await readCode(page)).toBe(`${otp}1`);
});

test('a request can be denied or accepted only until the interview ends', async ({ page, world }) => {
  const noon = new Date();
  noon.setHours(12, 0, 20, 0);
  // `ahead` is the distance in milliseconds from the real time to 12:00:20 today, and negative
  // later in the day. At 10:00:00 it is 7220000.
  world.ahead = noon.getTime() - Date.now();
  const late = world.post('3555')!.details;
  Object.assign(late, { intrvwdt: world.day(0), enddt: '12:01' });
  await signIn(page, world, 'student', '/tabs/tab2');
  await chooseSegment(page, 'Placement');
  await button(page, 'DENY').click();
  await button(page, 'Yes').click();
  await expect(requests(page)).toHaveCount(0);
  await expect(page.getByText('All New Request from the Company is displayed in this page.')).toBeVisible();

  await chooseSegment(page, 'Project');
  await button(page, 'DENY').click();
  await expectToast(page, 'Seems to be Interview Time has Elapsed!!');
  await button(page, 'ACCEPT').click();
  await expectToast(page, 'Interview time was Elapsed');

  // A denied request leaves the request list but not the records: it has to turn up here as
  // 'Cancelled'.
  await tab(page, 'Status').click();
  await chooseSegment(page, 'Placement');
  await expect(states(page).filter({ hasText: 'ID : 3553' })).toContainText('Cancelled');
});

test('an application from the details page stands among the others', async ({ page, world }) => {
  await signIn(page, world, 'student', '/requ;ctg=ntrnshp;pstrid=3010');
  await button(page, 'APPLY').click();
  await expectToast(page, 'You have Applied successfully for this poster');
  await page.goto('/tabs/tab3');
  await states(page).filter({ hasText: 'ID : 3010' }).getByRole('button').click();
  await expect(page.getByText('3010 / J3010')).toBeVisible();
  // The code comes with the company's answer.
  await expect(page.getByText('OTP :')).toHaveCount(0);
  await page.goBack();
  // The student starts with four cards in this list, as the test of late answers also counts, and
  // the new application makes five.
  await expect(states(page)).toHaveCount(5);
});

test('a request that is shared opens again from its text', async ({ page, world }) => {
  await page.addInitScript(() => {
    navigator.share = async (shared) => void Object.assign(globalThis, { shared });
  });
  await signIn(page, world, 'student', '/tabs/tab2');
  const request = requests(page).filter({ hasText: '3551 / J3551' });
  await request.getByRole('button', { name: 'Share' }).click();
  const { text } = await page.evaluate(() => (globalThis as unknown as { shared: { text: string } }).shared);
  expect(text).toContain('Company Name : Nila Software,\nDate : ');
  // The link has to stand alone on the last line of the text, or this address would be wrong.
  await page.goto(text.split('\n').at(-1)!);
  await expect(page.getByText('3551 / J3551')).toBeVisible();
  await expect(button(page, 'APPLY')).toBeVisible();
});

test('the list is that of the kind chosen last, however late the others come', async ({ page, world }) => {
  await signIn(page, world, 'student', '/tabs/tab3');
  await expect(states(page)).toHaveCount(4);
  // The answer for Placement waits until `answer()` is called, so it arrives after the one for
  // Project although it was asked for first.
  const answer = await holdAnswer(page, 'mgsstdstt', { ctg: 'plcmnt' });
  // Clicking from within the page skips Playwright's checks that a button is ready, so the second
  // choice is made while the first is still loading.
  await button(page, 'Placement').evaluate((element: HTMLElement) => element.click());
  await button(page, 'Project').evaluate((element: HTMLElement) => element.click());
  await expect(states(page)).toHaveCount(3);
  // The three cards belong to Project. The late list for Placement must neither replace them nor
  // move the pressed button.
  await answer();
  await expect(states(page)).toHaveCount(3);
  await expect(button(page, 'Project')).toHaveAttribute('aria-pressed', 'true');

  // A choice that can't be loaded is taken back: the earlier kind stays pressed and its three
  // cards stay listed.
  await page.context().setOffline(true);
  await button(page, 'Part Time').click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await expect(button(page, 'Project')).toHaveAttribute('aria-pressed', 'true');
  await expect(states(page)).toHaveCount(3);
});

test('a deleted company, a failed list and an empty one each have a message', async ({ page, world }) => {
  await signIn(page, world, 'student', '/tabs/tab3');
  await chooseSegment(page, 'Part Time');
  await states(page).filter({ hasText: 'Company Account seems to be Deleted' }).getByRole('button').click();
  const alert = page.getByRole('alertdialog').filter({ hasText: 'Company profile seems to be deleted' });
  await alert.getByRole('button', { name: 'Ok' }).click();

  await loseCall(page, 'mgsstdstt');
  await chooseSegment(page, 'Placement');
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  // Setting the length empties the world's own array in place. The retry then succeeds with no
  // entries, so the message for an empty list has to replace the one for a failure.
  world.collegeRecords.careers.length = 0;
  await button(page, 'Try Again').click();
  await expect(page.getByText('Latest Status of each Request is displayed in this page')).toBeVisible();
});

test('nothing is listed before the e-mail address is confirmed', async ({ page, world }) => {
  // This is set before the sign-in, so that no page of the session sees a confirmed address.
  world.people.students[0].verified = false;
  await signIn(page, world, 'student');
  for (const [path, reminder] of [
    ['/tabs/tab2', 'Please verify your Registered Email to view the new Request.'],
    ['/tabs/tab7', 'All New Broadcast from the Placement Officer is displayed in this page.'],
  ]) {
    await page.goto(path);
    const alert = page.getByRole('alertdialog').filter({ hasText: 'Please verify your registered Email' });
    await alert.getByRole('button', { name: 'Ok' }).click();
    await expect(page.getByText(reminder)).toBeVisible();
  }

  // On a slow line, the replies for several kinds come together, and one reminder is enough.
  let answer!: () => void;
  // The promise hands its `resolve` to the test. Each route handler fetches its reply first and
  // then waits for this one promise, so a single `answer()` releases them all together.
  const answered = new Promise<void>((resolve) => (answer = resolve));
  await page.route('**/pstrreceived', async (route) => {
    const response = await route.fetch();
    await answered;
    await route.fulfill({ response });
  });
  const asked = recordSent(page, 'pstrreceived');
  await page.goto('/tabs/tab2');
  const kinds = page.locator('app-segments button');
  // `evaluateAll` doesn't wait for elements and would click nothing on a page that is still empty.
  await kinds.last().waitFor();
  await kinds.evaluateAll((buttons: HTMLElement[]) => buttons.forEach((kind) => kind.click()));
  // At least three calls have to be under way before the release, or the replies could not compete
  // to open a reminder.
  await expect.poll(() => asked.length).toBeGreaterThan(2);
  answer();
  const alerts = page.locator('ion-alert');
  // This expectation fails when the locator finds more than one element, so it also proves that
  // the reminders don't pile up. The count of 0 below shows that no other follows once it is
  // closed.
  await expect(alerts).toBeVisible();
  await alerts.getByRole('button', { name: 'Ok' }).click();
  await expect(alerts).toHaveCount(0);

  // The student confirms the address in another app while the reminder is open.
  await page.unrouteAll();
  await page.goto('/tabs/tab2');
  await expect(alerts).toBeVisible();
  // The change comes only after the reminder is visible, so the load that opened it still saw an
  // unconfirmed address.
  world.people.students[0].verified = true;
  const back = page.waitForResponse('**/clock_get');
  await comeBack(page);
  await back;
  // The test loads nothing itself after this, so the app has to fetch the two requests on its own
  // once the reminder is closed.
  await alerts.getByRole('button', { name: 'Ok' }).click();
  await expect(requests(page)).toHaveCount(2);
});
