/*
 * Browser tests of the form with which an officer registers, from the first missing field to the
 * tabs of the app. The college is picked from the outside in, since type, state, university and
 * district decide what the next list offers, and a change further up empties what depends on it.
 * Some tests lose, hold back or never answer calls on purpose, to see that the form recovers.
 * Results are read from the recorded requests, from localStorage and from the newest officer in
 * `world`. The last test stops earlier, at the code, because the number belongs to a student.
 */
import type { Page } from '@playwright/test';
import { holdAnswer, loseAnswer, loseCall, neverAnswer, recordSent } from './calls';
import { locate } from './college-registration';
import { drop } from './dropping';
import { button, expect, expectToast, setPace, signIn, test } from './fixture';
import { add, answer, entry, openForm, openList, pick, readNewCode, setWheels, textField } from './forms';
import { mapThere } from './on-the-map';

// Holds for all tests of this file. The latitude comes back in the check of the new college, which
// has to get the position of the phone.
test.use({ geolocation: { latitude: 13.0827, longitude: 80.2707 }, permissions: ['geolocation'] });

/**
 * Fills the part that is the same for everybody and leaves out the college and the predecessor, so
 * a submit right after it is stopped at the college type.
 */
async function fillPerson(page: Page): Promise<void> {
  await textField(page, 'Full Name').fill('Meera Nair');
  await setWheels(page, 'Date of Birth');
  await textField(page, 'Email ID').fill('meera@example.com');
  await setWheels(page, 'Select Month & Year of Joining');
}

/**
 * Works only with a complete form that holds the address from `fillPerson`, because the question
 * about that address comes after the form's own checks. Tests that expect a check to fail tap the
 * button themselves.
 */
async function submit(page: Page): Promise<void> {
  await button(page, 'Submit').click();
  await expect(page.getByText('Please verify your registered Email "meera@example.com"')).toBeVisible();
  await button(page, 'Ok').click();
}

test('an officer takes over from the one before, who vouches with a code', async ({ page, world }) => {
  // Animations have their usual speed here, because scrolling has it, too: the page must reach the field for the code
  // before the list has closed.
  await page.addInitScript(setPace, 1);
  await openForm(page, world, 'ctgrys=2;ppl=2', '9100000031');
  await fillPerson(page);
  await button(page, 'Submit').click();
  await expectToast(page, 'Please check College Type');
  await pick(page, 'College Type', 'Engineering');
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'University/INIs', 'Anna University');
  await pick(page, 'District', 'Chennai');
  await pick(page, 'College', 'Marina Engineering College');
  await answer(page, 'Are you replaced by someone?', 'Replaced Someone');
  // Choosing a registered predecessor is enough to send the code: the toast comes without a tap on
  // Submit.
  await answer(page, 'Predecessor', 'Lakshmi Iyer');
  await expect(textField(page, 'Enter The Verify OTP')).toBeInViewport({ ratio: 1 });
  await expectToast(page, 'OTP has been Sent to Your Mobile Number');
  await button(page, 'Submit').click();
  await expectToast(page, 'OTP Number should be 6 Digits');
  // Six digits satisfy the form, so this wrong code gets past the question about the address and
  // fails afterwards. The empty field above was stopped before that question.
  await textField(page, 'Enter The Verify OTP').fill('000000');
  await submit(page);
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf('9000000006'));
  // The new page asks whose number it is. That call must not be one of those that get lost.
  const answered = page.waitForResponse('**/plcmntffcr');
  await drop(page);
  await answered;
  // This request reaches the server and just its answer is lost. With two calls of `plcmntffcr`
  // lost as well, the officer sees an error although the registration exists.
  await loseAnswer(page, 'plcmntffcrrgs');
  await loseCall(page, 'plcmntffcr', 2);
  await submit(page);
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');

  // The server has registered the officer with the first name, so this try needs no code of the predecessor.
  await textField(page, 'Full Name').fill('Meera Menon');
  world.delivers = true;
  await submit(page);
  // Unlike in the other tests, the submit doesn't lead straight to the tabs: the officer signs in
  // with a new code sent to the own number.
  await readNewCode(page, world, '9100000031');
  await button(page, 'Login').click();
  await expect(page).toHaveURL(/\/tabs/);
  // The name is still the first one, although the last try sent 'Meera Menon': that try found the
  // registration and neither replaced it nor added another. The month is matched by its shape,
  // year and month with a hyphen, because the wheels aren't set to a named value.
  expect(world.people.officers.at(-1)).toMatchObject({
    plcphn: '9100000031',
    plcnm: 'Meera Nair',
    plcdjng: expect.stringMatching(/^\d{4}-\d{2}$/),
    clgid: '6001',
    clgtyp: 'Engineering',
  });
  const stored = await page.evaluate(() => [
    localStorage.getItem('ctgryDetails'),
    localStorage.getItem('plcmntoffcrsData'),
  ]);
  expect(JSON.parse(stored[0]!)).toMatchObject({ ctgrys: '2', ppl: '2', mgsphn: '9100000031' });
  expect(JSON.parse(stored[1]!).userData.plcphn).toBe('9100000031');
});

