import type { Digit } from '../../api/common';
import type { EventDetails } from '../../api/posts';
import { same } from './codes';
import { isCancelled } from './event-terms';

/** How far the payment for an event has come. */
export const paymentCodes = { unpaid: 0, paid: 1, sent: 2, refunded: 3 };

type Terms = Pick<EventDetails, 'active' | 'pdvnt' | 'pymntmd'> & { vntpd: Digit };

/** Whether somebody whose application is approved can pay before the event. */
export function takesPayment(event: Terms): boolean {
  const before = same(event.pymntmd, 1) || same(event.pymntmd, 3);
  return !isCancelled(event) && before && same(event.vntpd, paymentCodes.unpaid);
}

/** What became of a payment that nobody has heard of: whether it arrived, or why it can't any more. */
export function paymentStanding(event: Terms): boolean | string {
  return isCancelled(event) ? 'Organizer cancelled this Event' : !takesPayment(event);
}

/** Whether an approved application opens the door: it is paid, or can be paid there. */
export function opensDoor({ pdvnt, pymntmd, vntpd }: Terms): boolean {
  const paysThere = same(pymntmd, 2) || (same(pymntmd, 3) && same(vntpd, paymentCodes.unpaid));
  return same(pdvnt, 0) || same(vntpd, paymentCodes.paid) || paysThere;
}

/** What the organiser can do about somebody who has applied. */
export type GuestChoice = 'decide' | 'payment' | 'refund' | '';

/**
 * Who `waits` is let in or denied, in the list of all; payments are looked at among the approved. Once the event is
 * cancelled nobody is let in, and what was paid goes back.
 */
export function guestChoice(
  group: 'allsts' | 'pprvsts' | 'pdsts' | 'ttndsts',
  { waits, vntpd, cancelled }: { waits: boolean; vntpd: Digit; cancelled: boolean },
): GuestChoice {
  if (group === 'allsts') return waits && !cancelled ? 'decide' : '';
  if (group === 'pprvsts' && same(vntpd, paymentCodes.sent)) return cancelled ? 'refund' : 'payment';
  return group === 'pdsts' && cancelled ? 'refund' : '';
}
