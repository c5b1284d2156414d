import { mobileDigits } from '../../rules/typed';

/** The mobile number that stands in a field. Without `maxlength`, which would cut a pasted one before it is read. */
export function typedNumber(field: HTMLInputElement | HTMLIonInputElement): string {
  const number = mobileDigits(String(field.value ?? ''));
  if (field.value !== number) field.value = number;
  return number;
}
