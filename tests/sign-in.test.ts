/*
 * Signs users in with a one-time password and checks what the page shows, what the browser stores
 * and what the app sends, also if a call is refused, lost, held or too late. A test gets its code
 * in one of two ways: `open` goes through the login page, while `world.sendCode` makes a code
 * directly and the test starts at `/otpverify`. In both cases `world.codeOf` tells the right code.
 * That page first looks up whether the number has an account, and this decides between login and
 * registration. Calls are intercepted before the step that sends them.
 */
import type { Page } from '@playwright/test';
import { holdAnswer, holdCall, loseAnswer, loseCall, neverAnswer, nextSent, recordSent } from './calls';
import { button, expect, expectToast, loader, outwaitLoader, signIn, test } from './fixture';
import { textField } from './forms';

const failure = 'Something Went Wrong!!! Please Try Again!!!';
const offline = 'Please Check Your Internet Connection';

const code = (page: Page) => textField(page, 'Enter The Verify OTP');
const login = (page: Page) => page.getByRole('button', { name: 'Login' });
/**
 * The button is called "Login" once an account was found for the number. Before that, and for new
 * numbers, it has this name. A plain string ignores case, so it also matches the officers' "OTP
 * verify".
 */
const confirm = (page: Page) => page.getByRole('button', { name: 'OTP Verify' });

/** Logs in with a mobile number, up to the page for the one-time password. */
async function open(page: Page, address: string, phone: string): Promise<void> {
  await page.goto(`/welcome;${address}`);
  await textField(page, 'Enter The Mobile Number').fill(phone);
  await page.getByRole('button', { name: 'Get OTP' }).click();
  // The toast shows that the server has answered, so the code exists and `world.codeOf` may be
  // used as soon as this returns.
  await expectToast(page, 'OTP has been Sent to Your Mobile Number');
}

/**
 * `marker` lists the expected `ctgrys`, `ppl` and `stdctg` in `ctgryDetails`. A parameter that is
 * empty in the address is stored as an empty text and a missing one as null: `ctgrys=1;ppl=` gives
 * '1', '' and null.
 */
const users = [
  {
    who: 'a shop customer',
    address: 'ctgrys=1;ppl=',
    phone: '9000000001',
    key: 'userData',
    marker: ['1', '', null],
  },
  {
    who: 'a service customer',
    address: 'ctgrys=5',
    phone: '9000000005',
    key: 'serviceData',
    marker: ['5', null, null],
  },
  {
    who: 'an event user',
    address: 'ctgrys=3;ppl=',
    phone: '9000000003',
    key: 'vntuserData',
    marker: ['3', '', null],
  },
  {
    who: 'a blood user',
    address: 'ctgrys=4',
    phone: '9000000004',
    key: 'blduserData',
    marker: ['4', null, null],
  },
  {
    who: 'a student',
    address: 'ctgrys=2;ppl=1;stdctg=1',
    phone: '9000000002',
    key: 'mgsstdntsData',
    marker: ['2', '1', '1'],
  },
  {
    who: 'a placement officer',
    address: 'ctgrys=2;ppl=2;stdctg=',
    phone: '9000000006',
    key: 'plcmntoffcrsData',
    marker: ['2', '2', ''],
  },
];

for (const { who, address, phone, key, marker } of users) {
  test(`${who} signs in with the code, and only with the right one`, async ({ page, world }) => {
    world.sendCode(phone, '');
    await page.goto(`/otpverify;phone=${phone};${address}`);
    // Picks a code that is wrong for certain: 111111, unless that happens to be the right one, and
    // then 222222.
    await code(page).fill(world.codeOf(phone) === '111111' ? '222222' : '111111');
    await login(page).click();
    // Service customers are reminded of their e-mail address at every sign-in.
    const reminder = page.getByRole('button', { name: 'Ok', exact: true });
    // The reminder stands between the tap and the call, so it has to be answered at the wrong code
    // and again at the right one.
    if (key === 'serviceData') await reminder.click();
    await expectToast(page, failure);
    // A refused code must not leave half a sign-in behind.
    expect(await page.evaluate(() => localStorage.getItem('ctgryDetails'))).toBeNull();

    await code(page).fill(world.codeOf(phone));
    await login(page).click();
    if (key === 'serviceData') await reminder.click();
    await expectToast(page, 'Logged in Successfully!!!');
    await expect(page).toHaveURL(/\/tabs\/tab1$/);
    // Reads both keys in one go. A key that isn't there comes out as null and fails the comparison
    // below.
    const stored = await page.evaluate(
      (key) => ['ctgryDetails', key].map((name) => JSON.parse(localStorage.getItem(name) ?? 'null')),
      key,
    );
    const [ctgrys, ppl, stdctg] = marker;
    // The number is stored as `mgsphn` for each category, not just for students. The record itself
    // is wrapped in `userData`, whatever the key is called.
    expect(stored).toEqual([{ ctgrys, ppl, mgsphn: phone, stdctg }, { userData: expect.anything() }]);
  });
}

