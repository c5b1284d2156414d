/*
 * Plays the part of a shopper whose orders were answered by shops: he denies them, pays now or
 * later, follows an order to his door, rates it, and sees what he owes. The tests work on two
 * sides. They click through the pages, and they read or change the orders in `world`, which is
 * what the server knows. Changed, refused and lost calls bring about answers that the sample data
 * don't give. An order leaves the "Order" tab when the shopper has answered it, and goes on in
 * "Status" and in its history.
 */
import type { Locator, Page } from '@playwright/test';
import { changeAnswers, loseCall, nextSent, refuse } from './calls';
import { button, closeAlert, expect, expectToast, signIn, test } from './fixture';
import { placeOutside } from './on-the-map';
import { pay } from './payment';

const reply = (page: Page, id: string) => page.locator('app-order article').filter({ hasText: `ID #${id}` });
const row = (page: Page, id: string) => page.locator('app-status .card').filter({ hasText: `ID: ${id}` });
/**
 * Only clicks the button on the card. The caller has to deal with the payment page or the question
 * that follows.
 */
const answer = (card: Locator, name: 'DENY' | 'PROCEED') => card.getByRole('button', { name }).click();
/**
 * The text tells the choice of a payment method from the confirmation that comes after it, as both
 * have the same role.
 */
const dialog = (page: Page, text: string) => page.getByRole('alertdialog').filter({ hasText: text });

test('the replies of shops are denied, paid at once, or paid later', async ({ page, world, context }) => {
  await signIn(page, world, 'shopper');
  // Looks the order up at each call, so the checks below see its present state on the server.
  const order = (id: string) => world.orders.find((order) => order.id === id)!;
  await page.getByRole('tab', { name: 'Order' }).click();
  await expect(reply(page, '7002')).toContainText('You can Pay Now (or) At Shop.');
  await expect(reply(page, '7002')).toContainText('Shop keeper have to pay₹ 500.00 /-');
  // The shop of this order was deleted, so there is nobody to answer.
  await expect(reply(page, '7005')).toContainText('Shop Account seems to be Deleted.');
  await expect(reply(page, '7005').getByRole('button', { name: 'DENY' })).toHaveCount(0);
  // One order is brought to the customer, who picks up the other one at the shop.
  expect(await placeOutside(reply(page, '7002'))).toBe('13.0587,80.2757');
  const { lat, lng } = world.shop(order('7003').other)!;
  expect(await placeOutside(reply(page, '7003'))).toBe(`${lat},${lng}`);

  const bakery = reply(page, '7004');
  await answer(bakery, 'PROCEED');
  // Leaving the payment page answers nothing: the card is still there, and its button works again
  // below.
  await page.locator('app-payment').getByRole('radio', { name: 'IMPS' }).waitFor();
  await page.getByRole('button', { name: 'Close' }).click();
  await expect(page.locator('app-payment')).toHaveCount(0);
  // The server turns down the answer that comes with the first payment. The card has to survive
  // this, so that the same payment goes through at the second try.
  await refuse(page, 'acceptedorder');
  await answer(bakery, 'PROCEED');
  await pay(page, '567.00', 'IMPS');
  await closeAlert(page, 'You have paid already.');
  await answer(bakery, 'PROCEED');
  await pay(page, '567.00', 'IMPS');
  await expect(page.getByText('Your Order has been Sent Successfully')).toBeVisible();
  await expect(bakery).toHaveCount(0);
  // An order that is paid in the app ends with shppd 2 and the chosen mode. Order 7003, which is
  // accepted without a payment, ends with shppd 0.
  expect(order('7004')).toMatchObject({ active: 4, shppd: 2, mode: 'imps' });

  // This shop takes money at the counter only, so there is no payment to choose.
  await answer(reply(page, '7003'), 'PROCEED');
  await expect(reply(page, '7003')).toHaveCount(0);
  expect(order('7003')).toMatchObject({ active: 4, shppd: 0 });

  const choice = dialog(page, 'Please Select Payment Method');
  await answer(reply(page, '7002'), 'PROCEED');
  await choice.getByRole('radio', { name: 'PAY NOW' }).click();
  await choice.getByRole('button', { name: 'CANCEL' }).click();
  await expect(choice).toHaveCount(0);
  // After "CANCEL" the order still waits for an answer, which is state 3. An accepted one would
  // have state 4.
  expect(order('7002').active).toBe(3);
  // Starts to listen only now, after the cancelled attempt, and before the clicks that send the
  // answer.
  const sent = nextSent(page, 'acceptedorder');
  await answer(reply(page, '7002'), 'PROCEED');
  await choice.getByRole('radio', { name: 'PAY (ON DELIVERY)' }).click();
  await choice.getByRole('button', { name: 'PROCEED' }).click();
  const sure = dialog(page, 'Do you want to Accept this order?');
  // The playwright matcher treats a line break like any other white space when it compares with a
  // plain string, so this checks the words but not the line break.
  await expect(sure).toContainText('Green Basket\nDelivery Address - 12, Beach Road, ');
  await sure.getByRole('button', { name: 'Yes' }).click();
  // Nothing of the earlier payment is sent with this answer.
  expect(await sent).toMatchObject({ mapid: '102', paysts: '0', pymntmd: '', scrnsht: '', reason: '' });
  await expect(reply(page, '7002')).toHaveCount(0);

  // State 3 puts this order among those that wait for an answer. The page doesn't know yet, so the
  // way to the other tab and back makes it load the list again.
  order('7001').active = 3;
  await page.getByRole('tab', { name: 'Status' }).click();
  await page.getByRole('tab', { name: 'Order' }).click();
  const question = dialog(page, 'Please provide valid reason to deny this order');
  await answer(reply(page, '7001'), 'DENY');
  // Without a reason the question stays open, and so it does with one that is too long. That is
  // why the next lines fill the same text box.
  await question.getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Please provide the valid reason to deny this order');
  // One character more than the 200 that are allowed.
  await question.getByRole('textbox').fill('x'.repeat(201));
  await question.getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Please provide the valid reason with in 200 character..');
  // The spaces at both ends must be gone in what the server stores, see the last check.
  await question.getByRole('textbox').fill(' Found it at home ');
  await context.setOffline(true);
  await question.getByRole('button', { name: 'Yes' }).click();
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);
  // The failed attempt has closed the question but left the card, so the denial starts from the
  // card again.
  await answer(reply(page, '7001'), 'DENY');
  await question.getByRole('textbox').fill(' Found it at home ');
  await question.getByRole('button', { name: 'Yes' }).click();
  await expect(reply(page, '7001')).toHaveCount(0);
  expect(order('7001')).toMatchObject({ active: 5, reason: 'Found it at home' });
});

