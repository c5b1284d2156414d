/*
 * Sends one request to several shops or professionals through "Request All", and checks the
 * messages on the way and the orders that arrive in world.orders. The page is reached by signing
 * in, choosing a tile and opening the map; going straight to its address leads back to the first
 * tab. Failing or watched calls are set up just before the step that sends them, since an earlier
 * call to the same path would use them up.
 */
import type { Page } from '@playwright/test';
import { loseCall, neverAnswer, nextSent, refuse } from './calls';
import { drop } from './dropping';
import { closeAlert, expect, expectToast, loader, signIn, tapTwice, test } from './fixture';
import { textField, tick } from './forms';
import { chooseTile, mapThere, markers } from './on-the-map';
import { attach } from './payment';

/**
 * The search is limited to app-reqall because Ionic can keep earlier pages in the document, where
 * the same names may occur.
 */
const card = (page: Page, name: string) =>
  page.locator('app-reqall app-seller-card').filter({ hasText: name });
const button = (page: Page, name: string) =>
  page.locator('app-reqall').getByRole('button', { name, exact: true });

test('one request goes to all open shops except those that are unticked', async ({
  page,
  world,
  context,
}) => {
  // The phone's clock is a day behind.
  world.ahead = 86_400_000;
  await signIn(page, world, 'shopper');
  await expect(markers(page)).not.toHaveCount(0);
  // The shop closes after the markers have appeared, so the request page must not rely on the
  // state at sign-in.
  world.shop('114')!.active = 0;
  await chooseTile(page, 'Vegetables');
  await mapThere(page);
  await page.getByRole('button', { name: 'Request All' }).click();

  await expect(card(page, 'Koyambedu Fresh')).toContainText('Closed');
  await expect(card(page, 'Koyambedu Fresh').getByRole('checkbox')).toHaveCount(0);
  // The boxes start ticked, so this takes Green Basket out of the request.
  await tick(page, 'Select Green Basket');
  const send = button(page, 'Send Request');
  // From here on, each attempt fails at the next check: delivery type, choice of address, address
  // in the profile, content and connection. Each gap is filled before the next attempt.
  await send.click();
  await expectToast(page, 'Please select the delivery type');
  await button(page, 'Door Delivery').click();
  await send.click();
  await expectToast(page, 'Please select your Delivery address');
  await button(page, 'Work').click();
  await expect(page).toHaveURL('/profile;address=Work');
  // Work has no address yet and leads to the profile. After going back it still counts as chosen,
  // so the message is now about the profile.
  await page.goBack();
  await send.click();
  await expectToast(page, 'Please update your Delivery address in profile');
  await button(page, 'Home').click();
  await expect(page.getByText('12, Beach Road, Triplicane')).toBeVisible();
  await send.click();
  await expectToast(page, 'Please Upload atleast one image or Enter the request Details');
  await textField(page, 'Enter your Request Details').fill('Drumsticks, a lot of them');
  await attach(page, button(page, 'Image 1'));
  await drop(page);
  await context.setOffline(true);
  await send.click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);

  // A refused request must leave the form filled, as the next attempt sends it without any new
  // entry.
  await refuse(page, 'api/fullst');
  await send.click();
  await closeAlert(page, 'Oh no! Your registration is failed');
  // Counted after the refusal, so that only orders of the successful attempt are compared below.
  const before = world.orders.length;
  const sent = nextSent(page, 'api/fullst');
  // Two quick taps must send one request. A second one would add its orders again, and the
  // comparison with the rows would fail.
  await tapTwice(send);
  const { rows, ...request } = await sent;
  await closeAlert(page, 'Your request has been sent');
  await expect(page).toHaveURL(/tab1$/);
  expect(request).toMatchObject({ userid: '1', delivery: '1', add: 'home', cusaddsid: '11', lat: 13.0587 });
  // The time must follow world.now(), within a minute. Taken from the phone's clock it would be
  // about 86,400,000 ms off.
  expect(Math.abs(request.cusreqchkdate - world.now().getTime())).toBeLessThan(60_000);
  // The two limits build on each other: 120,000 ms after the request, and then another 172,800,000
  // ms.
  expect(request.cusreqallenddate - request.cusreqchkdate).toBe(2 * 60_000);
  expect(request.cusreqenddate - request.cusreqallenddate).toBe(2 * 86_400_000);

  const asked = world.orders.slice(before).map(({ other }) => other);
  expect(asked).toEqual(rows.map(({ mapid }: { mapid: string }) => mapid));
  // Without this, two empty lists would pass the comparison above.
  expect(asked.length).toBeGreaterThan(1);
  expect(asked).not.toContain('102');
  expect(asked).not.toContain('114');

  // The picture that was sent is the one that comes back with the reply.
  world.settle();
  await page.getByRole('tab', { name: 'Order' }).click();
  const reply = page.locator('app-order article').filter({ hasText: 'Drumsticks, a lot of them' }).first();
  const picture = reply.getByRole('button', { name: 'Picture 1' }).first().locator('img');
  // The natural width stays 0 until the picture has loaded, and also if it can't be decoded, so it
  // is polled.
  await expect
    .poll(() => picture.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);
});