test('other tabs start anew when the user has logged out, and only then', async ({
  page,
  context,
  world,
}) => {
  await signIn(page, world, 'eventUser', '/profile');
  // A second tab in the same context shares the storage with the first, as two tabs of one browser
  // do.
  const other = await context.newPage();
  await other.goto('/profile');
  await button(other, 'Edit Name').click();
  // Serves as a probe: a reload of this tab would lose the unsaved text.
  await textField(other, 'Name').fill('Half a na');
  await button(page, 'Edit Name').click();
  await textField(page, 'Name').fill('Meera Menon');
  await button(page, 'Save Name').click();
  await expectToast(page, 'Record Saved Successfully');
  // Saving a name changes the stored record, but that mustn't make the other tab start anew.
  await expect(textField(other, 'Name')).toHaveValue('Half a na');

  await page.goto('/tabs/tab1');
  await button(page, 'menu').click();
  await button(page, 'Log Out').click();
  await button(page, 'Yes').click();
  // Nobody touched the other tab: the logout in the first one sent it to the start.
  await expect(other).toHaveURL('/frnt');

  // A tab without a sign-in isn't reloaded, because somebody may be registering there.
  await other.goto('/welcome;ctgrys=1');
  await textField(other, 'Enter The Mobile Number').fill('91000');
  await open(page, 'ctgrys=4', '9000000004');
  await code(page).fill(world.codeOf('9000000004'));
  await login(page).click();
  await expect(page).toHaveURL('/tabs/tab1');
  await expect(textField(other, 'Enter The Mobile Number')).toHaveValue('91000');
});

test('an attempt that fails leaves the code and the button', async ({ page, context, world }) => {
  await open(page, 'ctgrys=1', '9000000001');
  await login(page).click();
  await expectToast(page, 'OTP should NOT be Empty');
  // The three refusals need no server: an empty field, a character that isn't a digit, and five
  // digits instead of six.
  await code(page).fill('12a');
  await login(page).click();
  await expectToast(page, 'Special Symbols are NOT Allowed');
  await code(page).fill('12345');
  await login(page).click();
  await expectToast(page, 'OTP Number should be 6-Digits');

  await code(page).fill(world.codeOf('9000000001'));
  await context.setOffline(true);
  await login(page).click();
  await expectToast(page, offline);
  await context.setOffline(false);

  // The call is lost on its way to the server, so the code isn't used up. That is why the last tap
  // succeeds with it, without filling in the field again.
  await loseCall(page, 'api/otpverify');
  await login(page).click();
  await expectToast(page, failure);
  await expect(loader(page)).toHaveCount(0);

  await login(page).click();
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
});

test('a code that is pasted in groups, or with its whole message, keeps its six digits, and Enter sends it', async ({
  page,
  world,
}) => {
  await open(page, 'ctgrys=1', '9000000001');
  await code(page).fill('1234+');
  await code(page).press('Enter');
  await expectToast(page, 'Special Symbols are NOT Allowed');
  // The field keeps its focus when it is emptied, so the text inserted next lands in it.
  await code(page).fill('');
  const digits = world.codeOf('9000000001');
  // Inserts the text in one piece, as a paste does. From 123456 it makes "123 456", and the blank
  // must disappear.
  await page.keyboard.insertText(`${digits.slice(0, 3)} ${digits.slice(3)}`);
  await expect(code(page)).toHaveValue(digits);
  // A seventh digit is dropped and doesn't push out one of the six.
  await page.keyboard.type('7');
  await expect(code(page)).toHaveValue(digits);
  await code(page).fill('');
  // The message has other digits around the code: ten in the phone number before it, and some in
  // its last line. The six in between have to be found.
  await page.keyboard.insertText(`Your OTP for 9000000001 is ${digits}. Do not share it.\nFA+9qCX12345`);
  await expect(code(page)).toHaveValue(digits);
  await code(page).press('Enter');
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
});

