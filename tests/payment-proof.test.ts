/*
 * End-to-end tests that drive the payment windows in a browser and compare what the user reads
 * with what the app sends or what the world stores. The main path chooses a mode, attaches a
 * screenshot, agrees and submits, with each missing piece tried on the way. Other tests close the
 * window with a proof attached and follow what becomes of it when the way of paying, the order or
 * the shop's accounts change. The last ones race picture decoding against the user and cancel
 * events under an open page. Each test prepares its own data through the world or through altered
 * answers before the page reads them.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { changeAnswers, nextSent } from './calls';
import {
  type UserKind,
  button,
  chooseSegment,
  expect,
  expectToast,
  loader,
  signIn,
  tab,
  test,
} from './fixture';
import { textField } from './forms';
import { agree, attach, chooseClass, chooseFile, chooseUnreadable, fillBasket } from './payment';

/**
 * Waiting for the question to vanish keeps the next call from finding the old dialog while it
 * closes.
 */
async function submit(page: Page, answer: 'Yes' | 'No'): Promise<void> {
  await page.getByRole('button', { name: 'Submit' }).click();
  const question = page.getByRole('alertdialog', { name: 'Are you Sure to Proceed...' });
  await question.getByRole('button', { name: answer }).click();
  await expect(question).toHaveCount(0);
}

/** Opens an event that the user is about to pay for. */
async function openEvent(page: Page, world: World) {
  const event = world.event(2001)!;
  // The day is set before signing in, so the page already reads the event with it.
  event.vntdt = world.day(3);
  await signIn(page, world, 'eventUser', `/requ;vntid=${event.vntid}`);
  await textField(page, 'How did you hear of us?').fill('From a friend');
  return event;
}

test('a payment counts with its mode, a screenshot and the agreement', async ({ page, context, world }) => {
  const event = await openEvent(page, world);
  // Looks the record up anew at each call, so it stays undefined until an application has been
  // stored.
  const sent = () => world.find('pplycusvnt', { vntid: event.vntid })?.sent;
  const pay = page.getByRole('button', { name: 'Pay to Apply' });
  await pay.click();
  const modal = page.locator('app-cmmnpsts');
  await modal.getByRole('button', { name: 'Close' }).click();
  await expect(modal).toHaveCount(0);
  expect(sent()).toBeUndefined();

  await pay.click();
  await expect(modal).toContainText('₹ 150 /-');
  await expect(modal).toContainText('send to Organizer to Confirm the Payment');
  // The whole text of the element is compared, so label, number and code run together without
  // separators.
  await expect(modal.locator('.account').first()).toHaveText(
    `Account Number${event.vntaccno}${event.vntifsc}`,
  );
  await expect(modal.getByRole('radio')).toHaveText(['Google Pay', 'Paytm', 'IMPS', 'NEFT']);
  // No mode may be preselected, or the complaint about a missing mode below could not appear.
  await expect(modal.getByRole('radio', { checked: true })).toHaveCount(0);

  // Answering No must leave the window open and usable; only the Yes that follows reaches the
  // checks. These report one gap at a time: first the mode, then the screenshot, then the
  // agreement.
  await submit(page, 'No');
  await submit(page, 'Yes');
  await expectToast(page, 'Please Select Payment Mode');
  await modal.getByRole('radio', { name: 'IMPS' }).click();
  await submit(page, 'Yes');
  await expectToast(page, 'Please Upload Your payment screen shot');
  // Makes the decoding of a picture slow, as on a phone.
  await page.evaluate(() => {
    // The original function is kept in a constant because the replacement still has to call it;
    // calling the global by name would recurse. The change lasts until the page is loaded anew.
    const decode = createImageBitmap;
    globalThis.createImageBitmap = async (file: ImageBitmapSource) => {
      await new Promise((resolve) => setTimeout(resolve, 2000));
      return decode(file);
    };
  });
  const slot = modal.getByRole('button', { name: 'Upload Your Payment Screenshot' });
  // An unreadable file comes first, to show that the slot still takes a good picture afterwards.
  await slot.click();
  await chooseUnreadable(page);
  await slot.click();
  await chooseFile(page, 'assets/imgs/profile.png');
  // A PNG was chosen, so the JPEG prefix shows that the app encodes the picture again.
  await expect(modal.locator('img[src^="data:image/jpeg;base64,"]')).toBeVisible();
  // Two clicks tick the box and clear it again, so the submit below must be refused for the
  // agreement.
  await modal.getByRole('checkbox').click();
  await modal.getByRole('checkbox').click();
  await submit(page, 'Yes');
  await expectToast(page, 'Please check the Agreement');
  expect(sent()).toBeUndefined();

  // What was filled in is there again, but for the agreement.
  await modal.getByRole('checkbox').click();
  await page.goBack();
  await expect(modal).toHaveCount(0);
  await pay.click();
  await expect(modal.getByRole('radio', { name: 'IMPS' })).toBeChecked();
  await expect(modal.locator('img[src^="data:image/jpeg;base64,"]')).toBeVisible();
  // This click ticks the box only if reopening has cleared it. Had the earlier tick survived, the
  // click would remove it, and the next submit would complain about the agreement instead of the
  // connection.
  await modal.getByRole('checkbox').click();
  await context.setOffline(true);
  await submit(page, 'Yes');
  await expectToast(page, 'Please Check Your Internet Connection');
  await context.setOffline(false);
  // The failed attempt offline must have kept the form, since nothing is filled in again before
  // this submit.
  await submit(page, 'Yes');
  await expectToast(page, 'You have Successfully Applied.');
  expect(sent()).toMatchObject({
    pymtmd: 'imps',
    paysts: '2',
    scrnsht: expect.stringMatching(/^data:image\/jpeg;base64,/),
  });
});

