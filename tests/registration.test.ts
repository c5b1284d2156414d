/*
 * Fills in the registration form in a browser page for several kinds of customer, chosen by the
 * parameter string given to openForm, and compares the outcome with the records in world.people. A
 * typical test enters wrong values first, waits for the toast that names the problem, corrects the
 * field and submits again, so the order of steps follows the order in which the form checks its
 * fields. Calls that are to be held, lost or watched are arranged before the action that sends
 * them.
 */
import type { Page } from '@playwright/test';
import { holdAnswer, loseAnswer, loseCall, nextSent } from './calls';
import { drop } from './dropping';
import { button, closeAlert, expect, expectToast, loader, setPace, test } from './fixture';
import { answer, fixedPart, openForm, pinAddress, textField } from './forms';

/**
 * The name matches as a substring in any case, and a click fails if several buttons fit, so the
 * page may show only one button with this word in its name.
 */
const submit = (page: Page) => page.getByRole('button', { name: 'Submit' }).click();

test('a shop customer registers with a pinned address', async ({ page, world }) => {
  await openForm(page, world, 'ctgrys=1;ppl=', '9100000001');
  // Both values are too short, yet the first toast speaks of the name alone: the form reports one
  // field per submit, and the name comes before the e-mail address.
  await textField(page, 'Full Name').fill('Al');
  await textField(page, 'E-mail ID').fill('al');
  await submit(page);
  await expectToast(page, 'Please check Name ');
  await expect(page.getByText("Name can't be less than 3 Characters.")).toBeVisible();
  await textField(page, 'Full Name').fill('Alia Khan');
  await submit(page);
  // The wrong field has the focus, is red, and says what is wrong.
  await expect(textField(page, 'E-mail ID')).toBeFocused();
  await expectToast(page, 'Please check E-Mail ID ');
  await expect(textField(page, 'E-mail ID')).toHaveAttribute('aria-invalid', 'true');
  // The value "al" breaks two rules at once, with 2 characters instead of at least 6 and no valid
  // address form, so both messages must be in the description, in this order.
  await expect(textField(page, 'E-mail ID')).toHaveAccessibleDescription(
    /less than 6 Characters.\s+Invalid Email Address./,
  );
  // The border colour is a custom property of the ion-input element, not of the text field inside
  // it, so the outer element is looked up through the inner one.
  await expect(page.locator('ion-input', { has: textField(page, 'E-mail ID') })).toHaveCSS(
    '--border-color',
    '#c62f3b',
  );
  await textField(page, 'E-mail ID').fill('alia@example.com');

  await pinAddress(page, 'Pin Your Location Here - Home');
  await expect(fixedPart(page, 'City/Village')).toContainText('Chennai');
  await textField(page, 'Flat/Door No').fill('12B');
  await button(page, 'Work').click();
  // Home and Work share the place on the form, so choosing Work removes the field for Home. The
  // value typed before must be back after the return to Home and the call of drop.
  await expect(textField(page, 'Flat/Door No')).toHaveCount(0);
  await button(page, 'Home').click();
  await drop(page);
  await expect(textField(page, 'Flat/Door No')).toHaveValue('12B');

  await submit(page);
  await expect(page.getByText('Thank you for New Registration')).toBeVisible();
  await expect(page.getByText('Please verify your registered Email "alia@example.com"')).toBeVisible();
  // A click lands in the centre by default, where the alert covers its backdrop, hence the
  // position near the corner. Closing the alert this way must leave the customer unregistered and
  // the form ready for another submit.
  await page.locator('ion-alert ion-backdrop').click({ position: { x: 5, y: 5 } });
  await expectToast(page, 'You are not registered yet. Please tap "Submit" again, and then "Ok".');
  await submit(page);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expectToast(page, 'Thank You for Registering with us.');
  await expect(page).toHaveURL(/\/tabs\/tab1$/);

  // The new record is taken to be the last one in the list.
  const customer = world.people.shoppers.at(-1)!;
  const { sbthrghfr, thrghfr, sbLclty, lclty, sbAdmnstrtvr, admnstrtvr, pstlCd, ctryNm } = customer;
  expect(customer).toMatchObject({
    cusphone: '9100000001',
    cusname: 'Alia Khan',
    sbthrghfr: '12B',
    lclty: 'Chennai',
  });
  // The expected address is built from the record's own eight parts, so this checks their order
  // and the separator without repeating what the map returned.
  expect(customer.cusaddress).toBe(
    [sbthrghfr, thrghfr, sbLclty, lclty, sbAdmnstrtvr, admnstrtvr, pstlCd, ctryNm].join(', '),
  );
  // With the default precision of two decimals, the latitude may differ by less than 0.005.
  expect(customer.cushlat).toBeCloseTo(13.0827);
  // Work was opened but never pinned, so its columns must hold empty strings, not null and not a
  // copy of the home address.
  expect(customer).toMatchObject({ cuswaddress: '', cuswlat: '', wrkctryNm: '' });
});

