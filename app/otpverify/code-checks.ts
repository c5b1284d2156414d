import type { Check } from '../rules/checks';
import { hasOnlyDigits } from '../rules/typed';

/** The checks of a one-time password before it is sent. One that was read from a text message may hold anything. */
export function codeChecks(
  code: string,
  typed: boolean,
  length: string,
  empty = 'OTP should NOT be Empty',
): Check[] {
  return [
    [!!code, empty, 'code'],
    [!typed || hasOnlyDigits(code), 'Special Symbols are NOT Allowed', 'code'],
    [code.length === 6, length, 'code'],
  ];
}
