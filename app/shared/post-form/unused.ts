/** Members of a record that a form leaves as they are: some empty, some "0". */
export function unused<Empty extends string, Zero extends string>(
  empty: readonly Empty[],
  zero: readonly Zero[],
): Record<Empty, ''> & Record<Zero, '0'> {
  const members = [...empty.map((name) => [name, '']), ...zero.map((name) => [name, '0'])];
  return Object.fromEntries(members) as Record<Empty, ''> & Record<Zero, '0'>;
}
