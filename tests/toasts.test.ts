import { answerWith } from './calls';
import { expect, setPace, signIn, test } from './fixture';
import { chooseTile } from './on-the-map';

// In these tests, toasts never close by themselves.
test.beforeEach(({ page }) =>
  page.addInitScript(() =>
    addEventListener('ionToastWillPresent', ({ target }) => ((target as HTMLIonToastElement).duration = 0)),
  ),
);

test('a toast covers no tiles, and goes with its page', async ({ page, world }) => {
  await page.clock.install();
  await answerWith(page, 'mapview', { locations: [] }, 2);
  await signIn(page, world, 'shopper');
  await chooseTile(page, 'Bakery');
  const toast = page.locator('ion-toast').filter({ hasText: 'Merchants' });
  await expect(toast).toBeVisible();
  await expect
    .poll(async () => {
      // The strip closes after the choice, and the toast follows it.
      const strip = (await page.locator('app-strip').boundingBox())!;
      const { y, height } = (await toast.locator('.toast-wrapper').boundingBox())!;
      return strip.y - y - height;
    })
    .toBe(8);

  await page.clock.runFor(1000);
  await page.getByRole('tab', { name: 'Status' }).click();
  await expect(toast).toHaveCount(0);
});

test('a toast that tells what has led to the next page shows there', async ({ page }) => {
  await page.goto('/welcome;ctgrys=1');
  await page.getByRole('textbox').fill('9876543210');
  // The pages change so slowly that the toast is older than a second when the first one has gone.
  await page.evaluate(setPace, 5);
  await page.getByRole('button', { name: 'Get OTP' }).click();
  await expect(page.locator('app-welcome')).toBeHidden();
  const toast = page.locator('ion-toast').filter({ hasText: 'OTP has been Sent to Your Mobile Number' });
  // False if the app has dismissed the toast already.
  expect(await toast.evaluate((element: HTMLIonToastElement) => element.dismiss())).toBe(true);
});
