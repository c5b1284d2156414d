/*
 * Takes a user from one kind of account to another through the tiles of /swapp, and checks where
 * he lands and what localStorage holds afterwards. The tests set up the server's side by changing
 * the records in world.people, or by replacing, breaking or losing the answer to a call. A
 * confirmed switch then ends in the tabs of the other account, in the offer to register, or in a
 * toast about the failure. Several tests take a snapshot of the stored records first, to prove
 * that a refusal or a failure leaves them alone.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { answerWith, breakAnswer, loseCall } from './calls';
import { type UserKind, button, expect, expectToast, loader, signIn, test } from './fixture';
import { textField } from './forms';

const phone = '9000000001';

/** Signs in, opens another tab so that there is a page in the history, and taps an entry of the menu. */
async function openFromMenu(page: Page, world: World, kind: UserKind, entry: string): Promise<void> {
  await signIn(page, world, kind, '/tabs/tab2');
  await page.getByRole('tab', { name: 'Status', exact: true }).click();
  await expect(page).toHaveURL('/tabs/tab3');
  // Ionic keeps the page of a tab that was left in the document, so the menu button is looked up
  // within the page of the Status tab.
  await page.locator('app-status').getByRole('button', { name: 'menu' }).click();
  await page.getByRole('button', { name: entry }).click();
}

async function switchTo(page: Page, tile: string): Promise<void> {
  // A double tap must not ask twice: with two questions open, the click on Yes would fail because
  // its locator matches more than one button.
  await page.getByRole('button', { name: tile }).dblclick();
  const question = page.getByRole('alertdialog').filter({ hasText: 'Do you want to Switch over to ' });
  await question.getByRole('button', { name: 'Yes' }).click();
  // This waits for the question to close, not for the outcome of the switch, so callers have to
  // wait for that themselves.
  await expect(question).toHaveCount(0);
}

const offer = (page: Page) => page.getByRole('alertdialog').filter({ hasText: 'Create New Profile' });

function stored(page: Page): Promise<Record<string, unknown>> {
  // Picks ctgryDetails and the keys that end in Data, such as userData or mgsstdntsData. Other
  // keys are left out, so an empty result doesn't mean that localStorage is empty. The text under
  // a chosen key has to be JSON, or the call fails.
  return page.evaluate(() =>
    Object.fromEntries(
      Object.entries(localStorage)
        .filter(([key]) => /^ctgryDetails$|Data$/.test(key))
        .map(([key, text]) => [key, JSON.parse(text)]),
    ),
  );
}

test('a switch moves to the account that the number has elsewhere', async ({ page, world }) => {
  const [student] = world.people.students;
  // The student gets the number of the shopper, so that one number has an account on both sides.
  // This has to happen before the sign-in.
  Object.assign(student, { mgsphn: phone, stdctg: '3' });
  await openFromMenu(page, world, 'student', 'Switch To');
  await expect(page.locator('[aria-current]')).toHaveAccessibleName('COLLEGES (Students or POs)');
  // A tap on the tile of the account in use asks nothing.
  await page.locator('[aria-current]').click();
  await expect(page.locator('ion-alert')).toHaveCount(0);

  await switchTo(page, 'SHOPS');
  await expect(page).toHaveURL('/tabs/tab1');
  await expect(page.locator('ion-tab-button')).toHaveText(['Map', 'Order', 'Status']);
  // The record of the college account is still stored beside that of the shop account, while
  // ctgryDetails already names the new category.
  expect(await stored(page)).toMatchObject({
    ctgryDetails: { ctgrys: 1, ppl: '', mgsphn: phone },
    userData: { userData: { userid: '1', cusphone: phone } },
    mgsstdntsData: { userData: { mgsid: '1' } },
  });

  // Back must not bring up the five tabs of the student again, nor a second tab bar.
  await page.goBack();
  await expect(page.locator('ion-tab-bar')).toHaveCount(1);
  await expect(page.locator('ion-tab-button')).toHaveText(['Map', 'Order', 'Status']);

  // The number has one account in the colleges, so each of their tiles leads there.
  await page.goto('/swapp');
  await switchTo(page, '(Placement Officials)');
  await expect(page.locator('ion-tab-button')).toHaveCount(5);
  // The tile for officials leads to the student's account too, with stdctg still '3'. This
  // comparison is exact, so no field of the shop account may be left over.
  expect((await stored(page))['ctgryDetails']).toEqual({ ctgrys: 2, ppl: 1, mgsphn: phone, stdctg: '3' });
  expect(await stored(page)).not.toHaveProperty('userData');
  await page.goto('/swapp');
  // Now that this account is in use, a tap on the tile brings a toast instead of a question.
  await page.getByRole('button', { name: '(Placement Officials)' }).click();
  await expectToast(page, 'This Number Registered as Student');
  await expect(page.locator('ion-alert')).toHaveCount(0);
});

