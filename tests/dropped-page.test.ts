/*
 * Checks that what a user was doing outlives the loss of the page, above all a payment in
 * progress, and that it is forgotten where it must not come back. A typical test signs in, takes a
 * form or payment to a certain step, changes the server's data or answers, then hides and reloads
 * the page and looks at what is shown and sent. The simulated server's `world` carries state
 * between these steps: tests alter its records to move prices or dates and read `world.kept` for
 * the orders that arrived. `payments` supplies the steps up to the payment window, and several
 * later tests pick entries from it by name.
 */
import type { Page } from '@playwright/test';
import type { ShopItem, ShopProfile } from '../api/products';
import type { World } from '../server/world';
import { changeAnswers, holdAnswer, holdCall, nextSent, recordSent } from './calls';
import { drop, hide } from './dropping';
import {
  type UserKind,
  button,
  chooseSegment,
  closeAlert,
  comeBack,
  expect,
  expectToast,
  goWithin,
  loader,
  signIn,
  startInMorning,
  test,
} from './fixture';
import { answer, fillClass, pinVenue, setWheels, textField, tick, ticketClass } from './forms';
import { card, chooseTile, mapThere } from './on-the-map';
import { agree, attach, chooseClass, fillBasket } from './payment';

/**
 * In milliseconds: 60 × 60 × 1000.
 */
const anHour = 3_600_000;

/**
 * Ends with the payment window open and Google Pay chosen, but with no proof attached and nothing
 * sent, so that each caller decides how far the payment has gone when the page is lost. With
 * `home` the order is to be delivered, which raises the total.
 */
async function payOnions(page: Page, world: World, home = false): Promise<void> {
  await signIn(page, world, 'shopper');
  await fillBasket(page);
  if (home) {
    await button(page, 'Door Delivery').click();
    await button(page, 'Home').click();
  }
  await button(page, 'Pay Now').click();
  await button(page, 'Yes').click();
  await page.locator('app-payment').getByRole('radio', { name: 'Google Pay' }).click();
}

/**
 * Attaching the proof is the turning point in these tests: before it a changed price is announced,
 * after it the old amount stands without a notice.
 */
const attachProof = (page: Page) => attach(page, button(page, 'Upload Your Payment Screenshot'));

// Drops the page twice, before and after the proof, each time with a different change in the shop.
// The expected amount stays at 68 throughout.
test('a customer whose page is dropped while he pays goes on paying, whatever the shop has changed', async ({
  page,
  world,
}) => {
  await payOnions(page, world, true);
  // The answer is a pair of shop and items, and the replacement has to keep that shape. It takes
  // effect when the page loads the shop again after the drop.
  await changeAnswers(page, 'merimage', ({ imageData }: { imageData: [ShopProfile, ShopItem[]] }) => {
    const [shop, items] = imageData;
    return {
      imageData: [
        { ...shop, active: 0, chkdl: 0 },
        items.map((item) => ({ ...item, amt: '45.00', flag: 2 })),
      ],
    };
  });
  await drop(page);
  const payment = page.locator('app-payment');
  // The item now costs 45 and 30 comes on top, which gives 75. The user began at 68, that is 38 +
  // 30.
  await expect(payment).toContainText('The price is ₹ 75 now.');
  await attachProof(page);
  // With a proof attached the user counts as having paid, so the new price no longer concerns him.
  await expect(payment).not.toContainText('The price is');
  // This time the item itself is missing from the list. The amount and the item can then come only
  // from what the page had kept, not from the fresh answer.
  await changeAnswers(
    page,
    'merimage',
    ({ imageData: [shop, items] }: { imageData: [ShopProfile, ShopItem[]] }) => ({
      imageData: [{ ...shop, active: 0 }, items.filter(({ nvntryid }) => nvntryid !== '1022021')],
    }),
  );
  await drop(page);
  await expect(payment.locator('.amount')).toContainText('₹ 68 /-');
  await expect(payment.getByRole('radio', { name: 'Google Pay' })).toBeChecked();
  // The paid items stay in the order, even after a return to the list.
  await page.goBack();
  // Waits until the window has gone, so that the next line counts the buttons of the page
  // underneath.
  await expect(payment).toHaveCount(0);
  await expect(button(page, /^Pay/)).toHaveCount(1);
  await page.goBack();
  await button(page, 'Checkout').click();
  await button(page, 'Pay Now').click();
  await button(page, 'Yes').click();
  await agree(page);
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // `toMatchObject` also compares the length of an array, so this proves that exactly one order
  // arrived, with the old total of 68 although the price had changed and the item had gone.
  expect(world.kept).toMatchObject([
    { sent: { nvntryid: '1022021', count: '1', delivery: '1', fllttl: '68', paysts: '2', pymntmd: 'gglpy' } },
  ]);
  expect(world.kept[0].sent['scrnsht']).toMatch(/^data:image/);
});

