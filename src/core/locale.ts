import { getLocales } from '../native/locales';
import { useAppState } from './useAppState';

/** The device's language with its region, such as "en-US". */
export function useLanguageTag(): string | undefined {
  // People change the language outside the app, so it is read again when they come back.
  useAppState();
  return getLocales()[0]?.languageTag;
}
