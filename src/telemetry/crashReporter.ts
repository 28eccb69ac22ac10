/*
 * Builds Sentry's start options from values stored earlier, and stores new ones for the next
 * start. Saving writes each setting to appConfig; reading takes it from there, or from the build
 * or the defaults when nothing is stored. The navigation integration is a single instance, so code
 * that imports it gets the same one the options hold.
 */
import { buildConfig } from '../core/buildConfig';
import {
  SENTRY_DEFAULT_ENABLE_AUTO_PERFORMANCE_TRACKING,
  SENTRY_DEFAULT_ENABLE_AUTO_SESSION_TRACKING,
  SENTRY_DEFAULT_ENABLE_TOMBSTONE,
  SENTRY_DEFAULT_PROFILES_SAMPLE_RATE,
  SENTRY_DEFAULT_SAMPLE_RATE,
  SENTRY_DEFAULT_TRACES_SAMPLE_RATE,
} from '../core/remoteConfig/defaults';
import { appConfig } from '../core/stores/appConfig';
import { reactNavigationIntegration, type SentryOptions, setUser } from '../native/sentry';

interface SentryDynamicConfig {
  /** Without one the build's own address is used. */
  dsn?: string;
  /**
   * A share of error events from 0 to 1: 0.05 sends about one in twenty.
   */
  sampleRate: number;
  enableAutoPerformanceTracking: boolean;
  enableAutoSessionTracking: boolean;
  tracesSampleRate: number;
  /**
   * Applies to transactions already chosen for tracing: 0.5 here with a tracesSampleRate of 0.1
   * profiles about 5% of them all.
   */
  profilesSampleRate: number;
  /**
   * Reaches Sentry under another name, as enableNdk.
   */
  enableTombstone: boolean;
}

export const sentryNavigationIntegration = reactNavigationIntegration({ routeChangeTimeoutMs: 10_000 });

/** Keeps the remote values for the next start: this one's crash reporter runs already. */
export function saveSentryDynamicConfig(config: SentryDynamicConfig) {
  const { sentry } = appConfig;
  // Also passed on when undefined, so that an address dropped from the remote values doesn't live
  // on in the store.
  sentry.setDsn(config.dsn);
  sentry.setSampleRate(config.sampleRate);
  sentry.setEnableAutoPerformanceTracking(config.enableAutoPerformanceTracking);
  sentry.setEnableAutoSessionTracking(config.enableAutoSessionTracking);
  sentry.setTracesSampleRate(config.tracesSampleRate);
  sentry.setProfilesSampleRate(config.profilesSampleRate);
  sentry.setEnableTombstone(config.enableTombstone);
}

/**
 * The fallbacks use ?? rather than ||, so a stored 0 or false counts: a tracesSampleRate of 0
 * stays 0 and doesn't turn into the default.
 */
export function getSentryInitConfig() {
  const { sentry } = appConfig;
  return {
    dsn: sentry.getDsn() ?? buildConfig.sentry.dsn,
    environment: buildConfig.sentry.environment,
    sampleRate: sentry.getSampleRate() ?? SENTRY_DEFAULT_SAMPLE_RATE,
    enableAutoPerformanceTracing:
      sentry.getEnableAutoPerformanceTracking() ?? SENTRY_DEFAULT_ENABLE_AUTO_PERFORMANCE_TRACKING,
    enableAutoSessionTracking:
      sentry.getEnableAutoSessionTracking() ?? SENTRY_DEFAULT_ENABLE_AUTO_SESSION_TRACKING,
    tracesSampleRate: sentry.getTracesSampleRate() ?? SENTRY_DEFAULT_TRACES_SAMPLE_RATE,
    profilesSampleRate: sentry.getProfilesSampleRate() ?? SENTRY_DEFAULT_PROFILES_SAMPLE_RATE,
    enableNdk: sentry.getEnableTombstone() ?? SENTRY_DEFAULT_ENABLE_TOMBSTONE,
    // As a function it receives Sentry's default integrations and can remove one; a plain array
    // would only add to them.
    integrations: (defaults) => [
      // The app has no over-the-air updates to listen for.
      ...defaults.filter(({ name }) => name !== 'ExpoUpdatesListener'),
      sentryNavigationIntegration,
    ],
  } satisfies SentryOptions;
}

/**
 * Hands over the id alone, so events carry no name or email from here.
 */
export function identifySentryUser(id: string) {
  setUser({ id });
}
