/*
 * Changes a student's profile row by row, and the degrees in an editor at `/prfdt` that leads back
 * to the profile. A row is saved with the call `fysprof`, which names the field in `varnm` and
 * carries the value in `varc`; degrees have calls of their own. Many steps make a call fail first
 * and then tap the same button again, which proves that the entry survived. `student` is the
 * object in the world itself, so a test can read from it what was saved, or change it and reload
 * the page to begin from another state.
 */
import type { Page } from '@playwright/test';
import { answerWith, holdCall, nextSent, refuse } from './calls';
import { addDiploma, describeDegree, locate } from './college-registration';
import { button, closeAlert, expect, expectToast, signIn, tapTwice, test } from './fixture';
import { add, answer, entry, fixedPart, openList, pick, pinAddress, textField, tick } from './forms';
import { chooseFile, chooseUnreadable } from './payment';

const saved = 'Record Saved Successfully';
/**
 * Expected after a call that was refused. The row or the editor has to stay open with its entry,
 * because the next step is a second tap without typing again.
 */
const failed = 'Something Went Wrong!!! Please Try Again!!!';
/**
 * The label has to match as a whole. Otherwise "Name" would also find any row whose text merely
 * contains that word.
 */
const row = (page: Page, label: string) =>
  page.locator('app-profile-row').filter({ has: page.getByText(label, { exact: true }) });
const card = (page: Page, heading: string) => page.locator('.card').filter({ hasText: heading });

