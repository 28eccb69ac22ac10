/*
 * Turns the text of a remote value into the banner configuration for a user, and falls back to one
 * that is off. A missing text does so silently, an unreadable one leaves an error in the log.
 */
import { useMemo } from 'react';
import { jsonCodec } from '../core/jsonCodec';
import { logger } from '../core/logger';
import { type QuorvaleBannerConfig, QuorvaleBannerConfigSchema } from './bannerSchedule';
import { androidQuorvaleBannerConfig } from './remoteValues';

const QuorvaleBannerConfigJsonCodec = jsonCodec(QuorvaleBannerConfigSchema);

const off: QuorvaleBannerConfig = { display_mode: 'off', recurring_schedule: null, profile_always: false };

function readConfig(uid: string | null | undefined): QuorvaleBannerConfig {
  // Without a uid the remote value isn't asked for at all, and the falsy result ends in `off`
  // below.
  const text = uid && androidQuorvaleBannerConfig(uid);
  if (!text) return off;
  const result = QuorvaleBannerConfigJsonCodec.safeParse(text);
  if (result.success) return result.data;
  logger.error(new Error('Invalid JSON in android_quorvale_banner_config', { cause: result.error }));
  return off;
}

/** When the entrances to the weekly posts invite people; never, if the server's word can't be read. */
export const useQuorvaleBannerConfig = (uid: string | null | undefined) =>
  useMemo(() => readConfig(uid), [uid]);
