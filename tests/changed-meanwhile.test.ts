/*
 * Checks that the app doesn't send an agreement to an offer that has changed since the user read
 * it. Each row of `changes` describes one case, and the loop at the end turns it into a test: open
 * the page, change the offer, agree, read the message, and agree again. Offers change in two ways,
 * either in the answers on their way to the page or in the records of `world`. In both, the page
 * must have loaded the old offer first, or there would be no difference to notice. The last test
 * covers a user who returns to the page without agreeing.
 */
import type { Page } from '@playwright/test';
import type { World } from '../server/world';
import { changeAnswers, loseCall, neverAnswer, recordSent } from './calls';
import { type UserKind, button, chooseSegment, comeBack, expect, signIn, test } from './fixture';
import { textField, tick } from './forms';
import { chooseClass, fillBasket, pay } from './payment';
import { hear } from './sending';

/** An offer that changes after the user has read it, and before he agrees to it. */
interface Change {
  /**
   * Becomes the start of the test's title, so it has to read as the subject of "is not sent before
   * the user has been told".
   */
  what: string;
  kind: UserKind;
  /** Opens the page, and chooses what there is to choose. */
  prepare: (page: Page) => Promise<unknown>;
  /** Changes the offer while the page is open. */
  change: (page: Page, world: World) => unknown;
  /** Taps the button that agrees. The app then checks the offer again. */
  agree: (page: Page) => Promise<unknown>;
  /**
   * The message expected after the first agreement, while nothing has been sent yet.
   */
  told: string;
  /** Confirms the question that follows this check; absent if there is none. */
  confirm?: (page: Page) => Promise<unknown>;
  /**
   * Compared with the end of the URL after a slash. "api/request" therefore doesn't match a call
   * to "srvcapi/request", although both end in "request".
   */
  endpoint: string;
  /** The payload once the user agrees to the changed offer; absent if he can't any more. */
  sent?: object;
}

/**
 * The offerer comes first, then the rows with their prices, which are texts and not numbers.
 */
interface Offer {
  imageData: [object, { amt: string }[]];
}

const yes = (page: Page) => button(page, 'Yes').click();
const sendRequest = (page: Page) => button(page, 'Send Request').click();

/**
 * The question comes before the check here, so its yes belongs to the agreement and has to be
 * repeated the second time. Rows that use this need no `confirm`.
 */
const payAtShop = async (page: Page) => {
  await button(page, 'Pay (At Shop)').click();
  await yes(page);
};

/** From now on a shop or a professional has these terms, and all prices are doubled. */
function changeOffer(page: Page, endpoint: 'merimage' | 'srvcimage', terms = {}): Promise<void> {
  // The terms are spread last and so replace the offerer's own. Prices go through a number and
  // back to text, so "38" becomes "76".
  return changeAnswers(page, endpoint, ({ imageData: [offerer, rows] }: Offer) => ({
    imageData: [{ ...offerer, ...terms }, rows.map((row) => ({ ...row, amt: String(Number(row.amt) * 2) }))],
  }));
}

/**
 * Rows spread this first and then add or replace members. `as const` keeps `kind` a literal, which
 * `UserKind` needs.
 */
const order = { kind: 'shopper', prepare: fillBasket, agree: payAtShop, endpoint: 'nvntryrequest' } as const;
const shopChanged = 'The shop has changed its offer. Please look at your order again.';

/** A reply of a shop or a professional, whose price then rises. */
function reply(id: string) {
  // Other orders may have a button of the same name, so it is looked for inside the article with
  // this ID.
  const proceed = (page: Page) =>
    page
      .locator('app-order article')
      .filter({ hasText: `ID #${id}` })
      .getByRole('button', { name: 'PROCEED' });
  return {
    // Waiting for the button makes sure that the old price has been loaded before `change` raises
    // it.
    prepare: async (page: Page) => {
      await page.goto('/tabs/tab2');
      await proceed(page).waitFor();
    },
    change: (_: Page, world: World) => (world.orders.find((order) => order.id === id)!.price!.total = 4900),
    agree: (page: Page) => proceed(page).click(),
    told: 'The price has changed. Please look at the order again.',
  };
}

