import type { PayeeAccounts } from '../../api/common';
import type { Answers, EventDetails, Food, Questions, Ticketed } from '../../api/posts';
import { addressText } from './address';
import { same } from './codes';
import { dayOf, momentOf } from './dates';
import { priceText } from './money';
import { type PaymentMode, modeLogo, offeredModes, paymentApps, paysBefore, paysThere } from './payment';
import { classChoices, offerRuns, ticketClasses, ticketPrice } from './tickets';

/** The payment modes that a payee takes, with their pictures. */
export function paymentLogos(accounts: PayeeAccounts): { name: string; picture: string }[] {
  const offered = offeredModes(accounts);
  const shown: PaymentMode[] = [...paymentApps, 'neft', 'imps'];
  return shown.filter((mode) => offered.includes(mode)).map((mode) => modeLogo(mode)!);
}

export function foodLines(food: Food): string[] {
  return [
    same(food.brkfst, 1) && 'Breakfast will be Provided.',
    same(food.lnch, 1) && 'Lunch will be Provided.',
    same(food.dnnr, 1) && 'Dinner will be Provided.',
    same(food.cffsncks, 1) && 'Refreshments will be Provided.',
    same(food.ntapplcbl, 1) && 'N/A',
  ].filter((line): line is string => !!line);
}

/** The meals in short words, for those who have posted them. */
export function mealNames({ ntapplcbl, brkfst, lnch, dnnr, cffsncks }: Food): string[] {
  const served: [unknown, string][] = [
    [same(brkfst, 1), 'Breakfast'],
    [same(lnch, 1), 'Lunch'],
    [same(dnnr, 1), 'Dinner'],
    [same(cffsncks, 1), 'Refreshments'],
    [same(ntapplcbl, 1), 'N/A'],
  ];
  return served.filter(([holds]) => holds).map(([, text]) => text);
}

export function discountText(post: Ticketed, today: string): string {
  if (!post.ffrtyp) return '';
  if (!offerRuns(post, today)) return 'EarlyBird Offer Expired.';
  return post.dscnttyp === 'prcntg' ? `${post.dscntprcntg ?? 0}%` : `₹${priceText(post.dscntprz)}/-`;
}

/** The regular price of an event whose tickets are all alike. */
export function seatPrice({ stamt, stamt1 }: Ticketed): string {
  const price = stamt || stamt1;
  return price ? `₹${priceText(price)}/-` : '';
}

/** The questions that are asked, each with the member that takes its answer. One without words asks nothing. */
export function questionsOf(post: Questions): { number: number; text: string; answer: keyof Answers }[] {
  return ([1, 2, 3, 4, 5] as const)
    .map((number) => ({ number, text: post[`qust${number}`], answer: `ansr${number}` as const }))
    .filter(({ text }) => /\S/.test(text ?? ''));
}

/** Says whether an event is paid or free; empty for a record without this flag. */
export function paidOrFree({ pdvnt }: Pick<EventDetails, 'pdvnt'>): string {
  if (same(pdvnt, 1)) return 'This is a Paid Event';
  return same(pdvnt, 0) ? 'This is a Free Event' : '';
}

/** How an event stands. */
export const eventCodes = { open: 1, cancelled: 2 } as const;

export function isCancelled({ active }: Pick<EventDetails, 'active'>): boolean {
  return same(active, eventCodes.cancelled);
}

export const noAccount = 'The organizer has given no account to pay to.';
export const noPrice = 'The organizer has given no price.';
/** The message after a tap on a way to apply that the event no longer offers. */
export const otherWays = 'The organizer has changed how one applies. Please choose again.';

/** The message if the day, time, place or questions differ from what the user has read. */
export const otherEvent = 'The event has changed. Please look at it again.';
const otherPrice = 'The price has changed. Please look at the event again.';

/** An event of an organiser, or of a college. */
export type PlacedEvent = EventDetails & { vntmplctn?: string; clgmplctn?: string };

/** The day, times, place and questions of an event. A user has to have read them before he applies or pays. */
export function eventFacts(post: PlacedEvent): unknown {
  const moments = [post.startdt, post.enddt].map((time) => momentOf(dayOf(post.vntdt), time));
  return [moments, addressText(post.vntmplctn), addressText(post.clgmplctn), questionsOf(post)];
}

/**
 * What a user agrees to when he applies, each part under the text that says that it has changed. The prices are those
 * of the chosen class, or of each class if none is chosen. They don't count if he pays now, because the payment window
 * shows the amount again.
 */
export function eventTerms(post: PlacedEvent, prcclss: string, today: string, paysNow: boolean) {
  const isPriced = same(post.pdvnt, 1) && !paysNow;
  const choices = prcclss ? [prcclss] : classChoices(post);
  const prices = isPriced && choices.map((choice) => ticketPrice(post, choice, today));
  return { [otherEvent]: eventFacts(post), [otherPrice]: prices };
}

/** How one can apply to an event. */
export interface ApplyWays {
  /** Apply now, pay at the venue. */
  onSpot: boolean;
  apply: boolean;
  payNow: boolean;
}

export function applyWays(post: EventDetails): ApplyWays {
  if (isCancelled(post)) return { onSpot: false, apply: false, payNow: false };
  const paid = same(post.pdvnt, 1);
  const before = paysBefore(post);
  const there = paysThere(post);
  const atOnce = paid && before && same(post.autoapprv, 1);
  return {
    onSpot: atOnce && there,
    apply: !paid || (before ? !atOnce : there),
    payNow: atOnce && !!offeredModes(post).length,
  };
}

/** Why nobody can apply to an event; nothing when one can. */
export function closedBecause(post: EventDetails, ahead: boolean): string {
  if (isCancelled(post)) return 'This event is cancelled.';
  if (!ahead) return 'This event is over.';
  return Object.values(applyWays(post)).some(Boolean) ? '' : noAccount;
}

/** True if the user must choose a ticket class: there are several, and he can pay at once. */
export function choosesClass(post: EventDetails): boolean {
  return applyWays(post).payNow && ticketClasses(post).length > 1;
}

type Given = string | null | undefined;

/** True if something that ends on this day at this time ends after the moment. Without a day it doesn't. */
export function endsAfter(day: Given, end: Given, moment: Date): boolean {
  return momentOf(dayOf(day), end) > moment;
}

/** Whether this minute of a day has gone by. */
export function minutePassed(day: Given, time: Given, now: Date): boolean {
  return now.getTime() >= momentOf(dayOf(day), time).getTime() + 60_000;
}

export function dayPassed(day: Given, now: Date): boolean {
  return minutePassed(day, '23:59', now);
}

/** True until a minute before the end, because an application takes a moment. */
export function takesApplications(day: Given, end: Given, now: Date): boolean {
  return endsAfter(day, end, new Date(now.getTime() + 60_000));
}

/** Registration stays open until the end of its last day. */
export function registrationOpen(
  { prrgs, prrdt }: Pick<EventDetails, 'prrgs' | 'prrdt'>,
  now: Date,
): boolean {
  if (prrgs !== 'Yes') return prrgs === 'No';
  return now <= momentOf(dayOf(prrdt), '23:59');
}
