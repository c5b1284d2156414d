/*
 * Checks the groups, the recipients of text messages and the state texts of participants against
 * one shared list of people. Names are joined in the order found, so the expected strings fix the
 * order too.
 */
import { expect, test } from 'vitest';
import type { Participant } from '../../api/participants';
import type { SmsGroup } from '../cmmnpsts/sms';
import { participantGroups, participantState, recipients } from './participants.rules';

/** A participant in each state, with codes as the server sends them: as texts or numbers, or null before a payment. */
const people = [
  { name: 'waiting', status: '0', vntpd: 0 },
  { name: 'approved', status: 1, vntpd: null },
  { name: 'sent', status: '1', vntpd: '2' },
  { name: 'paid', status: 1, vntpd: 1 },
  { name: 'refunded', status: 1, vntpd: 3 },
  { name: 'denied', status: 2, vntpd: 0 },
  { name: 'attended', status: 3, vntpd: '1' },
  { name: 'cancelled', status: 5, vntpd: 1 },
];
const names = (found: readonly { name: string }[]) => found.map(({ name }) => name).join(' ');

test('each participant is in the groups that fit his status and payment', () => {
  const found = participantGroups(true).map(({ label, holds }) => [
    label,
    names(people.filter((one) => holds(one as unknown as Participant))),
  ]);
  // The cancelled person has status 5 and vntpd 1: he still counts as approved and paid, but not
  // as attended.
  expect(Object.fromEntries(found)).toEqual({
    All: names(people),
    Approved: 'approved sent paid refunded attended cancelled',
    Paid: 'paid attended cancelled',
    Attended: 'attended',
  });
  expect(participantGroups(false).map(({ label }) => label)).not.toContain('Paid');
});

// The second row names Attended first, yet the approved person leads the result, because
// recipients follows its own order. The person with vntpd '2' is missing there, since Approved
// takes unpaid people only.
test.each<[groups: SmsGroup[], found: string]>([
  [['All'], 'waiting approved sent paid refunded attended'],
  [['Attended', 'Approved'], 'approved attended'],
  [['Paid'], 'paid'],
])('a text message to %s goes to: %s', (groups, found) => {
  expect(names(recipients(people, groups))).toBe(found);
});

test('the organiser reads the state of each application', () => {
  expect(people.map(participantState)).toEqual([
    '',
    'Approved',
    'Waiting for your Approval',
    'Paid',
    'Refund',
    'You Denied',
    'Attended',
    'Customer cancelled this Event',
  ]);
});
