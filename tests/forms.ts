import type { Locator, Page } from '@playwright/test';
import type { World } from '../server/world';
import { chooseFrom, expect } from './fixture';

/** A new number passes the one-time password, and stands before the form of its kind. */
export async function openForm(page: Page, world: World, kind: string, phone: string): Promise<void> {
  world.sendCode(phone, '');
  await page.goto(`/otpverify;phone=${phone};${kind}`);
  await page.getByRole('textbox', { name: 'Enter The Verify OTP' }).fill(world.codeOf(phone));
  await page.getByRole('button', { name: /OTP verify/i }).click();
  await expect(page.getByText('Enter Details')).toBeVisible();
}

/** Takes what the wheels of a date or a time offer first, or turns them to an hour. */
export async function pick(page: Page, field: string | RegExp, hour?: string): Promise<void> {
  await page.getByRole('button', { name: field }).last().click();
  const wheels = page.locator('ion-datetime');
  if (hour) {
    const entry = wheels.locator('ion-picker-column-option').getByText(hour, { exact: true }).first();
    // The wheel may still turn, and bring another hour under the finger.
    await expect(async () => {
      await entry.click();
      await expect(wheels.locator('.option-active').first()).toHaveText(hour, { timeout: 2000 });
    }).toPass();
  }
  await wheels.getByRole('button', { name: 'OK' }).click();
  await expect(wheels).toHaveCount(0);
}

/** The field of a question with a list of answers. */
export function field(page: Page, question: string): Locator {
  const label = page.locator('.label').getByText(question, { exact: true });
  return page.locator('app-choice-field').filter({ has: label }).locator('ion-select');
}

/** Answers a question with entries of its list. */
export async function answer(page: Page, question: string, ...choices: string[]): Promise<void> {
  await chooseFrom(field(page, question), ...choices);
}

/** A part of an address that can't be typed. */
export function fixedPart(page: Page, label: string): Locator {
  return page.locator('app-address-fields p').filter({ hasText: label });
}

/** Takes the address where the phone is. */
export async function pinAddress(page: Page, opener: string): Promise<void> {
  const url = page.url();
  await page.getByRole('button', { name: opener }).click();
  await expect(page.getByRole('button', { name: /^Search Place: .*India/ })).toBeVisible();
  await page.getByRole('button', { name: 'Get Address' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(page).toHaveURL(url);
}

/** Pins the middle of the map as a venue. */
export async function pinVenue(page: Page): Promise<void> {
  await pinAddress(page, 'Pin Your Venue Location Here');
  await expect(fixedPart(page, 'District')).toContainText('Chennai');
}
