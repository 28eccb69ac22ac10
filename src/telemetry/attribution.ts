/*
 * Starts AppsFlyer when the build has a key for it, and passes events on to it.
 */
import { buildConfig } from '../core/buildConfig';
import { logger } from '../core/logger';
import * as appsFlyer from '../native/appsFlyer';
import { guardedSend } from './guardedSend';
import { appsflyerSharingFilterPartners } from './remoteValues';

export async function initAppsFlyer() {
  const { devKey } = buildConfig.appsFlyer;
  if (!devKey) {
    logger.warn('AppsFlyer devKey missing from app config; skipping init');
    return;
  }
  try {
    // The filter has to stand before the start: from then on the service shares what it gets.
    appsFlyer.setSharingFilterForPartners(appsflyerSharingFilterPartners());
    // Awaited inside the try, so a rejected start is caught like a thrown error and the caller's
    // promise still resolves.
    await appsFlyer.start({ devKey });
  } catch (error) {
    logger.error(new Error('AppsFlyer init failed', { cause: error }));
  }
}

/**
 * The call is handed over as a function, so guardedSend is the one to run it.
 */
export function logAppsFlyerEvent(name: string, params: Record<string, unknown> = {}) {
  guardedSend('AppsFlyer', `AppsFlyer logEvent "${name}" failed`, () => appsFlyer.logEvent(name, params));
}