test('a code that is dictated keeps its six digits', async ({ page, context, world }) => {
  await open(page, 'ctgrys=1', '9000000001');
  // Playwright's keyboard can't leave a text unfinished, as dictation does. The DevTools protocol
  // of Chromium can.
  const keyboard = await context.newCDPSession(page);
  const digits = world.codeOf('9000000001');
  const text = `${digits.slice(0, 3)} ${digits.slice(3)}`;
  const dictate = async () => {
    await code(page).focus();
    // Dictation replaces the unfinished text by a longer one at each step: for 123456 it sends
    // "1", "12", "123", "123 " with the blank, and so on. The app mustn't disturb the text in the
    // meantime.
    for (let end = 1; end <= text.length; end++) {
      const typed = { text: text.slice(0, end), selectionStart: end, selectionEnd: end };
      await keyboard.send('Input.imeSetComposition', typed);
    }
  };
  await dictate();
  // In the first round, leaving the field ends the dictation. In the second, Enter comes while the
  // text is still unfinished and has to send the code all the same.
  await code(page).blur();
  await expect(code(page)).toHaveValue(digits);
  await code(page).fill('');
  await dictate();
  await page.keyboard.press('Enter');
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
});

test('a code whose answer was lost is used up, and another one can be asked for', async ({ page, world }) => {
  // The wait for a new code starts when the page opens, so the clock must be under control before
  // that.
  await page.clock.install();
  await open(page, 'ctgrys=1', '9000000001');
  await code(page).fill(world.codeOf('9000000001'));
  // Unlike `loseCall`, this lets the call reach the server, and just the answer is lost. The code
  // is used up without the app knowing.
  await loseAnswer(page, 'api/otpverify');
  // The first tap fails for want of an answer, the second because the code was used already. The
  // user sees the same toast both times, so the page needs the hint that is checked below.
  for (let times = 0; times < 2; times++) {
    await login(page).click();
    await expectToast(page, failure);
  }
  await expect(page.getByText('This OTP may be wrong, or it was used already.')).toBeVisible();
  await page.clock.runFor(30_000);
  await page.getByRole('button', { name: 'Re-Send OTP' }).click();
  // The old code is worthless now, so the field is emptied for the new one.
  await expect(code(page)).toHaveValue('');
  await code(page).fill(world.codeOf('9000000001'));
  await login(page).click();
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
});

test('a call that takes too long lets the user try again', async ({ page }) => {
  await page.clock.install();
  await page.goto('/otpverify;phone=9000000001;ctgrys=1;ppl=');
  await code(page).fill('123456');
  // Waits until the lookup of the number is over and its loader gone. The loader that is outwaited
  // below is then the one of the login.
  await expect(login(page)).toBeVisible();
  await expect(loader(page)).toHaveCount(0);
  await neverAnswer(page, 'api/otpverify');
  await login(page).click();
  await outwaitLoader(page);
  await expect(login(page)).toBeEnabled();
});

test('a service customer who dismisses the reminder can tap "Login" again', async ({ page, world }) => {
  await open(page, 'ctgrys=5', '9000000005');
  await code(page).fill(world.codeOf('9000000005'));
  await login(page).click();
  // Whoever has typed the number of somebody else learns no e-mail address.
  await expect(page.getByText('Please verify your registered Email "j…@example.com"')).toBeVisible();
  // Taps near the corner, because the alert covers the middle of the backdrop, where a click would
  // go by default.
  await page.locator('ion-alert ion-backdrop').click({ position: { x: 5, y: 5 } });
  // Dismissing the reminder doesn't count as "Ok": nothing is sent, and the toast tells how to go
  // on.
  await expectToast(page, 'You are not logged in yet. Please tap "Login" again, and then "Ok".');
  await login(page).click();
  await page.getByRole('button', { name: 'Ok', exact: true }).click();
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
});

