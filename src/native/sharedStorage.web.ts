import { tellParentPage } from './browser/parentPage';

export const hasWidget = true;

const PREFIX = 'widget.';

function write(key: string, value: string | null) {
  if (value === null) localStorage.removeItem(PREFIX + key);
  else localStorage.setItem(PREFIX + key, value);
  tellParentPage('sharedStorage', { key, value });
}

/** What the home-screen widget reads. The start page draws the widget from what it is told here. */
export const sharedStorage = {
  get: async (key: string, fallback: string) => localStorage.getItem(PREFIX + key) ?? fallback,
  set: async (key: string, value: string) => write(key, value),
  clear: async (key: string) => write(key, null),
  getBoolean: async (key: string, fallback: boolean) =>
    (localStorage.getItem(PREFIX + key) ?? String(fallback)) === 'true',
  setBoolean: async (key: string, value: boolean) => write(key, String(value)),
};

// A start page that is opened again has missed the earlier changes.
for (const key of Object.keys(localStorage)) {
  if (key.startsWith(PREFIX)) {
    tellParentPage('sharedStorage', { key: key.slice(PREFIX.length), value: localStorage.getItem(key) });
  }
}