test('an officer can register with a new ITI and an unregistered predecessor', async ({
  page,
  context,
  world,
}) => {
  // Has to start before the first submit, so that a request sent too early would be counted.
  const sent = recordSent(page, 'plcmntffcrrgs');
  // Somebody else has signed in on the same phone before.
  await signIn(page, world, 'shopper');
  await openForm(page, world, 'ctgrys=2;ppl=2', '9100000032');
  await fillPerson(page);
  await pick(page, 'College Type', 'All ITI');
  await expect(page.getByText('Name of the University/INIs')).toHaveCount(0);
  await pick(page, 'State', 'Kerala');
  await pick(page, 'District', 'Ernakulam');
  await add(page, 'College', 'Harbour ITI');
  await answer(page, 'Are you replaced by someone?', 'Replaced Someone');
  // Two letters are too few for a name. The next submit shows the order of the checks: once the
  // name passes, the missing position of the college is reported.
  await textField(page, 'Name of the Predecessor').fill('Jo');
  await button(page, 'Submit').click();
  await expectToast(page, 'Please Enter Name of the Predecessor');
  await textField(page, 'Name of the Predecessor').fill('John Mathai');
  await button(page, 'Submit').click();
  await expectToast(page, 'Please Locate College!!');
  await locate(page);
  await context.setOffline(true);
  // Tapped directly and not through `submit`, because without a connection the toast comes instead
  // of the question about the address.
  await button(page, 'Submit').click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);
  await submit(page);
  await expect(page).toHaveURL(/\/tabs/);
  // The sign-in of the shopper must be gone, or the phone would hold two people at once.
  expect(await page.evaluate(() => localStorage.getItem('userData'))).toBeNull();
  // One entry in all: the submits that ended in a toast, the offline one included, have sent
  // nothing. A predecessor without a registration has an empty id and is passed on by name.
  expect(sent).toMatchObject([
    { unvrstynm: 'DET-KL', rplcmntnm: 'John Mathai', rplcmntnmothr: 'John Mathai', plcrepid: '' },
  ]);
  const college = world.master.colleges.find(({ clgnm }) => clgnm === 'Harbour ITI');
  expect(college).toMatchObject({ clgdstrct: 'Ernakulam', clglt: expect.closeTo(13.0827) });
  expect(world.people.officers.at(-1)).toMatchObject({ clgid: college!.clgid, clgtyp: 'All ITI' });
});

