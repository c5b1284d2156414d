/** The result of a call, or undefined if it takes longer than this many milliseconds. The call itself goes on. */
export function withTimeout<Result>(call: Promise<Result>, timeout: number): Promise<Result | undefined> {
  return Promise.race([call, new Promise<undefined>((resolve) => setTimeout(resolve, timeout))]);
}
