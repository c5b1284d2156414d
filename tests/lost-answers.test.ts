import type { Page } from '@playwright/test';
import { addDiploma, field, fillDegree } from './college-registration';
import {
  button,
  closeAlert,
  expect,
  expectToast,
  loseAnswer,
  outwaitLoader,
  sendOtherwise,
  signIn,
  test,
} from './fixture';
import { card, choose } from './on-the-map';
import { chooseClass, pay } from './payment';

/** Counts what is sent to an endpoint. */
function counted(page: Page, endpoint: string): { sent: number } {
  const count = { sent: 0 };
  page.on('request', (request) => (count.sent += Number(request.url().endsWith(`/${endpoint}`))));
  return count;
}

/** What is sent doesn't arrive before the test says so. */
async function hold(page: Page, endpoint: string): Promise<() => void> {
  let go: () => void = () => undefined;
  const told = new Promise<void>((resolve) => (go = resolve));
  await page.route(`**/${endpoint}`, (route) => told.then(() => route.continue()));
  return go;
}

test('an order that arrives late is sent once, also from a page that is opened anew', async ({
  page,
  world,
}) => {
  await page.clock.install();
  await signIn(page, world, 'shopper');
  const orders = counted(page, 'nvntryrequest');
  const go = await hold(page, 'nvntryrequest');
  const order = async () => {
    await button(page, 'Green Basket').dispatchEvent('click');
    await card(page).click();
    await button(page, 'More Onion').click();
    await button(page, 'Checkout').click();
    await button(page, 'PickUp').click();
    await button(page, 'Pay (At Shop)').click();
    await button(page, 'Yes').click();
  };
  await choose(page, 'Vegetables');
  await order();
  await outwaitLoader(page);
  // With one more it would be another order.
  await button(page, 'More Onion').click();
  await button(page, 'Pay (At Shop)').click();
  await button(page, 'Yes').click();
  await expect(page.getByText('Your request may have arrived all the same.')).toBeVisible();
  await button(page, 'OK').click();
  await page.goBack();
  await expect(button(page, 'Checkout')).toBeVisible();
  await page.goBack();
  await button(page, 'Leave').click();

  const looked = page.waitForResponse('**/requestsent');
  await order();
  await looked;
  go();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  await expect(page).toHaveURL(/tab1$/);
  expect(orders.sent).toBe(1);
  await order();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  expect(orders.sent).toBe(2);
});

test('a request to all shops goes out once, although the name for it comes late', async ({ page, world }) => {
  await page.clock.install();
  await signIn(page, world, 'shopper');
  const requests = counted(page, 'fullst');
  await choose(page, 'Vegetables');
  await page.route('**/cusdetails', (route) => route.abort(), { times: 1 });
  await button(page, 'Request All').click();
  await button(page, 'PickUp').click();
  await page.getByRole('textbox', { name: 'Enter your Request Details' }).fill('Ten coconuts');
  const go = await hold(page, 'cusdetails');
  await button(page, 'Send Request').click();
  await outwaitLoader(page);
  const looked = page.waitForResponse('**/requestsent');
  await button(page, 'Send Request').click();
  await looked;
  go();
  await closeAlert(page, 'Your request has been sent');
  await expect(page).toHaveURL(/tab1$/);
  expect(requests.sent).toBe(1);
});

test('a payment that arrives without an answer is not asked for again', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await page.goto('/ordhistory;vntid=8803');
  await chooseClass(page, 'Front Rows');
  const payments = counted(page, 'pyaprv');
  await button(page, 'Proceed to Pay').click();
  await page.locator('app-payment').waitFor();
  // The connection breaks for longer: nobody knows whether the payment is there, and what was shown stays.
  await loseAnswer(page, 'pyaprv');
  await page.route('**/vntdetails', (route) => route.abort());
  await pay(page, '450', 'Google Pay');
  await expectToast(page, 'No answer came, so this may be done already. You can safely try again.');
  await expect(page.getByText('This could not be refreshed.')).toBeVisible();
  await expect(page.getByText('Organizer Approved your Request')).toBeVisible();
  await button(page, 'Proceed to Pay').click();
  await expectToast(page, 'This could not be loaded.');

  await page.unroute('**/vntdetails');
  await button(page, 'Proceed to Pay').click();
  await expectToast(page, 'Successfully Sent Screenshot');
  await expect(page.getByText('Organizer yet to Approve your Payment')).toBeVisible();
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
  expect(payments.sent).toBe(1);
});

test('whoever pays for an event that is cancelled meanwhile hears that', async ({ page, world }) => {
  await signIn(page, world, 'eventUser');
  await page.goto('/ordhistory;vntid=8803');
  await chooseClass(page, 'Front Rows');
  await button(page, 'Proceed to Pay').click();
  await page.locator('app-payment').waitFor();
  world.event('8803')!.active = '2';
  await page.route('**/pyaprv', (route) => route.abort());
  await pay(page, '450', 'Google Pay');
  await expectToast(page, 'Organizer cancelled this Event');
  await expect(button(page, 'Proceed to Pay')).toHaveCount(0);
});