test('students and placement officers are kept to their own role', async ({ page }) => {
  // In both cases the number belongs to the other role than the address says. The buttons differ
  // in their spelling, "Verify" and "verify", so the name is compared exactly.
  const cases: [address: string, phone: string, button: string, text: string][] = [
    [
      'ppl=1;stdctg=1',
      '9000000006',
      'OTP Verify',
      'Sorry This number already registered as Placement Officer',
    ],
    ['ppl=2;stdctg=', '9000000002', 'OTP verify', 'Sorry This number already registered as Student'],
  ];
  for (const [address, phone, button, text] of cases) {
    await page.goto(`/otpverify;phone=${phone};ctgrys=2;${address}`);
    // No code has been filled in, and yet the toast speaks of the role: that check comes before
    // the one for an empty field.
    await page.getByRole('button', { name: button, exact: true }).click();
    await expectToast(page, text);
  }
});

test("a student's kind counts, whichever tile led to the login, but no message names it", async ({
  page,
  world,
}) => {
  // `own` is the kind in the server's record, and the address says 2. A recorded 3 wins over it,
  // while an empty kind falls back to the 2.
  const cases: [own: string, stored: string][] = [
    ['3', '3'],
    // A record without a kind.
    ['', '2'],
  ];
  for (const [own, stored] of cases) {
    world.people.students[0].stdctg = own;
    // The code of the first round is used up by its login, so each round needs a new one.
    world.sendCode('9000000002', '');
    await page.goto('/otpverify;phone=9000000002;ctgrys=2;ppl=1;stdctg=2');
    await login(page).click();
    // The empty field and the wrong code bring the usual messages, which don't give away that the
    // kind in the address was wrong.
    await expectToast(page, 'OTP should NOT be Empty');
    await code(page).fill(world.codeOf('9000000002') === '111111' ? '222222' : '111111');
    await login(page).click();
    await expectToast(page, failure);
    await code(page).fill(world.codeOf('9000000002'));
    const sent = nextSent(page, 'mgstdntsrgs');
    await login(page).click();
    await expectToast(page, 'Logged in Successfully!!!');
    // The kind has to be right in the call as well as in the storage, which is read next.
    expect((await sent).stdctg).toBe(stored);
    const category = await page.evaluate(() => localStorage.getItem('ctgryDetails'));
    expect(JSON.parse(category!)).toMatchObject({ ctgrys: '2', ppl: '1', stdctg: stored });
  }
});

test('students and officers are looked up and signed in with their whole records', async ({
  page,
  world,
}) => {
  // Holds the last body sent to each endpoint, under the last part of its address. The officer's
  // calls further down therefore replace the student's.
  const sent: Record<string, Record<string, unknown>> = {};
  page.on('request', (request) => {
    if (request.method() === 'POST') sent[request.url().split('/').at(-1)!] = request.postDataJSON();
  });
  // Fields about which the app knows nothing still go along, some as an empty text, some as '0'
  // and some as the number 0. The comparison is strict about these types.
  const untold = { language: '', hstrybcklg: '', dplmdgrnm: 'Diploma', iti2: '0', prcntntrcv: 0, dgr2: 0 };

  world.sendCode('9000000002', '');
  await page.goto('/otpverify;phone=9000000002;ctgrys=2;ppl=1;stdctg=1');
  await code(page).fill(world.codeOf('9000000002'));
  await login(page).click();
  await expectToast(page, 'Logged in Successfully!!!');
  // The lookup for the other role sends just the number, whereas the one for the user's own role
  // sends a whole record with an empty code.
  expect(sent.plcmntffcr).toEqual({ plcphn: '9000000002' });
  expect(sent.stdnt).toMatchObject({ ...untold, mgsphn: '9000000002', stdctg: '1', code: '', prcnttill: '' });
  expect(sent.mgstdntsrgs).toMatchObject({ ...untold, code: expect.stringMatching(/^\d{6}$/) });
  // This field belongs to the lookup only; the login has to leave it out.
  expect(sent.mgstdntsrgs).not.toHaveProperty('prcnttill');

  // Somebody else signs in on the same phone.
  const stored = (key: string) => page.evaluate((key) => localStorage.getItem(key), key);
  world.sendCode('9000000006', '');
  await page.goto('/otpverify;phone=9000000006;ctgrys=2;ppl=2;stdctg=');
  await code(page).fill(world.codeOf('9000000006'));
  await login(page).click();
  await expectToast(page, 'Logged in Successfully!!!');
  // The roles are reversed now: the student lookup gets the bare number, and the officer's gets
  // the record.
  expect(sent.stdnt).toEqual({ mgsphn: '9000000006' });
  expect(sent.plcmntffcr).toMatchObject({ plcphn: '9000000006', clgnm: '', regdt: '', link: '' });
  // For an officer the login repeats the lookup's record and adds the code, with no other
  // difference.
  expect(sent.plcmntffcrrgs).toEqual({ ...sent.plcmntffcr, code: expect.stringMatching(/^\d{6}$/) });
  // The student who used the phone before must not remain in the storage next to the officer.
  expect(await stored('mgsstdntsData')).toBeNull();
});

