/*
 * Carries events and user data to the analytics services. A route is a list of senders that
 * `event` calls in turn with the same name and parameters; some senders first ask a remote value
 * whether Amplitude may have the event. Calls to Firebase, Amplitude and the analytics module go
 * through `guardedSend` with a text that says what failed. Loading the module also starts
 * Amplitude.
 */
import { buildConfig } from '../core/buildConfig';
import {
  getHelperFlag,
  HELPER_FLAG_COUNT,
  isAmplitudeEventRemotelyEnabled,
} from '../core/remoteConfig/service';
import { thirdPartySdkUrls } from '../core/remoteConfig/structuredValues';
import * as amplitude from '../native/amplitude';
import * as analyticsModule from '../native/analyticsModule';
import * as googleAnalytics from '../native/googleAnalytics';
import { logAppsFlyerEvent } from './attribution';
import { guardedSend } from './guardedSend';
import { androidReadopsAmplitudeLogging } from './remoteValues';

type EventParams = Record<string, unknown>;

/** The services that get an event, in this order. */
export type Route = ((name: string, params: EventParams) => void)[];

/**
 * The routes can name senders defined further down because function declarations are hoisted.
 */
export const both: Route = [logEventToFirebase, logEventToAmplitude];
/** Amplitude gets the event only while the remote list names it. */
export const listed: Route = [logEventToFirebase, logEventToAmplitudeIfEnabled];
export const bothAndAttribution: Route = [...both, logAppsFlyerEvent];
export const listedAndAttribution: Route = [...listed, logAppsFlyerEvent];
export const amplitudeOnly: Route = [logEventToAmplitude];
/**
 * The flag is read at each send, so a change of the remote value applies from the next event on.
 */
export const readOperations: Route = [logReadOperationToAmplitude];

function logEventToFirebase(name: string, params: EventParams) {
  // The native call is handed over as a closure, so that a throw happens inside the guard and the
  // next sender of the route still runs.
  guardedSend('Firebase', `Failed to log event "${name}" to Firebase`, () =>
    googleAnalytics.logEvent(name, params),
  );
}

function logEventToAmplitude(name: string, params: EventParams) {
  guardedSend('Amplitude', `Failed to log event "${name}" to Amplitude`, () =>
    amplitude.logEvent(name, params),
  );
}

function logEventToAmplitudeIfEnabled(name: string, params: EventParams) {
  // An event the list doesn't name is dropped here without a trace; Firebase has its own sender in
  // the route.
  if (isAmplitudeEventRemotelyEnabled(name)) logEventToAmplitude(name, params);
}

function logReadOperationToAmplitude(name: string, params: EventParams) {
  if (androidReadopsAmplitudeLogging()) logEventToAmplitude(name, params);
}

export function setUserPropertyInFirebase(name: string, value: string) {
  guardedSend('Firebase', `Failed to set user property "${name}" in Firebase`, () =>
    googleAnalytics.setUserProperty(name, value),
  );
}

export function identifyInAmplitude(change: amplitude.UserPropertyChange) {
  guardedSend('Amplitude', 'Failed to set user properties in Amplitude', () => amplitude.identify(change));
}

/** Counters are kept in Amplitude alone. */
export function incrementUserProperty(name: string) {
  // Sends a step rather than a total: 'sent_invites_total' becomes { add: { sent_invites_total: 1
  // } }, so the current count needn't be known.
  identifyInAmplitude({ add: { [name]: 1 } });
}

/**
 * Null stands for signing out and is passed on, so that the services drop the previous id.
 */
export function setAnalyticsUserId(uid: string | null) {
  guardedSend('Firebase', 'Failed to set the user id in Firebase', () => googleAnalytics.setUserId(uid));
  guardedSend('Amplitude', 'Failed to set the user id in Amplitude', () => amplitude.setUserId(uid));
  guardedSend('AnalyticsModule', 'Failed to set the user id in AnalyticsModule', () =>
    analyticsModule.setUserId(uid),
  );
  // The property takes a string, so a null id is not written.
  if (uid) setUserPropertyInFirebase('user_uid', uid);
}

/** Until the remote values are fetched, events go to the service's own address. */
export function initAmplitudeServerUrl() {
  const { amplitude_url: url } = thirdPartySdkUrls();
  // Without an address the setting of the SDK is left untouched.
  if (!url) return;
  guardedSend('Amplitude', 'Failed to set the server address of Amplitude', () =>
    amplitude.setServerUrl(url),
  );
}

export function initAmplitudeFlags() {
  // Flags are numbered from 1: a count of 3 gives 1, 2, 3 and the properties `android_flag_1` to
  // `android_flag_3`, sent in one call with the values of this moment.
  const flags = Array.from({ length: HELPER_FLAG_COUNT }, (_, index) => index + 1);
  identifyInAmplitude({
    set: Object.fromEntries(flags.map((flag) => [`android_flag_${flag}`, getHelperFlag(flag)])),
  });
}

// Runs on import, so loading an event file is enough to start Amplitude.
guardedSend('Amplitude', 'Failed to start Amplitude', () => amplitude.init(buildConfig.amplitude.apiKey));