// A renamed item must still be matched with the one in the kept order, and a price of zero must
// not make the app discard a proof that was already attached.
test('a proof stays with its order when the shop has renamed an item, and asks for no money any more', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/requ;id=102;shopid=2');
  await button(page, 'More Banana').click();
  await button(page, 'More Onion').click();
  await button(page, 'Checkout').click();
  await button(page, 'PickUp').click();
  await button(page, 'Pay Now').click();
  await button(page, 'Yes').click();
  await attachProof(page);
  await changeAnswers(page, 'merimage', ({ imageData }: { imageData: [ShopProfile, ShopItem[]] }) => {
    const [shop, items] = imageData;
    // Only the name of the onions changes, while the price of every item falls to zero in the line
    // below.
    const rename = (item: ShopItem) => (item.items === 'Onion' ? { ...item, items: 'Baby Onion' } : item);
    return { imageData: [shop, items.map((item) => ({ ...rename(item), amt: '0.00' }))] };
  });
  await drop(page);
  await expect(page.locator('app-payment img[src^="data:image"]')).toBeVisible();
  // No way of paying was chosen before the drop, so it is chosen now. In the first test it had
  // been chosen and had to come back by itself.
  await page.locator('app-payment').getByRole('radio', { name: 'Google Pay' }).click();
  await agree(page);
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // Both items are in the one order, each with a count of 1, and the payment status is still the
  // one sent with a proof.
  expect(world.kept).toMatchObject([{ sent: { count: '1,1', paysts: '2' } }]);
});

/** Doubles all prices, as when an offer has ended. */
function doublePrices({ town, collegeRecords, orders }: World): void {
  // Walks through nested objects and arrays and changes the records in place, so the server's next
  // answers carry the new prices. An object that can be reached by two paths would be doubled
  // twice, so the records have to form a tree.
  const double = (record: object) => {
    for (const [name, value] of Object.entries(record)) {
      // Matches names that begin with `stamt` or `totalvalue`, and `total` only as the whole name.
      // A price kept as text becomes a number, such as '500' to 1000, while empty and zero values
      // are skipped.
      if (value && typeof value === 'object') double(value);
      else if (value && /^(stamt|totalvalue|total$)/.test(name)) Object.assign(record, { [name]: value * 2 });
    }
  };
  double([town.events, town.posts, collegeRecords.posts, orders]);
}

