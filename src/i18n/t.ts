import { logger } from '../core/logger';
import { getLocales } from '../native/locales';
import { en } from './en';
import type { Placeholders, TextKey, Translation } from './textTypes';
import { translations } from './translations';

type Values<Key extends TextKey> = { readonly [Name in Placeholders<Key>]: string | number };

let language = 'en';
let texts: Translation = en;

/**
 * Chooses the language of this run: the device's first one. Await it before the first screen is drawn,
 * so that no English text flashes by; from then on the language stays.
 */
export async function loadLanguage(): Promise<void> {
  language = getLocales()[0]?.languageCode ?? 'en';
  try {
    texts = (await translations[language]?.()) ?? en;
  } catch (error) {
    logger.warn(`No texts in "${language}", so they are shown in English: ${error}`);
  }
}

/** The device's language, also when the app has no texts in it: dates and numbers follow it anyway. */
export function currentLanguage(): string {
  return language;
}

/**
 * The text for a key in the user's language, with its `{{placeholders}}` filled.
 * Call it while drawing: a text looked up when a module loads stays English.
 */
export function t<Key extends TextKey>(
  key: Key,
  // A key that isn't in the table yet should be what the compiler complains about, not its values.
  ...[values]: [Placeholders<Key>] extends [never]
    ? []
    : TextKey extends Key
      ? [values?: Values<Key>]
      : [values: Values<Key>]
): string;
export function t(key: TextKey, values: Readonly<Record<string, string | number>> = {}): string {
  // An empty text is a text: only a missing one is shown in English.
  const entry = texts[key] ?? en[key];
  const text = typeof entry === 'string' ? entry : entry[values.count === 1 ? 'one' : 'other'];
  // In one pass, so that braces in a value, such as a message someone wrote, stay as they are.
  return text.replace(/\{\{(\w+)\}\}/g, (placeholder, name) => String(values[name] ?? placeholder));
}