test('one request goes to the chosen professionals, and none goes out without a choice', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'serviceCustomer');
  await expect(markers(page)).not.toHaveCount(0);
  // Everyone but 501 is made inactive, so a single click on that box leaves nobody selected.
  for (const { srvcid } of world.town.professionals) {
    if (srvcid !== '501') world.professional(srvcid)!.active = 0;
  }
  await chooseTile(page, 'Electrician');
  await mapThere(page);
  // The lost calls must be used up by the first click on "Home", which ends in a toast; the second
  // click then gets the address.
  await loseCall(page, 'srvcuser', 3);
  await page.getByRole('button', { name: 'Request All' }).click();
  await expect(page.getByText('Services Details')).toBeVisible();
  await button(page, "Visit to Professional's Place").click();
  const kumar = page.getByRole('checkbox', { name: 'Select Kumar Electricals' });
  await kumar.click();
  await button(page, 'Send Request').click();
  await expectToast(page, 'No Services is selected');
  await kumar.click();
  await button(page, 'Visit to Your Place').click();
  await button(page, 'Home').click();
  await expectToast(page, 'Something Went Wrong!!!');
  await button(page, 'Home').click();
  await expect(page.getByText('7, Church Street')).toBeVisible();
  await textField(page, 'Enter your Request Details').fill('Three new sockets');
  await button(page, 'Send Request').click();
  await closeAlert(page, 'Your request has been sent');
  expect(world.orders.at(-1)).toMatchObject({
    trade: 'service',
    other: '501',
    home: true,
    text: 'Three new sockets',
    place: { address: '7, Church Street, Mylapore, Chennai, Chennai, Tamil Nadu, 600005, India' },
  });
});

test("a request goes out although the customer's name fails to load", async ({ page, world }) => {
  await page.clock.install();
  await signIn(page, world, 'shopper');
  await chooseTile(page, 'Vegetables');
  await mapThere(page);
  // Set only after the map is open, so that the call without an answer is one made from the
  // request page.
  await neverAnswer(page, 'cusdetails');
  await page.getByRole('button', { name: 'Request All' }).click();
  await button(page, 'PickUp').click();
  await textField(page, 'Enter your Request Details').fill('Fifty coconuts');
  await button(page, 'Send Request').click();
  // The loader shows that the wait has begun. If the clock moved on earlier, the ten seconds could
  // pass before the page starts to count them.
  await expect(loader(page)).toBeVisible();
  await page.clock.runFor(10_000);
  await closeAlert(page, 'Your request has been sent');
  expect(world.orders.at(-1)).toMatchObject({ text: 'Fifty coconuts' });
});

for (const kind of ['shopper', 'officer', 'student'] as const) {
  test(`a ${kind} who doesn't come from the map is led there`, async ({ page, world }) => {
    await signIn(page, world, kind, '/reqall');
    await expect(page).toHaveURL(/tab1$/);
  });
}

test('a request whose sender has gone back before it was complete is not sent any more', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  await chooseTile(page, 'Vegetables');
  await mapThere(page);
  // The call for the customer's name fails at first, and then never ends.
  await loseCall(page, 'api/cusdetails');
  await page.getByRole('button', { name: 'Request All' }).click();
  await button(page, 'PickUp').click();
  await textField(page, 'Enter your Request Details').fill('Ten coconuts');
  await neverAnswer(page, 'api/cusdetails', 2);
  const asked = nextSent(page, 'api/cusdetails');
  await button(page, 'Send Request').click();
  // Going back any sooner could leave the page before sending has begun, and the test would prove
  // nothing.
  await asked;
  const orders = world.orders.length;
  await page.goBack();
  // The page can't tell whether the request got through, so its message stays cautious. Waiting
  // for it also makes sure that the orders are counted after the page has reacted.
  await expect(page.getByText('It may have arrived all the same.')).toBeVisible();
  expect(world.orders).toHaveLength(orders);
});