/** The other pages that ask for money, with the steps up to the payment window. */
const payments: [
  what: string,
  kind: UserKind,
  address: string,
  choose: (page: Page) => Promise<unknown>,
  amount: string,
  endpoint: string,
  sent: object,
][] = [
  [
    'the reply of a shop',
    'shopper',
    '/tabs/tab2',
    async (page) => {
      // Narrowed to one reply, because the list may hold others with the same button.
      const reply = page.locator('app-order article').filter({ hasText: 'ID #7002' });
      await reply.getByRole('button', { name: 'PROCEED' }).click();
      await page.getByRole('radio', { name: 'PAY NOW' }).click();
      await page.getByRole('alertdialog').getByRole('button', { name: 'PROCEED' }).click();
      // While he is in his bank's app, the shop stops taking payments.
      await changeAnswers(page, 'orderview', ({ orderedData }: { orderedData: [object[], object[]] }) => {
        // Only the orders change. The second list is handed on as it came, since the page expects
        // both.
        const [orders, balances] = orderedData;
        return { orderedData: [orders.map((order) => ({ ...order, pymntvlblty: '0' })), balances] };
      });
    },
    '625.00',
    'acceptedorder',
    { trnsid: '7002' },
  ],
  [
    'a seat at an event',
    'eventUser',
    '/requ;vntid=2013',
    async (page) => {
      // This answer has to come back as `ansr1` in the request, which shows that it outlived the
      // drops together with the chosen class.
      await textField(page, 'How did you hear of us?').fill('On the map');
      await chooseClass(page, 'Sofa');
      await button(page, 'Pay to Apply').click();
    },
    '1080',
    'pplycusvnt',
    { vntid: '2013', ansr1: 'On the map', prcclss: 'tcktclss3', pdprz: '1080' },
  ],
  [
    'a seat at a college event',
    'student',
    '/requ;ctg=wrkshp;pstrid=3004',
    async (page) => {
      await chooseClass(page, 'Early Entry');
      await button(page, 'Pay (to Apply)').click();
    },
    '350',
    'pplycrprequest',
    { pstrid: '3004', prcclss: 'tcktclss1', pdprz: '350' },
  ],
  [
    'an approved ticket',
    'eventUser',
    '/ordhistory;vntid=8803',
    async (page) => {
      await chooseClass(page, 'Front Rows');
      await button(page, 'Proceed to Pay').click();
    },
    '450',
    'pyaprv',
    { vntid: '8803', prcclss: 'tcktclss2', pdprz: '450' },
  ],
  [
    'an approved ticket of a college',
    'student',
    '/ordhistory;cltrlid=3598;phone=9000000002',
    async (page) => {
      await chooseClass(page, 'Participant');
      await button(page, 'Proceed to Pay').click();
    },
    '350',
    'pyaprv',
    { vntid: '3598', prcclss: 'tcktclss2' },
  ],
  [
    'an invitation',
    'student',
    '/tabs/tab7',
    async (page) => {
      await chooseSegment(page, 'Workshop');
      const card = page.locator('app-evntreqacpt-student-invitations article').filter({ hasText: 'J3554' });
      // The two answers arrive as `ansr1` and `ansr3`, so the number in the field name does not
      // simply count the questions filled in here.
      await card.getByRole('textbox', { name: 'Do you need parking?' }).fill('No');
      await card.getByRole('textbox', { name: 'Your T-shirt size?' }).fill('M');
      await chooseClass(page, 'Front Rows', card);
      await card.getByRole('button', { name: 'PAY (TO APPLY)' }).click();
      // The invitation asks for a confirmation before the payment window opens, unlike the two
      // event pages above. Tests that repeat the last step have to allow for this.
      await button(page, 'Yes').click();
    },
    '450',
    'mgsaccptvnt',
    { vntid: '3554', ansr1: 'No', ansr3: 'M', prcclss: 'tcktclss2', pdprz: '450' },
  ],
];

// Each entry becomes a test with three drops: before the proof, after the proof, and after the
// request was sent.
for (const [what, kind, address, choose, amount, endpoint, expected] of payments) {
  test(`a user whose page is dropped while he pays for ${what} goes on paying, at the same price`, async ({
    page,
    world,
  }) => {
    // Recording starts before the sign-in, so that a request sent too early would be found in the
    // list as well.
    const sent = recordSent(page, endpoint);
    await signIn(page, world, kind, address);
    await choose(page);
    const payment = page.locator('app-payment');
    // A locator is looked up anew at each use, so after the reload `mode` means the last radio
    // button of the new window and can show whether the choice was restored.
    const mode = payment.getByRole('radio').last();
    await mode.click();
    // Prices change on the server while the window is open. The reload is what brings the new ones
    // to the page.
    doublePrices(world);
    await drop(page);
    await expect(payment.locator('.amount')).toContainText(`₹ ${amount} /-`);
    // For an amount of '625.00' this looks for "₹ 1250". The decimals that may follow don't
    // matter, because the text only has to contain it.
    await expect(payment).toContainText(`The price is ₹ ${Number(amount) * 2}`);
    await expect(mode).toBeChecked();
    await attachProof(page);
    await expect(payment).not.toContainText('The price is');
    // The proof is not attached again after this drop, so the screenshot in the request below must
    // come from what was kept.
    await drop(page);
    await agree(page);
    // The array fills up once the request goes out, hence the polling. Its length is compared too,
    // so a request sent twice would fail here.
    await expect
      .poll(() => sent)
      .toMatchObject([{ ...expected, scrnsht: expect.stringMatching(/^data:image/) }]);
    // After a successful request the payment must not open again. The loader has to be gone first,
    // or the count of zero would already be met while the page is still loading.
    await drop(page);
    await expect(loader(page)).toHaveCount(0);
    await expect(payment).toHaveCount(0);
  });
}

