/*
 * Keeps remote settings as text in one state object and answers lookups from it. Fetched values
 * wait in `fetched` until `activate` copies them to `active`, where they win over the defaults.
 * Later changes to the state go through `keep`, which also stores them; the fetch interval is not
 * stored and starts at twelve hours after a reload.
 */
import { callBackend } from './browser/backend';
import { readStored, writeStored } from './browser/stored';

export type ConfigDefaults = Record<string, string | number | boolean>;

export type ConfigValue = {
  asBoolean(): boolean;
  asNumber(): number;
  asString(): string;
  getSource(): 'remote' | 'default' | 'static';
};

type Values = Record<string, string>;
type State = { defaults: Values; active: Values; fetched?: Values; fetchedAt?: number };

const STORAGE_KEY = 'brivet.remoteConfig';
const DEFAULT_INTERVAL_MS = 12 * 60 * 60 * 1000;

/**
 * Stored members replace the empty maps, which remain for whatever storage doesn't hold.
 */
let state: State = { defaults: {}, active: {}, ...readStored<State>(STORAGE_KEY) };
let minimumFetchIntervalMillis = DEFAULT_INTERVAL_MS;

function keep(next: State) {
  state = next;
  writeStored(STORAGE_KEY, next);
}

export async function setDefaults(defaults: ConfigDefaults): Promise<void> {
  const texts = Object.entries(defaults).map(([key, value]) => [key, String(value)]);
  keep({ ...state, defaults: Object.fromEntries(texts) });
}

/** Puts what was fetched last in force; true when that is new. */
export async function activate(): Promise<boolean> {
  // The texts are compared, so the same values in another key order count as new.
  if (!state.fetched || JSON.stringify(state.fetched) === JSON.stringify(state.active)) return false;
  keep({ ...state, active: state.fetched });
  return true;
}

export async function setConfigSettings(settings: { minimumFetchIntervalMillis: number }): Promise<void> {
  minimumFetchIntervalMillis = settings.minimumFetchIntervalMillis;
}

export async function fetchAndActivate(): Promise<boolean> {
  // Without an earlier fetch the age counts from 1970, which exceeds the default interval. After a
  // fetch 11 hours ago, the default of 12 skips the request, and `activate` still runs.
  const age = Date.now() - (state.fetchedAt ?? 0);
  // Negative after a clock that was ahead.
  if (age < 0 || age >= minimumFetchIntervalMillis) {
    // A rejected call leaves before `keep`, so the old values and time stay and the next call
    // tries again.
    const fetched = await callBackend<Values>('/remote-config/values', { method: 'GET' });
    keep({ ...state, fetched, fetchedAt: Date.now() });
  }
  return activate();
}

export async function reset(): Promise<void> {
  minimumFetchIntervalMillis = DEFAULT_INTERVAL_MS;
  // Dropping `fetchedAt` too makes the next `fetchAndActivate` ask the backend again.
  keep({ defaults: {}, active: {} });
}

export function getValue(key: string): ConfigValue {
  const text = state.active[key] ?? state.defaults[key];
  return {
    asBoolean: () => /^(1|true|t|yes|y|on)$/i.test(text ?? ''),
    // A missing or non-numeric text gives NaN, which becomes 0.
    asNumber: () => Number(text) || 0,
    asString: () => text ?? '',
    getSource: () => (key in state.active ? 'remote' : key in state.defaults ? 'default' : 'static'),
  };
}

export const getString = (key: string): string => getValue(key).asString();

export const getNumber = (key: string): number => getValue(key).asNumber();

export const getBoolean = (key: string): boolean => getValue(key).asBoolean();
