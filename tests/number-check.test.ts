/*
 * Checks the step that asks for the code of a new number: when another code may be requested, how
 * a delivered message completes the check, and what leaving does. Both tests sign in and then let
 * `ask` bring them to the code field.
 */
import type { Page } from '@playwright/test';
import { loseCall } from './calls';
import { expect, expectToast, signIn, test } from './fixture';
import { textField } from './forms';

const next = '9876543210';
const code = (page: Page) => textField(page, 'Enter The Verify OTP');

async function ask(page: Page): Promise<void> {
  await page.goto('/tabs/tab2');
  await page.getByRole('button', { name: 'menu' }).click();
  await page.getByRole('button', { name: 'Update Mobile Number' }).click();
  await page.getByPlaceholder('Enter Your New Phone Number').fill(next);
  await page.getByRole('button', { name: 'Continue' }).click();
  await expect(code(page)).toBeVisible();
}

test('a new code can be asked for after 30 seconds, and is read from its message', async ({
  page,
  world,
}) => {
  // Must come before the page loads, so that the app's countdown runs on the controlled clock and
  // 30 seconds pass at once.
  await page.clock.install();
  await signIn(page, world, 'shopper');
  await ask(page);
  await expect(page.getByText(`will be sent via SMS to ${next}`)).toBeVisible();
  await code(page).fill('12345');
  await code(page).press('Enter');
  await expectToast(page, 'OTP Must be 6-Digits!!');
  await expect(page.getByText('OTP number should be 6 digits.')).toBeVisible();

  const resend = page.getByRole('button', { name: 'Re-Send OTP' });
  await expect(resend).toBeDisabled();
  await page.clock.runFor(30_000);
  await expect(resend).toBeEnabled();
  await loseCall(page, 'api/sendotp');
  // A failed request does not start the wait anew, so the next click works immediately.
  await resend.click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  // From here on messages reach the phone. Nobody types the code, so the update below has to come
  // from the message.
  world.delivers = true;
  await resend.click();
  await expect(page.getByText('OTP has been Sent to Your Mobile Number')).toBeVisible();
  await expect(page.getByText('Profile Updated Successfully')).toBeVisible();
  expect(world.people.shoppers[0].cusphone).toBe(next);
});

test('a check that the user leaves changes nothing, and no message acts on it later', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'officer');
  await ask(page);
  // Leaving has to abort the open request for messages, or one arriving later could still confirm
  // the number.
  const endOfWatch = page.waitForEvent('requestfailed', (request) =>
    request.url().includes('/phone/messages'),
  );
  await page.getByRole('button', { name: 'Click here if the above' }).click();
  await endOfWatch;
  await expect(code(page)).toHaveCount(0);
  await expect(page.getByPlaceholder('Enter Your New Phone Number')).toHaveValue(next);
  expect(world.people.officers[0].plcphn).not.toBe(next);
});
