import type { AlertInput } from '@ionic/angular';

/** The alert that shows which details of a profile are there and which are missing; nothing when all are there. */
export function missingDetails(
  details: [label: string, value: string | null | undefined][],
): { message: string; inputs: AlertInput[] } | undefined {
  if (details.every(([, value]) => value)) return undefined;
  return {
    message: 'To Apply, Please Update Your Profile with below Details!!',
    inputs: details.map(([label, value]) => ({ type: 'checkbox', label, checked: !!value, disabled: true })),
  };
}
