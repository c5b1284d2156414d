import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import type { Check } from './checks';
import { same } from './codes';
import { isCancelled } from './event-terms';
import { costsNothing, paymentIs, paysBefore, paysThere, policyCodes } from './payment';
import { classChoices, ticketPrice } from './tickets';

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

/**
 * The check that the last day to pay isn't over. It doesn't count for a ticket class that costs nothing. If no class is
 * chosen yet, one such class is enough.
 */
export function lastPayDayCheck(event: EventDetails, prcclss: string, today: string): Check {
  const isInTime = !event.pydt || event.pydt.slice(0, 10) >= today;
  const classes = prcclss ? [prcclss] : classChoices(event);
  const isFree = (choice: string) => costsNothing(ticketPrice(event, choice, today));
  return [isInTime || classes.some(isFree), 'Payment Date is Closed for this Event!!'];
}

/**
 * The check that somebody who applies today can still pay once the organiser has approved him. It always passes if the
 * event is free, is paid with the application, or can be paid there.
 */
export function canPayLaterCheck(event: EventDetails, today: string): Check {
  const paysOnceApproved = same(event.pdvnt, 1) && !same(event.autoapprv, 1);
  const hasLastDay = paysOnceApproved && same(event.pymntmd, policyCodes.before);
  const [isInTime, toast] = lastPayDayCheck(event, '', today);
  return [!hasLastDay || isInTime, toast];
}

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
export type OpenDecision = 'decide' | 'payment' | 'refund' | '';

/**
 * The organiser decides about waiting applicants in the list of all, and checks payments in the list of the approved.
 * `cancelled` is true if the event is cancelled, or if the applicant has cancelled. Then he can't be approved any more,
 * and his payment can only be refunded.
 */
export function openDecision(
  group: 'allsts' | 'pprvsts' | 'pdsts' | 'ttndsts',
  { waits, vntpd, cancelled }: { waits: boolean; vntpd: Digit | null; cancelled: boolean },
): OpenDecision {
  if (group === 'allsts') return waits && !cancelled ? 'decide' : '';
  if (group !== 'pprvsts' || !paymentIs(vntpd, 'sent')) return '';
  return cancelled ? 'refund' : 'payment';
}

/**
 * True if this decision lets the organiser set the payment to `status`. 'payment' has the buttons "Paid" and "Refund",
 * and 'refund' has only "Refund".
 */
export function canSettle(decision: OpenDecision, status: Digit): boolean {
  return decision === 'payment' || (decision === 'refund' && paymentIs(status, 'refunded'));
}
