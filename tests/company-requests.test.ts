/*
 * Drives the officer's page of requests to companies through ordinary use, then through a slow and
 * a missing connection. The first test follows one card from editing to cancelling, so its second
 * half relies on the edit before it, and it compares the page with what the server's world holds.
 * The second switches between kinds of request while one answer is held back, then goes offline.
 */
import type { Page } from '@playwright/test';
import { holdAnswer, refuse } from './calls';
import { drop } from './dropping';
import { expect, expectToast, signIn, test } from './fixture';
import { textField } from './forms';
import { attach } from './payment';

const request = (page: Page, id: string) => page.locator('.card').filter({ hasText: `Event ID ${id}` });
const segment = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('an officer changes a request to a company and cancels it', async ({ page, world }) => {
  await signIn(page, world, 'officer', '/status');
  // The card is found by the id of this request. A locator is evaluated anew at each use, so the
  // same one serves before the update, after it and for the count of 0 after cancelling.
  const open = world.companyRequests.findLast(({ ctgtxt }) => ctgtxt === 'crpiv')!;
  const card = request(page, String(open.pclrqstid));
  await expect(card).toContainText('Company yet to Accept Request');
  await card.getByRole('button', { name: 'Edit' }).click();

  await attach(page, page.getByRole('button', { name: 'Image 1' }));
  // A lone blank counts as no details, so the card shows N/A after the update.
  await textField(page, 'Enter your Request Details').fill(' ');
  await textField(page, 'Total Number of participants').fill('45');
  await drop(page);

  // The first update is refused and the second goes through with nothing filled in again, so the
  // form must have kept its values.
  await refuse(page, 'pclvntupd');
  await page.getByRole('button', { name: 'Update' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();
  await page.getByRole('button', { name: 'Update' }).click();
  await expectToast(page, 'Updated Sucessfully');
  await expect(card).toContainText('N/A');
  await expect(card).toContainText('45');
  await expect(card.getByRole('button', { name: 'Picture' })).toHaveCount(2);
  expect(world.uploads.get(`clg_accets/pclrqst_imgs/${open.pclrqstid}/pclimg.png`)).toMatch(/^data:image/);
  const shown = card.getByRole('button', { name: 'Picture 1' }).locator('img');
  // Polls because an image has a natural width of 0 until it has loaded, and a broken one would
  // stay there.
  await expect.poll(() => shown.evaluate((image: HTMLImageElement) => image.naturalWidth)).toBe(96);

  await card.getByRole('button', { name: 'Cancel' }).click();
  const question = page.getByRole('alertdialog');
  await question.getByRole('textbox').fill('  ');
  await question.getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Please Fill the Valid Reson, It Should not be empty');
  // The blanks around the reason are cut off before it goes into the message to the company.
  await question.getByRole('textbox').fill(' Exams ');
  await question.getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Event Deleted!');
  await expect(card).toHaveCount(0);
  expect(world.messages.at(-1)).toEqual({
    phone: open.crpphone,
    text: 'KeluApp - crpiv Request is Cancelled. Reason: Exams',
  });
});

test('a late answer never stands under another kind, and offline the list stays', async ({ page, world }) => {
  await signIn(page, world, 'officer', '/status');
  await expect(page.getByText('Forty students')).not.toHaveCount(0);
  // Must be in place before the click that asks for this kind. The answer is let go once the
  // sponsorships are shown, and must not replace them.
  const answer = await holdAnswer(page, 'plcreqstt', { ctg: 'crpspch' });
  await segment(page, 'Guest Speech').dispatchEvent('click');
  await segment(page, 'Sponsorship').dispatchEvent('click');
  await expect(page.getByText('Your logo')).not.toHaveCount(0);
  await answer();
  await expect(page.getByText('final year students')).toHaveCount(0);
  await expect(segment(page, 'Sponsorship')).toBeInViewport({ ratio: 0.9 });

  await page.context().setOffline(true);
  await segment(page, 'Placement').click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await expect(segment(page, 'Sponsorship')).toHaveAttribute('aria-pressed', 'true');
  await expect(page.getByText('Your logo')).not.toHaveCount(0);
});
