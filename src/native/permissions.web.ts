import { phone } from './browser/phone';
import type { PermissionName, PermissionState, PhotoPermission } from './deviceTypes';

export type { PermissionName, PermissionState, PhotoPermission } from './deviceTypes';

/** Reads a permission without asking the user. */
export async function getPermission(name: PermissionName): Promise<PermissionState> {
  const permission = phone.permissions[name];
  return {
    status: permission === 'blocked' ? 'denied' : permission,
    granted: permission === 'granted',
    canAskAgain: permission !== 'blocked',
  };
}

/** Known at once, so that the first drawing can show the camera. */
export const isCameraGranted = () => phone.permissions.camera === 'granted';

function ask(name: PermissionName | PhotoPermission) {
  const permission = phone.permissions[name];
  if (permission === 'granted' || permission === 'blocked') return;
  // Like the phone: who says no twice is not asked a third time.
  const refusal = permission === 'denied' ? 'blocked' : 'denied';
  phone.permissions[name] = phone.userAllows ? 'granted' : refusal;
}

/** Asks the user, if the system still lets the app ask. */
export async function requestPermission(name: PermissionName): Promise<PermissionState> {
  ask(name);
  return getPermission(name);
}

export const hasPhotoPermission = async (name: PhotoPermission) => phone.permissions[name] === 'granted';

/** Asks for several at once; the answers are in the order of the names. */
export async function requestPhotoPermissions(
  names: PhotoPermission[],
): Promise<('granted' | 'denied' | 'never_ask_again')[]> {
  return names.map((name) => {
    ask(name);
    const permission = phone.permissions[name];
    if (permission === 'granted') return 'granted';
    return permission === 'blocked' ? 'never_ask_again' : 'denied';
  });
}
