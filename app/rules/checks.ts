/** What has to hold, what is said when it doesn't, and the field that it is about: the element with `field="…"`. */
export type Check = [holds: boolean, otherwise: string, field?: string];

interface Speaker {
  presentToast(message: string): void;
  showField(name: string): void;
}

/** Whether all checks hold. The first that doesn't speaks, if it has words, and leads the user to its field. */
export function passes(scrpt: Speaker, checks: readonly Check[]): boolean {
  const failure = checks.find(([holds]) => !holds);
  if (!failure) return true;
  const [, words, field] = failure;
  if (words) scrpt.presentToast(words);
  if (field) scrpt.showField(field);
  return false;
}
