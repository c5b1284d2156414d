/*
 * Describes three rows of typed text as plain data: a label, a picture, a hint and, where the text
 * must be checked, a rule with its lines and refusal.
 */
import { personName, profileLink } from '../rules/typed';
import { emptyName, linkLines, nameLines } from '../shared/profile/profile-texts';
import type { TypedRow } from '../shared/profile/text-row';

// Rows that event users and blood users have alike.

export const nameRow: TypedRow = {
  label: 'Name',
  picture: 'user',
  hint: 'Full Name ',
  capitals: true,
  needed: emptyName,
  rule: personName,
  lines: nameLines,
  refusal: 'Please check Name ',
};

/**
 * Carries no rule and no needed text; the limit of 120 is the one bound set here.
 */
export const organizationRow: TypedRow = {
  label: 'Name of the Organization',
  picture: 'Organization',
  hint: 'Name of the Organization',
  capitals: true,
  limit: 120,
};

/**
 * Has no needed text, in keeping with its hint, which calls the link optional.
 */
export const linkedinRow: TypedRow = {
  label: 'LinkedIn Link',
  picture: 'linkedin',
  hint: 'LinkedIn Link (Optional)',
  type: 'url',
  rule: profileLink,
  lines: linkLines,
  refusal: ' Please check Linkedin Profile Link ',
};
