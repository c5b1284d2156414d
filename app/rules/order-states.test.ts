/*
 * Fixes the texts that stateTexts finds in four tables: for shop and service orders, each in a
 * list and on the order's page. Each state is read twice, at the end of the request and one second
 * later, because an unanswered order then turns into "No response" while a settled one keeps its
 * text. A last test covers an end given in milliseconds.
 */
import { expect, test } from 'vitest';
import {
  type OrderState,
  type StateText,
  serviceOrderStates,
  serviceStates,
  shopOrderStates,
  shopStates,
  stateTexts,
} from './order-states';

/**
 * In seconds; an order whose end equals now still counts as open.
 */
const end = 1_800_000_000;
/**
 * An open order for door delivery, not yet paid. Each row below changes only the members it names.
 */
const order: OrderState = { active: '0', cusreqenddate: end, shppd: '0', deliverytype: '1', nvntryflg: '0' };

/** The texts of the tables, first for an order that is still open, and then for one that has ended. */
function texts(tables: (readonly StateText[])[], state: OrderState): string[] {
  // The moments are the outer loop, so the result runs list, page, late list, late page, which is
  // the order of the columns below. Several matching lines are joined by " + ", and no match gives
  // an empty string.
  return [end, end + 1].flatMap((now) => tables.map((lines) => stateTexts(lines, state, now).join(' + ')));
}

const none = 'No response';

// The list and the page can differ: with nvntryflg 1, a confirmed payment gives two lines on the
// page but one in the list. For a denied order (7) the payment decides the ending, and with shppd
// 2 the reason does too: selectrsn 3 adds the pending refund, 1 doesn't. An empty text means that
// no line of the table holds.
test.each<[Partial<OrderState>, list: string, page: string, lateList: string, latePage: string]>([
  [{}, 'Merchant Yet to Accept the Request', 'Merchant Yet to Accept the Request', none, none],
  [{ active: 1 }, 'Request Accepted by Merchant', 'Request Accepted by Merchant', none, none],
  [{ active: 2 }, ...four('Merchant Denied the request')],
  [{ active: 3 }, 'Waiting for Your Confirmation', 'Waiting for Your Confirmation', none, none],
  [{ active: 4 }, 'Order Confirmed by You', 'Order Confirmed by You', none, none],
  [{ active: 10, shppd: 2 }, ...twice('Order Confirmed and paid by You'), none, none],
  [{ active: 4, shppd: 1 }, 'Payment Confirmed by Shop Owner', 'Payment Confirmed by Merchant', none, none],
  [
    { active: 4, shppd: 1, nvntryflg: 1 },
    'Payment Confirmed by Shop Owner',
    'Order Created by You + Payment Confirmed by Merchant',
    none,
    none,
  ],
  [{ active: 10, shppd: 2, nvntryflg: 1 }, 'Order Confirmed and paid by You', '', none, none],
  [{ active: 4, shppd: 3 }, '', '', none, none],
  [{ active: 5 }, ...four('You Denied the Order')],
  [{ active: 6 }, ...twice('Order Dispatched'), none, none],
  [{ active: 8, deliverytype: 0 }, ...twice('Order Packed'), none, none],
  [{ active: 7 }, ...four('Order Denied by Merchant')],
  [{ active: 7, shppd: 2, selectrsn: '1' }, ...four('Order Denied by Merchant')],
  [{ active: 7, shppd: 2, selectrsn: 3 }, ...four('Order Denied by Merchant & Refund Pending')],
  [{ active: 7, shppd: 1 }, ...four('Order Denied by Merchant and Refund Processing')],
  [{ active: 7, shppd: 3 }, ...four('Order Denied by Merchant and Amount Refunded')],
  [{ active: 9 }, ...four('Order Delivered')],
  [{ active: 9, deliverytype: '0' }, ...four('Order Pickedup')],
])('a shop order with %o reads "%s" in the list and "%s" on its page', (state, ...expected) => {
  expect(texts([shopStates, shopOrderStates], { ...order, ...state })).toEqual(expected);
});

// Code 2 is the odd one: once the end has passed, the list still shows the denial but the page
// shows nothing. From code 6 on, work has started or the order is settled, so the end changes
// nothing.
test.each<[active: number, list: string, page: string, lateList: string, latePage: string]>([
  [0, ...twice('Service Professional Yet to Accept the Request'), none, none],
  [1, 'Service Professional Accepted your Request', 'Service Professional Accept your Request', none, none],
  [2, ...three('Service Professional Denied your Request'), ''],
  [3, ...twice('Waiting for Your Confirmation'), none, none],
  [4, ...twice('Order Confirmed by You'), none, none],
  [5, ...four('Order Denied by You')],
  [6, ...four('Service Professional Started Work')],
  [7, ...four('Order Denied by Service Professional')],
  [8, ...four('Service Professional Finished Work')],
  [9, ...switching('Work Finished & Amount Paid', 'Finished Work & Amount Paid')],
])('a service order with code %i reads "%s" in the list and "%s" on its page', (active, ...expected) => {
  expect(texts([serviceStates, serviceOrderStates], { active, cusreqenddate: end })).toEqual(expected);
});

test('an end in milliseconds is the same moment', () => {
  // The 999 puts the end in the last millisecond of its second. It must be cut, not rounded up, or
  // the order would still be open at `end + 1`.
  const sent = { ...order, cusreqenddate: String(end * 1000 + 999) };
  expect(stateTexts(shopStates, sent, end)).toEqual(['Merchant Yet to Accept the Request']);
  expect(stateTexts(shopStates, sent, end + 1)).toEqual([none]);
});

/**
 * These helpers return tuples through `as const`; a plain string array has no fixed length and
 * couldn't be spread into the typed columns of a row.
 */
function twice(text: string) {
  return [text, text] as const;
}
function three(text: string) {
  return [text, text, text] as const;
}
function four(text: string) {
  return [text, text, text, text] as const;
}
/**
 * For texts that differ between list and page but not with time, hence the alternation.
 */
function switching(list: string, page: string) {
  return [list, page, list, page] as const;
}