const priceChanged = 'The price has changed. Please look at the event again.';
const eventChanged = 'The event has changed. Please look at it again.';

/** An event that can be paid on the spot. */
const event = {
  kind: 'eventUser',
  // Chooses no ticket class. Rows that need one call this and then choose it, and the row without
  // one expects an empty `prcclss`.
  prepare: async (page: Page) => {
    await page.goto('/requ;vntid=2013');
    await textField(page, 'How did you hear of us?').fill('On the map');
  },
  agree: (page: Page) => button(page, 'On spot').click(),
  told: priceChanged,
  endpoint: 'pplycusvnt',
} as const;

/**
 * Where a row spreads shared members, its own come after them, so a row for an event can bring
 * another button or message and keep the rest.
 */
const changes: Change[] = [
  {
    ...order,
    what: 'an order at a shop that has raised its prices',
    // Set after the basket is filled, so the first load had the old prices. The second agreement
    // must carry the new total of 76, not 38.
    change: (page) => changeOffer(page, 'merimage'),
    told: shopChanged,
    sent: { nvntryid: '1022021', count: '1', delivery: '0', fllttl: '76' },
  },
  {
    ...order,
    what: 'an order at a shop that packs less for the same price by now',
    // The price stays at 38 and only the weight changes, so a comparison of totals alone would
    // miss this.
    change: (page) =>
      changeAnswers(page, 'merimage', ({ imageData: [shop, items] }: Offer) => ({
        imageData: [shop, items.map((item) => ({ ...item, wght: '0.5' }))],
      })),
    told: shopChanged,
    sent: { fllttl: '38' },
  },
  {
    ...order,
    what: 'an order from a shop that has closed',
    // There is no `sent`, so the test ends with the message and no second attempt.
    change: (_, world) => (world.shop(102)!.active = 0),
    told: 'This shop is closed.',
  },
  {
    ...order,
    what: 'an order at a shop that fails to load again',
    // Only the next load fails. The second agreement loads the unchanged offer, and the order goes
    // out at the old total of 38.
    change: (page) => loseCall(page, 'merimage'),
    told: 'This could not be loaded.',
    sent: { fllttl: '38' },
  },
  {
    what: 'a request to a shop that no longer delivers',
    kind: 'shopper',
    prepare: async (page) => {
      await page.goto('/requ;id=101;shopid=1');
      await textField(page, 'Enter your Request Details').fill('Camphor');
      await button(page, 'Door Delivery').click();
      await button(page, 'Home').click();
    },
    // The user had chosen delivery, but the shop's new terms rule it out. The request must
    // therefore go out with `delivery` 0 and keep its text.
    change: (page) => changeOffer(page, 'merimage', { chkdl: '0' }),
    agree: sendRequest,
    told: shopChanged,
    endpoint: 'api/request',
    sent: { delivery: '0', reqcontent: 'Camphor' },
  },
  {
    what: 'a request for an item off the list, whose delivery costs more by now',
    kind: 'shopper',
    prepare: async (page) => {
      await page.goto('/requ;id=102;shopid=2');
      await button(page, 'Add New Item (+)').click();
      await textField(page, 'Enter your Request Details').fill('Curry leaves');
      await button(page, 'Checkout').click();
      await button(page, 'Door Delivery').click();
      await button(page, 'Home').click();
    },
    // Delivery stays possible at another charge, so the choice remains 1 and the new 90 is sent
    // along.
    change: (page) => changeOffer(page, 'merimage', { dlvrymnt: '90' }),
    agree: sendRequest,
    told: shopChanged,
    endpoint: 'newrequest',
    sent: { delivery: '1', dlvrymnt: '90', addreqreqcontent: 'Curry leaves' },
  },
  {
    what: 'a request to a professional who has raised the prices',
    kind: 'serviceCustomer',
    prepare: async (page) => {
      await page.goto('/type/?srvcid=501&srvctypeid=1&type=srvc_prf');
      await tick(page, 'Fan Installation');
      await textField(page, 'Enter your Request Details').fill('Any evening');
      await button(page, 'Checkout').click();
      await button(page, "Visit to Professional's Place").click();
    },
    // The payload must have the total after the doubling, together with the ticked service and the
    // text entered before the change.
    change: (page) => changeOffer(page, 'srvcimage'),
    agree: sendRequest,
    told: 'The professional has changed the offer. Please look at your request again.',
    endpoint: 'srvcapi/request',
    sent: { rtcrdid: '5011011', fllttl: '590', reqcontent: 'Any evening' },
  },
  {
    what: "a yes to a shop's reply with a new price",
    kind: 'shopper',
    ...reply('7003'),
    endpoint: 'acceptedorder',
    sent: { trnsid: '7003', paysts: '0' },
  },
  {
    what: "a yes to a professional's reply with a new price",
    kind: 'serviceCustomer',
    ...reply('8002'),
    confirm: yes,
    endpoint: 'srvcacceptedorder',
    sent: { trnsid: '8002' },
  },
  {
    ...event,
    what: 'an application to an event whose chosen class costs more by now',
    prepare: async (page) => {
      await event.prepare(page);
      await chooseClass(page, 'Sofa');
    },
    // The price raised here is that of the third class, the one that "Sofa" stands for in the
    // payload.
    change: async (page, world) => {
      world.event('2013')!.totalvalue3 = '4500';
      // The call for the user's profile, which comes before the sending, mustn't delay the message about the new price.
      await neverAnswer(page, 'evntdetails');
    },
    sent: { vntid: '2013', prcclss: 'tcktclss3' },
  },
  {
    ...event,
    what: 'an application to an event whose early-bird offer has ended overnight',
    // The offer ends with the second day from now, in UTC.
    change: (page, world) => page.clock.setFixedTime(world.day(3)),
    sent: { vntid: '2013', prcclss: '' },
  },
  {
    what: 'an application to a college event that costs more by now',
    kind: 'student',
    prepare: async (page) => {
      await page.goto('/requ;ctg=cltrls;pstrid=3002');
      await textField(page, 'Do you need parking?').fill('No');
      await textField(page, 'Your T-shirt size?').fill('M');
    },
    // Changes the stored record itself, so the page learns of it only when it asks the server
    // again.
    change: (_, world) => Object.assign(world.post('3002')!.details, { totalvalue2: '4500' }),
    agree: (page) => button(page, 'Pay (On Spot)').click(),
    told: priceChanged,
    endpoint: 'pplycrprequest',
    sent: { pstrid: '3002', paysts: '0' },
  },
  {
    what: 'an application for an interview that was moved to another day',
    kind: 'student',
    prepare: async (page) => {
      await page.goto('/requ;ctg=ntrnshp;pstrid=3010');
      // The button appears once the interview is shown. Without this wait the date could change
      // before the page has read the old one.
      await button(page, 'APPLY').waitFor();
    },
    change: (_, world) => Object.assign(world.post('3010')!.details, { intrvwdt: world.day(20) }),
    agree: (page) => button(page, 'APPLY').click(),
    told: 'The interview has changed. Please look at it again.',
    endpoint: 'pplycrprequest',
    sent: { pstrid: '3010' },
  },
  {
    what: 'a yes to an invitation that costs more by now',
    kind: 'student',
    prepare: async (page) => {
      await page.goto('/tabs/tab7');
      await chooseSegment(page, 'Workshop');
    },
    // The payload names the price, so the second yes must send 4500 and not the amount shown at
    // first.
    change: (_, world) => Object.assign(world.post('3565')!.details, { stamt: '4500' }),
    agree: (page) =>
      page.locator('article', { hasText: '3565 /' }).getByRole('button', { name: 'PAY (AT EVENT)' }).click(),
    told: priceChanged,
    confirm: yes,
    endpoint: 'mgsaccptvnt',
    sent: { vntid: '3565', pdprz: '4500' },
  },
  {
    ...event,
    what: 'a paid application to an event that takes place on another day',
    prepare: async (page) => {
      await event.prepare(page);
      await chooseClass(page, 'Sofa');
    },
    change: (_, world) => (world.event('2013')!.vntdt = world.day(20)),
    agree: (page) => button(page, 'Pay to Apply').click(),
    told: eventChanged,
    // Payment comes after the second agreement. The first must end with the message, before the
    // user is asked for money.
    confirm: (page) => pay(page, '1080', 'Paytm'),
    sent: { vntid: '2013', paysts: '2' },
  },
  {
    what: 'a yes to an invitation to another place',
    kind: 'student',
    prepare: async (page) => {
      await page.goto('/tabs/tab7');
      await chooseSegment(page, 'Workshop');
    },
    // Same button and endpoint as the invitation with a new price, but the place changes, so the
    // other message is expected.
    change: (_, world) => Object.assign(world.post('3565')!.details, { clgmplctn: '1, Anna Salai, Chennai' }),
    agree: (page) =>
      page.locator('article', { hasText: '3565 /' }).getByRole('button', { name: 'PAY (AT EVENT)' }).click(),
    told: eventChanged,
    confirm: yes,
    endpoint: 'mgsaccptvnt',
    sent: { vntid: '3565' },
  },
  {
    what: 'a payment for an event that begins at another time',
    kind: 'eventUser',
    prepare: async (page) => {
      await page.goto('/ordhistory;vntid=8803');
      await chooseClass(page, 'Front Rows');
    },
    // Only the start time differs. The price stays, and the payment that follows is still for 450.
    change: (_, world) => (world.event('8803')!.startdt = '07:00'),
    agree: (page) => button(page, 'Proceed to Pay').click(),
    told: eventChanged,
    confirm: (page) => pay(page, '450', 'PhonePe'),
    endpoint: 'pyaprv',
    sent: { vntid: '8803' },
  },
  {
    what: 'a payment for a college event that asks something else',
    kind: 'student',
    prepare: async (page) => {
      await page.goto('/ordhistory;cltrlid=3598;phone=9000000002');
      await chooseClass(page, 'Participant');
    },
    // A changed question counts as a changed event, even though the price and the day are the
    // same.
    change: (_, world) => Object.assign(world.post('3598')!.details, { qust1: 'Can you bring a laptop?' }),
    agree: (page) => button(page, 'Proceed to Pay').click(),
    told: eventChanged,
    confirm: (page) => pay(page, '350', 'IMPS'),
    endpoint: 'pyaprv',
    sent: { vntid: '3598' },
  },
];