test('an answer that arrives unheard takes its row from the list', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  await page.getByRole('tab', { name: 'Order' }).click();
  const order = (id: string) => page.locator('app-order article').filter({ hasText: id });
  // What the shop takes back, while the list can't be refreshed, is nobody's answer.
  await expect(order('#7003')).toBeVisible();
  await page.route('**/orderview', (route) => route.abort(), { times: 1 });
  await page.getByRole('tab', { name: 'Status' }).click();
  await page.getByRole('tab', { name: 'Order' }).click();
  await expect(page.getByText('This could not be refreshed.')).toBeVisible();
  const taken = world.orders.find(({ id }) => id === '7003')!;
  taken.active = 7;
  await order('#7003').getByRole('button', { name: 'PROCEED' }).click();
  await expectToast(page, 'This is not open any more.');

  taken.active = 3;
  await page.getByRole('tab', { name: 'Status' }).click();
  await page.getByRole('tab', { name: 'Order' }).click();
  await loseAnswer(page, 'acceptedorder');
  await order('#7003').getByRole('button', { name: 'PROCEED' }).click();
  await expectToast(page, 'Your Order has been Sent Successfully');
  await expect(order('#7003')).toHaveCount(0);
  // The next one takes its place, for the next tap.
  await expect(order('#7004').getByText('#7004')).toBeInViewport();
});

test('a paid application that arrives unheard stands on the page, and is not sent again', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'eventUser');
  await page.goto('/requ;vntid=2013');
  await page.getByRole('textbox', { name: 'How did you hear of us?' }).fill('On the map');
  await chooseClass(page, 'Balcony');
  await loseAnswer(page, 'pplycusvnt');
  await button(page, 'Pay to Apply').click();
  await pay(page, '270', 'Google Pay');
  await expectToast(page, 'You have Successfully Applied.');
  await expect(button(page, 'Applied')).toBeDisabled();
  expect(world.kept).toHaveLength(1);
});

test('a new degree is stored once, although no answer came or the student has gone back', async ({
  page,
  world,
}) => {
  const [student] = world.people.students;
  await page.clock.install();
  await signIn(page, world, 'student');
  await page.goto('/profile');
  await addDiploma(page, '72');
  // The degree arrives, and nobody can look whether it did.
  await loseAnswer(page, 'svqlfctn');
  await page.route('**/stntsdataqlfn', (route) => route.abort(), { times: 1 });
  await button(page, 'Submit').click();
  await expectToast(page, 'No answer came, so this may be done already. You can safely try again.');
  await field(page, 'Percentage').fill('75');
  await button(page, 'Submit').click();
  await expectToast(page, 'Record Saved Successfully');
  await expect(page.getByText('75.00 %')).toBeVisible();
  expect(student.degrees).toHaveLength(2);

  student.degrees.pop();
  await page.reload();
  await addDiploma(page, '64');
  const degrees = counted(page, 'svqlfctn');
  const go = await hold(page, 'svqlfctn');
  await button(page, 'Submit').click();
  await outwaitLoader(page);
  const looked = page.waitForResponse('**/stntsdataqlfn');
  await button(page, 'Submit').click();
  await looked;
  await page.goBack();
  await expect(page.getByRole('checkbox', { name: 'Add New Degree' })).toBeVisible();
  go();
  await expect(page.getByText('64.00 %')).toBeVisible();
  expect(degrees.sent).toBe(1);
});

test('a third degree of an ITI that is sent again takes the place of no other', async ({ page, world }) => {
  const [student] = world.people.students;
  const [degree] = student.degrees;
  const held = ['71', '72'].map((stdqlftndtlsid) => ({ ...degree, stdqlftndtlsid, dgrgrdt: 'ITI' }));
  student.degrees = [...held];
  await signIn(page, world, 'student');
  await page.goto('/profile');
  await page.getByRole('checkbox', { name: 'Add Another ITI Degree' }).first().click();
  await button(page, 'Yes').click();
  await fillDegree(page, 'Government ITI');
  await page.route('**/svqlfctn', (route) => route.abort(), { times: 1 });
  await button(page, 'Submit').click();
  await expectToast(page, 'Something Went Wrong!!! Please Try Again!!!');
  await button(page, 'Submit').click();
  await expectToast(page, 'Record Saved Successfully');
  expect(student.degrees).toEqual([...held, expect.objectContaining({ clgnm: 'Government ITI, Salem' })]);
});

test('what a profile has sent without an answer counts once the server has it', async ({ page, world }) => {
  await signIn(page, world, 'serviceCustomer');
  await page.goto('/profile');
  await button(page, 'Edit Name').click();
  await field(page, 'Name').fill('Joseph Kurian');
  await loseAnswer(page, 'srvccusproupd');
  await button(page, 'Save Name').click();
  await expectToast(page, 'Record Saved Successfully');
  await expect(button(page, 'Edit Name')).toBeVisible();
  await sendOtherwise(page);
  await loseAnswer(page, 'srvccusproupd');
  await button(page, 'Hide').click();
  await button(page, 'Yes').click();
  await closeAlert(page, 'Success');
  await expect(button(page, 'Visible')).toBeVisible();

  await loseAnswer(page, 'srvc_usr_deleteac');
  await button(page, 'Delete this Account').click();
  await page.getByPlaceholder('DELETE').fill('DELETE');
  await button(page, 'Yes').click();
  await expect(page).toHaveURL(/\/frnt$/);
});