test('a student can change each row of the profile, and hide it from companies', async ({ page, world }) => {
  const [student] = world.people.students;
  await signIn(page, world, 'student', '/profile');
  await button(page, 'Edit Name').click();
  // One example for each thing a name may not contain: a digit, a full stop, and two spaces in a
  // row.
  for (const wrong of ['Karthik S2', 'K. Selvam', 'Karthik  Selvam']) {
    await textField(page, 'Name').fill(wrong);
    await button(page, 'Save Name').click();
    await expectToast(page, 'Please check Name ');
  }
  await refuse(page, 'fysprof');
  await textField(page, 'Name').fill('Karthik Raja');
  // One call is refused here, yet the button is tapped twice. If the second tap sent a call of its
  // own, that one could succeed and close the row, and the check of the field below would fail.
  await tapTwice(button(page, 'Save Name'));
  await expectToast(page, failed);
  await expect(textField(page, 'Name')).toHaveValue('Karthik Raja');
  const change = nextSent(page, 'fysprof');
  await button(page, 'Save Name').click();
  // `acronym` follows the new name: "Karthik Raja" gives "Karth", its first five letters. It has
  // to travel with the name, or the two would no longer fit together.
  expect(await change).toMatchObject({
    varnm: 'mgsname',
    varc: 'Karthik Raja',
    acronym: 'Karth',
    hmlclty: '',
    hstrybcklg: 'UG',
  });
  await expectToast(page, saved);

  // An address of 62 characters, which has to come back whole after the reload at the end of this
  // test.
  const mail = 'karthik.raja.of.the.computer.science.class@students.example.in';
  await button(page, 'Edit Email ID').click();
  await textField(page, 'Email ID').fill(mail);
  await button(page, 'Save Email ID').click();
  // The alert comes before the toast and lies over the page, so it has to be closed first.
  await closeAlert(page, `Please verify your changed Email "${mail}"`);
  await expectToast(page, saved);
  await button(page, 'Edit Gender').click();
  await answer(page, 'Gender', 'Female');
  await button(page, 'Save Gender').click();
  await expectToast(page, saved);

  // A row that was opened by mistake closes with "Save", even if it is still empty.
  student.course = '';
  await page.reload();
  for (const label of ['Skillset', 'Courses']) {
    // The skills are filled in and the courses are empty, but neither was touched. Both rows have
    // to return to "Edit" without a complaint.
    await button(page, `Edit ${label}`).click();
    await button(page, `Save ${label}`).click();
    await expect(button(page, `Edit ${label}`)).toBeVisible();
  }
  // A new language joins the others.
  await button(page, 'Edit Known Language').click();
  await add(page, 'Language', 'Badaga');
  // The added language isn't in the profile yet when the call is refused. The second tap on "Save"
  // must still send it, as the row shows after the reload: "Tamil, English, Badaga".
  await refuse(page, 'fysprof');
  await button(page, 'Save Known Language').click();
  await expectToast(page, failed);
  await button(page, 'Save Known Language').click();
  await expectToast(page, saved);
  await button(page, 'Edit Skillset').click();
  await openList(page, 'Skillset');
  for (const skill of ['Java', 'Python'])
    await expect(entry(page, skill).first()).toHaveAttribute('aria-pressed', 'true');
  // Emptying a row that had values is something else than leaving an empty one alone: here the
  // save is refused, and the row stays open so that the list can be opened again.
  await button(page, 'Clear').click();
  await button(page, 'OK').click();
  await button(page, 'Save Skillset').click();
  await expectToast(page, 'Please Select Any Skillset!!');
  await openList(page, 'Skillset');
  // The list is empty after "Clear", so the taps on the entries 0 to 5 tick six skills, one more
  // than allowed. The tap on entry 5 afterwards unticks the last one, and the five that are left
  // can be saved.
  for (let index = 0; index < 6; index++) await entry(page, '').nth(index).click();
  await expectToast(page, 'Maximum 5 Skillset Type Only!');
  await entry(page, '').nth(5).click();
  await button(page, 'OK').click();
  await button(page, 'Save Skillset').click();
  await expectToast(page, saved);

  // The buttons are looked up inside this card, because the name "Edit Percentage" says nothing
  // about the qualification it belongs to.
  const tenth = card(page, 'Edit 10th Details');
  await tenth.getByRole('button', { name: 'Edit Percentage' }).click();
  await expect(textField(page, 'Percentage')).toHaveValue('91');
  // A single digit and an empty field are both refused, and the field stays open for the next try.
  for (const wrong of ['9', '']) {
    await textField(page, 'Percentage').fill(wrong);
    await tenth.getByRole('button', { name: 'Save Percentage' }).click();
    await expectToast(page, 'Please check 10th Percentage ');
  }
  // Empty decimals are filled up when saved: 93 and nothing behind it becomes "93.00" on the card.
  await textField(page, 'Percentage').fill('93');
  await textField(page, 'Percentage, decimals').fill('');
  await tenth.getByRole('button', { name: 'Save Percentage' }).click();
  await expectToast(page, saved);

  await button(page, 'Deactivate').click();
  await button(page, 'Yes').click();
  await closeAlert(page, 'Your Profile is Deactivated!!');

  // After the reload, the rows can no longer show what was merely typed, so the checks below prove
  // what was stored.
  await page.reload();
  await expect(row(page, 'Name')).toContainText('Karthik Raja');
  await expect(row(page, 'Email ID')).toContainText(mail);
  await expect(row(page, 'Gender')).toContainText('Female');
  await expect(row(page, 'Known Language')).toContainText('Tamil, English, Badaga');
  await expect(tenth).toContainText('93.00');
  await expect(button(page, 'Activate')).toBeVisible();
  expect(student.skllst.split(',')).toHaveLength(5);
  expect(world.lists.languages).toContain('Badaga');
});

