/** What an earlier page has kept as JSON; nothing where that can't be read any more. */
export function readStored<T>(key: string): T | null {
  try {
    return JSON.parse(localStorage.getItem(key) ?? 'null');
  } catch {
    return null;
  }
}

/** Keeps a value as JSON for later pages; null removes it. A full browser forgets it, and the phone goes on. */
export function writeStored(key: string, value: unknown) {
  try {
    if (value === null) localStorage.removeItem(key);
    else localStorage.setItem(key, JSON.stringify(value));
  } catch (error) {
    console.warn(`This browser has no room for "${key}": it is lost when the page is closed.`, error);
  }
}
