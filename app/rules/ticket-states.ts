/*
 * Turns the codes of an application and its event into the texts that the user reads. Both
 * exported functions get the same tests from `readings` and lay them out as a table of conditions
 * and texts. `ticketLines` keeps every row that holds, so its conditions must exclude each other
 * where two texts would clash. `ticketText` takes the first row that holds, so there the order of
 * the rows decides.
 */
import type { Digit } from '../../api/common';
import { same } from './codes';
import { dayPassed, isCancelled } from './event-terms';
import { type paymentCodes, paymentIs } from './payment';

/** How far an application to an organiser's event has come. */
export const ticketCodes = { waiting: 0, approved: 1, denied: 2, attended: 3, cancelled: 5 } as const;

export interface TicketState {
  status: Digit;
  vntpd: Digit | null;
  /** The state of the event: 2 once the organiser has cancelled it. */
  active: Digit;
  /**
   * The day of the event; `dayPassed` compares it with `now` to tell whether the event is over.
   */
  vntdt: string;
}

type Line = [holds: boolean, text: string];

/**
 * Binds the codes of one ticket to short tests, so that the tables below read as plain conditions.
 */
function readings({ status, vntpd, active, vntdt }: TicketState, now: Date) {
  return {
    called: isCancelled({ active }),
    over: dayPassed(vntdt, now),
    is: (code: keyof typeof ticketCodes) => same(status, ticketCodes[code]),
    pays: (code: keyof typeof paymentCodes) => paymentIs(vntpd, code),
  };
}

/** The status of an application in the list of applications: all texts that apply. */
export function ticketLines(ticket: TicketState, now: Date): string[] {
  const { called, over, is, pays } = readings(ticket, now);
  // A cancelled event hides all other texts, even the user's own cancellation.
  if (called) return ['Organizer cancelled this Event'];
  // Rows without `over` outlast the event: a refunded application to a past event gives both the
  // refund and 'Event is Elapsed', while an unpaid one gives the latter alone.
  const lines: Line[] = [
    [!over && is('waiting'), 'Organizer Yet to Approve'],
    [!over && is('approved') && pays('unpaid'), 'Organizer Approved your Request'],
    [!over && is('approved') && pays('paid'), 'Organizer Approved your Payment'],
    [!over && is('approved') && pays('sent'), 'Organizer Yet to Approve your Payment'],
    [is('approved') && pays('refunded'), 'Organizer Refund your Payment'],
    [is('denied'), 'Organizer Denied your Request'],
    [is('attended'), 'Thanks for Attending the event'],
    [is('cancelled'), 'You cancelled this Event'],
    [over && !is('attended') && !is('cancelled'), 'Event is Elapsed'],
  ];
  return lines.filter(([holds]) => holds).map(([, text]) => text);
}

/** The status on an application's own page: only the first text that applies. */
export function ticketText(ticket: TicketState, now: Date): string {
  const { called, over, is, pays } = readings(ticket, now);
  // Moving a row changes the result: a denied application to a past event reads 'Event is
  // Elapsed', because `over` stands before `denied`.
  const lines: Line[] = [
    [called, 'Organizer cancelled this Event'],
    [is('cancelled'), 'You cancelled this Event'],
    [is('attended'), 'Thanks for attending the event'],
    [over, 'Event is Elapsed'],
    [is('waiting') && pays('unpaid'), 'Organizer yet to Approve your request'],
    [is('approved') && pays('unpaid'), 'Organizer Approved your Request'],
    [is('approved') && pays('sent'), 'Organizer yet to Approve your Payment'],
    [is('approved') && pays('paid'), 'Organizer Approved your Payment'],
    [is('approved') && pays('refunded'), 'Organizer Refund your Payment'],
    [is('denied'), 'Organizer denied your request'],
  ];
  // No row may hold, as for a waiting application that is already paid; the text is empty then.
  return lines.find(([holds]) => holds)?.[1] ?? '';
}
