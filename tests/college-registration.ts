import type { Page } from '@playwright/test';
import { expect } from './fixture';
import { answer, entry, openList, pick, pinAddress, setWheels, textField, tick } from './forms';

/** Locates the college where the phone is. */
export async function locate(page: Page): Promise<void> {
  await pinAddress(page, 'Locate the College');
  await expect(page.getByText('Your College Address Captured.')).toBeVisible();
}

/** Fills in the specialization, the percentage and the year of a degree. */
export async function describeDegree(page: Page, percentage = '72'): Promise<void> {
  await openList(page, 'Specialization');
  await entry(page, '').first().click();
  await textField(page, 'Percentage').fill(percentage);
  await setWheels(page, 'Year of Passing');
}

/** Fills in a new degree on the profile. */
export async function addDiploma(page: Page, percentage?: string): Promise<void> {
  await tick(page, 'Add New Degree');
  await answer(page, 'Add Degree', 'Diploma');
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
