/*
 * Registers new students through the slides of the form: personal details, then the degrees from
 * the highest level down, then the school. Most steps are filled in by the imported helpers; the
 * functions at the top bundle what the tests repeat. The order matters, because a slide opens when
 * the one before it is accepted, and because lists further down depend on choices above them.
 * Between the steps the tests cut the connection, lose answers or drop the page, and finally
 * compare the student's record in the world, which shows whether something was saved twice or not
 * at all.
 */
import type { Page } from '@playwright/test';
import { breakAnswer, holdAnswer, loseAnswer, loseCall, nextSent } from './calls';
import { locate } from './college-registration';
import { drop, hide } from './dropping';
import { swipe } from './finger';
import { button, closeAlert, expect, expectToast, signIn, test } from './fixture';
import { add, answer, entry, openForm, openList, pick, setWheels, textField, tick } from './forms';
import { saveAgain } from './sending';

// The browser needs a position and the permission to read it before a college can be located. The
// first test finds the same latitude again in the saved college.
test.use({ geolocation: { latitude: 13.0827, longitude: 80.2707 }, permissions: ['geolocation'] });

/**
 * Leaves out the gender, because the form for transgender students doesn't ask for it; the other
 * tests answer it themselves. "Yes" for the semesters avoids the questions about backlogs.
 */
async function fillDetails(page: Page, level: string): Promise<void> {
  await textField(page, 'Full Name').fill('Asha Devi');
  await textField(page, 'Email ID').fill('asha@example.com');
  await setWheels(page, 'Date of Birth');
  await answer(page, 'Current Qualification', level);
  await answer(page, 'Cleared all Semester', 'Yes');
}

/**
 * Works once the details are complete, because otherwise a toast appears in place of the alert.
 * "Ok" confirms the email address and opens the next slide.
 */
async function verify(page: Page): Promise<void> {
  await button(page, 'Verify & Next').click();
  await expect(page.getByText('Please verify your registered Email "asha@example.com"')).toBeVisible();
  await button(page, 'Ok').click();
}

async function save(page: Page): Promise<void> {
  await button(page, 'Save & Next').click();
  await expectToast(page, 'Saved success');
}

