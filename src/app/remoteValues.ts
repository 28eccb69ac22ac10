/*
 * Ties keys of the remote configuration to typed getters: startServices calls those for Sentry,
 * such as sentrySampleRate(), after it has awaited the fetch, so a value is looked up when needed
 * and not at import.
 */
import { remoteFlag, remoteNumber, remoteText } from '../core/remoteConfig/remoteValue';

export const forceUpgradeVersionPattern = remoteText('force_upgrade_version_pattern_android');
export const recommendUpgradeVersionPattern = remoteText('recommend_upgrade_version_pattern_android');

export const sentrySampleRate = remoteNumber('sentry_sample_rate');
export const sentryTracesSampleRate = remoteNumber('sentry_trace_sample_rate');
export const sentryProfilesSampleRate = remoteNumber('sentry_profiles_sample_rate');
export const sentryPerformanceTracking = remoteFlag('sentry_performance_tracking');
export const sentrySessionTracking = remoteFlag('sentry_session_tracking');
export const sentryTombstone = remoteFlag('sentry_tombstone');