test('what is being saved stays, also for a student who comes back from a degree', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'student', '/profile');
  // The call is held back until `save` is called. In between, the student leaves for the degree
  // editor and returns while nothing has been confirmed.
  const save = await holdCall(page, 'fysprof');
  await button(page, 'Edit Gender').click();
  await answer(page, 'Gender', 'Female');
  await button(page, 'Save Gender').click();
  await button(page, 'Edit UG (Current Degree) Details').click();
  await expect(page).toHaveURL(/\/prfdt/);
  // The wait begins before the student goes back. Begun afterwards, it could miss an answer that
  // came quickly and then wait for one that never comes.
  const degrees = page.waitForResponse('**/stntsdataqlfn');
  await page.goBack();
  await degrees;
  // Checked once while the call is still held and once after it is released: the degrees that were
  // loaded meanwhile mustn't bring the old gender back, and neither may the end of the save.
  await expect(row(page, 'Gender')).toContainText('Female');
  await save();
  await expectToast(page, saved);
  await expect(row(page, 'Gender')).toContainText('Female');
});

test('a student can change the ID card and addresses, and open rows stay open during a trip to the map', async ({
  page,
  world,
}) => {
  const [student] = world.people.students;
  await signIn(page, world, 'student', '/profile');
  const idCard = page.getByRole('button', { name: 'ID card', exact: true });
  await button(page, 'Choose the picture of your ID card').click();
  await button(page, 'Remove this image').click();
  await expectToast(page, saved);
  await expect(idCard).toHaveCount(0);
  await button(page, 'Choose the picture of your ID card').click();
  // With no picture stored there is nothing to remove, so the button has to be missing from the
  // dialog that offered it a moment ago.
  await expect(button(page, 'Remove this image')).toHaveCount(0);
  // A picture that can't be read must leave the page in a state in which another can be chosen,
  // which the next lines do.
  await chooseUnreadable(page);
  await button(page, 'Choose the picture of your ID card').click();
  await chooseFile(page, 'assets/colleges.png');
  const upload = nextSent(page, 'fysprof');
  await button(page, 'Done').click();
  // The browser decodes the picture that was sent, because Node has no `Image`. So the 1120 by
  // 1120 are the sides of the upload itself and not of its preview.
  const sides = await page.evaluate(
    async (source) => {
      const picture = new Image();
      picture.src = source;
      await picture.decode();
      return [picture.naturalWidth, picture.naturalHeight];
    },
    (await upload).varc,
  );
  expect(sides).toEqual([1120, 1120]);
  await expectToast(page, saved);
  await expect(idCard).toBeVisible();

  await button(page, 'Edit Name').click();
  // This name is never saved in the test. It serves as a mark that both trips, to the map and to
  // the degree editor, have to leave in the field.
  await textField(page, 'Name').fill('Half Typed');
  await button(page, 'Edit Address').click();
  // While the address is open, the student can't switch to the other one. The switch works again
  // further down, after the address has been saved.
  await expect(button(page, 'Prefered')).toBeDisabled();
  // The address was opened by mistake: nothing is saved, and no toast says so.
  await button(page, 'Save Address').click();
  await expect(page.getByText('Home Address Not Yet Mentioned.')).toBeVisible();
  await expect(page.getByText(saved)).toHaveCount(0);
  await button(page, 'Edit Address').click();
  await pinAddress(page, 'Pin Your Location Here');
  await expect(textField(page, 'Name')).toHaveValue('Half Typed');
  // The degrees load again on the way back from their page.
  await button(page, 'Edit UG (Current Degree) Details').click();
  await expect(page).toHaveURL(/\/prfdt/);
  const degrees = page.waitForResponse('**/stntsdataqlfn');
  await page.goBack();
  await degrees;
  await expect(textField(page, 'Name')).toHaveValue('Half Typed');
  // The city comes from the pin on the map and has to outlast the second trip as well. The door
  // number is typed by hand and becomes the beginning of the stored address.
  await expect(fixedPart(page, 'City/Village')).toContainText('Chennai');
  await textField(page, 'Flat/Door no.').fill('7');
  await button(page, 'Save Address').click();
  await expectToast(page, saved);

  await button(page, 'Prefered').click();
  // The two addresses are kept apart: the home address has just been saved, and the preferred one
  // is still empty.
  await expect(page.getByText('Prefered Address Not Yet Mentioned.')).toBeVisible();
  await button(page, 'Edit Address').click();
  await pinAddress(page, 'Pin Your Location Here');
  await button(page, 'Save Address').click();
  await expectToast(page, saved);
  await page.reload();
  await expect(fixedPart(page, 'Flat/Door no.')).toContainText('7');
  await expect(idCard).toBeVisible();
  // The world holds the home address as one text, with the typed "7" in front of what the pin
  // supplied. The latitude belongs to the preferred address; `toBeCloseTo` compares it to two
  // decimals, so 13.08 would pass as well.
  expect(student.stdhmaddress).toMatch(/^7, .*, Chennai, .*India$/);
  expect(student.stdprlat).toBeCloseTo(13.0827);
});

