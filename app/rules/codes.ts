import type { Digit } from '../../api/common';

/**
 * True if two codes have the same text, so "2" equals 2. An empty flag equals the number 0, but not the text "0". Null
 * and undefined equal nothing.
 */
export function same(code: Digit | null | undefined, other: Digit): boolean {
  if (code === null || code === undefined) return false;
  return String(code) === String(other) || (code === '' && other === 0);
}

/** Whether a code is one of several. */
export function isOneOf(code: Digit | null | undefined, codes: readonly Digit[]): boolean {
  return codes.some((each) => same(code, each));
}

/** The states of the account that a record belongs to. */
export const accountCodes = { active: 1, deleted: 3 } as const;

/** The kinds of students, by which registrations, posts and searches differ. */
export const studentKindCodes = { general: 1, differentlyAbled: 2, transgender: 3 } as const;

/**
 * True if there is a value, which may be 0, as for a price after a discount, a tax or an age. Other members need only a
 * truth test: there the number 0 means that nothing is set, and the text "0" is a value.
 */
export function isGiven<Value>(value: Value | '' | null | undefined): value is Value {
  return value !== null && value !== undefined && value !== '';
}
