/*
 * Runs two chains side by side, telemetry and the anti-bot client, which share one fetch of the
 * remote configuration. Telemetry needs its order: defaults, AppsFlyer, then the fetched values
 * for Amplitude and Sentry. The other chain also waits for attestation.
 */
import { fetchRemoteConfigPromise, initRemoteConfigDefaultsPromise } from '../core/remoteConfig/service';
import { thirdPartySdkUrls } from '../core/remoteConfig/structuredValues';
import { endTrace, startTrace } from '../core/traces';
import { initAppCheck, initRecaptchaClient } from '../session/attestation';
import { initAppsFlyer } from '../telemetry/attribution';
import { saveSentryDynamicConfig } from '../telemetry/crashReporter';
import { initAmplitudeFlags, initAmplitudeServerUrl } from '../telemetry/delivery';
import {
  sentryPerformanceTracking,
  sentryProfilesSampleRate,
  sentrySampleRate,
  sentrySessionTracking,
  sentryTombstone,
  sentryTracesSampleRate,
} from './remoteValues';

/** Starts what follows the remote configuration, behind the first screen. */
export async function startServices(): Promise<void> {
  // Not awaited here, so attestation overlaps with both chains; startAntiBotClient takes over the
  // promise.
  const attestation = initAppCheck(false);
  startTrace('index_startup');
  startTrace('index_remote_config');
  await Promise.all([startTelemetry(), startAntiBotClient(attestation)]);
  endTrace('index_startup');
}

async function startTelemetry() {
  await initRemoteConfigDefaultsPromise;
  initAppsFlyer();
  await fetchRemoteConfigPromise;
  endTrace('index_remote_config');
  initAmplitudeServerUrl();
  saveSentryDynamicConfig({
    dsn: thirdPartySdkUrls().sentry_url,
    sampleRate: sentrySampleRate(),
    enableAutoPerformanceTracking: sentryPerformanceTracking(),
    enableAutoSessionTracking: sentrySessionTracking(),
    tracesSampleRate: sentryTracesSampleRate(),
    profilesSampleRate: sentryProfilesSampleRate(),
    enableTombstone: sentryTombstone(),
  });
  initAmplitudeFlags();
}

/** A device that can't be attested is the one that needs this client, so it starts all the same. */
async function startAntiBotClient(attestation: Promise<void>) {
  // allSettled doesn't reject, so a failed attestation or fetch only ends the wait and the client
  // still starts.
  await Promise.allSettled([attestation, fetchRemoteConfigPromise]);
  await initRecaptchaClient();
  // Settled by now, so this costs no time; it passes a failed attestation on to whoever awaits
  // startServices.
  await attestation;
}
