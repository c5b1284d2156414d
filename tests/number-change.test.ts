/*
 * Changes the phone number of each kind of user and checks that the app and the server agree on it
 * afterwards. The way is the same throughout: sign in, enter a number, confirm it with the code
 * that `world` knows, then compare the records in `localStorage`. The remaining tests disturb this
 * way with lost answers, a change of user, unusable numbers and a missing connection. Records are
 * kept twice in the browser, in `ctgryDetails` and under a key of the user's kind, and both have
 * to change together.
 */
import { holdAnswer, loseAnswer, loseCall, nextSent } from './calls';
import { type UserKind, expect, expectToast, loader, signIn, test } from './fixture';
import { textField } from './forms';

const next = '9876543210';

/**
 * The key is where the browser keeps the record of this kind of user, and the last text is what
 * the page says after a wrong code.
 */
const kinds: [kind: UserKind, key: string, refused: string][] = [
  ['shopper', 'userData', 'Something Went Wrong!!! Please Try Again!!!'],
  ['serviceCustomer', 'serviceData', 'Something Went Wrong!!! Please Try Again!!!'],
  ['eventUser', 'vntuserData', 'Response is NOT correct'],
  ['bloodUser', 'blduserData', 'Response is NOT correct'],
  ['student', 'mgsstdntsData', 'Response is NOT correct'],
  ['officer', 'plcmntoffcrsData', 'Something Went Wrong!!! Please Try Again!!!'],
];

for (const [kind, key, refused] of kinds) {
  test(`${kind}: a new number counts once its code is right`, async ({ page, world }) => {
    await signIn(page, world, kind, '/tabs/tab3');
    await page.getByRole('button', { name: 'menu' }).click();
    await page.getByRole('button', { name: 'Update Mobile Number' }).click();
    const number = page.getByPlaceholder('Enter Your New Phone Number');
    await number.fill(next);

    const code = textField(page, 'Enter The Verify OTP');
    // The wrong code comes first, so the second round also shows that a failed attempt leaves the
    // page usable.
    for (const right of [false, true]) {
      // A double click must ask for one code only. Two rounds therefore give the two messages that
      // are counted at the end.
      await page.getByRole('button', { name: 'Continue' }).dblclick();
      await expect(code).toBeVisible();
      await code.fill(right ? world.codeOf(next) : '000000');
      await page.getByRole('button', { name: 'OTP Verify' }).click();
      await expect(page.getByText(right ? 'Profile Updated Successfully' : refused)).toBeVisible();
      // The records are read after the loader has gone, when the page has finished with the
      // answer.
      await expect(loader(page)).toHaveCount(0);
      const { category, record } = await page.evaluate(
        (key) => ({
          category: localStorage.getItem('ctgryDetails'),
          record: localStorage.getItem(key),
        }),
        key,
      );
      // Either both records hold the new number or neither does. A missing record gives undefined
      // and fails in both rounds.
      expect([category?.includes(next), record?.includes(next)]).toEqual([right, right]);
    }
    await expect(page).toHaveURL('/tabs/tab3');
    expect(world.messages).toHaveLength(2);
    if (kind !== 'officer') await expect(page.locator('ion-menu')).toContainText(next);
  });
}

test('a change whose answer got lost is found at the next try', async ({ page, world }) => {
  await signIn(page, world, 'bloodUser', '/edtphn');
  await page.getByPlaceholder('Enter Your New Phone Number').fill(next);
  await page.getByRole('button', { name: 'Continue' }).click();
  // The server carries out this change, but the app does not hear of it. As `blduser` fails too,
  // the first try ends with an error although the number is already new.
  await loseAnswer(page, 'bldchngphneno');
  await loseCall(page, 'blduser');
  const code = textField(page, 'Enter The Verify OTP');
  await expect(code).toBeVisible();
  await code.fill(world.codeOf(next));
  await page.getByRole('button', { name: 'OTP Verify' }).click();
  await expect(page.getByText('Something Went Wrong!!! Please try again!!!')).toBeVisible();

  // No code is entered this time: Continue alone has to lead to the success message, because the
  // app finds the number changed already.
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Profile Updated Successfully')).toBeVisible();
  const stored = await page.evaluate(() => [localStorage.ctgryDetails, localStorage.blduserData]);
  expect(stored).toEqual([expect.stringContaining(next), expect.stringContaining(next)]);
});

