/*
 * Turns the raw record of a shop order or a service visit into the `Story` that its page draws.
 * `shopStory` and `serviceStory` are the two entrances; they share the helpers for the request,
 * the answer, the payment and the feedback, and differ in sums, steps and some notes. A part that
 * doesn't apply in the order's present state is undefined, or empty if it is a list. The functions
 * here read no clock: the time comes in as `now`, so the same record and time give the same story.
 */
import type { Digit } from '../../api/common';
import type { ServiceOrder, ShopOrderRecord } from '../../api/orders';
import { accountCodes, isOneOf, same } from '../rules/codes';
import { dayText, momentText } from '../rules/dates';
import { type Asked, serviceParty, shopParty } from '../rules/order-party';
import { type Folders, orderPictures } from '../rules/order-pictures';
import {
  orderCodes,
  reasonCodes,
  serviceOrderStates,
  serviceTasks,
  shopOrderStates,
  shopTasks,
  stateTexts,
} from '../rules/order-states';
import { type SumLine, sumText, serviceSums, shopSums } from '../rules/order-sums';
import { type PaymentMode, modeNames, paymentCodes } from '../rules/payment';

/** The details and the state of one order, as its page shows them. */
export interface Story {
  id: Digit;
  states: string[];
  /** What the customer has to do, and where. */
  tasks: string[];
  /** What the customer asked for. An order of listed items or services has it in `answer.card` instead. */
  request?: Asked & { heading: string };
  /**
   * The heading can come before the card: a listed order has one from the start, but gets its card
   * only once it is answered.
   */
  answer?: { heading: string; card?: AnswerCard };
  /** What has happened since the customer confirmed, such as the payment and the delivery. */
  course?: { heading: string; steps: SumLine[] };
  /**
   * There only when the order is done. A rating that has been sent is copied into this object, so
   * it has to stay writable.
   */
  feedback?: {
    heading: string;
    rating: Digit | null;
    ratetext: string | null;
    /** Whether the other side still has an account. */
    open: boolean;
  };
}

interface AnswerCard {
  /** True if the customer has ordered listed items or services: a button shows them. */
  listed: boolean;
  /** The pictures in the reply of the shop or the professional. */
  pictures?: string[];
  /**
   * Filled only for a listed order, whose story has no `request` of its own.
   */
  request?: Asked;
  sums: SumLine[];
  /**
   * The path of the picture that proves the payment; empty if there is none, as for every visit.
   */
  screenshot: string;
  /** The payment mode, the balance, and why the order was denied. */
  notes: SumLine[];
}

/**
 * `now` is in seconds. Tasks are listed only while the shop's account is active. For a listed
 * order the other party moves from `request` into the card, and the pictures are left out on both
 * sides.
 */
export function shopStory(order: ShopOrderRecord, now: number, folders: Folders): Story {
  const listed = same(order.nvntryflg, 1);
  const party = shopParty(order, folders.icons, 'PickUp Address -');
  const { fee, amount, discount, tax, total } = shopSums(order);
  // Worked out first, because without a step there is no course at all. Its heading takes the date
  // of the dispatch or, if only the payment has been approved so far, the date of the payment.
  const steps = deliverySteps(order);
  return {
    id: order.trnsid,
    states: stateTexts(shopOrderStates, order, now),
    tasks: same(order.mapactive, accountCodes.active) ? stateTexts(shopTasks, order, now) : [],
    request: listed ? undefined : { ...requestOf(order, folders), party, heading: requestHeading(order) },
    answer: answer(order, {
      listed,
      pictures: listed ? undefined : orderPictures(folders.pictures, order, 'orderimg'),
      request: listed ? { party } : undefined,
      sums: [fee, amount, discount, tax, total],
      screenshot: order.scrnsht ? `${folders.pictures}${order.trnsid}/scrnsht.png` : '',
      notes: [...payment(order), ...balance(order), ...denial(order)],
    }),
    course: steps.length
      ? { heading: dated('Delivery Details', order.merdisdate || order.merpaiddate), steps }
      : undefined,
    feedback: feedback(order, order.mapactive),
  };
}

const visit = {
  free: 'Free Visiting',
  // Two texts for one line of the sums: an earlier order 3 gives the note about the rate card and
  // 'Followed by Transaction(3)'.
  included: (earlier: Digit) => [
    'Visiting Charge included in Rate Card.',
    `Followed by Transaction(${earlier})`,
  ],
};

