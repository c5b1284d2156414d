import { mobileDigits } from '../../rules/typed';

type Field = HTMLInputElement | HTMLIonInputElement;

/** Gives the mobile number in a field, and shows it there without blanks or the country's code. */
export function typedMobile(field: Field): string {
  return put(field, mobileDigits(textIn(field)));
}

/**
 * Gives the one-time password in a field, and removes everything else there: its blanks and hyphens, because copied
 * codes come in groups, or the text around six digits, because some users paste the whole message.
 */
export function typedCode(field: Field, former?: string, limit?: number): string {
  const text = textIn(field);
  const [code] = /\b\d{6}\b/.exec(text) ?? [text.replace(/[\s\p{Cf}-]/gu, '')];
  return put(field, code, former, limit);
}

export function textIn({ value }: Field): string {
  return String(value ?? '');
}

/**
 * Writes the corrected text into its field, and gives it. If it is longer than the limit, the `former` text stays; a
 * former text that was too long itself can still be shortened. `maxlength` isn't used, because it would cut a pasted
 * text before it is corrected.
 */
export function put(field: Field, text: string, former = '', limit = Infinity): string {
  const kept = text.length > Math.max(limit, former.length) ? former : text;
  if (field.value !== kept) {
    const input = field.querySelector('input') ?? (field as HTMLInputElement);
    const behind = input.value.length - input.selectionEnd!;
    field.value = kept;
    // Otherwise, the cursor would jump to the end. A field that the phone fills in has no focus, so no cursor.
    if (input.matches(':focus')) input.setSelectionRange(kept.length - behind, kept.length - behind);
  }
  return kept;
}
