import { logger } from '../../core/logger';
import { getApiLevel } from '../../native/device';
import { hasPhotoPermission, type PhotoPermission, requestPhotoPermissions } from '../../native/permissions';

/**
 * How much of the phone's photo library the app may read: "partial" is only what the user picked for it, and
 * "unknown" that nobody could tell.
 */
export type PermissionAccessLevel = 'unknown' | 'full' | 'partial' | 'denied';

function getRelevantPermissions(): PhotoPermission[] {
  const apiLevel = getApiLevel() ?? 0;
  if (apiLevel >= 34) return ['READ_MEDIA_IMAGES', 'READ_MEDIA_VISUAL_USER_SELECTED'];
  return [apiLevel === 33 ? 'READ_MEDIA_IMAGES' : 'READ_EXTERNAL_STORAGE'];
}

function getLevel(granted: readonly PhotoPermission[]): PermissionAccessLevel {
  if (granted.some((name) => name !== 'READ_MEDIA_VISUAL_USER_SELECTED')) return 'full';
  return granted.length > 0 ? 'partial' : 'denied';
}

/** Reads the access to the photo library without asking the user. */
export async function checkMediaPermissions(): Promise<PermissionAccessLevel> {
  try {
    const names = getRelevantPermissions();
    const answers = await Promise.all(names.map(hasPhotoPermission));
    return getLevel(names.filter((_, index) => answers[index]));
  } catch (cause) {
    logger.error(new Error('Error checking media permission', { cause }));
    return 'unknown';
  }
}

/** Asks the user for the photo library, if the system still lets the app ask. */
export async function requestMediaPermissions(): Promise<{
  level: PermissionAccessLevel;
  /** False when the system will no longer show its question. */
  canAskAgain: boolean;
}> {
  try {
    const names = getRelevantPermissions();
    const answers = await requestPhotoPermissions(names);
    if (answers.includes('never_ask_again')) return { level: 'denied', canAskAgain: false };
    return { level: getLevel(names.filter((_, index) => answers[index] === 'granted')), canAskAgain: true };
  } catch (cause) {
    logger.error(new Error('Error requesting media permission', { cause }));
    return { level: 'unknown', canAskAgain: true };
  }
}
