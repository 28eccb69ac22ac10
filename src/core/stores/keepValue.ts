import type { MMKV } from 'react-native-mmkv';
import { logger } from '../logger';

let isKnownToBeFull = false;

/** Writes what the app can go on without. On a full phone it is missing at the next start, and nothing fails. */
export function keepValue(store: MMKV, key: string, value: boolean | number | string) {
  try {
    store.set(key, value);
  } catch (cause) {
    // One report says it all: from now on nearly every write fails.
    if (!isKnownToBeFull) logger.error(new Error(`This phone has no room to keep "${key}".`, { cause }));
    isKnownToBeFull = true;
  }
}
