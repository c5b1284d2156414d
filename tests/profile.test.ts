/*
 * Signs in as different kinds of users, changes rows of their profile and checks the outcome on
 * the page, after a reload and in `world`, the data of the server. Rows share one pattern on which
 * the helpers rely: "Edit X" opens a row, "Save X" sends it, and a toast tells the result. A
 * refused row stays open with its text, so a test can correct the field without opening it again.
 * Lost, slow or unusual answers are arranged just before the step that causes the call. The last
 * tests cover leaving the page with open rows, deleting the account and loading the profile.
 */
import type { Page } from '@playwright/test';
import { answerWith, holdAnswer, loseCall, recordSent, refuse } from './calls';
import { button, closeAlert, doubleTap, expect, expectToast, signIn, tapTwice, test } from './fixture';
import { add, answer, fixedPart, pinAddress, setWheels, textField } from './forms';

/**
 * The label has to match as a whole, or "Name" would also find the row "Name of the Organization".
 */
const row = (page: Page, label: string) =>
  page.locator('app-profile-row').filter({ has: page.getByText(label, { exact: true }) });
const saved = 'Record Saved Successfully';
const failed = 'Something Went Wrong!!! Please Try Again!!!';

/** Opens a row of the profile, types and saves. */
async function changeText(page: Page, label: string, text: string, fieldLabel = label): Promise<void> {
  await button(page, `Edit ${label}`).click();
  await textField(page, fieldLabel).fill(text);
  await button(page, `Save ${label}`).click();
}

/**
 * Unlike `changeText` this waits for the success toast, so it is for choices that the app accepts.
 */
async function changeAnswer(page: Page, label: string, choice: string): Promise<void> {
  await button(page, `Edit ${label}`).click();
  await answer(page, label, choice);
  await button(page, `Save ${label}`).click();
  await expectToast(page, saved);
}

/**
 * The wheels are set without naming a date here. The tests find the result as 01-Jan-2000.
 */
async function changeBirthday(page: Page): Promise<void> {
  await button(page, 'Edit Date of Birth').click();
  await setWheels(page, 'Date of Birth');
  await button(page, 'Save Date of Birth').click();
  await expectToast(page, saved);
}

