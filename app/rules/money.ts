import type { Digit } from '../../api/common';

/** Removes the tiny errors of sums with decimals. */
function exact(amount: number): number {
  return Number(amount.toFixed(6));
}

/** Rounded to paise, halves upward. */
export function roundToPaise(amount: number): number {
  return Math.round(exact(amount * 100)) / 100;
}

export function amountText(amount: number): string {
  return roundToPaise(amount).toFixed(2);
}

/**
 * An amount as the server sent it, because people compare it with what the other side has written. Only the rounding
 * error of a sum goes, as in 669.3299999999999, or in 5.68e-14 for a balance that is settled.
 */
export function balanceText(amount: Digit | null | undefined): string {
  const text = String(amount || 0);
  return /^-?\d*\.\d{3,}(e-\d+)?$/.test(text) ? String(exact(Number(text))) : text;
}

/** A price as the server sent it, but never below 0, because a discount may exceed the price. */
export function priceText(price: Digit | null | undefined): string {
  return Number(price) < 0 ? '0' : balanceText(price);
}

/** The total in whole rupees, with the whole rupees of a fee when one is due. Nothing bought, nothing to pay. */
export function fullTotal(items: number, fee: Digit | null | undefined, feeDue: boolean): number {
  const amount = roundToPaise(items);
  return Math.round(amount) + (amount && feeDue ? parseInt(String(fee ?? 0), 10) || 0 : 0);
}
