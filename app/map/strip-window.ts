/**
 * The items that the collapsed strip shows: the chosen one and those after it. At the end of the list, earlier items
 * fill the rest of the strip.
 */
export function stripWindow<Item extends { key: string }>(
  items: readonly Item[],
  chosen: string | undefined,
  size: number,
): Item[] {
  const place = items.findIndex(({ key }) => key === chosen);
  const start = Math.max(0, Math.min(place, items.length - size));
  return items.slice(start, start + size);
}
