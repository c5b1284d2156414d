interface Named {
  items: string;
  /** The name in another language. */
  itemslng: string | null;
}

/** The name as the page shows it. */
export function nameOf({ items, itemslng }: Named): string {
  return [items, itemslng].filter(Boolean).join(' / ');
}

/** Whether what the user typed stands in the name, in small letters or capitals. */
export function isNamed(row: Named, words: string): boolean {
  return nameOf(row).toLowerCase().includes(words.trim().toLowerCase());
}
