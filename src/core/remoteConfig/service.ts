import {
  activate,
  type ConfigValue,
  fetchAndActivate,
  getNumber,
  getString,
  getValue,
  reset as resetClient,
  setConfigSettings,
  setDefaults,
} from '../../native/remoteConfigClient';
import { buildConfig } from '../buildConfig';
import { logger } from '../logger';
import { debug } from '../stores/debug';
import { getBuildFetchInterval, getRemoteConfigDefaults } from './defaults';

type RemoteValue = boolean | number | string;

export const isRemoteConfigDebugEnabled = () => buildConfig.enableRemoteConfigDebug;

/** An override that outlives a restart: over the built-in defaults, or in place of the server too. */
export const getRemoteConfigPinMode = () =>
  isRemoteConfigDebugEnabled() ? debug.getRemoteConfigPinMode() : null;

async function initRemoteConfigDefaults() {
  try {
    // The client keeps the defaults it was last given, so a pinned override stays in force.
    if (!getRemoteConfigPinMode()) await setDefaults(getRemoteConfigDefaults());
    await activate();
  } catch (error) {
    logger.error(new Error('Failed to set remote config defaults', { cause: error }));
  }
}

async function remoteConfigFetch() {
  if (getRemoteConfigPinMode() === 'defaults_only') return;
  await initRemoteConfigDefaultsPromise;
  try {
    const sentInterval = getNumber('refresh_interval');
    const seconds = sentInterval > 0 ? sentInterval : getBuildFetchInterval();
    await setConfigSettings({ minimumFetchIntervalMillis: seconds * 1000 });
    await fetchAndActivate();
  } catch (error) {
    logger.error(new Error('Failed to fetch remote config', { cause: error }));
  }
}

/** Settles once values can be read. Never rejects. */
export const initRemoteConfigDefaultsPromise = initRemoteConfigDefaults();

/** Settles once this run's only fetch has ended, failed or been skipped. Never rejects. */
export const fetchRemoteConfigPromise = remoteConfigFetch();

/**
 * Where the app sends calls, photos and reports, with its user's sign-in. A link on any web page can carry an
 * override, so none may lead them to a stranger.
 */
const DESTINATIONS = new Set([
  'functions_domains',
  'groups_websocket_url',
  'storage_bucket',
  'video_storage_bucket',
  'quorvale_storage_bucket',
  'third_party_sdk_urls',
]);

/**
 * Lays values over the built-in defaults. Values from the server still win, unless `reset` drops
 * them. `persist` keeps the override after a restart. Where data goes stays as it is.
 */
export async function override(values: Record<string, RemoteValue>, { reset = false, persist = false } = {}) {
  if (reset) {
    // A fetch still on its way would bring the server's values back.
    await fetchRemoteConfigPromise;
    await resetClient();
    debug.clearRemoteConfigPinMode();
  }
  const harmless = Object.entries(values).filter(([key]) => !DESTINATIONS.has(key));
  await setDefaults({ ...getRemoteConfigDefaults(), ...Object.fromEntries(harmless) });
  await activate();
  if (persist) debug.setRemoteConfigPinMode(reset ? 'defaults_only' : 'defaults');
}

/** A view of the key in which the built-in value wins over any default, but not over the server. */
export function getValueWithDefaultOverride(key: string, builtIn: RemoteValue): ConfigValue {
  const value = getValue(key);
  if (value.getSource() === 'remote') return value;
  return {
    asBoolean: () => (typeof builtIn === 'boolean' ? builtIn : value.asBoolean()),
    asString: () => (typeof builtIn === 'string' ? builtIn : value.asString()),
    asNumber: () => (typeof builtIn === 'number' ? builtIn : value.asNumber()),
    getSource: () => value.getSource(),
  };
}

/** The experiments "android_flag_1" to "android_flag_10". */
export const HELPER_FLAG_COUNT = 10;
export const getHelperFlag = (flag: number) => getNumber(`android_flag_${flag}`);
export const getHelperPerfFlag = (flag: number) => getNumber(`android_perf_flag_${flag}`);

let amplitudeEvents: { text: string; names: string | string[] } = { text: '', names: [] };

/** Asked for every event, so the list is read, and a bad one reported, only when it changes. */
export function isAmplitudeEventRemotelyEnabled(event: string): boolean {
  const text = getString('remotely_enabled_amplitude_events');
  if (text !== amplitudeEvents.text) amplitudeEvents = { text, names: parseAmplitudeEvents(text) };
  return amplitudeEvents.names.includes(event);
}

function parseAmplitudeEvents(text: string): string | string[] {
  if (text === '') return [];
  try {
    const names = JSON.parse(text);
    if (Array.isArray(names) || typeof names === 'string') return names;
    throw new TypeError('not a list of event names');
  } catch (error) {
    logger.error(new Error(`Unable to parse remotely_enabled_amplitude_events: ${text}`, { cause: error }));
    return [];
  }
}
