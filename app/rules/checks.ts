/** What has to hold, what is said when it doesn't, and on long forms the label of the field that it is about. */
export type Check = [holds: boolean, otherwise: string, label?: string];

/** Whether all checks hold. The first that doesn't speaks, if it has words. */
export function passes(scrpt: { presentToast(message: string): void }, checks: readonly Check[]): boolean {
  const failure = checks.find(([holds]) => !holds);
  if (failure?.[1]) scrpt.presentToast(failure[1]);
  return !failure;
}