// Goes through the name and the three addresses in turn, and ends with an order whose delivery
// offers the same addresses. Each address takes a different path: Home stays as it was, Work is
// pinned and completed by hand, Other is typed because the map has no answer.
test("a shop customer's name and addresses are found again, and a delivery goes there", async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/profile');
  // Two characters, one less than the least that is allowed.
  await changeText(page, 'Name', 'P.');
  await expectToast(page, 'Please check Customer Name ');
  await expect(row(page, 'Name')).toContainText(
    "Name can't be less than 3 characters.\nSpecial Symbols and Numbers are NOT Allowed.",
  );
  // The next save is refused by the server, after which the row must keep what was typed.
  await refuse(page, 'cusproupdu');
  // The blank before the corrected letter stays.
  await textField(page, 'Name').fill('Priya K');
  // Leaves "Priya " with its blank at the end. If the field trimmed while typing, the result would
  // be "PriyaR.Kumar".
  await textField(page, 'Name').press('Backspace');
  await textField(page, 'Name').pressSequentially('R.Kumar');
  await button(page, 'Save Name').click();
  await expectToast(page, failed);
  await expect(textField(page, 'Name')).toHaveValue('Priya R.Kumar');
  // Starts after the refused attempt, so that only the calls of the double tap are counted.
  const saves = recordSent(page, 'cusproupdu');
  await tapTwice(button(page, 'Save Name'));
  await expectToast(page, saved);
  // The toast comes first, then the count: two taps must have led to one request.
  expect(saves).toHaveLength(1);
  await expect(row(page, 'Name')).toContainText('Priya R.Kumar');

  // Work: never pinned before, and completed by hand.
  await button(page, 'Work').click();
  await expect(page.getByText('Work Address Not Yet Mentioned.')).toBeVisible();
  await button(page, 'Edit Address').click();
  // While the Work address is open, the user can't switch to another one.
  await expect(button(page, 'Home')).toBeDisabled();
  await button(page, 'Save Address').click();
  await expectToast(page, 'Pin Your Location For Work address and Save');
  await pinAddress(page, 'Pin Your Location Here');
  await expect(fixedPart(page, 'City')).toContainText('Chennai');
  await textField(page, 'Flat/Door No.').fill('Gate 3');
  await button(page, 'Save Address').click();
  await expectToast(page, saved);
  // The button that saves lies where the pencil was.
  await doubleTap(button(page, 'Edit Address'));
  // Whoever delivers follows the map, which still has the old place.
  await textField(page, 'Flat/Door No.').fill('Gate 31');
  // "Gate 3" has become "Gate 31" without a new pin, so the toast warns about the place on the
  // map.
  await button(page, 'Save Address').click();
  await expectToast(page, 'The place on the map is still the old one.');
  await button(page, 'Edit Address').click();
  await textField(page, 'Flat/Door No.').fill('Gate 31, 2nd Floor');
  await button(page, 'Save Address').click();
  // The whole text has to match, so this is the plain message without the hint about the map.
  // Adding ", 2nd Floor" to "Gate 31" doesn't bring the hint.
  await expect(page.getByText(saved, { exact: true })).toBeVisible();
  await expectToast(page, saved);
  await button(page, 'Edit Address').click();
  await pinAddress(page, 'Pin Your Location Here');
  await textField(page, 'Flat/Door No.').fill('Gate 4');
  await button(page, 'Save Address').click();
  // The flat changes from "Gate 31, 2nd Floor" to "Gate 4", but together with a new pin, so again
  // there is no hint.
  await expect(page.getByText(saved, { exact: true })).toBeVisible();
  await expectToast(page, saved);
  await expect(fixedPart(page, 'Flat/Door No.')).toContainText('Gate 4');

  // Other: the map knows no address, so all of it is typed, letter by letter.
  await button(page, 'Other').click();
  await button(page, 'Edit Address').click();
  await page.evaluate(() => {
    // Finds no address and leaves a mark, because the test needs to know that the map has asked
    // before it taps "Get Address".
    const geocode = () => {
      Object.assign(globalThis, { asked: true });
      return 'ZERO_RESULTS';
    };
    Object.assign(globalThis, { keluMaps: { geocode } });
  });
  await button(page, 'Pin Your Location Here').click();
  await page.waitForFunction(() => 'asked' in globalThis);
  await button(page, 'Get Address').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  // Typed key by key and not filled at once: if the field turned into fixed text after its first
  // letter, only "O" would arrive.
  await textField(page, 'City').pressSequentially('Ooty');
  await textField(page, 'Country').fill('India');
  await button(page, 'Save Address').click();
  await expectToast(page, saved);

  await page.reload();
  await expect(row(page, 'Name')).toContainText('Priya R.Kumar');
  await expect(fixedPart(page, 'Street/Road')).toContainText('Beach Road');
  await button(page, 'Work').click();
  await expect(fixedPart(page, 'Flat/Door No.')).toContainText('Gate 4');
  await button(page, 'Other').click();
  await expect(fixedPart(page, 'City')).toContainText('Ooty');

  await page.goto('/requ;id=102;shopid=2');
  await button(page, 'More Banana').click();
  await button(page, 'Checkout').click();
  await button(page, 'Door Delivery').click();
  await button(page, 'Work').click();
  await expect(page.getByText('Gate 4, ')).toBeVisible();
  await button(page, 'Other').click();
  // Five parts with the middle three empty: city first, country last, and the separators stay.
  await expect(page.getByText('Ooty, , , , India')).toBeVisible();
});

test('whoever is sent here for a missing address pins it without looking for the pencil', async ({
  page,
  world,
}) => {
  // The address of the page names the kind, and that one is opened for editing at once. This is
  // why "Edit Address" isn't tapped here.
  await signIn(page, world, 'shopper', '/profile;address=Work');
  await pinAddress(page, 'Pin Your Location Here');
  await button(page, 'Save Address').click();
  await expectToast(page, saved);
  // Pinning Work fills `wrklclty`, while the city of the home address stands beside it.
  expect(world.people.shoppers[0]).toMatchObject({ lclty: 'Chennai', wrklclty: 'Chennai' });
});