test('who has no account there may register', async ({ page, world }) => {
  await openFromMenu(page, world, 'shopper', 'Switch To');
  const before = await stored(page);
  // An empty record means that there is no account.
  await answerWith(page, 'plclogin', { userData: [] });
  await switchTo(page, '(Placement Officials)');
  await expect(offer(page)).toContainText(
    'You are not registered in "COLLEGES", Do you want to register Newly?' +
      ` This logs you out. To log in here again, you need an OTP sent to ${phone}.`,
  );
  await offer(page).getByRole('button', { name: 'No' }).click();
  await expect(offer(page)).toHaveCount(0);
  // Whoever declines stays signed in with the same records as before.
  expect(await stored(page)).toEqual(before);

  // The server may also send nothing at all, and the search has to go on with the next kind of account.
  await breakAnswer(page, 'plclogin', { body: '' });
  await switchTo(page, '(Placement Officials)');
  await offer(page).getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL('/welcome;ctgrys=2;stdctg=');
  // Accepting logs the user out before he has registered, so back leads to the front page and not
  // to his tabs.
  expect(await stored(page)).toEqual({});
  await page.getByRole('button', { name: 'back' }).click();
  await expect(page).toHaveURL('/frnt');
});

test('each account of a user stays in reach while he changes the number of one after the other', async ({
  page,
  world,
}) => {
  const next = '9876543210';
  const { bloodUsers, shoppers, eventUsers } = world.people;
  // All three accounts start with the same number. Each call of changeNumber then moves just the
  // account in use to the new one.
  bloodUsers[0].cusphone = shoppers[0].cusphone = eventUsers[0].cusphone = phone;
  // Somebody else had the new number before.
  eventUsers.push({ ...eventUsers[0], vntcusid: '2', cusphone: next });
  const changeNumber = async () => {
    await page.goto('/tabs/tab2');
    await button(page, 'menu').click();
    await button(page, 'Update Mobile Number').click();
    await expect(page.getByText('Your accounts in other categories keep the old number.')).toBeVisible();
    await page.getByPlaceholder('Enter Your New Phone Number').fill(next);
    await button(page, 'Continue').click();
    // The code is read as soon as the next line runs, before fill would wait for the field. So the
    // field has to be there first.
    await textField(page, 'Enter The Verify OTP').waitFor();
    await textField(page, 'Enter The Verify OTP').fill(world.codeOf(next));
    await button(page, 'OTP Verify').click();
    await expectToast(page, 'Profile Updated Successfully');
  };
  const switchOver = async (tile: string) => {
    // This loads the app anew, so what it kept only in memory is gone before the switch.
    await page.goto('/swapp');
    await switchTo(page, tile);
  };

  await signIn(page, world, 'bloodUser');
  await changeNumber();
  await switchOver('EVENTS');
  await expect(page).toHaveURL('/tabs/tab1');
  // Event user 2 has the new number and event user 1 the old one. Getting 1 shows that the new
  // number alone doesn't decide which account is opened.
  expect(await stored(page)).toMatchObject({
    ctgryDetails: { ctgrys: 3, mgsphn: phone },
    vntuserData: { userData: { vntcusid: '1' } },
  });
  await expectToast(page, `This account has the number ${phone}.`);
  await button(page, 'menu').click();
  await button(page, 'Log Out').click();
  await expect(page.getByRole('alertdialog')).toContainText('Accounts that still have your old number');
  await button(page, 'No').click();
  // Whoever registers elsewhere is logged out as well.
  await switchOver('(Placement Officials)');
  await expect(offer(page)).toContainText('Accounts that still have your old number');
  await button(page, 'No').click();
  // Without an answer, nobody knows whether the account is still under the old number.
  await loseCall(page, 'api/user');
  await switchOver('SHOPS');
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  // The failed lookup has left the page on the tiles, so the second try needs no new visit.
  await switchTo(page, 'SHOPS');
  await expect(page).toHaveURL('/tabs/tab1');
  await changeNumber();
  // Somebody else has registered with the old number meanwhile.
  bloodUsers.push({ ...bloodUsers[0], bldcusid: '2', cusphone: phone });
  await switchOver('BLOOD');
  await expect(page).toHaveURL('/tabs/tab1');
  // Blood user 1 has the new number, and user 2 took the old one later. The switch has to find the
  // user's own account again, not the newcomer's.
  expect(await stored(page)).toMatchObject({
    ctgryDetails: { ctgrys: 4, mgsphn: next },
    blduserData: { userData: { bldcusid: '1' } },
  });
  // The list has to match in length as well, so the shopper was updated and not added a second
  // time.
  expect(shoppers).toMatchObject([{ userid: '1', cusphone: next }]);

  // By then, somebody else may have the old number.
  await page.clock.setFixedTime(Date.now() + 61 * 86_400_000);
  // This removes event user 2, and with him the new number. Event user 1 still has the old number,
  // so the offer to register shows that the app no longer goes by it after 61 days.
  eventUsers.pop();
  await switchOver('EVENTS');
  await expect(offer(page)).toContainText('You are not registered in "EVENTS"');
  await page.clock.setFixedTime(Date.now());
  await offer(page).getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL(/\/welcome/);
  // This searches the whole of localStorage, including the keys that stored leaves out, for either
  // number.
  expect(await page.evaluate(() => JSON.stringify(localStorage))).not.toMatch(new RegExp(`${phone}|${next}`));
});

