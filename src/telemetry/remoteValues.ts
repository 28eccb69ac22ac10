/*
 * Declares the remotely controlled settings for telemetry, each with a key.
 */
import { z } from 'zod';
import { jsonCodec } from '../core/jsonCodec';
import { getDefaultAppsflyerSharingFilterPartners } from '../core/remoteConfig/builtInRecords';
import { remoteFlag, remoteJson } from '../core/remoteConfig/remoteValue';

export const androidReadopsAmplitudeLogging = remoteFlag('android_readops_amplitude_logging');

/**
 * Accepts a JSON list of strings or null. The built-in partners are passed as a function, not as a
 * ready list.
 */
export const appsflyerSharingFilterPartners = remoteJson(
  'appsflyer_sharing_filter_partners',
  jsonCodec(z.array(z.string()).nullable()),
  getDefaultAppsflyerSharingFilterPartners,
  { failure: 'Invalid appsflyer_sharing_filter_partners', emptyIsFailure: true },
);
