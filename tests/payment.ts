import type { FileChooser, Locator, Page } from '@playwright/test';
import { button, chooseFrom, expect, expectToast } from './fixture';

/** Chooses a file of the phone's library where the app asks for a picture. */
export async function chooseFile(page: Page, file: Parameters<FileChooser['setFiles']>[0]): Promise<void> {
  const chooser = page.waitForEvent('filechooser');
  await page.getByRole('button', { name: 'Load from Library' }).click();
  await (await chooser).setFiles(file);
}

/** Chooses a file that no browser can decode, as with the photos of some phones. */
export async function chooseUnreadable(page: Page): Promise<void> {
  await chooseFile(page, 'README.md');
  await expectToast(page, "This picture can't be read. Please choose another one.");
}

/** Fills a picture slot from the phone's library. */
export async function attach(page: Page, slot: Locator, picture = 'order'): Promise<void> {
  await slot.click();
  await chooseFile(page, `assets/imgs/${picture}.png`);
  await expect(slot.locator('img')).toHaveAttribute('src', /^data:image/);
  await expect(page.locator('ion-action-sheet')).toHaveCount(0);
}

/** Fills an order for ₹38 that the customer picks up, up to the choice of payment. */
export async function fillBasket(page: Page): Promise<void> {
  await page.goto('/requ;id=102;shopid=2');
  await button(page, 'More Onion').click();
  await button(page, 'Checkout').click();
  await button(page, 'PickUp').click();
}

/** Pays the amount that the app asks for, and attaches the proof. */
export async function pay(page: Page, amount: string, mode: string): Promise<void> {
  const payment = page.locator('app-payment');
  await expect(payment.locator('.amount')).toContainText(`₹ ${amount} /-`);
  await payment.getByRole('radio', { name: mode }).click();
  await attach(page, payment.getByRole('button', { name: 'Upload Your Payment Screenshot' }));
  await agree(page);
}

/** Ticks the agreement, and submits the payment proof that is filled in. */
export async function agree(page: Page): Promise<void> {
  const payment = page.locator('app-payment');
  await payment.getByRole('checkbox').click();
  await payment.getByRole('button', { name: 'Submit' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await expect(payment).toHaveCount(0);
}

/** Chooses a ticket class. If the page shows several events, `event` is the card of one. */
export async function chooseClass(page: Page, name: string, event: Page | Locator = page): Promise<void> {
  await chooseFrom(event.locator('ion-select'), new RegExp(`^${name}`));
}
