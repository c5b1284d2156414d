import type { Digit } from '../../api/common';
import { same } from './codes';
import { isCancelled } from './event-terms';
import { type paymentCodes, paymentIs } from './payment';

/** How far a student's application to a college event has come. */
export const applicationCodes = {
  invited: 0,
  applied: 1,
  withdrawn: 2,
  approved: 3,
  denied: 4,
  attended: 5,
  /** The student has given a reason, unlike for `withdrawn`. */
  cancelled: 6,
} as const;

export interface ApplicationState {
  status: Digit;
  vntpd: Digit | null;
  /** The state of the event: 2 once it is cancelled. */
  active: Digit;
}

/** When an event is, compared with now. Each page has its own limits for these flags. */
export interface EventTimes {
  ahead: boolean;
  /** True if it is too late to apply. */
  begun: boolean;
  over: boolean;
  live: boolean;
}

/** Everything that students read of an application; `waiting` are the page's words while the organiser decides. */
export function applicationLines(
  { status, vntpd, active }: ApplicationState,
  { ahead, begun, over, live }: EventTimes,
  waiting: string,
): string[] {
  if (isCancelled({ active })) return ['Organizer cancelled this Event'];
  const is = (code: keyof typeof applicationCodes) => same(status, applicationCodes[code]);
  const payment = (code: keyof typeof paymentCodes) => paymentIs(vntpd, code);
  const lines: [boolean, string][] = [
    [ahead && is('invited'), 'You Can Apply For This Event'],
    [ahead && is('applied') && payment('unpaid'), waiting],
    [ahead && is('approved') && payment('paid'), 'Organizer Approved your Payment'],
    [ahead && is('approved') && payment('sent'), 'Organizer yet to Approve your Payment'],
    [ahead && payment('refunded'), 'Organizer Refunded your Payment'],
    [is('withdrawn') || is('cancelled'), 'You cancelled this Event'],
    [ahead && is('approved') && payment('unpaid'), 'Organizer Approved your Request'],
    [ahead && is('denied'), 'Organizer Denied your Request'],
    [is('attended'), 'Thanks for attending the event'],
    [begun && !is('attended') && !is('approved'), 'Event is Elapsed.'],
    [over && is('approved'), "Event Expired. Seems to be You havn't attended the Event."],
    [live && is('approved'), 'Event is Live.'],
  ];
  return lines.filter(([holds]) => holds).map(([, text]) => text);
}
