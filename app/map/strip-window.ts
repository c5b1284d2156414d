/** The items that the collapsed strip shows: from the chosen one on, but never fewer than fit while there are more. */
export function stripWindow<Item extends { key: string }>(
  items: readonly Item[],
  chosen: string | undefined,
  size: number,
): Item[] {
  const place = items.findIndex(({ key }) => key === chosen);
  const start = Math.max(0, Math.min(place, items.length - size));
  return items.slice(start, start + size);
}