test('an officer who drops the predecessor from the form registers with his own code again', async ({
  page,
  world,
}) => {
  const sent = recordSent(page, 'plcmntffcrrgs');
  await openForm(page, world, 'ctgrys=2;ppl=2', '9100000033');
  // Read before the predecessor's code is sent, so it is surely the officer's own. The request at
  // the end must carry this one.
  const code = world.codeOf('9100000033');
  await fillPerson(page);
  await pick(page, 'College Type', 'Engineering');
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'University/INIs', 'Anna University');
  await pick(page, 'District', 'Chennai');
  await pick(page, 'College', 'Marina Engineering College');
  await answer(page, 'Are you replaced by someone?', 'Replaced Someone');
  await answer(page, 'Predecessor', 'Lakshmi Iyer');
  await expectToast(page, 'OTP has been Sent to Your Mobile Number');
  // A predecessor who isn't listed can't vouch, so the field for the code gives way to one for the
  // name.
  await answer(page, 'Predecessor', 'Other');
  await expect(textField(page, 'Name of the Predecessor')).toBeVisible();
  await expect(textField(page, 'Enter The Verify OTP')).toHaveCount(0);

  await button(page, 'Submit').click();
  await expectToast(page, 'Please Enter Name of the Predecessor');
  await pick(page, 'College Type', 'All Diploma');
  // The other college type has emptied the state, which is no mistake of the officer.
  await expect(page.getByText('Name of the State is Required.')).toHaveCount(0);
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'District', 'Vellore');
  await pick(page, 'College', 'Central Polytechnic');
  // The earlier answer 'Replaced Someone' went with the old college, so the form asks again before
  // it lets the officer submit.
  await button(page, 'Submit').click();
  await expectToast(page, 'Please Select Whether You Replaced Someone or Your Position Newly Created');
  await answer(page, 'Are you replaced by someone?', 'Newly Created');
  await submit(page);
  await expect(page).toHaveURL(/\/tabs/);
  expect(sent).toMatchObject([
    { code, plcrepid: '', rplcmntnm: '', rplcmntnmothr: '', rplcmnt: 'no', unvrstynm: 'DoTE-TN' },
  ]);
  await mapThere(page);
  // Going back must not return to the form that was just sent. It asks whether to leave the app.
  await page.goBack();
  await expect(page.getByRole('alertdialog', { name: 'App termination' })).toBeVisible();
});

test('a late list of universities is ignored, and a college without a known position has to be located', async ({
  page,
  world,
}) => {
  // Installed before the page opens, so that the timers of the page run on this clock and `runFor`
  // can move them on.
  await page.clock.install();
  await openForm(page, world, 'ctgrys=2;ppl=2', '9100000034');
  await pick(page, 'College Type', 'Engineering');
  // In this test `answer` is the function that lets the held reply go, not the imported helper.
  // The list for Tamil Nadu is held, Kerala is chosen, and then the older reply arrives last; it
  // must not replace the newer list.
  const answer = await holdAnswer(page, 'unvrstydtl');
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'State', 'Kerala');
  await answer();
  // The list is opened first, because in a closed one the check for zero entries would pass
  // without proving anything.
  await openList(page, 'University/INIs');
  await expect(entry(page, 'Anna University')).toHaveCount(0);
  await entry(page, 'University of Kerala').click();
  await pick(page, 'District', 'Thrissur');
  // Three outcomes of the same call follow: it fails, it succeeds, and it never ends. The button
  // has to appear, vanish and appear again, the last time after the page has waited up to ten
  // seconds.
  await loseCall(page, 'dstrct');
  await pick(page, 'College', 'Government College');
  await expect(button(page, 'Locate the College')).toBeVisible();
  await pick(page, 'College', 'College of Engineering');
  await expect(button(page, 'Locate the College')).toHaveCount(0);
  await neverAnswer(page, 'dstrct');
  await pick(page, 'College', 'Government College');
  await page.clock.runFor(10_000);
  await expect(button(page, 'Locate the College')).toBeVisible();
});

test("a student's number can't become an officer's", async ({ page, world }) => {
  // The code is a valid one for this number, so the refusal can't be blamed on the code: it comes
  // from the number being a student's.
  world.sendCode('9000000002', '');
  await page.goto('/otpverify;phone=9000000002;ctgrys=2;ppl=2');
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf('9000000002'));
  await page.getByRole('button', { name: 'OTP verify' }).click();
  await expectToast(page, 'Sorry This number already registered as Student');
});
