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
    unkept.set(key, text);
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

/** Stores the draft of a page until the app is closed, so that the page has it when the browser loads it again. */
export function storeDraft(name: string, draft: object): void {
  // If the new draft can't be stored, the old one must not come back.
  removeDraft(name);
  try {
    sessionStorage.setItem(draftPrefix + name, JSON.stringify(draft));
  } catch {
    // The page starts without a draft.
  }
}

export function readDraft(name: string): unknown {
  try {
    return JSON.parse(sessionStorage.getItem(draftPrefix + name) ?? 'null');
  } catch {
    return null;
  }
}

export function removeDraft(name: string): void {
  try {
    sessionStorage.removeItem(draftPrefix + name);
  } catch {
    // Nothing is kept there.
  }
}

export function removeAllDrafts(): void {
  try {
    const keys = Object.keys(sessionStorage).filter((key) => key.startsWith(draftPrefix));
    for (const key of keys) sessionStorage.removeItem(key);
  } catch {
    // Nothing is kept there.
  }
}