test('what a student is differently able as can be changed, not emptied; transgender students keep their gender', async ({
  page,
  world,
}) => {
  const [student] = world.people.students;
  const need = 'Differently - able as';
  await signIn(page, world, 'student', '/profile');
  await expect(button(page, 'Edit Gender')).toBeVisible();
  await expect(row(page, need)).toHaveCount(0);

  // With the category '2' the row appears and has a value. The page learns of changes in the world
  // by the reload.
  Object.assign(student, { stdctg: '2', mgsdsblts: 'Blindness' });
  await page.reload();
  await button(page, `Edit ${need}`).click();
  await openList(page, need);
  await button(page, 'Clear').click();
  await button(page, `Save ${need}`).click();
  // Unlike an untouched empty row, this one can't be closed once its value was cleared.
  await expectToast(page, 'Please check Differently Abled');
  await add(page, need, 'Albinism');
  await button(page, `Save ${need}`).click();
  await expectToast(page, saved);
  expect(student.mgsdsblts).toBe('Albinism');
  // An entry that the student types himself is stored in the profile and also joins the list that
  // the world offers.
  expect(world.lists.specialNeeds).toContain('Albinism');

  // With the category '3' the gender turns into fixed text, while the row for the special need is
  // there although it has no value.
  Object.assign(student, { stdctg: '3', mgsdsblts: null });
  await page.reload();
  await expect(page.getByText("Transgender (You can't edit this field)")).toBeVisible();
  await expect(button(page, 'Edit Gender')).toHaveCount(0);
  await expect(button(page, `Edit ${need}`)).toBeVisible();
});

test('backlogs need all their details, which are cleared again when there were none', async ({
  page,
  world,
}) => {
  const [student] = world.people.students;
  student.hstrybcklg = 'UG,ten';
  await signIn(page, world, 'student', '/profile');
  // The record says "ten" where the page shows "10th", so the stored value and the label must be
  // translated in both directions.
  await expect(card(page, 'Backlog Details')).toContainText('UG, 10th');
  await button(page, 'Edit Backlog Details').click();
  // A tap on a choice switches it. "UG" was ticked and isn't touched, "Diploma" is added and
  // "10th" is taken away, which leaves the "UG,Diploma" expected below.
  await answer(page, 'In which Qualification you had Backlog(s)', 'Diploma', '10th');
  await button(page, 'Save Backlog Details').click();
  // The missing answers are asked for one after the other, and the card stays open in between.
  // Nothing is stored before the last of them is given.
  await expectToast(page, 'Please answer Whether Do you have Backlog in Current Degree?');
  await answer(page, 'Do you have Backlog in Current Degree?', 'Yes');
  await button(page, 'Save Backlog Details').click();
  await expectToast(page, 'Please choose Total Number of Backlogs');
  await answer(page, 'Total Number of Backlogs', '>5');
  await button(page, 'Save Backlog Details').click();
  await expectToast(page, saved);
  expect(student).toMatchObject({ hstrybcklg: 'UG,Diploma', crntlrrprsntdg: 'yes', ttlnmbrrs: '>5' });

  await button(page, 'Edit Backlog Details').click();
  // With "Yes" the other questions make no sense any more, so one select remains. The save also
  // has to clear their stored answers: the list becomes an empty string, the other two become
  // null.
  await answer(page, 'Cleared Exams in First Attempt from 10th', 'Yes');
  await expect(page.locator('app-backlog-card ion-select')).toHaveCount(1);
  await button(page, 'Save Backlog Details').click();
  await expectToast(page, saved);
  expect(student).toMatchObject({ hstryrrs: 'yes', hstrybcklg: '', crntlrrprsntdg: null, ttlnmbrrs: null });
  student.hstryrrs = '';
  await page.reload();
  await button(page, 'Edit Backlog Details').click();
  // This card can't be closed by "Save" while its first question is unanswered, unlike the rows
  // that were opened by mistake.
  await button(page, 'Save Backlog Details').click();
  await expectToast(page, 'Please answer Whether you Cleared Exams in First Attempt from 10th');
  await expect(button(page, 'Save Backlog Details')).toBeVisible();
});

