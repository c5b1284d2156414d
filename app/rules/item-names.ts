interface Named {
  items: string;
  /** The name in another language. */
  itemslng: string | null;
}

/** The name as the page shows it. */
export function nameOf({ items, itemslng }: Named): string {
  return [items, itemslng].filter(Boolean).join(' / ');
}

/** True if the name contains what the user typed. */
export function isNamed(row: Named, words: string): boolean {
  return searchable(nameOf(row)).includes(searchable(words.trim()));
}

/**
 * Prepares a text for a search: in lower case, and with each letter split into its parts, because keyboards write "ড়"
 * as one character or as two.
 */
export function searchable(text: string): string {
  return text.normalize('NFD').toLowerCase();
}
