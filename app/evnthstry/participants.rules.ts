/*
 * Sorts the participants of an event into the groups of the page, words their state for the
 * organiser and picks who gets a text message. It works purely on the status of the application
 * and the payment code, and keeps no state.
 */
import type { Participant } from '../../api/participants';
import type { SmsGroup } from '../cmmnpsts/sms';
import { isOneOf, same } from '../rules/codes';
import { paymentCodes, paymentIs } from '../rules/payment';
import { ticketCodes } from '../rules/ticket-states';
import type { GuestGroup } from '../shared/check-in/guest-list';

export type ParticipantGroup = 'allsts' | 'pprvsts' | 'pdsts' | 'ttndsts';

type Standing = Pick<Participant, 'status' | 'vntpd'>;

const is = ({ status }: Standing, code: keyof typeof ticketCodes) => same(status, ticketCodes[code]);
const pays = ({ vntpd }: Standing, code: keyof typeof paymentCodes) => paymentIs(vntpd, code);

/** True if the participant was ever approved, even if he has attended or cancelled since. */
const wasApproved = ({ status }: Standing) =>
  isOneOf(status, [ticketCodes.approved, ticketCodes.attended, ticketCodes.cancelled]);

export function participantGroups(paid: boolean): GuestGroup<Participant, ParticipantGroup>[] {
  const groups: GuestGroup<Participant, ParticipantGroup>[] = [
    { value: 'allsts', label: 'All', holds: () => true, empty: 'Nobody has applied yet' },
    {
      value: 'pprvsts',
      label: 'Approved',
      holds: wasApproved,
      empty: 'No People are Approved this Event',
    },
    {
      value: 'pdsts',
      label: 'Paid',
      // The approval is checked as well, so a payment code alone doesn't put a waiting or denied
      // person here.
      holds: (one) => wasApproved(one) && pays(one, 'paid'),
      empty: 'No People are Paid this Event',
    },
    {
      value: 'ttndsts',
      label: 'Attended',
      holds: (one) => is(one, 'attended'),
      empty: 'No People have Attended this Event',
    },
  ];
  // An event without payment has no "Paid" group.
  return groups.filter(({ value }) => paid || value !== 'pdsts');
}

const payments: Record<number, string | undefined> = {
  [paymentCodes.unpaid]: 'Approved',
  [paymentCodes.paid]: 'Paid',
  [paymentCodes.sent]: 'Waiting for your Approval',
  [paymentCodes.refunded]: 'Refund',
};

export function participantState(one: Standing): string {
  if (is(one, 'approved')) {
    // A null payment becomes 0 and reads 'Approved'; '2' becomes 2 and reads 'Waiting for your
    // Approval'. An unknown number such as 9 gives an empty text.
    return payments[Number(one.vntpd) || 0] ?? '';
  }
  if (is(one, 'denied')) return 'You Denied';
  if (is(one, 'attended')) return 'Attended';
  return is(one, 'cancelled') ? 'Customer cancelled this Event' : '';
}

const receives: Record<SmsGroup, (one: Standing) => boolean> = {
  // Participants who were denied or have cancelled get no more messages.
  All: (one) => is(one, 'waiting') || is(one, 'approved') || is(one, 'attended'),
  // Narrower than the group "Approved" on the page: people who have paid, sent a payment or got a
  // refund are left out.
  Approved: (one) => is(one, 'approved') && pays(one, 'unpaid'),
  Paid: (one) => is(one, 'approved') && pays(one, 'paid'),
  Attended: (one) => is(one, 'attended'),
};

/** The people who get a text message that is sent to these groups. */
export function recipients<Person extends Standing>(
  people: readonly Person[],
  groups: readonly SmsGroup[],
): Person[] {
  // "All" replaces the other groups because it overlaps them; together they would list people
  // twice. The other three exclude one another, so any mix of them is free of repeats.
  const chosen = groups.includes('All') ? (['All'] as const) : groups;
  return (['All', 'Approved', 'Paid', 'Attended'] as const)
    .filter((group) => chosen.includes(group))
    .flatMap((group) => people.filter(receives[group]));
}
