/*
 * Decides what an officer may still do with a request to a company, and which line of state it
 * shows. Both rules take the current time as an argument, so they give the same answer for the
 * same row and moment.
 */
import type { CompanyRequest, CompanyRequestKind } from '../../api/company-requests';
import { same } from '../rules/codes';
import { endsAfter, isCancelled } from '../rules/event-terms';
import { answerCodes } from '../rules/shared-posts';
import type { Segment } from '../shared/lists/segments';
import type { State } from '../shared/lists/state-line';

export const requestKinds: readonly Segment<CompanyRequestKind>[] = [
  { value: 'crpiv', label: 'Industrial Visit', img: 'iv' },
  { value: 'crpspch', label: 'Guest Speech', img: 'gs' },
  { value: 'crpplc', label: 'Placement', img: 'placement' },
  { value: 'crpvnt', label: 'Event', img: 'vnt' },
  { value: 'crpspor', label: 'Sponsorship', img: 'sponr' },
];

type Times = Pick<CompanyRequest, 'active' | 'status' | 'vntdt' | 'starttm' | 'endtm'>;

/** An officer may change or cancel a request until its event starts. */
export function isChangeable({ active, vntdt, starttm }: Times, now: Date): boolean {
  // The start time goes in as the limit: at 09:29:59 a 09:30 request is still open, at 09:30 it is
  // locked.
  return !isCancelled({ active }) && endsAfter(vntdt, starttm, now);
}

/**
 * The order matters: cancellation hides any answer, and an answer never elapses. An unknown status
 * gives undefined.
 */
export function requestState({ active, status, vntdt, endtm }: Times, now: Date): State | undefined {
  if (isCancelled({ active })) return { text: 'Cancelled', tone: 'bad' };
  if (same(status, answerCodes.accepted)) return { text: 'Company Accepted the Request', tone: 'good' };
  if (same(status, answerCodes.denied)) return { text: 'Company Denied the Request', tone: 'bad' };
  if (!same(status, answerCodes.waiting)) return undefined;
  // The minute in which it ends still belongs to the event.
  const aMinuteAgo = new Date(now.getTime() - 60_000);
  // With an end at 16:00, 16:00:59 is compared as 15:59:59 and still waits; 16:01 becomes 16:00:00
  // and has elapsed.
  return endsAfter(vntdt, endtm, aMinuteAgo)
    ? { text: 'Company yet to Accept Request', tone: 'waiting' }
    : { text: 'Event is Elapsed', tone: 'over' };
}
