/** What has to hold, what is said when it doesn't, and the field that it is about: the element with `field="…"`. */
export type Check = [holds: boolean, otherwise: string, field?: string];

interface Speaker {
  presentToast(message: string): void;
  showField(name: string, isMended: () => boolean, words: string): void;
}

/**
 * Whether all checks hold. The first that doesn't speaks, if it has words, and leads the user to its field, which stays
 * marked until it does. So the checks are made anew, from what the form holds by then.
 */
export function passes(scrpt: Speaker, checks: () => readonly Check[]): boolean {
  const failure = checks().find(([holds]) => !holds);
  if (!failure) return true;
  const [, words, field] = failure;
  if (words) scrpt.presentToast(words);
  const isSame = ([holds, otherwise, name]: Check) => !holds && otherwise === words && name === field;
  if (field) scrpt.showField(field, () => !checks().some(isSame), words);
  return false;
}
