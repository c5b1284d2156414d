import type { Check } from '../rules/checks';
import { hasOnlyDigits } from '../rules/typed';

/** What must be right about a one-time password before it travels. One read from a message may hold anything. */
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
