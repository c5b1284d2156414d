import type { Applicant } from '../../api/officers';
import { same } from '../rules/codes';
import { applicationCodes, paymentCodes } from '../rules/event-applications';

export type Group = 'allsts' | 'pprvsts' | 'pdsts' | 'ttndsts';

type Standing = Pick<Applicant, 'status' | 'vntpd'>;

/** Whoever was approved stays so, also after having come or cancelled. */
function isApproved({ status }: Standing): boolean {
  return Number(status) >= applicationCodes.approved && !same(status, applicationCodes.denied);
}

const belongs: Record<Group, (applicant: Standing) => boolean> = {
  allsts: () => true,
  pprvsts: isApproved,
  pdsts: (applicant) => isApproved(applicant) && same(applicant.vntpd, paymentCodes.paid),
  ttndsts: ({ status }) => same(status, applicationCodes.attended),
};

export function groupOf<Row extends Standing>(applicants: readonly Row[], group: Group): readonly Row[] {
  return applicants.filter(belongs[group]);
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