test('a service customer whose e-mail address is taken gives another one', async ({
  page,
  context,
  world,
}) => {
  // An init script runs before the page's own scripts, so it must be added before openForm loads
  // the page. The value 5 is for the tap below; after that, setPace is called again with 0.1.
  await page.addInitScript(setPace, 5);
  // On a small phone, the second tap of a double tap on "OTP Verify" hits "Submit".
  await page.setViewportSize({ width: 360, height: 560 });
  await openForm(page, world, 'ctgrys=5', '9100000005');
  const { x, y, width, height } = (await button(page, 'Submit').boundingBox())!;
  // A raw tap at the button's centre doesn't wait until the button is ready, as a locator's click
  // would, so it arrives as early as the second tap of a real double tap.
  await page.touchscreen.tap(x + width / 2, y + height / 2);
  await page.evaluate(setPace, 0.1);
  await textField(page, 'E-mail ID').fill('joseph@example.com');
  // The map button and the submit must both notice the missing connection. The e-mail address
  // stays in the form and is submitted unchanged once the connection is back.
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Pin Your Location Here - Home' }).click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await submit(page);
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);

  await submit(page);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expectToast(
    page,
    "'joseph@example.com' this Email was already registered with us, please try with another valid mail id!!!",
  );
  // Only the refused address is replaced. The next submit asks for confirmation of the new one, so
  // "Ok" is needed again.
  await textField(page, 'E-mail ID').fill('joe@example.com');
  await submit(page);
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expectToast(page, 'Thank You for Registering with us.');
  expect(world.people.serviceCustomers.at(-1)).toMatchObject({
    srvccusphn: '9100000005',
    cusemail: 'joe@example.com',
  });
});

test('a blood user must name a blood group and pin an address', async ({ page, world }) => {
  // The first call for the blood groups is still pending, so the form sends its own.
  const firstAnswer = await holdAnswer(page, 'bldapi/bldctglst');
  await openForm(page, world, 'ctgrys=4', '9100000004');
  await expect(page.locator('.error')).toHaveCount(0);
  await submit(page);
  await expectToast(page, 'Please Select Blood Group ');
  // An array must match the number of elements and their order, so exactly these two errors may be
  // shown.
  await expect(page.locator('.error')).toHaveText([
    'Your Blood Group is Required.',
    'Please Locate Your Address.',
  ]);
  // The option appears while the first answer is still held back, so it comes from the form's own
  // call. The late answer is let through only afterwards, and must not disturb the list from which
  // "O-" is chosen.
  await expect(page.locator('ion-select-option', { hasText: 'O-' })).toHaveCount(1);
  await firstAnswer();
  await answer(page, 'Blood Group', 'O-');
  await textField(page, 'LinkedIn Link').fill('linkedin');
  await submit(page);
  await expectToast(page, 'Please provide the link with http/https Prefix');
  // The link as LinkedIn copies it.
  const linkedin = 'https://www.linkedin.com/in/asha-devi-1234567';
  await textField(page, 'LinkedIn Link').fill(`${linkedin}?utm_source=share&utm_campaign=share_via`);
  // The field drops the query string, from the question mark on, and the short link is also what
  // the record must hold at the end.
  await expect(textField(page, 'LinkedIn Link')).toHaveValue(linkedin);
  await submit(page);
  await expectToast(page, 'Please Locate Your Address');

  await answer(page, 'Occupation', 'Employed');
  await textField(page, 'Name of the Organization').fill('Southern Railway');
  await pinAddress(page, 'YOUR ADDRESS');
  // Pinning the address clears the last error at once, without another submit.
  await expect(page.locator('.error')).toHaveCount(0);
  await submit(page);
  await expectToast(page, 'Thank You for Registering with us.');
  // Questions left open are stored as null, and a chosen occupation as its code: "Employed"
  // becomes "emp".
  expect(world.people.bloodUsers.at(-1)).toMatchObject({
    cusphone: '9100000004',
    cusname: null,
    cusemail: null,
    cusdbh: null,
    cusgndr: null,
    cusocptn: 'emp',
    nmorg: 'Southern Railway',
    bldgrup: 'O-',
    lnkdyn: linkedin,
    lclty: 'Chennai',
  });
});

