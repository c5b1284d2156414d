/** Values that the phone doesn't store, because its storage is full or off. They last as long as the app runs. */
const unkept = new Map<string, string>();

/** Gives null if there is no value, or if it can't be read. */
export function read(key: string): unknown {
  try {
    return JSON.parse(unkept.get(key) ?? localStorage.getItem(key) ?? 'null');
  } catch {
    return null;
  }
}

export function write(key: string, value: unknown): void {
  const text = JSON.stringify(value);
  // If the new value can't be stored, the old one must not come back at the next start.
  remove(key);
  try {
    localStorage.setItem(key, text);
  } catch {
    // Drafts with photos may have filled the storage.
    if (removeDrafts()) write(key, value);
    else unkept.set(key, text);
  }
}

export function remove(key: string): void {
  unkept.delete(key);
  try {
    localStorage.removeItem(key);
  } catch {
    // Nothing is kept there.
  }
}

/** Whether the value is still there at the next start. */
export function isKept(key: string): boolean {
  return !unkept.has(key);
}

const draftPrefix = 'draft ';
/** How long a draft is kept, in milliseconds. */
const draftAge = 3_600_000;

/**
 * Gives the key for a draft, which is a record with the `moment` when it was stored. Drafts are not in the session
 * storage, because Android's browsers lose that when the phone ends them.
 */
export function draftKey(name: number): string {
  return `${draftPrefix}${name}`;
}

/** Gives the keys of all drafts. The tabs of a browser share them. */
export function draftKeys(): string[] {
  try {
    return Object.keys(localStorage).filter((key) => key.startsWith(draftPrefix));
  } catch {
    return [];
  }
}

export function removeOldDrafts(): void {
  removeDrafts(Date.now() - draftAge);
}

/** Removes all drafts, or those that were stored before a moment. Gives true if there were any. */
export function removeDrafts(before = Infinity): boolean {
  const momentOf = (key: string) => (read(key) as { moment: number } | null)?.moment ?? 0;
  const old = draftKeys().filter((key) => momentOf(key) < before);
  old.forEach(remove);
  return !!old.length;
}
