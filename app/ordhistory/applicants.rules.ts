import type { Applicant } from '../../api/officers';
import { isOneOf, same } from '../rules/codes';
import { applicationCodes } from '../rules/event-applications';
import { paymentCodes } from '../rules/payment';
import type { GuestGroup } from '../shared/check-in/guest-list';

export type Group = 'allsts' | 'pprvsts' | 'pdsts' | 'ttndsts';

type Standing = Pick<Applicant, 'status' | 'vntpd'>;

/** True if the student was ever approved, even if he has attended or cancelled since. */
function isApproved({ status }: Standing): boolean {
  const { approved, attended, cancelled } = applicationCodes;
  return isOneOf(status, [approved, attended, cancelled]);
}

/** The groups in which applicants are listed. A free event has no group for those who have paid. */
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

const payments: Record<number, string | undefined> = {
  [paymentCodes.unpaid]: 'Approved',
  [paymentCodes.paid]: 'Paid',
  [paymentCodes.refunded]: 'Refunded',
};

/** The state of an application, as the event's officer reads it. Empty if he has to decide: then he sees buttons. */
export function applicantState({ status, vntpd }: Standing): string {
  if (same(status, applicationCodes.approved)) {
    return payments[Number(vntpd)] ?? '';
  }
  const texts: Record<string, string | undefined> = {
    [applicationCodes.withdrawn]: 'Student Cancelled',
    [applicationCodes.attended]: 'Attended',
    [applicationCodes.cancelled]: 'Student Cancelled this Event',
  };
  return texts[status] ?? '';
}
