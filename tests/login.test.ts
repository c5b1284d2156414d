/*
 * Covers the login page up to the point where the code has been sent. The address carries the
 * category in ctgrys, and for category 2 the user also has to choose a role. The tests type a
 * number, ask for the code, and then look at the message, the request or the next address. World
 * holds the known people and the codes sent, so a test can also tell what reached the server.
 */
import type { Page } from '@playwright/test';
import { answerWith, holdCall, refuse } from './calls';
import { chooseFrom, expect, expectToast, loader, outwaitLoader, test } from './fixture';
import { textField } from './forms';

const number = (page: Page) => textField(page, 'Enter The Mobile Number');
const getOtp = (page: Page) => page.getByRole('button', { name: 'Get OTP' }).click();

async function chooseRole(page: Page, role: string): Promise<void> {
  // Matches only the beginning, so an entry may have more text after the role.
  await chooseFrom(page.locator('ion-select'), new RegExp(`^${role}`));
}

test('a wrong mobile number shows the message of the first rule that it breaks', async ({ page }) => {
  // Collects what is posted from before the first page on. The empty list at the end proves that
  // no wrong number was sent.
  const requests: string[] = [];
  page.on('request', (request) => request.method() === 'POST' && requests.push(request.url()));

  const empty = 'Mobile Number Should NOT be Empty';
  const symbols = 'Special Symbols are NOT Allowed';
  const length = 'Mobile Number Should be 10-Digit';
  // The two forms check in a different order. '98765432+' has nine characters and a symbol:
  // customers hear of the symbol first, colleges of the length. '987654321+' has ten characters,
  // so the symbol is the only fault, and both get the same message.
  const cases: [typed: string, customers: string, colleges: string][] = [
    ['', empty, empty],
    ['98765432+', symbols, length],
    ['987654321+', symbols, symbols],
    ['987654321', length, length],
    ['98765432101', length, length],
  ];
  await page.goto('/welcome;ctgrys=1');
  for (const [typed, text] of cases) {
    await number(page).fill(typed);
    await getOtp(page);
    await expectToast(page, text);
  }

  await page.goto('/welcome;ctgrys=2;stdctg=1');
  await getOtp(page);
  await expectToast(page, 'Please Select Login Category!!');
  await chooseRole(page, 'Student');
  for (const [typed, , text] of cases) {
    await number(page).fill(typed);
    await getOtp(page);
    await expectToast(page, text);
  }
  expect(requests).toEqual([]);
});

test('each category asks its own server for the code and hands over who signs in', async ({
  page,
  world,
}) => {
  // A student without a value for stdctg goes on with 1, while 3 is kept. For a placement official
  // it stays empty.
  const logins: [address: string, role: string, request: string, next: string][] = [
    ['ctgrys=1', '', '/api/sendotp', 'ctgrys=1;ppl='],
    ['ctgrys=2;stdctg=3', 'Student', '/mgsapi/regCheck', 'ctgrys=2;ppl=1;stdctg=3'],
    ['ctgrys=2;stdctg=', 'Student', '/mgsapi/regCheck', 'ctgrys=2;ppl=1;stdctg=1'],
    ['ctgrys=2;stdctg=', 'Placement Official', '/mgsapi/regCheck', 'ctgrys=2;ppl=2;stdctg='],
    ['ctgrys=3', '', '/vntapi/sendotp', 'ctgrys=3;ppl='],
    ['ctgrys=4', '', '/bldapi/sendotp', 'ctgrys=4'],
    ['ctgrys=5', '', '/srvcapi/sendotp', 'ctgrys=5'],
  ];
  for (const [index, [address, role, endpoint, next]] of logins.entries()) {
    // The index becomes the last digit, from 9876543210 to 9876543216. With a number of its own,
    // no line can pass because of a code that an earlier one got.
    const phone = `987654321${index}`;
    await page.goto(`/welcome;${address}`);
    if (role) await chooseRole(page, role);
    await number(page).fill(phone);
    const request = page.waitForRequest((sent) => sent.url().endsWith(endpoint));
    await getOtp(page);
    await request;
    await expect(page).toHaveURL(`/otpverify;phone=${phone};${next}`);
    await expectToast(page, 'OTP has been Sent to Your Mobile Number');
    expect(world.codeOf(phone)).toHaveLength(6);
  }
  await page.goBack();
  await expect(number(page)).toHaveValue('');
});

test('a pasted number counts with its ten digits, and Enter sends it', async ({ page }) => {
  // These have twelve and eleven digits, and the last ten count in both.
  for (const pasted of ['+91 98765 43210', '09876543210']) {
    await page.goto('/welcome;ctgrys=1');
    await number(page).fill(pasted);
    await expect(number(page)).toHaveValue('9876543210');
    await number(page).press('Enter');
    await expect(page).toHaveURL(/phone=9876543210;/);
  }
  // Enter goes through the same checks as the button. A missing role moves the focus to its field,
  // but doesn't open the choices.
  await page.goto('/welcome;ctgrys=1');
  await number(page).fill('98765432+');
  await number(page).press('Enter');
  await expectToast(page, 'Special Symbols are NOT Allowed');
  await page.goto('/welcome;ctgrys=2;stdctg=1');
  await number(page).fill('9876543210');
  await number(page).press('Enter');
  await expectToast(page, 'Please Select Login Category!!');
  await expect(page.getByRole('button', { name: /Login as/ })).toBeFocused();
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
});

test('a login that fails says why and keeps what was typed', async ({ page, context, world }) => {
  await page.goto('/welcome;ctgrys=2;stdctg=1');
  await chooseRole(page, 'Student');
  // The number belongs to an officer while the role is Student, and below it is the other way
  // round. The message names the role that the number really has.
  await number(page).fill(world.people.officers[0].plcphn);
  await getOtp(page);
  await expectToast(page, 'This Number Registered as Placement Official');

  await chooseRole(page, 'Placement Official');
  await number(page).fill(world.people.students[0].mgsphn);
  await getOtp(page);
  await expectToast(page, 'This Number Registered as Student');

  // Nothing is typed from here on, so the last check shows that the number outlives a refusal, a
  // server error and a lost connection.
  await refuse(page, 'regCheck');
  await getOtp(page);
  await expectToast(page, 'NOT Registered');

  await answerWith(page, 'regCheck', 500);
  await getOtp(page);
  await expectToast(page, 'Please Check Your Internet Connection');

  await context.setOffline(true);
  await getOtp(page);
  await expectToast(page, 'Please Check Your Internet Connection');
  await expect(loader(page)).toHaveCount(0);
  await expect(number(page)).toHaveValue(world.people.students[0].mgsphn);
});

test('two quick taps ask for one code, and nothing is sent that was given up', async ({ page, world }) => {
  // The clock has to be replaced before the page loads, so that the page's timers run on it.
  await page.clock.install();
  await page.goto('/welcome;ctgrys=1');
  const goOn = await holdCall(page, 'api/sendotp');
  await number(page).fill('9876543210');
  await getOtp(page);
  await outwaitLoader(page);
  await number(page).fill('9876543211');
  // The first request may go on only now, after the user has given it up and typed another number.
  // If it still reached the server, or if the second tap counted, there would be more than one
  // message below.
  await goOn();

  await page.getByRole('button', { name: 'Get OTP' }).dblclick();
  await expect(page).toHaveURL(/\/otpverify;phone=9876543211/);
  expect(world.messages.map(({ phone }) => phone)).toEqual(['9876543211']);
});
