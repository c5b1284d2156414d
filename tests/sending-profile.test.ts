/*
 * Checks what the profile shows and keeps when a save is refused, gets no answer or is stored
 * without the app hearing of it. This covers names, a setting, addresses, skills, degrees, the
 * deletion of the account and the college of an officer. A test sets up a fault, acts on the page,
 * and compares the message with the fields on the page or with the records in `world`. The order
 * of the steps matters, since each one starts from what the failed step before it has left on the
 * page and on the server.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { answerWith, loseAnswer, loseCall, neverAnswer, recordSent, refuse } from './calls';
import { addDiploma } from './college-registration';
import { type UserKind, button, closeAlert, expect, expectToast, signIn, tapTwice, test } from './fixture';
import { answer, pick, textField, tick } from './forms';
import { saveAgain } from './sending';

const saved = 'Record Saved Successfully';
const wentWrong = 'Something Went Wrong!!! Please Try Again!!!';
const name = (page: Page) => textField(page, 'Name');

/** How each kind of user saves the name, and where the server has it. */
const names: [kind: UserKind, endpoint: string, stored: (world: World) => unknown][] = [
  ['shopper', 'cusproupdu', ({ people }) => people.shoppers[0].cusname],
  ['serviceCustomer', 'srvccusproupd', ({ people }) => people.serviceCustomers[0].cusname],
  ['eventUser', 'vntprof', ({ people }) => people.eventUsers[0].cusname],
  ['bloodUser', 'bldprof', ({ people }) => people.bloodUsers[0].cusname],
  ['student', 'fysprof', ({ people }) => people.students[0].mgsname],
  ['officer', 'plcprof', ({ people }) => people.officers[0].plcnm],
];

for (const [kind, endpoint, stored] of names) {
  test(`a row of the ${kind} closes at once, and opens again unless it is saved`, async ({ page, world }) => {
    // Taps twice, so a button that still works after the first tap would send the name two times.
    // The length of `saves` below would show that.
    const save = async (text: string) => {
      await name(page).fill(text);
      await tapTwice(button(page, 'Save Name'));
    };
    await page.clock.install();
    await signIn(page, world, kind, '/profile');
    await button(page, 'Edit Name').click();

    await refuse(page, endpoint);
    await save('Refused');
    await expectToast(page, wentWrong);
    await expect(name(page)).toHaveValue('Refused');

    // While the row waits for its answer, it can't be edited.
    await neverAnswer(page, endpoint);
    await save('Never Heard');
    await expect(page.getByText('Never Heard')).toBeVisible();
    await expect(button(page, 'Edit Name')).toBeDisabled();
    // By then the app must have given up waiting. The row opens again with the text that was
    // typed, not with the old name.
    await page.clock.runFor(40_000);
    await expectToast(page, saveAgain);
    await expect(name(page)).toHaveValue('Never Heard');

    // This time the name does reach the server, as the check of `stored` shows. The app can't know
    // that, so it asks the user to save again, which does no harm to a name.
    await loseAnswer(page, endpoint);
    await save('Saved Unheard');
    await expectToast(page, saveAgain);
    expect(stored(world)).toBe('Saved Unheard');
    // The recording starts only now, so the tries before it are not in the count. Two taps must
    // give one request.
    const saves = recordSent(page, endpoint);
    await save('Saved');
    await expectToast(page, saved);
    await expect(button(page, 'Edit Name')).toBeEnabled();
    expect(saves).toHaveLength(1);
    expect(stored(world)).toBe('Saved');
  });
}

test('a setting without an answer stays as it was, and can be changed again', async ({ page, world }) => {
  await signIn(page, world, 'student', '/profile');
  await loseAnswer(page, 'fysprof');
  // In the first round the server stores the change but its answer is lost, in the second all goes
  // well. The button must still read "Deactivate" in between, or the second round would have
  // nothing to tap.
  for (const words of [saveAgain, saved]) {
    await tapTwice(button(page, 'Deactivate'));
    await button(page, 'Yes').click();
    await expectToast(page, words);
  }
  await closeAlert(page, 'Your Profile is Deactivated!!');
  await expect(button(page, 'Activate')).toBeVisible();
});

test('an account that is deleted without an answer is signed out, and one that is still there is not', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'student', '/profile');
  const confirm = async () => {
    await button(page, 'Delete this Account').click();
    await page.getByPlaceholder('DELETE').fill('DELETE');
    await button(page, 'Yes').click();
  };
  // The request never arrives, so the account is still there and the user has to stay signed in.
  await loseCall(page, 'std_deleteac');
  await confirm();
  await expectToast(page, wentWrong);
  // An error of the server doesn't mean that the account is gone.
  await refuse(page, 'std_deleteac');
  // After a failed deletion the app uses this call to look whether the account still exists. An
  // error here says nothing about that, so it must not be taken for a missing account.
  await refuse(page, 'stdlogin', 'No connection to the database');
  await confirm();
  await expectToast(page, wentWrong);
  // Nor does an answer that can't be read, as from a server without its database.
  for (const body of ['<b>Warning</b>: mysqli_connect()', '']) {
    for (const endpoint of ['std_deleteac', 'stdlogin']) {
      // With `times: 1` each route serves a single call and is then gone. The next round can so
      // set its own body, and the deletion below reaches the server again.
      await page.route(`**/${endpoint}`, (route) => route.fulfill({ body }), { times: 1 });
    }
    await confirm();
    await expectToast(page, wentWrong);
  }
  // Four tries have failed by now, and none of them may have removed the account.
  expect(world.people.students).toHaveLength(1);
  // The answer to the deletion gets lost, and the app can't look whether the account is still there.
  await loseAnswer(page, 'std_deleteac');
  await loseCall(page, 'stdlogin');
  await confirm();
  await expectToast(page, wentWrong);
  expect(world.people.students).toHaveLength(0);
  // The account is gone, but the user is still signed in. Both calls get through again, so this
  // try can find that out, and the app goes to its front page.
  await confirm();
  await expect(page).toHaveURL(/\/frnt$/);
});

