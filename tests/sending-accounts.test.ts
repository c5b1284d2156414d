/*
 * Checks how the app sends one-time passwords, registrations, a changed mobile number and degrees
 * when the server refuses, stays silent or loses its answer. Each entry of `sendings` describes
 * one form: how to fill it, which button sends it, which messages may follow and how many records
 * the server then has. `testSending` takes the entries one by one, and the loop after it uses
 * those about degrees once more. The other tests cover what doesn't fit the table. They set up the
 * fault first and click afterwards, because a fault applies to calls that come later.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { answerWith, holdCall, loseAnswer, loseCall, neverAnswer, recordSent, refuse } from './calls';
import { addDiploma, fillDegree } from './college-registration';
import { drop } from './dropping';
import { button, expect, expectToast, loader, signIn, test } from './fixture';
import { answer, openForm, pick, readNewCode, setWheels, textField } from './forms';
import { type Sending, saveAgain, testSending } from './sending';

const failure = 'Something Went Wrong!!! Please Try Again!!!';
const givenUp = 'Check your Internet Connection or Try again Later';
/**
 * The test that logs in with a new code expects exactly one student with this number in the end,
 * so no student may have it in the starting world.
 */
const phone = '9100000009';
/**
 * Reads the list anew at each call, so a check after a save sees the degrees as they are then,
 * even if the array was replaced.
 */
const degrees = ({ people }: World) => people.students[0].degrees;

/**
 * Fills in the personal details, confirms them, and fills in the degree. It stops before "Save &
 * Next", so that the caller can still decide what happens to that call.
 */
async function fillFirstDegree(page: Page, world: World): Promise<void> {
  await openForm(page, world, 'ctgrys=2;ppl=1;stdctg=1', phone);
  await textField(page, 'Full Name').fill('Asha Devi');
  await textField(page, 'Email ID').fill('asha@example.com');
  await setWheels(page, 'Date of Birth');
  await answer(page, 'Gender', 'Female');
  await answer(page, 'Current Qualification', 'ITI');
  await answer(page, 'Cleared all Semester', 'Yes');
  await button(page, 'Verify & Next').click();
  await button(page, 'Ok').click();
  await pick(page, 'State', 'Karnataka');
  await pick(page, 'District', 'Mysuru');
  await pick(page, 'College', 'Don Bosco ITI');
  await pick(page, 'Specialization', 'Welder');
  await textField(page, 'Percentage').fill('64');
  await answer(page, 'Till Semester', '2nd');
  await setWheels(page, 'Year of Passing');
}

/**
 * An entry without `kind` is for someone who isn't signed in: the loop further down signs in only
 * if there is one. `refused` is the message after a clear no, `unknown` the one when nobody can
 * tell whether the request was stored.
 */
