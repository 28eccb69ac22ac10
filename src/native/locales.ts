import { getLocales as getDeviceLocales, type Locale } from 'expo-localization';

export type { Locale };

/** The user's locales, first choice first. Indonesian is "in", as the string tables name it. */
export function getLocales(): Locale[] {
  return getDeviceLocales().map((locale) =>
    locale.languageCode === 'id'
      ? { ...locale, languageCode: 'in', languageTag: locale.languageTag.replace(/^id/, 'in') }
      : locale,
  );
}
