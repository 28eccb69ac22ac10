import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';
import { isRefusal } from '../core/ensureDone';
import { keepTrying } from '../core/keepTrying';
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
import { createQueue } from '../native/createQueue';
import { deleteToken, getInstallationId, getToken } from '../native/messaging';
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

const tellServer = async (token: string | null) =>
  sendToken({ notification_token: token, installation_id: await readInstallationId() });

/** Tells the server where to send pushes; null stops them. Gives whether the server accepted it. */
export async function setNotificationToken(token: string | null): Promise<boolean> {
  // From here on the server may have no token any more. A hash that stayed would keep the same token
  // from being sent again, and nobody would notice that pushes don't come.
  if (!token) await clearCurrentLocalFcmTokenHash();
  try {
    await tellServer(token);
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

/** Sends the token unless it is the one that the server accepted last. Fails when the server doesn't answer. */
async function saveCurrentUserNotificationToken(uid: string, token: string, signal: AbortSignal) {
  const alreadyLogged = await hasLoggedNotificationStatusAnalyticsEvent(uid);
  let hash: string;
  try {
    hash = await digestStringAsync(CryptoDigestAlgorithm.SHA256, token);
  } catch {
    logNotificationPermissionStatusIfNeeded(false, alreadyLogged, uid);
    return;
  }
  if (hash === (await getCurrentLocalFcmTokenHash()) || signal.aborted) return;
  logNotificationPermissionStatusIfNeeded(true, alreadyLogged, uid);
  await tellServer(token);
  // An answer that comes after a sign-out must not keep the next user's phone from sending its token.
  if (getCurrentUser()?.uid === uid) await setCurrentLocalFcmTokenHash(hash);
}

/**
 * The server knows one token for the phone, whoever is signed in. On a slow line, the end of one person's pushes
 * would otherwise arrive after the next person's token, and take that away.
 */
const inTurn = createQueue();

/** Sends the token until the server has it or says no. `signal` tells that its owner leaves. */
export const registerForPushes = (uid: string, signal: AbortSignal) =>
  keepTrying(
    () =>
      inTurn(async () => {
        if (signal.aborted) return;
        try {
          await saveCurrentUserNotificationToken(uid, await getToken(), signal);
        } catch (cause) {
          if (isRefusal(cause)) return logger.error(new Error('Failed to set notification token', { cause }));
          logger.warn(`The notification token waits to be sent: ${cause}`);
          throw cause;
        }
      }),
    signal,
  );

/** Stops the pushes of whoever is signed in, unless they are gone before it is their turn. */
export function endPushes(): Promise<unknown> {
  const leaver = getCurrentUser()?.uid;
  return inTurn(async () => getCurrentUser()?.uid === leaver && setNotificationToken(null));
}

/** Begins at once, so that nothing more arrives for somebody who has left; the next token is only asked for after. */
export function dropPushToken() {
  const deletion = deleteToken().catch(logger.error);
  inTurn(() => deletion);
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
