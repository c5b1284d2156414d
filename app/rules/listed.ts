/** The rows of a list; empty if the server sends null for it. */
export function listed<Row>(list: readonly Row[] | null | undefined): Row[] {
  if (list === null || list === undefined) return [];
  if (!Array.isArray(list)) throw new TypeError('The server sent something else in place of a list');
  return list;
}

/** A reply without null: members without a value are left out, and so are rows whose records are gone. */
export function withoutGaps<Reply extends object>(reply: Reply): Reply {
  const members = Object.entries(reply).filter(([, value]) => value !== null);
  return Object.fromEntries(members.map(([name, value]) => [name, withoutEmptyRows(value)])) as Reply;
}

function withoutEmptyRows(value: unknown): unknown {
  if (!Array.isArray(value)) return value;
  // In a list of lists the position of each entry has a meaning, so null stays there.
  return value.some(Array.isArray) ? value.map(withoutEmptyRows) : value.filter((row) => row !== null);
}