/**
 * Goes from the top down, because choosing another state clears what was chosen below it. Without
 * `college` the last field stays empty, so that the caller can add a college that the lists lack.
 */
async function chooseCollege(page: Page, college?: string): Promise<void> {
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'List of Universitys/INIs', 'Anna University');
  await pick(page, 'District', 'Salem');
  if (college) await pick(page, 'College', college);
}

test('a student changes a degree, and loses no entry when the server or the connection fails', async ({
  page,
  context,
  world,
}) => {
  const [student] = world.people.students;
  await signIn(page, world, 'student', '/profile');
  await button(page, 'Edit UG (Current Degree) Details').click();
  // The decimals aren't touched, so the stored 25 stays behind the new number and the degree ends
  // at "85.25". The semester that nobody changed has to survive in the same way.
  await textField(page, 'Percentage').fill('85');
  // Another state clears the university and the college.
  await pick(page, 'State', 'Kerala');
  await button(page, 'Submit').click();
  await expectToast(page, 'Please Choose University Name');
  await chooseCollege(page, 'College of Engineering');
  // A second choice of the same state clears nothing.
  await pick(page, 'State', 'Tamil Nadu');
  await context.setOffline(true);
  await button(page, 'Submit').click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);
  await refuse(page, 'stdvludt');
  await button(page, 'Submit').click();
  await expectToast(page, failed);
  await expect(textField(page, 'Percentage')).toHaveValue('85');
  await button(page, 'Submit').click();
  await expectToast(page, saved);
  await expect(page).toHaveURL(/\/profile$/);
  await expect(card(page, 'Edit UG (Current Degree) Details')).toContainText('College of Engineering, Salem');
  expect(student.degrees).toHaveLength(1);
  // There is still one degree: the editor changed the present one, and neither the lost connection
  // nor the refused call left a second behind.
  expect(student.degrees[0]).toMatchObject({ prcnt: '85.25', prcnttill: '5th', clgdstrct: 'Salem' });
});

test('a student adds a second degree of the level at a new college', async ({ page, world }) => {
  const [student] = world.people.students;
  await signIn(page, world, 'student', '/profile');
  const second = page.getByRole('checkbox', { name: 'Add Another UG Degree' });
  await second.click();
  // The tick asks for consent before the editor opens. With "No" it has to disappear again, or the
  // box would promise a degree that isn't being added.
  await button(page, 'No').click();
  await expect(second).not.toBeChecked();
  await second.click();
  await button(page, 'Yes').click();
  await chooseCollege(page);
  await add(page, 'College', 'Yercaud Hill College');
  await pick(page, 'College Type', 'Engineering');
  await openList(page, 'Degree');
  await entry(page, '').first().click();
  await describeDegree(page);
  await button(page, 'Submit').click();
  await expectToast(page, 'Please Locate College!! ');
  // As long as the server gives no id for the new college, the degree isn't sent. A second save adds no second college.
  await answerWith(page, 'addnewclg', {}, 2);
  await locate(page);
  // Two answers without an id are set up: this toast uses up the first, the next tap on "Submit"
  // the second. The save after them gets a real answer.
  await expectToast(page, failed);
  await button(page, 'Submit').click();
  await expectToast(page, failed);
  expect(student.degrees).toHaveLength(1);
  // Two quick taps, after two failed tries, must still end in one college and one further degree,
  // as the counts below prove.
  await tapTwice(button(page, 'Submit'));
  await expectToast(page, saved);
  await expect(card(page, 'Edit 2nd UG Details')).toContainText('Yercaud Hill College');
  // Once there are two degrees of the level, the profile offers no third.
  await expect(second).toHaveCount(0);
  expect(student.degrees).toHaveLength(2);
  expect(world.master.colleges.filter(({ clgnm }) => clgnm === 'Yercaud Hill College')).toHaveLength(1);
});