test('whoever has not paid yet can begin again at the new price, even if there is nothing to pay', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper', '/tabs/tab2');
  // This is the server's own object, not a copy, so setting `total` below changes what the page
  // gets at its next load.
  const { price } = world.orders.find(({ id }) => id === '7002')!;
  const payment = page.locator('app-payment');
  const begin = async () => {
    const reply = page.locator('app-order article').filter({ hasText: 'ID #7002' });
    await reply.getByRole('button', { name: 'PROCEED' }).click();
    await page.getByRole('radio', { name: 'PAY NOW' }).click();
    await page.getByRole('alertdialog').getByRole('button', { name: 'PROCEED' }).click();
  };
  // The first round starts at 625 and finds 1190 after the drop. The second starts at 1190 and
  // finds 0. Going back without a proof gives up the old amount, so each new start shows the
  // current price.
  for (const now of [1190, 0]) {
    await begin();
    await expect(payment).toContainText(`₹ ${price!.total}.00 /-`);
    await expect(payment).not.toContainText('The price is');
    price!.total = now;
    await drop(page);
    await expect(payment).toContainText(`The price is ₹ ${now}.00 now.`);
    await page.goBack();
    await expect(payment).toHaveCount(0);
  }
  // Set up before `begin` and awaited after it: with a total of 0 no payment window opens, and the
  // last click of `begin` already sends the request.
  const sent = nextSent(page, 'acceptedorder');
  await begin();
  expect(await sent).toMatchObject({ paysts: '0', pymntmd: '', scrnsht: '' });
});

