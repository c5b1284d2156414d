import type { Locator, Page } from '@playwright/test';
import { button, chooseFrom, expect } from './fixture';

export const field = (page: Page, name: string) => page.getByRole('textbox', { name, exact: true });

/** Those of other fields wait unseen. */
const openModal = (page: Page) => page.locator('ion-modal.show-modal');

/** Answers a short question, with one entry or several. */
export async function choose(page: Page, label: string, ...entries: string[]): Promise<void> {
  const select = page.getByRole('button', { name: `${label}, ` });
  await chooseFrom(page.locator('ion-select').filter({ has: select }), ...entries);
}

/** Picks an entry of a list that can be searched. */
export async function pick(page: Page, list: string, entry: string): Promise<void> {
  await openList(page, list);
  await row(page, entry).first().click();
  await expect(openModal(page)).toHaveCount(0);
}

export async function openList(page: Page, list: string): Promise<void> {
  await page.getByRole('button', { name: new RegExp(`^${list}(, |$)`) }).click();
}

export function row(page: Page, entry: string): Locator {
  return openModal(page).locator('.entry').filter({ hasText: entry });
}

/** Adds what a list lacks. */
export async function add(page: Page, list: string, entry: string): Promise<void> {
  await openList(page, list);
  await openModal(page).getByRole('button', { name: 'Add' }).click();
  await page.locator('ion-popover').getByRole('textbox').fill(entry);
  await button(page, 'Insert').click();
  await expect(openModal(page)).toHaveCount(0);
}

/** Locates the college where the phone is. */
export async function locate(page: Page): Promise<void> {
  await button(page, 'Locate the College').click();
  await expect(page.getByRole('button', { name: /^Search Place: .*India/ })).toBeVisible();
  await button(page, 'Get Address').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Your College Address Captured.')).toBeVisible();
}

/** Takes the day, month or year where the wheels stand. */
export async function takeDate(page: Page, label: string): Promise<void> {
  await page.getByRole('button', { name: `${label}, ` }).click();
  await page.locator('ion-datetime').getByRole('button', { name: 'OK' }).click();
  await expect(page.locator('ion-datetime')).toHaveCount(0);
}

/** Says how the student has done in a degree. */
export async function describeDegree(page: Page, percentage = '72'): Promise<void> {
  await openList(page, 'Specialization');
  await row(page, '').first().click();
  await field(page, 'Percentage').fill(percentage);
  await takeDate(page, 'Year of Passing');
}

/** Fills in a new degree on the profile. */
export async function addDiploma(page: Page, percentage?: string): Promise<void> {
  await page.getByRole('checkbox', { name: 'Add New Degree' }).click();
  await choose(page, 'Add Degree', 'Diploma');
  await expect(page.getByText('Enter Your Diploma Degree Details')).toBeVisible();
  await fillDegree(page, 'Central Polytechnic', percentage);
}

/** Fills in a new degree of a college that belongs to no university. */
export async function fillDegree(page: Page, college: string, percentage?: string): Promise<void> {
  await pick(page, 'State', 'Tamil Nadu');
  await pick(page, 'District', 'Salem');
  await pick(page, 'College', college);
  await describeDegree(page, percentage);
}
