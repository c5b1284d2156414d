import type { Digit } from '../../api/common';
import { isOneOf, same } from './codes';
import { paymentCodes } from './payment';

/** How far an order has come. */
export const orderCodes = {
  sent: 0,
  accepted: 1,
  /** By the shop or the professional. */
  denied: 2,
  /** The customer is to confirm what the other side offers. */
  answered: 3,
  confirmed: 4,
  deniedByCustomer: 5,
  /** The goods are packed or under way; the professional is at work. */
  started: 6,
  /** By the other side, after the customer has confirmed. */
  deniedLater: 7,
  /** The goods are paid, and still packed or under way; the work is finished. */
  finished: 8,
  /** The customer has everything, and has paid. */
  done: 9,
  /** By the customer of a shop. */
  reconfirmed: 10,
} as const;

/** Why a shop denies a confirmed order. */
export const reasonCodes = { notPaid: 1, wrongNumber: 2, other: 3 } as const;

/** What the state of an order depends on. Professionals use the first two only. */
export interface OrderState {
  active: Digit;
  /** When the order ends: in seconds, or in milliseconds as it was sent. */
  cusreqenddate: Digit;
  shppd?: Digit;
  selectrsn?: Digit | null;
  deliverytype?: Digit;
  nvntryflg?: Digit;
}

/** The conditions that a line of the tables below may have. */
interface Facts {
  /** Whether the order has not ended yet. */
  open: boolean;
  payment?: keyof typeof paymentCodes;
  /** Whether the shop denies for a reason of its own, and not for a fault of the payment. */
  ownReason: boolean;
  /** Whether the goods come to the customer's door. */
  toDoor: boolean;
  /** Whether the customer has ordered from the shop's list. */
  listed: boolean;
}

const payments = Object.keys(paymentCodes) as (keyof typeof paymentCodes)[];

/** A text, the states in which it holds, and its further conditions. */
export type StateText = readonly [text: string, active: readonly number[], when?: Partial<Facts>];

/** All texts that hold for an order. `now` is a moment in whole seconds. */
export function stateTexts(lines: readonly StateText[], order: OrderState, now: number): string[] {
  const facts: Facts = {
    open: now <= endOf(order),
    payment: payments.find((name) => same(order.shppd || 0, paymentCodes[name])),
    ownReason: same(order.selectrsn, reasonCodes.other),
    toDoor: same(order.deliverytype, 1),
    listed: same(order.nvntryflg, 1),
  };
  const holds = (when: Partial<Facts>) =>
    Object.entries(when).every(([name, value]) => facts[name as keyof Facts] === value);
  return lines
    .filter(([, active, when = {}]) => isOneOf(order.active, active) && holds(when))
    .map(([text]) => text);
}

/** The moment as orders are compared with it: in whole seconds. */
export function inSeconds(moment: Date): number {
  return Math.floor(moment.getTime() / 1000);
}

/** When an order ends, in whole seconds. */
export function endOf({ cusreqenddate }: Pick<OrderState, 'cusreqenddate'>): number {
  const moment = Number(cusreqenddate);
  // Seconds have ten digits, milliseconds thirteen.
  return moment > 1e11 ? Math.floor(moment / 1000) : moment;
}

const { sent, accepted, denied, answered, confirmed, reconfirmed } = orderCodes;
const { deniedByCustomer, started, deniedLater, finished, done } = orderCodes;

/** The states without an outcome. An order that ends in one of them shows as unanswered. */
const unfinished = {
  shop: [sent, accepted, answered, confirmed, started, finished, reconfirmed],
  service: [sent, accepted, answered, confirmed],
};

/** In the list of all orders and on the page of one order alike. */
const shopTexts: readonly StateText[] = [
  ['Merchant Yet to Accept the Request', [sent], { open: true }],
  ['Request Accepted by Merchant', [accepted], { open: true }],
  ['Merchant Denied the request', [denied]],
  ['Waiting for Your Confirmation', [answered], { open: true }],
  ['You Denied the Order', [deniedByCustomer]],
  ['Order Dispatched', [started, finished], { open: true, toDoor: true }],
  ['Order Packed', [started, finished], { open: true, toDoor: false }],
  ['Order Denied by Merchant', [deniedLater], { payment: 'unpaid' }],
  ['Order Denied by Merchant', [deniedLater], { payment: 'sent', ownReason: false }],
  ['Order Denied by Merchant & Refund Pending', [deniedLater], { payment: 'sent', ownReason: true }],
  ['Order Denied by Merchant and Refund Processing', [deniedLater], { payment: 'paid' }],
  ['Order Denied by Merchant and Amount Refunded', [deniedLater], { payment: 'refunded' }],
  ['Order Delivered', [done], { toDoor: true }],
  ['Order Pickedup', [done], { toDoor: false }],
  ['No response', unfinished.shop, { open: false }],
];

/** In the list of all orders. */
export const shopStates: readonly StateText[] = [
  ...shopTexts,
  ['Order Confirmed by You', [confirmed, reconfirmed], { open: true, payment: 'unpaid' }],
  ['Order Confirmed and paid by You', [confirmed, reconfirmed], { open: true, payment: 'sent' }],
  ['Payment Confirmed by Shop Owner', [confirmed, reconfirmed], { open: true, payment: 'paid' }],
];

/** On the page of one order. */
export const shopOrderStates: readonly StateText[] = [
  ...shopTexts,
  ['Order Created by You', [confirmed], { open: true, listed: true }],
  ['Order Confirmed by You', [confirmed, reconfirmed], { open: true, payment: 'unpaid', listed: false }],
  [
    'Order Confirmed and paid by You',
    [confirmed, reconfirmed],
    { open: true, payment: 'sent', listed: false },
  ],
  ['Payment Confirmed by Merchant', [confirmed, reconfirmed], { open: true, payment: 'paid' }],
];

/** What the customer has to do, with the name of the tab where he does it. The page of one order shows it. */
export const shopTasks: readonly StateText[] = [
  ['Please confirm or deny it under "Order".', [answered], { open: true }],
];

/** In the list of all orders and on the page of one order alike. */
const serviceTexts: readonly StateText[] = [
  ['Service Professional Yet to Accept the Request', [sent], { open: true }],
  ['Waiting for Your Confirmation', [answered], { open: true }],
  ['Order Confirmed by You', [confirmed], { open: true }],
  ['Order Denied by You', [deniedByCustomer]],
  ['Service Professional Started Work', [started]],
  ['Order Denied by Service Professional', [deniedLater]],
  ['Service Professional Finished Work', [finished]],
  ['No response', unfinished.service, { open: false }],
];

/** In the list of all orders. */
export const serviceStates: readonly StateText[] = [
  ...serviceTexts,
  ['Service Professional Accepted your Request', [accepted], { open: true }],
  ['Service Professional Denied your Request', [denied]],
  ['Work Finished & Amount Paid', [done]],
];

/** On the page of one order. */
export const serviceOrderStates: readonly StateText[] = [
  ...serviceTexts,
  ['Service Professional Accept your Request', [accepted], { open: true }],
  ['Service Professional Denied your Request', [denied], { open: true }],
  ['Finished Work & Amount Paid', [done]],
];

/** The same as `shopTasks`, for orders from professionals. */
export const serviceTasks: readonly StateText[] = [
  ['Please confirm or deny it under "Service Order".', [answered], { open: true }],
  ['At the visit, please enter the professional\'s code under "Service Order".', [confirmed], { open: true }],
];
