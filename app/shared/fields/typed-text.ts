import { mobileDigits } from '../../rules/typed';

type Field = HTMLInputElement | HTMLIonInputElement;

/** The mobile number that stands in a field. */
export function typedMobile(field: Field): string {
  return put(field, mobileDigits(textIn(field)));
}

/** The one-time password that stands in a field. Where it is copied or read aloud, it comes in groups. */
export function typedCode(field: Field, former?: string, limit?: number): string {
  return put(field, textIn(field).replace(/[\s\p{Cf}-]/gu, ''), former, limit);
}

export function textIn({ value }: Field): string {
  return String(value ?? '');
}

/**
 * Puts right what was typed or pasted. Beyond the limit the `former` text stays; one that was too long itself can be shortened.
 * `maxlength` would cut a pasted text before it is read.
 */
export function put(field: Field, text: string, former = '', limit = Infinity): string {
  const kept = text.length > Math.max(limit, former.length) ? former : text;
  if (field.value !== kept) {
    const input = field.querySelector('input') ?? (field as HTMLInputElement);
    const behind = input.value.length - input.selectionEnd!;
    field.value = kept;
    // Else the cursor would jump to the end. What is filled in by the phone has none.
    if (input.matches(':focus')) input.setSelectionRange(kept.length - behind, kept.length - behind);
  }
  return kept;
}
