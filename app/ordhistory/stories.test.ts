/*
 * Checks the stories of shop orders and service visits on made-up records. Each table changes a
 * few fields of a complete base record and compares one part of the result: the steps, the notes
 * or the visiting fee. The time is passed as 0 and the folders are empty, because states and
 * picture paths aren't compared here.
 */
import { expect, test } from 'vitest';
import type { ServiceOrder, ShopOrderRecord } from '../../api/orders';
import { serviceStory, shopStory } from './stories';

const nothing = { pictures: '', icons: '' };
/**
 * What both kinds of order have in common. Request and reply differ by ten minutes, so a heading
 * with the wrong one of the two dates would fail.
 */
const common = {
  trnsid: '7',
  cusreqenddate: 100,
  cusreqsentdate: '2026-01-05 09:05:00',
  merorddate: '2026-01-05 09:15:00',
  reqimg1: '',
  reqimg2: '',
  reqimg3: '',
  orderimg1: '',
  orderimg2: '',
  orderimg3: '',
  reqcontent: '',
  cusaddress: '',
  cuslat: '',
  cuslng: '',
  orgprice: '100.00',
  itmdscttl1: '0',
  amt: '130',
  fllw_trnsid: null,
  addreqflg: 0,
  pymntmd: null,
  reason: 'No more today',
  rating: null,
  ratetext: null,
  datefdbck: null,
} as const;
/**
 * Confirmed, but with no payment, delivery or denial, so unchanged it has neither steps nor notes.
 * The last three dates have different hours, which shows in the results which date a step has
 * used. The double cast allows a record without all the members of its type.
 */
const order = {
  ...common,
  active: 4,
  nvntryflg: '0',
  deliverytype: '1',
  mapactive: '1',
  frdlvry: '0',
  dlvrymnt: '30',
  ovrllgst: '0',
  shppd: 0,
  selectrsn: '0',
  merpaiddate: '2026-01-05 10:00:00',
  merdisdate: '2026-01-05 11:00:00',
  merdeldate: '2026-01-05 12:00:00',
  blnc: null,
} as unknown as ShopOrderRecord;
const visit = {
  ...common,
  active: 4,
  rtcrdflg: '0',
  hmvst: '1',
  usractive: '1',
  frvst: '0',
  vstmnt: '150',
  itmorggst1: '0',
} as unknown as ServiceOrder;

/**
 * Puts label and time together. The day, such as '05-Jan-2026', takes 11 characters, so the slice
 * leaves ' 11:00' with its space, and 'Dispatched' becomes 'Dispatched 11:00'.
 */
const courseOf = (state: Partial<ShopOrderRecord>) =>
  shopStory({ ...order, ...state }, 0, nothing).course?.steps.map(
    ({ label, texts }) => label + texts[0].slice(11),
  );

// Steps keep a fixed order and aren't sorted by time: without a payment mode, 'Amount Paid 10:00'
// follows 'Dispatched 11:00'. An order denied later, with `active` 7, has no course even though
// its payment was approved.
test.each<[Partial<ShopOrderRecord>, string[] | undefined]>([
  [{}, undefined],
  [{ shppd: 1, pymntmd: 'gglpy' }, ['Amount Approved On 10:00']],
  [{ active: 6 }, ['Dispatched 11:00']],
  [{ active: 7, shppd: 1, pymntmd: 'gglpy' }, undefined],
  [{ active: 8, deliverytype: '0' }, ['Packed 11:00']],
  [{ active: 9, shppd: 1 }, ['Dispatched 11:00', 'Amount Paid 10:00', 'Delivered 12:00']],
  [
    { active: 9, shppd: 1, pymntmd: 'imps', deliverytype: '0' },
    ['Amount Approved On 10:00', 'Packed 11:00', 'Picked Up 12:00'],
  ],
])('an order with %o has the steps %o', (state, steps) => {
  expect(courseOf(state)).toEqual(steps);
});

/**
 * Compares only the first text of each note; the labels aren't checked.
 */
const notesOf = (state: Partial<ShopOrderRecord>) =>
  shopStory({ ...order, ...state }, 0, nothing).answer?.card?.notes.map(({ texts }) => texts[0]);

// Codes come as numbers or as strings, and both must work: 1 and '2' each find their words, while
// '3' has none and falls back to the shop's own text. '0' and null both mean that no code was
// chosen.
test.each<[Partial<ShopOrderRecord>, string[]]>([
  [{}, []],
  [{ active: 5 }, ['No more today']],
  [{ active: 5, selectrsn: null }, ['No more today']],
  [{ active: 7, shppd: 2, selectrsn: 1 }, ['Not Received Payment']],
  [{ active: 7, shppd: 2, selectrsn: '2' }, ['Sent Wrong Number']],
  [{ active: 7, shppd: 2, selectrsn: '3' }, ['No more today']],
  [{ active: 7, shppd: 3, selectrsn: '3' }, []],
  [{ pymntmd: 'pytm' }, ['Paytm -\n05-Jan-2026 9:15']],
  [{ blnc: '20', crdtdbtflg: '-' }, ['₹\u00a020\u00a0/-']],
])('an order with %o has the notes %o', (state, notes) => {
  expect(notesOf(state)).toEqual(notes);
});

test('an order of listed things has no request of its own, and shows them once it is answered', () => {
  const listed = { ...order, nvntryflg: '1' };
  expect(shopStory(listed, 0, nothing)).toMatchObject({
    request: undefined,
    answer: { card: { listed: true } },
  });
  // Not answered yet, but listed: the heading shows already, the card doesn't.
  const waiting = serviceStory({ ...visit, rtcrdflg: 1, active: 0 }, 0, nothing);
  expect(waiting.request).toBeUndefined();
  expect(waiting.answer).toEqual({ heading: 'Order Details - 05-Jan-2026 9:15', card: undefined });
});

test.each<[string, Partial<ServiceOrder>, string[]]>([
  ['a fee', {}, ['₹ 150/-']],
  ['no fee', { frvst: 1, fllw_trnsid: 3, addreqflg: 1 }, ['Free Visiting']],
  [
    'the fee of an earlier order',
    { fllw_trnsid: 3, addreqflg: 1 },
    ['₹ 150/-', 'Visiting Charge included in Rate Card.', 'Followed by Transaction(3)'],
  ],
  ['a way to the professional', { hmvst: '0' }, []],
])('a visit with %s names the right fee', (_, state, fee) => {
  // The line for the fee has to exist in every row, even in the last one, where it has no texts.
  const { sums } = serviceStory({ ...visit, ...state }, 0, nothing).answer!.card!;
  const line = sums.find(({ label }) => label === 'Visiting Fee')!;
  // The sums are written with non-breaking spaces; plain ones keep the table readable.
  expect(line.texts.map((text) => text.replaceAll('\u00a0', ' '))).toEqual(fee);
});
