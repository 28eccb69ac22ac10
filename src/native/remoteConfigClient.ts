/*
 * Wraps Firebase Remote Config in functions that need no config instance from the caller. Values
 * are read synchronously from what is already active, so set the defaults and activate a fetch
 * before relying on them.
 */
import * as firebase from '@react-native-firebase/remote-config';

export type ConfigDefaults = Record<string, string | number | boolean>;

/**
 * The source tells where a value came from: the server, the app's defaults, or `static` when
 * neither has the key.
 */
export type ConfigValue = {
  asBoolean(): boolean;
  asNumber(): number;
  asString(): string;
  getSource(): 'remote' | 'default' | 'static';
};

const config = () => firebase.getRemoteConfig();

export async function setDefaults(defaults: ConfigDefaults): Promise<void> {
  await firebase.setDefaults(config(), defaults);
}

export const activate = (): Promise<boolean> => firebase.activate(config());

export const setConfigSettings = (settings: { minimumFetchIntervalMillis: number }): Promise<void> =>
  firebase.setConfigSettings(config(), settings);

/**
 * Resolves to whether newly fetched values became active, so false is not an error.
 */
export const fetchAndActivate = (): Promise<boolean> => firebase.fetchAndActivate(config());

export const reset = (): Promise<void> => firebase.reset(config());

export const getValue = (key: string): ConfigValue => firebase.getValue(config(), key);

export const getString = (key: string): string => firebase.getString(config(), key);

export const getNumber = (key: string): number => firebase.getNumber(config(), key);

export const getBoolean = (key: string): boolean => firebase.getBoolean(config(), key);