/** Attaches a payment proof, and closes the payment window without sending it. */
async function attachAndClose(page: Page): Promise<void> {
  await attach(page, button(page, 'Upload Your Payment Screenshot'));
  await page.goBack();
  await expect(page.locator('app-payment')).toHaveCount(0);
  await expectToast(page, 'Your payment screenshot is not sent yet.');
}

test('whoever attaches a screenshot but then pays later reads that it is not sent', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  // The filter ties the Yes button to the warning, so clicking it later also proves that the
  // warning was shown.
  const question = page
    .getByRole('alertdialog')
    .filter({ hasText: "Your payment screenshot won't be sent." });
  const yes = question.getByRole('button', { name: 'Yes' });
  await fillBasket(page);
  await button(page, 'Pay Now').click();
  await button(page, 'Yes').click();
  await attachAndClose(page);
  // The app must not forget the payment when the customer changes the order afterwards.
  await button(page, 'Door Delivery').click();
  await button(page, 'Home').click();
  await button(page, 'Pay (On Delivery)').click();
  // Listening starts before the click that sends the order; started afterwards, it could miss the
  // request.
  const order = nextSent(page, 'nvntryrequest');
  await yes.click();
  expect(await order).toMatchObject({ scrnsht: '', paysts: '', pymntmd: '' });

  await page.goto('/tabs/tab2');
  // The same case for a shop's reply: first pay now and attach a proof, then switch to paying on
  // delivery. Here the unpaid state is sent as '0', whereas the basket order sends an empty text.
  const proceed = async (way: string) => {
    const reply = page.locator('app-order article').filter({ hasText: 'ID #7002' });
    await reply.getByRole('button', { name: 'PROCEED' }).click();
    await page.getByRole('radio', { name: way }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'PROCEED' }).click();
  };
  await proceed('PAY NOW');
  await attachAndClose(page);
  await proceed('PAY (ON DELIVERY)');
  const answer = nextSent(page, 'acceptedorder');
  await yes.click();
  expect(await answer).toMatchObject({ scrnsht: '', paysts: '0', pymntmd: '' });
});