test('a shop that wants its money first, but has no account, gets no order', async ({ page, world }) => {
  // Empties each field that could name an account or a phone number to pay to.
  const bare = { pymntvlblty: '1', shpaccno: '', shpgglpyupi: '', shpgglpynmbr: '', shppytmnmbr: '' };
  // The answer is a pair of the shop and its items. Only the shop is changed, and this must be set
  // up before the page is opened.
  await changeAnswers(page, 'merimage', ({ imageData: [shop, items] }: { imageData: object[] }) => ({
    imageData: [{ ...shop, ...bare, pymntmd: '1' }, items],
  }));
  // The customer fetches the first order himself.
  const terms: Record<string, object> = { 7002: { pymntmd: '3', deliverytype: '0' }, 7004: { pymntmd: '1' } };
  type Orders = { trnsid: string }[];
  await changeAnswers(page, 'orderview', ({ orderedData }: { orderedData: [Orders, unknown] }) => {
    const [orders, balances] = orderedData;
    // Order 7002 gets the empty accounts and then its own terms. An order that isn't in the table
    // gives undefined, and spreading that adds nothing, so it stays as it is.
    const changed = orders.map((order) => ({
      ...order,
      ...(terms[order.trnsid] && { ...bare, ...terms[order.trnsid] }),
    }));
    return { orderedData: [changed, balances] };
  });
  const why = 'The shop has given no account to pay to.';
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  await page.getByRole('button', { name: 'More Banana' }).click();
  await page.getByRole('button', { name: 'Checkout' }).click();
  await expect(page.getByText(why)).toBeVisible();
  // No way to pay may be offered, neither now nor later, as both buttons would begin with "Pay".
  await expect(page.getByRole('button', { name: /^Pay/ })).toHaveCount(0);

  await page.goto('/tabs/tab2');
  await expect(reply(page, '7004')).toContainText(why);
  await expect(reply(page, '7004')).not.toContainText('You Should Pay Now');
  await expect(reply(page, '7004').getByRole('button', { name: 'DENY' })).toBeVisible();
  await expect(reply(page, '7004').getByRole('button', { name: 'PROCEED' })).toHaveCount(0);
  // This shop takes money at the counter, too, so that is the only way left.
  await answer(reply(page, '7002'), 'PROCEED');
  // The confirmation comes at once, without a choice of payment before it. It names no address,
  // because the customer fetches the goods.
  await expect(dialog(page, 'Do you want to Accept this order?')).not.toContainText('Address');
  await button(page, 'Yes').click();
  await expect(reply(page, '7002')).toHaveCount(0);
});

