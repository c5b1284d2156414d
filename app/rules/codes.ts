import type { Digit } from '../../api/common';

/**
 * Whether two codes mean the same, however they travelled: "2" and 2 do. An empty flag equals 0, but not "0", which asks
 * for the digit itself; what is absent equals nothing.
 */
export function same(code: Digit | null | undefined, other: Digit): boolean {
  if (code === null || code === undefined) return false;
  return String(code) === String(other) || (code === '' && other === 0);
}

/** Whether a code is one of several. */
export function isOneOf(code: Digit | null | undefined, codes: readonly Digit[]): boolean {
  return codes.some((each) => same(code, each));
}

/** The account of whoever stands behind a record. */
export const accountCodes = { active: 1, deleted: 3 } as const;

/** The kinds of students, by which registrations, posts and searches differ. */
export const studentKindCodes = { general: 1, differentlyAbled: 2, transgender: 3 } as const;

/**
 * Whether there is a value where 0 is one, too: a price after a discount, a tax, an age. Elsewhere a plain test will do:
 * the server's number 0 stands for nothing, its text "0" for something.
 */
export function isGiven<Value>(value: Value | '' | null | undefined): value is Value {
  return value !== null && value !== undefined && value !== '';
}
