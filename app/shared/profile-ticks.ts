import type { AlertInput } from '@ionic/angular';

/** Shows in an alert which parts of a profile are there; the user can't change the ticks. */
export function ticks(parts: [label: string, present: unknown][]): AlertInput[] {
  return parts.map(([label, present]) => ({ type: 'checkbox', label, checked: !!present, disabled: true }));
}
