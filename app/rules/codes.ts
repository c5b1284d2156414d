import type { Digit } from '../../api/common';

/** Whether two codes mean the same, however they travelled: "2" and 2 do; empty and absent never equal a code. */
export function same(code: Digit | null | undefined, other: Digit): boolean {
  return code !== null && code !== undefined && String(code) === String(other);
}

/** Whether a code is one of several. */
export function isOneOf(code: Digit | null | undefined, codes: readonly Digit[]): boolean {
  return codes.some((each) => same(code, each));
}

/** The account of whoever stands behind a record. */
export const accountCodes = { active: 1, deleted: 3 } as const;

/** Whether there is a value: neither absent nor empty. A 0 is one. */
export function isGiven<Value>(value: Value | '' | null | undefined): value is Value {
  return value !== null && value !== undefined && value !== '';
}
