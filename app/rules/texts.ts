import { isGiven } from './codes';

/** The given values with a mark between them: "09:00 - 10:00", or "09:00" if the end is unknown. */
export function joined(parts: readonly unknown[], mark: string): string {
  return parts.filter(isGiven).join(mark);
}

/**
 * Gives values as one text, to find out later whether a user would still read the same. The server may send the same
 * value in another form: a number as text, null for an empty text, or a text without blanks at its ends.
 */
export function asRead(facts: unknown): string {
  return JSON.stringify(facts, (_, value: unknown) => {
    if (value && typeof value === 'object') return value;
    const text = String(value ?? '')
      .replace(/\s+/g, ' ')
      .trim();
    return text && !isNaN(Number(text)) ? Number(text) : text;
  });
}

/** A template tag that leaves out values which are null or undefined. */
export function told(words: TemplateStringsArray, ...values: unknown[]): string {
  return String.raw({ raw: words }, ...values.map((value) => value ?? ''));
}