test('a confirm waits until it is known whether the number has an account', async ({ page, world }) => {
  // The page looks the number up, and so does the tap.
  const answers = [await holdAnswer(page, 'mgsapi/plcmntffcr'), await holdAnswer(page, 'mgsapi/plcmntffcr')];
  world.sendCode('9000000006', '');
  await page.goto('/otpverify;phone=9000000006;ctgrys=2;ppl=2;stdctg=');
  await code(page).fill(world.codeOf('9000000006'));
  // The loader of a slow call hides the button from assistive technology, and so from `getByRole`.
  const verify = page.getByRole('button', { name: 'OTP verify', exact: true, includeHidden: true });
  await verify.click();
  // While the answer is awaited, a further tap can't start a second login.
  await expect(verify).toBeDisabled();
  // Both lookups have to be released, because each call of `holdAnswer` above holds one of them.
  for (const answer of answers) await answer();
  await expectToast(page, 'Logged in Successfully!!!');
});

test('a failed lookup is repeated, so that nobody with an account has to register', async ({
  page,
  world,
}) => {
  world.sendCode('9000000004', '');
  // The page looks the number up, and so does the tap, each with two tries.
  await loseCall(page, 'bldapi/blduser', 4);
  await page.goto('/otpverify;phone=9000000004;ctgrys=4');
  await code(page).fill(world.codeOf('9000000004'));
  await confirm(page).click();
  await expectToast(page, offline);
  // The failed lookup mustn't be taken for "no account", which would lead to the registration. The
  // page stays, with the code filled in.
  await expect(code(page)).toHaveValue(world.codeOf('9000000004'));
  await confirm(page).click();
  await expectToast(page, 'Logged in Successfully!!!');
});

test('a number of which the server knows no user is new, in whatever way it says so', async ({ page }) => {
  // Four ways to say that there is no user: an empty body, plain text, a server error and an empty
  // list.
  const answers = [{ body: '' }, { body: 'No such user' }, { status: 500 }, { json: { userData: [] } }];
  let answer: (typeof answers)[number] = answers[0];
  // The handler reads `answer` at the time of the call, so one route serves the whole loop. The
  // `$` keeps longer endpoints such as `plcmntffcrrgs` out.
  await page.route(/\/(user|vntuser|blduser|stdnt|plcmntffcr)$/, (route) => route.fulfill(answer));
  for (const [index, { address }] of users.entries()) {
    // There are six users and four answers, so the remainder starts over: the users at 4 and 5 get
    // the answers at 0 and 1.
    answer = answers[index % answers.length];
    await page.goto(`/otpverify;phone=9100000001;${address}`);
    await code(page).fill('123456');
    // Ignores case, because the label is spelt differently for officers.
    await page.getByRole('button', { name: /^OTP verify$/i }).click();
    await expect(page.getByText('Enter Details')).toBeVisible();
  }
});