test('a blood user registers though the groups came late and the map knows no address', async ({
  page,
  world,
}) => {
  await page.addInitScript(() => {
    // This function runs in the browser and can't reach the test's variables, so it leaves a mark
    // on the page's global object.
    const geocode = () => {
      Object.assign(globalThis, { asked: true });
      return 'ZERO_RESULTS';
    };
    Object.assign(globalThis, { keluMaps: { geocode } });
  });
  // With the first call lost, "O-" can appear only if the groups are requested again.
  await loseCall(page, 'bldapi/bldctglst');
  await openForm(page, world, 'ctgrys=4', '9100000004');
  await expect(page.locator('ion-select-option', { hasText: 'O-' })).toHaveCount(1);
  await answer(page, 'Blood Group', 'O-');
  await page.getByRole('button', { name: 'YOUR ADDRESS' }).click();
  // Waiting for the loader's absence alone could succeed before the lookup has even begun, so the
  // mark left by geocode is awaited first.
  await page.waitForFunction(() => 'asked' in globalThis);
  await expect(loader(page)).toHaveCount(0);
  await page.getByRole('button', { name: 'Get Address' }).click();
  await page.getByRole('button', { name: 'OK' }).click();
  const parts = ['12B', 'Lake Road', 'Tambaram', 'Chennai', 'Chengalpattu', 'Tamil Nadu', '600045', 'India'];
  const fields = page.locator('app-address-fields').getByRole('textbox');
  // The fields are filled by position, so a missing or additional field must be noticed before the
  // parts go into the wrong places.
  await expect(fields).toHaveCount(parts.length);
  for (const [index, part] of parts.entries()) await fields.nth(index).fill(part);
  await submit(page);
  await expectToast(page, 'Thank You for Registering with us.');
  // The position is stored even though the lookup found no address, and the address is the typed
  // parts joined by commas.
  expect(world.people.bloodUsers.at(-1)).toMatchObject({
    cusaddress: parts.join(', '),
    cushlat: expect.closeTo(13.0827),
  });
});

test('an event user chooses from lists and adds to them', async ({ page, world }) => {
  // A list that failed to load is requested again when its field is opened.
  await loseCall(page, 'qulfctndtl');
  await openForm(page, world, 'ctgrys=3;ppl=', '9100000003');
  await textField(page, 'Full Name').fill('Meera Nair');
  await answer(page, 'Gender', 'Female');

  await page.getByRole('button', { name: 'Date of Birth' }).click();
  // The date picker's preset date is accepted, which is why the record is checked only for the
  // form of a date.
  await page.getByRole('button', { name: 'OK' }).click();

  await page.getByRole('button', { name: 'Educational Qualification' }).click();
  await page.getByRole('button', { name: 'Add' }).click();
  const name = textField(page, 'Educational Qualification');
  const insert = page.getByRole('button', { name: 'Insert' });
  await name.fill('Class 12');
  await insert.click();
  await expectToast(page, 'Please check Educational Qualification');
  await expect(page.getByText('Numbers are NOT Allowed.')).toBeVisible();
  // Lower case and a trailing space must not make an existing entry count as new.
  await name.fill(`${world.lists.qualifications[0].toLowerCase()} `);
  await insert.click();
  await expectToast(page, 'Educational Qualification Already Exist');
  await name.fill('B.Arch.');
  await insert.click();
  // An inserted entry is also selected at once, without a second visit to the list.
  await expect(page.getByRole('button', { name: 'Educational Qualification' })).toHaveText('B.Arch.');

  await page.getByRole('button', { name: 'Differently - able as' }).click();
  await page.getByRole('button', { name: 'Low Vision' }).click();

  await submit(page);
  await expectToast(page, 'Thank You for Registering with us.');
  expect(world.people.eventUsers.at(-1)).toMatchObject({
    cusphone: '9100000003',
    cusname: 'Meera Nair',
    cusemail: null,
    prtcpntgndr: 'Female',
    prtcpntdbh: expect.stringMatching(/^\d{4}-\d\d-\d\d$/),
    prtcpntocptn: null,
    qulfctn: 'B.Arch.',
    dffrntlyabld: 'Low Vision',
  });
  expect(world.lists.qualifications).toContain('B.Arch.');
});