test('a student with a PG degree registers all degrees below it, and the school', async ({
  page,
  context,
  world,
}) => {
  // Triples the time limit, since this test goes through the whole form with five slides of
  // degrees.
  test.slow();
  await openForm(page, world, 'ctgrys=2;ppl=1;stdctg=1', '9100000021');
  // An empty form is reported twice: a toast names the first field that is wrong, and a message
  // stands at the email address.
  await button(page, 'Verify & Next').click();
  await expectToast(page, 'Please check Name');
  await expect(page.getByText('Email ID is Required.')).toBeVisible();
  await fillDetails(page, 'PG');
  await answer(page, 'Gender', 'Female');
  await add(page, 'Known Languages are', 'Konkani');
  await verify(page);

  // The first degree, at a college that the lists lack, and without a percentage
  await expect(page.getByRole('heading', { name: 'Enter your PG Details' })).toBeVisible();
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'University/INIs', 'Anna University');
  await pick(page, 'College Type', 'Engineering');
  await pick(page, 'District', 'Chennai');
  await add(page, 'College', 'Lighthouse College');
  await pick(page, 'Degree Name', 'M.E.');
  await pick(page, 'Specialization', 'VLSI Design');
  await tick(page, 'Percentage Not Yet Received');
  await setWheels(page, 'Year of Passing');
  await tick(page, 'Add Another Degree');
  await button(page, 'Save & Next').click();
  // A college that was added by hand has no position yet. The save stops, and the focus goes to
  // the button that supplies it.
  await expect(button(page, 'Locate the College')).toBeFocused();
  await expectToast(page, 'Please Locate College!!');
  await locate(page);
  await drop(page);

  // A swipe along a text field doesn't change the slide.
  const officer = textField(page, 'Placement Officer/HOD Name');
  await officer.fill('Lakshmi Menon');
  // The swipe begins 20 pixels inside the field and at half its height, so the finger surely
  // starts on the text field. The later swipe from [60, 120] does change the slide.
  const { x, y, height } = (await officer.boundingBox())!;
  await swipe(page, [x + 20, y + height / 2], 200);
  await expect(officer).toHaveValue('Lakshmi Menon');

  // Back to the first slide and on again, with everything as it was
  await swipe(page, [60, 120], 200);
  await expect(textField(page, 'Full Name')).toHaveValue('Asha Devi');
  // The level can't be changed once a degree has been entered, since the slides that follow depend
  // on it. The page gives the reason in place of the button.
  await expect(page.getByRole('button', { name: /^Current Qualification/ })).toHaveCount(0);
  await expect(page.getByText('To change your Current Qualification (PG), first clear')).toBeVisible();
  await verify(page);
  await expect(page.getByRole('button', { name: /^College, Lighthouse/ })).toBeVisible();

  await context.setOffline(true);
  await button(page, 'Save & Next').click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);
  // A new code makes the one that was typed before the form outdated, so the next save is refused.
  // A new draw can give the same code again, hence the comparison and the second draw.
  const code = world.codeOf('9100000021');
  world.sendCode('9100000021', '');
  if (world.codeOf('9100000021') === code) world.sendCode('9100000021', '');
  await button(page, 'Save & Next').click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  // The code can be corrected on the slide itself, so the degree doesn't have to be entered again.
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf('9100000021'));
  await save(page);

  // A second degree of the level
  await expect(page.getByRole('heading', { name: 'Enter your 2nd PG Details' })).toBeVisible();
  // The second degree of a level has no checkbox at all: neither for a third degree nor for a
  // percentage that is still to come.
  await expect(page.getByRole('checkbox')).toHaveCount(0);
  await pick(page, 'State', 'Kerala');
  await pick(page, 'University/INIs', 'University of Kerala');
  await pick(page, 'College Type', 'Management');
  await pick(page, 'District', 'Thrissur');
  await pick(page, 'College', 'Government College');
  await add(page, 'Degree Name', 'PGDM');
  await pick(page, 'Specialization', 'Finance');
  await textField(page, 'Percentage').fill('85');
  // Two digits are enough to move the focus to the decimals. They stay empty here, and the
  // percentage is saved as "85.00".
  await expect(textField(page, 'Percentage, decimals')).toBeFocused();
  await setWheels(page, 'Year of Passing');
  await save(page);

  // A university that the lists lack, with a college of its own
  await expect(page.getByRole('heading', { name: 'Enter your UG Details' })).toBeVisible();
  await pick(page, 'State', 'Tamil Nadu');
  await add(page, 'University/INIs', 'Coral University');
  await pick(page, 'College Type', 'Arts and Science');
  await pick(page, 'District', 'Salem');
  // A university that was just added has no colleges in the lists, so its college has to be added
  // and located as well.
  await add(page, 'College', 'Coral Arts College');
  await locate(page);
  await pick(page, 'Degree Name', 'B.Sc.');
  await pick(page, 'Specialization', 'Physics');
  await textField(page, 'Percentage').fill('78');
  // One decimal is kept as it was typed: the record holds "78.5", not "78.50".
  await textField(page, 'Percentage, decimals').fill('5');
  await setWheels(page, 'Year of Passing');
  // The server answers a new college with an empty body.
  await breakAnswer(page, 'addunv', { body: '' });
  await save(page);

  // Without a connection the slide of the last degree stays. The next tap only opens the school slide, and saves no
  // degree.
  await expect(page.getByRole('heading', { name: 'Enter your Diploma Details' })).toBeVisible();
  await tick(page, 'Add Another Degree');
  // "Skip" obeys the tick, too: a second slide for the diploma opens although the first was left
  // empty.
  await button(page, 'Skip >>').click();
  await expect(page.getByRole('heading', { name: 'Enter your 2nd Diploma Details' })).toBeVisible();
  await context.setOffline(true);
  await button(page, 'Skip >>').click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);
  await button(page, 'Save & Next').click();
  await expect(page.getByRole('heading', { name: 'Enter Your 12th & 10th Details' })).toBeVisible();
  // The 12th class is left empty and isn't asked for. Only the 10th has to be complete, so the
  // missing year is what stops the first "Submit".
  await textField(page, '10th Percentage Details').fill('91');
  await button(page, 'Submit').click();
  await expectToast(page, 'Please check 10th Year of Passing');
  await setWheels(page, 'Year of Passing');
  // The answer to the school is lost, so the page can't know whether it was saved and asks for
  // another try. The second request is the one that is examined.
  await loseAnswer(page, 'tensubmit');
  await button(page, 'Submit').click();
  await expectToast(page, saveAgain);
  const school = nextSent(page, 'tensubmit');
  await button(page, 'Submit').click();
  // Nothing of the last degree is sent with the school.
  expect(await school).toMatchObject({ dgrtyp: '', dldgrck: '0' });
  await expect(page).toHaveURL(/\/tabs\/tab1$/);

  const student = world.people.students.at(-1)!;
  // The wheels were confirmed without a certain year being asked for, and the tests expect the
  // present year of the world's clock.
  const year = String(world.now().getFullYear());
  expect(student).toMatchObject({
    mgsphn: '9100000021',
    language: 'Konkani',
    dgrgrdt: 'PG',
    hstryrrs: 'yes',
    xprcnt: '91.00',
    xyrpsng: year,
    xllyrpsng: '',
  });
  expect(world.lists.languages).toContain('Konkani');
  // For an array `toMatchObject` also compares the length, so the two skipped diplomas have left
  // no empty entries. The first degree is marked as the current one and has an empty percentage;
  // the second of its level carries `dldgrck` '1'.
  expect(student.degrees).toMatchObject([
    {
      dgrgrdt: 'PG',
      clgnm: 'Lighthouse College',
      clgdstrct: 'Chennai',
      clglt: expect.closeTo(13.0827),
      prcnt: '',
      prcntntrcv: '1',
      dldgrck: '0',
      curt_dgrgrdt: 1,
    },
    { dgrgrdt: 'PG', clgstt: 'Kerala', dgrnm: 'PGDM', prcnt: '85.00', yrpsng: year, dldgrck: '1' },
    { dgrgrdt: 'UG', unvrstynm: 'Coral University', clgnm: 'Coral Arts College', prcnt: '78.5' },
  ]);
  expect(world.master.universities('Tamil Nadu')).toContain('Coral University');
});

