/** What has to hold, and what is said when it doesn't. */
export type Check = [holds: boolean, otherwise: string];

/** Whether all checks hold. The first that doesn't speaks, if it has words. */
export function passes(scrpt: { presentToast(message: string): void }, checks: readonly Check[]): boolean {
  const failure = checks.find(([holds]) => !holds);
  if (failure?.[1]) scrpt.presentToast(failure[1]);
  return !failure;
}
