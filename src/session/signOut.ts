import type { QueryClient } from '@tanstack/react-query';
import { delay } from '../core/async';
import { purgeDirectory } from '../core/files';
import { clearCurrentLocalFcmTokenHash } from '../core/legacyStore';
import { logger } from '../core/logger';
import { clearMMKVUserData } from '../core/MMKVStorage';
import { purgeVideoCache } from '../media/videoCache';
import * as auth from '../native/auth';
import { removeAllReminders } from '../native/dailyReminderModule';
import { purgeTemporaryMedia } from '../native/files';
import { resetCameraThemeAtom } from '../ui/cameraThemes';
import { setNotificationToken } from './pushToken';
import { clearStorageCleanedFlag } from './storageCleanup';

const PATIENCE_MS = 3000;

/** Signs out on the server and here. What is left on the phone goes once the session has ended. */
export async function signOut(clearGroupsDatabase: () => Promise<void>): Promise<void> {
  const clearGroups = clearGroupsDatabase().catch((cause) =>
    logger.error(new Error('Failed to clear groups database on sign-out', { cause })),
  );
  // The server only takes the token back from its owner, so this can't wait until they are gone; but
  // nobody should have to stay signed in because the server doesn't answer.
  await Promise.race([Promise.all([setNotificationToken(null), clearGroups]), delay(PATIENCE_MS)]);
  await auth.signOut();
}

/** Removes all that the former user left on the phone. */
export function forgetUser(queryClient: QueryClient, clearWidget: () => Promise<void>) {
  const steps = {
    'remove the reminders': removeAllReminders,
    'forget the push token': clearCurrentLocalFcmTokenHash,
    'clear the widget': clearWidget,
    'clear the clean-up mark': clearStorageCleanedFlag,
    'clear the stores': clearMMKVUserData,
    'delete unsent photos': () => purgeDirectory('uploads'),
    'delete photos never sent': purgeTemporaryMedia,
    'reset the camera theme': resetCameraThemeAtom,
    'delete cached videos': purgeVideoCache,
    'clear the query cache': () => queryClient.clear(),
  };
  // All begin at once, before the next user can have anything here, and none keeps another from it.
  for (const [name, step] of Object.entries(steps)) {
    (async () => step())().catch((cause) =>
      logger.error(new Error(`Failed to ${name} on sign-out`, { cause })),
    );
  }
}
