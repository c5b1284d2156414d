import { partNames } from '../rules/address';
import { choiceText, occupations } from '../shared/fields/person-choices';
import type { Venue } from '../shared/post-form/venue-pin';

/** The occupations in the order of this form: students come before those who don't work. */
export const eligibleOccupations = ['emp', 'semp', 'std', 'ntwrk'].map((value) => ({
  text: choiceText(occupations, value),
  value,
}));

export const allAges = Array.from({ length: 101 }, (_, age) => ({ text: String(age), value: String(age) }));

export function agesAfter(age: string): typeof allAges {
  return age ? allAges.slice(Number(age) + 1) : [];
}

/** Several answers as one text. An empty text lets everybody in. */
export function listText(chosen: readonly string[]): string {
  return [...chosen].sort().join(',');
}

/** The venue on one line, which begins with the first part that is known. */
export function venueLine({ place, parts }: Venue): string {
  const texts = partNames.map((name) => parts[name]);
  const first = texts.findIndex(Boolean);
  return first < 0 ? (place.address ?? '') : `${texts.slice(first).join(', ')}.`;
}
