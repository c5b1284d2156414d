import { isGiven } from './codes';

/** The given values with a mark between them: "09:00 - 10:00", or "09:00" if the end is unknown. */
export function joined(parts: readonly unknown[], mark: string): string {
  return parts.filter(isGiven).join(mark);
}

/** A template tag that leaves out values which are null or undefined. */
export function told(words: TemplateStringsArray, ...values: unknown[]): string {
  return String.raw({ raw: words }, ...values.map((value) => value ?? ''));
}