const sendings: Sending[] = [
  {
    name: 'a one-time password',
    prepare: async (page) => {
      await page.goto('/welcome;ctgrys=1');
      await textField(page, 'Enter The Mobile Number').fill(phone);
    },
    send: async (page) => button(page, 'Get OTP'),
    endpoint: 'api/sendotp',
    refused: 'NOT Registered',
    unknown: 'Please Check Your Internet Connection',
    givenUp,
    done: 'OTP has been Sent to Your Mobile Number',
    kept: (page) => textField(page, 'Enter The Mobile Number'),
    // Counts the messages to all numbers, while the registrations below are filtered by `phone`.
    stored: ({ messages }) => messages.length,
  },
  {
    name: 'a registration',
    prepare: async (page, world) => {
      await openForm(page, world, 'ctgrys=3;ppl=', phone);
      await textField(page, 'Full Name').fill('Meera Nair');
    },
    send: async (page) => button(page, 'Submit'),
    endpoint: 'vntapi/otpverify',
    refused: failure,
    unknown: failure,
    givenUp,
    done: 'Thank You for Registering with us.',
    kept: (page) => textField(page, 'Full Name'),
    stored: ({ people }) => people.eventUsers.filter(({ cusphone }) => cusphone === phone).length,
  },
  {
    name: 'the first degree of a student',
    prepare: fillFirstDegree,
    send: async (page) => button(page, 'Save & Next'),
    endpoint: 'newmgstdntsrgs',
    refused: failure,
    unknown: failure,
    givenUp,
    done: 'Saved success',
    kept: (page) => textField(page, 'Percentage'),
    stored: ({ people }) => people.students.filter(({ mgsphn }) => mgsphn === phone).length,
  },
  {
    name: 'a change of the mobile number',
    kind: 'bloodUser',
    prepare: async (page) => {
      await page.goto('/tabs/tab2');
      await button(page, 'menu').click();
      await button(page, 'Update Mobile Number').click();
      await page.getByPlaceholder('Enter Your New Phone Number').fill(phone);
    },
    // The change needs a code first, which "Continue" asks for. `codeOf` returns its string
    // without waiting, so the field has to appear before it is called, or there might be no code
    // for this number yet. The last button is returned and not clicked: that is left to the caller
    // of `send`.
    send: async (page, world) => {
      await button(page, 'Continue').click();
      await textField(page, 'Enter The Verify OTP').waitFor();
      await textField(page, 'Enter The Verify OTP').fill(world.codeOf(phone));
      return button(page, 'OTP Verify');
    },
    endpoint: 'bldchngphneno',
    refused: 'Response is NOT correct',
    unknown: 'Something Went Wrong!!! Please try again!!!',
    givenUp,
    done: 'Profile Updated Successfully',
    kept: (page) => page.getByPlaceholder('Enter Your New Phone Number'),
    stored: ({ people }) => people.bloodUsers.filter(({ cusphone }) => cusphone === phone).length,
  },
  {
    name: 'a new degree',
    kind: 'student',
    prepare: async (page) => {
      await page.goto('/profile');
      await addDiploma(page);
    },
    send: async (page) => button(page, 'Submit'),
    endpoint: 'svqlfctn',
    refused: failure,
    unknown: saveAgain,
    done: 'Record Saved Successfully',
    kept: (page) => textField(page, 'Percentage'),
    // The student starts with one degree, which doesn't count: after one save there are 2, and 2 -
    // 1 = 1.
    stored: (world) => degrees(world).length - 1,
  },
];

sendings.forEach(testSending);

// The entries are chosen by their names. "the first degree of a student" and "a new degree" match,
// so renaming an entry can add or remove a test here.
for (const { name, kind, prepare, send, kept, done } of sendings.filter(({ name }) => /degree/.test(name))) {
  test(`${name} stays filled in when the user goes back while the college is looked up`, async ({
    page,
    world,
  }) => {
    if (kind) await signIn(page, world, kind);
    await prepare(page, world);
    // The lookup waits until `answer` is called, which in this test hides the imported helper of
    // the same name. The user leaves in between, so the result comes when nobody waits for it, and
    // may neither raise a message nor carry on with the sending.
    const answer = await holdCall(page, 'dstrct');
    await pick(page, 'College', 'Government');
    await (await send(page, world)).click();
    await expect(loader(page)).toBeVisible();
    await page.goBack();
    await expect(loader(page)).toHaveCount(0);
    await answer();
    await expect(page.locator('ion-alert, ion-toast')).toHaveCount(0);
    await expect(kept(page)).toBeVisible();
    // Sending once more shows that the abandoned try has left nothing behind that blocks the form.
    await (await send(page, world)).click();
    await expectToast(page, done);
  });
}

