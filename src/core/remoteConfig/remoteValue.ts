import type { z } from 'zod';
import { getBoolean, getNumber, getString } from '../../native/remoteConfigClient';
import { logger } from '../logger';
import { getRemoteConfigDefaults, type RemoteConfigDefaults } from './defaults';
// Gives the client the built-in values, without which each getter would answer with nothing.
import './service';

// What a room declares its remote values with: each call makes a getter that reads the key anew.

type KeyOf<Value> = {
  [Key in keyof RemoteConfigDefaults]: RemoteConfigDefaults[Key] extends Value ? Key : never;
}[keyof RemoteConfigDefaults];

type FlagKey = KeyOf<boolean> | 'beta_features_enabled' | 'android_persist_onboarding_step';
type TextKey =
  | KeyOf<string>
  | 'force_upgrade_version_pattern_android'
  | 'recommend_upgrade_version_pattern_android'
  | 'settings_twitter_url'
  | 'settings_tiktok_url'
  | 'settings_instagram_url';

export const remoteFlag = (key: FlagKey) => () => getBoolean(key);
export const remoteNumber = (key: KeyOf<number>) => () => getNumber(key);
export const remoteText =
  (key: TextKey, getFallback = () => '') =>
  () =>
    getString(key) || getFallback();
export const remoteTextOrNull = (key: TextKey) => () => getString(key).trim() || null;

/** For sizes and counts with which nothing works at 0, which is also what a text that is no number gives. */
export const remotePositiveNumber = (key: KeyOf<number>) => () => {
  const value = getNumber(key);
  if (value > 0) return value;
  logger.error(new Error(`Invalid value for ${key}`));
  return getRemoteConfigDefaults()[key];
};

interface Reading {
  /** What the log says about a bad value. */
  failure?: string;
  /** An empty value is unset and goes unlogged, unless the key always has a default. */
  emptyIsFailure?: boolean;
}

/** Gives the fallback for a null or bad value. */
export const remoteJson =
  <Value, Fallback>(
    key: string,
    codec: z.ZodType<Value, string>,
    getFallback: () => Fallback,
    { failure = `Unable to parse ${key}`, emptyIsFailure = false }: Reading = {},
  ) =>
  (): NonNullable<Value> | Fallback => {
    const text = getString(key);
    if (text === '' && !emptyIsFailure) return getFallback();
    const result = codec.safeParse(text);
    if (result.success) return result.data ?? getFallback();
    logger.error(new Error(failure, { cause: result.error }));
    return getFallback();
  };

/** The fallback of a value that may well be unset. */
export const none = () => null;