test('a transgender student of an ITI is done with one degree, and known from then on', async ({
  page,
  world,
}) => {
  // Somebody else has signed in on the same phone before.
  await signIn(page, world, 'shopper');
  await openForm(page, world, 'ctgrys=2;ppl=1;stdctg=3', '9100000022');
  await expect(page.getByText('Gender')).toHaveCount(0);
  await fillDetails(page, 'ITI');
  // Replaces the "Yes" from `fillDetails`, and with it the questions about the backlogs appear.
  await answer(page, 'Cleared all Semester', 'No');
  await answer(page, 'Backlog(s) History', 'ITI', '12th');
  await answer(page, 'Backlog in Current Degree?', 'No');
  await button(page, 'Verify & Next').click();
  // A tap in the corner, beside the alert, closes it without an answer. The form mustn't move on
  // then, but tell the student how to continue.
  await page.locator('ion-alert ion-backdrop').click({ position: { x: 5, y: 5 } });
  await expectToast(page, 'Please tap "Verify & Next" again, and then "Ok".');
  await verify(page);
  // An ITI has no university and no college type in this form, so the lists go from the state to
  // the district and the college.
  await pick(page, 'State', 'Karnataka');
  await pick(page, 'District', 'Mysuru');
  await pick(page, 'College', 'Don Bosco ITI');
  await pick(page, 'Specialization', 'Welder');
  await textField(page, 'Percentage').fill('64');
  await answer(page, 'Till Semester', '2nd');
  await setWheels(page, 'Year of Passing');
  await button(page, 'Save & Next').click();
  // No school slide follows for this level: the first degree completes the registration.
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
  // The shopper's data must be gone from the phone, or the new student would go on with somebody
  // else's account.
  expect(await page.evaluate(() => localStorage.getItem('userData'))).toBeNull();
  const student = world.people.students.at(-1)!;
  expect(student).toMatchObject({ msgndr: 'LGBT', hstrybcklg: 'ITI,twel', crntlrrprsntdg: 'no' });
  expect(student.degrees).toMatchObject([{ dgrtyp: 'ITI', clgstt: 'Karnataka', prcnttill: '2nd' }]);

  // An empty storage makes the phone forget the student. That the code now leads to the tabs and
  // not to the form proves that the server knows him.
  await page.evaluate(() => localStorage.clear());
  world.sendCode('9100000022', '');
  await page.goto('/otpverify;phone=9100000022;ctgrys=2;ppl=1;stdctg=3');
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf('9100000022'));
  await button(page, 'Login').click();
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
});

