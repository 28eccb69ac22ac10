import { useSyncExternalStore } from 'react';
import { getLocales } from '../native/locales';
import { onAppStateChange } from './useAppState';

const getLanguageTag = () => getLocales()[0]?.languageTag;

/** The device's language with its region, such as "en-US". People change it outside the app. */
export const useLanguageTag = () => useSyncExternalStore(onAppStateChange, getLanguageTag);
