/** The items that the collapsed strip shows: from the chosen one on, but never fewer than fit while there are more. */
export function stripWindow<Item>(items: readonly Item[], chosen: number, size: number): Item[] {
  const start = Math.max(0, Math.min(chosen, items.length - size));
  return items.slice(start, start + size);
}
