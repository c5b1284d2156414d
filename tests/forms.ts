import type { Locator, Page } from '@playwright/test';
import type { World } from '../server/world';
import { button, chooseFrom, closeAlert, expect } from './fixture';

/** Enters the one-time password of a new number, which opens the registration form for its kind of user. */
export async function openForm(page: Page, world: World, kind: string, phone: string): Promise<void> {
  world.sendCode(phone, '');
  await page.goto(`/otpverify;phone=${phone};${kind}`);
  await page.getByRole('textbox', { name: 'Enter The Verify OTP' }).fill(world.codeOf(phone));
  await page.getByRole('button', { name: /OTP verify/i }).click();
  await expect(page.getByText('Enter Details')).toBeVisible();
}

/**
 * Checks that a registration whose answer got lost leads to a new code, and that the app signs in with it only after
 * the user has closed the alert that says so.
 */
export async function readNewCode(page: Page, world: World, phone: string): Promise<void> {
  await expect(page.getByText('Please log in with a new OTP.')).toBeVisible();
  await expect(page.locator('app-otp-entry input')).toHaveValue(world.codeOf(phone));
  await closeAlert(page, 'Your earlier entry was saved');
}

/*
 * The helpers for fields are named like the components in `app/shared/fields`: text fields, choice fields with a few
 * answers, pick fields with a long list, wheels for dates and times, and ticks.
 */

export function textField(page: Page, name: string): Locator {
  return page.getByRole('textbox', { name, exact: true });
}

export async function tick(page: Page, name: string | RegExp): Promise<void> {
  await page.getByRole('checkbox', { name }).click();
}

/** The field of a question with a few answers. */
export function choiceField(page: Page, question: string): Locator {
  const label = page.locator('.label').getByText(question, { exact: true });
  return page.locator('app-choice-field').filter({ has: label }).locator('ion-select');
}

/** Answers a question that has a few answers, with one or several of them. */
export async function answer(page: Page, question: string, ...choices: string[]): Promise<void> {
  await chooseFrom(choiceField(page, question), ...choices);
}

/** Confirms the date or the time that the wheels offer, or turns them to an hour first. */
export async function setWheels(page: Page, field: string | RegExp, hour?: string): Promise<void> {
  const name = typeof field === 'string' ? `${field}, ` : field;
  await page.getByRole('button', { name }).last().click();
  const wheels = page.locator('ion-datetime');
  if (hour) {
    const option = wheels.locator('ion-picker-column-option').getByText(hour, { exact: true }).first();
    // The wheel may still turn, and bring another hour under the finger.
    await expect(async () => {
      await option.click();
      await expect(wheels.locator('.option-active').first()).toHaveText(hour, { timeout: 2000 });
    }).toPass();
  }
  await wheels.getByRole('button', { name: 'OK' }).click();
  await expect(wheels).toHaveCount(0);
}

/** The list that is open. The lists of other fields are in the page, too, but hidden. */
const openedList = (page: Page) =>
  page.locator('ion-modal.show-modal').filter({ has: page.locator('ion-searchbar') });

/** The field that opens a searchable list. */
export function pickField(page: Page, list: string): Locator {
  return page.locator('.choice').and(page.getByRole('button', { name: new RegExp(`^${list}(, |$)`) }));
}

export async function openList(page: Page, list: string): Promise<void> {
  await pickField(page, list).click();
}

export function entry(page: Page, name: string): Locator {
  return openedList(page).locator('.entry').filter({ hasText: name });
}

/** Picks one entry of a list that can be searched, or several. */
export async function pick(page: Page, list: string, ...names: string[]): Promise<void> {
  await openList(page, list);
  for (const name of names) await entry(page, name).first().click();
  const done = openedList(page).getByRole('button', { name: 'OK' });
  if (await done.isVisible()) await done.click();
  await expect(openedList(page)).toHaveCount(0);
}

/** Adds an entry that a list lacks. */
export async function add(page: Page, list: string, name: string): Promise<void> {
  await openList(page, list);
  await openedList(page).getByRole('button', { name: 'Add' }).click();
  await page.locator('ion-popover').getByRole('textbox').fill(name);
  await button(page, 'Insert').click();
  await expect(openedList(page)).toHaveCount(0);
}

/** A part of an address that shows as plain text, not as a field. */
export function fixedPart(page: Page, label: string): Locator {
  return page.locator('app-address-fields p').filter({ hasText: label });
}

/** Pins the address at the phone's position. */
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

/** The fields of one ticket class of an event. */
export function ticketClass(page: Page, number: number): Locator {
  return page.getByRole('group', { name: `Ticket Class (${number})` });
}

export async function fillClass(
  page: Page,
  number: number,
  name: string,
  seats: string,
  price: string,
): Promise<void> {
  const fields = ticketClass(page, number);
  await fields.getByRole('textbox', { name: 'Name of the Ticket' }).fill(name);
  await fields.getByRole('textbox', { name: 'Number of Tickets' }).fill(seats);
  await fields.getByRole('textbox', { name: 'Price Per Seat' }).fill(price);
}
