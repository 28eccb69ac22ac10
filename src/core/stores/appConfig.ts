import { createMMKV } from 'react-native-mmkv';
import { keepValue } from './keepValue';

/** Settings of the device; they outlive a sign-out. */
export const appConfigMMKV = createMMKV();

export const CAMERA_DEBUG_OVERLAY_ENABLED_KEY = 'camera_debug_overlay_enabled';
/** Somebody has begun to sign out by themselves, and nobody has signed in since. */
export const LEAVING_KEY = 'is_leaving';

const number = (key: string) => ({
  get: () => appConfigMMKV.getNumber(key),
  set: (value: number) => keepValue(appConfigMMKV, key, value),
});
const flag = (key: string) => ({
  get: () => appConfigMMKV.getBoolean(key),
  set: (value: boolean) => keepValue(appConfigMMKV, key, value),
});
const text = (key: string) => ({
  get: () => appConfigMMKV.getString(key),
  set(value: string | undefined) {
    if (value === undefined) appConfigMMKV.remove(key);
    else keepValue(appConfigMMKV, key, value);
  },
});

const dsn = text('sentry_dsn');
const sampleRate = number('sentry_sample_rate');
const tracesSampleRate = number('sentry_traces_sample_rate');
const profilesSampleRate = number('sentry_profiles_sample_rate');
const autoPerformanceTracking = flag('sentry_enable_auto_performance_tracking');
const autoSessionTracking = flag('sentry_enable_auto_session_tracking');
const tombstone = flag('sentry_enable_tombstone');
const leaving = flag(LEAVING_KEY);
const closedLaunchLink = text('closed_launch_link');

export const appConfig = {
  getIsLeaving: leaving.get,
  setIsLeaving: leaving.set,

  /** The link that started the app, once its invite was answered or closed. */
  getClosedLaunchLink: closedLaunchLink.get,
  setClosedLaunchLink: closedLaunchLink.set,

  /** The crash reporter starts before remote configuration, so it runs on values saved last time. */
  sentry: {
    getDsn: dsn.get,
    setDsn: dsn.set,
    getSampleRate: sampleRate.get,
    setSampleRate: sampleRate.set,
    getTracesSampleRate: tracesSampleRate.get,
    setTracesSampleRate: tracesSampleRate.set,
    getProfilesSampleRate: profilesSampleRate.get,
    setProfilesSampleRate: profilesSampleRate.set,
    getEnableAutoPerformanceTracking: autoPerformanceTracking.get,
    setEnableAutoPerformanceTracking: autoPerformanceTracking.set,
    getEnableAutoSessionTracking: autoSessionTracking.get,
    setEnableAutoSessionTracking: autoSessionTracking.set,
    getEnableTombstone: tombstone.get,
    setEnableTombstone: tombstone.set,
  },
};