test('of two addresses that are open each can be chosen', async ({ page, world }) => {
  await page.clock.install();
  await signIn(page, world, 'shopper', '/profile');
  // The first save hangs, which leaves time to open a second address. When the 40 seconds are
  // over, the first one opens again, and two are being edited at once.
  await neverAnswer(page, 'cusproupdu');
  await button(page, 'Edit Address').click();
  await button(page, 'Save Address').click();
  await button(page, 'Work').click();
  await button(page, 'Edit Address').click();
  await page.clock.runFor(40_000);
  await expectToast(page, saveAgain);
  // "Home" and "Work" are open at this point, so the third kind can't be chosen.
  await expect(button(page, 'Other')).toBeDisabled();
  await button(page, 'Home').click();
  await button(page, 'Save Address').click();
  await expectToast(page, saved);
  // "Home" has been saved and closed. "Work" is still being edited, so its button has to remain
  // usable.
  await expect(button(page, 'Home')).toBeDisabled();
  await expect(button(page, 'Work')).toBeEnabled();
});

test('a skill that was saved without an answer can be removed again', async ({ page, world }) => {
  const [student] = world.people.students;
  // The skills from before are remembered for two checks: adding one must change them, and
  // removing it must bring back exactly this value.
  const { skllst } = student;
  await signIn(page, world, 'student', '/profile');
  await button(page, 'Edit Skillset').click();
  await pick(page, 'Skillset', 'Accounting');
  await loseAnswer(page, 'fysprof');
  await button(page, 'Save Skillset').click();
  await expectToast(page, saveAgain);
  expect(student.skllst).not.toBe(skllst);
  // Picking the same skill once more takes it away. That has to work although the app never heard
  // that it was added.
  await pick(page, 'Skillset', 'Accounting');
  await button(page, 'Save Skillset').click();
  await expectToast(page, saved);
  expect(student.skllst).toBe(skllst);
});

test('a degree is changed from how it was saved last, even if the profile could not load it', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'student', '/profile');
  // A locator is looked up anew each time it is used, so it still works after the save has redrawn
  // the row.
  const edit = button(page, 'Edit UG (Current Degree) Details');
  await edit.click();
  await textField(page, 'Percentage').fill('85');
  // One load of the degrees fails during this save. The next edit must start from 85 all the same.
  // With the older percentage in the form, saving another field would undo the change.
  await loseCall(page, 'stntsdataqlfn');
  await button(page, 'Submit').click();
  await expectToast(page, saved);
  await edit.click();
  await expect(textField(page, 'Percentage')).toHaveValue('85');
});

test('a student without a degree adds one, and not once more while the profile lacks it', async ({
  page,
  world,
}) => {
  world.people.students[0].degrees = [];
  // The profile isn't opened yet, because its very first load already has to meet the faults set
  // up below.
  await signIn(page, world, 'student');
  // This fault is set first but takes effect last: the three answers of the next call are used up
  // before it, so it hits the fourth request.
  await loseCall(page, 'stntsdataqlfn');
  // The first three answers have no list: for the profile, for "Add New Degree", and for the save. Then one call fails.
  await answerWith(page, 'stntsdataqlfn', {}, 3);
  await page.goto('/profile');
  await addDiploma(page);
  await button(page, 'Submit').click();
  await expectToast(page, saved);
  await tick(page, 'Add New Degree');
  // The profile doesn't know the diploma yet and so offers to add one. Choosing the kind has to
  // bring up the stored degree, or the student would end up with two.
  await answer(page, 'Add Degree', 'Diploma');
  await expectToast(page, 'There is another degree by now. Please check.');
  await expect(button(page, 'Edit Diploma Details')).toBeVisible();
});

test('an officer whose new college was saved without an answer is signed in there', async ({
  page,
  world,
}) => {
  const [officer] = world.people.officers;
  await signIn(page, world, 'officer', '/profile');
  await expect(page.getByText(officer.clgnm)).toBeVisible();
  // Brings the server to the state after a save whose answer got lost: it has the new college,
  // while the app still has the old one.
  Object.assign(officer, { clgid: '77', clgnm: 'Nila College' });
  await page.reload();
  await expect(page.getByText('Nila College')).toBeVisible();
  // The officer is also kept in the browser's storage. If only the page changed, whatever reads
  // that copy would go on with the old college. Should the key be missing, `getItem` gives null,
  // and reading `userData` from it makes the test fail.
  const stored = await page.evaluate(() => localStorage.getItem('plcmntoffcrsData'));
  expect(JSON.parse(stored!).userData).toMatchObject({ clgid: '77', clgnm: 'Nila College' });
});