test('a refused code can be corrected in the form', async ({ page, world }) => {
  // The clock is installed before the page loads, so that the 30 seconds before "Re-Send OTP" can
  // be skipped below instead of waited for.
  await page.clock.install();
  await openForm(page, world, 'ctgrys=1', '9100000001');
  await textField(page, 'Full Name').fill('Alia Khan');
  await expect(textField(page, 'Enter The Verify OTP')).toHaveCount(0);
  // Another phone has requested a code for the same number, so the first code is void.
  world.sendCode('9100000001', '');
  await submit(page);
  await expect(page.locator('ion-toast')).toContainText('Something Went Wrong!!! Please Try Again!!!');
  await expect(page.getByText('This OTP may be wrong, or it was used already.')).toBeVisible();

  await page.clock.runFor(30_000);
  await page.getByRole('button', { name: 'Re-Send OTP' }).click();
  await expectToast(page, 'OTP has been Sent to Your Mobile Number');
  // A new code empties the field, so the refused one can't be submitted again by mistake.
  await expect(textField(page, 'Enter The Verify OTP')).toHaveValue('');
  await textField(page, 'Enter The Verify OTP').fill(world.codeOf('9100000001'));
  await page.clock.runFor(1000);
  await submit(page);
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
  expect(world.people.shoppers.at(-1)).toMatchObject({ cusphone: '9100000001', cusname: 'Alia Khan' });
});

// Both cases take the same steps. The last column is the part of the sign-in request that is
// checked: null for the event user's e-mail address, but the full name and address for the service
// customer.
for (const [kind, base, parameters, phone, mail, proof] of [
  [
    'event user',
    'vntapi/otpverify',
    'ctgrys=3;ppl=',
    '9100000009',
    'Email ID',
    { cusemail: null, nwrgstrt: false },
  ],
  [
    'a service customer',
    'srvcapi/userReg',
    'ctgrys=5',
    '9100000005',
    'E-mail ID',
    { cusname: 'Meera Nair', cusemail: 'meera@example.com' },
  ],
] as const) {
  test(`the registration of ${kind} whose answer was lost goes on with a new code`, async ({
    page,
    world,
  }) => {
    await page.clock.install();
    await openForm(page, world, parameters, phone);
    await textField(page, 'Full Name').fill('Meera Nair');
    await textField(page, mail).fill('meera@example.com');
    // The registration itself is saved and only its answer is lost, so a repeated registration
    // would create a second person.
    await loseAnswer(page, base);
    // The last part of the path is exchanged, so "vntapi/otpverify" gives "vntapi/sendotp". With
    // that call lost as well, the new code must be requested by hand.
    await loseCall(page, base.replace(/\w+$/, 'sendotp'));
    await submit(page);
    await button(page, 'Ok').click();
    await closeAlert(page, 'Your earlier entry was saved');
    await page.clock.runFor(30_000);
    await button(page, 'Re-Send OTP').click();
    await expectToast(page, 'OTP has been Sent to Your Mobile Number');
    await textField(page, 'Enter The Verify OTP').fill(world.codeOf(phone));
    // The watch starts before the click, as the request could otherwise be gone before anyone
    // looks for it.
    const login = nextSent(page, base);
    await button(page, 'Login').click();
    // Service customers are reminded of their e-mail address at every sign-in.
    if (base.startsWith('srvcapi')) await button(page, 'Ok').click();
    expect(await login).toMatchObject(proof);
    await expect(page).toHaveURL(/\/tabs\/tab1$/);
    const { eventUsers, serviceCustomers } = world.people;
    // Both lists are searched, so a duplicate in either would make two.
    const people = [...eventUsers, ...serviceCustomers].filter(({ cusname }) => cusname === 'Meera Nair');
    expect(people).toHaveLength(1);
    // The two kinds of record name their phone column differently, cusphone and srvccusphn, so the
    // number is looked for among all values.
    expect(Object.values(people[0])).toContain(phone);
  });
}
