/*
 * Opens the help and terms pages in two ways, from the side menu of a tab and directly by address,
 * and leaves them by their Back button. Both tests read swipeGesture of the ion-menu element,
 * which tells whether a swipe can open the menu.
 */
import { expect, signIn, test } from './fixture';

test('help and terms open from the side menu, which stays closed while they are read', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/tabs/tab3');
  const menu = page.locator('ion-menu');
  const swipes = () => menu.evaluate((element: HTMLIonMenuElement) => element.swipeGesture);
  for (const [entry, text] of [
    ['Need Help?', 'Contact Us'],
    ['Terms & Conditions', '14. Privacy Policy'],
  ]) {
    // The second round starts where Back of the first one ended, so this also proves that Back
    // gives the swipe back.
    await expect.poll(swipes).toBe(true);
    await page.locator('ion-menu-button').click();
    await menu.getByText(entry).click();
    await expect(page.getByRole('heading', { name: text })).toBeVisible();
    await expect.poll(swipes).toBe(false);
    await page.getByRole('button', { name: 'Back' }).click();
  }
  await expect.poll(swipes).toBe(true);
});

test('a signed-in user who starts on the help page gets on to the tabs', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/help');
  await expect(page.getByRole('link', { name: '+91 44 4000 1234' })).toHaveAttribute(
    'href',
    'tel:+914440001234',
  );
  await expect
    .poll(() => page.locator('ion-menu').evaluate((element: HTMLIonMenuElement) => element.swipeGesture))
    .toBe(false);
  await page.getByRole('button', { name: 'Back' }).click();
  await expect(page).toHaveURL(/\/tabs\/tab1$/);
});