/** Something that is paid, and something else on the same page. */
const others: [
  what: string,
  kind: UserKind,
  name: string,
  open: (page: Page) => Promise<unknown>,
  change: (page: Page) => Promise<unknown>,
][] = [
  [
    'order',
    'shopper',
    'Pay Now',
    fillBasket,
    async (page) => {
      await button(page, 'Door Delivery').click();
      await button(page, 'Home').click();
    },
  ],
  [
    'class of an invitation',
    'student',
    'PAY (TO APPLY)',
    async (page) => {
      await page.goto('/tabs/tab7');
      await chooseSegment(page, 'Workshop');
      await textField(page, 'Do you need parking?').fill('No');
      await textField(page, 'Your T-shirt size?').fill('M');
      await chooseClass(page, 'Front Rows');
    },
    (page) => chooseClass(page, 'Sofa'),
  ],
];

for (const [what, kind, name, open, change] of others) {
  test(`whoever pays for another ${what} hears that his proof stays behind`, async ({ page, world }) => {
    await signIn(page, world, kind);
    await open(page);
    const pay = button(page, name).first();
    // Unlike in the test above, the question is not filtered by the warning, because it must also
    // be read when the warning is absent.
    const question = page.getByRole('alertdialog');
    const yes = question.getByRole('button', { name: 'Yes' });
    const staysBehind = "Your payment screenshot won't be sent.";
    const proof = page.locator('app-payment img[src^="data:image"]');
    await pay.click();
    await yes.click();
    await attachAndClose(page);
    // For the same thing there is nothing to tell.
    await pay.click();
    // The dialog has to be up before the absence of a text in it means anything.
    await yes.waitFor();
    await expect(question).not.toContainText(staysBehind);
    await yes.click();
    await expect(proof).toBeVisible();
    await page.goBack();
    await expect(page.locator('app-payment')).toHaveCount(0);

    await change(page);
    await pay.click();
    await expect(question).toContainText(staysBehind);
    await yes.click();
    // Without this wait, the count of zero proofs below would already hold before the window
    // opens.
    await expect(page.locator('app-payment')).toBeVisible();
    await expect(proof).toHaveCount(0);
  });
}

/** The replies of all shops have these members from now on. */
function changeOrders(page: Page, members: object): Promise<void> {
  // The given members override those of each order, while the second list, the balances, passes
  // through unchanged.
  return changeAnswers(page, 'orderview', ({ orderedData }: { orderedData: [object[], object[]] }) => {
    const [orders, balances] = orderedData;
    return { orderedData: [orders.map((order) => ({ ...order, ...members })), balances] };
  });
}

test('a shop that asks for nothing is not told that it was paid', async ({ page, world }) => {
  // Must come before signing in, so that the first orders shown already carry the zero amount.
  // PROCEED then sends the answer directly, with no choice of how to pay in between.
  await changeOrders(page, { amt: '0.00', pymntmd: '1' });
  await signIn(page, world, 'shopper', '/tabs/tab2');
  const answer = nextSent(page, 'acceptedorder');
  await button(page, 'PROCEED').first().click();
  expect(await answer).toMatchObject({ scrnsht: '', paysts: '0', pymntmd: '' });
});

test('a proof reaches a shop that has taken back its accounts since', async ({ page, world }) => {
  await signIn(page, world, 'shopper', '/tabs/tab2');
  const proceed = page
    .locator('app-order article')
    .filter({ hasText: 'ID #7002' })
    .getByRole('button', { name: 'PROCEED' });
  await proceed.click();
  await page.getByRole('radio', { name: 'PAY NOW' }).click();
  await page.getByRole('alertdialog').getByRole('button', { name: 'PROCEED' }).click();
  await attachAndClose(page);
  const bare = { pymntmd: '1', shpaccno: '', shpgglpyupi: '', shpgglpynmbr: '', shppytmnmbr: '' };
  await changeOrders(page, bare);
  // Leaving the tab and returning makes the page show the altered orders; the notice awaited below
  // confirms it before PROCEED is clicked.
  await tab(page, 'Status').click();
  await tab(page, 'Order').click();
  await expect(page.getByText('The shop has given no account to pay to.').first()).toBeVisible();
  await proceed.click();
  const answer = nextSent(page, 'acceptedorder');
  await agree(page);
  // The window shows no account any more, yet the proof attached earlier must still go out with
  // the answer.
  expect(await answer).toMatchObject({ trnsid: '7002', scrnsht: expect.stringMatching(/^data:image/) });
});

