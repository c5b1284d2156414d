import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { same } from './codes';
import { isCancelled } from './event-terms';
import { paymentIs, paysBefore, paysThere } from './payment';

type Terms = Pick<EventDetails, 'active' | 'pdvnt' | 'pymntmd'> & { vntpd: Digit | null };

/**
 * True if an approved applicant can pay before the event. A free event may still have the payment policy of a paid one.
 */
export function awaitsPayment(event: Terms): boolean {
  const awaits = paysBefore(event) && paymentIs(event.vntpd, 'unpaid');
  return awaits && !same(event.pdvnt, 0) && !isCancelled(event);
}

/** True if a ticket has to be paid: it is unpaid, or the payment was refunded. */
export function isUnpaid(vntpd: Digit | null): boolean {
  return paymentIs(vntpd, 'unpaid') || paymentIs(vntpd, 'refunded');
}

/** The message for a refunded ticket at an event that takes no payments at the door. */
export const refundedTicket = 'This ticket was refunded.';

/** Why nothing can be paid any more. */
export function paymentClosed(event: Terms): string {
  return isCancelled(event) ? 'Organizer cancelled this Event' : 'This is not open any more.';
}

/**
 * True if an approved applicant gets in: the ticket is free or paid, or can be paid at the door, even after a refund.
 */
export function opensDoor(event: Terms): boolean {
  const { pdvnt, vntpd } = event;
  const owes = isCancelled(event) ? paymentIs(vntpd, 'unpaid') : isUnpaid(vntpd);
  const begun = paysBefore(event) && !owes;
  return same(pdvnt, 0) || paymentIs(vntpd, 'paid') || (paysThere(event) && !begun);
}

/** What the organiser can do about somebody who has applied. */
export type GuestChoice = 'decide' | 'payment' | 'refund' | '';

/**
 * The organiser decides about waiting applicants in the list of all, and checks payments in the list of the approved.
 * `cancelled` is true if the event is cancelled, or if the applicant has cancelled. Then he can't be approved any more,
 * and his payment can only be refunded.
 */
export function guestChoice(
  group: 'allsts' | 'pprvsts' | 'pdsts' | 'ttndsts',
  { waits, vntpd, cancelled }: { waits: boolean; vntpd: Digit | null; cancelled: boolean },
): GuestChoice {
  if (group === 'allsts') return waits && !cancelled ? 'decide' : '';
  if (group !== 'pprvsts' || !paymentIs(vntpd, 'sent')) return '';
  return cancelled ? 'refund' : 'payment';
}

/** True if this choice has the button that changes the payment to `status`. Each has the one for a refund. */
export function canSettle(choice: GuestChoice, status: Digit): boolean {
  return choice === 'payment' || (choice === 'refund' && paymentIs(status, 'refunded'));
}