const visitWords = {
  toCustomer: 'Service Professional visit your Place',
  customerPlace: 'Visiting Address -',
  professionalPlace: "Professional's Address -",
};

/**
 * Differs from `shopStory` in more than the sums: there is no screenshot and no balance, and the
 * account is read from `usractive`. A rating without words shows 'N/A', while an order that isn't
 * rated keeps its empty text.
 */
export function serviceStory(order: ServiceOrder, now: number, folders: Folders): Story {
  const listed = same(order.rtcrdflg, 1);
  // Built before it is known where it goes: into the story for a free-text request, into the card
  // for a listed one. Here the card gets the customer's pictures and text too, not just the party
  // as in a shop's order.
  const request = {
    ...requestOf(order, folders),
    party: serviceParty(order, folders.icons, visitWords),
  };
  const { amount, fee, discount, tax, total } = serviceSums(order, visit);
  const steps = visitSteps(order);
  return {
    id: order.trnsid,
    states: stateTexts(serviceOrderStates, order, now),
    tasks: same(order.usractive, accountCodes.active) ? stateTexts(serviceTasks, order, now) : [],
    request: listed ? undefined : { ...request, heading: requestHeading(order) },
    answer: answer(order, {
      listed,
      pictures: listed ? undefined : orderPictures(folders.pictures, order, 'orderimg'),
      request: listed ? request : undefined,
      sums: [amount, fee, discount, tax, total],
      screenshot: '',
      notes: [...payment(order), ...reason(order)],
    }),
    course: steps.length ? { heading: dated('Visiting Details', order.srvcdisdate), steps } : undefined,
    feedback: feedback(
      { ...order, ratetext: order.rating ? order.ratetext || 'N/A' : order.ratetext },
      order.usractive,
    ),
  };
}

type Either = ShopOrderRecord | ServiceOrder;

/**
 * 'N/A' stands in for a request without words, so the text is never empty.
 */
function requestOf(order: Either, folders: Folders) {
  return {
    pictures: orderPictures(folders.pictures, order, 'reqimg'),
    text: order.reqcontent || 'N/A',
  };
}

/**
 * Empty if the date is missing, whereas `dated` would still give the bare words.
 */
function requestHeading({ cusreqsentdate }: Either): string {
  return cusreqsentdate ? dated('Request Created', cusreqsentdate) : '';
}

/** The part of the page about the reply. For a free-text request, its heading shows once the reply has a date. */
function answer({ active, merorddate }: Either, card: AnswerCard): Story['answer'] {
  const heading = card.listed || merorddate ? dated('Order Details', merorddate, 'H') : '';
  // Counts on the codes rising: whatever is at or above `answered` has a reply, and that includes
  // the denied states 5 and 7. `Number` is needed because the code may be a string.
  const answered = Number(active) >= orderCodes.answered;
  // Either one is enough. An answered order without a date still gets its card, under an empty
  // heading.
  return heading || answered ? { heading, card: answered ? card : undefined } : undefined;
}

function payment({ pymntmd, merorddate }: Either): SumLine[] {
  if (!pymntmd) return [];
  // Cash, like a mode without a name, keeps the line 'Payment Mode' but leaves its text empty. For
  // 'pytm' and a reply at 09:15 the text is 'Paytm -', then '05-Jan-2026 9:15' on the next line.
  const mode = pymntmd === 'cash' ? undefined : modeNames[pymntmd as PaymentMode];
  // The date gets its own line, because it would break at its dashes.
  const text = mode ? `${mode} -\n${momentText(merorddate ?? '', 'H')}` : '';
  return [{ label: 'Payment Mode', texts: [text] }];
}

function balance({ blnc, crdtdbtflg }: ShopOrderRecord): SumLine[] {
  // Written as a negation so that text which is no number ends here as well, along with null, zero
  // and negative amounts.
  if (!(Number(blnc) > 0)) return [];
  // The amount has no sign of its own; the flag says who owes it. A balance of 20 with '-' means
  // that the customer pays 20, and with anything else that the shop does.
  const label = crdtdbtflg === '-' ? 'You have to pay' : 'Shop keeper have to pay';
  return [{ label, texts: [sumText(blnc!, ' /-')] }];
}

