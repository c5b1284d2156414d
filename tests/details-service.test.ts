/*
 * Drives the request page of a professional in a browser, from the choice of services on the rate
 * card through checkout to the request that is sent. The tests sign in a customer against the
 * simulated server state in `world`, work the page as a user would, and compare the footer's sum
 * along the way. What the server has accepted is read back from `world.kept`, which has to be
 * empty when a test starts. Helpers that change, refuse or lose an answer act on later calls, so
 * they stand before the step that causes the call.
 */
import type { Page } from '@playwright/test';
import { changeAnswers, loseCall, refuse } from './calls';
import { button, closeAlert, expect, expectToast, signIn, test } from './fixture';
import { textField, tick } from './forms';
import { card, chooseTile } from './on-the-map';

/**
 * Tied to `app-requ`, because Ionic can keep earlier pages in the DOM and a bare `ion-footer`
 * could then match more than one element.
 */
const footer = (page: Page) => page.locator('app-requ ion-footer');

test('a customer who finds a professional on the map can request services of the rate card', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'serviceCustomer');
  await chooseTile(page, 'Electrician');
  await button(page, 'Kumar Electricals').click();
  await card(page).click();

  const rows = page.locator('app-rate-card');
  // The Tamil text leaves one row, and the next step finds Fan Installation in it, so the search
  // isn't limited to the English name by which the test ticks the service.
  await page.getByRole('searchbox', { name: 'search text' }).fill('மின்');
  await expect(rows).toHaveCount(1);
  await tick(page, 'Fan Installation');
  await page.getByRole('searchbox', { name: 'search text' }).fill('');
  await tick(page, 'House Wiring Check');
  await tick(page, 'Switchboard Repair');
  // The second tick takes the fan out again. It was chosen during the search, so this also shows
  // that a choice outlasts a change of the search text. House Wiring Check and Switchboard Repair
  // remain.
  await tick(page, 'Fan Installation');
  await expect(footer(page)).toContainText('₹ 873/-');

  await button(page, 'Checkout').click();
  await expect(rows).toHaveCount(2);
  // The checks come one at a time in a fixed order: visiting type, then address, then details.
  // Each tap below supplies just what the last toast asked for, so a changed order of checks
  // breaks the test.
  await button(page, 'Send Request').click();
  await expectToast(page, 'Please select the Visiting Type');
  await button(page, 'Visit to Your Place').click();
  // The visit adds 150: 872.61 + 150 = 1022.61, shown as 1023. Rounding comes after the addition.
  await expect(footer(page)).toContainText('₹ 1023/-');
  await button(page, 'Send Request').click();
  await expectToast(page, 'Please select your Visiting Address');
  await button(page, 'Home').click();
  await button(page, 'Send Request').click();
  await expectToast(page, 'Please Upload atleast one Image or Enter the Request Details');
  await textField(page, 'Enter your Request Details').fill('Any evening');

  // The refusal covers one request. The second tap succeeds without anything being entered again,
  // so the form must survive a failure.
  await refuse(page, 'srvcapi/request');
  await button(page, 'Send Request').click();
  await closeAlert(page, 'Oh no! Your Request is failed Try again!!');
  await button(page, 'Send Request').click();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  await expect(page).toHaveURL(/tab1$/);
  // `toMatchObject` compares the length of an array too, so the refused request must not have been
  // kept. The sums belong together: 799.5 - 60 + 133.11 = 872.61, and with the visit the rounded
  // `fllttl` is 1023.
  expect(world.kept).toMatchObject([
    {
      kind: 'srvcrequest',
      sent: {
        srvccusid: '1',
        srvcid: '501',
        srvctypeid: '1',
        // By name, as the list shows them
        rtcrdid: '5013011,5012012',
        itmttl: '872.61',
        itmorgttl1: '799.5',
        itmdscttl1: '60',
        itmorggst1: '133.11',
        fllttl: '1023',
        hmvst: '1',
        add: 'home',
        reqcontent: 'Any evening',
      },
    },
  ]);
});

test('the list stays under the finger when the first service is ticked, however large the letters are', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'serviceCustomer');
  await page.goto('/type/?srvcid=501&srvctypeid=1&type=srvc_prf');
  await page.addStyleTag({ content: 'html { font-size: 150%; }' });
  const fan = page.getByRole('checkbox', { name: 'Fan Installation' });
  // Waits until the page has stopped moving.
  await fan.click({ trial: true });
  // Taken before the real click as the reference for the comparison below. The trial click has
  // already done any scrolling that Playwright needs, so that scrolling can't be mistaken for a
  // jump of the list.
  const { y } = (await fan.boundingBox())!;
  await fan.click();
  // The request form comes in above.
  await expect(page.locator('app-request-form textarea')).toBeAttached();
  // Polled, because the form can be in the DOM before the scroll position has been corrected. Less
  // than 4 pixels of difference allows for rounding at the enlarged letter size.
  await expect.poll(async () => Math.abs((await fan.boundingBox())!.y - y)).toBeLessThan(4);
});

