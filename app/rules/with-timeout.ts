/** What a call gives, unless it takes longer than that many milliseconds: then nobody waits for it any more. */
export function withTimeout<Result>(call: Promise<Result>, timeout: number): Promise<Result | undefined> {
  return Promise.race([call, new Promise<undefined>((resolve) => setTimeout(resolve, timeout))]);
}