test('a lookup for the other role that fails, or never ends, holds nobody up', async ({ page }) => {
  await page.clock.install();
  // For a number that signs in as an officer, this is the lookup for the other role. Its loss
  // mustn't keep "Login" from appearing.
  await loseCall(page, 'mgsapi/stdnt');
  await page.goto('/otpverify;phone=9000000006;ctgrys=2;ppl=2;stdctg=');
  await expect(login(page)).toBeVisible();

  await neverAnswer(page, 'mgsapi/plcmntffcr');
  await page.goto('/otpverify;phone=9000000002;ctgrys=2;ppl=1;stdctg=1');
  await code(page).fill('123456');
  // After this time the page stops waiting for the other role, although that call is still open.
  await page.clock.runFor(5000);
  await expect(login(page)).toBeVisible();

  // A late answer still shows that the number belongs to an officer.
  const answer = await holdAnswer(page, 'mgsapi/plcmntffcr');
  await page.goto('/otpverify;phone=9000000006;ctgrys=2;ppl=1;stdctg=1');
  await code(page).fill('123456');
  await page.clock.runFor(5000);
  // The page has gone on without the answer by now. When it arrives after all, it still has to
  // count at the next tap.
  await answer();
  await confirm(page).click();
  await expect(page.locator('ion-toast')).toContainText('already registered as Placement Officer');
});

test('after a lookup without an answer the next tap asks anew', async ({ page, world }) => {
  await page.clock.install();
  // After three calls without an answer the server can be reached again, which the second tap
  // needs.
  await neverAnswer(page, 'mgsapi/plcmntffcr', 3);
  world.sendCode('9000000006', '');
  await page.goto('/otpverify;phone=9000000006;ctgrys=2;ppl=2;stdctg=');
  const button = page.getByRole('button', { name: 'OTP verify', exact: true });
  await code(page).fill(world.codeOf('9000000006'));
  await button.click();
  await outwaitLoader(page);
  await button.click();
  await expectToast(page, 'Logged in Successfully!!!');
});

test('a new code can be asked for every 30 seconds', async ({ page, context, world }) => {
  await page.clock.install();
  await open(page, 'ctgrys=3', '9000000003');
  const waiting = page.getByRole('button', { name: /^Re-Send OTP in \d+s$/ });
  // Must be exact, as otherwise it would also match the label that counts down the seconds.
  const resend = page.getByRole('button', { name: 'Re-Send OTP', exact: true });
  await expect(waiting).toBeDisabled();
  await page.clock.runFor(30_000);

  await context.setOffline(true);
  // An attempt without a connection doesn't start the 30 seconds anew: the button can be tapped
  // again right afterwards.
  await resend.click();
  await expect(page.locator('ion-toast')).toContainText(offline);
  await context.setOffline(false);

  const first = world.codeOf('9000000003');
  await code(page).fill(first);
  // The second tap of the pair must not ask for another code. The count of messages shows it: one
  // from `open` and one from here make 2.
  await resend.dblclick();
  await expect(waiting).toBeDisabled();
  await expect(code(page)).toHaveValue('');
  expect(world.codeOf('9000000003')).not.toBe(first);
  expect(world.messages).toHaveLength(2);
});

test('the code in the text message signs in by itself', async ({ page, world }) => {
  // From now on the server hands its message to the phone by itself, so the test types no code and
  // taps no button.
  world.delivers = true;
  await open(page, 'ctgrys=4', '9000000004');
  await expectToast(page, 'Logged in Successfully!!!');
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
});

test('a message that comes too late does nothing', async ({ page, world }) => {
  // The app starts to watch for the message during `open`, so the wait is set up before it. The
  // test needs the `for` in that address to deliver a message later.
  const watch = page.waitForRequest('**/phone/messages?for=*');
  const sent = recordSent(page, 'otpverify');
  await open(page, 'ctgrys=1', '9100000001');
  const hash = new URL((await watch).url()).searchParams.get('for')!;
  const message = `Your OTP ${world.codeOf('9100000001')}`;

  await code(page).fill('123456');
  // For a new number this leads on to the registration without a call to `otpverify`, which is why
  // any six digits do, and why `sent` can be empty at the end.
  await confirm(page).click();
  await expect(page.getByText('Full Name')).toBeVisible();
  // The first delivery comes when the code has been passed already, the second after the user has
  // left for the login page.
  world.deliver(hash, message);

  await page.goBack();
  await page.getByRole('button', { name: 'Leave' }).click();
  await expect(page.getByRole('button', { name: 'Get OTP' })).toBeVisible();
  world.deliver(hash, message);
  // Nothing should happen, and that can't be waited for, so the app gets half a second to do
  // something wrong.
  await page.waitForTimeout(500);
  await expect(page).toHaveURL(/\/welcome/);
  expect(sent).toEqual([]);
});

