import type { Digit } from '../../api/common';

/** Whether two codes mean the same, however they travelled: "2" and 2 do; empty and absent never equal a code. */
export function same(code: Digit | null | undefined, other: Digit): boolean {
  return code !== null && code !== undefined && String(code) === String(other);
}
