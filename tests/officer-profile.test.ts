/*
 * Browser tests in which an officer edits the profile, moves to another college or, like a
 * student, deletes the account. They sign in at `/profile`, work through the form helpers, and
 * then compare what the page shows, the sign-in kept in localStorage and the records in `world`.
 * Where a test takes `officer` from `world`, it does so before the edits and reads it again after
 * them, so those checks rely on the record being changed in place. Pages are reloaded before some
 * checks, so that saved data is seen and not what the form still holds.
 */
import type { Page } from '@playwright/test';
import { refuse } from './calls';
import { locate } from './college-registration';
import { button, closeAlert, expect, expectToast, signIn, tapTwice, test } from './fixture';
import { add, pick, setWheels, textField } from './forms';

const saved = 'Record Saved Successfully';
/**
 * Gives a snapshot, because `evaluate` sends a serialized copy to the test: a later change in the
 * page doesn't alter it. It throws before an officer has signed in, as there is no entry to parse
 * then.
 */
const storedOfficer = (page: Page) =>
  page.evaluate(() => JSON.parse(localStorage.getItem('plcmntoffcrsData')!).userData);

/**
 * The edit button brings up an alert with instructions, which is closed here so that the callers
 * can go straight on to the lists.
 */
async function openCollege(page: Page, hint: string): Promise<void> {
  await button(page, 'Edit Name of the College').click();
  await closeAlert(page, hint);
}

test("an officer's own rows are found again, and the sign-in knows the new name", async ({ page, world }) => {
  const [officer] = world.people.officers;
  world.people.officers.push({
    ...officer,
    plcmntfcrid: '2',
    plcphn: '9100000077',
    plcemail: 'taken@example.com',
  });
  await signIn(page, world, 'officer', '/profile');
  const before = await storedOfficer(page);
  await button(page, 'Edit Name').click();
  await textField(page, 'Name').fill('Lakshmi Menon');
  await button(page, 'Save Name').click();
  await expectToast(page, saved);
  // `toEqual` compares the whole object, so a save that dropped or changed another field of the
  // stored sign-in would fail, too.
  expect(await storedOfficer(page)).toEqual({ ...before, plcnm: 'Lakshmi Menon' });

  const mail = 'lakshmi.menon.of.the.placement.office@staff.college.example.in';
  await button(page, 'Edit Email ID').click();
  await textField(page, 'Email ID').fill('taken@example.com');
  await button(page, 'Save Email ID').click();
  // The alert comes up even for an address that is then refused. The field stays open after the
  // refusal, which is why the next `fill` needs no second tap on the edit button.
  await closeAlert(page, 'Please verify your changed Email "taken@example.com"');
  await expectToast(page, 'Alrady registered this mail, try with different mail');
  await textField(page, 'Email ID').fill(mail);
  await button(page, 'Save Email ID').click();
  await closeAlert(page, 'Email Changed');
  await expectToast(page, saved);

  await button(page, 'Edit Mobile Number (Optional)').click();
  // Optional means that an empty number is accepted, not that a short one is: five digits are
  // stopped, and '' is saved and ends up as '' in the record.
  await textField(page, 'Mobile Number (Optional)').fill('90000');
  await button(page, 'Save Mobile Number (Optional)').click();
  await expectToast(page, 'Please check Principal Mobile Number ');
  await textField(page, 'Mobile Number (Optional)').fill('');
  await button(page, 'Save Mobile Number (Optional)').click();
  await expectToast(page, saved);
  await button(page, 'Edit Month of Joining').click();
  await setWheels(page, 'Month of Joining');
  await button(page, 'Save Month of Joining').click();
  await expectToast(page, saved);
  // Nothing typed into the form outlives the reload, so the texts have to come from saved data.
  // The month has two shapes: the record holds '2016-06', and the page shows 'Jun-2016'.
  await page.reload();
  for (const text of ['Lakshmi Menon', mail, 'Jun-2016', 'we have sent a link']) {
    await expect(page.locator('app-profile').getByText(text)).toBeVisible();
  }
  expect(officer).toMatchObject({ plcprnmbl: '', plcdjng: '2016-06' });
});

test('an officer moves to a listed college', async ({ page, world }) => {
  const [officer] = world.people.officers;
  await signIn(page, world, 'officer', '/profile');
  await openCollege(page, 'Select College Type,State,University then select District');
  await pick(page, 'College Type', 'Engineering');
  await pick(page, 'State', 'Kerala');
  await pick(page, 'University/INIs', 'University of Kerala');
  await pick(page, 'District', 'Thrissur');
  // The college itself is still open here. The save is stopped and the form keeps the four choices
  // made so far, so the test adds the fifth and saves again.
  await button(page, 'Save Name of the College').click();
  await expectToast(page, 'Please Choose College Name');
  await pick(page, 'College', 'College of Engineering');
  await button(page, 'Save Name of the College').click();
  await expectToast(page, saved);
  await expect(page.getByText('College of Engineering, Thrissur')).toBeVisible();
  await expect(page.getByText('University of Kerala')).toBeVisible();
  // The stored sign-in has the new college, because requests to companies name it.
  expect(await storedOfficer(page)).toMatchObject({ clgid: officer.clgid, clgnm: officer.clgnm });
});

