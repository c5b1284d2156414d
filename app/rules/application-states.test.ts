/*
 * Checks the texts that applicants read about event tickets and blood donations, against a fixed
 * clock so that the results don't depend on the day of the run. Each table row sets a day, the
 * state codes and the expected texts. Tickets are read by two functions, one giving a list and one
 * a single text; donations have a list only.
 */
import { describe, expect, test } from 'vitest';
import { donationLines } from './donation-states';
import { ticketLines, ticketText } from './ticket-states';

/**
 * Months count from 0, so 11 is December and matches the dates below. At 18:00 an event or request
 * of the same day doesn't count as elapsed yet.
 */
const now = new Date(2026, 11, 23, 18, 0);
const [today, yesterday] = ['2026-12-23', '2026-12-22'];

describe('an application to an event', () => {
  // `listed` may hold several texts where `told` has one: yesterday with status 1 and payment 3
  // lists the refund and the elapsed event, but tells only the latter.
  const cases: [
    day: string,
    status: number,
    vntpd: number | null,
    active: number,
    listed: string[],
    told: string,
  ][] = [
    [today, 0, 0, 1, ['Organizer Yet to Approve'], 'Organizer yet to Approve your request'],
    [yesterday, 0, 0, 1, ['Event is Elapsed'], 'Event is Elapsed'],
    [today, 1, 0, 1, ['Organizer Approved your Request'], 'Organizer Approved your Request'],
    [today, 1, null, 1, ['Organizer Approved your Request'], 'Organizer Approved your Request'],
    [today, 1, 2, 1, ['Organizer Yet to Approve your Payment'], 'Organizer yet to Approve your Payment'],
    [today, 1, 1, 1, ['Organizer Approved your Payment'], 'Organizer Approved your Payment'],
    [yesterday, 1, 3, 1, ['Organizer Refund your Payment', 'Event is Elapsed'], 'Event is Elapsed'],
    [yesterday, 2, 0, 1, ['Organizer Denied your Request', 'Event is Elapsed'], 'Event is Elapsed'],
    [yesterday, 3, 1, 1, ['Thanks for Attending the event'], 'Thanks for attending the event'],
    [yesterday, 5, 1, 1, ['You cancelled this Event'], 'You cancelled this Event'],
    [yesterday, 3, 1, 2, ['Organizer cancelled this Event'], 'Organizer cancelled this Event'],
    // Paid with the application, which still waits.
    [today, 0, 2, 1, ['Organizer Yet to Approve'], ''],
  ];

  test.each(cases)(
    'of %s with status %i, payment %s and event state %i reads %j',
    (vntdt, status, vntpd, active, listed, told) => {
      // The server sends digits as well as numbers.
      const ticket = { vntdt, status: String(status), vntpd, active: String(active) };
      expect(ticketLines(ticket, now)).toEqual(listed);
      expect(ticketText(ticket, now)).toBe(told);
    },
  );
});

describe('an application to donate', () => {
  // A cancelled or completed request overrides the applicant's own status: 4 with request state 4
  // gives one line, while 4 with state 1 gives thanks and the elapsed text. Attended and cancelled
  // applications never get the elapsed text.
  const cases: [day: string, status: number, active: number, lines: string[]][] = [
    [today, 1, 1, ['Applied By You']],
    [yesterday, 1, 1, ['Blood Request is Elapsed.']],
    [yesterday, 4, 1, ['Thanks for Donating', 'Blood Request is Elapsed.']],
    [yesterday, 3, 1, ['Attended']],
    [yesterday, 5, 1, ['Cancelled By You']],
    [today, 1, 2, ['Cancelled By Receipient']],
    [yesterday, 4, 4, ['Blood Request is Completed']],
  ];

  test.each(cases)('of %s with status %i and request state %i reads %j', (blddt, status, active, lines) => {
    expect(donationLines({ blddt, status, active }, now)).toEqual(lines);
  });
});