test('a further degree whose answer was lost is saved once', async ({ page, world }) => {
  // Used for both degrees, so they are equal in all that it fills in. What the first slide needs
  // in addition, such as the semester, is answered outside.
  const fillDegree = async () => {
    await pick(page, 'State', 'Karnataka');
    await pick(page, 'District', 'Mysuru');
    await pick(page, 'College', 'Don Bosco ITI');
    await pick(page, 'Specialization', 'Welder');
    await textField(page, 'Percentage').fill('64');
    await setWheels(page, 'Year of Passing');
  };
  await openForm(page, world, 'ctgrys=2;ppl=1;stdctg=1', '9100000024');
  await fillDetails(page, 'ITI');
  await answer(page, 'Gender', 'Male');
  await verify(page);
  await fillDegree();
  await answer(page, 'Till Semester', '2nd');
  await tick(page, 'Add Another Degree');
  await save(page);

  await expect(page.getByRole('heading', { name: 'Enter your 2nd ITI Details' })).toBeVisible();
  await fillDegree();
  // The call reaches the server and the degree is stored, but the page never hears of it. It
  // therefore has to treat the degree as unsaved.
  await loseAnswer(page, 'svqlfctn');
  await button(page, 'Save & Next').click();
  await expectToast(page, saveAgain);
  await drop(page);
  // The percentage changes from 64 to 70 between the two tries. The server keeps what it stored
  // first, so the student is told that the earlier entry counts, and the record stays at "64.00".
  await textField(page, 'Percentage').fill('70');
  await button(page, 'Save & Next').click();
  await closeAlert(page, 'Your earlier entry was saved');
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
  // The filter by phone number also shows that the repeated save made no second student.
  expect(world.people.students.filter(({ mgsphn }) => mgsphn === '9100000024')).toMatchObject([
    { degrees: [{ dldgrck: '0' }, { dldgrck: '1', prcnt: '64.00' }] },
  ]);
});

test('a second degree of a level is saved, too, when the phone has dropped the page after the first', async ({
  page,
  world,
}) => {
  const fillDegree = async (name: string, specialization: string) => {
    await pick(page, 'State', 'Kerala');
    await pick(page, 'University/INIs', 'University of Kerala');
    await pick(page, 'College Type', 'Management');
    await pick(page, 'District', 'Thrissur');
    await pick(page, 'College', 'Government College');
    await pick(page, 'Degree Name', name);
    await pick(page, 'Specialization', specialization);
    await textField(page, 'Percentage').fill('64');
    await setWheels(page, 'Year of Passing');
  };
  await openForm(page, world, 'ctgrys=2;ppl=1;stdctg=1', '9100000025');
  await fillDetails(page, 'PG');
  await answer(page, 'Gender', 'Male');
  await verify(page);
  await fillDegree('M.E.', 'VLSI Design');
  await answer(page, 'Till Semester', '2nd');
  await save(page);

  await expect(page.getByRole('heading', { name: 'Enter your UG Details' })).toBeVisible();
  await fillDegree('B.Sc.', 'Physics');
  await tick(page, 'Add Another Degree');
  // The record exists since the first degree was saved, and the array in it grows with each
  // further one.
  const student = world.people.students.at(-1)!;
  // The answer is held while the server already has the degree. The poll waits for exactly this
  // moment: two degrees are stored, and the page doesn't know it yet.
  const release = await holdAnswer(page, 'svqlfctn');
  await button(page, 'Save & Next').click();
  await expect.poll(() => student.degrees.length).toBe(2);
  // The page is hidden before the answer is released and is then loaded anew, so it has to work
  // out from what it kept which slide comes next.
  await hide(page);
  await release();
  await page.reload();
  await expect(page.getByRole('heading', { name: 'Enter your 2nd UG Details' })).toBeVisible();
  // The same entries as before, but meant as another degree. They mustn't be taken for a
  // repetition of the call whose answer was held, so three degrees are expected in the end.
  await fillDegree('B.Sc.', 'Physics');
  await save(page);
  expect(student.degrees).toMatchObject([{ dgrgrdt: 'PG' }, { dgrgrdt: 'UG' }, { dgrgrdt: 'UG' }]);
});