test('a profile that is saved once somebody else has signed in leaves that sign-in alone', async ({
  page,
  world,
}) => {
  // The second user is a copy of the first with another id, number and name, so the stored records
  // can be told apart.
  const [user] = world.people.eventUsers;
  const phone = '9100000077';
  world.people.eventUsers.push({ ...user, vntcusid: '2', cusphone: phone, cusname: 'Meera Nair' });
  // The server's answer to the saved profile is kept back until `answer` is called, long after the
  // other user has signed in.
  const answer = await holdAnswer(page, 'vntprof');
  // Limited to the map, because other pages may still be present with a menu button of their own.
  const menu = async (entry: string) => {
    await page.locator('app-map').getByRole('button', { name: 'menu' }).click();
    await page.getByRole('button', { name: entry }).click();
  };

  await signIn(page, world, 'eventUser');
  await menu('Profile');
  await page.getByRole('button', { name: 'Edit Name', exact: true }).click();
  await textField(page, 'Name').fill('Anita Rao');
  await page.getByRole('button', { name: 'Save Name', exact: true }).click();
  await page.goBack();
  await menu('Log Out');
  await page.getByRole('button', { name: 'Yes' }).click();

  await page.getByRole('button', { name: /^EVENTS/ }).click();
  await textField(page, 'Enter The Mobile Number').fill(phone);
  await page.getByRole('button', { name: 'Get OTP' }).click();
  const code = textField(page, 'Enter The Verify OTP');
  await code.waitFor();
  await code.fill(world.codeOf(phone));
  await page.getByRole('button', { name: 'Login' }).click();
  await expect(page).toHaveURL('/tabs/tab1');
  const stored = () => page.evaluate(() => [localStorage.ctgryDetails, localStorage.vntuserData]);
  // Taken before the late answer is let through, so that any change it makes to the second user's
  // records shows.
  const before = await stored();
  await answer();
  // Waits until the app has dealt with the answer. Comparing earlier would pass before anything
  // could go wrong.
  await expect(page.getByText('Record Saved Successfully')).toBeVisible();
  expect(await stored()).toEqual(before);
  // Makes sure that the comparison was about the second user's records and not about empty or old
  // ones.
  expect(before).toEqual([expect.stringContaining(phone), expect.stringContaining('Meera Nair')]);
});

test('a number that cannot be the new one is refused', async ({ page, context, world }) => {
  await signIn(page, world, 'eventUser', '/edtphn');
  const [user] = world.people.eventUsers;
  const stranger = '9100000077';
  world.people.eventUsers.push({ ...user, vntcusid: '2', cusphone: stranger });
  // `98765+` is too short as well, yet the message is about the character, so that check comes
  // before the one for the length. The user's own number and a stranger's are refused with the
  // same text.
  const cases: [typed: string, text: string][] = [
    ['', 'Mobile Number Should NOT be Empty'],
    ['98765+', 'Please Enter Valid Mobile Number'],
    ['98765', 'Mobile Number Should be 10-Digit'],
    [user.cusphone, 'The Number you have entered is already registered'],
    [stranger, 'The Number you have entered is already registered'],
  ];
  const number = page.getByPlaceholder('Enter Your New Phone Number');
  for (const [typed, text] of cases) {
    await number.fill(typed);
    await page.getByRole('button', { name: 'Continue' }).click();
    await expectToast(page, text);
  }
  // The field still holds the stranger's number, but without a connection the app cannot know that
  // it is taken and has to say so.
  await context.setOffline(true);
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(page.getByText('Please Check Your Internet Connection')).toBeVisible();
});

test('a page that opens without a connection still finds whose number is changed', async ({
  page,
  context,
  world,
}) => {
  // Holds the time of the last finished request. The poll below passes after more than 1.5 seconds
  // without a new one, for example if the last ended at 10,000 and it is now 11,501.
  let loaded = 0;
  page.on('requestfinished', () => (loaded = Date.now()));
  await signIn(page, world, 'student', '/tabs/tab3');
  // Waits until the app has preloaded its other pages.
  await expect.poll(() => Date.now() - loaded).toBeGreaterThan(1500);
  // The connection is missing just while the page opens and the number is typed. It is back before
  // Continue, so the page must have found the user without asking the server.
  await context.setOffline(true);
  await page.getByRole('button', { name: 'menu' }).click();
  await page.getByRole('button', { name: 'Update Mobile Number' }).click();
  const number = page.getByPlaceholder('Enter Your New Phone Number');
  await number.fill(next);
  await context.setOffline(false);
  const request = nextSent(page, 'stdupdotp');
  await page.getByRole('button', { name: 'Continue' }).click();
  // The id shows that the request is about the user who is signed in.
  expect(await request).toMatchObject({ mgsphn: next, mgsid: '1' });
});
