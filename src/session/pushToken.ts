import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import {
  clearCurrentLocalFcmTokenHash,
  getCurrentLocalFcmTokenHash,
  hasLoggedNotificationStatusAnalyticsEvent,
  setCurrentLocalFcmTokenHash,
  setHasLoggedNotificationStatusAnalyticsEvent,
} from '../core/legacyStore';
import { logger } from '../core/logger';
import { serverFunction } from '../core/serverFunction';
import { getCurrentUser } from '../native/auth';
import { getInstallationId, getToken } from '../native/messaging';
import { logNotificationsPermissionsStatus } from '../telemetry/events/account';
import * as contract from './contract';

const sendToken = serverFunction('setNotificationToken', contract.setNotificationToken);

async function readInstallationId() {
  try {
    return await getInstallationId();
  } catch (cause) {
    logger.error(new Error('Error getting installation id', { cause }));
    return '';
  }
}

/** Tells the server where to send pushes; null stops them. Gives whether the server accepted it. */
export async function setNotificationToken(token: string | null): Promise<boolean> {
  // From here on the server may have no token any more. A hash that stayed would keep the same token
  // from being sent again, and nobody would notice that pushes don't come.
  if (!token) await clearCurrentLocalFcmTokenHash();
  try {
    await sendToken({ notification_token: token, installation_id: await readInstallationId() });
    return true;
  } catch (cause) {
    logger.error(new Error(`Failed to ${token ? 'set' : 'clear'} notification token`, { cause }));
    return false;
  }
}

/** Sends the token even if the server has it. */
export async function forceSendCurrentNotificationToken(): Promise<boolean> {
  try {
    return await setNotificationToken(await getToken());
  } catch (cause) {
    logger.error(new Error('Failed to force send notification token', { cause }));
    return false;
  }
}

/** Sends the token unless it is the one that the server accepted last. */
export async function saveCurrentUserNotificationToken(uid: string, token: string): Promise<void> {
  const alreadyLogged = await hasLoggedNotificationStatusAnalyticsEvent(uid);
  let hash: string;
  try {
    hash = await digestStringAsync(CryptoDigestAlgorithm.SHA256, token);
  } catch {
    logNotificationPermissionStatusIfNeeded(false, alreadyLogged, uid);
    return;
  }
  if (hash === (await getCurrentLocalFcmTokenHash())) return;
  logNotificationPermissionStatusIfNeeded(true, alreadyLogged, uid);
  const isAccepted = await setNotificationToken(token);
  // An answer that comes after a sign-out must not keep the next user's phone from sending its token.
  if (isAccepted && getCurrentUser()?.uid === uid) await setCurrentLocalFcmTokenHash(hash);
}

/** Reports once for each user whether pushes reach them. */
export function logNotificationPermissionStatusIfNeeded(
  granted: boolean,
  alreadyLogged: boolean,
  uid: string,
) {
  if (alreadyLogged) return;
  logNotificationsPermissionsStatus(granted);
  setHasLoggedNotificationStatusAnalyticsEvent(uid);
}