test('a lookup that fails changes nothing, and back leads to the tabs', async ({ page, world }) => {
  await openFromMenu(page, world, 'shopper', 'Switch To');
  const before = await stored(page);
  await loseCall(page, 'vntuser');
  await switchTo(page, 'EVENTS');
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await expect(loader(page)).toHaveCount(0);
  // A server without its database doesn't know either whether there is an account.
  await breakAnswer(page, 'vntuser', { body: '<b>Warning</b>: mysqli_connect()' });
  await switchTo(page, 'EVENTS');
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  expect(await stored(page)).toEqual(before);

  // The menu was opened on the third tab, but back leads to the first one.
  await page.goBack();
  await expect(page).toHaveURL('/tabs/tab1');
  await expect(page.locator('ion-tab-button')).toHaveText(['Map', 'Order', 'Status']);
});

test('nothing of the old tabs stays behind a logout', async ({ page, world }) => {
  await openFromMenu(page, world, 'student', 'Log Out');
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL('/frnt');
  expect(await stored(page)).toEqual({});
  // With nobody signed in, back on the front page asks whether to leave the app. After Stay, the
  // tiles have to be there and no tab bar.
  await page.goBack();
  await page
    .getByRole('alertdialog', { name: 'App termination' })
    .getByRole('button', { name: 'Stay' })
    .click();
  await expect(page.getByRole('button', { name: 'BLOOD' })).toBeVisible();
  await expect(page.locator('ion-tab-bar')).toHaveCount(0);
});
