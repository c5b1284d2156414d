import type { Digit } from '../../api/common';
import { same } from './codes';
import { dayPassed } from './event-terms';

/** How far an application to donate blood has come. */
export const donationCodes = { applied: 1, denied: 2, attended: 3, donated: 4, cancelled: 5 } as const;

/** How a blood request stands. */
export const bloodRequestCodes = { open: 1, cancelled: 2, completed: 4 } as const;

export interface DonationState {
  status: Digit;
  /** The state of the request. */
  active: Digit;
  blddt: string;
}

/** All texts that hold for an application to donate, in order. */
export function donationLines({ status, active, blddt }: DonationState, now: Date): string[] {
  if (same(active, bloodRequestCodes.cancelled)) return ['Cancelled By Receipient'];
  if (same(active, bloodRequestCodes.completed)) return ['Blood Request is Completed'];
  const over = dayPassed(blddt, now);
  const is = (code: keyof typeof donationCodes) => same(status, donationCodes[code]);
  const lines: [boolean, string][] = [
    [!over && is('applied'), 'Applied By You'],
    [is('denied'), 'Denied your Request'],
    [is('attended'), 'Attended'],
    [is('donated'), 'Thanks for Donating'],
    [is('cancelled'), 'Cancelled By You'],
    [over && !is('attended') && !is('cancelled'), 'Blood Request is Elapsed.'],
  ];
  return lines.filter(([holds]) => holds).map(([, text]) => text);
}