test('a service customer changes the e-mail address, and hides the number', async ({ page, world }) => {
  const [customer] = world.people.serviceCustomers;
  // A second customer who already has the address, so that the server has a reason to refuse it
  // later.
  world.people.serviceCustomers.push({ ...customer, srvccusid: '2', cusemail: 'taken@example.com' });
  await signIn(page, world, 'serviceCustomer', '/profile');
  const notice = page.getByText('we have sent a link please click on the link to activate');
  await expect(row(page, 'Mail ID')).toContainText('joseph@example.com');
  await expect(notice).toHaveCount(0);

  // This address has 51 characters, 31 before the @ and 19 after it, so it is one too long.
  await changeText(page, 'Mail ID', 'joseph.mathew.of.mylapore.north@students.example.in');
  await expectToast(page, 'Please check Customer Email-ID ');
  await expect(page.getByText("E-Mail Id can't be more than 50 characters.")).toBeVisible();
  await textField(page, 'Mail ID').fill('taken@example.com');
  await button(page, 'Save Mail ID').click();
  const question = page.getByRole('alertdialog').filter({ hasText: 'Email Changed' });
  await expect(question).toContainText('Please verify your changed Email "taken@example.com"');
  // Closing the question without an answer counts as no consent: the field stays open and the
  // server still has the old address.
  await page.locator('ion-alert ion-backdrop').click({ position: { x: 5, y: 5 } });
  await expect(question).toHaveCount(0);
  await expect(textField(page, 'Mail ID')).toBeVisible();
  expect(customer.cusemail).toBe('joseph@example.com');
  await button(page, 'Save Mail ID').click();
  await closeAlert(page, 'Email Changed');
  // Consent alone isn't enough. Only now does the server get the address, and it refuses one that
  // belongs to somebody else.
  await expectToast(page, "'taken@example.com' this Email was already registered with us");
  await textField(page, 'Mail ID').fill('joseph.mathew@students.example.in');
  await button(page, 'Save Mail ID').click();
  await closeAlert(page, 'Email Changed');
  await expectToast(page, saved);

  await tapTwice(button(page, 'Hide'));
  // A double tap must open one question only. With two of them the locator would match twice, and
  // the check would fail.
  await expect(page.getByRole('alertdialog')).toContainText('not be Visible to Service professional until');
  await button(page, 'Yes').click();
  await closeAlert(page, 'Your Mobile Number not Visible to Service professional!!');
  await expect(button(page, 'Visible')).toBeVisible();

  await page.reload();
  await expect(row(page, 'Mail ID')).toContainText('joseph.mathew@students.example.in');
  await expect(notice).toBeVisible();
  // `customer` is the very record that the server uses, so this has the effect of a confirmed
  // address on the next load.
  customer.verified = true;
  await page.reload();
  // Waits until the profile is there. On a page that is still empty, the count of zero below would
  // hold too early.
  await expect(button(page, 'Visible')).toBeVisible();
  await expect(notice).toHaveCount(0);
  // The button shows what the server answers, and not what was asked for.
  await answerWith(page, 'srvccusproupd', { userData: { phnvsbl: 0 } });
  // The user asks to be visible, but the prepared answer says 0. So the message and the button are
  // those of a hidden number.
  await button(page, 'Visible').click();
  await button(page, 'Yes').click();
  await closeAlert(page, 'Your Mobile Number not Visible to Service professional!!');
  await expect(button(page, 'Visible')).toBeVisible();
});

test('an event user who registered with a name only completes the profile and creates an event', async ({
  page,
  world,
}) => {
  // Triples the time limit, as this test makes many saves in a row.
  test.slow();
  const nothing = { cusemail: null, prtcpntdbh: null, prtcpntgndr: null, prtcpntocptn: null, qulfctn: null };
  // Takes the optional details out of the stored record before the sign-in, so the profile starts
  // with little more than a name.
  Object.assign(world.people.eventUsers[0], nothing, { verified: false });
  await signIn(page, world, 'eventUser');
  await button(page, 'Create Event').click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await page.goto('/profile');

  await button(page, 'Edit Date of Birth').click();
  // Saving the row without having chosen a date just closes it. For a blood user, whose date is
  // required, the same step is refused.
  await button(page, 'Save Date of Birth').click();
  await expect(button(page, 'Edit Date of Birth')).toBeVisible();
  await changeBirthday(page);
  await changeAnswer(page, 'Gender', 'Transgender');
  await changeAnswer(page, 'Occupation', 'Self-Employed');
  await changeText(page, 'Name of the Organization', 'Kolam Studio');
  await expectToast(page, saved);

  // The next save also sends new entries to the lists of the server, and repeats this only if it failed.
  const qualifications = recordSent(page, 'addqulfctn');
  const needs = recordSent(page, 'adddsblts');
  // Loses the first call only. The repeated one gets through, as the list of the server shows in
  // the end.
  await loseCall(page, 'adddsblts');
  await button(page, 'Edit Educational Qualification').click();
  await add(page, 'Educational Qualification', 'Diploma in Kolam');
  // Opened while the row above is still open with a new entry, so both entries wait when the first
  // save is made.
  await button(page, 'Edit Differently - able as').click();
  await add(page, 'Differently - able as', 'Epilepsy');
  await button(page, 'Save Educational Qualification').click();
  await expectToast(page, saved);
  await button(page, 'Save Differently - able as').click();
  await expectToast(page, saved);
  await changeText(page, 'Website Link', 'kolam.example');
  await expectToast(page, saved);
  expect(qualifications).toEqual([{ dgr: 'Diploma in Kolam' }]);
  // Three saves follow the new entries. The qualification arrives at once and is sent one time.
  // The special need is lost, sent again by a later save, and not sent a third time.
  expect(needs).toEqual([{ dsblts: 'Epilepsy' }, { dsblts: 'Epilepsy' }]);
  expect(world.lists.specialNeeds).toContain('Epilepsy');

  await page.reload();
  const values = ['Anita Desai', 'Transgender', '01-Jan-2000', 'Self-Employed', 'Kolam Studio'];
  for (const value of [...values, 'kolam.example', 'Diploma in Kolam', 'Epilepsy']) {
    await expect(page.getByText(value, { exact: true })).toBeVisible();
  }
  await page.goto('/tabs/tab1');
  // The same button that led to an alert at the start now opens the next page, since the profile
  // is complete.
  await button(page, 'Create Event').click();
  await expect(page).toHaveURL(/\/reqall/);
});

