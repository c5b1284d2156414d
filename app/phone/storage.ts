/** What the phone won't keep, because its storage is full or switched off, lasts as long as the app runs. */
const unkept = new Map<string, string>();

/** Gives nothing for what can't be read. */
export function read(key: string): unknown {
  try {
    return JSON.parse(unkept.get(key) ?? localStorage.getItem(key) ?? 'null');
  } catch {
    return null;
  }
}

export function write(key: string, value: unknown): void {
  const text = JSON.stringify(value);
  // An older value must not come back in place of one that isn't kept.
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

/** Leaves a value under this name for the page that takes the place of this one, or none. It is gone when the app is closed. */
export function leaveBehind(name: string, value?: object): void {
  try {
    sessionStorage.removeItem(left + name);
    if (value) sessionStorage.setItem(left + name, JSON.stringify(value));
  } catch {
    // The next page begins anew.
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
