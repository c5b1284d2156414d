/** The rows of a list as the server sends it: a row that is null lacks its record, and there may be no list at all. */
export function listed<Row>(list: readonly (Row | null)[] | null | undefined): Row[] {
  if (list === null || list === undefined) return [];
  if (!Array.isArray(list)) throw new TypeError('The server sent something else in place of a list');
  return list.filter((row) => row !== null);
}
