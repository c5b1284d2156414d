import { isGiven } from './codes';

/** What there is of several values, with a mark between them: "09:00 - 10:00", or "09:00" when nobody knows the end. */
export function joined(parts: readonly unknown[], mark: string): string {
  return parts.filter(isGiven).join(mark);
}

/** Tags a text about records: what one of them lacks is left out. */
export function told(words: TemplateStringsArray, ...values: unknown[]): string {
  return String.raw({ raw: words }, ...values.map((value) => value ?? ''));
}
