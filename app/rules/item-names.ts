interface Named {
  items: string;
  /** The name in another language. */
  itemslng: string | null;
}

/** The name as the page shows it. */
export function nameOf({ items, itemslng }: Named): string {
  return [items, itemslng].filter(Boolean).join(' / ');
}

/** Whether what the user typed stands in the name. */
export function isNamed(row: Named, words: string): boolean {
  return searchable(nameOf(row)).includes(searchable(words.trim()));
}

/** In small letters, and with each sign made of its parts: keyboards write "ড়" as one sign or as two. */
export function searchable(text: string): string {
  return text.normalize('NFD').toLowerCase();
}
