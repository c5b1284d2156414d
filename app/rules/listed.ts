/** The rows of a list as the server sends it: a row that is null lacks its record. Nothing when there is no list. */
export function listed<Row>(list: readonly (Row | null)[] | null | undefined): Row[] | undefined {
  if (list === null || list === undefined) return undefined;
  if (!Array.isArray(list)) throw new TypeError('The server sent something else in place of a list');
  return list.filter((row) => row !== null);
}
