import type { Choice } from './choice-field';

export const genders: Choice[] = ['Male', 'Female', 'Transgender'].map((text) => ({ text, value: text }));

export const occupations: Choice[] = [
  { text: 'Employed', value: 'emp' },
  { text: 'Not-Working', value: 'ntwrk' },
  { text: 'Self-Employed', value: 'semp' },
  { text: 'Student', value: 'std' },
];

/** Whether people with this occupation are asked for an organisation. */
export function worksSomewhere(occupation: string | null): boolean {
  return occupation === 'emp' || occupation === 'semp';
}

/** The words for a chosen value. */
export function choiceText(choices: readonly Choice[], value: string | null): string {
  return choices.find((choice) => choice.value === value)?.text ?? '';
}
