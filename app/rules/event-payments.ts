import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { same } from './codes';
import { isCancelled } from './event-terms';
import { paymentIs, paysBefore, paysThere } from './payment';

type Terms = Pick<EventDetails, 'active' | 'pdvnt' | 'pymntmd'> & { vntpd: Digit | null };

/** Whether somebody whose application is approved can pay before the event. A free one may have a policy left. */
export function awaitsPayment(event: Terms): boolean {
  const awaits = paysBefore(event) && paymentIs(event.vntpd, 'unpaid');
  return awaits && !same(event.pdvnt, 0) && !isCancelled(event);
}

/** Whether nobody has the money for a ticket: who has got it back has to pay anew. */
export function isUnpaid(vntpd: Digit | null): boolean {
  return paymentIs(vntpd, 'unpaid') || paymentIs(vntpd, 'refunded');
}

/** What is said at the door of such a ticket where nobody can pay. */
export const refundedTicket = 'This ticket was refunded.';

/** Why nothing can be paid any more. */
export function paymentClosed(event: Terms): string {
  return isCancelled(event) ? 'Organizer cancelled this Event' : 'This is not open any more.';
}

/** Whether an approved application opens the door: it is paid, or can be paid there, also once more after a refund. */
export function opensDoor(event: Terms): boolean {
  const { pdvnt, vntpd } = event;
  const owes = isCancelled(event) ? paymentIs(vntpd, 'unpaid') : isUnpaid(vntpd);
  const begun = paysBefore(event) && !owes;
  return same(pdvnt, 0) || paymentIs(vntpd, 'paid') || (paysThere(event) && !begun);
}

/** What the organiser can do about somebody who has applied. */
export type GuestChoice = 'decide' | 'payment' | 'refund' | '';

/**
 * Who `waits` is let in or denied, in the list of all; payments are looked at among the approved. Once the event is
 * cancelled nobody is let in, and a payment that waits there can only go back.
 */
export function guestChoice(
  group: 'allsts' | 'pprvsts' | 'pdsts' | 'ttndsts',
  { waits, vntpd, cancelled }: { waits: boolean; vntpd: Digit | null; cancelled: boolean },
): GuestChoice {
  if (group === 'allsts') return waits && !cancelled ? 'decide' : '';
  if (group !== 'pprvsts' || !paymentIs(vntpd, 'sent')) return '';
  return cancelled ? 'refund' : 'payment';
}
