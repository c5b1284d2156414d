import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { isOneOf, same } from '../../app/rules/codes';
import { offeredModes, paymentCodes, paysBefore, paysThere } from '../../app/rules/payment';
import { ticketClasses, ticketPrice } from '../../app/rules/tickets';

/** What somebody who doesn't use this server pays for an event before it; nothing at the door. */
export function payment(event: EventDetails, number: number, today: string) {
  const [pymtmd] = offeredModes(event);
  // Where one may do either, every other pays at the door.
  const before = same(event.pdvnt, 1) && paysBefore(event) && !(paysThere(event) && number % 2);
  if (!pymtmd || !before) return {};
  const classes = ticketClasses(event);
  const prcclss = classes.length > 1 ? classes[number % classes.length].value : '';
  const pdprz = ticketPrice(event, prcclss, today);
  return { vntpd: paymentCodes.sent, pymtmd, prcclss, pdprz, scrnsht: '1' };
}

/** Whether the payee can confirm a payment that stands so, or give it back. */
export function canSettle(vntpd: Digit, wanted: Digit): boolean {
  const { sent, paid } = paymentCodes;
  return isOneOf(vntpd, same(wanted, paid) ? [sent] : [sent, paid]);
}