test('an officer whose move is refused stays at the old college', async ({ page, world }) => {
  await signIn(page, world, 'officer', '/profile');
  await openCollege(page, 'To Update Your College');
  await pick(page, 'College Type', 'Engineering');
  await pick(page, 'State', 'Kerala');
  await pick(page, 'University/INIs', 'University of Kerala');
  await pick(page, 'District', 'Thrissur');
  await pick(page, 'College', 'College of Engineering');
  // Set after the lists have been used, right before the save that it is meant to hit.
  await refuse(page, 'plcprof');
  await button(page, 'Save Name of the College').click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  // The form still holds the new college at this point. Leaving it must bring back the old college
  // and the old university, since nothing was saved.
  await button(page, 'Cancel').click();
  await expect(page.getByText('Marina Engineering College')).toBeVisible();
  await expect(page.getByText('Anna University')).toBeVisible();
});

test('an officer moves to a college that the server lacks, which is entered once', async ({
  page,
  world,
}) => {
  const [officer] = world.people.officers;
  await signIn(page, world, 'officer', '/profile');
  await openCollege(page, 'To Update Your College');
  await pick(page, 'College Type', 'Engineering');
  await pick(page, 'State', 'Kerala');
  await add(page, 'University/INIs', 'Nila University');
  await pick(page, 'District', 'Thrissur');
  await add(page, 'College', 'Nila College');
  await button(page, 'Save Name of the College').click();
  await expectToast(page, ' Please Locate College !!!');
  // A college entered by hand has no position yet, so the save above was stopped until one is
  // given.
  await locate(page);
  // The college gets its id, but the profile is refused: the next save must not enter it again.
  await refuse(page, 'plcprof');
  await button(page, 'Save Name of the College').click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  // The second tap tests the same rule as the refusal before it: neither may lead to another entry
  // of the college.
  await tapTwice(button(page, 'Save College and Address'));
  await expectToast(page, saved);
  await page.reload();
  await expect(page.getByText('Nila College')).toBeVisible();
  const entered = world.master.colleges.filter(({ clgnm }) => clgnm === 'Nila College');
  // `toMatchObject` also compares the length of an array, so a second 'Nila College' would fail.
  // `officer.clgid` is read after the save and is therefore the id of the new college.
  expect(entered).toMatchObject([
    { clgid: officer.clgid, unvrstynm: 'Nila University', clgdstrct: 'Thrissur' },
  ]);
});

// The third value is never chosen on the page; the test expects it in the record as the
// university. It goes with type and state: 'All Diploma' gives 'DoTE-KL' for Kerala here, and
// 'DoTE-TN' for Tamil Nadu in the registration tests.
for (const [type, college, authority] of [
  ['All ITI', 'Industrial Training Centre', 'DET-KL'],
  ['All Diploma', 'Sri Vidya Polytechnic', 'DoTE-KL'],
]) {
  test(`an officer of "${type}" has no university to choose, and locates the college`, async ({
    page,
    world,
  }) => {
    const [officer] = world.people.officers;
    await signIn(page, world, 'officer', '/profile');
    await openCollege(page, 'To Update Your College');
    await pick(page, 'College Type', type);
    await pick(page, 'State', 'Kerala');
    await pick(page, 'District', 'Ernakulam');
    await expect(page.getByText('Choose the University/INIs Name')).toHaveCount(0);
    await pick(page, 'College', college);
    await expect(page.getByText('Your College Address is Required.')).toBeVisible();
    await locate(page);
    await button(page, 'Save College and Address').click();
    await expectToast(page, saved);
    await openCollege(page, 'State,University(if any)then select District');
    // Leaves the editor that was just opened again, so the name below is the saved one and not a
    // choice in the form.
    await page.reload();
    await expect(page.getByText(`${college}, Ernakulam`)).toBeVisible();
    expect(officer).toMatchObject({ clgtyp: type, unvrstynm: authority });
    // Without a second argument, `toBeCloseTo` allows a difference of less than 0.005. If the
    // college isn't found, the value is undefined and the check fails.
    expect(world.master.find(officer.clgid, officer)?.clglt).toBeCloseTo(13.0827);
  });
}

test('students and officers delete their accounts', async ({ browser, server, world }) => {
  for (const kind of ['student', 'officer'] as const) {
    // A page made by `browser.newPage` has a context of its own, so the officer starts without the
    // student's storage. It is opened with the server's address because the relative paths need a
    // base.
    const page = await browser.newPage({ baseURL: server.address });
    await signIn(page, world, kind, '/profile');
    await button(page, 'Delete this Account').click();
    await page.getByPlaceholder('DELETE').fill('DELETE');
    await button(page, 'Yes').click();
    // The change of address shows that the deletion has gone through. Closing the page before that
    // could cut the request off.
    await expect(page).toHaveURL(/\/frnt$/);
    await page.close();
  }
  expect(world.people).toMatchObject({ students: [], officers: [] });
});
