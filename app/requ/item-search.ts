interface Named {
  items: string;
  /** The name in another language. */
  itemslng: string | null;
}

/** Latin letters search the names; anything else is taken for another language and searched as typed. */
export function isItem({ items, itemslng }: Named, words: string): boolean {
  if (/^[a-z]+$/i.test(words)) return items.toLowerCase().includes(words.toLowerCase());
  return !!itemslng?.includes(words);
}

/** Services are searched by both names, in small letters or capitals. */
export function isService({ items, itemslng }: Named, words: string): boolean {
  return [items, itemslng ?? ''].some((name) => name.toLowerCase().includes(words.toLowerCase()));
}
