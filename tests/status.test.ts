/*
 * Follows applications, invitations and tickets through the pages that show how they stand. Where
 * an answer comes from someone else, the test changes the record in `world` directly, behind the
 * page's back, and then expects the page to pick it up after a swipe or a return to the app. The
 * last test checks who is kept out of these pages.
 */
import type { Page } from '@playwright/test';
import { neverAnswer, recordSent } from './calls';
import { swipe } from './finger';
import { button, chooseSegment, comeBack, expect, expectToast, signIn, test } from './fixture';
import { chooseClass } from './payment';

/**
 * `hasText` matches any part of the text, so 'ID : 201' would find the card of 'ID : 2013' too;
 * ids in one list must not begin with one another.
 */
const card = (page: Page, text: string) => page.locator('.card').filter({ hasText: text });

test('an event that a user applies to stands among the applied ones', async ({ page, world }) => {
  await signIn(page, world, 'eventUser', '/requ;vntid=2013');
  await page.getByRole('textbox').fill('On the map');
  await chooseClass(page, 'Balcony');
  await button(page, 'On spot').click();
  await expectToast(page, 'You have Successfully Applied.');
  await page.goto('/tabs/tab3');
  await expect(card(page, 'ID : 2013')).toContainText('Organizer');
  await button(page, 'ID : 2013').click();
  await expect(page.locator('app-ordhistory')).toContainText('2013');
});

test('a blood request that a donor applies to stands among the applied ones', async ({ page, world }) => {
  Object.assign(world.people.bloodUsers[0], { cusdbh: '2000-01-01', bldgrup: 'O-' });
  await signIn(page, world, 'bloodUser', '/requ;bldid=5002');
  await button(page, 'Apply').click();
  await expectToast(page, 'You have Successfully applied.');
  await page.goto('/tabs/tab3');
  await expect(card(page, 'ID: 5002')).toContainText('Applied By You');
  await button(page, 'ID: 5002').click();
  await expect(page.locator('app-ordhistory')).toContainText('5002');
});

test('an officer pulls the invitations down, and finds each with its answer', async ({ page, world }) => {
  await signIn(page, world, 'officer', '/tabs/tab7');
  const invitations = page.locator('app-evntreqacpt article');
  await expect(invitations).toHaveCount(2);
  // `filter` makes a new array of the same record objects, so a status set through `sent` changes
  // the world's own record.
  const sent = world.collegeRecords.forwarded.filter(
    ({ pstrid }) => world.post(pstrid)!.details.ctg === 'cltrls',
  );
  // The officer has answered one on another phone.
  sent.findLast(({ status }) => status === 0)!.status = 2;
  // A swipe can come too early to have an effect. The inner wait gives up after 5 seconds, so that
  // another swipe can follow.
  await expect(async () => {
    await swipe(page, [200, 300], 0, 300);
    await expect(invitations).toHaveCount(1, { timeout: 5000 });
  }).toPass();

  await page.goto('/status-two');
  await chooseSegment(page, 'Culturals');
  const states = ['Expired', 'Denied by you', 'Shared to College Students', 'Waiting for your confirmation'];
  // Texts and records are paired by position: `sent[0]` must read 'Expired' and `sent[3]` 'Waiting
  // for your confirmation'. Another order of the records in the world breaks the pairs.
  for (const [index, state] of states.entries()) {
    const { pstrid } = sent[index];
    await expect(card(page, `ID : ${pstrid}`)).toContainText(state);
    await button(page, `ID : ${pstrid}`).click();
    await expect(page.locator('app-ordhistory')).toContainText(`${pstrid} / J${pstrid}`);
    await page.goBack();
  }
});

test('whoever comes back to the app reads how it stands now', async ({ page, world }) => {
  const comeBackAndLoad = async () => {
    // Waiting starts before the return, or a quick answer could be missed. The 300 ms afterwards
    // leave the page time to send further calls, without which an empty `asked` would prove
    // little.
    const answer = page.waitForResponse('**/clock_get');
    await comeBack(page);
    await (await answer).finished();
    await page.waitForTimeout(300);
  };
  await signIn(page, world, 'eventUser', '/ordhistory;vntid=8802');
  await expect(button(page, 'Cancel')).toBeVisible();
  world.tickets.find(({ vntid }) => vntid === '8802')!.status = 2;
  // Recording starts after the first load, so `asked` holds only what the returns to the app
  // cause.
  const asked = recordSent(page, 'vntdetails');
  // The page doesn't load again while a question is open.
  await button(page, 'Cancel').click();
  await expect(page.getByRole('alertdialog')).toBeVisible();
  await comeBackAndLoad();
  await button(page, 'No').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  expect(asked).toEqual([]);

  // A call without an answer must not block the next one: the second return has to ask again,
  // which makes two calls, and the new state has to show.
  await neverAnswer(page, 'vntdetails');
  await comeBackAndLoad();
  await comeBackAndLoad();
  await expect(page.getByText('Organizer denied your request')).toBeVisible();
  expect(asked).toHaveLength(2);
});

test('pages that a user has no part in lead to the map', async ({ page, world }) => {
  for (const path of ['/reqsent', '/status-two', '/evntreqacpt']) {
    await signIn(page, world, 'serviceCustomer', path);
    await expect(page).toHaveURL(/tabs\/tab1$/);
  }
});
