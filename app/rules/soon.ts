/** What a call gives, unless it takes longer than that many milliseconds: then nobody waits for it any more. */
export function soon<Result>(call: Promise<Result>, patience: number): Promise<Result | undefined> {
  return Promise.race([call, new Promise<undefined>((resolve) => setTimeout(resolve, patience))]);
}
