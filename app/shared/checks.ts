/** What has to hold, and what is said when it doesn't. */
export type Check = [holds: boolean, otherwise: string];

/** The first thing that is wrong; nothing when all checks hold. */
export function firstFailure(checks: Check[]): string | undefined {
  return checks.find(([holds]) => !holds)?.[1];
}