// A changed price leaves a payment with a proof alone, but a changed date interrupts it, because
// the user may not be able to come on the new day.
for (const what of ['a seat at an event', 'an invitation']) {
  test(`a user whose page is dropped while he pays for ${what} sees first that the day has changed`, async ({
    page,
    world,
  }) => {
    const [, kind, address, choose, amount] = payments.find(([name]) => name === what)!;
    await signIn(page, world, kind, address);
    await choose(page);
    const payment = page.locator('app-payment');
    await attachProof(page);
    // Posts hold the date in their `details`, events hold it directly. Both are moved, so the same
    // loop serves the event and the invitation.
    for (const { details } of [...world.town.posts, ...world.collegeRecords.posts]) {
      Object.assign(details, { vntdt: world.day(20) });
    }
    for (const event of world.town.events) event.vntdt = world.day(20);
    await drop(page);
    await closeAlert(page, 'The event has changed. Please look at it again.');
    await expect(payment).toHaveCount(0);
    // One pattern for "Pay to Apply" and "PAY (TO APPLY)": the bracket is optional and case is
    // ignored.
    await button(page, /^pay \(?to apply/i)
      .first()
      .click();
    if (kind === 'student') await button(page, 'Yes').click();
    await expect(payment.locator('.amount')).toContainText(`₹ ${amount} /-`);
    // Neither the questions, the class nor the screenshot were entered again, so the amount and
    // the picture show that the date alert deleted none of them.
    await expect(payment.locator('img[src^="data:image"]')).toBeVisible();
  });
}

test('a user whose page is dropped while he pays goes on paying, however often the connection is lost', async ({
  page,
  world,
}) => {
  const [, kind, address, choose, amount] = payments.find(([what]) => what === 'an invitation')!;
  await signIn(page, world, kind, address);
  await choose(page);
  const payment = page.locator('app-payment');
  await expect(payment).toBeVisible();
  doublePrices(world);
  // Hiding and reloading are separate here, so that the route below is in place for the reload and
  // the count starts with it. Unlike `drop`, this leaves the session storage as it was.
  await hide(page);
  // Every second call fails: once for the list with the event, and once for the check of its price.
  let asked = 0;
  // Calls 1 and 3 go through, 2 and 4 are aborted, and from the fifth on everything passes.
  // `fallback` still lets other matching routes handle the call, which `continue` would not.
  await page.route('**/eventrequest', (route) =>
    ++asked % 2 || asked > 4 ? route.fallback() : route.abort(),
  );
  await page.reload();
  await button(page, 'Try Again').click();
  await expectToast(page, 'This could not be loaded.');
  await button(page, 'Try Again').click();
  // The price on the server has doubled to 900 by now, but the failed attempts must not cost the
  // user his old amount of 450.
  await expect(payment.locator('.amount')).toContainText(`₹ ${amount} /-`);
});

/**
 * Index 3 is `choose`, so it depends on the order of the tuple in `payments`. A name that isn't in
 * the table throws as soon as `ways` is built, before any test runs.
 */
const stepsTo = (what: string) => payments.find(([name]) => name === what)![3];

/** The addresses at which a page for a payment is found again, with the steps up to the payment window. */
const ways: [UserKind, addresses: string[], choose: (page: Page) => Promise<unknown>, amount: string][] = [
  [
    'eventUser',
    ['/type/?vntpstid=2013&type=vnt_post', '/requ;ctg=Marathon;vntid=2013'],
    stepsTo('a seat at an event'),
    '1080',
  ],
  [
    'student',
    ['/type/?vntid=3004&type=po_wrkshp', '/requ;ctg=wrkshp;pstrid=3004'],
    stepsTo('a seat at a college event'),
    '350',
  ],
  [
    'shopper',
    ['/type/?mapid=102&shopid=2&type=mer_prf', '/requ;id=102;shopid=2'],
    async (page) => {
      // The order matters, as each click leads to the step that has the next button.
      for (const name of ['More Onion', 'Checkout', 'PickUp', 'Pay Now', 'Yes'])
        await button(page, name).click();
    },
    '38',
  ],
  ['shopper', ['/tabs/tab2'], stepsTo('the reply of a shop'), '625.00'],
  ['student', ['/tabs/tab7'], stepsTo('an invitation'), '450'],
];

// A new tab in the same context shares the local storage but has neither the history nor the
// session storage of the old one, so the payment has to be found by address alone.
for (const [kind, addresses, choose, amount] of ways) {
  test(`a payment goes on in a browser that forgets its history: ${kind}, ${addresses}`, async ({
    page,
    world,
  }) => {
    await signIn(page, world, kind, addresses[0]);
    await choose(page);
    await attachProof(page);
    let tab = page;
    for (const address of addresses) {
      // From the second address on, the tab hidden here is one that was itself restored. A payment
      // must therefore be kept again after it has come back.
      await hide(tab);
      // Holds on to the old tab, because `tab` already points to the new one when the old one is
      // closed.
      const closed = tab;
      tab = await page.context().newPage();
      await closed.close();
      await tab.goto(address);
      await expect(tab.locator('app-payment .amount')).toContainText(`₹ ${amount} /-`);
      await expect(tab.locator('app-payment img[src^="data:image"]')).toBeVisible();
    }
  });
}

// The counterpart of the first test: without a proof the missing item is not kept in the order
// once the payment window is closed.
test('whoever comes back without having paid orders nothing that the shop no longer has', async ({
  page,
  world,
}) => {
  await payOnions(page, world);
  await changeAnswers(page, 'merimage', ({ imageData }: { imageData: [ShopProfile, ShopItem[]] }) => {
    const [shop, items] = imageData;
    return { imageData: [shop, items.filter(({ nvntryid }) => nvntryid !== '1022021')] };
  });
  await drop(page);
  // The window still opens after the reload, as the user may have paid in the meantime. The change
  // is reported when he leaves it.
  await expect(page.locator('app-payment')).toBeVisible();
  await page.goBack();
  await expectToast(page, 'The shop has changed its offer. Please look at your order again.');
  await expect(page.locator('app-item-card')).toHaveCount(0);
  await expect(button(page, /^Pay/)).toHaveCount(0);
});

test('whoever comes back while the payment window cannot load can still pay on delivery', async ({
  page,
  world,
}) => {
  const [, kind, address, choose] = payments.find(([what]) => what === 'the reply of a shop')!;
  await signIn(page, world, kind, address);
  await choose(page);
  await expect(page.locator('app-payment')).toBeVisible();
  await hide(page);
  // Lets the app start but keeps back the code of the payment window. The chunk is recognised by
  // its content, and the others are answered with the response already fetched, so they aren't
  // requested twice.
  await page.route('/chunk-*.js', async (route) => {
    const response = await route.fetch();
    const isWindow = (await response.text()).includes('ModalController');
    await (isWindow ? route.abort() : route.fulfill({ response }));
  });
  await page.reload();
  await expectToast(page, 'Please Check Your Internet Connection');
  // Waits for handlers that are still running before it removes the route. After that the chunk
  // can be loaded normally.
  await page.unrouteAll({ behavior: 'wait' });
  const reply = page.locator('app-order article').filter({ hasText: 'ID #7002' });
  await reply.getByRole('button', { name: 'PROCEED' }).click();
  // A failed window must not leave the reply stuck in the interrupted payment: the choice between
  // the ways of paying is offered again.
  await expect(page.getByRole('radio', { name: 'PAY (ON DELIVERY)' })).toBeVisible();
});

test('nobody is asked to pay a shop that was deleted while the page was dropped', async ({ page, world }) => {
  await payOnions(page, world);
  // An answer with 0 in place of the shop and its items stands for a shop that no longer exists.
  await changeAnswers(page, 'merimage', () => ({ imageData: [0] }));
  await drop(page);
  await expectToast(page, 'Sorry, This Shop or Category May be Deleted');
  await expect(page).toHaveURL('/tabs/tab1');
  await expect(page.locator('app-payment')).toHaveCount(0);
});

test('an order whose page is dropped while it is sent comes back, and says that it may have arrived', async ({
  page,
  world,
}) => {
  await payOnions(page, world);
  await attachProof(page);
  // The server takes the order but its answer never gets to the page, so the app can't know
  // whether the order arrived.
  await holdAnswer(page, 'nvntryrequest');
  await agree(page);
  // Makes sure that the order has reached the server before the page is dropped. Otherwise the
  // test might drop it before anything was sent.
  await expect.poll(() => world.kept.length).toBe(1);
  await drop(page);
  await expect(page.getByRole('alertdialog')).toContainText('It may have arrived all the same.');
  await button(page, 'OK').click();
  await expect(button(page, 'Pay Now')).toBeVisible();
  // The order is back at the step before the payment, and the window doesn't open by itself, since
  // sending again could order twice.
  await expect(page.locator('app-payment')).toHaveCount(0);
});

test('an order that arrives while the bank is in front is told when the user comes back', async ({
  page,
  world,
}) => {
  await payOnions(page, world);
  await attachProof(page);
  const release = await holdAnswer(page, 'nvntryrequest');
  await agree(page);
  await expect.poll(() => world.kept.length).toBe(1);
  // The answer has to come between hiding and reloading, which `drop` leaves no room for. What the
  // page stores after it was hidden also stays, because the storage isn't set back.
  await hide(page);
  await release();
  await page.reload();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  await expect(page).toHaveURL('/tabs/tab1');
  // The success message must not be shown a second time after it was closed.
  await expect(button(page, 'OK')).toHaveCount(0);
});

test('a request keeps its photos when the phone drops the page', async ({ page, world }) => {
  await signIn(page, world, 'serviceCustomer');
  await page.goto('/type/?srvcid=501&srvctypeid=1&type=srvc_prf');
  await tick(page, 'Fan Installation');
  await button(page, 'Checkout').click();
  await button(page, 'Visit to Your Place').click();
  await button(page, 'Home').click();
  await attach(page, button(page, 'Image 1'), 'kg');
  await attach(page, button(page, 'Image 2'), 'bank');
  // Hides the imported `answer` within this test: here it is the function that lets the held call
  // go on.
  const answer = await holdCall(page, 'srvcimage');
  await drop(page);
  await expect(loader(page)).toBeVisible();
  // Goes back while the professional is still loading. The app has to ask before leaving even
  // then, and "Stay" must keep the restored request.
  await page.goBack();
  await button(page, 'Stay').click();
  await answer();
  // Photos are sent once, with the request, and not with the call that loads the professional again.
  const questions = recordSent(page, 'srvcimage');
  await button(page, 'Send Request').click();
  await closeAlert(page, 'Your Request has been Sent Successfully');
  // Exactly one call is expected, with both photo fields empty.
  expect(questions).toMatchObject([{ srvcid: '501', avatar: '', avatar1: '' }]);
  expect(world.kept).toMatchObject([
    { sent: { srvcid: '501', rtcrdid: '5011011', hmvst: '1', add: 'home', fllttl: '445' } },
  ]);
  expect(world.kept[0].sent['avatar1']).toMatch(/^data:image/);
});

test('a new event keeps its ticket classes, times and pictures when the phone drops the page', async ({
  page,
  world,
}) => {
  // Fixes the time of day, so that the wheels offer a known start. The event expected below runs
  // from 09:15 to 11:15 on day 0, where '11' sets only the hour of the end.
  startInMorning(world);
  await signIn(page, world, 'eventUser');
  await mapThere(page);
  await button(page, 'Create Event').click();
  await answer(page, 'Event Type', 'Music Concert');
  await textField(page, 'Event Name').fill('Veena and Flute');
  await textField(page, 'Event Id').fill('VC7');
  await setWheels(page, 'Event Date');
  await setWheels(page, 'Start Time');
  await setWheels(page, 'End Time', '11');
  await attach(page, button(page, 'Image 1'));
  await answer(page, 'Eligible Gender', 'Female');
  await answer(page, 'Eligible Occupation', 'Student', 'Employed');
  await tick(page, 'Paid Event');
  await tick(page, 'Auto-Approve');
  await tick(page, 'Pay @ Event');
  await answer(page, 'Prior Registration Must', 'N/A');
  await answer(page, 'Price Class', '2');
  await fillClass(page, 1, 'Balcony', '10', '333');
  await fillClass(page, 2, 'Hall', '20', '500');
  await button(page, 'Pin Your Venue Location Here').click();
  await expect(page).toHaveURL('/pinglocation');
  // The page for the location lies over the form here, so both have to come back: the map at once,
  // and the form beneath it on going back.
  await drop(page);
  await expect(button(page, 'Get Address')).toBeVisible();
  await page.goBack();
  await expect(ticketClass(page, 2).getByRole('textbox', { name: 'Name of the Ticket' })).toHaveValue('Hall');
  await pinVenue(page);
  // Everything entered so far must survive this second drop, including the venue. Only the fields
  // below are filled in afterwards.
  await drop(page);
  // The sum of both classes: 10 for the balcony and 20 for the hall.
  await textField(page, 'Total Number of Tickets').fill('30');
  await tick(page, 'Not Applicable');
  await textField(page, 'Google Pay Mobile Number').fill('9000000003');
  await button(page, 'Broadcast').click();
  await closeAlert(page, 'Your request has been sent');
  expect(world.town.events.at(-1)).toMatchObject({
    vntname: 'Veena and Flute',
    ...{ vntdt: world.day(0), startdt: '09:15', enddt: '11:15' },
    ...{ elgblgndr: 'Female', elgblccptn: 'emp,std' },
    vntmplctn: expect.stringContaining('Tamil Nadu'),
    ...{ tcktnm: 'Balcony', nosts2: 20, stamt2: '500', avatar: '1' },
  });
});

test('back leads from a shared link to the form over which it was opened', async ({ page, world }) => {
  await signIn(page, world, 'bloodUser');
  await mapThere(page);
  await button(page, /^Need Blood/).click();
  await textField(page, 'Patient Name/Id').fill('Ward 12');
  // This loads the whole app anew, so the form can't survive in memory and has to be restored on
  // the way back.
  await page.goto('/type/?vntpstid=2013&type=vnt_post');
  await expect(page.getByText('Run for Clean Water', { exact: true })).toBeVisible();
  await page.goBack();
  await expect(textField(page, 'Patient Name/Id')).toHaveValue('Ward 12');
  // The second step back leaves the form itself, and as it has content, the app asks first.
  await page.goBack();
  await button(page, 'Leave').click();
  await expect(page).toHaveURL('/tabs/tab1');
});

// In both cases "back" is pressed while the app is starting. They differ in whether the app's
// corrective step in the history ends before or after the app has loaded.
for (const isLate of [false, true]) {
  const name = `a form survives a press on back during a reload that is handled ${isLate ? 'after' : 'before'} it`;
  test(name, async ({ page, world }) => {
    await signIn(page, world, 'eventUser');
    await mapThere(page);
    await button(page, 'Create Event').click();
    const filled = textField(page, 'Event Name');
    await filled.fill('Veena and Flute');
    await button(page, 'Pin Your Venue Location Here').click();
    await expect(page).toHaveURL('/pinglocation');
    await hide(page);
    // `started` holds back the chunks until `start` is called, which gives the test control over
    // when the app can finish loading.
    let start!: () => void;
    const started = new Promise<void>((resolve) => (start = resolve));
    await page.route('/chunk-*.js', async (route) => {
      await started;
      await route.continue();
    });
    // Not awaited yet, because the chunks wait for `start` and the reload might not finish before
    // that.
    const reloaded = page.reload();
    await page.locator('ion-router-outlet').waitFor({ state: 'attached' });
    // The browser has gone back already, so the app first goes forward again, and only then decides what "back" does.
    // The test holds this step back.
    const pressed = await page.evaluateHandle(async () => {
      const { go } = history;
      // While `history.go` is replaced, the number of steps the app asks for lands in the promise
      // and the browser doesn't move.
      const steps = await new Promise<number | undefined>((resolve) => {
        history.go = resolve;
        history.back();
      });
      history.go = go;
      // A function can't be sent to the test process, so it stays in the page behind a handle, and
      // `arrive` calls it there later.
      return () =>
        new Promise<void>((resolve) => {
          // `go` works asynchronously, so the listener is added first and the promise resolves
          // once the step has been taken.
          addEventListener('popstate', () => resolve(), { once: true });
          history.go(steps);
        });
    });
    const arrive = () => pressed.evaluate((goOn) => goOn());
    if (!isLate) await arrive();
    start();
    await reloaded;
    await expect(button(page, 'Get Address')).toBeVisible();
    // In the late case the held press itself now leads back to the form. In the early case it was
    // used up during loading and the map stayed open, so a new press is needed.
    await (isLate ? arrive() : page.goBack());
    await expect(filled).toHaveValue('Veena and Flute');
    // Going forward and back once more shows that the history is still in order after the repair.
    await button(page, 'Pin Your Venue Location Here').click();
    await expect(button(page, 'Get Address')).toBeVisible();
    await page.goBack();
    await expect(filled).toHaveValue('Veena and Flute');
  });
}

const openProfessional = async (page: Page, name: string) => {
  await chooseTile(page, 'Electrician');
  // Sends the event directly, without Playwright's checks that the element is visible, still and
  // uncovered.
  await button(page, name).dispatchEvent('click');
  await card(page).click();
};

/** What happens after a user has filled in a form that must not come back. */
const losses: [when: string, kind: UserKind, open: (page: Page) => unknown, then: (page: Page) => unknown][] =
  [
    [
      'at another shop',
      'shopper',
      (page) => page.goto('/requ;id=102;shopid=2'),
      async (page) => {
        // Hiding comes first in each of these cases, since that is the moment at which a form gets
        // its last chance to be stored.
        await hide(page);
        await page.goto('/requ;id=103;shopid=3');
      },
    ],
    [
      'for another professional, whose page has the same URL',
      'serviceCustomer',
      (page) => openProfessional(page, 'Kumar Electricals'),
      async (page) => {
        await hide(page);
        await page.goto('/');
        await openProfessional(page, 'Bright Spark');
        // The address doesn't tell the two professionals apart, so the app needs something else to
        // see that the kept form belongs to the other one.
        await expect(page).toHaveURL('/requ');
      },
    ],
    [
      'for another user',
      'shopper',
      (page) => page.goto('/requ;id=102;shopid=2'),
      async (page) => {
        await hide(page);
        // Puts another user into the storage without a logout, so nothing has cleared the form on
        // the way.
        await page.evaluate(() => {
          localStorage['userData'] = JSON.stringify({ userData: { userid: '2', cusphone: '9000000011' } });
        });
        await page.reload();
      },
    ],
    [
      'after an hour',
      'shopper',
      (page) => page.goto('/requ;id=102;shopid=2'),
      async (page) => {
        await hide(page);
        // `Date.now()` runs in the test process, so the page's clock is set an hour ahead of the
        // real time.
        await page.clock.setSystemTime(Date.now() + anHour);
        await page.reload();
      },
    ],
    [
      'after an hour, in a tab that was open all the time',
      'shopper',
      (page) => page.goto('/requ;id=102;shopid=2'),
      async (page) => {
        await hide(page);
        await page.goto('/');
        await mapThere(page);
        // The clock moves after the last full load, and the shop is then opened within the app.
        // The age must therefore be checked when the form is opened, not just when the app starts.
        await page.clock.setSystemTime(Date.now() + anHour);
        await comeBack(page);
        await goWithin(page, '/requ;id=102;shopid=2');
      },
    ],
  ];

for (const [when, kind, open, then] of losses) {
  test(`what was filled in doesn't come back ${when}`, async ({ page, world }) => {
    await signIn(page, world, kind);
    await open(page);
    const wish = button(page, 'Add New Item (+)');
    await wish.click();
    await textField(page, 'Enter your Request Details').fill('Curry leaves');
    await then(page);
    // The button is there to be clicked again, which the test takes as the sign of an empty form.
    await expect(wish).toBeVisible();
  });
}

test('a logout deletes what was filled in, in all tabs of the browser', async ({ page, world }) => {
  await signIn(page, world, 'shopper');
  const other = await page.context().newPage();
  for (const tab of [page, other]) {
    await tab.goto('/requ;id=102;shopid=2');
    await button(tab, 'Add New Item (+)').click();
    await textField(tab, 'Enter your Request Details').fill('Curry leaves');
  }
  await hide(page);
  await page.goto('/tabs/tab3');
  const kept = (tab: Page) => tab.evaluate(() => JSON.stringify(localStorage));
  // Proves that the text was stored at all. Without this the check after the logout could pass for
  // no reason.
  expect(await kept(page)).toContain('Curry leaves');
  await page.locator('app-status ion-menu-button').click();
  await page.getByText('Log Out').click();
  await button(page, 'Yes').click();
  // The second tab wasn't touched, yet it has to leave as well. Both share one storage, so looking
  // at it again after each tab has arrived would also show if a tab had written its own text back
  // while leaving.
  for (const tab of [page, other]) {
    await expect(tab).toHaveURL('/frnt');
    expect(await kept(tab)).not.toContain('Curry leaves');
  }
});