/**
 * Each entry holds the label of a row, a value that is refused, the toast for it and a value that
 * is accepted. The name has to stay first, because the test takes the accepted value of the first
 * entry for its check of the stored sign-in. `as const` keeps the entries as tuples, so that
 * taking them apart gives plain strings.
 */
const typed = {
  eventUser: [
    ['Name', 'Anita 2', 'Please check Name ', 'Anita D.Rao'],
    ['LinkedIn Link', 'kolam', 'Please check Linkedin Profile Link ', 'linkedin.com/in/kolam'],
    ['Website Link', 'kolam', 'Please check Website Link ', 'https://kolam.example'],
  ],
  bloodUser: [
    ['Name', 'Imran 2', 'Please check Name ', 'Imran A.Khan'],
    ['LinkedIn Link', 'imran', 'Please check Linkedin Profile Link ', 'linkedin.com/in/imran'],
    ['Facebook Link', 'imran', 'Please check Facebook Profile Link ', 'https://facebook.com/imran?ref=1'],
    ['Instagram ID', 'imran', 'Please check Instagram Profile Link ', 'instagram.com/imran'],
  ],
} as const;

for (const kind of ['eventUser', 'bloodUser'] as const) {
  test(`text rows of the ${kind} refuse wrong values, and show the saved ones after a reload`, async ({
    page,
    world,
  }) => {
    await signIn(page, world, kind, '/profile');
    for (const [label, wrong, refusal, right] of typed[kind]) {
      await changeText(page, label, wrong);
      await expectToast(page, refusal);
      // The refused row is still open, so the field is filled again without a tap on the pencil.
      await textField(page, label).fill(right);
      await button(page, `Save ${label}`).click();
      await expectToast(page, saved);
    }
    // The stored sign-in has the new name, because messages to others use it.
    const [[, , , name]] = typed[kind];
    // Checked before the reload, so the new name must have been stored by the save itself and not
    // by loading the profile again.
    expect(await page.evaluate(() => JSON.stringify(localStorage))).toContain(name);
    await page.reload();
    for (const [label, , , right] of typed[kind]) await expect(row(page, label)).toContainText(right);
  });
}

