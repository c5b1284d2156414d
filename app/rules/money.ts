import type { Digit } from '../../api/common';

/** Rounded to paise, halves upward. Sums of decimal prices carry tiny errors, which must not decide a half. */
export function paise(amount: number): number {
  return Math.round(Number((amount * 100).toPrecision(12))) / 100;
}

export function amountText(amount: number): string {
  return paise(amount).toFixed(2);
}

/** An amount that a server gave, as people read it: "120", "23.50" or "-75". */
export function balanceText(amount: Digit | null | undefined): string {
  const value = paise(Number(amount ?? 0));
  if (isNaN(value)) return String(amount);
  return Number.isInteger(value) ? String(value) : value.toFixed(2);
}

/** The same for a price: a discount never leaves less than nothing. */
export function rupees(price: Digit | null | undefined): string {
  return Number(price) < 0 ? '0' : balanceText(price);
}

/** The total in whole rupees, with the whole rupees of a fee when one is due. Nothing bought, nothing to pay. */
export function fullTotal(items: number, fee: Digit | null | undefined, feeDue: boolean): number {
  const amount = paise(items);
  return Math.round(amount) + (amount && feeDue ? parseInt(String(fee ?? 0), 10) || 0 : 0);
}
