/** The named members of a record: lists tell less than the server keeps. */
export function pick<Kept, Key extends keyof Kept>(record: Kept, keys: Key[]): Pick<Kept, Key> {
  return Object.fromEntries(keys.map((key) => [key, record[key]])) as Pick<Kept, Key>;
}