test("a blood user can change all rows and the address, and can't save required ones empty", async ({
  page,
  world,
}) => {
  // Empties the two required values. Otherwise the rows would open with valid ones and could be
  // saved.
  Object.assign(world.people.bloodUsers[0], { cusdbh: '', bldgrup: '' });
  await signIn(page, world, 'bloodUser', '/profile');
  // Required rows can't be saved empty.
  for (const [label, refusal] of [
    ['Date of Birth', ' Please check Date Of Birth'],
    ['Blood Group', ' Please check Blood Group'],
  ]) {
    await button(page, `Edit ${label}`).click();
    await button(page, `Save ${label}`).click();
    await expectToast(page, refusal);
    await expect(button(page, `Save ${label}`)).toBeVisible();
  }
  // Both rows are still open after the refusals. The reload closes them, so that the helpers can
  // start with the pencil.
  await page.reload();
  await changeBirthday(page);
  await changeAnswer(page, 'Blood Group', 'AB-');
  await changeAnswer(page, 'Gender', 'Male');
  await changeAnswer(page, 'Occupation', 'Employed');
  await changeText(page, 'Name of the Organization', 'Southern Railway');
  await expectToast(page, saved);
  await changeAnswer(page, 'Occupation', 'Student');
  // Only some occupations have an organization. With "Student" the row goes, although it was
  // filled in a moment ago.
  await expect(row(page, 'Name of the Organization')).toHaveCount(0);
  await changeText(page, 'Name', '');
  await expectToast(page, 'Please check Name ');
  await expect(page.getByText('Name should NOT be Empty.')).toBeVisible();
  // The e-mail address may be empty, unlike the name before it.
  await changeText(page, 'Email', '');
  await expectToast(page, saved);

  // The address was opened by mistake: nothing is saved, and no toast says so.
  await button(page, 'Edit Address').click();
  await button(page, 'Save Address').click();
  // Wait for this text first: it shows that the row has closed, and only then does the missing
  // toast mean something.
  await expect(page.getByText('Home Address Not Yet Mentioned.')).toBeVisible();
  await expect(page.getByText(saved)).toHaveCount(0);
  await button(page, 'Edit Address').click();
  await pinAddress(page, 'Pin Your Location Here');
  await textField(page, 'Flat/Door No.').fill('3C');
  await button(page, 'Save Address').click();
  await expectToast(page, saved);
  // The next save gets no answer, so the app can't know whether it was stored. It says so and
  // keeps the typed value for another try.
  await loseCall(page, 'bldprof');
  await button(page, 'Edit Address').click();
  await textField(page, 'Flat/Door No.').fill('4D');
  await button(page, 'Save Address').click();
  await expectToast(page, 'It may be saved already. You can save it again.');
  await expect(textField(page, 'Flat/Door No.')).toHaveValue('4D');
  await page.reload();
  // The lost save never reached the server: after the reload the flat is 3C again and not 4D.
  await expect(fixedPart(page, 'Flat/Door No.')).toContainText('3C');
  for (const value of ['01-Jan-2000', 'AB-', 'Male', 'Student']) {
    await expect(page.getByText(value, { exact: true })).toBeVisible();
  }
  expect(world.people.bloodUsers[0]).toMatchObject({ cusemail: '', lclty: 'Chennai' });
  // Without a second argument the comparison uses two decimals, so the latitude may be off by less
  // than 0.005.
  expect(world.people.bloodUsers[0].cushlat).toBeCloseTo(13.0827);
});

test('the buttons of an open row show their pictures without a connection', async ({
  page,
  context,
  world,
}) => {
  await signIn(page, world, 'shopper', '/profile');
  await expect(row(page, 'Name')).toBeVisible();
  // The pictures must be loaded before the connection goes. At this moment the page shows the
  // closed rows only, so those of the open rows have to be fetched ahead of their use.
  await page.waitForFunction(() => [...document.images].every(({ complete }) => complete));
  await context.setOffline(true);
  await button(page, 'Edit Name').click();
  await button(page, 'Edit Address').click();
  for (const [name, picture] of [
    ['Save Name', 'save.png'],
    ['Save Address', 'save.png'],
    ['Pin Your Location Here', 'gps.png'],
  ]) {
    const image = button(page, name).locator('img');
    // A picture that failed to load has a width of 0, while its `src` would still look right.
    const shows = (image: HTMLImageElement, picture: string) =>
      image.src.endsWith(picture) && image.naturalWidth > 0;
    // Asked repeatedly, because an image may need a moment until it is decoded after its row has
    // opened.
    await expect.poll(() => image.evaluate(shows, picture)).toBe(true);
  }
});

