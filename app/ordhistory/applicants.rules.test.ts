/*
 * Checks `applicantGroups(true)` and `applicantState` with a table of status and payment codes,
 * where each row names the groups expected, in their defined order, and the text.
 */
import { expect, test } from 'vitest';
import { applicantGroups, applicantState } from './applicants.rules';

// Codes come as numbers and as strings, because both must match. The denied row shows that payment
// code 1 alone doesn't put anyone in 'pdsts'.
test.each([
  ['waiting', 1, 0, 'allsts', ''],
  ['withdrawn', 2, 0, 'allsts', 'Student Cancelled'],
  ['approved', '3', '0', 'allsts pprvsts', 'Approved'],
  ['with a proof to look at', 3, 2, 'allsts pprvsts', ''],
  ['paid', 3, '1', 'allsts pprvsts pdsts', 'Paid'],
  ['refunded', 3, 3, 'allsts pprvsts', 'Refunded'],
  ['denied after a payment', 4, 1, 'allsts', ''],
  ['attended and paid', '5', 1, 'allsts pprvsts pdsts ttndsts', 'Attended'],
  ['cancelled after a payment', 6, 1, 'allsts pprvsts pdsts', 'Student Cancelled this Event'],
])(
  'an applicant (%s, status %s, payment %s) is in the groups "%s" and reads "%s"',
  (_, status, vntpd, listed, text) => {
    const applicant = { status, vntpd };
    const groups = applicantGroups(true).filter(({ holds }) => holds(applicant));
    expect(groups.map(({ value }) => value).join(' ')).toBe(listed);
    expect(applicantState(applicant)).toBe(text);
  },
);
