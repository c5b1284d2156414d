/*
 * Plays the part of a customer who orders services: he accepts or denies a price, confirms the
 * professional who comes to the door, rates the visit, and looks at what was ordered. The server's
 * data are in `world`, from which the tests take codes and places, and in which they let the other
 * side act. The cards of the "Service Order" tab are found by order number, and a card disappears
 * once its order is dealt with. What follows is checked in the "Status" tab and the history of the
 * order.
 */
import type { Page } from '@playwright/test';
import { changeAnswers, nextSent } from './calls';
import { showCode } from './camera';
import { expect, expectToast, signIn, test } from './fixture';
import { placeOutside } from './on-the-map';

const reply = (page: Page, id: string) => page.locator('app-order article').filter({ hasText: `ID #${id}` });

/**
 * Opens the question from the card, so no other dialog may cover the card when this is called.
 */
async function typeCode(page: Page, id: string, code: string): Promise<void> {
  await reply(page, id).getByRole('button', { name: 'OTP' }).click();
  const question = page.getByRole('alertdialog', { name: 'OTP Verify' });
  await question.getByRole('textbox').fill(code);
  await question.getByRole('button', { name: 'OK' }).click();
}

test('a customer accepts a price, confirms the professional by code, and rates the visit', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'serviceCustomer');
  await page.getByRole('tab', { name: 'Service Order' }).click();
  const card = reply(page, '8002');
  await expect(card.getByRole('button', { name: 'OTP' })).toHaveCount(0);
  await card.getByRole('button', { name: 'PROCEED' }).click();
  // Has to listen before "Yes" is clicked, or the call could be gone already.
  const accepted = nextSent(page, 'srvcacceptedorder');
  const question = page.getByRole('alertdialog');
  await expect(question).toContainText(world.professional('502')!.shopname);
  await question.getByRole('button', { name: 'Yes' }).click();
  expect(await accepted).toMatchObject({ srvcid: '502' });
  await expect(page.getByText('Your Order has been Sent Successfully')).toBeVisible();
  await expect(card.getByRole('button', { name: 'OTP' })).toBeInViewport();

  // The professional comes, and tells the code.
  world.settle();
  // The code consists of the last six digits of the professional's phone number. The same digits
  // are what a scan has to yield in the next test.
  const code = world.professional('502')!.srvcphone.slice(-6);
  expect(world.messages.at(-1)!.text).toContain(code);
  await typeCode(page, '8002', '12345');
  await expectToast(page, 'OTP Number should be 6 Digits');
  // A code of the wrong length leaves the question open. It must be closed before typeCode can
  // reach the button on the card again.
  await page.keyboard.press('Escape');
  await expect(page.getByRole('alertdialog')).toHaveCount(0);
  await typeCode(page, '8002', '000000');
  await expectToast(page, 'Please Enter the Valid OTP');
  // Whatever fails at the door, the card stays for another try.
  await page.route('**/srvcapi/**', (route) => route.abort());
  await typeCode(page, '8002', code);
  await expectToast(page, 'No answer came. Please check under "Status" how it stands.');
  await page.unroute('**/srvcapi/**');
  await typeCode(page, '8002', code);
  await expectToast(page, 'Service Professional - Confirmed');
  await expect(card).toHaveCount(0);

  // Each call takes the order a step further on the server. Two are needed until the work is
  // finished and paid.
  world.settle();
  world.settle();
  await page.getByRole('tab', { name: 'Status' }).click();
  await page.locator('app-status .card').filter({ hasText: 'ID: 8002' }).getByRole('button').click();
  const history = page.locator('app-ordhistory');
  await expect(history).toContainText('Finished Work & Amount Paid');
  // Counting starts at 0, so this is the fifth radio button.
  await history.getByRole('radio').nth(4).click();
  await history.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(page.getByText('Thanks for your Feedback')).toBeVisible();
  await expect(history.getByRole('button', { name: 'SUBMIT' })).toHaveCount(0);
});

test('a professional is also known by a scanned code, and only once', async ({ page, world }) => {
  await signIn(page, world, 'serviceCustomer');
  await page.getByRole('tab', { name: 'Service Order' }).click();
  const card = reply(page, '8005');
  const scan = () => card.getByRole('button', { name: 'scan' }).click();
  await card.waitFor();
  await showCode(page, 'something else');
  await scan();
  await expectToast(page, 'This QR Code is not valid');
  // The page has loaded the card before the order changes on the server below. So the app learns
  // only from the answer to the scan that the professional is confirmed already.
  await showCode(page, world.professional('507')!.srvcphone.slice(-6));
  // Somebody has confirmed the professional on another phone.
  world.orders.find(({ id }) => id === '8005')!.active = 6;
  await scan();
  await expectToast(page, 'Services Professional presence to the order is captured already.');
  await expect(card).toHaveCount(0);
});

test('a long list of services ends with what they cost', async ({ page, world }) => {
  await signIn(page, world, 'serviceCustomer');
  // Makes 40 services out of the first one. Each gets its own number, from 0 to 39, so that the
  // list can tell them apart.
  await changeAnswers(page, 'rtcrdlst', ({ rtcrdData: [service] }: { rtcrdData: object[] }) => ({
    rtcrdData: Array.from({ length: 40 }, (_, rtcrdid) => ({ ...service, rtcrdid })),
  }));
  await page.goto('/ordhistory;id=8003');
  await page.getByRole('button', { name: 'View Ordered Services' }).click();
  const services = page.locator('app-nvntrylst');
  const cards = services.locator('article');
  await expect(cards).toHaveCount(12);
  // The total has to stay away while services are still to come, or it would look like the end of
  // the list.
  await expect(services.locator('section')).toHaveCount(0);
  // Each scroll to the last card may bring more of them, so this is repeated until all 40 are
  // there.
  await expect(async () => {
    await cards.last().scrollIntoViewIfNeeded();
    expect(await cards.count()).toBe(40);
  }).toPass();
  await expect(services.locator('section')).toContainText('Total Amount:');
});

test('an order shows its services and their total, and a denied order its reason', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'serviceCustomer', '/ordhistory;id=8003');
  await page.getByRole('button', { name: 'View Ordered Services' }).click();
  const services = page.locator('app-nvntrylst');
  await expect(services.locator('article')).toHaveCount(2);
  await expect(services.locator('section')).toContainText('Visiting Fee:₹150/-');
  await expect(services.locator('section')).toContainText('Total Amount:₹1082/-');
  await page.goBack();
  await expect(services).toHaveCount(0);

  await page.goto('/tabs/tab2');
  const { lat, lng } = world.professional('505')!;
  // The map has to show the place of the professional who replied, as the server knows it.
  expect(await placeOutside(reply(page, '8004'))).toBe(`${lat},${lng}`);
  await reply(page, '8004').getByRole('button', { name: 'DENY' }).click();
  const question = page.getByRole('alertdialog', { name: 'Order Cancel' });
  await question.getByRole('textbox').fill('Too far');
  await question.getByRole('button', { name: 'Yes' }).click();
  await expect(reply(page, '8004')).toHaveCount(0);
  // Loads the order anew, which proves that the reason has reached the server and isn't just kept
  // in the page.
  await page.goto('/ordhistory;id=8004');
  await expect(page.locator('app-ordhistory')).toContainText('Order Denied by You');
  await expect(page.locator('app-ordhistory')).toContainText('Too far');
});
