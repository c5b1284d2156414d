import type { Digit } from '../../api/common';
import type { Ticketed } from '../../api/posts';
import { chosenClass, ticketClasses } from '../../app/rules/tickets';

/** The ticket classes of all who come to an event, or would like to; empty for whoever has chosen none yet. */
export type Taken = string[];

/** True if no seat is left, in the whole event or in the chosen class. */
export function isFull(event: Ticketed, taken: Taken, prcclss: string): boolean {
  const classes = ticketClasses(event);
  const all = classes.length ? classes : [chosenClass(event, '')];
  const isTaken = (some: { seats: Digit }[], count: number) => {
    const seats = some.reduce((sum, { seats }) => sum + Number(seats), 0);
    return !!seats && count >= seats;
  };
  return (
    isTaken(all, taken.length) ||
    (!!prcclss && isTaken([chosenClass(event, prcclss)], taken.filter((one) => one === prcclss).length))
  );
}

/**
 * The second member for each price (`stamt21` for `stamt2`), which has a value only while early-bird seats of the class
 * are left.
 */
export function earlyPrices(event: Ticketed, taken: Taken): Partial<Ticketed> {
  const members = event as object as Record<string, unknown>;
  // If there is only one class, nobody has to choose it.
  const chosen = ticketClasses(event).length > 1 ? taken : taken.map((one) => one || 'tcktclss1');
  const prices = Array.from({ length: 10 }, (_, index) => {
    const suffix = index ? String(index + 1) : '';
    const gone = chosen.filter((one) => one === `tcktclss${index + 1}`).length;
    const left = event.ffrtyp === 'seat' && gone < Number(members[`erlybrdst${suffix}`]);
    return [`stamt${suffix}1`, left ? members[`stamt${suffix}`] : ''];
  });
  return Object.fromEntries(prices);
}

/** Clears the second member for each price whose early-bird seats are gone. */
export function endEarlyPrices(event: Ticketed, taken: Taken): void {
  const prices = Object.entries(earlyPrices(event, taken));
  Object.assign(event, Object.fromEntries(prices.filter(([, price]) => !price)));
}