test('a student adds a degree of another level, and unticks the present one after a refused save', async ({
  page,
  world,
}) => {
  const [student] = world.people.students;
  await signIn(page, world, 'student', '/profile');
  await addDiploma(page);
  // A present degree needs the semester up to which the marks count, so the first "Submit" is
  // stopped before any call is made.
  await tick(page, 'Current Degree ?');
  await button(page, 'Submit').click();
  await expectToast(page, 'Please Answer Till Which Semester');
  await tick(page, 'Percentage Not Yet Received');
  await refuse(page, 'svqlfctn');
  await button(page, 'Submit').click();
  await expectToast(page, failed);
  // The second tap takes the tick away again. The refused save mustn't have fixed the degree as
  // the present one: `dldgrck` and `prcntntrcv` both end as '0', and the student's level stays
  // "UG".
  await tick(page, 'Current Degree ?');
  const [percentage, decimals] = [textField(page, 'Percentage'), textField(page, 'Percentage, decimals')];
  // A value that is filled in at once is split at the point, and the sign behind it is dropped: 87
  // goes to the first field, 5 to the decimals.
  await percentage.fill('87.5 %');
  await expect(percentage).toHaveValue('87');
  await expect(decimals).toHaveValue('5');
  // Typed in one go, because the focus moves on to the decimals by itself.
  await decimals.fill('');
  await percentage.fill('');
  // After the two digits of 64 the focus moves on, so the remaining keys reach the other field and
  // the card shows "64.25 %". The delay gives the focus time to move between two keys.
  await percentage.pressSequentially('64.25', { delay: 100 });
  await button(page, 'Submit').click();
  await expectToast(page, saved);
  await page.reload();
  await expect(card(page, 'Edit Diploma Details')).toContainText('64.25 %');
  expect(student.degrees.at(-1)).toMatchObject({ unvrstynm: 'DoTE-TN', dldgrck: '0', prcntntrcv: '0' });
  expect(student.dgrgrdt).toBe('UG');
});

test('the degree editor opened without a degree leads to the profile', async ({ page, world }) => {
  // The address carries an empty list of degrees, `[]` in its encoded form. The editor has nothing
  // to work on and has to lead back instead of showing an empty form.
  await signIn(page, world, 'student', '/prfdt;dgrgrdt=UG;adddgrflg=adddgrflg;stdvluqlfndt=%5B%5D');
  await expect(page).toHaveURL(/\/profile$/);
  await expect(row(page, 'Name')).toContainText('Karthik Selvam');
});

test('a degree of a level that the app does not know can be edited', async ({ page, world }) => {
  // The editor takes the degree from the address, as encoded JSON. This one has no more than an id
  // and a level, and a specialization must still be on offer.
  const rows = encodeURIComponent(JSON.stringify([{ stdqlftndtlsid: '1', dgrgrdt: 'PHD' }]));
  await signIn(page, world, 'student', `/prfdt;adddgrflg=edtdgrflg;stdvluqlfndt=${rows}`);
  await pick(page, 'Specialization', 'Physics');
});