test('a differently abled student has to choose a special need, and finds a college in a list of 2,000', async ({
  page,
  world,
}) => {
  const [college] = world.master.colleges;
  // The copies share everything but id and name with an existing college, so they appear under the
  // same state, university, type and district. The ids run from 20000 to 21999, the names from 0
  // to 1999.
  for (let number = 0; number < 2000; number++) {
    world.master.colleges.push({
      ...college,
      clgid: String(20_000 + number),
      clgnm: `College No. ${number}`,
    });
  }
  await openForm(page, world, 'ctgrys=2;ppl=1;stdctg=2', '9100000023');
  await fillDetails(page, 'PhD');
  await answer(page, 'Gender', 'Male');
  await button(page, 'Verify & Next').click();
  await expectToast(page, 'Please check Differently Abled');
  await add(page, 'Differently - able as', 'Colour Blindness');
  const tooMany = 'Maximum 5 Skillset Type Only!';
  // Six skills are one too many. The form complains in the list and again at "Verify & Next";
  // picking "Java" a second time unticks it and leaves five.
  await pick(page, 'Skillset', 'Accounting', 'C++', 'Communication', 'Java', 'Python', 'SolidWorks');
  await expectToast(page, tooMany);
  await button(page, 'Verify & Next').click();
  await expectToast(page, tooMany);
  await pick(page, 'Skillset', 'Java');
  await verify(page);
  expect(world.lists.specialNeeds).toContain('Colour Blindness');

  // The first call for the states fails.
  await loseCall(page, 'statedtl');
  await button(page, '<< Back').click();
  await verify(page);
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'University/INIs', 'Anna University');
  await pick(page, 'College Type', 'Engineering');
  await pick(page, 'District', 'Chennai');
  await openList(page, 'College');
  await expect(entry(page, 'College No. 0')).toBeVisible();
  // The list doesn't put all its entries on the page at once: number 0 is there, number 99 isn't
  // yet.
  await expect(entry(page, 'College No. 99')).toHaveCount(0);
  // The search has to cover the whole list and not just the entries on the page, as number 1999 is
  // the last of the copies. It also ignores case: "no. 1999" finds "College No. 1999".
  await page.locator('ion-modal.show-modal ion-searchbar input').fill('no. 1999');
  await expect(entry(page, '')).toHaveCount(1);
  await entry(page, 'College No. 1999').click();
  await expect(page.getByRole('button', { name: 'College, College No. 1999' })).toBeVisible();
  // A college from the lists needs no position from the student, unlike one that he adds.
  await expect(button(page, 'Locate the College')).toHaveCount(0);

  // Another state clears everything below it, up to the college.
  await pick(page, 'State', 'Kerala');
  // The district disappears altogether, while the button for the university remains without a
  // choice in its name, ready for the universities of the new state.
  await expect(page.getByText('Name of the District')).toHaveCount(0);
  await expect(page.getByRole('button', { name: 'University/INIs', exact: true })).toBeVisible();
});