test('a return to the list clears the choice of a visit', async ({ page, world }) => {
  await signIn(page, world, 'serviceCustomer');
  // The call for the addresses fails at first, so they load at checkout.
  await loseCall(page, 'srvcapi/cusdetails');
  await page.goto('/type/?srvcid=501&srvctypeid=1&type=srvc_prf');
  await tick(page, 'Fan Installation');
  await button(page, 'Checkout').click();
  await button(page, 'Visit to Your Place').click();
  await button(page, 'Home').click();
  // 295 for the fan and 150 for the visit make 445. Back on the list the 150 must be gone again.
  await expect(footer(page)).toContainText('₹ 445/-');
  await button(page, 'View List').click();
  await expect(footer(page)).toContainText('₹ 295/-');
  await button(page, 'Checkout').click();
  // The app chooses no visiting type by itself.
  await expect(page.locator('app-door-choice [aria-pressed=true]')).toHaveCount(0);
  await textField(page, 'Enter your Request Details').fill('Any evening');
  await button(page, 'Send Request').click();
  await expectToast(page, 'Please select the Visiting Type');

  // The professional comes for free from now on.
  await changeAnswers(page, 'srvcimage', ({ imageData: [professional, rows] }: { imageData: object[] }) => ({
    imageData: [{ ...professional, frvst: '1' }, rows],
  }));
  // The changed answer takes effect only when the page loads its data anew. No service is ticked
  // after the reload, so the basket and the checkout step have to survive it. With `frvst` set to
  // '1' the visit adds nothing and the sum stays at 295.
  await page.reload();
  await button(page, 'Visit to Your Place').click();
  await expect(footer(page)).toContainText('₹ 295/-');
});

test('a service that the rate card lacks can be requested alone', async ({ page, world }) => {
  await signIn(page, world, 'serviceCustomer');
  await page.goto('/type/?srvcid=501&srvctypeid=1&type=srvc_prf');
  await page.getByText('Add New Item (+)').click();
  await button(page, 'Checkout').click();
  await button(page, "Visit to Professional's Place").click();
  // No address is chosen before this tap, and the toast asks for the details at once: a visit to
  // the professional needs no address.
  await button(page, 'Send Request').click();
  await expectToast(page, 'Please Upload atleast one Image or Enter the Request Details');
  await textField(page, 'Enter your Request Details').fill('A doorbell');
  await button(page, 'Send Request').click();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // With nothing ticked, the text travels in `addreqreqcontent` with `addreqflg` set to 1, and not
  // in `reqcontent`, where the first test finds it.
  expect(world.kept).toMatchObject([
    { sent: { rtcrdid: '', reqcontent: '', addreqflg: 1, addreqreqcontent: 'A doorbell' } },
  ]);
});

test('a service that costs nothing is asked for like any other', async ({ page, world }) => {
  await signIn(page, world, 'serviceCustomer');
  // Sets the price fields of each row to zero and leaves the professional as he is. This has to
  // come before the page is opened, since the rows are loaded then.
  await changeAnswers(
    page,
    'srvcimage',
    ({ imageData: [professional, rows] }: { imageData: object[][] }) => ({
      imageData: [
        professional,
        rows.map((row) => ({ ...row, orgamt: '0.00', amt: '0.00', gstperamt: '0.00' })),
      ],
    }),
  );
  await page.goto('/type/?srvcid=501&srvctypeid=1&type=srvc_prf');
  // Disabled while nothing is ticked, yet usable after the tick although the sum is still 0. The
  // button must therefore depend on the choice and not on the sum.
  await expect(button(page, 'Checkout')).toBeDisabled();
  await tick(page, 'Fan Installation');
  await button(page, 'Checkout').click();
  await button(page, "Visit to Professional's Place").click();
  await textField(page, 'Enter your Request Details').fill('Any evening');
  await button(page, 'Send Request').click();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  expect(world.kept).toMatchObject([
    { sent: { rtcrdid: '5011011', fllttl: '0', reqcontent: 'Any evening' } },
  ]);
});
