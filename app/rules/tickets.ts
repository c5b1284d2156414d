import type { Digit } from '../../api/common';
import type { Ticketed } from '../../api/posts';
import { isGiven, same } from './codes';

/** One ticket class of an event. */
export interface TicketClass {
  /** "tcktclss1" to "tcktclss10". */
  value: string;
  name: string;
  seats: Digit;
  /** The regular price. */
  price: Digit;
  /** Whether early-bird seats are left. */
  earlySeatsLeft: boolean;
  earlySeats: Digit;
  afterDiscount: Digit;
}

/** The classes with a name, in order. */
export function ticketClasses(post: Ticketed): TicketClass[] {
  return allClasses(post).filter(({ name }) => name);
}

/** All choices that the user may have made by now, including none. */
export function classChoices(post: Ticketed): string[] {
  return ['', ...ticketClasses(post).map(({ value }) => value)];
}

/**
 * True if the early-bird offer runs for a class or, without a class, for any. `today` is a date as 2021-05-07. If it is
 * empty, the offer counts even if it has ended.
 */
export function offerRuns(post: Ticketed, today: string, chosen?: TicketClass): boolean {
  if (!same(post.erlybrdffr, 1)) return false;
  if (!today) return true;
  if (post.ffrtyp === 'date') return !!post.erlybrddt && today <= post.erlybrddt.slice(0, 10);
  const classes = chosen ? [chosen] : allClasses(post);
  return post.ffrtyp === 'seat' && classes.some(({ earlySeatsLeft }) => earlySeatsLeft);
}

/** The class that the user has chosen; events with one class need no choice. */
export function chosenClass(post: Ticketed, prcclss: string): TicketClass {
  return ticketClass(post, Number(/^tcktclss(10|[1-9])$/.exec(prcclss)?.[1] ?? 1));
}

/** What a ticket costs today. Both the price on the page and the price that is paid come from here. */
export function ticketPrice(post: Ticketed, prcclss: string, today: string): Digit {
  const chosen = chosenClass(post, prcclss);
  return priceOf(chosen, offerRuns(post, today, chosen));
}

/** Whether the organiser has given a price for a class. */
export function hasPrice(post: Ticketed, prcclss: string, today: string): boolean {
  return isGiven(ticketPrice(post, prcclss, today));
}

/** Whether any class costs something. */
export function isPriced(post: Ticketed): boolean {
  return allClasses(post).some(({ price }) => price);
}

/** The price of a class, with or without its discount. A discounted price may be 0. */
export function priceOf(ticket: TicketClass, discounted: boolean): Digit {
  return discounted && isGiven(ticket.afterDiscount) ? ticket.afterDiscount : ticket.price;
}

/** True if the post has an offer with a discounted price. If no discount type is set, 0 is no price. */
export function hasDiscountedPrice({ erlybrdffr, dscnttyp, totalvalue }: Ticketed): boolean {
  return same(erlybrdffr, 1) && (!!totalvalue || (!!dscnttyp && isGiven(totalvalue)));
}

function allClasses(post: Ticketed): TicketClass[] {
  return Array.from({ length: 10 }, (_, index) => ticketClass(post, index + 1));
}

function ticketClass(post: Ticketed, number: number): TicketClass {
  const members = post as object as Record<string, Digit | null | undefined>;
  const suffix = number === 1 ? '' : String(number);
  const read = (name: string) => members[name + suffix] ?? '';
  // The server sends the regular price under a second name as long as early-bird seats are left.
  const whileSeatsLast = members[`stamt${suffix}1`];
  // A class may cost nothing, but then it has no other price.
  const price = read('stamt');
  return {
    value: `tcktclss${number}`,
    name: String(read('tcktnm')),
    seats: read('nosts'),
    price: price || whileSeatsLast || price,
    earlySeatsLeft: !!whileSeatsLast,
    earlySeats: read('erlybrdst'),
    afterDiscount: read('totalvalue'),
  };
}