test('an order is followed from its payment to the door, and rated', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  await page.getByRole('button', { name: 'More Banana' }).click();
  await page.getByRole('button', { name: 'More Onion' }).click();
  await page.getByRole('button', { name: 'Checkout' }).click();
  await page.getByRole('button', { name: 'Door Delivery' }).click();
  await page.getByRole('button', { name: 'Home', exact: true }).click();
  await page.getByRole('button', { name: 'Pay Now' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Yes' }).click();
  await pay(page, '122', 'Google Pay');
  await page.getByRole('alertdialog').getByRole('button', { name: 'OK' }).click();

  await page.getByRole('tab', { name: 'Status' }).click();
  // The order just made is the last one on the server. Its number isn't known beforehand, so it is
  // read from there.
  const { id } = world.orders.at(-1)!;
  await expect(row(page, id)).toContainText('Order Confirmed and paid by You');
  await expect(row(page, id)).toContainText('₹122/-');
  await row(page, id).getByRole('button').click();
  const history = page.locator('app-ordhistory');
  await expect(history).toContainText('Order Created by You');
  await expect(history).toContainText('Google Pay - ');
  const screenshot = history.getByRole('button', { name: 'Payment Screenshot' }).locator('img');
  // The width stays 0 until the picture is decoded, and also if it is broken. So the button alone
  // doesn't count; the uploaded picture must really show.
  await expect
    .poll(() => screenshot.evaluate((image: HTMLImageElement) => image.naturalWidth))
    .toBeGreaterThan(0);

  await history.getByRole('button', { name: 'View Ordered Items' }).click();
  const items = page.locator('app-nvntrylst');
  await expect(items.locator('article')).toHaveCount(2);
  await expect(items.locator('section')).toContainText('₹122/-');
  // As long as the prices add up to what was paid, no remark about today's prices is due.
  await expect(items.locator('section')).not.toContainText('today');
  await items.getByRole('button', { name: 'Back' }).click();
  await expect(items).toHaveCount(0);
  // The shop has raised its prices since.
  await changeAnswers(page, 'nvntrylst', ({ nvntryData }: { nvntryData: { amt: string }[] }) => ({
    nvntryData: nvntryData.map((item) => ({ ...item, amt: Number(item.amt) + 10 })),
  }));
  // The list is closed and opened again so that it is loaded with the raised prices. These no
  // longer add up to ₹122, but the total must remain what the order cost.
  await history.getByRole('button', { name: 'View Ordered Items' }).click();
  await expect(items.locator('section')).toContainText('The prices above are those of today.');
  await expect(items.locator('section')).toContainText(/Total Amount:₹122(.00)?\/-/);
  await items.getByRole('button', { name: 'Back' }).click();
  await expect(items).toHaveCount(0);

  // The shop approves the payment, sends the goods, and hands them over.
  for (const state of ['Payment Confirmed by Merchant', 'Order Dispatched', 'Order Delivered']) {
    // One step of the shop for each state. The open page shows what it loaded before, hence the
    // reload.
    world.settle();
    await page.reload();
    await expect(history).toContainText(state);
  }
  await history.getByRole('button', { name: 'SUBMIT' }).click();
  await expectToast(page, 'Please give the Star Rating');
  // Counting starts at 0, so this gives four stars.
  await history.getByRole('radio').nth(3).click();
  await history.getByRole('textbox').fill('Ripe and fresh');
  // A rating that isn't sent yet would be lost by going back, so the app asks first. After "Stay"
  // the stars and the text must still be there, because they are submitted without being entered
  // again.
  await page.goBack();
  await page.getByRole('alertdialog').getByRole('button', { name: 'Stay' }).click();
  await history.getByRole('button', { name: 'SUBMIT' }).click();
  await expect(page.getByText('Thanks for your Feedback')).toBeVisible();
  await expect(history.getByRole('button', { name: 'SUBMIT' })).toHaveCount(0);
  await expect(history).toContainText('Ripe and fresh');
  // The rating shows on the page of the shop.
  await page.goto('/requ;id=102;shopid=2');
  await page.getByRole('button', { name: /^Ratings/ }).click();
  await expect(page.locator('app-ratings .review').first()).toContainText('Ripe and fresh');
});

test('a missing order and an empty list say so, and the account page shows debts', async ({
  page,
  world,
}) => {
  // There is no order with this number, so the page has to say so instead of staying empty.
  await signIn(page, world, 'shopper', '/ordhistory;id=1');
  await expect(page.getByText('This could not be loaded.')).toBeVisible();
  await page.getByRole('button', { name: 'Back' }).click();
  await page.getByRole('button', { name: 'Menu' }).click();
  await page.getByText('Account', { exact: true }).click();
  const accounts = page.locator('app-status-two article');
  await expect(accounts.nth(0)).toContainText('Shop keeper have to pay₹ 500.00/-');
  await expect(accounts.nth(1)).toContainText('You have to pay₹ 75.50/-');
  await page.getByRole('button', { name: 'Back' }).click();

  // Empties the array in place, so that whatever else refers to it sees no orders either.
  world.orders.length = 0;
  await page.getByRole('tab', { name: 'Status' }).click();
  await expect(
    page.getByText('Latest Status of each Request/Order is displayed in this page.'),
  ).toBeVisible();
  // A failed call and an empty list must look different: the first offers "Try Again", and only
  // the second shows the text for no orders.
  await loseCall(page, 'orderview');
  await page.getByRole('tab', { name: 'Order' }).click();
  await page.getByRole('button', { name: 'Try Again' }).click();
  await expect(page.getByText('All Confirmed Order Status is displayed in the page.')).toBeVisible();
});
