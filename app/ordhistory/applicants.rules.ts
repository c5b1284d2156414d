import type { Applicant } from '../../api/officers';
import { same } from '../rules/codes';
import { applicationCodes } from '../rules/event-applications';
import { paymentCodes } from '../rules/event-payments';
import type { GuestGroup } from '../shared/check-in/guest-list';

export type Group = 'allsts' | 'pprvsts' | 'pdsts' | 'ttndsts';

type Standing = Pick<Applicant, 'status' | 'vntpd'>;

/** Whoever was approved stays so, also after having come or cancelled. */
function isApproved({ status }: Standing): boolean {
  return Number(status) >= applicationCodes.approved && !same(status, applicationCodes.denied);
}

/** Only a paid event has those who have paid. */
export function applicantGroups(paid: boolean): GuestGroup<Standing, Group>[] {
  const groups: GuestGroup<Standing, Group>[] = [
    { value: 'allsts', label: 'All', holds: () => true, empty: 'Nobody is on this list yet' },
    {
      value: 'pprvsts',
      label: 'Approved',
      holds: isApproved,
      empty: 'No People are Approved this Event',
    },
    {
      value: 'pdsts',
      label: 'Paid',
      holds: (applicant) => isApproved(applicant) && same(applicant.vntpd, paymentCodes.paid),
      empty: 'No People are Paid for this Event',
    },
    {
      value: 'ttndsts',
      label: 'Attended',
      holds: ({ status }) => same(status, applicationCodes.attended),
      empty: 'No People have Attended this Event',
    },
  ];
  return groups.filter(({ value }) => paid || value !== 'pdsts');
}

/** What an event's officer reads of an application; where a decision waits there are buttons instead. */
export function applicantState({ status, vntpd }: Standing): string {
  if (same(status, applicationCodes.approved)) {
    return { 0: 'Approved', 1: 'Paid', 3: 'Refunded' }[Number(vntpd)] ?? '';
  }
  const texts: Record<string, string | undefined> = {
    [applicationCodes.withdrawn]: 'Student Cancelled',
    [applicationCodes.attended]: 'Attended',
    [applicationCodes.cancelled]: 'Student Cancelled this Event',
  };
  return texts[status] ?? '';
}
