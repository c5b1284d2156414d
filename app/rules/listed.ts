/** The rows of a list that the server may have none of. */
export function listed<Row>(list: readonly Row[] | null | undefined): Row[] {
  if (list === null || list === undefined) return [];
  if (!Array.isArray(list)) throw new TypeError('The server sent something else in place of a list');
  return list;
}

/** A reply without what is null in it: members that it lacks, and rows whose records are gone. */
export function withoutGaps<Reply extends object>(reply: Reply): Reply {
  const members = Object.entries(reply).filter(([, value]) => value !== null);
  return Object.fromEntries(members.map(([name, value]) => [name, withoutEmptyRows(value)])) as Reply;
}

function withoutEmptyRows(value: unknown): unknown {
  if (!Array.isArray(value)) return value;
  // What stands beside another list has its meaning by its place.
  return value.some(Array.isArray) ? value.map(withoutEmptyRows) : value.filter((row) => row !== null);
}
