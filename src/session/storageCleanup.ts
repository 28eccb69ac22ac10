/*
 * Runs the legacy clean-up when the marker in shared storage differs from the current version,
 * then stores that version, so that later calls return early until the marker is cleared.
 */
import { cleanDeprecatedKeys } from '../core/legacyStore';
import { captureException } from '../native/sentry';
import { sharedStorage } from '../native/sharedStorage';
import { logCleanedStorage } from '../telemetry/events/app';

const MARKER = 'asyncStorageCleanedVersion';
const VERSION = '2';

/** Removes what earlier versions left behind, once for each sign-in. */
export async function cleanDeprecatedStorageKeys(uid: string): Promise<void> {
  if ((await sharedStorage.get(MARKER, '')) === VERSION) return;
  const errors = await cleanDeprecatedKeys(uid);
  // Failures are reported but don't hold back the marker.
  for (const cause of errors) {
    captureException(new Error('Failed cleaning deprecated storage key', { cause }));
  }
  await sharedStorage.set(MARKER, VERSION);
  logCleanedStorage(errors.length === 0);
}

export const clearStorageCleanedFlag = () => sharedStorage.clear(MARKER);