test('whoever goes back while the login is on its way stays, and is not signed in later', async ({
  page,
  world,
}) => {
  await open(page, 'ctgrys=1', '9000000001');
  await code(page).fill(world.codeOf('9000000001'));
  const sent = recordSent(page, 'api/otpverify');
  const goOn = await holdCall(page, 'api/otpverify');
  await login(page).click();
  // "Back" has to come while the login is on its way, not before it was sent.
  await expect.poll(() => sent.length).toBe(1);
  await page.goBack();
  await expectToast(page, 'Check your Internet Connection or Try again Later');
  await expect(loader(page)).toHaveCount(0);
  // Lets the held call go on after the user gave it up. It mustn't sign anybody in, nor use up the
  // code, with which the next tap succeeds.
  await goOn();
  await expect(page).toHaveURL(/\/otpverify/);
  expect(await page.evaluate(() => localStorage.getItem('ctgryDetails'))).toBeNull();
  await login(page).click();
  await expectToast(page, 'Logged in Successfully!!!');
});

test('back during the lookup of a number ends it, and sends no further one', async ({ page }) => {
  const lookups = recordSent(page, 'mgsapi/plcmntffcr');
  await neverAnswer(page, 'mgsapi/plcmntffcr', 3);
  await page.goto('/otpverify;phone=9000000006;ctgrys=2;ppl=2;stdctg=');
  await code(page).fill('123456');
  await page.getByRole('button', { name: 'OTP verify', exact: true }).click();
  // One lookup comes from the page and one from the tap. Now the tap's own is waiting, and "back"
  // can interrupt it.
  await expect.poll(() => lookups.length).toBe(2);
  await page.goBack();
  await expectToast(page, 'Check your Internet Connection or Try again Later');
  // Gives a repeated try the time to show up. A third call would mean that "back" ended the
  // waiting but not the repeating.
  await page.waitForTimeout(300);
  expect(lookups).toHaveLength(2);
  await expect(page).toHaveURL(/\/otpverify/);
});

test('the wrong number leads back to the login, after a question', async ({ page, world }) => {
  const watch = page.waitForRequest('**/phone/messages?for=*');
  await open(page, 'ctgrys=1', '9100000001');
  // An incomplete code, which the one from the message replaces while the question is open.
  await code(page).fill('12');
  const wrong = page.getByRole('button', {
    name: 'Click here if the above mentioned Mobile Number is Wrong?',
  });
  await wrong.click();
  // The app fills in the code from the message, but doesn't sign in while the question is open.
  const read = page.waitForResponse('**/phone/messages?for=*');
  world.deliver(new URL((await watch).url()).searchParams.get('for')!, 'Your OTP 123456');
  // Makes sure that the message has reached the page before the question is answered.
  await (await read).finished();
  await page.getByRole('button', { name: 'Stay' }).click();
  await expect(page.locator('ion-alert')).toHaveCount(0);
  await expect(code(page)).toHaveValue('123456');
  await wrong.click();
  await page.getByRole('button', { name: 'Leave' }).click();
  await expect(page.getByRole('button', { name: 'Get OTP' })).toBeVisible();
});

test('a new student passes the code and can go back', async ({ page }) => {
  await page.goto('/otpverify;phone=9100000002;ctgrys=2;ppl=1;stdctg=1');
  await code(page).fill('123456');
  await confirm(page).click();
  await expect(page.getByText('Enter Details')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Stay' }).click();
  // Waits until the question has gone, so that the next tap on "Back" meets the page and not the
  // closing alert.
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Leave' }).click();
  // This page was opened by its address, and leaving it leads to the start. After `open`, leaving
  // leads to the login page instead.
  await expect(page).toHaveURL('/frnt');
});