/** Why the shop denied the order. If it rejects a payment, it chooses one of the `reasonCodes`. */
function denial(order: ShopOrderRecord): SumLine[] {
  const { active, selectrsn, shppd } = order;
  // The shop has chosen no code.
  if (!Number(selectrsn)) return reason(order);
  // A chosen code says why a payment was rejected, so it counts only if the order was denied after
  // a payment had been sent. In other states even the shop's own text is left out.
  if (!same(active, orderCodes.deniedLater) || !same(shppd, paymentCodes.sent)) return [];
  const words: Partial<Record<Digit, string>> = {
    [reasonCodes.notPaid]: 'Not Received Payment',
    [reasonCodes.wrongNumber]: 'Sent Wrong Number',
  };
  // Keys of an object are strings, so the codes 1 and '1' find the same words. A code without
  // words, such as 3, shows what the shop wrote.
  const text = words[selectrsn!] ?? order.reason;
  return text ? [{ label: 'Reason', texts: [text] }] : [];
}

/**
 * Needs both a denied state and a text, so a reason left in the record of any other order doesn't
 * show.
 */
function reason({ active, reason }: Either): SumLine[] {
  const denied = isOneOf(active, [orderCodes.deniedByCustomer, orderCodes.deniedLater]);
  return denied && reason ? [{ label: 'Reason', texts: [reason] }] : [];
}

function deliverySteps(order: ShopOrderRecord): SumLine[] {
  const { active, pymntmd } = order;
  const { confirmed, started, finished, done, reconfirmed } = orderCodes;
  const home = same(order.deliverytype, 1);
  const packed = isOneOf(active, [started, finished, done]);
  const approved = same(order.shppd, paymentCodes.paid);
  // Paid without a mode, which means at the handover or later. `reconfirmed` counts here but not
  // in `packed`, so in that state this is the only step shown.
  const paidThere = !pymntmd && approved && isOneOf(active, [finished, done, reconfirmed]);
  // The order of the rows is the order on the page. The first and the third exclude each other
  // through `pymntmd`, so a payment is never listed twice.
  return steps([
    ['Amount Approved On', (same(active, confirmed) || packed) && !!pymntmd && approved, order.merpaiddate],
    [home ? 'Dispatched' : 'Packed', packed, order.merdisdate],
    ['Amount Paid', paidThere, order.merpaiddate],
    [home ? 'Delivered' : 'Picked Up', same(active, done), order.merdeldate],
  ]);
}

/**
 * The steps add up: a started visit has the first, a finished one the first two, and one that is
 * done has all three.
 */
function visitSteps(order: ServiceOrder): SumLine[] {
  const { active } = order;
  const { started, finished, done } = orderCodes;
  return steps([
    ['Verified On', isOneOf(active, [started, finished, done]), order.srvcdisdate],
    ['Fixed On', isOneOf(active, [finished, done]), order.srvcdeldate],
    ['Amount Paid On', same(active, done), order.srvcpaiddate],
  ]);
}

/**
 * A step that is reached without a date still shows, with an empty text.
 */
function steps(all: [label: string, reached: boolean, date: string | null][]): SumLine[] {
  return all
    .filter(([, reached]) => reached)
    .map(([label, , date]) => ({ label, texts: [date ? momentText(date) : ''] }));
}

/**
 * `account` comes in separately, because shops and professionals keep that state in different
 * fields. Until the customer has rated, `rating` is null.
 */
function feedback({ active, rating, ratetext, datefdbck }: Either, account: Digit): Story['feedback'] {
  if (!same(active, orderCodes.done)) return undefined;
  const heading = datefdbck ? `Feedback - ${dayText(datefdbck)}` : 'Feedback';
  return {
    heading,
    rating: rating ?? null,
    ratetext: ratetext ?? null,
    open: same(account, accountCodes.active),
  };
}

/**
 * The spaces around the dash matter: `DatedHeading` splits at ' - ', and the dashes in
 * '05-Jan-2026' have none. With 'H', 09:15 becomes 'Order Details - 05-Jan-2026 9:15'.
 */
function dated(heading: string, date: string | null, hour?: 'H'): string {
  return date ? `${heading} - ${momentText(date, hour)}` : heading;
}
