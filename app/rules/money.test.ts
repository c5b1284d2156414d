/*
 * Checks the rounding of amounts, the total in whole rupees, and which prices keep the server's
 * own writing.
 */
import { expect, test } from 'vitest';
import { amountText, balanceText, fullTotal, priceText } from './money';

// 1.005 * 100 gives slightly less than 100.5, so it would round down if the error weren't removed
// first.
test.each([
  [1.005, '1.01'],
  [0.1 + 0.2, '0.30'],
  [136.5, '136.50'],
  [1.004999, '1.00'],
])('%d rounds to %s', (amount, text) => {
  expect(amountText(amount)).toBe(text);
});

// Items and fee are made whole separately: 136.5 rounds to 137, '30.50' is cut to 30, together
// 167. Items of 0.4 round to 0 but still incur the fee.
test.each([
  { items: 136.5, fee: '30', due: false, total: 137 },
  { items: 136.5, fee: '30.50', due: true, total: 167 },
  { items: 499.49, fee: 150, due: true, total: 649 },
  { items: 0, fee: '30', due: true, total: 0 },
  { items: 0.4, fee: '30', due: true, total: 30 },
  { items: 120, fee: '', due: true, total: 120 },
  { items: 120, fee: null, due: true, total: 120 },
])('$items and a fee of $fee, due: $due, make $total rupees', ({ items, fee, due, total }) => {
  expect(fullTotal(items, fee, due)).toBe(total);
});

// Only three or more decimals are tidied, so '250.00' keeps its zeros.
test.each([
  ['250.00', '250.00'],
  ['40.5', '40.5'],
  [40.5, '40.5'],
  [23.759999999999998, '23.76'],
  ['669.3299999999999', '669.33'],
  [0.1 + 0.2 - 0.3, '0'],
  ['-50.00', '0'],
  ['', '0'],
  [null, '0'],
])('%s is read as %s', (amount, text) => {
  expect(priceText(amount)).toBe(text);
});

test('a balance may lie below nothing', () => {
  expect(balanceText('-75.5')).toBe('-75.5');
});
