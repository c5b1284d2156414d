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

const left = 'left ';

/**
 * Stores a value until the app is closed, for the page that the browser loads in place of this one. Without a value,
 * removes the earlier one.
 */
export function leaveBehind(name: string, value?: object): void {
  try {
    sessionStorage.removeItem(left + name);
    if (value) sessionStorage.setItem(left + name, JSON.stringify(value));
  } catch {
    // The next page starts without the value.
  }
}

export function leftBehind(name: string): unknown {
  try {
    return JSON.parse(sessionStorage.getItem(left + name) ?? 'null');
  } catch {
    return null;
  }
}

export function leaveNothing(): void {
  try {
    const names = Object.keys(sessionStorage).filter((name) => name.startsWith(left));
    for (const name of names) sessionStorage.removeItem(name);
  } catch {
    // Nothing is kept there.
  }
}
