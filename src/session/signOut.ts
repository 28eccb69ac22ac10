import type { QueryClient } from '@tanstack/react-query';
import { delay } from '../core/async';
import { purgeDirectory } from '../core/files';
import { clearCurrentLocalFcmTokenHash } from '../core/legacyStore';
import { logger } from '../core/logger';
import { clearMMKVUserData, dropUnsentOfOthers } from '../core/MMKVStorage';
import { appConfig } from '../core/stores/appConfig';
import { purgeVideoCache } from '../media/videoCache';
import * as auth from '../native/auth';
import { removeAllReminders } from '../native/dailyReminderModule';
import { purgeTemporaryMedia } from '../native/files';
import { resetCameraThemeAtom } from '../ui/cameraThemes';
import { endPushes } from './pushToken';
import { clearStorageCleanedFlag } from './storageCleanup';

const PATIENCE_MS = 3000;

interface Clearing {
  queryClient: QueryClient;
  clearWidget(): Promise<void>;
  clearGroupsDatabase(): Promise<void>;
}

/** Signs out on the server and here. What is left on the phone goes once the session has ended. */
export async function signOut(clearing: Clearing): Promise<void> {
  // Kept on the phone, so that an app that dies from here on still clears everything when it starts again.
  appConfig.setIsLeaving(true);
  const clearGroups = clearing
    .clearGroupsDatabase()
    .catch((cause) => logger.error(new Error('Failed to clear groups database on sign-out', { cause })));
  // The server only takes the token back from its owner, so this can't wait until they are gone; but
  // nobody should have to stay signed in because the server doesn't answer.
  await Promise.race([Promise.all([endPushes(), clearGroups]), delay(PATIENCE_MS)]);
  // The server can have been first, as it is for whoever deletes their account.
  if (!auth.getCurrentUser()) return forgetUser(clearing);
  try {
    await auth.signOut();
  } catch (error) {
    appConfig.setIsLeaving(false);
    throw error;
  }
}

/** What was left unsent waits for its owner, and goes when it is somebody else who signs in. */
export function welcomeUser(uid: string) {
  appConfig.setIsLeaving(false);
  dropUnsentOfOthers(uid);
}

/**
 * Removes all that the former user left on the phone. When the server ended the session, as it does after a change
 * of password, they didn't ask for that: what they left unsent stays, out of sight.
 */
export function forgetUser({ queryClient, clearWidget, clearGroupsDatabase }: Clearing) {
  const keepsUnsent = !appConfig.getIsLeaving();
  const steps = {
    'remove the reminders': removeAllReminders,
    'forget the push token': clearCurrentLocalFcmTokenHash,
    'clear the widget': clearWidget,
    'clear the clean-up mark': clearStorageCleanedFlag,
    'clear the stores': () => clearMMKVUserData({ keepsUnsent }),
    'clear the groups database': clearGroupsDatabase,
    'delete unsent photos': () => (keepsUnsent ? undefined : purgeDirectory('uploads')),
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
