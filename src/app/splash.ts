import { isCatchUpColdStartLaunch } from '../catchup/launch/widgetLaunch';
import { delay } from '../core/async';
import { logger } from '../core/logger';
import { fetchRemoteConfigPromise } from '../core/remoteConfig/service';
import { endTrace, endTraceOnFlag, startTrace } from '../core/traces';
import type { NotificationReadiness } from '../home/notifications/NotificationProvider';
import { hideSplash } from '../native/splash';
import { logSplashScreenHidden } from '../telemetry/events/app';
import { initialURLPromise } from './initialURL';

const MAX_FETCH_WAIT_MS = 2000;

/** What the first screen waits for; each is missing until it is known. */
interface Readiness {
  loggedIn?: boolean;
  notification?: NotificationReadiness;
  isNavigatorReady?: boolean;
}

const known: Readiness = {};

/**
 * Hides the splash screen with the last of the news. They stay out of React's state: it would draw the whole
 * app again for each, before anybody sees it.
 */
export function reportReadiness(news: Readiness) {
  Object.assign(known, news);
  const { loggedIn, notification, isNavigatorReady } = known;
  if (loggedIn === undefined || notification === undefined || !isNavigatorReady) return;
  showFirstScreen(loggedIn, notification).catch(logger.error);
}

async function showFirstScreen(loggedIn: boolean, notification: NotificationReadiness) {
  if (loggedIn) {
    // These two show another screen first and hide the splash screen once it is there.
    if (notification === 'initial_notification') return;
    if (isCatchUpColdStartLaunch(await initialURLPromise)) return;
  } else {
    startTrace('fetch_remote_config');
    // What the login offers depends on remote values, but nobody should wait long for them.
    await Promise.race([fetchRemoteConfigPromise, delay(MAX_FETCH_WAIT_MS)]);
    endTrace('fetch_remote_config');
  }
  await hideSplash();
  endTrace('app_startup');
  endTraceOnFlag('app_startup_', 1);
  logSplashScreenHidden();
}
