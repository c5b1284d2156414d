/**
 * A validation rule of a form: a condition, the message if it doesn't hold, and the field that the message is about,
 * which is the element with `field="…"`.
 */
export type Check = [holds: boolean, otherwise: string, field?: string];

interface Speaker {
  presentToast(message: string): void;
  showField(name: string, isMended: () => boolean, words: string): void;
}

/**
 * True if all checks hold. Otherwise shows the message of the first that fails, and leads the user to its field. The
 * field stays marked until this check holds, so `checks` runs again after each change of the form.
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
