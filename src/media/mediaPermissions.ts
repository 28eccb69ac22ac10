import { logger } from '../core/logger';
import { getApiLevel } from '../native/device';
import { hasPhotoPermission, type PhotoPermission, requestPhotoPermissions } from '../native/permissions';

/** How much of the phone's photo library the app may read. */
export const PermissionAccessLevel = {
  /** The question itself failed. */
  UNKNOWN: 'unknown',
  FULL: 'full',
  /** Only the photos that the user has picked for the app. */
  PARTIAL: 'partial',
  DENIED: 'denied',
} as const;
export type PermissionAccessLevel = (typeof PermissionAccessLevel)[keyof typeof PermissionAccessLevel];

const { UNKNOWN, FULL, PARTIAL, DENIED } = PermissionAccessLevel;

/** Never asks the user, and never fails. */
export async function checkMediaPermissions(): Promise<PermissionAccessLevel> {
  try {
    const names = getPermissionNames();
    const answers = await Promise.all(names.map(hasPhotoPermission));
    return getLevel(names.filter((_, index) => answers[index]));
  } catch (cause) {
    logger.error(new Error('Error checking media permission', { cause }));
    return UNKNOWN;
  }
}

/** Asks the user, if the system still lets the app ask. Never fails. */
export async function requestMediaPermissions(): Promise<{
  level: PermissionAccessLevel;
  canAskAgain: boolean;
}> {
  try {
    const names = getPermissionNames();
    const answers = await requestPhotoPermissions(names);
    return {
      level: getLevel(names.filter((_, index) => answers[index] === 'granted')),
      canAskAgain: !answers.includes('never_ask_again'),
    };
  } catch (cause) {
    logger.error(new Error('Error requesting media permission', { cause }));
    return { level: UNKNOWN, canAskAgain: true };
  }
}

function getPermissionNames(): PhotoPermission[] {
  const apiLevel = getApiLevel() ?? 0;
  if (apiLevel >= 34) return ['READ_MEDIA_IMAGES', 'READ_MEDIA_VISUAL_USER_SELECTED'];
  return apiLevel === 33 ? ['READ_MEDIA_IMAGES'] : ['READ_EXTERNAL_STORAGE'];
}

function getLevel(granted: PhotoPermission[]) {
  if (granted.length === 0) return DENIED;
  return granted.every((name) => name === 'READ_MEDIA_VISUAL_USER_SELECTED') ? PARTIAL : FULL;
}