test('a registration with a picture may take longer', async ({ page, world }) => {
  // The clock has to be replaced before the page starts its timers. Then `runFor` can let a minute
  // pass without a real wait.
  await page.clock.install();
  await fillFirstDegree(page, world);
  await button(page, '<< Back').click();
  await button(page, 'Choose the picture of your ID card').click();
  // The wait begins before the click that opens the chooser. If it began afterwards, the event
  // could be missed.
  const chooser = page.waitForEvent('filechooser');
  await button(page, 'Load from Library').click();
  await (await chooser).setFiles('assets/colleges.png');
  await button(page, 'Done').click();
  await button(page, 'Verify & Next').click();
  await button(page, 'Ok').click();
  // After a failure the loader gives a call less time, unless that sends a picture.
  await refuse(page, 'newmgstdntsrgs');
  await button(page, 'Save & Next').click();
  await expectToast(page, failure);
  await neverAnswer(page, 'newmgstdntsrgs');
  await button(page, 'Save & Next').click();
  await expect(loader(page)).toBeVisible();
  await page.clock.runFor(60_000);
  // After 60 seconds there must be 20 to 39 left, so the call gets about 80 to 99 seconds in all.
  await expect(loader(page)).toContainText(/still trying.\s*[23]\dsec/);
});

test('a student who is registered without an answer logs in with a new code', async ({ page, world }) => {
  await fillFirstDegree(page, world);
  // The server stores the student, and just the answer is lost. The app must therefore lead to the
  // login with a code. A second registration would show in the last line as a second student.
  await loseAnswer(page, 'newmgstdntsrgs');
  world.delivers = true;
  await button(page, 'Save & Next').click();
  await readNewCode(page, world, phone);
  await button(page, 'Login').click();
  await expectToast(page, 'Logged in Successfully!!!');
  expect(world.people.students.filter(({ mgsphn }) => mgsphn === phone)).toHaveLength(1);
});

test('a new degree that has arrived without an answer is changed by the next save', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'student', '/profile');
  await addDiploma(page, '72');
  // A new degree isn't sent before the earlier ones are known: if its answer got lost, nobody could tell whether it was
  // saved.
  const sent = recordSent(page, 'svqlfctn');
  await loseCall(page, 'stntsdataqlfn');
  await button(page, 'Submit').click();
  await expectToast(page, failure);
  // Now an answer comes, but it has no list. For a student who has a degree, that must not pass as
  // proof that there is none.
  await answerWith(page, 'stntsdataqlfn', {});
  await button(page, 'Submit').click();
  await expectToast(page, failure);
  expect(sent).toEqual([]);
  await loseAnswer(page, 'svqlfctn');
  await button(page, 'Submit').click();
  await expectToast(page, saveAgain);
  await drop(page);
  // The lost answer left the first version of the diploma on the server. The new percentage shows
  // that the next save changes that record: 75 has to appear, and the student must have 2 degrees,
  // not 3.
  await textField(page, 'Percentage').fill('75');
  // The degree isn't sent again before the app knows whether the server has it.
  await loseCall(page, 'stntsdataqlfn');
  await button(page, 'Submit').click();
  await expectToast(page, saveAgain);
  await button(page, 'Submit').click();
  await expectToast(page, 'Record Saved Successfully');
  await expect(page.getByText('75.00 %')).toBeVisible();
  expect(degrees(world)).toHaveLength(2);
});

test('a third degree of an ITI that is sent again takes the place of no other', async ({ page, world }) => {
  const [student] = world.people.students;
  const [degree] = student.degrees;
  // Both copies are ITI degrees and differ only in their ids, 71 and 72. An app that looked for
  // the new degree by its kind alone would take one of these for it.
  const held = ['71', '72'].map((stdqlftndtlsid) => ({ ...degree, stdqlftndtlsid, dgrgrdt: 'ITI' }));
  // The student gets an array of their own. If it were `held` itself, a degree added to it would
  // also turn up in the expected list below.
  student.degrees = [...held];
  await signIn(page, world, 'student', '/profile');
  await page.getByRole('checkbox', { name: 'Add Another ITI Degree' }).first().click();
  await button(page, 'Yes').click();
  await fillDegree(page, 'Government ITI');
  await loseCall(page, 'svqlfctn');
  await button(page, 'Submit').click();
  await expectToast(page, saveAgain);
  await button(page, 'Submit').click();
  await expectToast(page, 'Record Saved Successfully');
  // The order counts too: 71 and 72 unchanged, then the new one. An overwritten degree would leave
  // two entries, a double sending four.
  expect(student.degrees).toEqual([...held, expect.objectContaining({ clgnm: 'Government ITI, Salem' })]);
});