// Leaves several parts of the page half edited, visits the page of a degree and comes back while
// the server is slow. The typed values must survive the late answer, and the question must come
// even before it.
test('back asks as long as a row is open, and nothing that is typed there gets lost', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'student', '/profile');
  const leaving = page.getByRole('alertdialog', { name: 'Confirm Back' });
  const marks = page.locator('app-school-card').last();
  await button(page, 'Edit Name').click();
  await textField(page, 'Name').fill('Half Typed');
  await button(page, 'Edit Known Language').click();
  await add(page, 'Language', 'Badaga');
  await button(page, 'Edit Backlog Details').click();
  await answer(page, 'Cleared Exams in First Attempt from 10th', 'Yes');
  await marks.getByRole('button', { name: 'Edit Percentage' }).click();
  await textField(page, 'Percentage, decimals').fill('7');
  await button(page, 'Edit Address').click();
  await pinAddress(page, 'Pin Your Location Here');
  // On the way back from a degree the server is slow.
  await button(page, 'Edit UG (Current Degree) Details').click();
  await expect(page).toHaveURL(/\/prfdt/);
  // Set up while the degree page is open, so that it catches the request which the profile makes
  // on the return.
  const tell = await holdAnswer(page, 'stntsdataqlfn');
  await page.goBack();
  await expect(page.locator('app-prfdt')).toHaveCount(0);
  // The second step back comes while the data is still held. The app must already know by then
  // that rows are open.
  await page.goBack();
  await expect(leaving).toContainText('You have not saved everything yet.');
  await button(page, 'Stay').click();
  await expect(leaving).toHaveCount(0);
  // Releases the answer. The checks after it show that the data from the server doesn't replace
  // what was typed.
  await tell();
  await expect(textField(page, 'Name')).toHaveValue('Half Typed');
  await expect(row(page, 'Known Language')).toContainText('Badaga');
  await expect(page.locator('app-backlog-card')).toContainText('Yes');
  await expect(textField(page, 'Percentage, decimals')).toHaveValue('7');
  await expect(fixedPart(page, 'City/Village')).toContainText('Chennai');

  await page.goBack();
  await button(page, 'Leave').click();
  // After "Leave" the step back is carried out, and nothing asks again.
  await expect(page).toHaveURL('/tabs/tab1');
});

for (const kind of ['eventUser', 'bloodUser'] as const) {
  test(`back asks the ${kind} about no row that is gone`, async ({ page, world }) => {
    await signIn(page, world, kind, '/profile');
    await changeAnswer(page, 'Occupation', 'Employed');
    await button(page, 'Edit Name of the Organization').click();
    // The row of the organization is open when "Student" removes it. If it still counted as open,
    // going back would bring a question about a row that the user can't see.
    await changeAnswer(page, 'Occupation', 'Student');
    await page.goBack();
    await expect(page).toHaveURL('/tabs/tab1');
  });
}

test('an account is deleted with the right word only, and nothing of it stays on the phone', async ({
  page,
  context,
  world,
}) => {
  await signIn(page, world, 'bloodUser', '/profile');
  const confirm = async (word: string) => {
    await page.getByPlaceholder('DELETE').fill(word);
    await button(page, 'Yes').click();
  };
  const deletion = button(page, 'Delete this Account');

  await deletion.click();
  // Neither another case nor a blank at the end is accepted. The dialog stays open after a wrong
  // word, so `confirm` can simply fill it again.
  for (const word of ['delete', 'DELETE ']) {
    await confirm(word);
    await expectToast(page, 'Please enter DELETE');
  }
  expect(world.people.bloodUsers).toHaveLength(1);
  // The app takes a status of 201 in the answer for a failure and closes the dialog, which is why
  // the deletion is started anew below.
  await answerWith(page, 'deleteac', { status: 201 });
  await confirm('DELETE');
  await expectToast(page, failed);
  await deletion.click();

  // The connection breaks right after the answer.
  await page.route('**/deleteac', async (route) => {
    // The request is really carried out first, so the account is gone on the server. Then the
    // answer is passed on and the connection cut: signing out must work without another call.
    const response = await route.fetch();
    await route.fulfill({ response });
    await context.setOffline(true);
  });
  await confirm('DELETE');
  await expect(page).toHaveURL(/\/frnt$/);
  expect(world.people.bloodUsers).toHaveLength(0);
  // The whole storage is read as one string, so a remainder is found under whatever key it lies.
  const kept = await page.evaluate(() => JSON.stringify(localStorage));
  expect(kept).not.toContain('9000000004');
  expect(kept).not.toContain('ctgryDetails');
});

test('without a sign-in there is no profile, and a profile that fails to load can be asked for again', async ({
  page,
  world,
}) => {
  await page.goto('/profile');
  await expect(page).toHaveURL(/\/frnt$/);
  // Arranged before the sign-in, which opens the profile and so makes the call. Only the first
  // call is lost, and "Try Again" succeeds.
  await loseCall(page, 'evntdetails');
  await signIn(page, world, 'eventUser', '/profile');
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  await button(page, 'Try Again').click();
  await expect(row(page, 'Name')).toContainText('Anita Desai');
});