test('a large photo that was given up never replaces a later one, and long screenshots stay readable', async ({
  page,
  world,
}) => {
  await openEvent(page, world);
  await button(page, 'Pay to Apply').click();
  const slot = page.getByRole('button', { name: 'Upload Your Payment Screenshot' });
  const size = () =>
    slot
      .locator('img[src^="data:"]')
      .evaluate((image: HTMLImageElement) => [image.naturalWidth, image.naturalHeight]);
  await page.evaluate(() => {
    const decode = createImageBitmap;
    globalThis.createImageBitmap = async (file: ImageBitmapSource) => {
      // Only this file is held back, until the page receives a 'read' event. The test thus decides
      // when the first picture finishes, and the later one is decoded at once.
      if ((file as File).name === 'profile.png')
        await new Promise((resolve) => addEventListener('read', resolve));
      return decode(file);
    };
  });
  await slot.click();
  await chooseFile(page, 'assets/imgs/profile.png');
  await expect(loader(page)).toBeVisible();
  // Going back while decoding is still pending gives the picture up; the loader must go too,
  // although the decode has not ended.
  await page.goBack();
  await expectToast(page, 'The picture has not been added. Please choose it again.');
  await expect(loader(page)).toHaveCount(0);

  const long = await page.evaluate(() => {
    const canvas = document.createElement('canvas');
    canvas.width = 1080;
    canvas.height = 12_000;
    // Strips everything up to the comma, leaving the bare base64 that Buffer decodes below.
    return canvas.toDataURL().replace(/.*,/, '');
  });
  await slot.click();
  await chooseFile(page, { name: 'long.png', mimeType: 'image/png', buffer: Buffer.from(long, 'base64') });
  // The height is limited to 5000 and the width follows: 12000 shrinks by 5000/12000, and 1080
  // times that is 450. Polling is needed because the preview appears some time after the choice.
  await expect.poll(size).toEqual([450, 5000]);
  // Now the abandoned decode finishes, after the long picture is in place. A wrong replacement
  // would give no signal to wait for, hence the fixed pause before measuring again.
  await page.evaluate(() => dispatchEvent(new Event('read')));
  await page.waitForTimeout(1000);
  expect(await size()).toEqual([450, 5000]);
});

/** Pages that ask for money, the button for it, and what is said once the event is cancelled. */
const payments: [kind: UserKind, address: string, name: string, told: string, ticket?: string][] = [
  ['eventUser', '/ordhistory;vntid=8803', 'Proceed to Pay', 'Organizer cancelled this Event'],
  ['eventUser', '/requ;vntid=2013', 'Pay to Apply', 'This event is cancelled.'],
  ['student', '/requ;ctg=wrkshp;pstrid=3004', 'Pay (to Apply)', 'This event is cancelled.', 'Early Entry'],
  [
    'student',
    '/ordhistory;cltrlid=3598;phone=9000000002',
    'Proceed to Pay',
    'Organizer cancelled this Event',
  ],
  ['student', '/tabs/tab7', 'PAY (TO APPLY)', 'This is not open any more.'],
];

for (const [kind, address, name, told, ticket] of payments) {
  test(`${address} asks nobody to pay for what was cancelled since then`, async ({ page, world }) => {
    await signIn(page, world, kind, address);
    const pay = button(page, name).first();
    // The button must be there before the data changes, so that the page was loaded while the
    // event was still open.
    await pay.waitFor();
    if (ticket) await chooseClass(page, ticket);
    // Changes the world behind the open page, which can learn of it only when the button is
    // clicked. Events, town posts and college posts are all marked, so one loop serves every row
    // of the table.
    for (const event of world.town.events) event.active = '2';
    const posts = [...world.town.posts, ...world.collegeRecords.posts];
    for (const { details } of posts) Object.assign(details, { active: '2' });
    await pay.click();
    await expectToast(page, told);
    await expect(page.locator('app-payment')).toHaveCount(0);
    await expect(pay).toHaveCount(0);
  });
}
