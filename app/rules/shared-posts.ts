import type { Digit } from '../../api/common';
import type { SharedEventState } from '../../api/officers';
import { same } from './codes';
import { dayPassed, isCancelled } from './event-terms';

/** The answers to a request, whether an officer answers a company or a college, or a company an officer. */
export const answerCodes = { waiting: 0, accepted: 1, denied: 2 } as const;

/**
 * How a placement officer has answered a company's poster or another college's event. Without an answer it is over
 * from the day after. Each page has its own word for that.
 */
export function sharedPostState(status: Digit, day: string, now: Date, over = 'Expired') {
  if (same(status, answerCodes.accepted))
    return { text: 'Shared to College Students', tone: 'good' } as const;
  if (same(status, answerCodes.denied)) return { text: 'Denied by you', tone: 'bad' } as const;
  if (!same(status, answerCodes.waiting)) return undefined;
  return dayPassed(day, now)
    ? ({ text: over, tone: 'over' } as const)
    : ({ text: 'Waiting for your confirmation', tone: 'waiting' } as const);
}

/** The same for another college's event, which that college may have cancelled. */
export function sharedEventState(event: SharedEventState, now: Date, over?: string) {
  return isCancelled(event)
    ? ({ text: 'Organizer cancelled this Event', tone: 'bad' } as const)
    : sharedPostState(event.status, event.vntdt, now, over);
}
