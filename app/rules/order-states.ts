import type { Digit } from '../../api/common';
import { same } from './codes';

/** The codes that tell how far an order has come. Professionals use the first two only. */
export interface OrderState {
  active: Digit;
  /** When the order ends: in seconds, or in milliseconds as it was sent. */
  cusreqenddate: Digit;
  shppd?: Digit;
  selectrsn?: Digit | null;
  deliverytype?: Digit;
  nvntryflg?: Digit;
}

/** What a line of a table asks for. */
interface Facts {
  /** Whether the order has not ended yet. */
  open: boolean;
  /** 0 not paid, 2 paid and not yet approved, 1 approved, 3 refunded. */
  paid: number;
  /** Whether the shop denies for a reason of its own, and not for a fault of the payment. */
  ownReason: boolean;
  /** "1" to the door, "0" to fetch. */
  delivery: string;
  /** Whether the customer has ordered from the shop's list. */
  listed: boolean;
}

/** The words, the states in which they hold, and what else they need. */
export type StateLine = readonly [text: string, active: readonly number[], when?: Partial<Facts>];

/** All texts that hold for an order. `now` is a moment in whole seconds. */
export function stateTexts(lines: readonly StateLine[], order: OrderState, now: number): string[] {
  const facts: Facts = {
    open: isOpen(order.cusreqenddate, now),
    paid: Number(order.shppd) || 0,
    ownReason: same(order.selectrsn, 3),
    delivery: String(order.deliverytype),
    listed: same(order.nvntryflg, 1),
  };
  const holds = (when: Partial<Facts>) =>
    Object.entries(when).every(([name, value]) => facts[name as keyof Facts] === value);
  return lines
    .filter(([, active, when = {}]) => active.some((code) => same(order.active, code)) && holds(when))
    .map(([text]) => text);
}

/** The moment as orders are compared with it: in whole seconds. */
export function inSeconds(moment: Date): number {
  return Math.floor(moment.getTime() / 1000);
}

function isOpen(end: Digit, now: number): boolean {
  const moment = Number(end);
  // Seconds have ten digits, milliseconds thirteen.
  return now <= (moment > 1e11 ? Math.floor(moment / 1000) : moment);
}

/** Each state in which an order that has ended without an outcome is shown as unanswered. */
const unfinished = { shop: [0, 1, 3, 4, 6, 8, 10], service: [0, 1, 3, 4] };

/** In the list of all orders. */
export const shopStates: readonly StateLine[] = [
  ['Merchant Yet to Accept the Request', [0], { open: true }],
  ['Request Accepted by Merchant', [1], { open: true }],
  ['Merchant Denied the request', [2]],
  ['Waiting for Your Confirmation', [3], { open: true }],
  ['Order Confirmed by You', [4, 10], { open: true, paid: 0 }],
  ['Order Confirmed and paid by You', [4, 10], { open: true, paid: 2 }],
  ['Payment Confirmed by Shop Owner', [4, 10], { open: true, paid: 1 }],
  ['You Denied the Order', [5]],
  ['Order Dispatched', [6, 8], { open: true, delivery: '1' }],
  ['Order Packed', [6, 8], { open: true, delivery: '0' }],
  ['Order Denied by Merchant', [7], { paid: 0 }],
  ['Order Denied by Merchant', [7], { paid: 2, ownReason: false }],
  ['Order Denied by Merchant & Refund Pending', [7], { paid: 2, ownReason: true }],
  ['Order Denied by Merchant and Refund Processing', [7], { paid: 1 }],
  ['Order Denied by Merchant and Amount Refunded', [7], { paid: 3 }],
  ['Order Delivered', [9], { delivery: '1' }],
  ['Order Pickedup', [9], { delivery: '0' }],
  ['No response', unfinished.shop, { open: false }],
];

/** On the page of one order. */
export const shopOrderStates: readonly StateLine[] = [
  ['Order Created by You', [4], { open: true, listed: true }],
  ['Order Denied by Merchant', [7], { paid: 0 }],
  ['Order Denied by Merchant', [7], { paid: 2, ownReason: false }],
  ['Order Denied by Merchant & Refund Pending', [7], { paid: 2, ownReason: true }],
  ['Order Denied by Merchant and Refund Processing', [7], { paid: 1 }],
  ['Order Denied by Merchant and Amount Refunded', [7], { paid: 3 }],
  ['No response', unfinished.shop, { open: false }],
  ['Merchant Yet to Accept the Request', [0], { open: true }],
  ['Merchant Denied the request', [2]],
  ['Request Accepted by Merchant', [1], { open: true }],
  ['Waiting for Your Confirmation', [3], { open: true }],
  ['You Denied the Order', [5]],
  ['Order Confirmed by You', [4, 10], { open: true, paid: 0, listed: false }],
  ['Order Confirmed and paid by You', [4, 10], { open: true, paid: 2, listed: false }],
  ['Payment Confirmed by Merchant', [4, 10], { open: true, paid: 1 }],
  ['Order Dispatched', [6, 8], { open: true, delivery: '1' }],
  ['Order Packed', [6, 8], { open: true, delivery: '0' }],
  ['Order Delivered', [9], { delivery: '1' }],
  ['Order Pickedup', [9], { delivery: '0' }],
];

/** In the list of all orders. */
export const serviceStates: readonly StateLine[] = [
  ['Service Professional Yet to Accept the Request', [0], { open: true }],
  ['Service Professional Accepted your Request', [1], { open: true }],
  ['Service Professional Denied your Request', [2]],
  ['Waiting for Your Confirmation', [3], { open: true }],
  ['Order Confirmed by You', [4], { open: true }],
  ['Order Denied by You', [5]],
  ['Service Professional Started Work', [6]],
  ['Order Denied by Service Professional', [7]],
  ['Service Professional Finished Work', [8]],
  ['Work Finished & Amount Paid', [9]],
  ['No response', unfinished.service, { open: false }],
];

/** On the page of one order. */
export const serviceOrderStates: readonly StateLine[] = [
  ['Service Professional Yet to Accept the Request', [0], { open: true }],
  ['Service Professional Accept your Request', [1], { open: true }],
  ['Service Professional Denied your Request', [2], { open: true }],
  ['Waiting for Your Confirmation', [3], { open: true }],
  ['Order Confirmed by You', [4], { open: true }],
  ['Order Denied by You', [5]],
  ['Service Professional Started Work', [6]],
  ['Order Denied by Service Professional', [7]],
  ['Service Professional Finished Work', [8]],
  ['Finished Work & Amount Paid', [9]],
  ['No response', unfinished.service, { open: false }],
];