for (const { what, kind, prepare, change, agree, told, confirm, endpoint, sent } of changes) {
  test(`${what} is not sent before the user has been told`, async ({ page, world }) => {
    await signIn(page, world, kind);
    // Recording starts before the page opens, so a call sent too early at any step is caught.
    const requests = recordSent(page, endpoint);
    await prepare(page);
    // Some changes return a promise and others a plain value. `await` takes both, and the
    // agreement must not come before the change is in place.
    await change(page, world);
    await agree(page);
    await hear(page, told);
    // An empty list proves something only after the message has appeared, because by then the
    // check has finished.
    expect(requests).toEqual([]);
    if (!sent) return;
    // The user has now been told, so the same tap must go through, with a further question in some
    // rows.
    await agree(page);
    await confirm?.(page);
    // The request may leave a little after the tap, so the list is polled. Matching against an
    // array also compares its length, so exactly one call must have been sent.
    await expect.poll(() => requests).toMatchObject([sent]);
  });
}

test('a reply of which the price has changed says so to whoever comes back to it', async ({
  page,
  world,
}) => {
  await signIn(page, world, 'shopper');
  const { prepare, change, told } = reply('7003');
  await prepare(page);
  // No `await` is needed, since the change for a reply is a plain assignment to the order in
  // `world`.
  change(page, world);
  await comeBack(page);
  // Nobody has tapped the order this time, so the message has to name the one it is about.
  await expect(page.getByRole('alertdialog')).toContainText('ID #7003');
  await hear(page, told);
  await expect(page.locator('app-order article').filter({ hasText: 'ID #7003' })).toContainText('4900');
});
