import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { isOneOf, same } from '../../app/rules/codes';
import { offeredModes, paymentCodes, paysBefore, paysThere } from '../../app/rules/payment';
import { ticketClasses, ticketPrice } from '../../app/rules/tickets';

/**
 * The payment before an event by somebody without an account on this server; empty if he pays nothing, or pays at the
 * door.
 */
export function payment(event: EventDetails, number: number, today: string) {
  const [pymtmd] = offeredModes(event);
  // If both are possible, every second person pays at the door.
  const before = same(event.pdvnt, 1) && paysBefore(event) && !(paysThere(event) && number % 2);
  if (!pymtmd || !before) return {};
  const classes = ticketClasses(event);
  const prcclss = classes.length > 1 ? classes[number % classes.length].value : '';
  const pdprz = ticketPrice(event, prcclss, today);
  return { vntpd: paymentCodes.sent, pymtmd, prcclss, pdprz, scrnsht: '1' };
}

/** True if a payment in this state can be confirmed or refunded, whichever is wanted. */
export function canSettle(vntpd: Digit, wanted: Digit): boolean {
  const { sent, paid } = paymentCodes;
  return isOneOf(vntpd, same(wanted, paid) ? [sent] : [sent, paid]);
}
