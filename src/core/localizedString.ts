import { z } from 'zod';
import { getLocales } from '../native/locales';

/** Texts by language code; English is always there. */
export const LocalizedStringSchema = z.object({ en: z.string() }).catchall(z.string());
export type LocalizedString = z.output<typeof LocalizedStringSchema>;

export const StringOrLocalizedStringSchema = z.union([z.string(), LocalizedStringSchema]);
export type StringOrLocalizedString = z.output<typeof StringOrLocalizedStringSchema>;

/** The text for `language`, by default the device's; else the English one. */
export function localizeString(
  value: string | Record<string, string>,
  language = getLocales()[0]?.languageCode ?? 'en',
): string | null {
  return typeof value === 'string' ? value : (value[language] ?? value.en ?? null);
}
