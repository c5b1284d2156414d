import { expect, test } from 'vitest';
import type { Digit } from '../../api/common';
import { same } from './codes';

test.each<[code: Digit | null | undefined, equals: Digit[]]>([
  [2, [2, '2']],
  ['2', [2, '2']],
  [0, [0, '0']],
  ['0', [0, '0']],
  // An empty flag equals the number 0, but not the digit.
  ['', [0]],
  [null, []],
  [undefined, []],
])('%o means the same as %o', (code, equals) => {
  expect([0, '0', 2, '2'].filter((other) => same(code, other))).toEqual(equals);
});
